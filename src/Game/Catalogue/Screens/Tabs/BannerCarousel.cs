namespace Pexlor;

/// <summary>
/// The banners above the rows, one at a time. Once the player has turned them, they go on turning by themselves.
/// In the wide form the first one stands still, and the kinds of pictures on the others turn beside it, as many at a time as fit.
/// </summary>
public sealed class BannerCarousel : Component, IDragHandler
{
    private const float SlideSeconds = 0.7f;
    private const float LeastSwipe = 100;
    private const float Gap = 28;
    private const int ColumnsOfFirst = 3;

    [Child("Viewport/BannerContent")] private Node BannerContent = null!;
    [Child("Viewport/BannerContent")] private AllPuzzleInBanner[] banners = [];
    [Child("First")] private Node first = null!;
    [Child("Viewport")] private Node viewport = null!;
    [Child("ImageBannerNo/Label")] private Text ImageBannerNo = null!;
    [Child("btn_left")] private Node left = null!;
    [Child("btn_right")] private Node right = null!;

    private bool hasCategories;

    /// <summary>The banner that is shown, counted from 1.</summary>
    public int nos_i { get; private set; } = 1;

    private int PageCount => Canvas.IsWide
        ? (Turning.Count * BannerChoice.PerBanner + KindsInSight - 1) / KindsInSight
        : Turning.Count;

    /// <summary>Those that share the line that turns.</summary>
    private List<AllPuzzleInBanner> Turning => [.. banners.Where(banner => banner.Node.ActiveSelf && banner.Node.Parent == BannerContent)];

    private int KindsInSight => Math.Max(1, WideSheet.ColumnsIn(Node.Width) - (banners[0].Node.ActiveSelf ? ColumnsOfFirst : 0));

    private float ColumnPitch => WideSheet.ColumnWidth(Node.Width) + WideSheet.Gap;

    /// <summary>From one page to the next. The last one ends where the line does.</summary>
    private Vector2 Place => Canvas.IsWide
        ? new(-Math.Min((nos_i - 1) * KindsInSight, Turning.Count * BannerChoice.PerBanner - KindsInSight) * ColumnPitch, 0)
        : new((1 - nos_i) * (Node.Width + Gap), 0);

    public bool WantsDrag(PointerEvent e) => Vector2.Abs(e.Position - e.PressPosition) is var moved && moved.X > moved.Y;

    public void OnDrag(PointerEvent e)
    {
        CancelInvoke(nameof(StartBannerAnim));
        Tween.Kill(BannerContent);
        BannerContent.AnchoredPosition += e.DeltaIn(Node) with { Y = 0 };
    }

    public void OnEndDrag(PointerEvent e)
    {
        var swipe = e.IsCancelled ? 0 : (e.In(Node) - Node.FromPixels(e.PressPosition)).X;
        MoveScrollToPosition(Math.Abs(swipe) > LeastSwipe ? -Math.Sign(swipe) : 0);
    }

    protected override void Enable()
    {
        DiscoveryScreenManager.OnListsChanged += SetDataOfBanner;
        DiscoveryScreenManager.SetDataAfterDownload += RemoveBanner;
        StackManager.GameWindowStackChangedEvent += OnStackChanged;
        banners[0].Node.ActiveSelf = FirebaseController.remoteConfig.LastPuzzleCompleted_banner >= 0;
        SetDataOfBanner();
        Resized();
    }

    protected override void Disable()
    {
        DiscoveryScreenManager.OnListsChanged -= SetDataOfBanner;
        DiscoveryScreenManager.SetDataAfterDownload -= RemoveBanner;
        StackManager.GameWindowStackChangedEvent -= OnStackChanged;
        CancelInvoke();
    }

    protected override void Resized()
    {
        if (Canvas.IsWide)
        {
            // The first banner's columns, then the others'.
            var start = banners[0].Node.ActiveSelf ? ColumnsOfFirst * ColumnPitch : 0;
            first.OffsetMin = first.OffsetMin with { X = -Node.Width / 2 };
            first.OffsetMax = first.OffsetMax with { X = start - WideSheet.Gap - Node.Width / 2 };
            viewport.OffsetMin = viewport.OffsetMin with { X = start };
            left.AnchoredPosition = left.AnchoredPosition with { X = start - WideSheet.Gap };
        }

        var pitch = Canvas.IsWide ? BannerChoice.PerBanner * ColumnPitch : Node.Width + Gap;
        var width = pitch - (Canvas.IsWide ? WideSheet.Gap : Gap);
        foreach (var (index, page) in Turning.Index())
        {
            page.Node.OffsetMin = page.Node.OffsetMin with { X = index * pitch };
            page.Node.OffsetMax = page.Node.OffsetMax with { X = index * pitch + width - BannerContent.Width };
        }

        nos_i = Math.Clamp(nos_i, 1, Math.Max(1, PageCount));
        Tween.Kill(BannerContent);
        BannerContent.AnchoredPosition = Place;
        ShowPosition();
    }

    // The categories are drawn once, so that they stay while the player looks at them.
    private void SetDataOfBanner()
    {
        var (catalogue, pictures) = (DiscoveryScreenManager.Instance, BannerChoice.DiscoveryBannerImage());
        banners[0].SetLastPlayedImage(pictures[0]);
        if (hasCategories)
        {
            return;
        }

        var choice = BannerChoice.Draw(catalogue.discoveryAllCategoryList, catalogue.Store, BannerChoice.LastPlayed);
        hasCategories = choice is not null;
        banners[1].Show(choice?.Related, pictures[1]);
        banners[2].Show(choice?.Others, pictures[2]);
    }

    private void OnStackChanged(Node? pushed, Node? popped) => SetDataOfBanner();

    private void RemoveBanner(DiscoveryALLDataImageList item, bool hasFailed)
    {
        if (item.IsPack && !hasFailed)
        {
            TurnTo(1);
        }
    }

    private void MoveScrollToPosition(int direction) => TurnTo(Math.Clamp(nos_i + direction, 1, PageCount));

    // They wait while something covers them, and never slide away from under the pointer.
    private void StartBannerAnim()
    {
        if (Node.PixelBounds.Contains(Input.MousePosition) || StackManager.Instance.PeekScreenName() != DiscoveryScreenManager.ScreenName)
        {
            Invoke(nameof(StartBannerAnim), FirebaseController.remoteConfig.disc_banner_delay);
        }
        else
        {
            TurnTo(nos_i % PageCount + 1);
        }
    }

    private void TurnTo(int page)
    {
        nos_i = page;
        BannerContent.MoveTo(Place, SlideSeconds).Eased(Ease.CubicOut);
        ShowPosition();
        CancelInvoke(nameof(StartBannerAnim));
        Invoke(nameof(StartBannerAnim), SlideSeconds + FirebaseController.remoteConfig.disc_banner_delay);
    }

    private void ShowPosition()
    {
        ImageBannerNo.Value = $"{nos_i}/{PageCount}";
        (left.ActiveSelf, right.ActiveSelf) = (nos_i > 1, nos_i < PageCount);
    }
}
