namespace Pexlor;

/// <summary>Gives its object one value for each arrangement of the board. On the stage it keeps the portrait values.</summary>
public abstract class OrientationAdapter : Component
{
    protected bool IsLandscape => Canvas.Of(Node) is { Fit: CanvasFit.Window } && OrientationDetector.Instance.IsLandscape;

    protected abstract void Apply();

    protected T Pick<T>(T portrait, T landscape) => IsLandscape ? landscape : portrait;

    protected T Pick<T>(T portrait, T landscape, T trayOnLeft) => Pick(portrait, DataManagerScript.Instance.userSide == 1 ? trayOnLeft : landscape);

    protected override void Enable()
    {
        OrientationDetector.OnOrientationChanged += OnOrientationChanged;
        Apply();
    }

    protected override void Disable() => OrientationDetector.OnOrientationChanged -= OnOrientationChanged;

    private void OnOrientationChanged(ScreenOrientation orientation) => Apply();
}
