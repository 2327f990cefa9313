namespace Pexlor;

/// <summary>Told above everything without taking input. It goes where it hides nothing, and moves when the screen beneath changes.</summary>
public abstract class ScreenNotice : Component
{
    private const float Narrow = 480;
    private const float SlideSeconds = 0.35f;
    private const float GlideSeconds = 0.15f;

    private float usualWidth;
    private Rect place;

    /// <summary>What is seen of it.</summary>
    public Node Card { get; set; } = null!;

    /// <summary>Whether it comes at the right in a wide window rather than in the middle.</summary>
    protected virtual bool IsAtRight => false;

    internal void Stand()
    {
        Tween.Kill(Card, "Position");
        Layout.Settle();
        Card.Width = Math.Min(usualWidth, FreePlace.Area.Width);
        Fit(isNarrow: Card.Width < Narrow);
        Layout.Settle();
        var earlier = Node.Parent!.Children.Take(Node.SiblingIndex).Select(other => other.Get<ScreenNotice>()).OfType<ScreenNotice>().ToList();
        place = FreePlace.Find(Card.Size, IsAtRight, earlier.Select(other => other.place));
        Card.LocalPosition = place.Center;

        // Where there is room for one only, the other returns if it has not been read.
        earlier.Where(other => other.place.Overlaps(place)).ToList().ForEach(other => other.Node.DestroyNow());
    }

    /// <summary>Arranges what is on the card, which has its width.</summary>
    protected abstract void Fit(bool isNarrow);

    protected override void Wake() => usualWidth = Card.Width;

    protected override void Enable()
    {
        StackManager.GameWindowStackChangedEvent += OnStackChanged;
        Invoke(Glide, SlideSeconds);
    }

    protected override void Disable() => StackManager.GameWindowStackChangedEvent -= OnStackChanged;

    // Also called before the first frame.
    protected override void Resized() => Stand();

    private void OnStackChanged(Node? pushed, Node? popped) => Invoke(Glide, SlideSeconds);

    // A screen may have slid in beneath.
    private void Glide()
    {
        var from = Card.AnchoredPosition;
        Stand();
        var to = Card.AnchoredPosition;
        Card.AnchoredPosition = from;
        Card.MoveTo(to, GlideSeconds).Eased(Ease.CubicOut);
    }
}
