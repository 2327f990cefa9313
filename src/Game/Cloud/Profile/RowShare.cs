namespace Pexlor;

/// <summary>What a subsystem of a higher floor has in the player's row.</summary>
/// <param name="Always">What each full save writes.</param>
/// <param name="First">All that a new row begins with.</param>
/// <param name="Merge">Takes in what a loaded row says.</param>
/// <param name="IsOnHold">Whether the row must be left alone for now.</param>
public sealed record RowShare(Func<Row> Always, Func<Row> First, Action<Row> Merge, Func<bool> IsOnHold);
