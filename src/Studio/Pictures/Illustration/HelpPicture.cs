/*
 * Paints a garden scene in three stages that must keep their order, since later paint covers
 * earlier: Sky, then Land, then Garden in the foreground. Draw runs them and sets the apple-red
 * tree, the cottage and its flower beds between the last two. Nearly everything is placed by a
 * using block on the easel, which moves the origin for the calls inside it and puts it back at the
 * closing brace.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>The picture of the tutorial: every one of its 24 pieces holds something of its own.</summary>
internal sealed class HelpPicture : Illustrated
{
    public override string Name => "Help_Image";

    public override string Title => "A fine morning";

    /// <summary>
    /// Sets the path here through PictureFiles, in place of what the base class would give.
    /// </summary>
    public override string File => PictureFiles.PathOf("Help_Image.jpg");

    protected override void Draw(Easel e)
    {
        Sky(e);
        Land(e);
        using (e.At(1330, 740, 5.6f))
        {
            e.Tree(0x58A23C, 1.7f, 0xE5352B);
        }

        // Comes after Land so that the house covers the upper end of the path, which starts at y =
        // 740.
        using (e.At(880, 745, 3.3f))
        {
            e.Cottage(0xFBEBC8, 0xD5532F, 0x2D86B8);
        }

        e.FlowerBed(Oval(720, 750, 70, 22), 30, Palette.Blossoms);
        e.FlowerBed(Oval(1010, 748, 110, 24), 30, Palette.Blossoms);
        Garden(e);
    }

    private static void Sky(Easel e)
    {
        e.Fill(Sheet, Ink.Down(0, 520, 0x3590DC, 0x84CBF0, 0xFFEFC8).Streaked(0.08f, 260, 40));
        // The beams, the glow and the disc below share the centre (150, 130) and have to be moved
        // together.
        e.Sunbeams(150, 130, 900, 0xFFF6CC, 0.5f);
        Rgb[] rainbow = [0xF0504A, 0xF89838, 0xFAE04C, 0x6CCB5C, 0x4C9CEB, 0x9468D8];
        foreach (var (band, colour) in rainbow.Index())
        {
            // Each band lies 17 further in but is 19 wide, so neighbours overlap by 2 and no sky
            // shows between them. The centre at y = 640 is below the far ridge, which later hides
            // the lower part of the rings.
            e.Fill(Ring(900, 640, 560 - band * 17, 19), colour, Faint(0.78f, 4));
        }

        e.Glow(150, 130, 330, 0xFFD870, 1);
        e.Fill(Circle(150, 130, 64), Ink.Around(150, 130, 64, 0xFFFFFA, 0xFFFDE6, 0xFFF2B0), Faint(1, 4));
        foreach (var (x, y, scale) in (ReadOnlySpan<(float, float, float)>)
            [(700, 120, 1), (1370, 150, 1.5f), (1080, 300, 0.9f), (110, 370, 1.5f), (780, 350, 1.2f)])
        {
            using (e.At(x, y, scale))
            {
                e.Cloud(0xFFFDF6, 0xB4C4E6);
            }
        }

        using (e.At(420, 170, 1.05f, -4))
        {
            e.Balloon(0xE23B3B, 0xFFF3DA, 0xF7B52C, 0xFFF3DA);
        }

        using (e.At(1130, 86, 0.45f, 4))
        {
            e.Balloon(0x7752B3, 0xFFD9E8);
        }
    }

    private static void Land(Easel e)
    {
        // The feet at y = 560 lie below the far ridge's line, which is at most 545, so the land
        // painted next covers them.
        foreach (var (x, scale) in (ReadOnlySpan<(float, float)>)[(1100, 2.2f), (560, 2.2f), (60, 1.7f), (310, 1.9f)])
        {
            using (e.At(x, 560, scale))
            {
                e.Mountain(0x8FA2D2);
            }
        }

        var far = Ridge(-60, 520, 200, 500, 480, 545, 800, 510, 1200, 540, 1560, 490);
        e.Fill(far, Ink.Down(490, 640, 0xB5D272, 0x74B258).Mottled(0.15f, 50));
        e.Plant(Box(-20, 525, 700, 45), 38, 0.6f, () => e.Fir(0x3F8C62));
        e.Plant(Box(1090, 560, 420, 50), 40, 0.5f, () => e.Tree(e.Pick(Palette.Greens), 5));
        e.Fill(Blob(-80, 600, 200, 580, 520, 596, 600, 660, 380, 760, -80, 770),
            Ink.Down(580, 760, 0xA5E0EE, 0x2F94CC).Streaked(0.3f, 50, 4), Sunk(4));
        // A sailing boat around its waterline: the shadow first, then the sails and the mast, and
        // the hull last because it has to cover the foot of the mast.
        using (e.At(150, 690))
        {
            e.Shade(Oval(4, 14, 58, 8), 0.4f, 3);
            e.Fill(Outline("M4-14V-140Q50-80 60-14z"), 0xFFFAEE, Soft.Lifted(0));
            e.Fill(Outline("M-2-14V-124Q-36-70-52-14z"), Ink.Stripes(14, 0, 0xE23B3B, 0xFFFAEE), Soft.Lifted(0));
            e.Dab(1, -146, 1, 0, 3, 0x6E4A30);
            e.Fill(Outline("M-60-8H64Q54 14 34 14H-40Q-54 10-60-8z"), 0xF2A52A, Glossy.Lifted(0));
        }

        var near = Ridge(-60, 780, 220, 760, 520, 670, 900, 620, 1250, 630, 1560, 590);
        e.Fill(near, Ink.Down(600, 1080, 0xA9D052, 0x6CB040, 0x3C8838).Mottled(0.2f, 80));
        e.Grass(near, 13);
        // The path widens from 68 by the house to 340 at the bottom, which makes it seem to come
        // nearer.
        e.Fill(Outline("M800 740C790 820 640 860 680 960S700 1060 660 1100H1000C980 980 830 950 830 880S880 800 868 740z"),
            Houses.Stonework(0xE6C898, 22), Sunk(4));
        using (e.At(610, 690, 2.4f))
        {
            e.Tree(0xF7A8C4, 2.2f);
        }
    }

    private static void Garden(Easel e)
    {
        // The rails are painted first so that the pickets stand in front of them.
        e.Fill(Box(1010, 820, 520, 14) + Box(1010, 880, 520, 14), 0xE9DFCC, Plank);
        // Eleven pickets, the last at x = 1490, each 28 wide with a gap of 18.
        for (float x = 1030; x < 1520; x += 46)
        {
            e.Fill(Poly(x, 930, x, 800, x + 14, 780, x + 28, 800, x + 28, 930), Ink.Wood(0xFBF3E2, true, x), Plank);
        }

        // Perches on the third picket, whose tip is at 1030 + 2 * 46 + 14 = 1136 and y = 780.
        // Moving the fence means moving the bird.
        using (e.At(1136, 782, -0.95f))
        {
            e.Songbird(Plumage.BlueTit);
        }

        e.Plant(Box(-20, 830, 660, 140), 46, 0.5f, () => e.StemFlower(e.Pick(Palette.Blossoms)), 12);
        e.Plant(Box(-10, 960, 190, 70), 34, 2.2f, () => e.Spire(e.Pick<Rgb>([0x7A55D0, 0xE0609C, 0x4F78E0])), 9);
        using (e.At(420, 985, 0.76f))
        {
            e.Fox();
        }

        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(1440, 800), (1320, 880)])
        {
            // The stem ends exactly at (x, y), where the flower head is then painted over it.
            e.Vine(Curve(x + 10, 1090, x + 14, y + 120, x, y), 0x4C9440, 80);
            using (e.At(x, y, 1.5f))
            {
                e.Daisy(0xFCC21E, 17, 0x6A3C1E, 21);
            }
        }

        // The beds follow the fence and the stems so that they hide the lower ends.
        e.FlowerBed(Oval(1260, 1060, 310, 100), 78, [0xE23B44, 0xF2628F, 0xF9A8C4, 0xFBF4E8]);
        e.FlowerBed(Oval(150, 1090, 480, 62), 70, [0xFBF4E8, 0xFFC93C, 0x6C9BEB, 0xF2763A]);
        using (e.At(640, 1040, 0.95f, -6))
        {
            e.Toadstool(0xDB3228);
        }

        // Butterflies come last, so nothing in the garden covers them.
        using (e.At(900, 930, 0.7f, 24))
        {
            e.Butterfly(0x2668D9, 0x5CD2F5, 1);
        }

        using (e.At(690, 820, 0.45f, -28))
        {
            e.Butterfly(0xF0701E, 0xFBB52C, 0);
        }
    }
}
