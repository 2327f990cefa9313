using Pexlor.Benchmarks;
using Pexlor.Rooms;
using static Pexlor.Tests.TestGame;

namespace Pexlor.Tests;

public sealed class MatchPlayTests : IDisposable
{
    private readonly TestGame game = new(new GameOptions { Scene = EpisodeScreen.ScreenName }, () => Prefs.SetInt("isFirstTimeYouWin", 2));
    private readonly int coinsBefore = UserProfile.CoinBalance;

    private ScriptedPeer peer = null!;

    private static UserProfileData Player => UserProfile.Instance.userData;

    private static Node Result => WinnerScreen.Instance!.Node;

    private static IEnumerable<string> Buttons => Result.Child("Buttons")!.Children.Where(button => button.ActiveSelf).Select(button => button.Name);

    private HeadlessHost Host => game.Host;

    public void Dispose() => game.Dispose();

    [Fact]
    public void AWinAgainstTheComputerIsBookedAtTheDecisionAndShownAfterTheNewLevel()
    {
        var match = MatchSamples.Open(TestBoard.Plain(24));
        Host.RunUntil(() => match.Score.OtherPlayerCount > 0);
        Host.Play(new Robot(match.Game).Solve());
        var levelCoins = new LevelRise(1, 2).Coins;
        Assert.Equal((coinsBefore + 110 + levelCoins, 100, 1, 1, 1, 2), (UserProfile.CoinBalance, Player.WinningCoins, Player.MatchPlayed, Player.PieceModeWins, Player.WinStrike, Player.UserRank));
        Assert.All([AchievementId.MatchesWon, AchievementId.Matches24Won, AchievementId.StrongerOpponentsBeaten], id => Assert.Equal(1, UserProfile.Instance.FindAchievement(id)!.Tier.currentScore));
        Assert.Equal((0, 1), (SolvedPuzzle.WinsOf(Player), Player.UserPlayedAgainestAIPlayer));
        Assert.Empty(SaveGameFileFinder.Instance.AllGames);

        Host.Run(6);
        Assert.Equal(nameof(youWinScreen), Top);
        Host.RunUntil(() => Top == nameof(WinnerScreen));
        Host.Step();
        Assert.Equal(coinsBefore, Result.GetBelow<BalanceLabel>()!.Shown);
        Host.RunUntil(() => Top == nameof(LevelUpScreen));
        Host.Run(4);
        Assert.False(Result.Find("MPlayerTwo/UserLeft/Crown")!.ActiveSelf);
        Assert.Equal(coinsBefore + levelCoins, Result.GetBelow<BalanceLabel>()!.Shown);
        Assert.Equal(coinsBefore + levelCoins, StackManager.Instance.PeekScreen()!.GetBelow<BalanceLabel>()!.Shown);
        StackManager.Instance.OnBackButtonPressed();
        Assert.Equal(["btn_back", "btn_chat", "btn_play"], Buttons);
        Host.RunUntil(() => Result.Find("MPlayerTwo/UserLeft/Crown")!.ActiveSelf);
        Host.Run(4);
        Assert.Equal(coinsBefore + 110 + levelCoins, Result.GetBelow<BalanceLabel>()!.Shown);

        Host.Run(1);
        game.GoBack();
        Assert.Equal((null, false), (WinnerScreen.Instance, Constants.isAIPlayer));
    }

    [Fact]
    public void ALevelEventsGiftLeavesThePrizeToTheResult()
    {
        LevelEventSamples.Join(15, won: 3);
        Host.Play(new Robot(MatchSamples.Open(TestBoard.Plain(24)).Game).Solve());
        Host.RunUntil(() => Top == "LevelTournament_15_LevelReward");
        Host.Run(4);
        Assert.All([Result, StackManager.Instance.PeekScreen()!], screen => Assert.Equal(UserProfile.CoinBalance - 110, screen.GetBelow<BalanceLabel>()!.Shown));
    }

