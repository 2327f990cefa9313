namespace Pexlor;

// The popups that open by themselves.
public sealed partial class LevelTournamentManager
{
    private const double TooLateToGreet = 10;

    public bool isLevelTournamentStartScreenAvailable => IsTournamentEligible && !Prefs.HasKey(LevelEventStore.GreetedKey) && Timer.RemainingTime > TooLateToGreet;

    /// <summary>The loss of a run is explained once in an event.</summary>
    public static bool IsLossUntold => Prefs.GetInt(LevelEventStore.LossUntoldKey) == 1;

    /// <summary>Opens the popup of the next reward that is due: those of the path first, then the final one.</summary>
    public bool ShowLevelRewardsScreen() => IsRewardDue && Open(CurrentTournamentDetails!.Screen(DueLevelRewards.Count > 0 ? "LevelReward" : "Rewards"));

    public bool ShowStartScreenOfLevelTournament() =>
        StackManager.Instance.PeekScreenName() is StackManager.HomeName or nameof(WinnerScreen)
        && isLevelTournamentStartScreenAvailable && Open(CurrentTournamentDetails!.Screen("Start"));

    public static bool ShowLossScreen() => IsLossUntold && Open("LevelTournament_Loss");

    // A click that was meant for the screen beneath must not send the popup away unseen.
    private static bool Open(string screen)
    {
        InputController.Instance.DisableInputForDelay(SkipArea.SecondClickSeconds);
        return StackManager.Instance.SpawnUIScreen(screen) is not null;
    }
}
