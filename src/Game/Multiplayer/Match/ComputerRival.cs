namespace Pexlor;

/// <summary>The computer player of a match for two.</summary>
/// <param name="Row">Its row in the table of opponents, 0 to 13.</param>
public sealed record ComputerRival(int Row, AIPlayerType Type);
