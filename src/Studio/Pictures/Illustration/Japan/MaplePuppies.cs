/*
 * Paints the scene from back to front: backdrop and trees, tea house, lawn and stepping stones,
 * then the maple, lantern, puppies and last leaves, with later shapes covering earlier ones. Maple
 * and Leaves both scatter places and call Leaflet at them. TeaHouse and Lantern draw round an
 * origin at the middle of their foot, with up as negative y, and Put sets them in place. Chance
 * comes from the easel's single run of dice, so adding, dropping or moving a call that throws them
 * changes what is drawn afterwards.
 */
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Three puppies in the moss, with the red leaves of a maple coming down on them.</summary>
internal sealed class MaplePuppies() : Drawing("japan_12", "Puppies under the maple")
{
    private static readonly Rgb[] Reds = [0xD8301C, 0xF05020, 0xF08028, 0xC02028, 0xF8A830];

    protected override void Draw(Easel e)
    {
        e.Fill(Sheet, Ink.Down(0, 700, 0xF8DCA8, 0xF8E8C8, 0xC8D8A0).Mottled(0.14f, 130));
        e.Plant(Box(-40, 470, 1580, 90), 74, 1.5f, () => e.Tree(e.Pick<Rgb>([0xE8A040, 0xD87040, 0xA8B060]), 4));
        // Veils only the backdrop and trees, as the tea house and lawn are painted later.
        e.Haze(0xFBE8C4, 0.45f);
        e.Put(1180, 640, 1, () => TeaHouse(e));
        var lawn = Ridge(-60, 640, 300, 600, 800, 650, 1200, 620, 1560, 660);
        e.Fill(lawn, Ink.Wash(70, 0x4C7C2C, 0x7CA43C, 0xA8BC50).Mottled(0.16f, 9));
        e.Grass(lawn & Sheet, 17);
        for (int stone = 0; stone < 7; stone++)
        {
            // Runs from 0 at the far stone to 1 at the nearest; stone 3 gives 0.5, so it lies at
            // 1000, 855 with scale 0.875.
            float depth = stone / 6f;
            e.Put(1090 - 300 * depth + 60 * (stone % 2), 690 + 330 * depth, 0.5f + 0.75f * depth, () =>
                e.Fill(Oval(0, 0, 92, 28).Ragged(8), Ink.Wash(24, 0x8C8C88, 0xC4C0B4).Gritty(0.1f), Soft.Lifted(6)));
        }

        Maple(e);
        // Serves only to keep leaves away; Maple does the painting of the trunk.
        var trunk = Trunk + Trunk.Edge(26);
        Leaves(e, Box(0, 690, 1500, 340), 34, 0.34f, trunk);
        e.Put(250, 860, 1.35f, () => Lantern(e));
        (float X, float Y, float Scale, float Tilt, Puppy Kind)[] litter =
        [
            (520, 985, 2.35f, -7, Puppies.Fox), (905, 1010, 2.2f, 8, Puppies.Cream),
            (1235, 960, 1.75f, -10, Puppies.Fox with { Coat = 0x5C4038, Patch = 0x4A3028, Chest = 0xF4E0C0 }),
        ];
        foreach (var (x, y, scale, tilt, kind) in litter)
        {
            // Only the first puppy stands left of 600 and pants.
            e.Put(x, y, scale, () => e.Pup(kind, tilt, pants: x < 600, showsTail: kind != Puppies.Cream));
        }

        // Some leaves still fall, but past the puppies.
        var free = Box(0, 230, 1500, 500);
        foreach (var (x, y, scale, _, _) in litter)
        {
            // The oval grows with the puppy and is centred above its place: for the first, 985 -
            // 110 * 2.35 puts the centre at 726.5.
            free -= Oval(x, y - 110 * scale, 84 * scale, 130 * scale);
        }

        // The box shields the lantern, which at scale 1.35 rises from 860 to about 556.
        Leaves(e, free, 92, 0.42f, trunk + Box(150, 560, 200, 310));
        Leaves(e, Box(0, 1030, 1500, 60), 44, 0.6f);
        e.Plant(Box(-20, 1050, 1540, 60), 40, 1.2f, () => e.Put(0, 0, 0.7f, () => e.Tuft(0x5C9038, 6)));
    }

    /// <summary>
    /// Five widths go with five points, from the foot up. Maple and the bare region share this
    /// outline, so moving it moves both.
    /// </summary>
    private static Shape Trunk => Taper([120, 84, 66, 40, 18], -20, 1000, 40, 760, 30, 520, 170, 300, 420, 170);