    [Theory]
    [InlineData(2, 0)]
    [InlineData(-1, -2)]
    public void AnIdlePlayerLosesToTheComputerAndGetsOnlyExperience(int streak, int after)
    {
        Player.WinStrike = streak;
        var match = MatchSamples.Open(TestBoard.Plain(24));
        Host.RunUntil(() => match.isGameCompleted, seconds: 300);
        Assert.Equal((MatchOutcome.Lost, coinsBefore, after, 10), (match.Result!.Outcome, UserProfile.CoinBalance, Player.WinStrike, Player.currentLevelAchievedExPoints));
        Assert.Equal(22, GameController.Instance.otherPlayerProfileData.PieceModeWins);
    }

    [Theory]
    [InlineData(0, 24)]
    [InlineData(2, 140)]
    public void AgainstTheClockTheComputerHasABoardOfItsOwnAndBeatsWhoeverDoesNothing(int room, int pieces)
    {
        var match = MatchSamples.Open(TestBoard.Plain(pieces), GameMode.TimeBase, room);
        Host.RunUntil(() => match.isGameCompleted, seconds: 1500);
        Assert.Equal((MatchOutcome.Lost, pieces, 0, 0), (match.Result!.Outcome, match.Score.OtherPlayerCount, match.Game.Board.fixedPieceCount, Player.TimeModeWins));

        // An empty board has nothing to celebrate.
        Host.Run(2);
        Assert.DoesNotContain(Sound.Played, sound => sound.Name == "part-done");
    }

    [Fact]
    public void WhoeverIsQuickWinsTheRaceAgainstTheComputer()
    {
        var match = MatchSamples.Open(TestBoard.Plain(24), GameMode.TimeBase);
        Host.Run(10);
        Host.Play(new Robot(match.Game).Solve());
        Assert.Equal((MatchOutcome.Won, 24, 1, 0), (match.Result!.Outcome, match.Score.PlayerCount, Player.TimeModeWins, Player.PieceModeWins));
        Assert.InRange(match.Score.OtherPlayerCount, 1, 23);
        Host.Run(2);
        Assert.Contains(Sound.Played, sound => sound.Name == "part-done");
    }

    [Theory]
    [InlineData("menu", 50)]
    [InlineData("window", 0)]
    [InlineData("window, after a question", 50)]
    public void LeavingHalfWayDecidesNothingAndCostsTheFeeOfWhoeverWasAsked(string how, int cost)
    {
        Player.WinStrike = 3;
        var match = MatchSamples.Open(TestBoard.Plain(24), fee: 50);
        Host.RunUntil(() => match.Game.Board.fixedPieceCount > 0);
        switch (how)
        {
            case "menu":
                game.Tap("Buttons/Menu", "Tiles/Leave", "btn_keepPlaying");
                Assert.False(GamePlay.Instance!.Menu.isSettingEnabled);
                game.Tap("Buttons/Menu", "Tiles/Leave", "btn_leave");
                break;
            case "window":
                game.Restart();
                break;
            default:
                Runtime.AskToQuit();
                Host.Run(1);
                game.Tap("btn_keepPlaying");
                Assert.False(Runtime.IsQuitting || match.Game.IsCovered);
                Runtime.AskToQuit();
                Host.Run(1);
                Host.Click("btn_leave");
                Assert.True(Runtime.IsQuitting);
                game.Restart();
                break;
        }

        Assert.Equal((null, 0, coinsBefore - cost, 0), (GamePlay.Instance, Player.WinStrike, UserProfile.CoinBalance, Player.currentLevelAchievedExPoints));
        game.CrashAndRestart();
        Assert.Equal(coinsBefore - cost, UserProfile.CoinBalance);
    }

