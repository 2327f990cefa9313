namespace Pexlor;

/// <summary>The result of a ranking among friends, which the game does not hold.</summary>
public sealed class LeaderBoardFriends : FixedResult;
