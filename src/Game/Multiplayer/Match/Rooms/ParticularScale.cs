namespace Pexlor;

/// <summary>Places a card of the carousel by its distance from the middle. Only the middle one is usable; a click on another brings it there.</summary>
public sealed class ParticularScale : Component, IPointerHandler
{
    private const float minimumScale = 0.75f;
    private const float SideX = 194;
    private const float SideY = 27;

    // Cards swing wide as they pass each other, so that neither is seen to jump in front.
    private const float Swing = 165;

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

        // Further ones shrink behind their neighbour, and are gone when it covers them.
        Node.ActiveSelf = distance < 1.6f;
        Node.Scale = new(1 - (1 - minimumScale) * near - 0.3f * far);
        Node.AnchoredPosition = new(side * (SideX * near + Swing * MathF.Sin(MathF.PI * near)), SideY * near);
        veil.Alpha = near;
        veil.Node.ActiveSelf = near > 0.01f;
        faces.Interactable = faces.TakesPointer = distance < 0.25f;
        if (Node.Get<RoomPrizeUpdater>() is { } card)
        {
            card.FadeWords(Math.Clamp(2 - 2.2f * near, 0, 1));
            if (!faces.Interactable)
            {
                card.Flip(toRules: false);
            }
        }
    }

    public void OnPointerClick(PointerEvent e)
    {
        Node.Get<RoomPrizeUpdater>()?.Flip(toRules: false);
        carousel.ScrollTo(page);
    }
}