    [Theory]
    [InlineData(GameMode.PieceBase, false, 0, "txt_cutOffFeeBack")]
    [InlineData(GameMode.TimeBase, false, 0, "txt_cutOffFeeBack")]
    [InlineData(GameMode.PieceBase, true, 50, "txt_cutOffFeeLost")]
    public void APowerCutCostsTheFeeOnlyAgainstAPersonAndTheHomeSaysSoOnce(GameMode mode, bool isPerson, int cost, string news)
    {
        var match = isPerson ? Meet(mode, fee: 50) : MatchSamples.Open(TestBoard.Plain(24), mode, fee: 50);
        Assert.Equal(coinsBefore - 50, UserProfile.CoinBalance);
        SafeFile.Flush();
        game.CrashAndRestart();
        Host.Run(1);
        Assert.Equal((nameof(MatchNotice), news, coinsBefore - cost), (Top, Scene.Find("Card/Message")!.Get<Text>()!.Id, UserProfile.CoinBalance));

        game.GoBack();
        game.CrashAndRestart();
        Host.Run(1);
        Assert.Equal((EpisodeScreen.ScreenName, coinsBefore - cost), (Top, UserProfile.CoinBalance));
    }

    [Fact]
    public void ARaceThatWasLeftCostsItsFee()
    {
        MatchSamples.Open(TestBoard.Plain(24), GameMode.TimeBase, fee: 50).Game.onExit();
        game.CrashAndRestart();
        Assert.Equal(coinsBefore - 50, UserProfile.CoinBalance);
    }

    [Fact]
    public void AgainstTheComputerAPauseIsNoTimeAndALineIsNotNeeded()
    {
        var match = MatchSamples.Open(TestBoard.Plain(24));
        Host.RunUntil(() => match.Game.Board.fixedPieceCount > 0);
        var before = match.Game.Board.fixedPieceCount;
        Host.Away(3600);
        Runtime.Pause();
        Host.Run(40);
        Runtime.Resume();
        Host.Step();
        Assert.Equal((before, null), (match.Game.Board.fixedPieceCount, match.Result));

        // Behind other windows it plays on, and without a line too.
        Platform.Current.Online = false;
        Host.LeaveAlone(20, isBehind: true);
        Assert.False(match.Game.IsCovered);
        Assert.InRange(match.Game.Board.fixedPieceCount, before + 1, before + 12);
    }

    [Theory]
    [InlineData(GameMode.PieceBase)]
    [InlineData(GameMode.TimeBase)]
    public void TheComputerWaitsWhileTheMenuOrAScreenKeepsThePlayerFromTheBoard(GameMode mode)
    {
        var match = MatchSamples.Open(TestBoard.Plain(24), mode);
        Host.RunUntil(() => match.Score.OtherPlayerCount > 0);
        Assert.Equal(0, GainedUnder("Buttons/Menu"));
        Assert.Equal(0, GainedUnder("Tiles/Leave"));
        game.Tap("btn_keepPlaying");
        Assert.Equal(0, GainedUnder("Panel/Row/Other"));
        game.GoBack();
        Assert.NotEqual(0, GainedUnder("btn_chat"));

        int GainedUnder(string button)
        {
            game.Tap(button);
            var before = match.Score.OtherPlayerCount;
            Host.Run(20);
            return match.Score.OtherPlayerCount - before;
        }
    }

    [Theory]
    [InlineData(1, MatchOutcome.Won)]
    [InlineData(-1, MatchOutcome.Draw)]
    public void OnEqualPointsTheEarlierLastPieceWins(double peerIsLaterBy, MatchOutcome outcome)
    {
        var match = Meet();
        var pieces = match.Game.Board.totalPiecesList;
        pieces.Take(12).ToList().ForEach(piece => match.Game.PlusPower(piece));
        var (total, time) = (match.Score.PlayerCount, match.Score.playerGameCompleteTime);

        // Piece 11 was placed on both boards at once.
        pieces.Skip(11).ToList().ForEach(piece => Say("PuzzlePieceInfo", $"{piece._PiceName}_{total - 23 + piece._PiceName}"));
        Say("GameCompleteTime", time + peerIsLaterBy);
        if (outcome == MatchOutcome.Won)
        {
            // A loser who has decided already says so before this side has.
            Say("GameCompleteTime", -1.0);
        }

        Host.Run(0.2);
        Assert.Equal((outcome, total), (match.Result!.Outcome, match.Score.OtherPlayerCount));
        Assert.Equal($"11_{total}", Heard("PuzzlePieceInfo").Last());
        Assert.Equal(outcome == MatchOutcome.Won ? [time] : [time, -1.0], Heard("GameCompleteTime"));
        Host.RunUntil(() => Top == (outcome == MatchOutcome.Won ? nameof(LevelUpScreen) : "MatchDrawPopUp"));
        if (outcome == MatchOutcome.Won)
        {
            StackManager.Instance.OnBackButtonPressed();
            Host.RunUntil(() => Toast.ShownId == "txt_matchDrawRule");
        }
    }

