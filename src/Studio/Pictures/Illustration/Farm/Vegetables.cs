using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Twelve crates of vegetables, seen from above.</summary>
internal sealed class Vegetables() : Drawing("farm_3", "Fresh from the field")
{
    private static readonly Finish Waxy = Glossy with { Gloss = 0.6f, Lift = 9 };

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
                for (int layer = 0; layer < 2; layer++)
                {
                    e.Shade(crate, 0.55f);
                    e.Plant(Arranging.Slab(170, 165), crops[i].Spacing * (1 + layer * 0.12f), 1, crops[i].Draw, i is 1 or 5 ? 22 : 180);
                }
            });
            e.Fill(crate.Edge(20), Ink.Wood(e.Vary(0xD8A868), false, i), Plank);
        });
    }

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
            e.Along(Curve(0, 56, 2, -42), 19, _ => e.Ball(0, 0, 10, 0xB0E060, Waxy.Lifted(3)));
        }
    }

    private static void Cabbage(Easel e, Rgb colour)
    {
        for (int i = 0; i < 13; i++)
        {
            float reach = 88 - i * 4.6f, turn = i * 137.5f;
            var leaf = new Ink(p => Rgb.Along(-p.Y / reach, colour.Pale(0.6f), colour, colour.Tone(0.1f)));
            e.Put(0, 0, 1, turn, () =>
            {
                var outline = Oval(0, -reach * 0.42f, reach * 0.72f, reach * 0.58f).Ragged(7);
                e.Fill(outline, leaf, Soft.Lifted(6).Rough(0.3f, 9), () =>
                {
                    // Ribs that branch from the leaf's foot.
                    e.Fill(Taper([9, 5, 1], 0, 6, 0, -reach * 0.5f, 0, -reach * 0.95f), colour.Pale(0.72f), Soft.Lifted(1));
                    e.BothSides(() =>
                    {
                        for (int rib = 0; rib < 4; rib++)
                        {
                            float foot = -reach * (0.08f + rib * 0.2f), length = reach * (0.62f - rib * 0.1f);
                            e.Fill(Taper([4.5f, 2.6f, 0.6f], 0, foot, length * 0.5f, foot - length * 0.35f, length, foot - length * 0.9f)
                                + Taper([2.4f, 0.5f], length * 0.5f, foot - length * 0.35f, length * 0.95f, foot - length * 0.4f), colour.Pale(0.66f));
                        }
                    });
                });
            });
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
            e.Fill(Taper([2.2f, 1.2f, 0.4f], i * 2.2f, 34, i * 4 + e.Spread(2), 44, i * 5.5f + e.Spread(4), 50 + e.Between(0, 8)), 0xC8A878);
        }

        // Papery skin: fine lines from neck to root, a few torn flakes, and a dry neck.
        var bulb = Turned(3, -38, 26, -33, 41, -6, 30, 20, 9, 36, 5, 48, 7, 64);
        e.Fill(bulb, new Ink(p =>
        {
            float across = p.X / Sqrt(Max(40, 1750 - p.Y * p.Y));
            return skin.Tone(0.2f * Noise(across * 17, p.Y / 90) + 0.1f * Sin(across * 42)).To(0xF8E0A8, 0.55f * Step(-30, -58, p.Y));
        }), Waxy with { Gloss = 0.25f }, () =>
            e.Fill(Blob(-30, -10, -12, -24, 4, -6, -6, 12, -24, 14).Ragged(5).Moved(e.Spread(14), e.Spread(8)), skin.Pale(0.4f), Faint(0.55f, 0.6f)));
    }

    private static void Squash(Easel e)
    {
        Rgb colour = e.Pick<Rgb>([0xF88018, 0xF8B028, 0xE85818, 0x488050]);
        e.Fill(Polar(a => 56 + 7 * Abs(Sin(a * 5))), new Ink(p => colour.Tone(0.3f * Pow(Abs(Sin(Degrees(p) * PI / 36)), 0.4f) - 0.24f)), Waxy with { Gloss = 0.3f });
        e.Fill(Star(5, 14, 9) + Line(10, 0, 0, 12, -14), 0x686830, Soft);
    }
}
