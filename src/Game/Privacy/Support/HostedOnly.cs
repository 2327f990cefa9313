namespace Pexlor;

/// <summary>Hides a way to the game's makers where none would hear: the embedded store is a file on the player's own disk.</summary>
public sealed class HostedOnly : Component
{
    protected override void Enable() => Node.ActiveSelf = DataBaseManager.Instance.Settings.IsHosted;
}
