/*
 * Builds a still life from the bottom up: strewn papers, a colour wash, three chains, a grid of
 * keys, and watches on top. The wash has to come before the metal, since it recolours whatever is
 * already there. Key joins its parts into one shape before filling it. Watch draws the case first,
 * then either a decorated lid or an open dial, whose hours are lettered by Numeral.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Old keys with their ribbons and enamelled watches, on a pile of patterned papers.</summary>
internal sealed class KeysAndWatches() : Drawing("collections_8", "Keys and pocket watches")
{
    private static readonly Rgb[] Metals = [0xE0AC40, 0xC8743C, 0xB8C0CC, 0xE8C060];

    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, 0x403028);
        e.Strew(Sheet, 170, 1, () => e.Fill(Arranging.Slab(170, 130), e.Print(e.Pick<Rgb>([0x184858, 0x782030, 0x283870, 0x285838, 0x583068]), 36), Paper.Lifted(6)));
        // Pulls the papers 72% of the way to a ramp across the sheet, which ties their separate
        // prints together while leaving the patterns faintly visible.
        e.Retouch(Sheet, (p, under) => under.To(Rgb.Along((p.X + p.Y * 0.4f) / 1900, 0x104858, 0x1C2868, 0x581858, 0x781828), 0.72f));
        for (int i = 0; i < 3; i++)
        {
            // Both ends lie beyond the sides of the sheet, at -20 and 1520, so a chain never shows
            // a loose end.
            e.Along(Curve(-20, e.Between(0, 1080), 500, e.Between(0, 1080), 1000, e.Between(0, 1080), 1520, e.Between(0, 1080)), 15, _ =>
                e.Fill(Oval(0, 0, 6, 10).Edge(3.5f), Metals[i % 4], Metal));
        }

        // Odd keys get an extra half turn, so neighbours in the count point opposite ways.
        e.Grid(SKRect.Create(-20, -20, 1540, 1120), 9, 4, i => e.Put(e.Spread(14), e.Spread(30), 1.35f, i % 2 * 180 + 18 + e.Spread(12), () => Key(e)));
        (float X, float Y, float Scale)[] watches = [(230, 230, 1.35f), (760, 150, 1), (1270, 270, 1.45f), (720, 590, 1.75f), (190, 800, 1.2f),
            (1260, 850, 1.3f), (590, 980, 0.85f)];
        foreach (var (i, (x, y, scale)) in watches.Index())
        {
            // Stepping by 5 modulo 8 gives the seven watches seven different enamels: 0, 5, 2, 7,
            // 4, 1, 6. Watches 1 and 4 are the shut ones.
            e.Put(x, y, scale, e.Spread(35), () => Watch(e, Metals[i % 4], Palette.Bright[i * 5 % 8], i % 3 == 1));
        }
    }

    private static void Key(Easel e)
    {
        var metal = e.Pick(Metals);
        var bow = e.Roll(4) switch
        {
            0 => Ring(0, -92, 15, 8) + Ring(17, -68, 15, 8).Mirrored(),
            1 => Heart(38).Moved(0, -84).Edge(9) + Ring(0, -76, 8, 5),
            2 => Ring(0, -78, 30, 9) + Star(4, 28, 8).Moved(0, -78),
            _ => Polar(a => 28 + 6 * Cos(a * 6)).Moved(0, -78).Edge(8) + Ring(0, -78, 11, 5),
        };
        // The bit spans 0 to 34 across and 58 to 94 down. The first cut always runs past its right
        // side and the second past its bottom, so both are open notches whatever the random
        // offsets.
        var bit = Box(0, 58, 34, 36, 2) - Box(e.Between(12, 22), 66, 30, 7) - Box(12, e.Between(78, 84), 8, 20);
        e.Fill(bow + bit + Box(-6, -50, 12, 154, 6) + Oval(0, -38, 12, 5) + Oval(0, -26, 10, 4) + Oval(0, 44, 9, 4), ((Ink)metal).Mottled(0.15f, 8),
            Metal with { Rounding = 4, Lift = 9 });
        var ribbon = e.Pick(Palette.Bright);
        e.BothSides(() => e.Fill(Petal(30, 22).Moved(0, -30, 1, 85) + Taper([5, 11], 0, -30, 20, 4), ribbon, Glossy with { Gloss = 0.3f, Lift = 3 }));
        e.Ball(0, -30, 6, ribbon, Soft);
    }

    private static void Watch(Easel e, Rgb metal, Rgb enamel, bool shut)
    {
        e.Fill(Ring(0, -134, 24, 7) + Box(-8, -116, 16, 22), metal, Metal.Lifted(9));
        e.Fill(Box(-14, -130, 28, 18, 7), Ink.Stripes(2.4f, 90, metal, metal.Dark(0.5f)), Soft);
        e.Fill(Circle(0, 0, 100), metal, Metal with { Rounding = 8, Lift = 18 });
        e.Around(56, _ => e.Ball(0, -90, 4, metal.Pale(0.3f), Soft.Lifted(1)));
        // Engraved rings about 7 units apart. Their ripple repeats every 20 degrees, 18 times in a
        // full turn, so the pattern joins up where the angle wraps.
        e.Fill(Circle(0, 0, 83), new Ink(p => enamel.Tone(0.14f * Sin(p.Length() * 0.9f + 2 * Sin(Degrees(p) * PI / 10)))), Sunk(4));
        if (shut)
        {
            e.FolkRosette(74, [metal, Palette.Cream, enamel.Dark(0.5f)], Enamel.Lifted(1));
            return;
        }

        e.Fill(Ring(0, 0, 62, 36), Palette.Cream, Paper.Lifted(1));
        string[] hours = ["XII", "I", "II", "III", "IV", "V", "VI", "VII", "VIII", "IX", "X", "XI"];
        e.Around(60, _ => e.Dab(0, -79, 0, -75, 0.9f, Palette.Soot));
        e.Around(12, hour => Numeral(e, hours[hour]));
        // Each hand gets its own random angle, so the pair need not show a possible time.
        foreach (float length in (float[])[50, 72])
        {
            e.Fill((Taper([5, 3, 1], 0, 14, 0, -length) + Leaf(20, 11).Moved(0, 22 - length)).Moved(0, 0, 1, e.Spread(180)), 0x182040, Paper);
        }

        e.Ball(0, 0, 6, metal, Metal);
        e.Fill(Sector(60, 76, -80, -15), 0xFFFFFF, Faint(0.35f, 2));
    }

    private static void Numeral(Easel e, string letters)
    {
        float x = -letters.Sum(letter => letter == 'I' ? 2.2f : 4.6f);
        foreach (char letter in letters)
        {
            float width = letter == 'I' ? 4.4f : 9.2f;
            var (left, middle, right) = (x + 1.4f, x + width / 2, x + width - 1.4f);
            e.Dab(letter == 'I' ? middle : left, -70, letter == 'X' ? right : middle, -52, 2.2f, Palette.Soot);
            if (letter != 'I')
            {
                e.Dab(right, -70, letter == 'X' ? left : middle, -52, 1.1f, Palette.Soot);
            }

            x += width;
        }
    }
}
