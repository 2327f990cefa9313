/*
 * Paints from back to front, so the order of the calls in Draw decides what hides what: sky,
 * hills, striped ridges, plain, pond and plants, then the llamas from far to near, and flowers
 * last. Llama works round an origin on the ground between the feet, with the body at negative y,
 * and Draw puts it in place at various sizes. It calls Tassel for the trimmings on blanket, neck
 * and head.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Llamas in tassels and woven blankets, before ridges striped in every colour.</summary>
internal sealed class Llamas() : Drawing("mountains_8", "Llamas of the painted mountains")
{
    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, Ink.Down(0, 500, 0x2070D0, 0x90D0F4).Streaked(0.16f, 140, 18));
        e.Plant(Box(0, 80, 1560, 250), 220, 1.1f, () => e.Cloud(0xFFFDF6, 0xB0C4E8));
        for (int peak = 0; peak < 8; peak++)
        {
            // The remainder sends the height through 520, 568 and 544 in turn, so that the row
            // looks uneven.
            e.Put(peak * 1500 / 7f, 520 + peak * 5 % 3 * 24, e.Between(2.7f, 3.8f), () => e.Mountain(0x7880B8, 0.5f));
        }

        // Sorted by the height of the peak, so that lower, nearer ones overlap those behind.
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(520, 300), (1120, 330), (60, 400), (1500, 440), (780, 470)])
        {
            var strata = Ink.Stripes(24, 180, 0xC84838, 0xF0A040, 0xF8D878, 0x58B0A0, 0xE88888, 0x9058A0);
            // The bands hang lower away from the peak: 100 units to the side, the same band lies
            // 35 further down. The tone falls from 0.08 left of a wandering crest to -0.22 right
            // of it, in keeping with light from the upper left.
            e.Fill(Poly(x - 560, y + 470, x, y, x + 560, y + 470).Ragged(26), new Ink(p =>
                strata.At(new Vector2(0, p.Y + Abs(p.X - x) * -0.35f + 26 * Clouds(p / 70))).Tone(0.08f - 0.3f * Step(-8, 8,
                    p.X - x + 60 * Clouds(p / 90)))).Gritty(0.1f), Flat.Rough(0.3f, 26));
        }

        var plain = Ridge(-60, 760, 500, 730, 1000, 770, 1560, 735);
        e.Fill(plain, Ink.Wash(70, 0x78A040, 0xD8BC58));
        // The ridge runs on below the sheet, so the overlap keeps the grass from being spread
        // there.
        e.Grass(plain & Sheet, 18);
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(620, 778), (700, 786), (905, 782), (975, 776), (40, 776)])
        {
            e.Put(x, y, 0.62f, () => e.Cottage(0xF0C890, 0xC85830, 0x2D86B8));
        }

        e.Fill(Oval(800, 850, 190, 24).Ragged(14), Ink.Down(826, 874, 0x58A8D8, 0xA8DCF0).Streaked(0.3f, 30, 3), Sunk(4));
        e.Plant(Box(0, 780, 1500, 200), 90, 0.6f, () => e.Tuft(0xC8B048, 12));
        // The oval cut out is larger than the pond, which keeps the daisies off the water and its
        // bank.
        e.Strew(Box(0, 800, 1500, 260) - Oval(800, 850, 220, 44), 30, 0.24f, () => e.Daisy(e.Pick(Palette.Blossoms), 9));
        foreach (var (x, y, scale, wool) in (ReadOnlySpan<(float, float, float, Rgb)>)[(610, 868, 0.27f, 0xC08850), (985, 880, -0.3f, 0xFBF4E8),
            (1430, 860, -0.28f, 0xF0D8B0), (95, 870, 0.28f, 0x8A6048)])
        {
            e.Put(x, y, scale, () => Llama(e, wool, e.Pick(Palette.Bright)));
        }

        e.Put(390, 990, 1.42f, () => Llama(e, 0xFBF4E8, 0xD82848));
        e.Put(1160, 1000, -1.3f, () => Llama(e, 0xC08850, 0x189C98));
        e.Put(760, 1045, 0.8f, () => Llama(e, 0xF0D8B0, 0x7848C0));
        e.WildFlowers(Box(-20, 1070, 1540, 60), 1.1f);
    }

    private static void Llama(Easel e, Rgb wool, Rgb cloth)
    {
        e.Shade(Oval(0, 0, 150, 14), 0.6f, 7);
        // The inner legs, less than 75 from the middle, are the far ones: darker, and drawn first
        // so that the near ones overlap them. The body drawn later hides the tops of all four.
        foreach (float x in (float[])[-70, 44, -108, 80])
        {
            e.Fill(Taper([50, 30, 21], x, -170, x - 3, -80, x, -8), wool.Dark(Abs(x) < 75 ? 0.3f : 0), Soft.Lifted(0));
            e.Fill(Box(x - 13, -14, 29, 16, 6), 0x54403C, Soft.Lifted(0));
        }

        // Body, neck and tail are joined first, so that the wool runs over them without seams.
        Fleece(Box(-140, -280, 262, 160, 74) + Line(78, 76, -230, 86, -340, 84, -430) + Oval(-148, -262, 26, 30));
        // Chevrons and stripes take turns in bands of 22 units, and four stripes of 5.5 fill a
        // band exactly.
        var weave = new Ink(p => (Fraction(p.Y / 44) < 0.5f ? Prints.Chevrons(5, cloth, 0xFCD038, cloth, 0xFFFFFF)
            : Ink.Stripes(5.5f, 0, 0xF07F24, 0x283078, 0xE75F94, 0x6FB043)).At(p));
        e.Fill(Box(-100, -288, 132, 132, 14), weave.Woven(0.25f, 2), Cushion with { Rounding = 8 });
        for (int i = 0; i < 7; i++)
        {
            // Hangs from the lower edge of the blanket, at -288 + 132 = -156.
            Tassel(e, -94 + i * 20, -156, Palette.Bright[i]);
        }

        e.Fill(Line(14, 46, -338, 86, -322, 126, -338), weave, Paper);
        for (int i = 0; i < 4; i++)
        {
            // Takes colours 7, 5, 3 and 1, so Palette.Bright must hold at least eight.
            Tassel(e, 54 + i * 21, -322, Palette.Bright[7 - i * 2]);
        }

        // From here to the end of the method, places are measured from the middle of the head.
        using var head = e.At(90, -452, 1, 5);
        e.BothSides(() =>
        {
            e.Fill(Leaf(84, 32, -12).Moved(28, -22, 1, 16), wool, Soft.Lifted(0));
            e.Fill(Leaf(54, 13, -7).Moved(32, -38, 1, 16), 0xE8A098);
            Tassel(e, 54, -62, cloth);
        });
        // Comes after the ears, to cover their roots, and before the face, which lies on top.
        Fleece(Oval(0, 0, 52, 48));
        e.Fill(Oval(4, 20, 25, 24), wool.Pale(0.6f).Dark(0.08f), Soft.Lifted(3));
        e.Fill(Line(3, -5, 9, 4, 16, 4, 16, 13, 9) + Line(2.4f, 4, 16, 4, 26) + Line(2.4f, -9, 26, -3, 30, 4, 26, 11, 30, 17, 26), 0x54383C);
        e.Eye(-24, -6, 8, 0x48281C, 0.8f);
        e.Eye(29, -6, 8, 0x48281C, 0.8f);
        e.Along(Curve(-40, -36, 0, -48, 40, -36), 20, _ => e.Put(0, 0, 0.27f, () => e.AnyBloom(e.Pick(Palette.Bright))));

        void Fleece(Shape shape)
        {
            e.Fill(shape, wool, Soft with { Depth = 0.6f, Lift = 4 });
            // Lowest first, so that each curl overlaps the one beneath it. Both loops below rely
            // on this order.
            var curls = e.Scatter(shape, 12).OrderByDescending(place => place.Y).ToList();
            foreach (var place in curls)
            {
                e.Ball(place.X, place.Y, 10, wool, Soft.Lifted(0));
            }

            foreach (var place in curls)
            {
                var above = place + new Vector2(0, -12);
                // Takes up half of the colour already painted just above, which softens the curls
                // into each other. At the upper rim that point would lie on the background, so
                // plain wool is used there.
                var shade = shape.Contains(above) ? e.ColourAt(above).To(wool, 0.5f) : wool;
                e.Ball(place.X, place.Y, 10, shade, Soft with { Lift = 0, Opacity = 0.55f });
            }

            // 180 is straight down, and the noise swings it between 120 and 240.
            e.Fur(shape, 8, p => 180 + 60 * Noise(p.X / 9, p.Y / 9), 0.07f, 2);
        }
    }

    private static void Tassel(Easel e, float x, float y, Rgb colour)
    {
        for (int i = -3; i <= 3; i++)
        {
            e.Thread(new Vector2(x, y + 4), new Vector2(x + i * 2.6f, y + 32), 3, colour);
        }

        // Drawn last, to hide the point where the threads meet.
        e.Ball(x, y + 4, 7, colour, Soft.Lifted(2));
    }
}
