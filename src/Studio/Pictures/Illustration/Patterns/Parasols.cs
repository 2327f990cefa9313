/*
 * Scatters parasols over a dark sheet in two layers, the upper one sparser and larger. Parasol
 * draws one about the origin with a radius of 100: pleated paper first, then the ribs and the hub
 * over it. Motif runs inside the paper's fill and paints one of five patterns, before the rim band
 * and the ribs that cross it.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Painted paper parasols, open and overlapping.</summary>
internal sealed class Parasols : Illustrated
{
    private static readonly Rgb[] Papers = [0xE03830, 0x2C9CA8, 0xF4B430, 0xF088A8, 0x2C58A8, 0xF8ECD0, 0xF07830, 0x8C58B0, 0x68B058];

    public override string Name => "patterns_6";

    public override string Title => "Paper parasols";

    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, 0x301820);
        int count = 0;
        foreach (var (spacing, scale) in (ReadOnlySpan<(float, float)>)[(250, 1.9f), (385, 2.15f)])
        {
            // Shading the whole sheet again before the second layer darkens the first, which sets
            // the upper parasols off from it.
            e.Shade(Sheet, 0.22f, 0);
            foreach (var place in e.Scatter(Sheet, spacing))
            {
                using (e.At(place, scale * e.Between(0.8f, 1.12f), e.Spread(180)))
                {
                    // Arguments are evaluated left to right, so both use the same count before it
                    // goes up. Nine papers and five kinds share no factor, so a pairing returns
                    // after 45 parasols.
                    Parasol(e, Papers[count % Papers.Length], count++ % 5);
                }
            }
        }
    }

    private static void Parasol(Easel e, Rgb paper, int kind)
    {
        const int ribs = 32;
        // Pale papers need a strong contrast colour, as cream would hardly show on them.
        var contrast = paper.Luminance > 0.7f ? e.Pick<Rgb>([0xD03030, 0x28509C]) : Palette.Cream;
        // The first term slopes outwards like a shallow dome. The second runs from -1 to 1 within
        // one rib and then jumps back, which makes the light fall as on folded pleats.
        var pleated = Flat with { Lift = 13, Slope = p => p / 230 + Heading(Degrees(p) + 90) * 0.26f * (Fraction(Degrees(p) * ribs / 360) * 2 - 1) };
        // The sine touches zero 32 times round the rim, so the paper reaches 100 at the ribs and
        // dips to 98.2 between them. 256 points give eight to a scallop.
        e.Fill(Polar(a => 100 - 1.8f * Abs(Sin(a * ribs / 2)), 256),
            Ink.Around(0, 0, 100, paper.Tone(0.35f), paper.Tone(0.1f), paper).Mottled(0.06f, 3), pleated, () =>
        {
            Motif(e, paper, contrast, kind);
            // Follows the motif so as to cover its outer ends.
            e.Fill(Ring(0, 0, 98, 7), paper.Dark(0.55f));
        });
        e.Around(ribs, _ =>
        {
            e.Dab(0, -10, 0, -99, 0.6f, paper.Dark(0.7f), 0.55f);
            e.Thread(new Vector2(0, -98), new Vector2(0, -102), 1.5f, 0xD8B070);
        });
        e.Fill(Polar(a => 12 + Sin(a * 12)), paper.Dark(0.7f), Soft.Lifted(2));
        e.Ball(0, 0, 6, Palette.Brass, Metal);
    }

    private static void Motif(Easel e, Rgb paper, Rgb contrast, int kind)
    {
        switch (kind)
        {
            case 0:
                e.Around(3, _ =>
                {
                    var twig = Curve(-30, -92, -10, -66, 24, -56, 50, -28);
                    e.Fill(twig.Edge(2.4f), 0x482828);
                    foreach (var (place, _, _) in twig.Walk(13))
                    {
                        using (e.At(place + e.InDisc(12), e.Between(0.14f, 0.25f)))
                        {
                            e.Blossom(contrast.To(0xF8B0C8, 0.3f), 0xD83060);
                        }
                    }
                });
                break;
            case 1:
                for (float reach = 92; reach > 20; reach -= 17)
                {
                    // A for loop has one variable for all its turns, so the ink's function needs
                    // its own copy of the reach to keep the right radius whenever it is called.
                    float own = reach;
                    // Reach falls by 17 per row and 17 / 34 is 0.5, so rows are offset by half a
                    // scale. Dividing by own gives large and small scales the same number of
                    // rings.
                    e.Around(16, _ => e.Fill(Circle(0, -own, own * 0.22f),
                        new Ink(p => paper.To(contrast, Step(0, 0.5f, Sin(Vector2.Distance(p, new Vector2(0, -own)) * 90 / own))))), reach / 34);
                }

                break;
            case 2:
                e.FolkRosette(88, [contrast, e.Pick(Papers), paper.Luminance > 0.7f ? 0xD83838 : paper.Dark(0.4f), Papers[2]], Flat);
                break;
            case 3:
                e.Around(5, _ =>
                {
                    using (e.At(0, -62, 0.3f, 40))
                    {
                        e.Butterfly(e.Pick(Palette.Bright), contrast, 3, 0);
                    }
                });
                e.Fill(Ring(0, 0, 27, 8), contrast);
                break;
            default:
                e.Around(7, i =>
                {
                    e.Fill(Taper([2, 14, 3], 0, -14, 22, -46, 14, -100), paper.Dark(0.35f));
                    using (e.At(-12, -68, 0.38f))
                    {
                        e.Rosette(contrast, Papers[2], 14, 3);
                    }
                });
                break;
        }
    }
}
