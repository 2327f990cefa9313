using System.Xml.Linq;
using static Pexlor.AchievementId;
using static Pexlor.Tests.TestProfile;

namespace Pexlor.Tests;

public sealed class AchievementTests : IDisposable
{
    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData("built in", 24, false, new[] { 2, 10, 14, 39 })]
    [InlineData("catalogue", 35, true, new[] { 10, 14, 25, 39 })]
    [InlineData("daily, from the home", 24, true, new[] { 8, 14, 39, 50 })]
    [InlineData("daily, from the catalogue", 24, true, new[] { 8, 14, 39, 50 })]
    [InlineData("photo", 24, false, new[] { 2, 14, 39, 44 })]
    [InlineData("friend's link", 24, false, new[] { 2, 14, 39 })]
    public void ASolvedPuzzleOfAnyKindAndDoorRaisesItsAwardsAndOneWinCounter(string kind, int pieces, bool rotates, int[] raised)
    {
        var (picture, opened) = kind switch
        {
            "built in" => (BoardSamples.Picture, PuzzleKind.OfPicture(BoardSamples.Picture)),
            "catalogue" => ("Sea,img_harbour_102", new DiscoveryPuzzle()),
            "daily, from the home" => ("3.jpg", new DailyPuzzle()),
            "daily, from the catalogue" => ("3.jpg", new DailyPuzzle { IsFromCatalogue = true }),
            "photo" => ("20270503120000", new PhotoPuzzle()),
            _ => ("20270503120000", new LinkPuzzle()),
        };
        GamePlay.Instance?.onExit(removeOtherScreen: true);
        var last = CompletionSamples.OpenAlmostSolved(TestBoard.Plain(pieces) with { PictureName = picture, Kind = opened, Rotate = rotates });
        GamePlay.Instance!.PlusPower(last);
        game.Restart();

        Assert.Equal(raised, Profile.achDetails.Where(goal => goal.Id != LevelReached && goal.ScoreOfAllTiers == 1).Select(goal => (int)goal.Id).Order());
        var counter = typeof(UserProfileData).GetProperties().Single(field => field.Name.EndsWith("Win") && field.GetValue(Profile.userData) is 1);
        Assert.Equal($"_{pieces}Piece{(rotates ? "Rotate" : "Normal")}Win", counter.Name);
    }

    [Fact]
    public void WhatIsDoneWhileARewardWaitsCountsTowardsTheNextTier()
    {
        List<float> reached = [];
        UserProfile.OnTierReached += (_, tier) => reached.Add(tier.totalScore);

        for (var solved = 1; solved <= 12; solved++)
        {
            Profile.UpdateAchievementsProgress(Solved24);
        }

        Assert.Equal((3, 1), (Goal(Solved24).Tier.currentScore, Profile.CollectableAchievements));
        Profile.UpdateAchievementsData(Solved24);
        Assert.Equal((9, 10), (Goal(Solved24).Tier.currentScore, Goal(Solved24).Tier.totalScore));
        Profile.UpdateAchievementsProgress(Solved24, 31);
        Assert.Equal([3, 10, 30], reached);
    }

    [Fact]
    public void TheTableInTheDocumentationIsTheOneInTheGame()
    {
        static string Tiers(Achievements goal) =>
            string.Join(" · ", goal.target.Take(goal.targetCount).Select(tier => $"{tier.totalScore}: {tier.Payout.Coins}/{tier.Payout.Tickets}/{tier.Payout.Hints}"));

        var documented = File.ReadLines(Path.Combine(SourceTree.Root, "docs", "achievements.md")).Select(line => line.Split('|', StringSplitOptions.TrimEntries))
            .Where(cells => cells.Length == 7 && int.TryParse(cells[1], out _)).Select(cells => $"{cells[1]} {cells[2]}: {cells[4]} ({cells[5]})");
        Assert.Equal(
            Profile.achDetails.OrderBy(goal => goal.Id).Select(goal => $"{goal.id} {LocalizationExtention.GetTextFromID(goal.title)}: {Tiers(goal)} ({(goal.isShow ? "yes" : "never")})"),
            documented);
    }

    [Fact]
    public void CollectingTheCollectorsAwardDoesNotCountTowardsItsNextTier()
    {
        Profile.UpdateAchievementsProgress(RewardsCollected, 3);
        Assert.NotNull(Profile.UpdateAchievementsData(RewardsCollected));
        Assert.Equal(0, Goal(RewardsCollected).Tier.currentScore);
    }

    [Fact]
    public void ATierIsReachedOnceAndWaitsToBeCollected()
    {
        var reached = 0;
        UserProfile.OnTierReached += (_, _) => reached++;

        Profile.RecordRun(longestStreak: 8, longestCombo: 0);
        Profile.RecordRun(longestStreak: 3, longestCombo: 0);
        Assert.Equal((8, 8), (Goal(LongestStreak).Tier.currentScore, Profile.userData.LongestStreak));
        Assert.Null(Profile.UpdateAchievementsData(LongestStreak));

        Profile.RecordRun(longestStreak: 14, longestCombo: 0);
        Profile.RecordRun(longestStreak: 2, longestCombo: 0);
        Assert.Equal((10, 1, 1), (Goal(LongestStreak).Tier.currentScore, reached, Profile.CollectableAchievements));
    }

    [Fact]
    public void EveryTierPaysAllItsRewardsAndTheLastEndsTheGoal()
    {
        for (var tier = 0; tier < 4; tier++)
        {
            Profile.UpdateAchievementsProgress(Solved630, 100);
            Profile.UpdateAchievementsData(Solved630);
        }

        game.Restart();

        Assert.Equal(new Payout(100 + 60 + 150 + 300, 5 + 2 + 3 + 7, 3 + 2 + 3), Stock);
        Assert.Equal("36_1_0;36_2_0;36_3_1", Profile.userData.CompletedAchievementIds);
        Assert.True(Goal(Solved630).completed);
        Assert.True(Goal(RewardsCollected).CanCollect);
    }

    [Fact]
    public void ATierWithoutCoinsPaysTheRest()
    {
        StoreFile(rewardValue: "ticket_2_0,coin_50,Coin_50_0,1_50_0,HintPower_1_0");
        game.Restart();

        Profile.UpdateAchievementsProgress(Solved24, 2);
        Profile.UpdateAchievementsData(Solved24);

        Assert.Equal(new Payout(100, 7, 4), Stock);
    }

    [Fact]
    public void AnOlderFileKeepsItsProgressAndGainsRewardsAndGoals()
    {
        var packaged = Profile.achDetails.Count;
        StoreFile(rewardValue: "coin_1_0");
        Prefs.SetInt("AchievementDataUpdated", 3);
        game.Restart();

        Assert.Equal((packaged, Solved24), (Profile.achDetails.Count, Profile.achDetails[^1].Id));
        Assert.Equal((8, 10, 10), (Goal(Solved24).Tier.currentScore, Goal(Solved24).Tier.totalScore, Goal(Solved24).Tier.Payout.Coins));
    }

    [Fact]
    public void OnlyTheWithdrawnGoalsAreHiddenAndTakeNoProgress()
    {
        Profile.UpdateAchievementsProgress(Matches70Won);

        Assert.Equal(0, Goal(Matches70Won).Tier.currentScore);
        Assert.Equal([13, 26, 33], Profile.achDetails.Except(Profile.ListedAchievements).Select(goal => (int)goal.Id).Order());
    }

    [Fact]
    public void BuyingEverythingBeforeCollectingAnythingStillEarnsEveryTier()
    {
        UserProfile.Grant(new Payout(Coins: 100_000, Tickets: 1000));
        foreach (var item in Profile.avatarDetails.Concat<IBelonging>(Profile.BGDetails))
        {
            Profile.TryBuy(item);
        }

        var pictures = XElement.Parse(Packaged.ReadText("Content.xml")!).Descendants("Row").Where(row => row.Attribute("BundalImgId") is null).ToList();
        foreach (var (id, tag) in new[] { (PicturesBoughtWithCoins, PriceTag.Coins), (PicturesBoughtWithTickets, PriceTag.Tickets), (PicturesUnlockedByVideo, PriceTag.Video) })
        {
            pictures.FindAll(row => (int?)row.Attribute("PremiumFlag") == tag).ForEach(_ => Profile.UpdateAchievementsProgress(id));
        }

        game.Restart();

        Assert.All([AvatarsUnlocked, BackgroundsUnlocked, BackgroundsBoughtWithCoins, PicturesBoughtWithCoins, PicturesBoughtWithTickets, PicturesUnlockedByVideo], id =>
        {
            Assert.All(Goal(id).target, tier => Assert.Same(tier, Profile.UpdateAchievementsData(id)));
            Assert.True(Goal(id).completed);
        });
    }

    [Fact]
    public void WhatIsOwnedCountsEvenWhenItsPurchaseWentUncounted()
    {
        UserProfile.Grant(new Payout(Coins: 10_000, Tickets: 1000));
        Profile.BGDetails.ForEach(table => Profile.TryBuy(table));
        Assert.NotNull(Profile.UpdateAchievementsData(BackgroundsUnlocked));

        SafeFile.Delete(UserProfile.Achievement_XML_Name);
        game.Restart();
        game.Restart();

        Assert.Equal((1, 2, true), (Goal(BackgroundsUnlocked).star, Goal(BackgroundsUnlocked).Tier.currentScore, Goal(BackgroundsBoughtWithCoins).CanCollect));
    }

    [Fact]
    public void ABestFigureCarriesOnIntoTheNextTier()
    {
        Profile.RecordRun(longestStreak: 14, longestCombo: 0);
        Profile.UpdateAchievementsData(LongestStreak);
        Assert.Equal((14, 25), (Goal(LongestStreak).Tier.currentScore, Goal(LongestStreak).Tier.totalScore));
    }

    private static void StoreFile(string rewardValue) => XMLParser.SaveXML(
        XDocument.Parse($"""
            <Goals>
              <Achievement id="2" title="t" star="0" completed="false" targetCount="1" isShow="true">
                <target id="1" targetCompleted="false" rewardCollected="false" rewardValue="{rewardValue}" desc="d" totalScore="10" currentScore="8" />
              </Achievement>
            </Goals>
            """),
        UserProfile.Achievement_XML_Name,
        doEncrypt: true);
}
