namespace Pexlor.Rooms.Tests;

/// <summary>A client that writes down all it hears.</summary>
internal sealed class Player
{
    private readonly List<string> heard = [];

    public Player(LocalLine line, double clockError)
    {
        Line = line;
        ClockError = clockError;
        Client = new RoomClient(line) { NickName = line.UserId };
        Client.Disconnected += cause => heard.Add($"disconnected {cause}");
        Client.Joined += kind => heard.Add($"joined {kind}");
        Client.JoinFailed += (_, why) => heard.Add($"refused {why}");
        Client.LeftRoom += () => heard.Add("left");
        Client.PlayerEntered += player => heard.Add($"{player.UserId} entered");
        Client.PlayerLeft += player => heard.Add($"{player.UserId} {(player.IsInactive ? "dropped" : "left")}");
        Client.MasterChanged += () => heard.Add($"master {Client.Room!.Master!.UserId}");
        Client.EventReceived += it => heard.Add($"event {it.Code} from {it.Sender}");
        Client.CallReceived += it => heard.Add($"{it.Name} {it.Values[0]}");
        Client.RoomPropertiesChanged += written => heard.Add($"room {string.Join(',', written.Keys)}");
        Client.ObjectCreated += item => heard.Add($"made {item.ViewId}");
        Client.ObjectDestroyed += item => heard.Add($"gone {item.ViewId}");
    }

    public LocalLine Line { get; }

    public double ClockError { get; }

    public RoomClient Client { get; }

    /// <summary>All since the last time this was asked.</summary>
    public string[] Heard()
    {
        string[] all = [.. heard];
        heard.Clear();
        return all;
    }
}
