using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Pexlor.Tests;

public sealed class ErasureTests
{
    private const string Name = "Wilhelmina";

    private static readonly TimeSpan EightDays = TimeSpan.FromDays(8);

    private static DataBaseManager Cloud => DataBaseManager.Instance;

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void AskedForCancelledAskedForAgainAndCarriedOutLeavesNothingOfThePlayerAndAllElse(bool staysOpen)
    {
        using var game = Player();
        string[] foreign = ["notes.xml", "Holiday/beach.jpg", "Logs/activity of mine.log", "Servers/list.txt", "../Cache/mine.png", "../Cache/mine.json"];
        foreach (var path in foreign.Select(name => Path.Combine(Folders.Persistent, name)))
        {
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllText(path, "<mine />");
        }

        File.Copy(Path.Combine(Folders.Persistent, "UserData.xml"), Path.Combine(Folders.Persistent, "UserData.xml.2.damaged"));
        File.WriteAllBytes(Path.Combine(Folders.Cache, "cut short.png"), [0x82]);
        File.CreateSymbolicLink(Path.Combine(Folders.Cache, "unreadable.png"), "nowhere");
        SafeFile.Write($"{DataManagerScript.ImageCaptureFolderPath}/photo.jpg", Name);
        Log.Info($"{Name} was here.");
        File.WriteAllText(ActivityLog.OldPathOf(ActivityLog.DefaultPath), Name);
        var server = new Uri("https://example.com");
        var secret = RoomServerLink.SecretFor(server);
        Cloud.InsertFeedbackData("Hello", Name, "NA", null);

        // The account has a row from another device, so the guest's is left behind.
        var (guestId, account) = (Cloud.UniqueId, AccountCode.New());
        var id = "elsewhere:1234";
        TestCloud.Ask(game, backEnd => backEnd.Put(Tables.UserProfile, new() { ["UniqueId"] = id, ["FacebookId"] = account.Id }));
        game.SignIn(Name, account);
        BoardSamples.Open(new PuzzleStart(BoardSamples.Picture, 24), locked: 0.5f, loose: 2);
        game.Host.Run(2);
        GamePlay.Instance!.onExit();
        EpisodeScreen.Instance!.DestroyOtherScreen();

        Ask(game);
        Assert.EndsWith("17 March 2027\n23:59", Scene.Find("EraseDate")!.Get<Text>()!.Value);
        Assert.Equal("2027-03-17 23:59:00", TestCloud.Ask(game, backEnd => backEnd.ScanAll(Tables.ErasureRequests)).Single().Text("Delete_Time"));
        game.Tap("btn_cancel");
        Assert.Empty(TestCloud.Ask(game, backEnd => backEnd.ScanAll(Tables.ErasureRequests)));
        game.Restart(EightDays);
        game.Host.Run(3);
        Assert.Equal((id, Name), (Cloud.UniqueId, UserProfile.Instance.DisplayName));

        Ask(game);
        game.Restart(TimeSpan.FromDays(7));
        game.Host.Run(3);
        game.GoBack();
        Assert.Equal([QuitConfirmGame.ScreenName, PersonalizeDeleteNotice.ScreenName], StackManager.Instance.GameWindowStack.Take(2).Select(screen => screen.Name));
        Assert.Equal("Stay", Scene.Find("btn_keepPlaying/Label")!.Get<Text>()!.Value);
        if (staysOpen)
        {
            game.GoBack();
            game.Host.Away(TimeSpan.FromDays(1).TotalSeconds);
            game.Host.RunUntil(() => TestGame.Top == PersonalizeEraseHere.ScreenName, 70);
            game.Host.Run(1);
        }
        else
        {
            game.Restart(TimeSpan.FromDays(1));
            game.Host.Run(3);
        }

        game.Tap("btn_erase");
        game.Host.Run(1);
        SafeFile.Flush();
        Assert.Equal((NewGdprPopup.ScreenName, 100, ""), (TestGame.Top, UserProfile.CoinBalance, Cloud.UniqueId));
        Assert.Empty(SaveGameFileFinder.Instance.StartedGames);
        Assert.All(foreign, name => Assert.True(File.Exists(Path.Combine(Folders.Persistent, name))));
        Assert.Equal(["mine.json", "mine.png", "unreadable.png"], Directory.GetFiles(Folders.Cache).Select(Path.GetFileName).Order());
        Assert.All(Directory.GetFiles(Folders.Persistent, "*", SearchOption.AllDirectories), file =>
        {
            using var reader = new StreamReader(File.Open(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite));
            var text = file.Contains(".xml") ? DataEncryptor.Decrypt(reader.ReadToEnd()) : reader.ReadToEnd();
            Assert.False(text.Contains(Name) || text.Contains(id) || text.Contains(guestId), file);
        });
        Assert.NotEqual(secret, RoomServerLink.SecretFor(server));
        Assert.Equal((false, 0), (FacebookManager.Instance.IsUserLoggedIn(), Prefs.GetInt(Erasure.LogoutKey)));

        game.Tap("btn_accept");
        game.Host.Run(3);
        Assert.NotEqual(id, TestCloud.Ask(game, backEnd => backEnd.ScanAll(Tables.UserProfile)).Select(row => row.Text("UniqueId")).Single(player => !player.StartsWith("computer-")));
    }

