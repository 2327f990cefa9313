using static Pexlor.Studio.Sketching;
using static Pexlor.Studio.Turbulence;

namespace Pexlor.Studio;

/// <summary>The sky of one picture. Clouds are dear, so the part in front of the eye is painted once and looked up.</summary>
internal sealed class SkyDome
{
    private const float HalfWidth = 0.8f;
    private const float Top = 0.8f;

    private readonly Weather weather;
    private readonly Vector3 toSun;
    private readonly float heading;
    private readonly CloudLayer clouds;
    private readonly int columns;
    private readonly int rows;
    private readonly Vector4[]?[] tiles;

    public SkyDome(Weather weather, Vector3 ahead, int pictureWidth)
    {
        this.weather = weather;
        toSun = weather.ToSun;
        heading = MathF.Atan2(ahead.X, ahead.Z);
        clouds = new CloudLayer(weather);
        columns = pictureWidth / 16 * 16;
        rows = columns / 2;
        tiles = new Vector4[]?[columns / 8 * (rows / 8)];
    }

    public static Vector3 Direction(float bearing, float height) => V(Sin(bearing) * Cos(height), Sin(height), Cos(bearing) * Cos(height));

    /// <summary>The sky without clouds or stars.</summary>
    public Vector3 Plain(Vector3 direction)
    {
        var nearSun = Max(0, Vector3.Dot(direction, toSun));
        return Gradient(Pow(direction.Y * 1.9f, 0.75f), weather.Sky).Light
            + weather.Sunlight.Light * (0.07f * Pow(nearSun, 14) + 0.25f * Pow(nearSun, 220) + 3 * Ramp(0.9995f, 0.9997f, nearSun));
    }

    public Vector3 Look(Vector3 direction)
    {
        float bearing = MathF.Atan2(direction.X, direction.Z), height = MathF.Asin(Saturate(direction.Y));
        float x = ((bearing - heading) / HalfWidth + 1) / 2 * columns, y = height / Top * rows;
        if (x < 0 || x >= columns - 1 || y >= rows - 1)
        {
            return WithFleece(Plain(direction), direction);
        }

        int i = (int)x, j = (int)y;
        Vector4 Row(int row) => Vector4.Lerp(Painted(i, row), Painted(i + 1, row), x - i);
        var painted = Vector4.Lerp(Row(j), Row(j + 1), y - j);
        var colour = painted.AsVector3();
        if (weather.Stars <= 0)
        {
            return colour;
        }

        var (middle, _, id) = Cell(bearing * 85, height * 85);
        var open = painted.W * Ramp(0.07f, 0.02f, Abs(colour.X - Plain(direction).X)) * Ramp(0.08f, 0.3f, height);
        return colour + V(1, 0.92f, 0.8f) * (weather.Stars * open * Pow(id, 5) * 2.5f * Bell(middle, 0.04f + 0.05f * Pow(id, 9)));
    }

    private Vector4 Painted(int column, int row)
    {
        // Two threads may paint the same tile; both get the same colours.
        var tile = tiles[row / 8 * (columns / 8) + column / 8] ??= PaintTile(column & ~7, row & ~7);
        return tile[row % 8 * 8 + column % 8];
    }

    private Vector4[] PaintTile(int left, int bottom)
    {
        var tile = new Vector4[64];
        for (var i = 0; i < tile.Length; i++)
        {
            int column = left + i % 8, row = bottom + i / 8;
            float bearing = heading + (2f * column / columns - 1) * HalfWidth, height = Top * row / rows;
            var direction = Direction(bearing, height);
            var open = WithFleece(Plain(direction) + (weather.Glow?.Invoke(bearing, height).Light ?? Vector3.Zero), direction);
            tile[i] = weather.Cover > 0 ? clouds.Over(open, direction, Hash(column, row)) : new Vector4(open, 1);
        }

        return tile;
    }

    private Vector3 WithFleece(Vector3 colour, Vector3 direction)
    {
        var at = direction / (Abs(direction.Y) + 0.22f) + new Vector3(weather.CloudSeed);
        var drifts = Rough(at.X * 1.6f + at.Z, at.Z * 3.1f, 3);
        var flecks = Rough(at.X * 13 + drifts * 5, at.Z * 19, 5);
        return Mix(colour, weather.CloudLit.Light, weather.Fleece * Ramp(0.42f, 0.78f, drifts * 0.42f + flecks * 0.62f));
    }
}
