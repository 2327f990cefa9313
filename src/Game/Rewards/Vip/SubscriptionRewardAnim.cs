using System.Runtime.InteropServices;

namespace Pexlor;

/// <summary>The week's gift, granted already: three times the player turns one of three cards.</summary>
public sealed class SubscriptionRewardAnim : CardShow, IBackHandler
{
    public const string ScreenName = "SubscriptionRewardAnim1";

    private const float NextStackSeconds = 4;
    private const float Spread = 200;

    [Child("Stack")] private Node cardStack = null!;
    [Child("Stack/Cards")] private Button[] cards = [];
    [Child("Stack/handParent")] private Node hand = null!;
    [Child("Festive")] private Node festive = null!;

    public bool isGreatPressed { get; private set; }

    public bool OnBackButton() => isGreatPressed;

    protected override void Begin(Haul haul)
    {
        Rng.Shared.Shuffle(CollectionsMarshal.AsSpan(_cardDetails));
        festive.ActiveSelf = true;
        hand.ActiveSelf = SubscriptionController.GiftsTaken <= 1;
        Sound.Play("gift-open");
        DealStack();
    }

    protected override void GoOn()
    {
        CancelInvoke(nameof(GoOn));
        if (YouGotAnimationDone || cardStack.ActiveSelf)
        {
            return;
        }

        if (CardsLeft > 0)
        {
            DisposeVisibleCard();
            DealStack();
        }
        else
        {
            OnAllCardAnimationCompelte();
        }
    }

    protected override void OnCardShown()
    {
        Say("txt_clickToGoOn");
        Invoke(nameof(GoOn), NextStackSeconds);
    }

    private void DealStack()
    {
        cardStack.ActiveSelf = true;
        Say("txt_pickACard");
        Sound.Play("pieces-deal");
        foreach (var (index, card) in cards.Index())
        {
            var side = index - 1;
            (card.Node.AnchoredPosition, card.Node.Rotation) = (new Vector2(0, -520), 0);
            Moves.Add(card.Node.MoveTo(new Vector2(side * Spread, -22 * Math.Abs(side)), 0.45f)).After(0.08f * index).Eased(Ease.BackOut);
            Moves.Add(card.Node.RotateTo(-7 * side, 0.45f)).After(0.08f * index);
        }
    }

    private void onCardClick(Node card)
    {
        Moves.Finish();
        cardStack.ActiveSelf = hand.ActiveSelf = false;
        AnimateCard(card, card.Scale.X);
    }

    private void OnCloseButton()
    {
        isGreatPressed = true;
        Leave();
    }
}
