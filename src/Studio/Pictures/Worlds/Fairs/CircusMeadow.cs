/*
 * Paints a circus scene in one pass: Compose sets camera, weather and land, then adds tents,
 * stalls, wagons, crowd and plants. OnPath is the mask that ties them together, since the ground
 * blends to sand by it and the crowd, flowers and bushes are filtered by it, so reshaping the path
 * moves them too. AddHelterSkelter draws straight into the world, while Wagon returns a model that
 * Compose places three times with different tints.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>A big top, painted wagons and a helter-skelter on the village green, seen from the tree tops.</summary>
internal sealed class CircusMeadow() : WorldPainting("fairs_6", "The circus comes to town")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 15, 0), V(0, 3.5f, 42), 56);
        w.Weather = Weather.Day with
        {
            Sun = (-122, 36),
            CloudSeed = 44,
            Cover = 0.55f,
            Sunlight = (Pigment)0xFFE8C0 * 1.9f,
            Visibility = 2500,
        };
        Pigment[] crops = [0x78B038, 0xF0CC48, 0x4C9840, 0xB8C848];
        var ground = Substances.Patterned(s =>
            s.P.Z > 90 ? Grounds.Fields(s.P, 55, crops) : Blend(Grounds.Grass(s.P), Grounds.Sand(s.P), OnPath(s.P)));
        w.Land(10, 1500, ground, (x, z) => Ramp(90, 700, z) * 42 * Rough(x * 0.004f, z * 0.004f, 3), 200);

        var bigTop = V(1, 0, 54);
        w.Put(Fairground.Tent(0, 0xE02830, 0xFFF4E0), bigTop, 12);
        w.Put(Fairground.Tent(0, 0x2468D0, 0xFFD038), V(-20, 0, 56), 6.5f, -25);
        w.Put(Fairground.Tent(0, 0x18A898, 0xFFF4E0), V(24, 0, 62), 6, 25);
        w.Put(Fairground.Tent(0, 0x9357D1, 0xF8A8C8), V(-13.5f, 0, 38), 3.6f, -40);
        foreach (var pole in new[] { V(-10, 0, 31), V(10, 0, 30), V(-24, 0, 44), V(22, 0, 48) })
        {
            w.Rod(pole, pole + Up(6), 0.08f, Substances.White);
            w.Ball(pole + Up(6), 0.2f, Substances.Gold);
            Outdoors.Bunting(w, pole + Up(6), bigTop + Up(13.2f), 1.2f, 0.6f);
        }

        AddHelterSkelter(w, V(14, 0, 38));
        foreach (var (x, z, turn) in new[] { (-6.5f, 31, -45), (-5.6f, 36.5f, -50), (6.2f, 33, 50), (7, 38.5f, 45) })
        {
            // The frame closes at the end of each pass, so every stall starts from world
            // coordinates and not from the stall before it.
            using var pitch = w.At(V(x, 0, z), turn);
            Fairground.Stall(w, Pick(Substances.Brights), 0);
            Fairground.Balloons(w, V(1.7f, 1, -1.3f), 12);
        }

        w.Put(Wagon(), V(-9.5f, 0, 23.5f), 1, -18, 0xD82830);
        w.Put(Wagon(), V(9.5f, 0, 23), 1, 20, 0x1C88B8);
        w.Put(Wagon(), V(-16, 0, 30), 1, -35, 0x38A048);
        Creatures.Crowd(w, w.Scatter(300, 19, 42).Where(p => OnPath(p) > 0.9f));
        Fairground.Balloons(w, V(1.5f, 1, 22), 20);
        Blooms.Meadow(w, w.Scatter(7000, 16, 66).Where(p => OnPath(p) < 0.1f), 0.3f, 1.1f);
        Trees.Wood(w, w.Scatter(1500, 17, 30).Where(p => OnPath(p) is > 0.02f and < 0.5f), () => Trees.Bush(1.5f), Blooms.Potted, 0.6f);
        Trees.Wood(w, w.Scatter(70, 70, 100), () => Trees.Broadleaf(), Trees.Greens, 0.95f);
        // The divisor 55 matches the field size given to Grounds.Fields above; change both
        // together, or the trees no longer follow the field borders.
        Trees.Wood(w, w.Scatter(9000, 100, 900).Where(p => Cell(p.X / 55, p.Z / 55).Border < 0.04f), () =>
            Trees.Broadleaf(0.4f), Trees.Greens, 0.8f);
    }

    /// <summary>
    /// Takes the nearer of two lines: a winding path around x = sin(0.2z), and a ring of radius 12
    /// about (1, 54). That centre repeats bigTop, so move both together. At (13, 54) the ring
    /// distance is 12 - 12 = 0, which is on the path. The noise frays the edge.
    /// </summary>
    private static float OnPath(Vector3 p) =>
        Ramp(4, 3.2f, Min(Abs(p.X - Sin(p.Z * 0.2f)), Abs(Hypot(p.X - 1, p.Z - 54) - 12)) + Rough(p * 0.8f) - 0.5f);

    private static void AddHelterSkelter(World w, Vector3 foot)
    {
        using var frame = w.At(foot);
        w.Drum(Origin, 2.2f, 11, Substances.Stripes(16, 0xFFF4E0, 0x2F7DE0) with { Thin = 0 }, 1.2f);
        // The slide climbs 3.6 turns as v grows, from height 0.1 to 9.7, and its inner edge
        // narrows from 2.2 to 1.25 to follow the tapering drum. The u^4 term stays near zero until
        // the outer edge, where it raises a lip of 0.8, the part painted in two colours.
        w.Sheet(6, 140, Substances.Patterned(s => s.U > 0.66f ? Cycle<Pigment>([0xE02830, 0xFFCB2E], s.V * 60) : 0xD8A060), (u, v) =>
            Around(v * 3.6f, Mix(2.2f, 1.25f, v) + 1.1f * Sin(u * 1.7f), 0.1f + v * 9.6f + 0.8f * Pow(u, 4)));
        using var roof = w.At(Up(11.2f), scale: 2.3f);
        Fairground.TentRoof(w, 16, 0, 0xE02830, 0xFFCB2E);
    }

    private static Model Wagon()
    {
        var m = new Model();
        // White boards marked Tinted take their colour from the last argument of w.Put, so one
        // model serves wagons of any colour.
        m.Box(Up(0.8f), 4.4f, 2, 2, Substances.Planks(0.2f, true, 0xFFFFFF) with { Tinted = true });
        m.Sheet(10, 1, Substances.Stripes(10, 0xF0D090, 0xC89858), (u, v) =>
            V(v * 4.9f - 2.45f, 2.75f + 0.5f * Sin(u * Pi), u * 2.4f - 1.2f));
        m.Egg(Up(2.75f), V(2.25f, 0.36f, 0.95f), Substances.Dyed);
        foreach (var y in new[] { 0.8f, 1.45f, 2.6f })
        {
            m.Box(Up(y), 4.46f, 0.1f, 2.06f, Substances.Gold);
        }

        // The body is 2 deep, so its front is at z = -1; the gold arch and the pane stand 0.01 and
        // 0.02 before it to keep the surfaces from coinciding.
        foreach (var x in Every(1.35f, -1.35f, 1.35f))
        {
            Landmarks.Arch(m, V(x, 1.65f, -1.01f), 0.8f, 0.9f, Substances.Gold);
            Landmarks.Arch(m, V(x, 1.72f, -1.02f), 0.62f, 0.75f, Substances.Paint(0x305070, 0.9f));
        }

        foreach (var hub in BothSides.SelectMany(side => new[] { V(-1.4f, 0.65f, side * 1.12f), V(1.4f, 0.65f, side * 1.12f) }))
        {
            // Tilting by 90 stands the ring upright. Hub height 0.65 roughly equals the ring's 0.6
            // plus its 0.06 thickness, so the rim meets the ground.
            using var wheel = m.At(hub, tilt: 90);
            m.Ring(Origin, 0.6f, 0.06f, 0xFFCB2E);
            foreach (var turn in Steps(12))
            {
                m.Rod(Origin, Around(turn, 0.6f), 0.03f, 0xFFCB2E);
            }
        }

        return m;
    }
}
