namespace Pexlor;

/// <summary>A square button of the menu, which turns blue while what it switches is on.</summary>
public abstract class MenuTile : Component
{
    [Child("Icon")] private Node icon = null!;
    [Child("IconOn")] private Node iconOn = null!;

    protected void Show(bool isOn)
    {
        Node.Get<Button>()!.Selected = isOn;
        icon.ActiveSelf = !isOn;
        iconOn.ActiveSelf = isOn;
    }
}
