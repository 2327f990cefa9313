namespace Pexlor;

/// <summary>The standing of a match as one player sees it, and who has won.</summary>
public sealed class MatchScore(GameMode mode, int own = 0, int other = 0)
{
    public int PlayerCount { get; private set; } = own;

    /// <summary>The best of the others.</summary>
    public int OtherPlayerCount { get; private set; } = other;

    /// <summary>The pieces that the player has locked on a shared board.</summary>
    public int PlayerPiecePutCount { get; private set; }

    /// <summary>When the player locked their latest piece, or in time mode their last; 0 before that.</summary>
    public double playerGameCompleteTime { get; private set; }

    /// <summary>Counts what a move of the player's has locked, and answers with each piece, its points and the total after it.</summary>
    public List<(PiceDetails Piece, int Points, int Total)> Count(DropResult move, BoardState board, double now)
    {
        var isShared = mode == GameMode.PieceBase;
        List<(PiceDetails, int, int)> counted = [];
        foreach (var (piece, worth) in PieceScore.Of(move, board))
        {
            var points = isShared ? worth : 1;
            counted.Add((piece, points, PlayerCount += points));
        }

        PlayerPiecePutCount += isShared ? counted.Count : 0;
        if (counted.Count > 0 && (isShared || board.IsComplete))
        {
            playerGameCompleteTime = now;
        }

        return counted;
    }

    /// <summary>Takes a total that another player reports, and answers with the gain. Totals never fall.</summary>
    public int CountOther(int total)
    {
        var gain = Math.Max(0, total - OtherPlayerCount);
        OtherPlayerCount += gain;
        return gain;
    }

    public MatchOutcome Decide(OpponentsEnd other)
    {
        var hasFinished = playerGameCompleteTime > 0;
        var wasFirst = hasFinished && playerGameCompleteTime < other.FinishedAt;
        if (mode == GameMode.TimeBase)
        {
            return wasFirst || other.HasGivenIn || (hasFinished && other.FinishedAt is null) ? MatchOutcome.Won : MatchOutcome.Lost;
        }

        return PlayerCount.CompareTo(OtherPlayerCount) switch
        {
            > 0 => MatchOutcome.Won,
            < 0 => MatchOutcome.Lost,
            _ => wasFirst || other.HasGivenIn ? MatchOutcome.Won : MatchOutcome.Draw,
        };
    }
}
