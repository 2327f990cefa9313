/*
 * Defines the tutorial as a kind of puzzle that owns one built-in picture, and whose finish leads
 * through a celebration without coins to the greatJob screen.
 */
namespace Pexlor;

/// <summary>The very first puzzle: never saved, paid with praise alone.</summary>
public sealed class TutorialPuzzle : PuzzleKind
{
    public const string Picture = "Help_Image";
    /// <summary>
    /// LessonPieces numbers its pieces for this count: it lays 18 in advance and leaves 6, so the
    /// two have to change together.
    /// </summary>
    public const int Pieces = 24;

    public override IsFromPuzzle Origin => IsFromPuzzle.NormalPuzzle;

    public override bool IsSaved => false;

    public override bool Owns(string picture) => picture == Picture;

    public override Texture? LoadPicture(string picture, int maxSide) => Texture.FromResource($"Pictures/{Picture}", maxSide);

    public override void RecordRun(GamePlay game)
    {
    }

    public override void Finish(GamePlay game)
    {
        Onboarding.SolveTutorial();
        FirebaseController.analytics.LogEventWithoutParameters("first_help_level_completed");
        game.Celebrate(coins: null, then: _ => StackManager.Instance.SpawnUIScreen(nameof(greatJob)));
    }
}
