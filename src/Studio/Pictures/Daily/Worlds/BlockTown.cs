/*
 * Builds a toy town inside and outside a circular railway. Compose lays the track and the train
 * first, then finds room for towers, and finally for small trees and pegs. The track isn't in the
 * list of taken places, so the distance tests alone keep things off it. Towers and small pieces
 * share that list and so stay clear of each other. AddTower and AddCar build around the origin of
 * the frame that Compose opens for them.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio.Daily;

/// <summary>A town of building blocks on the nursery floor, with a wooden railway round it.</summary>
internal sealed class BlockTown() : DailyWorld(31, "The town of building blocks")
{
    protected override void Compose(World w)
    {
        w.Look(V(-3, 15, -21), V(0, 1, 0), 46);
        w.Weather = Bakery.WindowLight;
        w.Level(0, Substances.Patterned(s => Grounds.Fields(s.P, 4, [0x78C050, 0xA8D058, 0x58B0D8, 0xF0D068, 0x58A858]) * (0.85f + 0.3f * Wobble(s.P * 14))),
            900);
        var beech = Substances.Wood(0xF0C888);
        // At a radius of 7.6 the sleepers are about 0.75 apart and 0.42 thick, so gaps show
        // between them. The two rails lie 0.45 to either side of that radius.
        foreach (var turn in Steps(64))
        {
            using var sleeper = w.At(Around(turn, 7.6f), -turn * 360);
            w.Box(Origin, 1.6f, 0.14f, 0.42f, beech);
        }

        w.Ring(Up(0.2f), 7.15f, 0.09f, Substances.Timber, 90);
        w.Ring(Up(0.2f), 8.05f, 0.09f, Substances.Timber, 90);
        foreach (var car in Every(1, 0, 5))
        {
            // Each car is 0.054 of a turn behind the last, about 2.6 along the track, which leaves
            // a small gap between bodies 2.2 long.
            var turn = 0.84f - car * 0.054f;
            // The extra quarter turn sets the car's length along the track, where the sleepers lie
            // across it.
            using var frame = w.At(Around(turn, 7.6f, 0.25f), -turn * 360 - 90);
            AddCar(w, Cycle(Substances.Brights, car * 3), car == 0);
        }

        List<(Vector3 At, float Radius)> taken = [];
        // With the towers' radius of 1.25, these limits stay just clear of the sleepers, which
        // reach from 6.8 to 8.4. Outside the track, the test on Z keeps towers out of the
        // foreground, between the camera and the town.
        bool Clear(Vector3 p) => p.Length() < 5.4f || (p.Length() > 9.8f && p.Z > -5);
        foreach (var place in Room(w, taken, 46, 1.25f, Clear))
        {
            using var plot = w.At(place, Spread(35));
            // The cast cuts off the fraction: 1 to 4 storeys near the middle, elsewhere 1 to 3,
            // and 3 only when the draw reaches 3.0 to 3.2.
            AddTower(w, (int)Rand(1, place.Length() < 3.5f ? 4.6f : 3.2f));
        }

        foreach (var place in Room(w, taken, 70, 0.65f, p => Abs(p.Length() - 7.6f) > 1.5f))
        {
            var tree = Chance(0.6f);
            // One profile of radius and height serves both: a narrow waist makes a tree trunk, a
            // wide one the body of a peg figure. The ball below sinks into the top at 0.8.
            w.Turned(place, tree ? beech : Substances.Paint(Pick(Substances.Brights)), [(0.34f, 0), (tree ? 0.12f : 0.3f, 0.3f), (0.12f, 0.8f)]);
            w.Ball(place + Up(tree ? 1.25f : 0.95f), tree ? 0.58f : 0.25f, tree ? Bakery.Dotted(Pick(Trees.Greens), 8, 5) : beech, 18);
        }
    }

    private static void AddTower(World w, int storeys)
    {
        for (var storey = 0; storey < storeys; storey++)
        {
            // Each frame closes before the next storey, so the small twists don't add up as the
            // tower grows.
            using var block = w.At(Up(storey * 1.3f), Spread(7));
            w.Cushion(Up(0.65f), V(0.85f, 0.65f, 0.85f), Substances.Paint(Chance(0.25f) ? 0xF4DCB0 : Pick(Substances.Brights)), 0.1f);
            foreach (var side in Steps(4))
            {
                using var face = w.At(Origin, side * 360);
                foreach (var x in BothSides)
                {
                    Landmarks.Arch(w, V(x * 0.36f, 0.3f, -0.86f), 0.44f, 0.72f, 0xFFF8E8);
                    // The pane stands 0.01 in front of its white frame, or it would be hidden. It
                    // is inset by 0.06 at the sides, top and bottom.
                    Landmarks.Arch(w, V(x * 0.36f, 0.36f, -0.87f), 0.32f, 0.6f, 0x284878);
                }
            }
        }

        var roof = Substances.Paint(Pick(Substances.Brights));
        if (Chance(0.6f))
        {
            Landmarks.Pyramid(w, Up(storeys * 1.3f + 0.1f), 1, 1, 1.2f, roof);
        }
        else
        {
            w.Turned(Up(storeys * 1.3f), roof, [(0.5f, 0), (0.8f, 0.5f), (0.3f, 1.2f), (0, 1.8f)], 8);
        }
    }

    private static void AddCar(World w, Pigment colour, bool engine)
    {
        var paint = Substances.Paint(colour, 0.7f);
        w.Cushion(Up(0.65f), V(1.1f, 0.3f, 0.55f), paint, 0.15f);
        foreach (var x in BothSides)
        {
            foreach (var side in BothSides)
            {
                w.Egg(V(x * 0.6f, 0.4f, side * 0.6f), V(0.4f, 0.4f, 0.12f), Substances.Iron);
                w.Egg(V(x * 0.6f, 0.4f, side * 0.7f), V(0.13f, 0.13f, 0.05f), Substances.White, 28);
            }

            w.Ball(V(x * 0.5f, 1.25f, 0), 0.45f, engine ? paint : Bakery.Dotted(Pick(Substances.Brights), 8, 5), 18);
        }

        if (engine)
        {
            w.Cushion(V(0.3f, 1.25f, 0), V(0.8f, 0.48f, 0.48f), Substances.Paint(0x2F7DE0, 0.7f), 0.6f);
            w.Box(V(-0.65f, 0.9f, 0), 0.85f, 1.2f, 1, paint);
            // Slightly deeper than the cab, so the window shows on both sides.
            w.Box(V(-0.65f, 1.45f, 0), 0.45f, 0.45f, 1.02f, Substances.White);
            w.Cushion(V(-0.65f, 2.15f, 0), V(0.6f, 0.1f, 0.62f), Substances.Gold);
            w.Drum(V(0.7f, 1.6f, 0), 0.16f, 0.8f, Substances.Gold, 0.32f);
        }
    }
}
