using Pexlor.Rooms;

namespace Pexlor.Tests;

public sealed class SearchTests : IDisposable
{
    private const string SearchScreen = "opponentFindScreen";

    private readonly TestGame game = new();

    public SearchTests()
    {
        Prefs.SetInt("isFirstTimeYouWin", 2);
        Prefs.SetInt("AIPlayerCountForFirstTime", 3);
        UserProfile.Instance.SetNickname("Anna");
        UserProfile.ResetCoins(1000);
        MatchFlow.Choose(GameMode.PieceBase, MultiplayerType.TwoPlayer);
    }

    public void Dispose() => game.Dispose();

    [Fact]
    public void ANewPlayerMeetsTheComputerAtOnceAndCannotLeave()
    {
        Prefs.DeleteKey("isFirstTimeYouWin");
        FirebaseController.remoteConfig.prizeValueList[0] = 30;
        MatchFlow.Search(MatchPlan.Present);
        game.GoBack();
        Assert.Equal(SearchScreen, TestGame.Top);

        RunToTheBoard();
        Assert.Equal((true, 1, 985), (Constants.isAIPlayer, DataManagerScript.Instance.AIPlayerId, UserProfile.CoinBalance));
        Assert.Equal(("MultiPlayer_1", 24), (GamePlay.Instance!.Puzzle.PictureName, GamePlay.Instance.Puzzle.Pieces));
        Assert.InRange(RunUntil(() => GameManager.CurrentGameState == GameStates.IsPlaying), 4.9, 6.1);
    }

    [Fact]
    public void NothingKeepsASearchThatWasLeft()
    {
        MatchFlow.Search(MatchPlan.Present);
        game.GoBack();
        game.Host.Run(1);

        Assert.DoesNotContain(Benchmarks.Leftovers.Find(), chain => chain.StartsWith(SearchScreen, StringComparison.Ordinal));
    }

    [Fact]
    public void WhenNobodyComesTheComputerStandsInAndTheRoomIsGivenUp()
    {
        MatchFlow.Search(MatchPlan.Present);
        game.Host.Run(3.5);
        Assert.Equal((1, false), (NetworkManager.LocalService.RoomCount, Constants.isAIPlayer));

        game.Host.Run(1);
        Assert.Equal((0, true), (NetworkManager.LocalService.RoomCount, Constants.isAIPlayer));
    }

    [Fact]
    public void HoweverLongTheSearchForFourMayTakeTheComputerStandsInAtItsEnd()
    {
        FirebaseController.remoteConfig.FourPlayer_playerSearchTimeOut = 90;
        MatchFlow.Choose(GameMode.PieceBase, MultiplayerType.FourPlayer);
        MatchFlow.Search(MatchPlan.Present);
        RunUntil(() => GamePlay.Instance is not null, seconds: 100);
    }

    [Theory]
    [InlineData(MultiplayerType.TwoPlayer, 2, "C0")]
    [InlineData(MultiplayerType.FourPlayer, 4, "C6")]
    public void TwoWhoHaveEachOpenedARoomStillMeet(MultiplayerType type, int size, string property)
    {
        (FirebaseController.remoteConfig.opponent_find_otherplayer_time, FirebaseController.remoteConfig.FourPlayer_playerSearchTimeOut) = (20, 20);
        MatchFlow.Choose(GameMode.PieceBase, type);
        MatchFlow.Search(MatchPlan.Present);
        game.Host.Run(0.8);
        var peer = ScriptedPeer.Connect(game);
        peer.OpenRoom(size: size, property: property);
        game.Host.Run(6);

        Assert.Equal((1, 2), (NetworkManager.LocalService.RoomCount, peer.Client.Room!.Players.Count));
        Assert.Equal("peer", GameController.Instance.otherPlayer?.UserId);
        Assert.Equal(["peer", "player"], StatsHelper.playerUids);
    }

    [Fact]
    public void WhoeverIsLeftAloneInARoomForFourLooksAgain()
    {
        FirebaseController.remoteConfig.FourPlayer_playerSearchTimeOut = 20;
        MatchFlow.Choose(GameMode.PieceBase, MultiplayerType.FourPlayer);
        var (ann, bob) = (ScriptedPeer.Connect(game, "ann"), ScriptedPeer.Connect(game, "bob"));
        ann.OpenRoom(size: 4, property: "C6");
        MatchFlow.Search(MatchPlan.Present);
        game.Host.Run(1);
        bob.OpenRoom(size: 4, property: "C6");
        ann.Line.IsCut = true;
        game.Host.Run(6);
        Assert.Equal(["bob", "player"], bob.Client.Room!.Players.Select(player => player.UserId));
    }

