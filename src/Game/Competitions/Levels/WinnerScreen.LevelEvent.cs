using System.Collections;

namespace Pexlor;

// The level event on the result: the level just played, what it has earned or cost, and the greeting of a player who is new to it.
public sealed partial class WinnerScreen
{
    private static LevelTournamentManager Levels => LevelTournamentManager.Instance;

    public void ShowLevelEvent()
    {
        var level = Levels.IsTournamentActivated ? Result.Find<PlayedLevel>() : null;
        var bar = level is null ? null : LevelProgressBar.Replace(Node.Child("Room")!, Node, level);
        if (bar is not null)
        {
            bar.Node.Parent!.Find("Series/Label")!.Get<Text>()!.Value = txtResult.Value;

            // The strip is higher than the line that it replaces.
            title.Node.Scale = new Vector2(0.82f);
            title.Node.AnchoredPosition += new Vector2(0, 8);
        }

        var hasNews = bar is not null && (Levels.IsRewardDue || (Levels.isEventProgressReset && LevelTournamentManager.IsLossUntold));
        if (hasNews || Levels.isLevelTournamentStartScreenAvailable)
        {
            doLevelUpCall = true;
            Node.Get<ScreenStyle>()!.HoldsNotices = bar is not null;
            StartRoutine(ShowLevelTournamentRewards(bar));
        }
    }

    // The crown waits for all of it; a new level of the player's comes after the rewards and before the greeting.
    private IEnumerator ShowLevelTournamentRewards(LevelProgressBar? bar)
    {
        yield return Wait.Until(() => bar is not { IsMoving: true } && IsOnTop);
        while (doLeaveRoom && Levels.ShowLevelRewardsScreen())
        {
            yield return Wait.Until(() => IsOnTop);
            bar?.MarkRewards();
        }

        Node.Get<ScreenStyle>()!.HoldsNotices = false;
        if (Levels.isLevelTournamentStartScreenAvailable)
        {
            yield return Wait.Seconds(0.7);
            yield return Wait.Until(() => IsOnTop && !AwaitsLevelUp);
            if (doLeaveRoom)
            {
                Levels.ShowStartScreenOfLevelTournament();
            }
        }

        doLevelUpCall = false;
    }
}
