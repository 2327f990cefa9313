using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration.Daily;

/// <summary>Washing day: three lines of it in the wind above the garden.</summary>
internal sealed class WashingDay() : DailyDrawing(36, "Washing day")
{
    private static readonly Shape[] Clothes =
    [
        Outline("M-50 0H-22Q0 22 22 0H50L92 44L68 68L50 52V160H-50V52L-68 68L-92 44z"),
        Outline("M-38 0H-20Q0 30 20 0H38L34 70L88 205Q0 228-88 205L-34 70z"),
        Outline("M-50 0H50L66 215H16L0 70L-16 215H-66z"),
        Outline("M-42 0H-8V84Q-8 104-30 114L-58 126Q-80 116-66 98L-42 80zM14 0H48V84Q48 104 26 114L-2 126Q-24 116-10 98L14 80z"),
        Outline("M-80 0H80Q90 90 82 185Q0 200-76 185Q-70 90-80 0z"),
    ];

    protected override void Draw(Easel e)
    {
        e.SummerSky(640);
        var hills = Ridge(-60, 640, 300, 570, 800, 640, 1200, 560, 1560, 620);
        e.Fill(hills, new Ink(p => Rgb.Along(Cell(new Vector2(p.X / 190, p.Y / 44)).Luck, 0x58A048, 0xA8C850, 0xE8D060).Tone(0.08f * Sin(p.X / 3 + p.Y))));
        e.Plant(Box(0, 660, 1500, 90), 130, 0.9f, () => e.Tree(e.Pick(Palette.Greens)));
        e.Lawn(Ridge(-60, 800, 700, 780, 1560, 810), 46);
        int count = 0;
        for (int line = 0; line < 3; line++)
        {
            float y = 50 + line * 295;
            var rope = Curve(-30, y + line % 2 * 30, 750, y + 62, 1530, y + 30 - line % 2 * 30);
            e.Fill(rope.Edge(4), 0xF0E0C0, Paper);
            foreach (var (place, degrees, _) in rope.Walk(195 - line * 11))
            {
                using var hung = e.At(place, 1, degrees - 94 + e.Spread(4));
                var (piece, colour) = (Clothes[count * 2 % 5], Palette.Bright[count++ * 3 % 8]);
                float wind = e.Spread(9);
                e.Fill(piece, e.Glaze(colour).Woven(0.07f), Cushion with
                {
                    Rounding = 5,
                    Lift = 5,
                    Slope = p =>
                    new Vector2(0.4f * Sin(p.X / 11 + p.Y / 50 + wind) * Step(0, 150, p.Y), 0)
                }, () => e.Fill(piece.Edge(11), colour.Dark(0.2f)));
                e.BothSides(() => e.Put(30, 0, 0.9f, e.Peg, e.Spread(8)));
            }
        }

        e.Plant(Box(0, 1040, 1500, 60), 36, 1.4f, () => e.StemFlower(e.Pick(Palette.Blossoms)), 12);
        e.Put(1290, 1060, 0.6f, () => e.Cat(0x9CA0AC, 0x4C505E, 0xF8F4EC, 0xF0B428));
    }
}