    [Theory]
    [InlineData(true, MatchOutcome.Won)]
    [InlineData(false, MatchOutcome.Lost)]
    public void AgainstTheClockTheFirstToFinishWinsAnsweredOrNot(bool isFirst, MatchOutcome outcome)
    {
        var match = Meet(GameMode.TimeBase);
        Say("TotalCompletedPieces", 20);
        Say("PuzzlePieceInfo", "3_5");
        Host.Run(0.2);
        Assert.Equal((20, 0), (match.Score.OtherPlayerCount, match.Game.Board.fixedPieceCount));
        if (isFirst)
        {
            Host.Play(new Robot(match.Game).Solve());
            Host.Run(8);
            Assert.Equal((null, 24), (match.Result, Heard("TotalCompletedPieces").Last()));
            Host.Run(4);
        }
        else
        {
            FinishTheRace();
        }

        Host.Run(1);
        Assert.Equal((outcome, true), (match.Result!.Outcome, match.Game.gameComplete));
    }

    [Fact]
    public void WhoeverLosesAFinishedRaceByAMomentIsToldSo()
    {
        var match = Meet(GameMode.TimeBase);
        match.Game.Board.totalPiecesList.ToList().ForEach(piece => match.Game.PlusPower(piece));
        Say("TotalCompletedPieces", 24);
        Say("GameCompleteTime", match.Score.playerGameCompleteTime - 0.5);
        Host.RunUntil(() => match.isGameCompleted);
        Assert.Equal((MatchOutcome.Lost, 24, 24), (match.Result!.Outcome, match.Score.PlayerCount, match.Score.OtherPlayerCount));
        Host.RunUntil(() => Toast.ShownId == "txt_matchDrawRule");
    }

    [Theory]
    [InlineData(GameMode.PieceBase)]
    [InlineData(GameMode.TimeBase)]
    public void NobodyWinsBySayingSoBeforeTheirLastPiece(GameMode mode)
    {
        var match = Meet(mode);
        Enumerable.Range(0, 23).ToList().ForEach(piece => Say("PuzzlePieceInfo", $"{piece}_{piece + 1}"));
        Say("TotalCompletedPieces", 23);
        Say("MatchWon", true);
        Say("GameCompleteTime", peer.Client.NetworkTime);
        Host.Run(3);
        Assert.Equal((null, false, false), (match.Result, match.IsDeciding, match.Game.gameComplete));

        // Giving up is everybody's right, where nobody else needs the board.
        Say("GameCompleteTime", -1.0);
        Host.Run(0.2);
        Assert.Equal(mode == GameMode.TimeBase ? MatchOutcome.Won : null, match.Result?.Outcome);
    }

    [Fact]
    public void AnOpponentWhoLeavesHasLost()
    {
        var match = Meet();
        peer.Client.LeaveRoom();
        Host.Run(0.2);
        Assert.Equal((MatchOutcome.Won, "txt_oppLeftMatch"), (match.Result!.Outcome, match.Node.Find("youLose/Label")!.Get<Text>()!.Id));
        AwaitResult();
        Host.RunUntil(() => !Result.Find("Buttons/btn_rematch")!.ActiveSelf);
        Assert.True(Result.Find("Buttons/btn_play")!.ActiveSelf);
    }

