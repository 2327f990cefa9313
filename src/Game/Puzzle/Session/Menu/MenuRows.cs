namespace Pexlor;

/// <summary>The rows below the menu's tiles; the one about zooming only where the board can be zoomed.</summary>
public sealed class MenuRows : Component
{
    [Child("ZoomHelpButton")] private Node ZoomHelpButton = null!;

    protected override void Enable() => ZoomHelpButton.ActiveSelf = LessonPlan.HasZoomLesson(Node.GetAbove<GamePlay>()!.Puzzle);
}
