/*
 * Builds a woodblock print of a few flat colours with a dark line cut round the forms. Draw stacks
 * it from the sky forwards, with swells and boats by turns, so each boat is partly hidden by the
 * water painted after it. Swell and GreatOne both gather foam from Clump into a single shape and
 * pass it to Foam, which colours it, marks it and has Cut draw one outline round the whole.
 * Painting clumps one by one would leave lines between them.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Fishing boats under a towering wave, cut in wood and printed in few colours.</summary>
internal sealed class GreatWave() : Drawing("japan_7", "Boats in the great wave")
{
    /// <summary>
    /// Used as values in this class, Line and Paper mean these colours, not the names that the
    /// static usings bring in.
    /// </summary>
    private static readonly Rgb Line = 0x1C2C50;
    private static readonly Rgb Deep = 0x24508C;
    private static readonly Rgb Middle = 0x4C88B8;
    private static readonly Rgb Pale = 0xA8CCD4;
    private static readonly Rgb Paper = 0xF4E8CC;

    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, Ink.Down(0, 640, 0xC8A880, 0xE8CCA0, 0xF6E6C4, 0xF0D0B0).Streaked(0.2f, 230, 3.2f));
        e.Fill(Circle(1130, 210, 92), ((Ink)0xD8503C).Streaked(0.08f, 150, 2.4f));
        // Each bar of cloud is filled and then cut with the same box, so later bars overlap the
        // outlines of earlier ones.
        foreach (var (x, y, length) in (ReadOnlySpan<(float, float, float)>)[(930, 250, 420), (1040, 278, 380), (1180, 150, 300), (620, 120, 260), (700, 142, 320), (1300, 330, 260), (900, 60, 300), (1010, 82, 380), (1240, 410, 240), (860, 386, 120), (1330, 60, 200)])
        {
            e.Fill(Box(x, y, length, 13, 7), Paper);
            Cut(e, Box(x, y, length, 13, 7), 1.6f);
        }

        Mountain(e);
        foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(1010, 330, 1), (1070, 300, 0.8f), (1120, 342, 0.9f), (960, 372, 0.7f)])
        {
            e.Put(x, y, size, () => e.Fill(Curve(-26, -4, -10, -13, 0, 0, 10, -13, 26, -4).Edge(3.4f), Line));
        }

        // The sea behind, then from wave to wave towards the eye, with the boats between them.
        Swell(e, Middle, 3, -60, 640, 260, 600, 620, 640, 960, 590, 1240, 560, 1560, 610);
        Boat(e, 1060, 640, 0.72f, 9, 0xC8543C);
        Swell(e, Deep, 9, -60, 700, 400, 760, 820, 700, 1120, 640, 1330, 690, 1560, 650);
        // Spray is scattered before the great wave, so the foam of the crest covers the drops that
        // fall behind it.
        foreach (var place in e.Scatter(Oval(810, 250, 190, 150), 24))
        {
            e.Dot(place, e.Between(2, 6), Paper);
        }

        GreatOne(e);
        Boat(e, 905, 838, 1.12f, -15, 0xD8A040);
        Swell(e, Middle, 21, -60, 900, 260, 960, 620, 880, 860, 850, 1120, 930, 1340, 850, 1560, 800);
        Boat(e, 1270, 900, 1, 13, 0x608C70);
        Swell(e, Deep, 33, -60, 1010, 300, 940, 560, 1000, 860, 1040, 1160, 980, 1560, 1010);
    }

    private static void Mountain(Easel e)
    {
        var cone = Outline("M640 640Q840 560 946 440Q970 422 992 428Q1014 420 1036 442Q1130 560 1360 640z");
        e.Fill(cone, ((Ink)0x5C7898).Streaked(0.12f, 150, 2.4f));
        // The snow repeats the summit points of the cone, from 946, 440 to 1036, 442. Change both
        // outlines together, or snow will stand off the peak.
        e.Fill(Outline("M880 512Q924 470 946 440Q970 422 992 428Q1014 420 1036 442Q1062 474 1104 512L1078 506L1062 536L1036 500L1014 552L990 504L966 546L944 502L920 530L908 504z"), 0xFCF6E8);
        Cut(e, cone, 3);
    }

    /// <summary>A wave that rises on the left, bends over, and ends in claws of foam.</summary>
    private static void GreatOne(Easel e)
    {
        var body = Outline("M-80 1100V420Q-20 190 200 130Q430 80 610 190Q760 290 742 430Q690 330 590 322Q470 330 430 450Q400 600 520 740Q640 850 820 880V1100z");
        e.Fill(body, ((Ink)Deep).Streaked(0.1f, 150, 2.4f), Flat, () =>
        {
            // Bands of lighter water follow its hollow.
            for (int band = 0; band < 15; band++)
            {
                // The distance of a band from the hollow, 0 to 476. The points move by different
                // shares of it, so the bands spread as they go: the first starts at 560, 330 and
                // the last at 203, about 178. Their widest part thins from 15 to 8.
                float out1 = band * 34;
                e.Fill(Taper([3, 15 - band * 0.5f, 11, 3], 560 - out1 * 0.75f, 330 - out1 * 0.32f, 420 - out1, 470 - out1 * 0.1f, 452 - out1 * 1.05f, 650 + out1 * 0.1f, 640 - out1 * 0.9f, 850 + out1 * 0.5f),
                    band % 3 == 0 ? Pale : Middle);
            }
        });
        Cut(e, body, 4.5f);
        // Starts the sum with a circle at the tip, near where both walks meet, so the outer and
        // inner foam join.
        var foam = Circle(744, 424, 22);
        foreach (var (place, degrees, share) in Curve(-60, 430, 20, 250, 200, 140, 420, 112, 600, 190, 712, 290, 744, 420).Walk(26))
        {
            // Foam on the back grows towards the tip: size 26 to 52 where share is 0, and 60 to 86
            // where it is 1.
            foam += Clump(e, place, degrees + 96 + e.Spread(26), 26 + 34 * share + e.Between(0, 26));
        }

        foreach (var (place, degrees, share) in Curve(744, 428, 690, 340, 590, 318, 500, 344).Walk(24))
        {
            // Walks from the tip back under the lip. Turning by -84 instead of 96 is half a circle
            // different, and the size shrinks by 20 along the way, so the claws thin out into the
            // hollow.
            foam += Clump(e, place, degrees - 84 + e.Spread(24), 42 - 20 * share + e.Between(0, 18));
        }

        Foam(e, foam, 4);
    }

    /// <summary>One mass of foam with a single outline, and a few marks of the knife within it.</summary>
    private static void Foam(Easel e, Shape foam, float outline)
    {
        // The marks are scattered with the foam's own shape and painted as its content; the
        // outline follows, so that no mark lies over it.
        e.Fill(foam, 0xFCF6E8, Flat, () =>
        {
            foreach (var place in e.Scatter(foam, 31))
            {
                e.Put(place.X, place.Y, e.Between(0.6f, 1.2f), e.Spread(180), () => e.Fill(Curve(-11, 4, -3, -5, 8, -3, 10, 5).Edge(2.4f), Pale));
            }
        });
        Cut(e, foam, outline);
    }

    /// <summary>A clump of foam with curling fingers.</summary>
    private static Shape Clump(Easel e, Vector2 root, float degrees, float size)
    {
        // Built around zero at a nominal size of 40 and moved into place only at the end, so the
        // random numbers here do not depend on where the clump goes.
        var shape = Circle(e.Spread(5), -4, e.Between(12, 20));
        // Counts down to 0 inclusive, while the fingers below stop at 1: a roll of n gives n + 2
        // bubbles and n + 1 fingers.
        for (int bubble = e.Roll(3) + 1; bubble >= 0; bubble--)
        {
            shape += Circle(e.Spread(19), e.Between(-6, 9), e.Between(7, 15));
        }

        // Fingers that reach out and curl over, each its own way.
        for (int finger = e.Roll(3) + 1; finger > 0; finger--)
        {
            // Two of the three choices are 1, so most fingers curl the same way but not all.
            float x = e.Spread(18), reach = e.Between(16, 40), hook = e.Pick([-1f, 1f, 1f]) * e.Between(7, 17);
            // The end lies lower than the point before it, which makes the curl. With x = 10,
            // reach = 30 and hook = 10 the finger goes through 10, -4 then 15, -21 then 22, -30
            // and ends at 30, -23.4, while its width tapers to 1.5.
            shape += Taper([e.Between(11, 17), 10, 6, 1.5f], x, -4, x * 1.5f, -reach * 0.7f, x * 1.5f + hook * 0.7f, -reach, x * 1.5f + hook * 1.5f, -reach * 0.78f);
        }

        // Size 40 leaves the clump as drawn, and 20 halves it.
        return shape.Moved(root.X, root.Y, size / 40, degrees);
    }

    /// <summary>
    /// The crest is a flat list of x and y in turn, so it needs an even count. The seed shifts the
    /// sway of the lines and the choice of foamy stretches, which keeps swells from looking alike.
    /// </summary>
    private static void Swell(Easel e, Rgb colour, int seed, params float[] crest)
    {
        var water = Ridge(crest);
        e.Fill(water, ((Ink)colour).Streaked(0.1f, 150, 2.4f), Flat, () =>
        {
            for (int row = 0; row < 7; row++)
            {
                // Copies the crest downwards: even entries are x and stay, odd ones are y and drop
                // by 26 plus 34 for each row, with a sway of up to 9. Row 2 therefore lies 85 to
                // 103 below the crest.
                float[] line = [.. crest.Select((value, i) => i % 2 == 0 ? value : value + 26 + row * 34 + 9 * Sin(i * 1.9f + row * 2 + seed))];
                e.Fill(Curve(line).Edge(row % 2 == 0 ? 8 : 4), row % 2 == 0 ? Pale.To(colour, 0.25f) : Line.To(colour, 0.45f));
            }
        });
        e.Fill(Curve(crest).Edge(4.5f), Line);
        // Stays null until a stretch is foamy, since a swell may have none and there is no empty
        // shape to begin with.
        Shape? foam = null;
        foreach (var (place, degrees, _) in Curve(crest).Walk(21))
        {
            // Foam in runs, thickest in their middle.
            float run = Noise(place.X / 120, seed * 3.7f);
            if (run > 0.02f)
            {
                // Turned 90 degrees from the crest's direction, so the fingers stand off the
                // water. A run of 0.5 gives a size of 22 to 30, and the size falls towards 9 as a
                // stretch ends.
                var clump = Clump(e, place + new Vector2(0, 6), degrees - 90 + e.Spread(16), 9 + 26 * run + e.Between(0, 8));
                foam = foam is null ? clump : foam + clump;
            }
        }

        if (foam is not null)
        {
            Foam(e, foam, 2.6f);
        }
    }

    private static void Boat(Easel e, float x, float y, float scale, float degrees, Rgb robe)
    {
        using var boat = e.At(x, y, scale, degrees);
        var hull = Outline("M-236-60Q-120 0 40-2Q170-6 262-92L252-66Q190 30 30 34Q-150 34-236-60z");
        // Rowers come before the hull, which then hides their laps and the part of the oars inside
        // the boat. Each one is finished before the next, so the next overlaps him cleanly.
        for (int rower = 0; rower < 6; rower++)
        {
            // Seats lie 48 apart from -120 to 120, and the last is raised by 5 where the hull
            // begins to climb.
            using var seat = e.At(-120 + rower * 48, -8 - (rower == 5 ? 5 : 0));
            var back = Blob(-20, 8, -22, -22, 2, -42, 22, -26, 20, 8);
            e.Fill(back, rower % 2 == 0 ? robe : (Rgb)0x385878);
            Cut(e, back, 2.4f);
            e.Fill(Circle(16, -46, 12), 0xECC49C);
            Cut(e, Circle(16, -46, 12), 2.2f);
            e.Fill(Outline("M4-48Q6-62 18-60Q28-56 28-48Q16-54 4-48z"), Line);
            e.Fill(Curve(8, -16, 34, -10, 52, 30, 66, 62).Edge(4), 0x8C6440);
        }

        e.Fill(hull, ((Ink)0xDCB47C).Streaked(0.14f, 90, 3));
        e.Fill(Curve(-214, -42, -110, 12, 40, 12, 172, 2, 246, -70).Edge(3), Line);
        Cut(e, hull, 3.6f);
    }

    /// <summary>The dark line that the knife leaves round a form.</summary>
    private static void Cut(Easel e, Shape form, float width) => e.Fill(form.Edge(width), Line);
}
