namespace Pexlor;

/// <summary>Has a level event's rewards paid as it opens, and then shows them coming out of the trophy.</summary>
public sealed class LevelTournament_Rewards : Component
{
    private const float FlightSeconds = 0.9f;
    private const float Gap = 0.2f;

    [Child("MainContent/Card/Banner/EventIcon")] private Node EventIcon = null!;
    [Child("MainContent/Card/Prizes")] private LevelPrizes rewardsContainer = null!;
    [Child("Spark")] private Node RewardParticle = null!;

    /// <summary>For a level on the way, not for the finish.</summary>
    public bool IsLevelRewards { get; set; }

    public string ShareMessage { get; set; } = "";

    protected override void Start()
    {
        var manager = LevelTournamentManager.Instance;
        var paid = IsLevelRewards ? manager.CollectLevelRewards() : manager.CollectFinalRewards();
        var prizes = paid.Select(rewardsContainer.Add).ToArray();
        var first = IsLevelRewards ? 1 : 0.5f;
        Rng.Shared.Shuffle(prizes);
        for (var i = 0; i < prizes.Length; i++)
        {
            StartRewardAnimation(prizes[i].Child("Art")!, first + (i * Gap));
        }

        Sound.Play("reward");
        Node.GetBelow<GameCurrency>()?.Withheld = UserProfile.Instance.CoinsToCome;
        var (payout, landed) = (Payout.Of(paid), first + (prizes.Length * Gap) + FlightSeconds);
        CoinFlight.Play(Currency.Coins, payout.Coins, rewardsContainer.Node.Child(nameof(GameRewardType.coin)) ?? Node, Node, landed);
        CoinFlight.Play(Currency.Tickets, payout.Tickets, rewardsContainer.Node.Child(nameof(GameRewardType.ticket)) ?? Node, Node, landed);
    }

    private void StartRewardAnimation(Node target, float delay)
    {
        var spark = RewardParticle.Copy();
        var bulge = new Vector2(Rng.Range(0, 2) == 0 ? -1 : 1, 0);
        spark.ActiveSelf = false;
        Tweens.Number(spark, "flight", () => 0, share => spark.WorldPosition = ArcFlight.PointAt(EventIcon.WorldPosition, target.WorldPosition, bulge, share), 1, FlightSeconds)
            .After(delay)
            .Eased(Ease.QuadInOut)
            .OnStart(() => spark.ActiveSelf = true)
            .OnComplete(() =>
            {
                spark.Destroy();
                target.Scale = new Vector2(1.4f);
                target.ScaleTo(1, 0.35f).Eased(Ease.BackOut);
                Effects.Spawn("sparkle", target);
                Sound.Play("star");
            });
    }

    private void OnNativeShare()
    {
        if (!ConnectionLost.OpenIfOffline())
        {
            NativeShareController.ShareWithImage(LocalizationExtention.GetTextFromID(ShareMessage));
        }
    }
}
