namespace Pexlor.Engine;

/// <summary>A border, highlight or outline; none when its width is 0.</summary>
public readonly record struct Line(float Width, SKColor Color);
