namespace Pexlor;

/// <summary>A level event's rewards, side by side.</summary>
public sealed class LevelPrizes : Component
{
    [Child("Prize")] private Node pattern = null!;

    /// <summary>Answers the object that it has made for the reward.</summary>
    public Node Add(RewardDetails reward)
    {
        var item = pattern.Copy();
        item.Name = $"{reward.rewardId}";
        item.Child("Art")!.Get<Image>()!.Art = reward.rewardId switch { GameRewardType.ticket => "ticket", GameRewardType.xp => "star", _ => "coin" };

        var (percent, hours) = LevelTournament.BonusOf(reward);
        var (words, amount) = reward.rewardId switch
        {
            GameRewardType.coin => ("txt_coins", reward.Amount),
            GameRewardType.ticket => ("txt_tickets", reward.Amount),
            GameRewardType.xp => ("txt_xpGain", reward.Amount),
            _ => ("txtCoinBonus", percent),
        };
        item.Child("txt-count")!.Get<Text>()!.SetId(words, ("###", amount.ToString("N0", Localisation.Numbers)));
        item.Find("Art/gift")!.ActiveSelf = reward.rewardId == GameRewardType.morecoins && hours > 0;
        item.Find("Art/gift/txt-hr")!.Get<Text>()!.SetId("txt_bonusHours", ("###", $"{hours}"));
        return item;
    }
}
