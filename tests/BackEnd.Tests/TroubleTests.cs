using System.Diagnostics;
using System.Text;
using Microsoft.Data.Sqlite;

namespace Pexlor.BackEnd.Tests;

public sealed class TroubleTests : IDisposable
{
    private static readonly Row Ann = new("UniqueId", "ann");

    private readonly string folder = Directory.CreateTempSubdirectory("pexlor-store-").FullName;
    private readonly List<string> warnings = [];

    private string StorePath => Path.Combine(folder, "store.db");

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public async Task ALockedStoreSaysSoOnceAndLosesNothing()
    {
        using var store = Embedded();
        await store.Put(Tables.UserProfile, Ann);
        using (var other = new SqliteConnection($"Data Source={StorePath};Pooling=False"))
        {
            other.Open();
            using var held = other.BeginTransaction();
            Assert.Equal(Failure.Unreachable, (await Assert.ThrowsAsync<BackEndException>(() => store.Delete(Tables.UserProfile, Ann))).Failure);
        }

        Assert.NotNull(await store.Get(Tables.UserProfile, Ann));
        Assert.Contains("locked", Assert.Single(warnings));
    }

    [Fact]
    public async Task AStoreThatCannotBeMadeSaysSoOnceAndRecovers()
    {
        using var store = Embedded();
        Directory.CreateDirectory(StorePath);
        await Assert.ThrowsAsync<BackEndException>(() => store.Put(Tables.UserProfile, Ann));
        await Assert.ThrowsAsync<BackEndException>(() => store.Get(Tables.UserProfile, Ann));
        Directory.Delete(StorePath);
        Assert.True(await store.Put(Tables.UserProfile, Ann));
        Assert.Single(warnings);
    }

    [Fact]
    public async Task AStoreIsMadeBehindALinkWhoseTargetIsYetToBe()
    {
        var target = Path.Combine(folder, "moved.db");
        File.CreateSymbolicLink(StorePath, target);
        using var store = Embedded();
        Assert.True(await store.Put(Tables.UserProfile, Ann));
        Assert.True(File.Exists(target));
    }

    [Fact]
    public void TheFirstScreenDoesNotWaitLongForAnotherProgramsLock()
    {
        using var other = new SqliteConnection($"Data Source={StorePath};Pooling=False");
        other.Open();
        using var question = other.CreateCommand();
        question.CommandText = "PRAGMA locking_mode = EXCLUSIVE; PRAGMA journal_mode = WAL; CREATE TABLE history (id)";
        question.ExecuteNonQuery();
        var asked = Stopwatch.StartNew();
        Assert.True(new BackEndSettings(new Dictionary<string, string> { ["STORE"] = StorePath }).CanConnect);
        Assert.InRange(asked.Elapsed.TotalSeconds, 0, 2.5);
    }

    // A store without tables is what a start leaves that was killed in the middle of making it.
    [Theory]
    [InlineData("history", false, false)]
    [InlineData("history", true, false)]
    [InlineData(Tables.UserProfile, false, true)]
    [InlineData(Tables.UserProfile, true, true)]
    [InlineData(null, false, true)]
    public async Task NothingIsWrittenIntoAnotherProgramsDatabaseNorBesideIt(string? table, bool isOpenThere, bool isStore)
    {
        var file = Path.Combine(folder, "100% of #1?.db");
        using var other = new SqliteConnection($"Data Source={file};Pooling=False");
        other.Open();
        using (var command = other.CreateCommand())
        {
            command.CommandText = $"PRAGMA journal_mode = WAL; {(table is null ? "" : $"CREATE TABLE {table} (UniqueId PRIMARY KEY, FacebookId, json)")}";
            command.ExecuteNonQuery();
        }

        if (!isOpenThere)
        {
            other.Close();
        }

        var before = Files();
        Assert.Equal(isStore, new BackEndSettings(new Dictionary<string, string> { ["STORE"] = file }).CanConnect);
        Assert.Equal(before, Files());

        using var store = new EmbeddedStore(new(file, folder) { SyncsDisk = false });
        if (isStore)
        {
            Assert.True(await store.Put(Tables.UserProfile, Ann));
            return;
        }

        await Assert.ThrowsAsync<BackEndException>(() => store.Put(Tables.UserProfile, Ann));
        Assert.Equal(before, Files());

        IEnumerable<(string Name, long Length)> Files() => [.. new DirectoryInfo(folder).GetFiles().Select(found => (found.Name, found.Length)).Order()];
    }

