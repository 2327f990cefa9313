namespace Pexlor;

/// <summary>How far a new player has been shown the way from their first chest to its cards.</summary>
public static class ChestHelp
{
    private const string StepKey = "ChestBoxHelp_mainmenu";
    private const string BegunKey = "ChestHelpDone";
    private const string PopupKey = "TreasureChestHelpDone";
    private const string WelcomeKey = "ticketRewardGiven";

    static ChestHelp() => Runtime.Resetting += () => IsAskedFor = false;

    public enum Steps
    {
        NotStarted = -1,
        Due = 0,
        Pointing = 1,
        Finished = 2,
    }

    /// <summary>Nobody should have to wait for the chest that explains chests.</summary>
    public static TimeSpan UnlockTime { get; } = TimeSpan.FromSeconds(5);

    /// <summary>Samples and staged tests get the help only when they set this.</summary>
    public static bool IsAskedFor { get; set; }

    public static bool MayShow => IsAskedFor || !GameStart.IsStaged;

    public static Steps Step { get => (Steps)Prefs.GetInt(StepKey, -1); set => Prefs.SetInt(StepKey, (int)value); }

    public static bool IsFinished => Step == Steps.Finished;

    public static bool HasBegun => Prefs.GetInt(BegunKey) != 0;

    /// <summary>Whether the player has yet to see a chest from near.</summary>
    public static bool IsChestUnknown => !IsFinished && Prefs.GetInt(PopupKey) == 0;

    /// <summary>No second chest is won before the first has been explained.</summary>
    public static bool HoldsChestsBack => IsChestUnknown && ChestFamily.ChestsWon != 0;

    public static void Begin(Steps step)
    {
        using var saved = SafeFile.Together();
        Prefs.SetInt(BegunKey, 1);
        Step = step;
    }

    public static void Finish()
    {
        using var saved = SafeFile.Together();
        Begin(Steps.Finished);
        Prefs.SetInt(PopupKey, 1);
    }

    /// <summary>True once, after the help has begun.</summary>
    public static bool TakeWelcome()
    {
        var isDue = HasBegun && Prefs.GetInt(WelcomeKey) == 0;
        if (isDue)
        {
            Prefs.SetInt(WelcomeKey, 1);
        }

        return isDue;
    }

    public static void NoteWelcomeSeen() => Prefs.SetInt(WelcomeKey, 2);
}
