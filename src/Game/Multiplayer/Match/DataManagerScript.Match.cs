namespace Pexlor;

// Older names for what MatchPlan and MatchSession hold.
public sealed partial class DataManagerScript
{
    /// <summary>The pot: what all players have paid in together.</summary>
    public int totalBetCoins => MatchSession.Present?.Pot ?? MatchPlan.Present.Room.Prize;

    public string selectRoomName => LocalizationExtention.GetTextFromID(MatchPlan.Present.Room.NameId);

    public SKColor selectRoomColor => Theme.Color(MatchPlan.Present.Room.Color);

    public bool isMatchDraw => MatchSession.Present?.Result is { Outcome: MatchOutcome.Draw };

    public AIPlayerType aiPlayerType => MatchSession.Present?.Computer?.Type ?? default;

    /// <summary>The computer opponent's row in its table, 0 to 13.</summary>
    public int AIPlayerId => MatchSession.Present?.Computer?.Row ?? 0;

    /// <summary>A picture of the host's own for a match between friends.</summary>
    public Texture? friendsChallengeSprite => MatchPlan.Present.Friend?.Picture;

    /// <summary>The pieces of the present match that hide coins. Whatever its room says, there are none.</summary>
    public string hiddenPiecesList => UserProfile.Instance.HiddenPiecesList;
}
