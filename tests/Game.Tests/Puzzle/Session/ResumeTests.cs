using Pexlor.Benchmarks;
using static Pexlor.Tests.TestSaves;

namespace Pexlor.Tests;

public sealed class ResumeTests : IDisposable
{
    private static readonly SaveName Small = new(Picture, 24);

    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("leave", false, false)]
    [InlineData("quit", true, true)]
    [InlineData("minimise and crash", true, false)]
    [InlineData("close the screen", false, true)]
    public void HoweverThePlayerGoesEverythingIsFoundAsItWas(string way, bool rotates, bool inParts)
    {
        var name = new SaveName(Picture, 70, rotates, inParts);
        var play = game.Launch(name);
        play.Board.Drop(0);
        play.Board.Drop(12, right: 1);
        play.Board.Drop(13, right: 1);
        play.Board.Drop(32, right: -1, turns: rotates ? 3 : 0);
        play.Board.PuttingBackPice(play.Board.Tray[^1], slot: 0);
        var before = DoomedPlayer.FingerprintOf(play);

        Action go = way switch
        {
            "leave" => () => play.onExit(),
            "quit" => () => game.Restart(),
            "minimise and crash" => Runtime.Pause,
            _ => () => StackManager.Instance.Close(play.Node),
        };
        go();
        game.CrashAndRestart();
        MirrorVariant.Remember((MirrorVariant.Last + 1) % 4);

        Assert.Equal(before, DoomedPlayer.FingerprintOf(game.Launch(Saves.LastSaved!.Name)));
    }

    [Fact]
    public void EverySecondIsCountedOnceHoweverOftenTheGameIsSaved()
    {
        for (var sitting = 0; sitting < 2; sitting++)
        {
            var play = game.Launch(Small);
            for (var move = 0; move < 3; move++)
            {
                play.Board.Drop(3 * sitting + move);
                game.Host.Run(1);
                game.Host.Away(100);
            }
            game.Restart(later: TimeSpan.FromHours(1));
        }

        Assert.Equal(6, Saves.Read(Small)!.gameplayTime, tolerance: 0.3);
        Assert.Equal(6, UserProfile.Instance.userData.TotalPlayedTime, tolerance: 0.3);
    }

    [Fact]
    public void AnEmptyBoardAndTheTutorialLeaveNoSave()
    {
        var play = game.Launch(Small);
        play.Board.Drop(8, right: 1);
        game.Host.Run(1);
        Assert.Single(Saves.StartedGames);
        play.Board.PuttingBackPice(play.Board.totalPiecesList[8]);

        PuzzleLauncher.Instance.StartTutorial();
        game.AwaitBoard().Board.Drop(23);
        game.Restart();
        Assert.Empty(Saves.StartedGames);
    }

    [Fact]
    public void ASaveThatWasDueDoesNotBringAFinishedGameBack()
    {
        var play = game.Launch(Small.Saved(locked: 22));
        play.Board.Drop(22);
        play.Board.Drop(23);
        play.DeleteXMLFile();
        game.Host.Run(1);

        game.Restart();
        Assert.Empty(Saves.StartedGames);
    }

    [Fact]
    public void LeavingUncoversTheScreenThatThePuzzleWasChosenFrom()
    {
        var list = StackManager.Instance.SpawnUIScreen("SettingsScreen");
        PieceSelectPopupFilter.Open(Picture);
        var play = game.Launch(Small);
        Question.Ask(new("txt_help", "txt_help"), onYes: () => { });

        play.onExit();
        play.onExit();
        Assert.Same(list, StackManager.Instance.PeekScreen());
    }

    [Fact]
    public void AFullDiskIsToldAndTheGameIsSavedOnceThereIsRoom()
    {
        var play = game.Launch(Small);
        using (DiskFault.Full())
        {
            for (var piece = 0; piece < 2; piece++)
            {
                play.Board.Drop(piece);
                game.Host.Run(0.5);
                SafeFile.Flush();
            }
            Assert.Equal("txt_puzzleNotSaved", Toast.ShownId);
        }

        game.Restart();
        Assert.Equal(2, Saves.Read(Small)?.inProgress);
    }

    [Fact]
    public void AGameWhosePictureIsGoneSaysSoAndKeepsItsSave()
    {
        var lost = new SaveName("gone", 24).Saved(locked: 3);
        Assert.Null(game.Launch(lost));
        Assert.Equal("txt_puzzleNotOpened", Toast.ShownId);
        Assert.NotNull(Saves.Read(lost));
    }
}
