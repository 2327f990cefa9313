namespace Pexlor;

/// <summary>The menu's switch for the area power, which only developers get to see.</summary>
public sealed class AreaPowerButton : MenuTile
{
    protected override void Enable()
    {
        Show(Node.GetAbove<BoardPowers>()!.isPowerInUse);
        Node.ActiveSelf = AllSettings.Instance.useAreaPower;
    }
}
