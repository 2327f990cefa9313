namespace Pexlor;

// Of a part that several screens show, only the uppermost popup's is seen. The stills of the screens beneath are taken without theirs.
public sealed partial class ScreenScenery
{
    private List<StackedScreen> arranged = [];

    private void ShareParts(List<StackedScreen> stack)
    {
        arranged = stack;
        SharedPart? above = null;
        foreach (var screen in Enumerable.Reverse(stack))
        {
            var own = SharedPart.On(screen);
            foreach (var part in screen.Node.AllBelow<GivesWay>())
            {
                var isAway = above is not null && (part == own || (own is null && (part.InCorner || !Canvas.IsWide)));
                if (part.IsAway != isAway)
                {
                    part.IsAway = isAway;
                    DropGround(screen);
                }
            }

            if (own is not null)
            {
                above?.Covered = own;
            }

            // Whatever lies beneath a page or a tab is out of sight.
            var isThrough = screen.IsPopup || screen.Style.Kind == ScreenKind.Overlay;
            above = !isThrough ? null : screen.IsShown ? own ?? above : above;
        }
    }

    /// <summary>A popup leaves without its part, because that of the screen beneath is back in the same place.</summary>
    private static void HandDown(StackedScreen closed)
    {
        if (SharedPart.On(closed) is { Covered.IsLive: true } part)
        {
            part.IsAway = true;
        }
    }
}
