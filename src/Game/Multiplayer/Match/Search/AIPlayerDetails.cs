using System.Xml.Linq;

namespace Pexlor;

/// <summary>One row of the computer opponents' table.</summary>
/// <param name="Profile">How this opponent looks to a player of level 1; for others it is scaled.</param>
public sealed record AIPlayerDetails(int AIPlayerId, UserProfileData Profile)
{
    public static AIPlayerDetails From(XElement row)
    {
        int Number(string name) => (int?)row.Attribute(name) ?? 0;

        return new(Number(nameof(AIPlayerId)), new UserProfileData
        {
            UserName = (string?)row.Attribute("UserName") ?? "",
            UniqueId = (string?)row.Attribute("UniqueId"),
            CompletedAchievementIds = (string?)row.Attribute("CompletedAchievementIds"),
            UserRank = Number("UserRank"),
            CoinBalance = Number("CoinBalance"),
            WinningCoins = Number("WinningCoins"),
            WinStrike = Number("WinStrike"),
            MatchPlayed = Number("MatchPlayed"),
            PieceModeWins = Number("PieceModeWins"),
            TimeModeWins = Number("TimeModeWins"),
            TotalPlayedTime = Number("TotalPlayedTime"),
            AvtarId = Number("AvtarId"),
        });
    }
}
