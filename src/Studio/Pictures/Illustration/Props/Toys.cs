/*
 * Draws toys that rest on y = 0 and rise towards negative y. Each method paints from back to
 * front, so the order of its fills decides what hides what, and moving a line can bring a limb or
 * an axle to the front. Toy chooses one by number, and can also hand over to drawings that live
 * elsewhere, such as Ship and Present. Wheel is shared by the engine and the wagon, and the finish
 * Painted by several of the toys.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Toys that stand on the origin and are about 100 units high.</summary>
internal static class Toys
{
    private static readonly Finish Painted = Glossy with { Gloss = 0.5f, Lift = 4 };

    /// <summary>
    /// Works from the body out: belly over body, limbs over both, then the head, which covers the
    /// inner edge of the ears, and last the bow and face.
    /// </summary>
    public static void Teddy(this Easel e, Rgb fur)
    {
        var pale = fur.Pale(0.6f);
        Plush(Oval(0, -29, 25, 29), fur);
        Plush(Oval(0, -25, 15, 18), pale);
        // Only parts at positive x are given here; BothSides supplies their partners, so a shape
        // across the middle belongs outside the callback.
        e.BothSides(() =>
        {
            Plush(Line(15, 20, -48, 31, -38, 34, -26), fur);
            Plush(Oval(24, -13, 14, 14), fur);
            e.Fill(Oval(25, -12, 8, 9), pale, Soft.Lifted(0));
            Plush(Circle(20, -94, 10), fur);
            e.Fill(Circle(20, -94, 5.5f), pale, Sunk(1.5f));
        });
        // Picked once and kept, so that the two loops and the knot of the bow match.
        var bow = e.Pick(Palette.Bright);
        Plush(Oval(0, -75, 26, 23), fur);
        Plush(Oval(0, -68, 12, 9.5f), pale);
        e.BothSides(() =>
        {
            e.Fill(Petal(17, 13).Moved(0, -51, 1, 98), bow, Painted.Lifted(1.5f));
            e.Ball(10, -80, 2.7f, Palette.Soot, Glossy.Lifted(0.5f));
            e.Fill(Line(1, 0, -71, 0.5f, -66, 3, -64, 6, -66), Palette.Soot);
        });
        e.Ball(0, -51, 3.6f, bow, Painted.Lifted(1));
        e.Fill(Oval(0, -72, 4.6f, 3.2f), Palette.Soot, Painted.Lifted(0.5f));

        void Plush(Shape part, Rgb colour)
        {
            e.Fill(part, colour, Soft.Lifted(2.5f));
            // The hair direction is the angle from the middle of the part's bounds to the point,
            // so fur fans outwards on each part by itself.
            e.Fur(part, 2.4f, p => Degrees(p - new Vector2(part.Bounds.MidX, part.Bounds.MidY)), 0.14f, 0.9f);
        }
    }

    public static void Block(this Easel e)
    {
        var colour = e.Pick(Palette.Bright);
        e.Fill(Box(-20, -40, 40, 40, 4), colour, Enamel);
        e.Fill(Box(-15, -35, 30, 30, 2), Ink.Wood(0xF4DCB0), Sunk(2));
        // The motifs are drawn around the origin and raised by 20 to the middle of the block,
        // which reaches from 0 to -40.
        e.Fill(e.Pick([Star(5, 13, 6), Heart(13), Ring(0, 0, 8, 5), Star(3, 13, 6.5f)]).Moved(0, -20), colour, Enamel.Lifted(1));
    }

    public static void Blocks(this Easel e)
    {
        // The lower two blocks span -42 to -2 and 1 to 41; the third stands at y = -40, exactly on
        // their tops, and the roof below starts at its top, -80.
        foreach (var (x, y) in (ReadOnlySpan<(float, float)>)[(-22, 0), (21, 0), (-2, -40)])
        {
            using (e.At(x, y))
            {
                e.Block();
            }
        }

        e.Fill(Poly(-24, -80, -2, -104, 20, -80), e.Pick(Palette.Bright), Enamel);
    }

    public static void Stacker(this Easel e)
    {
        // Each ring is 9.2 narrower and starts 4.6 further right, which keeps it centred: ring 0
        // is 76 wide from -38, ring 5 is 30 wide from -15. Rings rise by 14 but are 15 high, so
        // they overlap by 1.
        for (int ring = 0; ring < 6; ring++)
        {
            e.Fill(Box(ring * 4.6f - 38, -15 - ring * 14, 76 - ring * 9.2f, 15, 7.5f), Palette.Bright[ring], Painted);
        }

        e.Ball(0, -94, 11, Palette.Bright[7]);
    }

    public static void Drum(this Easel e, Rgb colour)
    {
        // The slope grows with the distance from the middle, from 0 to about 0.91 at the sides, so
        // the flat box is shaded like a cylinder; Rounding is set to 0 beside it.
        e.Fill(Box(-42, -60, 84, 58), colour, Painted with { Rounding = 0, Slope = p => new Vector2(p.X / 46, 0) });
        for (int i = 0; i < 6; i++)
        {
            // Even cords run down and odd ones up, each starting where the last ended: the first
            // goes from (-42, -54) to (-28, -8), the second on to (-14, -54). Six steps of 14 fill
            // the width of 84.
            e.Thread(new Vector2(i * 14 - 42, i % 2 == 0 ? -54 : -8), new Vector2(i * 14 - 28, i % 2 == 0 ? -8 : -54), 2.2f, Palette.Cream);
        }

        e.Fill(Box(-45, -10, 90, 10, 4) + Box(-45, -62, 90, 10, 4), Palette.Brass, Metal);
        e.Fill(Oval(0, -62, 43, 7), Palette.Cream, Paper);
        e.Fill(Line(3.5f, -24, -64, 34, -80) + Circle(-24, -66, 5.5f), 0xC98A48, Painted);
    }

    public static void NestingDoll(this Easel e, Rgb colour) =>
        e.Fill(Turned(20, 0, 29, 20, 28, 44, 21, 62, 21, 82, 13, 96, 0, 100), colour, Painted, () =>
    {
        e.Fill(Oval(0, -28, 19, 24), Palette.Cream);
        using (e.At(0, -28))
        {
            e.FolkRosette(17, Palette.Bright, Flat, 2);
        }

        // The hair is painted in the callback of the face, before the eyes, cheeks and mouth that
        // follow.
        e.Fill(Circle(0, -77, 14), 0xFBDCC0, Flat, () => e.BothSides(() => e.Fill(Circle(11, -93, 13), 0x6A3A20)));
        e.BothSides(() =>
        {
            e.Dot(5, -77, 1.6f, Palette.Soot);
            e.Dot(8, -72, 3, 0xF08888, 0.7f);
            e.Fill(Leaf(16, 9).Moved(0, -59, 1, 115), 0xF5C033);
        });
        e.Dab(-1.5f, -69, 1.5f, -69, 2, 0xC82838);
    });

    public static void Robot(this Easel e, Rgb colour)
    {
        Rgb tin = 0xB0BCC8;
        e.BothSides(() =>
        {
            e.Fill(Box(5, -28, 12, 24) + Line(8, 22, -58, 33, -50, 34, -34), Ink.Stripes(3, 0, tin, tin.Dark(0.4f)), Painted);
            e.Fill(Box(3, -9, 21, 9, 4) + Circle(34, -30, 6.5f) + Circle(18, -78, 5), 0xD9382F, Painted);
        });
        e.Fill(Line(2, 0, -90, 0, -100) + Circle(0, -101, 3.5f), 0xF5C033, Painted);
        e.Fill(Box(-23, -64, 46, 40, 6) + Box(-17, -92, 34, 27, 6), colour, Enamel);
        e.Fill(Box(-15, -57, 30, 24, 3) + Box(-9, -73, 18, 4), Palette.Cream, Sunk(1.5f));
        e.Eye(-7.5f, -82, 4.6f, 0xFFF0A0);
        e.Eye(7.5f, -82, 4.6f, 0xFFF0A0);
        for (int i = 0; i < 6; i++)
        {
            // The remainder gives the column and the whole-number division the row, so i = 4 lands
            // at x = 0, y = -40.
            e.Ball(i % 3 * 9 - 9, i / 3 * 10 - 50, 3.2f, Palette.Bright[i], Painted.Lifted(1));
        }
    }

    public static void Duck(this Easel e)
    {
        e.Fill(Oval(38, -56, 13, 5.5f), 0xF07F24, Painted);
        e.Fill(Blob(-44, -52, -44, -52, -16, -40, 26, -42, 36, -18, 16, 0, -26, -4) + Circle(12, -60, 21), 0xFAD030, Painted);
        e.Fill(Leaf(38, 22).Moved(12, -20, 1, -80), 0xF8BC20, Soft.Lifted(2));
        e.Eye(20, -65, 3, Palette.Soot);
    }

    public static void Rocket(this Easel e, Rgb colour)
    {
        // The fins come first so that the hull hides their inner ends.
        e.BothSides(() => e.Fill(Outline("M12-46Q36-30 31 0Q22-16 10-16z"), colour, Painted));
        e.Fill(Turned(11, 12, 19, 40, 17, 72, 0, 108), 0xF4F0E8, Painted, () => e.Fill(Box(-30, -110, 60, 30) + Box(-30, -30, 60, 7), colour));
        e.Fill(Circle(0, -58, 10), Palette.Brass, Metal.Lifted(1));
        e.Ball(0, -58, 7, 0x48A8E0, Painted.Lifted(0));
    }

    public static void Locomotive(this Easel e)
    {
        e.Fill(Turned(7, 50, 7, 70, 13, 86, 11, 92).Moved(38, 0) + Circle(8, -60, 9), Palette.Brass, Metal);
        e.Fill(Box(-24, -60, 82, 38, 14), 0x2C9458, Painted, () => e.Fill(Box(-4, -64, 4, 50) + Box(22, -64, 4, 50), Palette.Brass));
        // Subtracting the arch leaves a real opening in the cab, through which whatever was
        // painted earlier shows.
        e.Fill(Box(-58, -82, 42, 62, 3) - Arch(-48, -72, 22, 24), 0xD9382F, Enamel);
        e.Fill(Box(-65, -90, 56, 10, 5) + Box(-64, -26, 126, 10, 3) + Poly(56, -22, 74, -4, 52, -4), 0x2C4C94, Enamel);
        Wheel(e, -36, 20);
        Wheel(e, 8, 13);
        Wheel(e, 38, 13);
    }

    public static void Wagon(this Easel e, Rgb colour)
    {
        e.Thread(new Vector2(-62, -21), new Vector2(62, -21), 4, Palette.Soot);
        for (int i = 0; i < 4; i++)
        {
            // The balls reach down to -40 or lower while the box starts at -52, so they must be
            // drawn before it to look as if they sit inside.
            e.Ball(i * 22 - 33, -54 - i % 2 * 5, 14, e.Glaze(e.Pick(Palette.Bright)));
        }

        e.Fill(Box(-50, -52, 100, 36, 4), ((Ink)colour).Dotted(Palette.Cream, 20, 6, 5), Enamel);
        Wheel(e, -28, 13);
        Wheel(e, 28, 13);
    }

    public static void Toy(this Easel e, int kind)
    {
        var colour = e.Pick(Palette.Bright);
        // Lambdas put off the drawing and the extra picks until one entry is called. Names such as
        // e.Stacker work as they are because they need no further argument.
        Action[] kinds =
        [
            () => e.Teddy(e.Pick<Rgb>([0xC88844, 0x9A6238, 0xE8C898])), e.Stacker, () => e.Robot(colour), () => e.Ship(colour), () =>
            e.NestingDoll(colour), e.Blocks,
            () => e.Rocket(colour), e.Duck, () => e.Drum(colour), () =>
            e.Ball(0, -40, 40, Ink.Stripes(16, 40, colour, Palette.Cream, e.Pick(Palette.Bright), Palette.Cream)),
            () => e.Present(60, 60, colour),
        ];
        // Numbers past the end wrap round, so 12 gives the same kind as 1. A negative kind is not
        // allowed, since the remainder keeps its sign and would be no valid index.
        kinds[kind % kinds.Length]();
    }

    private static void Wheel(Easel e, float x, float radius)
    {
        // The wheel is designed with radius 20 and scaled to fit, 0.65 for a radius of 13. Its
        // centre is raised by the radius, so wheels of different sizes all touch y = 0.
        using var hub = e.At(x, -radius, radius / 20);
        e.Fill(Circle(0, 0, 20), 0x2C2830, Enamel);
        e.Around(10, _ => e.Thread(Vector2.Zero, new Vector2(0, -15), 2.6f, 0xF5C033));
        e.Fill(Ring(0, 0, 16, 4) + Circle(0, 0, 4.5f), 0xD9382F, Painted.Lifted(1));
    }
}
