/*
 * Displays a reward that the caller has already paid. Open stores the amount while spawning, and
 * Start hands it to CoinCollectEffect, which derived popups extend.
 */
namespace Pexlor;

/// <summary>Shows coins or tickets that a video has just paid, and lets them fly to the balance.</summary>
public abstract class RewardPopup(Currency currency) : Component
{
    private const float FlightDelay = 0.45f;

    [Child("MainContent/Card/Heap")] private Node coinObject = null!;
    [Child("MainContent/Card/Amount")] private Text TxtCoin = null!;

    private int gain;

    public static void Open(string screenName, int gain) => StackManager.Instance.SpawnUIScreen<RewardPopup>(screenName, popup => popup.gain = gain);

    protected override void Start() => CoinCollectEffect(gain);

    protected virtual void CoinCollectEffect(int paid)
    {
        TxtCoin.SetFigures($"+{paid:N0}");
        // Set back to half size on each call, because WatchMorePopup runs the effect again for
        // every further video.
        TxtCoin.Node.Scale = new Vector2(0.5f);
        TxtCoin.Node.ScaleTo(1, 0.35f).Eased(Ease.BackOut);
        Sound.Play("reward");
        Effects.Spawn("sparkle", coinObject, scale: 2);
        CoinFlight.Play(currency, paid, coinObject, Node, FlightDelay);
    }
}
