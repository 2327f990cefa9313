namespace Pexlor;

/// <summary>The carousel of rooms. It turns by drag, wheel, arrow keys and buttons, and always comes to rest on a card.</summary>
public sealed class ScrollMovement : Component, IDragHandler, IScrollHandler, IKeyHandler, IPointerHandler
{
    /// <summary>How far the pointer moves for one card.</summary>
    private const float _childSizeWidth = 420;

    private const float _effectTime = 0.25f;
    private const float SlowestFling = 100;

    [Child("btn_previous")] private Node previous = null!;
    [Child("btn_next")] private Node next = null!;
    [Child("Dots/Dot")] private Node dotPattern = null!;

    private ParticularScale[] cards = [];
    private Image[] dots = [];
    private int centred = -1;
    private float wheel;

    /// <summary>In cards; whole at rest.</summary>
    private float position;

    private RoomPrizeUpdater? CentredCard => cards.ElementAtOrDefault(centred)?.Node.Get<RoomPrizeUpdater>();

    [Child("RoomsContainer")]
    public Node RoomsContainer { get; private set; } = null!;

    /// <summary>The card at which the row rests, or to which it is on its way.</summary>
    public int _currentPage { get; private set; }

    /// <summary>Where a release ends: a slow one at the nearest card, a fling further on, but at most four cards from where the drag began.</summary>
    /// <param name="velocity">Of the pointer, in units a second.</param>
    public static int MovementFunction(float position, float velocity, int previousPage)
    {
        var nearest = (int)MathF.Round(position);
        if (Math.Abs(velocity) < SlowestFling)
        {
            return nearest;
        }

        var maxStep = Math.Min(4, (int)Math.Abs(velocity / 700) + 1);
        return Math.Clamp(nearest + (int)(-velocity / _childSizeWidth), Math.Min(nearest, previousPage - maxStep), Math.Max(nearest, previousPage + maxStep));
    }

    /// <summary>Takes the children of <see cref="RoomsContainer"/> as its cards.</summary>
    public void Start1(int _startPage)
    {
        cards = [.. RoomsContainer.AllBelow<ParticularScale>()];
        dots = [.. cards.Select(_ => dotPattern.Copy().Get<Image>()!)];
        foreach (var (page, card) in cards.Index())
        {
            card.ScaleSetting(this, page);
        }

        MoveTo(_currentPage = Within(_startPage));
    }

    public void ScrollTo(int page)
    {
        _currentPage = Within(page);
        Tweens.Number(this, nameof(position), () => position, MoveTo, _currentPage, _effectTime).Eased(Ease.CubicOut);
    }

    public void OnBeginDrag(PointerEvent e) => Tween.Kill(this, nameof(position));

    public void OnDrag(PointerEvent e) => MoveTo(Math.Clamp(position - e.DeltaIn(Node).X / _childSizeWidth, -0.2f, cards.Length - 0.8f));

    public void OnEndDrag(PointerEvent e) =>
        ScrollTo(MovementFunction(position, e.IsCancelled ? 0 : e.In(Node).X - Node.FromPixels(e.Position - e.Velocity).X, _currentPage));

    public bool OnScroll(PointerEvent e)
    {
        // A touchpad sends many small steps.
        wheel += e.Scroll.X - e.Scroll.Y;
        if (Math.Abs(wheel) >= 1)
        {
            Turn(Math.Sign(wheel));
            wheel = 0;
        }

        return true;
    }

    public bool OnKey(KeyEvent e)
    {
        if (e.Key == Key.Escape && CentredCard is { ShowsRules: true } turned)
        {
            turned.Flip(toRules: false);
            return true;
        }

        var steps = e.Key switch { Key.Left => -1, Key.Right => 1, Key.Home => -cards.Length, Key.End => cards.Length, _ => 0 };
        if (steps != 0)
        {
            Turn(steps);
        }

        return steps != 0;
    }

    public void OnPointerClick(PointerEvent e) => CentredCard?.Flip(toRules: false);

    protected override void LateUpdate() => ShowArrows();

    protected override void Resized()
    {
        if (cards.Length > 0)
        {
            MoveTo(position);
        }
    }

    // In a narrow window the arrows lie over the card, where they would cover its rules.
    private void ShowArrows()
    {
        var isFree = CentredCard is not { ShowsRules: true };
        (previous.ActiveSelf, next.ActiveSelf) = (isFree && centred > 0, isFree && centred < cards.Length - 1);
    }

    private int Within(int page) => Math.Clamp(page, 0, Math.Max(0, cards.Length - 1));

    private void Turn(int steps) => ScrollTo(_currentPage + steps);

    private void MoveTo(float to)
    {
        position = to;
        for (var page = 0; page < cards.Length; page++)
        {
            cards[page].Place(page - position);
            var nearness = Math.Max(0, 1 - Math.Abs(page - position));
            dots[page].Node.Size = new(20 + 24 * nearness, 20);
            dots[page].Alpha = 0.5f + 0.5f * nearness;
        }

        var nearest = Within((int)MathF.Round(position));
        if (nearest == centred)
        {
            return;
        }

        if (centred >= 0)
        {
            Sound.Play("tick");
            cards[nearest].Node.Get<RoomPrizeUpdater>()?.Highlight();
        }

        centred = nearest;
        ShowArrows();
        foreach (var (_, card) in cards.Index().OrderByDescending(entry => Math.Abs(entry.Index - centred)))
        {
            card.Node.SetAsLastSibling();
        }
    }
}
