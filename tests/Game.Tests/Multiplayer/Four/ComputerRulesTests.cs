using static Pexlor.AI_TYPE;

namespace Pexlor.Tests;

/// <summary>With 70 pieces and a competition difference of 5.</summary>
public sealed class ComputerRulesTests : IDisposable
{
    private readonly List<AI4Data> computers = [];

    public ComputerRulesTests() => StatsHelper.InitOrReset();

    private AIBehavior Rules => new(computers, difference: 5, pieces: 70);

    public void Dispose() => StatsHelper.InitOrReset();

    [Theory]
    [InlineData(new[] { 10 }, new[] { 0, 2, 30 }, "- a -")]
    [InlineData(new[] { 10 }, new[] { 0, 5, 0 }, "- - -")]
    [InlineData(new[] { 10 }, new[] { 20, 30, 30 }, "- - -")]
    [InlineData(new[] { 20, 14 }, new[] { 15 }, "a+b")]
    [InlineData(new[] { 20, 14 }, new[] { 17 }, "-")]
    [InlineData(new[] { 20, 14 }, new[] { 19 }, "-")]
    [InlineData(new[] { 40, 10 }, new[] { 3 }, "b")]
    [InlineData(new[] { 40, 10 }, new[] { 12 }, "-")]
    [InlineData(new[] { 40, 20 }, new[] { 4, 4 }, "b a")]
    [InlineData(new[] { 40, 20 }, new[] { 45, 4 }, "- a")]
    [InlineData(new[] { 40, 20 }, new[] { 38, 4 }, "- -")]
    [InlineData(new[] { 40, 36 }, new[] { 4, 4 }, "- -")]
    [InlineData(new[] { 51, 30, 28 }, new[] { 4 }, "a")]
    [InlineData(new[] { 50, 30, 28 }, new[] { 4 }, "b")]
    [InlineData(new[] { 50, 30, 28 }, new[] { 45 }, "a")]
    [InlineData(new[] { 50, 30, 28 }, new[] { 35 }, "-")]
    [InlineData(new[] { 40, 30, 24 }, new[] { 4 }, "b+c")]
    public void ComputerPlayersTakeOnThePeopleWhoAreOutOfReach(int[] people, int[] scores, string pairings)
    {
        Seat(people, scores);
        Rules.CheckRealPlayer_Competition();
        Assert.Equal(pairings, string.Join(' ', computers.Select(ai => ai.isFree ? "-" : ai.playAgainst2Player ? $"{ai.opponent1Id}+{ai.opponent2Id}" : ai.opponentUID)));
        Assert.All(computers, ai => Assert.Equal(!ai.isFree, ai.IsPieceDue));
    }

    [Theory]
    [InlineData("a", 20, Mediume, Expert, false)]
    [InlineData("a", 20, Pro, Pro, false)]
    [InlineData("a", 27, Pro, Pro, false)]
    [InlineData("a", 37, Pro, Normal, false)]
    [InlineData("a", 37, Normal, Dumb, true)]
    [InlineData("ab", 25, Dumb, Normal, false)]
    [InlineData("ab", 25, Expert, Mediume, false)]
    [InlineData("", 0, Pro, Mediume, true)]
    [InlineData("", 0, Mediume, Dumb, true)]
    public void AfterEachPieceTheLevelMovesTowardsTheScoreThatIsShadowed(string opponents, int score, AI_TYPE before, AI_TYPE after, bool isFree)
    {
        Seat([30, 20], [score]);
        var ai = computers[0];
        Action pair = opponents switch { "a" => () => ai.SetOpponents("a"), "ab" => () => ai.SetOpponents("a", "b"), _ => ai.Release };
        pair();
        ai.aiLevel = before;
        Rules.CheckAndSet_AI_Type(ai);
        Assert.Equal((after, isFree, opponents == "a" && !isFree), (ai.aiLevel, ai.isFree, StatsHelper.FindPlayerById("a").isPlayingWithAI));
    }

    [Fact]
    public void TheDifferenceFollowsTheProgressOneStepAtATime()
    {
        var settings = new AISettings();
        int After(int pieces)
        {
            settings.GetTheMinimumCompetionDifference(pieces);
            return settings.currentCompetitionDifference;
        }

        Assert.Equal([3, 5, 8, 8, 10, 5, 5], new[] { 6, 7, 32, 32, 33, 63, 70 }.Select(After));
    }

