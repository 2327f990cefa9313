using System.Security.Cryptography;
using System.Xml.Linq;

namespace Pexlor.Engine.Tests;

public sealed class SafeFileTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("pexlor-files-").FullName;

    public SafeFileTests() => Folders.Use(folder, folder);

    public void Dispose()
    {
        SafeFile.Close();
        Disk.Patience = Disk.UsualPatience;
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public async Task ContentThatCannotBeMadeFailsItsSaveAndNothingElse()
    {
        Assert.True(await SafeFile.Write("a.xml", "earlier"));
        Assert.False(await SafeFile.WriteLazily("a.xml", () => throw new InvalidOperationException()));
        Assert.True(await SafeFile.Write("b.xml", "other"));
        SafeFile.Close();
        Assert.Equal("earlier", SafeFile.ReadText("a.xml"));
    }

    [Fact]
    public async Task WhatWasHandedOverIsSeenAtOnceAndAfterARestart()
    {
        _ = SafeFile.Write("saves/a.xml", "first");
        _ = SafeFile.Write("saves/a.xml", "second");
        _ = SafeFile.Write("saves/b.xml", "gone");
        _ = SafeFile.Write("saves/b.xml", "gone too");
        _ = SafeFile.Write("saves/note.txt", "other kind");
        _ = SafeFile.Delete("saves/b.xml");
        var moved = SafeFile.Move("saves/a.xml", "saves/c.xml");

        AssertState();
        Assert.True(await moved);
        SafeFile.Close();
        AssertState();

        static void AssertState()
        {
            Assert.Equal(["c.xml"], SafeFile.List("saves", "*.xml"));
            Assert.Equal("second", SafeFile.ReadText("saves/c.xml"));
            Assert.False(SafeFile.Exists("saves/a.xml"));
            Assert.Null(SafeFile.ReadText("saves/b.xml"));
        }
    }

    // A virus scanner or a backup program does this on Windows; a lock has the same effect elsewhere.
    [Fact]
    public async Task AFileThatAnotherProgramHoldsForAMomentIsWaitedFor()
    {
        Assert.True(await SafeFile.Write("a.xml", "older"));
        Assert.True(await SafeFile.Write("a.xml", "newest"));
        SafeFile.Close();

        var holder = Hold("a.xml");
        var release = Task.Delay(300).ContinueWith(_ => holder.Dispose());
        Assert.Null(SafeFile.FindUnreadable("a.xml"));
        await release;

        holder = Hold("a.xml");
        release = Task.Delay(300).ContinueWith(_ => holder.Dispose());
        Assert.Equal(new("newest", ReadState.Fine), SafeFile.Read("a.xml", text => text));
        await release;

        holder = Hold("a.xml.new");
        release = Task.Delay(300).ContinueWith(_ => holder.Dispose());
        Assert.True(await SafeFile.Write("a.xml", "after"));
        await release;

        holder = Hold("a.xml");
        release = Task.Delay(300).ContinueWith(_ => holder.Dispose());
        new Patience().Run(() => File.OpenRead(Path.Combine(folder, "a.xml")).Dispose());
        await release;
    }

    [Theory]
    [InlineData("a.xml", "newest")]
    [InlineData("a.xml.bak", "older")]
    public async Task WhatCannotBeReadIsNeitherDamagedNorOverwritten(string held, string content)
    {
        Disk.Patience = TimeSpan.Zero;
        Assert.True(await SafeFile.Write("a.xml", "older"));
        Assert.True(await SafeFile.Write("a.xml", "newest"));
        SafeFile.Close();
        if (held != "a.xml")
        {
            File.Delete(Path.Combine(folder, "a.xml"));
        }

        using (Hold(held))
        {
            Assert.Equal(Path.Combine(folder, held), SafeFile.FindUnreadable("missing", "a.xml"));
            Assert.Equal(new(null, ReadState.Unreadable), SafeFile.Read("a.xml", text => text));
            Assert.Empty(Directory.GetFiles(folder, "*.damaged"));
        }

        // Whoever goes on without it and saves anew leaves it where it can be found.
        Assert.True(await SafeFile.Write("a.xml", "afresh"));
        Assert.True(await SafeFile.Write("a.xml", "again"));
        Assert.Equal(content, File.ReadAllText(Path.Combine(folder, held + ".damaged")));
        Assert.Equal("again", SafeFile.ReadText("a.xml"));
    }

    [Fact]
    public async Task AFolderInTheFilesPlaceIsSetAsideWithWhatItHolds()
    {
        foreach (var aside in new[] { "a.xml.damaged", "a.xml.2.damaged" })
        {
            File.Delete(Path.Combine(folder, "a.xml"));
            Directory.CreateDirectory(Path.Combine(folder, "a.xml", "inner"));

            Assert.True(await SafeFile.Write("a.xml", "saved"));
            SafeFile.Close();
            Assert.Equal("saved", SafeFile.ReadText("a.xml"));
            Assert.True(Directory.Exists(Path.Combine(folder, aside, "inner")));
        }
    }

    [Fact]
    public async Task WhatCouldNotBeWrittenFollowsTheNextWriteThatCanWithoutAFlush()
    {
        var obstacle = Directory.CreateDirectory(Path.Combine(folder, "key.new"));
        Assert.False(await SafeFile.Write("key", "secret"));
        obstacle.Delete();

        Assert.True(await SafeFile.Write("locked", "text"));
        Assert.True(SpinWait.SpinUntil(() => File.Exists(Path.Combine(folder, "key")), TimeSpan.FromSeconds(10)));
    }

    [Fact]
    public async Task ADamagedFileIsSetAsideAndItsBackupTakesOver()
    {
        await SafeFile.Write("a.xml", "<old/>");
        await SafeFile.Write("a.xml", "<new/>");
        File.WriteAllText(Path.Combine(folder, "a.xml"), "<ne");

        var read = SafeFile.Read("a.xml", XElement.Parse);
        Assert.Equal((ReadState.FromBackup, "old"), (read.State, read.Value?.Name.LocalName));
        SafeFile.Close();
        Assert.Equal(ReadState.Fine, SafeFile.Read("a.xml", XElement.Parse).State);

        File.WriteAllText(Path.Combine(folder, "a.xml"), "");
        File.WriteAllText(Path.Combine(folder, "a.xml.bak"), "?");
        Assert.Equal(ReadState.Damaged, SafeFile.Read("a.xml", XElement.Parse).State);
        Assert.Equal(ReadState.Missing, SafeFile.Read("a.xml", XElement.Parse).State);
        Assert.Equal(["", "<ne", "?"], Directory.GetFiles(folder, "*.damaged").Select(File.ReadAllText).Order(StringComparer.Ordinal));
    }

    [Fact]
    public void AKillAtAnyMomentLeavesAStepWholeOrUndone()
    {
        var outcomes = new HashSet<string>();
        for (var steps = 0; ; steps++)
        {
            SetUpShop();
            var kill = DiskFault.KillAfter(steps);
            using (kill)
            {
                Buy();
            }

            // The start that completes the journal may be killed as well.
            using (DiskFault.KillAfter(steps % 5))
            {
                ShopState();
            }

            outcomes.Add(ShopState());
            if (!kill.Struck)
            {
                break;
            }
        }

        Assert.Equal(["100 True 0", "40 False 1"], outcomes.Order(StringComparer.Ordinal));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(4)]
    [InlineData(8)]
    public async Task AFullDiskIsReportedAndTheStepLandsWholeWithTheNextSave(int afterSteps)
    {
        SetUpShop();
        using (DiskFault.Full(afterSteps))
        {
            Assert.False(await Buy());
            Assert.False(SafeFile.Flush());
            Assert.Equal("40 False 1", ShopState());
        }

        Assert.True(await SafeFile.Write("coins", "45"));
        using (DiskFault.KillAfter(0))
        {
            _ = SafeFile.Write("coins", "never");
        }

        Assert.Equal("45 False 1", ShopState());
    }

    [Fact]
    public void AStepThatCouldOnlyHalfLandSurvivesAKillInTheNextOne()
    {
        for (var steps = 0; steps < 12; steps++)
        {
            SetUpShop();
            SafeFile.Flush();
            var obstacle = Directory.CreateDirectory(Path.Combine(folder, "coins.new"));
            Buy();
            using (DiskFault.KillAfter(steps))
            using (SafeFile.Together())
            {
                SafeFile.Write("a", "1");
                SafeFile.Write("b", "1");
            }

            obstacle.Delete();
            Assert.Equal((steps, "40 False 1"), (steps, ShopState()));
        }
    }

    [Fact]
    public async Task AFileThatCannotBeWrittenDoesNotHoldUpOthers()
    {
        File.WriteAllText(Path.Combine(folder, "blocked"), "a file where a folder should be");
        Assert.False(await SafeFile.Write("blocked/a", "text"));
        Assert.True(await SafeFile.Write("b", "text"));
        Assert.False(SafeFile.Flush());
    }

    // Players send each other their saved games, and us theirs with a fault report.
    [Theory]
    [InlineData("../{0}")]
    [InlineData("saves/../../{0}")]
    [InlineData("/tmp/{0}")]
    [InlineData(null)]
    public void AJournalInAFolderFromSomebodyElseReachesNoFileOutsideIt(string? target)
    {
        var name = $"pexlor-{Guid.NewGuid()}";
        LeaveJournal(target is null ? null : [string.Format(target, name)]);
        Assert.False(SafeFile.Exists("a.xml"));
        Assert.False(File.Exists(Path.Combine(Path.GetTempPath(), name)));
        Assert.Equal(["journal.damaged"], Directory.GetFiles(folder).Select(Path.GetFileName));
    }

    [Theory]
    [InlineData("Logs/key", "a.xml", "b.xml")]
    [InlineData("a.xml", "Logs/inner/key")]
    [InlineData("Logs/key")]
    public void AJournalLeavesOutWhatLiesBehindALinkAndCompletesTheRest(params string[] files)
    {
        var outside = Directory.CreateTempSubdirectory("pexlor-outside-");
        Directory.CreateSymbolicLink(Path.Combine(folder, "Logs"), outside.FullName);
        LeaveJournal(files);

        Assert.Equal(files.Where(file => !file.StartsWith("Logs", StringComparison.Ordinal)), SafeFile.List("", "*.xml"));
        SafeFile.Close();
        Assert.False(File.Exists(Path.Combine(folder, "journal")));
        Assert.Empty(outside.GetFileSystemInfos());
        outside.Delete();
    }

    [Fact]
    public void OnlyInTheUsersOwnFolderAJournalCompletesWhatTheyHaveMovedByALink()
    {
        if (!OperatingSystem.IsLinux())
        {
            // Elsewhere no variable moves the user's folder.
            return;
        }

        foreach (var variable in (string[])["XDG_DATA_HOME", "XDG_CACHE_HOME"])
        {
            Environment.SetEnvironmentVariable(variable, folder);
        }

        UserFolders.Use("Moved");
        Directory.CreateSymbolicLink(Path.Combine(Folders.Persistent, "Discovery"), Directory.CreateDirectory(Path.Combine(folder, "elsewhere")).FullName);
        LeaveJournal(["a.xml", "Discovery/b.xml"], Folders.Persistent);
        Assert.Equal(("x", "x"), (SafeFile.ReadText("a.xml"), SafeFile.ReadText("Discovery/b.xml")));
        SafeFile.Close();

        Folders.Use(Folders.Persistent, folder);
        LeaveJournal(["c.xml", "Discovery/d.xml"], Folders.Persistent);
        Assert.Equal(("x", null), (SafeFile.ReadText("c.xml"), SafeFile.ReadText("Discovery/d.xml")));
    }

    [Fact]
    public async Task WhatPlayersKeepBehindLinksOfTheirOwnOpensAndIsSavedThere()
    {
        var elsewhere = Directory.CreateTempSubdirectory("pexlor-elsewhere-");
        var link = Path.Combine(folder, "moved");
        Directory.CreateSymbolicLink(link, elsewhere.FullName);
        Folders.Use(link, folder);
        LeaveJournal(["a.xml", "saves/b.xml"], link);
        Assert.Equal("x", SafeFile.ReadText("saves/b.xml"));
        SafeFile.Close();

        Folders.Use(folder, folder);
        Assert.Equal("x", SafeFile.ReadText("moved/a.xml"));
        Assert.True(await SafeFile.Write("moved/a.xml", "y"));
        Assert.Equal("y", File.ReadAllText(Path.Combine(elsewhere.FullName, "a.xml")));
        elsewhere.Delete(recursive: true);
    }

    [Fact]
    public async Task ALinkWhereAFileIsWrittenFirstIsNotFollowed()
    {
        var outside = Path.GetTempFileName();
        File.WriteAllText(outside, "the developer's own");
        File.CreateSymbolicLink(Path.Combine(folder, "preferences.json.new"), outside);
        Prefs.SetString("name", "theirs");
        Assert.True(Prefs.Save());

        File.CreateSymbolicLink(Path.Combine(folder, "a.xml"), outside);
        Assert.True(await SafeFile.Write("a.xml", "saved"));
        Assert.True(await SafeFile.Write("a.xml", "again"));
        Assert.Equal("the developer's own", File.ReadAllText(outside));
        File.Delete(outside);
    }

    [Fact]
    public void ATornJournalIsDropped()
    {
        SetUpShop();
        using (DiskFault.KillAfter(3))
        {
            Buy();
        }

        var journal = Path.Combine(folder, "journal");
        File.WriteAllBytes(journal, File.ReadAllBytes(journal)[..^40]);

        Assert.Equal("100 True 0", ShopState());
        Assert.False(File.Exists(journal));
    }

    [Fact]
    public void PreferencesKeepTheirKindAndTellAbsentFromEmpty()
    {
        Prefs.SetInt("zero", 0);
        Prefs.SetString("empty", "");
        Prefs.SetString("text", "a \"line\"\n日本語");
        Prefs.SetString("a name cut in the middle of an emoji", "Ann \ud83d");
        Prefs.SetFloat("fraction", 0.1f);
        Prefs.SetFloat("endless", float.PositiveInfinity);
        Prefs.SetInt("deleted", 1);
        Prefs.DeleteKey("deleted");
        SafeFile.Close();

        Assert.Equal((0, "", 7), (Prefs.GetInt("zero", 7), Prefs.GetString("empty", "?"), Prefs.GetInt("text", 7)));
        Assert.Equal("a \"line\"\n日本語", Prefs.GetString("text"));
        Assert.Equal((0.1f, float.PositiveInfinity), (Prefs.GetFloat("fraction"), Prefs.GetFloat("endless")));
        Assert.False(Prefs.HasKey("deleted"));
    }

    [Fact]
    public void ASecuredStepIsInTheJournalOrInPlace()
    {
        for (var round = 0; round < 10; round++)
        {
            SetUpShop();
            Buy();
            SafeFile.Secure();
            Assert.True(IsOnDisk("journal") || (!IsOnDisk("offer") && IsOnDisk("coins") && File.ReadAllText(Path.Combine(folder, "coins")) == "40"));
        }

        bool IsOnDisk(string name) => File.Exists(Path.Combine(folder, name));
    }

    private static void SetUpShop()
    {
        SafeFile.Write("coins", "100");
        SafeFile.Write("offer", "open");
        Prefs.DeleteAll();
    }

    private static Task<bool> Buy()
    {
        using var step = SafeFile.Together();
        SafeFile.Write("coins", "40");
        using (SafeFile.Together())
        {
            SafeFile.Delete("offer");
        }

        Prefs.SetInt("owned", 1);
        Assert.Equal("40 False 1", ShopState());
        return step.Saved;
    }

    private static string ShopState() => $"{SafeFile.ReadText("coins")} {SafeFile.Exists("offer")} {Prefs.GetInt("owned")}";

    /// <summary>A journal in which each of the files becomes an "x"; without files one from a version that writes another form.</summary>
    private void LeaveJournal(string[]? files, string? place = null)
    {
        using var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        writer.Write(files?.Length ?? 1);
        writer.Write(files is null ? [0xFF, 0xFF, 0xFF, 0xFF, 0xFF, 0xFF] : []);
        foreach (var file in files ?? [])
        {
            writer.Write(file);
            writer.Write(false);
            writer.Write(1);
            writer.Write((byte)'x');
        }

        File.WriteAllBytes(Path.Combine(place ?? folder, "journal"), [.. bytes.ToArray(), .. SHA256.HashData(bytes.ToArray())]);
    }

    private FileStream Hold(string name) => new(Path.Combine(folder, name), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
}
