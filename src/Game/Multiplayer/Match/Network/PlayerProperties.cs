/*
 * Turns a profile into room properties and a peer's properties back into a profile. Of writes the
 * dictionary under fixed keys, and Read looks up the same keys in whatever a peer has sent, going
 * through Text so that a value's type does not matter. Read refuses nothing as a whole: each bad
 * field is clamped or replaced by itself. Neither direction keeps state.
 */
using System.Globalization;

namespace Pexlor;

/// <summary>The profile that players show each other in a room. The keys bind every copy of the game.</summary>
public static class PlayerProperties
{
    /// <summary>
    /// Counted in characters; a longer list is dropped whole, not cut.
    /// </summary>
    private const int LongestList = 2000;
    private const int LongestId = 64;

    /// <summary>
    /// A key renamed here must change in Read too, and StatsHelper.PlayerData looks up "AvtarId"
    /// and "FacebookId" directly. Null texts go out as "", which Token turns back into null.
    /// </summary>
    public static Dictionary<string, object> Of(UserProfileData player) => new()
    {
        ["UserRank"] = player.UserRank,
        ["UserName"] = player.UserName,
        ["UserNickName"] = player.UserNickName,
        ["Coins"] = player.CoinBalance,
        ["CountryCode"] = player.CountryCode ?? "",
        ["WinningCoins"] = player.WinningCoins,
        ["WinStrike"] = player.WinStrike,
        ["FourPlayerWinStrike"] = 0,
        ["MatchPlayed"] = player.MatchPlayed,
        ["PieceModeWins"] = player.PieceModeWins,
        ["TimeModeWins"] = player.TimeModeWins,
        ["TotalPlayedTime"] = player.TotalPlayedTime,
        ["UniqueId"] = player.UniqueId ?? "",
        ["CompletedAchievementIds"] = player.CompletedAchievementIds ?? "",
        ["AvtarId"] = player.AvtarId,
        ["FacebookId"] = player.FacebookId,
        ["IsVIPUser"] = player.IsVIPUser,
        ["VIPAvtarId"] = player.VIPAvtarId,
    };

    /// <summary>A peer's profile, made safe to show and to count with: plain short names, a country of two letters or none, numbers in range.</summary>
    public static UserProfileData Read(IReadOnlyDictionary<string, object> properties)
    {
        const int Most = 1_000_000_000;
        // A missing key counts as 0 before the clamp, so an absent VIPAvtarId becomes 1 and an
        // absent Coins stays 0. Math.Clamp throws if least exceeds most.
        int Number(string key, int least, int most = Most) => Math.Clamp(properties.ContainsKey(key) ? properties.Text(key).TryParseInt(1) : 0, least, most);

        // One foreign character or excess length rejects the whole text. For CountryCode the
        // caller also wants exactly two letters: "de" becomes "DE", while "d1" passes here but
        // ends as "".
        string? Token(string key, int longest) =>
            properties.Text(key) is { Length: > 0 } text && text.Length <= longest && text.All(c => char.IsAsciiLetterOrDigit(c) || c is '_' or '-' or ';') ? text : null;

        // May be NaN, which Math.Clamp would let through; hence the IsFinite test below, which
        // puts 1 in its place.
        var playedTime = properties.ContainsKey("TotalPlayedTime") ? properties.Text("TotalPlayedTime").TryParseFloat(1) : 0;
        return new()
        {
            UserName = Nickname.Clean(properties.Text("UserName")),
            UserNickName = Nickname.Clean(properties.Text("UserNickName")),
            UniqueId = Token("UniqueId", LongestId),
            FacebookId = Token("FacebookId", LongestId) ?? SocialGraph.NoAccount,
            CompletedAchievementIds = Token("CompletedAchievementIds", LongestList),
            CountryCode = Token("CountryCode", 2) is [var first, var second] code && char.IsAsciiLetter(first) && char.IsAsciiLetter(second) ? code.ToUpperInvariant() : "",
            UserRank = Number("UserRank", LevelWindow.Lowest, LevelWindow.Highest),
            CoinBalance = Number("Coins", 0),
            WinningCoins = Number("WinningCoins", 0),
            WinStrike = Number("WinStrike", -Most),
            MatchPlayed = Number("MatchPlayed", 0),
            PieceModeWins = Number("PieceModeWins", 0),
            TimeModeWins = Number("TimeModeWins", 0),
            TotalPlayedTime = float.IsFinite(playedTime) ? Math.Clamp(playedTime, 0, Most) : 1,
            AvtarId = Number("AvtarId", 0),
            VIPAvtarId = Number("VIPAvtarId", 1),
            IsVIPUser = bool.TryParse(properties.Text("IsVIPUser"), out var isVip) && isVip,
        };
    }

    /// <summary>A value of any kind as text; empty when there is none.</summary>
    public static string Text(this IReadOnlyDictionary<string, object>? properties, string key) =>
        properties?.GetValueOrDefault(key) is IConvertible value ? value.ToString(CultureInfo.InvariantCulture) : "";
}
