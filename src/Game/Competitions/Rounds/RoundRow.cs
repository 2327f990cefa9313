namespace Pexlor;

/// <summary>Where the player's row of a round lies, and which attribute says that its prize has been claimed.</summary>
public sealed record RoundRow(string Table, Row Key, string Claim);
