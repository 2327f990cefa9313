/*
 * Paints a table seen from above: a checked cloth, loose ingredients, then three pizzas that cover
 * whatever lies beneath them. Pizza builds up board, dough, sauce, cheese, toppings and herbs in
 * that order. Topping draws a single piece around the origin and serves both the cloth and the
 * pizzas, so a change to one ingredient shows in both places.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Three pizzas on a checked cloth, with what went on them lying about.</summary>
internal sealed class PizzaNight() : Drawing("treats_8", "Pizza night")
{
    private static readonly Finish Oiled = Glossy with { Gloss = 0.45f, Rounding = 4, Lift = 4 };

    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, Ink.Checks(44, 0x2868B0, 0xFCF8EC).Woven(0.12f));
        e.Rumple(Sheet, 0.3f);
        // Entries listed twice have two places in the choice. The scale of 1.25 is close to that
        // of the largest pizza.
        e.Strew(Sheet, 92, 1.25f, () => Topping(e, e.Pick([0, 1, 1, 5, 6, 6, 3])));
        e.Put(1240, 200, 0.82f, () => Pizza(e, [5, 3, 4, 2]));
        e.Put(1260, 900, 0.78f, () => Pizza(e, [7, 6, 1]));
        e.Put(500, 550, 1.2f, () => Pizza(e, [8, 4, 8, 2, 3, 1]));
    }

    private static void Pizza(Easel e, int[] toppings)
    {
        e.Fill(Circle(0, 0, 392), Ink.Wood(0xA86C38), Plank.Lifted(20));
        // The cutter went right through, so the board shows between the slices.
        var cuts = Enumerable.Range(0, 8).Select(i => Taper([2, 3, 4, 6, 9], 0, 0, 0, -90, i % 3 - 1, -180, 0, -290, i % 2, -380).Moved(0, 0, 1, 45 * (i + 0.3f)))
            .Aggregate((all, cut) => all + cut);
        // The same cuts are taken from dough, sauce and cheese, so the gaps line up through all
        // three layers. The radii fall from 352 to 308 and 286, which leaves a bare crust and a
        // thin band of sauce.
        var dough = Circle(0, 0, 352).Ragged(9) - cuts;
        e.Fill(dough, Ink.Wash(34, 0x9C5420, 0xE0A050, 0xF4D090).Gritty(0.08f), Cushion.Lifted(10).Rough(0.25f, 26));
        e.Fill(Circle(0, 0, 308).Ragged(12) - cuts, Ink.Wash(12, 0xA81C10, 0xE84820), Sunk(7));
        // The noise is spread over a ramp of four colours, which gives browned and pale patches in
        // the cheese.
        e.Fill(Circle(0, 0, 286).Ragged(30) - cuts, new Ink(p => Rgb.Along(0.55f + 0.9f * Clouds(p / 26), 0xD83818, 0xE89830, 0xFCD868, 0xFFF0B8)),
            Oiled.Lifted(2).Rough(0.3f, 14));
        foreach (int kind in toppings)
        {
            // Spacing grows with the number of toppings so that a rich pizza is not buried: three
            // give 104, six give 146. A kind listed twice is strewn twice. The radius of 262 keeps
            // the centres of the pieces within the cheese.
            e.Strew(Circle(0, 0, 262), toppings.Length * 14 + 62, 1, () => Topping(e, kind));
        }

        e.Strew(Circle(0, 0, 300), 17, 1, () => e.Dab(0, 0, 3, 2, 2, 0x486020));
    }

    /// <summary>
    /// Picks made in here happen for each piece, so neighbours of one kind may differ in colour.
    /// Any number without a case, such as the 8 used above, gives the speckled slice at the end.
    /// </summary>
    private static void Topping(Easel e, int kind)
    {
        switch (kind)
        {
            case 0:
                e.Ball(0, 0, 28, e.Pick<Rgb>([0xE82818, 0xE82818, 0xF8B018]), Glossy.Lifted(9));
                e.Around(5, _ => e.Fill(Leaf(17, 6, 3), 0x489030, Paper));
                break;
            case 1:
                e.Put(0, 30, 0.68f, () => e.VeinedLeaf(e.Vary(0x389830), 64));
                break;
            case 2:
                e.Fill(Ring(0, 0, 11, 10), 0x302030, Glossy);
                break;
            case 3:
                e.Fill(Outline("M-30 6C-34-36 34-36 30 6H10L13 30H-13L-10 6z"), Ink.Around(0, 4, 32, 0xF8ECD0, 0xF0DCB8, 0xA87848), Oiled, () =>
                    e.BothSides(() => e.Dot(16, 2, 6, 0x6C4830)));
                break;
            case 4:
                // A ring of pepper: three lobes, pale within, with the stumps of its ribs.
                var pepper = e.Pick<Rgb>([0x38A028, 0xF8C018, 0xE03020]);
                // The absolute cosine peaks three times in a turn, so the radius swells from 30 to
                // 37.5 at three lobes.
                var lobes = Polar(a => 30 + 7.5f * Abs(Cos(a * 1.5f)));
                // Taking away a copy at 0.66 leaves a hollow ring; the pale lining follows at 0.7,
                // just inside the remaining flesh.
                e.Fill(lobes - lobes.Moved(0, 0, 0.66f), pepper, Glossy.Lifted(5));
                e.Fill(lobes.Moved(0, 0, 0.7f).Edge(4.5f), pepper.Pale(0.62f), Soft.Lifted(0));
                e.Around(3, _ => e.Fill(Taper([8, 3], 0, -22, 0, -11), pepper.Pale(0.55f), Soft.Lifted(1)), 0.5f);
                break;
            case 5:
                e.Fill(Taper([17, 19, 12, 0], 0, -40, 8, 0, -8, 50), e.Pick<Rgb>([0xD81818, 0x58A820]), Glossy.Lifted(7));
                e.Fill(Line(5, 0, -42, -4, -54, 4, -64) + Oval(0, -40, 9, 5), 0x407828, Soft);
                break;
            case 6:
                // Seed chambers and seeds are drawn in the callback of the slice, five times round
                // its centre.
                e.Fill(Circle(0, 0, 36), 0xE83020, Oiled, () => e.Around(5, _ =>
                {
                    e.Fill(Petal(22, 22).Moved(0, -7), 0xB82010, Sunk(2));
                    e.BothSides(() => e.Dab(3, -18, 5, -23, 3, 0xFCD060));
                }));
                break;
            case 7:
                e.Fill(Circle(0, 0, 40).Ragged(14), Ink.Wash(20, 0xF4DCA0, 0xFFFCF0, 0xFFFCF0), Oiled);
                break;
            default:
                // Noise between 0.45 and 0.6 blends the red into pale flecks, and from radius 28
                // out to the edge at 35 the slice darkens into a rim.
                e.Fill(Circle(0, 0, 35), new Ink(p => ((Rgb)0xB82820).To(0xF0A080,
                    Step(0.45f, 0.6f, Noise(p.X / 3.5f, p.Y / 3.5f))).Dark(0.4f * Step(28, 35, p.Length()))), Oiled);
                break;
        }
    }
}
