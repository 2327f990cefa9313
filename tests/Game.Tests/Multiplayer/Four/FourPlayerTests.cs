/*
 * Plays matches of four on a headless host and checks what the game holds afterwards: coins,
 * seats, ranking and the screen on top. A test usually calls Search, lets scripted peers in with
 * Join or Announce, waits in AwaitTheDeal, and then drives the board or sends events in a peer's
 * name. Time passes as the host is stepped or run, so a run has to stand between sending something
 * and asserting on it. Search comes before Join, since a joining peer follows the game into its
 * room; a peer that is to be the master opens a room of its own before Search.
 */
using Pexlor.Benchmarks;
using Pexlor.Rooms;
using static Pexlor.PhotonEvents;

namespace Pexlor.Tests;

/// <summary>One game in the first room for four, whose stake of 500 is paid from 1000.</summary>
public sealed class FourPlayerTests : IDisposable
{
    private readonly TestGame game = new(new GameOptions { Scene = EpisodeScreen.ScreenName, Seed = 5 });

    public FourPlayerTests()
    {
        Prefs.SetInt("isFirstTimeYouWin", 2);
        // The test about the video help sets this back to 0 to see that help; at 2 it does not get
        // in the way of the other tests.
        Prefs.SetInt("isVideoBtnPopupShow", 2);
        // While this is 0 the next match of four costs nothing. The 1 marks the free match as
        // used, so the fee of 500 applies unless a test sets it back to 0.
        Prefs.SetInt(MatchRoom.FirstMatchOfFourKey, 1);
        UserProfile.ResetCoins(1000);
    }

    private static RoomClient Client => NetworkManager.Client;

    private static GamePlayContoller Match => GamePlayContoller.Instance!;

    /// <summary>
    /// Counts pieces that computer players have placed as well, which is how the tests see that
    /// those are still playing.
    /// </summary>
    private static int Placed => Match.Game.Board.fixedPieceCount;

    private HeadlessHost Host => game.Host;

    public void Dispose() => game.Dispose();

    /// <summary>
    /// The robot plays a whole match from the home screen at the given thinking time. The others
    /// must end between 0.7 and 1.5 times its score: against 100 points, 70 to 150 pass. The slow
    /// and the fast case together show that the opposition adapts to the player.
    /// </summary>
    [Theory]
    [InlineData(1.5)]
    [InlineData(6)]
    public void SomebodyKeepsUpWithASlowPlayerAndWithAFastOne(double thinking)
    {
        var robot = new MatchRobot(new RobotOptions(0) { Players = 4, Thinking = thinking });
        foreach (var _ in robot.FromTheHome())
        {
            Host.Step();
        }

        var score = robot.Result!.Score;
        Assert.InRange(score.OtherPlayerCount, score.PlayerCount * 0.7, score.PlayerCount * 1.5);
    }

    [Fact]
    public void WithoutAServiceTheSearchGoesOnOfflineAndOnlyTheFirstMatchIsFree()
    {
        // Both have to be set before Search: the 0 makes this match free, and the cut line leaves
        // the search without a service to find anyone through.
        Prefs.SetInt(MatchRoom.FirstMatchOfFourKey, 0);
        ((LocalLine)Client.Line).IsCut = true;
        Search();
        Host.Run(0.1);
        Assert.Equal("Free", Scene.Find("Seat1/coinBg/Amount")!.Get<Text>()!.Value);
        AwaitTheDeal();
        // One real player among four seats, and the balance is still the full 1000 because the
        // free match took no fee.
        Assert.Equal((true, 1, 4, 1000), (Client.IsOffline, StatsHelper.RPcount, StatsHelper.dataCount, UserProfile.CoinBalance));

        Match.Game.onExit();
        Host.Run(1);
        // Leaving the match ends offline mode although the line is still cut, and the plan for the
        // next match already asks for the full fee.
        Assert.Equal((MatchFlow.RoomsForFour, false, 500), (TestGame.Top, Client.IsOffline, MatchPlan.Present.Room.Fee));
        // The restart shows that the used free match was saved and not just remembered in memory.
        game.Restart();
        Assert.Equal(500, MatchRoom.ForFour[0].Fee);
    }

