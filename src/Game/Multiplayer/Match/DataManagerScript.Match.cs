namespace Pexlor;

// The choices for the present match.
public sealed partial class DataManagerScript
{
    /// <summary>The pot: what all players have paid in together.</summary>
    public int totalBetCoins;

    /// <summary>In the language of the moment when the room was chosen.</summary>
    public string selectRoomName = "";

    public SKColor selectRoomColor;
    public bool isMatchDraw;
    public AIPlayerType aiPlayerType;

    /// <summary>The computer opponent's row in its table, 0 to 13.</summary>
    public int AIPlayerId;

    /// <summary>A picture of the host's own for a match between friends.</summary>
    public Texture? friendsChallengeSprite;

    /// <summary>No match hides pieces.</summary>
    public string hiddenPiecesList => "";
}
