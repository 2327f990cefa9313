using System.Runtime.InteropServices;

namespace Pexlor.Engine.Tests;

public sealed class NativeHeapTests
{
    [Fact]
    public void FreedPicturesGoBackToTheSystem()
    {
        if (!OperatingSystem.IsLinux())
        {
            return;
        }

        const int pictureBytes = 12 << 20;
        var pixels = new byte[pictureBytes];
        NativeHeap.ReturnLargeBlocks();

        // The allocator learns from the first large block that is freed; the small ones keep its heap from shrinking.
        Marshal.FreeHGlobal(Marshal.AllocHGlobal(2 * pictureBytes));
        var blocks = Enumerable.Range(0, 16).Select(_ => (Large: Marshal.AllocHGlobal(pictureBytes), Small: Marshal.AllocHGlobal(1 << 20))).ToList();
        blocks.ForEach(block => Marshal.Copy(pixels, 0, block.Large, pictureBytes));
        var before = Environment.WorkingSet;
        blocks.ForEach(block => Marshal.FreeHGlobal(block.Large));
        var returned = before - Environment.WorkingSet;
        blocks.ForEach(block => Marshal.FreeHGlobal(block.Small));

        Assert.True(returned > 8 * pictureBytes, $"Only {returned >> 20} MB went back.");
    }
}
