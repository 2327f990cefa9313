using Pexlor.BackEnd;

namespace Pexlor.Tests;

public sealed class LevelEventRuleTests
{
    [Theory]
    [InlineData("Level_7", null, LevelEventStep.SevenLevelRewards)]
    [InlineData("Level_7", "", "")]
    [InlineData("Level_7", "Coin_1_0,xp_5,,ticket_2_x;coin_9_0", "ticket_2_0")]
    [InlineData("Level_15", "coin_1_0", LevelEventStep.FifteenLevelRewards)]
    [InlineData("Level_15", "coin_1_0;coin_9_3", "coin_9_3")]
    [InlineData("BlastTournament", null, null)]
    [InlineData("1", null, null)]
    public void ARowOffersItsOwnRewardsOrTheUsualOnes(string kind, string? rewards, string? offered) => Assert.Equal(offered, Drawn(kind, rewards)?.RewardsText);

    [Fact]
    public void ARandomRowGivesEitherKind()
    {
        var dice = new Random(1);
        Assert.InRange(Enumerable.Range(0, 200).Count(_ => new LevelTournamentDetails(1, "Random", "", "").Draw(dice)!.IsInARow), 70, 130);
    }

    [Theory]
    [InlineData(new int[0], "", null)]
    [InlineData(new[] { 4 }, "1.1.0", 4)]
    [InlineData(new[] { 4, 4 }, "", 4)]
    [InlineData(new[] { 4, 5 }, "", null)]
    [InlineData(new[] { 4 }, "1.0,1.2.10", null)]
    public void OnlyASingleRowThatAdmitsThisVersionIsChosen(int[] ids, string excluded, int? chosen) =>
        Assert.Equal(chosen, LevelTournamentDetails.Choose(ids.Select(id => new Row { ["Id"] = id, ["GoogleExcludeVersions"] = excluded }), "1.2.1")?.Id);

    [Fact]
    public void EachLevelIsMarkedByItsOwnRewardsAlsoAfterADoubleOne()
    {
        var joined = Drawn("Level_15", ";coin_5_0,coin_60_4,xp_9_4,ticket_3_10,HintPower_1_12")!;
        Assert.Equal([null, "both", "ticket", null], new[] { 3, 4, 10, 12 }.Select(joined.MarkOf));
    }

    private static LevelTournament? Drawn(string kind, string? rewards) => new LevelTournamentDetails(1, kind, "", "", rewards).Draw(new Random(1));
}