    // Asked for under a flat battery's date, or started under one that is years ahead.
    [Theory]
    [InlineData(-4000, 4000)]
    [InlineData(0, 4000)]
    public void OneWrongDateErasesNothingAndATrueEndDoes(int askedAfter, int startedAfter)
    {
        using var game = Player();
        game.Restart(TimeSpan.FromDays(askedAfter));
        game.Host.Run(3);
        Ask(game);
        game.Restart(TimeSpan.FromDays(startedAfter));
        game.Host.Run(3);
        Assert.Equal((PersonalizeEraseHere.ScreenName, Name), (TestGame.Top, UserProfile.Instance.DisplayName));
        game.Host.Away(TimeSpan.FromDays(30).TotalSeconds);
        game.Host.Run(70);
        Assert.Equal((PersonalizeEraseHere.ScreenName, Name), (TestGame.Top, UserProfile.Instance.DisplayName));

        if (askedAfter == 0)
        {
            game.Restart(TimeSpan.FromDays(-startedAfter - 29));
            game.Host.Run(3);
            Assert.Equal((PersonalizeDeleteNotice.ScreenName, Name), (TestGame.Top, UserProfile.Instance.DisplayName));
            game.Restart(TimeSpan.FromDays(365));
            game.Host.Run(3);
            Assert.Equal((PersonalizeEraseHere.ScreenName, Name), (TestGame.Top, UserProfile.Instance.DisplayName));
        }

        // Whoever does not answer has had a whole wait more.
        game.Restart(EightDays);
        game.Host.Run(3);
        Assert.Equal((NewGdprPopup.ScreenName, 100), (TestGame.Top, UserProfile.CoinBalance));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(8)]
    public void ACancellationOnAnotherDeviceHoldsHereToo(int daysLater)
    {
        using var game = Player();
        Ask(game);
        var cancelled = GDPR_Data.ErasureRow(false, GDPR_Data.Unset, GDPR_Data.Stamp(Clock.UtcNow.AddHours(1)));
        TestCloud.Ask(game, backEnd => backEnd.Update(new(Tables.UserProfile, new("UniqueId", Cloud.UniqueId)) { Set = cancelled }));
        game.Restart(TimeSpan.FromDays(daysLater));
        game.Host.Run(3);
        Assert.Equal((null, null, Name), (Erasure.End, StackManager.Instance.Find(PersonalizeDeleteNotice.ScreenName), UserProfile.Instance.DisplayName));
    }

