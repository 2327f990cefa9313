using System.Collections;

namespace Pexlor;

// What a sign-in does to the profile. All that is needed is loaded first; then one saved step changes the player, or nothing does.
public sealed partial class DataBaseManager
{
    internal const string PictureSyncStartedKey = "IsUploadingDataFirstTimeCall";

    private const string RewardGoneKey = "IsFirstTimeLoggedIn";

    private object? lookup;

    private static FacebookManager Social => FacebookManager.Instance;

    /// <summary>The account's part of the player's row: the proof that the row is its own. A row from before there were proofs gets one when it is loaded.</summary>
    internal static RowShare AccountShare => new(ProofRow, First: () => [], Merge: row =>
    {
        if (ProofRow().Beyond(row).Count > 0)
        {
            Instance.UpdateUserProfileData();
        }
    }, IsOnHold: () => false);

    public static AccountCase CaseOf(bool hasRows, string previous, string me) => (hasRows, previous) switch
    {
        (true, _) => previous == FacebookManager.defaultId || previous == me ? AccountCase.LinkToExisting : AccountCase.SwitchToExisting,
        (false, FacebookManager.defaultId) => AccountCase.LinkGuest,
        _ => previous == me ? AccountCase.SameWithoutRow : AccountCase.SwitchToNew,
    };

    /// <summary>Looks for the account's profile, and links, adopts or switches. <paramref name="failed"/> means that nothing has changed.</summary>
    public void CheckIfUserProfileExist(AccountCode me, string previousFacebookId, Action failed)
    {
        ForgetLookup();
        StartRoutine(CheckIfUserProfileExistHelper(lookup = new(), me, previousFacebookId, failed), nameof(CheckIfUserProfileExistHelper));
    }

    /// <summary>The answer to a lookup that is under way no longer counts.</summary>
    public void ForgetLookup()
    {
        lookup = null;
        StopRoutine(nameof(CheckIfUserProfileExistHelper));
    }

    /// <summary>The account's furthest row. The row of <paramref name="ownId"/>, if that is to be left for it, is tied to it, so that one erasure takes both.</summary>
    private static async Task<Row?> BestRowOf(IBackEnd backEnd, AccountCode account, string ownId, RoundRow[] guestRounds)
    {
        var best = await SocialGraph.OwnProfilesOf(backEnd, account.Id, account.Secret, ownId) is [var first, ..] ? await backEnd.Get(Tables.UserProfile, ProfileKey(first.Text(nameof(UniqueId)))) : null;
        if (ownId.Length > 0 && best?.Text(nameof(UniqueId)) is { } bestId && bestId != ownId)
        {
            await PlayerErasure.NoteSuccessor(backEnd, ownId, bestId);
            await Task.WhenAll(guestRounds.Select(row => backEnd.Delete(row.Table, row.Key)));
        }

        return best;
    }

    // Signed out, nobody can tell the proof any more, and the row keeps the one that it has.
    private static Row ProofRow() => Social.IsUserLoggedIn() ? new(SocialGraph.Proof, SocialGraph.ProofOf(Social.Current!.Code.Secret, Instance.UniqueId)) : [];

    private IEnumerator CheckIfUserProfileExistHelper(object asked, AccountCode account, string previous, Action failed)
    {
        var me = account.Id;

        // The profile that may be left behind must have told its own row everything. A full disk, for one, keeps it from that for as long as it likes.
        var failures = RowKeeper.Failures;
        yield return Wait.Until(() => previous == me || IsRowInStep || RowKeeper.Failures > failures);
        if (previous != me && !IsRowInStep)
        {
            IfStillAsked(failed);
            yield break;
        }

        var ownId = CaseOf(hasRows: true, previous, me) == AccountCase.LinkToExisting ? UniqueId : "";
        RoundRow[] guestRounds = [];
        if (previous == FacebookManager.defaultId)
        {
            yield return Wait.Until(() => GuestRounds.AreQuiet);
            guestRounds = GuestRounds.Leave();
        }

        // An account whose code cannot be kept would be lost with the next start.
        Request(
            async backEnd => await IsAllSaved() ? (CanBeKept: true, Best: await BestRowOf(backEnd, account, ownId, guestRounds)) : default,
            found => IfStillAsked(found.CanBeKept ? () => AfterCheckIfUserProfileExistHelper(found.Best, previous, me) : failed),
            _ => IfStillAsked(failed));

        void IfStillAsked(Action act)
        {
            if (lookup == asked)
            {
                act();
            }
        }
    }

