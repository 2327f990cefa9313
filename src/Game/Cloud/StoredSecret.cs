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
        if (SafeFile.Read(path, text => Convert.FromHexString(DataEncryptor.Decrypt(text)) is { Length: RoomServer.SecretBytes } stored ? stored : null).Value is { } known)
        {
            return known;
        }

        var secret = RandomNumberGenerator.GetBytes(RoomServer.SecretBytes);
        SafeFile.Write(path, DataEncryptor.Encrypt(Convert.ToHexString(secret)));
        return secret;
    }
}
