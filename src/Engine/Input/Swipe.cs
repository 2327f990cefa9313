namespace Pexlor.Engine;

/// <summary>A quick stroke between two pixels.</summary>
public readonly record struct Swipe(Vector2 Start, Vector2 End);
