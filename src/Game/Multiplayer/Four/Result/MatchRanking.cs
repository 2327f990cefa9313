namespace Pexlor;

/// <summary>The order in which a match for four has ended, and what each place wins.</summary>
/// <param name="Seats">Best first, with the scores of that moment.</param>
/// <param name="Place">The local player's, from 1.</param>
/// <param name="Pot">The stakes of all of them.</param>
public sealed record MatchRanking(IReadOnlyList<MatchSeat> Seats, int Place, int Pot)
{
    public int Share => GetCoinsValue(Place);

    /// <summary>Level on points with somebody who is ranked higher is a draw; two without any points are not.</summary>
    public MatchOutcome Outcome => Place == 1 ? MatchOutcome.Won : OwnScore > 0 && OwnScore == Seats[Place - 2].Player.score ? MatchOutcome.Draw : MatchOutcome.Lost;

    public int OwnScore => Seats[Place - 1].Player.score;

    /// <summary>What a place wins of a pot that so many have paid into.</summary>
    public static int ShareOf(int pot, int players, int place) => (place, Stake: pot / players) switch
    {
        (1, var stake) => 2 * stake,
        (2, var stake) => stake / (players == 3 ? 4 : 2),
        (3, var stake) => stake / (players == 3 ? 10 : 5),
        (4, var stake) => stake / 10,
        _ => 0,
    };

    public int GetCoinsValue(int place) => ShareOf(Pot, Seats.Count, place);
}
