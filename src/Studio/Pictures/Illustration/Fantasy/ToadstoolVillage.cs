/*
 * Paints a moonlit wood with five toadstool houses, strings of lanterns, ferns and fireflies. Draw
 * calls Wood for the background, lays ground and path, and places House five times. Illuminate
 * then dims the scene and lights the large houses; the lanterns, blue toadstools and fireflies
 * follow afterwards so that they keep their full glow, and Bloom ends the picture. House draws
 * around its doorstep at the origin, with y negative upwards.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Houses in toadstools, their windows lit, deep in a moonlit wood.</summary>
internal sealed class ToadstoolVillage : Illustrated
{
    public override string Name => "fantasy_6";

    public override string Title => "Toadstool village";

    public override bool IsCover => true;

    protected override void Draw(Easel e)
    {
        Wood(e);
        var ground = Ridge(-60, 690, 300, 660, 750, 690, 1200, 650, 1560, 690);
        e.Fill(ground, Ink.Down(650, 1080, 0x287878, 0x388850, 0x184838).Mottled(0.3f, 60));
        e.Grass(ground, 14);
        // The path begins at y 800, just above the main house's doorstep at 810, and the house
        // painted later covers its upper end.
        e.Fill(Outline("M690 800C680 900 520 940 540 1100H960C900 960 820 900 810 800z"), Houses.Stonework(0xC8A888, 30), Sunk(4));
        // The two small houses come first because they stand furthest back; the larger ones may
        // then overlap them.
        foreach (var (x, y, scale, cap) in (ReadOnlySpan<(float, float, float, Rgb)>)
            [(470, 700, 0.5f, 0x38A8D0), (1040, 695, 0.55f, 0xE868A8), (750, 810, 1.28f, 0xE03028), (250, 890, 0.98f, 0xF09020),
            (1250, 900, 1.02f, 0x9048D0)])
        {
            // Houses lean away from the middle by one degree per 140 units: about -3.6 at x 250
            // and none at 750.
            using (e.At(x, y, scale, (x - 750) / 140))
            {
                House(e, cap);
            }
        }

        // The first colour dims the whole scene and leaves it slightly blue. The three lights add
        // red and green but no blue, a warm glow on the three large houses; if one of those moves,
        // its light must move too.
        e.Illuminate(new Rgb(0.78f, 0.8f, 0.98f), (750, 760, 300, new Rgb(0.4f, 0.26f, 0)), (250, 820, 190, new Rgb(0.35f, 0.22f, 0)),
            (1250, 820, 190, new Rgb(0.35f, 0.22f, 0)));
        // The middle point lies lower than both ends, so the string sags.
        Lanterns(e, Curve(370, 640, 500, 690, 640, 560));
        Lanterns(e, Curve(860, 560, 1000, 690, 1130, 640));
        e.Plant(Box(-20, 1020, 420, 100) + Box(1120, 1020, 400, 100), 46, 2, () => e.Frond(e.Pick<Rgb>([0x288868, 0x40A058, 0x207878])), 50);
        e.Plant(Oval(490, 900, 80, 60) + Oval(1000, 910, 90, 60), 36, 0.7f, () => e.StemFlower(e.Pick(Palette.Blossoms)), 14);
        e.Plant(Oval(420, 1040, 130, 40) + Oval(1060, 1040, 130, 40), 62, 0.85f, () =>
        {
            e.Glow(0, -66, 130, 0x30D8F0, 0.6f);
            e.Toadstool(0x38D0F0);
        }, 16);
        // The oval cut out of the area keeps fireflies from being placed over the main house.
        e.Strew(Box(0, 160, 1500, 860) - Oval(750, 560, 300, 330), 125, 1, () =>
        {
            e.Glow(0, 0, 26, 0xE0F860, 0.9f);
            e.Dot(0, 0, 2.6f, 0xFFFFD0);
        });
        e.Bloom(0.5f, 12, 0.82f);
    }

    private static void Wood(Easel e)
    {
        e.Fill(Sheet, Ink.Around(480, 150, 1100, 0x78B8E8, 0x3058B0, 0x282870));
        e.Starfield(Sheet, 22);
        // Haze closes each pass, so the far layer is veiled twice, by 0.36 and 0.12, and the near
        // one only by 0.12. Near trunks are also thicker, 66 against 26, and stand twice as far
        // apart.
        for (int layer = 0; layer < 2; layer++)
        {
            for (float x = layer * 70; x < 1520; x += e.Between(110, 190) * (1 + layer))
            {
                e.Trunk(x, 720, 26 + layer * 40, Woods.Bark(0x384070));
            }

            // Ferns planted between y 660 and 730 hide the feet of the trunks at 720.
            e.Plant(Box(0, 660, 1500, 70), 50, 2.2f, () => e.Frond(0x287890), 40);
            e.Haze(0x3060B0, 0.36f - layer * 0.24f);
        }

        e.Trunk(20, 800, 170, Woods.Bark(0x584868));
        e.Trunk(1490, 800, 180, Woods.Bark(0x584868));
        e.Sunbeams(420, -160, 1000, 0xC8E8FF, 0.4f);
        e.Bough([40, 26, 4], 1480, 330, 1330, 320, 1160, 270);
        // The owl sits on the upper side of the bough, which passes (1330, 320), so the two have
        // to move together.
        using (e.At(1310, 304, 1))
        {
            e.Owl(0xB08860);
        }

        e.Strew(Oval(60, 0, 380, 190) + Oval(1440, -20, 420, 130) + Box(0, -30, 1500, 50), 34, 0.85f, () =>
            e.VeinedLeaf(e.Vary(e.Pick<Rgb>([0x207070, 0x288868, 0x285888]), 0.2f)));
    }

    private static void House(Easel e, Rgb cap)
    {
        Rgb timber = 0x6A4028;
        e.Shade(Oval(10, 0, 170, 24), 0.8f, 9);
        e.Glow(0, 10, 200, Palette.Candlelight, 0.5f);
        e.Fill(Turned(104, 0, 126, 50, 112, 160, 80, 300), Ink.Down(-300, -100, 0xA88878, 0xF0D8B0).Streaked(0.14f, 4, 70), Soft with { Depth = 1 });
        e.Fill(Arch(-40, -126, 80, 126), Ink.Stripes(16, 90, cap.Dark(0.35f), cap.Dark(0.5f)).Streaked(0.2f, 2, 30), Sunk(6));
        // Stones 20 wide are centred on an arch 48 from the middle, while the door's edge is at
        // 40. They overlap the door by 2 and hide its edge.
        foreach (var (place, degrees, _) in Outline("M-48 0V-86a48 48 0 0 1 96 0V0").Walk(21))
        {
            e.Fill(Box(-10, -10, 20, 20, 5).Moved(place.X, place.Y, 1, degrees), e.Vary(0xA89890), Plank.Lifted(3));
        }

        e.Ball(24, -54, 5, Palette.Brass);
        // The first window is set in the door; the others come in mirrored pairs on the stem.
        foreach (var (x, y, radius) in (ReadOnlySpan<(float, float, float)>)
            [(0, -90, 15), (-50, -186, 25), (50, -186, 25), (-88, -84, 17), (88, -84, 17)])
        {
            Window(x, y, radius);
        }

        // The chimney goes on before the cap, which then covers its foot.
        e.Fill(Box(96, -470, 36, 90), Houses.Stonework(0xB88870, 13), Plank.Lifted(0));
        // The gills fan out from (0, -300), and multiplying y by 5 suits their angles to the flat
        // oval. A full turn would hold 60 of them; the cap painted next leaves only the lower part
        // in view.
        e.Fill(Oval(0, -276, 205, 36), new Ink(p => ((Rgb)0xE8B888).Tone(0.22f * Sin(Atan2(p.X, (p.Y + 300) * 5) * 60) - 0.1f)), Flat.Lifted(12));
        e.Fill(Outline("M-220-280C-200-400-90-480 0-480S200-400 220-280Q0-312-220-280z"), Ink.Down(-480, -280, cap.Dark(0.1f), cap, cap.Tone(0.25f)),
            Glossy with { Gloss = 0.25f, Lift = 6 }, () =>
        {
            // Spots are packed into a box wider than the dome, so they are drawn in the cap's
            // callback, which trims those that cross its edge.
            foreach (var (place, radius) in e.Pack(Box(-220, -480, 440, 190), 36, 15, 200))
            {
                e.Fill(Oval(place.X, place.Y, radius * 0.66f, radius * 0.5f), Palette.Cream, Cushion with { Rounding = 3, Lift = 3 });
            }
        });
        // This window sits on the cap, so it has to come after it, unlike those on the stem.
        Window(-10, -370, 28);
        foreach (float x in (float[])[-104, 104])
        {
            e.FlowerBed(Oval(x, -4, 44, 18), 32, Palette.Blossoms);
        }

        // Glow and frame scale with the radius: 25 gives a glow of 85 and a frame of 5.5.
        void Window(float x, float y, float radius)
        {
            e.Glow(x, y, radius * 3.4f, Palette.Candlelight, 0.6f);
            e.Casement(Circle(x, y, radius), (Rgb)0xFFC848 * 1.35f, timber, radius * 0.22f);
        }
    }

    private static void Lanterns(Easel e, Shape along)
    {
        e.Fill(along.Edge(2), Palette.Soot);
        foreach (var (place, _, _) in along.Walk(42))
        {
            var colour = e.Pick(Palette.Bright);
            e.Glow(place.X, place.Y + 13, 50, colour.Pale(0.3f), 0.8f);
            // The lamp's centre hangs 13 below the string and its radius is 12, so it begins just
            // under it. The ink takes the same centre, or the bright spot would sit off the
            // middle.
            e.Ball(place.X, place.Y + 13, 12, Ink.Around(place.X, place.Y + 13, 13, 0xFFFCE0, colour.Pale(0.3f), colour), Flat);
        }
    }
}
