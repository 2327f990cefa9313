/*
 * Fills the sheet in order of depth: shaded leaves, fronds, packed flowers, then nine butterflies
 * over them. The packing yields a place and radius for each flower, which is drawn at the origin
 * under a scope that scales and turns it. Hydrangea relies on that scope and draws in its own
 * units.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Butterflies of many kinds over a bed of pale flowers.</summary>
internal sealed class ButterflyGarden : Illustrated
{
    public override string Name => "animals_2";

    public override string Title => "Butterfly summer";

    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, 0x173C30);
        e.Strew(Sheet, 70, 1.5f, () => e.VeinedLeaf(e.Vary(e.Pick(Palette.Greens))));
        e.Shade(Sheet, 0.35f, 0);
        e.Strew(Sheet, 190, 2.4f, () => e.Frond(e.Pick(Palette.Greens)));
        foreach (var (place, radius) in e.Pack(Sheet, 130, 40, 500))
        {
            var colour = Rgb.Along(place.X / 1500 + e.Spread(0.3f), 0xF9B4CC, 0xFBF4E8, 0xC4B0F0, 0xA8C8F8, 0xFBF4E8, 0xFCE08C);
            // The radius becomes a scale, so 108 gives 2 and 40 gives 0.74; past 75 there is room
            // for the many florets of a full head.
            using var placement = e.At(place, radius / 54, e.Spread(180));
            if (radius > 75)
            {
                Hydrangea(e, colour);
            }
            else
            {
                e.AnyBloom(colour);
            }
        }

        (float X, float Y, float Scale, Rgb Inner, Rgb Outer, int Kind)[] flight =
        [
            (740, 520, 2.7f, 0x1848D0, 0x38D8F8, 1), (260, 260, 2, 0xE85A14, 0xFBAE24, 0), (1240, 250, 2.05f, 0xA81C24, 0xE8482C, 2),
            (1220, 820, 2.1f, 0xF5C424, 0xFDF090, 4), (280, 810, 1.95f, 0x0E9C68, 0xB4EC58, 7), (700, 140, 1.15f, 0x7A30C0, 0xE88CF0, 5),
            (740, 940, 1.25f, 0xE03C80, 0xFCB8C8, 6), (1400, 540, 0.85f, 0x20B0C8, 0xD0F8F0, 3), (95, 540, 0.8f, 0xF0B020, 0xFFF4C0, 11),
        ];
        foreach (var (x, y, scale, inner, outer, kind) in flight)
        {
            using (e.At(x, y, scale, e.Spread(34)))
            {
                e.Butterfly(inner, outer, kind, 17);
            }
        }
    }

    private static void Hydrangea(Easel e, Rgb colour)
    {
        e.Ball(0, 0, 48, colour.Dark(0.6f), Soft.Lifted(10));
        // Florets go from the rim inwards, so the centre lies on top. Turning 137.5 degrees each
        // time keeps them from lining up, and the square root spreads them evenly: floret 11 is at
        // 23, half of the 46 reached by floret 44.
        for (int i = 44; i >= 0; i--)
        {
            var place = Heading(i * 137.5f) * Sqrt(i / 44f) * 46;
            var tone = e.Vary(colour.Tone(-(place.X + place.Y) / 330 - 0.06f), 0.05f);
            using var floret = e.At(place, 1, e.Spread(45));
            e.Around(4, _ => e.Fill(Leaf(12.5f, 12), Ink.Around(0, 0, 11, tone.Dark(0.3f), tone), Soft with { Depth = 0.4f, Lift = 1.2f }));
            e.Dot(0, 0, 1.2f, 0xFFF4B0);
        }
    }
}
