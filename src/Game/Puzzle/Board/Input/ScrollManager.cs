namespace Pexlor;

/// <summary>Scrolls the tray, until the pointer leaves it with a piece; then the hand takes the drag over.</summary>
public sealed class ScrollManager : ScrollView
{
    private PointerManager Hand => field ??= Node.GetAbove<PointerManager>()!;

    public override bool WantsDrag(PointerEvent e) => !Hand.IsHolding && base.WantsDrag(e);

    public override void OnDrag(PointerEvent e)
    {
        if (!Hand.PullsOutOfTray(e))
        {
            base.OnDrag(e);
            return;
        }

        OnEndDrag(e);
        GlideTo(Offset);
        e.HandDragTo(Hand);
    }
}
