/*
 * Drives the social side of the game: who can be challenged, how friends are made, how gifts are
 * sent and paid, and how challenge messages are answered. Most tests start a game with Start or
 * TestGame.Showing, often sign in as Anna, and then tap buttons by node name while the host runs
 * frames. The other player acts through game.As on the shared back end, or through
 * NetworkManager.LocalService, which pushes messages and opens a line to read the answers. Results
 * are read from static state such as Social, UserProfile and TestGame.Top, so a game must be
 * running before they are looked at.
 */
using System.Text.Json;
using Pexlor.Rooms;
using static Pexlor.Tests.TestAccount;

namespace Pexlor.Tests;

public sealed class FriendsTests
{
    /// <summary>
    /// Fifty coins on each side are enough, and 49 on one side names that side as the obstacle.
    /// Version 1.0.9 passes with an empty platform, while 1.0.8 on Desktop and an empty version do
    /// not. The platform counts as well: 1.1.0 passes on Desktop but not on Amazon.
    /// </summary>
    [Theory]
    [InlineData("Desktop", "1.1.0", 50, 50, FriendChallenge.Obstacle.None)]
    [InlineData("", "1.0.9", 50, 50, FriendChallenge.Obstacle.None)]
    [InlineData("Google", "1.0.10", 49, 50, FriendChallenge.Obstacle.OwnCoins)]
    [InlineData("Ios", "2.0.0", 50, 49, FriendChallenge.Obstacle.FriendsCoins)]
    [InlineData("Desktop", "1.0.8", 50, 50, FriendChallenge.Obstacle.Version)]
    [InlineData("Desktop", "", 50, 50, FriendChallenge.Obstacle.Version)]
    [InlineData("Amazon", "1.1.0", 50, 50, FriendChallenge.Obstacle.Version)]
    public void WhoCanBeChallenged(string platform, string version, int own, int theirs, FriendChallenge.Obstacle obstacle) =>
        Assert.Equal(obstacle, FriendChallenge.Between(own, new() { Platform = platform, Version = version, CoinBalance = theirs }));

    /// <summary>
    /// Each setting is tried against sessions 1 to 20. In the first row the last number is a step:
    /// 5 + 7 = 12 and 12 + 7 = 19, while session 7 itself gets no greeting. A lone 6 repeats at its
    /// multiples. In the third row session 4 is greeted too, and the step of 4 goes on from 10 to
    /// 14 and 18. A last number of zero stops the repeats, and an empty setting greets in no
    /// session.
    /// </summary>
    [Theory]
    [InlineData(new[] { 1, 3, 5, 7 }, new[] { 1, 3, 5, 12, 19 })]
    [InlineData(new[] { 6 }, new[] { 6, 12, 18 })]
    [InlineData(new[] { 1, 10, 4 }, new[] { 1, 4, 10, 14, 18 })]
    [InlineData(new[] { 2, 0 }, new[] { 2 })]
    [InlineData(new int[0], new int[0])]
    public void TheSessionsOfTheGreeting(int[] setting, int[] sessions) =>
        Assert.Equal(sessions, Enumerable.Range(1, 20).Where(session => SocialGreeting.CheckForPopupFrequnecy([.. setting], session)));

    [Fact]
    public void TheFriendsPageCountsTheGiftsAndLeadsToThem()
    {
        using var game = TestGame.Showing("friends");
        // The list is counted anew at each check, so the wait ends only when badge and list agree,
        // whichever of them is filled first.
        game.Host.RunUntil(() => Scene.Find("btn_gifts/Badge/Label")?.Get<Text>()!.Value == $"{FacebookManager.Instance.lstAppRequestsData.Count}");
        game.Tap("btn_gifts");
        Assert.Equal(nameof(InboxAndSendGiftPopup), TestGame.Top);
    }

    /// <summary>
    /// One tall and one wide window, because the row is laid out differently in pixels and a name
    /// may fit beside the portrait in one shape only.
    /// </summary>
    [Theory]
    [InlineData(640, 1136)]
    [InlineData(1440, 900)]
    public void AFriendsNameStandsBesideThePortrait(int width, int height)
    {
        using var game = TestGame.Showing("friends");
        game.Host.Resize(width, height);
        game.Rest();
        var row = Scene.Find("btn-challenge")!.Parent!;
        Assert.False(row.Find("Words")!.PixelBounds.Overlaps(row.Find("Profile")!.PixelBounds));
        Assert.False(row.Find("Words")!.PixelBounds.Overlaps(row.Find("btn-challenge")!.PixelBounds));
    }

