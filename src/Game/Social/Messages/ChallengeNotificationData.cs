namespace Pexlor;

/// <summary>The payload of a challenge's message; its JSON has these keys in this order.</summary>
public sealed record ChallengeNotificationData(ChallengeType challengeType, string fbID, string pushToken, string frd_Name, int puzzleSelect, int puzzleMode)
{
    /// <summary>None for a size that no room has. The smallest is never played turned.</summary>
    public MatchRoom? FindRoom() =>
        MatchRoom.Offered(2).Find(room => room.Pieces == puzzleSelect && (room.Rotates == (puzzleMode == 1) || room.Index == 0));
}
