namespace Pexlor;

/// <summary>Gives the home's room to what it has to offer, so that no hidden button leaves a hole.</summary>
public sealed class HomeLayout : Component
{
    [Child("Hero/LeftPanel")] private LayoutElement LeftPanel = null!;
    [Child("Hero/RightPanel")] private LayoutElement RightPanel = null!;
    [Child("Modes")] private Node modes = null!;

    // By the first layout every button has hidden itself or not.
    protected override void Resized()
    {
        modes.ActiveSelf = HasButtons(modes);
        Update();
    }

    // The competitions' buttons come and go. The picture takes the width of an empty column, whose buttons stay awake.
    protected override void Update()
    {
        LeftPanel.Ignore = !HasButtons(LeftPanel.Node);
        RightPanel.Ignore = !HasButtons(RightPanel.Node);
    }

    private static bool HasButtons(Node group)
    {
        foreach (var child in group.Children)
        {
            if (child.ActiveSelf)
            {
                return true;
            }
        }

        return false;
    }
}
