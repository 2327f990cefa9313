/*
 * Lays out tiles in rows and columns, page beside page on one long strip, and moves that strip
 * behind the viewport. The one piece of lasting position is anchor, the index of a tile; the page,
 * the strip's place and the dots are derived from it. Arrange and a resize set the places at once,
 * while a finished drag, wheel, key or timer ends in TurnTo, which slides there. TurnTo and
 * Arrange also start the wait for the next automatic turn afresh.
 */
using System.Globalization;

namespace Pexlor;

/// <summary>Lays tiles on as many pages as they need. The pages turn by drag, wheel, keys and arrows, and after a while by themselves.</summary>
public sealed class TilePages : Component, IDragHandler, IScrollHandler, IKeyHandler
{
    private const float TurnSeconds = 0.3f;
    private const float LeastSwipe = 30;
    private const float Gap = 12;

    [Child("Viewport")] private Node viewport = null!;
    [Child("Viewport/Tiles")] private Node tiles = null!;
    [Child("Pagging")] private Node pager = null!;
    [Child("Pagging/Dots/Dummy")] private Node dot = null!;
    [Child("Pagging/Previous")] private Button previous = null!;
    [Child("Pagging/Next")] private Button next = null!;

    /// <summary>
    /// The real time before which further wheel steps are swallowed, so that one stroke turns one
    /// page.
    /// </summary>
    private double wheelRestsUntil;

    /// <summary>The tile that is to stay in view when the pages are laid anew.</summary>
    private int anchor;

    public Vector2 Cell { get; set; } = new(132);

    /// <summary>Counted from 0.</summary>
    public int Page => anchor / PerPage;

    /// <summary>
    /// Rounds up: 13 tiles at 6 a page give (13 + 5) / 6 = 3 pages. Without tiles it is 0, which
    /// callers have to allow for.
    /// </summary>
    public int PageCount => (tiles.Children.Count + PerPage - 1) / PerPage;

    public int PerPage => Columns * Fitting(viewport.Height, Cell.Y);

    /// <summary>The parent of the tiles; call <see cref="Arrange"/> after changing them.</summary>
    public Node Tiles => tiles;

    private int Columns => Fitting(viewport.Width, Cell.X);

    private Vector2 Place => new(-Page * Pitch, 0);

    // Far enough apart that no page's shadow falls on the next.
    private float Pitch => viewport.Width + (2 * Gap);

    public void Arrange(int tileInView)
    {
        anchor = tileInView;
        Resized();
        RestartWaiting();
    }

    public void RestartWaiting()
    {
        // Drops the pending turn first, so that a single timer runs however often this is called.
        CancelInvoke();
        // The setting is read with a decimal point whatever the player's language. Text that is no
        // number, zero or less gives 6 seconds.
        var isSet = float.TryParse(FirebaseController.remoteConfig.spotad_swipeanimation_speed, CultureInfo.InvariantCulture, out var seconds) && seconds > 0;
        Invoke(SwipAnimation, isSet ? seconds : 6);
    }

    public void OnDrag(PointerEvent e)
    {
        // Neither the timer nor a running slide may pull the tiles while the pointer holds them.
        // OnEndDrag starts both again through TurnTo.
        CancelInvoke();
        Tween.Kill(tiles);
        tiles.AnchoredPosition += e.DeltaIn(Node) with { Y = 0 };
    }

    public void OnEndDrag(PointerEvent e)
    {
        // A cancelled drag counts as no swipe, so the strip slides back to its page. A swipe of
        // -50 passes the least of 30 and turns by 1, to the next page.
        var swipe = e.IsCancelled ? 0 : e.In(Node).X - Node.FromPixels(e.PressPosition).X;
        Turn(Math.Abs(swipe) > LeastSwipe ? -Math.Sign(swipe) : 0);
    }

    // A touchpad sends many small steps for one stroke.
    public bool OnScroll(PointerEvent e)
    {
        if (Clock.RealTime >= wheelRestsUntil)
        {
            wheelRestsUntil = Clock.RealTime + TurnSeconds;
            // The vertical step decides; the sideways one counts only when there is no vertical
            // one.
            Turn(e.Scroll.Y != 0 ? -Math.Sign(e.Scroll.Y) : Math.Sign(e.Scroll.X));
        }

        return true;
    }

    public bool OnKey(KeyEvent e)
    {
        var direction = e.Key switch { Key.Left or Key.PageUp => -1, Key.Right or Key.PageDown => 1, _ => 0 };
        if (direction != 0)
        {
            Turn(direction);
        }

        return direction != 0;
    }

    protected override void Resized()
    {
        var step = Cell + new Vector2(Gap);
        // Centres the columns. A viewport 600 wide with cells of 132 has steps of 144, 4 columns
        // and a margin of (600 - 576) / 2 = 12, so the first tile's centre is at 84.
        var margin = (viewport.Width - (Columns * step.X)) / 2;
        foreach (var (index, tile) in tiles.Children.Index())
        {
            var (page, place) = Math.DivRem(index, PerPage);
            var (row, column) = Math.DivRem(place, Columns);
            tile.Size = Cell;
            tile.AnchoredPosition = new((page * Pitch) + margin + ((column + 0.5f) * step.X), -(row + 0.5f) * step.Y);
        }

        // A running slide aims at a place reckoned from the old width, so it must end before the
        // strip is set.
        Tween.Kill(tiles);
        tiles.AnchoredPosition = Place;
        PageSelection();
    }

    /// <summary>
    /// At least 1 even in a viewport without size, because PerPage and Columns are divisors.
    /// </summary>
    private static int Fitting(float room, float size) => Math.Max(1, (int)(room / (size + Gap)));

    /// <summary>
    /// Stops at the first and last page, where the timer's turn wraps round. The inner Max keeps
    /// the upper bound from being -1 without tiles, on which Clamp would throw.
    /// </summary>
    private void Turn(int direction) => TurnTo(Math.Clamp(Page + direction, 0, Math.Max(0, PageCount - 1)));

    // A page never slides away from under the pointer.
    private void SwipAnimation() => TurnTo(PageCount == 0 || Node.PixelBounds.Contains(Input.MousePosition) ? Page : (Page + 1) % PageCount);

    private void TurnTo(int page)
    {
        // Must come before the slide and the dots, since Place and Page are read from it.
        anchor = page * PerPage;
        tiles.MoveTo(Place, TurnSeconds).Eased(Ease.CubicOut);
        PageSelection();
        RestartWaiting();
    }

    private void PageSelection()
    {
        var dots = dot.Parent!;
        // The hidden template is one of the children, so 3 pages need 4 of them. Dots are only
        // added here; those beyond the page count are hidden below.
        while (dots.Children.Count <= PageCount)
        {
            dot.Copy(name: $"Page{dots.Children.Count - 1}");
        }

        foreach (var (page, mark) in dots.Children.Skip(1).Index())
        {
            mark.ActiveSelf = page < PageCount;
            mark.Get<Image>()!.Color = Theme.Color(page == Page ? "blue" : "sandDeep");
        }

        (pager.ActiveSelf, previous.Interactable, next.Interactable) = (PageCount > 1, Page > 0, Page < PageCount - 1);
    }
}
