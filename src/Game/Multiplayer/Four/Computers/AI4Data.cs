namespace Pexlor;

/// <summary>One computer player in a match for four: its level, its timers, and whom it keeps pace with. Its points are in the player table.</summary>
public sealed class AI4Data(int viewId, PlayerData_AI data)
{
    /// <summary>Of the networked object that plays it.</summary>
    public int viewId { get; } = viewId;

    public string userUID => data.userUID;

    public int Score => StatsHelper.GetPlayerScore(userUID, out _);

    public AI_TYPE aiLevel { get; set; }

    /// <summary>0 until the first wait has been drawn.</summary>
    public float timeForNextPiecePutting { get; set; }

    public float currentTimer { get; set; }

    /// <summary>A new pairing is answered with a piece at once.</summary>
    public bool IsPieceDue { get; set; }

    /// <summary>Pieces that it would have placed while the game stood still.</summary>
    public int PiecesOwed { get; set; }

    public string opponentUID { get; private set; } = "";

    public string opponent1Id { get; private set; } = "";

    public string opponent2Id { get; private set; } = "";

    public bool playAgainst2Player => opponent1Id.Length > 0;

    public bool isFree => opponentUID.Length == 0 && !playAgainst2Player;

    /// <summary>Shadows one person, unless a computer player does already.</summary>
    public void SetOpponents(string person)
    {
        opponent1Id = opponent2Id = "";
        if (StatsHelper.AssignAI(person, userUID))
        {
            (opponentUID, IsPieceDue) = (person, true);
        }
    }

    /// <summary>Keeps between two people.</summary>
    public void SetOpponents(string higher, string lower)
    {
        Release();
        (opponent1Id, opponent2Id, IsPieceDue) = (higher, lower, true);
    }

    public void Release()
    {
        StatsHelper.SetAIFree(userUID);
        opponentUID = opponent1Id = opponent2Id = "";
    }

    /// <summary>Notes what it owes for so many seconds of standstill.</summary>
    public void PutSomePiecesOnConnectionResume(double seconds, AI_Props speeds) =>
        PiecesOwed += speeds.GetAITime(aiLevel) is > 0 and var wait ? (int)Math.Min(speeds.pieceCount, Math.Round(seconds / wait)) : 0;
}
