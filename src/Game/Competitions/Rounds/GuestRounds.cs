namespace Pexlor;

/// <summary>A guest who signs in to an account goes on there with the points of the running day and week.</summary>
internal static class GuestRounds
{
    /// <summary>What the guest has in the running day and week.</summary>
    public static (int Day, int Week) Points => (Day.OpenPoints, Week.OpenPoints);

    /// <summary>No request is out that could still make one of the guest's rows anew.</summary>
    public static bool AreQuiet => !Day.IsAsking && !Week.IsAsking;

    private static TournamentController Day => TournamentController.Instance;

    private static WeeklyTournamentController Week => WeeklyTournamentController.Instance;

    /// <summary>The guest's rows, which would compete with the account's for the prizes. Should they be deleted in vain, the next look makes them again.</summary>
    public static RoundRow[] Leave() => [.. new[] { Day.Leave(), Week.Leave() }.OfType<RoundRow>()];

    /// <summary>For an account whose own rounds wait here: to be called before they come back, and its result after.</summary>
    public static Action SetPrizesApart() => Day.SetPrizesApart() + Week.SetPrizesApart();

    /// <summary>To be called in the step that makes the guest the account's player.</summary>
    public static void GoOnWith((int Day, int Week) points)
    {
        Day.GoOnWith(points.Day);
        Week.GoOnWith(points.Week);
    }
}
