/*
 * Turns an easel drawing into a bitmap with transparency by comparing two renderings, pixel by
 * pixel. Draw runs the callback twice on easels with the same seed, so it must paint the same both
 * times and keep no state between runs. Save stores a bitmap as WebP.
 */
namespace Pexlor.Studio.Illustration;

/// <summary>Drawings with a clear ground. The easel has none, so each is drawn on black and on white: the difference is what shines through.</summary>
internal static class Cutout
{
    public static SKBitmap Draw(int width, int height, int seed, Action<Easel> draw)
    {
        var (dark, light) = (On(0x000000), On(0xFFFFFF));
        return new SKBitmap(width, height, SKColorType.Rgba8888, SKAlphaType.Unpremul) { Pixels = [.. dark.Zip(light, Unmix)] };

        SKColor[] On(int ground)
        {
            var easel = new Easel(seed);
            easel.Fill(Shapes.Sheet, ground);
            draw(easel);
            using var full = easel.ToBitmap();
            using var small = PictureFiles.Shrink(full, width, height);
            return small.Pixels;
        }
    }

    public static void Save(SKBitmap picture, string name)
    {
        var path = PictureFiles.PathOf(name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using var data = picture.Encode(SKEncodedImageFormat.Webp, 90);
        File.WriteAllBytes(path, data.ToArray());
    }

    private static SKColor Unmix(SKColor dark, SKColor light)
    {
        // The ground adds only what the drawing lets through: green of 100 on black and 227 on
        // white gives alpha 128, and 100 * 255 / 128 restores 199. Nearly clear pixels are
        // emptied, which also avoids dividing by zero.
        var alpha = Math.Clamp(255 - (light.Green - dark.Green), 0, 255);
        return alpha < 3 ? SKColors.Empty : new SKColor(Own(dark.Red), Own(dark.Green), Own(dark.Blue), (byte)alpha);

        byte Own(byte mixed) => (byte)Math.Min(255, mixed * 255 / alpha);
    }
}
