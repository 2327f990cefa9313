using System.Security.Cryptography;
using System.Text;
using Pexlor.Rooms;

namespace Pexlor;

/// <summary>Puts the line to a server under the room client, when the command line or the back end's settings name one. Nothing connects before a match is wanted.</summary>
public sealed class RoomServerLink : Singleton<RoomServerLink>
{
    public const string AddressRule = "must be an https address, or an http address of this computer.";

    /// <summary>The user id of a player without an account, inside the process.</summary>
    public const string LocalGuest = "player";

    private static readonly TimeSpan LongestGoodbye = TimeSpan.FromSeconds(1);

    /// <summary>None while the rooms run inside the process.</summary>
    public Uri? Server { get; private set; }

    /// <summary>Null for an address to which the player's secret must not travel.</summary>
    public static Uri? AddressFrom(string text) =>
        Uri.TryCreate(text, UriKind.Absolute, out var address) && RoomServer.IsSafe(address) && address.UserInfo.Length == 0 ? address : null;

    /// <summary>Who the player is on one server. Each server has its own secret, so that none can pose as the player on another.</summary>
    internal static byte[] SecretFor(Uri server)
    {
        var name = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(server.GetLeftPart(UriPartial.Authority))), 0, 8);
        return StoredSecret.Read(name);
    }

    /// <summary>A further line to the same service, for whoever has this secret.</summary>
    public IRoomLine LineFor(byte[] secret)
    {
        if (Server is null)
        {
            return NetworkManager.LocalService.LineFor(RoomServer.UserIdOf(secret));
        }

        // An idle game has few frames. Any completion wakes it, and every frame takes in what has arrived.
        var client = NetworkManager.Client;
        return new ServerLine(Server, secret, arrived: () =>
        {
            if (client.InRoom)
            {
                MainQueue.Post(static () => { });
            }
        });
    }

    /// <summary>From now on the player comes to rooms with an account's secret, by which friends know them; without one, as a guest again.</summary>
    public void PlayAs(byte[]? secret) => NetworkManager.Client.Line =
        (secret ?? (Server is null ? null : SecretFor(Server))) is { } known ? LineFor(known) : NetworkManager.LocalService.LineFor(LocalGuest);

    protected override void Wake()
    {
        base.Wake();
        var setting = DataBaseManager.Instance.Settings["SERVER"];
        Server = GameStart.Options.Server ?? AddressFrom(setting ?? "");
        if (Server is not null)
        {
            PlayAs(null);
            Watch(NetworkManager.Client);
        }
        else if (setting is not null)
        {
            Log.Warn($"A setting of the back end is wrong: SERVER {AddressRule}");
        }
    }

    private static void Watch(RoomClient client)
    {
        DisconnectCause? last = null;
        client.Disconnected += cause =>
        {
            // The rooms knock every few seconds at a server that is away.
            if (cause != DisconnectCause.ConnectFailed || cause != last)
            {
                Log.Info($"The line to the server has ended: {cause}. {(client.Line as ServerLine)?.Fault}");
            }

            last = cause;
        };
        Runtime.Closed += SayGoodbye;

        void SayGoodbye()
        {
            Runtime.Closed -= SayGoodbye;
            (client.Line as ServerLine)?.Closed.Wait(LongestGoodbye);
        }
    }
}
