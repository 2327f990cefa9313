namespace Pexlor;

/// <summary>The result of a league, in full.</summary>
public sealed class LeaderBoardLeague : FixedResult;
