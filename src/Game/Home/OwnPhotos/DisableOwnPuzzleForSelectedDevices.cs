namespace Pexlor;

/// <summary>Hides a way to the photos when the settings switch them off.</summary>
public sealed class DisableOwnPuzzleForSelectedDevices : Component
{
    protected override void Enable() => Node.ActiveSelf = !UserProfile.DisableOwnPuzzle;
}
