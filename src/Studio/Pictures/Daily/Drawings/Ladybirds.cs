/*
 * Fills the page with wet foliage and then sets ladybirds, daisies and small blossoms on it.
 * Fronds, leaves and drops are strewn in that order, and Pack supplies the circles that hold the
 * main subjects. Ladybird draws one insect around its origin, and the circle's frame scales and
 * turns it.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration.Daily;

/// <summary>Ladybirds among daisies and wet leaves.</summary>
internal sealed class Ladybirds() : DailyDrawing(38, "Ladybirds after the rain")
{
    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, 0x0C3028);
        e.Strew(Sheet, 120, 2.6f, () => e.Frond(e.Pick(Palette.Greens).Dark(0.3f), 22, 7));
        e.Strew(Sheet, 165, 3.1f, () => e.VeinedLeaf(e.Vary(e.Pick<Rgb>([.. Palette.Greens, 0xA8C838, 0x288888])), 58));
        // A drop takes a paler shade of the colour already beneath it, so drops must follow the
        // leaves.
        e.Strew(Sheet, 95, 1, () => e.Ball(0, 0, 12, e.ColourAt(Vector2.Zero).Pale(0.45f), Glossy with { Gloss = 1.3f, Lift = 3 }));
        foreach (var (index, (place, radius)) in e.Pack(Sheet, 150, 52, 1500).Index())
        {
            // Each circle becomes a local radius of 60, so a ladybird at 0.8, 80 long, fits within
            // its width of 120.
            using var spot = e.At(place, radius / 60, e.Spread(180));
            if (index % 5 is 0 or 3)
            {
                // Repeating a colour weights the choice: red fills three of five entries.
                e.Put(0, 0, 0.8f, () => Ladybird(e, e.Pick<Rgb>([0xE82018, 0xE82018, 0xE82018, 0xF87818, 0xF8C820])));
            }
            else if (index % 5 == 1)
            {
                e.Put(0, 0, 1.2f, () => e.Daisy(e.Pick<Rgb>([0xFFFFFF, 0xFFFFFF, 0xF9B8D4, 0xFFD838]), 17));
            }
            else if (radius < 90)
            {
                // Places 2 and 4 of each five come here; a circle of radius 90 or more stays bare
                // leaf.
                e.Around(3, _ => e.Put(0, -26, 0.44f, () => e.Blossom(0x68A8F8, 0xFFFFFF)));
            }
        }
    }

    /// <summary>A ladybird from above, 100 units long, heading up.</summary>
    private static void Ladybird(Easel e, Rgb colour)
    {
        e.BothSides(() =>
        {
            e.Fill(Line(4, 25, -20, 48, -34, 52, -50) + Line(4, 30, 4, 54, 2, 62, 14) + Line(4, 25, 24, 48, 36, 50, 54), Palette.Soot, Paper);
            e.Fill(Line(2, 6, -50, 12, -66, 22, -72) + Circle(22, -72, 3), Palette.Soot, Paper);
        });
        e.Ball(0, -34, 23, Palette.Soot, Glossy.Lifted(6), () => e.BothSides(() => e.Dot(13, -44, 6, Palette.Cream)));
        e.Ball(0, 6, 43, colour, Glossy.Lifted(10), () => e.BothSides(() =>
        {
            e.Dab(0, -40, 0, 50, 1.6f, Palette.Soot);
            // The spot at x 0 mirrors onto itself and the other three pair up, which makes seven.
            e.Fill(Circle(0, -28, 9) + Circle(27, -12, 7) + Circle(13, 8, 8) + Circle(26, 28, 6.5f), Palette.Soot);
        }));
    }
}
