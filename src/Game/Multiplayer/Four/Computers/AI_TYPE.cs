namespace Pexlor;

/// <summary>The level of a computer player in a match for four; a higher one places pieces faster.</summary>
public enum AI_TYPE
{
    Dumb,
    Normal,
    Mediume,
    Expert,
    Pro,
}
