/*
 * Composes a pier at night with a lit wheel, tents, fireworks and boats, mirrored in strongly
 * reflecting water. Compose calls no Land, so the ground stays at 0 and OnLand gives points on the
 * water. AddWheel builds around the hub in a turned frame, with the eye on its negative z side.
 * AddBurst works directly in the world, around points that InAir finds from places in the picture.
 */
using static Pexlor.Studio.Sketching;

namespace Pexlor.Studio;

/// <summary>A lit wheel and circus tents on a pier, with fireworks above and their colours in the water.</summary>
internal sealed class BigWheel() : WorldPainting("fairs_5", "Fireworks at the big wheel")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 7, 0), V(0, 14.5f, 70), 58);
        w.Weather = Weather.Dusk with
        {
            Sky = [0xE07868, 0x403C94, 0x182470, 0x0C1448],
            CloudLit = 0x6858A8,
            CloudShade = 0x1C2060,
            CloudSeed = 40,
            Fleece = 0.4f,
        };
        w.Level(0, Substances.Water(0x101C50, 1.5f, 0.08f) with { Mirror = 0.55f });

        // The deck's top is at 1.6 + 0.4 = 2, the height on which the railing, lamps, stalls and
        // tents are set.
        w.Box(V(0, 1.6f, 68), 110, 0.4f, 30, Substances.Planks(0.4f, true, 0xB88C58));
        Outdoors.Railing(w, V(-50, 2, 53.2f), V(50, 2, 53.2f), 1, 0.6f, 0.07f, Substances.White);
        // The braces and lights of a bay run on to x + 4.4, so this spacing must match theirs.
        foreach (var x in Every(4.4f, -44, 44))
        {
            w.Drum(V(x, -1, 53.4f), 0.25f, 2.7f, Substances.Timber);
            w.Beam(V(x, 0, 53.4f), V(x + 4.4f, 1.6f, 53.4f), 0.14f, Substances.Timber);
            Outdoors.Lamppost(w, V(x, 2, 53.6f), 12);
            Outdoors.FairyLights(w, V(x, 1.9f, 52.9f), V(x + 4.4f, 1.9f, 52.9f), 0.6f, 0.09f, Substances.Brights);
            // Opened last in the loop body, because the calls above use world coordinates; it
            // closes at the end of each pass.
            using var pitch = w.At(V(x + 2, 2, 58));
            Fairground.Stall(w, Pick(Substances.Brights), 7);
            Creatures.Crowd(w, Several(3, () => V(Spread(2), 0, -Rand(2, 4))));
        }

        w.Put(Fairground.Tent(0.45f, 0xE5283B, 0xFFE8C0), V(15, 2, 72), 11.5f, 15);
        w.Put(Fairground.Tent(0.45f, 0x2F7DE0, 0xFFD040), V(31, 2, 68), 7, 20);
        w.Put(Fairground.Tent(0.45f, 0x18B0A0, 0xFFE8C0), V(-35, 2, 67), 6, -20);
        // The hub's height of 20 suits the legs, which reach 18 down to the deck at 2, and the
        // cars, whose lowest point is 20 - 15 - 2.7 = 2.3.
        AddWheel(w, V(-14, 20, 66), 15);

        foreach (var (x, y, radius, inner, outer) in new[]
        {
            (0.7f, 0.21f, 24, 0xFFE080, 0xFF5030), (0.91f, 0.37f, 15, 0xFFFFFF, 0x30D0FF), (0.53f, 0.1f, 14, 0xFFFFFF, 0x60FF70),
            (0.08f, 0.12f, 17, 0xFFD0F0, 0xFF40B0), (0.93f, 0.08f, 14, 0xFFF0C0, 0xFFB020),
            (0.57f, 0.41f, 10, 0xFFD0FF, 0xA860FF), (0.3f, 0.03f, 11, 0xFFF0C0, 0xFFB020),
        })
        {
            AddBurst(w, w.InAir(x, y, 150), radius, inner, outer);
        }

        foreach (var (x, y, colour) in new[] { (0.22f, 0.95f, 0xE5383B), (0.74f, 0.91f, 0xFFCB2E) })
        {
            // The frame carries the boat, its lantern and its lamp together, since Light also
            // places its point through the frame.
            using var boat = w.At(w.OnLand(x, y), 10);
            w.Put(Boats.Rowing(), Origin, tint: colour);
            w.Rod(V(1.4f, 0.3f, 0), V(1.4f, 1.5f, 0), 0.03f, Substances.Timber);
            w.Ball(V(1.4f, 1.6f, 0), 0.2f, Substances.Glowing(0xFFB050, 4));
            w.Light(V(0.6f, 1.8f, -1.4f), 0xFFC080, 6);
        }
    }

    private static void AddWheel(World w, Vector3 hub, float radius)
    {
        using var frame = w.At(hub, -16);
        var steel = Substances.White with { Glow = 0.12f };
        foreach (var side in BothSides)
        {
            foreach (var leg in BothSides)
            {
                w.Beam(V(0, 0, side * 1.3f), V(leg * 7.5f, -18, side * 3), 0.5f, steel);
            }

            foreach (var share in new[] { 0.45f, 0.86f, 1 })
            {
                w.Tube(64, steel, t => Dial(t, radius * share, side), _ => 0.1f);
            }
        }

        foreach (var turn in Steps(16))
        {
            var colour = Cycle(Substances.Brights, turn * 16);
            foreach (var side in BothSides)
            {
                w.Rod(V(0, 0, side), Dial(turn, radius, side), 0.08f, steel);
            }

            foreach (var t in Every(0.05f, 0.12f, 1))
            {
                // The bulbs sit at -1.15, just before the near spokes at -1, so the steel doesn't
                // hide them.
                w.Ball(Dial(turn, radius * t, -1.15f), 0.19f, Substances.Glowing(colour, 3.5f), 6);
            }

            foreach (var t in Steps(8))
            {
                // Dividing t by 16 fits eight bulbs between two spokes, 128 around the rim.
                w.Ball(Dial(turn + t / 16, radius, -1.15f), 0.12f, Substances.Glowing(0xFFD890, 5), 6);
                w.Rod(Dial(turn + t / 16, radius * 0.86f, -1), Dial(turn + t / 16 + 0.008f, radius, -1), 0.04f, steel);
            }

            // Half a step of 1/16 puts the car midway between spokes. The frame moves to the rim
            // without rolling, so cars hang upright all the way round, with negative heights below
            // the rim.
            using var car = w.At(Dial(turn + 1 / 32f, radius));
            var paint = Substances.Paint(colour) with { Glow = 0.5f };
            w.Turned(Up(-2.7f), paint, [(0, 0), (0.8f, 0.15f), (1.05f, 1)]);
            w.Drum(Up(-0.75f), 1.15f, 0.7f, paint, 0);
            w.Drum(Up(-1.8f), 0.7f, 1.1f, Substances.Glowing(0xFFD890, 1));
        }

        foreach (var turn in Steps(12))
        {
            w.Rod(V(0, 0, -1.7f), Dial(turn, 2.2f, -1.7f), 0.5f, Substances.Glowing(0xFFC040, 1.8f), 0);
        }
    }

    private static void AddBurst(World w, Vector3 middle, float radius, Pigment inner, Pigment outer)
    {
        // Along the trail the light grows from 0.3 to 1.3, and the blend factor reaches 1, the
        // outer colour, at V = 0.625.
        var trail = new Substance { Glow = 2.6f, Pattern = s => Blend(inner, outer, s.V * 1.6f) * (0.3f + s.V) };
        for (var i = 0; i < 150; i++)
        {
            // A third of the 150 sparks form an inner shell at 0.55 of the radius; the others end
            // near the full radius.
            var way = AnyDirection() * radius * (i % 3 == 0 ? 0.55f : Rand(0.9f, 1));
            // The cubic term bends the paths down late: at radius 24 a spark ends 0.16 * 24 = 3.84
            // lower.
            Vector3 Flight(float t) => middle + way * t - Up(radius * 0.16f * t * t * t);
            // The trail covers flight times 0.25 to 0.95, which leaves the middle of the burst
            // open and ends just short of the spark.
            w.Tube(8, trail, t => Flight(0.25f + 0.7f * t), t => 0.015f + 0.1f * t, 4);
            w.Ball(Flight(1), 0.2f, Substances.Glowing(inner, 4), 5);
        }
    }
}
