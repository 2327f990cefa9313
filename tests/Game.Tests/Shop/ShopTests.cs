using System.Xml.Linq;
using static Pexlor.Tests.TestProfile;

namespace Pexlor.Tests;

public sealed class ShopTests
{
    [Theory]
    [InlineData("btn_great", "panda")]
    [InlineData("btn_close", "fox")]
    public void ABoughtPortraitIsWornOnlyWhenThePlayerSaysSo(string answer, string worn)
    {
        using var game = TestGame.Showing("home");
        game.Tap("btn-shop", "btn-avatars", "AvtContent-5/btn-buy", answer);
        game.CrashAndRestart();

        Assert.Equal((0, true, worn), (UserProfile.CoinBalance, Profile.avatarDetails[4].IsOwned, Profile.playerDisplayImage));
        Assert.True(Goal(AchievementId.AvatarsUnlocked).CanCollect);
    }

    [Fact]
    public void TooFewTicketsLeadToTheirShopAndThePlusButtonsExchangeTheShops()
    {
        using var game = TestGame.Showing("shop-tables");
        Scene.Find<ScrollView>()!.Offset = 10_000;
        game.Host.Run(0.5);
        game.Tap("BGContent-8/btn-buy");
        Assert.True(Scene.Find<ShopScreenTickets>()!.isFromNotEnoughTickets);

        game.Tap("ShopScreenTickets/Balances/Row/Coins/Plus", "ShopScreenCoins/Balances/Row/Coins/Plus");
        Assert.Equal(["ShopScreenCoins", "ShopScreenBackgrounds"], StackManager.Instance.GameWindowStack.Take(2).Select(screen => screen.Name));
        Assert.Equal((5, false), (UserProfile.TicketBalance, Profile.BGDetails[7].IsOwned));
    }

    [Fact]
    public void TheWordAboutTooFewCoinsStaysUntilAVideoHasMadeUpForThem()
    {
        using var game = TestGame.Showing("shop-portraits");
        UserProfile.ResetCoins(Profile.avatarDetails[5].Price - Constants.WatchVideoCoins);
        game.Tap("AvtContent-6/btn-buy", "btn_video");
        game.StopVideo();
        Assert.NotNull(Scene.Find("ShopScreenCoins/MainContent/Card/Lack"));
        Assert.Equal("txt_earnByPlaying", Scene.Find("ShopScreenCoins/MainContent/Card/Words")!.Get<Text>()!.Id);

        game.Tap("btn_video");
        game.Host.RunUntil(() => TestGame.Top == ThanksForWatchingCoin.ScreenName);
        game.Tap("btn_ok");
        Assert.Null(Scene.Find("ShopScreenCoins/MainContent/Card/Lack"));

        game.Tap("btn_close", "AvtContent-6/btn-buy");
        Assert.Equal((0, true), (UserProfile.CoinBalance, Profile.avatarDetails[5].IsOwned));
    }

    [Fact]
    public void ATableFromTheShopCountsAsOneFromTheBoard()
    {
        using var game = TestGame.Showing("shop-tables");
        UserProfile.AddCoins(50);
        Profile.TryBuy(Profile.BGDetails[5]);
        game.Tap("BGContent-9/btn-use");
        game.Restart();

        Assert.Equal((1, 1), (Goal(AchievementId.BackgroundsUnlocked).Tier.currentScore, Goal(AchievementId.BackgroundsBoughtWithCoins).Tier.currentScore));
        Assert.Equal(("9", "bg_9"), (Profile.BackgroundInUse!.Id, Prefs.GetString("SubscriptionSelectedBg")));
    }

