using Pexlor.Benchmarks;

namespace Pexlor.Tests;

/// <summary>The endurance run is worth only as much as its books notice.</summary>
public sealed class AuditTests
{
    private static readonly Dictionary<string, Action> HonestSteps = new()
    {
        [Entries.ChestOpened] = () => Chests.CollectChestBox(0),
        [Entries.ChestHurried] = () => Chests.ForceCollectChestBox(2, tickets: 8),
        [Entries.HourlyGift] = () => FreeCoinsTimer.Instance.TryCollect(),
        [Entries.SeriesVideo] = () => VideoSeries.Tickets.Pay(),
    };

    private static readonly Dictionary<string, Action> Faults = new()
    {
        ["a coin from nowhere"] = () => UserProfile.AddCoins(1),
        ["a ticket lost"] = () => UserProfile.DeductTickets(1),
        ["a chest paid and kept"] = () => Chests.Grant(Chests.allChestBoxes[0], countsTickets: true, alongWith: () => { }),
        ["a chest paid twice"] = () => Chests.Grant(Chests.allChestBoxes[0], countsTickets: true, alongWith: () => Chests.CollectChestBox(0)),
        ["a chest hurried for nothing"] = () => Chests.ForceCollectChestBox(2, tickets: 0),
        ["a chest from nowhere"] = () => Chests.WinSoloChest(24, rotates: false),
        ["the chests lost"] = () => Chests.ResetAll(),
        ["a VIP chest before its day"] = () => Chests.PlaceVipChest(),
        ["the gift without its hour"] = () => VideoRewards.PayFreeCoins(FreeCoinsTimer.GiftCoins),
        ["a track for nothing"] = () => MusicLibrary.Unlock(AudioTrackDetails.All.First(track => track.Price is not null)),
        ["a picture for nothing"] = () => DiscoveryScreenManager.Instance.Store.Insert(new() { Photoid = "img_1", CategoryId = "7", Price = new(PriceTag.Coins, 0) }),
    };

    public static TheoryData<string> HonestNames => [.. HonestSteps.Keys];

    public static TheoryData<string> FaultNames => [.. Faults.Keys];

    private static ChestBoxController Chests => ChestBoxController.Instance;

    [Theory]
    [MemberData(nameof(HonestNames))]
    public void AnHonestStepIsBookedAndCannotBeTakenBack(string entry)
    {
        using var game = WithChests();
        var before = Books.Now();
        HonestSteps[entry]();
        var after = Books.Parse(Books.Now().ToString());

        var audit = new Audit(before, after, witnessed: []);
        Assert.Null(audit.Fault);
        Assert.Contains(entry, audit.Booked);
        Assert.NotNull(new Audit(after, before, witnessed: null).Fault);
    }

    [Theory]
    [MemberData(nameof(FaultNames))]
    public void APlantedFaultIsFoundEvenAfterARestart(string fault)
    {
        using var game = WithChests();
        var before = Books.Now();
        game.Restart();
        Assert.Null(new Audit(before, Books.Now(), witnessed: null).Fault);

        Faults[fault]();
        game.Restart();
        Assert.NotNull(new Audit(before, Books.Now(), witnessed: null).Fault);
    }

    /// <summary>The gift's own record is gone with its hour, and the day's count with the day.</summary>
    [Theory]
    [InlineData(5, true)]
    [InlineData(30, true)]
    [InlineData(30, false)]
    public void AGiftTakenJustBeforeAKillIsAccountedForLongAfterwards(int hours, bool isOffered)
    {
        using var game = new TestGame(new GameOptions());
        if (isOffered)
        {
            StackManager.Instance.SpawnUIScreen(FreeCoins.ScreenName);
        }

        var before = Books.Now();
        FreeCoinsTimer.Instance.TryCollect();
        game.Restart(TimeSpan.FromHours(hours));
        game.Host.Run(1);

        var after = Books.Now();
        Assert.Equal(before.Held.Coins + FreeCoinsTimer.GiftCoins, after.Held.Coins);
        Assert.Equal(isOffered, new Audit(before, after, witnessed: null).Fault is null);
    }

    [Theory]
    [InlineData(3, 0)]
    [InlineData(1, 100)]
    [InlineData(0, 150)]
    public void ATreasureBringsCoinsOnlyForPicturesThatThereAreNoMoreOf(int left, int coins)
    {
        using var game = TestGame.Showing("treasure-full");

        // With the catalogue's date the lists are made anew.
        game.Host.RunUntil(() => Prefs.HasKey(DataBaseManager.CatalogueDateKey));
        game.Browse();
        var catalogue = DiscoveryScreenManager.Instance;
        var harbour = catalogue.discoveryAllCategoryList.First(category => category.CategoryId == "harbour");
        catalogue.discoveryAllCategoryList = [harbour];
        TestCloud.Ask(game, backEnd => backEnd.QueryAll(new(Tables.Discovery, new RowCondition("CategoryId", harbour.CategoryId)) { Index = "CategoryId-OrderNo-index" }))
            .Select(row => row.Text("PhotoId")).Take(harbour.PhotoCount - left).ToList()
            .ForEach(id => catalogue.Store.Insert(new() { Photoid = id, CategoryId = harbour.CategoryId }));
        var before = Books.Now();
        game.Tap("btn_downloadNow");
        game.Host.RunUntil(() => TestGame.Top == nameof(PuzzlePieceDisplayScreen));
        var after = Books.Now();

        Assert.Equal(coins, after.Held.Coins - before.Held.Coins);
        Assert.Null(new Audit(before, after, witnessed: []).Fault);
        UserProfile.AddCoins(50);
        Assert.NotNull(new Audit(before, Books.Now(), witnessed: []).Fault);
        Assert.Equal(left == 3, new Audit(before, after with { PicturesLeft = 1 }, witnessed: []).Fault is null);
    }

    private static TestGame WithChests()
    {
        var game = new TestGame();
        RewardSamples.Row();
        UserProfile.Grant(new Payout(Coins: 5000, Tickets: 20));
        return game;
    }
}
