namespace Pexlor;

/// <summary>A screen that may have something to finish before a new level is told over it.</summary>
public interface ILevelUpGround
{
    bool HoldsLevelUp { get; }
}
