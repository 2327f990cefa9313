/*
 * Sets up the scenes that show signing in, friends, gifts and challenges by driving the game's own
 * managers. A scene either calls a manager straight away, or goes through SignedIn, which signs in
 * and spawns a named screen, or through AmongFriends, which signs in, writes four sample players
 * to the back end and then runs the given action. Both rest on SignInAs, which clears away what
 * the login opened before the scene goes on. AddPlayer writes one player's row and hands back a
 * SocialGraph that acts for them.
 */
using System.Collections;
using Pexlor.Rooms;

namespace Pexlor;

/// <summary>The account, and a player with friends.</summary>
internal static class SocialSamples
{
    /// <summary>Until the notice of the award for signing in has gone.</summary>
    private const double NoticeSeconds = 5;

    private static FacebookManager Social => FacebookManager.Instance;

    /// <summary>Puts a player with an account into the back end, and answers their side of it.</summary>
    public static async Task<SocialGraph> AddPlayer(IBackEnd backEnd, string accountId, string name, int level = 5, int coins = 900, int avatarId = 1)
    {
        // The row's key is derived from the account id, and the graph returned below gets the same
        // key, so that it acts for the player just written: account "x" becomes "sample:x".
        var player = $"sample:{accountId}";
        await backEnd.Put(Tables.UserProfile, new()
        {
            ["UniqueId"] = player,
            ["FacebookId"] = accountId,
            ["UserName"] = name,
            ["UserRank"] = level,
            ["CoinBalance"] = coins,
            ["AvtarId"] = avatarId,
            ["Version"] = GameStart.Version,
        });
        return new(backEnd, player, accountId);
    }

    private static IEnumerator SignInAs(string name)
    {
        // The top screen is noted before the login, because whatever the login opens above it is
        // closed again once the player is logged in and the row is in step.
        var top = StackManager.Instance.PeekScreen();
        Social.handleFacebookLoginResult(new(AccountCode.New(), name));
        yield return Wait.Until(() => Social.IsUserLoggedIn() && DataBaseManager.Instance.IsRowInStep);
        StackManager.Instance.CloseAbove(top!);
        yield return Wait.Seconds(NoticeSeconds);
    }

    [SampleScene("sign-in")]
    private static void SigningIn() => Social.Login();

    [SampleScene("sign-in-reward")]
    private static void Reward() => Social.handleFacebookLoginResult(new(AccountCode.New(), "Anna Berg"));

    [SampleScene("sign-in-failed")]
    private static void Failed() => DataManagerScript.Instance.DisableUserLoginSync(DisableForcefully: false);

    [SampleScene("sign-in-offer")]
    private static void Offer() => SocialGreeting.Open();

    [SampleScene("account-code")]
    private static IEnumerator Code() => SignedIn(nameof(AccountCodePopup));

    [SampleScene("account-settings")]
    private static IEnumerator Settings() => SignedIn(nameof(SettingsScreen));

    [SampleScene("account-synced")]
    private static IEnumerator Synced() => SignedIn("SyncCompleted");

    [SampleScene("sign-out")]
    private static IEnumerator SigningOut() => SignedIn(nameof(DisconnectFromFacebook));

    [SampleScene("friends-home")]
    private static IEnumerator Home() => AmongFriends(() => { });

    [SampleScene("friends")]
    private static IEnumerator Friends() => AmongFriends(() => EpisodeScreen.Instance!.OnFriendsButton());

    [SampleScene("friends-profile")]
    private static IEnumerator ProfileTab() =>
        AmongFriends(() => StackManager.Instance.SpawnUIScreen(UserProfilePopup.ScreenName)!.GetBelow<ToggleGroup>()!.Index = 2);

    [SampleScene("friends-popup")]
    private static IEnumerator FriendsPopup() => AmongFriends(SocialGreeting.Open);

    [SampleScene("friends-invite")]
    private static IEnumerator Invite() => AmongFriends(Social.NativeInviteFriendsDialog);

