/*
 * Heaps buttons in two layers: a scattered bed of small ones, a shade to push it back, then packed
 * ones on top. Button takes its colour from its place on the sheet, so both layers follow the same
 * rainbow. It draws in a frame where the radius is nominally 50, rolls for a face, then adds holes
 * and sometimes thread. The crested and cloth faces return before the holes, and Rings supplies
 * the slope of the default face.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>A heap of buttons, tipped out so that their colours run like a rainbow.</summary>
internal sealed class Buttons : Illustrated
{
    public override string Name => "collections_1";

    public override string Title => "The button tin";

    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, 0x2A1C24);
        foreach (var place in e.Scatter(Sheet, 52))
        {
            Button(e, place, e.Between(30, 46));
        }

        e.Shade(Sheet, 0.4f, 0);
        foreach (var (place, radius) in e.Pack(Sheet, 92, 20, 5000).AsEnumerable().Reverse())
        {
            // The extra tenth takes each button past its packed disc, so close neighbours overlap
            // like a heap.
            Button(e, place, radius * 1.1f);
        }
    }

    private static void Button(Easel e, Vector2 place, float radius)
    {
        // The ramp runs from corner to corner: (0, 0) gives 0 and (1500, 1000) gives 2050 / 2050 =
        // 1, before noise and spread shift it.
        float hue = (place.X + place.Y * 0.55f) / 2050 + 0.1f * Noise(place.X / 300, place.Y / 300) + e.Spread(0.06f);
        var colour = e.Vary(Rgb.Along(hue, 0xE8609A, 0xDB2F35, 0xF07F24, 0xF7C92E, 0x6FB843, 0x17A8A0, 0x2D74D0, 0x8050C0), 0.16f)
            .Pale(e.Chance(0.2f) ? 0.45f : 0);
        using var placement = e.At(place, radius / 50, e.Spread(180));
        // Lift grows as the radius shrinks: 95 gives 6 and 38 gives 12. Multiplied by the
        // placement's scale, radius / 50, the first term comes to 7.6 at every size.
        var moulded = Enamel with { Rounding = 4, Lift = 380 / radius + 2 };
        switch (e.Roll(12))
        {
            case 0:
                // The absolute sine peaks six times in a turn, giving lobes between 41 and 51
                // units, one for each of the six petals.
                e.Fill(Polar(a => 41 + 10 * Abs(Sin(a * 3))), colour, moulded, () =>
                    e.Around(6, _ => e.Fill(Petal(26, 17).Moved(0, -18), colour.Pale(0.6f), Paper.Lifted(1)), 0.5f));
                break;
            case 1:
                Crested(e, colour, moulded);
                return;
            case 2:
                e.Fill(Circle(0, 0, 50), Ink.Checks(9, colour, Palette.Cream).Woven(0.12f, 1.5f), Soft.Lifted(moulded.Lift));
                return;
            case 3:
                e.Fill(Circle(0, 0, 50), ((Ink)colour).Dotted(Palette.Cream, 19, e.Between(4, 7), e.Roll(2) * 5), moulded with { Rounding = 9 });
                break;
            case 4:
                e.Fill(Circle(0, 0, 50), Ink.Wood(0xD2A066, false, place.X), moulded with { Gloss = 0.2f });
                e.Around(10, _ => e.Fill(Leaf(20, 12).Moved(0, -23), colour, Sunk(1)));
                break;
            case 5:
                e.Fill(Circle(0, 0, 50), Ink.Wash(34, colour.Pale(0.5f), 0xFFF8EC, 0xD8EEF0, 0xF5DCE8), moulded);
                e.Fill(Circle(0, 0, 33), null, Glossy with { Depth = -0.6f, Lift = 0 });
                break;
            case 6:
                e.Fill(Circle(0, 0, 50), colour, moulded with { Slope = p => new Vector2(p.Y, -p.X) / 90 * Sin(Atan2(p.X, p.Y) * 22) });
                e.Fill(Circle(0, 0, 27), colour.Pale(0.3f), Enamel);
                break;
            case 7:
                e.Fill(e.Chance(0.5f) ? Heart(56) : Box(-43, -43, 86, 86, 20), Ink.Stripes(9, 40, colour, colour.Pale(0.5f)),
                    moulded with { Rounding = 7 });
                break;
            // Rolls 8 to 11 all land here, which makes this ringed face four times as likely as
            // any other.
            default:
                e.Fill(Circle(0, 0, 50), Ink.Wash(30, colour.Dark(0.12f), colour, colour.Tone(0.15f)),
                    moulded with { Rounding = 0, Slope = Rings(e.Between(0.2f, 0.42f)) });
                break;
        }

        int holes = e.Chance(0.6f) ? 4 : 2;
        e.Around(holes, _ =>
        {
            e.Fill(Circle(0, -12, 7), null, Enamel with { Depth = -1, Lift = 0 });
            e.Dot(0, -12, 4.6f, 0x261820);
        });
        if (e.Chance(0.25f))
        {
            // Each strand sits 1.5 units off centre, so the turns for opposite holes lay two
            // strands side by side. Two holes give one such pair, four holes give a cross.
            e.Around(holes, _ => e.Thread(new Vector2(1.5f, -11), new Vector2(1.5f, 11), 2.8f, Palette.Cream));
        }
    }

    /// <summary>
    /// Returns a slope pointing along the radius. The cosine is measured from the rim at 50, so the
    /// edge looks the same for any pitch, and the ridges fade out between radius 34 and 20 to leave
    /// the middle smooth for the holes. The added 0.01 avoids dividing by zero at the centre.
    /// </summary>
    private static Func<Vector2, Vector2> Rings(float pitch) => p =>
    {
        float radius = p.Length() + 0.01f;
        return p / radius * (0.85f * Cos((50 - radius) * pitch) * Step(20, 34, radius) - radius / 150);
    };

    private static void Crested(Easel e, Rgb colour, Finish moulded)
    {
        e.Ball(0, 0, 50, Palette.Brass, Metal.Lifted(moulded.Lift));
        e.Around(24, _ => e.Ball(0, -42, 4.6f, Palette.Brass, Metal.Lifted(1)));
        e.Fill(Circle(0, 0, 35), colour.Dark(0.3f), Glossy.Lifted(1));
        e.Around(8, _ => e.Fill(Leaf(31, 12), Palette.Brass, Metal.Lifted(2)));
        e.Ball(0, 0, 9, Palette.Cream);
    }
}
