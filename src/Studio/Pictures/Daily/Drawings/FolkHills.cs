using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration.Daily;

/// <summary>Hill behind hill, each in a pattern of its own, with a cottage on every one.</summary>
internal sealed class FolkHills() : DailyDrawing(34, "Over the patterned hills")
{
    protected override void Draw(Easel e)
    {
        e.Put(420, 270, 1, () =>
        {
            for (int ring = 24; ring > 0; ring--)
            {
                var colour = Rgb.Along(ring / 24f, 0xFFE070, 0xF89858, 0xE86888, 0x7858B8, 0x3050A8);
                e.Fill(Polar(a => ring * 52 + 5 * Cos(a * ring * 5), 720), ((Ink)colour.Tone(ring % 2 * 0.1f)).Dotted(colour.Pale(0.4f), 22, 2.5f), Paper);
            }

            e.FolkRosette(130, [0xF8B020, 0xFFF0B0, 0xE85828], Paper);
        });
        e.Put(1180, 110, 0.6f, () => e.Balloon(0xD9382F, Palette.Cream, 0x1E9E94));
        e.Put(860, 150, 0.36f, () => e.Balloon(0x2D7CC9, 0xF5C033));
        Rgb[] crops = [0x68B048, 0xF0C038, 0x289888, 0xE88038, 0xA8C848, 0x9868C0, 0x388858];
        int count = 0;
        for (int row = 0; row < 4; row++)
        {
            float scale = 0.8f + row * 0.28f;
            for (float x = row % 2 * 240 - 30; x < 1700; x += 400 + row * 50)
            {
                float top = 390 + row * 175 + e.Spread(35);
                var (hill, crop) = (Oval(x, top + 330, 340 + row * 30, 330), crops[count++ * 3 % 7]);
                e.Fill(hill, (count % 4) switch
                {
                    0 => Ink.Stripes(16, e.Spread(60), crop, crop.Dark(0.25f), crop, crop.Pale(0.4f)),
                    1 => ((Ink)crop).Dotted(Palette.Cream, 34, 11, 5),
                    2 => Ink.Checks(24, crop.Pale(0.3f), crop.Dark(0.3f)),
                    _ => ((Ink)crop).Dotted(crop.Dark(0.4f), 24, 7),
                }, Cushion with { Rounding = 40, Depth = 0.5f, Lift = 12 });
                e.Stitch(Oval(x, top + 330, 328 + row * 30, 318), Palette.Cream, 14, 2.6f);
                foreach (float side in (float[])[-190, -120, 130, 195])
                {
                    e.Put(x + side, top + 22 + side * side / 760, scale * e.Between(0.7f, 1), () => LollipopTree(e));
                }

                e.Put(x, top + 26, scale, () => e.Cottage(e.Pick<Rgb>([0xFBEBC8, 0xF8C8C0, 0xC8E0F0]), e.Pick<Rgb>([0xD9382F, 0x2F5690, 0x74406F]),
                    e.Pick(Palette.Bright)));
            }
        }

        e.Plant(Box(0, 1080, 1500, 40), 46, 1.2f, () => e.StemFlower(e.Pick(Palette.Blossoms)), 10);
    }

    private static void LollipopTree(Easel e)
    {
        var colour = e.Pick<Rgb>([0x187858, 0xD84838, 0xF078A0, 0x2870B0, 0x58A038]);
        e.Fill(Taper([9, 6], 0, 0, 0, -50), 0x5A3828, Paper);
        using var crown = e.At(0, -68);
        e.Fill(Circle(0, 0, 32), colour, Soft with { Depth = 0.5f }, () => e.FolkRosette(27, [colour.Pale(0.5f), colour.Dark(0.3f), 0xF5C033], Flat, 2));
    }
}