    private void AfterCheckIfUserProfileExistHelper(Row? best, string previous, string me)
    {
        var profile = UserProfile.Instance;
        var isFirst = Prefs.GetInt(PictureSyncStartedKey) == 0 || previous != me;
        var (isRewarded, adopts) = (false, false);
        UserProfile.SaveTogether(() =>
        {
            Social.NoteLinked();
            switch (CaseOf(best is not null, previous, me))
            {
                case AccountCase.LinkToExisting when best!.Text(nameof(UniqueId)) != UniqueId:
                    var isGuests = previous == FacebookManager.defaultId;
                    var points = GuestRounds.Points;
                    if (isGuests && AwayPlayers.All.Contains(me))
                    {
                        BringBackToGuest(best, me);
                    }

                    Adopt(best, isGuests);
                    GuestRounds.GoOnWith(isGuests ? points : default);
                    break;
                case AccountCase.SwitchToExisting:
                    ClearAllLocalData(previous, me);
                    profile.ResumeAwards(best);
                    Adopt(best!, isGuests: false);
                    break;
                case AccountCase.SwitchToNew:
                    ClearAllLocalData(previous, me);
                    profile.ResumeAwards(null);
                    break;
                case AccountCase.LinkGuest when Prefs.GetInt(RewardGoneKey) == 0:
                    isRewarded = true;
                    UserProfile.AddCoins(LoginSucessfulPopup.rewardvalue);
                    break;
            }

            // The table that waited here for the account may be one that its row had to bring first.
            profile.SetUsedBackGroundData();
            Social.NameThePlayer();
            if (isFirst)
            {
                profile.UpdateAchievementsProgress(AchievementId.SignedIn);
                UserDownloadImageListFromDatabase(UniqueId, IsUploadListCreate: true, IsFirstTimeCall: adopts);
            }

            Prefs.SetInt(PictureSyncStartedKey, 1);
            Prefs.SetInt(RewardGoneKey, 1);
        });
        if (best is null)
        {
            UpdateUserProfileData();
        }

        if (adopts || UniqueId.Length == 0)
        {
            GetUserDetails(UniqueId);
        }

        if (adopts)
        {
            GetEventDataOnSync(UniqueId);
        }

        Social.FinishSignIn(isNewAccount: best is null && previous != me, isRewarded);

        void Adopt(Row row, bool isGuests)
        {
            adopts = true;
            LetGoOfRow();
            profile.Merge(row, row.Text(nameof(UniqueId)), isGuests: isGuests);
        }
    }

    private void ClearAllLocalData(string leaving, string arriving)
    {
        LetGoOfRow();
        MessageDrafts.Clear();
        RemoveCognitoId();
        Catalogue.RemoveDscoveryData();
        AwayPlayers.PutAway(leaving);
        UserProfile.Instance.DeleteUserData();
        Social.DeleteAppRequestData();
        BringBack(arriving);
    }

    /// <summary>The player has signed out, been erased and come back: what waited here for the account joins what the guest has begun.</summary>
    private static void BringBackToGuest(Row row, string arriving)
    {
        var (pictures, awards, putPrizesBack) = (Catalogue.Store.All.ToList(), UserProfile.Instance.achDetails, GuestRounds.SetPrizesApart());
        BringBack(arriving);
        putPrizesBack();
        pictures.ForEach(picture => Catalogue.Store.Insert(picture));
        UserProfile.Instance.ResumeAwards(row, awards);
    }

    private static void BringBack(string arriving)
    {
        TournamentController.Instance.Forget();
        WeeklyTournamentController.Instance.Forget();
        AwayPlayers.BringBack(arriving);
        Catalogue.TakeUpCollection();
        UIAudioController.Instance.TakeUpChosenTrack();
        LevelTournamentManager.Instance.InitLevelTournament();
        MoreCoinsRewardTimer.Instance.StartTimer();
        GDPRController.Instance.ChangePlayer();
    }
}
