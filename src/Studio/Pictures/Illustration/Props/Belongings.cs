/*
 * Draws household things from simple shapes, mostly standing on the origin with up as negative Y.
 * Book is the unit from which BookPile and Books are made, and Books also calls back an ornament
 * action for the gaps between its runs. Ornament fits that role: it picks one of the standing
 * things and draws it at the current frame. Callers choose place and size by opening a frame with
 * At before the call. Many colours, sizes and details are drawn by chance from the easel, so two
 * calls seldom look alike.
 */
using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>What fills a home. Things that stand do so on the origin and are about 100 units high.</summary>
internal static class Belongings
{
    /// <summary>
    /// Stands a book with its lower left corner on the origin, spine to the viewer. Slope tilts the
    /// surface from -0.65 at the left edge through 0 to 0.65 at the right, so the light treats the
    /// flat box as a rounded spine. The label takes 6 off the width, so the book must be wider than
    /// that.
    /// </summary>
    public static void Book(this Easel e, float width, float height, Rgb colour)
    {
        Rgb gilt = 0xF0CC70;
        e.Fill(Box(0, -height, width, height, 3), ((Ink)colour).Mottled(0.14f, 6),
            Plank with { Lift = 4, Gloss = 0.1f, Slope = p => new Vector2((p.X / width - 0.5f) * 1.3f, 0) }, () =>
        {
            foreach (float share in e.Pick<float[]>([[0.08f, 0.92f], [0.06f, 0.1f, 0.9f, 0.94f], [0.1f, 0.3f, 0.5f, 0.9f]]))
            {
                e.Dab(0, -height * share, width, -height * share, 2, gilt);
            }

            if (e.Chance(0.65f))
            {
                // The label covers 62 to 82 percent of the height, and its star sits in the middle
                // at 72.
                e.Fill(Box(3, -height * 0.82f, width - 6, height * 0.2f, 2), e.Pick<Rgb>([0x2C2028, 0x7A2024, Palette.Cream]), Paper.Lifted(1), () =>
                    e.Fill(Star(4, 7, 2.5f).Moved(width / 2, -height * 0.72f), Palette.Brass));
            }

            // Draws up to three stars at 0.2, 0.3 and 0.4 of the height, which stays clear of the
            // label above.
            for (int i = e.Roll(4); i > 0; i--)
            {
                e.Fill(Star(4, 5, 2.4f).Moved(width / 2, -height * (0.1f + i * 0.1f)), gilt);
            }
        });
    }

    /// <summary>A willow basket of this shape.</summary>
    public static void Basket(this Easel e, Shape shape, float strand)
    {
        var bounds = shape.Bounds;
        e.Fill(shape, 0x5A3418, Cushion with { Lift = 10 }, () =>
        {
            // Rows rise from the bottom edge, and every second row is shifted by 1.6 strands, half
            // the 3.2 spacing, to look woven. The ovals are 3.5 strands long and so overlap their
            // neighbours. Both loops run one strand past the bounds to leave no bare rim. The
            // strand must be positive, since the loops advance by it.
            for (int row = 0; row * strand < bounds.Height + strand; row++)
            {
                for (float x = bounds.Left + row % 2 * strand * 1.6f; x < bounds.Right + strand; x += strand * 3.2f)
                {
                    e.Fill(Oval(x, bounds.Bottom - row * strand, strand * 1.75f, strand * 0.58f),
                        Ink.Wood(((Rgb)0xD8A058).Tone(0.1f * MathF.Sin(row * 5 + x))), Soft.Lifted(1.5f));
                }
            }
        });
        e.Fill(Line(strand * 1.3f, bounds.Left, bounds.Top, bounds.MidX, bounds.Top + strand * 0.3f, bounds.Right, bounds.Top), Ink.Wood(0xC08C48), Soft);
    }

    /// <summary>A pile of books lying flat. Returns its height.</summary>
    public static float BookPile(this Easel e, int count, float length)
    {
        float height = 0;
        for (int i = 0; i < count; i++)
        {
            float thickness = length * e.Between(0.14f, 0.2f);
            float own = length * e.Between(0.85f, 1);
            // Added before drawing because the quarter turn makes the book reach down from its
            // frame's origin. With thicknesses 18 and 16 the books start at -18 and -34, and each
            // rests on the one below.
            height += thickness;
            using (e.At(-own / 2 + e.Spread(6), -height, 1, 90))
            {
                e.Book(thickness, own, e.Vary(e.Pick(Palette.Mellow)));
            }
        }

        return height;
    }