    [Theory]
    [InlineData(GameMode.PieceBase)]
    [InlineData(GameMode.TimeBase)]
    public void TheWorthOfTheLastFivePiecesIsToldInTimeAndOnlyLockedPiecesCount(GameMode mode)
    {
        var match = MatchSamples.Open(TestBoard.Plain(24), mode);
        var (board, tip) = (match.Game.Board, match.Node.Find("Panel/TopPanelTip")!);
        board.Drop(1, right: 1);
        board.Drop(2, right: 1);
        Assert.Equal((1, "0", "0 / 24"), (board.inProgress, Counter("Percent/Number"), Counter("Tag/Label")));

        Array.ForEach([.. board.totalPiecesList.Skip(6)], piece => match.Game.PlusPower(piece));
        Host.Run(0.5);
        Assert.Equal(("75", "18 / 24", false), (Counter("Percent/Number"), Counter("Tag/Label"), tip.ActiveSelf));

        match.Game.PlusPower(board.totalPiecesList[5]);
        Host.Run(0.5);
        Assert.Equal(mode == GameMode.PieceBase, tip.ActiveSelf);
        Assert.Equal("txt_ruleLastPieces", mode == GameMode.PieceBase ? tip.Child("Label")!.Get<Text>()!.Id : "txt_ruleLastPieces");
        Host.Run(4);
        Assert.False(tip.ActiveSelf);

        string Counter(string label) => match.Game.Node.Find($"Tools/PieceDisplay/{label}")!.Get<Text>()!.Value;
    }

    [Fact]
    public void WhatTheLastPiecesAreWorthIsNoNewsOnceAllLie()
    {
        var match = MatchSamples.Open(TestBoard.Plain(24));
        var tip = match.Node.Find("Panel/TopPanelTip")!;
        Array.ForEach([.. match.Game.Board.totalPiecesList.Skip(5)], piece => match.Game.PlusPower(piece));
        Host.Run(0.5);
        Assert.True(tip.ActiveSelf);

        Array.ForEach([.. match.Game.Board.totalPiecesList.Take(5)], piece => match.Game.PlusPower(piece));
        Host.Run(0.5);
        Assert.False(tip.ActiveSelf);
    }

    [Fact]
    public void NoShopOpensOverAMatchEvenWhenTheHomeHasSetTheModeBack()
    {
        UserProfile.ResetCoins(0);
        MatchSamples.Open(TestBoard.Plain(24));
        DataManagerScript.Instance.thisGameMode = GameMode.Regular;
        Host.Press(Key.Escape);
        game.Tap("Tiles/Table", "Swatches/bg_6");
        Assert.Equal(GamePlay.ScreenName, Top);
    }

    [Theory]
    [InlineData("from before the deal", null)]
    [InlineData("from before the deal, and looks in", null)]
    [InlineData("after a piece", MatchOutcome.Won)]
    [InlineData("after twelve seconds", MatchOutcome.Won)]
    public void WhoeverFallsSilentHasLostOnlyAMatchThatTheyHaveSeen(string since, MatchOutcome? outcome)
    {
        var match = Meet(isSilent: since.StartsWith("from before the deal", StringComparison.Ordinal));
        if (since == "after a piece")
        {
            Say("PuzzlePieceInfo", "0_2");
        }

        Host.Run(since == "after twelve seconds" ? 12 : 0.2);
        peer.Line.IsMuted = true;
        if (since.EndsWith("looks in", StringComparison.Ordinal))
        {
            Host.Run(20);
            peer.Line.IsMuted = false;
            peer.Client.Rejoin();
            Host.Run(0.2);
            peer.Client.LeaveRoom();
        }

        Host.Run(75);
        Assert.Equal((outcome, outcome is null ? 0 : 1, outcome is null), (match.Result?.Outcome, Player.MatchPlayed, Top == nameof(MatchNotice)));
    }

