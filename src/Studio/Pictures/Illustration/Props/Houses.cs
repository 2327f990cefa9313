/*
 * Draws a cottage and a castle from shared parts, with the ground line at y = 0. Roof, Stonework
 * and Casement supply tiles, masonry and windows at a size the caller gives, and Tower is repeated
 * at several widths and heights to make up the castle. Each building is painted from back to
 * front: shadow, far walls, near walls, then openings and trim. Moving a step can therefore bring
 * a hidden edge, such as the foot of a chimney, into view.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Buildings that stand on the origin and are about 100 units high.</summary>
internal static class Houses
{
    /// <summary>Overlapping rounded tiles all over a roof.</summary>
    public static void Roof(this Easel e, Shape roof, Rgb colour, float tile) => e.Fill(roof, colour.Dark(0.5f), Plank.Lifted(tile * 0.7f), () =>
    {
        var bounds = roof.Bounds;
        // Works up from the eaves, each row rising 0.7 of a tile while tiles are 1.3 tall, so a
        // row laps 0.6 over the one below. Odd rows shift by half a tile to cover the joints. The
        // tile size must be above zero or the loops don't end.
        for (int row = 0; row * tile * 0.7f < bounds.Height + tile; row++)
        {
            for (float x = bounds.Left - row % 2 * tile / 2; x < bounds.Right; x += tile)
            {
                e.Fill(Box(x, bounds.Bottom - tile * (1.3f + row * 0.7f), tile * 0.96f, tile * 1.3f, tile * 0.4f), e.Vary(colour, 0.13f),
                    Flat.Lifted(tile * 0.2f));
            }
        }
    });

    public static Ink Stonework(Rgb colour, float size) => new(p =>
    {
        // Dividing x by a further 1.5 makes the stones half as wide again as they are high.
        var (_, luck, border, outward) = Cell(new Vector2(p.X / size / 1.5f, p.Y / size));
        // Near a stone's border the tone drops towards the right and bottom and rises towards the
        // left and top, so the stone looks rounded.
        var stone = colour.Tone(luck * 0.3f - 0.15f + 0.1f * Clouds(p / size * 5, 3) - 0.2f * (outward.X + outward.Y) * Step(0.2f, 0.03f, border));
        return stone.Dark(0.6f * Step(0.06f, 0.02f, border));
    });

    public static void Casement(this Easel e, Shape opening, Rgb glass, Rgb frame, float bar)
    {
        var bounds = opening.Bounds;
        e.Fill(opening, Ink.Down(bounds.Top, bounds.Bottom, glass.Dark(0.2f), glass.Pale(0.4f)), Sunk(bar), () =>
        {
            e.Dab(bounds.MidX, bounds.Top, bounds.MidX, bounds.Bottom, bar * 0.7f, frame);
            e.Dab(bounds.Left, bounds.MidY, bounds.Right, bounds.MidY, bar * 0.7f, frame);
        });
        // Comes last so that the frame covers the ends of the glazing bars.
        e.Fill(opening.Edge(bar), frame, Paper.Lifted(bar * 0.6f));
    }

    public static void Cottage(this Easel e, Rgb wall, Rgb roof, Rgb door)
    {
        e.Shade(Oval(16, 0, 80, 8), 0.6f, 3);
        e.Fill(Poly(34, 0, 34, -48, 51, -84, 68, -52, 68, -5), Stonework(wall.Dark(0.32f), 6));
        e.Fill(Box(-62, -50, 96, 50), ((Ink)wall).Mottled(0.09f, 5));
        e.Fill(Box(-62, -8, 96, 8), Stonework(0xB8A58C, 4));
        // Reaches down to 80 high, below the ridge at 89, so the roof painted later hides its
        // foot.
        e.Fill(Box(-36, -104, 12, 24), Stonework(0xB5674A, 3.5f));
        e.Fill(Box(-38, -106, 16, 4), 0x8A7A6C, Paper.Lifted(1));
        e.Fill(Poly(50, -89, 73, -51, 70, -49, 48, -84), roof.Dark(0.5f));
        e.Roof(Poly(-70, -44, -50, -89, 52, -89, 34, -44), roof, 6);
        e.Fill(Poly(-25, -54, -25, -68, -14, -79, -3, -68, -3, -54), wall, Flat.Lifted(3));
        e.Fill(Line(3, -28, -66, -14, -80, -14, -80, 0, -66), roof.Dark(0.2f), Paper.Lifted(1.5f));
        e.Casement(Arch(-19, -70, 10, 13), 0x5C9CC9, 0xFFFFFF, 1.3f);
        e.Casement(Circle(52, -56, 5), 0x3F6F99, wall, 1.2f);
        e.Fill(Arch(-23, -33, 18, 33), Ink.Stripes(3.6f, 90, door, door.Dark(0.15f)), Sunk(2));
        e.Ball(-9, -15, 1.1f, Palette.Brass, Glossy.Lifted(1));
        foreach (float x in (float[])[-50, 8])
        {
            // One board does for both shutters: it is 26 wide, and the window of 14 laid over it
            // leaves 6 showing on either side.
            e.Fill(Box(x - 6, -35, 26, 18), Ink.Stripes(1.5f, 0, door, door.Dark(0.25f)), Flat.Lifted(1));
            e.Casement(Box(x, -35, 14, 17), 0x5C9CC9, 0xFFFFFF, 1.4f);
            e.Fill(Box(x - 3, -17, 20, 4), 0x7A4A2A, Flat.Lifted(1));
            foreach (var place in e.Scatter(Oval(x + 7, -18, 11, 3.5f), 1.8f))
            {
                e.Dot(place, 1.2f, e.Pick<Rgb>([0xE23B44, 0x4C9440, 0x2C7448, 0xF9A8C4]));
            }
        }
    }

    public static void Tower(this Easel e, float x, float width, float height, Rgb wall, Rgb roof)
    {
        using var place = e.At(x, 0);
        e.Fill(Box(-width / 2, -height, width, height), Stonework(wall, 4), Soft.Lifted(3));
        float tip = -height - width * 1.5f;
        // Starts 2 units below the tip, where the cone covers its foot.
        e.Dab(0, tip + 2, 0, tip - 10, 0.8f, Palette.Soot);
        e.Fill(Poly(0, tip - 10, 11, tip - 7, 0, tip - 4), 0xE23B44);
        var cone = Outline($"M{-width * 0.68f} {-height}Q{-width * 0.2f} {-height - width * 0.6f} 0 {tip}Q{width * 0.2f} {-height - width * 0.6f} {width * 0.68f} {-height}Q0 {5 - height} {-width * 0.68f} {-height}z");
        e.Fill(cone, Ink.Stripes(2.4f, 0, roof, roof.Dark(0.15f)), Soft.Lifted(2));
        // Slits start 8 below the eaves and repeat every 20 while they stay more than 18 above the
        // ground: a height of 84 gives three, 40 gives one, and 26 or less none.
        for (float y = 8 - height; y < -18; y += 20)
        {
            e.Fill(Arch(-2, y, 4, 8), 0x3A2C48);
        }
    }

    public static void Castle(this Easel e, Rgb wall, Rgb roof)
    {
        e.Shade(Oval(12, 0, 66, 8), 0.55f, 3);
        e.Tower(2, 22, 84, wall, roof);
        e.Tower(-22, 15, 62, wall, roof);
        e.Tower(26, 14, 54, wall, roof);
        // The battlements sink 1 unit into the wall and join it as one shape, so the stonework and
        // the edge run on without a seam.
        var curtain = Enumerable.Range(0, 9).Aggregate(Box(-46, -26, 92, 28), (shape, i) => shape + Box(-43 + i * 10, -31, 6, 6));
        e.Fill(curtain, Stonework(wall, 4), Paper);
        e.Fill(Arch(-8, -19, 16, 21), Ink.Stripes(2.6f, 90, 0x6E4228, 0x553020), Sunk(3));
        // Lowers the origin by 4 for the rest of the method, so the last two towers stand nearer
        // the viewer and cover the ends of the wall.
        using var front = e.At(0, 4);
        e.Tower(-48, 17, 40, wall, roof);
        e.Tower(48, 17, 40, wall, roof);
    }
}
