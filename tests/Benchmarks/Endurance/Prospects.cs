using System.Reflection;

namespace Pexlor.Benchmarks;

/// <summary>What the open screens hold out, and would leave no record of its own once it has come about.</summary>
public sealed record Prospects
{
    private static readonly FieldInfo ShownPrize = typeof(Congratulation_Leaderboard).GetField("prize", BindingFlags.Instance | BindingFlags.NonPublic)!;

    public bool IsVideoRunning { get; init; }

    /// <summary>What the video that is running pays at its end.</summary>
    public Purse Video { get; init; }

    /// <summary>Of the match that is being sought.</summary>
    public Purse Fee { get; init; }

    /// <summary>Of the match that is being played, for each place from the first.</summary>
    public Purse[] Winnings { get; init; } = [];

    /// <summary>The fee of the match that is being played, which comes back after a kill.</summary>
    public Purse Refund { get; init; }

    public bool IsLinkPuzzle { get; init; }

    public bool MayBuyEffect { get; init; }

    /// <summary>The hourly gift can be taken, which leaves no record once that hour has passed.</summary>
    public bool MayTakeGift { get; init; }

    /// <summary>The player is deleting some, or a new one has found no room on the disk.</summary>
    public bool MayDeletePhotos { get; init; }

    public static Prospects Now()
    {
        var stack = StackManager.Instance;
        var isVideoRunning = stack.Find(nameof(RewardedVideo)) is not null;
        return new()
        {
            IsVideoRunning = isVideoRunning,
            Video = isVideoRunning ? VideoRewardOn(stack.GameWindowStack.First(IsBeneathVideos)) : default,
            Fee = stack.Find(MatchFlow.SearchScreen) is null && WinnerScreen.Instance is null ? default : new(Coins: -MatchPlan.Present.Room.Fee),
            Winnings = GamePlayContoller.Instance is { Result: null } match ? WinningsIn(match.Room) : [],
            Refund = GamePlayContoller.Instance is { Result: null, Session: { HasPeople: false, Fee: var fee } } ? new(Coins: fee) : default,
            IsLinkPuzzle = GamePlay.Instance?.Kind is LinkPuzzle,
            MayBuyEffect = stack.Find(nameof(NoVideoAvailableFilter)) is not null,
            MayTakeGift = stack.PeekScreenName() == FreeCoins.ScreenName && FreeCoinsTimer.Instance.RemainingTime <= 0,
            MayDeletePhotos = stack.Find(nameof(OwnPuzzleScreen)) is not null || SafeFile.Trouble != SaveTrouble.None,
        };
    }

    private static bool IsBeneathVideos(Node screen) => screen.Name is not (nameof(RewardedVideo) or nameof(Question) or ConnectionLost.ScreenName) && screen.Get<VideoWait>() is null;

    /// <summary>Nothing where the video brings a picture or a track, or belongs to a series: those have their records.</summary>
    private static Purse VideoRewardOn(Node screen) => screen.Name switch
    {
        nameof(AchievementCollectVideo) when Purse.Of(screen.Get<AchievementCollectVideo>()!.Tier.Payout) is var paid => paid with { Coins = 2 * paid.Coins },
        nameof(ShopScreenMain) or nameof(ShopScreenCoins) => new(Coins: 50),
        nameof(ShopScreenTickets) => new(Tickets: 4),
        PowerShopPopup.ScreenName => new(Hints: HintOffer.Parse(FirebaseController.remoteConfig.HintPower_Coin_ShopValue)[0]!.Hints),
        nameof(Congratulation_Leaderboard) => 2 * Purse.Of((Payout)ShownPrize.GetValue(screen.Get<Congratulation_Leaderboard>())!),
        nameof(WinnerScreen) when WinnerScreen.Instance!.Result is { Ranking.Place: var place } result =>
            new(Coins: SharesIn(result.Room)[place - 1] * FirebaseController.remoteConfig.FourPlayer_WinnerscreenVideoCoinPercentageList[place - 1] / 100),
        _ when screen.Get<welldoneScreen>() is not null => new(Coins: 3 * NumberOn(screen.Find("CoinPanel/Reward/Amount")!)),
        _ => default,
    };

    private static int[] SharesIn(MatchRoom room) => room.IsForFour ? [room.Prize / 2, room.Prize / 8, room.Prize / 20, room.Prize / 40] : [room.Prize, 0];

    private static Purse[] WinningsIn(MatchRoom room) =>
        Array.ConvertAll(SharesIn(room), share => new Purse(share + (share / 10) + (share * MoreCoinsRewardTimer.Instance.Percentage / 100)));

    private static int NumberOn(Node label) => int.Parse([.. label.Get<Text>()!.Value.Where(char.IsAsciiDigit)]);
}