    [Fact]
    public void AGuestPlaysTheMastersPictureAndBeginsInTheMastersSecond()
    {
        var peer = ScriptedPeer.Connect(game, level: 3);
        peer.OpenRoom(level: 3);
        MatchFlow.Search(MatchPlan.Present);

        // A slow master: the guest's show is over by now, and it has paid nothing.
        game.Host.Run(12);
        Assert.Equal((SearchScreen, 1000), (TestGame.Top, UserProfile.CoinBalance));
        var start = Math.Ceiling(peer.Client.NetworkTime + 9.5);
        peer.Client.SetRoomProperties(new Dictionary<string, object> { ["PuzzleImageName"] = "MultiPlayer_7", ["PieceFilp"] = 2, ["StartTime"] = start - 0.5 });
        RunUntil(() => GameManager.CurrentGameState == GameStates.IsPlaying);

        Assert.Equal(start, peer.Client.NetworkTime, 0.05);
        Assert.Equal(("MultiPlayer_7", 2, 950), (GamePlay.Instance!.Puzzle.PictureName, GamePlay.Instance.Puzzle.Flip, UserProfile.CoinBalance));
        Assert.True(GameController.Instance.otherPlayerProfileData is { UserName: "peer", UserRank: 3, CoinBalance: 950, CountryCode: "NO" });
    }

