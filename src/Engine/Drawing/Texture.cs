namespace Pexlor.Engine;

/// <summary>A picture in memory that never changes. Making and reading one is safe on any thread.</summary>
public sealed partial class Texture : IDisposable
{
    /// <summary>
    /// The collector sees only a picture's small wrapper, and would let forgotten ones pile up, so it is called after this many bytes of new ones.
    /// GC.AddMemoryPressure begins at 4 MB, and would hold up the start several times.
    /// </summary>
    private const long MostForgotten = 64 << 20;

    private static long made;
    private static long perhapsForgotten;

    /// <summary>Wraps an image and takes it over.</summary>
    public Texture(SKImage image)
    {
        (Image, Width, Height) = (image, image.Width, image.Height);
        if (Interlocked.Add(ref perhapsForgotten, Bytes) > MostForgotten)
        {
            Interlocked.Exchange(ref perhapsForgotten, 0);
            GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        }
    }

    public SKImage Image { get; }

    /// <summary>What its users know it by; a picture read from a file starts with that file's name, without the extension.</summary>
    public string Name { get; set; } = "";

    public int Width { get; }

    public int Height { get; }

    public Vector2 Size => new(Width, Height);

    /// <summary>A disposed texture is drawn as nothing.</summary>
    public bool IsDisposed { get; private set; }

    internal long Id { get; } = Interlocked.Increment(ref made);

    private long Bytes => 4L * Width * Height;

    /// <summary>The pixel format of all surfaces and pictures: Skia's processor path is ten times as fast with it as with RGBA.</summary>
    public static SKImageInfo Format(int width, int height) => new(Math.Max(1, width), Math.Max(1, height), SKColorType.Bgra8888, SKAlphaType.Premul);

    /// <summary>Draws a new picture off-screen, on a clear ground, in pixels with y down.</summary>
    public static Texture Draw(int width, int height, Action<SKCanvas> draw)
    {
        using var surface = SKSurface.Create(Format(width, height));
        surface.Canvas.Clear();
        draw(surface.Canvas);
        return new Texture(surface.Snapshot());
    }

    /// <summary>A copy that outlives this texture.</summary>
    public Texture Copy() => Cropped(new SKRectI(0, 0, Width, Height));

    /// <summary>A copy of another size.</summary>
    public Texture Scaled(int width, int height) =>
        Draw(width, height, canvas => Resampler.Draw(canvas, Image, new SKRect(0, 0, Width, Height), new SKRect(0, 0, width, height)));

    /// <summary>A copy of a part, given in pixels from the upper left corner.</summary>
    public Texture Cropped(SKRectI part) =>
        Draw(part.Width, part.Height, canvas => canvas.DrawImage(Image, -part.Left, -part.Top, SKSamplingOptions.Default));

    /// <summary>Packed lightly: a player waits for it, and packing hard takes several times as long for a slightly smaller file.</summary>
    public byte[] EncodePng() => Encode(pixels => pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Paeth, zLibLevel: 1)));

    public byte[] EncodeJpeg(int quality = 90) => Encode(pixels => pixels.Encode(SKEncodedImageFormat.Jpeg, quality));

    /// <summary>All pixels, row by row from the top.</summary>
    public SKColor[] ReadPixels() => Read(0, 0, Width, Height);

    /// <summary>One pixel, counted from the upper left corner; clear outside the picture.</summary>
    public SKColor Pixel(int x, int y) => Read(x, y, 1, 1)[0];

    public void Dispose()
    {
        if (!IsDisposed)
        {
            IsDisposed = true;
            Image.Dispose();

            // A picture from before the last collection is not among those counted.
            if (Interlocked.Add(ref perhapsForgotten, -Bytes) < 0)
            {
                Interlocked.Exchange(ref perhapsForgotten, 0);
            }
        }
    }

    private byte[] Encode(Func<SKPixmap, SKData?> encoder)
    {
        ObjectDisposedException.ThrowIf(IsDisposed, this);
        using var pixels = Image.PeekPixels();
        using var data = encoder(pixels) ?? throw new InvalidOperationException("The picture cannot be encoded.");
        return data.ToArray();
    }

    private unsafe SKColor[] Read(int x, int y, int width, int height)
    {
        ObjectDisposedException.ThrowIf(IsDisposed, this);
        var pixels = new SKColor[width * height];
        fixed (SKColor* first = pixels)
        {
            Image.ReadPixels(Format(width, height).WithAlphaType(SKAlphaType.Unpremul), (nint)first, width * 4, x, y);
        }

        return pixels;
    }
}
