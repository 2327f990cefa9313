using System.Reflection;

namespace Pexlor.BackEnd.Tests;

public sealed class RoundTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("pexlor-rounds-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Theory]
    [InlineData(-8, "00 00 08 08")]
    [InlineData(9, "00 00 15 15 15")]
    public async Task RoundsMoveToThePlayersMidnightOnceAndThoseThereAlreadyKeepTimesAndRivals(int offset, string hours)
    {
        using var store = new EmbeddedStore(new(Path.Combine(folder, "store.db"), folder) { SyncsDisk = false });
        var staff = new Operator(folder, Assert.Fail);
        var now = new DateTime(2027, 3, 10, 20, 0, 0, DateTimeKind.Utc);

        // Before the update, every round turned at midnight UTC. After it the player travels.
        Assert.True(await staff.Run(store, now));
        for (var day = 0; day < 3; day++, now = now.AddDays(1))
        {
            Assert.True(await staff.Run(store, now, new LocalPlayer("me") { UtcOffset = TimeSpan.FromHours(day == 0 ? offset : 1) }));
        }

        var rounds = (await store.ScanAll(Tables.Tournaments)).Select(row => (Id: row.Text("Tournament_Id"), Start: row.Text("StartTime"), End: row.Text("EndTime"))).OrderBy(round => round.Start).ToList();
        Assert.Equal(hours, string.Join(' ', rounds.Select(round => round.Start[11..13])));
        Assert.All(rounds, round => Assert.Equal(TimeSpan.FromDays(1), DateTime.Parse(round.End) - DateTime.Parse(round.Start)));
        var boards = (await store.ScanAll(Tables.TournamentSlots)).ToLookup(row => (row.Text("Tournament_Id"), row.Text("StartTime")));
        Assert.All(rounds.Take(3), round => Assert.Equal(19, boards[(round.Id, round.Start)].Count()));
    }

    [Fact]
    public async Task ADateThatWasAheadForOnceLeavesTheRivalsNoHeadStart()
    {
        var morning = new DateTime(2027, 3, 10, 2, 0, 0, DateTimeKind.Utc);
        var scores = new List<List<int>>();
        foreach (var error in (double[])[0, 3])
        {
            using var store = new EmbeddedStore(new(Path.Combine(folder, $"{error}.db"), folder) { SyncsDisk = false });
            var staff = new Operator(folder, Assert.Fail);
            await staff.Run(store, morning);
            await staff.Run(store, morning.AddDays(error));
            foreach (var hour in (int[])[1, 30])
            {
                await staff.Run(store, morning.AddHours(hour));
                scores.Add([.. (await store.ScanAll(Tables.TournamentSlots)).Where(row => row.Text("StartTime") == "2027-03-10 00:00:00").Select(row => row.Int("Score")).Order()]);
            }
        }

        Assert.NotEqual(scores[0], scores[1]);
        Assert.Equal(scores[..2], scores[2..]);
    }

    [Theory]
    [InlineData(0, "C_250,C_150,C_100,T_1")]
    [InlineData(30, "C_7500,C_4500,C_3000,T_15")]
    [InlineData(130, "C_25000,C_15000,C_10000,T_50")]
    public async Task AmongFewPeopleTheWorldsPrizesAreSmall(int players, string prizes)
    {
        using var store = new EmbeddedStore(new(Path.Combine(folder, "store.db"), folder) { SyncsDisk = false });
        var staff = new Operator(folder, Assert.Fail);
        await store.PutMany(Tables.WeeklySlots, [.. Enumerable.Range(0, players + 5).Select(player => new Row
        {
            ["Unique_id"] = $"{player}",
            ["TournamentStartTime"] = "2027-03-01 00:00:00",
            ["Score"] = Math.Max(0, player - 4),
        })]);

        // The store of a server, as far as the operator can tell.
        var common = DispatchProxy.Create<IBackEnd, Passage>();
        ((Passage)common).Store = store;
        Assert.True(await staff.Run(common, new(2027, 3, 10, 20, 0, 0, DateTimeKind.Utc)));
        Assert.All(await store.ScanAll(Tables.WeeklyTournaments), week => Assert.Equal(prizes, week.Text("RewardWord")));
    }

    [Fact]
    public async Task ADamagedRowHoldsUpOnlyTheStepThatReadsIt()
    {
        using var store = new EmbeddedStore(new(Path.Combine(folder, "store.db"), folder) { SyncsDisk = false });
        await store.Put(Tables.LevelTournaments, new() { ["Id"] = 1, ["StartDate"] = "0001-01-01 00:00:00" });

        List<string> warnings = [];
        Assert.False(await new Operator(folder, warnings.Add).Run(store, new(2027, 3, 10, 20, 0, 0, DateTimeKind.Utc), new LocalPlayer("me") { UtcOffset = TimeSpan.FromHours(9) }));
        Assert.Contains("LevelEventStep", Assert.Single(warnings));
        Assert.NotEmpty(await store.ScanAll(Tables.Tournaments));
        Assert.NotEmpty(await store.ScanAll(Tables.WeeklyTournaments));
    }

    // Of those who play at the same store, the game asks only the present player before it erases anything.
    [Fact]
    public async Task AnotherPlayersGameErasesNobodyUnderOneWrongDate()
    {
        using var store = new EmbeddedStore(new(Path.Combine(folder, "store.db"), folder) { SyncsDisk = false });
        var (asked, staff) = (new DateTime(2027, 3, 10, 20, 0, 0, DateTimeKind.Utc), new Operator(folder, Assert.Fail));
        var end = asked.Date.AddDays(7);
        await store.Put(Tables.UserProfile, new() { ["UniqueId"] = "anna", ["delete_request_status"] = true, ["delete_request_timestamp"] = $"{new DateTimeOffset(end).ToUnixTimeSeconds()}" });
        await store.Put(Tables.ErasureRequests, new() { ["Unique_Id"] = "anna", ["Delete_Time"] = Tables.TimeText(end) });
        foreach (var (day, isThere) in new[] { (4000, true), (1, true), (8, true), (14, true), (15, false) })
        {
            Assert.True(await staff.Run(store, asked.AddDays(day), new LocalPlayer("ben")));
            Assert.Equal((day, isThere), (day, await store.Get(Tables.UserProfile, new("UniqueId", "anna")) is not null));
        }
    }

    [Fact]
    public async Task AnErasureThatFailsHoldsUpNobodyElses()
    {
        using var store = new EmbeddedStore(new(Path.Combine(folder, "store.db"), folder) { SyncsDisk = false });
        var now = new DateTime(2027, 3, 10, 20, 0, 0, DateTimeKind.Utc);
        string[] players = ["anna", "ben", "carl"];
        await store.PutMany(Tables.ErasureRequests, [.. players.Select(id => new Row { ["Unique_Id"] = id, ["Delete_Time"] = Tables.TimeText(now) })]);
        var common = DispatchProxy.Create<IBackEnd, Passage>();
        (((Passage)common).Store, ((Passage)common).Refuses) = (store, arguments => arguments is [Tables.UserProfile, Row key] && key.Text("UniqueId") == "ben");

        List<string> warnings = [];
        Assert.False(await new Operator(folder, warnings.Add).Run(common, now));
        Assert.Contains("ErasureStep", Assert.Single(warnings));
        Assert.Equal("ben", Assert.Single(await store.ScanAll(Tables.ErasureRequests)).Text("Unique_Id"));
    }

    [Fact]
    public async Task AFloodOfRequestsIsWorkedOffInSeveralRoundsAndNoneIsInTheWayOfTheOthers()
    {
        using var store = new EmbeddedStore(new(Path.Combine(folder, "store.db"), folder) { SyncsDisk = false });
        var now = new DateTime(2027, 3, 10, 20, 0, 0, DateTimeKind.Utc);
        string[] notYet = [.. Enumerable.Range(0, 60).Select(player => $"later {player}")];
        string[] invented = [.. Enumerable.Range(0, 60).Select(player => $"nobody {player}")];
        await store.PutMany(Tables.UserProfile, [.. notYet.Select(id => new Row { ["UniqueId"] = id, ["delete_request_status"] = true, ["delete_request_timestamp"] = "9999999999" })]);
        await store.PutMany(Tables.ErasureRequests, [.. notYet.Concat(invented).Select(id => new Row { ["Unique_Id"] = id, ["Delete_Time"] = "2020-01-01 00:00:00" })]);
        var common = DispatchProxy.Create<IBackEnd, Passage>();
        ((Passage)common).Store = store;

        List<int> left = [];
        for (var round = 0; round < 3; round++)
        {
            Assert.True(await new Operator(folder, Assert.Fail).Run(common, now));
            left.Add((await store.ScanAll(Tables.ErasureRequests)).Count);
        }

        Assert.True(left[0] > notYet.Length);
        Assert.Equal(notYet.Length, left[2]);
    }

    [Fact]
    public async Task ARunThatTakesTooLongLeavesTheOtherErasuresForTheNext()
    {
        using var store = new EmbeddedStore(new(Path.Combine(folder, "store.db"), folder) { SyncsDisk = false });
        await store.PutMany(Tables.ErasureRequests, [.. Enumerable.Range(0, 3).Select(player => new Row { ["Unique_Id"] = $"{player}", ["Delete_Time"] = "2020-01-01 00:00:00" })]);
        var common = DispatchProxy.Create<IBackEnd, Passage>();
        ((Passage)common).Store = store;

        Assert.True(await new Operator(folder, Assert.Fail) { Patience = TimeSpan.Zero }.Run(common, new(2027, 3, 10, 20, 0, 0, DateTimeKind.Utc)));
        Assert.Equal(2, (await store.ScanAll(Tables.ErasureRequests)).Count);
    }

    // A stranger can name anybody as the successor of any number of ids, beside each other or in a long line. That must neither keep a run busy nor save the player's own rows.
    [Theory]
    [InlineData(false, new[] { 16, 0, 0 })]
    [InlineData(true, new[] { 16, 6, 0 })]
    public async Task APlayerWithCountlessIdsAndRowsIsErasedAndTheOtherIdsFollow(bool isLine, int[] expected)
    {
        using var store = new EmbeddedStore(new(Path.Combine(folder, "store.db"), folder) { SyncsDisk = false });
        string[] ids = ["me", .. Enumerable.Range(1, 25).Select(guest => $"guest {guest}")];
        await store.PutMany(Tables.UserProfile, [.. ids.Select(id => new Row { ["UniqueId"] = id, [SocialGraph.Account] = SocialGraph.NoAccount })]);
        await Task.WhenAll(ids.Skip(1).Select((id, before) => PlayerErasure.NoteSuccessor(store, id, ids[isLine ? before : 0])));
        await store.Update(new(Tables.UserProfile, new("UniqueId", "me")) { Set = new() { ["delete_request_status"] = true, ["delete_request_timestamp"] = "1" } });
        await store.PutMany(Tables.TournamentSlots, [.. Enumerable.Range(0, 1500).Select(number => new Row { ["Unique_Id"] = "me", ["Tournament_Id"] = $"{number}" })]);
        await store.Put(Tables.ErasureRequests, new() { ["Unique_Id"] = "me", ["Delete_Time"] = "2020-01-01 00:00:00" });

        var deleted = 0;
        var common = DispatchProxy.Create<IBackEnd, Passage>();
        ((Passage)common).Store = store;
        ((Passage)common).Refuses = arguments =>
        {
            deleted += arguments is [Tables.TournamentSlots, Row] ? 1 : 0;
            return arguments is [RowQuery { Table: Tables.TournamentSlots, Start: not null }] && deleted == 0;
        };

        List<int> left = [];
        for (var round = 0; round < 3; round++)
        {
            Assert.True(await new Operator(folder, Assert.Fail).Run(common, new(2027, 3, 10, 20, 0, 0, DateTimeKind.Utc)));
            left.Add((await store.ScanAll(Tables.UserProfile)).Count);
            Assert.Empty(await store.ScanAll(Tables.TournamentSlots));
        }

        Assert.Equal(expected, left);
        Assert.Empty(await store.ScanAll(Tables.ErasureRequests));
    }

    public class Passage : DispatchProxy
    {
        internal IBackEnd Store { get; set; } = null!;

        internal Predicate<object?[]?> Refuses { get; set; } = _ => false;

        protected override object? Invoke(MethodInfo? method, object?[]? arguments) =>
            Refuses(arguments) ? throw new BackEndException(Failure.Refused, "The test says no.") : method!.Invoke(Store, arguments);
    }
}
