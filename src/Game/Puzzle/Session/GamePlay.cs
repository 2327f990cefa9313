namespace Pexlor;

/// <summary>The screen on which one puzzle is played; a fresh copy for each puzzle.</summary>
public sealed partial class GamePlay : Component
{
    public const string ScreenName = "GamePlay";

    public static GamePlay? Instance { get => field.OrNull(); private set; }

    protected override void Wake()
    {
        Instance = this;
        OrientationDetector.Instance.UnlockOrientation(doForceUnlock: true);
    }

    // No lock outlives its board.
    protected override void Destroyed() => OrientationDetector.Existing?.UnlockOrientation(doForceUnlock: true);
}
