namespace Pexlor.Engine;

/// <summary>Everything that decides the pixels of a <see cref="Raster"/>.</summary>
internal readonly record struct RasterKey(Look Look, SKSizeI Size, float Scale, SKColor Tint);
