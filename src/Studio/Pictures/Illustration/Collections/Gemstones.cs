/*
 * Lays out a tray of gems on mottled velvet. Draw packs discs over the sheet, turns some of the
 * smallest into pearls and hands the rest to Stone, which works in a frame scaled so that a radius
 * of 92 fills the disc. Stone picks an outline, the girdle, and derives every facet from its
 * corners by scaling them towards the origin. Any new outline must therefore surround the origin,
 * with its corners listed in order.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Cut stones of every colour with pearls between them, on dark velvet.</summary>
internal sealed class Gemstones() : Drawing("collections_7", "The jeweller’s tray")
{
    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, Ink.Wash(120, 0x181430, 0x382858).Gritty(0.2f));
        e.Strew(Sheet, 20, 1, () => e.Ball(0, 0, 8, e.Pick<Rgb>([0xC89030, 0x886020, 0xB8A8C0]), Metal));
        e.Shade(Sheet, 0.5f);
        Rgb[] hues = [0xE01840, 0xF87818, 0xF8C820, 0x20B858, 0x18C0D0, 0x2858E0, 0x9038D8, 0xF858A8];
        var stones = e.Pack(Sheet, 150, 17, 14000);
        foreach (var (place, radius) in stones)
        {
            var colour = Rgb.Along((place.X + place.Y * 0.5f + e.Spread(380)) / 2040, hues);
            if (radius < 24 && e.Chance(0.6f))
            {
                e.Ball(place.X, place.Y, radius, Ink.Around(place.X, place.Y, radius, 0xFFFFFF, 0xF0D8E0), Glossy);
            }
            else
            {
                e.Put(place.X, place.Y, radius / 92, e.Spread(180), () => Stone(e, colour, radius > 70));
            }
        }

        // Sparkles get a loop of their own so that no stone painted later can cover them.
        foreach (var (place, radius) in stones.Where(stone => stone.Radius > 40))
        {
            e.Sparkle(place.X - radius * 0.35f, place.Y - radius * 0.4f, radius * 0.36f, 0xFFFFFF);
        }
    }

    private static void Stone(Easel e, Rgb colour, bool set)
    {
        // The third outline is a pear: its width factor is 0 at 0 degrees, about 0.81 at 90 and 1
        // at 180. The fourth alternates 86 and 102, and its test for multiples of 90 is exact
        // because eight corners fall on whole steps of 45.
        var girdle = e.Roll(5) switch
        {
            0 => [new(-44, -88), new(44, -88), new(68, -62), new(68, 62), new(44, 88), new(-44, 88), new(-68, 62), new(-68, -62)],
            1 => Corners(12, a => Heading(a) * new Vector2(78, 100)),
            2 => Corners(12, a => Heading(a) * new Vector2(88 * Pow(Abs(Sin(a * PI / 360)), 0.6f), 102)),
            3 => Corners(8, a => Heading(a) * (a % 90 == 0 ? 86 : 102)),
            _ => Corners(12, a => Heading(a) * 96),
        };
        e.Fill(Poly(girdle), colour.Dark(0.5f), Flat.Lifted(12));
        for (int i = 0; i < girdle.Length; i++)
        {
            // The remainders wrap round to the first corners, so the last edges close the ring of
            // facets.
            var (from, to) = (girdle[i], girdle[(i + 1) % girdle.Length]);
            // Scaling the sum of two corners by 0.39 puts the star point at 78% of the way to the
            // edge's midpoint, between the girdle and the table at 54%. The five facets below
            // share these points, so they meet without gaps.
            var (star, next) = ((from + to) * 0.39f, (to + girdle[(i + 2) % girdle.Length]) * 0.39f);
            Facet(0.5f, from, to, star);
            Facet(0.4f, star, to, next, to * 0.54f);
            Facet(0.55f, from * 0.54f, star, to * 0.54f);
            Facet(0.3f, from * 0.54f, (from + to) * 0.27f, Vector2.Zero);
            Facet(0.3f, to * 0.54f, (from + to) * 0.27f, Vector2.Zero);
        }

        e.Fill(Poly(girdle.Select(corner => corner * 0.54f)), Ink.Across(-50, 50, 0xFFFFFF, colour), Faint(0.28f));
        e.Fill(Poly(girdle), null, Flat with { Rounding = 24, Depth = 0.55f });
        if (set)
        {
            e.Along(Poly(girdle), 13, _ => e.Ball(0, 0, 7, 0xF0C050, Metal));
        }

        // Paints one facet in a random tone within the contrast given. Only tones above 0.3 flash
        // pale, so the table facets, at contrast 0.3, stay calmer. The first corner matters:
        // shading starts there at -0.08 and brightens with distance, reaching 0.17 at 50 units.
        void Facet(float contrast, params Vector2[] corners)
        {
            float tone = e.Spread(contrast);
            var shade = tone > 0.3f ? colour.Pale(tone * 1.3f) : e.Vary(colour.Tone(tone), 0.2f);
            e.Fill(Poly(corners), new Ink(p => shade.Tone(Vector2.Distance(p, corners[0]) / 200 - 0.08f)));
            e.Fill(Poly(corners).Edge(0.7f), colour.Pale(0.7f), Faint(0.45f));
        }
    }

    private static Vector2[] Corners(int count, Func<float, Vector2> at) => [.. Enumerable.Range(0, count).Select(i => at(360f * i / count))];
}
