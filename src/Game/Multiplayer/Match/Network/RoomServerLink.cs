using System.Security.Cryptography;
using System.Text;
using Pexlor.Rooms;

namespace Pexlor;

/// <summary>Puts the line to a server under the room client, when the command line or the back end's settings name one. Nothing connects before a match is wanted.</summary>
public sealed class RoomServerLink : Component
{
    public const string AddressRule = "must be an https address, or an http address of this computer.";

    private static readonly TimeSpan LongestGoodbye = TimeSpan.FromSeconds(1);

    /// <summary>Null for an address to which the player's secret must not travel.</summary>
    public static Uri? AddressFrom(string text) =>
        Uri.TryCreate(text, UriKind.Absolute, out var address) && RoomServer.IsSafe(address) && address.UserInfo.Length == 0 ? address : null;

    /// <summary>Who the player is on one server. Each server has its own secret, so that none can pose as the player on another.</summary>
    internal static byte[] SecretFor(Uri server)
    {
        var name = Convert.ToHexStringLower(SHA256.HashData(Encoding.UTF8.GetBytes(server.GetLeftPart(UriPartial.Authority))), 0, 8);
        var path = Path.Combine("Servers", $"{name}.secret");
        if (SafeFile.Read(path, text => Convert.FromHexString(DataEncryptor.Decrypt(text)) is { Length: RoomServer.SecretBytes } stored ? stored : null).Value is { } known)
        {
            return known;
        }

        var secret = RandomNumberGenerator.GetBytes(RoomServer.SecretBytes);
        SafeFile.Write(path, DataEncryptor.Encrypt(Convert.ToHexString(secret)));
        return secret;
    }

    protected override void Wake()
    {
        var setting = DataBaseManager.Instance.Settings["SERVER"];
        if ((GameStart.Options.Server ?? AddressFrom(setting ?? "")) is { } server)
        {
            Use(server, NetworkManager.Client);
        }
        else if (setting is not null)
        {
            Log.Warn($"A setting of the back end is wrong: SERVER {AddressRule}");
        }
    }

    private static void Use(Uri server, RoomClient client)
    {
        // An idle game has few frames. Any completion wakes it, and every frame takes in what has arrived.
        var line = new ServerLine(server, SecretFor(server), arrived: () =>
        {
            if (client.InRoom)
            {
                MainQueue.Post(static () => { });
            }
        });
        client.Line = line;
        client.Disconnected += cause => Log.Info($"The line to the server has ended: {cause}");
        Runtime.Closed += SayGoodbye;

        void SayGoodbye()
        {
            Runtime.Closed -= SayGoodbye;
            line.Closed.Wait(LongestGoodbye);
        }
    }
}
