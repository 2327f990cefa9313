/*
 * Embroiders a symmetrical tree on woven cloth, working from back to front. Draw runs Half twice,
 * once flipped, then lays the trunk and the middle flowers over the line where the halves meet,
 * and rumples the whole at the end. Flower, Bird and the leaves in Half pass their shapes to
 * Satin, which shades them as parallel threads. Stems, flowers and birds match on both sides,
 * while the scattered sprigs and leaf greens are drawn at random for each half.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>A tree of life with two birds, in satin stitch on dark linen.</summary>
internal sealed class Embroidery : Illustrated
{
    private static readonly Rgb[] Silks = [0xE83040, 0xF88828, 0xFCC838, 0xF878A8, 0x38A8E8, 0xA868E0, 0xFCF0DC];
    private static readonly Rgb[] Greens = [0x48A848, 0x90C840, 0x20A088];

    public override string Name => "patterns_5";

    public override string Title => "The embroidered tree";

    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, ((Ink)0x222C50).Woven(0.3f, 2.6f));
        foreach (int side in (int[])[-1, 1])
        {
            // A scale of -1 serves as a left-right flip, with y still running down. Half can
            // therefore measure x outwards from the trunk at 750.
            using (e.At(750, 0, side))
            {
                Half(e);
            }
        }

        e.Strand(Curve(750, 900, 750, 200), 11, Greens[0]);
        Flower(e, 750, 190, 135, 0);
        Flower(e, 750, 470, 105, 4);
        Flower(e, 750, 700, 72, 2);
        using (e.At(750, 920))
        {
            Satin(e, Heart(135), Silks[0], 80);
            e.Stitch(Heart(112), Silks[6], 12, 3.4f);
            Flower(e, 0, 5, 50, 6);
        }

        // Dividing the index by 3 keeps three crosses in a row in one silk: 0 to 2 take the first,
        // 3 to 5 the second, 6 to 8 the third, and 9 starts again.
        foreach (var (index, (place, _, _)) in Box(22, 22, 1456, 1036).Walk(24).Index())
        {
            using (e.At(place))
            {
                e.BothSides(() => e.Thread(new Vector2(-8), new Vector2(8), 4.5f, Silks[index / 3 % 3]));
            }
        }

        e.Rumple(Sheet, 0.2f);
    }

    private static void Half(Easel e)
    {
        // Flat lists of x, y pairs. The first three stems leave the trunk at x = 0; the last two
        // begin at a point of an earlier stem, so moving that point means moving both.
        float[][] stems =
        [
            [0, 880, 180, 900, 360, 960, 570, 910], [0, 840, 170, 760, 400, 770, 600, 640], [0, 620, 130, 520, 170, 360, 290, 190],
            [170, 360, 330, 330, 470, 290, 590, 160], [400, 770, 560, 560, 630, 400],
        ];
        foreach (var place in e.Scatter(Box(30, 50, 680, 980), 44))
        {
            using var placement = e.At(place, e.Between(0.7f, 1.2f), e.Spread(90));
            var silk = e.Pick(Silks);
            e.Around(6, _ => e.Thread(new Vector2(0, -4), new Vector2(0, -11), 3.6f, silk));
            e.Ball(0, 0, 3, Silks[2], Soft.Lifted(1));
        }

        foreach (var xy in stems)
        {
            foreach (var (index, (place, degrees, _)) in Curve(xy).Walk(34).Index())
            {
                using var placement = e.At(place, e.Between(0.85f, 1.15f), degrees + (index % 2 == 0 ? 52 : -52));
                var green = e.Pick(Greens);
                // Cutting the leaf down to its right half and drawing that on both sides mirrors
                // the thread direction too, so the threads meet at the midrib in a V.
                e.BothSides(() => Satin(e, Leaf(78, 38) & Box(0, -90, 40, 90), green, 50));
            }

            // Comes after the leaves so that the stem covers their feet.
            e.Strand(Curve(xy), 8, Greens[0]);
        }

        // The last number is an index into Silks. The first five flowers sit at the ends of the
        // five stems, in another order, and hide where those stop.
        foreach (var (x, y, radius, silk) in (ReadOnlySpan<(float, float, float, int)>)
            [(580, 915, 98, 1), (610, 650, 84, 5), (290, 180, 96, 2), (585, 160, 100, 3), (635, 395, 66, 4), (280, 945, 70, 3)])
        {
            Flower(e, x, y, radius, silk);
        }

        using (e.At(290, 745, -1.15f))
        {
            Bird(e);
        }
    }

    /// <summary>
    /// Shades the shape by distance across the thread direction. The sine repeats every 2π / 1.9,
    /// about 3.3 units, which is one thread; the noise uses the same 3.3, so tone varies from
    /// thread to thread and only slowly along them. Degrees are taken in the current frame, so
    /// threads turn with a shape placed by At but not with one turned by Moved.
    /// </summary>
    private static void Satin(Easel e, Shape shape, Rgb silk, float degrees)
    {
        var across = Heading(degrees + 90);
        var threads = new Ink(p =>
            silk.Tone(0.17f * Sin(Vector2.Dot(p, across) * 1.9f) + 0.13f * Noise(Vector2.Dot(p, across) / 3.3f, p.Length() / 50)));
        e.Fill(shape, threads, Cushion with { Rounding = 5, Depth = 0.7f, Lift = 3, Gloss = 0.12f });
    }

    /// <summary>
    /// Lays three rings of petals from the outside in, reaching 1, 0.73 and 0.46 of the radius.
    /// Silk must be 0 to 6; it sets the main colour and a count of 7, 9 or 11 petals, so silk 5
    /// gives 7 + 2 * 2 = 11. Petal widths divide by that count to keep a ring evenly filled, and
    /// odd rings turn by half a petal to sit in the gaps.
    /// </summary>
    private static void Flower(Easel e, float x, float y, float radius, int silk)
    {
        using var place = e.At(x, y);
        int petals = 7 + silk % 3 * 2;
        for (int ring = 0; ring < 3; ring++)
        {
            float reach = radius * (1 - ring * 0.27f);
            var petal = (silk + ring) % 2 == 0 ? Petal(reach, reach * 5.2f / petals) : Leaf(reach, reach * 5.6f / petals);
            var colour = ring == 1 ? Silks[silk].Pale(0.5f) : Silks[(silk + ring) % 7];
            e.Around(petals, _ => Satin(e, petal, colour, 0), ring * 0.5f);
        }

        // Steps of 137.5 degrees with a square-root distance spread the seeds evenly. For a radius
        // of 100 the outermost lies at √24 * 4.2, about 20.6; counting down lets inner seeds
        // overlap outer ones.
        for (int knot = 24; knot >= 0; knot--)
        {
            var spot = Heading(knot * 137.5f) * Sqrt(knot) * radius * 0.042f;
            e.Ball(spot.X, spot.Y, radius * 0.04f, Silks[2], Soft.Lifted(1.5f));
        }
    }

    /// <summary>
    /// Order matters: the body is stitched after the tail, legs, crest and beak and hides where
    /// they join, then the wing and the eye go on top.
    /// </summary>
    private static void Bird(Easel e)
    {
        for (int i = 0; i < 5; i++)
        {
            using var plume = e.At(-60, -90, 1, -112 + i * 21);
            Satin(e, Petal(170, 46), Silks[i], 0);
            Satin(e, Circle(0, -140, 13), Silks[6], 90);
        }

        e.Thread(new Vector2(0, -46), new Vector2(-4, 6), 5, Silks[1]);
        e.Thread(new Vector2(24, -46), new Vector2(26, 10), 5, Silks[1]);
        for (int i = 0; i < 3; i++)
        {
            Satin(e, Petal(46, 16).Moved(56, -236, 1, i * 28 - 44), Silks[0], 0);
        }

        Satin(e, Poly(90, -226, 128, -208, 90, -196), Silks[2], 90);
        Satin(e, Blob(-86, -104, -10, -136, 22, -190, 40, -238, 82, -238, 96, -196, 98, -120, 60, -52, -14, -42), Silks[6], 50);
        for (int i = 0; i < 4; i++)
        {
            // These feathers are turned by Moved, so the thread angle has to advance by the same
            // 17 degrees per feather to stay 12 degrees off its axis.
            Satin(e, Leaf(124 - i * 12, 40).Moved(52, -104, 1, -112 + i * 17), i % 2 == 0 ? Silks[4] : 0x2868D0, -100 + i * 17);
        }

        e.Ball(68, -214, 7, Palette.Soot);
    }
}
