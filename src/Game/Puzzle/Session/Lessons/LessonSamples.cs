/*
 * Stages the lessons as sample scenes. Drag launches the real tutorial, while the others go
 * through Show, which opens a board and spawns the named lesson directly, so even one already
 * learnt appears.
 */
namespace Pexlor;

/// <summary>Each lesson on a board like the one that it comes on.</summary>
internal static class LessonSamples
{
    [SampleScene("lesson-drag")]
    private static void Drag() => PuzzleLauncher.Instance.StartTutorial();

    [SampleScene("lesson-zoom")]
    private static void Zoom() => Show(LessonPlan.ZoomLesson);

    [SampleScene("lesson-pinch")]
    private static void Pinch() => Show(LessonPlan.PinchLesson);

    [SampleScene("lesson-menu")]
    private static void Menu() => Show(LessonPlan.MenuLesson);

    [SampleScene("lesson-rotate")]
    private static void Rotation() => Show(LessonPlan.RotationLesson, rotate: true);

    [SampleScene("lesson-idle")]
    private static void Idle() => Show(LessonPlan.IdleHand);

    private static void Show(string lesson, bool rotate = false)
    {
        // Lays the same pieces that BoardLessons.Prepare gives a zoom lesson's board: two at each
        // corner, eight in all.
        var start = new PuzzleStart(BoardSamples.Picture, 70) { Rotate = rotate, Prepare = board => board.PlaceInAdvance(LessonPieces.Corners(board.Layout)) };
        GamePlay.Open(start)!.Lessons.ShowLesson(lesson);
    }
}
