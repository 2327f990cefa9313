/*
 * Sends messages from two scripted peers to a running match and checks which of them the game
 * takes in. The constructor seats ann and bob beside the game's own player and hooks handlers to
 * the game's static events; these write what gets through into heard. A test then looks at heard,
 * at Scores and at the events that bob received. Some tests skip the peers and call the table, the
 * profile reader or the waiting popup directly.
 */
using Pexlor.Rooms;

namespace Pexlor.Tests;

public sealed class MatchMessageTests : IDisposable
{
    private readonly TestGame game = new();
    private readonly List<string> heard = [];
    private readonly ScriptedPeer ann;
    private readonly ScriptedPeer bob;

    public MatchMessageTests()
    {
        DataManagerScript.Instance.thisMultiplayerType = MultiplayerType.FourPlayer;
        // Piece numbers run from 0 to 69, which is why 70 is refused further down.
        GameController.Instance.TotalPuzzles = 70;
        var peers = ScriptedPeer.SeatWithTheGame(game, "ann", "bob");
        (ann, bob) = (peers[0], peers[1]);
        StartClock.Publish();
        GameManager.CurrentGameState = GameStates.IsPlaying;
        GameController.OnOtherPlayerCompletedPieceReceived += OnPiece;
        GameController.OnImageMessageReceived += OnPicture;
        MyPhotonEvents.OnPhotonEvent_withData += OnEvent;
    }

    private static int[] Scores => [.. StatsHelper.allPlayerStats.Select(record => record.score)];

    public void Dispose()
    {
        // The events are static and would go on calling this instance during later tests.
        GameController.OnOtherPlayerCompletedPieceReceived -= OnPiece;
        GameController.OnImageMessageReceived -= OnPicture;
        MyPhotonEvents.OnPhotonEvent_withData -= OnEvent;
        game.Dispose();
    }

    /// <summary>
    /// Pieces are held back until the board reports ready, whereas scores pass at once. Both peers
    /// report piece 17 and only the first report counts, also when the rejoin delivers the buffered
    /// calls again.
    /// </summary>
    [Fact]
    public void PiecesWaitForTheBoardAndCountOnceThroughARejoin()
    {
        ann.Client.Call("PuzzlePieceInfo", "17_2_ann", buffered: true);
        bob.Client.Call("PuzzlePieceInfo", "17_2_bob", buffered: true);
        ann.Client.RaiseEvent(10, [ann.ViewId, 2, 5.0], cached: true);
        game.Host.Run(0.1);
        Assert.Equal(["NPlayerScoreSynch"], heard);

        GameController.Instance.onPuzzlePieceInfoManaged();
        GameStats.LocalScoreChanged(4);
        var line = (LocalLine)NetworkManager.Client.Line;
        line.IsCut = true;
        // Not sent while the line is cut. Bob must still get the 7 after the rejoin, and get it
        // once.
        GameStats.LocalScoreChanged(7);
        bob.Client.Call("PuzzlePieceInfo", "3_5_bob", buffered: true);
        game.Host.Run(2);
        line.IsCut = false;
        NetworkManager.Client.Rejoin();
        game.Host.Run(0.2);

        Assert.Equal(["NPlayerScoreSynch", "17_2_ann", "3_5_bob"], heard);
        Assert.Equal([7, 2, 0], Scores);
        Assert.Equal([4, 7], bob.Events.Where(it => it.Sender == 1).Select(it => it.Values[1]));
    }

    /// <summary>
    /// The messages carry the same time, 5.0, so time alone cannot tell a repeat from news. The
    /// second record about player 1 is dropped as a repeat, while those about 0 and 1 both count.
    /// </summary>
    [Fact]
    public void MessagesOfOneMomentAllCountWhenTheyAreAboutDifferentPlayers()
    {
        object[] Record(int view, string id) => [5.0, 2, view, id, "Robin", "1", 0, (byte)3, 0, 0f, 0f, 0, "1", 4, "broken"];
        ann.Client.RaiseEvent(7, Record(2002, "0"));
        ann.Client.RaiseEvent(7, Record(2003, "1"));
        ann.Client.RaiseEvent(7, Record(2003, "1"));
        // The 3 is sent as text and is still read as a score.
        ann.Client.RaiseEvent(10, [ann.ViewId, "3", 5.0]);
        bob.Client.RaiseEvent(10, [bob.ViewId, 6, 5.0]);
        game.Host.Run(0.1);

        Assert.Equal(2, heard.Count(code => code == "AI_Init_Synch"));
        Assert.Equal([0, 3, 6], Scores);
    }

