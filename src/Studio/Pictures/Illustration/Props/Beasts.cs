/*
 * Paints a fox and two poses of cat, working from the back forwards: ground shadow, body, limbs
 * and tail, then the head. A part's shape is usually built once and used twice, by Fill for its
 * colour and by Fur for hairs whose direction is a function of the place. Each animal ends by
 * opening a moved and tilted frame and calling FoxHead or CatHead, which draw round their own
 * origin. Both cats share CatHead, and take their striped coat from Tabby. Since later strokes
 * cover earlier ones, moving a step changes what is hidden.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Furry animals that sit on the origin.</summary>
internal static class Beasts
{
    /// <summary>A sitting fox about 500 units high.</summary>
    public static void Fox(this Easel e)
    {
        Rgb red = 0xE8752A;
        Rgb white = 0xFBF1E0;
        Rgb sock = 0x3A2622;
        e.Shade(Oval(30, -4, 200, 30), 0.8f, 12);
        var body = Blob(-62, -340, -92, -260, -84, -160, -66, -60, -50, -8, 60, -2, 150, -22, 172, -96, 138, -186, 84, -262, 58, -340);
        e.Fill(body, Ink.Across(-90, 170, red.Tone(0.1f), red, 0xC4521E), Soft.Lifted(10), () =>
        {
            e.Fill(Oval(104, -84, 66, 80), red, Soft with { Depth = 0.6f, Lift = 0, Blur = 5 });
            e.Shade(Oval(-8, -50, 26, 100), 0.9f, 9);
        });
        // Directions are in degrees clockwise from straight up, so 180 hangs down. The slope in X
        // flares the coat outwards, to about 159 at the right edge and 193 at the left.
        e.Fur(body, 20, p => 180 - p.X * 0.14f);
        foreach (float x in (float[])[-46, 22])
        {
            var leg = Taper([62, 42, 29, 30], x - 4, -215, x, -130, x + 4, -60, x + 2, -10) + Oval(x - 2, -8, 24, 15);
            // The sock colour is given twice so that the dark holds down to the paw instead of
            // being reached only there.
            e.Fill(leg, Ink.Down(-170, -40, red, red.Dark(0.15f), sock, sock), Soft with { Lift = 0, Depth = 0.55f });
            e.Fur(leg, 11, _ => 180);
        }

        // The lowest point is listed twice to draw the curve into a tip there. The fur below leans
        // the opposite way to the body's, so the hairs close towards X = -12 and run to that tip.
        var bib = Blob(-66, -330, -74, -262, -50, -200, -14, -142, -14, -142, 26, -204, 50, -266, 48, -330);
        e.Fill(bib, Ink.Down(-330, -220, white.Dark(0.3f), white), Soft with { Lift = 0, Depth = 0.5f });
        e.Fur(bib, 24, p => 180 + (p.X + 12) * 0.25f, 0.08f);
        var tail = Taper([44, 84, 104, 84, 0], 150, -70, 176, -10, 90, 28, -50, 26, -150, -8, -200, -70);
        // Step's edges are given in falling order, so the fur is red right of -95 and white left
        // of -125. Noise that changes with Y moves this border to and fro, which makes it ragged.
        e.Fill(tail, new Ink(p => red.To(white, Step(-95, -125, p.X + 14 * Noise(0, p.Y / 7)))), Soft.Lifted(10));
        // Hairs follow the bend of the tail: 180 (down) by X = 210, 270 (left) between 0 and 90,
        // and 325 (up and left) at X = -200.
        e.Fur(tail, 28, p => 270 + 55 * Step(0, -200, p.X) - 90 * Step(90, 210, p.X));
        // This frame stays open until the method returns, so anything added after it would be
        // placed in the head's units, not the body's.
        using var head = e.At(-8, -362, 1, -7);
        FoxHead(e, red, white, sock);
    }

    /// <summary>A sitting cat about 300 units high.</summary>
    public static void Cat(this Easel e, Rgb coat, Rgb stripe, Rgb bib, Rgb iris, bool showsTail = true)
    {
        e.Shade(Oval(16, -2, 105, 13), 0.8f, 6);
        // Taking the absolute X makes the stripes the same on both halves, and they bend into a V
        // because each unit sideways counts as 0.45 downwards.
        var tabby = Tabby(coat, stripe, p => p.Y + Abs(p.X) * 0.45f);
        var body = Blob(-42, -205, -58, -140, -80, -70, -72, -10, 0, -2, 76, -10, 86, -70, 60, -142, 42, -205);
        e.Fill(body, tabby, Soft.Lifted(9), () => e.Shade(Oval(0, -34, 44, 62), 0.7f, 8));
        e.Fur(body, 11, p => 180 - p.X * 0.3f, 0.1f, 2);
        e.BothSides(() =>
        {
            var leg = Taper([44, 34, 27], 25, -130, 22, -70, 19, -12) + Oval(20, -10, 19, 12);
            // Keeps the body's stripes down to Y = -46, then fades to the bib colour by -30, which
            // gives the cat its socks.
            e.Fill(leg, new Ink(p => tabby.At(p).To(bib, Step(-46, -30, p.Y))), Soft with { Lift = 0, Depth = 0.6f });
            e.Fur(leg, 6, _ => 180, 0.1f, 2);
            e.Dab(15, -9, 15, 0, 1.2f, bib.Dark(0.7f));
            e.Dab(25, -9, 26, 0, 1.2f, bib.Dark(0.7f));
        });
        var chest = Blob(-36, -195, -36, -145, 0, -88, 0, -88, 36, -145, 36, -195);
        e.Fill(chest, Ink.Down(-195, -140, bib.Dark(0.3f), bib), Faint(1, 3));
        e.Fur(chest, 14, p => 180 + p.X * 0.4f, 0.08f, 2);
        if (showsTail)
        {
            var tail = Line(27, 76, -24, 108, -16, 124, -56, 112, -104, 128, -140);
            e.Fill(tail, Tabby(coat, stripe, p => p.Y), Soft);
            e.Fur(tail, 9, _ => 10, 0.1f, 2);
        }

        using var head = e.At(0, -222, 1, e.Spread(11));
        CatHead(e, coat, stripe, bib, iris);
    }

    /// <summary>A cat curled up asleep, about 260 units long.</summary>
    public static void SleepingCat(this Easel e, Rgb coat, Rgb stripe)
    {
        var body = Blob(-90, -8, -84, -70, -10, -108, 80, -100, 128, -50, 108, -4, 0, 2);
        // Measures the stripes by the angle round a point below the body, so they fan out over the
        // curved back. At 2.2 units a degree, one comes roughly every 11 degrees.
        e.Fill(body, Tabby(coat, stripe, p => Degrees(p - new Vector2(10, 50)) * 2.2f), Soft.Lifted(9));
        e.Fur(body, 11, p => 100 + p.X * 0.5f, 0.1f, 2);
        var tail = Line(30, 112, -30, 88, -2, 30, 6, -24, 2);
        e.Fill(tail, Tabby(coat, stripe, p => p.X), Soft);
        e.Fur(tail, 10, _ => 265, 0.1f, 2);
        e.Fill(Oval(-96, -4, 26, 12) + Oval(-58, 0, 24, 12), Palette.Cream, Soft);
        using var head = e.At(-72, -48, 0.85f, -14);
        // A null iris makes CatHead draw closed lids.
        CatHead(e, coat, stripe, Palette.Cream, null);
    }

    /// <summary>
    /// Turns a distance into stripes: the sine repeats about every 24 units of the value from along
    /// (2π × 3.8), and the noise makes them waver. With the thresholds 0.1 and 0.7 about half of
    /// each cycle is plain coat and a quarter full stripe, with soft edges between.
    /// </summary>
    private static Ink Tabby(Rgb coat, Rgb stripe, Func<Vector2, float> along) =>
        new(p => coat.To(stripe, Step(0.1f, 0.7f, Sin(along(p) / 3.8f + 2.2f * Noise(p.X / 24, p.Y / 24)))));

    /// <summary>
    /// Ears come first so that the skull covers their roots, and the markings are painted inside
    /// the skull's fill before the fur goes over them. With a null iris the eye is only a sagging
    /// lid line; otherwise it is an almond with an eye inside and a dark rim.
    /// </summary>
    private static void CatHead(Easel e, Rgb coat, Rgb stripe, Rgb bib, Rgb? iris)
    {
        e.BothSides(() =>
        {
            e.Fill(Outline("M10-40Q30-72 54-82Q64-50 54-14z"), coat, Soft.Lifted(2));
            e.Fill(Outline("M24-40Q36-62 50-70Q55-48 50-26z"), 0xE39A96, Sunk(5));
            e.Fur(Poly(26, -40, 36, -48, 46, -28), 13, _ => 35, 0.3f, 2.2f);
        });
        var skull = Blob(0, -50, 40, -42, 60, -10, 64, 16, 38, 42, 0, 50, -38, 42, -64, 16, -60, -10, -40, -42);
        e.Fill(skull, coat, Soft with { Depth = 0.7f, Lift = 6 }, () => e.BothSides(() =>
        {
            e.Fill(Taper([7, 6, 0], 0, -52, 0, -34, 0, -14) + Taper([8, 6, 0], 19, -50, 14, -34, 11, -20), stripe);
            e.Fill(Taper([8, 5, 0], 66, 2, 54, 0, 40, -3) + Taper([8, 5, 0], 64, 22, 50, 17, 36, 17), stripe);
            e.Fill(Oval(11, 27, 19, 16) + Oval(0, 42, 22, 12) + Poly(0, -8, 10, 20, 0, 20), bib, Faint(1, 2));
        }));
        e.Fur(skull, 7, p => Degrees(p - new Vector2(0, 14)), 0.1f, 1.7f);
        // The sides are placed by sign rather than by BothSides, so both eyes keep their highlight
        // on the left, where Eye puts it; mirroring would flip one of them.
        foreach (int side in (int[])[-1, 1])
        {
            // Whole numbers keep a culture's decimal comma out of the path text. The minus sign
            // also parts two numbers, as in 12-17, so a space is needed only before a positive
            // one.
            var almond = Outline($"M{side * 11} 5C{side * 12}-17 {side * 34}-18 {side * 40}-8C{side * 39} 8 {side * 22} 11 {side * 11} 5z");
            if (iris is { } colour)
            {
                e.Fill(almond, Palette.Soot, Flat, () => e.Eye(side * 25, -3, 13.5f, colour, 0.42f));
            }

            e.Fill(iris is null ? Line(2.6f, side * 12, 0, side * 25, 6, side * 39, -2) : almond.Edge(2), Palette.Soot);
            e.Fill(Line(1.5f, 0, 22, side * 2, 29, side * 9, 32, side * 16, 28), 0x5A3A38);
            for (int i = 0; i < 3; i++)
            {
                // The whiskers start 3 units apart and end 15 apart, so the three spread into a
                // fan.
                e.Fill(Taper([1.4f, 0.3f], side * 18, 22 + i * 3, side * 52, 16 + i * 9, side * 88, 17 + i * 15), 0xFFFBF0);
            }
        }

        e.Fill(Blob(-7.5f, 14, 0, 13, 7.5f, 14, 0, 23), 0xE5868A, Soft.Lifted(1));
    }

    private static void FoxHead(Easel e, Rgb red, Rgb white, Rgb sock)
    {
        e.BothSides(() =>
        {
            var ear = Outline("M20-56Q46-122 88-146Q108-84 82-22z");
            e.Fill(ear, Ink.Down(-140, -60, sock, red.Dark(0.3f), red), Soft);
            e.Fill(Outline("M40-56Q56-104 83-124Q94-84 78-40z"), Ink.Around(68, -72, 40, sock, white.Dark(0.4f), white));
            e.Fur(ear, 11, _ => 20, 0.12f, 2.2f);
        });
        // The cheek points at 112, 22 and -112, 22 are doubled to keep them sharp where the rest
        // of the outline is round.
        var skull = Blob(0, -74, 52, -64, 86, -24, 112, 22, 112, 22, 70, 50, 30, 76, 0, 94, -30, 76, -70, 50, -112, 22, -112, 22, -86, -24, -52, -64);
        e.Fill(skull, Ink.Around(0, -10, 110, red.Tone(0.2f), red, red.Dark(0.1f)), Soft with { Depth = 0.6f, Lift = 9 }, () => e.BothSides(() =>
        {
            // The white runs out to X = 120 and Y = 110, past the skull's own 112 and 94, and
            // leaves the skull's fill to trim it. That way no red rim is left at the jaw.
            e.Fill(Outline("M120 8Q76 6 52 16Q26 28 15 62L0 66V110H120z"), white, Faint(1, 2));
            e.Fill(Taper([9, 7, 0], 25, 0, 19, 24, 15, 52), red.Dark(0.55f), Faint(0.8f, 3));
            e.Fill(Oval(36, -27, 14, 7), red.Pale(0.5f), Faint(0.8f, 4));
        }));
        // Hairs point away from the muzzle at 0, 56, with an added swing that grows sideways: near
        // X = 112 it turns them some 34 degrees further clockwise, towards the ruff.
        e.Fur(skull, 11, p => Degrees(p - new Vector2(0, 56)) + p.X * 0.3f, 0.1f, 2);
        foreach (int side in (int[])[-1, 1])
        {
            var almond = Outline($"M{side * 22} 6C{side * 25}-16 {side * 44}-20 {side * 57}-15C{side * 54} 3 {side * 40} 8 {side * 22} 6z");
            e.Fill(almond, Palette.Soot, Flat, () => e.Eye(side * 39, -6, 11.5f, 0xE09A26, 0.5f));
            e.Fill(almond.Edge(3), Palette.Soot);
            e.Fill(Line(2, 0, 72, side * 3, 80, side * 15, 79, side * 27, 69), sock);
            for (int i = 0; i < 3; i++)
            {
                e.Fill(Taper([1.2f, 0.2f], side * 22, 58 + i * 3, side * 56, 58 + i * 8, side * 90, 66 + i * 13), sock);
            }
        }

        e.Fill(Blob(-15, 57, 0, 52, 15, 57, 9, 70, 0, 74, -9, 70), 0x2A2028, Glossy with { Lift = 2, Gloss = 0.5f });
    }
}
