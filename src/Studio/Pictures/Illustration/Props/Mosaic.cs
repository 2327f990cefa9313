/*
 * Replaces the drawing on an easel with tiles set in grout. Lay finds the nearest outline for each
 * pixel, tries the pixels as tile centres in order of their row, and keeps those with enough room
 * around them. Tiles are filed in a grid of squares, which both the room test and the final
 * colouring search. The drawing's colours are sampled while tiles are laid, so the retouch that
 * paints over it must come last.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Turns a flat drawing into a mosaic whose rows of tiles follow its outlines, as a mosaicist lays them.</summary>
internal sealed class Mosaic
{
    private const int Width = (int)Easel.Width;
    private const int Height = (int)Easel.Height;

    private readonly float size;
    private readonly Dictionary<(int, int), List<Tile>> neighbourhoods = [];

    private Mosaic(float size) => this.size = size;

    public static void Lay(Easel e, float size, Rgb grout)
    {
        var mosaic = new Mosaic(size);
        var outlines = NearestOutlines(e);
        // Blurring smooths the direction of fall that turns the tiles, so neighbours line up
        // instead of jumping.
        var distances = new Stencil(new SKRectI(0, 0, Width, Height), (x, y) => Vector2.Distance(outlines[y * Width + x], new Vector2(x, y)))
            .Blurred(2.5f);

        // First the rows, nearest the outlines first; then whatever gaps they leave.
        var places = Enumerable.Range(0, Width * Height)
            .Select(i => (Place: new Vector2(i % Width, i / Width), Row: Vector2.Distance(outlines[i], new Vector2(i % Width, i / Width)) / size))
            .OrderBy(spot => Abs(Fraction(spot.Row) - 0.46f) < 0.05f ? (int)spot.Row : int.MaxValue);
        foreach (var (place, row) in places)
        {
            // Gap fillers may crowd closer than row tiles, or few would fit.
            if (!mosaic.IsFree(place, Abs(Fraction(row) - 0.46f) < 0.05f ? 0.93f : 0.8f))
            {
                continue;
            }

            var along = Heading(Degrees(distances.Fall(place.X, place.Y)) + e.Spread(4));
            mosaic.Add(new Tile(place, along, e.Vary(e.ColourAt(place), 0.17f).Tone(0.08f), e.InDisc(0.24f)));
        }

        e.Retouch(Sheet, (p, _) => mosaic.ColourAt(p, grout));
    }

    private static Vector2[] NearestOutlines(Easel e)
    {
        var nearest = new Vector2[Width * Height];
        for (int i = 0; i < nearest.Length; i++)
        {
            var p = new Vector2(i % Width, i / Width);
            var colour = e.ColourAt(p).Value;
            float change = Vector3.Distance(colour, e.ColourAt(p + Vector2.UnitX).Value)
                + Vector3.Distance(colour, e.ColourAt(p + Vector2.UnitY).Value);
            nearest[i] = change > 0.07f ? p : new Vector2(1e5f);
        }

        // Each sweep passes outlines on from neighbours it has already visited, so it takes both
        // directions to spread them everywhere. The start leaves Width + 1 entries behind it,
        // which keeps the lookback within the array.
        foreach (int way in (int[])[1, -1, 1])
        {
            for (int i = way > 0 ? Width + 1 : nearest.Length - Width - 2; i >= 0 && i < nearest.Length; i += way)
            {
                var p = new Vector2(i % Width, i / Width);
                foreach (int back in (ReadOnlySpan<int>)[1, Width - 1, Width, Width + 1])
                {
                    if (Vector2.DistanceSquared(nearest[i - back * way], p) < Vector2.DistanceSquared(nearest[i], p))
                    {
                        nearest[i] = nearest[i - back * way];
                    }
                }
            }
        }

        return nearest;
    }

    private (int, int) Square(Vector2 p) => ((int)Floor(p.X / size), (int)Floor(p.Y / size));

    /// <summary>
    /// Looks in one square only, which works because Add files a tile in the nine squares around
    /// it. That covers distances up to one tile size, so room must not exceed 1.
    /// </summary>
    private bool IsFree(Vector2 place, float room) =>
        !neighbourhoods.TryGetValue(Square(place), out var tiles) || tiles.TrueForAll(tile => Vector2.Distance(tile.Place, place) >= size * room);

    private void Add(Tile tile)
    {
        var (column, row) = Square(tile.Place);
        for (int i = 0; i < 9; i++)
        {
            var square = (column + i % 3 - 1, row + i / 3 - 1);
            neighbourhoods.TryAdd(square, []);
            neighbourhoods[square].Add(tile);
        }
    }

    private Rgb ColourAt(Vector2 p, Rgb grout)
    {
        Tile? nearest = null;
        float first = 99;
        float second = 99;
        foreach (var tile in neighbourhoods.GetValueOrDefault(Square(p)) ?? [])
        {
            var offset = p - tile.Place;
            // Mixes a square measure along the tile's own axes with a little of the round one,
            // giving squares with softened corners.
            float distance = Max(Abs(Vector2.Dot(offset, tile.Along)), Abs(offset.X * tile.Along.Y - offset.Y * tile.Along.X)) * 0.85f
                + offset.Length() * 0.15f;
            // Must run before first changes: with 3 and 5 held, a distance of 2 moves the 3 into
            // second and then becomes first.
            second = Min(second, Max(first, distance));
            if (distance < first)
            {
                (nearest, first) = (tile, distance);
            }
        }

        if (nearest is null)
        {
            return grout;
        }

        // Positive within the tile and negative in the grout. Half the lead over the second tile
        // sets the joint, and 0.64 of the size caps a tile that has no close neighbour.
        float inside = Min((second - first) / 2, size * 0.64f - first) - 0.55f;
        var lean = nearest.Tilt + (p - nearest.Place) / size * 1.1f * Step(2, 0, inside);
        return grout.To(nearest.Colour, 0.22f).To(Enamel.Light(nearest.Colour, lean), Step(-0.35f, 0.35f, inside));
    }

    private sealed record Tile(Vector2 Place, Vector2 Along, Rgb Colour, Vector2 Tilt);
}