    [Fact]
    public void AFriendShowsTheRowThatWasPlayedLast()
    {
        UserProfileData[] rows = [new() { UniqueId = "old", LastPlayedDate = "2026-03-05" }, new() { UniqueId = "new", LastPlayedDate = "2026-03-08" }, new() { UniqueId = "undated" }];
        // Both orders are fed in, so neither "first wins" nor "last wins" can pass. The undated
        // row must lose wherever it stands.
        foreach (var order in new[] { rows, [.. rows.Reverse()] })
        {
            var friend = new PlayingFriendsData("id", "Ben");
            // The final row is a copy of "new" with the same date and 70 coins. On equal dates the
            // later arrival has to replace the earlier one, or the fresh balance would be lost.
            Array.ForEach([.. order, rows[1] with { CoinBalance = 70 }], friend.FillFriendsDetails);
            Assert.Equal(("new", 70), (friend.ProfileData.UniqueId, friend.ProfileData.CoinBalance));
        }
    }

    [Fact]
    public void WithTheSwitchOffNothingOfFriendsIsShownOrAsked()
    {
        using var game = Start();
        var asked = new List<string?>();
        // Set before signing in, so that the calls made by the sign-in itself are recorded too.
        TestCloud.Intercept(call =>
        {
            // Calls may come from several threads, and a List does not stand concurrent adds.
            lock (asked)
            {
                asked.Add(call.Target);
            }

            return null;
        });
        var code = game.SignIn("Anna");

        Assert.Empty(asked.Intersect([Tables.Friends, Tables.AppRequests]));
        Assert.DoesNotContain(Scene.Find("Corner")!.Children, button => button is { ActiveSelf: true, Name: "btn-FB" or "btn-friendsList" or "btn-gift" });
        // The account code is still stored as the push id, although no messaging connection is
        // opened.
        Assert.Equal((false, code.Id), (Messaging.Instance.IsConnected, UserProfile.Instance.userData.PushNotificationId));
    }

    [Fact]
    public void TheHomesDotTellsOfAnEventUntilItIsPressed()
    {
        using var game = Start();
        WeeklyTournamentController.Instance.Look();
        game.Rest();
        var dot = Scene.Find("btn-home")!.Child("img_event")!;
        // While the player is on the home page the event needs no dot; it appears only once
        // another page is open.
        Assert.False(dot.ActiveSelf);

        game.Tap("btn-shop");
        Assert.True(dot.ActiveSelf);
        // Going home and back to the shop matters: on the home page the dot would be off anyway,
        // so only from the shop can one see that the press has settled it.
        game.Tap("btn-home", "btn-shop");
        Assert.False(dot.ActiveSelf);
    }

    [Fact]
    public void TheWayToTheFriendsLeadsThroughSigningIn()
    {
        using var game = Start(withFriends: true);
        Assert.Null(Scene.Find("btn-friendsList"));
        // Called directly, since the corner has no friends button before anybody is signed in.
        EpisodeScreen.Instance!.OnFriendsButton();
        game.Host.Run(0.6);
        // The name field is still empty here, so the card must stay and show its note instead of
        // signing in.
        game.Tap("btn_getCoins", "btn_signIn");
        Assert.Equal("txt_signInNoName", Scene.Find("Card/Note")!.Get<Text>()!.Id);
        game.GoBack();
        Assert.Equal((LoginToFacebook.ScreenName, false), (TestGame.Top, Social.IsUserLoggedIn()));

        game.Tap("btn_getCoins");
        game.Host.Type("Anna");
        game.Tap("btn_signIn");
        // Two steps back uncover the friends page, which the sign-in was opened for. It shows the
        // status for an empty list, as Anna has no friends yet.
        game.GoBack();
        game.GoBack();
        Assert.Equal((FacebookFriendsPanel.ScreenName, "txt_nofriends"), (TestGame.Top, Scene.Find("Content/Status")!.Get<Text>()!.Id));
    }