    /// <summary>Fills a shelf with runs of books and an ornament here and there.</summary>
    public static void Books(this Easel e, float width, float height, Action ornament)
    {
        // Each pass lays a run of three to eight books, then an ornament if there is room, and x
        // moves on inside the body. The shelf counts as full once less than 14 units are left.
        for (float x = 4; x < width - 14;)
        {
            var colour = e.Pick(Palette.Mellow);
            for (int i = 3 + e.Roll(6); i > 0 && x < width - 14; i--)
            {
                // Capping at the space left keeps the last book on the shelf. It still gets more
                // than 14 units, because the loop has checked x.
                float thickness = Min(e.Between(17, 31), width - x);
                colour = e.Chance(0.7f) ? e.Pick(Palette.Mellow) : colour;
                using (e.At(x, 0))
                {
                    e.Book(thickness, height * e.Between(0.72f, 0.95f), e.Vary(colour));
                }

                x += thickness;
            }

            // An ornament takes 0.82 of the height, so with less than 0.85 left the pass goes back
            // to books. On a shelf 200 high that means 170 units.
            if (x > width - height * 0.85f)
            {
                continue;
            }

            // Centres the ornament in its space. Scaled by height / 135, it has about 55 of its
            // own units on either side before it meets the books.
            using (e.At(x + height * 0.41f, 0, height / 135))
            {
                ornament();
            }

            x += height * 0.82f;
        }
    }

    public static void Clock(this Easel e, Rgb colour)
    {
        e.Fill(Arch(-40, -96, 80, 90), Ink.Wood(colour, true), Enamel.Lifted(7));
        e.Fill(Box(-47, -10, 94, 10, 3), Ink.Wood(colour), Enamel);
        using var middle = e.At(0, -56);
        e.Fill(Circle(0, 0, 30), Palette.Cream, Sunk(3));
        e.Fill(Ring(0, 0, 30, 5), Palette.Brass, Metal.Lifted(2));
        e.Around(12, hour => e.Dab(0, -24, 0, hour % 3 == 0 ? -18 : -21, 1.8f, Palette.Soot));
        // The hands show ten past ten: the hour hand stands at 10 × 30 + 5 = 305 degrees, the
        // minute hand at 10 × 6 = 60.
        e.Dab(Vector2.Zero, Heading(305) * 14, 3, 1.5f, Palette.Soot);
        e.Dab(Vector2.Zero, Heading(60) * 21, 2.4f, 1, Palette.Soot);
    }

    public static void Candle(this Easel e)
    {
        // Negative because up is negative. The wax ends at -30, and the holder, drawn next and 38
        // high, covers its lower end.
        float top = -e.Between(70, 92);
        e.Fill(Box(-8, top, 16, -top - 30, 3) + Line(5, -7, top + 2, -8, top + 18), Ink.Down(top, -40, 0xFFF0B8, 0xEAD8B4), Soft);
        e.Fill(Turned(21, 0, 17, 5, 5, 10, 8, 20, 4, 28, 14, 35, 14, 38), Palette.Brass, Metal);
        e.Glow(0, top - 14, 70, Palette.Candlelight, 0.9f);
        e.Fill(Leaf(28, 14, 2).Moved(0, top - 1), Ink.Around(0, top - 9, 17, (Rgb)0xFFFFE8 * 1.6f, (Rgb)0xFFC040 * 1.4f));
    }

    public static void Globe(this Easel e)
    {
        e.Fill(Turned(24, 0, 18, 6, 5, 11, 5, 22), Ink.Wood(0x6A3C20), Glossy);
        // Chosen once, outside the ink, because the ink is worked out point by point and must see
        // one offset throughout. The offset picks another stretch of the noise, so globes differ
        // in their lands.
        var seed = e.InDisc(40);
        e.Ball(0, -60, 35, new Ink(p => ((Rgb)0x2C8CB0).To(0xE0C070, Step(0.02f, 0.08f, Clouds(p / 17 + seed)))), Glossy with { Gloss = 0.4f });
        e.Fill(Sector(38, 43, 20, 205).Moved(0, -60), Palette.Brass, Metal);
    }

