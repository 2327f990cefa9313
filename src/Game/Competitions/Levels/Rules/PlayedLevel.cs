namespace Pexlor;

/// <summary>Left with the result of a match that counted as a level.</summary>
public sealed record PlayedLevel(bool IsWon);