    [Fact]
    public async Task AnErasureLeavesNoTraceInTheFilesAndSparesOtherPlayers()
    {
        using var store = Embedded();
        store.ActAs("Wilhelmina");
        await store.Put(Tables.UserProfile, Ann);
        await store.Put(Tables.UserProfile, new("UniqueId", "Wilhelmina"));
        await store.Put(Tables.Feedback, new() { ["GameName"] = "game", ["RegisterDate"] = "today", ["Unique_Id"] = "Wilhelmina" });
        await store.Write(Buckets.SharedPuzzles, "photo.jpg", Encoding.UTF8.GetBytes("A photo of Wilhelmina"));

        await store.Erase("Wilhelmina");
        Assert.NotNull(await store.Get(Tables.UserProfile, Ann));
        Assert.All(Directory.GetFiles(folder), file =>
        {
            using var reader = new StreamReader(File.Open(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
            Assert.DoesNotContain("Wilhelmina", reader.ReadToEnd(), StringComparison.Ordinal);
        });
    }

    [Fact]
    public async Task AnAbsentHostIsUnreachableAndKeysAreThoseOfThePresentPlayer()
    {
        using var identity = new StandInIdentity();
        using var store = HostedStore.ForPlayer(new(identity.Settings(StandInIdentity.UnusedAddress())), folder);
        Assert.Equal(Failure.Unreachable, (await Assert.ThrowsAsync<BackEndException>(() => store.Scan(Tables.Constants))).Failure);
        Assert.Equal(await store.NewId(), Assert.Single(identity.IdsMade));

        store.ActAs("us-west-2:adopted");
        Assert.Equal(Failure.Unreachable, (await Assert.ThrowsAsync<BackEndException>(() => store.Read(Buckets.Music, "a.ogg"))).Failure);
        Assert.Equal([identity.IdsMade.First(), "us-west-2:adopted"], identity.KeysGivenTo);

        identity.Lifetime = TimeSpan.FromDays(-1);
        store.ActAs("us-west-2:late");
        Assert.True((await Assert.ThrowsAsync<BackEndException>(() => store.Scan(Tables.Constants))).IsClockWrong);
    }

    [Fact]
    public async Task KeysThatArriveAfterAChangeOfPlayerAreNotUsedForTheNext()
    {
        var pause = new TaskCompletionSource();
        using var identity = new StandInIdentity { Pause = pause.Task };
        using var store = HostedStore.ForPlayer(new(identity.Settings(identity.Address)), folder);
        store.ActAs("us-west-2:first");
        var early = store.Scan(Tables.Constants);
        SpinWait.SpinUntil(() => !identity.KeysGivenTo.IsEmpty);
        store.ActAs("us-west-2:second");
        pause.SetResult();
        await early;
        await store.Scan(Tables.Constants);
        Assert.Equal("us-west-2:second", identity.KeysGivenTo.Last());
    }

    [Fact]
    public async Task ANumberThatIsTooLargeForUsSpoilsNoPageOfRows()
    {
        using var identity = new StandInIdentity { Rows = """{"Items":[{"Score":{"N":"1E+100"}},{"Score":{"N":"-1E+100"}},{"Score":{"N":"7"}}]}""" };
        using var store = HostedStore.ForPlayer(new(identity.Settings(identity.Address)), folder);
        Assert.Equal([int.MaxValue, int.MinValue, 7], (await store.Scan(Tables.WeeklySlots)).Rows.Select(row => row.Int("Score")));
    }

    [Theory]
    [InlineData("TABLES_URL", "https://tables.example.org", true)]
    [InlineData("TABLES_URL", "http://localhost:4000", true)]
    [InlineData("TABLES_URL", "http://secret.example.org", false)]
    [InlineData("IDENTITY_URL", "secret", false)]
    [InlineData("IDENTITY_POOL", "secret.example.org/:1", false)]
    public void AWrongSettingIsNamedButNotRepeated(string key, string value, bool isFine)
    {
        var settings = new BackEndSettings(new Dictionary<string, string> { ["IDENTITY_POOL"] = "eu-north-1:abc", [key] = value });
        Assert.Equal((isFine, isFine ? 0 : 1), (settings.CanConnect, settings.Faults.Count));
        Assert.All(settings.Faults, fault => Assert.True(fault.Contains(key) && !fault.Contains("secret")));
    }

    [Fact]
    public void AMisspeltSettingIsNamed() =>
        Assert.Equal(["STROE"], new BackEndSettings(new Dictionary<string, string> { ["STROE"] = "a.db", ["SERVER"] = "https://rooms.example.org" }).UnknownKeys);

    private EmbeddedStore Embedded() => new(new(StorePath, folder) { SyncsDisk = false, Warn = warnings.Add });
}
