/*
 * Builds a snowy hamlet by night from one table of cabins, which places the houses and also keeps
 * trees away from them. River gives the stream's middle line to both Height, which digs the
 * channel, and the footbridge, so the two stay aligned. Aurora is passed to the weather as a
 * function that returns light for a direction in the sky. Compose then fills the foreground with a
 * snowman, a sledge, people and lamps.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>A snowed-in hamlet with warm windows, beside open water under the aurora.</summary>
internal sealed class NorthernLights() : WorldPainting("mountains_2", "Northern lights")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 6, 0), V(0, 9.5f, 60), 58);
        w.Weather = Weather.Dusk with
        {
            Sun = (-100, 27),
            Sunlight = (Pigment)0xA8D8FF * 0.6f,
            Skylight = (Pigment)0x6C94E8 * 0.42f,
            Sky = [0x3C78B8, 0x1C3C8C, 0x101C5C],
            Cover = 0,
            Fleece = 0,
            Haze = 0x28508C,
            Glow = Aurora,
        };
        // Far snow gets large, coarse relief and near snow a fine ripple.
        var snowfield = Grounds.Alpine(110, 20, _ => 0xE4ECFA) with { Relief = p => p.Z > 300 ? 14 * Rough(p * 0.035f, 5) : 0.6f * Rough(p * 0.8f, 3) };
        w.Land(6, 3000, snowfield, Height);
        w.Level(0, Substances.Water(0x0A2C50, 1.2f, 0.05f) with { Mirror = 0.5f });

        (float X, float Z, int Colour, int Floors)[] cabins =
            [(-12, 34, 0xD03422, 1), (13, 43, 0xE8A828, 2), (-12, 56, 0x2C88A8, 2), (21, 62, 0xD03422, 1),
                (-6, 84, 0xE8A828, 1), (10, 84, 0xD03422, 2), (-28, 80, 0xD03422, 2), (36, 80, 0x3C9068, 1)];
        foreach (var (x, z, colour, floors) in cabins)
        {
            // Cabins left and right of the middle turn opposite ways, and everything up to the end
            // of the pass is placed relative to the cabin.
            using var plot = w.At(w.On(x, z) + Up(0.2f), x < 0 ? -28 : 30);
            w.Put((House.Boarded(colour) with { Floors = floors, Lit = 1, Snowy = true }).Build(), Origin);
            Outdoors.Lamppost(w, V(x < 0 ? -2.6f : 2.6f, -0.6f, -6), 26);
            Outdoors.FairyLights(w, V(-3.3f, floors * 2.8f, -3.6f), V(3.3f, floors * 2.8f, -3.6f), 0.4f, 0.06f);
            Outdoors.Railing(w, V(-5.5f, -0.5f, -4), V(-3, -0.5f, -5.5f), 1.1f, 0.4f, 0.1f, Substances.Timber);
        }

        w.Put(Landmarks.ClockTower(Substances.Planks(0.3f, true, 0xF4F0E6), Substances.Tiles(0xB84030), glow: 1.6f),
            w.On(2, 112), 0.8f, -20);
        w.Light(w.On(3, 102) + Up(6), 0xFFB868, 90);
        w.Put(Landmarks.Footbridge(13, Substances.Paint(0xB84028)), V(River(56), 0.6f, 56));
        w.Light(V(River(56), 4, 52), 0xFFB868, 24);

        // The clearing's centre lies 7 nearer the viewer than the cabin, which keeps its front in
        // sight. For the cabin at z = 43 a tree straight in front must be below z = 24, yet one
        // behind may stand just past 48.
        bool Free(Vector3 p) => p.Y is > 0.8f and < 90 && cabins.All(c => Hypot(c.X - p.X, c.Z - 7 - p.Z) > 12);
        Trees.Wood(w, w.Scatter(150, 45, 120).Where(Free), () => Trees.Fir(true), Trees.Firs, 0.9f);
        Trees.Wood(w, w.Scatter(5000, 120, 800).Where(p => Free(p) && Wobble(p.X * 0.02f, p.Z * 0.02f) > 0.45f), () =>
            Trees.Fir(true), Trees.Firs);
        Trees.Wood(w, [w.On(12, 22), w.On(-8.5f, 16), w.On(-11.5f, 21), w.On(14.5f, 28)], () => Trees.Fir(true), Trees.Firs, 0.42f);
        Trees.Wood(w, [w.On(7.8f, 15.5f), w.On(9, 16.6f), w.On(-8.2f, 19)], () => Trees.Fir(true), Trees.Firs, 0.13f);
        AddSnowman(w, w.On(5.8f, 21));
        Fairground.Sledge(w, w.On(4.3f, 17) + Up(0.12f));
        Creatures.Crowd(w, [w.On(4.3f, 20.3f), w.On(7.2f, 22.5f), w.On(8, 24), w.On(3.6f, 25), w.On(6.5f, 31), w.On(-9.4f, 30),
            w.On(-8.8f, 30.6f), w.On(-5, 44)]);
        w.Light(w.On(5, 18.5f) + Up(3), 0xFFD0A0, 9);
        Outdoors.Lamppost(w, w.On(7.6f, 18.5f), 15);
        var boulder = Grounds.Boulder(0x4A5060, 0x8890A0);
        foreach (var place in w.Scatter(1100, 12, 70).Where(p => p.Y is > -0.3f and < 0.35f))
        {
            // Drawn once and used for both stone and snow, so the cap fits: at 0.5 it sits 0.325
            // up and is scaled to match.
            var size = Rand(0.3f, 0.7f);
            w.Put(boulder, place, size, Rand(0, 360));
            w.Lump(place + Up(size * 0.65f), V(0.85f, 0.42f, 0.8f) * size, Substances.Snow, 0.3f, 14);
        }
    }

    private static float River(float z) => 3 * Sin(z * 0.085f + 2.6f);

    private static float Height(float x, float z) =>
        Ramp(2, 7.5f, Abs(x - River(z)) + Ramp(70, 100, z) * 9) * (1.8f + 1.3f * Rough(x * 0.2f, z * 0.2f)) - 1.1f
        + Ramp(60, 500, z) * 45 * Rough(x * 0.006f, z * 0.006f) + Grounds.Range(x, z, 500, 1700, 420, 5.1f);

    /// <summary>
    /// Sums the light of three curtains, so that they brighten where they cross.
    /// </summary>
    private static Pigment Aurora(float bearing, float height)
    {
        Pigment light = 0;
        for (var band = 0; band < 3; band++)
        {
            // Height over the curtain's wavy lower edge. The last term tilts band 0 one way, band
            // 2 the other and leaves band 1 level.
            var above = height - (0.16f + band * 0.085f + 0.05f * Sin(bearing * (6 + band) + band * 2.2f) + bearing * 0.1f * (1 - band));
            // Bearing shrinks with height in the lookup, so a ray spreads outward as it rises: one
            // at 0.2 on the horizon is near 0.31 at height 0.5.
            var rays = Rough((bearing - bearing * height * 0.7f) * 42, band * 9 + height * 2, 3);
            // The lower edge is sharp and the light fades upward, over 0.112 where rays is 1 but
            // only 0.021 where it is 0.3, which makes tall shafts. Max stops the fade from growing
            // above 1 below the edge.
            var strength = Ramp(-0.012f, 0.012f, above) * MathF.Exp(-Max(0, above) / (0.012f + 0.1f * rays * rays))
                * (0.3f + Wobble(bearing * 5, band * 3));
            light += Gradient(above * 8, 0x50FFA0, 0x18D8B0, 0xB050F0, 0xF040C0) * (strength * 0.85f);
        }

        return light;
    }

    private static void AddSnowman(World w, Vector3 foot)
    {
        using var frame = w.At(foot, 35);
        // The balls overlap, and the lowest sinks 0.18 into the snow. The scarf at 1.49 lies in
        // the overlap of body and head, from 1.43 to 1.57.
        foreach (var (y, radius) in new[] { (0.4f, 0.58f), (1.15f, 0.42f), (1.72f, 0.29f) })
        {
            w.Ball(Up(y), radius, Substances.Snow, 20);
        }

        w.Ring(Up(1.49f), 0.24f, 0.07f, 0xE02828);
        w.Drum(Up(1.93f), 0.33f, 0.03f, Substances.Iron);
        w.Drum(Up(1.93f), 0.2f, 0.33f, Substances.Iron);
        w.Rod(V(0, 1.72f, -0.25f), V(0, 1.7f, -0.58f), 0.05f, 0xFF7A18, 0);
        // Eyes and buttons lie on the surface of their balls: an eye is about 0.29 from the head's
        // centre. Move or resize a ball and these must follow.
        foreach (var coal in new[] { V(-0.1f, 1.81f, -0.26f), V(0.1f, 1.81f, -0.26f), V(0, 1.25f, -0.41f), V(0, 1.05f, -0.41f) })
        {
            w.Ball(coal, 0.04f, Substances.Iron);
        }

        foreach (var side in BothSides)
        {
            // Arms start at the middle ball's centre, so their inner ends stay hidden.
            w.Rod(Up(1.15f), V(side * 0.95f, 1.6f, 0), 0.025f, Substances.Timber);
        }
    }
}
