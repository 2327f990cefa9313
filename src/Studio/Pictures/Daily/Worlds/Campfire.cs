/*
 * Builds a lakeside camp at dusk: Compose sets the view and weather, shapes ground and water, then
 * adds woods, tents, lights, fire, seats and flowers. AddTent and AddLog draw round a local
 * origin, so Compose opens a frame with w.At before calling them, while AddFlames opens its own; a
 * frame holds until its using scope ends. The hearth, its lights and both seats are measured from
 * the one point named fire. Many places and shapes are drawn by dice, so the order of the draws
 * shapes the picture.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio.Daily;

/// <summary>Glowing tents round a fire by the lake, as the first stars come out.</summary>
internal sealed class Campfire() : DailyWorld(25, "Round the campfire")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 2.6f, 0), V(0, 2.4f, 20), 58);
        w.Weather = Weather.Dusk with { CloudSeed = 14, Cover = 0.4f, Skylight = (Pigment)0x94A4EC * 0.62f, Sunlight = (Pigment)0xFFA8B0 * 0.7f, Bloom = 0.2f };
        // The first product digs the lake to -1.5 with a shore that recedes at the sides: the
        // ground starts to sink at z = 17 on the middle line, but at z = 27 where x = 20. The
        // second ramp runs backwards, ending the lake between z = 120 and 150.
        w.Land(2, 2600, Grounds.Alpine(120, 210), (x, z) => -1.5f * Ramp(17, 23, z - Abs(x) * 0.5f) * Ramp(150, 120, z) + Grounds.Range(x, z, 300, 1600, 380,
            5.1f), 400);
        w.Level(-0.4f, Substances.Water(0x183878, 1.2f, 0.04f) with { Mirror = 0.5f });
        Trees.Wood(w, w.Scatter(3000, 150, 500).Where(p => p.Y < 50), () => Trees.Fir(), Trees.Firs);
        Trees.Wood(w, [w.On(-8, 15), w.On(8.6f, 16), w.On(-12, 21), w.On(12, 22)], () => Trees.Fir(), Trees.Firs, 0.8f);
        foreach (var (x, z, turn, colour) in new[]
        {
            (-3.9f, 9.6f, -35, 0xFF7020), (4.1f, 10, 38, 0x20B0B8), (-1.9f, 15, -15, 0xFFC828), (3, 15.5f, 20, 0xF04880),
        })
        {
            using var pitch = w.At(V(x, 0, z), turn);
            AddTent(w, colour);
        }

        Outdoors.FairyLights(w, V(-7.5f, 5, 14), V(8, 5.2f, 15), 1.2f, 0.06f, Substances.Brights);
        Outdoors.Bunting(w, V(-3.2f, 2.1f, 8.6f), V(-1.6f, 2.1f, 13.8f), 0.4f, 0.3f);
        var (fire, boulder) = (V(0.2f, 0, 7.6f), Grounds.Boulder(0x585058, 0xB0A8A0));
        w.Drum(fire, 0.95f, 0.02f, Substances.Mottled(0x2C2420, 0x685850, 5));
        foreach (var turn in Steps(12))
        {
            w.Plant(boulder, fire + Around(turn, 0.72f), 0.19f);
            w.Rod(fire + Around(turn * 2, 0.5f), fire + Up(0.45f), 0.05f, Substances.Timber);
            // Foot, lean and size are drawn before Apart, from the scene's own dice. The tongues
            // are shaped inside it, under a number made from the turn, such as 25 for a quarter.
            var (foot, lean, size) = (fire + InDisc(0.26f), Spread(14), Rand(0.6f, 1.2f));
            Apart((int)(turn * 100), () => AddFlames(w, foot, lean, size));
        }

        w.Light(fire + Up(1.5f), 0xFF9848, 17, 0.4f);
        w.Light(fire + V(0, 3.2f, -2.5f), 0xFFB070, 7, 0.8f);
        for (var i = 0; i < 90; i++)
        {
            // The first 40 sparks rise 1 to 2.8 above the fire, and the other 50 drift anywhere in
            // the view.
            w.Ball(i < 40 ? fire + InDisc(0.5f) + Up(Rand(1, 2.8f)) : w.InAir(Rand(), Rand(0.45f, 0.9f), Rand(5, 9)), 0.012f, Substances.Glowing(0xFFC850, 6),
                6);
        }

        foreach (var side in BothSides)
        {
            using var seat = w.At(fire + V(side * 1.95f, 0, -0.5f), side * -55);
            AddLog(w);
            w.Cushion(V(-0.1f, 0.42f, 0), V(0.34f, 0.04f, 0.24f), Bakery.Gingham(side < 0 ? 0xD82828 : 0x2868C0, 0.07f), 0.3f);
            // The profile climbs the outside to the rim at 0.13, then goes back down inside to
            // 0.03, which leaves the mug hollow.
            w.Turned(V(0.5f, 0.42f, -0.05f), Substances.Paint(side < 0 ? 0x2890C8 : 0xE8A020, 0.7f), [(0.055f, 0), (0.06f, 0.06f), (0.058f, 0.13f), (0.05f, 0.125f), (0.045f, 0.03f)]);
            w.Rod(V(-0.7f, 0.05f, -0.25f), V(side * -0.1f - 0.2f, 0.72f, 0.75f), 0.012f, Substances.Timber);
            foreach (var t in Steps(3))
            {
                // Repeats the stick's two ends from the rod above, so change both together. The
                // three sweets sit at about 0.86, 0.93 and 0.99 of its length.
                w.Cushion(Mix(V(-0.7f, 0.05f, -0.25f), V(side * -0.1f - 0.2f, 0.72f, 0.75f), 0.86f + t * 0.2f), V(0.05f, 0.045f, 0.05f), 0xFFF4E4, 0.6f);
            }
        }

        w.Put(Boats.Rowing(), V(1, -0.4f, 27), 1, 20, 0xE83828);
        // Flowers stop 0.1 above the water's level of -0.4 and keep off the ash, whose radius is
        // also 0.95.
        Blooms.Meadow(w, w.Scatter(7000, 4, 22).Where(p => p.Y > -0.3f && Vector3.Distance(p, fire) > 0.95f), 0.3f, 0.55f);
    }

    private static void AddFlames(World w, Vector3 foot, float lean, float size)
    {
        var flame = Substances.Patterned(s => Gradient(s.V, 0xFFF0A0, 0xFFC030, 0xFF7810, 0xE83008)) with { Glow = 1.7f };
        using var tongues = w.At(foot + Up(0.1f), roll: lean, scale: size);
        for (var i = 0; i < 3; i++)
        {
            var (root, height, sway, turn) = (InDisc(0.12f), Rand(0.5f, 1.15f), Rand(0.04f, 0.1f), Rand(0, Tau));
            // Each tongue leans inwards as it climbs, keeping 40% of its root's offset at the tip.
            // Its radius starts near 0.057, swells to 0.075 about a fifth of the way up, then
            // narrows.
            w.Tube(18, flame, t => root * (1 - 0.6f * t) + V(sway * Sin(t * 6 + turn), height * t, sway * 0.6f * Cos(t * 5 + turn)),
                t => 0.075f * Pow(Sin(Pi * Pow(Mix(0.1f, 1, t), 0.55f)), 1.1f), 10);
        }
    }

    /// <summary>A trunk to sit on, with bark all round and rings on its cut ends.</summary>
    private static void AddLog(World w)
    {
        var bark = Substances.Patterned(s => Blend(0x4A3424, 0x9A7450, Ramp(0.3f, 0.75f, Rough(s.U * 16, s.V * 3, 4)))) with { Relief = p => 0.03f * Rough(p * 14) };
        var cut = Substances.Patterned(s => Blend(0xC89858, 0xF0D098, 0.5f + 0.5f * Sin(s.V * 34 + Sin(s.U * Tau * 2))));
        w.Rod(V(-0.85f, 0.21f, 0), V(0.85f, 0.21f, 0), 0.21f, bark, 0.2f, 22);
        foreach (var side in BothSides)
        {
            // The discs lie 0.002 beyond the log's ends, so the two surfaces don't coincide.
            // Multiplying the sine by side reverses the winding, which turns each disc outwards.
            w.Sheet(22, 6, cut, (u, v) => V(side * 0.852f, 0.21f, 0) + V(0, Cos(u * Tau), Sin(u * Tau) * side) * (0.205f * v));
        }
    }

    private static void AddTent(World w, Pigment colour)
    {
        var canvas = Substances.Patterned(s => Cycle([colour, colour, colour, Blend(colour, 0xFFF0D0, 0.6f)],
            s.V * 12) * (0.5f + 0.5f * Sin(Fract(s.U * 3) * Pi))) with
        { Glow = 0.5f };
        foreach (var side in BothSides)
        {
            // Here v runs from ridge to ground and u along the tent. The sine sags the cloth by
            // 0.1 at mid-length, which also tucks the hem below the ground there.
            w.Sheet(9, 8, canvas, (u, v) => V(side * 1.3f * Pow(v, 1.2f), 1.9f * (1 - v) - 0.1f * Sin(u * Pi), u * 2.6f - 1.3f));
            // The front flap joins the side wall at u = 1. At u = 0 it curves away from the middle
            // line, leaving a doorway closed at the top and 1.3 wide at the ground.
            w.Sheet(1, 8, canvas, (u, v) => V(side * Mix(0.65f * v * v, 1.3f * Pow(v, 1.2f), u), 1.9f * (1 - v), -1.3f));
            w.Rod(V(0, 2, -1.3f), V(side * 1.2f, 0, -2.4f), 0.008f, Substances.White);
            w.Rod(V(0, 1.7f, side * 1.3f), V(0, 2.15f, side * 1.3f), 0.025f, Substances.Timber);
        }

        w.Flat(Substances.Glowing(0xFFC060, 1), V(-1, 0, -1), V(1, 0, -1), V(0, 1.8f, -1));
        w.Light(V(0, 0.9f, -2), 0xFFB868, 1.6f);
    }
}
