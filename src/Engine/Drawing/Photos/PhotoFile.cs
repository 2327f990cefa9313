using System.Runtime.InteropServices;

namespace Pexlor.Engine;

/// <summary>
/// A picture file from outside, which may be anything. It is measured before it is decoded, stands upright whatever way the camera was held,
/// and never takes more than a fixed amount of memory. Everything here belongs on a worker, and refuses with a <see cref="PhotoException"/>.
/// </summary>
public sealed class PhotoFile
{
    public const int ShortestSide = 120;

    private const long Megabyte = 1024 * 1024;
    private const long LargestFile = 80 * Megabyte;
    private const long MostMemory = 190 * Megabyte;
    private const long MostPixels = 210_000_000;

    /// <summary>The share of the rows that a file may lack and still count as whole.</summary>
    private const float MostMissing = 0.02f;

    private static readonly Lock OneAtATime = new();
    private static readonly SKSamplingOptions Enlarging = new(SKCubicResampler.CatmullRom);

    private readonly byte[] bytes;
    private readonly SKSizeI stored;
    private readonly SKMatrix upright;
    private readonly PhotoHeader header;
    private readonly long pixelsThatFit;

    public PhotoFile(byte[] bytes)
    {
        this.bytes = bytes;
        using var codec = OpenCodec();
        stored = codec.Info.Size;
        header = PhotoHeader.Of(codec.EncodedFormat, bytes);
        upright = UprightMatrix(header.Origin ?? codec.EncodedOrigin, stored);
        Size = upright.MapRect(SKRect.Create(stored)).Size.ToSizeI();
        pixelsThatFit = (MostMemory - bytes.Length - (long)(Area(stored) * header.BytesPerPixel)) / 4;
        if (Math.Min(Size.Width, Size.Height) < ShortestSide)
        {
            throw new PhotoException(PhotoFault.TooSmall);
        }

        if (Area(stored) > MostPixels || Area(codec.GetScaledDimensions(0.25f)) > pixelsThatFit)
        {
            throw new PhotoException(PhotoFault.TooLarge);
        }

        if (header.LacksPasses)
        {
            throw new PhotoException(PhotoFault.CutOff);
        }
    }

    /// <summary>In pixels, standing upright.</summary>
    public SKSizeI Size { get; }

    public static FileFilter Formats(string name) => new(name, "jpg;jpeg;png;webp;bmp;gif");

    public static PhotoFile Read(string path)
    {
        try
        {
            // Pipes and devices have no length, and reading one might never end.
            var file = new FileInfo(path);
            var length = (file.ResolveLinkTarget(returnFinalTarget: true) as FileInfo ?? file).Length;
            return length is 0 or > LargestFile
                ? throw new PhotoException(length == 0 ? PhotoFault.NoPicture : PhotoFault.TooLarge)
                : new PhotoFile(File.ReadAllBytes(path));
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or ArgumentException)
        {
            throw new PhotoException(PhotoFault.Unreadable);
        }
    }

    /// <summary>Draws a new, opaque picture of the photo or a part of it.</summary>
    /// <param name="placement">From the upright photo's pixels to the new picture's: scaling, moving, mirroring and quarter turns.</param>
    /// <param name="paper">What shows where the photo is transparent.</param>
    public Texture Draw(SKSizeI size, SKMatrix placement, SKColor paper)
    {
        var matrix = placement.PreConcat(upright);
        var part = matrix.Invert().MapRect(SKRect.Create(size));
        var unturned = matrix.ScaleX == 0 ? new SKSizeI(size.Height, size.Width) : size;
        var turn = new SKMatrix(Math.Sign(matrix.ScaleX), Math.Sign(matrix.SkewX), size.Width / 2f, Math.Sign(matrix.SkewY), Math.Sign(matrix.ScaleY), size.Height / 2f, 0, 0, 1);
        using var scaled = Scaled(part, unturned);
        return Texture.Draw(size.Width, size.Height, canvas =>
        {
            canvas.Clear(paper);
            canvas.SetMatrix(turn);
            canvas.DrawImage(scaled.Image, -unturned.Width / 2f, -unturned.Height / 2f, SKSamplingOptions.Default);
        });
    }

    /// <summary>The whole photo, at a share of its size.</summary>
    public Texture Draw(float share, SKColor paper)
    {
        var size = new SKSizeI(Math.Max(1, (int)(Size.Width * share)), Math.Max(1, (int)(Size.Height * share)));
        return Draw(size, SKMatrix.CreateScale(size.Width / (float)Size.Width, size.Height / (float)Size.Height), paper);
    }

    private static long Area(SKSizeI size) => (long)size.Width * size.Height;

