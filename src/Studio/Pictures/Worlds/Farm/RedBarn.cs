/*
 * Paints a farmyard with a tractor, a barn and a silo. Compose lays out ground, house, trees,
 * animals and fences in world coordinates, and loads the pumpkins inside the tractor's own frame
 * so that they turn with it. Track marks the sandy drive for both the ground pattern and the
 * flower filter, which keeps blossoms off it. AddBarn builds barn and silo in one turned frame, so
 * they move as a unit.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>A tractor with a load of pumpkins before the barn and the silo.</summary>
internal sealed class RedBarn() : WorldPainting("farm_1", "The red barn")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 2.6f, 0), V(0, 4.2f, 40), 56);
        w.Weather = Weather.Day with { Sun = (-140, 32), CloudSeed = 31, SoftClouds = true, Sunlight = (Pigment)0xFFE8C0 * 1.95f };
        Pigment[] crops = [0xE8C040, 0x78A830, 0xC89838, 0x4C8C30, 0xF0D828];
        w.Land(2, 1500, Substances.Patterned(s => s.P.Z > 70 ? Grounds.Fields(s.P, 60, crops) : Blend(Grounds.Grass(s.P), Grounds.Sand(s.P) * 0.75f, Track(s.P))),
            (x, z) => Ramp(60, 700, z) * 130 * Rough(x * 0.003f, z * 0.003f), 300);
        AddBarn(w, V(-5.5f, 0, 35));
        w.Put((House.Boarded(0xF8E8B8) with { Shutters = true, Flowers = Trees.Bush(1.3f), Width = 8, Roof = Substances.Tiles(0x3C7898) }).Build(), V(17, 0, 50), 1, 25);
        Trees.Wood(w, [V(-20, 0, 42), V(28, 0, 56), V(9, 0, 62)], () => Trees.Broadleaf(0.14f, pointed: true), Trees.Greens, 1.3f);
        Trees.Wood(w, w.Scatter(260, 90, 700), () => Trees.Broadleaf(0.3f), Trees.Greens);
        var pumpkin = Fruit.Pumpkin();
        // The braces end this frame before the cows and fences, which are given in world
        // coordinates.
        using (w.At(V(0.9f, 0, 11.5f), 158))
        {
            Farmyard.Tractor(w, 0x1870D0, 0xFFC820, laden: false);
            // Each layer is higher, shorter and narrower than the last, which heaps the load. With
            // steps of 0.5 and 0.55 the layers hold 6 * 3, 4 * 2 and 3 * 1 pumpkins, 29 in all.
            foreach (var (layer, length, width) in new[] { (1.1f, 1.25f, 0.62f), (1.4f, 0.95f, 0.35f), (1.68f, 0.55f, 0.05f) })
            {
                foreach (var x in Every(0.5f, -length, length))
                {
                    foreach (var z in Every(0.55f, -width, width))
                    {
                        // The -3.4 shifts the heap from the tractor's origin to its trailer.
                        // Orange is listed twice, so it comes up in two picks of five.
                        w.Plant(pumpkin, V(x - 3.4f + Spread(0.06f), layer, z), Rand(0.27f, 0.32f),
                            Pick<Pigment>([0xF88418, 0xF88418, 0xFFC030, 0xF0ECD8, 0x68904C]), 14);
                    }
                }
            }
        }

        w.Put(Creatures.Cow(), V(-5.4f, 0, 17), 1, 20);
        w.Put(Creatures.Cow(), V(-10, 0, 24), 1, 150);
        Outdoors.Railing(w, V(-10, 0, 14), V(-2.6f, 0, 15), 1.1f, 1.5f, 0.11f, Substances.White);
        Outdoors.Railing(w, V(-2.6f, 0, 15), V(-4, 0, 27), 1.1f, 1.5f, 0.11f, Substances.White);
        Trees.Wood(w, Several(16, () => V(Rand(-4.6f, -3), 0, Rand(7, 9))), Blooms.Sunflower, [0xFFC818], 1);
        Blooms.Meadow(w, w.Scatter(7000, 5, 34).Where(p => Track(p) < 0.4f), 0.22f, 0.8f);
        foreach (var (x, z) in new[] { (2.3f, 8.9f), (2.95f, 8.5f), (3.6f, 8.95f), (2.5f, 7.9f), (3.25f, 7.75f), (3.95f, 8.2f), (4.3f, 8.9f) })
        {
            w.Plant(pumpkin, V(x, 0, z), 0.26f, 0xF88418);
        }
    }

    /// <summary>
    /// The centre line swings 2.5 either side of x = 0.2: it is at 0.2 for z = 8 and at 2.7 near z
    /// = 17.2. The value falls from full to nothing between 1.2 and 2.2 from that line, with noise
    /// to fray the edge.
    /// </summary>
    private static float Track(Vector3 p) => Ramp(2.2f, 1.2f, Abs(p.X - 0.2f - 2.5f * Sin((p.Z - 8) * 0.17f)) + Rough(p.X * 2, p.Z * 2) - 0.5f);

    private static void AddBarn(World w, Vector3 foot)
    {
        using var frame = w.At(foot, -24);
        var (boards, roof) = (Substances.Planks(0.34f, true, 0xC82C20), Substances.Tiles(0x687080));
        // The order matters: points 2 to 6 trace the roof from one eave over the ridge to the
        // other, and the loop below reads them in pairs.
        Vector3[] gable = [V(-6, 0, 0), V(6, 0, 0), V(6, 5, 0), V(4, 8.6f, 0), V(0, 10.6f, 0), V(-4, 8.6f, 0), V(-6, 5, 0)];
        w.Flat(boards, gable);
        // Its front is at z = 0.05, just behind the flat gable at 0, so the two board faces do not
        // coincide.
        w.Box(V(0, 0, 7.05f), 12, 5, 14, boards);
        for (var i = 2; i < 6; i++)
        {
            // Scaling by 1.04 lifts the tiles off the boards and makes eaves. Starting at -0.5 and
            // running 15 deep over a barn of 14 leaves an overhang of 0.5 at front and back.
            Vector3 from = gable[i] * 1.04f - V(0, 0, 0.5f), to = gable[i + 1] * 1.04f - V(0, 0, 0.5f);
            w.Flat(roof, from, from + V(0, 0, 15), to + V(0, 0, 15), to);
            w.Flat(boards, gable[i], gable[i] + V(0, 0, 14), gable[i + 1] + V(0, 0, 14), gable[i + 1]);
            w.Beam(from, to, 0.32f, Substances.White);
        }

        foreach (var side in BothSides)
        {
            // One continuous stroke draws a door's posts, top rail and cross. Zip joins each point
            // to the next, so seven points give six beams; the inner post is passed twice to reach
            // the start of the second diagonal.
            Vector3[] brace = [V(0, 0.1f, 0), V(0, 4, 0), V(side * 2.6f, 4, 0), V(side * 2.6f, 0.1f, 0), V(0, 4, 0), V(0, 0.1f, 0), V(side * 2.6f, 4, 0)];
            foreach (var (from, to) in brace.Zip(brace[1..]))
            {
                w.Beam(from, to, 0.22f, Substances.White);
            }

            w.Box(V(side * 5.95f, 0, 0), 0.3f, 5, 0.3f, Substances.White);
            w.Box(V(side * 4.3f, 2.2f, 0), 1.4f, 1.2f, 0.06f, Substances.White);
            foreach (var pane in BothSides)
            {
                // Panes 0.52 wide at 0.31 either side leave a white bar of 0.1 between them, and
                // their greater depth makes them stand out from the frame.
                w.Box(V(side * 4.3f + pane * 0.31f, 2.33f, 0), 0.52f, 0.94f, 0.1f, Substances.Paint(0x40688C, 0.9f));
            }
        }

        w.Box(Up(5.6f), 2.5f, 2.6f, 0.1f, Substances.White);
        w.Box(Up(5.8f), 2.1f, 2.2f, 0.14f, 0x301C14);
        // The lower bales have a half height of 0.28, so 6.08 - 0.28 = 5.8 sets them on the floor
        // of the opening. The third lies one full bale higher, at 6.64.
        foreach (var (x, y) in new[] { (-0.52f, 6.08f), (0.52f, 6.08f), (0.1f, 6.64f) })
        {
            w.Cushion(V(x, y, -0.05f), V(0.5f, 0.28f, 0.35f), Farmyard.Straw, 0.3f);
        }

        w.Drum(V(9, 0, 4), 2.3f, 11, Substances.Patterned(s =>
            Fract(s.U * 14) < 0.03f ? 0x587890 : Blend(0x88A8C0, 0xD0E0E8, 0.5f + 0.5f * Sin(s.P.Y * 14)), 0.4f));
        // Gives five hoops, at 1.8 to 9, with a radius slightly over the drum's 2.3 so that they
        // show on its surface.
        foreach (var y in Every(1.8f, 1.8f, 10))
        {
            w.Ring(V(9, y, 4), 2.32f, 0.06f, Substances.Paint(0x6888A0, 0.6f));
        }

        // Sits on the silo's top at 11 and overhangs its wall by 0.15. The silo's x and z are
        // repeated in drum, hoops and cap, so change all three.
        w.Turned(V(9, 11, 4), Substances.Paint(0xC82C20), [(2.45f, 0), (2, 1.2f), (0, 2.2f)], 16);
    }
}