    [Theory]
    [InlineData(640, 1136)]
    [InlineData(1440, 900)]
    public void ALongNameAboveTheBoardIsCutBeforeItGetsTooSmallToRead(int width, int height)
    {
        Search();
        AwaitTheDeal();
        Host.Resize(width, height);
        var tile = Scene.Find("Fourth")!.Get<HUD_player>()!;
        tile.Init(new(new() { nikName = "Maximiliane von Berg" }, 3));
        Host.Run(0.2);

        // Single also checks that exactly one name label below the tile is live; with none or two
        // it throws.
        var name = tile.Node.AllBelow<NameLabel>().Single(label => label.IsLive).Node.Get<Text>()!;
        Assert.Matches("^Maxi.*…$", name.Value);
        // Fitting a text into its box shrinks it by box width over preferred width. A bound of
        // width / 0.75 therefore keeps the shrinking at three quarters or above: in a box 90 wide
        // the cut name may want 120 at most.
        Assert.InRange(name.PreferredSize.X, 0, name.Node.Width / 0.75f);
    }

    /// <summary>
    /// The free match counts as used from the deal on, where the fee already reads 500. It must be
    /// given back on two paths: when the match is annulled, and when the game dies in the middle
    /// and finds the open match at the next start.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AMatchThatIsVoidOrCutOffDoesNotUseUpTheFreeOne(bool isCutOff)
    {
        Prefs.SetInt(MatchRoom.FirstMatchOfFourKey, 0);
        Search();
        AwaitTheDeal();
        Assert.Equal(500, MatchRoom.ForFour[0].Fee);
        if (!isCutOff)
        {
            Match.Annul("txt_matchLostByServer");
        }

        // Puts the pending saves on disk before the crash, so that the restart works from the
        // state after the deal or the annulment.
        SafeFile.Flush();
        game.CrashAndRestart();
        Assert.Equal((0, 1000), (MatchRoom.ForFour[0].Fee, UserProfile.CoinBalance));
    }

    /// <summary>
    /// Accepting a challenge asks first whether the running match may be left. Going back from that
    /// question calls stays and keeps the match; leaving calls then, which opens the room for the
    /// friend.
    /// </summary>
    [Fact]
    public void AChallengeThatIsAcceptedDuringAnOfflineMatchReachesTheFriend()
    {
        Search();
        AwaitTheDeal();
        Assert.True(Client.IsOffline);
        var declined = 0;
        ClearTheStage();
        game.GoBack();
        // The match is on top again and the refusal was reported once. The count is shared by both
        // calls of ClearTheStage.
        Assert.Equal((GamePlay.ScreenName, 1), (TestGame.Top, declined));
        ClearTheStage();
        game.Tap("btn_leave");
        Host.Run(0.5);
        var ben = ScriptedPeer.Connect(game, "ben");
        // The room is named after both ids, player and ben. Ben can join it only if the game has
        // left its offline match and opened the room online.
        ben.Client.JoinRoom("playerben");
        Host.Run(0.5);
        Assert.Equal(2, ben.Client.Room?.Players.Count);

        void ClearTheStage()
        {
            FriendChallenge.ClearTheStage(then: () => MatchFlow.MeetFriend(new("ben", IsHost: true), MatchRoom.ForTwo[0]), stays: () => declined++);
            Host.Run(0.6);
            Assert.Equal(QuitConfirmMatch.ScreenName, TestGame.Top);
        }
    }

    [Fact]
    public void SomebodyWhoLeavesDuringTheSearchFreesTileAndSeat()
    {
        Search();
        var (ann, _) = (Join("ann"), Join("bob"));
        // The first child of the screen is no tile for an opponent and is skipped. The names are
        // read anew at each call, so the same function serves before and after somebody leaves.
        string Names() => string.Join(' ', Scene.Find<PlayerSearchScreenData>()!.Node.Children.Skip(1).Select(tile => tile.Child("txt-UserName")!.Get<Text>()!.Value));
        Assert.Equal("ann bob Searching", Names());

        ann.Client.LeaveRoom();
        Host.Run(0.2);
        // Bob moves up into the freed tile, so the gap is not left in the middle.
        Assert.Equal("bob Searching Searching", Names());
        AwaitTheDeal();
        // The seat that Ann gave up goes to a computer player like the one that was never taken:
        // two people and the ids 0 and 1 make four.
        Assert.Equal(["player", "bob", "0", "1"], StatsHelper.playerUids);
    }

