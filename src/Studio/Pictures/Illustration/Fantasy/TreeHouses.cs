/*
 * Builds a tree village from back to front: tinted countryside, dark foliage, trunk and boughs,
 * nearer foliage, then bridges, ladder, swing and huts. Draw fixes the positions, and they depend
 * on one another, because bridges, ladder and swing end where the hut platforms will cover them.
 * Crown, Bridge and Hut paint the repeated parts. Sparkles and the bloom come last and so act on
 * the finished scene.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Little lit houses, stairs and rope bridges in the boughs of one great tree.</summary>
internal sealed class TreeHouses() : Drawing("fantasy_8", "The village in the oak")
{
    protected override void Draw(Easel e)
    {
        e.Countryside(700);
        // The tint runs before any of the tree is painted, so it colours only the countryside.
        e.Retouch(Sheet, (p, under) => under * Rgb.Along(p.Y / 900, 0xE0D0FF, 0xFFE0C8, 0xFFF0C0));
        Crown(e, Oval(750, 150, 800, 270) + Oval(90, 380, 190, 130) + Oval(1420, 400, 170, 130), -0.25f);
        // The widths are spread along the path and need not match its points: the trunk has six
        // widths for five points.
        var tree = Taper([470, 230, 200, 170, 110, 50], 750, 1130, 760, 820, 730, 560, 760, 300, 740, 20)
            + Taper([130, 80, 36], 720, 760, 480, 690, 260, 680, 60, 560) + Taper([130, 80, 36], 780, 730, 1020, 690, 1260, 660, 1460, 540)
            + Taper([100, 60, 24], 740, 460, 520, 370, 330, 340, 170, 200) + Taper([100, 60, 24], 760, 440, 980, 360, 1170, 330, 1340, 180)
            + Taper([110, 10], 660, 960, 540, 1040, 400, 1070) + Taper([110, 10], 840, 960, 960, 1040, 1100, 1070);
        e.Fill(tree, Woods.Bark(0x8C5C34), Soft.Lifted(0).Rough(0.3f, 14));
        Crown(e, Box(-20, -30, 1540, 90) + Oval(20, 150, 150, 110) + Oval(1490, 150, 150, 110), 0.1f);
        Crown(e, Oval(160, 190, 80, 50) + Oval(1350, 170, 80, 50) + Oval(1480, 520, 70, 60) + Oval(10, 530, 70, 60), 0.05f);
        // Bridge ends tuck 4 to 15 units under the platforms painted later. The hut at x = 265
        // with scale 1.15 reaches to 265 + 114 * 1.15, about 396, and this bridge starts at 390.
        Bridge(e, 390, 660, 640, 570);
        Bridge(e, 860, 570, 1110, 650);
        Bridge(e, 510, 340, 990, 330);
        for (float y = 700; y < 1030; y += 34)
        {
            e.Fill(Box(1290, y, 64, 10, 4), 0xD8A860, Soft);
        }

        // The first two lines are the ladder's rails, laid over the ends of its rungs; the other
        // two are the swing's ropes, whose lower ends the seat covers.
        e.Fill(Line(5, 1292, 660, 1292, 1030) + Line(5, 1352, 660, 1352, 1030) + Line(4, 180, 660, 180, 900) + Line(4, 280, 660, 280, 900), 0xE8D0A0, Paper);
        e.Fill(Box(160, 895, 140, 16, 5), 0xD83830, Plank);
        e.Put(230, 897, 1.1f, () => e.Teddy(0xC8843C));
        foreach (var (i, (x, y, scale)) in (((float, float, float)[])[(400, 335, 1), (1100, 325, 1), (750, 230, 0.8f), (265, 655, 1.15f), (1235, 645, 1.15f),
            (750, 570, 1.1f)]).Index())
        {
            // Stepping by 3 modulo 8 gives the six huts different roofs (0, 3, 6, 1, 4, 7), and
            // the offset of 4 keeps a wall from matching its own roof. Palette.Bright must hold at
            // least eight colours.
            e.Put(x, y, scale, e.Spread(3), () => Hut(e, Palette.Bright[(i * 3 + 4) % 8], Palette.Bright[i * 3 % 8]));
        }

        e.Fill(Arch(685, 850, 130, 190), Ink.Stripes(22, 90, 0x28A098, 0x208880), Sunk(9));
        e.Fill(Arch(685, 850, 130, 190).Edge(18), Houses.Stonework(0xD8C8B0, 14), Plank);
        e.Casement(Circle(750, 915, 26), (Rgb)0xFFB838 * 1.3f, Palette.Cream, 5);
        e.Casement(Circle(760, 750, 36), (Rgb)0xFFB838 * 1.3f, 0x68401C, 8);
        e.WildFlowers(Box(-20, 1030, 680, 90) + Box(850, 1030, 680, 90), 1);
        foreach (float x in (float[])[470, 570, 960, 1080])
        {
            e.Put(x, 1070, e.Between(0.9f, 1.4f), e.Spread(10), () => e.Toadstool(0xD92E26));
        }

        e.Put(1250, 262, 0.6f, () => e.Owl(0x9A6A40));
        e.Strew(Box(0, 380, 1500, 600), 130, 1, () => e.Sparkle(0, 0, 9, 0xFFE070));
        e.Bloom(0.3f);
    }

    private static void Crown(Easel e, Shape within, float tone)
    {
        foreach (var place in e.Scatter(within, 62))
        {
            e.Foliage(place, e.Between(44, 70), e.Pick(Palette.Greens).Tone(tone), 13);
        }
    }

    private static void Bridge(Easel e, float x, float y, float toX, float toY)
    {
        // The middle point is lowered by 32 to make the deck sag.
        var deck = Curve(x, y, (x + toX) / 2, (y + toY) / 2 + 32, toX, toY);
        foreach (var (index, (place, degrees, _)) in deck.Walk(22).Index())
        {
            e.Thread(place, place - new Vector2(0, 52), 2.6f, 0xE8D0A0);
            e.Fill(Arranging.Slab(7, 10, 2).Moved(place.X, place.Y, 1, degrees), 0xD8A860, Plank);
            // Lanterns hang from even slats only; index / 2 moves one colour on per lantern, so
            // slats 0, 2 and 4 take colours 0, 1 and 2.
            if (index % 2 == 0)
            {
                e.Glow(place.X, place.Y + 26, 34, Palette.Candlelight, 0.6f);
                e.Dab(place.X, place.Y + 4, place.X, place.Y + 18, 1.6f, 0x6A4A30);
                e.Ball(place.X, place.Y + 24, 9, Palette.Bright[index / 2 % 8].Pale(0.3f) * 1.2f, Soft.Lifted(0));
            }
        }

        // The rail is the deck's own curve raised by 52, the height of the posts, so it meets
        // their tops along the sag.
        e.Fill(deck.Moved(0, -52).Edge(4.5f), 0xE8D0A0, Paper);
    }

    private static void Hut(Easel e, Rgb wall, Rgb roof)
    {
        // The chimney is painted first so that the roof overlaps its lower part. The hut's floor
        // lies at y = 0, which is the point that callers place.
        e.Fill(Box(34, -196, 24, 60), Houses.Stonework(0xB5674A, 7), Paper);
        e.Boards(Poly(-76, 0, -84, -110, 0, -170, 84, -110, 76, 0), wall.Pale(0.35f), 17, true);
        e.Roof(Outline("M-116-88Q-50-120 0-206Q50-120 116-88Q60-84 0-138Q-60-84-116-88z"), roof, 14);
        e.Fill(Arch(-20, -72, 40, 72), Ink.Stripes(8, 90, roof, roof.Dark(0.2f)), Sunk(4));
        e.Casement(Circle(0, -102, 13), (Rgb)0xFFB838 * 1.3f, Palette.Cream, 3);
        e.BothSides(() =>
        {
            e.Casement(Arch(34, -76, 30, 42), (Rgb)0xFFB838 * 1.3f, Palette.Cream, 3.5f);
            e.FlowerBed(Oval(50, -26, 22, 7), 15, Palette.Blossoms);
            e.Fill(Line(8, 90, 10, 30, 52), 0xA87038, Plank);
        });
        e.Fill(Box(-114, 0, 228, 15, 4), Ink.Wood(0xD8A860), Plank);
    }
}