    [Fact]
    public void AnOpponentWhoPausesAgainAndAgainCannotHoldTheBoardForGood()
    {
        var match = Meet(GameMode.TimeBase);
        List<bool> covered = [];
        for (var pause = 0; pause < 6; pause++)
        {
            Say("PauseGame", true);
            Host.Run(25);
            covered.Add(match.Game.IsCovered);
            Say("PauseGame", false);
            Host.Run(0.5);
            Assert.False(match.Game.IsCovered || match.isGameCompleted);
        }

        Assert.Equal([true, true, true, true, true, false], covered);
    }

    [Fact]
    public void ChatTravelsBothWaysAndLeavingFreesTheSeat()
    {
        var match = Meet();
        var chat = match.Node.GetBelow<GameplayChat>()!;
        game.Tap("btn_chat", "Emoji/3");
        Assert.Equal(1, Prefs.GetInt("HiddenPieceHelpShowDone"));
        Say("ChatMessage", "Massage_12");
        Say("ChatMessage", "Massage_99");
        Say("ChatMessage", "Massage_11");
        Host.Run(0.2);
        Assert.Equal(["Emoji_3"], Heard("ChatMessage"));
        Assert.Equal((ChatMessage.Emoji(3), ChatMessage.Words(12)), (chat.PlayerResponse.Message, chat.OtherPlayerResponse!.Message));
        Host.Run(3);
        Assert.Null(chat.OtherPlayerResponse.Message);

        game.Tap("btn_chat");
        game.GoBack();
        Assert.False(match.Game.Menu.isSettingEnabled);
        game.Tap("Buttons/Menu", "Tiles/Leave", "btn_leave");
        Assert.Single(peer.Client.Room!.Players);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ARematchStartsOnceBothHaveAskedInEitherOrder(bool peerAsksDuringTheShow)
    {
        Meet(GameMode.TimeBase);

        // Old news, as a rejoin brings it.
        Say("RematchStartMessage", true);
        FinishTheRace();
        if (peerAsksDuringTheShow)
        {
            Say("RematchMessage", "txt_letsplayAgain");
        }

        AwaitResult();
        game.Tap("btn_rematch");
        if (!peerAsksDuringTheShow)
        {
            Host.Run(2);
            Assert.Equal(nameof(WinnerScreen), Top);
            Say("RematchMessage", "txt_letsplayAgain");
        }

        Host.Run(0.7);
        Assert.Equal((null, true, true), (WinnerScreen.Instance, GameController.Instance.doRematch, NetworkManager.Client.InRoom));
        Assert.Single(Heard("RematchMessage"));
        Assert.True(opponentFindScreen.Instance!.doLeaveRoom);
    }

    [Theory]
    [InlineData("their line breaks")]
    [InlineData("our line breaks")]
    [InlineData("they leave")]
    public void ARequestThatNobodyCanAnswerIsDeclinedAtOnceAndKeepsNoSeat(string mishap)
    {
        Meet(GameMode.TimeBase);
        FinishTheRace();
        AwaitResult();
        game.Tap("btn_rematch");
        switch (mishap)
        {
            case "their line breaks":
                peer.Line.IsCut = true;
                break;
            case "our line breaks":
                ((LocalLine)NetworkManager.Client.Line).IsCut = true;
                break;
            default:
                peer.Client.LeaveRoom();
                break;
        }

        Host.Run(1.5);
        Assert.Equal("txt_cantplayAgain", Result.AllBelow<ChatBubble>().Last(bubble => bubble.Standing is not null).Standing);
        Assert.Equal((true, null), (Result.Find("Buttons/btn_play")!.ActiveSelf, NetworkManager.Client.Room));
    }

    [Fact]
    public void WhoeverCannotPayAgainLeavesTheRoomAndIsToldWhenTheyAskForANewMatch()
    {
        Meet(GameMode.TimeBase);
        UserProfile.ResetCoins(49);
        FinishTheRace();
        AwaitResult();
        Host.Run(2);
        Assert.Equal(["btn_back", "btn_chat", "btn_play"], Buttons);
        Assert.Single(peer.Client.Room!.Players);

        game.Tap("Buttons/btn_play");
        Assert.Equal((nameof(ShopScreenCoins), true), (Top, Scene.Find("Card/Lack")!.ActiveSelf));
        game.GoBack();
        Assert.Equal(nameof(WinnerScreen), Top);
    }

    [Theory]
    [InlineData(7, false, false)]
    [InlineData(7, true, true)]
    [InlineData(15, true, false)]
    public void WhereMatchesAreLevelsOfAnEventOnlyANewOpponentIsOffered(int levels, bool isFriend, bool offersRematch)
    {
        LevelEventSamples.Join(levels);
        Meet(GameMode.TimeBase, friend: isFriend ? new("peer", IsHost: true) : null);
        FinishTheRace();
        AwaitResult();
        Host.Run(2);
        Assert.Equal(
            (offersRematch, true, offersRematch ? 2 : 1),
            (Result.Find("Buttons/btn_rematch")!.ActiveSelf, Result.Find("Buttons/btn_play")!.ActiveSelf, peer.Client.Room!.Players.Count));
    }

    [Fact]
    public void AMatchBetweenFriendsLeadsHome()
    {
        Meet(GameMode.TimeBase, friend: new("peer", IsHost: true));
        FinishTheRace();
        AwaitResult();
        WinnerScreen.Instance!.OnBackButtonPressed();
        Assert.Equal(EpisodeScreen.ScreenName, Top);
    }

    [Fact]
    public void FromTheHomeToANewMatchAndBackToTheRoomsEachMatchCostsOneFee()
    {
        UserProfile.Instance.SetNickname("Anna");
        var robot = new MatchRobot(new RobotOptions(0) { Players = 2 }) { Thinking = 0 };
        Host.Play(robot.FromTheHome());
        Host.Play(robot.NewMatch());
        Assert.Equal((2, 2, 100), (Player.MatchPlayed, Player.WinStrike, Player.SpentCoins));
        game.GoBack();
        Assert.Equal(MatchFlow.RoomsForTwo, Top);
    }

    [Fact]
    public void ASoloPuzzleLeftForTheRoomsKeepsItsSave()
    {
        var solo = game.Launch(new SaveName(TestSaves.Picture, 24));
        solo.PlusPower(solo.Board.totalPiecesList[0]);
        Host.Run(1);
        game.Tap("Buttons/Menu", "Rows/Rooms");
        Assert.Equal((MatchFlow.RoomsForTwo, null), (Top, GamePlay.Instance));
        Assert.Single(TestSaves.Saves.StartedGames);
    }

    private GamePlayContoller Meet(GameMode mode = GameMode.PieceBase, MatchFriend? friend = null, bool isSilent = false, int fee = 0)
    {
        new MatchPlan(mode, MatchRoom.ForTwo[0]) { Friend = friend }.Choose();
        peer = ScriptedPeer.SeatWithTheGame(game, "peer")[0];
        peer.Line.IsMuted = isSilent;
        var match = MatchSamples.Open(TestBoard.Plain(24), mode, fee: fee);
        Host.Run(1);
        return match;
    }

    private void AwaitResult()
    {
        Host.RunUntil(() => WinnerScreen.Instance is not null);
        Host.Run(1);
        StackManager.Instance.CloseAbove(Result);
        Host.Run(1);
    }

    private void FinishTheRace()
    {
        Say("TotalCompletedPieces", 24);
        Say("GameCompleteTime", peer.Client.NetworkTime);
    }

    private void Say(string call, object value) => peer.Client.Call(call, value, buffered: true);

    private IEnumerable<object> Heard(string call) => peer.Calls.Where(heard => heard.Name == call).Select(heard => heard.Values[0]);
}
