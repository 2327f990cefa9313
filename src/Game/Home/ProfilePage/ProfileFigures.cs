namespace Pexlor;

/// <summary>A profile's name and records, as its page words them.</summary>
public sealed class ProfileFigures(UserProfileData data)
{
    private const int LongestName = 20;

    public string Name
    {
        get
        {
            var first = data.UserName.Split(' ')[0];
            return Nickname.IsChosen(data.UserNickName) ? data.UserNickName : first.Length > LongestName ? first[..LongestName] + "..." : first;
        }
    }

    public int MatchesWon => data.PieceModeWins + data.TimeModeWins;

    public int WinStreak => InMatches(Math.Max(data.WinStrike, 0));

    public int PieceModeWins => InMatches(data.PieceModeWins);

    public int TimeModeWins => InMatches(data.TimeModeWins);

    /// <summary>Cut off after two decimals; none before the first match.</summary>
    public decimal? WinPercentage => data.MatchPlayed < 1 ? null : 10_000L * MatchesWon / data.MatchPlayed / 100m;

    /// <summary>A single piece is no combo.</summary>
    public int LongestCombo => data.LongestCombo == 1 ? 0 : data.LongestCombo;

    public string TimePlayed => data.TotalPlayedTime == 0 ? "0" : data.TotalPlayedTime.convertTimeString();

    private int InMatches(int count) => data.MatchPlayed < 1 ? 0 : count;
}
