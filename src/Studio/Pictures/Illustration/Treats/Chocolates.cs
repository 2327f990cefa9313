/*
 * Draws a box of 35 chocolates, seven to a row and five rows deep. Draw lays the cloth and the
 * box, then for each cell a pleated paper cup and a slightly turned praline on top. The cell
 * number decides the colour of the cup and the kind of praline, while Praline picks the coat and
 * trimmings itself.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Pralines, truffles and bright foil hearts in their paper cups.</summary>
internal sealed class Chocolates() : Drawing("treats_7", "A box of chocolates")
{
    private static readonly Rgb[] Couvertures = [0x542814, 0x94542C, 0xF8E4BC, 0x74381C, 0xF098A8];
    private static readonly Finish Tempered = Glossy with { Gloss = 0.45f, Rounding = 16, Lift = 10 };
    private static readonly Finish Piped = Glossy with { Gloss = 0.4f, Lift = 2 };

    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, Prints.Links(36, 0x147880, 0xE8C060));
        var box = Box(40, 40, 1420, 1000, 22);
        e.Fill(box.Edge(20), 0xE0B048, Metal.Lifted(12));
        e.Fill(box, ((Ink)0x701830).Gritty(0.15f), Sunk(14));
        e.Grid(SKRect.Create(50, 50, 1400, 980), 7, 5, i =>
        {
            // The row number shifts the sequence: cells 0, 1 and 2 take colours 0, 3 and 6, and
            // cell 7, below the first, takes 22 % 8 = 6.
            var paper = Palette.Bright[(i * 3 + i / 7) % 8];
            // The edge and the shading both make 30 waves round the circle, so light and dark
            // follow the pleats. The tone also climbs with the radius, leaving the middle of the
            // cup darkest.
            e.Fill(Polar(a => 96 + 3 * Cos(a * 30), 360), new Ink(p => paper.Tone(0.2f * Sin(Degrees(p) * PI / 6) + p.Length() / 90 - 0.95f)), Paper.Lifted(7));
            // Each row starts two kinds further on, so the praline below is always the next kind:
            // cell 1 is kind 1 and cell 8 is kind 2.
            e.Put(0, 0, 1.05f, e.Spread(35), () => Praline(e, (i + i / 7 * 2) % 8));
        });
    }

    private static void Praline(Easel e, int kind)
    {
        // An index into Couvertures; repeated entries give a coat more places in the choice.
        int first = e.Pick([0, 0, 1, 1, 2, 3, 3, 4]);
        // The two pale coats, 2 and 4, are trimmed with the dark first entry, the others with the
        // pale one.
        var (coat, second) = (Couvertures[first], Couvertures[first is 2 or 4 ? 0 : 2]);
        switch (kind)
        {
            case 0:
                e.Ball(0, 0, 66, coat, Tempered, () => e.Along(Curve(-70, 0, 70, 0), 19, _ => e.Fill(Line(6, -70, 8, 0, e.Spread(5) - 6, 70, 8), second, Piped)));
                break;
            case 1 or 6:
                e.Fill(kind == 1 ? Heart(84).Moved(0, -10) : Star(6, 68, 50) + Star(6, 68, 50).Edge(14), e.Pick(Palette.Bright).Tone(0.1f),
                    Metal.Lifted(10) with { Slope = p => Cell(p / 11).Outward * 0.16f });
                break;
            case 2:
                e.Fill(Arranging.Slab(56, 56, 12), coat, Tempered with { Rounding = 6 }, () => e.FolkRosette(46, [0xF0C050, second, 0xE86888], Flat));
                break;
            case 3:
                e.Ball(0, 0, 64, coat, Tempered);
                Rgb[] crumbs = e.Chance(0.5f) ? Palette.Bright : [0x98C050, 0xC8D878, 0xE8C890];
                e.Strew(Circle(0, 0, 62), 10, 1, () => e.Fill(Arranging.Slab(6, 3.4f, 3), e.Pick(crumbs), Piped));
                break;
            case 4:
                // The sine runs through ten full waves in a turn, and the added radius delays them
                // outwards, which bends the ridges into a swirl.
                e.Fill(Circle(0, 0, 66), coat, Tempered with { Slope = p => Heading(Degrees(p) + 90) * 0.45f * Sin(Degrees(p) * PI / 18 + p.Length() / 12) });
                e.Put(0, 0, 1, () => e.Around(3, _ => e.Fill(Leaf(40, 24), 0x78B040, Piped)));
                break;
            case 5:
                e.Fill(Oval(0, 0, 74, 54), coat, Tempered);
                e.Fill(Petal(84, 52).Moved(-42, 0, 1, 90), ((Ink)0xD8944C).Streaked(0.5f, 16, 2), Soft);
                break;
            default:
                e.Fill(Polar(a => 66 + 4 * Cos(a * 8)), new Ink(p => coat.To(second, Step(-0.3f, 0.3f, Sin(p.X / 9 + 7 * Clouds(p / 50, 2))))), Tempered);
                e.Put(0, 0, 0.55f, () => e.Blossom(0xA070E0, 0x603098));
                break;
        }
    }
}
