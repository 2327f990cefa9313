namespace Pexlor.Studio;

/// <summary>A colour in linear light. A whole number converts as the usual 0xRRGGBB.</summary>
internal readonly record struct Pigment(Vector3 Light)
{
    private static readonly float[] Linear = [.. Enumerable.Range(0, 256).Select(level => MathF.Pow(level / 255f, 2.2f))];

    public static implicit operator Pigment(int hex) =>
        new(new Vector3(Linear[(hex >> 16) & 255], Linear[(hex >> 8) & 255], Linear[hex & 255]));

    public static Pigment operator *(Pigment colour, float gain) => new(colour.Light * gain);

    public static Pigment operator +(Pigment a, Pigment b) => new(a.Light + b.Light);
}
