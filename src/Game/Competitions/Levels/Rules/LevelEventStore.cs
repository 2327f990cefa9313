using System.Globalization;

namespace Pexlor;

/// <summary>What the preferences keep of the level event. Callers put the changes that belong together into one saved step.</summary>
public static class LevelEventStore
{
    /// <summary>The end of the joined event. It outlasts a finished one, which is so not joined again.</summary>
    public const string StatusKey = "LevelTournamentStatus";
    public const string IdKey = "LevelTournamentId";

    /// <summary>1 from the payment of the final rewards until the table has counted it.</summary>
    public const string UnreportedKey = "LevelTournamentCompleted";

    /// <summary>1 until the loss popup has been shown in this event.</summary>
    public const string LossUntoldKey = "IsPlayerResetProgressAvailable";
    public const string GreetedKey = "LevelTournamentPopup";

    private const string DetailsKey = "LevelTournamentDetails";
    private const string RewardsKey = "LevelTournamentRewardsDetails";

    /// <summary>Runs that were left unfinished, each under its event's number.</summary>
    private const string AsideKey = "LevelEventsAside";
    private const int MostAside = 5;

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

    public static DateTime? ReadEnd() => StoredCountdown.Read(Prefs.GetString(StatusKey));

    /// <summary>Keeps an unfinished run for the case that its event runs again, because the date was wrong.</summary>
    public static void PutAside(LevelTournament left)
    {
        var run = string.Join('|', [Id, Prefs.GetString(DetailsKey), Prefs.GetString(RewardsKey), .. CountsOf(left.tournamentType).Select(key => $"{Prefs.GetInt(key)}")]);
        KeepAside([.. RunsAside().Where(other => NumberOf(other) != Id).TakeLast(MostAside - 1), run]);
        Prefs.DeleteKey(StatusKey);
    }

    public static bool IsAside(int id) => RunsAside().Any(run => NumberOf(run) == $"{id}");

    /// <summary>Goes on with the run that was left in an event just joined; none when there was none.</summary>
    public static LevelTournament? TakeBack(int id)
    {
        var aside = RunsAside();
        if (Array.Find(aside, run => NumberOf(run) == $"{id}")?.Split('|') is not [_, var details, var rewards, .. var counts])
        {
            return null;
        }

        KeepAside(aside.Where(run => NumberOf(run) != $"{id}"));
        Prefs.SetString(DetailsKey, details);
        Prefs.SetString(RewardsKey, rewards);
        var run = Read()!;
        foreach (var (key, count) in CountsOf(run.tournamentType).Zip(counts))
        {
            Prefs.SetInt(key, count.TryParseInt());
        }

        if (Prefs.GetInt(GreetedKey) == 0)
        {
            Prefs.DeleteKey(GreetedKey);
        }

        return run;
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

    private static string[] CountsOf(TournamentTypes type) => [StartedKey(type), CompletedKey(type), LossUntoldKey, GreetedKey];

    private static string[] RunsAside() => Prefs.GetString(AsideKey).Split('\n', StringSplitOptions.RemoveEmptyEntries);

    private static void KeepAside(IEnumerable<string> runs) => Prefs.SetString(AsideKey, string.Join('\n', runs));

    private static string NumberOf(string run) => run.Split('|')[0];

    private static string TimeText(DateTime time) => time.ToString("M/d/yyyy h:mm:ss tt", CultureInfo.InvariantCulture);
}
