namespace Pexlor.Engine;

/// <summary>Gives back the memory of a closed screen or a former window size. That takes about a frame, so it waits until nothing moves.</summary>
public static class Housekeeping
{
    private const double StillSeconds = 0.5;

    private static long? requestedInFrame;
    private static long seenRevision;
    private static bool hadChanged;
    private static double stillSince;

    /// <summary>The moment for a cache to forget what it can easily make again.</summary>
    public static event Action? Tidying;

    public static bool IsDue => requestedInFrame is not null;

    /// <summary>The end of the work, which a worker does.</summary>
    public static Task Returning { get; private set; } = Task.CompletedTask;

    /// <summary>Says that what was shown until now will not be needed soon.</summary>
    public static void Request() => (requestedInFrame, stillSince) = (Renderer.Frame, Clock.RealTime);

    internal static void Reset() => requestedInFrame = null;

    internal static void RunIfStill()
    {
        if (requestedInFrame is not { } frame)
        {
            return;
        }

        // A motion changes one frame after the other, a countdown only one in a second.
        var hasChanged = seenRevision != Scene.Revision;
        if (hasChanged && hadChanged)
        {
            stillSince = Clock.RealTime;
        }

        (seenRevision, hadChanged) = (Scene.Revision, hasChanged);
        if (!hasChanged && Clock.RealTime - stillSince >= StillSeconds)
        {
            requestedInFrame = null;
            Tidy(frame);
        }
    }

    private static void Tidy(long lastOldFrame)
    {
        Runtime.Raise(Tidying, nameof(Tidying));
        Effects.DropSpares();
        RasterCache.RemoveUnusedSince(lastOldFrame + 1);
        SKGraphics.PurgeAllCaches();
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        Returning = Task.Run(() =>
        {
            // Forgotten pictures free their pixels in finalizers.
            GC.WaitForPendingFinalizers();
            NativeHeap.ReturnFreePages();
        });
    }
}
