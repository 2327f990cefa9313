using Pexlor.Rooms;

namespace Pexlor.Tests;

/// <summary>A match against a person while a line fails or a window is minimised. The fee of 50 is paid from 1000.</summary>
public sealed class RejoinTests : IDisposable
{
    private readonly TestGame game = new(new GameOptions { Scene = EpisodeScreen.ScreenName });
    private readonly SwitchedLine line = new(NetworkManager.LocalService.LineFor("player"));
    private readonly ScriptedPeer peer;
    private readonly GamePlayContoller match;

    public RejoinTests()
    {
        Prefs.SetInt("isFirstTimeYouWin", 2);
        Prefs.SetInt("AIPlayerCountForFirstTime", 3);
        UserProfile.ResetCoins(1000);
        NetworkManager.Client.Line = line;
        MatchFlow.Choose(GameMode.PieceBase, MultiplayerType.TwoPlayer);
        MatchFlow.Search(MatchPlan.Present);
        Host.Run(0.5);
        peer = ScriptedPeer.Connect(game);
        peer.JoinTheGame();
        Host.RunUntil(() => GameManager.CurrentGameState == GameStates.IsPlaying);
        Host.Run(1);
        match = GamePlayContoller.Instance!;
    }

    private static UserProfileData Player => UserProfile.Instance.userData;

    private HeadlessHost Host => game.Host;

    private LoadingType? Overlay => match.Game.Node.GetBelow<ClientCountdownTimer>() is { Node.ActiveSelf: true } timer ? timer.thisLoadingType : null;

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AfterHalfAMinuteWithoutALineTheMatchGoesOnWithNothingMissing(bool isSilent)
    {
        Say("PuzzlePieceInfo", "0_2");
        Host.Run(0.5);
        (line.To.IsMuted, line.To.IsCut) = (isSilent, !isSilent);
        Place(1, 2);
        Say("PuzzlePieceInfo", "3_4");
        Host.Run(30);
        Assert.Equal((LoadingType.PlayerInternetCountDown, true), (Overlay, match.Game.IsCovered));

        line.To.IsMuted = line.To.IsCut = false;
        Host.Run(1.5);
        Assert.Equal((null, false, null), (Overlay, match.Game.IsCovered, match.Result));
        Assert.Equal((4, 4), (match.Game.Board.fixedPieceCount, match.Score.OtherPlayerCount));
        Assert.Equal(["1_2", "2_4"], Heard("PuzzlePieceInfo"));
    }

