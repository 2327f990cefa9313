/*
 * Paints a pond from the bottom up: pebbles, the water's tint and light, fish, ripples, lily pads
 * and flowers. Water recolours what is already on the sheet, so the pebbles must be there before
 * it and the fish, drawn after, keep their own colours. Koi and Pad draw about their own origin,
 * and e.At gives each its place, size and turn.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Carp circling over pebbles between water lilies.</summary>
internal sealed class KoiPond : Illustrated
{
    private static readonly Rgb White = 0xFCF4E6;

    public override string Name => "animals_3";

    public override string Title => "The koi pond";

    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, 0x1C2C30);
        foreach (float spacing in (float[])[44, 70])
        {
            e.Strew(Sheet, spacing, spacing / 105, () =>
                e.Pebble(((Ink)e.Pick<Rgb>([0x9A9488, 0xD0BC98, 0x6A7078, 0xB88860])).Mottled(0.2f, 14), Soft.Lifted(10)));
        }

        e.Retouch(Sheet, Water);
        (float X, float Y, float Scale, float Degrees, Rgb Skin, Rgb Patch)[] school =
        [
            (1130, 190, 0.7f, 250, 0xF08A24, 0xF9B840), (215, 640, 0.85f, 345, 0x34405C, 0xF08A24), (1270, 600, 0.8f, 170, White, 0x2A2830),
            (560, 330, 1.2f, 58, White, 0xE83A1C), (1020, 450, 1.05f, 172, 0xF9B428, 0xFCDC70), (640, 900, 1.25f, 285, 0xF0601C, White),
            (540, 640, 0.62f, 300, White, 0xF07A1C), (800, 490, 0.45f, 40, 0xE8381C, 0xF06A2C),
        ];
        foreach (var (x, y, scale, degrees, skin, patch) in school)
        {
            using (e.At(x, y, scale, degrees))
            {
                Koi(e, skin, patch);
            }
        }

        foreach (var place in (Vector2[])[new(770, 200), new(1060, 790), new(200, 700)])
        {
            for (int ring = 1; ring < 5; ring++)
            {
                e.Fill(Ring(place.X, place.Y, ring * ring * 6 + ring * 16, 3), 0xD8F8F8, Faint(0.6f - ring * 0.1f, 1.2f));
            }
        }

        var banks = Oval(60, 60, 330, 280) + Oval(1440, 1040, 400, 230) + Oval(1500, 160, 150, 300) + Oval(40, 1060, 220, 180)
            + Oval(700, -30, 260, 90);
        // The ovals run past the sheet, so the intersection cuts them back first. Dividing by 92
        // while a pad reaches about 100 from its centre lets neighbours overlap a little: radius
        // 46 gives a pad of about 50.
        foreach (var (place, radius) in e.Pack(banks & Sheet, 115, 34, 900))
        {
            using (e.At(place, radius / 92, e.Spread(180)))
            {
                Pad(e);
            }
        }

        foreach (var (x, y, scale) in (ReadOnlySpan<(float, float, float)>)
            [(210, 170, 2.3f), (1290, 950, 2.4f), (1410, 300, 1.5f), (100, 980, 1.6f), (690, 50, 1.1f)])
        {
            using (e.At(x, y, scale))
            {
                e.Rosette(e.Pick<Rgb>([0xF0508C, 0xF77CA8]), 0xFFF0F0, 11);
                e.Around(26, _ => e.Thread(new Vector2(0, -4), new Vector2(0, -e.Between(9, 14)), 1.7f, 0xFCC828));
            }
        }
    }

    /// <summary>
    /// The result depends on the point and the colour beneath. The cells are bent by two noise
    /// fields so their edges waver, and the last term adds light where border nears 0, fading out
    /// by 0.07, which draws a bright net.
    /// </summary>
    private static Rgb Water(Vector2 p, Rgb bed)
    {
        var (_, _, border, _) = Cell(p / 120 + 0.35f * new Vector2(Clouds(p / 70, 2), Clouds(p / 70 + new Vector2(9), 2)));
        var tint = Rgb.Along(Vector2.Distance(p, new Vector2(800, 560)) / 800 + 0.3f * Clouds(p / 300, 2), 0x0C4C84, 0x107C98, 0x2CA898);
        // Multiplying darkens, and 1.9 makes up for it: bed 0.5 and tint 0.6 give 0.57, then 42%
        // of the way to the tint gives about 0.58.
        return (bed * tint * 1.9f).To(tint, 0.42f) + new Rgb(0.1f, 0.2f, 0.18f) * Step(0.07f, 0, border);
    }

    private static void Koi(Easel e, Rgb skin, Rgb patch)
    {
        // The seed moves the patch noise for each fish; without it they would share one pattern.
        float seed = e.Between(0, 99);
        var body = Taper([44, 92, 102, 88, 64, 38, 18], 10, -190, -8, -100, -10, 0, 12, 100, 56, 180) + Oval(9, -188, 22, 19);
        e.Shade(body.Moved(22, 26), 0.7f, 14);
        // Fins go down before the body, which hides their roots; the last two entries are the
        // tail.
        foreach (var (x, y, length, degrees) in (ReadOnlySpan<(float, float, float, float)>)
            [(-46, -100, 96, 238), (34, -94, 96, 126), (-38, 36, 56, 212), (30, 26, 56, 128), (52, 170, 125, 160), (52, 170, 125, 122)])
        {
            using (e.At(x, y, 1, degrees))
            {
                e.Fill(Leaf(length, length * 0.56f, 16), new Ink(p => skin.To(White, p.Length() / length).Tone(0.13f * Sin(Degrees(p) * 1.1f))),
                    Faint(0.85f));
            }
        }

        var markings = new Ink(p => skin.To(patch, Step(-0.03f, 0.03f, Clouds(p / 52 + new Vector2(seed), 3))));
        e.Fill(body, markings, Glossy with { Gloss = 0.3f, Lift = 4, Depth = 0.85f }, () =>
        {
            // There are 26 rows of 13 scales, odd rows shifted by 6.5: scale 14 is column 1 of row
            // 1, at (-60.5, 165). Rows run from the tail up to y -99, each over the one behind it,
            // and leave the head bare. Colour is read at the scale's centre.
            for (int i = 0; i < 26 * 13; i++)
            {
                var place = new Vector2(i % 13 * 13 - 80 + i / 13 % 2 * 6.5f, 176 - i / 13 * 11);
                e.Fill(Circle(place, 8.5f), Ink.Down(place.Y - 4, place.Y + 9, markings.At(place).Dark(0.14f), markings.At(place).Tone(0.1f)),
                    Flat.Lifted(0.8f));
            }
        });
        e.Fill(Taper([1, 11, 8, 1], -10, -60, -8, 0, 8, 80), skin.Pale(0.4f), Soft);
        e.Eye(-22, -158, 5, 0x50402C);
        e.Eye(30, -150, 5, 0x50402C);
        e.Fill(Taper([3, 0.5f], -8, -196, -24, -200, -38, -188) + Taper([3, 0.5f], 28, -192, 44, -192, 54, -178), White);
    }

    private static void Pad(Easel e)
    {
        var green = e.Vary(e.Pick(Palette.Greens));
        // The radius wavers between 97.5 and 102.5; the wedge starts just past the centre and ends
        // at 110, beyond the rim, so the notch is cut right through.
        var pad = Polar(a => 100 + 2.5f * Sin(a * 7)) - Poly(0, 4, -18, -110, 18, -110);
        e.Fill(pad, Ink.Around(0, 0, 100, green.Tone(0.4f), green, green.Tone(0.12f)).Mottled(0.12f, 22),
            Enamel with { Lift = 16, Gloss = 0.25f }, () =>
        {
            e.Around(15, _ => e.Dab(Vector2.Zero, new Vector2(0, -96), 2.6f, 0.5f, green.Pale(0.45f), 0.7f));
            for (int drop = 0; drop < 4; drop++)
            {
                e.Ball(e.Spread(60), e.Spread(60), e.Between(3, 8), green.Tone(0.2f), Glossy.Lifted(2));
            }
        });
    }
}