    /// <summary>
    /// Ann is master, announces one computer player and then does nothing more. The game has to
    /// start the match in her place, keep Kim under the id 0 and add just one more, 1, to fill the
    /// room.
    /// </summary>
    [Fact]
    public void WhoeverTakesOverFromAMasterThatNeverStartsUsesItsComputerPlayer()
    {
        var ann = ScriptedPeer.Connect(game, "ann");
        ann.OpenRoom(size: 4, property: "C6");
        Search();
        Announce(ann, "0", "Kim");
        AwaitTheDeal();
        Assert.Equal(["ann", "player", "0", "1"], StatsHelper.playerUids);
        Assert.Equal(("Kim", true), (StatsHelper.FindPlayerName("0"), AI_Controller.isAiController));

        // All four seats are taken by now, so a further computer player must not add a fifth
        // record.
        Announce(ann, "2", "One too many");
        Host.Run(17);
        Assert.Equal(4, StatsHelper.dataCount);
        Assert.All(AI_Data_OnNetwork.allAIs, ai => Assert.True(ai.Score > 0));
    }

    /// <summary>
    /// The game sits in Ann's room when she leaves. It must stay there and fill the empty seats,
    /// not fall back to an offline match, and since it paid 500 of its 1000 the crash afterwards
    /// has to bring the 500 back.
    /// </summary>
    [Fact]
    public void WhoeverIsLeftAloneAfterTheSearchKeepsTheirRoomAndGetsTheFeeOfACutOffMatchBack()
    {
        var ann = ScriptedPeer.Connect(game, "ann");
        ann.OpenRoom(size: 4, property: "C6");
        Search();
        Announce(ann, "0", "Kim");
        Host.Run(4);
        // Noted before Ann leaves, to compare with the room after the deal.
        var room = Client.Room!.Name;
        ann.Client.LeaveRoom();
        AwaitTheDeal();
        Assert.Equal((room, 4, 500), (Client.Room?.Name, StatsHelper.dataCount, UserProfile.CoinBalance));

        SafeFile.Flush();
        game.CrashAndRestart();
        Assert.Equal(1000, UserProfile.CoinBalance);
    }

    [Fact]
    public void AComputerPlayerCanBeSeatedFromAListThatTheMasterSendsDuringTheSearch()
    {
        var ann = ScriptedPeer.Connect(game, "ann");
        ann.OpenRoom(size: 4, property: "C6");
        Search();
        // A rank of 4 travels in the properties and is read back below from the seat's profile,
        // which shows that the list fills the profile and not only the name.
        AIDataCarrier kim = new(0, 2, new Dictionary<string, object> { ["UserRank"] = 4 }, "Kim", "0", "1");
        Lists(Join("bob"), kim with { nikName = "Not the master's" }, ignored: 1);
        Assert.False(AI_Data_OnNetwork.Instance.FindAIData(0, 2002));

        Lists(ann, kim, ignored: 0);
        // The list held two entries, Kim and a copy under the id ann. That id belongs to a real
        // player, so only index 0 is seated.
        Assert.Equal([true, false, false], Enumerable.Range(0, 3).Select(index => AI_Data_OnNetwork.Instance.FindAIData(index, 2002 + index)));
        Assert.Equal(("Kim", 4), (MatchSeat.Of("0").Profile.Name, MatchSeat.Of("0").Profile.Record.UserRank));

        AwaitTheDeal();
        // The same sender was heeded a moment ago, but after the deal the seats are fixed and her
        // list is refused.
        Lists(ann, kim with { userUID = "1" }, ignored: 1);

        void Lists(ScriptedPeer sender, AIDataCarrier player, int ignored)
        {
            // PeerLog grows by one for a refused message, so the difference tells whether this
            // list was taken (0) or turned away (1).
            var before = PeerLog.Count;
            sender.Client.RaiseEvent((byte)AIDataInit_test, [MySerializer.GetDataBytes([player, player with { userUID = "ann" }])]);
            Host.Run(0.1);
            Assert.Equal(ignored, PeerLog.Count - before);
        }
    }

