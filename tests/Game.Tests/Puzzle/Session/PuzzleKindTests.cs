using static Pexlor.Tests.TestGame;
using static Pexlor.Tests.TestSaves;

namespace Pexlor.Tests;

public sealed class PuzzleKindTests
{
    private const string Riddle = "riddle.jpg";

    [Fact]
    public void AKindDecidesFromTheSetupToTheWayOut()
    {
        using var game = new TestGame();
        var kind = new RiddlePuzzle();
        Prefs.SetInt("puzzleSelectSize", 840);
        var popup = PieceSelectPopupFilter.Open(Riddle, kind)!;
        game.Host.Run(1);
        Assert.Equal(["24", "35"], popup.Node.Find("MainContent/Card/Options/Counts")!.Children.Where(count => count.ActiveSelf).Select(count => count.Name));

        game.Tap("btn_new");
        var board = game.AwaitBoard();
        Assert.Equal(("riddles", IsFromPuzzle.DailyPuzzle), (DataManagerScript.Instance.categoryName, DataManagerScript.Instance.isFromPuzzle));
        game.Tap("Tools/Buttons/Preview");
        Assert.Equal((false, "txt_previewOnceSolved"), (board.isShow, Toast.ShownId));

        board.PlusPower(board.Board.totalPiecesList[0]);
        board.SavedValues["TournamentScore"] = "12";
        PuzzleLauncher.Instance.Play(new PuzzleOrder(board.SaveName) { Kind = kind });
        board = game.AwaitBoard();
        Assert.Equal(["DailyPuzzle_SaveGame_riddle.jpg_24_0_zoom.xml"], Saves.AllGames.Select(saved => saved.Name.FileName));
        Assert.Equal((1, "12", null), (board.Board.fixedPieceCount, board.SavedValues["TournamentScore"], kind.LeftFinished));

        var coins = UserProfile.CoinBalance;
        board.Board.totalPiecesList.ToList().ForEach(piece => board.PlusPower(piece));
        Assert.Equal((coins + 7, false), (UserProfile.CoinBalance, PuzzleDataHandler.Instance.IsPuzzleInfoByIDAvailable(Riddle)));
        game.Host.RunUntil(() => Top == kind.ResultScreen);
        game.Host.Run(1);
        game.GoBack();
        Assert.Equal((null, true), (GamePlay.Instance, kind.LeftFinished));
        Assert.Empty(Saves.AllGames);
    }

    [Fact]
    public void WhatJoinsTheFinishIsSavedWithItOrNotAtAll()
    {
        static void Book(FinishedPuzzle finished) => Prefs.SetInt("guest", finished.Coins);
        GamePlay.OnBooking += Book;
        try
        {
            var (last, coins) = (default(PiceDetails), 0);
            CrashAtEveryStep(
                prepare: () => (last, coins) = (CompletionSamples.OpenAlmostSolved(TestBoard.Plain(24)), UserProfile.CoinBalance),
                act: () => GamePlay.Instance!.PlusPower(last!),
                afterRestart: () => Assert.Equal(UserProfile.CoinBalance - coins, Prefs.GetInt("guest")));
        }
        finally
        {
            GamePlay.OnBooking -= Book;
        }
    }

    private sealed class RiddlePuzzle : PuzzleKind
    {
        public bool? LeftFinished { get; private set; }

        public override IsFromPuzzle Origin => IsFromPuzzle.DailyPuzzle;

        public override IReadOnlyList<int> PieceCounts => [24, 35];

        public override string ResultScreen => nameof(StarPopup);

        public override Texture? LoadPicture(string picture, int maxSide) => TestBoard.Plain(24).Picture;

        public override PuzzleInfo Describe(PuzzleStart puzzle) => base.Describe(puzzle) with { categoryName = "riddles" };

        public override bool AllowsPreview(string picture) => false;

        public override int CoinsFor(int pieces, bool rotates) => 7;

        public override void Book(FinishedPuzzle finished)
        {
        }

        public override void ShowResult(FinishedPuzzle finished, Node? lyingPicture) => StackManager.Instance.SpawnUIScreen(ResultScreen);

        public override void Leave(PuzzleStart puzzle, bool wasFinished) => LeftFinished = wasFinished;
    }
}
