using static System.MathF;

namespace Pexlor.Studio.Illustration;

/// <summary>Blends, angles and repeatable noise. Angles are degrees, clockwise from straight up.</summary>
internal static class Maths
{
    public static float Mix(float from, float to, float share) => from + (to - from) * share;

    public static float Fraction(float value) => value - Floor(value);

    /// <summary>Rises smoothly from 0 at <paramref name="from"/> to 1 at <paramref name="to"/>, whichever is larger.</summary>
    public static float Step(float from, float to, float value)
    {
        float share = Math.Clamp((value - from) / (to - from), 0, 1);
        return share * share * (3 - 2 * share);
    }

    public static Vector2 Heading(float degrees) => new(Sin(degrees * PI / 180), -Cos(degrees * PI / 180));

    public static float Degrees(Vector2 direction) => Atan2(direction.X, -direction.Y) * 180 / PI;

    /// <summary>A fixed number from 0 to 1 for every pair of whole numbers.</summary>
    public static float Hash(int x, int y)
    {
        uint bits = (uint)x * 0x9E3779B1 + (uint)y * 0x85EBCA77 + 0x165667B1;
        bits = (bits ^ (bits >> 15)) * 0x2C1B3C6D;
        bits = (bits ^ (bits >> 13)) * 0x297A2D39;
        return ((bits ^ (bits >> 16)) >> 8) / 16777216f;
    }

    /// <summary>Smooth noise from -1 to 1 with about one hill per unit.</summary>
    public static float Noise(float x, float y)
    {
        int column = (int)Floor(x);
        int row = (int)Floor(y);
        float across = Step(0, 1, x - column);
        float top = Mix(Hash(column, row), Hash(column + 1, row), across);
        float bottom = Mix(Hash(column, row + 1), Hash(column + 1, row + 1), across);
        return Mix(top, bottom, Step(0, 1, y - row)) * 2 - 1;
    }

    /// <summary>Noise with finer noise on top, each layer turned so that no grid shows.</summary>
    public static float Clouds(Vector2 p, int layers = 4)
    {
        float sum = 0;
        for (float weight = 0.6f; layers-- > 0; weight *= 0.55f)
        {
            p = new Vector2(0.8f * p.X + 0.6f * p.Y + 17, 0.8f * p.Y - 0.6f * p.X + 5);
            sum += weight * Noise(p.X, p.Y);
            p *= 2.03f;
        }

        return sum;
    }

    /// <summary>The irregular cell, about a unit wide, that a point lies in: its middle, its own number and the way to its nearest border.</summary>
    public static (Vector2 Middle, float Luck, float Border, Vector2 Outward) Cell(Vector2 p)
    {
        Span<Vector2> seeds = stackalloc Vector2[9];
        Vector2 middle = new(1e9f);
        for (int i = 0; i < 9; i++)
        {
            int column = (int)Floor(p.X) + i % 3 - 1;
            int row = (int)Floor(p.Y) + i / 3 - 1;
            seeds[i] = new Vector2(column + 0.15f + 0.7f * Hash(column, row), row + 0.15f + 0.7f * Hash(row + 71, column));
            if (Vector2.DistanceSquared(p, seeds[i]) < Vector2.DistanceSquared(p, middle))
            {
                middle = seeds[i];
            }
        }

        float border = 9;
        Vector2 outward = default;
        foreach (var seed in seeds)
        {
            if (seed == middle)
            {
                continue;
            }

            var direction = Vector2.Normalize(seed - middle);
            float distance = Vector2.Dot((seed + middle) / 2 - p, direction);
            if (distance < border)
            {
                (border, outward) = (distance, direction);
            }
        }

        return (middle, Hash((int)(middle.X * 97), (int)(middle.Y * 89)), border, outward);
    }
}
