namespace Pexlor;

/// <summary>Brings the tournament to every solo puzzle: points on the board, into the books with the last piece, and the rank on the result.</summary>
public sealed class TournamentPuzzles : Component
{
    protected override void Enable()
    {
        GamePlay.OnOpened += OnBoardOpened;
        GamePlay.OnBooking += TournamentManage;
        welldoneScreen.OnOpened += OnResultOpened;
    }

    protected override void Disable()
    {
        GamePlay.OnOpened -= OnBoardOpened;
        GamePlay.OnBooking -= TournamentManage;
        welldoneScreen.OnOpened -= OnResultOpened;
    }

    private static void OnBoardOpened(GamePlay game)
    {
        UserProfile.Instance.TournamentScore = 0;
        if (!game.Kind.IsMatch && !game.Puzzle.IsTutorial)
        {
            Template.Spawn<TournamentScoreBox>("Competitions/ScoreBox", game.Node.Find("Tools/PieceDisplay")).Follow(game);
        }
    }

    private static void TournamentManage(FinishedPuzzle finished)
    {
        if (TournamentController.Instance.ScoreUpdate(UserProfile.Instance.TournamentScore) is { } gain)
        {
            finished.Add(gain);
        }
    }

    private static void OnResultOpened(welldoneScreen result, FinishedPuzzle finished)
    {
        if (finished.Find<TournamentGain>() is { } gain && TournamentController.Instance.IsRunning)
        {
            result.AddSideButton("Competitions/ResultRank")!.Get<TournamentResultPanel>()!.Show(gain, result);
        }
    }
}
