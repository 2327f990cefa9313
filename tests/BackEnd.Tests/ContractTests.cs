using static Pexlor.BackEnd.ConditionExpression;

namespace Pexlor.BackEnd.Tests;

/// <summary>What every store must do. The test servers outlive a test, so each test keeps to keys of its own.</summary>
public sealed class ContractTests : IDisposable
{
    private const string ByScore = "TournamentStartTime-Score-index";

    private readonly string folder = Directory.CreateTempSubdirectory("pexlor-store-").FullName;
    private readonly string own = Guid.NewGuid().ToString("N");
    private readonly StandInIdentity identity = new();
    private Store store = null!;

    private Row Player => new("UniqueId", own);

    public void Dispose()
    {
        store.Dispose();
        identity.Dispose();
        Directory.Delete(folder, recursive: true);
    }

    [Theory]
    [BothStores]
    public async Task ARowComesBackAsItWasPutUntilItIsReplacedOrDeleted(string kind)
    {
        await Open(kind);
        var row = Player.With(new() { ["Name"] = "Zoë \"'; 猫", ["Empty"] = "", ["Digits"] = "7", ["Size"] = -12.5m, ["Large"] = 9_007_199_254_740_993, ["On"] = true, ["a.b c"] = false });
        Assert.Null(await store.Get(Tables.UserProfile, Player));
        Assert.True(await store.Put(Tables.UserProfile, row, ifAbsent: true));
        Assert.False(await store.Put(Tables.UserProfile, Player, ifAbsent: true));
        AssertSame(row, await store.Get(Tables.UserProfile, Player));

        await store.Put(Tables.UserProfile, Player);
        AssertSame(Player, await store.Get(Tables.UserProfile, Player));
        await store.Delete(Tables.UserProfile, Player);
        await store.Delete(Tables.UserProfile, Player);
        Assert.Null(await store.Get(Tables.UserProfile, Player));
    }

    [Theory]
    [BothStores]
    public async Task AnUpdateIsMadeWholeOrNotAtAll(string kind)
    {
        await Open(kind);
        var update = new RowUpdate(Tables.UserProfile, Player) { Set = new("Name", "Ann"), Add = new("Count", 2) };
        Assert.Null(await store.Update(update with { IfPresent = true }));
        Assert.Null(await store.Get(Tables.UserProfile, Player));

        await store.Update(update);
        Assert.Null(await store.Update(update with { Expected = new("Count", 3) }));
        Assert.Null(await store.Update(update with { Expected = new("Count", "2") }));
        Assert.Null(await store.Update(update with { Expected = new("Absent", 0) }));
        Assert.Null(await store.Update(update with { AtMost = new("Count", 1) }));
        await AssertFails(Failure.Refused, store.Update(update with { Set = new("Count", 9), Add = new("Name", 1) }));
        AssertSame(Player.With(new() { ["Name"] = "Ann", ["Count"] = 4 }), await store.Update(update with { IfPresent = true, Expected = new("Count", 2), AtMost = new("Count", 2) }));
    }

    [Theory]
    [BothStores]
    public async Task WritesToOneRowKeepTheirOrderThoughNobodyWaits(string kind)
    {
        await Open(kind);
        foreach (var i in Enumerable.Range(0, 40))
        {
            _ = store.Update(new(Tables.UserProfile, Player) { Set = new("Last", i), Add = new("Count", 1), Expected = i == 0 ? [] : new("Last", i - 1) });
        }

        Assert.Equal(40, (await store.Get(Tables.UserProfile, Player))!.Int("Count"));
    }

