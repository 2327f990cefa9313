/*
 * Paints twelve crates in a grid of four by three, filling each with one crop. Draw pairs a
 * spacing with a painting action for each crop, and the grid index chooses the pair, so table
 * order decides which crate holds what. The crop methods paint one plant around the origin, and
 * the planting call repeats them over the crate. They build from back to front, so later shapes
 * hide the joins of earlier ones. Random picks go through the shared easel.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Twelve crates of vegetables, seen from above.</summary>
internal sealed class Vegetables() : Drawing("farm_3", "Fresh from the field")
{
    /// <summary>
    /// A shared base that crops adjust with Lifted or a with expression. Those give a changed copy,
    /// so a change here reaches the tomatoes, kernels, pods, peppers and other crops that start
    /// from it.
    /// </summary>
    private static readonly Finish Waxy = Glossy with { Gloss = 0.6f, Lift = 9 };

    /// <summary>
    /// The actions run once per plant, so the last entry picks a new colour for each tomato, not
    /// one for the whole crate.
    /// </summary>
    protected override void Draw(Easel e)
    {
        (float Spacing, Action Draw)[] crops =
        [
            (66, () => Tomato(e, 0xE82C20)), (74, () => Corn(e)), (84, () => Aubergine(e)), (52, () => Pod(e)),
            (125, () => Cabbage(e, 0x70B848)), (52, () => Carrot(e)), (46, () => Radish(e)), (78, () => Pepper(e)),
            (70, () => Onion(e)), (125, () => Cabbage(e, 0x9040A0)), (100, () => Squash(e)), (50, () => Tomato(e, e.Pick<Rgb>([0xF8B020, 0xF06020, 0xA8C840]))),
        ];
        e.Fill(Sheet, 0x3C2818);
        e.Grid(SKRect.Create(0, 0, 1500, 1080), 4, 3, i =>
        {
            var crate = Arranging.Slab(174, 167, 4);
            e.Fill(crate, ((Ink)0x8C6834).Streaked(0.6f, 34, 4), Sunk(9), () =>
            {
                // Shade is called before each layer, so its second call falls on the first layer's
                // plants and leaves the top ones alone. The upper layer is also a little sparser:
                // tomatoes stand 66 apart, then 66 * 1.12 = 73.9.
                for (int layer = 0; layer < 2; layer++)
                {
                    e.Shade(crate, 0.55f);
                    // Indexes 1 and 5 are the corn and the carrots. This test must follow them if
                    // the table is reordered.
                    e.Plant(Arranging.Slab(170, 165), crops[i].Spacing * (1 + layer * 0.12f), 1, crops[i].Draw, i is 1 or 5 ? 22 : 180);
                }
            });
            // The wooden rim comes after the contents, so it covers plants that reach the edge of
            // the crate.
            e.Fill(crate.Edge(20), Ink.Wood(e.Vary(0xD8A868), false, i), Plank);
        });
    }

    /// <summary>
    /// The stalk is drawn over the five leaves to hide where they meet. Size scales both together:
    /// 1 for a tomato, 1.7 for an aubergine.
    /// </summary>
    private static void Calyx(Easel e, float y, float size) => e.Put(0, y, size, () =>
    {
        e.Around(5, _ => e.Fill(Leaf(20, 8, 4), 0x489030, Soft.Lifted(2)));
        e.Fill(Line(5, 0, 0, 4, -9), 0x70A840, Soft.Lifted(2));
    });

    private static void Tomato(Easel e, Rgb colour)
    {
        e.Ball(0, 0, 38, e.Vary(colour), Waxy);
        Calyx(e, -8, 1);
    }

    private static void Corn(Easel e)
    {
        // The kernels are painted as the inside of the cob. Their grid reaches 3 units past the
        // oval on each side, so no bare strip shows at its rim; a cell is 11 wide and 216 / 22 =
        // 9.8 high.
        e.Fill(Oval(0, 0, 30, 105), 0xB88018, Soft.Lifted(9), () => e.Grid(SKRect.Create(-33, -108, 66, 216), 6, 22, _ =>
            e.Fill(Arranging.Slab(5, 4.4f, 3), e.Vary(0xFCD038), Waxy.Lifted(0))));
        e.BothSides(() => e.Fill(Leaf(e.Between(120, 180), 30, 14).Moved(6, 110, 1, 9), ((Ink)0x90C050).Streaked(0.35f, 2, 50), Soft));
    }

    private static void Aubergine(Easel e)
    {
        e.Fill(Blob(0, -76, 22, -56, 30, 0, 44, 52, 8, 86, -32, 56, -24, -4, -20, -56), Ink.Down(-80, 40, 0x9850B0, 0x482060), Waxy);
        Calyx(e, -64, 1.7f);
    }

    private static void Pod(Easel e)
    {
        e.Fill(Leaf(150, 40, 10).Moved(0, 75), e.Vary(0x58A030), Waxy);
        if (e.Chance(0.5f))
        {
            // Peas of radius 10 set 19 apart overlap by one unit, so they sit in a tight row.
            e.Along(Curve(0, 56, 2, -42), 19, _ => e.Ball(0, 0, 10, 0xB0E060, Waxy.Lifted(3)));
        }
    }

    /// <summary>A firm head, wrapped in leaves that grow from below, on a ruff of loose ones.</summary>
    private static void Cabbage(Easel e, Rgb colour)
    {
        for (int i = 0; i < 8; i++)
        {
            float ruffle = i * 2.3f;
            // Steps of 137.5 degrees, the golden angle, keep leaves from lining up: the fourth
            // stands at 412.5, which is 52.5 degrees.
            e.Put(0, 0, 1, i * 137.5f, () =>
            {
                // The sines use whole multiples of the angle, so the outline meets itself after a
                // full turn. Moving it up by 50 puts the foot near the origin, where Ribs starts
                // and the colour ramp begins.
                var outline = Polar(a => 43 + 3 * Sin(a * 3 + ruffle) + 2.4f * Sin(a * 8 + ruffle) + 1.4f * Sin(a * 15)).Moved(0, -50);
                e.Fill(outline, new Ink(p => Rgb.Along(-p.Y / 96, colour.Pale(0.3f), colour, colour.Tone(-0.16f))).Mottled(0.1f, 9),
                    Cushion.Lifted(7).Rough(0.4f, 13), () => Ribs(e, 94, colour.Pale(0.62f)));
            });
        }

        e.Ball(0, 0, 62, colour, Soft.Lifted(12), () =>
        {
            for (int i = 0; i < 4; i++)
            {
                float rim = -44 + i * 15, ruffle = i * 2.1f;
                e.Put(0, 0, 1, 200 + i * 112, () =>
                {
                    // The circle's radius matches the 78 added to rim, so the leaf's top edge lies
                    // near y = rim. The ribs start at y 66 with length 62 - rim, which ends them
                    // just inside that edge: for rim -44 the length is 106.
                    var leaf = Polar(a => 78 + 2.5f * Sin(a * 7 + ruffle) + 1.6f * Sin(a * 17)).Moved(0, rim + 78);
                    e.Fill(leaf, new Ink(p => Rgb.Along((p.Y - rim) / 80, colour.Pale(0.3f).Tone(0.08f), colour.Pale(0.12f).Tone(0.05f), colour)),
                        Cushion.Lifted(7).Rough(0.14f, 12) with { Rounding = 7, Depth = 0.6f }, () => e.Put(0, 66, 1, () => Ribs(e, 62 - rim, colour.Pale(0.7f))));
                });
            }
        });
    }

    /// <summary>A leaf's pale ribs, branching upwards from its foot at the origin.</summary>
    private static void Ribs(Easel e, float length, Rgb colour)
    {
        e.Fill(Taper([9, 5, 2, 0.5f], 0, 4, 1, -length * 0.35f, -1, -length * 0.7f, 0, -length * 0.96f), colour, Soft.Lifted(1.5f));
        for (int i = 0; i < 10; i++)
        {
            // Ribs alternate sides, and get shorter as they climb. With length 94 the first leaves
            // the midrib at -7.5 and reaches 60, while the tenth leaves at -73.5 and reaches 30.
            float side = i % 2 == 0 ? 1 : -1, foot = -length * (0.08f + i * 0.078f), reach = length * (0.64f - i * 0.036f);
            e.Fill(Taper([2.8f, 1.7f, 0.4f], 0, foot, side * reach * 0.42f, foot - reach * 0.3f, side * reach * 0.8f, foot - reach * 0.82f)
                + Taper([1.2f, 0.3f], side * reach * 0.42f, foot - reach * 0.3f, side * reach * 0.92f, foot - reach * 0.36f), colour, Flat.Lifted(0.8f));
        }
    }

    private static void Carrot(Easel e)
    {
        for (int i = -1; i <= 1; i++)
        {
            e.Put(0, -62, 0.7f, i * 20, () => e.Frond(0x58A838, 20, 11));
        }

        e.Fill(Turned(0, -100, 10, -60, 18, 10, 19, 56, 0, 68), ((Ink)e.Vary(0xF87C18)).Streaked(0.3f, 20, 2.5f), Soft.Lifted(8));
    }

    private static void Radish(Easel e)
    {
        e.Put(0, -18, 0.55f, () => e.VeinedLeaf(0x58A838));
        e.Fill(Circle(0, 0, 25) + Taper([18, 3, 1], 0, 18, 2, 40, 10, 60), Ink.Down(8, 28, 0xE82858, 0xFFF4F0), Waxy);
    }

    private static void Pepper(Easel e)
    {
        Rgb colour = e.Pick<Rgb>([0xE82418, 0xFCC818, 0x40A028, 0xF87C10]);
        // The middle lobe comes last so that it overlaps both side lobes, which sit 3 units higher
        // because 24 / -8 = -3.
        foreach (float x in (float[])[-24, 24, 0])
        {
            e.Fill(Oval(x, Abs(x) / -8, 25, 50), colour, Waxy.Lifted(x == 0 ? 3 : 8));
        }

        e.Fill(Line(10, 0, -44, 3, -60, 14, -68) + Oval(0, -44, 15, 7), 0x488828, Soft);
    }

    private static void Onion(Easel e)
    {
        Rgb skin = e.Vary(0xD8903C, 0.12f);
        for (int i = -3; i <= 3; i++)
        {
            // These roots start inside the bulb and are painted first, so the bulb hides their
            // upper ends.
            e.Fill(Taper([2.2f, 1.2f, 0.4f], i * 2.2f, 34, i * 4 + e.Spread(2), 44, i * 5.5f + e.Spread(4), 50 + e.Between(0, 8)), 0xC8A878);
        }

        // Papery skin: fine lines from neck to root, a few torn flakes, and a dry neck.
        var bulb = Turned(3, -38, 26, -33, 41, -6, 30, 20, 9, 36, 5, 48, 7, 64);
        e.Fill(bulb, new Ink(p =>
        {
            // Dividing by the half-width of a circle at this height bends the skin lines round the
            // bulb. The floor of 40 keeps the square root real and above zero once y passes about
            // 42, as it does in the neck.
            float across = p.X / Sqrt(Max(40, 1750 - p.Y * p.Y));
            return skin.Tone(0.2f * Noise(across * 17, p.Y / 90) + 0.1f * Sin(across * 42)).To(0xF8E0A8, 0.55f * Step(-30, -58, p.Y));
        }), Waxy with { Gloss = 0.25f }, () =>
            e.Fill(Blob(-30, -10, -12, -24, 4, -6, -6, 12, -24, 14).Ragged(5).Moved(e.Spread(14), e.Spread(8)), skin.Pale(0.4f), Faint(0.55f, 0.6f)));
    }

    private static void Squash(Easel e)
    {
        Rgb colour = e.Pick<Rgb>([0xF88018, 0xF8B028, 0xE85818, 0x488050]);
        // Both sines run at five times the angle, since Degrees(p) * PI / 36 is five times the
        // angle in radians, and Abs turns that into ten ribs. The tone goes from -0.24 in a groove
        // to 0.06 on a crest.
        e.Fill(Polar(a => 56 + 7 * Abs(Sin(a * 5))), new Ink(p => colour.Tone(0.3f * Pow(Abs(Sin(Degrees(p) * PI / 36)), 0.4f) - 0.24f)), Waxy with { Gloss = 0.3f });
        e.Fill(Star(5, 14, 9) + Line(10, 0, 0, 12, -14), 0x686830, Soft);
    }
}
