namespace Pexlor;

/// <summary>What the player sees of a change of the stack: screens coming and going, the dimmed window, stills as the ground under popups.</summary>
public sealed partial class ScreenScenery : Component
{
    private const float DimSeconds = 0.2f;
    private const float SettleSeconds = 0.6f;
    private const float RestSeconds = 0.1f;

    private readonly Dictionary<StackedScreen, Node> grounds = [];

    /// <summary>The window-sized shade among the screens of the stage.</summary>
    public Node Dim { get; set; } = null!;

    /// <summary>Lets a picture of a screen that is about to be destroyed make its way out.</summary>
    internal void SeeOff(StackedScreen closed)
    {
        if (closed.IsShown)
        {
            HandDown(closed);
            ScreenMotions.Leave(closed.Node, closed.Style.Motion, side: 1)?.SetAsLastSibling();
            Breathe(closed, "popup-out");
        }
    }

    /// <param name="stack">The open screens, bottom first, with their visibility decided.</param>
    internal void Arrange(List<StackedScreen> stack, List<StackedScreen> shownBefore, StackedScreen? pushed, StackedScreen? popped)
    {
        var cause = pushed ?? popped!;
        DropGround(cause);
        ShareParts(stack);

        for (var i = 0; i < stack.Count; i++)
        {
            var screen = stack[i];
            var wasShown = shownBefore.Contains(screen);
            if (screen.IsShown)
            {
                DropGround(screen);
                if (screen == pushed)
                {
                    ScreenMotions.Enter(screen.Node, screen.IsHome ? ScreenMotion.None : screen.Style.Motion, side: 1);
                    Breathe(screen, "popup-in");
                }
                else if (!wasShown)
                {
                    ScreenMotions.Enter(screen.Node, MotionBeside(screen, cause), side: -1);
                }
            }
            else if (wasShown && screen.Style.Kind == ScreenKind.Board && pushed is { Style.FadesBoard: true })
            {
                ScreenMotions.FadeBoard(screen.Node);
            }
            else
            {
                Hide(screen, IsGround(screen, stack[(i + 1)..]), wasShown ? MotionBeside(screen, cause) : ScreenMotion.None);
            }
        }

        PlaceDim(stack);
    }

    /// <summary>Something on a screen has changed. Where a still stands in for that screen, it is taken anew.</summary>
    public void Refresh(Node part)
    {
        if (GroundWith(part) is { } hidden)
        {
            Retake(hidden);
        }
    }

    /// <summary>The same for what changes many times in a row, like a list whose pictures arrive: once, when it has come to rest.</summary>
    public void RefreshSoon(Node part)
    {
        if (GroundWith(part) is not null)
        {
            CancelInvoke(nameof(RetakeGrounds));
            Invoke(nameof(RetakeGrounds), RestSeconds);
        }
    }

    protected override void Enable()
    {
        Localisation.Changed += OnGroundsOutdated;
        Screen.Resized += OnGroundsOutdated;
    }

    protected override void Disable()
    {
        Localisation.Changed -= OnGroundsOutdated;
        Screen.Resized -= OnGroundsOutdated;
    }

    private static void Breathe(StackedScreen screen, string sound)
    {
        if (screen.Style.Motion == ScreenMotion.Pop)
        {
            UIAudioController.Instance.OnPlayAudioOneShot(AudioClip.Named(sound));
        }
    }

    // A screen that covers all takes the others along with it, and popups make room for each other.
    private static ScreenMotion MotionBeside(StackedScreen screen, StackedScreen cause) =>
        cause.CoversAll ? cause.Style.Motion : cause.IsPopup && screen.IsCard ? screen.Style.Motion : ScreenMotion.None;

    private static bool IsGround(StackedScreen screen, List<StackedScreen> above) =>
        screen.Style.Kind != ScreenKind.Overlay
        && !above.Exists(other => other.CoversAll || (other.IsPopup && screen.IsCard) || (other.Style.Kind == ScreenKind.Tab && !screen.IsHome));

    // A frame later, when the screens have reworded or rearranged themselves; and again when a board has filled its tray and sharpened its pieces.
    private void OnGroundsOutdated()
    {
        CancelInvoke(nameof(RetakeGrounds));
        Invoke(nameof(RetakeGrounds), 0);
        Invoke(nameof(RetakeGrounds), SettleSeconds);
    }

    private StackedScreen? GroundWith(Node part) => grounds.Keys.FirstOrDefault(screen => part.IsWithin(screen.Node));

    private void RetakeGrounds()
    {
        // Sharing anew may drop a ground, whose screen would then be gone from sight.
        var hidden = grounds.Keys.ToList();
        ShareParts(arranged);
        hidden.ForEach(Retake);
    }

    private void Retake(StackedScreen screen)
    {
        DropGround(screen);
        Hide(screen, isGround: true, ScreenMotion.None);
    }

    private void Hide(StackedScreen screen, bool isGround, ScreenMotion motion)
    {
        if (!isGround)
        {
            DropGround(screen);
            if (ScreenMotions.Leave(screen.Node, motion, side: -1) is { } leaving)
            {
                // In front of the shade, which stands right behind the screen.
                leaving.SiblingIndex = screen.Node.SiblingIndex;
            }
        }
        else if (!grounds.ContainsKey(screen))
        {
            if (screen.IsHome || screen.Style.Kind == ScreenKind.Tab)
            {
                ScreenMotions.EndSlide(screen.Node);
            }

            if (ScreenMotions.TakeStill(screen.Node) is { } still)
            {
                grounds[screen] = still;
            }
        }

        ScreenMotions.Rest(screen.Node, alpha: 0);
    }

    private void PlaceDim(List<StackedScreen> stack)
    {
        var popups = stack[(stack.FindLastIndex(screen => !screen.IsPopup && screen.Style.Kind != ScreenKind.Overlay) + 1)..].FindAll(screen => screen.IsPopup);
        var shade = Dim.Group();
        shade.TakesPointer = popups.Count > 0;
        shade.FadeTo(popups.LastOrDefault()?.Style.Dim ?? 0, DimSeconds).InRealTime();
        if (popups.Count > 0)
        {
            // Beneath the lowest, so that the shade stands still while one makes room for the next.
            Dim.SetAsLastSibling();
            Dim.SiblingIndex = popups[0].Node.SiblingIndex;
        }
    }

    private void DropGround(StackedScreen screen)
    {
        if (grounds.Remove(screen, out var still))
        {
            still.DestroyNow();
        }
    }
}