    [Fact]
    public void WhatIsUnreadableForgedOrOutOfPlaceChangesNothing()
    {
        GameController.Instance.onPuzzlePieceInfoManaged();
        // Covers an empty text, a missing or negative piece, the first number past the end, too
        // many points, a missing sender, Bob's id in Ann's message and a number too large for an
        // int.
        foreach (var text in new[] { "", "x_2_ann", "_2_ann", "-1_2_ann", "70_2_ann", "5_999_ann", "5_2", "5_2_bob", "99999999999_1_ann" })
        {
            ann.Client.Call("PuzzlePieceInfo", text);
            ann.Client.Call("PuzzlePieceInfoFrom4PlrAI", text);
        }

        ann.Client.Call("ReceiveImageMessage", new byte[10]);
        ann.Client.Call("GameCompleteTime", double.NaN);
        // Bob's view, but sent by Ann: nobody may set the score of another player.
        ann.Client.RaiseEvent(10, [bob.ViewId, 50, 5.0]);
        ann.Client.RaiseEvent(10, [ann.ViewId, int.MaxValue, 5.0]);
        ann.Client.RaiseEvent(23, [new byte[10]]);
        ann.Client.RaiseEvent(201, []);
        ann.Client.Spawn("../SettingsScreen");

        object[] junk = [-5, 1e300, float.NaN, "", new string('x', 100), new byte[3]];
        string[] calls = ["PuzzlePieceInfo", "TotalCompletedPieces", "PauseGame", "RematchMessage", "ReceiveImageID", "Dispose"];
        for (var i = 0; i < 3000; i++)
        {
            ann.Client.Call(Rng.Pick(calls), Rng.Pick(junk));
            // Codes 0 to 63 with one to 23 values each, so known and unknown codes both meet
            // payloads that are too short, too long or of the wrong type.
            ann.Client.RaiseEvent((byte)(i % 64), [new byte[1], .. Enumerable.Range(0, i % 23).Select(_ => Rng.Pick(junk))]);
        }

        game.Host.Run(0.1);

        Assert.Empty(heard);
        Assert.Equal([0, 0, 0], Scores);
        Assert.Equal(GameStates.IsPlaying, GameManager.CurrentGameState);
        // Thousands of messages are refused, yet at most 40 lines are logged, so a flood from a
        // peer cannot fill the log.
        Assert.InRange(game.Host.Logged.Count(entry => entry.Message.StartsWith("Ignored")), 20, 40);
    }

    [Fact]
    public void APeersProfileIsMadeSafeToShow()
    {
        var profile = PlayerProperties.Read(new Dictionary<string, object>
        {
            ["UserNickName"] = "\n" + new string('W', 500),
            ["CountryCode"] = "..",
            ["UniqueId"] = "../../save.key",
            ["UserRank"] = 5000,
            ["MatchPlayed"] = "many",
            ["TotalPlayedTime"] = float.PositiveInfinity,
        });

        // The line break is stripped and the name cut to 20 letters, the rank is limited to 100,
        // and a count or time that is no usable number becomes 1. A country code or id that looks
        // like a path is dropped.
        Assert.Equal((new string('W', 20), "", null, 100, 1, 1f), (profile.UserNickName, profile.CountryCode, profile.UniqueId, profile.UserRank, profile.MatchPlayed, profile.TotalPlayedTime));
    }

    [Fact]
    public void OnlyTheMasterAnswersForItselfAndAnEchoProvesTheLine()
    {
        List<bool> answers = [];
        ann.Client.RaiseEvent(12, [], toAll: true);
        MyPhotonEvents.CheckConnectionResponse(answers.Add);
        MyPhotonEvents.CheckConnectionResponse(answers.Add);
        game.Host.Run(1);
        ((LocalLine)NetworkManager.Client.Line).IsMuted = true;
        MyPhotonEvents.CheckConnectionResponse(answers.Add);
        game.Host.Run(1);

        // The two questions asked together share one true. The third goes out over a muted line,
        // hears no echo and turns false within the second.
        Assert.Equal([true, false], answers);
        Assert.Equal([12, 51, 13], bob.Events.Select(it => (int)it.Code));
        Assert.Empty(heard);
    }

    [Fact]
    public void TheTableRanksEqualsByArrivalAndTakesOnlyKnownIdsFromARanking()
    {
        StatsHelper.AddAIPlayerStats("0", "Robin", 0, null);
        // The later 1 does not lower Bob's 9, and the score for an unknown id is ignored.
        foreach (var (id, score) in new[] { ("bob", 9), ("0", 9), ("player", 4), ("bob", 1), ("nobody", 50) })
        {
            StatsHelper.UpdatePlayerScore(id, score);
        }

        // The score comes first and the place second: 4 points, third behind the two with 9. The
        // nearest computer player is thus 5 ahead.
        Assert.Equal((4, 3), StatsHelper.GetMyRankAndScore());
        Assert.Equal(5, StatsHelper.GetNearestAI()?.Difference);
        StatsHelper.SortUsersBasedOnScores(out var ids);
        Assert.Equal(["bob", "0", "player", "ann"], ids);

        StatsHelper.ReArrangedPlayerData_OnGameResultReceived(["ann", "nobody", "ann", "player"]);
        // The unknown id and the second ann are skipped. Whoever the ranking leaves out follows in
        // the order they had before: bob, then 0.
        Assert.Equal(["ann", "player", "bob", "0"], StatsHelper.playerUids);
    }

    [Fact]
    public void TheWaitingPopupCountsTimeInTheBackgroundToo()
    {
        var timer = Template.Spawn<ClientCountdownTimer>("Match/Waiting", StackManager.Instance.UICanvas);
        List<LoadingType> ranOut = [];
        timer.OnRanOut += ranOut.Add;
        timer.Show(LoadingType.OpponentInternetCountDown);
        Assert.Equal(60, timer.countdown);

        Clock.Skip(59.5);
        // 59.5 seconds skipped and one run are past the 60, so the popup shows 0, but it reports
        // only in the second after that, and once.
        game.Host.Run(1);
        Assert.Equal(("0", 0), (timer.Node.Find("MainContent/Card/Timer")!.Get<Text>()!.Value, ranOut.Count));
        game.Host.Run(1);
        Assert.Equal([LoadingType.OpponentInternetCountDown], ranOut);
    }

    /// <summary>
    /// The text of a piece has the same form as the message that brought it, such as 17_2_ann.
    /// </summary>
    private void OnPiece(PieceMessage piece) => heard.Add(piece.ToString());

    private void OnPicture(byte[] picture) => heard.Add("picture");

    private void OnEvent(PhotonEvents code, object[] payload) => heard.Add(code.ToString());
}