    [Fact]
    public void OnlyTwoWhoAgreeAreFriendsAndAnErasureEndsIt()
    {
        using var game = Start(withFriends: true);
        var me = game.SignIn("Anna").Id;
        var (ben, eve) = (game.AddFriend("Ben", isAccepted: false), game.AddFriend("Eve", isAccepted: false));
        // Eve sends a gift while she is only an inviter. After she is declined, the count of zero
        // requests below shows that her gift is not listed.
        game.As(eve, graph => graph.SendRequests([me], AppRequestsData.Gift));
        game.Tap("btn-friendsList", $"Invitation_{eve}/btn_decline", $"Invitation_{ben}/btn_accept");
        Social.GetAppRequestData();
        game.Tap("btn-invite");
        // Text that is no code and a well-formed code that nobody holds get the same answer, while
        // the player's own code and an existing friend's each get their own.
        foreach (var (typed, answer) in new[] { ("nonsense", "txt_inviteWrongId"), (AccountCode.New().Id, "txt_inviteWrongId"), (me, "txt_inviteOwnId"), (ben, "txt_inviteAlreadyFriends") })
        {
            Fill("Card/Field", typed);
            game.Tap("btn_invite");
            Assert.Equal(answer, Toast.ShownId);
        }

        Assert.Equal((ben, 0, 0), (Assert.Single(Social.Friends).Id, Social.Inviters.Count, Social.lstAppRequestsData.Count));
        Assert.Empty(game.As(eve, graph => graph.People()).Friends);

        // Puts a row into the requests table, so that the erasure has something to remove there as
        // well as the friendship.
        Social.SendAppRequest(GiftKind.Gift, [ben], (_, _) => { });
        var player = DataBaseManager.Instance.UniqueId;
        TestCloud.Settle(game);
        // Both tables are scanned whole, so rows that the others hold about the erased player
        // would show up too.
        Assert.Empty(TestCloud.Ask(game, async backEnd =>
        {
            await ((EmbeddedStore)backEnd).Erase(player);
            return (await backEnd.ScanAll(Tables.Friends)).Concat(await backEnd.ScanAll(Tables.AppRequests)).ToList();
        }));
    }

