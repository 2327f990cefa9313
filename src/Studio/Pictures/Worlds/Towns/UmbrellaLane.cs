/*
 * Lines a lane with two facing rows of houses, closes it with a third row, and hangs umbrellas on
 * ropes across it. Plan makes a house whenever a row asks for one. It shares a running count with
 * the climbing plants and the umbrellas, so the order of the loops decides their colours. Things
 * by the house walls are placed in a frame turned along the street; AddCafeTable opens a frame of
 * its own, with another inside it for each chair.
 */
using static Pexlor.Studio.Sketching;

namespace Pexlor.Studio;

/// <summary>A cobbled lane under a roof of bright umbrellas, with café tables and flower pots.</summary>
internal sealed class UmbrellaLane() : WorldPainting("towns_6", "Umbrella lane")
{
    protected override void Compose(World w)
    {
        w.Look(V(0.3f, 1.9f, 0), V(0, 3.4f, 16), 64);
        w.Weather = Weather.Day with { Sun = (-146, 57), CloudSeed = 25, SoftClouds = true, Skylight = (Pigment)0xE0E0F8 * 0.8f };
        w.Level(0, Substances.Stones(0x887068, 0xE0C090, 0.22f));

        var (flowers, pot, ivy) = (Trees.Bush(1.3f, 0.07f), Blooms.Pot(), Trees.Bush(0, 0.07f));
        var count = 0;
        House Plan() => House.Southern(flowers) with
        {
            Floors = Chance(0.5f) ? 2 : 3,
            EndRails = true,
            Wall = Substances.Plaster(Cycle(House.SunnyWalls, count++)),
            Awning = Chance(0.4f) ? Pick(Substances.Brights) : (Pigment?)null,
        };
        foreach (var side in BothSides)
        {
            // In this frame x runs along the lane and negative z points from the walls into it,
            // hence the negative z of the pots. The frame closes at the end of each pass, before
            // the other side begins.
            using var street = w.At(V(side * 3.9f, 0, 17), side * 87);
            House.Row(w, -14, 12, Plan);
            foreach (var x in Every(0.75f, -14, 14))
            {
                w.Plant(pot, V(x, 0, -Rand(0.3f, 0.9f)), Rand(0.7f, 1.25f), Pick(Blooms.Potted), 0);
            }

            foreach (var x in Every(6.1f, -8.5f, 12))
            {
                // The count advances for plain ivy too, since the colour is taken before it is
                // known whether it will be used.
                var (flowering, colour) = (Chance(0.75f), Cycle<Pigment>([0xE8409C, 0xA078F0, 0xFFB0C8], count++));
                foreach (var t in Steps(16))
                {
                    // Plants scatter wider as they climb: by 0.2 at the ground and about 0.86 at
                    // the top step, 4.7 up.
                    w.Plant(flowering ? flowers : ivy, V(x + Spread(0.2f + t * 0.7f), t * 5, 0.05f), 0.45f, flowering ? colour : 0x6FA834);
                }
            }
        }

        using (w.At(V(0, 0, 40)))
        {
            House.Row(w, -9, 9, () => Plan() with { Floors = 2 });
        }

        w.Put(Landmarks.ClockTower(Substances.Plaster(0xFAE0A8), Substances.Tiles(0xD0603A)), V(1, 0, 70), 0.8f, 15);

        var umbrella = new Model();
        Outdoors.Canopy(umbrella, Substances.Petal() with { Thin = 0.8f, Glow = 0.12f });
        // The last points drop to -1.27 and rise again to -1.15 off to one side, which bends the
        // handle into a hook.
        umbrella.Bough(Substances.Timber, 0.012f, 0.025f, Up(0.35f), Up(-0.6f), Up(-1.15f), V(0.08f, -1.27f, 0), V(0.17f, -1.15f, 0));
        foreach (var z in Every(2.1f, 6.5f, 24))
        {
            Vector3 left = V(-4.4f, 5.2f, z), right = V(4.4f, 5.2f, z);
            w.Rope(left, right, 0.3f, 0.008f, Substances.Iron);
            // Gives five places, from 0.19 to 0.81 of the way across, about 1.36 apart on a rope
            // spanning 8.8.
            foreach (var t in Every(0.155f, 0.19f, 0.82f))
            {
                // The sag of 0.3 must equal the one given to Rope, or the umbrellas leave the
                // line. At scale 0.6 the shaft reaches 0.21 above the model's origin, so lowering
                // it by 0.2 brings its tip to the rope.
                w.Put(umbrella, Hanging(left, right, 0.3f, t + Spread(0.008f)) - Up(0.2f),
                    0.6f, Rand(0, 360), Cycle(Substances.Brights, count += 3), Spread(12));
            }
        }

        AddCafeTable(w, V(-1.9f, 0, 6.4f), 0xE5383B);
        AddCafeTable(w, V(-1.9f, 0, 9.6f), 0x2F7DE0);
        w.Put(Outdoors.Bicycle(), V(2.2f, 0, 6.2f), 1, 215, 0x1FB5B8, 6);
        Outdoors.Lamppost(w, V(2.7f, 0, 10.5f));
        Creatures.Crowd(w, [V(0.6f, 0, 19), V(1.2f, 0, 19.3f), V(-0.9f, 0, 26), V(0.4f, 0, 33)]);
    }

    private static void AddCafeTable(World w, Vector3 foot, Pigment colour)
    {
        using var frame = w.At(foot, 15);
        // Adds two sets of stripes: none gives white, one the half tone, both the full colour.
        // With X 0.1 and Z + Y 0.76 the floors are 1 and 9, both odd, so the colour is full.
        // Including Y carries the checks down the hanging edge.
        var gingham = Substances.Patterned(s =>
            Blend(0xFFFFFF, colour, ((Floor(s.P.X * 12) & 1) + (Floor(s.P.Z * 12 + s.P.Y * 12) & 1)) * 0.5f));
        w.Turned(Origin, Substances.Iron, [(0.25f, 0), (0.04f, 0.08f), (0.03f, 0.7f)]);
        // The cloth's top is at 0.76, the height used for the pot and the cups below.
        w.Turned(Origin, gingham, [(0.46f, 0.5f), (0.44f, 0.72f), (0.4f, 0.76f), (0, 0.76f)], 12);
        w.Put(Blooms.Pot(), Up(0.76f), 0.33f, tint: 0xFFD028);
        foreach (var side in BothSides)
        {
            w.Drum(V(side * 0.26f, 0.76f, -0.1f), 0.035f, 0.07f, Substances.White, 0.05f);
            using var chair = w.At(V(side * 0.75f, 0, 0), side * 80);
            var paint = Substances.Paint(0x1C9088);
            w.Drum(Up(0.44f), 0.22f, 0.03f, paint);
            foreach (var turn in Steps(4))
            {
                w.Rod(Around(turn + 0.125f, 0.25f), Around(turn + 0.125f, 0.18f, 0.44f), 0.014f, paint);
            }

            foreach (var half in new[] { 0.1f, 0.2f })
            {
                // Two nested hoops form the chair back, rising to 0.8 and 0.9 from the seat. The
                // square root fills out the arch's shoulders.
                w.Tube(12, paint, t => V(Cos(t * Pi) * half, 0.45f + Pow(Sin(t * Pi), 0.5f) * (0.25f + half), 0.17f), _ => 0.014f);
            }
        }
    }
}