    // Anybody may be able to write into a row, but only somebody at this computer may have its files deleted.
    [Theory]
    [InlineData("btn_keep")]
    [InlineData("btn_erase")]
    public void ARequestThatCameWithTheRowErasesNothingHereUnasked(string answer)
    {
        using var game = Player();
        var (coins, asked) = (UserProfile.CoinBalance, Clock.UtcNow);
        var request = GDPR_Data.ErasureRow(true, GDPR_Data.Stamp(Erasure.EndFor(asked)), GDPR_Data.Stamp(asked));
        TestCloud.Ask(game, backEnd => backEnd.Update(new(Tables.UserProfile, new("UniqueId", Cloud.UniqueId)) { Set = request }));
        game.Restart();
        game.Host.Run(3);
        Assert.Equal(PersonalizeDeleteNotice.ScreenName, TestGame.Top);

        for (var starts = 0; starts < 2; starts++)
        {
            game.Restart(EightDays);
            game.Host.Run(3);
            Assert.Equal((PersonalizeEraseHere.ScreenName, Name, coins), (TestGame.Top, UserProfile.Instance.DisplayName, UserProfile.CoinBalance));
        }

        game.Tap(answer);
        game.Host.Run(3);
        if (answer == "btn_erase")
        {
            Assert.Equal((NewGdprPopup.ScreenName, 100), (TestGame.Top, UserProfile.CoinBalance));
            return;
        }

        game.Restart(EightDays);
        game.Host.Run(3);
        Assert.Equal((null, Name, coins), (Erasure.End, UserProfile.Instance.DisplayName, TestCloud.ProfileRow(game).Int("CoinBalance")));
    }

    [Fact]
    public void OneAccountsErasureLeavesAnotherWhatWaitsForIt()
    {
        using var game = Player();
        var (annas, bens) = (TestCatalogue.Picture(4), TestCatalogue.Picture(5));
        game.Stock([TestCatalogue.Category("zoo", "Zoo", 1)], [TestCatalogue.Entry("img_z4", "zoo", 1), TestCatalogue.Entry("img_z5", "zoo", 2)]);
        var code = game.SignIn("Anna");
        game.Take(annas);
        UserProfile.Instance.UpdateAchievementsProgress(AchievementId.Solved24, 3);
        MusicLibrary.RecordSelection(AudioTrackDetails.All[1], listed: 17);
        FacebookManager.Instance.Logout();
        game.SignIn("Ben");
        game.Take(bens);

        Ask(game);
        game.Restart(EightDays);
        game.Host.Run(3);
        game.Tap("btn_erase");
        game.Host.Run(3);
        Assert.Equal((NewGdprPopup.ScreenName, true, false), (TestGame.Top, HasFile(annas), HasFile(bens)));

        game.Restart(prepare: () =>
        {
            Onboarding.Skip();
            GDPRController.StoreConsent();
        });
        game.Host.Run(3);
        game.SignIn("Anna", code);
        Assert.Equal((PictureState.Owned, PictureState.Locked, 1), (TestCatalogue.Catalogue.StateOf(annas), TestCatalogue.Catalogue.StateOf(bens), MusicLibrary.Remembered.Id));
        Assert.Equal(3, TestProfile.Goal(AchievementId.Solved24).Tier.currentScore);
    }

    // Players move a part of their saves by a link, and a folder from somebody else may hold one to anywhere.
    [Theory]
    [InlineData(true, false)]
    [InlineData(true, true)]
    [InlineData(false, false)]
    [InlineData(false, true)]
    public void BehindALinkGoesOnlyWhatTheGameKnowsAgainAndOnlyBehindThePlayersOwn(bool isPlayersOwn, bool doesAnotherWait)
    {
        using var game = new TestGame();
        Folders.Use(Folders.Persistent, Folders.Cache, isPlayersOwn);
        var (documents, other) = (Path.Combine(Folders.Cache, "Documents"), Path.Combine(Folders.Cache, "Other"));
        var photo = new PhotoName("20270310120000", "Beach").FileName;
        string[] links = ["CaptureImages", "Discovery", StoredSecret.Folder];
        string[] ours = [photo, photo + ".new", "Letters/Receipts.xml", "login.secret"];
        string[] theirs = ["holiday.jpg", "Letters/1.xml", "key.secret", "Letters/Other/" + photo];
        Directory.CreateDirectory(Path.Combine(documents, "Letters"));
        Directory.CreateSymbolicLink(Path.Combine(documents, "Letters", "Other"), Directory.CreateDirectory(other).FullName);
        foreach (var link in links.Select(name => Path.Combine(Folders.Persistent, name)))
        {
            if (Directory.Exists(link))
            {
                Directory.Delete(link, recursive: true);
            }

            Directory.CreateSymbolicLink(link, documents);
        }

        StoredSecret.Read("login");
        SafeFile.Write("Discovery/Letters/Receipts.xml", DataEncryptor.Encrypt("<Receipts />"));
        SafeFile.Flush();
        foreach (var file in theirs.Append(photo).Append(photo + ".new"))
        {
            File.WriteAllText(Path.Combine(documents, file), "<mine />");
        }

        if (doesAnotherWait)
        {
            Prefs.SetInt(AwayPlayers.KeyOf("Reward", "anna"), 1);
        }

        GameFiles.Delete(GameFiles.OfPlayer());
        Assert.All(theirs, file => Assert.True(File.Exists(Path.Combine(documents, file)), file));
        Assert.All(ours, file => Assert.True(File.Exists(Path.Combine(documents, file)) != isPlayersOwn, file));
        Assert.All(links, link => Assert.True(Directory.Exists(Path.Combine(Folders.Persistent, link)), link));
    }