    [Theory]
    [InlineData("shop-portraits")]
    [InlineData("shop-tables")]
    [InlineData("music-for-sale")]
    [InlineData("board-settings-panel")]
    public void AllPricesOfAPageHaveOneSize(string scene)
    {
        using var game = TestGame.Showing(scene);
        foreach (var (language, width, height) in new[] { ("English", 1440, 900), ("French", 640, 1136), ("German", 1920, 1080) })
        {
            LocaleManager.Instance!.ChangeLocale(language);
            game.Host.Resize(width, height);
            game.Host.Run(1);
            var prices = Scene.All().Where(node => node is { IsActive: true, Name: "Label" or "txt-costValue", Parent.Name: "btn-buy" or "Btn-Coins" or "Btn-Tickets" }).Select(node => node.Get<Text>()!).ToList();
            Assert.Contains(prices, price => price.Value.Length >= 4);
            Assert.All(prices, price => Assert.Equal(price.Size, price.Lines.FontSize));
        }
    }

    [Fact]
    public void BuyingAndWearingSurviveADeathAtAnyMoment() => TestGame.CrashAtEveryStep(
        () => { },
        () =>
        {
            Profile.TryBuy(Profile.avatarDetails[4]);
            Profile.UseAvatar(Profile.avatarDetails[4]);
        },
        () => Assert.Contains(
            (UserProfile.CoinBalance, Profile.avatarDetails[4].IsOwned, Profile.playerDisplayImage),
            new[] { (100, false, "fox"), (0, true, "fox"), (0, true, "panda") }));

    [Fact]
    public void AnOlderShopFileGainsTheNewItemsAndKeepsItsMarks()
    {
        using var game = new TestGame();
        Profile.UseAvatar(Profile.avatarDetails[2]);
        var stored = XMLParser.ParseXML(UserProfile.ShopData_XML_Name, XMLParser.FileLocation.PersistantResource, isEncrypted: true)!;
        stored.Descendants("BackgroundData").Skip(8).Remove();
        XMLParser.SaveXML(stored, UserProfile.ShopData_XML_Name, doEncrypt: true);
        game.Restart();
        game.Restart();

        Assert.Equal((2, "cat"), (Profile.BGDetails.Count(table => table.IsVip), Profile.playerDisplayImage));
        Assert.All(Profile.BGDetails.Concat<IBelonging>(Profile.avatarDetails), item => Assert.DoesNotContain("txt_", LocalizationExtention.GetTextFromID(item.TitleId)));
    }

    /// <summary>One balance, in one place and one size. A page without any makes room for the popup's.</summary>
    [Theory]
    [InlineData("home", 640, 1136)]
    [InlineData("home", 1440, 900)]
    [InlineData("catalogue", 640, 1136)]
    [InlineData("catalogue", 1440, 900)]
    [InlineData("awards-some", 852, 1136)]
    [InlineData("friends", 640, 1136)]
    [InlineData("category", 640, 1136)]
    [InlineData("category", 1440, 900)]
    public void APopupsBalanceTakesThePlaceOfTheOneBeneath(string scene, int width, int height)
    {
        using var game = TestGame.Showing(scene);
        game.Host.Resize(width, height);
        game.Host.Run(1);
        var page = StackManager.Instance.PeekScreen()!;
        var before = Seen();

        var popup = StackManager.Instance.SpawnUIScreen("ShopScreenCoins")!;
        game.Host.Run(1);
        var shown = Assert.Single(Seen());
        if (before is [var beneath])
        {
            Assert.InRange((beneath.Center - shown.Center).Length() + Math.Abs(beneath.Width - shown.Width), 0, 1);
        }
        else
        {
            var title = page.AllBelow<Text>().First(text => text.Node.Parent!.Name == "Title").Node;
            Assert.True(CanvasGroup.AlphaOf(title.Parent) == 0 || width > height);
            Assert.True(shown.Max.X > width * 0.6f);
        }

        StackManager.Instance.Close(popup);
        game.Host.Run(1);
        Assert.Equal(before, Seen());

        // A page under a popup is only a still, which lacks what its own group hides.
        List<Rect> Seen() => [.. new[] { page, StackManager.Instance.PeekScreen()! }.Distinct().SelectMany(screen => screen.AllBelow<BalanceRow>())
            .Where(row => row.IsLive && row.Node.Group().Alpha > 0).Select(row => row.Node.Child("Coins")!.PixelBounds)];
    }
}
