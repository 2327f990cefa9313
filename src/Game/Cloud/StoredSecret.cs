using System.Security.Cryptography;
using Pexlor.Rooms;

namespace Pexlor;

/// <summary>Random bytes by which a server knows this device again, kept encrypted.</summary>
internal static class StoredSecret
{
    public const string Folder = "Servers";

    /// <summary>The secret of that name, made if need be.</summary>
    public static byte[] Read(string name)
    {
        var path = Path.Combine(Folder, $"{name}.secret");
        if (SafeFile.Read(path, Parse).Value is { } known)
        {
            return known;
        }

        var secret = RandomNumberGenerator.GetBytes(RoomServer.SecretBytes);
        SafeFile.Write(path, DataEncryptor.Encrypt(Convert.ToHexString(secret)));
        return secret;
    }

    /// <summary>Whether a file holds such a secret.</summary>
    public static bool IsIn(string file)
    {
        try
        {
            return Parse(File.ReadAllText(file)) is not null;
        }
        catch (Exception error) when (error is CryptographicException or ArgumentException or FormatException or IOException or UnauthorizedAccessException)
        {
            return false;
        }
    }

    private static byte[]? Parse(string text) => Convert.FromHexString(DataEncryptor.Decrypt(text)) is { Length: RoomServer.SecretBytes } secret ? secret : null;
}
