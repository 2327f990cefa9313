/*
 * Paints the booth in layers from the back: rays, balloons, tins and target, shelves of prizes,
 * the counter and the awning. Illuminate then tints what is there, and the bulbs are added after
 * it so that they keep their full brightness. Tin, Bulb and Target draw around their own origin,
 * and Draw places them.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>A fairground booth with balloons to burst, tins to knock down and its prizes.</summary>
internal sealed class PrizeBooth() : Drawing("fairs_8", "Every throw wins")
{
    protected override void Draw(Easel e)
    {
        // The sine repeats every 20 degrees around (750, 620), which makes 18 rays of each blue
        // with no break where the angle starts over. The narrow Step softens their edges.
        e.Fill(Sheet, new Ink(p => ((Rgb)0x284898).To(0x48A0E0, Step(-0.05f, 0.05f, Sin(Degrees(p - new Vector2(750, 620)) * PI / 10)))).Dotted(0xFCE078, 70, 7, 5));
        e.Grid(SKRect.Create(262, 205, 976, 390), 9, 3, i => e.Put(0, 58, 1, e.Spread(12), () =>
        {
            // The extra 2 per row moves a balloon 11 entries on from the one above it, which is 3
            // in a cycle of 8, so the two differ in colour.
            var rubber = Palette.Bright[(i + i / 9 * 2) % 8].Tone(0.1f);
            e.Fill(Poly(0, -6, 9, 9, -9, 9), rubber, Paper);
            e.Fill(Petal(118, 104), i % 4 == 1 ? ((Ink)rubber).Dotted(Palette.Cream, 26, 5) : rubber, Glossy.Lifted(14));
        }));
        foreach (float x in (float[])[420, 1080])
        {
            for (int row = 0; row < 4; row++)
            {
                for (int i = 0; i < 4 - row; i++)
                {
                    // Rows of 4, 3, 2 and 1 tins, each shifted by half a tin: the lowest stand at
                    // -99, -33, 33 and 99, the next at -66, 0 and 66. The rise of 72 is the height
                    // of a tin with its lid.
                    e.Put(x + (i + row / 2f - 1.5f) * 66, 892 - row * 72, 1, () => Tin(e));
                }
            }
        }

        e.Put(750, 735, 1.35f, () => Target(e, 0xD83030));
        e.Put(590, 892, 1, () => e.Row(320, 80, 1, i => e.Ball(0, -30, 31, Ink.Stripes(16, 40 * i, Palette.Bright[i * 2], Palette.Cream))));
        foreach (float left in (float[])[0, 1260])
        {
            // Even shelves hold large teddies set 200 apart, odd ones smaller toys set 100 apart.
            e.Shelves(SKRect.Create(left, 170, 240, 740), 4, 0xF0B830, 0x902858, (row, width) => e.Row(width, row % 2 == 0 ? 200 : 100, row % 2 == 0 ? 1.5f : 1.15f, _ =>
            {
                if (row % 2 == 0)
                {
                    e.Teddy(e.Pick(Palette.Blossoms));
                }
                else
                {
                    e.Toy(e.Pick([1, 2, 4, 6, 8, 10]));
                }
            }));
        }

        e.Grid(SKRect.Create(0, 915, 1500, 170), 10, 1, i =>
        {
            e.Fill(Arranging.Slab(75, 85), i % 2 == 0 ? 0xD83030 : Palette.Cream, Plank);
            e.FolkRosette(58, Palette.Bright, Paper);
        });
        // Painted after the tins, balls and tiles, so it covers their meeting line around y = 892.
        e.Fill(Box(-20, 890, 1540, 36), Ink.Wood(0xC88848), Plank.Lifted(12));
        for (int i = 0; i < 15; i++)
        {
            // Fifteen strips of 100 span the sheet. The box starts above the sheet at -60, so only
            // the rounded lower ends show, as scallops.
            e.Fill(Box(i * 100, -60, 100, 250, 50), ((Ink)(i % 2 == 0 ? 0xE03030 : 0xFCF4E0)).Woven(), Cushion.Lifted(18));
        }

        e.Fill(Box(-20, -10, 1540, 76), Prints.Chevrons(12, 0x1E9E94, 0xF5C033), Plank.Lifted(12));
        e.Illuminate(new Rgb(0.9f, 0.86f, 0.88f), (750, 520, 640, new Rgb(0.24f, 0.2f, 0.1f)));
        // One string follows the lower edge of the top board, the other two the inner edges of the
        // shelves at x = 240 and 1260.
        e.Along(Curve(0, 68, 1500, 68), 62, _ => Bulb(e));
        e.Along(Curve(240, 220, 240, 880), 66, _ => Bulb(e));
        e.Along(Curve(1260, 220, 1260, 880), 66, _ => Bulb(e));
    }

    /// <summary>
    /// The origin is at the foot, which lets Draw stack tins by their base line.
    /// </summary>
    private static void Tin(Easel e)
    {
        e.Fill(Box(-30, -70, 60, 70), e.Glaze(e.Pick(Palette.Bright)), Glossy.Lifted(9).Barrel(31));
        e.Fill(Box(-31, -72, 62, 8, 3) + Box(-31, -8, 62, 8, 3), 0xC8D0D8, Metal.Barrel(33));
    }

    private static void Bulb(Easel e)
    {
        e.Fill(Circle(0, 0, 17), Palette.Brass, Metal);
        e.Glow(0, 0, 50, Palette.Candlelight, 0.7f);
        // The colour is raised by a quarter and the ball drawn over the glow, so the bulb stays
        // the brightest spot.
        e.Ball(0, 0, 11, (Rgb)0xFFF0B8 * 1.25f, Glossy.Lifted(0));
    }

    private static void Target(Easel e, Rgb colour)
    {
        e.Fill(Star(16, 98, 82), Palette.Brass, Enamel.Lifted(10));
        for (int ring = 0; ring < 5; ring++)
        {
            // The radii are 78, 62, 46, 30 and 14, largest first so that none is hidden; rings 0,
            // 2 and 4 take the colour, which puts it in the centre.
            e.Fill(Circle(0, 0, 78 - ring * 16), ring % 2 == 0 ? colour : Palette.Cream, Paper.Lifted(1));
        }
    }
}
