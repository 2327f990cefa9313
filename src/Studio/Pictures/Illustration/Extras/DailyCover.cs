/*
 * Paints a gift wrapping: patterned paper, a ribbon with a bow, and a puzzle piece as label with a
 * question mark. Write calls the three steps in order of depth, each painting over the last on one
 * easel, and then shrinks and saves the result. Piece is the shape that the paper's pattern and
 * the label have in common.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>The wrapping that hides a daily picture until it is solved.</summary>
internal static class DailyCover
{
    private static readonly Rgb Satin = 0xFFB530;

    private static Shape Piece => Box(-50, -50, 100, 100, 12) + Circle(0, -63, 18) + Circle(63, 0, 18) - Circle(-37, 0, 17) - Circle(0, 37, 17);

    public static void Write()
    {
        var e = new Easel(3);
        Wrapping(e);
        Ribbon(e);
        Label(e);
        using var full = e.ToBitmap();
        // Three quarters of 1500 by 1080, so the proportions stay as drawn.
        using var cover = PictureFiles.Shrink(full, 1125, 810);
        Cutout.Save(cover, "DailyCover.webp");
    }

    private static void Wrapping(Easel e)
    {
        e.Fill(Sheet, Ink.Around(900, 600, 1100, 0x7A5BD6, 0x4B3AA8, 0x2F2A78).Mottled(0.05f, 200));
        foreach (var place in e.Scatter(Sheet, 170))
        {
            // Random size and turn vary the one outline, and the faint finish keeps it in the
            // background.
            e.Fill(Piece.Moved(place.X, place.Y, e.Between(0.5f, 0.75f), e.Between(0, 360)), 0xCDBEFF, Faint(0.22f));
        }

        foreach (var place in e.Scatter(Sheet, 130))
        {
            e.Sparkle(place.X, place.Y, e.Between(6, 18), 0xFFE9A8);
        }
    }

    private static void Ribbon(Easel e)
    {
        var band = Plank with { Lift = 9, Gloss = 0.3f };
        // Both bands run past the sheet on either side, so their ends and the shading there stay
        // out of sight.
        e.Fill(Box(-60, 215, 1620, 130), Ink.Across(0, 1500, Satin.Dark(0.12f), Satin.Pale(0.3f), Satin, Satin.Pale(0.2f), Satin.Dark(0.12f)), band);
        e.Fill(Box(265, -60, 130, 1200), Ink.Down(0, 1080, Satin.Dark(0.12f), Satin.Pale(0.3f), Satin, Satin.Dark(0.12f)), band);
        e.Fill(Line(7, 340, 290, 520, 430, 640, 410, 770, 470), Palette.Cream, Soft);
        // The bands have their middles at y 280 and x 330, so the bow sits on their crossing.
        // Tails come first, then loops, and the knot last to hide where the mirrored halves meet.
        using (e.At(330, 280, 1, -16))
        {
            e.BothSides(() =>
            {
                e.Fill(Poly(0, -10, 70, 10, 200, 250, 125, 225, 95, 295), Satin.Dark(0.08f), Cushion);
                e.Fill(Blob(10, -20, 130, -135, 245, -110, 250, 50, 150, 75, 10, 25), Satin, Glossy.Lifted(18));
                e.Fill(Blob(40, 0, 140, -52, 190, -28, 140, 12), Satin.Dark(0.45f), Sunk(8));
            });
            e.Fill(Box(-52, -56, 104, 112, 36), Satin, Glossy.Lifted(12));
        }
    }

    private static void Label(Easel e)
    {
        using (e.At(930, 665, 1, 8))
        {
            e.Fill(Piece.Moved(0, 0, 4.3f), Palette.Cream, Enamel with { Rounding = 9, Lift = 24, Gloss = 0.3f });
            // The mark is shifted towards the knobs, away from the sockets. Its dot ends near y
            // 73, clear of the lower socket that begins at 86.
            using (e.At(42, -62, 0.98f))
            {
                e.Fill(Outline("M-62-52C-62-128 68-128 68-54C68-8 2-8 2 46").Edge(44), 0x5B45BC, Soft with { Lift = 0, Depth = 0.4f });
                e.Ball(2, 112, 26, 0x5B45BC, Soft with { Lift = 0, Depth = 0.4f });
            }
        }
    }
}
