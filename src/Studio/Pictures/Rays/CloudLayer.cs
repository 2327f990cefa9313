/*
 * Marches a ray through a curved shell of noise and returns the cloud light laid over the sky,
 * with the share of sky still showing in W. Over finds where the ray enters and leaves the shell,
 * then asks Density at each step and, for the shade, at three points towards the sun. Density
 * shapes broad heaps with Rough and breaks up their skin with Billow, which reads a repeating
 * table built once for the type.
 */
using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>Heaped clouds as a real volume, lit by the sun. Their base is one unit above the eye.</summary>
internal sealed class CloudLayer(Weather weather)
{
    private const int Size = 64;
    private const float Thickness = 1.1f;
    private const float PlanetRadius = 28;

    private static readonly float[] Billows = MakeBillows();

    private readonly Vector3 toSun = weather.ToSun;
    private readonly Vector3 drift = V(weather.CloudSeed * 17.3f, 0, weather.CloudSeed * 7.9f);

    /// <summary>The sky behind, with the clouds in that direction laid over it, and in W how much of it is left.</summary>
    public Vector4 Over(Vector3 behind, Vector3 direction, float jitter)
    {
        float start = DistanceTo(1, direction.Y), end = DistanceTo(1 + Thickness, direction.Y);
        var light = Vector3.Zero;
        var through = 1f;
        var step = 0.009f + start * 0.0022f;
        for (var distance = start + step * jitter; distance < end && through > 0.02f; distance += step)
        {
            var point = direction * distance;
            var density = Density(point);
            if (density <= 0)
            {
                // A negative density says how empty the place is. At -0.05 the product 0.35 floors
                // to 0 and the march goes on by single steps; from -1 down it skips seven more.
                distance += step * Floor(Min(-density * 7, 7));
                continue;
            }

            var depth = Saturate(Density(point + toSun * 0.035f)) * 0.9f
                + Saturate(Density(point + toSun * 0.14f)) + Saturate(Density(point + toSun * 0.34f)) * 1.1f;
            var sunlit = MathF.Exp(-depth * 1.7f) * 0.95f + 0.3f * Level(point);
            var colour = Mix(weather.CloudShade.Light, weather.CloudLit.Light * 1.25f, Saturate(sunlit));
            // The loss grows with the step's length, so the longer steps near the horizon don't
            // thin the clouds. Whatever is taken leaves through, so the weights of clouds and sky
            // add up to 1.
            var taken = through * (1 - MathF.Exp(-Ramp(0, 1, density) * step * 55));
            light += Mix(colour, behind, Ramp(2, 15, distance)) * taken;
            through -= taken;
        }

        return new Vector4(light + behind * through, through);
    }

    // A small planet bends the layer down to the horizon, so that low clouds keep a size worth looking at.
    private static float DistanceTo(float height, float rise) =>
        MathF.Sqrt(PlanetRadius * PlanetRadius * rise * rise + 2 * PlanetRadius * height + height * height) - PlanetRadius * rise;

    private static float Level(Vector3 point) => ((point + Up(PlanetRadius)).Length() - PlanetRadius - 1) / Thickness;

    private float Density(Vector3 point)
    {
        var level = Level(point);
        // Clouds right overhead would show nothing but their plain undersides.
        var overhead = Ramp(4.2f, 1.8f, Hypot(point.X, point.Z)) * 0.11f;
        // Shifts only the noise. Level and overhead come first because they need the place as the
        // eye sees it.
        point += drift;
        var heap = Rough(point.X * 1.1f, point.Z * 1.1f, 2) - 0.795f - overhead + weather.Cover * 0.42f
            - level * level * 0.3f - Ramp(0.08f, 0, level) * 0.3f;
        if (heap < -0.11f)
        {
            return (heap + 0.11f) * 5;
        }

        if (weather.SoftClouds)
        {
            heap -= 0.3f * Ramp(-0.01f, -0.11f, heap);
        }

        return Max(-0.05f, (heap + (Billow(point * 21) - 0.55f) * 0.36f + (Billow(point * 83) - 0.5f) * 0.15f) * 12);
    }

    private static float Billow(Vector3 p)
    {
        int x = Floor(p.X), y = Floor(p.Y), z = Floor(p.Z);
        float u = p.X - x, v = p.Y - y, w = p.Z - z;
        float Line(int j, int k)
        {
            // Size is a power of two, so the mask wraps negative numbers too: -1 becomes 63. X
            // runs fastest, as in MakeBillows.
            var row = ((k & (Size - 1)) * Size + (j & (Size - 1))) * Size;
            return Mix(Billows[row + (x & (Size - 1))], Billows[row + ((x + 1) & (Size - 1))], u);
        }

        return Mix(Mix(Line(y, z), Line(y + 1, z), v), Mix(Line(y, z + 1), Line(y + 1, z + 1), v), w);
    }

    private static float[] MakeBillows()
    {
        var billows = new float[Size * Size * Size];
        Parallel.For(0, billows.Length, i =>
        {
            var point = V(i % Size, i / Size % Size, i / Size / Size) / Size;
            billows[i] = 1.1f - 0.72f * ToNearestPuff(point, 8) - 0.36f * ToNearestPuff(point, 16);
        });
        return billows;
    }

    private static float ToNearestPuff(Vector3 point, int cells)
    {
        point *= cells;
        var nearest = 9f;
        for (var i = 0; i < 27; i++)
        {
            // Counts through the 27 cells around the point; i = 13 gives 0, 0, 0, its own cell.
            int x = Floor(point.X) + i % 3 - 1, y = Floor(point.Y) + i / 3 % 3 - 1, z = Floor(point.Z) + i / 9 - 1;
            // Only the hash sees the wrapped cell, so the table repeats without a seam. This needs
            // cells to be a power of two.
            var hash = Hash(x & (cells - 1), y & (cells - 1), z & (cells - 1));
            nearest = Min(nearest, Vector3.DistanceSquared(point, V(x + hash, y + Fract(hash * 127), z + Fract(hash * 8191))));
        }

        return MathF.Sqrt(nearest);
    }
}
