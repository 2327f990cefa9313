namespace Pexlor;

/// <summary>Places a card of the carousel by its distance from the middle. A click on one at the side brings it there; in a wide window, one on its price enters the room.</summary>
public sealed class ParticularScale : Component, IPointerHandler
{
    private const float minimumScale = 0.75f;
    private const float SideX = 194;
    private const float SideY = 27;

    // Cards swing wide as they pass each other, so that neither is seen to jump in front.
    private const float Swing = 165;

    // In a wide window the cards lie side by side, so that rooms can be compared.
    private const float NextX = 520;
    private const float FurtherX = 448;

    [Child("Faces")] private CanvasGroup faces = null!;
    [Child("Veil")] private Image veil = null!;

    private ScrollMovement carousel = null!;
    private int page;

    public void ScaleSetting(ScrollMovement of, int place) => (carousel, page) = (of, place);

    /// <param name="offset">In cards from the middle, negative to the left.</param>
    public void Place(float offset)
    {
        var (distance, side) = (Math.Abs(offset), Math.Sign(offset));
        var (near, far) = (Math.Min(distance, 1), Math.Max(0, distance - 1));
        if (Canvas.IsWide)
        {
            var x = NextX * near + FurtherX * far;
            Node.ActiveSelf = x - FurtherX / 2 < Canvas.WindowSize.X / 2;
            Node.Scale = new(1 - (1 - minimumScale) * near);
            Node.AnchoredPosition = new(side * x, 0);
        }
        else
        {
            // Further ones shrink behind their neighbour, and are gone when it covers them.
            Node.ActiveSelf = distance < 1.6f;
            Node.Scale = new(1 - (1 - minimumScale) * near - 0.3f * far);
            Node.AnchoredPosition = new(side * (SideX * near + Swing * MathF.Sin(MathF.PI * near)), SideY * near);
        }

        veil.Alpha = near;
        veil.Node.ActiveSelf = near > 0.01f;
        faces.Interactable = faces.TakesPointer = distance < 0.25f;
        if (Node.Get<RoomPrizeUpdater>() is { } card)
        {
            var words = Math.Clamp(2 - 2.2f * near, 0, 1);
            card.FadeWords(Canvas.IsWide ? 1 : words);
            card.FadeInfo(words);
            if (!faces.Interactable)
            {
                card.Flip(toRules: false);
            }
        }
    }

    public void OnPointerClick(PointerEvent e)
    {
        var room = Node.Get<RoomPrizeUpdater>();
        if (Canvas.IsWide && !faces.Interactable && room?.TryPlay(e) == true)
        {
            return;
        }

        room?.Flip(toRules: false);
        carousel.ScrollTo(page);
    }
}
