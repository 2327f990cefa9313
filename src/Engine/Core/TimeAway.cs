namespace Pexlor.Engine;

/// <summary>How many seconds a player was away.</summary>
/// <param name="Hidden">Paused or behind other windows.</param>
/// <param name="Silent">Without any input.</param>
public readonly record struct TimeAway(double Hidden, double Silent);