    [Fact]
    public void ATieBelowAnotherPlayerIsToldAsADraw()
    {
        Search();
        var ann = Join("ann");
        AwaitTheDeal();
        // One piece is worth 2 points here, the same as the score sent for Ann next. The ranking
        // then has to part two equals, and the message names who joined first as the reason.
        Match.Game.PlusPower(Match.Game.Board.totalPiecesList[0]);
        ann.Client.RaiseEvent((byte)NPlayerScoreSynch, [ann.ViewId, 2, ann.Client.NetworkTime]);
        FillTheBoard(ann);
        ann.Client.RaiseEvent((byte)Game_Results, ["ann", "player", "0", "1"], toAll: true);
        Host.RunUntil(() => TestGame.Top == "MatchDrawPopUp");
        Assert.Contains("joined first", Scene.Find("Card/Message")!.Get<Text>()!.Value);
    }

    [Fact]
    public void AFullRoomStartsAtOnceAndWithoutComputerPlayers()
    {
        Search();
        // ToList makes the three peers join one after the other here; without it the Select would
        // not run until the list was used.
        var peers = new[] { "ann", "bob", "cat" }.Select(Join).ToList();
        Host.Run(1.5);
        // With all four seats taken the start comes within the 1.5 seconds, and Single makes sure
        // that it is sent only once.
        Assert.Single(peers[2].Events, heard => heard.Code == (byte)GAME_START);
        Assert.Equal((4, 4), (StatsHelper.RPcount, StatsHelper.dataCount));
    }

    /// <summary>
    /// Bob joins before the game does, so he would follow Ann as master. He leaves after the deal
    /// while Ann stays in the room but says nothing more, and the game has to notice her silence
    /// and take over itself.
    /// </summary>
    [Fact]
    public void ASilentMasterIsReplacedEvenWhenTheNextInLineHasLeft()
    {
        var (ann, bob) = (ScriptedPeer.Connect(game, "ann"), ScriptedPeer.Connect(game, "bob"));
        ann.OpenRoom(size: 4, property: "C6");
        Host.Run(0.1);
        bob.Client.JoinRoom(ann.Client.Room!.Name);
        Search();
        ann.Client.CloseRoom();
        Announce(ann, "0", "Kim");
        ann.Client.SetRoomProperties(new Dictionary<string, object> { ["StartTime"] = ann.Client.NetworkTime + 10 });
        ann.Client.RaiseEvent((byte)GAME_START, [], toAll: true);
        AwaitTheDeal();
        bob.Client.LeaveRoom();
        // Ann's last word about her computer player: 7 points, and 28 of a wait of 30 seconds
        // gone. The game must go on from this and not from the beginning.
        ann.Client.RaiseEvent((byte)AI_DATA_Synch, [AI_Data_OnNetwork.allAIs[0].viewId, 7, 3, 30f, 28f]);
        Host.Run(2);
        Assert.False(AI_Controller.isAiController);

        // It goes on with the two seconds that were left of the wait.
        Host.Run(2);
        Assert.Equal((true, true, 0), (AI_Controller.isAiController, Client.IsMaster, Placed));
        Host.Run(1.5);
        // One piece worth 2 points on top of the 7 that Ann reported makes 9.
        Assert.Equal((1, 9), (Placed, StatsHelper.FindPlayerById("0").score));
    }

