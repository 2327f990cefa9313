/*
 * Sets houses and streamer poles in a flat valley between fields, woods and distant mountains.
 * Compose asks the ground for each position and hands it to AddHouse or AddPole. AddPole hangs
 * four streamers, each a fresh model from Carp of about unit length, scaled to size as it is
 * placed. AddHouse builds directly into the world inside a local frame, so its measures are
 * relative to the foot and turn it is given.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>Carp of cloth swim in the wind over a village and its fields.</summary>
internal sealed class CarpStreamers() : WorldPainting("japan_8", "Carp in the wind")
{
    protected override void Compose(World w)
    {
        w.Look(V(0, 7.5f, 0), V(0.5f, 9.6f, 30), 60);
        w.Weather = Weather.Day with { Sun = (-125, 42), CloudSeed = 40, SoftClouds = true, Cover = 0.34f, Skylight = (Pigment)0xD8E4FF * 0.75f, Visibility = 2600 };
        Pigment[] crops = [0x98C840, 0x70B038, 0xE8D060, 0x58A050, 0xB8D868];
        // Fields give way to mountain ground past Z 260, close to where the range begins at 250.
        // The first ramp keeps the valley level within 20 of X 4.
        w.Land(5, 2400, Substances.Patterned(s => s.P.Z > 260 ? Grounds.Alpine(190, 330).Pattern!(s) : Grounds.Fields(s.P, 13, crops)),
            (x, z) => Ramp(20, 160, Abs(x - 4)) * 22 * Rough(x * 0.015f, z * 0.015f) + Grounds.Range(x, z, 250, 1300, 330, 9.1f), 360);
        // The index from the list is handed on to choose the slate colour, so reordering the
        // houses recolours their roofs.
        foreach (var (index, (x, z, turn)) in new[]
        {
            (-8.5f, 24f, 18f), (-1.5f, 29, -8), (6.5f, 25, -22), (-15, 33, 30), (13, 34, -30), (2.5f, 40, 6), (-7, 43, 12), (11, 48, -14), (-18, 50, 24), (20, 45, -34),
        }.Index())
        {
            AddHouse(w, w.On(x, z), turn, index);
        }

        foreach (var (x, z, height, first, size) in new[] { (-6.2f, 15f, 13.5f, 0, 1f), (5.4f, 17.5f, 15, 3, 1), (13.5f, 30, 14.6f, 1, 1.1f), (-15.5f, 29, 14, 4, 1.05f) })
        {
            AddPole(w, w.On(x, z), height, first, size);
        }

        Trees.Wood(w, [w.On(-12, 17), w.On(11.5f, 19), w.On(-21, 40), w.On(24, 38)], () => Trees.Broadleaf(0.14f, 1.1f), [0xF8B0CC, 0xF890B8], 0.62f);
        Trees.Wood(w, w.Scatter(420, 60, 260).Where(p => Abs(p.X) > 20), () => Trees.Broadleaf(0.3f), Trees.Greens, 0.9f);
        Trees.Wood(w, w.Scatter(700, 120, 500).Where(p => p.Y > 6), () => Trees.Fir(), Trees.Firs, 1);
        Blooms.Meadow(w, w.Scatter(9000, 11, 48), 0.3f, 1.1f);
    }

    private static void AddPole(World w, Vector3 foot, float height, int first, float size)
    {
        w.Rod(foot, foot + Up(height), 0.1f, Substances.Wood(0xD8B078), 0.06f);
        w.Ball(foot + Up(height + 0.2f), 0.26f, Substances.Gold);
        foreach (var turn in Steps(8))
        {
            w.Blade(foot + Up(height - 0.3f), foot + Up(height - 0.3f) + Dial(turn, 0.62f, -0.1f), 0.2f, Substances.Paint(0xE83830));
        }

        Pigment[] colours = [0x28304C, 0xE0382C, 0x2C70C0, 0xF08828, 0x38986C, 0xE86898];
        // Lengths fall from 5 to 4.3, 3.6 and 2.9 before scaling, and each streamer hangs 1.95
        // times size below the last. Starting the colours at first gives each pole its own order:
        // 3 takes entries 3, 4, 5 and 0. The phase differs by 1.3 so that they do not wave in
        // step.
        for (var i = 0; i < 4; i++)
        {
            var length = (5 - i * 0.7f) * size;
            w.Put(Carp(Cycle(colours, first + i), i * 1.3f + first), foot + Up(height - 1.2f - i * 1.95f * size) + V(0.1f, 0, -0.1f), length, Rand(-12, 6), roll: Rand(-3, 4));
        }
    }

    /// <summary>A sleeve of cloth of length one, open at its mouth by the pole, that bellies and waves in the wind.</summary>
    private static Model Carp(Pigment colour, float phase)
    {
        var m = new Model();
        // Each sideways and upward term is multiplied by t, so the mouth stays fixed at the origin
        // by the pole and the sway grows towards the tail. Body, eyes and fins are all placed
        // along this curve and move with it.
        Vector3 Spine(float t) => V(t, 0.05f * t * Sin(t * 6 + phase) - 0.05f * t, 0.07f * t * Sin(t * 7 + phase));
        // Radius along the body: 0.1 at the mouth, about 0.135 at t 0.23, and 0.045 from 0.86 on.
        // Min stops the sine at zero so that it does not turn negative and pinch the rear.
        static float Girth(float t) => 0.1f + 0.035f * Sin(Pi * Min(1, t * 2.2f)) - 0.055f * Ramp(0.4f, 0.86f, t);
        var cloth = Substances.Cloth(s =>
        {
            // Divides the cloth into 17 rows of 12 scales, with alternate rows shifted by half a
            // scale, and measures the distance from each scale's centre.
            float along = s.V, row = along * 17, scale = Hypot(Fract(s.U * 12 + Floor(row) * 0.5f) - 0.5f, Fract(row) - 0.15f);
            // The first match wins, so the rim, head, yellow band and tail end override the
            // scales. A scale's pale outline is the ring between 0.42 and 0.56.
            return along < 0.05f ? 0xF8F4E8 : along < 0.17f ? colour * 0.85f : along < 0.2f ? 0xF8D048 : along > 0.84f ? colour * 0.9f : scale is > 0.42f and < 0.56f ? 0xF8F0E0 : colour;
        }) with
        { Thin = 0.35f };
        // The body covers the spine up to 0.86 while the pattern's V still runs from 0 to 1, so a
        // mark at V 0.5 sits at 0.43 of the length. The factors 1.25 and 0.8 make the tube taller
        // than wide.
        m.Sheet(28, 44, cloth, (u, t) => Spine(t * 0.86f) + V(0, Cos(u * Tau) * 1.25f, Sin(u * Tau) * 0.8f) * Girth(t * 0.86f));
        // The tail starts at 0.85, slightly inside the body, which leaves no gap. It spreads from
        // 0.14 to 0.4 in height.
        m.Sheet(12, 6, cloth with { Pattern = s => Fract(s.U * 7) < 0.2f ? 0xF8F0E0 : colour }, (u, v) => Spine(0.85f + v * 0.15f) + Up((u - 0.5f) * (0.14f + 0.26f * v)));
        var fin = Substances.Cloth(s => Fract(s.U * 5) < 0.2f ? colour * 0.7f : colour);
        foreach (var side in BothSides)
        {
            m.Ball(Spine(0.11f) + V(0, 0.035f, side * 0.085f), 0.036f, 0xFCFCF8, 14);
            // The pupil reaches 0.128 sideways against 0.121 for the white, so it stands just
            // clear of it.
            m.Ball(Spine(0.11f) + V(-0.004f, 0.035f, side * 0.106f), 0.022f, 0x14141C, 12);
            m.Sheet(8, 3, fin, (u, v) => Spine(0.3f + 0.1f * u + 0.08f * v) + V(0, -1.15f * Girth(0.35f) - 0.07f * v, side * (0.03f + 0.05f * v)));
        }

        // The fin's base sits at 1.2 times the girth, just inside the body's 1.25, so no gap shows
        // as the cloth waves. Mix keeps the sine above zero, which leaves the fin some height at
        // both ends.
        m.Sheet(12, 3, fin, (u, v) => Spine(0.24f + 0.24f * u + 0.05f * v) + Up(1.2f * Girth(0.24f + 0.24f * u) + 0.09f * v * Pow(Sin(Pi * Mix(0.12f, 0.9f, u)), 0.6f)));
        return m;
    }

    private static void AddHouse(World w, Vector3 foot, float turn, int index)
    {
        using var frame = w.At(foot, turn);
        var (walls, beam) = (Substances.Plaster(0xF4E8D0), Substances.Wood(0x5A3C28));
        var slate = Cycle<Pigment>([0x485C78, 0x3C4C64, 0x5C6478], index);
        var rows = Substances.Tiles(slate, 0.34f).Pattern!;
        // A sheet's U and V run from 0 to 1 over the whole roof, so they are stretched to 7.5 and
        // 4.2 to repeat the tiles. Blending 45 percent towards a darker slate softens the rows.
        var tiles = Substances.Patterned(s => Blend(rows(s with { U = s.U * 7.5f, V = s.V * 4.2f }), slate * 0.8f, 0.45f), 0.25f);
        w.Box(V(0, -1, 0), 6.4f, 4.1f, 4.6f, walls);
        foreach (var x in Every(1.55f, -3.1f, 3.2f))
        {
            w.Box(V(x, -0.5f, -2.32f), 0.16f, 3.6f, 0.1f, beam);
        }

        w.Box(V(0, 2.2f, -2.33f), 6.4f, 0.15f, 0.1f, beam);
        foreach (var side in BothSides)
        {
            foreach (var z in Every(1.5f, -2.25f, 2.3f))
            {
                w.Box(V(side * 3.22f, -1, z), 0.08f, 4.1f, 0.15f, beam);
            }

            // Closes the triangle under the roof with five corners, from the wall top at 3 to the
            // peak at 5. The beams after it sit slightly further out, so they show against the
            // plaster.
            w.Flat(walls, V(side * 3.12f, 3, -2.3f), V(side * 3.12f, 3, 2.3f), V(side * 3.12f, 3.3f, 2.3f), V(side * 3.12f, 5, 0), V(side * 3.12f, 3.3f, -2.3f));
            w.Box(V(side * 3.16f, 3.05f, 0), 0.1f, 1.8f, 0.15f, beam);
            w.Box(V(side * 3.16f, 3.05f, 0), 0.1f, 0.15f, 4.5f, beam);
            w.Box(V(side * 3.22f, 2.2f, 0), 0.08f, 0.15f, 4.5f, beam);
            w.Box(V(side * 3.22f, 0.75f, 0), 0.08f, 0.12f, 4.5f, beam);
            w.Box(V(side * 3.2f, 0.87f, 0), 0.08f, 1.33f, 1.4f, 0xFCF4DC);
            foreach (var z in Every(0.28f, -0.56f, 0.6f))
            {
                w.Box(V(side * 3.25f, 0.87f, z), 0.05f, 1.33f, 0.04f, beam);
            }
        }

        w.Box(V(-0.8f, 0, -2.34f), 2.9f, 2.1f, 0.08f, 0xFCF4DC);
        foreach (var x in Every(0.36f, -2.2f, 0.7f))
        {
            w.Box(V(x, 0, -2.4f), 0.05f, 2.1f, 0.05f, beam);
        }

        w.Box(V(0, -0.1f, -2.9f), 6.8f, 0.18f, 1.1f, Substances.Planks(0.2f, false, 0xB08050));
        // Both halves climb from the eaves at v 0 to the same ridge at Z 0 and height 5.2. The
        // width narrows from 8 to 6.4, the length of the ridge rod below. The corner lift is 0.5
        // at the outer ends of the eaves and fades to zero in the middle and at the ridge.
        foreach (var side in BothSides)
        {
            // A roof that sweeps up a little at its eaves.
            w.Sheet(10, 10, tiles, (u, v) => V((u - 0.5f) * (8 - 1.6f * v), 3 + 2.2f * Pow(v, 1.3f) + 0.5f * Pow(Abs(2 * u - 1), 3) * (1 - v), side * 3.2f * (1 - v)));
        }

        w.Rod(V(-3.2f, 5.25f, 0), V(3.2f, 5.25f, 0), 0.2f, 0x3C4858);
    }
}