    [Fact]
    public void EachFriendGetsOneGiftADayAndAnswersToWishesDoNotCount()
    {
        using var game = Start(withFriends: true);
        var me = game.SignIn("Anna").Id;
        var (ben, cleo) = (game.AddFriend("Ben"), game.AddFriend("Cleo"));
        // The switch takes Cleo out of the selection before sending, so only Ben is reached.
        game.Tap("btn-friendsList", "btn_gifts", "btn_sendGift", $"Friend_{cleo}/Switch", "Content/btn_send");
        Assert.Equal((1, 0), (Gifts(ben), Gifts(cleo)));

        game.As(cleo, graph => graph.SendRequests([me], AppRequestsData.Wish));
        game.Restart();
        game.Rest();
        game.Tap("btn-friendsList", "btn_gifts", "btn_send");
        Assert.Equal((1, 0), (Gifts(cleo), Social.lstAppRequestsData.Count));

        // Ben had his gift today, so only Cleo is reached. Her earlier gift answered a wish and
        // has not used up her day.
        Assert.Equal([cleo], SendToBoth());
        Assert.Empty(SendToBoth());
        // Moves the clock exactly to the next midnight, not by 24 hours: at 15:00 that is nine
        // hours. A new calendar day is what counts.
        game.Restart(later: Clock.Now.Date.AddDays(1) - Clock.Now);
        game.Rest();
        Assert.Equal([ben, cleo], SendToBoth());
        // With the clock set back, the remembered days lie in the future. They must not block
        // gifts until that date comes round again.
        game.Restart(later: TimeSpan.FromDays(-400));
        game.Rest();
        Assert.Equal([ben, cleo], SendToBoth());

        int Gifts(string friend) => game.As(friend, graph => graph.Requests()).Count(request => request.Data == AppRequestsData.Gift);

        IReadOnlyList<string> SendToBoth()
        {
            IReadOnlyList<string>? reached = null;
            Social.SendAppRequest(GiftKind.Gift, [ben, cleo], (_, ids) => reached = ids);
            // An empty list also ends the wait, because only null means that the callback has not
            // run yet.
            game.Host.RunUntil(() => reached is not null);
            return reached!;
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AGiftIsPaidOnceWhereverTheGameDiesAndItsRepeatNotAtAll(bool canDelete)
    {
        // Each round plays the story in a new game and lets it die one step later than the round
        // before. The loop ends when CrashDuring reports that accepting finished before the crash
        // could strike, so each point on the way has been tried.
        for (var (steps, struck) = (0, true); struck; steps++)
        {
            using var game = Start(withFriends: true);
            var (me, coins) = (game.SignIn("Anna").Id, UserProfile.CoinBalance);
            var ben = game.AddFriend("Ben");
            // Naming the same receiver twice makes two gifts from one friend. Only one may pay,
            // hence 50 coins in all and not 100.
            game.As(ben, graph => graph.SendRequests([me, me], AppRequestsData.Gift));
            Social.GetAppRequestData();
            game.Rest();
            // What happened so far is written to disk first, so the crash can only cost what
            // accepting does.
            SafeFile.Flush();

            // Where the deletion never arrives, the back end lists the gift again.
            TestCloud.Fail(which: call => call.Name == "Delete" && !canDelete);
            struck = game.CrashDuring(AcceptAll, steps);
            game.Rest();
            // Accepting again after the crash must pay if the first try did not, and pay nothing
            // if it did.
            AcceptAll();
            Assert.Equal(coins + 50, UserProfile.CoinBalance);

            void AcceptAll()
            {
                // Walks a copy, since accepting may take gifts out of the list during the loop.
                Social.lstAppRequestsData.ToList().ForEach(gift => Social.AcceptGift(gift, _ => { }, () => { }));
                TestCloud.Settle(game);
            }
        }
    }

    [Fact]
    public void AGiftThatAnotherDeviceHasTakenIsNotPaidAgain()
    {
        using var game = Start(withFriends: true);
        var (me, coins) = (game.SignIn("Anna").Id, UserProfile.CoinBalance);
        var ben = game.AddFriend("Ben");
        game.As(ben, graph => graph.SendRequests([me], AppRequestsData.Gift));
        Social.GetAppRequestData();
        TestCloud.Settle(game);
        game.Tap("btn-friendsList", "btn_gifts");
        var gift = Assert.Single(Social.lstAppRequestsData);
        // The gift is taken at the back end under another name, while this game still lists it as
        // open.
        Assert.True(TestCloud.Ask(game, backEnd => new SocialGraph(backEnd, DataBaseManager.Instance.UniqueId, me).TakeGift(gift.request_id, gift.data, "other")));

        game.Tap("btn_accept");
        Social.GetAppRequestData();
        TestCloud.Settle(game);
        Assert.Equal((coins, 0), (UserProfile.CoinBalance, Social.lstAppRequestsData.Count));
    }

    /// <summary>
    /// For a friend, each known type brings its own notice. Piece counts of 280 and 176 and the
    /// undefined type 9 bring none, and from a stranger nothing is shown whatever the type.
    /// </summary>
    [Theory]
    [InlineData(true, ChallengeType.SENT, 35, "NotificationPopup_1")]
    [InlineData(true, ChallengeType.ONLINE, 0, "NotificationPopup_3")]
    [InlineData(true, ChallengeType.ACCEPTED, 24, "NotificationPopup_2")]
    [InlineData(true, ChallengeType.DECLINED, 0, "NotificationPopup_4")]
    [InlineData(true, ChallengeType.SENT, 280, null)]
    [InlineData(true, ChallengeType.ACCEPTED, 176, null)]
    [InlineData(true, (ChallengeType)9, 24, null)]
    [InlineData(false, ChallengeType.SENT, 35, null)]
    [InlineData(false, ChallengeType.ONLINE, 0, null)]
    [InlineData(false, ChallengeType.ACCEPTED, 24, null)]
    [InlineData(false, ChallengeType.DECLINED, 0, null)]
    public void OnlyAFriendIsHeardWhoeverAMessageClaimsToBeFrom(bool isFromFriend, ChallengeType type, int pieces, string? notice)
    {
        using var game = Start(withFriends: true);
        var me = game.SignIn("Anna").Id;
        var ben = game.AddFriend("Ben");
        Messaging.Instance.SendChallenge(ben, MatchRoom.ForTwo[0]);

        // The broken messages go first, to show that they neither raise a notice nor keep the last
        // one from being read. That one names Ben even when a stranger sends it, so the sender
        // given by the service has to decide and not the content.
        foreach (var data in (string[])["", "null", "[1]", "{\"challengeType\":0}", JsonSerializer.Serialize(new ChallengeNotificationData(type, ben, ben, "Ben", pieces, 0))])
        {
            NetworkManager.LocalService.Push(isFromFriend ? ben : AccountCode.New().Id, new(me, "", "", data));
        }

        game.Host.Run(2);
        Assert.Equal((notice, notice == "NotificationPopup_2"), (Scene.Find<ChallengeNotice>()?.Node.Name, TestGame.Top == MatchFlow.SearchScreen));
    }

    [Fact]
    public void NoFriendLeadsThePlayerPastAForcedUpdate()
    {
        using var game = Start(withFriends: true);
        var me = game.SignIn("Anna").Id;
        var ben = game.AddFriend("Ben");
        var line = NetworkManager.LocalService.LineFor(ben);
        line.Open();
        StackManager.Instance.SpawnUIScreen(nameof(InappUpdatePopup));

        Push(ChallengeType.ONLINE);
        Push(ChallengeType.SENT);
        // Reads up to nine messages. An empty line gives null, which is read as an empty message,
        // and OfType drops whatever is no push, leaving the latest answer.
        var heard = Enumerable.Range(0, 9).Select(_ => Notice.Read(line.Receive() ?? [])).OfType<Notice.Push>().Last();
        Assert.Equal((ChallengeType.DECLINED, false), (JsonSerializer.Deserialize<ChallengeNotificationData>(heard.Data)!.challengeType, ChallengeNotice.IsShown));

        Messaging.Instance.SendChallenge(ben, MatchRoom.ForTwo[0]);
        Push(ChallengeType.ACCEPTED);
        // The accepted match is started underneath, so the update popup stays on top until the
        // player goes back.
        Assert.Equal(nameof(InappUpdatePopup), TestGame.Top);
        game.GoBack();
        Assert.Equal(MatchFlow.SearchScreen, TestGame.Top);

        void Push(ChallengeType type)
        {
            NetworkManager.LocalService.Push(ben, new(me, "", "", JsonSerializer.Serialize(new ChallengeNotificationData(type, ben, ben, "Ben", 24, 0))));
            game.Host.Run(2);
        }
    }

    /// <summary>
    /// Closing declines, and so does playing with only 10 coins. With 20000 coins the answer is 1
    /// and repeats the 35 pieces and mode 1 of the challenge; a refusal carries zeros for both.
    /// </summary>
    [Theory]
    [InlineData("Card/btn_close", 1000, 2, 0, 0)]
    [InlineData("Card/btn_play", 10, 2, 0, 0)]
    [InlineData("Card/btn_play", 20000, 1, 35, 1)]
    public void AChallengeInTheMiddleOfAPuzzleIsAnsweredAndOnlyAcceptingLeavesIt(string button, int coins, int answer, int pieces, int mode)
    {
        using var game = Start(withFriends: true);
        var me = game.SignIn("Anna").Id;
        var ben = game.AddFriend("Ben");
        UserProfile.ResetCoins(coins);
        PuzzleLauncher.Instance.Play(new(new SaveName(BoardSamples.Picture, 24, false)));
        game.Host.Run(3);
        var line = NetworkManager.LocalService.LineFor(ben);
        line.Open();

        NetworkManager.LocalService.Push(ben, new(me, "", "", JsonSerializer.Serialize(new ChallengeNotificationData(ChallengeType.SENT, ben, ben, "Ben", 35, 1))));
        game.Host.Run(1);
        game.Tap(button);

        var heard = Enumerable.Range(0, 9).Select(_ => Notice.Read(line.Receive() ?? [])).OfType<Notice.Push>().Last();
        // Compared as text, so the names and the order of the fields are fixed as well. With two
        // dollar signs only doubled braces insert a value.
        Assert.Equal($$"""{"challengeType":{{answer}},"fbID":"{{me}}","pushToken":"{{me}}","frd_Name":"Anna","puzzleSelect":{{pieces}},"puzzleMode":{{mode}}}""", heard.Data);
        Assert.Equal(answer == 1 ? MatchFlow.SearchScreen : GamePlay.ScreenName, TestGame.Top);
    }
}
