using System.Globalization;

namespace Pexlor;

/// <summary>What the preferences keep of the level event. Callers put the changes that belong together into one saved step.</summary>
public static class LevelEventStore
{
    /// <summary>The end of the event last joined. It outlasts the event, so that a finished one is not joined again.</summary>
    public const string StatusKey = "LevelTournamentStatus";
    public const string IdKey = "LevelTournamentId";

    /// <summary>1 from the payment of the final rewards until the table has counted it.</summary>
    public const string UnreportedKey = "LevelTournamentCompleted";

    /// <summary>1 until the loss popup has been shown in this event.</summary>
    public const string LossUntoldKey = "IsPlayerResetProgressAvailable";
    public const string GreetedKey = "LevelTournamentPopup";

    private const string DetailsKey = "LevelTournamentDetails";
    private const string RewardsKey = "LevelTournamentRewardsDetails";
    private const string EndKey = "LevelEventCompleteUnbiased";

    private static readonly TimeSpan LongestWait = TimeSpan.FromHours(96);

    /// <summary>An end further off was written under a wild clock.</summary>
    private static readonly TimeSpan LongestEvent = TimeSpan.FromDays(31);

    public static string Id => Prefs.GetString(IdKey, "0");

    public static bool HasLastEventEnded => !new StoredCountdown(StatusKey, LongestEvent).IsRunning;

    public static string StartedKey(TournamentTypes type) => type == TournamentTypes.Level_7 ? "Tournament_LevelStarted" : "Tournament_15LevelStarted";

    public static string CompletedKey(TournamentTypes type) => type == TournamentTypes.Level_7 ? "Tournament_LevelCompleted" : "Tournament_15LevelCompleted";

    public static void Join(int id, LevelTournament joined, DateTime end)
    {
        Prefs.SetString(IdKey, $"{id}");
        Prefs.SetString(StatusKey, TimeText(end));
        Prefs.SetString(EndKey, TimeText(end));
        Prefs.SetString(DetailsKey, $"{joined.tournamentType}:{joined.totalLevels}:{joined.startTime}:{joined.endTime}");
        Prefs.SetInt(LossUntoldKey, 1);
        KeepRewards(joined);
    }

    public static void KeepRewards(LevelTournament joined) => Prefs.SetString(RewardsKey, joined.RewardsText);

    public static LevelTournament? Read()
    {
        if (Prefs.GetString(StatusKey) == "" || Prefs.GetString(DetailsKey).Split(':') is not [var name, _, _, _, ..] parts || LevelTournament.TypeNamed(name) is not { } type)
        {
            return null;
        }

        // The two dates have colons of their own, and as many each.
        var middle = 1 + (parts.Length / 2);
        return new(type, string.Join(':', parts[2..middle]), RewardDetails.GetRewardsList(Prefs.GetString(RewardsKey).Split(',')), string.Join(':', parts[middle..]));
    }

    /// <summary>The stored end, which is brought forward when a wild clock has put it more than four days off.</summary>
    public static DateTime? ReadEnd()
    {
        if (StoredCountdown.Until(StoredCountdown.Read(Prefs.GetString(EndKey))) > LongestWait)
        {
            using var step = SafeFile.Together();
            Array.ForEach([EndKey, StatusKey], key => Prefs.SetString(key, TimeText(StoredCountdown.Now + LongestWait)));
        }

        return StoredCountdown.Read(Prefs.GetString(EndKey));
    }

    public static void DeleteLevelProgress_Tournament(TournamentTypes type)
    {
        using var step = SafeFile.Together();
        Prefs.DeleteKey(StartedKey(type));
        Prefs.DeleteKey(CompletedKey(type));
    }

    public static void DeleteAllProgress_Tournament()
    {
        using var step = SafeFile.Together();
        DeleteLevelProgress_Tournament(TournamentTypes.Level_7);
        DeleteLevelProgress_Tournament(TournamentTypes.Level_15);
        Array.ForEach([DetailsKey, RewardsKey, LossUntoldKey], Prefs.DeleteKey);
    }

    private static string TimeText(DateTime time) => time.ToString("M/d/yyyy h:mm:ss tt", CultureInfo.InvariantCulture);
}