    /// <summary>
    /// Ids that nobody has and repeated ids are dropped: 0 0 0 0 1 ann player becomes 0, 1, ann,
    /// player and the player is fourth. The row without the player ends in first place, as in the
    /// second ranking; in the other rows that second ranking changes nothing.
    /// </summary>
    [Theory]
    [InlineData("ann nobody player 0 1", 2, 275)]
    [InlineData("ann 0 1", 1, 1100)]
    [InlineData("0 0 0 0 1 ann player", 4, 55)]
    public void TheFirstRankingPaysAtOnceAndOnce(string ids, int place, int paid)
    {
        Search();
        var ann = Join("ann");
        AwaitTheDeal();
        Match.Game.PlusPower(Match.Game.Board.totalPiecesList[0]);
        FillTheBoard(ann);
        ann.Client.RaiseEvent((byte)Game_Results, [.. ids.Split(' ')], toAll: true);
        ann.Client.RaiseEvent((byte)Game_Results, ["player", "ann", "0", "1"], toAll: true);
        Host.Run(0.1);
        Assert.Equal((place, 4, place == 1), (Match.Result!.Ranking!.Place, Match.Result.Ranking.Seats.Count, WinnerScreenManager.IAmWinner));

        // There is no flush before this crash, so the prize must have been saved as soon as the
        // ranking came.
        game.CrashAndRestart();
        var player = UserProfile.Instance.userData;
        Assert.Equal((paid, place == 1 ? 1 : 0), (player.WinningCoins, player.PieceModeWins));
        // 1000 less the fee of 500 leaves 500. Second place makes that 775, and the coins for any
        // level gained through the match come on top.
        Assert.Equal(500 + paid + new LevelRise(1, player.UserRank).Coins, player.CoinBalance);
    }

    [Fact]
    public void PointsThatCameTooLateForTheRankingAreNotShownInIt()
    {
        Search();
        var (ann, _) = (Join("ann"), Join("bob"));
        AwaitTheDeal();
        var pieces = Match.Game.Board.totalPiecesList;
        ann.Client.RaiseEvent((byte)NPlayerScoreSynch, [ann.ViewId, 3, ann.Client.NetworkTime], cached: true);
        Match.Game.PlusPower(pieces[0]);
        // Lets the 2 points of the first piece go out before the line falls silent. The second
        // piece raises the player to 4 on this side only.
        Host.Run(1);
        ((LocalLine)Client.Line).IsMuted = true;
        Match.Game.PlusPower(pieces[1]);
        FillTheBoard(ann);
        ann.Client.RaiseEvent((byte)Game_Results, ["ann", "player", "bob", "0"], toAll: true, cached: true);
        Host.Run(15);
        ((LocalLine)Client.Line).IsMuted = false;
        Host.RunUntil(() => Match.isGameCompleted);
        // The ranking was made when Ann had 3 points and the player 2. The own score in it stays 2
        // although the player has 4 by now, since 4 points in second place behind 3 would
        // contradict the order shown.
        Assert.Equal((4, 2, MatchOutcome.Lost), (Match.Score.PlayerCount, Match.Result!.Ranking!.OwnScore, Match.Result.Outcome));
    }

    [Fact]
    public void AJoinedGroupThatEndsTheMatchCountsInTheRankingThatIsSent()
    {
        Search();
        var (ann, _, _) = (Join("ann"), Join("bob"), Join("cat"));
        AwaitTheDeal();
        var board = Match.Game.Board;
        var (first, second) = (board.totalPiecesList[0], board.totalPiecesList[0]._AdjacentPieces[0]);
        // The offset from the home of the first piece to a cell elsewhere. Both pieces are carried
        // by the same offset, so they meet there as neighbours and join without being placed.
        var aside = board.Layout.CellCentre(3, 3) - HomeOf(first);
        // The two pieces whose homes lie nearest to that spot. Ann's first batch leaves them out,
        // so those cells are still empty while the group is laid there; she places them
        // afterwards.
        var beneath = new[] { first, second }.Select(piece => board.totalPiecesList.MinBy(other => (HomeOf(other) - HomeOf(piece) - aside).Length())!).ToList();
        void AnnPlaces(IEnumerable<PiceDetails> pieces)
        {
            pieces.ToList().ForEach(piece => ann.Client.Call("PuzzlePieceInfo", $"{piece._PiceName}_8_ann"));
            ann.Client.RaiseEvent((byte)NPlayerScoreSynch, [ann.ViewId, 8, ann.Client.NetworkTime]);
            Host.Run(1.5);
        }

        // The first piece of the two is worth less than Ann has; both together are worth more.
        var robot = new Robot(Match.Game);
        AnnPlaces(board.totalPiecesList.Except([first, second, .. beneath]));
        Host.Play(robot.Carry(first, () => robot.PixelOf(HomeOf(first) + aside)));
        Host.Run(0.5);
        Host.Play(robot.Carry(second, () => robot.PixelOf(HomeOf(second) + aside)));
        AnnPlaces(beneath);
        Assert.Equal((2, 0), (first.Group!.Members.Count, Match.Score.PlayerCount));
        // Ann has placed everything else, so carrying the first piece home brings the second along
        // and fills the board. The ranking must go out with 10 points against her 8, not with the
        // lower score after the first piece alone.
        Host.Play(robot.Carry(first, () => robot.PixelOf(HomeOf(first))));
        Host.Run(2);
        Assert.Equal(["player", "ann", "bob", "cat"], Assert.Single(ann.Events, heard => heard.Code == (byte)Game_Results).Values);
        Assert.Equal((MatchOutcome.Won, 10), (Match.Result!.Outcome, Match.Result.Ranking!.OwnScore));
    }

