namespace Pexlor;

/// <summary>The perks that every player has: a chest every day, a gift every week, and the VIP's portraits and tables.</summary>
public sealed class SubscriptionController : Singleton<SubscriptionController>
{
    private const string WeekCountKey = "WeeklyGiftWeekCount";
    private const int subscriptionRewardPeriod1 = 1;
    private const int subscriptionRewardPeriod2 = 7;

    static SubscriptionController() => Runtime.Resetting += () => OnSubscriptionStarted = null;

    public enum SubscriptionTypes
    {
        WeeklyOffer = 3,
    }

    /// <summary>Raised once in every run.</summary>
    public static event Action<SubscriptionTypes>? OnSubscriptionStarted;

    public static StoredCountdown Week { get; } = new("SubscriptionRewardTime", TimeSpan.FromDays(subscriptionRewardPeriod2));

    public static StoredCountdown Day { get; } = new("VIPDailyChestTime", TimeSpan.FromDays(1));

    public static int GiftsTaken => Prefs.GetInt(WeekCountKey);

    public bool isSubscriptionAvailable => true;

    public bool isRewardAvailable => Week is { IsSet: true, IsRunning: false };

    public bool isDailyRewardAvailable => Week.IsSet && !Day.IsRunning;

    public void ReStartWeekTimer() => Week.Start(Week.Longest);

    public void ReStartDailyTimer() => Day.Start(Day.Longest);

    /// <summary>Grants the week's gift together with its next due time; none before it is due.</summary>
    public Haul? ClaimWeeklyGift()
    {
        if (!isRewardAvailable)
        {
            return null;
        }

        var week = Math.Clamp(GiftsTaken, 0, 3);
        var pieces = week < 2 ? Rng.Range(3 + (2 * week), 6 + (2 * week)) : Rng.Range(7, 11);
        ChestBoxReward[] gift = [new(ChestBoxRewardType.coin, 1000 + (50 * week)), new(ChestBoxRewardType.ticket, 20 + (5 * week)), new(ChestBoxRewardType.imagepiece, pieces)];
        return ChestBoxController.Instance.Grant(ChestBox.EmptySlot(-1) with { reward = gift }, countsTickets: false, alongWith: () =>
        {
            ReStartWeekTimer();
            Prefs.Increase(WeekCountKey);
        });
    }

    /// <summary>Grants the day's chest together with its next due time, out of its slot if it lies in one; none before it is due.</summary>
    public Haul? ClaimDailyChest()
    {
        var chests = ChestBoxController.Instance;
        if (chests.allChestBoxes.FirstOrDefault(chest => chest.type == ChestBoxType.VIP) is { } waiting)
        {
            return chests.CollectChestBox(waiting.slotId);
        }

        return isDailyRewardAvailable ? chests.Grant(ChestBoxRewardManager.GetNewVipChest(0), countsTickets: false, ReStartDailyTimer) : null;
    }

    public void startRewardAnimation()
    {
        if (ClaimWeeklyGift() is { } haul)
        {
            StackManager.Instance.SpawnUIScreen<SubscriptionRewardAnim>(SubscriptionRewardAnim.ScreenName, screen => screen.Haul = haul);
        }
    }

    protected override void Enable() => ChestBoxController.OnChestBoxInitialized += CallSubscriptionStartedEvent;

    protected override void Disable() => ChestBoxController.OnChestBoxInitialized -= CallSubscriptionStartedEvent;

    private static void UnlockBelongings(UserProfile profile)
    {
        if (profile.BGDetails.FindAll(table => table is { isBackgroundVIP: true, isBackgroundUnlocked: false }) is [_, ..] tables)
        {
            tables.ForEach(table => table.isBackgroundUnlocked = true);
            profile.UpdateBackgroundsData(AWSUpdateProfile.None);
        }

        if (profile.avatarDetails.FindAll(avatar => avatar is { isAvatarVIP: true, isAvatarUnlocked: false }) is [_, ..] avatars)
        {
            avatars.ForEach(avatar => avatar.isAvatarUnlocked = true);
            profile.UpdateAvatarsData(AWSUpdateProfile.None);
        }
    }

    private void CallSubscriptionStartedEvent()
    {
        UserProfile.SaveTogether(() =>
        {
            if (!Week.IsSet)
            {
                Week.Start(TimeSpan.FromDays(subscriptionRewardPeriod1));
                ReStartDailyTimer();
                Prefs.SetInt(WeekCountKey, 0);
            }

            UnlockBelongings(UserProfile.Instance);
        });
        Runtime.Raise(OnSubscriptionStarted, SubscriptionTypes.WeeklyOffer, this);
    }
}
