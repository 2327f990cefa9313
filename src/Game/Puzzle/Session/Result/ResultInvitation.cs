namespace Pexlor;

/// <summary>What the middle side button of a result offers; they take turns within a session.</summary>
public enum ResultInvitation
{
    Share,
    Multiplayer,
    Rate,
}
