/*
 * Sets a tram in a street between two rows of houses, with a third row across the end. Compose
 * works in street coordinates for the road, the wire and AddStop, then opens a frame at z 11.4 and
 * calls AddTram. AddTram builds the car round that frame's origin, with its front at negative z,
 * and calls AddRiders and AddDoor, which rely on the same frame. Rails, wheels, wire and pole are
 * placed separately and agree by their numbers alone.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>An old tram coming down a cobbled street of sunny houses.</summary>
internal sealed class YellowTram() : WorldPainting("towns_8", "The yellow tram")
{
    protected override void Compose(World w)
    {
        w.Look(V(-3.4f, 2.3f, 0), V(0.6f, 3.9f, 20), 60);
        w.Weather = Weather.Day with { Sun = (-168, 44), CloudSeed = 9, Skylight = (Pigment)0xD8E0FF * 0.75f };
        w.Level(0, Substances.Stones(0x8C7C78, 0xD8C0A0, 0.24f));
        var flowers = Trees.Bush(1.5f);
        House Plan() => House.Southern(flowers) with
        {
            Floors = (int)Rand(2.6f, 4),
            Balconies = 0.35f,
            PlainSides = true,
            EndRails = true,
            Awning = Chance(0.6f) ? Pick(Substances.Brights) : (Pigment?)null
        };
        foreach (var side in BothSides)
        {
            // The rails are laid before the street frame opens, so they stay in road coordinates.
            // Their 0.6 goes with the wheels at 0.62 in AddTram.
            w.Box(V(side * 0.6f, 0, 20), 0.09f, 0.02f, 60, Substances.Paint(0x505058, 0.9f));
            // Subtracting 1 puts the house fronts at x -8.5 and 6.5, which are also the ends of
            // the bunting.
            using var street = w.At(V(side * 7.5f - 1, 0, 28), side * 90);
            House.Row(w, -20, 18, Plan);
            // The pavement is 0.12 high and reaches from 0.3 behind the house line to 2.3 in
            // front. Pots and strollers stand at 0.1 so that they meet its top.
            w.Box(V(0, 0, -1), 50, 0.12f, 2.6f, Substances.Stones(0xE0D0B8, 0xF8F0E0, 0.2f));
            foreach (var x in Every(2.6f, -20, 20))
            {
                w.Put(Blooms.Pot(), V(x, 0.1f, -1.9f), 1.1f, tint: Pick(Blooms.Potted));
            }

            foreach (var x in Every(9, -13, 16))
            {
                Outdoors.Lamppost(w, V(x, 0, -2.3f));
            }

            Creatures.Strollers(w, Several(6, () => V(Spread(12), 0.1f, -1.1f)));
        }

        using (w.At(V(0, 0, 54)))
        {
            House.Row(w, -16, 16, Plan);
        }

        w.Put(Landmarks.ClockTower(Substances.Plaster(0xF8E8C8), Substances.Paint(0x48A890), true), V(-4, 0, 68), 1.1f, 15);
        foreach (var z in Every(6, 15, 40))
        {
            Outdoors.Bunting(w, V(-8.5f, 7.4f, z), V(6.5f, 7.4f, z + 2), 0.9f, 0.5f);
        }

        // Clear things cast no shadow, and the wire's would be no more than a smear on the tram.
        w.Rod(V(0, 5.4f, -2), V(0, 5.4f, 54), 0.012f, Substances.Iron with { Clear = 0.001f });
        w.Put(Outdoors.Bicycle(), V(-5, 0, 9.5f), 1, 20, 0xE83030);
        Creatures.Strollers(w, Several(13, () => V(Rand(-6, -2.4f), 0, Rand(16, 38))));
        AddStop(w);
        foreach (var x in Every(1.05f, -6.3f, 6.2f))
        {
            // Slabs 0.55 wide at steps of 1.05 leave gaps of 0.5, making a striped crossing.
            w.Box(V(x, 0, 6.9f), 0.55f, 0.006f, 1.5f, Substances.Stones(0xE8E4DC, 0xFCF8F0, 0.3f));
        }

        // This frame lasts to the end of the method, so anything placed after it would be measured
        // from the tram instead of the street.
        using var stop = w.At(V(0, 0, 11.4f));
        AddTram(w);
    }

    private static void AddStop(World w)
    {
        w.Rod(V(-1.9f, 0, 12.5f), V(-1.9f, 2.7f, 12.5f), 0.035f, Substances.Iron);
        // The tilt stands the flat disc upright against the pole, with the red ring along its rim.
        using (w.At(V(-1.9f, 2.7f, 12.46f), tilt: -90))
        {
            w.Drum(Up(-0.02f), 0.24f, 0.04f, Substances.Paint(0xFFC828));
            w.Ring(Up(0.02f), 0.24f, 0.025f, Substances.Paint(0xC83828));
        }

        foreach (var (pose, x, z, coat) in new[] { (3, -3.2f, 11.2f, 0xE85890), (2, -2.3f, 11.6f, 0x2F9DE0), (1, -3.9f, 12.6f, 0x50A848) })
        {
            // The pose number also sets the turn: 3, 2 and 1 give 6, -6 and -18 degrees.
            w.Put(Creatures.Villager(pose), V(x, 0, z), 1, -30 + pose * 12, coat);
        }
    }

    private static void AddTram(World w)
    {
        var (yellow, cream, teak) = (Substances.Paint(0xFFB810, 0.7f), Substances.Paint(0xFCF4E0), Substances.Wood(0x9C5428));
        var (red, pane) = (Substances.Paint(0xC83828), Substances.Glass with { Clear = 900, Mirror = 0.1f });
        // A cushion is given by its centre and half sizes, so the body spans heights 0.47 to 1.83.
        // The panes start at 1.8 and the roof at 2.82, below the top of the frame at 2.91; these
        // overlaps close the seams.
        w.Cushion(Up(1.15f), V(1.16f, 0.68f, 3.5f), yellow, 0.14f);
        w.Box(Up(1.78f), 2.06f, 0.06f, 6.5f, teak);
        w.Cushion(Up(3.02f), V(1.22f, 0.2f, 3.6f), cream, 0.3f);
        w.Cushion(Up(3.25f), V(0.7f, 0.16f, 2.4f), red);
        w.Cushion(Up(0.52f), V(1.2f, 0.08f, 3.62f), Substances.Iron, 0.2f);
        w.Box(Up(0.14f), 1.9f, 0.36f, 6.7f, Substances.Iron);
        w.Box(V(0, 0.1f, -3.4f), 1.9f, 0.3f, 0.1f, Substances.Planks(0.14f, true, 0x9C5428));
        w.Cushion(Up(1.72f), V(1.19f, 0.05f, 3.53f), red, 0.14f);
        w.Box(V(0, 2.68f, 0), 1.9f, 0.05f, 6.3f, cream);

        // The cabin is open: posts between panes, through which one sees who rides.
        foreach (var side in BothSides)
        {
            w.Box(V(side * 1.06f, 2.66f, 0), 0.07f, 0.25f, 6.64f, cream);
            // Here side chooses the front or back end, not left or right, so one loop frames all
            // four walls.
            w.Box(V(0, 2.66f, side * 3.29f), 2.16f, 0.25f, 0.07f, cream);
            // The pane lies at 1.05, inside the posts' thickness of 1.02 to 1.10, so its edges are
            // hidden.
            w.Flat(pane, V(side * 1.05f, 1.8f, -3.25f), V(side * 1.05f, 1.8f, 3.25f), V(side * 1.05f, 2.7f, 3.25f), V(side * 1.05f, 2.7f, -3.25f));
            foreach (var z in Every(0.92f, -3.22f, 3.3f))
            {
                w.Box(V(side * 1.06f, 1.76f, z), 0.08f, 0.95f, 0.13f, cream);
                // The teak is wider than the cream post and stands 0.01 further out, so the post
                // looks teak from the street and cream from within.
                w.Box(V(side * 1.075f, 1.8f, z), 0.07f, 0.88f, 0.17f, teak);
                w.Box(V(side * 1.155f, 0.8f, z + 0.46f), 0.025f, 0.8f, 0.025f, teak);
            }

            foreach (var x in new[] { -1.06f, -0.36f, 0.36f, 1.06f })
            {
                w.Box(V(x, 1.76f, side * 3.29f), 0.12f, 0.95f, 0.08f, teak);
            }

            w.Ball(V(side * 0.72f, 0.95f, -3.47f), 0.08f, Substances.Paint(0xE02818));
            foreach (var z in new[] { -1.7f, 1.7f })
            {
                // Centre height and radius are both 0.36, so the wheels just touch the ground.
                w.Egg(V(side * 0.62f, 0.36f, z), V(0.08f, 0.36f, 0.36f), Substances.Iron);
            }
        }

        w.Flat(pane, V(-1, 1.8f, -3.3f), V(1, 1.8f, -3.3f), V(1, 2.7f, -3.3f), V(-1, 2.7f, -3.3f));
        AddRiders(w);
        AddDoor(w, teak, pane);
        // The tilt turns the lamp to look along the tram.
        using (w.At(V(0, 1.15f, -3.5f), tilt: 90))
        {
            w.Ring(Origin, 0.2f, 0.045f, Substances.Gold);
            w.Egg(Origin, V(0.19f, 0.1f, 0.19f), Substances.Glowing(0xFFF0C0, 1));
        }

        w.Box(V(0, 3.15f, -3.1f), 1.5f, 0.4f, 0.2f, 0x203050);
        // The dark box ends at z -3.2, the cream one at -3.21 and the letters stand at -3.22. Keep
        // these steps, or the layers merge; the smaller cream face leaves the dark one as a
        // border.
        w.Box(V(0, 3.19f, -3.1f), 1.42f, 0.32f, 0.22f, cream);
        Lettering.Write(w, "7", V(-0.57f, 3.25f, -3.22f), 0.19f, 0.017f, red);
        Lettering.Write(w, "HAVEN", V(-0.25f, 3.25f, -3.22f), 0.19f, 0.017f, 0x203050);

        // The pole must end at x 0 and height 5.4 to meet the wire hung in Compose.
        w.Rod(Up(3.3f), V(0, 5.4f, 2.6f), 0.03f, Substances.Iron);
    }

    private static void AddRiders(World w)
    {
        var uniform = Creatures.Villager(1);
        w.Put(uniform, V(0, 0.82f, -2.75f), 1, tint: 0x28407C);
        // The cap and its peak are separate shapes fitted to the driver's head, so they must move
        // along with the uniform above.
        w.Drum(V(0, 2.49f, -2.75f), 0.12f, 0.08f, 0x28407C, 0.135f);
        w.Egg(V(0, 2.5f, -2.87f), V(0.1f, 0.012f, 0.07f), Substances.Iron, 10);
        foreach (var (index, z) in Every(0.92f, -1.4f, 2.6f).Index())
        {
            foreach (var side in BothSides)
            {
                w.Box(V(side * 0.6f, 1.8f, z + 0.3f), 0.7f, 0.34f, 0.06f, Substances.Wood(0xC88848));
                // Leaves seats empty in a staggered pattern: row 2 on the negative side, rows 1
                // and 4 on the other. Five rows of two seats thus carry seven riders.
                if ((index + (side > 0 ? 1 : 0)) % 3 != 2)
                {
                    w.Put(Creatures.Villager(index * 2 + 1), V(side * 0.6f, 0.72f, z), 0.98f, side * 25, Cycle(Substances.Brights, index * 3 + side + 1));
                }
            }
        }

        w.Light(V(0, 2.6f, -1.6f), 0xFFE8C8, 1.2f, 0.3f);
        w.Light(V(0, 2.6f, 1.2f), 0xFFE8C8, 1.2f, 0.3f);
    }

    /// <summary>The folding door beside the driver, with its step.</summary>
    private static void AddDoor(World w, Substance teak, Substance pane)
    {
        // Nested in the tram's frame, this one sits on the side wall towards the waiting people,
        // so the leaves and step below use small local offsets.
        using var door = w.At(V(-1.17f, 0.6f, -2.3f));
        foreach (var z in new[] { -0.21f, 0.21f })
        {
            w.Box(V(0, 0, z), 0.05f, 1.15f, 0.4f, teak);
            // The painted panel is as thick as the teak but shifted 0.015 outwards, so it stands
            // proud of the leaf.
            w.Box(V(-0.015f, 0.15f, z), 0.05f, 0.85f, 0.26f, Substances.Paint(0xE8A018, 0.6f));
            w.Rod(V(-0.05f, 0.95f, z + 0.13f), V(-0.05f, 1.15f, z + 0.13f), 0.014f, Substances.Gold);
        }

        w.Box(V(-0.1f, -0.22f, 0), 0.3f, 0.05f, 0.84f, Substances.Iron);
    }
}
