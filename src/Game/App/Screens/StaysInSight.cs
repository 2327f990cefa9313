namespace Pexlor;

/// <summary>On what no notice may hide, though it is neither a button nor words.</summary>
public sealed class StaysInSight : Component;
