/*
 * Sets up a shore that runs away from the eye, with land on the left and sea on the right.
 * Offshore defines the waterline, and Height, Surf, the sea's colour and the dune grass all follow
 * it. Compose lays sand and sea first, then places huts along a curve, beach things by picture
 * fraction and boats by world position. The Add methods mostly open a frame at a given foot and
 * build in local coordinates; AddHut relies on its caller's frame.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>A row of striped huts, parasols, a sandcastle and everything else a day by the sea needs.</summary>
internal sealed class BeachHuts() : WorldPainting("harbour_3", "A day at the beach")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 3.3f, 0), V(0, 1.3f, 16), 58);
        w.Weather = Weather.Day with { Sun = (128, 42), CloudSeed = 7, Sky = [0xB8E0F4, 0x58A8EC, 0x2C80DC, 0x2468C8] };
        // Sand darkens towards the water: the factor climbs from 0.6 at height 0.02 to 0.92 at
        // 0.14.
        var sand = new Substance
        {
            Pattern = s => Grounds.Sand(s.P) * Mix(0.6f, 0.92f, Ramp(0.02f, 0.14f, s.P.Y)),
            Relief = p => 0.1f * Rough(p.X * 3.5f, p.Z * 3.5f, 3),
        };
        w.Land(2, 400, sand, Height, 260);
        var sea = Substances.Water(0x0890C0, 1, 0.2f) with { Mirror = 0.04f };
        // Turquoise at the waterline turns into the plain water pattern over 4 units, with foam
        // laid on top. The lambda calls the pattern of the sea variable, not of the new copy, so
        // it does not call itself.
        w.Level(0, sea with { Pattern = s => Blend(Blend(0x70D8C8, sea.Pattern!(s), Offshore(s.P.X, s.P.Z) / 4), 0xFFFFFF, Surf(s.P)) });

        foreach (var t in Steps(13))
        {
            // The quadratic bends the row: x goes from -5.4 to 1.6 at the middle and then nearly
            // levels off, while z runs from 11.5 to about 52. Each hut's frame closes before the
            // next opens.
            using var plot = w.At(w.On(-5.4f + t * 21 - t * t * 14, 11.5f + t * 44), -48);
            // Since t is a multiple of 1/13, this is 3, 6, 9 and so on plus a half; the half keeps
            // rounding from slipping to the colour before.
            AddHut(w, Cycle(Substances.Brights, t * 39 + 0.5f));
        }

        foreach (var (x, y, colour) in new[] { (0.72f, 0.66f, 0xE5383B), (0.66f, 0.47f, 0xFFC020) })
        {
            var foot = w.OnLand(x, y);
            w.Put(Outdoors.Parasol(colour, 0xFFF6E6), foot, 1, roll: 8);
            AddDeckchair(w, foot + V(-0.9f, 0, -0.2f), Pick(Substances.Brights));
        }

        AddDeckchair(w, w.OnLand(0.47f, 0.66f), 0xF2629E);
        AddCastle(w, w.OnLand(0.44f, 0.88f));
        using (w.At(w.OnLand(0.16f, 0.85f) + Up(0.03f), 28))
        {
            w.Sheet(30, 20, Substances.Stripes(15, 0x2F7DE0, 0xFFFFFF, 0xF2629E, 0xFFFFFF), (u, v) =>
                V(u * 1.9f - 1, 0.05f * Wobble(u * 7, v * 4), v - 0.5f));
            w.Turned(V(0.4f, 0.05f, 0), Substances.Wicker(0xF0CC80, 30, 12), [(0.3f, 0), (0.15f, 0.03f), (0.13f, 0.14f), (0, 0.17f)]);
            w.Ring(V(0.4f, 0.11f, 0), 0.14f, 0.02f, 0xE5383B);
        }

        // Lifted by 0.27 with a radius of 0.28, the ball sinks slightly into the sand.
        using (w.At(w.OnLand(0.66f, 0.9f) + Up(0.27f), 0, -35, 25))
        {
            w.Ball(Origin, 0.28f,
                Substances.Stripes(6, 0xE5383B, 0xFFFFFF, 0x2F7DE0, 0xFFCB2E, 0xFFFFFF, 0x4FB548) with { Gloss = 0.8f, Thin = 0 }, 30);
        }

        w.Ring(w.OnLand(0.85f, 0.92f) + Up(0.12f), 0.4f, 0.14f, Substances.Patterned(s =>
            Fract(s.V * 5) < 0.5f ? 0xFF7A24 : 0xFFFFFF, 0.8f));
        AddCrab(w, w.OnLand(0.53f, 0.965f));
        AddCrab(w, w.OnLand(0.8f, 0.74f));
        AddBeachcombings(w);

        var marram = Blooms.Grass(0.9f);
        // Grass grows only more than 13 inland, where the dunes of Height have begun to rise.
        foreach (var place in w.Scatter(5000, 12, 110).Where(p => Offshore(p.X, p.Z) < -13))
        {
            w.Plant(marram, place, 1.3f, 0xA8B858);
        }

        w.Put(Boats.Sailing(0xFFC828, 0xE5383B), V(21, 0, 54), 0.9f, 30, 0xF4F0E6);
        w.Put(Boats.Rowing(3.2f, 1.2f), V(8, 0, 18), 1, 35, 0x2F7DE0);
        Creatures.Flock(w, 0.7f, 0.13f, 17, 5);
    }

    /// <summary>
    /// Signed distance from the waterline along X: positive over the sea, negative on land. At (0,
    /// 16) it is about -5, five units inland. The sine makes the shore wind.
    /// </summary>
    private static float Offshore(float x, float z) => x - 3.6f - z * 0.07f + 0.5f * Sin(z * 0.35f);

    /// <summary>
    /// The beach slopes by 0.08 per unit, levelling off at 0.3 from 3.75 inland and at -1 from 12.5
    /// out. Dunes of up to 7 times the noise rise between 12 and 24 inland.
    /// </summary>
    private static float Height(float x, float z)
    {
        var inland = -Offshore(x, z);
        return Math.Clamp(inland * 0.08f, -1, 0.3f) + Ramp(12, 24, inland) * 7 * Rough(x * 0.1f, z * 0.1f, 2);
    }

    /// <summary>
    /// Foam crests repeat every 2.6 units. Before the noise shifts them, the fraction wraps to 0 at
    /// 0.52 offshore, where foam is strongest, and then fades seaward until the next crest at 3.12.
    /// The last ramp weakens the surf to nothing at 30, and fine noise breaks it into flecks.
    /// </summary>
    private static float Surf(Vector3 p)
    {
        var offshore = Offshore(p.X, p.Z) + Rough(p.X * 0.7f, p.Z * 0.7f) * 1.6f;
        return Ramp(0.85f, 1.05f, Rough(p.X * 5, p.Z * 5) + 0.75f * Pow(1 - Fract(offshore / 2.6f - 0.2f), 2) * Ramp(30, 0, offshore));
    }

    private static void AddHut(World w, Pigment colour)
    {
        // Roughly three huts in ten pass the same colour twice and so come out plain instead of
        // striped.
        var boards = Substances.Planks(0.24f, true, colour, Chance(0.7f) ? 0xFAF4E6 : colour);
        w.Box(V(0, 0, -0.3f), 2.8f, 0.3f, 3.4f, Substances.Planks(0.15f, false, 0xC8A478));
        w.Box(Up(0.3f), 2.4f, 2.1f, 2.4f, boards);
        // Closes the gable above the front wall, whose top is 0.3 + 2.1 = 2.4; the front faces -Z.
        w.Flat(boards, V(-1.2f, 2.4f, -1.2f), V(1.2f, 2.4f, -1.2f), V(0, 3.3f, -1.2f));
        foreach (var side in BothSides)
        {
            w.Flat(Substances.Tiles(colour, 0.2f), V(side * 1.45f, 2.25f, -1.5f),
                V(side * 1.45f, 2.25f, 1.4f), V(0, 3.35f, 1.4f), V(0, 3.35f, -1.5f));
            w.Beam(V(side * 1.45f, 2.2f, -1.5f), V(0, 3.3f, -1.5f), 0.12f, Substances.White);
            // The railings stop at 0.6 on either side, leaving an opening 1.2 wide before the
            // door.
            Outdoors.Railing(w, V(side * 1.35f, 0.3f, -1.95f), V(side * 0.6f, 0.3f, -1.95f), 0.7f, 0.18f, 0.05f, Substances.White);
        }

        w.Box(V(0, 0.3f, -1.2f), 1.1f, 1.9f, 0.06f, Substances.White);
        // Shares its centre with the white panel but is 0.04 deeper, so it stands 0.02 proud;
        // being narrower, it leaves a white frame.
        w.Box(V(0, 0.35f, -1.2f), 0.92f, 1.76f, 0.1f, Substances.Planks(0.15f, true, colour * 0.8f));
        Outdoors.Bunting(w, V(-1.45f, 2.25f, -1.6f), V(1.45f, 2.25f, -1.6f), 0.22f, 0.2f);
        w.Egg(V(1.62f, 1, -1.2f), V(0.28f, 1.1f, 0.05f), Substances.Stripes(9, Pick(Substances.Brights), 0xFFFFFF));
        // Tilted so the round window faces forward, just before the door's face at -1.25. The
        // frame lasts to the end of the method, so hut parts added after it would be tilted too.
        using var porthole = w.At(V(0, 1.6f, -1.26f), tilt: -90);
        w.Drum(Origin, 0.2f, 0.02f, Substances.Paint(0x305878, 0.9f));
        w.Ring(Origin, 0.22f, 0.05f, Substances.White);
    }

    private static void AddDeckchair(World w, Vector3 foot, Pigment colour)
    {
        using var frame = w.At(foot, -30);
        var wood = Substances.Wood(0xD8A868);
        // The cloth hangs in a curve between the two end points and spans 0.3 to each side, just
        // inside the beams at 0.33.
        w.Sheet(1, 10, Substances.Stripes(7, colour, 0xFFFFFF), (u, v) =>
            Hanging(V(0, 0.35f, -0.55f), V(0, 1, 0.5f), 0.25f, v) + V(u * 0.6f - 0.3f, 0, 0));
        foreach (var x in new[] { -0.33f, 0.33f })
        {
            w.Beam(V(x, 0, -0.5f), V(x, 1.02f, 0.52f), 0.045f, wood);
            w.Beam(V(x, 0.37f, -0.57f), V(x, 0, 0.6f), 0.045f, wood);
            w.Beam(V(x, 0.75f, 0.25f), V(x, 0, 0.55f), 0.045f, wood);
        }
    }

    private static void AddCastle(World w, Vector3 foot)
    {
        using var frame = w.At(foot, 25);
        var sand = Substances.Mottled(0xB88C50, 0xDCB478, 30);
        w.Box(Origin, 0.9f, 0.3f, 0.9f, sand);
        Landmarks.Arch(w, V(0, 0, -0.455f), 0.18f, 0.22f, 0x584020);
        // An eighth of a turn at 0.64 gives about 0.45 on both axes, the corners of the 0.9 wide
        // base. The taller fifth tower stands in the middle.
        foreach (var (tower, height) in Steps(4).Select(turn => (Around(turn + 0.125f, 0.64f), 0.48f)).Append((Origin, 0.8f)))
        {
            w.Drum(tower, 0.2f, height, sand, 0.15f);
            foreach (var turn in Steps(7))
            {
                w.Box(tower + Around(turn, 0.125f, height), 0.055f, 0.06f, 0.055f, sand);
            }

            w.Rod(tower, tower + Up(height + 0.3f), 0.007f, Substances.Timber);
            w.Flat(Pick(Substances.Brights), tower + Up(height + 0.3f), tower + Up(height + 0.17f), tower + V(0.2f, height + 0.24f, 0));
        }

        // The profile climbs the outside and returns down the inside, which makes the bucket
        // hollow.
        w.Turned(V(-1.05f, 0, -0.5f), Substances.Paint(0xE5383B), [(0.12f, 0), (0.17f, 0.3f), (0.16f, 0.3f), (0.1f, 0.05f)]);
        // The handle joins opposite points of the rim, 1.05 ± 0.17; the negative sag arches it
        // upwards.
        w.Rope(V(-1.22f, 0.3f, -0.5f), V(-0.88f, 0.3f, -0.5f), -0.18f, 0.01f, 0xFFCB2E);
    }

    private static void AddCrab(World w, Vector3 foot)
    {
        // The lift of 0.08 matches the legs, which end 0.6 × 0.13 = 0.078 below the body, so the
        // feet touch the sand.
        using var frame = w.At(foot + Up(0.08f), Spread(25), scale: 0.13f);
        var shell = Substances.Paint(0xE84420, 0.7f);
        w.Egg(Origin, V(1, 0.42f, 0.72f), shell);
        foreach (var side in BothSides)
        {
            // Yields -0.2, 0.08, 0.36 and 0.64: four legs on each side.
            foreach (var z in Every(0.28f, -0.2f, 0.65f))
            {
                w.Bough(shell, 0.11f, 0.04f, V(side * 0.7f, 0, z * 0.6f), V(side * 1.4f, 0.2f, z), V(side * 1.8f, -0.6f, z * 1.4f));
            }

            w.Bough(shell, 0.13f, 0.13f, V(side * 0.7f, 0, -0.3f), V(side * 1.2f, 0.1f, -0.8f), V(side * 0.9f, 0.3f, -1.1f));
            w.Egg(V(side * 0.7f, 0.35f, -1.15f), V(0.42f, 0.26f, 0.22f), shell);
            w.Ball(V(side * 0.25f, 0.42f, -0.5f), 0.12f, Substances.Iron);
        }
    }

    private static void AddBeachcombings(World w)
    {
        Model star = new(), shell = new();
        foreach (var turn in Steps(5))
        {
            star.Rod(Up(0.01f), Around(turn, 0.15f), 0.04f, Substances.Dyed, 0.008f);
        }

        // A fan of 0.36 of a turn. Both sines vanish at the edges, so the shell bulges in the
        // middle and lies almost flat around the rim.
        shell.Sheet(28, 5, Substances.Stripes(14, 0xFFF0E0, 0xF0A890), (u, v) =>
            Around(u * 0.36f, v * 0.12f, 0.005f + 0.04f * Sin(v * Pi) * Sin(u * Pi)));
        var pebble = Grounds.Boulder(0x788088, 0xF0E8E0);
        // Drops places at or below the water level of 0.
        foreach (var place in w.Scatter(800, 4, 26).Where(p => p.Y > 0))
        {
            // One find in ten is a star; the rest split evenly, 45 percent each, between shells
            // and pebbles.
            var find = Chance(0.1f) ? star : Chance(0.5f) ? shell : pebble;
            w.Plant(find, place, find == pebble ? 0.045f : 1, Pick<Pigment>([0xF05828, 0xE83850, 0xFF9428]));
        }
    }
}
