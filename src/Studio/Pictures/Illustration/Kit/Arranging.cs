using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Short ways to put things in their places.</summary>
internal static class Arranging
{
    public static void Put(this Easel e, float x, float y, float scale, float degrees, Action draw)
    {
        using var place = e.At(x, y, scale, degrees);
        draw();
    }

    public static void Put(this Easel e, float x, float y, float scale, Action draw) => e.Put(x, y, scale, 0, draw);

    /// <summary>Draws in the middle of each cell of a grid, row by row, and tells the cell's number.</summary>
    public static void Grid(this Easel e, SKRect box, int columns, int rows, Action<int> draw)
    {
        for (int i = 0; i < columns * rows; i++)
        {
            using var cell = e.At(box.Left + (i % columns + 0.5f) * box.Width / columns, box.Top + (i / columns + 0.5f) * box.Height / rows);
            draw(i);
        }
    }

    /// <summary>Draws at even steps along an outline, with up pointing the way it runs, and tells the share that is behind.</summary>
    public static void Along(this Easel e, Shape path, float spacing, Action<float> draw)
    {
        foreach (var (place, degrees, share) in path.Walk(spacing))
        {
            using var step = e.At(place, 1, degrees);
            draw(share);
        }
    }

    /// <summary>A box round the origin.</summary>
    public static Shape Slab(float across, float down, float corner = 0) => Box(-across, -down, across * 2, down * 2, corner);

    /// <summary>The same finish on an upright cylinder of this radius round the origin.</summary>
    public static Finish Barrel(this Finish finish, float radius) => finish with { Rounding = 0, Slope = p => new Vector2(p.X / radius * 0.92f, 0) };
}
