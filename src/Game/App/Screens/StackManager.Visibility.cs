namespace Pexlor;

// Which stacked screens are visible and take input.
public sealed partial class StackManager
{
    /// <summary>Turns the decisions made here into motion, dimming and stills.</summary>
    public ScreenScenery Scenery { get; set; } = null!;

    /// <summary>Whether a screen is open and itself visible, rather than hidden or stood in for by its picture.</summary>
    public bool IsShown(Node screen) => EntryOf(screen)?.IsShown ?? false;

    public bool TakesInput(Node screen) => EntryOf(screen)?.TakesInput ?? false;

    private void OnGameWindowStackChanged(StackedScreen? pushed, StackedScreen? popped)
    {
        var shownBefore = stack.FindAll(screen => screen.IsShown);
        DecideVisibility();
        Scenery.Arrange(stack, shownBefore, pushed, popped);
        Runtime.Raise(GameWindowStackChangedEvent, pushed?.Node, popped?.Node, "A listener of the screen stack");
    }

    private void DecideVisibility()
    {
        var isHomeHidden = false;
        var isCovered = false;
        var isReplaced = false;
        StackedScreen? above = null;
        for (var i = stack.Count - 1; i >= 0; i--)
        {
            var screen = stack[i];
            var isHidden = screen.IsHome ? isHomeHidden : isCovered || (isReplaced && screen.IsCard) || above is { SparesBeneath: false };
            screen.IsShown = above is null || !isHidden;
            var isReached = above is null || screen.IsHome || above is { Style.PassesInput: true, TakesInput: true };
            screen.TakesInput = screen.IsShown && isReached;
            isHomeHidden |= screen.HidesHome;
            isCovered |= screen.CoversAll || screen.Style.Kind == ScreenKind.Tab;
            isReplaced |= screen.IsPopup;
            above = screen;
        }
    }
}