    [Theory]
    [BothStores]
    public async Task PagesOfAnIndexHoldEveryRowOnceInTheOrderOfNumbers(string kind)
    {
        await Open(kind);
        var week = new RowCondition("TournamentStartTime", own);
        await store.PutMany(Tables.WeeklySlots, [.. Enumerable.Range(0, 60).Select(i => Slot($"p{i}").With(new() { ["Score"] = i / 4, ["Odd"] = i % 2 == 1 })), Slot("no score")]);

        foreach (var descending in (bool[])[false, true])
        {
            var query = new RowQuery(Tables.WeeklySlots, week) { Index = ByScore, Descending = descending, Limit = 7, Only = ["Unique_id", "Score"] };
            var rows = await store.QueryAll(query);
            var scores = Enumerable.Range(0, 60).Select(i => i / 4);
            Assert.Equal(descending ? scores.Reverse() : scores, rows.Select(row => row.Int("Score")));
            Assert.Equal(60, rows.DistinctBy(row => row.Text("Unique_id")).Count(row => row.Count == 2));
            Assert.Equal(7, (await store.Query(query)).Rows.Count);
        }

        foreach (var (comparison, count) in ((ConditionExpression, int)[])[(ConditionExpression.Equals, 4), (GreaterThen, 20), (GreaterThenOrEquals, 24), (LessThen, 36), (LessThenOrEquals, 40)])
        {
            Assert.Equal(count, (await store.QueryAll(new(Tables.WeeklySlots, week, new("Score", 9, comparison)) { Index = ByScore, Limit = 3 })).Count);
            Assert.Equal(count, (await store.ScanAll(Tables.WeeklySlots, week, new("Score", 9, comparison))).Count);
        }

        Assert.Equal(30, (await store.QueryAll(new(Tables.WeeklySlots, week, new("Odd", true)) { Index = ByScore, Limit = 8 })).Count);
        Assert.Equal(57, (await store.ScanAll(Tables.WeeklySlots, week, new("Score", 9, NotEquals))).Count);
        Assert.Single(await store.QueryAll(new(Tables.WeeklySlots, new RowCondition("Unique_id", "p3"), week) { Limit = 1 }));
        Assert.Empty((await store.Query(new(Tables.WeeklySlots, new RowCondition("Unique_id", own)))).Rows);

        Row Slot(string id) => new() { ["Unique_id"] = id, ["TournamentStartTime"] = own };
    }

    [Theory]
    [BothStores]
    public async Task WhatOneStoreWouldRefuseBothRefuse(string kind)
    {
        await Open(kind);
        Task[] requests =
        [
            store.Get("no_such_table", Player),
            store.Get(Tables.UserProfile, new("UniqueId", "")),
            store.Get(Tables.UserProfile, new("UniqueId", 7)),
            store.Put(Tables.UserProfile, Player.With(new("FacebookId", ""))),
            store.Put(Tables.PurchasedImages, Player),
            store.PutMany(Tables.UserProfile, [Player, Player]),
            store.Update(new(Tables.UserProfile, Player) { Set = new("UniqueId", "other") }),
            store.Update(new(Tables.Discovery, new("PhotoId", own)) { Set = new("OrderNo", "1") }),
            store.Query(new(Tables.WeeklySlots, new RowCondition("Score", 1)) { Index = ByScore }),
            store.Query(new(Tables.UserProfile, new RowCondition("UniqueId", own)) { Index = ByScore }),
            store.Read(Buckets.SharedPuzzles, "../audioFiles/a.ogg"),
            store.Write(Buckets.SharedPuzzles, "", [1]),
            store.Publish(Buckets.Music, "a.ogg", "../secret"),
        ];
        foreach (var request in requests)
        {
            await AssertFails(Failure.Refused, request);
        }

        Assert.Null(await store.Get(Tables.UserProfile, Player));
    }

    [Theory]
    [BothStores]
    public async Task ObjectsComeBackWholeWhereverTheFolderIsNamed(string kind)
    {
        await Open(kind);
        var bytes = new byte[700_000];
        new Random(1).NextBytes(bytes);
        await AssertFails(Failure.Missing, store.Read(Buckets.SharedPuzzles, own));
        await store.Write(Buckets.Content, $"SharedPuzzles/{own}", bytes);
        Assert.Equal(bytes, await store.Read(Buckets.SharedPuzzles, own));

        foreach (var text in (string[])["first", "first", "second"])
        {
            File.WriteAllText(Path.Combine(folder, "a.txt"), text);
            await store.Publish(Buckets.Music, own, "a.txt");
            Assert.Equal(text, System.Text.Encoding.UTF8.GetString(await store.Read(Buckets.Music, own)));
        }

        await AssertFails(Failure.Missing, store.Publish(Buckets.Music, own, "absent.txt"));
    }

