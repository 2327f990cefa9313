namespace Pexlor;

/// <summary>A decided match as its result shows it. All that it brings is in the books already.</summary>
public sealed record MatchResult(MatchSession Session, PuzzleStart Puzzle, MatchOutcome Outcome, MatchScore Score) : BookedResult
{
    private const int VipPercent = 10;

    private readonly int eventPercent = MoreCoinsRewardTimer.Instance.Percentage;

    public MatchRoom Room => Session.Room;

    public bool isPlayerWon => Outcome == MatchOutcome.Won;

    /// <summary>The pot, whoever has won it.</summary>
    public int Prize { get; } = Session.Room.Prize;

    /// <summary>Only a match for four has one.</summary>
    public MatchRanking? Ranking { get; init; }

    /// <summary>The id of a sentence for an outcome that the board does not explain.</summary>
    public string? WhyId { get; init; }

    /// <summary>The player's part of the pot.</summary>
    public int Share => Ranking?.Share ?? (isPlayerWon ? Prize : 0);

    /// <summary>What the player gets on top of their share.</summary>
    public int VipBonus => Share * VipPercent / 100;

    /// <summary>What they get on top of that while a timed bonus lasts.</summary>
    public int EventBonus => Share * eventPercent / 100;

    public int Winnings => Share + VipBonus + EventBonus;

    /// <summary>Worked out before it is credited, which may bring a higher league.</summary>
    public int Experience { get; } = UserProfile.Instance.GetRoomXPPoints(Session.Room.Index + 1, Status(Outcome == MatchOutcome.Won));

    /// <summary>The opponent has asked for a rematch, perhaps before this side's result was open.</summary>
    public bool gotRematchStatus { get; set; }

    /// <summary>The word by which the tables of experience know a win or a loss.</summary>
    public static string Status(bool won) => won ? "won" : "loss";
}
