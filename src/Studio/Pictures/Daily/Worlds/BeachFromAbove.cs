/*
 * Lays out a beach seen from high above, with sand and sea painted on one level ground. Depth
 * decides which is which: below zero is sand, above it water. Shore colours the ground by it and
 * Compose tests places with it, so objects and paint agree on the waterline. Compose shares one
 * list of taken places between all the groups, and goes from the widest objects to the smallest,
 * so that small things fill the gaps the big ones leave.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio.Daily;

/// <summary>Parasols, towels and swimming rings as a gull sees them.</summary>
internal sealed class BeachFromAbove() : DailyWorld(19, "A gull's view of the beach")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 24, -11), V(0, 0, 0), 46);
        w.Weather = Weather.Day with { Sun = (-80, 52), Cover = 0 };
        w.Level(0, Substances.Patterned(Shore), 900);
        List<(Vector3 At, float Radius)> taken = [];
        // A depth below -2 keeps the parasols and their towels back from the water's edge.
        foreach (var place in Room(w, taken, 26, 1.4f, p => Depth(p) < -2))
        {
            using var pitch = w.At(place, Spread(40));
            var colour = Pick(Substances.Brights);
            var second = Chance(0.6f) ? 0xFFF6E6 : Pick(Substances.Brights);
            // If both picks came out the same, cream replaces the second.
            w.Put(Outdoors.Parasol(colour, second == colour ? 0xFFF6E6 : second), V(0, -0.5f, 0.1f), 0.9f, tilt: Spread(10));
            foreach (var side in BothSides)
            {
                // One towel on each side, 0.8 wide and 1.8 long. The wave keeps its height between
                // 0.02 and 0.06, always above the ground at 0.
                w.Sheet(8, 12, Substances.Stripes(9, Pick(Substances.Brights), 0xFFF6E6), (u, v) =>
                    V(side * 0.5f + (v - 0.5f) * 0.8f, 0.04f + 0.02f * Sin(u * 9 + v * 4), 0.2f - u * 1.8f));
            }
        }

        var boat = Boats.Rowing(3, 1.2f);
        foreach (var place in Room(w, taken, 4, 1.5f, p => Depth(p) > 2.5f))
        {
            w.Put(boat, place + Up(0.2f), 1, Rand(0, 360), Pick(Substances.Brights));
        }

        foreach (var place in Room(w, taken, 7, 1, p => Depth(p) > -1))
        {
            w.Put(Lilo(), place, 1, Rand(0, 360), Pick(Substances.Brights));
        }

        // No test is given, so rings may lie on sand or float on water.
        foreach (var place in Room(w, taken, 20, 0.7f))
        {
            var colour = Pick(Substances.Brights);
            w.Ring(place + Up(0.14f), 0.42f, 0.17f, Substances.Patterned(s => Cycle([colour, 0xFFF6E6], s.V * 8), 0.7f));
        }

        foreach (var place in Room(w, taken, 14, 0.4f))
        {
            using var ball = w.At(place + Up(0.3f), Rand(0, 360), 50);
            w.Ball(Origin, 0.3f, Substances.Stripes(6, 0xE5383B, 0xFFF6E6, 0x2F7DE0, 0xFFCB2E) with { Gloss = 0.7f }, 18);
        }

        foreach (var place in Room(w, taken, 50, 0.25f, p => Depth(p) < 0))
        {
            var (colour, first) = (Pick<Pigment>([0xF05030, 0xFF9030, 0xE85890]), Rand());
            // Five tapering arms at equal turns, all starting from one random direction.
            foreach (var turn in Steps(5))
            {
                w.Rod(place + Up(0.04f), place + Around(first + turn, 0.24f), 0.06f, colour, 0.015f);
            }
        }
    }

    private static Model Lilo()
    {
        var m = new Model();
        foreach (var x in Every(0.2f, -0.3f, 0.3f))
        {
            // The tubes are 0.22 wide but only 0.2 apart, so they overlap and leave no gaps.
            m.Cushion(V(x, 0.1f, 0), V(0.11f, 0.1f, 0.8f), Substances.Dyed, 0.5f);
        }

        m.Cushion(V(0, 0.15f, 0.85f), V(0.42f, 0.14f, 0.2f), Substances.White, 0.5f);
        return m;
    }

    /// <summary>
    /// A slanting straight shore, 0.85 Z + 0.45 X = 2, made irregular by slow noise. At the origin,
    /// noise of 0.5 gives -2, which is sand.
    /// </summary>
    private static float Depth(Vector3 p) => p.Z * 0.85f + p.X * 0.45f - 2 + 3 * (Rough(p.X * 0.25f, p.Z * 0.25f) - 0.5f);

    private static Pigment Shore(Spot s)
    {
        var depth = Depth(s.P);
        // Sand darkens over the last unit before the water, by up to 35 percent, as if wet.
        var sand = Grounds.Sand(s.P) * (1 - 0.35f * Ramp(-1, 0, depth));
        var water = Gradient(depth / 9, 0x68C8B8, 0x189CB0, 0x0870A8, 0x085098) * (0.55f + 0.3f * Substances.Caustics(s.P.X * 0.8f, s.P.Z * 0.8f));
        // Noise must pass 0.7 to show as foam. The two bells raise it near depths 0 and 2, which
        // makes two lines of surf, and the last term lowers it further out.
        var foam = Ramp(0.7f, 0.82f, Rough(s.P.X * 4, s.P.Z * 4, 5) + 0.4f * Bell(depth, 0.5f) + 0.25f * Bell(depth - 2, 0.4f) - 0.14f * Ramp(2.2f, 4, depth));
        return depth < 0 ? sand : Blend(water, 0xFFFFFF, foam);
    }
}
