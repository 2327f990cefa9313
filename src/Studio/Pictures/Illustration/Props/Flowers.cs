/*
 * Draws flower heads round the origin and sets them on stems or in beds. The head methods paint
 * from the back layer to the front and finish at the middle, so the order of their loops is what
 * makes petals overlap properly. AnyBloom rolls for one of the four heads, and StemFlower and
 * FlowerBed call it after moving or scaling the easel, which is how heads 50 units in radius fit
 * smaller places. Random spreads in reach and colour keep repeated flowers from looking alike.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Blooms seen from the front, 50 units in radius, and flowers on stems about 100 units high.</summary>
internal static class Flowers
{
    private static readonly Finish Silky = Soft with { Depth = 0.5f, Lift = 3 };

    public static void Daisy(this Easel e, Rgb colour, int petals = 15, int heart = 0xF2AE1F, float heartRadius = 13)
    {
        // The layer turned by half a petal goes first and a little darker, so it shows through the
        // gaps of the one laid over it.
        foreach (float offset in (float[])[0.5f, 0])
        {
            var ink = Ink.Around(0, 0, 50, colour.Dark(0.5f), colour.Tone(-offset * 0.2f), colour.Pale(0.15f));
            e.Around(petals, _ => e.Fill(Petal(e.Between(44, 52), 190f / petals).Moved(0, 0, 1, e.Spread(4)), ink, Silky.Lifted(2)), offset);
        }

        e.Ball(0, 0, heartRadius, heart, Soft.Lifted(2), () =>
        {
            for (int seed = 0; seed < 70; seed++)
            {
                // Turning 137.5 degrees per seed avoids visible spokes, and the square root keeps
                // the seeds evenly dense: seed 35 of 70 lies at 0.71 of the radius, with half the
                // area inside it.
                e.Dot(Heading(seed * 137.5f) * Sqrt(seed / 70f) * heartRadius, heartRadius / 15, ((Rgb)heart).Tone(seed % 3 == 0 ? 0.4f : -0.35f));
            }
        });
    }

    public static void Blossom(this Easel e, Rgb colour, Rgb throat, int petals = 5)
    {
        // The noise depends on the angle alone, so its streaks run from the throat to the petal
        // tips.
        var ink = new Ink(p => Rgb.Along(p.Length() / 50, throat, colour, colour.Pale(0.3f)).Tone(0.07f * Noise(Degrees(p) / 2.5f, 0)));
        e.Around(petals, _ => e.Fill(Petal(e.Between(46, 52), 240f / petals), ink, Silky));
        e.Around(11, _ =>
        {
            float reach = e.Between(9, 17);
            e.Dab(0, 0, 0, -reach, 1, throat.Dark(0.4f));
            e.Dot(0, -reach, 2, 0xFFD548);
        });
        e.Ball(0, 0, 5, 0xD9C340, Silky);
    }

    public static void Rose(this Easel e, Rgb colour)
    {
        for (int i = 0; i < 20; i++)
        {
            // Reach shrinks from 52 to 8.3 at the last of the 20 petals. It would drop below zero
            // from i = 23, so a longer loop needs a smaller step.
            float reach = 52 - i * 2.3f;
            using (e.At(0, 0, 1, i * 137.5f))
            {
                e.Fill(Oval(0, -reach * 0.5f, reach * 0.66f, reach * 0.5f),
                    Ink.Around(0, 0, reach, colour.Dark(0.7f), colour.Dark(0.2f), colour.Pale(0.25f)), Silky with { Depth = 0.3f });
            }
        }
    }

    /// <summary>Rings of pointed petals: a dahlia, a water lily or a houseleek.</summary>
    public static void Rosette(this Easel e, Rgb tip, Rgb root, int petals = 12, int rings = 4)
    {
        for (int ring = 0; ring < rings; ring++)
        {
            // Four rings give reaches of 54, 44, 34 and 24. Each ring also has one petal fewer
            // than the last, so petals must be larger than rings - 1.
            float reach = 54 - 40f * ring / rings;
            var ink = Ink.Around(0, 0, reach, root.Dark(0.2f), root, tip);
            e.Around(petals - ring, _ => e.Fill(Leaf(reach * e.Between(0.94f, 1.04f), reach * 5 / petals), ink, Silky), ring * 0.5f);
        }

        e.Ball(0, 0, 6, 0xF5C033, Silky);
    }

    public static void AnyBloom(this Easel e, Rgb colour)
    {
        switch (e.Roll(4))
        {
            case 0:
                e.Daisy(colour);
                break;
            case 1:
                e.Blossom(colour, colour.Dark(0.6f));
                break;
            case 2:
                e.Rose(colour);
                break;
            default:
                e.Rosette(colour.Pale(0.3f), colour);
                break;
        }
    }

    /// <summary>A lupin or a stalk of lavender.</summary>
    public static void Spire(this Easel e, Rgb colour)
    {
        e.Dab(0, 0, 0, -90, 1.8f, 0x4C8A3C);
        for (float y = -34; y > -102; y -= 1.1f)
        {
            // Runs from 1 at the lowest floret to 0 near the tip, making the spike narrower, finer
            // and paler as it rises.
            float share = (y + 102) / 68;
            var place = new Vector2(e.Spread(1.5f + 9 * share), y);
            e.Thread(place, place + new Vector2(place.X * 0.2f, -1.5f), 2.5f + 3 * share, e.Vary(colour.Pale(0.45f * (1 - share))));
        }
    }

    public static void StemFlower(this Easel e, Rgb colour)
    {
        float lean = e.Spread(16);
        e.Fill(Line(2.6f, 0, 0, lean * 0.3f, -40, lean, -80), 0x4C8A3C);
        e.BothSides(() =>
        {
            using (e.At(0, -e.Between(4, 24), 0.38f, e.Between(30, 60)))
            {
                e.VeinedLeaf(e.Pick(Palette.Greens), 36);
            }
        });
        // The head sits where the stem ends, so both use the same lean. At 0.42 its radius is
        // about 21, which brings the flower to about 100 high.
        using (e.At(lean, -80, 0.42f, lean, e.Between(0.75f, 1)))
        {
            e.AnyBloom(colour);
        }
    }

    /// <summary>A mound of leaves with blooms on it.</summary>
    public static void FlowerBed(this Easel e, Shape within, float size, IReadOnlyList<Rgb> colours)
    {
        e.Strew(within, size * 0.42f, size / 100, () => e.VeinedLeaf(e.Vary(e.Pick(Palette.Greens)), 46, 10));
        e.Strew(within, size * 0.85f, size / 115, () => e.AnyBloom(e.Vary(e.Pick(colours), 0.05f)));
    }
}
