namespace Pexlor;

/// <summary>The rankings of a round: a tournament has that of its slot, and a week the other two.</summary>
public enum TabStatus
{
    League = 0,
    Slot = 1,
    World = 2,
}
