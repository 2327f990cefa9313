/*
 * Lays out a quay by nesting local frames. Compose sets the view, ground and water, then builds
 * the row of houses, deck and piles inside one turned frame so that they share its axes. Once that
 * frame is closed, cottages, woods and boats are placed in world coordinates. AddLanding opens its
 * own frames for the jetty in the foreground and stacks it with gear, using the model from
 * LobsterPot.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>Boats, buoys and lobster pots before the boarded warehouses of a northern fjord.</summary>
internal sealed class FishingQuay() : WorldPainting("harbour_6", "The fishing quay")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 3.6f, 0), V(0, 4.2f, 40), 58);
        w.Weather = Weather.Golden with { Sun = (148, 28), CloudSeed = 31, SoftClouds = true, Cover = 0.3f, Haze = 0xC0CCE4, Visibility = 3500 };
        // The ground is 2 below zero at first and climbs 4 as Z + 0.3 X goes from 52 to 60, so it
        // crosses the water level of 0 halfway, near Z 56 at X 0. The later terms add the slope
        // and the mountains.
        w.Land(40, 2200, Grounds.Alpine(110, 230), (x, z) =>
            Ramp(52, 60, z + x * 0.3f) * 4 - 2 + Ramp(65, 260, z) * 34 + Grounds.Range(x, z, 300, 1300, 430, 8.8f), 380);
        w.Level(0, Substances.Water(0x0E7C94, 1, 0.06f));

        Pigment[] paints = [0xC8301F, 0xF0B028, 0xF4EEE0, 0x2C7CA8, 0xE06828, 0x3C8C68];
        // Captured by the lambda below and raised at each call, so successive houses take
        // successive paints; Cycle lets it run past the six colours.
        var count = 0;
        // The turn of 17 degrees has a tangent of about 0.31, which matches the 0.3 slope of the
        // shoreline in the ground formula. Change the two together, or the quay will cross the
        // shore at an angle.
        using (w.At(V(0, 1.6f, 44), 17))
        {
            House.Row(w, -38, 30, () => House.Boarded(Cycle(paints, count++)) with
            {
                Width = Rand(5.8f, 7),
                Floors = (int)Rand(1.7f, 3.6f),
                Pitch = 1.1f,
                Roof = Substances.Tiles(Chance(0.5f) ? 0xC05838 : 0x5A5864),
            });
            w.Box(V(0, -0.25f, -1), 80, 0.25f, 5, Substances.Planks(0.3f, true, 0xA88458));
            foreach (var x in Every(1.6f, -38, 30))
            {
                // Piles stand along the deck's front edge at Z -3.5. They start 1.4 under the
                // water, since the frame is 1.6 above it, and end 0.4 above the deck.
                w.Drum(V(x, -3, -3.5f), 0.15f, 3.4f, Substances.Timber);
                w.Plant(Chance(0.5f) ? Outdoors.Barrel() : Creatures.Person(), V(x, 0, -Rand(1, 2.5f)), 0.95f, Pick(Substances.Brights), 0);
            }
        }

        // ToArray runs the six builds once; a lazy query would build them again each time it was
        // read.
        var cottages = paints.Select(paint => House.Boarded(paint).Build()).ToArray();
        foreach (var place in w.Scatter(46, 100, 260))
        {
            w.Put(Pick(cottages), place + Up(0.6f), 1, Spread(40));
        }

        Trees.Wood(w, w.Scatter(3200, 110, 700).Where(p => p.Y < 100 && Wobble(p.X * 0.03f, p.Z * 0.03f) > 0.5f), () =>
            Trees.Fir(), Trees.Firs, 0.9f);

        w.Put(Boats.Fishing(), V(3.4f, 0, 17), 1, 152, 0x1C6CC0);
        w.Put(Boats.Fishing(), V(-5, 0, 30), 1, 20, 0xD83424);
        w.Put(Boats.Fishing(), V(13, 0, 31), 0.9f, 200, 0x28986C);
        w.Put(Boats.Rowing(3.4f), V(3.2f, 0, 10.6f), 0.9f, 25, 0xF6B820);
        AddLanding(w);
        Creatures.Flock(w, 0.52f, 0.1f, 15, 4);
    }

    private static void AddLanding(World w)
    {
        using var frame = w.At(V(-3.3f, 0.7f, 4), -8);
        w.Put(Outdoors.Jetty(7.5f, 5), Origin);
        // Opened after the jetty is placed and nested in the first frame, so zero height is now
        // 0.7 + 0.66 = 1.36 above the water. All the gear below is measured from there.
        using var deck = w.At(Up(0.66f));
        var pot = LobsterPot();
        // Three pots, then two, then one: the layers rise by 0.5, the height of a pot's hoop.
        foreach (var place in new[]
        {
            V(-0.3f, 0, 5.8f), V(0.7f, 0, 6), V(-1.3f, 0, 5.9f), V(0.2f, 0.5f, 5.9f), V(-0.8f, 0.5f, 5.8f), V(-0.3f, 1, 5.9f),
        })
        {
            w.Put(pot, place, 1, Spread(12), Pick<Pigment>([0x28A890, 0xF07828, 0x3078D8]));
        }

        w.Put(Outdoors.Barrel(), V(1.9f, 0, 6.4f));
        foreach (var place in Steps(12).Select(t => V(t * 2.8f - 0.5f, 0.15f, 4.3f + Fract(t * 6) * 1.3f)))
        {
            using var buoy = w.At(place, Rand(0, 360), Rand(40, 85));
            // Picked outside the pattern lambda so that the whole buoy keeps one colour.
            var colour = Pick(Substances.Brights);
            w.Egg(Origin, V(0.15f, 0.22f, 0.15f), Substances.Patterned(s => Abs(s.V - 0.5f) < 0.09f ? 0xFFFFFF : colour, 0.6f));
            w.Rod(Up(-0.3f), Up(0.42f), 0.018f, Substances.Timber);
        }

        var rope = Substances.Patterned(s => Blend(0x8A6C40, 0xF0D8A0, Fract(s.V * 300 + s.U)));
        // Seven turns rise by 0.16 in all. The radius shrinks from 0.4 to 0.3 and starts again at
        // halfway, which gives two layers of coil.
        w.Tube(200, rope, t => V(2, 0.03f, 2.9f) + Around(t * 7, 0.4f - 0.1f * Fract(t * 2), t * 0.16f), _ => 0.028f);
        var herring = Creatures.Fish(0.13f, 0.06f, p => Blend(0xE8F0F4, 0x2868A0, p.Y * 9 + 0.3f), 0x7898B0);
        using var crate = w.At(V(0.8f, 0, 2.9f), 15);
        Outdoors.Crate(w, 1.1f, 0.22f, 0.7f, 0xD8B078);
        foreach (var t in Steps(22))
        {
            w.Put(herring, V(t * 0.9f - 0.44f, Rand(0.14f, 0.25f), Spread(0.08f)), 0.42f, 90 + Spread(22), tilt: 75);
        }
    }

    private static Model LobsterPot()
    {
        var m = new Model();
        // Half an arch from Z 0.3 to -0.3, up to 0.5 high. The power below 1 makes steep sides and
        // a flat top: at t 1/6 the height is 0.33 instead of 0.25.
        static Vector3 Hoop(float x, float t) => V(x, Pow(Sin(t * Pi), 0.6f) * 0.5f, Cos(t * Pi) * 0.3f);
        m.Box(Origin, 0.92f, 0.05f, 0.62f, Substances.Timber);
        m.Egg(Up(0.13f), V(0.26f, 0.08f, 0.1f), Substances.Paint(0xD83820));
        foreach (var step in Every(1, -6, 6))
        {
            // Steps -6, 0 and 6 are thick timber hoops and the rest thin cord. The outer two sit
            // at X ±0.45, where the long cords below begin and end.
            m.Tube(12, step % 6 == 0 ? Substances.Timber : Substances.Dyed, t =>
                Hoop(step * 0.075f, t), _ => step % 6 == 0 ? 0.025f : 0.007f, 5);
        }

        foreach (var t in Steps(16))
        {
            m.Rod(Hoop(-0.45f, t), Hoop(0.45f, t), 0.007f, Substances.Dyed, sides: 4);
        }

        return m;
    }
}
