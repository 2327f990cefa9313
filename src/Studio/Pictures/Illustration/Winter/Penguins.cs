/*
 * Paints a family of penguins in knitwear on broken ice, with mountains and a curtain of light
 * behind them. Draw computes the sky and the ice point by point, then places the penguins from the
 * back of the group to the front. Penguin draws a single bird with its feet at the origin, as an
 * adult or a chick.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>A family of penguins in knitted hats and scarves, under the southern lights.</summary>
internal sealed class Penguins() : Drawing("winter_5", "Penguins in their woollens")
{
    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, new Ink(p =>
        {
            // The height relative to the wavy lower hem of the light, negative above it.
            float band = p.Y - 250 - 90 * Sin(p.X / 190) - 40 * Noise(p.X / 90, 0);
            // The light stops sharply just under the hem and fades out 290 above it: at a band of
            // -145 the first factor is full and the second half. The noise is stretched thirtyfold
            // downwards, which gives the upright rays.
            float light = Step(30, -10, band) * Step(-290, 0, band) * (0.65f + 0.35f * Noise(p.X / 9, p.Y / 300));
            return Rgb.Along(p.Y / 620, 0x182060, 0x3048A0, 0xE890B8).To(Rgb.Along(-band / 240, 0x60F8B0, 0x28B8C8, 0xB050D8), light);
        }));
        e.Starfield(Box(0, 0, 1500, 520), 26);
        foreach (float x in (float[])[120, 1380, 460, 1020, 740])
        {
            e.Put(x, 640, e.Between(2.2f, 3.2f), () => e.Mountain(0x68A8E0, 0.35f));
        }

        e.Fill(Box(-20, 630, 1540, 500), new Ink(p =>
        {
            // Dividing by the distance below y = 440 gives the perspective: a floe's unit is 200
            // wide at y = 740 and 400 at y = 1040. The ice starts at 630, so the divisor stays
            // well above zero.
            var (_, luck, border, outward) = Cell(new Vector2(p.X - 750, 900) / (p.Y - 440) * new Vector2(1.5f, 2.2f));
            // The second coordinate shrinks towards the viewer, so a negative outward.Y picks the
            // near side of a floe, which gets the blue rim of its thickness.
            var floe = Rgb.Along(luck + 0.4f * Clouds(p / 40), 0xB0D0F4, 0xFFFFFF, 0xF4D8F0).To(0x58A8D8, outward.Y < 0 ? Step(0.17f, 0.13f, border) : 0);
            return floe.To(0x185898, Step(0.07f, 0.055f, border));
        }).Gritty(0.06f));
        (float X, float Y, float Scale)[] family =
            [(120, 730, 0.62f), (560, 700, 0.5f), (960, 705, 0.52f), (1400, 740, 0.66f), (340, 930, 1.45f), (1170, 940, 1.4f), (750, 900, 1.7f),
                (110, 1050, 0.8f), (560, 1055, 0.85f), (950, 1060, 0.8f), (1400, 1055, 0.85f)];
        foreach (var (i, (x, y, scale)) in family.Index())
        {
            // Only the front row stands below y = 1000, and so the position alone makes those four
            // the chicks.
            e.Put(x, y, scale, e.Spread(5), () => Penguin(e, Palette.Bright[(i * 3 + 6) % 8], y > 1000));
        }

        e.Snowfall(Sheet, 52);
    }

    private static void Penguin(Easel e, Rgb wool, bool chick)
    {
        Rgb back = chick ? 0x8890A8 : 0x282C44;
        var knit = Prints.Chevrons(7, wool, wool, Palette.Cream, wool, e.Pick(Palette.Bright)).Woven(0.3f);
        e.Shade(Oval(14, 0, 110, 14), 0.55f, 6);
        // Wings and feet come before the body, which covers where they join.
        e.BothSides(() =>
        {
            e.Fill(Leaf(140, 46, 14).Moved(66, -196, 1, e.Between(125, 158)), back, Soft);
            e.Fill(Circle(22, -4, 12) + Circle(40, -2, 12) + Circle(57, -5, 11), 0xF89028, Soft.Lifted(2));
        });
        var body = Blob(0, -318, 56, -292, 70, -220, 98, -110, 74, -24, 0, -8, -74, -24, -98, -110, -70, -220, -56, -292);
        e.Fill(body, back, Soft with { Depth = 0.7f }, () =>
        {
            e.Fill(Oval(0, -104, 74, 100), Ink.Down(-190, -120, chick ? 0xE0E4EC : 0xFCD868, 0xFFFCF8), Faint(1, 1.5f));
            e.Fill(Oval(23, -250, 29, 36).Mirrored(), 0xFFFCF8);
        });
        e.Fur(body, chick ? 12 : 6, p => 180 - p.X * 0.3f, 0.06f, 2);
        e.BothSides(() => e.Fill(Circle(37, -236, 10), 0xF88898, Faint(0.7f, 3)));
        e.Eye(-22, -257, 8, 0x38241C, 0.8f);
        e.Eye(22, -257, 8, 0x38241C, 0.8f);
        e.Fill(Blob(-15, -244, 0, -250, 15, -244, 0, -224, 0, -224), 0xF89028, Glossy.Lifted(3));
        // Seven threads, from x = 24 to 60, start at -104 so that the scarf end, painted next down
        // to -100, hides their tops.
        for (float x = 24; x < 62; x += 6)
        {
            e.Thread(new Vector2(x, -104), new Vector2(x + e.Spread(3), -82), 4.5f, wool);
        }

        e.Fill(Poly(14, -200, 52, -200, 62, -100, 20, -100), knit, Cushion with { Rounding = 5 });
        e.Fill(Line(32, -62, -212, 0, -196, 62, -212), knit, Cushion with { Rounding = 7 });
        e.Fill(Outline("M-56-296Q-52-366 0-370Q52-366 56-296z"), knit, Soft);
        // The brim covers the lower edge of the hat, and the bobble after it the crown.
        e.Fill(Line(22, -54, -290, 0, -299, 54, -290), Ink.Stripes(4, 90, wool, wool.Dark(0.3f)), Soft);
        e.Ball(0, -380, 18, Palette.Cream, Soft);
        e.Fur(Circle(0, -380, 18), 9, p => Degrees(p - new Vector2(0, -380)), 0.15f, 1.6f);
    }
}
