namespace Pexlor.Studio;

/// <summary>A place on a surface, in the space of the model it belongs to.</summary>
internal readonly record struct Spot(Vector3 P, Vector3 Normal, float U, float V);

/// <summary>What a surface is made of. A colour converts to a plain matt one.</summary>
internal sealed record Substance
{
    public Pigment Colour { get; init; } = 0xFFFFFF;

    /// <summary>Replaces the colour. Runs on many threads, so it may hash but never throw dice.</summary>
    public Func<Spot, Pigment>? Pattern { get; init; }

    /// <summary>Height of fine relief, which bends the light but not the outline.</summary>
    public Func<Vector3, float>? Relief { get; init; }

    /// <summary>Whether the colour is multiplied by the tint that its model was placed with.</summary>
    public bool Tinted { get; init; }

    public float Gloss { get; init; }

    public float Glow { get; init; }

    /// <summary>How much sunlight comes through from behind, as through leaves and cloth.</summary>
    public float Thin { get; init; }

    /// <summary>How much is mirrored when seen head on; at a grazing angle it is always more.</summary>
    public float Mirror { get; init; }

    /// <summary>How far one sees into it before its own colour takes over. Clear things cast no shadow.</summary>
    public float Clear { get; init; }

    public static implicit operator Substance(int hex) => new() { Colour = hex };

    public static implicit operator Substance(Pigment colour) => new() { Colour = colour };
}