    [Theory]
    [InlineData(true, true)]
    [InlineData(false, true)]
    [InlineData(true, false)]
    [InlineData(false, false)]
    public void OnceSomebodyIsFoundNobodyElseTakesTheirPlace(bool gameIsMaster, bool leaves)
    {
        FirebaseController.remoteConfig.opponent_find_otherplayer_time = 20;
        var ann = ScriptedPeer.Connect(game, "ann");
        if (!gameIsMaster)
        {
            ann.OpenRoom();
        }

        MatchFlow.Search(MatchPlan.Present);
        game.Host.Run(0.8);
        if (gameIsMaster)
        {
            ann.JoinTheGame();
        }

        game.Host.Run(0.5);
        if (leaves)
        {
            ann.Client.Disconnect();
        }
        else
        {
            ann.Line.IsCut = true;
        }

        var ben = ScriptedPeer.Connect(game, "ben");
        ben.OpenRoom();
        game.Host.Run(0.2);
        if (!leaves)
        {
            // A drop may yet end, so the board opens; and when it does not, there has been no match.
            Assert.InRange(RunUntil(() => GamePlay.Instance is not null), 4, 12);
            Assert.Equal(("ann", 950), (GameController.Instance.otherPlayerProfileData.UserName, UserProfile.CoinBalance));
        }

        RunUntil(() => TestGame.Top == nameof(MatchNotice), seconds: leaves ? 1 : 62);
        Assert.Equal((1000, 1, 0), (UserProfile.CoinBalance, ben.Client.Room!.Players.Count, UserProfile.Instance.userData.MatchPlayed));
        Assert.NotNull(StackManager.Instance.Find("SelectRoomScreen"));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WithAServerANewPlayerToMeetsPeopleAndOnlyOtherwiseTheGentleComputer(bool somebodyComes)
    {
        Prefs.DeleteKey("isFirstTimeYouWin");
        Prefs.DeleteKey("AIPlayerCountForFirstTime");
        NetworkManager.Client.Line = new SwitchedLine(NetworkManager.LocalService.LineFor("player"));
        MatchFlow.Search(MatchPlan.Present);
        game.Host.Run(1);
        Assert.True(opponentFindScreen.Instance!.doLeaveRoom);
        if (somebodyComes)
        {
            ScriptedPeer.Connect(game).JoinTheGame();
        }

        Assert.InRange(RunUntil(() => MatchSession.Present is not null), 0, somebodyComes ? 1 : 20);
        Assert.Equal((!somebodyComes, !somebodyComes), (MatchSession.Present!.IsAgainstComputer, MatchSession.Present.IsGentle));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void WhenTheServiceDoesNotAnswerTheComputerStandsInOnceTheTimeIsOver(bool comesBack)
    {
        var line = new SwitchedLine(NetworkManager.LocalService.LineFor("player"));
        line.To.IsMuted = true;
        NetworkManager.Client.Line = line;
        MatchFlow.Search(MatchPlan.Present);
        game.Host.Run(12);
        Assert.Equal((SearchScreen, true), (TestGame.Top, opponentFindScreen.Instance!.doLeaveRoom));
        if (comesBack)
        {
            line.To.IsMuted = false;
            ScriptedPeer.Connect(game).OpenRoom();
        }

        Assert.InRange(RunUntil(() => MatchSession.Present is not null), 0, 9);
        Assert.Equal(!comesBack, MatchSession.Present!.IsAgainstComputer);
        if (!comesBack)
        {
            RunToTheBoard();
        }
    }

    [Theory]
    [InlineData(1, false, "SelectRoomScreen")]
    [InlineData(5, true, "Connection-Lost")]
    public void ASearchThatEndsEarlyCostsNothingAndKeepsNoSeat(double seconds, bool breaks, string expectedTop)
    {
        MatchFlow.Search(MatchPlan.Present);
        game.Host.Run(0.8);
        if (seconds > 1)
        {
            ScriptedPeer.Connect(game).JoinTheGame();
        }

        game.Host.Run(seconds);
        ((LocalLine)NetworkManager.Client.Line).IsCut = breaks;
        game.Host.Press(breaks ? Key.Space : Key.Escape);
        game.Host.Run(15);

        Assert.Equal((expectedTop, 1000), (TestGame.Top, UserProfile.CoinBalance));
        Assert.NotNull(StackManager.Instance.Find("SelectRoomScreen"));
        Assert.Null(NetworkManager.Client.Room);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void ARematchIsPaidOnlyWhenTheOtherComes(bool comes)
    {
        MatchFlow.Search(MatchPlan.Present);
        game.Host.Run(0.5);
        var peer = ScriptedPeer.Connect(game);
        peer.JoinTheGame();
        RunToTheBoard();
        var first = (Start: StartClock.StartTime, Picture: GamePlay.Instance!.Puzzle.PictureName);
        StackManager.Instance.Close(GamePlay.Instance.Node);

        MatchFlow.Search(MatchPlan.Present with { IsRematch = true });
        game.Host.Run(3);
        if (comes)
        {
            peer.Client.Call("RematchStartMessage", true, buffered: true);
            RunToTheBoard();
            Assert.True(StartClock.StartTime > first.Start);
            Assert.NotEqual(first.Picture, peer.Client.Room!.Properties["PuzzleImageName"]);
        }
        else
        {
            RunUntil(() => TestGame.Top == "opponentNotFound");
            game.GoBack();
            Assert.Equal("SelectRoomScreen", TestGame.Top);
            Assert.Equal([true, false], peer.Calls.Where(call => call.Name == "RematchStartMessage").Select(call => call.Values[0]));
        }

        Assert.Equal(comes ? 900 : 950, UserProfile.CoinBalance);
    }

    [Fact]
    public void AHostSendsTheOwnPictureToTheFriendSmallEnough()
    {
        using var noise = Texture.Draw(1500, 1080, canvas => canvas.DrawPaint(new SKPaint { Shader = SKShader.CreatePerlinNoiseFractalNoise(0.6f, 0.6f, 1, 1) }));
        MatchFlow.MeetFriend(new("ben", IsHost: true, noise), MatchRoom.ForTwo[1]);
        game.Host.Run(0.5);
        var ben = ScriptedPeer.Connect(game, "ben");
        ben.Client.JoinRoom("playerben");
        RunToTheBoard();

        using var received = Texture.FromBytes((byte[])ben.Calls.Single(call => call.Name == "ReceiveImageMessage").Values[0]);
        Assert.Equal(1500f / 1080, (float)received!.Width / received.Height, 0.01);
        Assert.Equal(750, UserProfile.CoinBalance);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AGuestKnocksUntilTheFriendsRoomIsThereAndPlaysWhatCanBeRead(bool isReadable)
    {
        using var red = Texture.Draw(750, 540, canvas => canvas.Clear(SKColors.Red));
        MatchFlow.MeetFriend(new("ben", IsHost: false), MatchRoom.ForTwo[0]);
        game.Host.Run(2);
        var ben = ScriptedPeer.Connect(game, "ben");
        ben.Client.CreateRoom("benplayer", new RoomOptions(2));
        RunUntil(() => ben.Client.Room?.Players.Count == 2);
        ben.Client.Call("ReceiveImageMessage", isReadable ? red.EncodeJpeg() : [1, 2, 3]);
        ben.Client.SetRoomProperties(new Dictionary<string, object> { ["StartTime"] = ben.Client.NetworkTime + 15 });
        RunToTheBoard();

        Assert.Equal(isReadable, GamePlay.Instance!.Picture.Pixel(5, 5) is { Red: > 240, Green: < 20 });
    }

    private void RunToTheBoard() => RunUntil(() => GamePlay.Instance is not null);

    /// <summary>The seconds that it took.</summary>
    private double RunUntil(Func<bool> isDone, double seconds = 40)
    {
        var began = Clock.RealTime;
        game.Host.RunUntil(isDone, seconds);
        return Clock.RealTime - began;
    }
}
