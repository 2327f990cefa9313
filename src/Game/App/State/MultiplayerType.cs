namespace Pexlor;

/// <summary>How many players a match has.</summary>
public enum MultiplayerType
{
    TwoPlayer,
    FourPlayer,
}
