namespace Pexlor;

/// <summary>The ways in which screens come and go. A screen leaves as a still, so that nothing has to wait for it.</summary>
internal static class ScreenMotions
{
    private const float PopInSeconds = 0.28f;
    private const float PopFadeSeconds = 0.12f;
    private const float PopOutSeconds = 0.16f;
    private const float PopInScale = 0.86f;
    private const float PopOutScale = 0.94f;
    private const float SlideSeconds = 0.3f;
    private const float FadeSeconds = 0.2f;

    /// <param name="side">For a slide: 1 from the right, -1 from the left.</param>
    public static void Enter(Node screen, ScreenMotion motion, int side)
    {
        Rest(screen, alpha: motion == ScreenMotion.Fade ? 0 : 1);
        switch (motion)
        {
            case ScreenMotion.Pop:
                // Only the card: what stands around it takes over from the screen beneath, and must not blink.
                var card = CardOf(screen);
                var scale = card.Scale;
                card.Scale *= PopInScale;
                card.ScaleTo(scale, PopInSeconds).Eased(Ease.BackOut).InRealTime();
                card.Group().Alpha = 0;
                card.FadeTo(1, PopFadeSeconds).InRealTime();
                break;
            case ScreenMotion.Slide:
                screen.AnchoredPosition = Beside(side);
                screen.MoveTo(Vector2.Zero, SlideSeconds).Eased(Ease.CubicInOut).InRealTime();
                break;
            case ScreenMotion.Fade:
                screen.FadeTo(1, FadeSeconds).InRealTime();
                break;
        }
    }

    /// <summary>Sends a still of the screen on its way and returns it; it removes itself.</summary>
    public static Node? Leave(Node screen, ScreenMotion motion, int side)
    {
        // A screen that was opened and closed within one frame has never been seen.
        if (motion == ScreenMotion.None || screen.Group().Alpha == 0 || CardOf(screen).Group().Alpha == 0 || TakeStill(screen) is not { } still)
        {
            return null;
        }

        if (motion == ScreenMotion.Pop)
        {
            still.ScaleTo(still.Scale * PopOutScale, PopOutSeconds).Eased(Ease.CubicIn).InRealTime();
        }

        var way = motion switch
        {
            ScreenMotion.Slide => still.MoveTo(still.AnchoredPosition + Beside(side), SlideSeconds).Eased(Ease.CubicInOut),
            ScreenMotion.Pop => still.FadeTo(0, PopOutSeconds).Eased(Ease.CubicIn),
            _ => still.FadeTo(0, FadeSeconds),
        };
        way.InRealTime().OnComplete(still.Destroy);
        return still;
    }

    /// <summary>The finished board lingers behind the result; in English, until the words of praise have been shown.</summary>
    public static void FadeBoard(Node board) => board.FadeTo(0, 0.7f).After(Localisation.LanguageTag == "en" ? 2.1f : 0);

    /// <summary>Ends a screen's own way in.</summary>
    public static void Rest(Node screen, float alpha)
    {
        Tween.Complete(screen, "Position");
        Tween.Complete(CardOf(screen), nameof(Node.Scale));
        if (screen.Get<ScreenStyle>() is { Motion: ScreenMotion.Pop })
        {
            Tween.Complete(CardOf(screen).Group(), nameof(CanvasGroup.Alpha));
        }

        Tween.Kill(screen.Group());
        screen.Group().Alpha = alpha;
    }

    /// <summary>Ends the slide of what a tab or the home shows beneath the bar.</summary>
    public static void EndSlide(Node screen)
    {
        foreach (var content in screen.Children.ToList())
        {
            if (content.Get<CanvasGroup>() is { } group)
            {
                Tween.Complete(group, nameof(CanvasGroup.Alpha));
                Tween.Complete(content, "Position");
            }
        }
    }

    /// <summary>A picture of the screen at rest, in its place among its siblings.</summary>
    public static Node? TakeStill(Node screen)
    {
        Rest(screen, alpha: 1);
        return screen.IsActive ? Still.Of(screen).Node : null;
    }

    private static Node CardOf(Node screen) => screen.Child("MainContent") ?? screen;

    private static Vector2 Beside(int side) => new(side * Canvas.WindowSize.X, 0);
}
