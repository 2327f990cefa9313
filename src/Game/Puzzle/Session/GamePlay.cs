namespace Pexlor;

/// <summary>The screen on which one puzzle is played; a fresh copy for each puzzle, made by <see cref="Open"/>.</summary>
public sealed partial class GamePlay : Component
{
    public const string ScreenName = StackManager.BoardName;

    private PlayTime? playTime;

    public static GamePlay? Instance => StackManager.Board.Value as GamePlay;

    /// <summary>The time spent on this puzzle in all sittings, while the player was there; it stops with the last piece.</summary>
    public float PlayedSeconds => Puzzle.PlayedSeconds + (float)(playTime?.Seconds ?? 0);

    protected override void Wake()
    {
        StackManager.Board.Value = this;
        OrientationDetector.Instance.UnlockOrientation(doForceUnlock: true);
    }

    protected override void Enable()
    {
        UIAudioController.Instance.DisableBGSoundForUI();
        if (Puzzle is not { Kind.IsMatch: true })
        {
            UIAudioController.Instance.EnableBGSoundForGamePlay();
        }

        StackManager.OnScreenStatusUpdatedEvent += LeaveAfterResult;
        StackManager.GameWindowStackChangedEvent += HoldArrangement;
        Runtime.MayQuit += MayQuit;
    }

    protected override void Disable()
    {
        StackManager.OnScreenStatusUpdatedEvent -= LeaveAfterResult;
        StackManager.GameWindowStackChangedEvent -= HoldArrangement;
        Runtime.MayQuit -= MayQuit;
    }

    protected override void Destroyed()
    {
        playTime?.End();
        ReleasePictures();
        GameplaySettingManager.Reset();

        // No lock outlives its board.
        OrientationDetector.Existing?.UnlockOrientation(doForceUnlock: true);
    }
}
