namespace Pexlor.Engine;

/// <summary>What a <see cref="DisplayItem"/> does.</summary>
internal enum DisplayKind
{
    Draw,
    Clip,
    Fade,
    Keep,
    Draft,
}
