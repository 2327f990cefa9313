using System.Collections;

namespace Pexlor;

/// <summary>A match for four against three computer players.</summary>
internal static class FourSamples
{
    /// <summary>Runs on by itself through the stakes to the countdown; --at picks a moment.</summary>
    [SampleScene("four-search")]
    public static void Search()
    {
        WayInSamples.PlayAs();
        MatchFlow.Choose(GameMode.PieceBase, MultiplayerType.FourPlayer);
        MatchFlow.Search();
    }

    /// <summary>Seats the four in a private room without a search, and deals.</summary>
    public static IEnumerator Open(int room = 0)
    {
        WayInSamples.PlayAs();
        MatchFlow.Choose(GameMode.PieceBase, MultiplayerType.FourPlayer);
        MatchRoom.ForFour[room].Choose();
        GameManager.CurrentGameState = GameStates.PlayerSearchScreen;
        AIHelper.Init();
        yield return PhotonHelper.SetUpOfflineMode;
        yield return Wait.Until(() => StatsHelper.RPcount == 1);
        AIHelper.OnAIRequest();
        MatchPuzzle.Open(new(BoardSamples.Picture, 0), PuzzlePictures.Load(BoardSamples.Picture)!);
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
        yield return Played(left: 0, ownInEight);
        yield return Wait.Until(() => WinnerScreen.Instance is not null);
        yield return Wait.Seconds(3.5);
    }

    [SampleScene("four")]
    private static IEnumerator HalfWay() => Played(left: 30, ownInEight: 3);

    [SampleScene("four-ended")]
    private static IEnumerator Ended() => Played(left: 0, ownInEight: 2);

    [SampleScene("four-result")]
    private static IEnumerator Won() => Result(ownInEight: 3, offersSeen: 2);

    [SampleScene("four-result-lost")]
    private static IEnumerator Lost() => Result(ownInEight: 2, offersSeen: 1);

    [SampleScene("four-video-help")]
    private static IEnumerator Help() => Result(ownInEight: 1, offersSeen: 0);
}
