using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration.Daily;

/// <summary>Rubber ducks of every colour afloat in a foaming bath.</summary>
internal sealed class BathDucks() : DailyDrawing(22, "Bath time")
{
    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, 0xD8D0C0);
        for (int i = 0; i < 48; i++)
        {
            using var tile = e.At(i % 12 * 125 + 62, i / 12 * 125 + 50);
            bool painted = (i + i / 12) % 2 == 0;
            e.Fill(Box(-60, -60, 120, 120, 6), painted ? Palette.Cream : ((Ink)e.Vary(0xF08890, 0.15f)).Mottled(0.2f, 14), Enamel.Lifted(1), () =>
            {
                if (painted)
                {
                    e.FolkRosette(52, [0x2868B8, 0x38A8B0, 0xF0B030], Flat);
                }
            });
        }

        e.Fill(Box(-30, 320, 1560, 50, 20), 0xF8F8F0, Glossy.Lifted(6));
        e.Fill(Box(-20, 360, 1540, 800), new Ink(Water));
        e.Put(750, 0, 1, () => Tap(e));
        int count = 0;
        var faces = new List<Vector2>();
        for (int row = 0; row < 4; row++)
        {
            float y = 470 + row * 150 + row * row * 12, scale = 1.9f + row * 0.42f;
            for (float x = 90 + row % 2 * 110; x < 1560; x += scale * 112)
            {
                var colour = count++ % 2 == 0 ? 0xFAD030 : Palette.Bright[count / 2 * 3 % 8];
                float afloat = y + e.Spread(14), facing = e.Chance(0.4f) ? -scale : scale;
                faces.Add(new Vector2(x + facing * 16, afloat - scale * 64));
                e.Put(x, afloat, facing, () =>
                {
                    Foam(e, behind: true);
                    Duck(e, colour);
                    Sink(e, colour, Water(new Vector2(x, afloat)));
                    Foam(e, behind: false);
                }, e.Spread(6));
            }
        }

        // Soap bubbles, but none before a face.
        foreach (var place in e.Scatter(Sheet, 190))
        {
            float size = e.Between(0.75f, 1.25f), turn = e.Spread(180);
            if (faces.TrueForAll(face => Vector2.Distance(face, place) > 95))
            {
                e.Put(place.X, place.Y, size, () => e.Ball(0, 0, 34, new Ink(p => Rgb.Along(Fraction(Degrees(p) / 180), 0xF890E0, 0x80E8F8, 0xF8F090, 0xF890E0)),
                    Glossy with { Opacity = 0.5f, Lift = 0, Gloss = 1.5f }), turn);
            }
        }
    }

    /// <summary>What lies under the water line shines through it; a ripple runs round it, and the colour is mirrored in front.</summary>
    private static void Sink(Easel e, Rgb colour, Rgb water)
    {
        e.Retouch(Blob(-60, -14, -30, -17, 0, -13, 30, -17, 58, -13, 60, 14, -60, 14), (_, under) => under.To(water, 0.62f), 1.2f);
        e.Fill(Blob(-34, 2, 0, 7, 30, 2, 22, 15, 0, 19, -24, 15), colour, Faint(0.3f, 2.5f));
        foreach (var (reach, opacity) in (ReadOnlySpan<(float, float)>)[(50, 0.85f), (64, 0.45f)])
        {
            e.Fill(Oval(-2, -10, reach, reach * 0.2f).Edge(1.8f) - Box(-46, -40, 90, 29), 0xF0FCFF, Faint(opacity, 0.5f));
        }
    }

    /// <summary>An island of suds to one side of a duck, partly behind it.</summary>
    private static void Foam(Easel e, bool behind)
    {
        float side = e.Pick([-1f, 1f]) * e.Between(34, 56), reach = e.Between(16, 30);
        var island = Oval(side, behind ? -22 : 3, reach, behind ? 7 : 9).Ragged(6);
        foreach (var place in e.Scatter(island, 5.2f).OrderBy(place => place.Y))
        {
            e.Ball(place.X, place.Y, e.Between(2.6f, 6), e.Pick<Rgb>([0xFFFFFF, 0xE8F0FF, 0xF8E8F8]), Glossy with { Depth = 0.6f, Lift = 1 });
        }
    }

    private static void Tap(Easel e)
    {
        e.Fill(Taper([28, 34], 90, 190, 90, 395), ((Ink)0xB8E8F8).Streaked(0.3f, 4, 60), Glossy with { Opacity = 0.85f });
        foreach (float ripple in (float[])[34, 60])
        {
            e.Fill(Oval(90, 395, ripple, ripple * 0.25f).Edge(4), 0xE8FCFF, Faint(0.8f, 1));
        }

        e.Fill(Line(26, -150, 180, 150, 180), Palette.Brass, Metal.Lifted(14));
        e.BothSides(() => e.Fill((Box(-44, -9, 88, 18, 9) + Box(-9, -44, 18, 88, 9)).Moved(165, 180, 1, 30), Palette.Brass, Metal.Lifted(10)));
        e.Fill(Line(36, 0, 174, 0, 100, 45, 58, 90, 100, 90, 206), Palette.Brass, Metal.Lifted(14));
        e.Fill(Box(66, 206, 48, 18, 6), Palette.Brass, Metal.Lifted(4));
    }

    private static Rgb Water(Vector2 p) => Rgb.Along(p.Y / 1080, 0x78E0E0, 0x30B8D8, 0x1070C0)
        .Pale(0.3f * Step(0.24f, 0, Cell(new Vector2(p.X / 80, p.Y / 26 + Noise(p.X / 30, 0) * 0.3f)).Border));

    private static void Duck(Easel e, Rgb colour)
    {
        var rubber = Glossy with { Gloss = 0.5f };
        e.Fill(Oval(37, -55, 14, 6), 0xF06818, rubber);
        e.Fill(Blob(-44, -52, -44, -52, -16, -40, 26, -42, 36, -18, 16, 0, -26, -4) + Circle(12, -60, 21),
            e.Chance(0.3f) ? ((Ink)colour).Dotted(Palette.Cream, 12, 2.6f) : colour, rubber);
        e.Fill(Leaf(38, 22).Moved(12, -20, 1, -80), colour.Dark(0.08f), Soft.Lifted(2));
        e.Eye(20, -65, 3.6f, Palette.Soot);
        if (e.Chance(0.4f))
        {
            e.Fill(Poly(-14, 0, 0, -32, 14, 0).Moved(6, -76, 1, -14), e.Glaze(e.Pick(Palette.Bright)), Soft.Lifted(1));
        }
    }
}
