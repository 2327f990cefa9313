using System.Security.Cryptography;
using System.Text;

namespace Pexlor.BackEnd;

/// <summary>By what a player's computer proves whose keys it may have. Neither secret leaves it: for each player id another one is made of them.</summary>
/// <param name="readDevice">Gives the random bytes that this device keeps. It is called on a worker, and only where logins are known.</param>
public sealed class PlayerSecrets(Func<byte[]> readDevice)
{
    private readonly Lazy<byte[]> device = new(readDevice);
    private volatile byte[]? account;

    /// <summary>Raised when there is a further secret to prove the id by.</summary>
    public event Action? Changed;

    /// <summary>The code of the account that the player is signed in with. It opens the same rows on another computer.</summary>
    public byte[]? Account
    {
        get => account;
        set
        {
            if (!(account ?? []).SequenceEqual(value ?? []))
            {
                account = value;
                Changed?.Invoke();
            }
        }
    }

    /// <summary>What a login to the keys of one id brings, written out.</summary>
    public string[] For(string playerId) => [.. new[] { device.Value, account }.OfType<byte[]>().Select(secret => Convert.ToHexStringLower(HMACSHA256.HashData(secret, Encoding.UTF8.GetBytes(playerId))))];
}
