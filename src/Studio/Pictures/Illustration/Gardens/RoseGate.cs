/*
 * Builds a garden scene from back to front: countryside, tree and cottage first, then the path,
 * the brick wall, the gate, the roses and the animals. The wall is a shape with the arch cut out
 * of it, so what was painted earlier stays visible through the opening. Draw does the whole
 * layout, and Roses covers one side of the arch at a time.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>An open gate under an arch of roses, and the path to a cottage behind it.</summary>
internal sealed class RoseGate() : Drawing("gardens_8", "Through the rose gate")
{
    protected override void Draw(Easel e)
    {
        e.Countryside(430);
        e.Put(470, 640, 3, () => e.Tree(0x6CB044, 2.4f, 0xE5352B));
        e.Put(790, 640, 2.5f, () => e.Cottage(0xFBEBC8, 0xD5532F, 0x2D86B8));
        var path = Outline("M735 640H780Q800 760 900 860T1010 1100H480Q560 930 660 830T735 640z");
        // The division gives the paving its perspective, with the horizon at y 500. At y 760 the
        // factor is 1, and at 1020 it is 0.5, so stones there look twice as large. The path must
        // stay below y 500, where the divisor would reach zero; it starts at 640.
        e.Fill(path, new Ink(p => Houses.Stonework(0xE0B888, 30).At(new Vector2(p.X - 750, 700) * 260 / (p.Y - 500))), Sunk(4));
        e.Plant(Box(380, 660, 740, 240) - path.Edge(40) - path, 19, 0.55f, () => e.StemFlower(e.Pick(Palette.Blossoms)), 12);
        var opening = Arch(440, 150, 620, 1000);
        e.Bricks((Box(-20, 330, 1540, 680) + Circle(750, 460, 400)) - opening, 0xC0684C, 30);
        e.Put(750, 460, 1, () =>
        {
            for (int turn = -90; turn < 90; turn += 10)
            {
                // Eighteen stones fill the half circle in steps of 10 degrees, each 9.2 wide to
                // leave a joint. Their inner radius of 308 slightly overlaps the opening's 310 and
                // hides the cut brick edge.
                e.Fill(Sector(308, 372, turn + 0.4f, turn + 9.6f), ((Ink)e.Vary(0xE8D0A8)).Gritty(0.1f), Plank);
            }
        });
        e.Put(750, 0, 1, () => e.BothSides(() =>
        {
            for (int i = 0; i < 5; i++)
            {
                // Boards nearer the middle hang lower and are longer, from 300 to 356, so the gate
                // seems to swing open.
                e.Fill(Box(-12, 0, 24, 300 + i * 14, 12).Moved(296 - i * 30, 690 + i * 4), Ink.Wood(0x38A0B8, true, i), Plank);
            }

            e.Fill(Line(20, 304, 760, 168, 780) + Line(20, 304, 930, 168, 990), Ink.Wood(0x2888A0), Plank);
            e.Vine(Curve(420, 1000, 390, 700, 430, 420, 300, 160, 0, 70), 0x4C9440, 80);
        }));
        Roses(e, Line(130, 350, 620, 370, 330, 520, 130, 750, 70) + Oval(130, 330, 220, 80), 0xF2628F, 0xF9A8C4, 0xFBF4E8);
        Roses(e, Line(130, 1150, 620, 1130, 330, 980, 130, 760, 70) + Oval(1370, 330, 220, 80), 0xE02840, 0xF2763A, 0xFFC93C);
        e.Plant(Box(-20, 900, 380, 90) + Box(1150, 900, 380, 90), 42, 3.5f, () => e.Spire(e.Pick<Rgb>([0x7A55D0, 0x4F78E0, 0xC870D8])), 7);
        e.FlowerBed(Oval(150, 1030, 330, 130) + Oval(1350, 1030, 330, 130), 70, Palette.Blossoms);
        e.Put(770, 1045, 0.72f, () => e.Cat(0x3A3640, 0x2E2A34, 0xFBF6EC, 0x8CC044));
        e.Put(140, 262, 0.8f, () => e.Songbird(Plumage.Robin));
        e.Put(1340, 150, 0.55f, -20, () => e.Butterfly(0xF0A01E, 0xFDE870, 4));
    }

    /// <summary>
    /// Leaves go down first and closer together, 22 apart against 58, so they fill the gaps between
    /// the blooms that cover them. Each rose picks its own colour from the list.
    /// </summary>
    private static void Roses(Easel e, Shape within, params Rgb[] colours)
    {
        e.Strew(within, 22, 0.55f, () => e.VeinedLeaf(e.Vary(e.Pick(Palette.Greens)), 56, 10));
        e.Strew(within, 58, 0.68f, () => e.Rose(e.Pick(colours)));
    }
}