    [Theory]
    [BothStores]
    public async Task EachNewIdIsAnotherAndHasSevenParts(string kind)
    {
        await Open(kind);
        string[] ids = [await store.NewId(), await store.NewId()];
        Assert.NotEqual(ids[0], ids[1]);
        Assert.All(ids, id => Assert.Equal((7, true), (id.Split('-').Length, Guid.TryParse(id.Split(':')[1], out _))));
    }

    [Theory]
    [BothStores]
    public async Task TheOperatorPublishesOnlyChangedContentAndSparesCountersAndEditedConstants(string kind)
    {
        await Open(kind);
        var now = new DateTime(2027, 3, 10, 12, 0, 0);
        var notes = new OperatorShift(store, now, PackagedContent.Read(folder), null);
        var photo = new Row("PhotoId", own);
        File.WriteAllText(Path.Combine(folder, "a.jpg"), "picture");

        var firstDate = await Publish("Harbour");
        await store.Update(new(Tables.Discovery, photo) { Add = new("PlayedCount", 3) });
        await notes.WriteConstant("NoOfMultiplayerImages", "12");
        Assert.Equal(firstDate, await Publish("Harbour"));
        Assert.True(string.CompareOrdinal(await Publish("Lagoon"), firstDate) > 0);

        AssertSame(photo.With(new() { ["PhotoName"] = "Lagoon", ["OrderNo"] = 4, ["PlayedCount"] = 3 }), await store.Get(Tables.Discovery, photo));
        Assert.Equal("12", await notes.ReadConstant("NoOfMultiplayerImages"));
        Assert.Equal(7, (await store.Read(Buckets.Pictures, own)).Length);

        // A withdrawn picture is offered no more, but whoever owns it can still fetch it.
        await Publish("Lagoon", "Withdrawn");
        Assert.Null(await store.Get(Tables.Discovery, photo));
        Assert.Equal(7, (await store.Read(Buckets.Pictures, own)).Length);

        async Task<string> Publish(string title, string list = "Rows")
        {
            var values = list == "Rows" ? $"PhotoName=\"{title}\" OrderNo=\"4\"" : "";
            File.WriteAllText(Path.Combine(folder, PackagedContent.FileName), $"""
                <Content>
                  <{list} table="{Tables.Discovery}" numbers="OrderNo"><Row PhotoId="{own}" {values} /></{list}>
                  <Objects bucket="{Buckets.Pictures}"><Object key="{own}" file="a.jpg" /></Objects>
                </Content>
                """);
            Assert.True(await new Operator(folder, Assert.Fail).Run(store, now));
            return await notes.ReadConstant("Discovery_Category_Update");
        }
    }

    [Theory]
    [BothStores]
    public async Task ARoundIsHeldAlthoughSomebodyHasCountedInItBeforeItWasThere(string kind)
    {
        await Open(kind);
        var (staff, now) = (new Operator(folder, Assert.Fail), new DateTime(2027, 3, 10, 12, 0, 0));
        await staff.Run(store, now);
        var rounds = (await store.ScanAll(Tables.Tournaments)).ConvertAll(row => row.Only(["Tournament_Id"]));
        foreach (var round in rounds)
        {
            await store.Delete(Tables.Tournaments, round);
            await store.Update(new(Tables.Tournaments, round) { Add = new("UserCount", 9) });
        }

        await store.Update(new(Tables.Discovery, new("PhotoId", own)) { Add = new("Pieces_24", 9) });
        await staff.Run(store, now);
        Assert.All(await store.ScanAll(Tables.Tournaments), row => Assert.NotEmpty(row.Text("EndTime")));
        Assert.Null(await store.Get(Tables.Discovery, new("PhotoId", own)));
    }

