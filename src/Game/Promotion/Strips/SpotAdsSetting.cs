namespace Pexlor;

/// <summary>The strip in the settings.</summary>
public sealed class SpotAdsSetting : GameStrip;
