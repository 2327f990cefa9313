/*
 * Runs a chest from its fall to the closing of the screen. Begin chains drop, bounce and rattle,
 * and the rattle's end opens the chest and calls GoOn for the first card. From then on GoOn is the
 * one step forward, called by a click or, after the last card, by a timer: it deals a card,
 * gathers the row or closes.
 */
namespace Pexlor;

/// <summary>A chest drops in, opens and deals its cards, all of which are granted already.</summary>
public abstract class ChestOpening : CardShow
{
    private const float DropHeight = 900;
    private const float CardInChest = 0.35f;
    private const float LastCardSeconds = 3;
    private const float RoomForButton = 62;

    [Child("Stage/Chest")] private Node ChestBoxObj = null!;
    [Child("Stage/Chest/Closed")] private Image closed = null!;
    [Child("Stage/Chest/Open")] private Image open = null!;
    [Child("Stage/Chest/Left/Label")] private Text currentitemText = null!;
    [Child("Festive")] private Node festive = null!;

    public static void Open(Haul haul) =>
        StackManager.Instance.SpawnUIScreen<ChestOpening>(haul.Chest.type == ChestBoxType.VIP ? "ChestRewardScreen_VIP" : "ChestRewardScreen", screen => screen.Haul = haul);

    protected override void Begin(Haul haul)
    {
        (closed.Art, open.Art) = (haul.Chest.Art, haul.Chest.Art + ".open");
        // The resting position is read before the chest is raised, since the drop has to end
        // there.
        var ground = ChestBoxObj.AnchoredPosition;
        ChestBoxObj.AnchoredPosition = ground + new Vector2(0, DropHeight);
        ChestBoxObj.ActiveSelf = true;
        Moves.Add(ChestBoxObj.MoveTo(ground, 0.4f)).After(0.15f).Eased(Ease.QuadIn).OnComplete(() =>
        {
            Sound.Play("chest-drop");
            Bounce(new Vector2(1.14f, 0.82f)).OnComplete(Rattle);
        });
    }

    protected override void GoOn()
    {
        // A click may come before the last card's timer. Left pending, that timer would call GoOn
        // again and close the screen by itself.
        CancelInvoke(nameof(GoOn));
        if (YouGotAnimationDone)
        {
            OnCloseButton();
        }
        else if (CardsLeft == 0)
        {
            OnAllCardAnimationCompelte();
            Moves.Add(ChestBoxObj.MoveTo(ChestBoxObj.AnchoredPosition + new Vector2(0, RoomForButton), 0.4f)).Eased(Ease.CubicInOut);
        }
        else
        {
            Bounce(new Vector2(1.07f, 0.9f));
            AnimateCard(open.Node, CardInChest);
            // AnimateCard has already counted its card as dealt, so a deck of three shows 2 after
            // the first one. At 0 the label is hidden.
            currentitemText.Value = $"{CardsLeft}";
            currentitemText.Node.Parent!.ActiveSelf = CardsLeft > 0;
        }
    }

    protected override void OnCardShown()
    {
        if (CardsLeft > 0)
        {
            Say("txt_clickTheChest");
        }
        else
        {
            // The last card needs no click: the row gathers by itself after 3 seconds.
            Invoke(nameof(GoOn), LastCardSeconds);
        }
    }

    protected virtual void OnCloseButton() => Leave();

    private Tween Bounce(Vector2 squashed)
    {
        ChestBoxObj.Scale = squashed;
        return Moves.Add(ChestBoxObj.ScaleTo(1, 0.3f)).Eased(Ease.BackOut);
    }

    /// <summary>
    /// Three full swings that grow towards 5 degrees. The sine is 0 at the end, so the chest stands
    /// straight when it opens.
    /// </summary>
    private void Rattle() => Moves.Add(Tweens.Number(ChestBoxObj, "rattle", () => 0, share => ChestBoxObj.Rotation = 5 * share * MathF.Sin(share * 6 * MathF.PI), 1, 0.5f))
        .Eased(Ease.Linear)
        .OnComplete(() =>
        {
            (closed.Node.ActiveSelf, open.Node.ActiveSelf, festive.ActiveSelf) = (false, true, true);
            Sound.Play("chest-open");
            Effects.Spawn("sparkle", open.Node, scale: 3);
            GoOn();
        });
}