    [Theory]
    [BothStores]
    public async Task TheOperatorErasesOnlyThoseWhoseProfileSaysThatItIsDue(string kind)
    {
        await Open(kind);
        var now = new DateTime(2027, 3, 10, 12, 0, 0);
        (string Id, bool IsWanted, int SecondsLeft)[] players = [(own + "due", true, 0), (own + "early", true, 1), (own + "cancelled", false, -5)];
        foreach (var (id, isWanted, secondsLeft) in players)
        {
            var end = $"{(long)(now - DateTime.UnixEpoch).TotalSeconds + secondsLeft}";
            await store.Put(Tables.UserProfile, new() { ["UniqueId"] = id, ["delete_request_status"] = isWanted, ["delete_request_timestamp"] = end });
            await store.Put(Tables.ErasureRequests, new() { ["Unique_Id"] = id, ["Delete_Time"] = Tables.TimeText(now) });
            await store.Put(Tables.PurchasedImages, new() { ["UniqueId"] = id, ["Photoid"] = own });
            await store.Put(Tables.Support, new() { ["Unique_Id"] = id, ["RegisterDate"] = own });
        }

        Assert.True(await new Operator(folder, Assert.Fail).Run(store, now));
        foreach (var table in Tables.All.Where(table => table.Name is Tables.UserProfile or Tables.PurchasedImages or Tables.Support or Tables.ErasureRequests))
        {
            var left = (await store.ScanAll(table.Name)).Select(row => row.Text(table.PlayerAttribute!)).Where(id => id.StartsWith(own, StringComparison.Ordinal));
            Assert.Equal(table.Name == Tables.ErasureRequests ? ["early"] : ["cancelled", "early"], left.Select(id => id[own.Length..]).Order());
        }
    }

    [Theory]
    [BothStores]
    public async Task AnErasureTakesThePlayersPhotosAndEarlierIdsAndNobodyElses(string kind)
    {
        await Open(kind);
        (string Id, string Account, string Successor)[] players =
            [("me", "mine", "older"), ("older", "mine", "me"), ("guest", "1", "older"), ("changed", "another", "me"), ("stranger", "1", "changed")];
        foreach (var (id, account, successor) in players)
        {
            store.ActAs(own + id);
            await store.Put(Tables.UserProfile, new() { ["UniqueId"] = own + id, ["FacebookId"] = account });
            await store.Write(Buckets.SharedPuzzles, $"{own}{id}.jpg", [1]);
            await PlayerErasure.NoteSuccessor(store, own + id, own + successor);
        }

        await PlayerErasure.CarryOut(store, own + "me");
        foreach (var (id, _, _) in players)
        {
            var stays = id is "changed" or "stranger";
            var reading = await Record.ExceptionAsync(() => store.Read(Buckets.SharedPuzzles, $"{own}{id}.jpg"));
            Assert.Equal((id, stays, stays), (id, await store.Get(Tables.UserProfile, new("UniqueId", own + id)) is not null, reading is null));
        }
    }

    private static void AssertSame(Row expected, Row? actual) => Assert.Equal(expected.OrderBy(pair => pair.Key), actual?.OrderBy(pair => pair.Key));

    private static async Task AssertFails(Failure failure, Task request) => Assert.Equal(failure, (await Assert.ThrowsAsync<BackEndException>(() => request)).Failure);

    private async Task Open(string kind)
    {
        store = kind == "embedded"
            ? new EmbeddedStore(new(Path.Combine(folder, "store.db"), folder) { SyncsDisk = false })
            : HostedStore.ForPlayer(new(identity.Settings(StandInIdentity.Peers)), folder);
        await ((store as HostedStore)?.SetUp() ?? Task.CompletedTask);
    }
}
