namespace Pexlor;

/// <summary>What is known of the other side's end when a match for two is decided.</summary>
/// <param name="FinishedAt">When they locked their last piece, if they have said so.</param>
public readonly record struct OpponentsEnd(double? FinishedAt, bool HasGivenIn = false)
{
    /// <summary>They have said nothing in time.</summary>
    public static OpponentsEnd Unknown => default;

    /// <summary>They say that this player has won.</summary>
    public static OpponentsEnd GivenIn => new(null, HasGivenIn: true);

    /// <summary>As the message has it.</summary>
    public static OpponentsEnd Read(double time) => time == GameController.YouHaveWon ? GivenIn : new(time);

    /// <summary>A loser says both, one soon after the other.</summary>
    public OpponentsEnd And(OpponentsEnd later) => new(later.FinishedAt ?? FinishedAt, HasGivenIn || later.HasGivenIn);
}
