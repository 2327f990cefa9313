namespace Pexlor.Engine;

/// <summary>The shapes that the mouse pointer can take.</summary>
public enum CursorShape
{
    Arrow,
    Hand,
    Text,
    Move,
    Busy,
}
