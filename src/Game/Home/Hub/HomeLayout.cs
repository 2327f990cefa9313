namespace Pexlor;

/// <summary>Gives the home's room to what it has to offer, so that no hidden button leaves a hole.</summary>
public sealed class HomeLayout : Component
{
    [Child("Hero/LeftPanel")] private Node LeftPanel = null!;
    [Child("Hero/RightPanel")] private Node RightPanel = null!;
    [Child("Hero/Showcase/Corner")] private Node corner = null!;
    [Child("Modes")] private Node modes = null!;
    [Child("Suggestions")] private Node suggestions = null!;

    // By the first layout every button has hidden itself or not.
    protected override void Resized()
    {
        modes.ActiveSelf = HasButtons(modes);
        suggestions.ActiveSelf = !modes.ActiveSelf;
        if (HasButtons(LeftPanel) && HasButtons(RightPanel))
        {
            return;
        }

        // A column on one side only would push the picture off the middle, so its buttons lie on the picture.
        foreach (var panel in new[] { LeftPanel, RightPanel })
        {
            panel.Children.ToList().ForEach(button => button.SetParent(corner));
            panel.ActiveSelf = false;
        }
    }

    private static bool HasButtons(Node group) => group.Children.Any(child => child.ActiveSelf);
}
