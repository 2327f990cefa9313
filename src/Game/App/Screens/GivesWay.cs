namespace Pexlor;

/// <summary>On what stands at the upper edge of a screen: hidden while a popup shows a <see cref="SharedPart"/> there, unless the window is wide enough for both.</summary>
public class GivesWay : Component
{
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
