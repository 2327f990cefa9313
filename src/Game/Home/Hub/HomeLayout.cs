namespace Pexlor;

/// <summary>Gives the home's room to what it has to offer, so that no hidden button leaves a hole.</summary>
public sealed class HomeLayout : Component
{
    [Child("Hero/LeftPanel")] private Node LeftPanel = null!;
    [Child("Hero/RightPanel")] private Node RightPanel = null!;
    [Child("Modes")] private Node modes = null!;

    // By the first layout every button has hidden itself or not.
    protected override void Resized()
    {
        modes.ActiveSelf = HasButtons(modes);

        // A column on one side only would push the picture off the middle.
        LeftPanel.ActiveSelf = RightPanel.ActiveSelf = HasButtons(LeftPanel) || HasButtons(RightPanel);
    }

    private static bool HasButtons(Node group) => group.Children.Any(child => child.ActiveSelf);
}
