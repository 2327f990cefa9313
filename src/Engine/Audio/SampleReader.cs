namespace Pexlor.Engine;

/// <summary>Reads a sound from its beginning, as stereo frames (X left, Y right).</summary>
internal abstract class SampleReader : IDisposable
{
    public abstract int Rate { get; }

    public abstract long Frames { get; }

    /// <summary>Fills the span as far as it can and answers with the number of frames; 0 at the end.</summary>
    public abstract int Read(Span<Vector2> frames);

    public abstract void Rewind();

    /// <summary>Says that a <see cref="Rewind"/> will come, and must be quick when it does.</summary>
    public virtual void PrepareRewind()
    {
    }

    public virtual void Dispose()
    {
    }
}
