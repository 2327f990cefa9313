using System.Numerics;

namespace Pexlor;

/// <summary>Unwraps a tournament's gift. That is paid already; only a watched video pays anything here.</summary>
public sealed class Congratulation_Leaderboard : Component
{
    [Child(".")] private Clips clips = null!;
    [Child("Rank")] private RankMark badge = null!;
    [Child("Gift")] private Node gift = null!;
    [Child("Gift/box_parent/box-bottom")] private Image boxBottom = null!;
    [Child("Gift/box_parent/box-cap/Lid")] private Image boxCap = null!;
    [Child("Reward/powers")] private PayoutView powers = null!;
    [Child("Answers/freeCoin_btn")] private Node freeCoin_btn = null!;
    [Child("Answers/Row/Share_Btn")] private Node Share_Btn = null!;
    [Child("Skip")] private Node skipArea = null!;

    private int rank = 1;
    private Payout prize;

    public static void Open(int rank, Payout prize) =>
        StackManager.Instance.SpawnUIScreen<Congratulation_Leaderboard>(nameof(Congratulation_Leaderboard), screen => (screen.rank, screen.prize) = (rank, prize));

    protected override void Enable() => UIAudioController.Instance.FadeOutBGSoundForUI();

    protected override void Start()
    {
        badge.Show(rank);
        gift.Scale = new Vector2(1 - 0.07f * Math.Min(rank - 1, 3));
        boxBottom.Color = boxCap.Color = RankRow.GiftColor(rank);
        powers.Show(prize);
        PayoutView.HoldBack(prize, Node);
        powers.Node.Parent!.ActiveSelf = prize != default;
        freeCoin_btn.ActiveSelf = RewardedAdListener.AreVideosOffered && prize != default;
        clips.Play("GiftRewardAnim");
    }

    protected override void Disable() => UIAudioController.Existing?.EnableBGSoundForUI();

    private static void OnShareButtonPressed() => NativeShareController.ShareWithImage(LocalizationExtention.GetTextFromID("txtRewardFbMsgGift"));

    private void Skip() => clips.Skip();

    private void Burst() => Effects.Spawn("confetti", gift, scale: 1.4f);

    private void OnUnwrapped()
    {
        skipArea.ActiveSelf = false;
        powers.Fly(prize, Node, delay: 0.3f);
    }

    private void OnVideoDoubleButtonPressed() => RewardedAdListener.Instance.Watch(this, AdPlacement.TournamentRewardPopup, () =>
    {
        var more = new Payout(2 * prize.Coins, 2 * prize.Tickets, 2 * prize.Hints);
        VideoRewards.Pay(more);
        freeCoin_btn.ActiveSelf = Share_Btn.ActiveSelf = false;
        powers.Show(more);
        powers.Fly(more, Node, delay: 0.5f);
    });
}
