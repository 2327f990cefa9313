/*
 * Keeps a grid of cover values together with its place among the pixels. Cut draws a shape into a
 * grid with one cell per pixel, Blurred makes a softer and often coarser grid from that, and At
 * and Fall read smoothly between the cells of either. Left and top are in pixels, but width and
 * height count cells. The indexer, Thickness and Blurred treat a cell as a pixel, so they belong
 * to stencils that are not yet blurred.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Maths;

namespace Pexlor.Studio.Illustration;

/// <summary>How much of each pixel a shape covers. Blurred, it gives the shape's shadow and the slope of its surface.</summary>
internal sealed class Stencil
{
    private readonly float[] values;
    private readonly int left;
    private readonly int top;
    private readonly int width;
    private readonly int height;
    /// <summary>
    /// Pixels along one side of a cell; 1 unless the stencil comes from Blurred.
    /// </summary>
    private readonly int coarseness;

    /// <summary>
    /// The function gets places counted from the corner of the area, whereas the indexer takes
    /// absolute pixels.
    /// </summary>
    public Stencil(SKRectI area, Func<int, int, float> cover) : this(area.Left, area.Top, area.Width, area.Height, 1)
    {
        for (int y = 0; y < height; y++)
        {
            for (int x = 0; x < width; x++)
            {
                values[y * width + x] = cover(x, y);
            }
        }
    }

    private Stencil(int left, int top, int width, int height, int coarseness)
    {
        (this.left, this.top, this.width, this.height, this.coarseness) = (left, top, width, height, coarseness);
        values = new float[width * height];
    }

    public SKRectI Area => SKRectI.Create(left, top, width * coarseness, height * coarseness);

    /// <summary>The cover of one pixel inside the area of a stencil that has not been blurred.</summary>
    public float this[int x, int y] => values[(y - top) * width + x - left];

    public static unsafe Stencil Cut(Shape shape, SKMatrix matrix, SKRectI area)
    {
        using var bitmap = new SKBitmap(new SKImageInfo(area.Width, area.Height, SKColorType.Alpha8));
        using var canvas = new SKCanvas(bitmap);
        using var paint = new SKPaint { IsAntialias = true };
        canvas.Clear();
        // The shift comes after the shape's own matrix, so that the corner of the area lands on
        // the bitmap's first pixel.
        canvas.SetMatrix(matrix.PostConcat(SKMatrix.CreateTranslation(-area.Left, -area.Top)));
        canvas.DrawPath(shape.Path, paint);
        byte* bytes = (byte*)bitmap.GetPixels();
        int stride = bitmap.RowBytes;
        // The constructor reads every byte before it returns, while the bitmap is still alive.
        // Rows are a stride apart, which may be more than the width.
        return new Stencil(area, (x, y) => bytes[y * stride + x] / 255f);
    }

    /// <summary>Area over perimeter: half the radius of a disc, half the width of a band.</summary>
    public float Thickness()
    {
        double area = 0;
        // Starts at 1 so that an empty stencil gives 0 instead of dividing by 0.
        double perimeter = 1;
        for (int i = 0; i < values.Length - width; i++)
        {
            area += values[i];
            perimeter += new Vector2(values[i + 1] - values[i], values[i + width] - values[i]).Length();
        }

        return (float)(area / perimeter);
    }

    /// <summary>A wide blur is worked out on a coarser grid, so that its cost does not grow with its radius.</summary>
    public Stencil Blurred(float radius)
    {
        // For a radius of 20 the step is 10, the spread 2 cells, the reach 6 and the margin 8.
        // From a radius of 2 up the spread stays between 2 and 4 cells.
        int step = Math.Max(1, (int)(radius / 2));
        float spread = Max(0.5f, radius / step);
        int reach = (int)(spread * 2.8f) + 1;
        int margin = reach + 2;
        var result = new Stencil(left - margin * step, top - margin * step, width / step + 2 * margin + 1, height / step + 2 * margin + 1, step);
        float share = 1f / (step * step);
        for (int y = 0; y < height; y++)
        {
            int row = (y / step + margin) * result.width + margin;
            for (int x = 0; x < width; x++)
            {
                // Each coarse cell gathers the average of the pixels that fall in it.
                result.values[row + x / step] += values[y * width + x] * share;
            }
        }

        float[] weights = [.. Enumerable.Range(-reach, 2 * reach + 1).Select(i => Exp(-i * i / (2 * spread * spread)))];
        var halfway = new float[result.values.Length];
        // Blurs along the rows, then down the columns, which takes 26 taps instead of 169 at a
        // reach of 6. The rows lie end to end in one array; the blank margins, wider than the
        // reach, keep them from leaking into each other.
        Smear(result.values, halfway, weights, 1);
        // Smear adds to its target, so the old values must go first.
        Array.Clear(result.values);
        Smear(halfway, result.values, weights, result.width);
        return result;
    }

    public float At(float x, float y)
    {
        // Goes from the middle of a pixel to the middles of cells, so that a whole u falls exactly
        // on a cell.
        float u = (x + 0.5f - left) / coarseness - 0.5f;
        float v = (y + 0.5f - top) / coarseness - 0.5f;
        // Blending needs the neighbours to the right and below, so the last column and row already
        // count as outside.
        if (u < 0 || v < 0 || u >= width - 1 || v >= height - 1)
        {
            return 0;
        }

        int i = (int)v * width + (int)u;
        float across = u - (int)u;
        return Mix(Mix(values[i], values[i + 1], across), Mix(values[i + width], values[i + width + 1], across), v - (int)v);
    }

    /// <summary>How fast the cover falls off per pixel, pointing out of the shape.</summary>
    public Vector2 Fall(float x, float y) =>
        new Vector2(At(x - coarseness, y) - At(x + coarseness, y), At(x, y - coarseness) - At(x, y + coarseness)) / (2 * coarseness);

    private static void Smear(float[] source, float[] target, float[] weights, int stride)
    {
        // Dividing by the total keeps the blur from making the cover stronger or weaker.
        float total = weights.Sum();
        for (int tap = 0; tap < weights.Length; tap++)
        {
            int shift = (tap - weights.Length / 2) * stride;
            float weight = weights[tap] / total;
            // These bounds keep both i and i + shift inside the arrays.
            int i = Math.Max(0, -shift);
            int end = source.Length - Math.Max(0, shift);
            for (; i <= end - Vector<float>.Count; i += Vector<float>.Count)
            {
                (new Vector<float>(target, i) + new Vector<float>(source, i + shift) * weight).CopyTo(target, i);
            }

            for (; i < end; i++)
            {
                target[i] += source[i + shift] * weight;
            }
        }
    }
}
