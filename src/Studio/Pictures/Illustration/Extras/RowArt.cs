using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>The flags and the backgrounds of the catalogue's special rows. Backgrounds are pale, for titles and tiles stand on them.</summary>
internal static class RowArt
{
    private static readonly SKSizeI Background = new(1400, 400);
    private static readonly SKSizeI Flag = new(180, 120);

    public static void Write()
    {
        Save("packs", Background, Confetti);
        Save("usa", Background, Canyon);
        Save("japan", Background, Waves);
        Save("US", Flag, StarsAndStripes);
        Save("JP", Flag, e => e.Fill(Sheet, 0xFFFFFF, Flat, () => e.Fill(Circle(750, 540, 300), 0xBC002D)));
    }

    private static void Save(string name, SKSizeI size, Action<Easel> draw)
    {
        var e = new Easel(1);
        draw(e);
        using var full = e.ToBitmap();
        using var fitted = PictureFiles.Shrink(full, size.Width, size.Height);
        PictureFiles.SavePng(fitted, PictureFiles.PathOf("Rows", name + ".png"));
    }

    private static void Confetti(Easel e)
    {
        e.Fill(Sheet, Ink.Across(0, 1500, 0xFCEBC4, 0xFADCC4, 0xF4D8DC));
        e.Strew(Sheet, 62, 1, () => e.Fill(e.Pick([Star(5, 13, 6), Circle(0, 0, 6), Heart(10), Box(-10, -3, 20, 6, 3)]), e.Pick(Palette.Bright), Faint(0.2f)));
    }

    private static void Canyon(Easel e)
    {
        e.Fill(Sheet, Ink.Down(320, 640, 0xD8E8F4, 0xFCF0D8));
        e.Fill(Circle(1090, 500, 90), 0xFFF8E4);
        e.Strew(Box(0, 330, 1500, 130), 70, 1, () => e.Fill(Star(5, 9, 4), 0xFFFFFF));
        for (int range = 0; range < 3; range++)
        {
            var mesas = Enumerable.Range(0, 301).Select(i =>
                new Vector2(i * 5, 620 + range * 48 - (110 - range * 30) * Maths.Step(0.05f, 0.3f, Maths.Clouds(new Vector2(i / 22f, range * 7), 3))));
            e.Fill(Poly([.. mesas, new(1500, 800), new(0, 800)]), Rgb.Along(range / 2f, 0xF6DEC8, 0xECBC9C));
        }
    }

    private static void Waves(Easel e)
    {
        e.Fill(Sheet, Ink.Down(320, 700, 0xFCF0E8, 0xF8DCE0));
        e.Strew(Box(0, 320, 1500, 280), 84, 1, () => e.Around(5, _ => e.Fill(Petal(15, 13), 0xF6C8D2)));
        for (int i = 0; i < 18 * 8; i++)
        {
            for (int ring = 0; ring < 6; ring++)
            {
                e.Dot(i % 18 * 90 - i / 18 % 2 * 45, 660 + i / 18 * 23, 46 - ring * 7.5f, ring % 2 == 0 ? 0xC4D8E8 : 0xECF2F4);
            }
        }
    }

    private static void StarsAndStripes(Easel e)
    {
        const float stripe = 1000f / 13;
        using var top = e.At(0, 40);
        e.Fill(Sheet, Ink.Stripes(stripe, 180, 0xB22234, 0xFFFFFF));
        e.Fill(Box(0, -40, 660, 40 + stripe * 7), 0x3C3B6E);
        for (int i = 0; i < 99; i += 2)
        {
            e.Fill(Star(5, 31, 12).Moved(55 + i % 11 * 55, (1 + i / 11) * stripe * 0.7f), 0xFFFFFF);
        }
    }
}
