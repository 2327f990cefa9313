namespace Pexlor;

/// <summary>How far the player has been brought to rate the game.</summary>
public static class Rating
{
    private const string DoneKey = "RateUsDone";
    private const string FirstWinKey = "rate_after_help";

    /// <summary>The question that follows the first win.</summary>
    public enum Question
    {
        NotYet,
        Due,
        Asking,
        Asked,
    }

    /// <summary>The player has gone to give a rating, and is never asked again.</summary>
    public static bool IsDone => Prefs.GetInt(DoneKey) != 0;

    public static Question AfterFirstWin { get => (Question)Prefs.GetInt(FirstWinKey); set => Prefs.SetInt(FirstWinKey, (int)value); }

    public static void NoteDone() => Prefs.SetInt(DoneKey, 1);
}
