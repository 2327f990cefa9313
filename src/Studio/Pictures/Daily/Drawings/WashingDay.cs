/*
 * Hangs garments on three ropes between two posts, above a garden. Draw walks along each rope,
 * sets a frame at every stop, and fills one outline from Clothes there, with Details adding
 * buttons and pockets inside it. A single counter runs on across all the ropes and chooses both
 * garment and colour. The foreground flowers, the basket and the cat come last, so that they stand
 * in front of the washing.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration.Daily;

/// <summary>Washing day: three lines of it in the wind above the garden.</summary>
internal sealed class WashingDay() : DailyDrawing(36, "Washing day")
{
    /// <summary>
    /// Each outline hangs from y = 0 with x = 0 in its middle, and needs cloth at 30 to either
    /// side, where the pegs grip. Details goes by the position in this list, so a reordering must
    /// be matched there.
    /// </summary>
    private static readonly Shape[] Clothes =
    [
        Outline("M-50 0H-22Q0 22 22 0H50L92 44L68 68L50 52V160H-50V52L-68 68L-92 44z"),
        Outline("M-38 0H-20Q0 30 20 0H38L34 70L88 205Q0 228-88 205L-34 70z"),
        Outline("M-50 0H50L66 215H16L0 70L-16 215H-66z"),
        Outline("M-42 0H-8V84Q-8 104-30 114L-58 126Q-80 116-66 98L-42 80zM14 0H48V84Q48 104 26 114L-2 126Q-24 116-10 98L14 80z"),
        Outline("M-80 0H80Q90 90 82 185Q0 200-76 185Q-70 90-80 0z"),
        Outline("M-44 0H-28V52H28V0H44V64L56 210H10L0 120L-10 210H-56L-44 64z"),
        Outline("M-48 0H-16L0 16L16 0H48L90 30L104 128L80 132L62 62L54 168H-54L-62 62L-80 132L-104 128L-90 30z"),
        Outline("M-30 0H30V54Q66 60 72 74L64 178Q0 192-64 178L-72 74Q-66 60-30 54z"),
        Outline("M-32 0H-14Q0 14 14 0H32L60 32L44 50L36 40L42 104Q26 112 12 100Q0 92-12 100Q-26 112-42 104L-36 40L-44 50L-60 32z"),
    ];

    protected override void Draw(Easel e)
    {
        e.SummerSky(640);
        var hills = Ridge(-60, 640, 300, 570, 800, 640, 1200, 560, 1560, 620);
        // Stretches the cells to about 190 by 44, so the fields look like flat strips. Each takes
        // its colour from its own luck, and the sine adds fine furrows.
        e.Fill(hills, new Ink(p => Rgb.Along(Cell(new Vector2(p.X / 190, p.Y / 44)).Luck, 0x58A048, 0xA8C850, 0xE8D060).Tone(0.08f * Sin(p.X / 3 + p.Y))));
        e.Plant(Box(0, 660, 1500, 90), 130, 0.9f, () => e.Tree(e.Pick(Palette.Greens)));
        e.Lawn(Ridge(-60, 800, 700, 780, 1560, 810), 46);
        foreach (float x in (float[])[34, 1466])
        {
            e.Fill(Box(x - 11, 24, 22, 1060, 4), Ink.Wood(0xA87848, true), Plank);
            // Three crossbars at 54, 349 and 644, just below the rope heights of 50, 345 and 640.
            // The count and the step of 295 must agree with the loop over the ropes.
            for (int line = 0; line < 3; line++)
            {
                e.Fill(Box(x - 44, 54 + line * 295, 88, 14, 4), Ink.Wood(0xA87848), Plank);
            }
        }

        int count = 0;
        for (int line = 0; line < 3; line++)
        {
            float y = 50 + line * 295;
            // The slope changes from rope to rope: even ropes end 30 lower on the right, odd ones
            // start 30 lower on the left.
            var rope = Curve(-30, y + line % 2 * 30, 750, y + 62, 1530, y + 30 - line % 2 * 30);
            e.Fill(rope.Edge(4), 0xF0E0C0, Paper);
            foreach (var (place, degrees, _) in rope.Walk(195 - line * 11))
            {
                // Where the walk gives 90 degrees this leaves a lean of -4, give or take the
                // spread.
                using var hung = e.At(place, 1, degrees - 94 + e.Spread(4));
                // Steps of 4 through 9 garments and 3 through 8 colours share no factor with the
                // lengths, so a pairing returns only after 72 pieces. The garments run 0, 4, 8, 3,
                // 7, 2, 6, 1, 5. The counter moves on in the second half, after the garment has
                // been read.
                var (piece, colour) = (Clothes[count * 4 % 9], Palette.Bright[count++ * 3 % 8]);
                // Shifts the ripples of this piece, so that neighbours don't wave in step.
                float wind = e.Spread(9);
                // The slope feeds sideways ripples to the shading. Step holds them at nothing
                // along the rope and lets them reach full strength 150 below it, since the pegged
                // edge can't swing.
                e.Fill(piece, e.Glaze(colour).Woven(0.07f), Cushion with
                {
                    Rounding = 5,
                    Lift = 5,
                    Slope = p =>
                    new Vector2(0.4f * Sin(p.X / 11 + p.Y / 50 + wind) * Step(0, 150, p.Y), 0)
                }, () =>
                {
                    e.Fill(piece.Edge(11), colour.Dark(0.2f));
                    // The counter has already moved on by now, so the garment's number is looked
                    // up from the piece itself.
                    Details(e, Array.IndexOf(Clothes, piece), colour);
                });
                e.BothSides(() => e.Put(30, 0, 0.9f, e.Peg, e.Spread(8)));
            }
        }

        e.Plant(Box(0, 1040, 1500, 60), 36, 1.4f, () => e.StemFlower(e.Pick(Palette.Blossoms)), 12);
        e.Put(1085, 1072, 1.9f, () =>
        {
            e.Fill(Blob(-50, -54, -38, -72, -8, -76, 22, -70, 46, -74, 54, -54, 0, -40), Ink.Checks(8, 0x2F7DE0, 0xFBF4E8).Woven(), Cushion.Rough(0.5f, 12));
            e.Basket(Turned(42, 0, 52, 32, 56, 62), 6);
            e.Fill(Outline("M-30-68H4L8-20Q-10-14-34-20z"), Ink.Stripes(6, 90, 0xFFCB2E, 0xFBF4E8), Cushion.Lifted(4));
        });
        e.Put(1290, 1060, 0.6f, () => e.Cat(0x9CA0AC, 0x4C505E, 0xF8F4EC, 0xF0B428));
    }

    /// <summary>Buttons, pockets and straps, by the place of the garment in the list.</summary>
    private static void Details(Easel e, int garment, Rgb colour)
    {
        if (garment == 5)
        {
            e.Fill(Box(-20, 60, 40, 34, 4), colour.Dark(0.18f), Paper.Lifted(1));
            e.BothSides(() => e.Ball(36, 58, 5, Palette.Brass, Metal.Lifted(1)));
        }
        else if (garment is 6 or 8)
        {
            e.Fill(Line(1.6f, 0, 14, 0, garment == 6 ? 168 : 96), colour.Dark(0.35f));
            // Garment 6 gets six buttons, from 26 to 146, and garment 8 gets three, from 26 to 74.
            for (float y = 26; y < (garment == 6 ? 160 : 90); y += 24)
            {
                e.Ball(0, y, 4, Palette.Cream, Enamel.Lifted(1));
            }
        }
        else if (garment == 7)
        {
            e.Fill(Box(-34, 100, 68, 48, 6), colour.Pale(0.4f), Paper.Lifted(1));
            e.Stitch(Box(-31, 103, 62, 42, 5), Palette.Cream, 8);
        }
    }
}
