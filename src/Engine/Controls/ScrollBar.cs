namespace Pexlor.Engine;

/// <summary>Shows where a <see cref="ScrollView"/> stands and lets it be dragged there. Its object is the track.</summary>
public sealed class ScrollBar : Component, IPointerHandler, IDragHandler, IHitShape
{
    private const float ShortestThumb = 64;
    private const float Reach = 8;
    private const float StateTime = 0.13f;

    private float grip;
    private bool hovered;
    private bool held;

    /// <summary>By default the nearest view above.</summary>
    public ScrollView View { get => field ??= Node.GetAbove<ScrollView>()!; set; }

    /// <summary>A child of the track; hidden while everything fits.</summary>
    public Node Thumb { get; set; } = null!;

    private int Axis => View.Horizontal ? 0 : 1;

    private float ThumbShare => Math.Min(1, Math.Max(View.ViewLength / Math.Max(1, View.ContentLength), ShortestThumb / Math.Max(1, Node.Size[Axis])));

    private float ThumbStart => View.Share * (1 - ThumbShare);

    bool IHitShape.Hits(Vector2 point) => View.MaxOffset > 0 && Node.Rect.Grown(Reach).Contains(point);

    void IPointerHandler.OnPointerDown(PointerEvent e)
    {
        if (e.Button != PointerButton.Left)
        {
            return;
        }

        Feel(ref held, true);
        grip = ShareAt(e) - ThumbStart;
        if (grip < 0 || grip > ThumbShare)
        {
            grip = ThumbShare / 2;
        }

        OnDrag(e);
    }

    void IPointerHandler.OnPointerUp(PointerEvent e) => Feel(ref held, false);

    void IPointerHandler.OnPointerEnter(PointerEvent e) => Feel(ref hovered, true);

    void IPointerHandler.OnPointerExit(PointerEvent e) => Feel(ref hovered, false);

    float IDragHandler.DragThreshold(PointerEvent e) => 0;

    public void OnDrag(PointerEvent e)
    {
        if (e.Button == PointerButton.Left && ThumbShare < 1)
        {
            View.Share = (ShareAt(e) - grip) / (1 - ThumbShare);
        }
    }

    protected override void LateUpdate()
    {
        Thumb.ActiveSelf = View.MaxOffset > 0;
        var length = Node.Size[Axis];
        var (size, place) = (Node.Size, Vector2.Zero);
        size[Axis] = length * ThumbShare;
        place[Axis] = length * (ThumbStart + ThumbShare / 2 - 0.5f) * (View.Horizontal ? 1 : -1);
        Thumb.AnchorMin = Thumb.AnchorMax = Thumb.Pivot = new Vector2(0.5f);
        Thumb.SizeDelta = size;
        Thumb.AnchoredPosition = place;
    }

    private void Feel(ref bool flag, bool value)
    {
        flag = value;
        Thumb.Get<Image>()?.EaseTo(held ? "pressed" : hovered ? "hover" : "normal", StateTime);
    }

    private float ShareAt(PointerEvent e)
    {
        var share = (e.In(Node) - Node.Rect.Min)[Axis] / Node.Size[Axis];
        return View.Horizontal ? share : 1 - share;
    }
}
