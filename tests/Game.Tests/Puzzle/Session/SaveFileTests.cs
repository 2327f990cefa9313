using System.Xml.Linq;
using static Pexlor.Tests.TestSaves;

namespace Pexlor.Tests;

public sealed class SaveFileTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void TheListIsNewestFirstWithTrueProgressAndForgetsWhatIsDeleted()
    {
        var whole = new SaveName(Picture, 70).Saved(locked: 24);
        game.Host.Away(60);
        var parts = new SaveName(Picture, 70, InParts: true).Saved(locked: 0);
        new SaveName("3.jpg", 24, IsDaily: true).Saved(locked: 3);

        game.Restart();
        Assert.Equal([(parts, 1), (whole, 34)], Saves.StartedGames.Select(started => (started.Name, started.Percent)));
        Assert.Equal(parts, Saves.LastSaved?.Name);

        Saves.Delete(parts);
        game.Restart();
        Assert.Equal([whole.FileName], DataManagerScript.Instance.LastSaveGameNameList);
        Assert.Null(Saves.LastSaved);
    }

    [Fact]
    public void ADamagedSaveFallsBackOnTheMoveBeforeAndWithoutOneIsNoGame()
    {
        var twice = new SaveName(Picture, 24).Saved(locked: 5);
        SafeFile.Flush();
        twice.Saved(locked: 6);
        var once = new SaveName(Picture, 35).Saved(locked: 5);
        game.Restart(prepare: () =>
        {
            File.WriteAllText(Path.Combine(Folders.Persistent, twice.FileName), "<Resources><currGame");
            File.WriteAllText(Path.Combine(Folders.Persistent, once.FileName), "<Resources />");
        });

        Assert.Equal(5, Saves.Read(twice)?.inProgress);
        Assert.Null(Saves.Read(once));
        Assert.Equal(2, Directory.GetFiles(Folders.Persistent, "*.damaged").Length);
    }

    [Fact]
    public void AFileThatCanBeNeitherReadNorSetAsideIsLeftAlone()
    {
        var name = new SaveName(Picture, 24).Saved(locked: 5);
        SafeFile.Flush();
        var path = Path.Combine(Folders.Persistent, name.FileName);
        Directory.CreateDirectory(path + ".damaged");
        using (File.Open(path, FileMode.Open, FileAccess.Read, FileShare.None))
        {
            Assert.Null(Saves.Read(name));
        }

        game.Restart();
        Assert.Equal(5, Saves.Read(name)?.inProgress);
    }

    [Theory]
    [InlineData(SaveKey.FileName)]
    [InlineData(SaveKey.FileName, SaveKey.SpareFileName)]
    public void OneLostKeyCostsNothingAndWithoutAnyTheGamesAreSetAside(params string[] lost)
    {
        var name = new SaveName(Picture, 24).Saved(locked: 5);
        game.Restart(prepare: () => Array.ForEach(lost, file => File.Delete(Path.Combine(Folders.Persistent, file))));

        Assert.Equal(lost.Length == 1 ? 5 : null, Saves.Read(name)?.inProgress);
        Assert.Equal(lost.Length == 2, File.Exists(Path.Combine(Folders.Persistent, name.FileName + ".damaged")));
    }

    [Fact]
    public void AGameWithoutABelievableDateCountsAsJustPlayed()
    {
        foreach (var played in new[] { default, new(2000, 1, 1), DateTime.MaxValue })
        {
            Assert.Equal(0, StartedGame.Of(new(Picture, 24), new() { LastPlayed = played }).DaysAgo);
        }
    }

    [Fact]
    public void WhateverTheDateSaysTheGamePlayedLastComesFirst()
    {
        var (first, second, third) = (new SaveName(Picture, 24), new SaveName(Picture, 35), new SaveName(Picture, 70));
        Play(first);
        foreach (var (years, played, order) in ((int, SaveName, SaveName[])[])
        [
            (10, second, [second, first]),
            (-10, first, [first, second]),
            (-10, third, [third, first, second]),
            (10, second, [second, third, first]),
            (0, first, [first, second, third]),
        ])
        {
            game.Restart(TimeSpan.FromDays(365 * years));
            Play(played);
            game.Restart(TimeSpan.FromDays(1));
            Assert.Equal(order, Saves.StartedGames.Select(started => started.Name));
        }

        void Play(SaveName name)
        {
            BoardSamples.Open(new PuzzleStart(name.Picture, name.Pieces), locked: 0.5f, loose: 2);
            game.Host.Run(1);
            GamePlay.Instance!.onExit();
            game.Host.Run(1);
        }
    }

    [Fact]
    public void NonsenseInASaveCostsOnlyWhatItDescribes()
    {
        var saved = SaveGameDocument.Read(XDocument.Parse("""
            <Resources>
              <currGame Name="0" XPosition="0" YPosition="0" ZRotation="0" IsFixed="True" ConnectedPices="" />
              <currGame Name="x" IsFixed="True" />
              <currGame Name="99" IsFixed="True" />
              <currGame Name="5" XPosition="far" YPosition="0" ZRotation="0" IsFixed="False" />
              <inProgress>1</inProgress>
              <gameplayTime>NaN</gameplayTime>
              <ScrollPiecePortraitIndexList>7,x,7,400,3</ScrollPiecePortraitIndexList>
              <Effect Name="Neon" Brightness="90" Contrast="NaN" />
            </Resources>
            """));
        var board = TestBoard.New();
        saved.LayOut(board);

        Assert.Empty(BoardCheck.Faults(board));
        Assert.Equal(0, Assert.Single(board.BoardPieces()).Name);
        Assert.Equal([7, 3], board.TrayOrder.Take(2));
        Assert.Equal((0, new FilterDetails("Normal", FilterDetails.Most)), (saved.gameplayTime, saved.Effect));
    }

    [Fact]
    public void GamesMoveToTheOnlyViewButNeverOntoAnother()
    {
        var lone = new SaveName("lone", 70, InParts: true).Saved(locked: 1);
        var large = new SaveName("large_70_", 280, InParts: true).Saved(locked: 2);
        var twinParts = new SaveName("twin", 70, InParts: true).Saved(locked: 3);
        var twinWhole = new SaveName("twin", 70).Saved(locked: 4);
        lone.Saved(locked: 1);

        game.RestartOffering(OfferedViews.Both);
        Assert.Equal(lone, Saves.LastSaved?.Name);

        game.RestartOffering(OfferedViews.Whole);
        Assert.Equal(lone with { InParts = false }, Saves.LastSaved?.Name);
        SaveName[] expected = [lone with { InParts = false }, large, twinParts, twinWhole];
        Assert.Equal([1, 2, 3, 4], expected.Select(name => Saves.Read(name)?.inProgress));

        game.RestartOffering(OfferedViews.Parts);
        Assert.Equal([large, lone, twinParts], Saves.StartedGames.Select(started => started.Name));
        Assert.Equal(4, Saves.Read(twinWhole)?.inProgress);
    }

    [Fact]
    public async Task AnUnsafeNameIsRefused()
    {
        Assert.False(await Saves.Write(new SaveName("/../../escape", 24), new SaveGameData()));
        Assert.Empty(Saves.StartedGames);
    }
}
