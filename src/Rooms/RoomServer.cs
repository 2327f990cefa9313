using System.Security.Cryptography;

namespace Pexlor.Rooms;

/// <summary>What a game and a server agree on before any message: where the line is, and who is at its end.</summary>
public static class RoomServer
{
    public const string Path = "/rooms";
    public const string ToServer = "Send";
    public const string ToClient = "Hear";
    public const int SecretBytes = 32;

    /// <summary>The id of whoever knows a secret. The server has nothing to store, and the id gives the secret away to nobody.</summary>
    public static string UserIdOf(ReadOnlySpan<byte> secret) => Convert.ToHexStringLower(SHA256.HashData(secret).AsSpan(0, SecretBytes / 2));

    public static bool IsUserId(string text) => text.Length == SecretBytes && text.All(char.IsAsciiHexDigitLower);

    /// <summary>A secret may travel only over TLS, or stay on this computer.</summary>
    public static bool IsSafe(Uri address) => address is { IsAbsoluteUri: true } and ({ Scheme: "https" } or { Scheme: "http", IsLoopback: true });
}
