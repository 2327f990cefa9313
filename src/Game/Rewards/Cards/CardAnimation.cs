/*
 * Plays the life of one dealt card. Show fills the front, then Fly carries the card along an arc
 * and goes on to Turn, which swaps back for front and at last calls landed. Every tween goes
 * through the caller's Hurry, so a click can finish the whole chain.
 */
namespace Pexlor;

/// <summary>A reward's card, which flies out face down and turns over. It grants nothing.</summary>
public sealed class CardAnimation : Component
{
    private const float FlightSeconds = 0.5f;
    private const float TurnSeconds = 0.14f;
    private const float ShownScale = 1.16f;
    private const float Lift = 90;
    private const int ManyTickets = 5;

    [Child("back")] private Node back = null!;
    [Child("front")] private Node front = null!;
    [Child("front/Heads")] private Node heads = null!;
    [Child("front/Icons")] private Node icons = null!;
    [Child("front/txt-value")] private Text amount = null!;
    [Child("front/Name")] private Text kind = null!;

    public void Show(CardData card, bool isVip)
    {
        // Coin_2 uses the children named coin. The icon for tickets changes with the amount: 4
        // show "ticket", 5 or more show "tickets".
        var name = card.card_type == cardType.Coin_2 ? nameof(cardType.coin) : card.card_type.ToString();
        ShowOnly(heads, isVip ? "vip" : name);
        ShowOnly(icons, card is { card_type: cardType.ticket, value: >= ManyTickets } ? "tickets" : name);
        amount.SetFigures($"+{card.value:N0}");
        kind.SetId(card.card_type switch
        {
            cardType.ticket => "txt_cardTickets",
            cardType.xp => "txt_cardExperience",
            cardType.imagepiece => "txt_cardPieces",
            cardType.bg => "txt_table",
            _ => "txt_cardCoins",
        }, ("###", $"{card.value}"));
    }

    public void Fly(Hurry show, Vector2 to, Action landed)
    {
        // Read before the tween starts, because each step overwrites both values.
        var (from, size) = (Node.LocalPosition, Node.Scale.X);
        Sound.Play("whoosh-in");
        show.Add(Tweens.Number(Node, "flight", () => 0, share =>
        {
            // The arc is 0 at the start, 1 halfway and 0 at the end, so the card is lifted by 90
            // and tilted by -14 in mid-flight, yet lands upright exactly on its target.
            var arc = MathF.Sin(share * MathF.PI);
            Node.LocalPosition = Vector2.Lerp(from, to, share) + new Vector2(0, Lift * arc);
            Node.Scale = new Vector2(float.Lerp(size, ShownScale, share));
            Node.Rotation = -14 * arc;
        }, 1, FlightSeconds)).Eased(Ease.SineOut).OnComplete(() => Turn(show, landed));
    }

    private static void ShowOnly(Node choices, string name)
    {
        // Children are matched by node name, so a name without a child hides them all.
        foreach (var choice in choices.Children)
        {
            choice.ActiveSelf = choice.Name == name;
        }
    }

    /// <summary>
    /// The faces are swapped when the card is only 0.02 wide, where the change can't be seen.
    /// Widening again takes twice as long as narrowing.
    /// </summary>
    private void Turn(Hurry show, Action landed) => show.Add(Node.ScaleTo(new Vector2(0.02f, ShownScale * 1.06f), TurnSeconds)).Eased(Ease.QuadIn).OnComplete(() =>
    {
        (back.ActiveSelf, front.ActiveSelf) = (false, true);
        Sound.Play("star");
        Effects.Spawn("ring", Node.Parent!, Node.LocalPosition, 2.4f);
        Effects.Spawn("sparkle", Node.Parent!, Node.LocalPosition, 2.4f);
        show.Add(Node.ScaleTo(ShownScale, 2 * TurnSeconds)).Eased(Ease.BackOut).OnComplete(landed);
    });
}
