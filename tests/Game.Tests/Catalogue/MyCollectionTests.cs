/*
 * Checks what the catalogue shows for a free picture: the percentage of a puzzle under way and the
 * mark of the best completed one. One test works on a PuzzleStanding by itself. The others run a
 * game, save, solve or delete puzzles of the first free picture, and read the result through
 * Standing after restarts, a crash and the loss of the Discovery folder.
 */
using Pexlor.Benchmarks;

namespace Pexlor.Tests;

public sealed class MyCollectionTests
{
    private static readonly FreePicture Picture = FreePictures.All[0];

    /// <summary>
    /// The var pattern matches whatever it is given, so it only names the looked-up standing for
    /// use in the tuple.
    /// </summary>
    private static (int, string) Standing =>
        DiscoveryScreenManager.Instance.FreeStandings[Picture].Standing is var standing ? (standing.Progress, standing.IsPuzzleCompleted) : default;

    /// <summary>
    /// The mark starts as "70_1". With 35 pieces it stays, an equal 70 gives way to the newer
    /// "70_0", and 140 replaces it.
    /// </summary>
    [Theory]
    [InlineData(35, 0, "70_1")]
    [InlineData(70, 0, "70_0")]
    [InlineData(140, 1, "140_1")]
    public void ACompletionReplacesOneOfNoMorePieces(int pieces, int mode, string mark) =>
        Assert.Equal(mark, PuzzleStanding.Untouched.WithCompletion(70, 1).WithProgress(40).WithCompletion(pieces, mode).IsPuzzleCompleted);

    [Fact]
    public void SolvingSavingAndRemovingAreRecordedAndOutlastARestart()
    {
        using var game = TestGame.Showing("home-new");
        var other = new SaveName(Picture.Name, 70);
        SampleGames.Save(other, locked: 7);
        SampleGames.Save(new SaveName(Picture.Name, 24), locked: 23);
        // 23 of 24 pieces is 95.8, cut to 95, and beats the 7 of 70, which is 10.
        Assert.Equal((95, ""), Standing);

        PuzzleLauncher.Instance.Continue(new SaveName(Picture.Name, 24));
        game.Host.RunUntil(() => GamePlay.Instance is not null);
        game.Host.Run(0.5);
        game.Host.Play(new Robot(GamePlay.Instance!) { Mistakes = 0 }.Solve());
        game.CrashAndRestart();
        Assert.Equal((0, "24_0"), Standing);
        var stored = XMLParser.ParseXML(FreeStandings.FileName, XMLParser.FileLocation.PersistantResource, isEncrypted: true)!;
        Assert.Equal($"""<ImageData PhotoName="{Picture.Name}" IsPuzzleCompleted="24_0" Progress="0" />""", stored.Root!.Elements().Single().ToString());

        SampleGames.Save(other, locked: 35);
        game.Restart();
        // A later save of 35 in 70 hides the mark behind its 50 percent. Deleting that save below
        // brings "24_0" back, so the mark has to be kept meanwhile.
        Assert.Equal((50, ""), Standing);

        SaveGameFileFinder.Instance.Delete(other);
        Assert.Equal((0, "24_0"), Standing);
    }

    /// <summary>A start looks at all that is entered. One that could not read this file and went on would one day write over it.</summary>
    [Fact]
    public void TheFileIsAmongThoseThatAStartMustBeAbleToRead() => Assert.Contains(FreeStandings.FileName, Register.FilesOf());

    [Fact]
    public void ALostFileIsMadeAgainFromTheSolvedPuzzles()
    {
        using var game = new TestGame();
        SampleGames.Solve(Picture.Name, pieces: 140, mode: 1);

        game.Restart(prepare: () => Directory.Delete(Path.Combine(Folders.Persistent, "Discovery"), recursive: true));

        Assert.Equal((0, "140_1"), Standing);
    }
}
