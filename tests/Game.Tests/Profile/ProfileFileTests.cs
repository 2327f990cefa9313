using System.Xml.Linq;

namespace Pexlor.Tests;

public sealed class ProfileFileTests : IDisposable
{
    private const string UserFile = UserProfile.userData_XML_Name;

    private readonly ProfileRig rig = new();

    public void Dispose() => rig.Dispose();

    [Fact]
    public void ANewPlayerKeepsTheirGuestNameAndEveryStoredField()
    {
        var data = rig.Profile.userData;
        Assert.Matches(@"^Guest\d{6,7}$", data.UserName);
        Assert.Equal((1, 1, 1), (Prefs.GetInt("IsNewUser"), data.TotalPlayingDays, data.UserRank));

        data.TotalPlayedTime = 1234.5f;
        data._840PieceRotateWin = 3;
        rig.Profile.SetNickname("<Zoë & \"Co\">");
        rig.Restart();

        Assert.Equal(data, rig.Profile.userData);
        Assert.Equal(ProfileRecovery.None, rig.Profile.Recovery);
    }

    [Theory]
    [InlineData("emptied")]
    [InlineData("cut short")]
    [InlineData("zeroed")]
    [InlineData("scrambled")]
    [InlineData("another document")]
    public void ADamagedProfileIsSetAsideAndItsBackupRead(string damage)
    {
        UserProfile.AddCoins(400);
        rig.Profile.SetNickname("Anna");
        byte[] damaged = [];

        rig.Restart(folder =>
        {
            var path = Path.Combine(folder, UserFile);
            var bytes = File.ReadAllBytes(path);
            damaged = damage switch
            {
                "emptied" => [],
                "cut short" => bytes[..(bytes.Length / 2)],
                "zeroed" => new byte[bytes.Length],
                "scrambled" => [.. bytes[..200], .. bytes[200..300].Reverse(), .. bytes[300..]],
                _ => "<Shopping><Milk /></Shopping>"u8.ToArray(),
            };
            File.WriteAllBytes(path, damaged);
        });

        Assert.Equal((500, ProfileRecovery.Restored), (UserProfile.CoinBalance, rig.Profile.Recovery));
        UserProfile.AddCoins(1);
        Assert.Equal(damaged, File.ReadAllBytes(Directory.GetFiles(Folders.Persistent, UserFile + "*damaged*").Single()));
    }

    [Fact]
    public void WithNoReadableCopyThePlayerStartsAfreshAndBothCopiesAreKept()
    {
        UserProfile.AddCoins(400);

        rig.Restart(folder => Ruin(folder, UserFile));
        UserProfile.AddCoins(1);

        Assert.Equal((101, ProfileRecovery.StartedAfresh), (UserProfile.CoinBalance, rig.Profile.Recovery));
        Assert.Equal(2, Directory.GetFiles(Folders.Persistent, UserFile + "*").Count(path => File.ReadAllText(path) == "ruined"));
    }

    [Fact]
    public void TheRecordMendsLostShopAndAchievementFiles()
    {
        UserProfile.AddCoins(100);
        rig.Profile.TryBuyBackground(rig.Profile.BGDetails[5]);
        rig.Profile.UpdateAchievementsData(AchievementId.BackgroundsUnlocked);

        rig.Restart(folder =>
        {
            Ruin(folder, UserProfile.ShopData_XML_Name);
            Ruin(folder, UserProfile.Achievement_XML_Name);
        });

        Assert.True(rig.Profile.BGDetails[5] is { isBackgroundUnlocked: true, isBackgroundInUse: true });
        Assert.Equal(1, rig[AchievementId.BackgroundsUnlocked].star);
    }

    [Fact]
    public void GoodFilesAreAcceptedWhenThePreferencesAreGone()
    {
        var name = rig.Profile.userData.UserName;
        rig.Profile.UseBackground(rig.Profile.BGDetails[3]);
        rig.Profile.RecordSolvedPuzzle(new SolvedPuzzle(24, false, IsFromPuzzle.NormalPuzzle));

        Prefs.DeleteAll();
        rig.Restart();

        Assert.Equal((name, 4), (rig.Profile.userData.UserName, Prefs.GetInt("CurrentUsedBackground")));
        Assert.Equal((1, 1), (rig[AchievementId.Solved24].Tier.currentScore, rig[AchievementId.SolvingStreak].Tier.currentScore));
    }

    [Fact]
    public void AnOldProfileGetsDefaultsAndKeepsWhatWeDoNotKnow()
    {
        var document = XDocument.Parse("""<P><Coin value="7" /><Ticket value="x" /><VIPAvtarId value="" /><Later value="1" /></P>""");

        var data = ProfileDocument.Read(document);
        ProfileDocument.Write(data, document);

        Assert.Equal((7, 0, 3, 1, 1f), (data.CoinBalance, data.TicketBalance, data.HintPowerCount, data.VIPAvtarId, data.XPMultiplier));
        Assert.Equal(75, document.Root!.Elements().Count());
    }

    [Fact]
    public void AnOldShopFileTakesTodaysPricesAndKeepsItsMarks()
    {
        var old = XDocument.Parse(Packaged.ReadText("DataFiles/ShopData")!);
        var avatar = old.Root!.Elements("AvatarData").ElementAt(6);
        avatar.SetAttributeValue("avatarPurchaseCost", 9999);
        avatar.SetAttributeValue("isAvatarUnlocked", "true");
        old.Root.Element("AvatarData")!.SetAttributeValue("isAvatarInUse", "False");
        XMLParser.SaveXML(old, UserProfile.ShopData_XML_Name, doEncrypt: true);
        Prefs.DeleteKey("isAvatarXMLDataUpdated");

        rig.Restart();

        Assert.True(rig.Profile.avatarDetails[6] is { avatarPurchaseCost: 200, isAvatarUnlocked: true });
        Assert.Equal("Default", rig.Profile.avatarDetails.Single(details => details.isAvatarInUse).avatarTitle);
    }

    private static void Ruin(string folder, string name)
    {
        foreach (var path in Directory.GetFiles(folder, name + "*"))
        {
            File.WriteAllText(path, "ruined");
        }
    }
}
