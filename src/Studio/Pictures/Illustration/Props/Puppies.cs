/*
 * Draws a sitting puppy from a record of its colours and markings. Pup works from back to front,
 * through shadow, tail, body, chest, haunches and legs, then moves the origin up to the neck and
 * hands over to Head. Coat does the shared work of filling a part and growing fur on it. Nothing
 * is kept between calls, and the easel's placements are undone as their using scopes end.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>What sets one puppy apart from the next.</summary>
/// <param name="Patch">The colour of its ears and back, and of a patch round one eye if it has one.</param>
internal sealed record Puppy(Rgb Coat, Rgb Patch, Rgb Chest, bool EarsUp = false, bool HasEyePatch = false);

/// <summary>Puppies that sit on the origin and look out of the picture, about 200 units high.</summary>
internal static class Puppies
{
    public static readonly Puppy Golden = new(0xF0C078, 0xD89848, 0xFCE8C8);
    public static readonly Puppy Beagle = new(0xFBF2E4, 0xA85C28, 0xFFFFFF, HasEyePatch: true);
    public static readonly Puppy Chocolate = new(0x8C5430, 0x6A3A1E, 0xC08858);
    /// <summary>
    /// Chest colours more than the chest: the paws, muzzle and face markings take it too, so white
    /// here also gives white feet.
    /// </summary>
    public static readonly Puppy Collie = new(0x343038, 0x28242C, 0xFFFFFF);
    public static readonly Puppy Fox = new(0xE88C3C, 0xD07028, 0xFFF4E4, EarsUp: true);
    public static readonly Puppy Cream = new(0xF8E4C4, 0xE8C898, 0xFFFAF0, EarsUp: true);

    /// <param name="tilt">How far the head leans, in degrees.</param>
    public static void Pup(this Easel e, Puppy kind, float tilt = 0, bool pants = false, bool showsTail = true)
    {
        e.Shade(Oval(6, -2, 82, 12), 0.75f, 8);
        // The tail goes before the body, which then hides its root.
        if (showsTail)
        {
            Tail(e, kind);
        }

        var body = Blob(-46, -112, -62, -60, -64, -14, -30, -2, 30, -2, 64, -14, 62, -60, 46, -112, 0, -128);
        Coat(e, body, kind.Coat, p => 180 + p.X * 0.3f, 10);
        e.Fill(Blob(-26, -112, -32, -70, -18, -34, 0, -26, 18, -34, 32, -70, 26, -112), kind.Chest, Faint(0.9f, 5));
        // Fur takes no colour of its own but that of the paint beneath, so the fill of the same
        // outline has to come first.
        e.Fur(Blob(-26, -112, -32, -70, -18, -34, 0, -26, 18, -34, 32, -70, 26, -112), 12, p => 180 + p.X * 0.4f, 0.07f);
        foreach (int side in (int[])[-1, 1])
        {
            // Coordinates are for the right side, and a side of -1 turns them to the left. The
            // placement ends with each pass, so the second side does not build on the first.
            using var half = e.At(0, 0, side);
            Coat(e, Oval(54, -26, 24, 30), kind.Coat, p => 170, 8);
            Coat(e, Oval(56, -7, 27, 11), kind.Chest, _ => 90, 5);
            // The leg grows out of the chest: only its lower part stands off.
            var leg = Blob(11, -72, 20, -98, 36, -92, 41, -50, 40, -6, 13, -6);
            e.Fill(leg, kind.Coat, Soft with { Depth = 0.42f, Lift = 0, Blur = 2.5f });
            // The fur outline is a little larger than the leg and starts higher, at -108 against
            // -98, so hairs cross the join and hide it.
            e.Fur(Blob(8, -76, 20, -108, 40, -98, 44, -50, 42, -6, 11, -6), 11, _ => 180, 0.12f, 1.9f);
            Coat(e, Oval(27, -8, 19, 12), kind.Chest, _ => 180, 4);
            foreach (float toe in (float[])[-6, 6])
            {
                e.Dab(27 + toe, -13, 27 + toe, -3, 1.6f, kind.Coat.Dark(0.5f), 0.8f);
            }
        }

        using var head = e.At(0, -142, 1, tilt);
        Head(e, kind, pants);
    }

    private static void Tail(Easel e, Puppy kind) =>
        Coat(e, Taper([26, 30, 16, 4], 52, -18, 92, -30, 104, -72, 92, -98), kind.Patch, _ => 20, 9);

    private static void Head(Easel e, Puppy kind, bool pants)
    {
        if (kind.EarsUp)
        {
            // Upright ears are drawn before the skull, which covers their base; hanging ears come
            // after it and lie on top.
            e.BothSides(() =>
            {
                Coat(e, Poly(18, -44, 40, -92, 60, -30), kind.Patch, _ => 10, 6);
                e.Fill(Poly(28, -46, 40, -78, 52, -36), kind.Chest.To(0xF0A8A0, 0.5f), Faint(0.85f, 2));
            });
        }

        var skull = Blob(-58, -8, -50, -46, -22, -64, 22, -64, 50, -46, 58, -8, 46, 24, 18, 40, -18, 40, -46, 24);
        Coat(e, skull, kind.Coat, p => Degrees(p - new Vector2(0, -6)), 8);
        if (kind.HasEyePatch)
        {
            // One eye only: this is not mirrored, and its middle lies close to the right eye at
            // 26, -12.
            e.Fill(Oval(27, -14, 25, 30), kind.Patch, Faint(0.92f, 3));
            e.Fur(Oval(27, -14, 25, 30), 6, p => Degrees(p), 0.1f, 2);
        }

        if (!kind.EarsUp)
        {
            // A blaze up the forehead, and ears that hang.
            e.Fill(Taper([20, 12, 4], 0, 20, 0, -30, 0, -58), kind.Chest, Faint(0.75f, 3));
            e.BothSides(() => Coat(e, Blob(34, -58, 62, -54, 80, -14, 76, 26, 58, 34, 50, 4, 44, -28), kind.Patch, p => 175 - p.X * 0.2f, 8));
        }
        else
        {
            // Cut to the skull because the cheek oval reaches x = 60, past the side of the head.
            e.BothSides(() => e.Fill(Oval(38, 12, 22, 17) & skull, kind.Chest, Faint(0.85f, 1.5f)));
        }

        // The three ovals are joined into one shape before the coat goes on, so no edge or shading
        // shows between them. The fur points outward from a spot near the nose.
        Coat(e, Oval(-14, 17, 20, 16) + Oval(14, 17, 20, 16) + Oval(0, 29, 15, 12), kind.Chest, p => Degrees(p - new Vector2(0, 6)), 4);
        if (pants)
        {
            // The tongue follows the muzzle and comes before the mouth line, which is then drawn
            // over its upper edge.
            e.Fill(Blob(-9, 32, 9, 32, 10, 48, 0, 56, -10, 48), 0xF08090, Soft.Lifted(2));
            e.Dab(0, 36, 0, 50, 1.6f, 0xC85068);
        }

        e.Fill(Line(2.6f, -20, 25, -11, 32, 0, 26, 11, 32, 20, 25), 0x3A2420);
        e.Fill(Blob(-13, 3, 0, -1, 13, 3, 8, 14, 0, 18, -8, 14), 0x241A1C, Glossy.Lifted(2));
        e.BothSides(() =>
        {
            e.Ball(26, -12, 10.5f, 0x2C1A14, Glossy.Lifted(1));
            e.Dot(22.5f, -16, 3.2f, 0xFFFFFF);
            e.Dot(29, -8, 1.5f, 0xFFFFFF, 0.7f);
            e.Fill(Line(3.4f, 15, -30, 25, -34, 35, -30), kind.Coat.Dark(0.3f), Faint(0.6f, 1));
        });
    }

    /// <summary>
    /// Fills first, then grows fur that picks up that colour. The lie gives the direction of the
    /// hair at a point in degrees, where 0 is up and 180 is down, so a constant combs it flat and
    /// Degrees of an offset makes it radiate.
    /// </summary>
    private static void Coat(Easel e, Shape part, Rgb colour, Func<Vector2, float> lie, float length)
    {
        e.Fill(part, colour, Soft with { Depth = 0.75f, Lift = 3 });
        e.Fur(part, length, lie, 0.13f, 1.9f);
    }
}