    [Theory]
    [InlineData("", "10", "3")]
    [InlineData("1,2;3", "10", "3")]
    [InlineData("1,2", "10,x", "3,4")]
    [InlineData("1,2", "10,20", "3")]
    public void ATextThatCannotBeReadLeavesItsTableAndNoOther(string speeds, string triggers, string differences)
    {
        var settings = new AISettings();
        var config = new RemoteConfig { FourPlayer_70typeBasedSpeed = speeds, FourPlayer_70progressTriggers = triggers, FourPlayer_70minimumDifferences = differences };
        config.FourPlayer_140typeBasedSpeed = "7,7;x,0";
        settings.Begin(70, config);
        Assert.InRange(settings.currentProp.GetAITime(Dumb), 9, 12);
        settings.Begin(140, config);
        Assert.Equal([7, 0, 2], new[] { Dumb, Normal, Pro }.Select(settings.currentProp.GetAITime));
    }

    [Theory]
    [InlineData(0, new[] { 2 })]
    [InlineData(2, new[] { 3 })]
    [InlineData(10, new[] { 7, 8, 9, 11, 12, 13, 14 })]
    [InlineData(99, new[] { 96, 97, 98, 100 })]
    public void AComputerPlayerIsNearThePlayersLevelAndAsRichInProportion(int level, int[] ranks)
    {
        Rng.Seed(1);
        var made = Enumerable.Range(0, 200).Select(_ => PlayerData_AI.Resembling(new() { UserRank = level, CoinBalance = int.MaxValue }, 0, "Kim", "NO").properties).ToList();
        Assert.Equal(ranks, made.Select(it => (int)it["UserRank"]).Distinct().Order());
        Assert.All(made, it => Assert.Equal((100 * (int)it["UserRank"] / Math.Max(1, level), true), ((int)it["WinningCoins"], (int)it["Coins"] > 0)));
    }

    [Theory]
    [InlineData(400, new[] { 12, 12, 9, 0 }, 1, MatchOutcome.Won, new[] { 200, 50, 20, 10 })]
    [InlineData(400, new[] { 12, 12, 9, 0 }, 2, MatchOutcome.Draw, new[] { 200, 50, 20, 10 })]
    [InlineData(210, new[] { 12, 0, 0 }, 3, MatchOutcome.Lost, new[] { 140, 17, 7 })]
    public void PlacesShareThePotAndATieBelowAnotherIsADraw(int pot, int[] scores, int place, MatchOutcome outcome, int[] shares)
    {
        var ranking = new MatchRanking([.. scores.Select((score, index) => new MatchSeat(new() { score = score }, index))], place, pot);
        Assert.Equal(outcome, ranking.Outcome);
        Assert.Equal(shares, Enumerable.Range(1, scores.Length).Select(ranking.GetCoinsValue));
    }

    [Fact]
    public void AListOfComputerPlayersSurvivesItsBytesAndDamagedBytesThrowNothing()
    {
        AIDataCarrier kim = new(17, 2, new Dictionary<string, object> { ["UserRank"] = 4, ["CountryCode"] = "NO" }, "Kim", "0", "1");
        var bytes = MySerializer.GetDataBytes([kim, kim with { userUID = "1" }]);
        var read = MySerializer.GetObjFromBytes(bytes)!;
        Assert.Equal([kim, kim with { userUID = "1" }], read.Select(it => it with { properties = kim.properties }));
        Assert.Equal(kim.properties, read[1].properties);

        Assert.Null(MySerializer.GetObjFromBytes(MySerializer.GetDataBytes([kim, kim, kim, kim])));
        Assert.Null(MySerializer.GetObjFromBytes([.. bytes, 0]));
        Assert.All(Enumerable.Range(0, bytes.Length), length => Assert.Null(MySerializer.GetObjFromBytes(bytes[..length])));
        Assert.All(Enumerable.Range(0, bytes.Length - 5), at => Assert.InRange(MySerializer.GetObjFromBytes([.. bytes[..at], 255, 255, 255, 255, 7, .. bytes[(at + 5)..]])?.Count ?? 0, 0, 3));
    }

    private void Seat(int[] people, int[] scores)
    {
        foreach (var (index, score) in people.Index())
        {
            StatsHelper.AddPlayerStats($"{(char)('a' + index)}", "", score, null);
        }

        foreach (var (index, score) in scores.Index())
        {
            computers.Add(new(index, PlayerData_AI.From($"{index}", "", [])));
            StatsHelper.AddAIPlayerStats($"{index}", "", score, null);
        }
    }
}
