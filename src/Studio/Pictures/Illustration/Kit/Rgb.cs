using static System.MathF;

namespace Pexlor.Studio.Illustration;

/// <summary>A colour as a screen shows it, written as <c>0xRRGGBB</c>. Channels above 1 shine.</summary>
internal readonly record struct Rgb(Vector3 Value)
{
    public Rgb(float red, float green, float blue) : this(new Vector3(red, green, blue))
    {
    }

    public float Luminance => Vector3.Dot(Value, new Vector3(0.3f, 0.59f, 0.11f));

    public static implicit operator Rgb(int hex) => new(new Vector3(hex >> 16, (hex >> 8) & 255, hex & 255) / 255);

    public static Rgb operator *(Rgb colour, float factor) => new(colour.Value * factor);

    public static Rgb operator *(Rgb colour, Rgb filter) => new(colour.Value * filter.Value);

    public static Rgb operator +(Rgb colour, Rgb light) => new(colour.Value + light.Value);

    /// <summary>The colour at a share of the way along evenly spaced stops.</summary>
    public static Rgb Along(float share, params ReadOnlySpan<Rgb> stops)
    {
        float place = Math.Clamp(share, 0, 0.9999f) * (stops.Length - 1);
        return stops[(int)place].To(stops[(int)place + 1], place - (int)place);
    }

    public Rgb To(Rgb other, float share) => new(Vector3.Lerp(Value, other.Value, share));

    /// <summary>Darker as a painter would mix it: richer and a little cooler, never grey.</summary>
    public Rgb Dark(float share) => To(new Rgb(Value * (new Vector3(0.2f, 0.17f, 0.27f) + 0.22f * Vector3.Min(Value, Vector3.One))), share);

    public Rgb Pale(float share) => To(new Rgb(1, 0.98f, 0.9f), share);

    /// <summary>Brighter for amounts above 0, darker below.</summary>
    public Rgb Tone(float amount) => amount < 0 ? Dark(Min(1, -amount * 1.4f)) : this * (1 + amount * 0.7f) + new Rgb(0.2f, 0.18f, 0.1f) * amount;
}
