/*
 * Lays a wall of small tiles round one large tile and lets two lemon branches reach in from the
 * sides. Draw paints the grout first, then the tiles, and the branches last so that they hang over
 * the wall. Tile works in a square from -100 to 100 and leaves size and place to its caller; its
 * chance choices vary the pattern from tile to tile, while the glaze sets supply the colours.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>A courtyard wall of hand-painted tiles, with a lemon tree leaning over it.</summary>
internal sealed class PaintedTiles : Illustrated
{
    /// <summary>
    /// Tile indexes these sets up to 3, so four colours are needed in each.
    /// </summary>
    private static readonly Rgb[][] Glazes =
    [
        [0x1C449C, 0x68A8E0, 0xF4B828, 0x142868], [0xE06428, 0x1C449C, 0xF4B828, 0x2C9060], [0x189898, 0xF4B828, 0xC83830, 0x144868],
        [0x1C449C, 0x88BCE8, 0x2C64C0, 0xFBF6E8], [0xC83830, 0xF09838, 0x2C9060, 0x1C449C],
    ];

    public override string Name => "patterns_3";

    public override string Title => "Lemons and tiles";

    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, ((Ink)0xB8A890).Gritty(0.2f));
        for (int i = 0; i < 48; i++)
        {
            var (column, row) = (i % 8, i / 8);
            // Leaves out the four tiles round (750, 540), where the large one goes. It measures
            // 200 * 1.87 = 374 in a gap of 380, and a small one 184 in a cell of 190, so the
            // joints are 6 wide in both cases.
            if (column is 3 or 4 && row is 2 or 3)
            {
                continue;
            }

            using (e.At(column * 190 + 85, row * 190 + 65, 0.92f, e.Spread(0.7f)))
            {
                // A step right adds 2 to the glaze index and a step down adds 17, which is also 2
                // modulo 5, so direct neighbours differ.
                Tile(e, Glazes[(i * 2 + row) % 5], 2);
            }
        }

        using (e.At(750, 540, 1.87f))
        {
            Tile(e, Glazes[1], 4);
        }

        Branch(e, -40, 300, 120, 160, 330, 70, 560, 40);
        Branch(e, 1540, 700, 1420, 860, 1260, 970, 1040, 1030);
    }

    private static void Tile(Easel e, Rgb[] colours, int rings)
    {
        Rgb white = 0xFBF6E8;
        // Dark tiles swap ground and pattern: the first colour becomes the ground, and white takes
        // its slot in the paints so that the pattern still shows. The large tile, with 4 rings,
        // stays white.
        bool dark = rings == 2 && e.Chance(0.4f);
        Rgb[] paints = dark ? [white, colours[1], colours[2], colours[3].Pale(0.3f)] : colours;
        var brushed = new Finish { Rounding = 2, Depth = 0.35f };
        var square = Box(-100, -100, 200, 200, 7);
        e.Fill(square, dark ? colours[0] : white, Enamel.Rough(0.1f, 26), () =>
        {
            // Rolled once, outside the loop, so that the four corners of a tile match. The
            // ornament is centred on the corner itself and a quarter of it falls on the tile.
            int corner = e.Roll(3);
            e.Around(4, _ =>
            {
                using var place = e.At(100, 100);
                e.Fill(corner == 0 ? Star(4, 70, 49) : Polar(a => 46 + 8 * Abs(Cos(a * 4 * corner))), paints[corner], brushed);
                e.Around(12, _ => e.Fill(Petal(30, 11).Moved(0, -10), dark ? colours[0] : white, brushed), 0.5f);
                e.Fill(Circle(0, 0, 13), paints[(corner + 2) % 4], brushed);
            });
            e.Around(4, _ => e.BothSides(() => e.Fill(Leaf(30, 12, 5).Moved(2, -96, 1, 100) + Circle(0, -88, 4), paints[3], brushed)));
            // The absolute cosine doubles the number, so the frame has 4, 8 or 16 lobes.
            int lobes = e.Pick([2, 4, 8]);
            e.Fill((e.Chance(0.3f) ? Star(8, 84, 64) : Polar(a => 66 + 13 * Abs(Cos(a * lobes)))).Edge(5), paints[0], brushed);
            e.FolkRosette(63, paints, brushed, rings + e.Roll(2));
            var seed = e.InDisc(40);
            // Goes last because it alters the paint beneath. The reversed step is 1 on a cell
            // border and fades to 0 at 0.025, which draws fine dark crackle lines; the seed shifts
            // the pattern for each tile.
            e.Retouch(square, (p, under) => under.Tone(0.08f * Clouds(p / 9 + seed, 2)).Dark(0.13f * Step(0.025f, 0, Cell(p / 26 + seed).Border)));
        });
    }

    private static void Branch(Easel e, params float[] xy)
    {
        e.Bough([24, 14, 5], xy);
        foreach (var (place, _, _) in Curve(xy).Walk(17))
        {
            using (e.At(place, e.Between(1.1f, 1.6f), e.Spread(180)))
            {
                e.VeinedLeaf(e.Vary(0x3C8C38, 0.2f), 44, 14);
            }
        }

        // Blossom and lemon share sparser stops than the leaves, and the lemon is placed about 40
        // lower so that it hangs beneath the branch.
        foreach (var (place, _, _) in Curve(xy).Walk(135))
        {
            using (e.At(place + e.InDisc(70), 0.55f, e.Spread(180)))
            {
                e.Blossom(0xFFFCF4, 0xE8E0B0);
            }

            using (e.At(place + new Vector2(0, 40) + e.InDisc(25), e.Between(0.9f, 1.1f), e.Spread(35)))
            {
                // The points give the right-hand profile from tip to tip, with both ends at x = 0
                // where the two sides join.
                e.Fill(Turned(0, -68, 11, -58, 36, -38, 47, 0, 36, 40, 10, 57, 0, 60), Ink.Down(-60, 60, 0xE8DC38, 0xFCD828, 0xF8C020),
                    Glossy.Lifted(16).Rough(0.13f, 2.5f) with { Gloss = 0.4f });
            }
        }
    }
}
