namespace Pexlor;

/// <summary>The home's strip. The stage has no room for it, so it stands at its side in a window that is wide enough.</summary>
public sealed class HomeGameStrip : GameStrip
{
    private const float LeastAspect = 1.05f;
    private const float LeastWideWidth = 1800;

    protected override bool HasGames => base.HasGames && (Canvas.IsWide ? Canvas.WindowSize.X >= LeastWideWidth : Screen.Aspect >= LeastAspect);

    protected override void Wake()
    {
        base.Wake();
        Screen.Resized += Refresh;
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        Screen.Resized -= Refresh;
    }
}
