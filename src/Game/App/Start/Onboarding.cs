namespace Pexlor;

/// <summary>How far a new player has come on the way through the tutorial to the home.</summary>
public static class Onboarding
{
    private const string TutorialKey = "isFirstTimeGameLaunch";
    private const string HomeKey = "LeaderboardStartNotificationManage";
    private const string LaunchesKey = "IsFirstLaunch_chest";

    /// <summary>2 once the tutorial is solved, 1 once it has also been left.</summary>
    private const string HelpStateKey = "IsOfflineHelpFinish";

    private static readonly (string Key, int Value)[] LaterSteps =
    [
        ("isFirstTimeYouWin", 2), ("ChestBoxHelp_mainmenu", 2), ("DoEnablehelpFlow_Dynamiclink", 0), (LaunchesKey, 2), ("chestbox_menuanim_0", 1),
    ];

    public static bool IsTutorialDone => Prefs.GetInt(TutorialKey) != 0;

    public static bool IsTutorialDue => !GameStart.IsStaged && !IsTutorialDone;

    /// <summary>Whether this is the second launch of a player who has not gone on from the tutorial's praise.</summary>
    public static bool IsOwedAChest => Prefs.GetInt(LaunchesKey, -1) == 1 && Prefs.GetInt(HelpStateKey) != 1;

    public static bool HasReachedHome => Prefs.HasKey(HomeKey);

    /// <summary>The very first launch has the number 0.</summary>
    public static void CountLaunch() => Prefs.SetInt(LaunchesKey, Prefs.GetInt(LaunchesKey, -1) + 1);

    public static void SolveTutorial()
    {
        using var step = SafeFile.Together();
        Prefs.SetInt(TutorialKey, 1);
        Prefs.SetInt(HelpStateKey, 2);
    }

    public static void LeaveTutorial()
    {
        ReachHome();
        Prefs.SetInt(HelpStateKey, 1);
    }

    public static void ReachHome() => Prefs.SetInt(HomeKey, 1);

    /// <summary>Spares a new player every step; one who has done the tutorial keeps those still to come.</summary>
    public static void Skip()
    {
        if (IsTutorialDone)
        {
            return;
        }

        SolveTutorial();
        foreach (var (key, value) in LaterSteps)
        {
            Prefs.SetInt(key, value);
        }
    }
}
