/*
 * Paints a map of a coast, its river, fields, roads and castle, with a dragon above them. Draw
 * works from back to front: what is painted later covers what came before, so water and roads go
 * onto the land, then mountains, woods, sheep and buildings, and the frame last. Fields, Sea and
 * Dragon paint on the same easel, where a scope from e.At shifts the coordinates until it is
 * disposed. Sheep and Wing draw around their own origin, so their callers decide place and size.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>A painted map of a small kingdom, with its dragon on the wing.</summary>
internal sealed class Kingdom : Illustrated
{
    public override string Name => "fantasy_3";

    public override string Title => "The dragon’s kingdom";

    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, Ink.Wash(240, 0x14508C, 0x1C78B0, 0x2898B8).Streaked(0.15f, 30, 5));
        e.Plant(Sheet, 52, 0.9f, () => e.Wavelet(0xA8E0F0));
        // The points at -100 carry the land past the top and left edges, so no shoreline shows
        // there above y 560.
        var coast = Blob(-100, -100, 1200, -100, 1330, 120, 1400, 380, 1230, 540, 1260, 740, 1060, 880, 860, 850, 700, 960, 440, 900, 330, 720, 120,
            700, -100, 560).Ragged(50).Untangled(14);
        // River and lake are joined before the edge is roughened, so they share one bank. The
        // result is used again for the mouth and the water below; roughening it a second time
        // could give banks that don't match.
        var river = (Taper([6, 16, 24, 44], 520, 200, 480, 340, 560, 450, 520, 600, 600, 740, 566, 990) + Oval(520, 590, 84, 44)).Ragged(14);
        // The coast runs a little way up both banks of the river, which widens and mixes with the sea.
        var mouth = (river & Box(400, 850, 400, 200)) + Taper([30, 44, 120], 580, 880, 578, 920, 576, 990);
        e.Island(coast - mouth, Ink.Wash(130, 0x58A040, 0x88C050, 0xC0D468).Mottled(0.12f, 6), 0x58D8D0);
        Fields(e);
        // One ink serves both the river and its mouth, so the colours agree where the two meet
        // near y 880.
        var water = Ink.Down(850, 935, 0x38A8D8, 0x70D8DC).Streaked(0.3f, 14, 3);
        e.Fill(river & Box(0, 0, 1500, 880), water, Sunk(3));
        // The mouth starts at 879, one unit above the river's lower end, so no gap opens between
        // them. The river colour has full weight down to y 890 and falls to nothing at 965;
        // halfway, at 927.5, river and sea mix in equal parts.
        e.Retouch(mouth & Box(0, 879, 1500, 200), (p, under) => under.To(water.At(p), Step(965, 890, p.Y)), 1);
        // The roads start around the castle at (790, 570) and end in the villages planted further
        // down, as (1010, 800) does in the oval at (1020, 790). If a village moves, its road end
        // must follow.
        foreach (var road in (Shape[])[Curve(790, 560, 760, 660, 660, 716, 600, 724, 540, 758, 430, 770), Curve(770, 640, 900, 690, 1010, 800),
            Curve(860, 540, 1020, 500, 1160, 420, 1290, 380)])
        {
            e.Fill(road.Edge(13), ((Ink)0xF0D8A0).Gritty(0.12f), Sunk(1.5f));
        }

        // The bridge comes after river and roads because it has to cover both where they cross,
        // near (600, 735).
        e.Fill(Outline("M556 762Q596 716 640 738V716Q596 690 556 738z"), Houses.Stonework(0xD8C8B0, 6), Plank);
        e.Plant(Blob(-40, 110, 400, 90, 900, 100, 960, 220, 620, 270, 300, 250, -40, 300), 88, 1.35f, () =>
            e.Mountain(e.Vary(0x9890B8, 0.08f), 0.5f));
        e.Plant(Blob(-20, 330, 260, 300, 440, 340, 420, 480, 250, 470, -20, 520), 27, 0.62f, () => e.Fir(e.Vary(0x287850)));
        e.Plant(Blob(60, 540, 250, 510, 410, 540, 420, 680, 330, 660, 110, 640), 34, 0.56f, () => e.Tree(e.Pick(Palette.Autumn), 7));
        e.Plant(Oval(1130, 250, 150, 110) + Oval(700, 330, 110, 40), 34, 0.56f, () => e.Tree(e.Pick(Palette.Greens), 7));
        e.Plant(Oval(720, 840, 80, 60), 36, 0.5f, () => e.Tree(0xF8A8C8, 7));
        e.Plant(Oval(636, 400, 44, 90) + Oval(960, 330, 60, 40) + Oval(470, 690, 50, 34) + Oval(900, 800, 40, 20), 27, 1, () => Sheep(e));
        using (e.At(790, 570, 2.05f))
        {
            e.Castle(0xF4E4C8, 0x3060C0);
        }

        foreach (var village in (Shape[])[Oval(1020, 790, 110, 56), Oval(450, 800, 56, 60), Oval(1290, 390, 60, 56)])
        {
            e.Plant(village, 56, 0.44f, () => e.Cottage(0xFBEBC8, e.Pick<Rgb>([0xD5532F, 0xC03030, 0xE89030]), 0x2D86B8));
        }

        Sea(e);
        using (e.At(1130, 200, -1.15f, 8))
        {
            Dragon(e);
        }

        // Painted last so that the border covers whatever runs up to the edge of the sheet.
        e.Fill(Box(8, 8, 1484, 1064).Edge(26), Ink.Stripes(30, 45, 0xA82828, 0xF0D080), Plank);
    }

    private static void Fields(Easel e)
    {
        var farmland = Blob(900, 400, 1100, 380, 1200, 480, 1180, 690, 1000, 730, 840, 790, 660, 720, 640, 600, 900, 600);
        // The random value is multiplied by 6 to pick from this list, so that factor must change
        // with the number of crops.
        Rgb[] crops = [0xF0C840, 0xA8C848, 0xD89840, 0x9878D0, 0x68A840, 0xF0DC80];
        e.Fill(farmland, new Ink(p =>
        {
            var (_, luck, border, _) = Cell(new Vector2(p.X / 84, p.Y / 50));
            // One luck value settles both crop and furrows, so they stay the same across a field:
            // 0.5 gives index 3 and a direction of 450 degrees, a quarter turn past a full one.
            // The index holds only while luck is below 1. As border drops from 0.06 to 0.03 the
            // crop gives way to green, which separates the fields.
            return crops[(int)(luck * 6)].Tone(0.13f * Sin(Vector2.Dot(p, Heading(luck * 900)))).To(0x387030, Step(0.06f, 0.03f, border));
        }));
        // Bushes follow the outline of the farmland and hide where the crops stop.
        foreach (var (place, _, _) in farmland.Walk(10))
        {
            e.Foliage(place, e.Between(6, 10), 0x489040, 3);
        }
    }

    private static void Sheep(Easel e)
    {
        // Legs come first: they reach from -3 to 2 while the body ends at 0, so the body hides
        // their tops.
        e.Fill(Box(-5, -3, 2, 5) + Box(3, -3, 2, 5), Palette.Soot);
        e.Fill(Oval(0, -6, 9, 6), 0xFCF8EC, Soft.Lifted(2));
        e.Dot(e.Pick([-9, 9]), -7, 3, Palette.Soot);
    }

    private static void Sea(Easel e)
    {
        e.Island(Oval(1400, 690, 50, 32).Ragged(18), 0x88C050, 0x58D8D0);
        // The shift supplies the height, since 1400 is already the tower's x. At y 696 the foot
        // stands on the islet centred on (1400, 690).
        using (e.At(0, 696))
        {
            e.Tower(1400, 30, 80, 0xE8D8F0, 0x8838B0);
        }

        using (e.At(165, 900, 1.2f))
        {
            e.CompassRose();
        }

        using (e.At(1290, 1022, -0.9f))
        {
            e.Serpent(0x48B868);
        }

        using (e.At(880, 1030, 1.2f))
        {
            e.Ship(0xD83030);
        }

        using (e.At(400, 1035, -0.8f))
        {
            e.Ship(0xF0A820);
        }
    }

    /// <summary>
    /// Works from the far side to the near one: far wing, back plates, legs, body, head, near wing.
    /// In that order the body covers the roots of the plates and legs.
    /// </summary>
    private static void Dragon(Easel e)
    {
        Rgb red = 0xD82C28;
        var scales = ((Ink)red).Dotted(0xF06840, 8, 2.4f);
        // Runs from neck to tail tip and shapes both the body and the row of plates, so the plates
        // follow when a point moves.
        float[] spine = [130, -40, 96, -20, 60, 26, -10, 44, -90, 40, -160, 80, -220, 60, -236, 14];
        using (e.At(30, 10, -0.8f, 14))
        {
            Wing(e, red.Dark(0.3f));
        }

        foreach (var (place, degrees, share) in Curve(spine).Walk(17))
        {
            // Plates are longest, at 46, three tenths of the way along, and shrink to about 33 at
            // the neck and 15 at the tail.
            e.Fill(Leaf(46 - 44 * Abs(share - 0.3f), 17).Moved(place.X, place.Y, 1, degrees + 80), 0xF8B830);
        }

        foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(38, 40, 0.82f), (-50, 46, 1)])
        {
            // Disposed at the end of each pass, so the second leg isn't placed relative to the
            // first.
            using var leg = e.At(x, y, size);
            e.Fill(Taper([44, 36, 17, 13], -6, -6, 4, 24, -14, 50, 2, 70), red.Dark(0.12f), Soft.Lifted(12));
            foreach (int claw in (int[])[-1, 0, 1])
            {
                // Squaring claw treats both outer claws alike: their tips end at y 82 and the
                // middle one at 86, while x spreads to 1, 15 and 29.
                e.Fill(Taper([9, 7, 0], 2, 68, 10 + claw * 9, 76 + claw * claw * -3, 15 + claw * 14, 86 - claw * claw * 4), 0xF8E0B0, Soft.Lifted(3));
            }
        }

        e.Fill(Taper([26, 32, 60, 56, 30, 16, 5], spine) + Leaf(40, 30).Moved(-236, 22), scales, Soft.Lifted(22), () =>
            e.Fill(Line(20, 136, -22, 108, -4, 72, 46, -10, 72, -70, 62), Ink.Stripes(5, 80, 0xFCD880, 0xE0A850)));
        e.Fill(Taper([10, 0], 122, -58, 104, -78, 82, -84) + Taper([9, 0], 134, -60, 124, -84, 108, -98), Palette.Cream, Soft);
        e.Glow(270, -10, 120, 0xFF9020, 0.7f);
        e.Fill(Taper([4, 30, 50, 0], 186, -30, 240, -24, 290, -2, 350, 0).Ragged(12), Ink.Across(186, 350, 0xFFFCD0, 0xFFD030, 0xF86018));
        // The head goes over the roots of horns and flame, so that both seem to come out of it.
        e.Fill(Blob(108, -46, 128, -68, 156, -58, 190, -50, 194, -36, 160, -32, 184, -20, 168, -12, 124, -20), red, Soft);
        e.Eye(146, -50, 6, 0xFCE060, 0.4f);
        using (e.At(10, 26))
        {
            Wing(e, red);
        }
    }

    private static void Wing(Easel e, Rgb colour)
    {
        // The corners (-150, -160), (-166, -92) and (-134, -34) are also where the finger bones
        // painted next end, so both sets of points have to change together.
        e.Fill(Outline("M10 0L0-110L-150-160Q-120-124-166-92Q-116-80-134-34Q-84-44-56 6z"), Ink.Around(0, -110, 170, colour, 0xF88838, 0xFCC060),
            Soft with { Depth = 0.4f, Lift = 14 });
        // The shoulder grows out of the back.
        e.Fill(Taper([52, 30, 15, 8], -6, 14, 6, -12, 14, -60, 0, -110) + Taper([8, 1], 0, -110, -70, -146, -150, -160) + Taper([6, 1], 0, -110, -90, -110, -166, -92)
            + Taper([6, 1], 0, -110, -76, -78, -134, -34), colour, Soft.Lifted(2));
    }
}
