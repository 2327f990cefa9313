/*
 * Builds a porch scene from the back wall towards the viewer: boards, door and windows, then beam,
 * posts, baskets, floor and steps, and last pots, puppies, toys and flowers. The order of the
 * calls is the depth of the picture, so a new item belongs between the things behind it and those
 * in front. Door works in sheet coordinates, whereas Window, Pot and Bone draw around the origin
 * and rely on Put for their place.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Five puppies on the steps of a wooden porch.</summary>
internal sealed class PorchPuppies() : Drawing("usa_7", "Puppies on the porch")
{
    protected override void Draw(Easel e)
    {
        e.Boards(Sheet, 0xA8CCD8, 46, false);
        Door(e);
        e.Put(270, 440, 1, () => Window(e));
        e.Put(1235, 440, 1, () => Window(e));
        e.Fill(Box(-20, 0, 1540, 62), Ink.Wood(0xF4F0E4), Plank.Lifted(16));
        // Each post is 68 wide around x, and its cap and base are 92 wide around the same line.
        // They come before the floor, which covers their feet from y = 770.
        foreach (float x in (float[])[52, 1448])
        {
            e.Fill(Box(x - 34, 50, 68, 780), ((Ink)0xF8F4E8).Streaked(0.1f, 5, 90), Cushion.Lifted(16));
            e.Fill(Box(x - 46, 56, 92, 34, 5) + Box(x - 46, 770, 92, 40, 5), 0xF8F4E8, Plank);
        }

        for (int basket = 0; basket < 2; basket++)
        {
            e.Put(basket == 0 ? 520 : 985, 62, 1, () =>
            {
                e.BothSides(() => e.Dab(0, 0, 54, 96, 2.4f, 0x6A4A30));
                e.Basket(Turned(30, -150, 54, -116, 62, -96), 6);
                e.FlowerBed(Oval(0, 92, 92, 36), 34, Palette.Blossoms);
            });
        }

        // The floor, and three steps down into the garden.
        e.Fill(Box(-20, 770, 1540, 60), Ink.Wood(0xB8906C), Plank);
        // Steps come 84 lower and 62 wider on each side as they near the viewer: y is 826, 910 and
        // 994, and the inset 170, 108 and 46.
        for (int step = 0; step < 3; step++)
        {
            float y = 826 + step * 84, inset = 170 - step * 62;
            e.Fill(Box(inset, y + 12, 1500 - inset * 2, 80), 0xE8E0D0, Flat);
            // The shadow goes over the riser and before the tread, whose lower edge then hides its
            // top.
            e.Shade(Box(inset, y + 14, 1500 - inset * 2, 16), 0.6f, 6);
            // The tread sticks out 16 beyond the riser on both sides, hence 1532 against 1500 in
            // the width.
            e.Fill(Box(inset - 16, y, 1532 - inset * 2, 22, 5), Ink.Wood(0xC09870, false, step + 1), Plank.Lifted(8));
        }

        e.Put(128, 792, 1.35f, () => Pot(e, 0x2D7CC9));
        e.Put(1372, 792, 1.35f, () => Pot(e, 0xD9382F));
        // The puppies run from the back to the front, the later ones lower on the sheet, so those
        // on the steps overlap those on the floor.
        e.Put(420, 800, -1.7f, () => e.Pup(Puppies.Chocolate, -7));
        e.Put(1080, 800, 1.75f, () => e.Pup(Puppies.Collie, -8, pants: true));
        e.Put(748, 838, 1.95f, () => e.Pup(Puppies.Golden, -3, pants: true, showsTail: false));
        e.Put(505, 1010, 1.7f, () => e.Pup(Puppies.Beagle, 9));
        // The with expression makes a changed copy for this puppy and leaves the shared coat as it
        // is.
        e.Put(1000, 1014, 1.65f, () => e.Pup(Puppies.Cream with { EarsUp = false, Patch = 0xC89058 }, -10));
        e.Put(748, 1042, 1, () => e.Ball(0, -44, 44, Ink.Stripes(26, 30, 0xE5383B, Palette.Cream, 0x2F7DE0, Palette.Cream)));
        e.Put(262, 1020, 1, () => e.Ball(0, -24, 24, 0xC8E040));
        e.FlowerBed(Oval(0, 1080, 190, 90) + Oval(1500, 1080, 190, 90), 54, Palette.Blossoms);
        e.Put(1262, 1030, 1, 8, () => Bone(e));
        e.Put(1330, 720, 0.34f, -16, () => e.Butterfly(0xF07F24, 0xFDE870, 4));
    }

    /// <summary>
    /// Everything is centred on x = 750, the middle of the frame from 560 to 940; the wreath is
    /// placed there too. Moving the door means changing all these numbers.
    /// </summary>
    private static void Door(Easel e)
    {
        e.Fill(Box(560, 120, 380, 660, 6), 0xF8F4E8, Plank.Lifted(12));
        e.Fill(Box(590, 150, 320, 630), Ink.Wood(0xC03A30, true), Plank.Lifted(3));
        // The colour ramp uses the same 196 and 446 as the top and bottom of the glass, so a new
        // height has to be entered in both. The streak of light is part of the fill's callback and
        // comes before the glazing bars.
        e.Fill(Box(632, 196, 236, 250, 6), Ink.Down(196, 446, 0x5888A0, 0xC8DCD8), Sunk(7), () => e.Fill(Line(30, 650, 440, 820, 190), 0xFFFFFF, Faint(0.28f, 3)));
        e.Fill(Box(744, 196, 12, 250) + Box(632, 314, 236, 12), 0xC03A30, Plank);
        // Two panels of 110 with a gap of 16 between them span 632 to 868, just as the glass above
        // does.
        foreach (float x in (float[])[632, 758])
        {
            e.Fill(Box(x, 486, 110, 250, 5), Ink.Wood(0xB03028, true), Sunk(5));
        }

        e.Ball(884, 500, 13, Palette.Brass, Metal.Lifted(5));
        e.Put(750, 306, 1, () =>
        {
            // Leaves first, then daisies over them, and the bow last to cover the lower part of
            // the wreath.
            e.Strew(Ring(0, 0, 74, 38), 13, 0.62f, () => e.VeinedLeaf(e.Pick(Palette.Greens), 34));
            e.Strew(Ring(0, 0, 74, 30), 34, 0.26f, () => e.Daisy(e.Pick<Rgb>([0xFFFFFF, 0xFFD838, 0xE5383B]), 9));
            e.BothSides(() => e.Fill(Petal(54, 40).Moved(0, 74, 1, 105) + Taper([12, 20], 0, 74, 26, 142), 0xE5383B, Soft.Lifted(4)));
            e.Ball(0, 74, 12, 0xE5383B);
        });
    }

    /// <summary>
    /// The curtains and the glint are drawn in the callback of the glass, so the bars painted
    /// afterwards stand in front of them. The flowers follow the box and hang over its edge.
    /// </summary>
    private static void Window(Easel e)
    {
        e.Fill(Box(-130, -230, 260, 420, 5), 0xF8F4E8, Plank.Lifted(9));
        e.Fill(Box(-104, -204, 208, 368), Ink.Down(-204, 164, 0x4C7C98, 0xB8D4D8), Sunk(8), () =>
        {
            e.BothSides(() => e.Fill(Blob(-30, -220, 110, -220, 110, 130, 84, 60, 60, -40), ((Ink)0xFFF4E0).Dotted(0xE87890, 20, 3), Soft.Lifted(4)));
            e.Fill(Line(24, -90, 160, 60, -200), 0xFFFFFF, Faint(0.2f, 3));
        });
        e.Fill(Box(-5, -204, 10, 368) + Box(-104, -26, 208, 10), 0xF8F4E8, Plank);
        e.Fill(Box(-144, 186, 288, 46, 5), Ink.Wood(0x5C9878), Plank.Lifted(12));
        e.FlowerBed(Oval(0, 178, 138, 24), 36, Palette.Blossoms);
    }

    /// <summary>
    /// Flowers come first, so that the pot covers the lower part of the bed and they seem to grow
    /// out of it. The base is at y = 0, where Put sets it on the floor.
    /// </summary>
    private static void Pot(Easel e, Rgb glaze)
    {
        e.FlowerBed(Oval(0, -92, 58, 44), 30, Palette.Blossoms);
        e.Fill(Turned(26, 0, 36, 30, 42, 66) + Box(-46, -74, 92, 16, 5), e.Glaze(glaze), Glossy.Lifted(9));
    }

    /// <summary>
    /// The shaft and four knobs are joined into one shape before the fill, so the finish treats the
    /// bone as a single piece without seams.
    /// </summary>
    private static void Bone(Easel e) =>
        e.Fill(Box(-44, -24, 88, 18, 8) + Circle(-46, -24, 13) + Circle(-46, -6, 13) + Circle(46, -24, 13) + Circle(46, -6, 13), 0xF8ECD0, Soft.Lifted(6));
}
