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
            StartRoutine(ProfileNotices.Present(() => IsTournamentNoticeHeld, () => Template.Spawn("LeaderboardStartNotification", StackManager.Instance.UICanvas)!));
        }
    }

    private static bool IsTournamentNoticeHeld => ProfileNotices.AreInTheWay || GamePlay.Instance is { Kind.IsMatch: true }
        || (TournamentController.Instance.TellsPlace && EpisodeScreen.Instance is { IsOnTop: true })
        || StackManager.Instance.PeekScreenName() is nameof(LeaderBoardTournamentOver) or nameof(Congratulation_Leaderboard);
}
