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
    public void TheBestStreakOutlivesTheSitting()
    {
        var play = game.Launch(Small);
        for (var piece = 0; piece < 6; piece++)
        {
            play.Score.Count(play.Board.Drop(piece), isRotateMode: false);
        }

        var best = play.BestRun;
        play.onExit();
        game.Restart();

        Assert.Equal((6, 1), best);
        Assert.Equal(best, game.Launch(Small).BestRun);
    }

    [Fact]
    public void TheStreakOfASittingThatCrashedReachesTheProfileWithTheResult()
    {
        var play = game.Launch(Small);
        for (var piece = 0; piece < 16; piece++)
        {
            play.Score.Count(play.Board.Drop(piece), isRotateMode: false);
        }

        play.SaveGame();
        SafeFile.Flush();
        game.CrashAndRestart();
        game.Launch(Small).onExit();
        Assert.Equal(0, UserProfile.Instance.userData.LongestStreak);

        game.Host.Play(new Robot(game.Launch(Small)).Solve());
        game.Restart();
        Assert.Equal(16, UserProfile.Instance.userData.LongestStreak);
    }

    [Fact]
    public void AGameLostToDamageIsToldOnce()
    {
        var name = new SaveName(TestSaves.Picture, 35).Saved(locked: 3);
        game.Restart(prepare: () => File.WriteAllText(Path.Combine(Folders.Persistent, name.FileName), "torn"));
        foreach (var notice in new[] { "txt_startedGameLost", null })
        {
            Assert.Empty(TestSaves.Saves.StartedGames);
            game.Host.Run(1.5);
            Assert.Equal(notice, Toast.ShownId);
            game.Restart();
        }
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

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AFullDiskIsToldAtOnceAndWhenPlayEndsAndAllIsSavedOnceThereIsRoom(bool finishes)
    {
        var play = game.Launch(Small.Saved(locked: 21));
        var coins = UserProfile.CoinBalance;
        using (DiskFault.Full())
        {
            play.Board.Drop(21);
            game.Host.Run(0.5);
            Assert.Equal("txt_notSavedDiskFull", Toast.ShownId);
            game.Host.Run(3);
            play.Board.Drop(22);
            game.Host.Run(0.5);
            Assert.Null(Toast.ShownId);

            if (finishes)
            {
                play.PlusPower(play.Board.Tray[0]);
            }
            else
            {
                play.onExit();
            }

            game.Host.Step();
            Assert.Equal("txt_notSavedDiskFull", Toast.ShownId);
        }

        game.CrashAndRestart();
        Assert.Equal(finishes ? (null, 15) : (23, 0), (Saves.Read(Small)?.inProgress, UserProfile.CoinBalance - coins));
    }

    [Fact]
    public void ASaveOfALargerCutThatLocksEveryPieceCanStillBeFinishedAndSparesTheOtherGame()
    {
        var larger = new SaveName(Picture, 70).Saved(locked: 40);
        Saves.Write(Small, Saves.Read(larger)!);
        var play = game.Launch(Small);
        Assert.Empty(BoardCheck.Faults(play.Board));

        play.PlusPower(Assert.Single(play.Board.Tray));
        game.CrashAndRestart();
        Assert.Equal(larger, Assert.Single(Saves.StartedGames).Name);
    }

    [Fact]
    public void AnOpenBoardStaysUntilTheNextIsReadyWhoseTimeWaitsForTheWindow()
    {
        var first = game.Launch(Small);
        first.Board.Drop(0);
        PuzzleLauncher.Instance.Continue(Small);
        Assert.Same(first, GamePlay.Instance);

        Runtime.Pause();
        var second = game.AwaitBoard();
        game.Host.Away(600);
        Assert.NotSame(first, second);
        Assert.Equal(1, second.Board.fixedPieceCount);
        Assert.InRange(second.PlayedSeconds, 0, 1);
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
