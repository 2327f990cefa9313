namespace Pexlor.Engine;

/// <summary>One step of a frame: a graphic to draw, or a group that treats the items up to <see cref="End"/> together.</summary>
internal struct DisplayItem
{
    public DisplayKind Kind;

    public Component? Source;

    /// <summary>From <see cref="Rect"/> to pixels.</summary>
    public SKMatrix Matrix;

    public SKRect Rect;

    /// <summary>The pixels it can touch.</summary>
    public SKRect Bounds;

    /// <summary>The corner radius of a clip, the opacity of a fade or a graphic.</summary>
    public float Amount;

    public int Version;

    /// <summary>A hash of the clips and fades around it.</summary>
    public int Context;

    public int End;

    public readonly bool LooksLike(in DisplayItem other) =>
        Version == other.Version && Amount == other.Amount && Context == other.Context
        && Bounds == other.Bounds && Rect == other.Rect && Matrix == other.Matrix;
}
