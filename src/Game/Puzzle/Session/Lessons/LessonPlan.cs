namespace Pexlor;

/// <summary>Which lessons a puzzle brings, after the tutorial: zooming first, the menu in a later puzzle, and turning pieces wherever they are turned, until it is known.</summary>
/// <param name="Pinch">One card about zooming, for when the three steps are switched off.</param>
public readonly record struct LessonPlan(bool Zoom, bool Menu, bool Rotation, bool Pinch, bool IdleHint)
{
    // The templates in Prefabs/Lessons.
    public const string DragLesson = "help_anim";
    public const string DragReminder = "DragReminder";
    public const string IdleHand = "HelpObject";
    public const string ZoomLesson = "ZoomHand_Anim";
    public const string PinchLesson = "PinchZoomHelp";
    public const string MenuLesson = "offlineSettingHelp";
    public const string RotationLesson = "help_anim-rotate";

    /// <summary>The preference that keeps each one-time lesson from coming again.</summary>
    private static readonly Dictionary<string, string> LearntKeys = new()
    {
        [DragLesson] = "HelpNormalMode",
        [ZoomLesson] = "ZoomAnimHelpDone",
        [PinchLesson] = "PinchZoomHelpDone",
        [MenuLesson] = "SettingButtonHelpDone",
        [RotationLesson] = "HelpRotateMode",
    };

    public static bool KnowsZoom => IsLearnt(ZoomLesson);

    public static bool KnowsMenu => IsLearnt(MenuLesson);

    public static bool KnowsRotation => IsLearnt(RotationLesson);

    private static bool TeachesZoomInSteps => FirebaseController.remoteConfig.abtest_gameplay_pinchzoom_help == 1;

    public static LessonPlan For(PuzzleStart puzzle)
    {
        if (puzzle.IsTutorial)
        {
            return default;
        }

        var isSolo = !puzzle.Kind.IsMatch;
        var zoom = HasZoomLesson(puzzle) && !KnowsZoom;
        return new LessonPlan(
            Zoom: zoom,
            Menu: isSolo && !zoom && !KnowsMenu && !puzzle.SaveName.IsDaily,
            Rotation: puzzle.Rotate && !KnowsRotation,
            Pinch: isSolo && !puzzle.InParts && !TeachesZoomInSteps && IsLearnt(DragLesson) && !IsLearnt(PinchLesson),
            IdleHint: !puzzle.Rotate);
    }

    public static bool HasZoomLesson(PuzzleStart puzzle) =>
        TeachesZoomInSteps && puzzle is { InParts: false, IsTutorial: false, Kind.IsMatch: false };

    /// <summary>Does nothing for a help that comes again and again.</summary>
    public static void MarkLearnt(string lesson)
    {
        if (LearntKeys.TryGetValue(lesson, out var key))
        {
            Prefs.SetInt(key, 1);
        }
    }

    private static bool IsLearnt(string lesson) => Prefs.GetInt(LearntKeys[lesson]) == 1;
}
