namespace Pexlor;

/// <summary>A carousel of its children: the chosen one large in the middle, its neighbours smaller behind it. It always comes to rest on one.</summary>
public sealed class ScrollDailyPopup : Component, IDragHandler, IScrollHandler, IKeyHandler
{
    /// <summary>How far the pointer moves for one page.</summary>
    private const float PageWidth = 462;
    private const float SlowestFling = 100;
    private const int LongestFling = 4;
    private const float SideScale = 0.7f;
    private const float _effectTime = 0.2f;

    private readonly List<Node> pages = [];
    private float position;
    private float notches;

    /// <summary>It has chosen a page, and is on its way there.</summary>
    public event Action<int>? OnSettled;

    /// <summary>The page that is nearest to the middle.</summary>
    public event Action<int>? OnPassed;

    public int _currentPage { get; private set; }

    public bool IsLocked { get; set; }

    /// <summary>Where a release leads: the nearest page, or further by the speed, but at most four pages.</summary>
    /// <param name="position">In pages.</param>
    /// <param name="speed">Units a second; positive to the right, which is towards earlier pages.</param>
    /// <param name="count">The number of pages.</param>
    public static int PageAfterRelease(float position, float speed, int count)
    {
        var limit = Math.Min((int)(Math.Abs(speed) / 1000) + 1, LongestFling);
        var further = Math.Abs(speed) < SlowestFling ? 0 : Math.Clamp((int)(-speed / PageWidth), -limit, limit);
        return Math.Clamp((int)MathF.Round(position) + further, 0, count - 1);
    }

    public void Show(IEnumerable<Node> tiles, int page)
    {
        pages.Clear();
        pages.AddRange(tiles);
        Tween.Kill(this);
        Place(_currentPage = page);
    }

    public void ScrollTo(int page, float seconds = _effectTime)
    {
        page = Math.Clamp(page, 0, pages.Count - 1);
        Tweens.Number(this, nameof(position), () => position, Place, page, seconds).Eased(Ease.CubicOut);
        if (page != _currentPage)
        {
            _currentPage = page;
            Sound.Play("tick");
            Runtime.Raise(OnSettled, page, this);
        }
    }

    public void Turn(int by)
    {
        if (!IsLocked)
        {
            ScrollTo(_currentPage + by);
        }
    }

    public bool WantsDrag(PointerEvent e) => !IsLocked;

    public void OnBeginDrag(PointerEvent e) => Tween.Kill(this);

    public void OnDrag(PointerEvent e) => Place(Math.Clamp(position - e.DeltaIn(Node).X / PageWidth, -0.2f, pages.Count - 0.8f));

    public void OnEndDrag(PointerEvent e) =>
        ScrollTo(PageAfterRelease(position, e.IsCancelled ? 0 : e.Velocity.X * Canvas.WindowSize.Y / Screen.Height, pages.Count));

    // A trackpad sends a notch in many small shares.
    public bool OnScroll(PointerEvent e)
    {
        notches += e.Scroll.X - e.Scroll.Y;
        var whole = (int)notches;
        notches -= whole;
        Turn(whole);
        return true;
    }

    public bool OnKey(KeyEvent e)
    {
        var by = e.Key switch { Key.Left => -1, Key.Right => 1, Key.Home => -pages.Count, Key.End => pages.Count, _ => 0 };
        if (by != 0)
        {
            Turn(by);
        }

        return by != 0;
    }

    protected override void Resized() => Place(position);

    private void Place(float at)
    {
        position = at;
        foreach (var (index, page) in pages.Index().OrderByDescending(entry => Math.Abs(entry.Index - at)))
        {
            var away = Math.Abs(index - at);
            page.ActiveSelf = away < 2;
            if (page.ActiveSelf)
            {
                // Half way, two pages change places front to back; the bulge keeps them apart just then.
                var (near, side) = (Math.Min(away, 1), (Node.Width - page.Width * SideScale) / 2);
                var bulge = (page.Width * (1 + SideScale) / 4 + 6 - side / 2) * MathF.Sin(near * MathF.PI);
                page.AnchoredPosition = new Vector2(Math.Sign(index - at) * (near * side + bulge), 0);
                page.Scale = new Vector2(float.Lerp(1, SideScale, near) - 0.15f * (away - near));
                page.Group().Alpha = float.Lerp(1, 0.55f, near) * Math.Min(1, 2 - away);
                page.SetAsLastSibling();
            }
        }

        Runtime.Raise(OnPassed, Math.Clamp((int)MathF.Round(at), 0, Math.Max(0, pages.Count - 1)), this);
    }
}
