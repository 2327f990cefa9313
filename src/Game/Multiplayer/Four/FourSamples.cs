using System.Collections;

namespace Pexlor;

/// <summary>A match for four against three computer players.</summary>
internal static class FourSamples
{
    /// <summary>Runs on by itself through the stakes to the countdown; --at picks a moment.</summary>
    [SampleScene("four-search")]
    private static void Search()
    {
        WayInSamples.PlayAs();
        MatchFlow.Search(new(GameMode.PieceBase, MatchRoom.ForFour[0]));
    }

    /// <summary>Seats the four in a private room without a search, and deals.</summary>
    private static IEnumerator Open()
    {
        WayInSamples.PlayAs();
        var session = new MatchSession(new(GameMode.PieceBase, MatchRoom.ForFour[0]));
        session.Plan.Choose();
        GameManager.CurrentGameState = GameStates.PlayerSearchScreen;
        AIHelper.Init();
        yield return PhotonHelper.SetUpOfflineMode;
        yield return Wait.Until(() => StatsHelper.RPcount == 1);
        AIHelper.OnAIRequest();
        session.Begin();
        MatchPuzzle.Open(session, new(BoardSamples.Picture, 0), PuzzlePictures.Load(BoardSamples.Picture)!);
        GameManager.CurrentGameState = GameStates.IsPlaying;
    }

    /// <summary>The player places so many of every eight pieces, and the others the rest in turn.</summary>
    private static IEnumerator Played(int left, int ownInEight)
    {
        yield return Open();
        var game = GamePlay.Instance!;
        for (var turn = 0; game.Board.UnlockedCount > left; turn++)
        {
            if (turn % 8 < ownInEight)
            {
                game.PlusPower(game.Board.remainingPieces(Rng.Shared)[0]);
            }
            else
            {
                ComputerSeats.Instance!.OnPiecePuttin_4PlrAI(AI_Data_OnNetwork.allAIs[Math.Min(7 - turn % 8, 4) % 3], _ => { });
            }
        }
    }

    private static IEnumerator Result(int ownInEight, int offersSeen)
    {
        Prefs.SetInt("isVideoBtnPopupShow", offersSeen);
        FirebaseController.remoteConfig.min_rank_leveltournament = LevelTable.LastLevel;
        yield return Played(left: 0, ownInEight);
        yield return Wait.Until(() => WinnerScreen.Instance is not null);
        yield return Wait.Seconds(3.5);
    }

    [SampleScene("four")]
    private static IEnumerator HalfWay()
    {
        yield return Played(left: 10, ownInEight: 5);
        yield return Wait.Seconds(2);
        Scene.Find<GameplayChat>()!.PlayerResponse.Show(ChatMessage.Words(5));
    }

    [SampleScene("four-profile")]
    private static IEnumerator Profile()
    {
        yield return Open();
        yield return null;
        OpponentProfileFourPopup.Open(MatchSeat.All[2].Profile);
    }

    [SampleScene("four-leave")]
    private static IEnumerator Leave()
    {
        yield return Open();
        GamePlay.Instance!.Menu.onExitButton();
    }

    [SampleScene("four-ended")]
    private static IEnumerator Ended() => Played(left: 0, ownInEight: 2);

    [SampleScene("four-result")]
    public static IEnumerator Won() => Result(ownInEight: 3, offersSeen: 2);

    [SampleScene("four-result-lost")]
    private static IEnumerator Lost()
    {
        yield return Result(ownInEight: 2, offersSeen: 1);
        var rows = WinnerScreen.Instance!.Node.AllBelow<WinnerScreenPlayerItem>().ToList();
        rows[0].OtherPlayerResponse.Show(ChatMessage.Emoji(2));
        rows[2].OtherPlayerResponse.Show(ChatMessage.Words(5));
    }

    [SampleScene("four-video-help")]
    private static IEnumerator Help()
    {
        FirebaseController.remoteConfig.FourPlayer_isShowWinnerscreenBlackVideoHelp = 1;
        return Result(ownInEight: 1, offersSeen: 0);
    }
}
