using Amazon.DynamoDBv2;
using Amazon.DynamoDBv2.Model;
using Amazon.S3;

namespace Pexlor.Server.Tests;

/// <summary>What somebody writes with the keys of a player and a program of their own, and what the operator makes of it.</summary>
[Collection("One back end")]
public sealed class StrangerTests : IAsyncLifetime
{
    private readonly string folder = Directory.CreateTempSubdirectory("pexlor-strangers-").FullName;
    private readonly string own = Guid.NewGuid().ToString("N");
    /// <summary>
    /// Noon on a day from 2030-01-01 to 9,999 days later, so that runs seldom meet each other's
    /// tournaments, which are found by day.
    /// </summary>
    private readonly DateTime now = new DateTime(2030, 1, 1, 12, 0, 0).AddDays(Random.Shared.Next(10_000));
    private HostedStore store = null!;
    private StandInStorage storage = null!;
    private AmazonDynamoDBClient tables = null!;

    public async Task InitializeAsync()
    {
        if (PeerFactAttribute.Peers is [var tablesUrl, var storageUrl])
        {
            await SecondTransportTests.SetUpWithOnePicture();
            storage = new(storageUrl);
            store = HostedStore.ForOperator(new(new Dictionary<string, string> { ["IDENTITY_POOL"] = StandInPool.Pool, ["TABLES_URL"] = tablesUrl, ["STORAGE_URL"] = storage.Address }), folder);
            tables = new("S3RVER", "S3RVER", new AmazonDynamoDBConfig { ServiceURL = tablesUrl });
        }
    }

    public Task DisposeAsync()
    {
        store?.Dispose();
        storage?.Dispose();
        tables?.Dispose();
        Directory.Delete(folder, recursive: true);
        return Task.CompletedTask;
    }

    [PeerFact]
    public async Task AnObjectWithAnOddNameStopsNoErasure()
    {
        using var stranger = new AmazonS3Client("S3RVER", "S3RVER", new AmazonS3Config { ServiceURL = PeerFactAttribute.Peers[1], ForcePathStyle = true });
        // The first name holds a character that XML 1.0 forbids, the second turns %41 into A if
        // decoded once too often, and the third has XML's own signs in it.
        var junk = Array.ConvertAll((string[])["\u0001", "a+b c%41.jpg", "é&<.jpg"], name => $"SharedPuzzles/{own}{name}");
        await Task.WhenAll(junk.Select(key => stranger.PutObjectAsync(new() { BucketName = Buckets.Content, Key = key, ContentBody = "junk", UseChunkEncoding = false })));

        string[] photos = [$"{own}.jpg", $"{own} 100%25 + Ann's.jpg"];
        store.ActAs(own);
        await Task.WhenAll(photos.Select(photo => store.Write(Buckets.SharedPuzzles, photo, [1])));
        await store.Put(Tables.ErasureRequests, new() { ["Unique_Id"] = own, ["Delete_Time"] = Tables.TimeText(now) });
        await Operate();
        // The junk has to lie there during the run, and goes before the assertions so that their
        // failure leaves none behind.
        await Task.WhenAll(junk.Select(key => stranger.DeleteObjectAsync(Buckets.Content, key)));

        Assert.Null(await store.Get(Tables.ErasureRequests, new("Unique_Id", own)));
        foreach (var photo in photos)
        {
            Assert.Equal(Failure.Missing, (await Assert.ThrowsAsync<BackEndException>(() => store.Read(Buckets.SharedPuzzles, photo))).Failure);
        }
    }

    [PeerFact]
    public async Task CountersHoldNumbersAgainAndRowsThatNeverWereAreGone()
    {
        // DynamoDB takes 1E+100 as a number, but it is far beyond decimal, which ends near
        // 7.9E+28.
        var (photo, opponent, level) = (new Row("PhotoId", own), new Row("ConstantName", "Easy_1_Won"), new AttributeValue { N = "1E+100" });
        await store.Put(Tables.Discovery, photo.With(new() { ["PhotoName"] = "Harbour", ["PlayedCount"] = 7 }));
        await Write(Tables.Discovery, new() { ["PhotoId"] = new(own) }, "Pieces_24", new(new string('x', 300_000)));
        await Write(Tables.Discovery, new() { ["PhotoId"] = new(own) }, "Pieces_35", new() { L = [new("x")] });
        await Write(Tables.Constants, new() { ["ConstantName"] = new("Easy_1_Won") }, "ConstantValue", new("junk"));
        await Write(Tables.LevelTournaments, new() { ["Id"] = level }, "TotalUsers", new() { N = "1" });
        // Thirty rows of 100,000 characters make about 3 MB, and a DynamoDB scan returns at most 1
        // MB a page, so they span several pages.
        await Task.WhenAll(Enumerable.Range(0, 30).Select(number => Write(Tables.Categories, new() { ["CategoryId"] = new($"{own}{number}") }, "ALLCatDownloadCount", new(new string('x', 100_000)))));
        await Operate();

        // Sound values stay, here 7; the counters that held text or a list come back as 0.
        var counted = new Row { ["PhotoName"] = "Harbour", ["PlayedCount"] = 7, ["Pieces_24"] = 0, ["Pieces_35"] = 0 };
        Assert.Equal(photo.With(counted).OrderBy(value => value.Key), (await store.Get(Tables.Discovery, photo))!.OrderBy(value => value.Key));
        Assert.Equal(0, (await store.Get(Tables.Constants, opponent))!["ConstantValue"]);
        Assert.Empty((await tables.GetItemAsync(Tables.LevelTournaments, new() { ["Id"] = level })).Item ?? []);
        Assert.DoesNotContain(await store.ScanAll(Tables.Categories), row => row.Text("CategoryId").StartsWith(own, StringComparison.Ordinal));
    }

