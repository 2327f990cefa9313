/*
 * Deals the cards of a haul one at a time. Start builds the deck and a place for each card, then
 * calls Begin; the subclass calls AnimateCard for each next card and hears back through
 * OnCardShown. OnTreasureClick finishes running tweens or, when nothing moves, calls GoOn. The
 * dealt list is the only record of progress: its count is the index of the next card, and its last
 * node is the card being shown. OnAllCardAnimationCompelte ends the deal with all cards in a row.
 */
namespace Pexlor;

/// <summary>Shows a haul card by card, each beside what it adds to, and then all in a row. A click hurries whatever moves, or brings the next card.</summary>
public abstract class CardShow : Component
{
    private const float RowScale = 0.72f;
    private const float CardWidth = 250;
    private const float Gap = 20;
    private const float BesideDisplay = -162;
    private const float MoveSeconds = 0.35f;

    private readonly List<Node> dealt = [];
    /// <summary>
    /// One for each card of the deck, at the same index as the card in dealt.
    /// </summary>
    private readonly List<Node> places = [];

    [Child("Stage/Cards")] private Node CardContainer = null!;
    [Child("Stage/Places/Place")] private Node placePattern = null!;
    [Child("Stage/CardParent")] private Node CardParent = null!;
    [Child("Stage/rewardPlace")] private Node RewardContainer = null!;
    [Child("Stage/Purse")] private Node purse = null!;
    [Child("Stage/Hint/Label")] private Text hint = null!;
    [Child("Stage/txt_yougot")] private Node heading = null!;
    [Child("btn-great")] private Node closeButton = null!;

    protected CardShow() => Moves = new Hurry(this);

    public Haul? Haul { get; set; }

    public bool YouGotAnimationDone { get; private set; }

    protected Hurry Moves { get; }

    protected List<CardData> _cardDetails { get; private set; } = [];

    /// <summary>
    /// Drops as soon as a card is dealt, before its flight has ended.
    /// </summary>
    protected int CardsLeft => _cardDetails.Count - dealt.Count;

    /// <summary>Closes the screen, and shows a treasure that its pieces have filled.</summary>
    protected void Leave()
    {
        StackManager.Instance.Close(Node);
        if (Haul?.Treasure is { IsCompleted: true } gain)
        {
            PuzzlePiecesScreen.Open(gain.TreasureId);
        }
    }

    protected override void Start()
    {
        // Without a haul nothing is laid out and Begin is not called.
        if (Haul is null)
        {
            return;
        }

        _cardDetails = Haul.Deck();
        foreach (var (index, _) in _cardDetails.Index())
        {
            var place = placePattern.Copy();
            place.Scale = new Vector2(ScaleInRow(RowScale));
            place.LocalPosition = place.LocalPosition with { X = PlaceInRow(index, ScaleInRow(RowScale)) };
            places.Add(place);
        }

        Begin(Haul);
    }

    protected abstract void Begin(Haul haul);

    /// <summary>A click while nothing moves.</summary>
    protected abstract void GoOn();

    /// <summary>The card has been shown with all that belongs to it.</summary>
    protected abstract void OnCardShown();

    protected void OnTreasureClick()
    {
        if (Moves.IsRunning)
        {
            Moves.Finish();
        }
        else
        {
            GoOn();
        }
    }

    protected void Say(string? textId)
    {
        hint.Node.Parent!.ActiveSelf = textId is not null;
        hint.Id = textId;
    }

    /// <summary>
    /// Needs CardsLeft above 0, as the next card is taken by index. The previous card must be sent
    /// away before the new one joins dealt, because DisposeVisibleCard moves whichever card is last
    /// there.
    /// </summary>
    protected void AnimateCard(Node from, float scale)
    {
        Say(null);
        DisposeVisibleCard();
        var card = _cardDetails[dealt.Count];
        var view = Template.Spawn<CardAnimation>("Rewards/Card", CardContainer, $"card_{card.card_type}");
        dealt.Add(view.Node);
        view.Show(card, Haul!.Chest.type == ChestBoxType.VIP);
        (view.Node.WorldPosition, view.Node.Scale) = (from.WorldPosition, new Vector2(scale));
        view.Fly(Moves, CardParent.LocalPosition, () => CallRewardAnimation(card, view.Node));
    }

