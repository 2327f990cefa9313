/*
 * Arranges pencils in two rings round a pile of shavings. Draw first covers the boards with
 * scraps, then moves the origin to the middle of the whirl, and everything after that is placed
 * relative to it. The outer ring comes first, so the inner one lies over it. Pencil and Shaving
 * both draw in their own frame; a pencil has its tip at the origin and its body running down the
 * positive y axis.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Coloured pencils in a whirl round their own shavings.</summary>
internal sealed class Pencils : Illustrated
{
    private static readonly Rgb Cedar = 0xEDC894;

    public override string Name => "collections_2";

    public override string Title => "Freshly sharpened";

    protected override void Draw(Easel e)
    {
        e.Boards(Sheet, 0x35505E, 190);
        e.Strew(Sheet, 17, 1, () => e.Fill(Poly(0, 0, 5, 1, 2, 4), e.Pick(Palette.Bright), Paper.Lifted(1.5f)));
        e.Strew(Sheet, 105, 0.8f, () => Shaving(e, Hue(e.Between(0, 1))));
        e.Shade(Sheet, 0.2f, 0);
        using var middle = e.At(690, 520);
        foreach (var (count, reach, offset) in (ReadOnlySpan<(int, float, float)>)[(34, 470, 0.22f), (34, 235, 0)])
        {
            e.Around(count, i =>
            {
                // The half turn makes the tip face the middle. The extra angle leans the pencils
                // into a whirl, about 7 degrees at a reach of 470 and 14 at 235.
                using (e.At(0, -reach - e.Between(0, reach * 0.16f), 1, 180 + 3250 / reach + e.Spread(0.8f)))
                {
                    // The offset also fades the colour: the inner ring has 0 and stays strong, the
                    // outer ring has 0.22 and is paled by 0.13 to 0.48.
                    Pencil(e, e.Vary(Hue((i + offset) / count), 0.1f).Pale(offset * e.Between(0.6f, 2.2f)),
                        e.Chance(0.3f) ? e.Between(300, 480) : 800);
                }
            }, offset);
        }

        foreach (var (place, radius) in e.Pack(Circle(0, 0, 160), 62, 36, 300))
        {
            using (e.At(place, radius / 46, e.Spread(180)))
            {
                Shaving(e, e.Pick(Palette.Bright));
            }
        }
    }

    /// <summary>
    /// Starts and ends on the same red, so the last pencil in a ring blends into the first.
    /// </summary>
    private static Rgb Hue(float share) =>
        Rgb.Along(share, 0xDE2F35, 0xF5822A, 0xFAD22E, 0x7CC23C, 0x14A58C, 0x2C9CE0, 0x3552C0, 0x8A48BD, 0xEC5CA0, 0xDE2F35);

    private static void Pencil(Easel e, Rgb colour, float length)
    {
        const float half = 26;
        // The divisor follows the cone's half-width, 26 at y = 90, so the slope runs from one side
        // to the other at any height. The 2 avoids dividing by zero at the tip.
        var cone = Glossy with { Rounding = 0, Gloss = 0.15f, Lift = 0, Slope = p => new Vector2(0.85f * p.X / (p.Y * 0.29f + 2), -0.15f) };
        e.Fill(Poly(0, 0, half, 90, half, length, -half, length, -half, 90), colour, Flat.Lifted(15));
        e.Fill(Poly(-1.5f, 0, 1.5f, 0, half, 90, half, 110, -half, 110, -half, 90), Ink.Wood(Cedar, true, length), cone, () =>
            e.Fill(Circle(0, 0, 32), colour.Dark(0.15f)));
        Ink lacquer = e.Roll(5) switch
        {
            0 => ((Ink)colour).Dotted(Palette.Cream, 20, 4.5f),
            1 => Ink.Stripes(15, 35, colour, colour.Pale(0.7f)),
            _ => ((Ink)colour).Streaked(0.07f, 4, 90),
        };
        // Flat between -10 and 10 and tilted outwards beyond 14 on either side, which shows three
        // faces of a six-sided pencil.
        var facets = Enamel with { Lift = 0, Rounding = 2, Slope = p => new Vector2(0.62f * (Step(10, 14, p.X) - Step(-10, -14, p.X)), 0) };
        // The scalloped top edge dips between 88 and 110, uncovering the wood, which is painted
        // down to 110 for this reason.
        e.Fill(Outline($"M-26 88Q-20 106-12 89Q0 110 12 89Q20 106 26 88V{length}H-26z"), lacquer, facets, () =>
        {
            // The cap keeps the bands clear of the metal on short pencils: at length 300 they end
            // by 254, and the metal starts at 272.
            float band = Min(length - 70, e.Between(250, 420));
            e.Fill(Box(-half, band, 52, 5) + Box(-half, band + 10, 52, 14) + Star(5, 9, 4).Moved(0, band - 26), 0xF2CC6A);
        });
        e.Fill(Box(-half, length - 6, 52, 46, 14), 0xF09A9C, Soft.Lifted(10));
        e.Fill(Box(-half - 1, length - 28, 54, 40, 3), Ink.Stripes(5, 0, Palette.Brass, 0xA8742A), Metal);
    }

    private static void Shaving(Easel e, Rgb colour)
    {
        float sweep = e.Between(190, 330);
        // This sequence is evaluated twice, for the outline and the painted rim. Both agree
        // because sweep is drawn beforehand; a random call inside it would pull them apart. The
        // radius grows from 44 to 56 with scallops of up to 5 more.
        var frill = Enumerable.Range(0, 121).Select(i => Heading(sweep * i / 120) * (44 + i * 0.1f + 5 * Abs(Sin(i * 0.3f))));
        // The inner arc runs backwards, from sweep to 0, so the outline closes without crossing
        // itself.
        var shaving = Poly(frill.Concat(Enumerable.Range(0, 20).Select(i => Heading(sweep * (19 - i) / 19) * 11)));
        var grain = new Ink(p => Cedar.Tone(0.16f * Noise(Degrees(p) / 2.5f, p.Length() / 30)
            + 0.06f * Sin(p.Length()) - 0.2f * Step(30, 10, p.Length())));
        e.Fill(shaving, grain, Paper with { Lift = 9, Slope = p => p / 130 + new Vector2(p.Y, -p.X) / 200 * Sin(Degrees(p) / 9) }, () =>
            e.Fill(Poly(frill, false).Edge(9), colour));
    }
}
