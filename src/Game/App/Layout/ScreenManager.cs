namespace Pexlor;

/// <summary>The screen in pixels as the game sees it: the window while the board is open, otherwise the stage. All of it is safe area.</summary>
public static class ScreenManager
{
    public static WindowShape Shape => new(GetScreenWidth(), GetScreenHeight());

    public static int GetScreenWidth() =>
        StackManager.HasBoard ? Screen.Width : Math.Min(Screen.Width, (int)(Screen.Height * Canvas.WidestStage / Canvas.Height));

    public static int GetScreenHeight() => Screen.Height;
}
