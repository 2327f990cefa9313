/*
 * Paints a sewing room from the wall forwards, with name and title handed to the base class. Draw
 * places the larger pieces and uses Put to run Machine and Dress around a local origin, so each is
 * drawn from its foot upwards in negative y. Reel serves both the wall shelves and the machine.
 * Machine comes after the table and the cloth after both, so that the cloth runs under the needle
 * and down over the table edge.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>An old sewing machine at work, between bolts of cloth, reels and a dress on its stand.</summary>
internal sealed class SewingRoom() : Drawing("interiors_7", "The sewing room")
{
    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, Ink.Stripes(34, 90, 0xF4E0C8, 0xC8DCC8).Dotted(0xE08890, 68, 9, 5));
        e.Floor(930, 0xB88048);
        // Even rows hold upright bolts, 44 wide at a spacing of 48; odd rows hold folded piles,
        // 148 wide at 165. Spacing and width have to change together or the goods collide.
        e.Shelves(SKRect.Create(10, 20, 370, 940), 5, 0xA86C3C, 0x386C70, (row, width) => e.Row(width, row % 2 == 0 ? 48 : 165, 1, _ =>
        {
            if (row % 2 == 0)
            {
                e.Fill(Box(-22, -150, 44, 150, 14), e.Print(e.Pick(Palette.Bright), 18), Soft);
            }
            else
            {
                // Five folds from the bottom up, each as high as the step of 27, so they touch;
                // the small random shift keeps the pile from looking like one block.
                for (int i = 1; i < 6; i++)
                {
                    e.Fill(Box(-74 + e.Spread(4), i * -27, 148, 27, 13), e.Glaze(e.Pick(Palette.Bright)), Soft);
                }
            }
        }));
        for (int row = 0; row < 3; row++)
        {
            // Shelves stand at 130, 255 and 380, with jars on the middle one and reels above and
            // below.
            e.WallShelf(420, 130 + row * 125, 680, 0xC89458, () => e.Row(680, row == 1 ? 85 : 52, 1, i =>
            {
                if (row == 1)
                {
                    e.Jar(Palette.Bright[i % 8]);
                }
                else
                {
                    // A width of 680 at 52 apart has room for about 13 reels, so i / 12 runs
                    // through the whole palette from 0 to 1. The lowest shelf runs the other way
                    // and is paler by 0.3.
                    Reel(e, Rgb.Along(row == 0 ? i / 12f : 1 - i / 12f, Palette.Bright).Pale(row * 0.15f));
                }
            }));
        }

        e.Put(1230, 130, 1.2f, () => e.Framed(6));
        e.Put(1410, 170, 1.1f, () => e.Framed(8));
        e.RagRug(860, 1025, 560, 62, 0xD9382F, 0xF8EDD4, 0x1E9E94, 0xF5C033);
        e.Fill(Box(440, 800, 40, 230) + Box(1050, 800, 40, 230), Ink.Wood(0x9C6034, true), Plank);
        e.Fill(Box(420, 780, 690, 80), 0x7C4824, Plank);
        e.Drawers(SKRect.Create(430, 785, 670, 72), 4, 1, () => 0xB87840);
        // Painted last of the table's parts, to cover the tops of the front and the drawers. The
        // machine's foot at 757 rests just inside it.
        e.Fill(Box(400, 755, 730, 30, 6), Ink.Wood(0xC88848), Plank.Lifted(10));
        e.Put(790, 757, 1.3f, () => Machine(e));
        // The cloth starts at 722 because that is where the presser foot ends: 757 - 27 * 1.3. If
        // the machine moves or changes size, this outline has to follow.
        e.Curtain(Outline("M500 722H720L735 770Q760 900 730 985Q620 950 490 990Q470 860 485 770z"), Prints.Links(44, 0xD83858, 0xFCD8B0), new Vector2(610, 500));
        e.Put(1300, 1040, 1, () => Dress(e));
        e.Put(920, 1030, 0.95f, () => e.SleepingCat(0x9CA0AC, 0x4C505E));
        // Goes from right to left, so each ball covers part of the one before it.
        foreach (var (x, colour) in (ReadOnlySpan<(float, Rgb)>)[(330, 0xF07F24), (210, 0x7752B3), (90, 0x1E9E94)])
        {
            e.Put(x, 1010, 0.56f, () => e.YarnBall(colour, colour.Pale(0.4f), 12));
        }

        e.Illuminate(new Rgb(0.94f, 0.9f, 0.88f), (700, 520, 600, new Rgb(0.18f, 0.16f, 0.08f)));
    }

    private static void Reel(Easel e, Rgb colour)
    {
        // The thread runs from -72 to -2 and the two wooden ends are painted over it, so it never
        // shows beyond them. The whole reel is 80 high and 46 wide, which the spacing on the
        // shelves relies on.
        e.Fill(Box(-18, -72, 36, 70), Ink.Stripes(1.6f, 4, colour, colour.Dark(0.25f)), Soft.Barrel(19));
        e.Fill(Box(-23, -9, 46, 9, 3) + Box(-23, -80, 46, 9, 3), 0xE0B878, Soft.Barrel(25));
    }

    /// <summary>
    /// Reel, needle bar and wheel come before the body so that it hides where they enter it; the
    /// thread comes last because it passes in front.
    /// </summary>
    private static void Machine(Easel e)
    {
        Rgb gold = 0xF0C860;
        e.Put(70, -212, 0.6f, () => Reel(e, 0xE02838));
        e.Fill(Box(-146, -90, 7, 66) + Box(-160, -34, 34, 7, 3) + Box(-130, -236, 7, 40), 0xD0D8E0, Metal);
        e.Fill(Box(150, -182, 40, 28) + Oval(180, -168, 15, 64), 0xC0C8D0, Metal.Lifted(9));
        // Arm, pillar and bed are joined into one shape, so a single gloss and shadow cover them,
        // and the gold ornament is painted as its content.
        e.Fill(Outline("M-172-196Q-172-214-150-214H-112Q-40-200 40-212H120Q156-212 156-170V-60Q158-30 176-20H56Q80-40 78-100Q76-140 30-142H-70Q-108-140-112-84H-172z") + Box(-200, -24, 400, 24, 8),
            0x184C58, Glossy with { Rounding = 14, Lift = 14 }, () =>
            {
                // Centred on the pillar, which spans about 78 to 156.
                e.Put(117, -92, 1, () => e.FolkRosette(32, [gold, 0xE85868, gold, Palette.Cream], Flat));
                e.Along(Curve(-100, -176, 0, -172, 130, -178), 20, _ => e.BothSides(() => e.Fill(Leaf(20, 8).Moved(0, 0, 1, 40) + Circle(17, 0, 2.4f), gold)));
                e.Along(Curve(-190, -12, 190, -12), 13, _ => e.Fill(Star(4, 6, 2.5f), gold));
            });
        e.Ball(-142, -150, 15, 0xD0D8E0, Metal);
        // Leads from the reel across the top and down to the needle. Its points are fixed, so they
        // must be changed along with the reel at 70, -212 and the needle near -143.
        e.Fill(Line(1.4f, 60, -240, -126, -234, -126, -234, -150, -150, -143, -40), 0xE02838);
    }

    private static void Dress(Easel e)
    {
        e.Fill(Turned(80, 0, 60, 14, 12, 34, 10, 200), Ink.Wood(0x7C4824, true), Glossy);
        e.Ball(0, -748, 20, 0x9C6034);
        e.Fill(Turned(60, 560, 96, 660, 84, 690, 28, 708, 24, 734), ((Ink)0xE8D0A8).Woven(), Soft.Lifted(14));
        // Shared by skirt and bodice, so that both look cut from the same cloth.
        var cotton = ((Ink)0x2C84C8).Dotted(0xFCD040, 23, 3).Dotted(0xFFFFFF, 46, 14, 5);
        // The lace follows the hem and is painted before the skirt, which hides its upper part.
        // Circles 34 across at steps of 22 overlap into a closed frill.
        e.Along(Curve(-172, -124, 0, -100, 172, -124), 22, _ => e.Fill(Circle(0, 0, 17), ((Ink)0xFFFFFF).Dotted(0xB8B0A8, 7, 1.6f), Paper));
        e.Curtain(Outline("M-56-500Q-150-380-180-134Q0-90 180-134Q150-380 56-500z"), cotton, new Vector2(0, -560));
        e.Fill(Outline("M-56-490Q-92-590-88-690H-54Q0-600 54-690H88Q92-590 56-490z"), cotton, Soft);
        // Covers the seam between the skirt, which begins at -500, and the bodice, which ends at
        // -490.
        e.Fill(Box(-62, -512, 124, 28, 6), 0xE03040, Cushion);
        // One loop and one ribbon end are drawn for both sides, and the knot painted next hides
        // where they meet.
        e.BothSides(() => e.Fill(Petal(58, 44).Moved(0, -498, 1, 80) + Taper([10, 26], 0, -498, 34, -400), 0xE03040, Soft));
        e.Ball(0, -498, 13, 0xE03040, Soft);
        var tape = Curve(-44, -540, -40, -680, 0, -716, 40, -680, 50, -570);
        e.Fill(tape.Edge(13), 0xFCD848, Paper);
        // Puts a mark every 7 units along the tape, in a frame that turns with it, so the marks
        // stay square to the edge; each runs from the middle to one side.
        e.Along(tape, 7, _ => e.Dab(-6, 0, 0, 0, 1, Palette.Soot));
    }
}
