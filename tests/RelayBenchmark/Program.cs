using Pexlor.RelayBenchmark;

// Everything stays on this computer: each server is a further process of this program on a loopback port.
switch (args)
{
    case ["serve", .. var switches]:
        await Pexlor.Server.ServerHost.Build(switches).RunAsync();
        return 0;
    case ["serve-bare", .. var switches]:
        await BareHub.Serve(switches);
        return 0;
    case ["kill"]:
        return await KilledSilo.Run() ? 0 : 1;
    case ["invent", .. var seconds]:
        return await InventedNames.Run(seconds is [var given] ? int.Parse(given) : 120) ? 0 : 1;
    case ["flood", .. var seconds]:
        return await Floods.Run(seconds is [var time] ? int.Parse(time) : 300) ? 0 : 1;
    default:
        return await Relay.Compare(rooms: args is [var count] ? Math.Clamp(int.Parse(count), 1, 2000) : 500) ? 0 : 1;
}
