/*
 * Builds a ship at sea from glass panes laid back to front. One row of waves goes in before the
 * ship and two after it, which sets the hull down in the water. Draw opens a tilted frame for the
 * ship, and each mast opens a smaller one inside it, closed at the end of its loop pass. Sail and
 * Waves draw in whatever frame is current.
 */
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration.Daily;

/// <summary>A window of a galleon on rolling waves.</summary>
internal sealed class GlassGalleon() : DailyDrawing(26, "The galleon window")
{
    protected override void Draw(Easel e)
    {
        e.Pane(Sheet, Ink.Around(1250, 230, 1300, 0xFFE890, 0x90D8E0, 0x3888D8, 0x4840B0), 4, 52, 2.4f);
        e.Put(1250, 230, 1, () =>
        {
            e.Around(16, i => e.Pane(Leaf(i % 2 == 0 ? 190 : 150, 62), i % 2 == 0 ? 0xF87820 : 0xFCC030));
            e.Pane(Circle(0, 0, 80), 0xFFE860, 5, 50);
        });
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(200, 190), (1290, 560), (150, 520)])
        {
            // Only the shape is moved; the ink is given in page coordinates, so its range has to
            // carry y as well.
            e.Pane((Box(-120, -20, 240, 56, 28) + Circle(-40, -26, 48) + Circle(36, -20, 38)).Moved(x, y), Ink.Down(y - 60, y + 40, 0xFFFFF8, 0xE0C0E8), 4,
                44, 1.5f);
        }

        Waves(e, 730, 0x58D0C8);
        using (e.At(700, 850, 1, -4))
        {
            e.Pane(Line(14, 300, -130, 500, -230), 0x885020);
            e.Pane(Outline("M200-560L490-230Q370-270 290-200Q310-400 200-560z"), 0xFCD870, 5, 70);
            foreach (var (x, scale, colour) in (ReadOnlySpan<(float, float, Rgb)>)[(-250, 0.76f, 0x28A060), (190, 0.82f, 0x9040C0), (-30, 1, 0xE02830)])
            {
                using var mast = e.At(x, -60, scale);
                e.Pane(Box(-9, -700, 18, 700), 0x885020);
                e.Pane(Outline("M9-700Q70-720 140-680Q70-670 9-650z"), colour);
                Sail(e, Outline("M-85-630H90Q150-540 105-440Q0-480-95-440Q-55-540-85-630z"), colour);
                Sail(e, Outline("M-125-420H130Q215-280 150-120Q0-180-140-120Q-70-280-125-420z"), colour);
            }

            var hull = Outline("M-400-220H-230V-130Q0-80 230-140L380-180Q340-30 240 60H-290Q-380-50-400-220z");
            // The hull follows the masts so that it hides their feet at y -60.
            e.Pane(hull, Ink.Down(-200, 40, 0xE09838, 0xB05820, 0x783018), 5, 30, 4);
            for (int port = -4; port <= 4; port++)
            {
                e.Jewel(port * 68 - 10, -56 - port * port * 2.4f, 17, Palette.Bright[(port + 4) % 8]);
            }
        }

        Waves(e, 880, 0x28A0D8);
        Waves(e, 980, 0x2058C0);
        e.GlassBorder(0xC82838, 0xF8B830, 0x188878, 0xF8E8B8);
        e.Bloom(0.3f, 9);
    }

    private static void Sail(Easel e, Shape sail, Rgb colour)
    {
        // Nine strips 48 wide cover x from -192 to 240, which must span the widest sail.
        // Intersecting each with the sail trims it to the outline. An odd negative strip has
        // remainder -1, not 1, so the colour test compares with 0.
        for (int strip = -4; strip < 5; strip++)
        {
            e.Pane(sail & Box(strip * 48, -700, 48, 700), strip % 2 == 0 ? colour : 0xFFF4D8, 4.5f, 90);
        }
    }

    private static void Waves(Easel e, float y, Rgb colour)
    {
        // The start depends on y, which staggers the rows: 730 begins at -120, 880 at -140 and 980
        // at -40. Crests are 300 wide but only 190 apart, so neighbours overlap without gaps.
        for (float x = y % 170 - 170; x < 1600; x += 190)
        {
            using var crest = e.At(x, y);
            e.Pane(Outline("M-150 200V40Q-60 30-20-40Q30-100 90-50Q40-50 40 0Q60 60 150 40V200z"),
                Ink.Down(-60, 130, colour.Pale(0.4f), colour, colour.Dark(0.3f)), 4.5f, 34, 1.8f);
            e.Pane(Outline("M-50 0Q-10-80 40-76Q80-76 92-48Q50-60 30-44Q0-50-50 0z"), 0xF4FCFF, 4);
        }
    }
}
