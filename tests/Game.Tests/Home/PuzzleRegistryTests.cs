namespace Pexlor.Tests;

public sealed class PuzzleRegistryTests : IDisposable
{
    private readonly TestGame game = new();

    private static PuzzleDataHandler Registry => PuzzleDataHandler.Instance;

    public void Dispose() => game.Dispose();

    [Fact]
    public void TheBestCompletionOfEachPictureOutlastsARestart()
    {
        (PuzzleInfo First, PuzzleInfo Second, bool Replaces)[] cases =
        [
            (Solved("fewer", 70), Solved("fewer", 35, mode: 1), false),
            (Solved("again", 70), Solved("again", 70) with { puzzleName = "Été" }, true),
            (Solved("turned", 70), Solved("turned", 70, mode: 1), true),
            (Solved("Turned", 70, mode: 1), Solved("Turned", 70), false),
            (Solved("more", 70, mode: 1), Solved("more", 140), true),
        ];
        foreach (var (first, second, replaces) in cases)
        {
            Assert.True(Registry.AddPuzzleInfo(first, overrightIfExists: true));
            Assert.Equal(replaces, Registry.AddPuzzleInfo(second, overrightIfExists: true));
        }

        Assert.False(Registry.AddPuzzleInfo(Solved("more", 840), overrightIfExists: false));

        game.Restart();
        Assert.All(cases, it => Assert.Equal(it.Replaces ? it.Second : it.First, Registry.GetPuzzleInfoByID(it.First.id)));
        Registry.RemovePuzzleInfoByIDAvailable("more");
        game.Restart();
        Assert.False(Registry.IsPuzzleInfoByIDAvailable("more"));
    }

    [Fact]
    public void ADamagedRegistryIsSetAsideAndRecordingGoesOn()
    {
        game.Restart(prepare: () => File.WriteAllText(Path.Combine(Folders.Persistent, PuzzleDataHandler.FileName), "<torn"));
        Assert.True(Registry.AddPuzzleInfo(Solved("lake", 24), overrightIfExists: true));

        game.Restart();
        Assert.True(Registry.IsPuzzleInfoByIDAvailable("lake"));
        Assert.Equal("<torn", File.ReadAllText(Assert.Single(Directory.GetFiles(Folders.Persistent, "*.damaged"))));
    }

    private static PuzzleInfo Solved(string picture, int pieces, int mode = 0) => new(picture, puzzleSelect: pieces, puzzleMode: mode);
}