    /// <summary>The card that is being shown goes to its place at the top.</summary>
    protected void DisposeVisibleCard()
    {
        foreach (var display in RewardContainer.Children.Concat(purse.Children))
        {
            display.ActiveSelf = false;
        }

        if (dealt.Count > 0)
        {
            var place = places[dealt.Count - 1];
            // The empty place is hidden only once the card has arrived to cover it.
            Moves.Add(dealt[^1].MoveToLocal(place.LocalPosition, MoveSeconds)).Eased(Ease.CubicInOut).OnComplete(() => place.ActiveSelf = false);
            Moves.Add(dealt[^1].ScaleTo(place.Scale, MoveSeconds)).Eased(Ease.CubicInOut);
        }
    }

    protected void OnAllCardAnimationCompelte()
    {
        // Set while the row is still forming. A click during that time only finishes the tweens;
        // the one after it reaches GoOn with this flag set.
        YouGotAnimationDone = true;
        Say(null);
        DisposeVisibleCard();
        placePattern.Parent!.ActiveSelf = false;
        heading.ActiveSelf = closeButton.ActiveSelf = true;
        Sound.Play("reward");
        var scale = ScaleInRow(1);
        foreach (var (index, card) in dealt.Index())
        {
            Moves.Add(card.MoveToLocal(CardParent.LocalPosition + new Vector2(PlaceInRow(index, scale), 130), 0.5f)).Eased(Ease.BackOut);
            Moves.Add(card.ScaleTo(scale, 0.5f));
        }
    }

    /// <summary>
    /// The largest scale, up to the given one, at which all cards fit the stage with a gap around
    /// each. On a stage 1280 wide, five cards get 1260 / 5 - 20 = 232 each, so 232 / 250 = 0.928; a
    /// limit of 0.72 would win over that.
    /// </summary>
    private float ScaleInRow(float most) => Math.Min(most, (((Canvas.StageSize.X - Gap) / _cardDetails.Count) - Gap) / CardWidth);

    /// <summary>
    /// Centres the row on 0. Five cards at scale 1 stand 270 apart, from -540 through 0 to 540;
    /// with an even count the middle falls between two cards.
    /// </summary>
    private float PlaceInRow(int index, float scale) => (index - ((_cardDetails.Count - 1) / 2f)) * ((CardWidth * scale) + Gap);

    /// <summary>
    /// The card type's name picks the display: a child of the purse gets flying coins or tickets, a
    /// child of the reward container fades in beside the card. A type with neither is simply shown.
    /// </summary>
    private void CallRewardAnimation(CardData card, Node view)
    {
        var name = card.card_type.ToString();
        if (purse.Child(name) is { } balance)
        {
            balance.ActiveSelf = true;
            CoinFlight.Play(card.card_type == cardType.ticket ? Currency.Tickets : Currency.Coins, card.value, view, Node);
        }
        else if (RewardContainer.Child(name) is { } display)
        {
            display.ActiveSelf = true;
            // Made transparent at once, so that the display does not flash up before its fade
            // begins.
            display.Group().Alpha = 0;
            Moves.Add(display.FadeTo(1, MoveSeconds));
            Moves.Add(view.MoveToLocal(view.LocalPosition with { X = BesideDisplay }, MoveSeconds)).Eased(Ease.CubicInOut);
            display.Get<Chest_XPBarFiller>()?.CallUpdateXPPoints(Moves, Haul!, card.value);
            display.Get<PuzzlePiece_Manage>()?.FillPiecesData(Moves, Haul!.Treasure!, view);
        }

        // Called while the tweens above may still run, so the first click after it may only hurry
        // them.
        OnCardShown();
    }
}
