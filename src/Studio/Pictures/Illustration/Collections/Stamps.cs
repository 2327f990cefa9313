/*
 * Covers a table with airmail envelopes, then lays two layers of stamps over them, the second
 * larger and more widely spaced. Each layer begins with a shade over the whole sheet, which sets
 * back what is already there. A single counter runs through both layers and gives each stamp its
 * vignette and badge. Stamp builds the perforated paper and prints on it from the frame inwards,
 * with Postmark last so that its ink crosses the whole design.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Postage stamps from everywhere, spread over airmail envelopes.</summary>
internal sealed class Stamps : Illustrated
{
    public override string Name => "collections_6";

    public override string Title => "Letters from afar";

    protected override void Draw(Easel e)
    {
        e.Boards(Sheet, 0x6A4228, 200);
        e.Strew(Sheet, 330, 1, () =>
        {
            e.Fill(Box(-260, -170, 520, 340, 4), Ink.Stripes(24, 45, 0xC8342F, Palette.Cream, 0x2A5AA0, Palette.Cream), Paper.Lifted(6));
            e.Fill(Box(-242, -152, 484, 304), ((Ink)0xE8D4A8).Mottled(0.1f, 30));
        });
        int kind = 0;
        foreach (var (spacing, scale) in (ReadOnlySpan<(float, float)>)[(170, 1.25f), (262, 1.62f)])
        {
            e.Shade(Sheet, 0.16f, 0);
            foreach (var place in e.Scatter(Sheet, spacing))
            {
                using (e.At(place, scale * e.Between(0.9f, 1.1f), e.Spread(26)))
                {
                    Stamp(e, kind += 5);
                }
            }
        }
    }

    private static void Stamp(Easel e, int kind)
    {
        var (across, down) = e.Pick([(56f, 72f), (76f, 60f), (64f, 64f)]);
        var paper = Box(-across, -down, across * 2, down * 2);
        // Subtracts a hole every 8 units along the edge. The holes are centred on the outline, so
        // each bites a half circle and leaves 3.2 units of paper between.
        var perforated = paper.Walk(8).Aggregate(paper, (shape, hole) => shape - Circle(hole.Place, 2.4f));
        var colour = e.Pick(Palette.Bright).Dark(0.25f);
        e.Fill(perforated, ((Ink)e.Vary(0xFAF2DE, 0.04f)).Gritty(0.03f), Paper.Lifted(4), () =>
        {
            e.Fill(Box(7 - across, 7 - down, across * 2 - 14, down * 2 - 14), ((Ink)colour).Dotted(colour.Pale(0.5f), 4, 1));
            // The smallest half side of any window is 56 - 13 = 43, so a corner of 40 still fits
            // each format and gives almost round ends.
            float corner = e.Pick([0f, 12, 40]);
            var window = Box(13 - across, 13 - down, across * 2 - 26, down * 2 - 26, corner);
            e.Fill(window, null, Flat, () =>
            {
                using (e.At(0, 0, 0.92f))
                {
                    e.Vignette(kind);
                }
            });
            e.Fill(window.Edge(1.3f), Palette.Cream);
            e.Dot(across - 19, down - 19, 10, Palette.Cream);
            e.Dot(across - 19, down - 19, 8.6f, colour);
            // Because the kind goes up by 5, the points cycle through 6, 7, 8 and 5 from one stamp
            // to the next.
            e.Fill(Star(5 + kind % 4, 6.5f, 2.8f).Moved(across - 19, down - 19), Palette.Cream);
            if (e.Chance(0.45f))
            {
                Postmark(e, across, down);
            }
        });
    }

    /// <summary>
    /// Works in the stamp's frame, near its left edge and at the top or bottom by chance. The wavy
    /// lines, at -7, 0 and 7, join the two rings in one shape, so a single retouch darkens overlaps
    /// only once. It blends with the colour beneath, unevenly through the noise, instead of
    /// covering it.
    /// </summary>
    private static void Postmark(Easel e, float across, float down)
    {
        using var place = e.At(10 - across, (down - 14) * e.Pick([-1, 1]), 1, e.Spread(25));
        var mark = Enumerable.Range(-1, 3).Select(i => i * 7f)
            .Aggregate(Ring(0, 0, 30, 1.6f) + Ring(0, 0, 22, 1), (shape, y) => shape + Line(1.3f, 34, y, 48, y - 4, 62, y, 76, y - 4, 90, y));
        e.Retouch(mark, (p, under) => under.To(0x242038, 0.55f + 0.3f * Noise(p.X / 3, p.Y / 3)));
    }
}
