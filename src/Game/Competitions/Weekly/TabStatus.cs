namespace Pexlor;

/// <summary>The two rankings of a week.</summary>
public enum TabStatus
{
    League = 0,
    World = 2,
}
