namespace Pexlor;

// What may greet the player, most pressing first. Each offer opens its screen if that is due, and counts it as shown only then.
public sealed partial class menuBackLight
{
    private const string OwnPuzzleKey = "OwnPuzzlePopupCalledSessionCount";
    private const string ResumePatchKey = "LastSaveGameNamePatch";

    private int preSessionCount = -1;
    private int preSessionCountOwnScreen = -1;

    private static bool Open(string screenName) => StackManager.Instance.SpawnUIScreen(screenName) is not null;

    // Once in an installation: a name kept from before the offer existed is no game that the player has just left.
    private static void DropStaleOffer()
    {
        if (!Prefs.HasKey(ResumePatchKey) && !GameStart.IsStaged)
        {
            using var saved = SafeFile.Together();
            Prefs.SetInt(ResumePatchKey, 1);
            SaveGameFileFinder.Instance.ForgetLastSaved();
        }
    }

    private static void CallSyncCompletedPopup()
    {
        if (Prefs.GetInt(DataBaseManager.SyncNoticeKey) == 1 && Open("SyncCompleted"))
        {
            Prefs.SetInt(DataBaseManager.SyncNoticeKey, 0);
        }
    }

    /// <summary>
    /// These come first, and together they are one greeting.
    /// That nothing was won is told only by itself.
    /// </summary>
    private IEnumerable<Action> Results() =>
    [
        () => _ = !GameStart.IsStaged && LevelTournamentManager.Instance.ShowLevelRewardsScreen(),
        WeeklyTournamentController.Instance.WeeklyRewardDataCalling,
        () => TournamentController.Instance.RewardPopupCalling(evenWithoutPrize: !view.IsTellingResults),
    ];

    private IEnumerable<Action> Offers()
    {
        // A new player is left in peace until chests have been explained. A sample scene is spared what comes by the calendar.
        var isSettledIn = home.isCheckBoxHelpOver();
        var isLive = !GameStart.IsStaged;

        yield return CutOffMatch.TellAtHome;
        yield return home.OfferChestHelp;
        if (isLive)
        {
            yield return LastSaveGameNameCalled;
        }

        yield return SubscriptionRewardTimer.Instance.OfferGift;
        if (isLive)
        {
            yield return WeeklyTournamentController.Instance.OfferPodium;
        }

        if (isSettledIn)
        {
            yield return InAppUpdateController.Instance.OfferOnHome;
            yield return DataBaseManager.Instance.ClockWarning.TellAtHome;
            yield return CallSyncCompletedPopup;
        }

        if (isLive)
        {
            yield return () => LevelTournamentManager.Instance.ShowStartScreenOfLevelTournament();
        }

        if (isLive && isSettledIn && Clock.RealTime - lastGreeting >= PeaceSeconds)
        {
            yield return CheckForOwnPuzzleScreen;
            yield return () => RateUs.OfferOnHome();
            yield return WellcomeDailyPuzzlePopup;
            yield return TournamentController.Instance.OpenCompeteWithOther;
            yield return SocialGreeting.FBLoginPopup;
        }
    }

    private void LastSaveGameNameCalled()
    {
        if (preSessionCount != Session && SaveGameFileFinder.Instance.LastSaved is { } game && PuzzlePictures.Exists(game.Name.Picture) && Open(LastPuzzleContinue.ScreenName))
        {
            preSessionCount = Session;
        }
    }

    private void CheckForOwnPuzzleScreen()
    {
        var due = PhotoInvitation.DueEntry(FirebaseController.remoteConfig.ownpuzzle_popup_frequency, Session, Prefs.GetInt(OwnPuzzleKey));
        if (due is { } entry && !UserProfile.DisableOwnPuzzle && preSessionCountOwnScreen != Session && Open(nameof(CreateOwnPuzzlePopup)))
        {
            Prefs.SetInt(OwnPuzzleKey, entry);
            preSessionCountOwnScreen = Session;
        }
    }
}