    /// <param name="bare">Where none may lie. Those that would are drawn beside the sheet, for they throw the others' dice.</param>
    private static void Leaves(Easel e, Shape within, float spacing, float size, Shape? bare = null)
    {
        foreach (var place in e.Scatter(within, spacing))
        {
            // Without a bare shape nothing is shunted aside. At -400 even the largest leaf, at
            // scale 0.84, stays well off the sheet.
            e.Put(bare?.Contains(place) == true ? -400 : place.X, place.Y, size * e.Between(0.8f, 1.4f), e.Spread(180), () => Leaflet(e));
        }
    }

    private static void Maple(Easel e)
    {
        // Trunk and boughs are joined before filling, so they get one shadow and one rounded
        // surface without seams.
        e.Fill(Trunk + Taper([60, 36, 14], 40, 470, 20, 250, 120, 60)
            + Taper([40, 26, 10], 210, 270, 420, 290, 640, 220) + Taper([34, 20, 8], 330, 200, 620, 90, 930, 96), Woods.Bark(0x6C4A3C), Soft.Lifted(8).Rough(0.3f, 12));
        foreach (var place in e.Scatter(Box(-30, -30, 1560, 130) + Oval(200, 150, 330, 190) + Oval(700, 110, 420, 130) + Oval(1300, 60, 330, 130), 30))
        {
            // Turns at most 70 degrees either way, where the leaves from Leaves may lie at any
            // angle.
            e.Put(place.X, place.Y, e.Between(0.6f, 1.05f), e.Spread(70), () => Leaflet(e));
        }
    }

    /// <summary>A maple leaf of seven fingers, about 60 units long.</summary>
    private static void Leaflet(Easel e)
    {
        // Chosen once, so that blade, ribs and stalk keep to one hue.
        var red = e.Vary(e.Pick(Reds), 0.12f);
        var leaf = Leaf(38, 15);
        foreach (int finger in (int[])[-3, -2, -1, 1, 2, 3])
        {
            // Outer fingers are shorter: the third is 21.5 long and turned 108 degrees, which
            // leaves a gap for the stalk.
            leaf += Leaf(38 - Math.Abs(finger) * 5.5f, 13).Moved(0, 0, 1, finger * 36);
        }

        e.Fill(leaf, red, Paper.Lifted(4));
        for (int rib = -3; rib <= 3; rib++)
        {
            // Ribs use the fingers' 36 degree step and stay shorter than them, 32 against 38 in
            // the middle and 17 against 21.5 outermost.
            e.Dab(Vector2.Zero, Heading(rib * 36) * (32 - Math.Abs(rib) * 5), 1.3f, 0.4f, red.Pale(0.35f), 0.8f);
        }

        e.Dab(0, 0, 3, 24, 1.8f, red.Dark(0.3f));
    }

    private static void TeaHouse(Easel e)
    {
        e.Fill(Box(-150, -150, 300, 150), 0xF4E8D0, Plank);
        // The inner posts end at -44 and begin at 46, just framing the lit opening; the last ends
        // flush with the wall at 150.
        foreach (float x in (float[])[-150, -54, 46, 140])
        {
            e.Fill(Box(x, -150, 10, 150), 0x5C3C28);
        }

        e.Fill(Box(-44, -126, 90, 126), (Rgb)0xFFD890 * 1.1f);
        // Gives five bars, at -44, -26, -8, 10 and 28.
        for (float x = -44; x < 46; x += 18)
        {
            e.Fill(Box(x, -126, 3, 126), 0x5C3C28);
        }

        // Comes after the walls to hide their top edge, with eaves reaching 66 units past them on
        // either side.
        e.Fill(Outline("M-216-138Q-130-160-104-252H104Q130-160 216-138Q0-156-216-138z"), Ink.Stripes(9, 90, 0x4C5868, 0x64748A), Soft.Lifted(9));
        e.Fill(Box(-112, -264, 224, 16, 7), 0x3C4858, Soft);
    }

    private static void Lantern(Easel e)
    {
        var stone = Ink.Wash(14, 0x8C8C88, 0xC8C4B8).Gritty(0.12f);
        e.Fill(Turned(52, 0, 44, 14, 24, 24, 22, 92, 46, 104), stone, Soft.Lifted(8));
        // The flame colour is drawn as the inside of the stone box, so it is cut to that box and
        // lit with its surface.
        e.Fill(Box(-36, -156, 72, 54, 5), stone, Soft.Lifted(4), () => e.Fill(Box(-18, -146, 36, 34, 5), (Rgb)0xFFC860 * 1.25f));
        e.Fill(Outline("M-84-150Q-36-164-18-204H18Q36-164 84-150Q0-162-84-150z"), stone, Soft.Lifted(7));
        e.Fill(Circle(0, -212, 13), stone, Soft.Lifted(3));
    }
}
