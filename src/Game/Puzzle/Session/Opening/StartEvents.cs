namespace Pexlor;

/// <summary>What the activity log is told when a board opens.</summary>
internal static class StartEvents
{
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
        if (Prefs.GetInt("IsFilterApplied") == 1)
        {
            Prefs.SetInt("IsFilterApplied", 0);
            analytics.LogEventWithoutParameters("game_start_with_filter");
        }

        analytics.LogEventWithSingleParameter("game_start", "piece_type", puzzle.Rotate ? "with_rotate" : "without_rotate");
        analytics.LogEventWithSingleParameter("game_start", "piece_size", $"{puzzle.Pieces}");
    }
}
