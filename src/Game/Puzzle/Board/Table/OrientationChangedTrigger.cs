/*
 * Gathers the window's and the orientation's events into OnArranged, which hands each listener the
 * bands just worked out.
 */
namespace Pexlor;

/// <summary>Lays the gameplay screen out again whenever the window's size, the orientation or the tray's side changes.</summary>
public sealed class OrientationChangedTrigger : Component
{
    public event Action<TableBands>? OnArranged;

    /// <summary>
    /// Setting this raises no event; it counts from the next reading of Bands.
    /// </summary>
    public float PanelThickness { get; set; }

    public bool HasManyPieces { get; set; }

    public TableBands Bands => new(Canvas.WindowSize, !OrientationDetector.Instance.IsLandscape, DataManagerScript.Instance.userSide == 1, PanelThickness, HasManyPieces);

    protected override void Enable()
    {
        OrientationDetector.OnOrientationChanged += HandleOnOrientationChanged;
        Screen.Resized += OnScreenSizeChangedEvent;
    }

    /// <summary>
    /// Both events outlive this object, so each subscription made in Enable is undone here.
    /// </summary>
    protected override void Disable()
    {
        OrientationDetector.OnOrientationChanged -= HandleOnOrientationChanged;
        Screen.Resized -= OnScreenSizeChangedEvent;
    }

    private void HandleOnOrientationChanged(ScreenOrientation orientation) => OnScreenSizeChangedEvent();

    private void OnScreenSizeChangedEvent() => Runtime.Raise(OnArranged, Bands, this);
}
