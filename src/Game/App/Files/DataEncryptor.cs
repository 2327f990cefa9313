using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;

namespace Pexlor;

/// <summary>Keeps saved files from casual editing: AES-256 under the <see cref="SaveKey"/>, written as Base64.</summary>
public static class DataEncryptor
{
    // One wrong byte garbles sixteen. They are hardly ever text any more, and must not pass for some of the file's.
    private static readonly UTF8Encoding Strict = new(encoderShouldEmitUTF8Identifier: false, throwOnInvalidBytes: true);

    public static string Encrypt(string toEncrypt) => Encrypt(toEncrypt, SaveKey.Value);

    internal static string Encrypt(string toEncrypt, string key)
    {
        using var cipher = CreateCipher(key);
        return Convert.ToBase64String(cipher.EncryptEcb(Encoding.UTF8.GetBytes(toEncrypt), PaddingMode.PKCS7));
    }

    /// <summary>The plain text. What is not Base64 passes through unchanged; what is damaged, or was encrypted by another key, throws.</summary>
    public static string Decrypt(string toDecrypt) => Decrypt(toDecrypt, SaveKey.Value);

    internal static string Decrypt(string toDecrypt, string key)
    {
        if (!Base64.IsValid(toDecrypt))
        {
            return toDecrypt;
        }

        using var cipher = CreateCipher(key);
        return Strict.GetString(cipher.DecryptEcb(Convert.FromBase64String(toDecrypt), PaddingMode.PKCS7));
    }

    public static string EncryptBase64(string toEncrypt) => Convert.ToBase64String(Encoding.UTF8.GetBytes(toEncrypt));

    public static string DecryptBase64(string toDecrypt) =>
        Base64.IsValid(toDecrypt) ? Encoding.UTF8.GetString(Convert.FromBase64String(toDecrypt)) : toDecrypt;

    private static Aes CreateCipher(string key)
    {
        var cipher = Aes.Create();
        cipher.Key = Encoding.UTF8.GetBytes(key);
        return cipher;
    }
}
