/*
 * Draws five decorated borders and saves each as a numbered picture. Write hands every entry of
 * Designs to Cutout.Draw, and the design paints on the easel it is given, beginning with Rim, the
 * sheet without its window, so that the photo can show through the middle. Ornaments are then set
 * along lines from Path or, through AtCorners, at the four corners. Later fills lie on top, so
 * each design goes from the ground to its finest details.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>The five frames that are laid over a player's photo.</summary>
internal static class PhotoFrames
{
    /// <summary>
    /// This is the size asked of Cutout.Draw. Shapes are laid out by Easel.Width and Easel.Height
    /// instead, and Border is in those easel units.
    /// </summary>
    private const int Width = 1060;
    private const int Height = 760;
    private const float Border = 96;

    /// <summary>
    /// The place in this list gives the file number and the number passed to Cutout.Draw, so a new
    /// design belongs at the end.
    /// </summary>
    private static readonly Action<Easel>[] Designs = [Gilded, Flowers, Seaside, Patchwork, Stars];

    private static Shape Window => Box(Border, Border, Easel.Width - 2 * Border, Easel.Height - 2 * Border, 22);

    private static Shape Rim => Sheet - Window;

    public static void Write()
    {
        foreach (var (index, design) in Designs.Index())
        {
            using var frame = Cutout.Draw(Width, Height, index + 1, design);
            Cutout.Save(frame, $"Photos/frame{index + 1}.webp");
        }
    }

    /// <summary>A line around the picture, at a distance from the outer edge.</summary>
    private static Shape Path(float inset) => Box(inset, inset, Easel.Width - 2 * inset, Easel.Height - 2 * inset, 26);

    /// <summary>
    /// Runs draw four times, clockwise from the upper left, with a quarter turn more each time. A
    /// drawing made for the upper left thus fits everywhere: its x axis follows the next side and
    /// its y axis the side before. Chance is drawn anew at each corner, so the four are not copies.
    /// </summary>
    private static void AtCorners(Easel e, float inset, Action draw)
    {
        Vector2[] corners = [new(inset, inset), new(Easel.Width - inset, inset), new(Easel.Width - inset, Easel.Height - inset), new(inset, Easel.Height - inset)];
        foreach (var (index, corner) in corners.Index())
        {
            using (e.At(corner, 1, index * 90))
            {
                draw();
            }
        }
    }

    private static void Gilded(Easel e)
    {
        e.Fill(Rim, Ink.Wood(0x7A4526), Cushion.Lifted(14));
        e.Fill(Path(Border - 8).Edge(22), Palette.Brass, Metal);
        e.Fill(Path(14).Edge(14), Palette.Brass, Metal);
        foreach (var (place, _, _) in Path(50).Walk(34))
        {
            e.Ball(place.X, place.Y, 9, Palette.Brass, Metal);
        }

        AtCorners(e, 62, () =>
        {
            e.Around(8, _ => e.Fill(Petal(58, 30), Palette.Brass, Metal));
            e.Ball(0, 0, 17, 0xB5302C, Glossy);
        });
    }

    private static void Flowers(Easel e)
    {
        e.Fill(Rim, ((Ink)Palette.Cream).Woven(), Plank.Lifted(12));
        // Leaves are set densely, 17 apart, to hide the ground; the blooms follow in a second
        // pass, 88 apart, so that no leaf covers them.
        foreach (var (place, _, _) in Path(50).Walk(17))
        {
            using (e.At(place + e.InDisc(14), 1, e.Between(0, 360)))
            {
                e.Fill(Leaf(62, 24, e.Spread(0.2f)), e.Pick(Palette.Greens), Soft);
            }
        }

        foreach (var (place, _, _) in Path(54).Walk(88))
        {
            using (e.At(place + e.InDisc(12), e.Between(0.75f, 1.05f), e.Between(0, 360)))
            {
                e.AnyBloom(e.Pick(Palette.Blossoms));
            }
        }
    }

    private static void Seaside(Easel e)
    {
        e.Fill(Rim, Ink.Wood(0x5FB4C4), Plank.Lifted(12));
        // The ovals are closer together than they are long and stand 50 degrees off the direction
        // of the line, so they overlap like the strands of a rope and cover the inner edge of the
        // rim.
        foreach (var (place, degrees, _) in Path(Border - 6).Walk(15))
        {
            using (e.At(place, 1, degrees + 50))
            {
                e.Fill(Oval(0, 0, 16, 8), 0xE9D3A0, Soft);
            }
        }

        AtCorners(e, 78, () =>
        {
            // Seen from the corner, this lies 104 along one side and the coil 104 along the other,
            // both within the border; the starfish comes last and lies over them.
            using (e.At(104, -24, 0.85f, e.Spread(40)))
            {
                e.Scallop(0xF7C9B0);
            }

            using (e.At(-26, 104, 0.8f, e.Spread(90)))
            {
                e.Coil(0xF3E2C0);
            }

            using (e.At(0, 0, 1.25f, e.Spread(30)))
            {
                e.Starfish(0xF0772E);
            }
        });
    }

    private static void Patchwork(Easel e)
    {
        e.Fill(Rim, Palette.Cream, Plank.Lifted(12));
        var (across, down) = (Easel.Width / 15, Easel.Height / 11);
        var colour = 0;
        for (var row = 0; row < 11; row++)
        {
            // The top and bottom rows fill all 15 columns. The others jump by 14, so only columns
            // 0 and 14 get a patch and the window stays free: 2 x 15 + 9 x 2 = 48 patches.
            for (var column = 0; column < 15; column += row is 0 or 10 ? 1 : 14)
            {
                // Steps of three through the palette, wrapped at its end, keep neighbours in a row
                // from sharing a colour.
                Ink cloth = Palette.Bright[colour++ * 3 % Palette.Bright.Length];
                e.Fill(Box(column * across, row * down, across, down, 12), cloth.Dotted(Palette.Cream, 24, e.Between(2, 6), e.Roll(2) * 5).Woven(), Cushion);
                e.Stitch(Box(column * across + 11, row * down + 11, across - 22, down - 22, 8), Palette.Cream, 10, 2.6f);
            }
        }
    }

    private static void Stars(Easel e)
    {
        e.Fill(Rim, Ink.Wash(300, 0x1B2A66, 0x3B3A8F, 0x5B3A8F), Cushion.Lifted(14));
        e.Fill(Path(Border - 4).Edge(10), 0xFFD76A, Metal);
        foreach (var (place, _, _) in Path(46).Walk(26))
        {
            e.Dot(place + e.InDisc(34), e.Between(1.5f, 3.5f), Palette.Cream);
        }

        foreach (var (place, _, _) in Path(46).Walk(104))
        {
            var size = e.Between(17, 32);
            e.Fill(Star(5, size, size * 0.48f).Moved(place.X + e.Spread(9), place.Y + e.Spread(9), 1, e.Spread(36)), 0xFFD24A, Enamel);
        }

        // A disc with a second one cut out of its upper right leaves a crescent. It is drawn once,
        // in the upper left corner, and reaches past the border into the window.
        e.Fill(Circle(104, 104, 84) - Circle(142, 78, 74), 0xFFF0B0, Glossy.Lifted(10));
    }
}
