namespace Pexlor.Engine;

/// <summary>Puts children below one another.</summary>
public sealed class VerticalLayout() : LineLayout(1);
