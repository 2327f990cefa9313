using System.Xml.Linq;
using static Pexlor.Tests.TestProfile;

namespace Pexlor.Tests;

public sealed class ProfileFileTests : IDisposable
{
    private const string UserFile = UserProfile.userData_XML_Name;

    private readonly TestGame game = new();

    public void Dispose() => game.Dispose();

    [Fact]
    public void ANewPlayerKeepsTheirGuestNameAndEveryStoredField()
    {
        var data = Profile.userData;
        Assert.Matches(@"^Guest\d{6,7}$", data.UserName);
        Assert.Equal((1, 1, 1), (Prefs.GetInt("IsNewUser"), data.TotalPlayingDays, data.UserRank));

        data.TotalPlayedTime = 1234.5f;
        data._840PieceRotateWin = 3;
        Profile.SetNickname("<Zoë & \"Co\">");
        game.Restart();

        Assert.Equal(data, Profile.userData);
        Assert.Equal(ProfileRecovery.None, Profile.Recovery);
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
        Profile.SetNickname("Anna");
        byte[] damaged = [];

        game.Restart(prepare: () =>
        {
            var path = Path.Combine(Folders.Persistent, UserFile);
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

        Assert.Equal((500, ProfileRecovery.Restored), (UserProfile.CoinBalance, Profile.Recovery));
        UserProfile.AddCoins(1);
        Assert.Equal(damaged, File.ReadAllBytes(Directory.GetFiles(Folders.Persistent, UserFile + "*damaged*").Single()));
    }

    [Fact]
    public void WithNoReadableCopyThePlayerStartsAfreshAndBothCopiesAreKept()
    {
        UserProfile.AddCoins(400);

        game.Restart(prepare: () => Ruin(UserFile));
        UserProfile.AddCoins(1);

        Assert.Equal((101, ProfileRecovery.StartedAfresh), (UserProfile.CoinBalance, Profile.Recovery));
        Assert.Equal(2, Directory.GetFiles(Folders.Persistent, UserFile + "*").Count(path => File.ReadAllText(path) == "ruined"));
    }

    [Fact]
    public void TheRecordMendsLostShopAndAchievementFiles()
    {
        UserProfile.AddCoins(100);
        Profile.TryBuyBackground(Profile.BGDetails[5]);
        Profile.UpdateAchievementsData(AchievementId.BackgroundsUnlocked);

        game.Restart(prepare: () =>
        {
            Ruin(UserProfile.ShopData_XML_Name);
            Ruin(UserProfile.Achievement_XML_Name);
        });

        Assert.True(Profile.BGDetails[5] is { isBackgroundUnlocked: true, isBackgroundInUse: true });
        Assert.Equal(1, Goal(AchievementId.BackgroundsUnlocked).star);
    }

    [Theory]
    [InlineData(UserProfile.userData_XML_Name, "txt_profileStartedAfresh")]
    [InlineData(UserProfile.Achievement_XML_Name, "txt_profileAwardsLost")]
    [InlineData(ChestBoxStatusManager.FileName, "txt_profileChestsLost")]
    [InlineData(PuzzleDataHandler.FileName, "txt_profileMarksLost")]
    public void WhatWasLostIsTold(string file, string words)
    {
        Platform.Current.Online = false;
        game.Restart(prepare: () => Array.ForEach([file, file + ".bak"], copy => File.WriteAllText(Path.Combine(Folders.Persistent, copy), "ruined")));
        PuzzleDataHandler.Instance.GetPuzzleInfo();
        StackManager.Instance.SpawnUIScreen("SettingsScreen");
        game.Host.Run(11);
        Assert.Equal((nameof(ProfileRecoveryPopup), LocalizationExtention.GetTextFromID(words)), (TestGame.Top, Scene.Find("Card/Words")!.Get<Text>()!.Value));
    }

    [Fact]
    public void GoodFilesAreAcceptedWhenThePreferencesAreGone()
    {
        var name = Profile.userData.UserName;
        Profile.UseBackground(Profile.BGDetails[3]);
        Profile.RecordSolvedPuzzle(new SolvedPuzzle(24, false));

        Prefs.DeleteAll();
        game.Restart();

        Assert.Equal((name, 4), (Profile.userData.UserName, Prefs.GetInt("CurrentUsedBackground")));
        Assert.Equal((1, 1), (Goal(AchievementId.Solved24).Tier.currentScore, Goal(AchievementId.SolvingStreak).Tier.currentScore));
    }

    [Fact]
    public void AnOldProfileGetsDefaultsAndKeepsWhatWeDoNotKnow()
    {
        var document = XDocument.Parse("""<P><Coin value="7" /><Ticket value="x" /><VIPAvtarId value="" /><Later value="1" /></P>""");

        var data = ProfileDocument.Read(document);
        ProfileDocument.Write(data, document);

        Assert.Equal((7, 0, 3, 1, 1f), (data.CoinBalance, data.TicketBalance, data.HintPowerCount, data.VIPAvtarId, data.XPMultiplier));
        Assert.Equal(78, document.Root!.Elements().Count());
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

        game.Restart();

        Assert.True(Profile.avatarDetails[6] is { avatarPurchaseCost: 1000, isAvatarUnlocked: true });
        Assert.Equal("Default", Profile.avatarDetails.Single(details => details.isAvatarInUse).avatarTitle);
    }

    private static void Ruin(string name)
    {
        foreach (var path in Directory.GetFiles(Folders.Persistent, name + "*"))
        {
            File.WriteAllText(path, "ruined");
        }
    }
}
