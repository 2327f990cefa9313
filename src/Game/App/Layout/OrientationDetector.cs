namespace Pexlor;

/// <summary>Says how the board is arranged: like the window while it is open and nothing holds it; portrait without a board.</summary>
public sealed class OrientationDetector : Singleton<OrientationDetector>
{
    public static event Action<ScreenOrientation>? OnOrientationChanged;

    public ScreenOrientation currentOrientation { get; private set; } = ScreenOrientation.Portrait;

    public bool IsLandscape => currentOrientation == ScreenOrientation.LandscapeLeft;

    public bool isOrientationLocked { get; private set; }

    /// <summary>Whether only a forced unlock lifts the lock.</summary>
    public bool isHardLocked { get; private set; }

    public float screenAspectRatio => (float)ScreenManager.Shape.Ratio;

    public bool isExtraTallResolutionDetected => ScreenManager.Shape.IsExtraTall;

    /// <summary>Keeps the present arrangement, whatever the window does.</summary>
    public void LockOrientation(bool doHardLock)
    {
        isOrientationLocked = true;
        isHardLocked |= doHardLock;
    }

    /// <summary>A window cannot be turned upright, so an open board stays as it is; the stage is portrait anyway.</summary>
    public void LockOrientationToPortrait() => LockOrientation(doHardLock: true);

    public void UnlockOrientation(bool doForceUnlock)
    {
        isHardLocked &= !doForceUnlock;
        isOrientationLocked = isHardLocked;
        CheckOrientation();
    }

    public void CheckOrientation()
    {
        var isWide = StackManager.HasBoard && Screen.Width > Screen.Height;
        var detected = isWide ? ScreenOrientation.LandscapeLeft : ScreenOrientation.Portrait;
        if (detected != currentOrientation && !isOrientationLocked)
        {
            currentOrientation = detected;
            callOrientationChangedEvent();
        }
    }

    /// <summary>Announces the orientation even though it has not changed, as a change of the tray's side needs.</summary>
    public void callOrientationChangedEvent() => Runtime.Raise(OnOrientationChanged, currentOrientation, "An orientation handler");

    protected override void Enable() => Screen.Resized += CheckOrientation;

    protected override void Disable() => Screen.Resized -= CheckOrientation;
}
