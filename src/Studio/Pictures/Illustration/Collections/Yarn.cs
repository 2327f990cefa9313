/*
 * Paints a wicker ground, heaps balls of wool on it, then lays two loose strands and two needles
 * on top. Each ball is drawn in a scaled and turned frame, where Band may wrap a paper label round
 * it before the frame closes. The strands and needles use sheet coordinates and come last, so they
 * lie across the heap.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Balls of wool heaped in a basket, with needles and loose ends.</summary>
internal sealed class Yarn : Illustrated
{
    private static readonly Rgb[] Dyes = [0xD6403A, 0xF08A34, 0xF2C040, 0x8CB84A, 0x2AA39A, 0x3F7CC4, 0x8A5CB5, 0xEE82A4, 0xF4E6CC,
        0xA82F58, 0x8FD0D8];

    public override string Name => "collections_4";

    public override string Title => "The knitting basket";

    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, 0x3A2414);
        for (int i = 0; i < 17 * 50; i++)
        {
            // Lays 50 rows of 17 canes, with odd rows shifted by half a cane. For example, i = 18
            // is column 1 of row 1, at x = 100 + 50 - 50 = 100 and y = 22. The canes are 24 high
            // at steps of 22, so the rows overlap.
            e.Fill(Oval(i % 17 * 100 + i / 17 % 2 * 50 - 50, i / 17 * 22, 50, 12), Ink.Wood(e.Vary(0xB9854A)), Soft);
        }

        e.Shade(Sheet, 0.3f, 0);
        int dye = 0;
        foreach (var (place, radius) in e.Pack(Sheet, 128, 42, 5000).AsEnumerable().Reverse())
        {
            // Steps of 4 through 11 dyes go 0, 4, 8, 1, 5 and so on, reaching each dye before any
            // repeats. That holds only while the number of dyes is odd.
            var colour = e.Vary(Dyes[dye++ * 4 % Dyes.Length], 0.06f).Tone(0.16f);
            using var placement = e.At(place, radius / 86, e.Spread(180));
            e.YarnBall(colour, e.Chance(0.45f) ? e.Pick(Dyes) : colour.Tone(0.08f), 4 + 420 / radius);
            if (e.Chance(0.1f))
            {
                Band(e, colour);
            }
        }

        // Both strands start and finish outside the sheet, so no cut end shows.
        e.Strand(Curve(-20, 820, 200, 700, 380, 790, 330, 890, 260, 800, 480, 660, 760, 800, 900, 1100), 11, 0xF4E6CC);
        e.Strand(Curve(1520, 250, 1300, 350, 1120, 240, 1180, 150, 1240, 250, 1000, 330, 820, 160, 850, -20), 11, 0xD6403A);
        Needle(e, 330, 230, -58);
        Needle(e, 290, 420, -78);
    }

    /// <summary>
    /// Intersecting with the circle rounds the label's ends to the ball. The slope rises with x to
    /// about 0.9 at the rim, which makes the flat strip seem to curve round the wool.
    /// </summary>
    private static void Band(Easel e, Rgb colour) =>
        e.Fill(Box(-110, -30, 220, 60) & Circle(0, 0, 103), ((Ink)0xEFDDB8).Gritty(0.04f),
            Paper with { Lift = 6, Slope = p => new Vector2(p.X / 115, 0) }, () =>
        {
            e.Stitch(Curve(-110, -22, 110, -22), colour, 8, 1.5f);
            e.Stitch(Curve(-110, 22, 110, 22), colour, 8, 1.5f);
            for (int i = -2; i <= 2; i++)
            {
                e.Fill(Heart(i == 0 ? 17 : 9).Moved(i * 36, 0), colour.Dark(0.25f));
            }
        });

    /// <summary>
    /// Places the needle by its head: the knob is at the origin and covers the shaft's blunt end,
    /// while the point lies 885 units away.
    /// </summary>
    private static void Needle(Easel e, float x, float y, float degrees)
    {
        using var place = e.At(x, y, 1, degrees);
        e.Fill(Outline("M-11 0V800Q-9 850 0 885Q9 850 11 800V0z"), Ink.Wood(0xE2B878, true), Glossy with { Lift = 20, Gloss = 0.4f });
        e.Ball(0, 0, 27, ((Ink)0xC42F35).Dotted(Palette.Cream, 15, 3.4f), Glossy.Lifted(18));
    }
}