    [Fact]
    public void WhoeverIsAwayForTooLongIsToldAmongTheRoomsThatTheOthersPlayOn()
    {
        Search();
        var ann = Join("ann");
        AwaitTheDeal();

        // And nobody ends the match for the others by saying so.
        ann.Client.Call("GameCompleteTime", ann.Client.NetworkTime, buffered: true);
        ann.Client.RaiseEvent((byte)Game_Results, ["ann", "0", "1", "player"], toAll: true, cached: true);
        Host.Run(0.2);
        Assert.Equal((GameStates.IsPlaying, null), (GameManager.CurrentGameState, Match.Result));

        Runtime.Pause();
        // Long enough away for the game to give up its seat, while Ann plays on in the room.
        Host.Run(31);
        Runtime.Resume();
        Host.Run(1);
        Assert.Equal([nameof(MatchNotice), MatchFlow.RoomsForFour], StackManager.Instance.GameWindowStack.Take(2).Select(screen => screen.Name));
        Assert.Equal("txt_playedOnAway", Scene.Find("Card/Message")!.Get<Text>()!.Id);
        // Ann is the only one left in it, so the game has really left the room and not just
        // covered the match.
        Assert.Single(ann.Client.Room!.Players);
    }

    /// <summary>
    /// Once Ann is gone only computer players remain. Neither a cut line nor an hour in the
    /// background may then end the match, whereas with another person in the room 31 seconds are
    /// enough.
    /// </summary>
    [Fact]
    public void WhoeverIsLeftAloneNeedsNoLineAndNoTime()
    {
        Search();
        var ann = Join("ann");
        AwaitTheDeal();
        ann.Client.LeaveRoom();
        Host.Run(3);
        ((LocalLine)Client.Line).IsCut = true;
        var before = Placed;
        Host.Away(3600);
        Host.Run(20);
        Assert.Equal((true, null, false), (Placed > before, Match.Result, Match.Game.IsCovered));

        // Runs over the whole list because the computer players have already placed some pieces
        // and the test does not track which.
        foreach (var piece in Match.Game.Board.totalPiecesList)
        {
            Match.Game.PlusPower(piece);
        }

        Host.RunUntil(() => Match.isGameCompleted);
        Assert.Equal((1, 4), (Match.Result!.Ranking!.Place, Match.Result.Ranking.Seats.Count));
        Host.RunUntil(() => WinnerScreen.Instance is not null);
        ((LocalLine)Client.Line).IsCut = false;
        game.GoBack();
        Host.Run(2);
        Assert.Equal((false, true), (Client.IsOffline, Client.IsReady));
    }

    /// <summary>
    /// The hour must not be played through on return: right after the first step the count of
    /// placed pieces is unchanged, and only the next 20 seconds add to it.
    /// </summary>
    [Fact]
    public void AgainstComputerPlayersAloneAnHourAwayIsNoTime()
    {
        Search();
        AwaitTheDeal();
        Host.RunUntil(() => Placed > 0);
        var before = Placed;
        Host.Away(3600);
        Host.Step();
        Assert.Equal((before, null, false), (Placed, Match.Result, Match.Game.IsCovered));
        Host.Run(20);
        Assert.True(Placed > before);
    }

