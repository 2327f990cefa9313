namespace Pexlor;

/// <summary>A profile's name and records, as its page words them.</summary>
public sealed class ProfileFigures(UserProfileData data)
{
    /// <summary>The page says nothing else than what others get to see.</summary>
    private readonly PublicProfile shown = PublicProfile.Of(data);

    public string Name => shown.Name;

    public int MatchesWon => shown.Wins;

    public string WinPercentage => shown.WinPercentage;

    public int WinStreak => InMatches(shown.Streak);

    public int PieceModeWins => InMatches(data.PieceModeWins);

    public int TimeModeWins => InMatches(data.TimeModeWins);

    /// <summary>A single piece is no combo.</summary>
    public int LongestCombo => data.LongestCombo == 1 ? 0 : data.LongestCombo;

    public string TimePlayed => data.TotalPlayedTime == 0 ? "0" : data.TotalPlayedTime.convertTimeString();

    private int InMatches(int count) => data.MatchPlayed < 1 ? 0 : count;
}
