using System.Security.Cryptography;
using Pexlor.Rooms;

namespace Pexlor;

/// <summary>The secret of an account. Whoever has it is that player, so it is never logged and never sent to the back end; only <see cref="Id"/> is.</summary>
public sealed class AccountCode
{
    private const int GroupLength = 8;

    private AccountCode(byte[] secret) => (Secret, Id) = (secret, RoomServer.UserIdOf(secret));

    /// <summary>The social id, which is also the user id at the room service and the address of push messages.</summary>
    public string Id { get; }

    internal byte[] Secret { get; }

    public static AccountCode New() => new(RandomNumberGenerator.GetBytes(RoomServer.SecretBytes));

    /// <summary>None for what cannot be a code.</summary>
    public static AccountCode? Parse(string typed) =>
        Digits(typed) is { Length: 2 * RoomServer.SecretBytes } digits && digits.All(char.IsAsciiHexDigit) ? new(Convert.FromHexString(digits)) : null;

    /// <summary>None for what cannot be an account's id.</summary>
    public static string? ParseId(string typed) => Digits(typed) is var digits && RoomServer.IsUserId(digits) ? digits : null;

    /// <summary>Digits in groups, as people read them out.</summary>
    public static string Grouped(string digits) => string.Join(' ', digits.ToUpperInvariant().Chunk(GroupLength).Select(group => new string(group)));

    public string Reveal() => Grouped(Convert.ToHexString(Secret));

    private static string Digits(string typed) => string.Concat(typed.Where(sign => !char.IsWhiteSpace(sign) && sign != '-')).ToLowerInvariant();
}
