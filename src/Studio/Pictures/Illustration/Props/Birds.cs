/*
 * Draws birds from feathers, with an eye that other animals use too. Feather makes one plume
 * growing up from the origin, FoldedWing lays rows of them hanging down, and Songbird and Owl
 * place such wings over a body. Each bird is built from back to front, so tail and beak or feet go
 * where the following parts should or should not hide them. Parts are sized in the units of the
 * current frame, which the caller sets with At.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Birds whose feet grip the origin.</summary>
internal static class Birds
{
    /// <summary>
    /// The pupil's height never falls below 0.72 of the radius: 0.42 gives an upright slit, while
    /// 0.8 stays round. The highlight always falls to the upper left of the frame, so a mirrored
    /// frame moves it to the other side.
    /// </summary>
    public static void Eye(this Easel e, float x, float y, float radius, Rgb iris, float pupil = 0.6f)
    {
        e.Dot(x, y, radius * 1.14f, Palette.Soot);
        e.Fill(Circle(x, y, radius), Ink.Down(y - radius, y + radius, iris.Dark(0.6f), iris, iris.Pale(0.3f)));
        e.Fill(Oval(x, y, radius * pupil, radius * Max(pupil, 0.72f)), 0x120E16);
        e.Dot(x - radius * 0.32f, y - radius * 0.38f, radius * 0.25f, 0xFFFFFF);
    }

    public static void Feather(this Easel e, float length, float width, Rgb colour, Rgb tip)
    {
        // Height over length gives the share of the feather, and the tip colour comes in between
        // 72 and 92 percent. Adding the distance from the quill to Y slants the noise into barbs
        // on both sides.
        var vane = new Ink(p => colour.To(tip, Step(0.72f, 0.92f, -p.Y / length)).Tone(0.1f * Noise((p.Y + Abs(p.X) * 1.4f) * 0.9f, 0)));
        e.Fill(Petal(length, width), vane, Soft with { Depth = 0.5f, Lift = width * 0.2f });
        e.Dab(Vector2.Zero, new Vector2(0, -length * 0.9f), width * 0.08f, 0.1f, colour.Pale(0.35f), 0.6f);
    }

    /// <summary>A folded wing hanging from the origin, about 100 units long, in three rows from the longest feathers up.</summary>
    public static void FoldedWing(this Easel e, Rgb flight, Rgb middle, Rgb shoulder, Rgb bar)
    {
        // The longest row comes first so that each shorter one covers its roots.
        foreach (var (length, colour, tip) in (ReadOnlySpan<(float, Rgb, Rgb)>)
            [(100, flight, flight.Dark(0.3f)), (60, middle, bar), (38, shoulder, shoulder.Tone(0.12f)), (22, shoulder, shoulder)])
        {
            for (int i = 0; i < 7; i++)
            {
                // Short rows fan wider: the step between feathers is 330 / 125, about 2.6 degrees,
                // at length 100 but 7 degrees at length 22.
                using (e.At(11 - i * 3.6f, Abs(i - 3) * 1.5f - 3, 1, 178 + (i - 2) * 330 / (length + 25)))
                {
                    e.Feather(length * (1 - i * 0.045f), 11, e.Vary(colour, 0.07f), tip);
                }
            }
        }
    }

    /// <summary>A round little bird facing right, about 130 units high.</summary>
    public static void Songbird(this Easel e, Plumage plumage)
    {
        // The tail is drawn first so that the body hides where its feathers start.
        for (int i = 0; i < 5; i++)
        {
            using (e.At(-34, -42, 1, 232 + i * 4))
            {
                e.Feather(88, 13, e.Vary(plumage.Wing), plumage.Wing.Dark(0.3f));
            }
        }

        foreach (float x in (float[])[-6, 12])
        {
            e.Dab(x - 5, -26, x, -2, 2.8f, 0x6A4A3A);
            for (int toe = -1; toe <= 1; toe++)
            {
                e.Thread(new Vector2(x, -3), new Vector2(x + toe * 5, 6), 2.2f, 0x8A6450);
            }
        }

        e.Fill(Poly(54, -112, 78, -103, 54, -97), Ink.Down(-106, -102, 0x6A5A4E, 0x30262A), Paper.Lifted(0));
        var body = Blob(-54, -32, -34, -68, -6, -96, 8, -122, 32, -130, 53, -118, 59, -96, 58, -66, 40, -34, 4, -20, -28, -25);
        e.Fill(body, plumage.Back, Soft with { Depth = 0.75f }, () =>
        {
            e.Fill(Oval(4, -26, 52, 26), plumage.Breast.Pale(0.75f), Faint(1, 4));
            e.Fill(Oval(42, -68, 34, 36), plumage.Breast, Faint(1, 4));
            e.Fill(Oval(34, -126, 34, 20), plumage.Cap, Faint(1, 1.5f));
            e.Fill(Oval(36, -101, 22, 13), plumage.Cheek, Faint(1, 1.5f));
        });
        // Hairs sweep back towards the tail. The product of the two steps reaches 1 only at the
        // front and below the head, where 45 degrees come off: at 60, -80 the direction goes from
        // about 239 to 194, nearly straight down.
        e.Fur(body, 7, p => Degrees(new Vector2(-90, 10) - p) - Step(20, 60, p.X) * Step(-110, -90, p.Y) * 45, 0.09f, 1.5f);
        using (e.At(4, -80, 0.8f, 46))
        {
            e.FoldedWing(plumage.Wing, plumage.Wing, plumage.Back, plumage.Bar);
        }

        e.Eye(41, -109, 4.2f, 0x3A2418, 0.8f);
    }

    /// <summary>An owl facing the viewer, about 150 units high.</summary>
    public static void Owl(this Easel e, Rgb colour)
    {
        var body = Blob(0, -2, 36, -14, 50, -60, 44, -100, 46, -128, 44, -156, 44, -156, 22, -143, 0, -144, -22, -143, -44, -156, -44, -156, -46,
            -128, -44, -100, -50, -60, -36, -14);
        e.Fill(body, ((Ink)colour).Mottled(0.3f, 5), Soft, () =>
        {
            // Works from the lowest place upwards so that each feather laps over those beneath it,
            // like roof tiles.
            foreach (var place in e.Scatter(Oval(0, -52, 34, 42), 8).OrderByDescending(place => place.Y))
            {
                using (e.At(place, 1, 180))
                {
                    e.Feather(17, 11, colour.Pale(0.75f), e.Chance(0.4f) ? colour : colour.Pale(0.6f));
                }
            }
        });
        e.BothSides(() =>
        {
            using (e.At(41, -88, -0.78f, 2))
            {
                e.FoldedWing(colour.Dark(0.3f), colour, colour, colour.Pale(0.7f));
            }

            e.Fill(Circle(19, -112, 23), Ink.Around(17, -112, 25, colour, colour.Pale(0.85f), colour.Pale(0.7f), colour.Dark(0.4f)), Paper);
            e.Fur(Circle(19, -112, 20), 6, p => Degrees(p - new Vector2(18, -112)), 0.14f, 1.5f);
            for (int toe = 0; toe < 3; toe++)
            {
                e.Thread(new Vector2(10 + toe * 5, -7), new Vector2(9 + toe * 6, 3), 4.5f, 0xE0A040);
            }
        });
        // Called twice outside BothSides so that both highlights stay on the same side.
        e.Eye(-18, -113, 11, 0xF5A21F);
        e.Eye(18, -113, 11, 0xF5A21F);
        e.Fill(Petal(20, 11).Moved(0, -88), 0x5A4636, Glossy.Lifted(2));
    }
}