    /// <summary>A little painting in a gilt frame, round the origin.</summary>
    public static void Framed(this Easel e, int kind, float across = 60, float down = 52)
    {
        var canvas = Box(-across, -down, across * 2, down * 2);
        e.Fill(canvas, null, Sunk(4), () => e.Vignette(kind));
        // Painted after the picture so that the frame covers its edge; the beads then follow the
        // same outline.
        e.Fill(canvas.Edge(13), Palette.Brass, Metal.Lifted(7));
        foreach (var (place, _, _) in canvas.Walk(7))
        {
            e.Ball(place.X, place.Y, 2.4f, 0xF0C860, Soft.Lifted(1));
        }
    }

    public static void Ornament(this Easel e)
    {
        // Houseplant is listed twice to double its chance, two in seven. The colours are picked
        // inside the lambdas, so only the chosen kind draws one.
        Action[] kinds = [e.Globe, () => e.Clock(0x8A4A26), () => e.Jug(e.Pick(Palette.Mellow)), () => e.BookPile(5, 100), () =>
            e.Bottle(e.Pick(Palette.Bright)), Houseplant, Houseplant];
        e.Pick(kinds)();

        void Houseplant()
        {
            using (e.At(0, 0, 0.78f))
            {
                e.PottedPlant(e.Roll(6));
            }
        }
    }

    /// <summary>A bunch hung up to dry from the origin.</summary>
    public static void Herbs(this Easel e)
    {
        e.Dab(0, -40, 0, 10, 1.5f, 0xC9A060);
        var colour = e.Pick<Rgb>([0x8460D0, 0xE0A830, 0xC85070]);
        // Decided once for the whole bunch, so flowers and fronds are not mixed. The stalks grow
        // upwards in their own frame and are turned by about 180 degrees to hang.
        bool flowering = e.Chance(0.55f);
        for (int i = 0; i < 8; i++)
        {
            using var stalk = e.At(0, 0, e.Between(0.8f, 1.1f), 180 + e.Spread(17));
            if (flowering)
            {
                e.Spire(colour);
            }
            else
            {
                e.Frond(e.Pick(Palette.Greens), 14, 8);
            }
        }

        e.Thread(new Vector2(-5, 9), new Vector2(5, 9), 5, 0xC8342F);
    }

    /// <summary>A string of pennants along a curve.</summary>
    public static void Bunting(this Easel e, Shape along, float size)
    {
        // A pennant is 60 wide before scaling and so exactly size wide after it; the step of 1.08
        // leaves a small gap. Taking 90 off the direction leaves a pennant hanging straight where
        // the line runs to the right.
        foreach (var (index, (place, degrees, _)) in along.Walk(size * 1.08f).Index())
        {
            using (e.At(place, size / 60, degrees - 90))
            {
                // Steps of three visit all eight colours before repeating: 0, 3, 6, 1, 4, 7, 2, 5.
                e.Fill(Poly(-30, 0, 30, 0, 0, 70), e.Glaze(Palette.Bright[index * 3 % 8]), Soft with { Depth = 0.4f, Lift = 12 });
            }
        }

        e.Fill(along.Edge(4), Palette.Cream, Paper);
    }

    public static void Present(this Easel e, float width, float height, Rgb colour)
    {
        var ribbon = e.Pick<Rgb>([0xF0C850, 0xFBF0DC, 0xD9302F]);
        var paper = e.Glaze(colour);
        e.Shade(Oval(16, -4, width * 0.7f, 12), 0.8f, 5);
        // The far corner lies 18 right and 16 up. The side and the lid reuse the paper's own ink,
        // one darkened and one lightened, so the pattern carries on round the box.
        e.Fill(Poly(width / 2, 0, width / 2, -height, width / 2 + 18, -height - 16, width / 2 + 18, -16), new Ink(p => paper.At(p).Dark(0.5f)));
        e.Fill(Poly(-width / 2, -height, width / 2, -height, width / 2 + 18, -height - 16, 18 - width / 2, -height - 16),
            new Ink(p => paper.At(p).Tone(0.15f)));
        e.Fill(Box(-width / 2, -height, width, height), paper, Paper);
        e.Fill(Poly(-8, 0, -8, -height, 10, -height - 16, 26, -height - 16, 8, -height, 8, 0), ribbon, Paper);
        // The bow sits half of that 18 and 16 in, at the middle of the lid.
        using (e.At(9, -height - 8))
        {
            e.BothSides(() => e.Fill(Petal(36, 22).Moved(0, 0, 1, 62).Edge(8), ribbon, Glossy.Lifted(3)));
        }
    }
}
