using Pexlor.Rooms;

namespace Pexlor.Tests;

public sealed class MatchmakingTests
{
    [Theory]
    [InlineData(15, 0, "11-19 7-23 3-27")]
    [InlineData(5, 5, "5-8 5-11 5-14")]
    [InlineData(60, -3, "58-60 56-60 54-60")]
    [InlineData(98, 0, "96-100 94-100 92-100")]
    [InlineData(0, 4, "1-4 1-7 1-10")]
    public void TheWindowWidensByLevelAndStreak(int level, int streak, string expected)
    {
        var first = LevelWindow.Around(level, streak);
        LevelWindow[] windows = [first, first.Widened(), first.Widened().Widened()];
        Assert.Equal(expected, string.Join(' ', windows.Select(window => $"{window.currentStartRange}-{window.currentEndRange}")));
    }

    [Theory]
    [InlineData(19, 0)]
    [InlineData(23, 1)]
    [InlineData(3, 2)]
    [InlineData(100, 3)]
    public void NearLevelsMeetAtOnceAndDistantOnesAfterWidening(int theirLevel, int expectedFailures)
    {
        using var game = new TestGame();
        UserProfile.Instance.userData.UserRank = 15;
        var peer = ScriptedPeer.Connect(game);
        peer.OpenRoom(theirLevel);

        Assert.Equal(expectedFailures, Search(game, players: 2));
        Assert.Equal("peer", GameController.Instance.otherPlayer?.UserId);
        Assert.Equal(15, peer.Client.Room!.Player(2)!.Properties["UserRank"]);
        Assert.Equal(["peer", "player"], StatsHelper.playerUids);
    }

    [Fact]
    public void AfterFourFailuresTheGameOpensARoomThatEveryFilterCanFind()
    {
        using var game = new TestGame();
        UserProfile.Instance.userData.UserRank = 140;
        DataManagerScript.Instance.thisMultiplayerType = MultiplayerType.FourPlayer;
        NetworkManager.Instance.RoomType = "2";
        Assert.Equal(4, Search(game, players: 4));

        var peer = ScriptedPeer.Connect(game);
        peer.Client.JoinRandomRoom("PieceBase", 4, new LevelFilter("C8", 1, 100));
        StartClock.Publish();
        game.Host.Run(0.1);

        Assert.Matches("^Room_[0-9]{5,6}$", peer.Client.Room!.Name);
        Assert.False(peer.Client.Room.IsOpen);
        Assert.Equal(["C8", "PieceFilp", "PuzzleImageName", "HiddenPieces", "StartTime"], peer.Client.Room.Properties.Keys);
        Assert.InRange(StartClock.StartTime!.Value - peer.Client.NetworkTime, 9.8, 11);
    }

    [Fact]
    public void WhoLeavesDuringTheSearchIsForgottenAndWhoLeavesLaterKeepsTheirRecord()
    {
        using var game = new TestGame();
        DataManagerScript.Instance.thisMultiplayerType = MultiplayerType.FourPlayer;
        var peers = ScriptedPeer.SeatWithTheGame(game, "early", "late");

        peers[0].Client.LeaveRoom();
        game.Host.Run(0.1);
        Assert.Equal(2, NPlayerManager.realPlayerCount);
        Assert.Equal([("player", 0), ("late", 1)], StatsHelper.allPlayerStats.Select(record => (record.userUID, record.position)));

        StartClock.Publish();
        peers[1].Client.LeaveRoom();
        game.Host.Run(0.1);
        Assert.Equal(2, StatsHelper.dataCount);
        Assert.Single(RoomManager.Instance.Node.AllBelow<NPlayer>());
    }

    [Theory]
    [InlineData(25, true)]
    [InlineData(31, false)]
    public void AMinimisedGameKeepsItsSeatForHalfAMinute(double seconds, bool stays)
    {
        using var game = new TestGame();
        var peer = ScriptedPeer.SeatWithTheGame(game, "peer")[0];

        Runtime.Pause();
        game.Host.Run(seconds);
        Runtime.Resume();

        Assert.Equal(stays, NetworkManager.Client.InRoom);
        Assert.Equal(stays ? 2 : 1, peer.Client.Room!.Players.Count);
    }

    private static int Search(TestGame game, byte players)
    {
        var failures = 0;
        void Count(NetworkManager.PhotonResponses response) => failures += response == NetworkManager.PhotonResponses.OnJoinRoomFailed ? 1 : 0;

        NetworkManager.OnPhotonResponse += Count;
        NetworkManager.Instance.MaxPlayersPerRoom = players;
        ScriptedPeer.SeatWithTheGame(game);
        NetworkManager.OnPhotonResponse -= Count;
        return failures;
    }
}
