using System.Xml.Linq;

namespace Pexlor.Tests;

public sealed class XmlFileTests : IDisposable
{
    private const string Name = "game.xml";

    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Theory]
    [InlineData(true, true, "Größe 拼图")]
    [InlineData(false, true, "Größe 拼图")]
    [InlineData(false, false, "Größe 拼图")]
    [InlineData(true, false, null)]
    public void ADocumentComesBackAfterARestartAndIsNeverLostByAskingWrongly(bool savedEncrypted, bool readEncrypted, string? expected)
    {
        Save("Größe 拼图", savedEncrypted);
        game.Restart();

        Assert.Equal(expected, Load(readEncrypted));
        Assert.Equal("Größe 拼图", Load());
    }

    [Theory]
    [InlineData(SaveKey.FileName)]
    [InlineData(SaveKey.SpareFileName)]
    public void AKeyWithAWrongDigitGivesWayToTheOneThatDecrypts(string damaged)
    {
        Save("kept");
        var key = SaveKey.Value;
        game.Restart(prepare: () => File.WriteAllText(InFolder(damaged), Mistyped(key)));

        Assert.Equal(("kept", key), (Load(), SafeFile.ReadText(damaged)));
        Assert.Empty(Directory.GetFiles(Folders.Persistent, "*.damaged"));
    }

    [Fact]
    public void WhenTheRightKeyIsBackSoAreTheFiles()
    {
        UserProfile.Grant(new Payout(Coins: 777));
        var (key, coins) = (SaveKey.Value, UserProfile.BalanceOf(Currency.Coins));
        Save("kept");
        game.Restart(prepare: () => Array.ForEach([SaveKey.FileName, SaveKey.SpareFileName], name => File.WriteAllText(InFolder(name), Mistyped(key))));
        Assert.Null(Load());
        Save("meanwhile");

        game.Restart(prepare: () => File.WriteAllText(InFolder(SaveKey.FileName), key));
        Assert.Equal(("kept", coins), (Load(), UserProfile.BalanceOf(Currency.Coins)));
        Save("later");
        game.Restart();
        Assert.Equal("later", Load());
    }

    [Fact]
    public void AKeyThatCannotBeReadIsNotDamaged()
    {
        Save("kept");
        SafeFile.Flush();
        using (File.Open(InFolder(SaveKey.FileName), FileMode.Open, FileAccess.Read, FileShare.None))
        {
            game.Restart();
            Assert.Equal("kept", Load());
            using (File.Open(InFolder(SaveKey.SpareFileName), FileMode.Open, FileAccess.Read, FileShare.None))
            {
                Assert.Contains("cannot be read", Assert.Throws<IOException>(() => game.Restart()).Message);
            }
        }

        game.Restart();
        Assert.Equal("kept", Load());
        Assert.Empty(Directory.GetFiles(Folders.Persistent, "*.damaged"));
    }

    [Fact]
    public void ACrashAtAnyMomentOfASaveLeavesTheOldOrTheNewGame()
    {
        var steps = 0;
        for (var struck = true; struck; steps++)
        {
            Save("old");
            SafeFile.Flush();
            struck = game.CrashDuring(() => Save("new"), steps);
            Assert.Contains(Load(), struck ? ["old", "new"] : new[] { "new" });
        }

        Assert.True(steps > 1);
    }

    [Theory]
    [InlineData(Name, "old")]
    [InlineData(SaveKey.FileName, "new")]
    [InlineData(SaveKey.SpareFileName, "new")]
    public void ADamagedFileOrKeyIsMadeUpForByItsCopy(string damaged, string expected)
    {
        Save("old");
        SafeFile.Flush();
        Save("new");
        game.Restart(prepare: () => File.WriteAllText(Path.Combine(Folders.Persistent, damaged), "AAAAAAAAAAAAAAAAAAAAAA=="));

        Assert.Equal(expected, Load());
    }

    // In a long list of pieces or belongings it once passed for a few odd characters, and the sound copy was overwritten.
    [Fact]
    public void AnyChangedByteIsSeenToBeDamage()
    {
        var key = new string('7', 32);
        var text = DataEncryptor.Encrypt($"<game>{string.Join(',', Enumerable.Range(0, 280))}</game>", key);
        for (var at = 0; at < text.Length - 2; at++)
        {
            var changed = text[..at] + (text[at] == 'A' ? 'B' : 'A') + text[(at + 1)..];
            Assert.ThrowsAny<Exception>(() => XDocument.Parse(DataEncryptor.Decrypt(changed, key)));
        }
    }

    // Text from a PDF has such characters, and they kept a whole file from ever being saved.
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public async Task ACharacterThatXmlCannotCarryCostsOnlyItself(bool lazily)
    {
        var document = new XDocument(new XElement("game", new XAttribute("name", "Zoë\uFFFE 🧩"), "La\u0001ke\uFFFF"));
        Assert.True(await (lazily ? XMLParser.SaveXMLLazily(() => document, Name) : XMLParser.SaveXML(document, Name, doEncrypt: true)));
        game.Restart();
        Assert.Equal(("Lake", "Zoë 🧩"), (Load(), XMLParser.ParseXML(Name, XMLParser.FileLocation.PersistantResource, isEncrypted: true)!.Root!.Attribute("name")!.Value));
    }

    [Fact]
    public void KeysThatGoWhileTheGameRunsAreWrittenAgainAndNobodyElseMayReadThem()
    {
        Save("kept");
        SafeFile.Flush();
        Array.ForEach([SaveKey.FileName, SaveKey.SpareFileName], name => File.Delete(InFolder(name)));
        Save("later");
        game.Restart();
        Assert.Equal("later", Load());
        if (!OperatingSystem.IsWindows())
        {
            const UnixFileMode Own = UnixFileMode.UserRead | UnixFileMode.UserWrite;
            Assert.Equal((Own, Own | UnixFileMode.UserExecute), (File.GetUnixFileMode(InFolder(SaveKey.FileName)), File.GetUnixFileMode(Folders.Cache)));
        }
    }

    [Fact]
    public async Task ASaveThatFailsSaysSo()
    {
        using (DiskFault.Full())
        {
            Assert.False(await Save("no room"));
        }
    }

    private static string InFolder(string name) => Path.Combine(Folders.Persistent, name);

    private static string Mistyped(string key) => (key[0] == '0' ? '1' : '0') + key[1..];

    private static Task<bool> Save(string text, bool encrypt = true) => XMLParser.SaveXML(new XDocument(new XElement("game", text)), Name, encrypt);

    private static string? Load(bool encrypted = true) => XMLParser.ParseXML(Name, XMLParser.FileLocation.PersistantResource, encrypted)?.Root!.Value;
}
