/*
 * Supplies the drawing of a map: two methods that reshape a coastline, and a set of signs and
 * creatures to put on it. Ragged and Untangled both sample an outline every 3 units and return a
 * new polygon, so they can be chained before Island paints the result. The other methods draw at
 * the origin of the current frame.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>What map makers draw.</summary>
internal static class Charts
{
    /// <summary>The same outline with the bays and headlands of a real coast.</summary>
    public static Shape Ragged(this Shape shape, float amount) =>
        Poly(shape.Walk(3).Select(step =>
            step.Place + amount * new Vector2(Clouds(step.Place / 75, 4), Clouds(step.Place / 75 + new Vector2(20), 4))));

    /// <summary>The same outline without its knots, spikes and clefts: wherever it soon comes back this near, it takes the short way.</summary>
    public static Shape Untangled(this Shape shape, float nearness)
    {
        var way = shape.Walk(3).Select(step => step.Place).ToList();
        for (int i = 0; i < way.Count; i++)
        {
            int last = Math.Min(i + 50, way.Count - 1);
            // Finds the farthest point within the next 50 steps, some 150 units, that comes back
            // closer than nearness. It must also lie more than nearness / 2 steps on, or plain
            // neighbours would count: with nearness 10 that is at least 6 steps, or 18 units. No
            // match gives 0.
            int back = Enumerable.Range(i, last - i).LastOrDefault(j => j - i > nearness / 2 && Vector2.Distance(way[i], way[j]) < nearness);
            // Cuts out what lies between the two points and keeps both: from 4 to 12 it drops
            // seven. The Max turns the 0 of a failed search into removing nothing.
            way.RemoveRange(i + 1, Math.Max(0, back - i - 1));
        }

        for (int round = 0; round < 4; round++)
        {
            // Smooths the corners left by the cuts, weighting each point twice against its
            // neighbours; the end points stand in for their missing neighbour. ToList finishes the
            // round before way is replaced, so every average reads the old places.
            way = way.Select((place, i) => (way[Math.Max(0, i - 1)] + 2 * place + way[Math.Min(i + 1, way.Count - 1)]) / 4).ToList();
        }

        return Poly(way);
    }

    /// <summary>Land with shallows, a beach and lines of surf round it.</summary>
    public static void Island(this Easel e, Shape coast, Ink land, Rgb shallows)
    {
        // Goes from the widest band to the narrowest, and the land then covers whatever falls
        // inside the coast.
        e.Fill(coast.Edge(80), shallows, Faint(0.85f, 18));
        e.Fill(coast.Edge(38), shallows.Pale(0.7f), Faint(0.4f));
        e.Fill(coast.Edge(16), 0xFFFCF0, Faint(0.7f));
        e.Fill(coast, land, Plank.Lifted(5), () => e.Fill(coast.Edge(26), 0xF4DC9C, Faint(1, 4)));
        e.Fill(coast.Edge(1.8f), 0x5A3C24);
    }

    public static void Wavelet(this Easel e, Rgb colour) => e.Fill(Outline("M-18 0q6 0 9-7q4 8 9 7q6 0 9-7q4 8 9 7").Edge(1.8f), colour);

    /// <summary>A rose of the winds, 100 units in radius.</summary>
    public static void CompassRose(this Easel e)
    {
        e.Fill(Circle(0, 0, 76), Palette.Cream, Paper);
        e.Around(32, i => e.Fill(Sector(66, 76, 0, 11.25f), i % 2 == 0 ? 0x28406C : Palette.Brass));
        // Short rays come first so that the four long ones end on top. Each ray is a light half
        // and a coloured half, which makes it look folded.
        foreach (var (count, reach, colour) in (ReadOnlySpan<(int, float, Rgb)>)[(16, 60, 0x2C8C84), (8, 78, 0x28406C), (4, 104, 0xC43028)])
        {
            e.Around(count, _ =>
            {
                e.Fill(Poly(0, 0, -reach * 0.15f, -reach * 0.17f, 0, -reach), 0xF4CC68, Flat.Lifted(1.5f));
                e.Fill(Poly(0, 0, reach * 0.15f, -reach * 0.17f, 0, -reach), colour);
            });
        }

        e.Ball(0, 0, 8, Palette.Brass, Metal);
    }

    public static void Palm(this Easel e)
    {
        // Drawn once and kept, so the crown sits where the trunk ends.
        float lean = e.Spread(20);
        e.Shade(Oval(12, 0, 26, 5), 0.4f, 3);
        e.Fill(Taper([9, 5], 0, 0, lean * 0.2f, -36, lean, -70), Ink.Stripes(3, 0, 0x9A6A3C, 0x6E4828), Soft.Lifted(0));
        using var crown = e.At(lean, -70, 0.48f);
        e.Around(8, _ => e.Frond(e.Pick(Palette.Greens), 26, 10), 0.5f);
    }

    /// <summary>A sea serpent about 300 units long, with its waterline through the origin.</summary>
    public static void Serpent(this Easel e, Rgb colour)
    {
        // Each row is one arch above the water, and the gaps between them read as the parts under
        // the surface. The first is the tail.
        float[][] coils = [[-150, 0, -160, -30, -186, -44], [-112, 0, -100, -40, -70, -40, -56, 0], [-14, 0, 0, -54, 34, -54, 48, 0],
            [96, 0, 110, -50, 96, -96, 122, -124]];
        foreach (var xy in coils)
        {
            // The spines come before their coil, which then covers their roots.
            foreach (var (place, degrees, _) in Curve(xy).Walk(13))
            {
                e.Fill(Leaf(27, 14).Moved(place.X, place.Y, 1, degrees - 100), 0xF0A030);
            }

            // Compares the arrays by reference, so only the first coil thins out to a point.
            e.Fill(Taper(xy == coils[0] ? [20, 0] : [26, 26], xy), ((Ink)colour).Dotted(colour.Pale(0.4f), 7, 2), Soft);
            e.Fill(Oval(xy[0], 2, 22, 4), 0xFFFFFF, Faint(0.9f));
        }

        e.Fill(Blob(102, -128, 124, -144, 150, -132, 176, -124, 172, -108, 126, -104), colour, Soft);
        e.Fill(Line(1.6f, 172, -115, 150, -113, 138, -118), Palette.Soot);
        e.Eye(134, -130, 4.6f, 0xFCE060);
    }
}
