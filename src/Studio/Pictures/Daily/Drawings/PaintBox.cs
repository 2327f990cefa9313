/*
 * Lays out a painter's table whose items share one set of ten colours. Spectrum feeds the
 * splashes, the pans, the palette, the tubes and the brushes, so changing an entry recolours them
 * together. Draw opens a tilted frame for each sheet, the box and the palette, and works in local
 * coordinates inside it. Tube and Brush draw upwards from their origin.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration.Daily;

/// <summary>A painter's table: the box of colours, brushes, tubes and what came of them.</summary>
internal sealed class PaintBox() : DailyDrawing(40, "The paint box")
{
    /// <summary>
    /// Draw indexes up to entry 9 for the pans, so at least ten colours are needed.
    /// </summary>
    private static readonly Rgb[] Spectrum = [0xFCE030, 0xF89020, 0xE82828, 0xE84898, 0x8038B8, 0x2848B8, 0x28A0E0, 0x18A888, 0x60B838, 0x985828];

    protected override void Draw(Easel e)
    {
        e.Boards(Sheet, 0xC89860, 135);
        e.Strew(Sheet, 74, 1, () =>
        {
            float seed = e.Between(0, 99), size = e.Between(6, 26);
            // Sampling the noise around a circle returns to the same point after a full turn, so
            // the blot closes without a step. Seed and size are fixed per blot for the same
            // reason.
            e.Fill(Polar(a => size * (1 + 0.45f * Noise(seed + 3 * Sin(a), 3 * Cos(a)))), e.Pick(Spectrum), Enamel.Lifted(1) with { Opacity = 0.9f });
        });
        foreach (var (x, y, degrees, kind) in (ReadOnlySpan<(float, float, float, int)>)[(1270, 190, 12, 0), (1310, 520, -8, 6), (170, 900, -14, 3)])
        {
            using var sheet = e.At(x, y, 2.4f, degrees);
            e.Fill(Box(-82, -66, 164, 132), ((Ink)0xFCF8EC).Gritty(0.05f), Paper);
            e.Fill(Box(-74, -58, 148, 116).Ragged(3), null, Flat, () => e.Vignette(kind));
        }

        using (e.At(530, 300, 1, -7))
        {
            e.Fill(Box(-470, -220, 940, 440, 24), 0x283048, Enamel.Lifted(16));
            for (int pan = 0; pan < 30; pan++)
            {
                // Remainder gives the column and whole division the row: pan 23 is column 3, row
                // 2, at (-135, 138). Columns share a hue, while rows go from pale through plain to
                // dark.
                using var place = e.At(pan % 10 * 90 - 405, pan / 10 * 138 - 138);
                var colour = Spectrum[pan % 10];
                colour = pan < 10 ? colour.Pale(0.4f) : pan < 20 ? colour : colour.Dark(0.45f);
                e.Fill(Box(-42, -64, 84, 128, 8), 0xF4F0E8, Plank.Lifted(3));
                e.Fill(Box(-34, -56, 68, 112, 6), ((Ink)colour).Mottled(0.16f, 14), Sunk(3));
                e.Fill(Oval(e.Spread(5), e.Spread(12), 22, 32), colour, Glossy with { Depth = -0.6f, Lift = 0, Blur = 2 });
            }
        }

        using (e.At(720, 820, 1, 8))
        {
            e.Fill(Oval(0, 0, 340, 230) - Circle(190, 70, 44) - Oval(330, 150, 90, 60), Ink.Wood(0xF0D8A8), Plank.Lifted(14));
            foreach (var (index, colour) in Spectrum.Index())
            {
                // Ten dollops run from -180 to 63 degrees around an ellipse, leaving free the arc
                // where the thumb hole and notch are cut.
                var dollop = Heading(index * 27 - 180) * new Vector2(272, 170);
                e.Fill(Taper([44, 20], dollop.X, dollop.Y, dollop.X * 0.6f + 20, dollop.Y * 0.6f, dollop.X * 0.25f, dollop.Y * 0.25f),
                    ((Ink)colour.Pale(0.25f)).Streaked(0.4f, 20, 3), Faint(0.8f, 1));
                e.Fill(Circle(dollop, 38).Ragged(14), colour, Glossy.Rough(0.5f, 16));
            }
        }

        for (int i = 0; i < 4; i++)
        {
            // Tubes take the odd entries 1 to 7 and brushes the even ones 0 to 6.
            e.Put(1150 + i * 98, 1050 - i % 2 * 40, 1, () => Tube(e, Spectrum[i * 2 + 1]), i * 7 - 6);
            e.Put(20 + i * 8, 580 + i * 44, 1, () => Brush(e, Spectrum[i * 2], Palette.Bright[7 - i * 2]), 78 + i * 4);
        }

        e.Put(1070, 690, 1.3f, () => Brush(e, Spectrum[2], 0x2848B8), 2);
    }

    private static void Tube(Easel e, Rgb colour)
    {
        // The squeezed paint goes in first so that the nozzle covers its lower end.
        e.Fill(Line(20, 0, -240, 14, -275, -8, -305), colour, Glossy);
        e.Fill(Box(-15, -245, 30, 44, 4), Ink.Stripes(4, 0, 0xD0D4DC, 0x888C98), Soft);
        e.Fill(Outline("M-44 0H44L32-190Q0-225-32-190z"), 0xC8CCD4, Metal.Lifted(10).Rough(0.25f, 24), () =>
        {
            e.Fill(Box(-50, -165, 100, 125), Palette.Cream);
            e.Fill(Box(-50, -150, 100, 66) + Circle(0, -62, 11), colour);
        });
    }

    private static void Brush(Easel e, Rgb paint, Rgb handle)
    {
        e.Fill(Taper([8, 22, 17], 0, 0, 0, -170, 0, -290), handle, Glossy.Lifted(10));
        e.Fill(Leaf(84, 32, 6).Moved(0, -328), Ink.Down(-385, -345, paint, 0xB88040).Streaked(0.3f, 1.5f, 30), Soft.Lifted(10));
        // The metal band spans y -340 to -284 and hides the joint between handle, ending at -290,
        // and bristles, starting at -328.
        e.Fill(Box(-10, -340, 20, 56, 3), Palette.Brass, Metal.Lifted(8));
    }
}
