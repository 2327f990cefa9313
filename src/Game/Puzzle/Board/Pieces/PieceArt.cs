namespace Pexlor;

/// <summary>Everything that the pieces of one puzzle are drawn from.</summary>
public sealed class PieceArt : IDisposable
{
    private readonly AtlasCache cache;
    private Task<PuzzleAtlas>? atlasJob;
    private Task keeping = Task.CompletedTask;

    public PieceArt(Texture picture, PuzzleLayout layout, string atlasName)
    {
        Layout = layout;
        Press = new PiecePress(picture, PieceLook.Of(layout));
        LyingShadows = new PieceShadows(layout, Press.Look.Loose);
        HeldShadows = new PieceShadows(layout, Press.Look.Held);
        cache = new AtlasCache(atlasName, Press, layout);
    }

    public PuzzleLayout Layout { get; }

    public PiecePress Press { get; }

    public PieceShadows LyingShadows { get; }

    public PieceShadows HeldShadows { get; }

    /// <summary>None until the workers have it. Nobody waits: pieces at rest are pressed for the very size they are shown in.</summary>
    public PuzzleAtlas? PuzzleAtlas { get; private set; }

    public Task<PuzzleAtlas> StartAtlas()
    {
        if (atlasJob is null)
        {
            atlasJob = cache.LoadOrBuild();
            MainQueue.When(atlasJob, atlas => PuzzleAtlas = atlas);
        }

        return atlasJob;
    }

    public void KeepAtlas() => keeping = cache.Keep(StartAtlas());

    public void Dispose()
    {
        LyingShadows.Dispose();
        HeldShadows.Dispose();
        if (atlasJob is { } job)
        {
            Task.WhenAll(job, keeping).ContinueWith(_ => job.Result.Dispose(), TaskScheduler.Default);
        }
    }
}
