namespace Pexlor.Engine;

/// <summary>How a <see cref="HeadlessHost"/> begins.</summary>
public sealed record HeadlessOptions
{
    public int Width { get; init; } = 1440;

    public int Height { get; init; } = 900;

    /// <summary>The folder for persistent and cached files; without one, a temporary folder that goes with the host.</summary>
    public string? Data { get; init; }

    /// <summary>Whether saving waits until the disk has the bytes. Only a real power cut could tell the difference.</summary>
    public bool SyncsDisk { get; init; } = true;

    public int Seed { get; init; } = 1;

    public DateTime UtcNow { get; init; } = new(2027, 3, 10, 12, 0, 0, DateTimeKind.Utc);
}
