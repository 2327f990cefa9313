namespace Pexlor.Engine;

/// <summary>A change of zoom by a factor, around a pixel that has moved by <paramref name="Shift"/> pixels.</summary>
public readonly record struct Pinch(float Factor, Vector2 Center, Vector2 Shift);
