namespace Pexlor.Engine;

/// <summary>Puts children side by side.</summary>
public sealed class HorizontalLayout() : LineLayout(0);
