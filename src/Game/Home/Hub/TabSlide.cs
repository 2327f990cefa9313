namespace Pexlor;

/// <summary>Moves the contents of tabs by one stage's width. They fade as they go, because a wide window shows the stage's sides.</summary>
internal static class TabSlide
{
    private const float Seconds = 0.3f;

    /// <param name="side">1 from the right, -1 from the left. Content that is still on its way out turns round where it is.</param>
    public static void Enter(Node content, int side)
    {
        if (!Tween.IsRunning(content))
        {
            content.AnchoredPosition = Beside(side);
            content.Group().Alpha = 0;
        }

        content.ActiveSelf = true;
        content.Group().TakesPointer = true;
        Slide(content, Vector2.Zero, alpha: 1);
    }

    /// <summary>Slides content out and switches it off.</summary>
    public static void Leave(Node content, int side)
    {
        content.Group().TakesPointer = false;
        Slide(content, Beside(side), alpha: 0).OnComplete(() => content.ActiveSelf = false);
    }

    /// <summary>Slides out the picture of a screen that is about to be destroyed.</summary>
    public static void LeaveAsStill(Node screen, int side)
    {
        if (screen.IsActive && screen.Group().Alpha > 0)
        {
            var still = Still.Of(screen).Node;
            Slide(still, still.AnchoredPosition + Beside(side), alpha: 0).OnComplete(still.Destroy);
        }
    }

    /// <summary>Puts sliding content where it is going.</summary>
    public static void Finish(Node content)
    {
        Tween.Complete(content.Group(), nameof(CanvasGroup.Alpha));
        Tween.Complete(content, "Position");
    }

    private static Tween Slide(Node node, Vector2 to, float alpha)
    {
        node.FadeTo(alpha, Seconds).Eased(Ease.CubicInOut).InRealTime();
        return node.MoveTo(to, Seconds).Eased(Ease.CubicInOut).InRealTime();
    }

    private static Vector2 Beside(int side) => new(side * Canvas.StageSize.X, 0);
}
