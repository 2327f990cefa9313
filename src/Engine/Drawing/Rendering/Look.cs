namespace Pexlor.Engine;

/// <summary>Says what a cached graphic shows: graphics with equal looks and sizes share one bitmap.</summary>
public readonly record struct Look(object Source, long Variant = 0, float Radius = 0, SKRect Part = default);