    [Theory]
    [InlineData("stays away")]
    [InlineData("comes back late")]
    [InlineData("comes back when both are gone")]
    public void ALineOfOnesOwnThatIsDownForTooLongLosesTheMatch(string line)
    {
        this.line.To.IsCut = true;
        Host.Run(62);
        Assert.Equal((null, LoadingType.ServerCountDown), (match.Result, Overlay));
        if (line != "stays away")
        {
            peer.Client.Disconnect();
            Host.Run(line == "comes back late" ? 1 : 30);
            this.line.To.IsCut = false;
        }

        Host.Run(line == "stays away" ? 61 : 2);
        Assert.Equal((MatchOutcome.Lost, "txt_lostLine", 950), (match.Result?.Outcome, match.Result?.WhyId, UserProfile.CoinBalance));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AnOpponentWhoIsPausedOrAwayIsWaitedFor(bool comesBack)
    {
        Say("PauseGame", true);
        Host.Run(20);
        Assert.Equal(LoadingType.OpponentBackgroundCountDown, Overlay);
        peer.Line.IsCut = true;
        Host.Run(50);
        Assert.Equal((LoadingType.OpponentInternetCountDown, null), (Overlay, match.Result));

        if (comesBack)
        {
            peer.Line.IsCut = false;
            peer.Client.Rejoin();
            Say("PauseGame", false);
        }

        Host.Run(12);
        Assert.Equal((null, comesBack ? null : MatchOutcome.Won), (Overlay, match.Result?.Outcome));
    }

    [Theory]
    [InlineData(29, null)]
    [InlineData(31, MatchOutcome.Lost)]
    public void AGameMinimisedForTooLongHasLostAndItsSeatIsFree(double seconds, MatchOutcome? outcome)
    {
        Runtime.Pause();
        Host.Run(seconds);
        Runtime.Resume();
        Host.Run(1);

        Assert.Equal((outcome, outcome is null ? 2 : 1), (match.Result?.Outcome, peer.Client.Room!.Players.Count));
        Assert.Equal(outcome is null ? null : "txt_lostAway", match.Result?.WhyId);
        Assert.Equal(outcome is null ? [true, false] : [true], Heard("PauseGame"));
    }

    [Fact]
    public void WhoFillsTheBoardOnADyingLineWaitsForTheOthersLastPieces()
    {
        line.To.IsMuted = true;
        Place([.. Enumerable.Range(0, 24)]);
        Say("PuzzlePieceInfo", "23_110");
        Host.Run(15);
        Assert.Null(match.Result);

        line.To.IsMuted = false;
        Host.Run(2);
        Assert.Equal((MatchOutcome.Lost, 24), (match.Result?.Outcome, Heard("PuzzlePieceInfo").Count()));
    }

    [Theory]
    [InlineData(8, MatchOutcome.Lost)]
    [InlineData(20, MatchOutcome.Won)]
    public void WhoFillsTheBoardWaitsForAnOpponentWhoseLineStallsAsLongAsTheRoomDoes(double stall, MatchOutcome outcome)
    {
        Say("PuzzlePieceInfo", "0_2");
        Host.Run(0.2);
        peer.Line.IsMuted = true;
        Place([.. Enumerable.Range(1, 23)]);
        Host.Run(stall);
        Assert.Equal(outcome == MatchOutcome.Won, match.isGameCompleted);

        peer.Line.IsMuted = false;
        peer.Client.Rejoin();
        Say("PuzzlePieceInfo", "23_110");
        Say("GameCompleteTime", peer.Client.NetworkTime);
        Host.Run(3);
        Assert.Equal(outcome, match.Result?.Outcome);
    }

    [Fact]
    public void AWinThatTheOtherSideHadToBookAloneStandsEvenWhenTheyHaveGoneHome()
    {
        Place(0);
        Host.Run(1.5);
        line.To.IsMuted = true;
        Place([.. Enumerable.Range(1, 14)]);
        Array.ForEach([.. Enumerable.Range(15, 9)], piece => Say("PuzzlePieceInfo", $"{piece}_{piece - 14}"));
        Say("GameCompleteTime", peer.Client.NetworkTime);
        Say("MatchWon", true);
        peer.Client.Disconnect();
        Host.Run(15);
        line.To.IsMuted = false;
        Host.Run(2);

        Assert.True(match.Score.PlayerCount > match.Score.OtherPlayerCount);
        Assert.Equal((MatchOutcome.Lost, false), (match.Result?.Outcome, GameController.Instance.isOtherPlayerConnected));

        // What is shown is the score that has decided.
        Assert.Equal(("txt_lastPiecesLate", 2, 9), (match.Result!.WhyId, match.Result.Score.PlayerCount, match.Result.Score.OtherPlayerCount));
    }

    [Theory]
    [InlineData(14)]
    [InlineData(100)]
    public void ARoomLostWithItsServerMakesTheMatchVoid(double outage)
    {
        Player.WinStrike = 3;
        line.To.IsCut = true;
        Host.Run(outage);
        line.To = new LocalRooms(() => NetworkManager.LocalTime).LineFor("player");
        Host.Run(2);

        Assert.Equal([nameof(MatchNotice), "SelectRoomScreen", "EpisodeScreen"], StackManager.Instance.GameWindowStack.Select(screen => screen.Name));
        game.Restart();
        Assert.Equal((1000, 0, 0, 0, 3), (UserProfile.CoinBalance, Player.SpentCoins, Player.MatchPlayed, Player._24PieceNormalMatchPlayedCount, Player.WinStrike));
    }

    [Fact]
    public void NobodyHasToSitOutTheWaitNorTheOpponentOnceTheLineIsBack()
    {
        line.To.IsCut = true;
        Host.Run(1);
        game.Tap("btn_giveUp", "btn_leave");
        Assert.Equal(("SelectRoomScreen", null), (TestGame.Top, NetworkManager.Client.Room));
        Host.Run(20);
        Assert.Equal((2, ClientState.Disconnected), (peer.Client.Room!.Players.Count, NetworkManager.Client.State));

        // The rooms go on knocking, and the seat is free with the first word.
        line.To.IsCut = false;
        Host.Run(3.5);
        Assert.Equal((1, ClientState.Connected), (peer.Client.Room!.Players.Count, NetworkManager.Client.State));
    }

    private void Place(params int[] pieces) => Array.ForEach(pieces, piece => match.Game.PlusPower(match.Game.Board.totalPiecesList[piece]));

    private void Say(string call, object value) => peer.Client.Call(call, value, buffered: true);

    private IEnumerable<object> Heard(string call) => peer.Calls.Where(heard => heard.Name == call).Select(heard => heard.Values[0]);
}
