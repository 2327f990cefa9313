namespace Pexlor;

/// <summary>The screen on which one puzzle is played; a fresh copy for each puzzle, made by <see cref="Open"/>.</summary>
public sealed partial class GamePlay : Component
{
    public const string ScreenName = "GamePlay";

    public static GamePlay? Instance { get => field.OrNull(); private set; }

    protected override void Wake()
    {
        Instance = this;
        OrientationDetector.Instance.UnlockOrientation(doForceUnlock: true);
    }

    protected override void Enable()
    {
        UIAudioController.Instance.DisableBGSoundForUI();
        UIAudioController.Instance.EnableBGSoundForGamePlay();
        StackManager.OnScreenStatusUpdatedEvent += LeaveAfterResult;
        StackManager.OnScreenStatusUpdatedEvent += OnScreenStatusUpdated;
    }

    protected override void Disable()
    {
        StackManager.OnScreenStatusUpdatedEvent -= LeaveAfterResult;
        StackManager.OnScreenStatusUpdatedEvent -= OnScreenStatusUpdated;
    }

    protected override void Destroyed()
    {
        if (GameplayReady)
        {
            EndSitting();
        }

        art?.Dispose();
        GameplaySettingManager.Reset();

        // No lock outlives its board.
        OrientationDetector.Existing?.UnlockOrientation(doForceUnlock: true);
    }
}
