using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration.Daily;

/// <summary>Glass baubles and lights, close up among the fir twigs.</summary>
internal sealed class Baubles() : DailyDrawing(44, "Baubles on the tree")
{
    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, 0x0C281C);
        foreach (float shade in (float[])[0.5f, 0])
        {
            e.Strew(Sheet, 105, 1.2f, () =>
            {
                var green = e.Pick<Rgb>([0x2C8848, 0x48A050, 0x288070]).Dark(shade);
                e.Dab(0, 80, 0, -80, 5, 0x5A3820);
                for (float y = -85; y < 80; y += 1.1f)
                {
                    e.Dab(new Vector2(0, y), new Vector2(0, y) + Heading(e.Spread(62)) * 38, 3.2f, 1, e.Vary(green.Tone(-y / 400), 0.2f));
                }
            });
        }

        for (float y = 60; y < 1100; y += 330)
        {
            foreach (var (place, _, _) in Curve(-20, y, 400, y + 150, 950, y + 110, 1520, y - 90).Walk(19))
            {
                e.Ball(place.X, place.Y, 10, Palette.Brass, Metal);
            }
        }

        foreach (var (index, (place, radius)) in e.Pack(Sheet, 190, 46, 700).Index())
        {
            if (radius < 62)
            {
                e.Sparkle(place.X, place.Y, 40, 0xFFD070);
                e.Ball(place.X, place.Y, 9, (Rgb)0xFFF4C8 * 1.3f, Flat);
            }
            else
            {
                e.Put(place.X, place.Y, radius / 116, () => Bauble(e, ((Rgb[])[0xD81828, 0x2068D0, 0xF0A820, 0xE85898, 0x18A8A8, 0x8040C0,
                    0xF06820])[index % 7], index), e.Spread(10));
            }
        }

        e.Bloom(0.3f, 10, 0.8f);
    }

    private static void Bauble(Easel e, Rgb colour, int kind)
    {
        Rgb gilt = 0xFCE090;
        e.Fill(Ring(0, -126, 11, 3), Palette.Brass, Metal);
        e.Fill(Box(-18, -118, 36, 28, 4), Ink.Stripes(4, 90, Palette.Brass, gilt), Metal);
        Ink Round(Ink flat) => new(p => flat.At(p * (1 + p.LengthSquared() / 30000) + new Vector2(0, p.X * p.X / 500)));
        Ink glass = (kind % 4) switch
        {
            0 => colour,
            1 => Round(new Ink(p => Ink.Stripes(15, 0, colour, colour, Palette.Cream, colour,
                gilt).At(p with { Y = p.Y + Abs(Fraction(p.X / 40) - 0.5f) * 30 }))),
            2 => Round(((Ink)colour).Dotted(Palette.Cream, 44, 15, 6)),
            _ => Round(Ink.Stripes(20, 55, colour, colour, Palette.Cream)),
        };
        e.Ball(0, 0, 100, glass, Glossy with { Mirror = 0.4f, Lift = 16 }, () =>
        {
            if (kind % 4 == 0)
            {
                e.FolkRosette(80, [gilt, Palette.Cream, colour.Dark(0.4f)], Paper.Lifted(1));
            }
        });
    }
}
