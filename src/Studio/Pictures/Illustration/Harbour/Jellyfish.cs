/*
 * Paints an underwater scene in layers: water and light, tiny distant jellyfish and fish, a haze,
 * the reef, then seven large jellyfish and the bubbles. Draw places everything, and Medusa paints
 * one animal around the origin, using Trail for its threads and Frill for its arms. Coral grows by
 * calling itself. Sizes and phases come from the easel's random helpers, so two animals of the
 * same colour still differ.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Shining jellyfish drifting over a dark reef.</summary>
internal sealed class Jellyfish() : Drawing("harbour_7", "The jellyfish ballet")
{
    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, Ink.Down(0, 1080, 0x1890C0, 0x14509C, 0x181C60).Mottled(0.25f, 90));
        e.Sunbeams(620, -300, 1300, 0x90F0F0, 0.45f);
        // These are painted before the haze, which then veils them and makes them look far away.
        e.Plant(Box(0, 40, 1500, 900), 175, 0.33f, () => Medusa(e, e.Pick<Rgb>([0x88D8F8, 0xC8A0F8])), 30);
        e.Along(Curve(-20, 700, 400, 560, 800, 700, 1200, 480, 1520, 560), 9, _ => e.Put(e.Spread(70), 0, e.Between(0.8f, 1.3f), () =>
            e.Fill(Leaf(26, 10) + Poly(0, -3, -6, 8, 6, 8), e.Vary(0xF8D868), Soft.Lifted(0))));
        e.Haze(0x1858A0, 0.3f);
        e.Fill(Ridge(-60, 990, 400, 1010, 900, 985, 1560, 1000), Houses.Stonework(0x383878, 36));
        e.Plant(Box(-20, 1010, 1540, 110), 60, 1, () => Coral(e, e.Pick<Rgb>([0xE84888, 0xF88838, 0x9850D8, 0x28C0A0]), 62, 13), 25);
        e.Fill(Ridge(-60, 1050, 200, 1028, 480, 1052, 800, 1030, 1150, 1050, 1560, 1026), Houses.Stonework(0x50489C, 30), Soft.Lifted(10));
        e.Plant(Box(0, 1050, 1500, 50), 85, 0.85f, () => e.Urchin(e.Pick(Palette.Bright)), 90);
        (float X, float Y, float Scale, float Turn, Rgb Colour)[] dancers =
        [
            (130, 620, 0.8f, -14, 0x58E8C0), (1390, 620, 0.85f, 16, 0xF8D048), (540, 130, 0.75f, -8, 0x68C8FF), (1010, 110, 0.7f, 14, 0xFF7868),
            (270, 210, 1.35f, -18, 0xFF9838), (1250, 240, 1.4f, 20, 0xB070FF), (760, 370, 1.9f, 4, 0xFF58A8),
        ];
        // The list puts the four small dancers first and the largest, at 1.9, last, so nearer
        // animals cover farther ones.
        foreach (var (x, y, scale, turn, colour) in dancers)
        {
            e.Put(x, y, scale, turn, () => Medusa(e, colour));
        }

        e.Strew(Sheet, 95, 1, () => e.Fill(Ring(0, 0, e.Between(3, 9), 1.6f), 0xD8F8FF, Faint(0.7f)));
        e.Snowfall(Sheet, 70);
        e.Bloom(0.4f);
    }

    /// <summary>
    /// Draws one branch and then a thinner pair at its end. The width falls from 13 to 9.6, 7.1 and
    /// 5.3, where the test for more than 6 stops the recursion, so a plant has four levels. The
    /// factor on the width must stay below 1 or this would not end.
    /// </summary>
    private static void Coral(Easel e, Rgb colour, float length, float width)
    {
        // The paling is 0 at the trunk's width of 13 and about 0.3 at the last twigs.
        e.Fill(Line(width, 0, 0, e.Spread(4), -length), ((Ink)colour.Pale(0.5f - width / 26)).Dotted(colour.Pale(0.6f), 5, 1), Soft.Lifted(3));
        if (width > 6)
        {
            e.BothSides(() => e.Put(0, -length, 1, e.Between(14, 38), () => Coral(e, colour, length * 0.72f, width * 0.74f)));
        }
    }

    private static Shape Trail(Easel e, float x, float length, float sway)
    {
        float phase = e.Between(0, 6);
        // The wave's amplitude starts at 0, which pins the thread under the bell, and reaches
        // about 1.5 times the sway at the end. The first sine draws threads in by up to a quarter
        // about halfway down, then lets them out again.
        return Poly(Enumerable.Range(0, 60).Select(i => new Vector2(x * (1 - 0.25f * Sin(i / 19f)) + sway * i / 40 * Sin(i / 8f + phase), 20 + length * i / 60)), false);
    }

    /// <summary>A ruffled arm: a band whose edge swells and shrinks along the way.</summary>
    private static void Frill(Easel e, float x, float length, Rgb colour)
    {
        const int ruffles = 22;
        float phase = e.Between(0, 6);
        // Gives 45 widths, alternately narrow and wide, from 15.75 down to 0.75. Starting the
        // factor at 1.05 and not 1 keeps the last width above zero.
        var widths = Enumerable.Range(0, ruffles * 2 + 1).Select(i => (i % 2 == 0 ? 15f : 34f) * (1.05f - i / (ruffles * 2f))).ToArray();
        // Twelve points, flattened to x and y in turn. The sideways swing is multiplied by i, so
        // the arm starts exactly at x.
        var path = Enumerable.Range(0, 12).SelectMany(i => (float[])[x * (1 - 0.02f * i) + i * 2.4f * Sin(i * 0.7f + phase), 14 + length * i / 11]).ToArray();
        e.Fill(Taper(widths, path), Ink.Down(0, length, colour.Dark(0.1f), colour.Pale(0.3f), colour.Pale(0.75f)), Soft with { Lift = 3, Opacity = 0.9f });
        e.Fill(Taper([7, 4, 1], path), colour.Pale(0.8f), Faint(0.7f, 1));
    }

    /// <summary>
    /// Threads and arms come before the bell, which hides their upper ends.
    /// </summary>
    private static void Medusa(Easel e, Rgb colour)
    {
        e.Glow(0, 0, 210, colour, 0.4f);
        for (float x = -88; x <= 88; x += 11)
        {
            e.Fill(Trail(e, x, e.Between(200, 330), 15).Edge(1.5f), colour.Pale(0.5f), Faint(0.8f));
        }

        e.Fill(Oval(0, 22, 92, 22), colour.Dark(0.3f), Faint(0.85f));
        // The outer pair goes first so that the inner pair lies over it.
        foreach (float x in (float[])[-38, 38, -13, 13])
        {
            Frill(e, x, e.Between(230, 310), colour);
        }

        var bell = Outline("M-100 20C-108-112 108-112 100 20Q0-14-100 20z");
        e.Fill(bell, Ink.Around(0, -10, 105, colour.Pale(0.85f), colour, colour.Dark(0.1f)), Glossy with { Lift = 0, Opacity = 0.92f, Gloss = 0.5f, Depth = 0.7f }, () =>
        {
            // Fourteen ribs start close together near the crown, at a tenth of their final x, and
            // fan out to the rim.
            for (float x = -104; x <= 104; x += 16)
            {
                e.Fill(Taper([0, 3, 5], x * 0.1f, -76, x * 0.72f, -44, x, 22), colour.Pale(0.75f), Faint(0.6f));
            }

            e.Strew(bell, 17, 1, () => e.Dot(0, 0, e.Between(1, 3), 0xFFFFFF, 0.8f));
        });
        // These points follow the bell's lower edge, whose curve passes through y = 3 in the
        // middle and about 7 at x = 50; a change to the outline has to be made here too.
        e.Along(Curve(-100, 20, -50, 7, 0, 3, 50, 7, 100, 20), 13, _ => e.Ball(2, 0, 8, colour.Pale(0.45f), Soft.Lifted(0)));
    }
}
