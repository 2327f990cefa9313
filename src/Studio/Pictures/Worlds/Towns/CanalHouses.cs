/*
 * Builds a canal scene from separate frames: a near quay with its row of houses, a far row, and a
 * brick bridge. Inside each using block, positions are relative to that frame, so moving a frame
 * moves all that is placed in it. House.Row is handed Plan, which makes random choices for a
 * house, and both rows use it. AddFlowerBarge loads a boat with crates of tulips in a frame of its
 * own.
 */
using static Pexlor.Studio.Sketching;

namespace Pexlor.Studio;

/// <summary>Gabled houses, a brick bridge with bicycles and a barge full of flowers.</summary>
internal sealed class CanalHouses() : WorldPainting("towns_2", "Along the canal")
{
    public override bool IsCover => true;

    protected override void Compose(World w)
    {
        w.Look(V(-2, 3.6f, 0), V(1.5f, 6, 40), 60);
        w.Weather = Weather.Day with { Sun = (-140, 36), CloudSeed = 15, Sunlight = (Pigment)0xFFE8C0 * 1.95f };
        w.Level(0, Substances.Water(0x1C6860, 0.9f, 0.05f) with { Mirror = 0.35f });

        var flowers = Trees.Bush(1.3f);
        var paving = Substances.Bricks(0xA87058, 0.4f);
        // Each call rolls a new house, though they share one flower model. The wide front is
        // listed twice to come up more often. The cast cuts Floors down to 2, 3 or 4, with 3 the
        // likeliest.
        House Plan() => new()
        {
            Width = Pick([4.2f, 5.8f, 5.8f]),
            Depth = 8,
            Floors = (int)Rand(2.7f, 4.4f),
            Wall = Substances.Bricks(Pick<Pigment>([0xB84830, 0xE0A040, 0x3C7090, 0xD87048, 0x7C3830, 0xF0DCB0, 0x4C8870]), 0.3f),
            Roofline = Chance(0.7f) ? Roofline.Stepped : Roofline.Gable,
            Pitch = 1.35f,
            Door = Pick(House.Joinery),
            Shutters = Chance(0.4f),
            Flowers = flowers,
            Awning = Chance(0.3f) ? Pick(Substances.Brights) : (Pigment?)null,
        };
        using (w.At(V(10, 1.5f, 30), 56))
        {
            House.Row(w, -46, 16, Plan);
            // The top of the paving is at 0 in this frame, which is 1.5 above the water.
            w.Box(V(-15, -3, 2), 70, 3, 12, paving);
            // Starting at -40 with steps of 4.5, x lands exactly on -4 at the ninth stop, and the
            // test below relies on that. Another start or step could miss it and leave a bicycle
            // at the end of the bridge.
            foreach (var x in Every(4.5f, -40, 16))
            {
                w.Put(flowers, V(x, 0, -0.6f), 0.7f, tint: Pick(Blooms.Potted));
                // The colour is drawn even when the bicycle is left out, so the skip does not
                // change the random choices that follow.
                var (bicycle, paint) = (Outdoors.Bicycle(), Pick(Substances.Brights));
                // The bridge's end stands where the next one would.
                if (x != -4)
                {
                    w.Put(bicycle, V(x + 2, 0, -3.4f), tint: paint);
                }
            }

            foreach (var x in Every(9, -26, 12))
            {
                Outdoors.Lamppost(w, V(x, 0, -3.6f));
            }

            w.Put(Boats.Rowing(), V(6, -1.5f, -5.2f), tint: 0xE8B020);
        }

        using (w.At(V(0, 1.5f, 60), -8))
        {
            House.Row(w, -48, -4, Plan);
        }

        // The top comes to 1.48, just under the 1.5 at which the far houses stand.
        w.Box(V(-25, -1, 66), 60, 2.48f, 20, paving);
        w.Put(Landmarks.ClockTower(Substances.Bricks(0xC07850, 0.5f), Substances.Paint(0x48A890), true), V(-14, 1, 88), 1.5f, 20);
        Trees.Wood(w, [V(-17, 1.5f, 31), V(-24, 1.5f, 50)], () => Trees.Broadleaf(0.12f), [0x8DB63A], 1.05f);
        w.Box(V(-26, -1, 36), 20, 2.5f, 24, paving);

        using (w.At(V(-5.5f, 2.75f, 30), -6))
        {
            w.Put(Landmarks.Viaduct(5, 4.8f, 4, 4, 0xC06844), Origin);
            Outdoors.Railing(w, V(-12, 0.25f, -2.1f), V(12, 0.25f, -2.1f), 1, 0.3f, 0.045f, Substances.Paint(0x1C4838));
            foreach (var x in Every(3.2f, -11, 11))
            {
                w.Put(Outdoors.Bicycle(), V(x + 1.6f, 0.25f, -2.22f), tint: Pick(Substances.Brights));
                w.Plant(flowers, V(x, 0.6f, -2.3f), 0.68f, Pick(Blooms.Potted));
            }

            foreach (var t in Steps(7))
            {
                // Seven blocks, 0.4 wide and 0.4 apart, form stairs down from the bridge. They
                // share a base at -1.3, and their heights shrink from 1.5 to about 0.2.
                w.Box(V(12.2f + t * 2.8f, -1.3f, 0), 0.4f, 1.5f * (1 - t), 4, Substances.Plaster(0xD8C0A0));
            }

            Outdoors.Lamppost(w, V(-2.4f, 0.25f, -1.9f));
            Creatures.Crowd(w, Several(6, () => V(Spread(10), 0.25f, Spread(1))));
        }

        AddFlowerBarge(w, w.OnLand(0.36f, 0.9f));
        w.Put(Creatures.Swan(), w.OnLand(0.72f, 0.95f), 1, 170);
        w.Put(Creatures.Swan(), w.OnLand(0.08f, 0.8f), 1, 10);
    }

    private static void AddFlowerBarge(World w, Vector3 at)
    {
        using var frame = w.At(at, 14);
        w.Put(Boats.Rowing(7, 2.2f), Origin, tint: 0x1C68A8);
        var tulip = Blooms.Tulip();
        var count = 0;
        // Six stops along the boat with two crates at each make twelve. The step of 0.74 leaves a
        // gap of 0.02 between crates 0.72 wide.
        foreach (var x in Every(0.74f, -2.7f, 1.2f))
        {
            foreach (var side in BothSides)
            {
                // One row stands 0.16 higher than the other, so it is not hidden behind it. The
                // crate's frame is dropped after each round, before the next is set.
                using var crate = w.At(V(x, 0.3f + side * 0.08f, side * 0.38f));
                Outdoors.Crate(w, 0.72f, 0.36f, 0.7f, 0xD8B078);
                // The counter runs on across both sides, so neighbouring crates differ in colour.
                var colour = Cycle<Pigment>([0xF02830, 0xFFD020, 0xF878B8, 0x9848D0, 0xFF8020], count++);
                for (var i = 0; i < 55; i++)
                {
                    // The spread of 0.3 keeps the tulips inside the crate, whose half sides are
                    // 0.36 and 0.35.
                    w.Plant(tulip, V(Spread(0.3f), 0.1f, Spread(0.3f)), 1.2f, colour, 12);
                }
            }
        }
    }
}
