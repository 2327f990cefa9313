/*
 * Paints a stream garden below a distant snowy cone. Height shapes a bed that dips under the water
 * at 0, and the filters on p.Y then sort the planting: azaleas on higher ground, boulders, grass
 * and irises at the waterline, cherries above 0.4. Bridge, pagoda and swan are placed to suit that
 * land, so a change to Height affects them too. AddStoneLantern builds its parts in a frame of its
 * own.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>A red bridge and a pagoda among flowering cherries, under a snow-capped cone.</summary>
internal sealed class CherryBlossom() : WorldPainting("gardens_3", "Cherry blossom time")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 2.8f, 0), V(0, 4.6f, 30), 58);
        w.Weather = Weather.Day with
        {
            Sun = (-150, 40),
            CloudSeed = 61,
            SoftClouds = true,
            Cover = 0.33f,
            Visibility = 4000,
            Skylight = (Pigment)0xD8DCFF * 0.7f,
        };
        w.Land(3, 400, Grounds.Lawn, Height, 240);
        var pond = Substances.Water(0x18848C, 0.7f, 0.04f);
        w.Level(0, pond, 150);
        // Snow lies where height plus up to 420 of noise passes 680, so the snow line is ragged:
        // at height 500 the noise must exceed about 0.43. The noise varies much faster in U than
        // in V, which draws the patches out into streaks down the slope.
        var cone = Substances.Patterned(s =>
            s.P.Y + 420 * Rough(s.U * 170, s.V * 5) > 680 ? 0xF8F8FF : Blend(0x102050, 0x6078A8, Rough(s.U * 220, s.V * 12) * 2 - 0.5f));
        // The radius shrinks from about 1585 to 85 in a concave curve. Height stops growing at v =
        // 0.97, so the last rings close in level and flatten the summit. Sampling the noise on a
        // circle makes it agree at u = 0 and u = 1, leaving no step where the sheet meets itself.
        w.Sheet(300, 60, cone, (u, v) =>
            V(-120, -10, 2400) + Around(u,
                (1500 * Pow(1 - v, 1.5f) + 85) * (0.9f + 0.2f * Rough(Around(u, 9, v * 2))) * Ramp(1, 0.98f, v), 720 * Min(v, 0.97f)));

        w.Put(Landmarks.Footbridge(10, Substances.Paint(0xE0301C)), V(-0.8f, 0.35f, 21), 1, -8);
        w.Put(Landmarks.Pagoda(5), w.On(15, 64) + Up(1.5f), 1, 25);
        Pigment[] pinks = [0xFFB4D0, 0xFFC8DC, 0xFA98C0, 0xFFE0EA];
        Trees.Wood(w, [w.On(-9.6f, 17), w.On(13.5f, 22)], () => Trees.Broadleaf(0.065f, 1.2f, 0.6f, pointed: true), pinks[..2], 0.85f);
        // Multiplied by z, the test reads |x - 0.23z| > 3.5: a clear lane 7 wide towards the
        // pagoda, whose 15 / 64 is about 0.23. It needs z above 0, which holds as the scatter
        // starts at 30. Listing the pinks twice gives eight pinks to one green.
        Trees.Wood(w, w.Scatter(150, 30, 120).Where(p => p.Y > 0.4f && Abs(p.X / p.Z - 0.23f) > 3.5f / p.Z), () =>
            Trees.Broadleaf(0.14f, 1.15f), [.. pinks, .. pinks, 0x8DB63A], 0.62f);
        Trees.Wood(w, w.Scatter(500, 70, 130), () => Trees.Bush(), Trees.Greens, 2.2f);
        Trees.Wood(w, w.Scatter(500, 130, 300), () => Trees.Fir(), Trees.Firs);

        var (azalea, boulder, iris, blades) = (Trees.Bush(2.2f, 0.05f),
            Grounds.Boulder(0x58605C, 0xB0ACA0), Blooms.Daisies(5), Blooms.Grass(0.6f));
        foreach (var place in w.Scatter(150, 9, 40).Where(p => p.Y > 0.45f))
        {
            w.Plant(azalea, place, 0.7f, Pick<Pigment>([0xF03888, 0xFF6858, 0xC860D8, 0x88B838]));
        }

        foreach (var place in w.Scatter(2200, 6, 45).Where(p => p.Y is > -0.15f and < 0.25f))
        {
            w.Plant(Chance(0.35f) ? boulder : blades, place, Rand(0.25f, 0.6f), 0x68A838);
            if (Wobble(place.X, place.Z * 0.4f) > 0.55f)
            {
                w.Plant(iris, place, 1.4f, 0x7858F0);
            }
        }

        Blooms.Meadow(w, w.Scatter(7500, 5, 28).Where(p => p.Y > 0.02f), 0.08f, 0.55f);
        var petal = Substances.Leaf(0xFFC0D8);
        foreach (var place in w.Scatter(9000, 5, 30).Where(p => Rough(p.X * 0.6f, p.Z * 0.6f) > 0.52f))
        {
            // Max keeps petals over the stream bed afloat: ground at -0.7 gives 0.01, just above
            // the water, while ground at 0.5 gives 0.62.
            w.Fleck(place with { Y = Max(0.01f, place.Y + 0.12f) }, Up(1), 0.035f, petal);
        }

        for (var i = 0; i < 160; i++)
        {
            w.Fleck(w.InAir(Rand(), Rand(0, 0.7f), Rand(5, 13)), AnyDirection(), 0.03f, petal);
        }

        AddStoneLantern(w, w.On(3.9f, 10.2f));
        w.Put(Creatures.Swan(), w.OnLand(0.42f, 0.88f), 1, 15);
    }

    /// <summary>
    /// Goes from -0.7 in the bed to 0.7 on the banks, as the distance from a winding line near x =
    /// -0.8 goes from 2.2 to 5. Past z = 48 the added 5 lifts every point out of the bed, so the
    /// stream ends there. The last term raises the land by 5 more towards z = 200.
    /// </summary>
    private static float Height(float x, float z) =>
        Ramp(2.2f, 5, Abs(x + 0.8f + 0.8f * Sin(z * 0.3f)) + Ramp(38, 48, z) * 5) * 1.4f - 0.7f + Ramp(30, 200, z) * 5;

    private static void AddStoneLantern(World w, Vector3 foot)
    {
        using var frame = w.At(foot, 25);
        var stone = Substances.Mottled(0x788070, 0xC0BCB0, 9);
        // The profile starts at -0.2, so the foot is sunk and shows no gap on sloping ground.
        w.Turned(Origin, stone, [(0.36f, -0.2f), (0.3f, 0.12f), (0.13f, 0.25f), (0.13f, 0.8f), (0.36f, 1), (0, 1.02f)]);
        w.Box(Up(1), 0.42f, 0.4f, 0.42f, stone);
        // This box and the next cross inside the stone one. Each is 0.44 long against 0.42, so its
        // ends stand out 0.01 as lit windows on all four faces.
        w.Box(Up(1.08f), 0.44f, 0.24f, 0.22f, Substances.Glowing(0xFFC060, 1));
        w.Box(Up(1.08f), 0.22f, 0.24f, 0.44f, Substances.Glowing(0xFFC060, 1));
        w.Turned(Up(1.38f), stone, [(0, 0), (0.58f, 0.04f), (0.28f, 0.17f), (0.07f, 0.34f), (0.11f, 0.45f), (0, 0.58f)], 6, -0.12f);
    }
}