    [Fact]
    public void TheResultCarriesChatAndTeachesItsVideoBeforeANewLevelAndANewMatch()
    {
        Prefs.SetInt("isVideoBtnPopupShow", 0);
        FirebaseController.remoteConfig.FourPlayer_isShowWinnerscreenBlackVideoHelp = 1;
        // One point short of the next level, so that this match is sure to bring the level screen.
        UserProfile.Instance.userData.currentLevelAchievedExPoints = LevelTable.XpToLeave(1) - 1;
        Search();
        var ann = Join("ann");
        AwaitTheDeal();
        ann.Client.Call("ChatMessage", "Emoji_2_ann");
        Host.Run(0.1);
        // Order sorts null before numbers, so this says that one of the four bubbles shows emoji
        // 2, whichever it is.
        Assert.Equal([null, null, null, 2], Scene.Find<HUD_4Player>()!.Node.AllBelow<ChatBubble>().Select(bubble => bubble.Message?.Number).Order());
        FillTheBoard(ann);
        ann.Client.RaiseEvent((byte)Game_Results, ["ann", "player", "0", "1"], toAll: true);
        Host.RunUntil(() => WinnerScreen.Instance is not null);
        Host.Run(8);
        ann.Client.Call("ChatMessage", "Emoji_3_ann");
        // Ann speaks for the computer player 0 here. The rows below show only her own emoji 3, in
        // the first row because she won.
        ann.Client.Call("ChatMessage", "Emoji_4_0");
        Host.Run(0.1);
        Assert.Equal([3, null, null, null], WinnerScreen.Instance!.Node.AllBelow<WinnerScreenPlayerItem>().Select(row => row.OtherPlayerResponse.Message?.Number));

        var before = UserProfile.CoinBalance;
        Assert.Equal(nameof(WinnerScreen), TestGame.Top);
        Host.Press(Key.Enter);
        Host.RunUntil(() => TestGame.Top == PurchaseSuccessfulCommon.ScreenName);
        Assert.Equal(before + 250, UserProfile.CoinBalance);
        Host.Run(1);
        game.GoBack();
        Host.RunUntil(() => TestGame.Top == nameof(LevelUpScreen));
        Host.Run(5);
        game.GoBack();
        Host.Run(2);

        game.Tap("Buttons/btn_play");
        AwaitTheDeal();
        // The new match starts from zero points, so nothing of the last table was carried over.
        Assert.Equal((true, 4, 0), (Client.IsOffline, StatsHelper.dataCount, StatsHelper.allPlayerStats.Sum(player => player.score)));
    }

    /// <summary>Without a point for it, so that the scores are what the test has made them.</summary>
    private static void FillTheBoard(ScriptedPeer peer)
    {
        // The tests call this before they send a ranking, because one that arrives over an open
        // board leaves the match running.
        foreach (var piece in Match.Game.Board.totalPiecesList)
        {
            peer.Client.Call("PuzzlePieceInfo", $"{piece._PiceName}_0_{peer.Client.UserId}", buffered: true);
        }
    }

    /// <summary>
    /// Given in the same coordinates as the cell centres of the board's layout, so the two can be
    /// subtracted.
    /// </summary>
    private static Vector2 HomeOf(PiceDetails piece) => piece._DummyPosition - piece._DiffPosition;

    private void Search()
    {
        MatchFlow.Choose(GameMode.PieceBase, MultiplayerType.FourPlayer);
        MatchFlow.Search(MatchPlan.Present);
        Host.Run(0.5);
    }

    /// <summary>
    /// The short run lets the game hear of the peer before the next one joins, which keeps the
    /// order of the seats.
    /// </summary>
    private ScriptedPeer Join(string id)
    {
        var peer = ScriptedPeer.Connect(game, id);
        peer.JoinTheGame();
        Host.Run(0.2);
        return peer;
    }

    /// <summary>
    /// Spawns the view first, since the event has to carry its number. The event is cached, so that
    /// a game that comes into the room later gets it too.
    /// </summary>
    private void Announce(ScriptedPeer master, string id, string name)
    {
        var viewId = master.Client.Spawn("AI4Player", kept: true);
        master.Client.RaiseEvent((byte)AI_Init_Synch, [master.Client.NetworkTime, 1, viewId, id, name, "1", 0, (byte)3, 0, 0f, 0f, 0], cached: true);
        Host.Run(0.1);
    }

    private void AwaitTheDeal()
    {
        Host.RunUntil(() => GameManager.CurrentGameState == GameStates.IsPlaying, 40);
        Host.Run(0.1);
    }
}
