namespace Pexlor;

/// <summary>On what stands at the upper edge of a screen: hidden while a popup shows a <see cref="SharedPart"/> there, unless the window is wide enough for both.</summary>
public class GivesWay : Component
{
    /// <summary>It stands in the very corner, where even a wide window has no room for both.</summary>
    public bool InCorner { get; set; }

    internal bool IsAway
    {
        get;
        set
        {
            if (field != value)
            {
                field = value;
                Node.Group().Alpha = value ? 0 : 1;
            }
        }
    }
}