    [PeerFact]
    public async Task ATournamentThatSomebodyHasCountedFullIsOpenAgainAndAnHonestCountStays()
    {
        await Operate();
        var day = (await store.ScanAll(Tables.Tournaments)).Single(row => row.Text("StartTime") == Tables.TimeText(now.Date));
        var key = day.Only(["Tournament_Id"]);
        // Players 0 to 49 get slot 1 and players 50 to 59 slot 2, 60 rows in all.
        await store.PutMany(Tables.TournamentSlots, [.. Enumerable.Range(0, 60).Select(player => key.With(new() { ["Unique_Id"] = $"{own}{player}", ["StartTime"] = day["StartTime"], ["SlotNo"] = 1 + player / 50 }))]);
        // A count above the 60 rows comes down to 60, while 59 stays: a count below the rows is
        // not raised.
        foreach (var (counted, expected) in new[] { (1_000_000, 60), (60, 60), (59, 59) })
        {
            await store.Update(new(Tables.Tournaments, key) { Set = new("UserCount", counted) });
            await Operate();
            Assert.Equal(expected, (await store.Get(Tables.Tournaments, key))!.Int("UserCount"));
        }
    }

    [PeerFact]
    public async Task WhatSomebodyPutsAmongTheRanksOfOtherRoundsIsGone()
    {
        await Operate();
        // The week starts on Monday: Sunday is 0, and (0 + 6) % 7 steps back 6 days, while Monday
        // steps back none.
        var (day, week) = (Tables.TimeText(now.Date), Tables.TimeText(now.Date.AddDays(-(((int)now.DayOfWeek + 6) % 7))));
        var tournament = (await store.ScanAll(Tables.Tournaments)).Single(row => row.Text("StartTime") == day);
        var number = (await store.ScanAll(Tables.WeeklyTournaments)).Single(row => row.Text("StartTime") == week).Int("TournamentId");
        await store.Update(new(Tables.Tournaments, tournament.Only(["Tournament_Id"])) { Add = new("UserCount", 1) });
        // A second tournament on the same day, so the Single above has to come first. The slot
        // under own thus has a tournament to belong to, unlike those under junk 1 and junk 2.
        await store.Put(Tables.Tournaments, new() { ["Tournament_Id"] = own, ["StartTime"] = day });
        foreach (var id in new[] { tournament.Text("Tournament_Id"), own, "junk 1", "junk 2" })
        {
            await store.Put(Tables.TournamentSlots, new() { ["Unique_Id"] = own, ["Tournament_Id"] = id, ["StartTime"] = day, ["SlotNo"] = 1 });
        }

        foreach (var start in new[] { week, "junk 1", "junk 2" })
        {
            await store.Put(Tables.WeeklySlots, new() { ["Unique_id"] = own, ["TournamentStartTime"] = start, ["LeaguName"] = $"Bronze_{number}", ["Score"] = 1_000_000 });
        }

        await Operate();
        var slots = await store.QueryAll(new(Tables.TournamentSlots, new RowCondition("Unique_Id", own)));
        Assert.Equal(new[] { tournament.Text("Tournament_Id"), own }.Order(), slots.Select(row => row.Text("Tournament_Id")).Order());
        Assert.Equal(week, Assert.Single(await store.QueryAll(new(Tables.WeeklySlots, new RowCondition("Unique_id", own)))).Text("TournamentStartTime"));
    }

    /// <summary>
    /// A message that the operator reports through the callback fails the test, as does a false
    /// result.
    /// </summary>
    private async Task Operate() => Assert.True(await new Operator(folder, Assert.Fail).Run(store, now));

    /// <summary>
    /// UpdateItem makes the row if its key is new, so this also creates rows with nothing but a key
    /// and a counter.
    /// </summary>
    private Task Write(string table, Dictionary<string, AttributeValue> key, string counter, AttributeValue value) =>
        tables.UpdateItemAsync(table, key, new() { [counter] = new AttributeValueUpdate(value, AttributeAction.PUT) });
}
