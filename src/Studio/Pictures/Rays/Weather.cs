namespace Pexlor.Studio;

/// <summary>The light, sky and air of a world.</summary>
internal sealed record Weather
{
    public static Weather Day { get; } = new();

    public static Weather Golden { get; } = new()
    {
        Sun = (-115, 21),
        Sunlight = (Pigment)0xFFDCA8 * 2.1f,
        Skylight = (Pigment)0xB4C0F0 * 0.62f,
        Sky = [0xFFDDA6, 0xF3D2B8, 0x86B6E0, 0x3B7BCB],
        CloudLit = 0xFFEBCB,
        CloudShade = 0x9C8FB4,
        Haze = 0xE8CDB8,
    };

    public static Weather Sunset { get; } = new()
    {
        Sun = (-80, 11),
        Sunlight = (Pigment)0xFFB676 * 2.4f,
        Skylight = (Pigment)0xC0B0EC * 0.66f,
        Sky = [0xFFC766, 0xFA9478, 0x9A7CC4, 0x3C54A8],
        CloudLit = 0xFFC08A,
        CloudShade = 0x76528F,
        Haze = 0xE8A08E,
    };

    public static Weather Dusk { get; } = new()
    {
        Sun = (-110, 22),
        Sunlight = (Pigment)0xB8B0FF * 0.34f,
        Skylight = (Pigment)0x8494EC * 0.44f,
        Sky = [0xFFA468, 0xB8609A, 0x44449C, 0x18246C],
        CloudLit = 0xE88CA0,
        CloudShade = 0x342E74,
        Haze = 0x6A5296,
        Cover = 0.34f,
        Stars = 1,
        Bloom = 0.3f,
    };

    /// <summary>Degrees to the right of straight ahead, and above the horizon.</summary>
    public (float Bearing, float Height) Sun { get; init; } = (-125, 40);

    public Pigment Sunlight { get; init; } = (Pigment)0xFFF1D8 * 1.75f;

    public float SunSize { get; init; } = 0.025f;

    public Pigment Skylight { get; init; } = (Pigment)0xBCD2FF * 0.62f;

    /// <summary>From the horizon upwards.</summary>
    public Pigment[] Sky { get; init; } = [0xDDEEF4, 0x8CC6F0, 0x4A9AE4, 0x2468C8];

    public Pigment CloudLit { get; init; } = 0xFFFAF0;

    public Pigment CloudShade { get; init; } = 0x8DA3C8;

    /// <summary>About the share of the sky with heaped clouds in it.</summary>
    public float Cover { get; init; } = 0.4f;

    /// <summary>How strongly small high clouds fleck the gaps between the heaped ones.</summary>
    public float Fleece { get; init; } = 0.6f;

    public int CloudSeed { get; init; }

    /// <summary>Whether clouds thin out towards their edge, where they are otherwise cut off and leave shards and specks.</summary>
    public bool SoftClouds { get; init; }

    public float Stars { get; init; }

    /// <summary>Further light in the sky, by bearing and height in radians.</summary>
    public Func<float, float, Pigment>? Glow { get; init; }

    public Pigment Haze { get; init; } = 0xB4D0EE;

    /// <summary>The distance at which haze hides about two thirds.</summary>
    public float Visibility { get; init; } = 5000;

    /// <summary>How much of the sunlight reaches a place, for the play of light under water.</summary>
    public Func<Vector3, float>? Dapple { get; init; }

    /// <summary>Strength of sunbeams in the air, and how far from the eye they are followed.</summary>
    public (float Strength, float Reach) Beams { get; init; }

    public float Exposure { get; init; } = 1;

    public float Bloom { get; init; } = 0.08f;

    public Vector3 ToSun => SkyDome.Direction(Sun.Bearing * MathF.PI / 180, Sun.Height * MathF.PI / 180);
}
