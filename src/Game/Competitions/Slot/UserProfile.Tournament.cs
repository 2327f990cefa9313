using System.Collections;

namespace Pexlor;

// The profile's share of the slot tournament.
public sealed partial class UserProfile
{
    /// <summary>The points of the puzzle on the board; they reach the tournament when it is finished.</summary>
    public int TournamentScore { get; set; }

    /// <summary>Tells that a tournament has been joined, once for each.</summary>
    public void OnLeaderboardStartNotification()
    {
        if (!Prefs.HasKey(TournamentController.AnnouncedKey))
        {
            Prefs.SetInt(TournamentController.AnnouncedKey, 1);
            StartRoutine(AnnounceTournament());
        }
    }

    private static IEnumerator AnnounceTournament()
    {
        yield return Wait.Until(() => !AchievementNotification.IsInTheWay && AchievementNotification.Instance is null
            && !ProfileNotices.AreHeld && GamePlay.Instance is not { Kind.IsMatch: true }
            && StackManager.Instance.PeekScreenName() is not (nameof(LeaderBoardTournamentOver) or nameof(Congratulation_Leaderboard)));
        var notice = Template.Spawn("LeaderboardStartNotification", StackManager.Instance.UICanvas)!;
        yield return Wait.Seconds(3.5);
        notice.Destroy();
    }
}
