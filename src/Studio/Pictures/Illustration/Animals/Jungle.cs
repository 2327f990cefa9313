/*
 * Frames a bright clearing with leaves and sets three birds on two boughs crossing it. Draw works
 * from far to near: tinted fronds, vines, sunbeams, a ring of Foliage, then boughs, birds and
 * flowers. Macaw and Toucan share a plan: tail feathers first, the body over their roots, then
 * wing, beak, eye and Claws. Their origin is the perch, with the bird above it in negative y, so
 * e.At must put that point on a bough.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Two macaws and a toucan among the leaves of a rainforest.</summary>
internal sealed class Jungle : Illustrated
{
    public override string Name => "animals_6";

    public override string Title => "Rainforest neighbours";

    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, Ink.Around(700, 330, 900, 0xF4F8B8, 0x68C8A0, 0x14605C));
        // Leaving out the oval keeps the far fronds from the middle, where the light falls.
        var rim = Sheet - Oval(740, 400, 330, 260);
        e.Strew(rim, 150, 3.2f, () => e.Frond(0x1C7C64, 30, 4));
        e.Retouch(Sheet, (p, under) => under.To(Rgb.Along(Vector2.Distance(p, new Vector2(700, 330)) / 800, 0xE8F8B8, 0x48B098, 0x0C4C50), 0.55f));
        for (float x = 160; x < 1400; x += 135)
        {
            e.Vine(Curve(x, -20, x + e.Spread(40), 250, x + e.Spread(50), e.Between(420, 900)), e.Pick(Palette.Greens).To(0x90D8A8, 0.35f), 38);
        }

        e.Sunbeams(500, -100, 1200, 0xFFFCC8, 0.5f);
        // The walk goes round the box's outline, partly off the sheet, and each plant is turned by
        // its direction to (750, 540), give or take 45 degrees.
        foreach (var (place, _, _) in Box(-30, -30, 1560, 1160, 200).Walk(78))
        {
            using (e.At(place, e.Between(2.2f, 3.3f), Degrees(new Vector2(750, 540) - place) + e.Spread(45)))
            {
                Foliage(e);
            }
        }

        e.Bough([70, 58, 44, 4], -40, 590, 300, 545, 620, 560, 900, 640);
        e.Vine(Curve(-20, 560, 150, 580, 480, 540, 560, 600, 530, 760), 0x8CC444, 58);
        e.Vine(Curve(760, 590, 880, 630, 960, 600), 0x8CC444, 58);
        e.Bough([74, 56, 36], 1540, 660, 1200, 730, 900, 800, 560, 930, 300, 1100);
        e.Vine(Curve(1540, 690, 1330, 680, 1180, 770, 960, 770, 760, 890), 0x6CB43C, 66);
        e.Vine(Curve(900, -20, 930, 130, 890, 280), 0x6CB43C, 60);
        // The perch (330, 530) lies just over the bough's point (300, 545); shift a bough and its
        // bird must move too.
        using (e.At(330, 530, 1.2f))
        {
            Macaw(e, 0xE42C24, 0xE42C24, 0xFAC420, 0x2068D0);
        }

        using (e.At(690, 555, -1.12f))
        {
            Macaw(e, 0x1C94DC, 0xFCBC1C, 0x28A8D8, 0x1850B0);
        }

        using (e.At(1230, 700, -1.25f))
        {
            Toucan(e);
        }

        foreach (var (x, y, colour) in (ReadOnlySpan<(float, float, Rgb)>)
            [(110, 760, 0xF0508C), (470, 960, 0xF8742C), (1020, 990, 0xE8304C), (1370, 930, 0xFAC030), (1380, 130, 0xF0508C), (110, 130, 0xF8842C),
            (1190, 1040, 0xF880B0), (330, 1030, 0xF9E8F0)])
        {
            using var place = e.At(x, y, e.Between(1.6f, 2.1f), e.Spread(180));
            e.Blossom(colour, 0x8C1030);
            e.Thread(Vector2.Zero, new Vector2(8, -30), 3, 0xFCE0A0);
            e.Strew(Circle(8, -30, 7), 4, 1, () => e.Ball(0, 0, 1.8f, 0xFCD020, Soft.Lifted(1)));
        }

        using (e.At(700, 950, 0.85f, 20))
        {
            e.Butterfly(0x1848D0, 0x38D8F8, 5);
        }
    }

    private static void Foliage(Easel e)
    {
        var green = e.Vary(e.Pick(Palette.Greens), 0.2f);
        switch (e.Roll(3))
        {
            case 0:
                e.Frond(green, 36, 4);
                break;
            case 1:
                e.VeinedLeaf(e.Chance(0.25f) ? 0xA83C5C : green, 40);
                break;
            default:
                // Four slits are cut in one half, then the half is mirrored, so both sides match.
                // They begin at x 9, leaving the leaf whole along its rib, and widen from 1 to 6
                // outwards; the first starts at y -22 and the last at -67.
                var half = Enumerable.Range(0, 4)
                    .Aggregate(Outline("M-1-14C40 14 62-50-1-100z"), (leaf, i) =>
                    leaf - Taper([1, 5, 6], 9, -22 - i * 15, 26, -22 - i * 19, 52, -20 - i * 27));
                e.Fill(half.Mirrored(), Ink.Across(-40, 40, green.Tone(0.25f), green.Dark(0.2f)), Enamel with { Gloss = 0.2f, Lift = 6 });
                e.Dab(Vector2.Zero, new Vector2(0, -94), 2.4f, 0.5f, green.Pale(0.45f));
                break;
        }
    }

    private static void Macaw(Easel e, Rgb coat, Rgb breast, Rgb band, Rgb flight)
    {
        // Feathers shorten from 400 to 184, so later ones leave the ends of earlier ones showing.
        // The fraction scatters the angles over 18 degrees without chance: 184, then about 195.1,
        // then 188.2. Feathers 1 and 4 take the flight colour.
        for (int i = 0; i < 7; i++)
        {
            using (e.At(-30, -40, 1, 184 + Fraction(i * 0.618f) * 18))
            {
                e.Feather(400 - i * 36, 30, e.Vary(i % 3 == 1 ? flight : coat), flight);
            }
        }

        var body = Blob(-46, -10, -62, -120, -36, -220, -22, -290, 24, -318, 70, -298, 76, -240, 72, -170, 58, -80, 16, -14);
        e.Fill(body, coat, Soft.Lifted(10), () =>
        {
            // Lower feathers are laid first, so the ones above overlap them like roof tiles. The
            // breast colour applies right of x 6 and below y -250.
            foreach (var place in e.Scatter(Box(-70, -310, 160, 310), 12).OrderByDescending(place => place.Y))
            {
                var colour = e.Vary(place.X > 6 && place.Y > -250 ? breast : coat, 0.08f);
                using (e.At(place, 1, 188))
                {
                    e.Fill(Petal(28, 18), Ink.Down(-28, 0, colour.Tone(0.12f), colour.Dark(0.15f)), Flat.Lifted(1.2f));
                }
            }
        });
        using (e.At(-22, -196, 2.5f, 9))
        {
            e.FoldedWing(flight, band, coat, 0x38A848);
        }

        e.Fill(Blob(28, -284, 58, -296, 76, -276, 70, -236, 46, -238), Ink.Stripes(3, 20, 0xFBF2E8, 0xFBF2E8, 0xD8B8B0), Paper.Lifted(1));
        e.Fill(Outline("M66-262H100Q100-228 76-224Q60-236 66-262z"), 0x2A2630, Glossy.Lifted(2));
        // Equal coat and breast select the pale upper beak, as with the first macaw; the second
        // gets a dark one. Passing equal colours therefore changes more than the plumage.
        e.Fill(Outline("M70-296C116-300 132-250 106-216Q106-250 66-256Q76-276 70-296z"),
            Ink.Down(-280, -216, coat == breast ? 0xF6E8D0 : 0x4A4652, coat == breast ? 0xE8D4B4 : 0x34303C, 0x2A2630), Glossy.Lifted(2));
        e.Eye(48, -276, 7, 0xF8E890, 0.55f);
        Claws(e, 0x6A6470);
    }

    private static void Toucan(Easel e)
    {
        for (int i = 0; i < 4; i++)
        {
            using (e.At(-44, -40, 1, 190 + i * 6))
            {
                e.Feather(190, 36, 0x2A2C40, 0x1C1C2C);
            }
        }

        var body = Blob(-62, -14, -84, -110, -50, -200, -30, -270, 20, -296, 62, -276, 66, -200, 70, -110, 22, -18);
        e.Fill(body, 0x282A3C, Soft.Lifted(10), () =>
        {
            // The yellow bib ends at -206 + 78 = -128 and the red under it at -114, so 14 units of
            // red show below.
            e.Fill(Oval(-20, -8, 50, 30) + Oval(46, -190, 60, 76), 0xE02C28, Faint(1, 2));
            e.Fill(Oval(48, -206, 58, 78), Ink.Down(-280, -130, 0xFFF090, 0xFCCC20), Faint(1, 2));
        });
        e.Fur(body, 13, _ => 192, 0.1f, 2);
        using (e.At(-34, -168, 1.9f, 16))
        {
            e.FoldedWing(0x242840, 0x2C3858, 0x2C3048, 0x405888);
        }

        e.Fill(Outline("M56-286C130-310 240-286 262-206Q230-222 200-216Q120-206 58-216Q48-250 56-286z"),
            Ink.Across(56, 262, 0xA8D838, 0x8CD040, 0xF8C828, 0xF87C20, 0xC81C38), Glossy with { Gloss = 0.5f }, () =>
        {
            e.Fill(Leaf(130, 30).Moved(62, -254, 1, 88), 0xF8801C, Faint(0.9f, 2));
            e.Fill(Leaf(100, 18).Moved(90, -226, 1, 90), 0x38B8D8, Faint(0.9f, 2));
            e.Fill(Line(2.5f, 52, -240, 160, -246, 220, -232, 262, -206) + Line(9, 56, -290, 52, -250, 58, -212), Palette.Soot);
        });
        e.Dot(26, -254, 16, 0x58C8E0);
        e.Eye(26, -254, 8.5f, 0x3A2418);
        Claws(e, 0x5C94C8);
    }

    /// <summary>
    /// The toes run from y -24 to 20, across the origin, which makes them grip the bough; the gaps
    /// of 12, 22 and 12 group them into two feet.
    /// </summary>
    private static void Claws(Easel e, Rgb colour)
    {
        foreach (float x in (float[])[-14, -2, 20, 32])
        {
            e.Fill(Line(10, x - 4, -24, x + 3, -2, x, 20), Ink.Stripes(3, 0, colour, colour.Dark(0.3f)), Soft.Lifted(3));
        }
    }
}
