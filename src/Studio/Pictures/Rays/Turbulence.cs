/*
 * Builds repeatable noise out of hashes of whole-number lattice points, with no stored state, so
 * equal inputs give equal pictures. Wobble blends the hashes around a point, and Rough and Crests
 * add up ever finer and fainter layers of Wobble. Cell instead uses the hashes to scatter one
 * point per lattice square and measures distances to them.
 */
using static Pexlor.Studio.Sketching;

namespace Pexlor.Studio;

/// <summary>Repeatable irregularity: hashes and noises between 0 and 1.</summary>
internal static class Turbulence
{
    public static float Hash(int x, int y = 0, int z = 0)
    {
        // The sums and products are meant to wrap around in 32 bits, so negative coordinates work
        // too.
        var h = (uint)x * 0x8DA6B343 + (uint)y * 0xD8163841 + (uint)z * 0xCB1AB31F + 0x51ED27;
        h = (h ^ (h >> 15)) * 0x2C1B3C6D;
        h = (h ^ (h >> 13)) * 0x297A2D39;
        // Keeps the top 24 bits, which a float holds exactly, so the result can be 0 but not 1.
        return (h >> 8) / 16777216f;
    }

    public static float Wobble(float x, float y, int layer = 0)
    {
        int i = Floor(x), j = Floor(y);
        float u = Ease(x - i), v = Ease(y - j);
        return Mix(Mix(Hash(i, j, layer), Hash(i + 1, j, layer), u), Mix(Hash(i, j + 1, layer), Hash(i + 1, j + 1, layer), u), v);
    }

    public static float Wobble(Vector3 p)
    {
        var k = Floor(p.Z);
        return Mix(Wobble(p.X, p.Y, k), Wobble(p.X, p.Y, k + 1), Ease(p.Z - k));
    }

    public static float Rough(float x, float y, int octaves = 4)
    {
        float sum = 0.5f, weight = 0.55f;
        for (var octave = 0; octave < octaves; octave++, weight *= 0.52f)
        {
            // Centred noise keeps the mean near 0.5; four octaves can stray to about -0.03 or
            // 1.03. The next step doubles the scale and turns the grid, so lattice lines don't
            // pile up.
            sum += weight * (Wobble(x, y) - 0.5f);
            (x, y) = (1.6f * x + 1.2f * y + 5.3f, 1.6f * y - 1.2f * x);
        }

        return sum;
    }

    public static float Rough(Vector3 p, int octaves = 3)
    {
        float sum = 0.5f, weight = 0.55f;
        for (var octave = 0; octave < octaves; octave++, weight *= 0.55f)
        {
            sum += weight * (Wobble(p) - 0.5f);
            p = V(1.6f * p.Y + 1.2f * p.Z, 2.1f * p.X + 3.7f, 1.6f * p.Z - 1.2f * p.Y);
        }

        return sum;
    }

    /// <summary>Sharp crests with smooth valleys between them, as in mountains.</summary>
    public static float Crests(float x, float y, int octaves = 7)
    {
        float sum = 0, weight = 0.55f, carry = 1;
        for (var octave = 0; octave < octaves; octave++, weight *= 0.5f)
        {
            var crest = 1 - Abs(2 * Wobble(x, y) - 1);
            sum += weight * crest * crest * carry;
            // Valleys pass on only 0.35 of the next octave, while crests of 0.65 or more pass on
            // all of it.
            carry = Min(1, 0.35f + crest);
            (x, y) = (1.65f * x + 1.25f * y + 9.1f, 1.65f * y - 1.25f * x);
        }

        return sum;
    }

    /// <summary>The irregular cell a point lies in: how far its middle and its border are, and its own hash.</summary>
    public static (float Middle, float Border, float Id) Cell(float x, float y)
    {
        float nearest = 9, second = 9, id = 0;
        int column = Floor(x), row = Floor(y);
        for (var j = row - 1; j <= row + 1; j++)
        {
            for (var i = column - 1; i <= column + 1; i++)
            {
                var hash = Hash(i, j, 1);
                var distance = Hypot(i + 0.1f + 0.8f * hash - x, j + 0.1f + 0.8f * Fract(hash * 251) - y);
                // Must run before nearest changes: distances 0.8, 0.5, 0.6 give second 9, 0.8,
                // 0.6, so Border is 0.1.
                second = Min(second, Max(distance, nearest));
                if (distance < nearest)
                {
                    (nearest, id) = (distance, Fract(hash * 4093));
                }
            }
        }

        return (nearest, second - nearest, id);
    }

    private static float Ease(float t) => t * t * (3 - 2 * t);
}
