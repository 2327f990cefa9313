using System.Runtime.InteropServices;

namespace Pexlor.Engine;

/// <summary>The allocator from which the pixels of pictures and surfaces come.</summary>
public static partial class NativeHeap
{
    private const int TrimThreshold = -1;
    private const int MapThreshold = -3;
    private const int MostArenas = -8;
    private const int LargeBlock = 2 << 20;

    /// <summary>
    /// Makes freed pictures go back to the system. Left alone, the allocator of Linux learns to keep blocks of up to 32 MB,
    /// for each thread apart, and a few puzzles later the game holds hundreds of megabytes that it does not use.
    /// </summary>
    public static void ReturnLargeBlocks() => WhereSupported(() =>
    {
        SetOption(MapThreshold, LargeBlock);
        SetOption(TrimThreshold, 2 * LargeBlock);

        // Every thread would get a heap of its own, and the spare room of some thirty heaps adds up to 30 MB.
        SetOption(MostArenas, 2);
    });

    /// <summary>Gives the gaps between small blocks back to the system; a puzzle's pieces leave some 60 MB of them. Safe on any thread.</summary>
    public static void ReturnFreePages() => WhereSupported(() => Trim(spare: 0));

    private static void WhereSupported(Action call)
    {
        if (!OperatingSystem.IsLinux())
        {
            return;
        }

        try
        {
            call();
        }
        catch (EntryPointNotFoundException)
        {
            // Other C libraries have neither the settings nor the habit.
        }
    }

    [LibraryImport("libc", EntryPoint = "malloc_trim")]
    private static partial int Trim(nint spare);

    [LibraryImport("libc", EntryPoint = "mallopt")]
    private static partial int SetOption(int option, int value);
}
