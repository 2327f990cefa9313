/*
 * Lays out a board of 10 by 7 squares and stacks the game on it: ladders first, then snakes,
 * counters and dice, so later pieces lie over earlier ones. Ladder draws upwards from its foot,
 * and Snake takes its path as a flat list of coordinates from tail to head.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>The old board game, with its counters and dice in the middle of a round.</summary>
internal sealed class SnakesAndLadders() : Drawing("attic_6", "Snakes and ladders")
{
    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, Prints.Chevrons(12, 0xA82828, 0xF4CC68, 0x204880, 0xF4CC68).Woven());
        e.Fill(Box(34, 34, 1432, 1012, 6), Palette.Cream, Paper.Lifted(6));
        e.Grid(SKRect.Create(43, 43, 1414, 994), 10, 7, i =>
        {
            var colour = Palette.Bright[(i * 3 + i / 10) % 8];
            // Adding the row number makes a chequerboard. With ten squares to a row, the parity of
            // i alone would give plain columns; square 0 is even, while square 10 below it counts
            // as 11.
            e.Fill(Arranging.Slab(68, 68, 5), (i + i / 10) % 2 == 0 ? e.Print(colour.Pale(0.15f), 34)
                : Ink.Around(0, 0, 90, Palette.Cream, colour.Pale(0.55f)), Paper.Lifted(0));
            if ((i + i / 10) % 2 == 1)
            {
                // Halving i numbers the toys 0 to 34 without repeats over the odd squares.
                e.Put(0, 46, 0.85f, () => e.Toy(i / 2));
            }
        });
        foreach (var (x, y, length, turn) in (ReadOnlySpan<(float, float, float, float)>)[(120, 700, 590, 12), (680, 990, 440, -22), (960, 560, 470, -16),
            (1250, 990, 440, 20)])
        {
            e.Put(x, y, 1, turn, () => Ladder(e, length));
        }

        Snake(e, 0x28A040, 0xFCE040, 260, 980, 380, 900, 260, 760, 420, 620, 340, 470, 470, 350, 420, 190);
        Snake(e, 0xE03030, 0xFFF0D0, 1390, 520, 1290, 440, 1390, 320, 1250, 230, 1130, 290, 1090, 150);
        Snake(e, 0x7840C0, 0x58E0D0, 1100, 990, 960, 940, 1060, 810, 900, 720, 760, 640, 740, 480, 630, 400, 690, 250);
        foreach (var (i, place) in ((Vector2[])[new(545, 830), new(1110, 560), new(250, 400), new(1390, 130)]).Index())
        {
            e.Ball(place.X, place.Y, 42, Palette.Bright[i * 5 % 8], Glossy.Lifted(14));
            e.Ball(place.X - 5, place.Y - 9, 25, Palette.Bright[i * 5 % 8].Tone(0.1f), Glossy.Lifted(16));
        }

        e.Put(1190, 700, 1, 20, () => Die(e, [0, 2, 4, 6, 8]));
        e.Put(830, 900, 1, -14, () => Die(e, [0, 4, 8]));
    }

    private static void Die(Easel e, int[] pips)
    {
        e.Fill(Arranging.Slab(50, 50, 16), 0xFFFCF0, Glossy with { Rounding = 8, Lift = 22 });
        foreach (int pip in pips)
        {
            // A pip is a cell from 0 to 8 on a 3 by 3 grid, counted by rows. Pip 6 has column 0
            // and row 2, so it lands at (-26, 26).
            e.Fill(Circle(pip % 3 * 26 - 26, pip / 3 * 26 - 26, 9), 0x302838, Sunk(3));
        }
    }

    private static void Ladder(Easel e, float length)
    {
        // A length of 590 gives 12 rungs, the last at 554. They reach 36 sideways and the rails
        // start at 28, so the rails painted next cover their ends.
        for (float y = 26; y < length; y += 48)
        {
            e.Fill(Box(-36, -y, 72, 13, 5), Ink.Wood(0xE8B868), Soft.Lifted(10));
        }

        e.BothSides(() => e.Fill(Box(28, -length, 17, length + 10, 8), Ink.Wood(0xB86C30, true), Soft.Lifted(12)));
    }

    private static void Snake(Easel e, Rgb skin, Rgb marks, params float[] xy)
    {
        // The widths grow from the tail and shrink a little towards the neck. There are seven of
        // them for paths of six, seven or eight points, so they do not pair up with the points.
        var body = Taper([4, 38, 56, 60, 58, 50, 42], xy);
        e.Fill(body, Prints.Scales(7, skin.Tone(0.15f), skin, skin.Dark(0.3f)), Glossy with { Gloss = 0.4f, Lift = 14 }, () => e.Along(Curve(xy), 46, _ =>
        {
            e.Fill(Star(4, 23, 14), marks);
            e.Dot(0, 0, 7, skin.Dark(0.5f));
        }));
        // The head sits on the last point and turns along the final stretch, so the path needs at
        // least two points.
        using var head = e.At(xy[^2], xy[^1], 1.15f, Degrees(new Vector2(xy[^2] - xy[^4], xy[^1] - xy[^3])));
        // The tongue goes before the head, which hides its root.
        e.Fill(Line(4, 0, -50, 0, -84, -10, -100) + Line(4, 0, -84, 10, -100), 0xE82050, Paper);
        e.Fill(Blob(0, 22, 34, 2, 30, -34, 0, -62, -30, -34, -34, 2), skin, Glossy with { Gloss = 0.4f, Lift = 8 });
        e.BothSides(() => e.Dot(7, -48, 2.4f, Palette.Soot));
        e.Eye(-17, -18, 11, 0xFFF4C0);
        e.Eye(17, -18, 11, 0xFFF4C0);
    }
}
