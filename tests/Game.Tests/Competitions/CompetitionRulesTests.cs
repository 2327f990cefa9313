namespace Pexlor.Tests;

public sealed class CompetitionRulesTests
{
    [Theory]
    [InlineData(new[] { 100, 90, 80 }, 90, true, "1 2* 2 4")]
    [InlineData(new[] { 50, 50, 40, 40 }, 10, true, "1 1 3 3 5*")]
    [InlineData(new[] { 0, 0 }, 0, true, "1* 1 1")]
    [InlineData(new int[0], 0, true, "1*")]
    [InlineData(new[] { 50, 40 }, 10, false, "1 2 101*")]
    [InlineData(new[] { 50, 40 }, 45, false, "1 2* 3")]
    public void EqualScoresShareARankAndThePlayerStandsFirstAmongThem(int[] others, int own, bool isWhole, string ranks)
    {
        var fetched = others.Select((score, i) => new LeaderboardData($"p{i}", "", score)).Append(new("me", "", 3));
        var standings = new Standings(fetched, new("me", "", own), isWhole);
        Assert.Equal(ranks, string.Join(' ', standings.Rows.Select(row => $"{row.Rank}{(row.IsOwn ? "*" : "")}")));
        Assert.Single(standings.Top(1), row => row.IsOwn);
    }

    [Theory]
    [InlineData(Tables.UsualTournamentReward, 1, 500, 20, 5)]
    [InlineData(Tables.UsualTournamentReward, 3, 300, 10, 0)]
    [InlineData(Tables.UsualTournamentReward, 10, 100, 5, 0)]
    [InlineData(Tables.UsualTournamentReward, 11, 0, 0, 0)]
    [InlineData("7_coins-250;tickets-3;Ticket-2", 1, 250, 3, 0)]
    [InlineData("Coin-5;Hint-x;Tickets-2", 1, 0, 2, 0)]
    [InlineData("", 2, 0, 0, 0)]
    public void ATournamentsPrizeIsReadByPlace(string text, int rank, int coins, int tickets, int hints) =>
        Assert.Equal(new(coins, tickets, hints), Standings.PrizeOf(rank, TournamentRewards.Parse(text)));

    [Fact]
    public void AWeeksUnreadablePrizesPayNothing() =>
        Assert.Equal([new(Coins: 5), new(Tickets: 2), default, default, default], WeeklyTournament.Prizes("c_5,T_2,C_many,C,C_-4"));

    [Theory]
    [InlineData("09:59:59", 0, false, 1)]
    [InlineData("10:00:00", 49, true, 1)]
    [InlineData("17:00:00", 50, true, 2)]
    [InlineData("17:00:01", 149, false, 3)]
    public void ATournamentIsJoinedUntilItsLastHourSlotBySlot(string time, int players, bool isOpen, int slot)
    {
        var tournament = Tournamentdata.From(new() { ["StartTime"] = "2030-01-01 10:00:00", ["EndTime"] = "2030-01-01 18:00:00", ["UserCount"] = players });
        Assert.Equal((isOpen, slot), (tournament.IsOpenAt(StoredCountdown.Read($"2030-01-01 {time}")!.Value), tournament.NextSlot));
    }
}
