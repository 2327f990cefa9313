/*
 * Holds a picture as colours from 0 to 1 and offers the smoothing that the painting manners build
 * on. Of reads a bitmap and ToBitmap writes a new one; in between, Map, Blurred and Calmed each
 * return a new raster and leave this one unchanged. Blurred and Calmed first build running totals
 * with Sums, from which Mean gets the average of a rectangle by four lookups, so a large radius
 * costs no more per pixel than a small one.
 */
namespace Pexlor.Studio;

/// <summary>The pixels of a finished picture as numbers, for the manners that paint it over.</summary>
internal sealed class Raster
{
    private readonly Vector3[] pixels;

    private Raster(int width, int height, Vector3[] pixels) => (Width, Height, this.pixels) = (width, height, pixels);

    public int Width { get; }

    public int Height { get; }

    /// <summary>How many pixels one of the full-size picture's is here.</summary>
    public float Scale => Width / (float)Painting.FullWidth;

    /// <summary>The colour at a place; beyond the edges that of the edge.</summary>
    public Vector3 this[int x, int y] => pixels[Math.Clamp(y, 0, Height - 1) * Width + Math.Clamp(x, 0, Width - 1)];

    /// <summary>
    /// Transparency is dropped here, and ToBitmap writes opaque pixels.
    /// </summary>
    public static Raster Of(SKBitmap picture) =>
        new(picture.Width, picture.Height, Array.ConvertAll(picture.Pixels, colour => new Vector3(colour.Red, colour.Green, colour.Blue) / 255));

    public static float Brightness(Vector3 colour) => Vector3.Dot(colour, new Vector3(0.3f, 0.59f, 0.11f));

    /// <summary>
    /// Rows are computed in parallel, so the function is called from several threads and in no
    /// fixed order. It should only read shared data; a row writes just its own part of the result.
    /// </summary>
    public Raster Map(Func<int, int, Vector3> colour)
    {
        var result = new Vector3[Width * Height];
        Parallel.For(0, Height, y =>
        {
            for (int x = 0; x < Width; x++)
            {
                result[y * Width + x] = colour(x, y);
            }
        });
        return new Raster(Width, Height, result);
    }

    /// <summary>The mean of a square of pixels round each.</summary>
    public Raster Blurred(int radius)
    {
        var sums = Sums(pixel => pixel);
        return Map((x, y) => Mean(sums, x - radius, y - radius, x + radius, y + radius));
    }

    /// <summary>
    /// Runs small differences together and keeps edges sharp: every point takes the mean of that of its four corners
    /// in which the picture is calmest.
    /// </summary>
    public Raster Calmed(int radius)
    {
        // The mean of the squares less the square of the mean is the variance, which measures the
        // unrest of a square.
        var (sums, squares) = (Sums(pixel => pixel), Sums(pixel => pixel * pixel));
        return Map((x, y) =>
        {
            var (calmest, least) = (Vector3.Zero, float.MaxValue);
            for (int corner = 0; corner < 4; corner++)
            {
                int left = corner % 2 == 0 ? x - radius : x, top = corner < 2 ? y - radius : y;
                // The point is a corner of all four squares, so beside an edge one of them can lie
                // wholly on its own side. A square half 0 and half 1 has unrest 0.5 - 0.25 = 0.25,
                // a plain one 0, and the plain one wins.
                var mean = Mean(sums, left, top, left + radius, top + radius);
                float unrest = Brightness(Mean(squares, left, top, left + radius, top + radius) - mean * mean);
                // On a tie the earlier corner stays, beginning with the upper left.
                if (unrest < least)
                {
                    (calmest, least) = (mean, unrest);
                }
            }

            return calmest;
        });
    }

    public SKBitmap ToBitmap() => new(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul)
    {
        Pixels = Array.ConvertAll(pixels, pixel =>
        {
            // Values may have left the range on the way, so they are clamped before the cast to
            // bytes. The added half rounds: 0.5 becomes 128.
            var value = Vector3.Clamp(pixel, Vector3.Zero, Vector3.One) * 255 + new Vector3(0.5f);
            return new SKColor((byte)value.X, (byte)value.Y, (byte)value.Z);
        }),
    };

    /// <summary>
    /// Builds a table in which entry (x, y) totals the pixels left of x and above y. The extra
    /// first row and column stay zero, so Mean needs no special case at the edges. Doubles keep the
    /// small differences between large totals exact enough.
    /// </summary>
    private (double R, double G, double B)[] Sums(Func<Vector3, Vector3> value)
    {
        int stride = Width + 1;
        var sums = new (double R, double G, double B)[stride * (Height + 1)];
        for (int y = 0; y < Height; y++)
        {
            var (r, g, b) = (0.0, 0.0, 0.0);
            for (int x = 0; x < Width; x++)
            {
                var pixel = value(pixels[y * Width + x]);
                (r, g, b) = (r + pixel.X, g + pixel.Y, b + pixel.Z);
                var above = sums[y * stride + x + 1];
                // The total of this row so far plus that of the rows above gives the whole
                // rectangle.
                sums[(y + 1) * stride + x + 1] = (above.R + r, above.G + g, above.B + b);
            }
        }

        return sums;
    }

    /// <summary>
    /// Takes inclusive bounds, which may lie outside the picture, and averages only the pixels
    /// within it. A radius of 1 at the upper left corner covers 4 pixels, not 9. Left and top must
    /// be clamped first, as they limit right and bottom; that leaves at least one pixel, so the
    /// area is never zero.
    /// </summary>
    private Vector3 Mean((double R, double G, double B)[] sums, int left, int top, int right, int bottom)
    {
        (left, top) = (Math.Clamp(left, 0, Width - 1), Math.Clamp(top, 0, Height - 1));
        (right, bottom) = (Math.Clamp(right, left, Width - 1) + 1, Math.Clamp(bottom, top, Height - 1) + 1);
        int stride = Width + 1;
        var (a, b, c, d) = (sums[top * stride + left], sums[top * stride + right], sums[bottom * stride + left], sums[bottom * stride + right]);
        double area = (right - left) * (double)(bottom - top);
        // Whole rectangle less the parts above and to the left, plus the corner that was taken off
        // twice.
        return new Vector3((float)((d.R - b.R - c.R + a.R) / area), (float)((d.G - b.G - c.G + a.G) / area), (float)((d.B - b.B - c.B + a.B) / area));
    }
}
