using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>Shapes and colours of open land.</summary>
internal static class Grounds
{
    public static Substance Lawn { get; } = Substances.Patterned(s => Grass(s.P));

    public static Pigment Grass(Vector3 p) =>
        Gradient(Rough(p.X * 0.05f, p.Z * 0.05f, 5) * 1.6f - 0.3f, 0x3F7428, 0x74A232, 0xB2BE48)
            * (0.7f + 0.6f * Rough(p.X * 1.7f, p.Z * 1.7f, 4));

    public static Pigment Sand(Vector3 p) =>
        Blend(0xCFA468, 0xF2DAA8, Rough(p.X * 0.6f, p.Z * 0.6f) + 0.25f * Sin(p.Z * 13 + 11 * Wobble(p.X, p.Z)))
            * (0.8f + 0.3f * Wobble(p.X * 40, p.Z * 40));

    /// <summary>A range of peaks that begins at one distance and has its full height at another.</summary>
    public static float Range(float x, float z, float from, float to, float height, float seed = 0)
    {
        var rise = Ramp(from, to, z);
        return rise > 0 ? rise * height * (0.12f + Crests(x / height / 1.15f + seed, z / height / 1.15f + seed * 3, 8)) : 0;
    }

    /// <summary>Meadow below, bare rock above the tree line, and snow wherever it can lie above the snow line.</summary>
    public static Substance Alpine(float treeLine, float snowLine, Func<Vector3, Pigment>? meadow = null) => new()
    {
        Pattern = s =>
        {
            var level = s.P.Y + (Rough(s.P * 0.022f, 4) - 0.5f) * treeLine * 1.2f;
            var rock = Gradient(Rough(s.P * V(0.04f, 0.03f, 0.04f), 6) * 2.2f - 0.6f, 0x343848, 0x62606C, 0x968878);
            var land = Blend((meadow ?? Grass)(s.P), rock, Ramp(treeLine * 0.8f, treeLine * 1.15f, level + (1 - s.Normal.Y) * treeLine));
            return Blend(land, 0xE6ECF8, Ramp(snowLine, snowLine + 15, level) * Ramp(0.52f, 0.56f,
                (Rough(s.P * 0.13f) - 0.5f) * 0.35f + s.Normal.Y + (level - snowLine) * 0.0003f));
        },
        Relief = p => p.Y > treeLine * 0.7f ? 26 * Crests((p.X + p.Z * 0.4f) * 0.02f, p.Y * 0.011f + p.Z * 0.004f, 5) : 0,
    };

    /// <summary>Farmland seen from afar: fields of many crops, with furrows and hedges.</summary>
    public static Pigment Fields(Vector3 p, float size, Pigment[] crops)
    {
        var (_, border, id) = Cell(p.X / size, p.Z / size);
        var furrows = Sin((p.X * Cos(id * 40) + p.Z * Sin(id * 40)) * 75 / size);
        var crop = Cycle(crops, id * 97) * (0.72f + 0.2f * furrows + 0.45f * Rough(p.X * 6 / size, p.Z * 6 / size));
        return Blend(0x35602A, crop, Ramp(0.02f, 0.05f, border));
    }

    public static Model Boulder(Pigment dark, Pigment light)
    {
        var m = new Model();
        m.Lump(Up(0.2f), V(1, 0.7f, 0.85f), Substances.Rock(dark, light, 1.3f), 0.85f, 40);
        return m;
    }
}
