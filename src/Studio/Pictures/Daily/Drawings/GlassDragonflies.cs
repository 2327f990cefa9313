/*
 * Composes a stained-glass pond from layered panes: sky, water, reeds, five dragonflies and water
 * lilies, with the border and bloom applied last. Later panes cover earlier ones, so call order
 * decides what lies in front. Dragonfly builds the insect around its own origin, and Draw sets
 * size, tilt and colours through Put.
 */
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration.Daily;

/// <summary>A window of dragonflies over the bulrushes.</summary>
internal sealed class GlassDragonflies() : DailyDrawing(28, "Dragonflies in glass")
{
    protected override void Draw(Easel e)
    {
        e.Pane(Sheet, Ink.Around(750, 450, 950, 0xFFF0A0, 0xFCB848, 0xE86048, 0x983078), 4, 62);
        e.Pane(Box(0, 860, 1500, 240), Ink.Down(860, 1080, 0x48C8C0, 0x1868A8), 4, 28, 4);
        e.Plant(Box(40, 1040, 1420, 70), 62, 1, () =>
        {
            float height = e.Between(200, 420);
            e.Pane(Leaf(height, 44, e.Spread(70)), e.Pick<Rgb>([0x38A848, 0x80C838, 0x108058]), 4, 90);
            if (e.Chance(0.3f))
            {
                e.Pane(Box(-5, -height - 70, 10, height + 70), 0x88B838, 3);
                // The brown head starts 30 below the stalk's tip, leaving a spike above it, and
                // its radius of 17 is half its width, so both ends are round.
                e.Pane(Box(-17, -height - 40, 34, 120, 17), 0x884820, 4, 30);
            }
        }, 14);
        e.Put(750, 380, 1.35f, () => Dragonfly(e, 0x28B8E0, 0x1848C0), 14);
        e.Put(260, 210, 0.55f, () => Dragonfly(e, 0x70D860, 0x108058), -35);
        e.Put(1260, 200, 0.52f, () => Dragonfly(e, 0xC080F8, 0x6030B8), 40);
        e.Put(300, 620, 0.5f, () => Dragonfly(e, 0xF890C0, 0xC01858), 25);
        e.Put(1200, 690, 0.5f, () => Dragonfly(e, 0x68E0D0, 0x087888), -20);
        foreach (float x in (float[])[250, 760, 1240])
        {
            e.Pane(Oval(x, 1000, 130, 32), 0x48B050, 4, 50);
            foreach (int degrees in (int[])[-80, 80, -54, 54, -27, 27, 0])
            {
                e.Pane(Leaf(110, 46).Moved(x, 1000, 1, degrees), Ink.Around(x, 1000, 110, 0xFFF8F0, 0xFCC0D8, 0xF868A0), 4);
            }
        }

        e.GlassBorder(0x2858B8, 0x48B8A8, 0x7838B0, 0xA8D858);
        e.Bloom(0.3f, 9);
    }

    private static void Dragonfly(Easel e, Rgb wing, Rgb body)
    {
        e.BothSides(() =>
        {
            // At 106 degrees the 310 wing dips below level and at 76 the 350 wing rises above it,
            // so the tips end about 99 units below and above the origin.
            foreach (var (length, degrees, y) in (ReadOnlySpan<(float, float, float)>)[(310, 106, 14), (350, 76, -14)])
            {
                using var root = e.At(0, y, 1, degrees);
                e.Pane(Petal(length, 110), Ink.Down(-length, 0, wing.Dark(0.2f), wing, 0xF0FFFF, wing.Pale(0.4f)), 5, 44, 0.55f);
                e.Jewel(0, 48 - length, 16, 0xF8C030);
            }
        });
        // Counting down draws the tail from its thin end, y 342 and half-width 11.4, up to y 70
        // and 21, so each segment overlaps the one behind it.
        for (int joint = 8; joint >= 0; joint--)
        {
            e.Pane(Oval(0, 70 + joint * 34, 21 - joint * 1.2f, 24), joint % 2 == 0 ? body : wing, 5);
        }

        e.Pane(Oval(0, 0, 34, 62), body, 5, 34);
        e.BothSides(() => e.Jewel(20, -72, 22, 0x38D068));
    }
}
