namespace Pexlor;

/// <summary>Beside a raw image: has a puzzle's picture made on a worker at the size shown, and keeps it only while it is near the view.</summary>
public abstract class PictureLoader : Component
{
    private const float FadeSeconds = 0.15f;
    private const float PictureAspect = (float)Constants.totalWidth / Constants.totalHeight;

    private RawImage view = null!;
    private bool isSeen;
    private (string Picture, int Width) requested = ("", 0);

    /// <summary>The picture's name.</summary>
    public string Picture
    {
        get;
        set
        {
            field = value;
            Load();
        }
    } = "";

    protected override float SeenMargin => 500;

    /// <summary>Widths are asked for in multiples of this, so that dragging the window's edge does not load in every frame.</summary>
    protected abstract int WidthStep { get; }

    /// <summary>Runs on a worker; none when the picture cannot be read.</summary>
    protected abstract Texture? Make(string picture, int width);

    protected override void Wake() => view = Node.Get<RawImage>()!;

    protected override void Seen()
    {
        isSeen = true;
        Screen.Resized += Load;
        Load();
    }

    protected override void Unseen()
    {
        isSeen = false;
        Screen.Resized -= Load;
        Release();
    }

    protected override void Resized() => Load();

    protected virtual void Release()
    {
        requested = ("", 0);
        Show(null);
    }

    private void Load()
    {
        var pixels = Math.Max(Node.Width, Node.Height * PictureAspect) * Screen.Height / Canvas.Height;
        var wanted = (Picture, Width: Math.Max(1, (int)MathF.Ceiling(pixels / WidthStep)) * WidthStep);
        if (!isSeen || Picture == "" || (Picture == requested.Picture && wanted.Width <= requested.Width))
        {
            return;
        }

        requested = wanted;
        MainQueue.Run(() => Make(wanted.Picture, wanted.Width), texture =>
        {
            if (requested == wanted)
            {
                Show(texture);
            }
            else
            {
                texture?.Dispose();
            }
        });
    }

    private void Show(Texture? texture)
    {
        if (view.Texture is null && texture is not null)
        {
            view.Alpha = 0;
            view.FadeTo(1, FadeSeconds).InRealTime();
        }

        view.Texture?.Dispose();
        view.Texture = texture;
    }
}
