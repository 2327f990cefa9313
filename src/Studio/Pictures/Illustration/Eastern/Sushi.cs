/*
 * Lays a table seen from above: a wooden board and a lacquer tray of sushi, five round dishes,
 * chopsticks and blossom on a patterned cloth. Draw arranges the pieces, and Dish paints a bowl
 * and then runs the callback that fills it. Roll and Nigiri each build one piece around the origin
 * from a kind number, wrapping it with remainders so that any count from zero up will do. Both
 * lean on Rice and Roe for their fillings.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Boards of rolls and rice cushions on an indigo cloth, seen from above.</summary>
internal sealed class Sushi() : Drawing("eastern_4", "Sushi for everyone")
{
    private static readonly Rgb Seaweed = 0x1C2C20;
    private static readonly Finish Fresh = Glossy with { Gloss = 0.45f, Rounding = 10, Lift = 7 };

    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, Prints.Scales(40, 0x20407C, 0xD8E4F0, 0x20407C, 0x88A8D8, 0x20407C, 0xD8E4F0).Woven(0.12f));
        e.Put(520, 290, 1, -7, () =>
        {
            e.Fill(Arranging.Slab(470, 235, 14), Ink.Wood(0xE0B070), Plank.Lifted(20));
            e.Put(-450, 120, 9, 84, () => e.VeinedLeaf(0x2C8C3C, 30, 0.6f));
            // The second row is numbered 8 to 14, so each piece is three kinds on from the one
            // above it, never the same.
            e.Grid(SKRect.Create(-445, -215, 890, 430), 7, 2, i => e.Put(0, 0, 1.1f, 14 + e.Spread(5), () => Nigiri(e, i + i / 7)));
        });
        e.Put(1010, 820, 1, 6, () =>
        {
            e.Fill(Arranging.Slab(440, 225, 40), 0x241820, Enamel.Lifted(20));
            e.Fill(Arranging.Slab(420, 205, 26), ((Ink)0xC82820).Dotted(0xF0B848, 40, 8, 5), Sunk(9));
            // Each row starts two kinds further on than the last. A roll is 120 across at this
            // scale and fits its cell of 135 by 132.
            e.Grid(SKRect.Create(-405, -198, 810, 396), 6, 3, i => e.Put(0, 0, 1.2f, e.Spread(180), () => Roll(e, i % 6 + i / 6 * 2)));
        });
        Dish(e, 1270, 200, 190, 0x188C84, () => e.Strew(Circle(0, 0, 100), 30, 1, () =>
            e.Fill(Taper([0, 30, 21, 31, 21, 30, 0], 0, -58, 6, 0, 0, 58), ((Ink)e.Vary(0x80B838)).Gritty(0.1f), Soft.Lifted(7))));
        Dish(e, 1130, 470, 92, 0xF0B030, () => e.Ball(0, 0, 62, Ink.Around(14, 16, 70, 0x8C4010, 0x301008), Glossy.Lifted(0) with { Gloss = 0.6f }));
        Dish(e, 1375, 500, 92, 0xD84838, () => e.Put(0, 0, 1.15f, () => e.Rose(0xA8D048)));
        Dish(e, 150, 690, 118, 0x7850B0, () => e.Put(0, 0, 1.6f, () => e.Rose(0xFCB0A0)));
        // Five rolls of radius 46 stand 82 from the middle. Neighbours are 96 apart and so do not
        // touch, and the outermost point, 128, stays within the well of 140.
        Dish(e, 380, 905, 175, 0xE06088, () => e.Around(5, i => e.Put(0, -82, 0.92f, () => Roll(e, i + 3))));
        foreach (float turn in (float[])[24, 29])
        {
            // The sticks start 45 apart and differ by 5 degrees, so they close to under 20 at the
            // thin ends.
            e.Put(40 + turn * 9 - 230, 830, 1, turn - 50, () =>
            e.Fill(Taper([20, 16, 7], 0, 0, 0, 150, 0, 330), Ink.Stripes(14, 160, 0xD82828, 0xD82828, 0xF4CC68), Glossy.Lifted(14)));
        }

        e.PlumTwig(50, 0xFCC8D8, 290, 690, 400, 630, 520, 620, 640, 560);
        e.Strew(Box(1000, 0, 90, 400) + Box(0, 960, 200, 120), 90, 0.5f, () => e.Blossom(0xFCC8D8, 0xD83860));
    }

    /// <summary>
    /// The rim swings between 0.94 and 1 of the radius, outside the well at 0.8. Food is drawn
    /// about the middle but is not scaled, so the caller has to size it: a dish of 92 leaves 73.6.
    /// </summary>
    private static void Dish(Easel e, float x, float y, float radius, Rgb glaze, Action food) => e.Put(x, y, 1, () =>
    {
        e.Fill(Polar(a => radius * (0.97f + 0.03f * Cos(a * 12))), e.Print(glaze, 24), Enamel.Lifted(16));
        e.Fill(Circle(0, 0, radius * 0.8f), glaze.Pale(0.8f), Sunk(12));
        food();
    });

    private static void Rice(Easel e, Shape within)
    {
        e.Fill(within, 0xFFFCF4, Soft.Lifted(7));
        // The grains have the colour of the bed beneath them, so only their small lift and its
        // shading make them visible.
        e.Strew(within, 5, 1, () => e.Fill(Oval(0, 0, 2.6f, 5), 0xFFFCF4, Flat.Lifted(0.8f) with { Opacity = 0.7f }));
    }

    /// <summary>
    /// The spacing grows with the size, so large eggs are laid further apart: 11.2 for size 8, 4.2
    /// for size 3.
    /// </summary>
    private static void Roe(Easel e, Shape within, float size) =>
        e.Strew(within, size * 1.4f, 1, () => e.Ball(0, 0, size, Ink.Around(size / 3, size / 3, size, 0xFFB030, 0xF04810), Glossy.Lifted(2)));

    /// <summary>
    /// The remainder by 4 picks the build: 1 has roe around the outside, 3 is filled with roe, 0
    /// and 2 have a plain seaweed wrap. The remainder by 3 picks the fillings on its own, so the
    /// combinations repeat after twelve kinds.
    /// </summary>
    private static void Roll(Easel e, int kind)
    {
        e.Fill(Circle(0, 0, 50), kind % 4 == 1 ? 0xF87020 : Seaweed, Fresh.Lifted(10));
        if (kind % 4 == 3)
        {
            Roe(e, Circle(0, 0, 38), 8);
            return;
        }

        if (kind % 4 == 1)
        {
            Roe(e, Ring(0, 0, 46, 9), 3);
        }

        // Rice comes after the outer roe, to cover the eggs that reach inwards past radius 40.
        Rice(e, Circle(0, 0, 40));
        e.Dot(0, 0, 24, Seaweed);
        Rgb[] fillings = kind % 3 == 0 ? [0xF87848, 0x98C848, 0xF87848] : kind % 3 == 1 ? [0xFCD040, 0x58A838, 0xF890A0] : [0xD02840, 0xD02840, 0x78B840];
        // Each filling spans 118 of its 120 degrees. The gaps, and a rim of 2 around the fillings,
        // show the seaweed beneath.
        e.Around(3, i => e.Fill(Sector(0, 22, 0, 118), ((Ink)fillings[i]).Streaked(0.3f, 3, 12), Fresh with { Rounding = 3, Lift = 1 }));
    }

    private static void Nigiri(Easel e, int kind)
    {
        Rice(e, Arranging.Slab(42, 72, 36));
        // The topping is longer than the rice, 174 against 144, but slightly narrower, so it hangs
        // over the ends and leaves rice showing at the sides.
        var slice = Blob(-34, -72, 4, -88, 36, -76, 40, 0, 33, 74, -2, 86, -37, 72, -39, 0);
        switch (kind % 5)
        {
            case 0:
                e.Fill(slice, Prints.Chevrons(5, 0xF87038, 0xF86830, 0xF87840, 0xFCD0B0), Fresh);
                break;
            case 1:
                e.Fill(Arranging.Slab(37, 80, 9), Ink.Wash(14, 0xF0A828, 0xFCD850, 0xFCE478), Fresh);
                e.Fill(Arranging.Slab(45, 15, 3), ((Ink)Seaweed).Gritty(0.5f), Paper);
                break;
            case 2:
                e.Fill(slice, Ink.Stripes(9, 140, 0xC82038, 0xD83048, 0xE05868), Fresh);
                e.Strew(Circle(0, 0, 17), 11, 1, () => e.Fill(Ring(0, 0, 6, 3.5f), 0x88C848, Paper));
                break;
            case 3:
                e.BothSides(() => e.Fill(Leaf(46, 24).Moved(0, -56, 1, 22), 0xE84020, Fresh));
                for (int i = 0; i < 6; i++)
                {
                    // Segments are 42 tall and 22 apart, so each overlaps the one before. The
                    // gradient moves up with them, which shades them alike, while the half width
                    // shrinks from 42 to 27.
                    e.Fill(Oval(0, 58 - i * 22, 42 - i * i * 0.6f, 21), Ink.Down(40 - i * 22, 80 - i * 22, 0xFFF0E0, 0xFCA070, 0xF05028), Fresh.Lifted(2));
                }

                break;
            default:
                for (int i = 0; i < 4; i++)
                {
                    // The gradient is shifted by the same 17 as the leaf, so its middle stays on
                    // the leaf's own axis.
                    e.Fill(Leaf(165, 42).Moved(i * 17 - 26, 82, 1, i * 2 - 3), Ink.Across(i * 17 - 44, i * 17 - 8, 0x3C8028, 0xA8D050, 0xE8EC98), Fresh.Lifted(3));
                }

                Roe(e, Circle(0, 0, 15), 6);
                break;
        }
    }
}
