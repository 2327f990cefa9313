/*
 * Paints an orchard with three piglets, working from fence and trunks through the leafy crowns to
 * the animals and fallen apples. Apple serves both the boughs and the ground. Piglet builds one
 * animal from overlapping pieces, and its local function Part gives the skin-covered ones the same
 * hide and fur. The middle piglet is painted before the two that stand lower and nearer.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Three piglets among the windfalls, under boughs full of apples.</summary>
internal sealed class Piglets() : Drawing("farm_4", "Piglets in the orchard")
{
    protected override void Draw(Easel e)
    {
        e.Countryside(400);
        e.Fence(480, 0xE8DCC0);
        e.Trunk(50, 860, 120, Woods.Bark(0x7A5434));
        e.Trunk(1460, 840, 110, Woods.Bark(0x7A5434));
        var crowns = Oval(100, 30, 520, 230) + Oval(1420, 20, 500, 240);
        // The left crown reaches from x = -420 to 620, so intersecting with Sheet keeps leaves
        // from being spent outside the picture.
        e.Strew(crowns & Sheet, 26, 0.72f, () => e.VeinedLeaf(e.Vary(e.Pick(Palette.Greens)), 50, 10));
        e.Plant(crowns & Sheet, 105, 1, () => Apple(e), 20);
        e.WildFlowers(Box(-20, 810, 1540, 110), 1.4f);
        e.Put(760, 930, 1.6f, () => Piglet(e, 0xF8B0A8, false, 4));
        e.Put(330, 1000, 1.3f, () => Piglet(e, 0xFCC4B4, true, -12));
        e.Put(1190, 1010, 1.25f, () => Piglet(e, 0xE8A070, true, 13));
        e.Plant(Box(520, 960, 480, 110), 78, 1.3f, () => Apple(e), 50);
        e.WildFlowers(Box(-20, 1090, 520, 50) + Box(1020, 1090, 500, 50), 1.4f);
        e.Put(985, 468, -0.9f, () => e.Songbird(Plumage.Bluebird));
        e.Put(500, 350, 0.55f, -20, () => e.Butterfly(0xF0A01E, 0xFDE870, 4));
    }

    private static void Apple(Easel e)
    {
        e.Fill(Blob(0, -22, 20, -30, 34, -6, 20, 26, 0, 28, -20, 26, -34, -6, -20, -30), Ink.Across(-40, 20, 0xF8C040, 0xE02828).Streaked(0.2f, 2, 16), Glossy.Lifted(8));
        e.Dab(0, -20, 4, -38, 3, 0x54341C);
    }

    private static void Piglet(Easel e, Rgb skin, bool spotted, float tilt)
    {
        var seed = e.InDisc(30);
        // Noise below 0.26 leaves plain skin and above 0.32 gives full spot colour, with a short
        // blend between. An unspotted piglet gets a constant 0, which is skin throughout. One seed
        // serves the whole animal.
        var hide = new Ink(p => skin.To(0x6C5058, spotted ? Step(0.26f, 0.32f, Clouds(p / 55 + seed, 2)) : 0));
        e.Shade(Oval(14, -4, 140, 20), 0.8f, 8);
        // The tail comes first, so the body hides its root.
        e.Fill(Line(8, 96, -70, 130, -80, 138, -108, 120, -112, 124, -92, 152, -96), skin, Soft);
        Part(Oval(0, -96, 104, 96), 10);
        e.BothSides(() =>
        {
            Part(Oval(84, -36, 40, 36), 4);
            e.Fill(Oval(108, -14, 20, 16), 0x8C5850, Soft);
            Part(Taper([56, 42, 34], 42, -130, 40, -70, 36, -14), 0);
            // The two boxes span 18 to 36 and 37 to 55, and the gap of one unit splits the hoof.
            e.Fill(Box(18, -20, 18, 22, 6) + Box(37, -20, 18, 22, 6), 0x8C5850, Soft.Lifted(2));
        });
        // The neckerchief goes between body and head, so the chin covers the middle of its top
        // edge.
        e.Fill(Poly(-70, -150, 70, -150, 0, -84), ((Ink)e.Pick<Rgb>([0xD9382F, 0x2D7CC9, 0x1E9E94])).Dotted(0xFFFFFF, 14, 3), Cushion);
        // The tilted head frame stays in force to the end of the method, and later calls to Part
        // draw inside it.
        using var head = e.At(0, -206, 1, tilt);
        e.BothSides(() =>
        {
            Part(Outline("M26-58Q70-116 122-98Q124-46 76-18z"), 4);
            e.Fill(Outline("M50-54Q78-92 108-86Q108-54 78-34z"), 0xF08890, Sunk(6));
        });
        Part(Blob(0, -74, 60, -58, 92, 6, 66, 62, 0, 78, -66, 62, -92, 6, -60, -58), 9);
        e.BothSides(() => e.Fill(Circle(60, 24, 17), 0xF87888, Faint(0.5f, 6)));
        e.Fill(Taper([1, 5, 1], -30, 50, 0, 63, 30, 50), 0xA04850);
        e.Fill(Oval(0, 22, 37, 27), 0xF89098, Soft with { Rounding = 7, Gloss = 0.2f, Lift = 7 });
        e.BothSides(() => e.Fill(Oval(13, 22, 6, 10), 0xA04050, Sunk(3)));
        e.Eye(-39, -16, 10, 0x54301C, 0.75f);
        e.Eye(39, -16, 10, 0x54301C, 0.75f);

        // Draws in whatever frame or mirroring holds at the call. The fur points straight down at
        // x = 0 and fans outwards: 140 degrees at x = 100, 220 at -100.
        void Part(Shape shape, float lift)
        {
            e.Fill(shape, hide, Soft with { Depth = 0.7f, Lift = lift });
            e.Fur(shape, 6, p => 180 - p.X * 0.4f, 0.05f, 2.2f);
        }
    }
}
