namespace Pexlor;

/// <summary>How a match has ended for the local player.</summary>
public enum MatchOutcome
{
    Won,
    Lost,

    /// <summary>Equal points, and the other player's last piece came first. It is booked as a loss.</summary>
    Draw,
}
