namespace Pexlor.Engine;

/// <summary>The parts of a surface that must be repainted, as a few rectangles that do not overlap.</summary>
internal sealed class DamageList
{
    private const int MostRectangles = 12;

    // Painting this many pixels more costs about as much as one more pass over the display list.
    private const long Waste = 6000;

    private SKRectI surface;

    public List<SKRectI> Rectangles { get; } = new(MostRectangles + 1);

    public long Pixels
    {
        get
        {
            var pixels = 0L;
            foreach (var rect in Rectangles)
            {
                pixels += Area(rect);
            }

            return pixels;
        }
    }

    public void Reset(SKRectI bounds)
    {
        surface = bounds;
        Rectangles.Clear();
    }

    public void Add(SKRect area)
    {
        var rect = SKRectI.Intersect(SKRectI.Ceiling(area, outwards: true), surface);
        if (rect.Width > 0 && rect.Height > 0)
        {
            Merge(rect);
        }
    }

    private static long Area(SKRectI rect) => (long)rect.Width * rect.Height;

    private void Merge(SKRectI rect)
    {
        var (nearest, least) = (-1, long.MaxValue);
        for (var i = 0; i < Rectangles.Count; i++)
        {
            var other = Rectangles[i];
            if (other.Contains(rect))
            {
                return;
            }

            var waste = other.IntersectsWith(rect) ? 0 : Area(SKRectI.Union(other, rect)) - Area(other) - Area(rect);
            if (waste < least)
            {
                (nearest, least) = (i, waste);
            }
        }

        if (least > Waste && Rectangles.Count < MostRectangles)
        {
            Rectangles.Add(rect);
            return;
        }

        var both = SKRectI.Union(Rectangles[nearest], rect);
        Rectangles.RemoveAt(nearest);
        Merge(both);
    }
}
