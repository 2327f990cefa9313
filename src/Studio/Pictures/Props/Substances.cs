/*
 * Makes the descriptions of surfaces that models are built with. Plain ones are fixed values,
 * created once and shared; the rest are made anew by each call from colours and measures. A
 * patterned one holds a function that is asked for the colour at a spot, from its surface
 * coordinates U and V or its place P. The patterns of boards, bricks and tiles share one scheme:
 * the whole part of a scaled coordinate names the piece, and its fraction tells where in the piece
 * the spot lies.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>The stuffs that most worlds share.</summary>
internal static class Substances
{
    /// <summary>
    /// One array serves all callers, so writing to an element would recolour the things made after
    /// it.
    /// </summary>
    public static Pigment[] Brights { get; } = [0xE5383B, 0xFF8A24, 0xFFCB2E, 0x4FB548, 0x1FB5B8, 0x2F7DE0, 0x9357D1, 0xF2629E];

    public static Pigment[] Pastels { get; } = [0xF79AB4, 0xFBD96B, 0x9EDDB0, 0x86C8EE, 0xC0A2EA, 0xFBB07E];

    public static Substance White { get; } = Paint(0xF4F0E6);

    public static Substance Iron { get; } = Paint(0x30363E);

    public static Substance Gold { get; } = new() { Colour = 0xE8AE3A, Gloss = 0.8f };

    public static Substance Timber { get; } = Wood(0x8A5E3A);

    /// <summary>
    /// Height is added to the second coordinate so that the bumps also vary up a steep face.
    /// </summary>
    public static Substance Snow { get; } = new() { Colour = 0xEEF3FC, Relief = p => 0.12f * Rough(p.X * 2.2f, p.Z * 2.2f + p.Y) };

    /// <summary>Takes the tint of its model as it is.</summary>
    public static Substance Dyed { get; } = new() { Tinted = true, Gloss = 0.4f };

    public static Substance Glass { get; } = new() { Colour = 0xDDF4F4, Clear = 60, Mirror = 0.07f, Gloss = 1 };

    public static Substance Paint(Pigment colour, float gloss = 0.45f) => new() { Colour = colour, Gloss = gloss };

    public static Substance Glowing(Pigment colour, float glow = 3) => new() { Colour = colour, Glow = glow };

    public static Substance Leaf(Pigment colour) => new() { Colour = colour, Thin = 0.55f, Gloss = 0.25f };

    /// <summary>
    /// The colour is a grey, not a hue, because the hue comes from the tint of the model.
    /// </summary>
    public static Substance Petal(float shade = 1) => new() { Colour = new Pigment(new Vector3(shade)), Tinted = true, Thin = 0.6f };

    public static Substance Patterned(Func<Spot, Pigment> pattern, float gloss = 0) => new() { Pattern = pattern, Gloss = gloss };

    public static Substance Cloth(Func<Spot, Pigment> pattern) => new() { Pattern = pattern, Thin = 0.55f };

    /// <summary>Stripes across the first direction of a surface, so many to its unit.</summary>
    public static Substance Stripes(float count, params Pigment[] colours) => Cloth(s => Cycle(colours, s.U * count));

    /// <summary>
    /// Noise below 0.3 gives pure a and above 0.7 pure b, so there are clear patches with soft
    /// edges.
    /// </summary>
    public static Substance Mottled(Pigment a, Pigment b, float fineness, float gloss = 0) =>
        Patterned(s => Blend(a, b, Ramp(0.3f, 0.7f, Rough(s.P * fineness))), gloss);

    public static Substance Plaster(Pigment colour) => Patterned(s =>
        colour * (0.6f + 0.44f * Rough(s.P * V(0.9f, 0.4f, 0.9f)) + 0.24f * Wobble(s.P * 7)));

    /// <summary>
    /// The noise runs 5.6 times slower along Y than across it, which draws it out into upright
    /// grain.
    /// </summary>
    public static Substance Wood(Pigment colour, float fineness = 1) =>
        Patterned(s => colour * (0.55f + 0.9f * Rough(s.P * V(14, 2.5f, 14) * fineness, 2)));

    /// <summary>Boards with grain and dark joints, painted in turn with the colours given.</summary>
    public static Substance Planks(float width, bool upright, params Pigment[] colours) => Patterned(s =>
    {
        // Boards are counted across: with a width of 0.4, a coordinate of 1 gives 2.5, the middle
        // of board 2.
        var (across, along) = upright ? (s.U / width, s.V / width) : (s.V / width, s.U / width);
        // The board's number shifts the noise, so that the grain does not run on from one board
        // into the next.
        var grain = Rough(across * 11 + Wobble(along * 0.5f, across * 2) * 3, along * 0.45f + Floor(across) * 9, 3);
        // The joint is the start of each board: a quarter of the brightness up to 2 % of its
        // width, full from 8 % on.
        return Cycle(colours, across)
            * ((0.55f + 0.24f * Hash(Floor(across)) + 0.6f * grain) * Mix(0.25f, 1, Ramp(0.02f, 0.08f, Fract(across))));
    }, 0.2f);

    public static Substance Bricks(Pigment colour, float length = 0.36f) => Patterned(s =>
    {
        var row = s.V / length * 2.3f;
        // Each row is shifted by half a brick against the one below, which makes the bond.
        var column = s.U / length + Floor(row) * 0.5f;
        var brick = colour * (0.5f + 0.55f * Hash(Floor(column), Floor(row)) + 0.45f * Wobble(s.P * 0.8f));
        // A brick of 0.36 is about 0.157 high, so 14 % of the height and 6 % of the length both
        // give joints about 0.022 wide.
        return Fract(row) < 0.14f || Fract(column) < 0.06f ? Blend(colour, 0xCFC2B0, 0.3f) : brick;
    });

    public static Substance Tiles(Pigment colour, float size = 0.36f) => Patterned(s =>
    {
        float column = s.U / size, row = s.V / size / 1.25f;
        // The fourth power keeps strong discolouring rare: a hash of 0.5 gives only 0.06.
        var tile = Blend(colour, colour * 0.7f + (Pigment)0x8A7450 * 0.7f, Pow(Hash(Floor(column), Floor(row), 2), 4));
        // The sine rounds the tile from side to side, and the ramp darkens the last 40 % of its
        // length towards the next row.
        var shape = (0.5f + 0.6f * Sin(Fract(column) * Pi)) * Mix(1.1f, 0.45f, Ramp(0.6f, 1, Fract(row)));
        return tile * (shape * (0.6f + 0.5f * Hash(Floor(column), Floor(row)) + 0.5f * Wobble(s.P * 0.7f)));
    }, 0.25f);

    /// <summary>Irregular stones with dark joints, in walls or underfoot.</summary>
    public static Substance Stones(Pigment a, Pigment b, float size) => Patterned(s =>
    {
        // Level faces are divided by X and Z. Upright ones mix X and Z into one coordinate, so
        // that walls along either axis show stones, 1.5 times as wide as high.
        var (middle, border, id) = Abs(s.Normal.Y) > 0.7f
            ? Cell(s.P.X / size, s.P.Z / size)
            : Cell((s.P.X + s.P.Z * 0.83f) / size / 1.5f, s.P.Y / size);
        return Blend(a, b, id) * (Mix(0.25f, 1, Ramp(0.02f, 0.17f, border)) * (0.95f - 0.35f * middle + 0.4f * Wobble(s.P * (5 / size))));
    }, 0.25f);

    public static Substance Rock(Pigment a, Pigment b, float fineness = 1) => new()
    {
        Pattern = s =>
        {
            var p = s.P * fineness;
            var warp = Rough(p * V(1, 2.5f, 1), 5);
            var (_, crack, block) = Cell((p.X + p.Z * 0.6f) * 0.9f + warp, (p.Y + p.Z * 0.3f) * 1.5f + warp);
            // The same noise bends the cells, mixes the colours and hides cracks: at a warp of 0.6
            // the crack gains 0.1, which is past the ramp's end at 0.07, so nothing is darkened.
            return Blend(a, b, Ramp(0.25f, 0.75f, warp) * 0.65f + block * 0.35f)
                * Mix(0.45f, 1, Ramp(0, 0.07f, crack + Max(0, warp - 0.5f)));
        },
        Relief = p => 0.3f / fineness * Rough(p * 1.8f * fineness, 5),
    };

    /// <summary>
    /// Adding half a wave in every other row swaps the bright and dark strands, as if they passed
    /// over and under.
    /// </summary>
    public static Substance Wicker(Pigment colour, float around, float rows) =>
        Patterned(s => colour
            * (0.25f + 0.9f * Abs(Sin(s.V * rows * Pi)) * (0.65f + 0.35f * Sin(s.U * around * Tau + Floor(s.V * rows) * Pi))));

    /// <summary>Water with ripples of a given length; the steeper they are, the more they break the reflections.</summary>
    public static Substance Water(Pigment colour, float ripple = 1, float steepness = 0.08f, float clear = 0) => new()
    {
        Pattern = s => colour * (0.45f + 1.1f * Rough(s.P.X * 0.35f / ripple, s.P.Z * 0.9f / ripple, 3)),
        Relief = p => steepness * ripple * Rough(p.X * 0.6f / ripple, p.Z * 1.3f / ripple, 3),
        Mirror = clear > 0 ? 0.08f : 0.25f,
        Gloss = 1,
        Clear = clear,
    };

    /// <summary>The bright net that waves throw on what lies below them.</summary>
    public static float Caustics(float x, float z)
    {
        var cell = Cell(x + Wobble(x * 1.3f, z * 1.3f) * 0.9f, z + Wobble(x * 1.3f, z * 1.3f, 4) * 0.9f);
        // Light gathers at the borders of the cells: 2 on a border, about 1.15 at a distance of
        // 0.1 and 0.7 at a third.
        return 0.7f + 1.3f * Pow(1 - cell.Border * 3, 3);
    }
}
