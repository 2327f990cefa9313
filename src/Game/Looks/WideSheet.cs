namespace Pexlor;

/// <summary>Lets an object that covers the stage grow sideways with the window, so that a list of pictures gains columns.</summary>
public sealed class WideSheet : Component
{
    private const float Widest = 1600;
    private const float Clearance = 48;

    public static float Width => Math.Max(Canvas.StageSize.X, Math.Min(Widest, Canvas.WindowSize.X - 2 * Clearance));

    protected override void Enable()
    {
        Fit();
        Screen.Resized += Fit;
    }

    protected override void Disable() => Screen.Resized -= Fit;

    private void Fit() => Node.SizeDelta = Node.SizeDelta with { X = Width - Canvas.StageSize.X };
}