    [SampleScene("gifts-inbox")]
    private static IEnumerator Inbox() => AmongFriends(() => StackManager.Instance.SpawnUIScreen(nameof(InboxAndSendGiftPopup)));

    [SampleScene("gifts")]
    private static IEnumerator Gifts() => SignedIn(nameof(InboxAndSendGiftPopup));

    [SampleScene("gifts-send")]
    private static IEnumerator Send() => AmongFriends(() => StackManager.Instance.SpawnUIScreen("FacebookSendGift"));

    [SampleScene("gifts-nobody")]
    private static IEnumerator Nobody() => SignedIn("FacebookRequestGift");

    /// <summary>
    /// The friend is looked up inside the lambda, which runs after AmongFriends has waited for at
    /// least one friend; taken any earlier, First could throw on an empty list.
    /// </summary>
    [SampleScene("challenge")]
    private static IEnumerator Challenge() => AmongFriends(() => ChallengeNotice.Show<NotificationPopUp_1>("NotificationPopup_1", Social.Friends.First(), MatchRoom.ForTwo[1]));

    [SampleScene("challenge-too-old")]
    private static IEnumerator TooOld() => AmongFriends(() => ChallengeNotice.Show<NotificationPopUp_5>(nameof(NotificationPopUp_5), Social.Friends.First()));

    [SampleScene("challenge-picture")]
    private static IEnumerator Picture()
    {
        // The callbacks add one whatever their argument says, and the popup opens at a count of
        // three. A save that does not call back keeps the scene waiting.
        var saved = 0;
        foreach (var picture in (string[])["harbour_1", "gardens_1", "treats_1"])
        {
            PhotoStore.Save(new(PhotoName.StampOf(Clock.Now), "Holiday"), () => PuzzlePictures.Load(picture, 600)!, _ => saved++);
        }

        yield return Wait.Until(() => saved == 3);
        ChallengePicturePopup.Open("", MatchRoom.ForTwo[0]);
    }

    private static IEnumerator SignedIn(string screenName)
    {
        yield return SignInAs("Anna Berg");
        StackManager.Instance.SpawnUIScreen(screenName);
    }

    public static IEnumerator AmongFriends(Action show)
    {
        FirebaseController.remoteConfig.isFriendChallengEnable = true;
        yield return SignInAs("Anna Berg");
        (string Name, int Level, int AvatarId)[] people = [("Ben Okafor", 12, 1), ("Chiara", 4, 6), ("Dmitri Alexandrovich", 31, 1), ("Elif", 2, 3)];
        // The ids are made from the places in the list, 0 to 3, so that ids[index] below belongs
        // to people[index].
        var (me, ids) = (Social.meId, people.Index().Select(person => RoomServer.UserIdOf([(byte)person.Index])).ToArray());
        NetworkManager.LocalService.LineFor(ids[0]).Open();
        DataBaseManager.Instance.RequestAsPlayer(
            async (backEnd, playerId) =>
            {
                foreach (var (index, (name, level, avatarId)) in people.Index())
                {
                    var other = await AddPlayer(backEnd, ids[index], name, level, coins: 240 * level, avatarId);
                    // The sample player agrees first; for indexes 0 to 2 the signed-in player then
                    // agrees in return, and if that succeeds the friend sends a request: a wish
                    // from index 1, gifts from 0 and 2. At index 3 the && stops before the second
                    // tie, so that one stays one-sided.
                    await other.SetTie(me, agrees: true);

                    // The last one's invitation still waits.
                    if (index < 3 && await new SocialGraph(backEnd, playerId, me).SetTie(ids[index], agrees: true))
                    {
                        await other.SendRequests([me], index == 1 ? AppRequestsData.Wish : AppRequestsData.Gift);
                    }
                }

                return true;
            },
            _ => Social.GetOtherDataAfterVarification());
        // The callback above sets off the reading of friends and requests, which may end later, so
        // the scene waits until both lists have an entry before show relies on them.
        yield return Wait.Until(() => Social.Friends.Any() && Social.lstAppRequestsData.Count > 0);
        show();
    }
}