    [Fact]
    public void AnotherLinkToTheSamePlaceLeadsToNothingOfAnAccountThatWaits()
    {
        using var game = Player();
        var code = game.SignIn("Anna");
        UserProfile.Instance.UpdateAchievementsProgress(AchievementId.Solved24, 3);
        FacebookManager.Instance.Logout();
        game.SignIn("Ben");
        Ask(game);
        game.Restart(EightDays, () =>
        {
            var (drive, catalogue) = (Path.Combine(game.Host.Data, "Drive"), Path.Combine(Folders.Persistent, "Discovery"));
            Directory.CreateDirectory(drive);
            Directory.Move(catalogue, Path.Combine(drive, "Discovery"));
            Directory.CreateSymbolicLink(catalogue, Path.Combine(drive, "Discovery"));
            Directory.CreateSymbolicLink(Path.Combine(Folders.Persistent, "CaptureImages"), drive);
            Folders.Use(Folders.Persistent, Folders.Cache, trustsLinks: true);
        });
        game.Host.Run(3);
        game.Tap("btn_erase");
        game.Host.Run(3);
        Assert.Equal(NewGdprPopup.ScreenName, TestGame.Top);

        game.Restart(prepare: () =>
        {
            Onboarding.Skip();
            GDPRController.StoreConsent();
        });
        game.Host.Run(3);
        game.SignIn("Anna", code);
        Assert.Equal(3, TestProfile.Goal(AchievementId.Solved24).Tier.currentScore);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AnAccountThatIsAwayIsErasedAllTheSameButNothingBehindAStrangeLink(bool isBehindLink)
    {
        using var game = Player();
        var (annas, both) = (TestCatalogue.Picture(4), TestCatalogue.Picture(5));
        game.Stock([TestCatalogue.Category("zoo", "Zoo", 1)], [TestCatalogue.Entry("img_z4", "zoo", 1), TestCatalogue.Entry("img_z5", "zoo", 2)]);
        var anna = game.SignIn("Anna").Id;
        game.Take(annas, both);
        FacebookManager.Instance.Logout();
        game.SignIn("Ben");
        game.Take(both);
        ErasureRequest.Note(GDPR_Data.Stamp(Erasure.EndFor(Clock.UtcNow)), GDPR_Data.Stamp(Clock.UtcNow), isAgreedHere: true, anna);

        // Nobody is there to be asked, so it waits for a second date.
        game.Restart(EightDays);
        Assert.Contains(anna, AwayPlayers.All);
        game.Restart(EightDays, () =>
        {
            if (isBehindLink)
            {
                var (folder, elsewhere) = (Path.Combine(Folders.Persistent, "Discovery", "zoo"), Path.Combine(Folders.Cache, "zoo"));
                Directory.Move(folder, elsewhere);
                Directory.CreateSymbolicLink(folder, elsewhere);
            }
        });
        game.Host.Run(3);
        Assert.Equal(("Ben", isBehindLink, true), (FacebookManager.Instance.meName, HasFile(annas), HasFile(both)));
        Assert.DoesNotContain(anna, AwayPlayers.All);
        Assert.Empty(TestCloud.Ask(game, backEnd => SocialGraph.ProfilesOf(backEnd, anna)));
        Assert.Equal(PictureState.Owned, TestCatalogue.Catalogue.StateOf(both));
    }

    [Theory]
    [InlineData(Tables.ErasureRequests)]
    [InlineData(Tables.UserProfile)]
    public void AFailedRequestIsToldAndErasesNothing(string failingTable)
    {
        using var game = Player();
        TestCloud.Fail(which: call => call is { Name: "Update" } && call.Target == failingTable);
        Ask(game);
        Assert.Equal(("GDPRConnectionError", true), (TestGame.Top, InputController.canInput));
        game.Restart(EightDays);
        game.Host.Run(3);
        Assert.Equal(Name, TestCloud.ProfileRow(game).Text("UserNickName"));
    }

    [Fact]
    public void ANoThatTheBackEndCannotHearIsNotForgotten()
    {
        using var game = Player();
        Ask(game);
        game.Restart(EightDays);
        game.Host.Run(3);
        Platform.Current.Online = false;
        game.Tap("btn_keep");
        Assert.Equal(ConnectionLost.ScreenName, TestGame.Top);

        game.Restart(EightDays);
        game.Host.Run(3);
        Assert.Equal((PersonalizeEraseHere.ScreenName, Name), (TestGame.Top, UserProfile.Instance.DisplayName));
        game.Tap("btn_keep");
        Assert.Null(Erasure.End);
    }

    [Fact]
    public void NoPageStillNamesTheDayOnceTheRequestIsTakenBack()
    {
        using var game = Player();
        Ask(game);
        Assert.Equal(PersonalizeDataDeleteInfo.ScreenName, TestGame.Top);
        game.Host.RunUntil(() => TestGame.Top == PersonalizeDeleteNotice.ScreenName, 70);
        game.Host.Run(1);
        game.Tap("btn_cancel");
        Assert.Equal(StackManager.HomeName, TestGame.Top);
    }

    [Fact]
    public void WithATimePageOnlyItsTimeCounts()
    {
        using var page = new TcpListener(IPAddress.Loopback, 0);
        page.Start();
        var answer = "<html>Busy</html>";
        _ = Task.Run(async () =>
        {
            while (true)
            {
                using var caller = await page.AcceptSocketAsync();
                await caller.ReceiveAsync(new byte[4096]);
                await caller.SendAsync(Encoding.ASCII.GetBytes($"HTTP/1.1 200 OK\r\nConnection: close\r\nContent-Length: {answer.Length}\r\n\r\n{answer}"));
            }
        });
        using var game = Player($"WEB_API = http://{page.LocalEndpoint}");
        Ask(game);
        Assert.Equal(("GDPRConnectionError", null), (TestGame.Top, Erasure.End));

        answer = " 2024-03-05 10:00:00\n";
        Ask(game);
        Assert.Equal(new DateTime(2024, 3, 12, 23, 59, 0), Erasure.End);
        foreach (var (time, isErased) in ((string, bool)[])[("nonsense", false), ("2024-03-12 23:58:00", false), ("2024-03-12 23:59:00", true)])
        {
            answer = time;
            game.Restart(EightDays);
            game.Host.Run(2);
            Assert.Equal(isErased ? NewGdprPopup.ScreenName : PersonalizeDeleteNotice.ScreenName, TestGame.Top);
        }
    }

    private static TestGame Player(string settings = "")
    {
        var game = new TestGame(new GameOptions(), () =>
        {
            Onboarding.Skip();
            TestCloud.UseSettings(settings);
        });
        UserProfile.Instance.SetNickname(Name);
        UserProfile.AddCoins(50);
        game.Host.Run(3);
        return game;
    }

    private static bool HasFile(DiscoveryALLDataImageList picture) => CataloguePicture.CheckIsImageExistinPersistant(picture.CategoryId, picture.PhotoId);

    private static void Ask(TestGame game)
    {
        EpisodeScreen.Instance!.DestroyOtherScreen();
        StackManager.Instance.SpawnUIScreen("PersonalizeOfferLegal");
        game.Host.Run(0.6);
        game.Tap("btn_erase", "btn_erase");
    }
}
