namespace Pexlor;

/// <summary>Beside a raw image: a picture as a puzzle in the making, painted on a worker.</summary>
public sealed class Showpiece : Component
{
    private const float FadeSeconds = 0.2f;

    private RawImage view = null!;
    private (string Picture, int Width) requested = ("", 0);

    public void Show(string picture)
    {
        // Half the packaged size decodes fastest, and is sharp in all but the largest windows.
        var wanted = (Picture: picture, Width: Screen.Height > 1600 ? 2250 : 1125);
        if (picture == "" || wanted == requested)
        {
            return;
        }

        requested = wanted;
        MainQueue.Run(() => ShowpiecePainter.Paint(wanted.Picture, wanted.Width), texture =>
        {
            if (IsDestroyed || requested != wanted)
            {
                texture?.Dispose();
                return;
            }

            if (view.Texture is null)
            {
                view.Color = view.Color.WithAlpha(0);
                view.FadeTo(1, FadeSeconds).InRealTime();
            }

            view.Texture?.Dispose();
            view.Texture = texture;
        });
    }

    protected override void Wake()
    {
        view = Node.Get<RawImage>()!;
        Screen.Resized += OnWindowResized;
    }

    protected override void Destroyed()
    {
        Screen.Resized -= OnWindowResized;
        view.Texture?.Dispose();
    }

    private void OnWindowResized() => Show(requested.Picture);
}
