namespace Pexlor;

/// <summary>Beside a raw image: has a puzzle's picture made on a worker at the size shown, and keeps it only while it is near the view.</summary>
public abstract class PictureLoader : Component
{
    private const float FadeSeconds = 0.15f;
    private const float PictureAspect = (float)Constants.totalWidth / Constants.totalHeight;

    private RawImage view = null!;
    private bool isSeen;
    private (string Picture, FilterDetails? Effect, int Width) requested;

    /// <summary>The picture's name.</summary>
    public string Picture { get; private set; } = "";

    public FilterDetails Effect { get; private set; } = FilterDetails.None;

    public bool HasPicture => Node.Get<RawImage>()!.Texture is not null;

    protected override float SeenMargin => 500;

    /// <summary>Widths are asked for in multiples of this, so that dragging the window's edge does not load in every frame.</summary>
    protected abstract int WidthStep { get; }

    /// <summary>Shows a picture, with the effect that its started game has.</summary>
    public void Show(string picture, FilterDetails? effect = null)
    {
        (Picture, Effect) = (picture, effect ?? FilterDetails.None);
        Load();
    }

    /// <summary>For a tile that is used again: lets go of another entry's picture at once, instead of showing it until the new one is there.</summary>
    public void Exchange(string picture, FilterDetails? effect = null)
    {
        if (picture != Picture && HasPicture)
        {
            Release();
        }

        Show(picture, effect);
    }

    /// <summary>Runs on a worker; none when the picture cannot be read.</summary>
    protected abstract Texture? Make(string picture, FilterDetails effect, int width);

    /// <summary>Gets a picture from elsewhere that could not be made, and answers on the main thread.</summary>
    protected virtual void Fetch(string picture, int width, Action<Texture?> done) => done(null);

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
        requested = default;
        Replace(null);
    }

    private void Load()
    {
        var pixels = Math.Max(Node.Width, Node.Height * PictureAspect) * Screen.Height / Canvas.Height;
        var wanted = (Picture, Effect, Width: Math.Max(1, (int)MathF.Ceiling(pixels / WidthStep)) * WidthStep);
        if (!isSeen || Picture == "" || (Picture == requested.Picture && Effect == requested.Effect && wanted.Width <= requested.Width))
        {
            return;
        }

        requested = wanted;
        MainQueue.Run(() => Make(wanted.Picture, wanted.Effect, wanted.Width), texture =>
        {
            if (texture is null && requested == wanted)
            {
                Fetch(wanted.Picture, wanted.Width, Take);
            }
            else
            {
                Take(texture);
            }
        });

        void Take(Texture? texture)
        {
            if (requested == wanted)
            {
                Replace(texture);
            }
            else
            {
                texture?.Dispose();
            }
        }
    }

    // A popup may have opened meanwhile, and stand before a still of this screen.
    private void RefreshGround() => StackManager.Existing?.Scenery.RefreshSoon(Node);

    private void Replace(Texture? texture)
    {
        var isFirst = view.Texture is null;
        view.Texture?.Dispose();
        view.Texture = texture;
        if (texture is not null && isFirst)
        {
            view.Alpha = 0;
            view.FadeTo(1, FadeSeconds).InRealTime().OnComplete(RefreshGround);
        }
        else if (texture is not null)
        {
            RefreshGround();
        }
    }
}
