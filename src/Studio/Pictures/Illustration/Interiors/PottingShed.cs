/*
 * Paints a gardener's bench against a boarded wall, from the back to the front. Window and Tools
 * fill the wall, UnderBench is called by a row for each place on the floor, and the legs and top
 * are then painted over that row before Bench sets things on the top. Moving any of these calls
 * would put goods in front of the wood or behind it. The sunbeams fall over everything at the end.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>A gardener's bench under a sunny window.</summary>
internal sealed class PottingShed : Illustrated
{
    private static readonly Rgb Pine = 0xC89458;

    public override string Name => "interiors_3";

    public override string Title => "The potting shed";

    protected override void Draw(Easel e)
    {
        e.Boards(Sheet, 0x5C8C90, 84, true);
        Window(e);
        // Shared by the three shelves through the callback, so the numbering runs on from shelf to
        // shelf instead of starting again. The addition happens before the call: the first pot
        // gets 5, the next 10.
        int kind = 0;
        foreach (var (left, y) in (ReadOnlySpan<(float, float)>)[(10, 220), (10, 450), (1070, 220)])
        {
            e.WallShelf(left, y, 420, Pine, () => e.Row(420, 105, 1.18f, _ => e.PottedPlant(kind += 5)));
        }

        e.Vine(Curve(410, 200, 440, 300, 420, 420), 0x6CB43C, 40);
        e.Vine(Curve(1480, 200, 1470, 340, 1490, 520), 0x6CB43C, 40);
        Tools(e);
        // Hung after Window so the bunches show against the glass; their x runs from 540 to 960,
        // inside the opening.
        for (int i = 0; i < 5; i++)
        {
            using (e.At(540 + i * 105, 20, 1.15f))
            {
                e.Herbs();
            }
        }

        e.Floor(1010, 0x8A6038);
        e.Shade(Box(40, 790, 1420, 260), 0.6f, 20);
        using (e.At(90, 1050))
        {
            e.Row(1320, 165, 1.45f, i => UnderBench(e, i));
        }

        // The legs follow the goods below the bench, so that they stand in front of them.
        e.Fill(Box(50, 780, 44, 320) + Box(1406, 780, 44, 320), Ink.Wood(Pine, true), Plank.Lifted(12));
        e.Fill(Poly(90, 690, 1410, 690, 1490, 770, 10, 770), Ink.Wood(Pine.Tone(0.15f)), Flat.Lifted(8));
        // Overlaps the front of the top, which ends at 770, by two units to close the seam.
        e.Fill(Box(8, 768, 1484, 42, 5), Ink.Wood(Pine, false, 3), Plank.Lifted(16));
        Bench(e);
        e.Sunbeams(300, -220, 1400, 0xFFF4C0, 0.3f);
    }

    private static void Window(Easel e)
    {
        var opening = Box(480, 70, 540, 480);
        e.Fill(opening, Ink.Down(70, 400, 0x58ACE8, 0xE8F4E0), Sunk(10), () =>
        {
            using (e.At(860, 230, 1.2f))
            {
                e.Cloud(0xFFFDF6, 0xB4C4E6);
            }

            e.Fill(Ridge(440, 380, 700, 350, 1060, 390), Ink.Down(350, 550, 0xB5D272, 0x5CA040).Mottled(0.2f, 20));
            using (e.At(600, 440, 2.4f))
            {
                e.Tree(0x6CB044, 2.4f, 0xE5352B);
            }

            using (e.At(880, 420, 1.1f))
            {
                e.Cottage(0xFBEBC8, 0xD5532F, 0x2D86B8);
            }

            e.Plant(Box(470, 490, 560, 90), 24, 0.7f, () => e.StemFlower(e.Pick(Palette.Blossoms)));
            // The uprights are centred near 660 and 840, which divides the 540 wide opening into
            // three equal panes. They follow the garden, so it stays behind them.
            e.Fill(Box(654, 70, 11, 480) + Box(835, 70, 11, 480) + Box(480, 300, 540, 11), Palette.Cream, Paper);
        });
        e.Fill(opening.Edge(26), Ink.Wood(Palette.Cream), Plank.Lifted(10));
    }

    private static void Tools(Easel e)
    {
        e.Fill(Box(1070, 310, 390, 26), Ink.Wood(Pine), Plank);
        // Heads are drawn hanging down from a hook at y = 0 and start between 100 and 130, where
        // the shared shaft, 70 to 130, can meet them. A new head must do the same.
        Shape[] heads = [Leaf(110, 62).Moved(0, 100, 1, 180), Line(8, -24, 200, -24, 130, 0, 112, 24, 130, 24, 200) + Line(8, 0, 112, 0, 204),
            Box(-36, 120, 72, 96, 14)];
        foreach (var (i, head) in heads.Index())
        {
            using var hook = e.At(1120 + i * 92, 320);
            e.Fill(head + Box(-4, 70, 8, 60), 0xA8B4BC, Metal.Lifted(9));
            // Painted over the shaft, whose top 18 units it covers. The colours are palette
            // entries 0, 2 and 4, so a fourth tool would read entry 6.
            e.Fill(Box(-11, 0, 22, 88, 11), Palette.Bright[i * 2], Glossy.Lifted(9));
        }

        using var peg = e.At(1400, 430);
        // The origin is the peg, so the length of p is the distance from the middle and the sine
        // gives plaited rings, about 5.2 units apart (a full turn divided by 1.2).
        e.Fill(Circle(0, 0, 78), new Ink(p => ((Rgb)0xE8C478).Tone(0.16f * Sin(p.Length() * 1.2f))).Woven(0.15f), Plank.Lifted(12));
        // The crown painted next has a radius of 39, which leaves a 9 unit ring of this red as the
        // band.
        e.Fill(Circle(0, 0, 48), 0xC8344C, Paper);
        e.Ball(0, 0, 39, ((Ink)0xE8C478).Woven(0.2f), Soft.Lifted(8));
    }

    private static void Bench(Easel e)
    {
        foreach (var (x, scale, kind) in (ReadOnlySpan<(float, float, int)>)
            [(130, 1.5f, 5), (290, 1.7f, 0), (450, 1.4f, 4), (1080, 1.5f, 2), (1230, 1.55f, 0), (1380, 1.3f, 3)])
        {
            using (e.At(x, 735, scale))
            {
                e.PottedPlant(kind);
            }
        }

        using (e.At(720, 742))
        {
            Rgb enamel = 0xD8402F;
            e.Shade(Oval(16, -2, 96, 10), 0.8f, 4);
            // Handle and spout come before the body, which hides the ends where they join it.
            e.Fill(Line(12, 60, -130, 120, -130, 126, -70, 68, -30) + Taper([30, 16], -60, -30, -160, -150), enamel, Glossy.Lifted(8));
            // Set at the tip of the spout, which ends at -160, -150; change the two together.
            e.Fill(Turned(8, 0, 26, 28, 24, 34).Moved(-156, -146, 1, -40), Palette.Brass, Metal);
            e.Fill(Turned(74, 0, 72, 60, 64, 146, 50, 156), ((Ink)enamel).Dotted(Palette.Cream, 42, 13, 6), Glossy with { Gloss = 0.5f, Lift = 9 });
            // The negative scale mirrors the bird, and -158 stands it on the can, whose body is
            // 156 high.
            using (e.At(0, -158, -0.8f))
            {
                e.Songbird(Plumage.Robin);
            }
        }

        e.Strew(Box(60, 745, 1380, 16), 16, 1, () => e.Dot(0, 0, e.Between(0.6f, 2.2f), 0x54361E));
        // Three packets fanned out: x = 870, 926, 982, the middle one 8 units lower, turned by -9,
        // 0 and 9 degrees.
        for (int i = 0; i < 3; i++)
        {
            using var packet = e.At(870 + i * 56, 704 + i % 2 * 8, 1, i * 9 - 9);
            e.Fill(Box(-34, -48, 68, 96, 3), Palette.Cream, Paper.Lifted(6));
            e.Fill(Box(-28, -42, 56, 12), Palette.Bright[i * 3]);
            using (e.At(0, 8, 0.54f))
            {
                // Takes blossoms 0, 3 and 6, beside label colours with the same numbers; the
                // remainder would only take effect from a fourth packet, where 9 becomes 1.
                e.AnyBloom(Palette.Blossoms[i * 3 % 8]);
            }
        }
    }

    private static void UnderBench(Easel e, int place)
    {
        // The place alone decides what stands here, so a wider row shows more pots but no more
        // baskets or boots.
        if (place is 1 or 5)
        {
            // The fruit is heaped around the basket's rim, 60 units up, and painted first, so the
            // basket hides its lower part.
            e.Strew(Oval(0, -66, 44, 20), 17, 1, () => e.Ball(0, 0, 13, e.Vary(place == 1 ? 0xD83028 : 0xF0B028)));
            e.Basket(Turned(40, 0, 50, 30, 54, 60), 6);
        }
        else if (place == 3)
        {
            // Only the sign of x counts: negative makes the boot behind, drawn first, and positive
            // the one in front.
            foreach (float x in (float[])[-26, 12])
            {
                // The boot behind turns a little away, so that its foot shows beside the other's.
                using var boot = e.At(x < 0 ? -14 : 14, x < 0 ? -5 : 0, x < 0 ? -0.97f : 1);
                e.Fill(Outline("M-20-116H20L17-40Q52-30 52 0H-20z"), ((Ink)0xF5C033).Dotted(0xFBF6EA, 18, 3.5f), Glossy);
                e.Fill(Box(-22, -7, 76, 9, 3), 0x8C5A28, Soft.Lifted(1));
                e.Fill(Oval(0, -116, 20, 6), 0x7A4C18, Sunk(3));
                // The pale rim goes over the dark opening of the same oval, so the boot looks
                // hollow.
                e.Fill(Oval(0, -116, 20, 6).Edge(3.5f), 0xFBE08C, Soft.Lifted(1));
            }
        }
        else
        {
            // Whole-number arithmetic: places 0, 2, 4 and 6 give kinds 0, 5, 10 and 15, and an odd
            // place such as 7 would drop the half and give 17.
            e.PottedPlant(place * 5 / 2);
        }
    }
}
