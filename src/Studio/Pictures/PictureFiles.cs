/*
 * Builds paths below the picture resources and turns bitmaps into files there or elsewhere. Saving
 * goes through an encoder into a byte array and then through one writer that creates the folder
 * first; XML is written directly, with line feeds on every platform. Puzzle pictures get a search
 * for a fitting quality, while other JPEGs take the quality they are given.
 */
using System.Xml.Linq;

namespace Pexlor.Studio;

/// <summary>Where pictures are packaged, and how they are scaled and written.</summary>
internal static class PictureFiles
{
    private const int SmallestPuzzle = 300_000;
    private const int LargestPuzzle = 900_000;
    private const int UsualQuality = 86;

    public static string PathOf(params string[] parts) => Path.Combine([Command.ResourceFolder, "Pictures", .. parts]);

    /// <summary>Writes at the usual quality, or at the nearest one that keeps the file within its limits.</summary>
    public static void SavePuzzle(SKBitmap picture, string path)
    {
        // Small files climb one step at a time up to 100, then large ones fall by two down to 40.
        // The bounds on quality win over the size limits: a very plain picture may stay below the
        // minimum and a very busy one above the maximum.
        int quality = UsualQuality;
        byte[] bytes = Jpeg(picture, quality);
        while (bytes.Length < SmallestPuzzle && quality < 100)
        {
            bytes = Jpeg(picture, ++quality);
        }

        while (bytes.Length > LargestPuzzle && quality > 40)
        {
            bytes = Jpeg(picture, quality -= 2);
        }

        Write(path, bytes);
    }

    public static void SaveJpeg(SKBitmap picture, string path, int quality = UsualQuality) => Write(path, Jpeg(picture, quality));

    public static void SavePng(SKBitmap picture, string path)
    {
        using var data = picture.Encode(SKEncodedImageFormat.Png, 100);
        Write(path, data.ToArray());
    }

    public static void SaveXml(XElement list, string path) => File.WriteAllText(path, list.ToString().ReplaceLineEndings("\n") + "\n");

    /// <summary>Fills the given size with the middle of the picture, cutting off what does not fit its shape.</summary>
    public static SKBitmap Shrink(SKBitmap picture, int width, int height)
    {
        // The larger ratio covers the whole target. From 2250 x 1620 to 592 x 432 the ratios are
        // 0.263 and 0.267, so the picture becomes 600 x 432 and loses four pixels at either side.
        float scale = MathF.Max((float)width / picture.Width, (float)height / picture.Height);
        var result = new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Premul);
        using var canvas = new SKCanvas(result);
        using var image = SKImage.FromBitmap(picture);
        canvas.Translate(width / 2f, height / 2f);
        canvas.Scale(scale);
        canvas.DrawImage(image, -picture.Width / 2f, -picture.Height / 2f, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return result;
    }

    private static byte[] Jpeg(SKBitmap picture, int quality)
    {
        using var pixels = picture.PeekPixels();
        using var data = pixels.Encode(new SKJpegEncoderOptions(quality, SKJpegEncoderDownsample.Downsample420, SKJpegEncoderAlphaOption.Ignore));
        return data!.ToArray();
    }

    private static void Write(string path, byte[] bytes)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        File.WriteAllBytes(path, bytes);
    }
}
