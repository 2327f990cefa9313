/*
 * Draws three animals that wrap round their boughs, which is done by passing over the family list
 * twice: tails first, then the boughs, then the bodies. Both halves take their colour from Skin,
 * which gives an ink worked out point by point from three hues, so tail and body match where they
 * meet. Leaves under two hazes lie behind, with blossoms and a butterfly on top.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Three chameleons on their branches, each more gaudy than the leaves.</summary>
internal sealed class Chameleons() : Drawing("animals_8", "Chameleons in full colour")
{
    private static readonly Finish Scaly = Soft with { Depth = 0.8f, Gloss = 0.15f, Lift = 8 };

    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, Ink.Around(800, 400, 900, 0x58B088, 0x104848));
        for (int layer = 0; layer < 2; layer++)
        {
            e.Strew(Sheet, 120 + layer * 50, 2.2f + layer * 0.6f, () =>
            {
                if (e.Chance(0.4f))
                {
                    e.Frond(e.Pick(Palette.Greens));
                }
                else
                {
                    e.VeinedLeaf(e.Pick<Rgb>([0x288858, 0x48A048, 0x187868, 0x784878]), 42);
                }
            });
            e.Haze(0x0C3C40, 0.45f - layer * 0.15f);
        }

        (float X, float Y, float Scale, float Turn, Rgb[] Hues)[] family =
        [
            (350, 358, 1.2f, -3, [0xF8C020, 0xF06020, 0xD82858]), (1150, 426, -1.2f, 2, [0xE858B8, 0x8858E0, 0x38A8F0]), (700, 846, 1.85f, 0, [0x18B8D8, 0x58D038, 0xF8D828]),
        ];
        foreach (var (x, y, scale, turn, hues) in family)
        {
            // The tail hangs behind the bough.
            e.Put(x, y, scale, turn, () => Tail(e, hues));
        }

        e.Bough([46, 38, 20], -30, 400, 300, 372, 560, 360, 800, 290);
        e.Bough([46, 36, 20], 1530, 470, 1200, 440, 980, 436, 840, 470);
        e.Bough([70, 60, 44], -30, 930, 400, 872, 900, 866, 1530, 800);
        e.Vine(Curve(1500, 20, 1200, 60, 900, 20, 640, 70), 0x70B840, 90);
        // This pass must use the same place, scale and turn as the tails, or body and tail come
        // apart.
        foreach (var (x, y, scale, turn, hues) in family)
        {
            e.Put(x, y, scale, turn, () => Chameleon(e, hues));
        }

        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(90, 640), (110, 1010), (1400, 660), (1240, 980), (1420, 930), (760, 90), (60, 70), (1440, 110),
            (900, 1030)])
        {
            e.Put(x, y, e.Between(1.3f, 1.8f), e.Spread(90), () => e.Blossom(e.Pick<Rgb>([0xF04848, 0xFC88B0, 0xFCA828, 0xFFF0E0]), 0xA01848));
        }

        e.Put(1210, 640, 0.6f, 30, () => e.Butterfly(0x2D7CF0, 0x88F0F0, 1));
    }

    /// <summary>
    /// The three hues run from x -150 to 180, about the animal's own length. The band wave is taken
    /// from the middle of each cell, so it changes from scale to scale, and it repeats about every
    /// 51 units. The reversed limits in Step(110, 80, p.X) fade the bands out between 80 and 110,
    /// keeping them off the head; the last Step darkens the cell edges.
    /// </summary>
    private static Ink Skin(Rgb[] hues) => new(p =>
    {
        var (middle, luck, border, _) = Cell(p / 5);
        float band = Sin(middle.X * 0.62f + 1.2f * Noise(middle.Y / 5, middle.X / 9));
        var colour = Rgb.Along((p.X + 150) / 330, hues).To(hues[2].To(0xE83030, 0.6f), Step(0.45f, 0.8f, band) * Step(110, 80, p.X) * 0.85f);
        return colour.Tone(luck * 0.24f - 0.04f - 0.3f * Step(0.14f, 0, border));
    });

    private static void Tail(Easel e, Rgb[] hues)
    {
        // The coil's radius shrinks from 96 to about 7 over 22 points while the angle goes through
        // 21 * 36 = 756 degrees, just over two turns. The fixed point (-70, -80) roots it under
        // the body.
        float[] coil = [.. Enumerable.Range(0, 22).Select(i => new Vector2(-130, 30) + Heading(20 - i * 36) * 96 * Pow(0.885f, i)).SelectMany(p => new[] { p.X, p.Y })];
        e.Fill(Taper([44, 26, 17, 11, 7, 4], [-70, -80, .. coil]), Skin(hues), Scaly);
    }

    private static void Chameleon(Easel e, Rgb[] hues)
    {
        var skin = Skin(hues);
        var shaded = new Ink(p => skin.At(p).Dark(0.32f));
        // The far legs are darkened and come before the body, the near legs after it.
        foreach (var (x, knee) in (ReadOnlySpan<(float, float)>)[(-34, -26), (40, 24)])
        {
            e.Fill(Taper([24, 16, 12], x, -72, x + knee, -38, x + knee * 0.3f, -4) + Line(10, x - 14, 8, x + knee * 0.3f, -7, x + 16, 9), shaded, Scaly.Lifted(3));
        }

        e.Along(Curve(-116, -84, -70, -146, 0, -170, 76, -146), 10, _ => e.Fill(Poly(2, -6, -13, 0, 2, 6), hues[2], Paper));
        e.Fill(Blob(-116, -64, -80, -134, 0, -168, 80, -146, 104, -90, 60, -48, -10, -38, -70, -44), skin, Scaly,
            () => e.Fill(Taper([0, 11, 0], -90, -82, 0, -100, 80, -104), 0xFFFFE8, Faint(0.3f, 5)));
        foreach (var (x, knee) in (ReadOnlySpan<(float, float)>)[(-56, 34), (62, -22)])
        {
            e.Fill(Taper([28, 19, 14], x, -76, x + knee, -40, x + knee * 0.3f + 8, -4) + Line(11, x - 4, 12, x + knee * 0.3f + 8, -6, x + 30, 10), skin, Scaly.Lifted(4));
        }

        e.Fill(Blob(70, -110, 72, -186, 72, -186, 126, -162, 176, -120, 186, -94, 150, -70, 100, -66), skin, Scaly);
        e.Fill(Line(3, 184, -98, 150, -88, 118, -90, 108, -98), hues[0].Dark(0.9f));
        // The rings are centred on (137, -122), where the eye goes, and not on the ball's own
        // centre.
        e.Ball(132, -122, 22, new Ink(p => hues[0].To(hues[2], 0.5f + 0.5f * Sin(Vector2.Distance(p, new Vector2(137, -122)) * 1.1f))), Scaly.Lifted(4));
        e.Eye(137, -122, 8.5f, 0xF8C040, 0.7f);
    }
}
