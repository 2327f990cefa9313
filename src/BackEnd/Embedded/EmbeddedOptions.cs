namespace Pexlor.BackEnd;

/// <summary>Where the embedded store's file and the packaged resources lie.</summary>
public sealed record EmbeddedOptions(string Path, string Resources)
{
    /// <summary>Whether a write is confirmed only once it would outlast a power cut.</summary>
    public bool SyncsDisk { get; init; } = true;

    /// <summary>Takes one line about each kind of trouble, on any thread.</summary>
    public Action<string> Warn { get; init; } = _ => { };
}
