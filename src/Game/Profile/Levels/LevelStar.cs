namespace Pexlor;

/// <summary>The player's corner of a top bar. Where there is no room for the bar, the level moves onto the portrait.</summary>
public sealed class LevelStar : Component
{
    private const float NarrowStage = 800;

    [Child("Wide")] private Node wide = null!;
    [Child("Narrow")] private Node narrow = null!;

    protected override void Enable()
    {
        Screen.Resized += Arrange;
        Arrange();
    }

    protected override void Disable() => Screen.Resized -= Arrange;

    private void Arrange()
    {
        narrow.ActiveSelf = Canvas.StageSize.X < NarrowStage;
        wide.ActiveSelf = !narrow.ActiveSelf;
    }
}
