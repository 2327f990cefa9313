namespace Pexlor;

/// <summary>The usage counters and milestones that a solved solo puzzle moves on.</summary>
internal static class CompletionCounters
{
    private const int MilestoneMinutes = 30;
    private const string LastRatePointKey = "rate_last_singleplayer_count";

    /// <summary>Call it after the profile has counted the win.</summary>
    public static void Count(FinishedPuzzle puzzle, bool isPortrait)
    {
        Prefs.Increase("ComplatePuzzleCount");
        AddPlayTime(puzzle.Pieces, puzzle.Seconds);
        NoteRatePoint(SolvedPuzzle.WinsOf(UserProfile.Instance.userData));

        var milestones = LogEventsManager.Instance;
        milestones.Log_Solo_Games_piece_played(puzzle.Pieces);
        FirebaseController.analytics.LogOrientationEvent(isPortrait ? "Portrait" : "Landscape");
        UserProfile.Instance.SoloGameCompleteEvents(puzzle.Pieces, puzzle.Puzzle.Origin);
        milestones.LogOnSoloGamePlayed();
        milestones.Log_M_Solo_Games_All($"{puzzle.Pieces}");
    }

    /// <summary>Large puzzles fill their own half hour first, and then that of the small ones.</summary>
    public static void AddPlayTime(int pieces, float seconds)
    {
        static bool IsOpen(string sum) => !Prefs.HasKey($"{sum}_event_done");

        var sum = pieces >= 280 && IsOpen("play_time_30_big") ? "play_time_30_big" : "play_time_30_small";
        if (pieces < 36 || !IsOpen(sum))
        {
            return;
        }

        Prefs.SetFloat(sum, Prefs.GetFloat(sum) + seconds / 60);
        if (Prefs.GetFloat(sum) >= MilestoneMinutes)
        {
            FirebaseController.analytics.LogEventWithoutParameters(sum);
            Prefs.SetInt($"{sum}_event_done", 1);
        }
    }

    /// <summary>The setting lists fixed numbers of wins, and last the interval at which further points follow.</summary>
    public static void NoteRatePoint(int wins)
    {
        if (wins == 1)
        {
            Rating.AfterFirstWin = Rating.Question.Due;
        }

        if (Rating.IsDone || FirebaseController.remoteConfig.rate_popup_freq_singleplayer_winList is not [.., var lastFixed, var interval] points)
        {
            return;
        }

        if (points[..^1].Contains(wins) || (wins > lastFixed && wins == interval + Prefs.GetInt(LastRatePointKey)))
        {
            Prefs.SetInt(LastRatePointKey, wins);
        }
    }
}