    private static SKMatrix UprightMatrix(SKEncodedOrigin origin, SKSizeI size)
    {
        var (w, h) = (size.Width, size.Height);
        return origin switch
        {
            SKEncodedOrigin.TopRight => new(-1, 0, w, 0, 1, 0, 0, 0, 1),
            SKEncodedOrigin.BottomRight => new(-1, 0, w, 0, -1, h, 0, 0, 1),
            SKEncodedOrigin.BottomLeft => new(1, 0, 0, 0, -1, h, 0, 0, 1),
            SKEncodedOrigin.LeftTop => new(0, 1, 0, 1, 0, 0, 0, 0, 1),
            SKEncodedOrigin.RightTop => new(0, -1, h, 1, 0, 0, 0, 0, 1),
            SKEncodedOrigin.RightBottom => new(0, -1, h, -1, 0, w, 0, 0, 1),
            SKEncodedOrigin.LeftBottom => new(0, 1, 0, -1, 0, w, 0, 0, 1),
            _ => SKMatrix.Identity,
        };
    }

    /// <summary>The decoder leaves the rows that never came empty. A few are filled in from the last that did.</summary>
    private static void MendEnd(SKBitmap bitmap, bool isBottomUp)
    {
        Span<byte> Row(int fromEnd) => bitmap.GetPixelSpan().Slice((isBottomUp ? fromEnd : bitmap.Height - 1 - fromEnd) * bitmap.RowBytes, bitmap.RowBytes);

        var missing = 0;
        while (!Row(missing).ContainsAnyExcept((byte)0))
        {
            if (++missing > Math.Max(16, bitmap.Height * MostMissing) || missing >= bitmap.Height / 4)
            {
                throw new PhotoException(PhotoFault.CutOff);
            }
        }

        for (var row = 0; row < missing; row++)
        {
            Row(missing).CopyTo(Row(row));
        }
    }

    private SKCodec OpenCodec()
    {
        // Not as a stream of ours: a damaged file can have the decoder ask it for an impossible number of bytes, and what it throws there ends the game.
        var pin = GCHandle.Alloc(bytes, GCHandleType.Pinned);
        using var data = SKData.Create(pin.AddrOfPinnedObject(), bytes.Length, (_, _) => pin.Free());
        var codec = SKCodec.Create(new SKMemoryStream(data), out var result);
        if (codec?.EncodedFormat is SKEncodedImageFormat.Jpeg or SKEncodedImageFormat.Png or SKEncodedImageFormat.Webp or SKEncodedImageFormat.Bmp or SKEncodedImageFormat.Gif)
        {
            return codec;
        }

        codec?.Dispose();
        throw new PhotoException(result == SKCodecResult.IncompleteInput && bytes.Length > 32 ? PhotoFault.CutOff : PhotoFault.NoPicture);
    }

    private Texture Scaled(SKRect part, SKSizeI size)
    {
        lock (OneAtATime)
        {
            using var decoded = Decode(size.Width / part.Width);
            using var image = SKImage.FromBitmap(decoded);
            var source = SKMatrix.CreateScale(image.Width / (float)stored.Width, image.Height / (float)stored.Height).MapRect(part);
            return Texture.Draw(size.Width, size.Height, canvas =>
            {
                if (source.Width < size.Width * 0.95f)
                {
                    canvas.DrawImage(image, source, SKRect.Create(size), Enlarging);
                }
                else
                {
                    Resampler.Draw(canvas, image, source, SKRect.Create(size));
                }
            });
        }
    }

    // JPEG and WebP can be decoded straight to a smaller size; the others answer every wish with their full one.
    private SKBitmap Decode(float share)
    {
        using var codec = OpenCodec();
        var eighths = Math.Clamp((int)MathF.Ceiling(share * 8), 1, 8);
        while (eighths > 1 && Area(codec.GetScaledDimensions(eighths / 8f)) > pixelsThatFit)
        {
            eighths--;
        }

        var size = codec.GetScaledDimensions(eighths / 8f);
        var bitmap = new SKBitmap(Texture.Format(size.Width, size.Height));
        try
        {
            using var screenColours = SKColorSpace.CreateSrgb();
            var result = codec.GetPixels(bitmap.Info.WithColorSpace(screenColours), bitmap.GetPixels());
            if (result == SKCodecResult.IncompleteInput && !header.IsInterlaced)
            {
                MendEnd(bitmap, codec.ScanlineOrder == SKCodecScanlineOrder.BottomUp);
            }
            else if (result != SKCodecResult.Success)
            {
                throw new PhotoException(PhotoFault.CutOff);
            }

            bitmap.SetImmutable();
            return bitmap;
        }
        catch
        {
            bitmap.Dispose();
            throw;
        }
    }
}
