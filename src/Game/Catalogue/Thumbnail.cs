namespace Pexlor;

/// <summary>Beside a raw image: shows a puzzle's picture, decoded on a worker at the size shown, and kept only while it is near the view.</summary>
public sealed class Thumbnail : Component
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
        requested = ("", 0);
        Show(null);
    }

    protected override void Resized() => Load();

    private static Texture? Decode(string picture, int width)
    {
        var small = width <= 2 * Constants.thumbnilWidth ? PuzzlePictures.LoadThumbnail(picture) : null;
        if (small is null)
        {
            return PuzzlePictures.Load(picture, width);
        }

        using (small)
        {
            return small.Scaled(width, width * small.Height / small.Width);
        }
    }

    private void Load()
    {
        // In steps, so that dragging the window's edge does not decode in every frame.
        const int Step = Constants.thumbnilWidth;
        var pixels = Math.Max(Node.Width, Node.Height * PictureAspect) * Screen.Height / Canvas.Height;
        var wanted = (Picture, Width: Math.Max(1, (int)MathF.Ceiling(pixels / Step)) * Step);
        if (!isSeen || Picture == "" || (Picture == requested.Picture && wanted.Width <= requested.Width))
        {
            return;
        }

        requested = wanted;
        MainQueue.Run(() => Decode(wanted.Picture, wanted.Width), texture =>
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
            view.Color = view.Color.WithAlpha(0);
            view.FadeTo(1, FadeSeconds).InRealTime();
        }

        view.Texture?.Dispose();
        view.Texture = texture;
    }
}
