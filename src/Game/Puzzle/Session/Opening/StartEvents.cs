namespace Pexlor;

/// <summary>What the activity log is told when a board opens.</summary>
internal static class StartEvents
{
    /// <summary>Set when a photo has been given an effect, until a board has opened.</summary>
    public const string FilterKey = "IsFilterApplied";

    public static void Report(PuzzleStart puzzle)
    {
        var analytics = FirebaseController.analytics;
        var mode = puzzle.Origin switch
        {
            IsFromPuzzle.DailyPuzzle or IsFromPuzzle.DiscDailyPuzzle => "daily",
            IsFromPuzzle.OwnPuzzle or IsFromPuzzle.SharedPuzzle => "ownpuzzle",
            IsFromPuzzle.PlayMultiplayer => "multiplayer",
            _ => "classic",
        };
        FirebaseController.Instance?.LogCrashlyticsCustomKeys("CurrentScreen", $"GamePlay_{puzzle.Pieces}");
        analytics.LogEventWithSingleParameter("game_start", "mode", mode);
        if (Prefs.GetInt(FilterKey) == 1)
        {
            Prefs.SetInt(FilterKey, 0);
            analytics.LogEventWithoutParameters("game_start_with_filter");
        }

        analytics.LogEventWithSingleParameter("game_start", "piece_type", puzzle.Rotate ? "with_rotate" : "without_rotate");
        analytics.LogEventWithSingleParameter("game_start", "piece_size", $"{puzzle.Pieces}");
    }
}
