using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>The flags and the backgrounds of the catalogue's special rows. Backgrounds are pale, for titles and tiles stand on them.</summary>
internal static class RowArt
{
    /// <summary>The height on the easel of a band's upper edge, where the row's heading stands.</summary>
    private const float BandTop = 399;

    private static readonly SKSizeI Background = new(1400, 400);

    /// <summary>A country's is as flat as a wide window's row. A narrow one shows its left half, for there the heading has the whole width.</summary>
    private static readonly SKSizeI Band = new(1400, 264);

    private static readonly SKSizeI Flag = new(180, 120);

    public static void Write()
    {
        Save("packs", Background, Confetti);
        Save("usa", Band, Pennants);
        Save("japan", Band, PlumBlossom);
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

    /// <summary>A string of pennants beside the heading.</summary>
    private static void Pennants(Easel e)
    {
        e.Fill(Sheet, 0xE6EEF8);
        foreach (var (left, right) in (ReadOnlySpan<(float, float)>)[(750, 965), (965, 1180)])
        {
            var rope = Line(2.5f, left, BandTop - 8, (left + right) / 2, BandTop + 18, right, BandTop - 8);
            e.Fill(rope, 0xA8B4C8);
        }

        Rgb[] colours = [0xD8707C, 0xFFFFFF, 0x7C98C8];
        for (int i = 0; i < 14; i++)
        {
            float share = (i % 7 + 0.5f) / 7, x = 750 + 215 * (i / 7 + share), y = BandTop - 8 + 26 * 4 * share * (1 - share);
            e.Fill(Poly(-11, 0, 11, 0, 0, 27).Moved(x, y, 1, (0.5f - share) * 26), colours[i % 3], Flat with { Lift = 1.5f });
        }
    }

    private static void PlumBlossom(Easel e)
    {
        e.Fill(Sheet, 0xFBE9EA);
        e.PlumTwig(16, 0xF8BCCB, 1190, BandTop - 10, 1070, BandTop + 22, 930, BandTop + 18, 760, BandTop + 36);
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
