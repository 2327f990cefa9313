using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration.Daily;

/// <summary>Feathers of many birds, lying one over another.</summary>
internal sealed class Feathers() : DailyDrawing(42, "Fine feathers")
{
    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, 0x201830);
        foreach (var (spacing, scale) in (ReadOnlySpan<(float, float)>)[(105, 0.8f), (175, 1.15f)])
        {
            e.Haze(0x201830, 0.4f);
            foreach (var place in e.Scatter(Box(-120, -60, 1700, 1320), spacing))
            {
                float hue = Fraction(place.X / 1900 + place.Y / 3000 + e.Spread(0.12f));
                var colour = Rgb.Along(hue, [.. Palette.Bright, Palette.Bright[0]]);
                e.Put(place.X, place.Y, scale * e.Between(0.8f, 1.15f), () => Feather(e, colour), 25 + 50 * Noise(place.X / 600, place.Y / 600) + e.Spread(22));
            }
        }
    }

    private static void Feather(Easel e, Rgb colour)
    {
        var (kind, second) = (e.Roll(5), e.Pick<Rgb>([Palette.Cream, colour.Dark(0.8f), colour.Pale(0.7f)]));
        float width = e.Between(42, 58), bend = e.Spread(40);
        Vector2 Shaft(float t) => new(bend * t * t, -320 * t);
        var spots = ((Ink)colour).Dotted(second, 26, 6);
        Rgb Marking(Vector2 p) => kind switch
        {
            0 => colour.To(second, Step(-0.2f, 0.2f, Sin((p.Y + Abs(p.X) * 0.7f) / 8))),
            1 => spots.At(p),
            2 => Rgb.Along(Vector2.Distance(p, Shaft(0.76f)) / 62, 0x101850, 0x1830A0, 0x20C8D8, 0xE8A030, 0xF8E060, colour),
            3 => colour.To(second, Step(-215, -240, p.Y + Abs(p.X))),
            _ => Rgb.Along(-p.Y / 340, Palette.Cream, colour, colour.Dark(0.4f)),
        };
        var barbs = Enumerable.Range(0, 130).Select(i => 0.1f + i / 144f).ToList();
        Vector2 Tip(float t, int side) => Shaft(t) + Heading(side * Mix(58, 8, Pow(t, 6))) * width * 1.2f * Pow(Sin(0.2f + t * 2.5f), 0.5f);
        e.Fill(Poly([.. barbs.Select(t => Tip(t, 1)), .. barbs.AsEnumerable().Reverse().Select(t => Tip(t, -1))]), new Ink(p => Marking(p).Dark(0.25f)),
            Flat.Lifted(12));
        foreach (int side in (int[])[-1, 1])
        {
            foreach (float t in barbs)
            {
                var (root, tip) = (Shaft(t), Tip(t, side) + e.InDisc(t < 0.2f ? 16 : 3));
                float tone = e.Spread(0.13f) - side * 0.07f;
                for (float share = 0; share < 1.05f; share += 0.1f)
                {
                    var from = Vector2.Lerp(root, tip, share);
                    e.Dab(from, Vector2.Lerp(root, tip, share + 0.1f), 2.2f - share, 2.1f - share, Marking(from).Tone(tone));
                }
            }
        }

        e.Fill(Taper([5, 6, 3, 0.5f], 0, 40, 0, 0, bend / 4, -160, bend, -320), Palette.Cream, Soft.Lifted(2));
    }
}
