namespace Pexlor;

/// <summary>Which views of the board the settings offer.</summary>
public enum OfferedViews
{
    Parts,
    Whole,
    Both,
}
