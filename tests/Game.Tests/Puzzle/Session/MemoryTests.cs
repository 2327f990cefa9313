using System.Runtime.CompilerServices;
using Pexlor.Benchmarks;

namespace Pexlor.Tests;

public sealed class MemoryTests : IDisposable
{
    private readonly TestGame game = new(new GameOptions { Scene = EpisodeScreen.ScreenName });

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void NothingKeepsAClosedBoardOrItsPicture(bool isSolved)
    {
        var (board, picture) = Play(isSolved);
        game.Host.RunUntil(() => !Housekeeping.IsDue);
        GC.Collect();

        Assert.Equal(DiscoveryScreenManager.ScreenName, TestGame.Top);
        if (board.IsAlive || picture.IsAlive)
        {
            Assert.Fail($"Board kept: {board.IsAlive}, picture kept: {picture.IsAlive}. {string.Join("; ", Leftovers.Find())}");
        }
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    private (WeakReference Board, WeakReference Picture) Play(bool isSolved)
    {
        PieceSelectPopupFilter.Open(new SaveName(TestSaves.Picture, 24, false, false).Saved(locked: 20));
        game.Host.Run(1);
        game.Tap("btn_continue");
        var board = game.AwaitBoard();
        (WeakReference, WeakReference) kept = (new(board.Node), new(board.Picture));
        game.Host.Play(new Robot(board).Solve(untilLocked: isSolved ? 24 : 22));
        if (isSolved)
        {
            game.Host.RunUntil(() => TestGame.Top == welldoneScreen.ScreenName, seconds: 15);
            game.Host.Run(5);
            game.Tap("btn_collect");
        }
        else
        {
            game.Tap("Tools/Buttons/Menu");
            game.Tap("Tiles/Leave");
        }

        game.Host.Run(5);
        return kept;
    }
}
