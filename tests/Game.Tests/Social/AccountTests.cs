using System.Text;
using static Pexlor.Tests.TestAccount;

namespace Pexlor.Tests;

public sealed class AccountTests : IDisposable
{
    private readonly string common = Directory.CreateTempSubdirectory("pexlor-common-").FullName;

    private static UserProfile Profile => UserProfile.Instance;

    private static (string Account, string Name, int Level, int Coins) Player => (Social.meId, Profile.userData.UserName, Profile.userData.UserRank, UserProfile.CoinBalance);

    private string Store => Path.Combine(common, "store.db");

    public void Dispose() => Directory.Delete(common, recursive: true);

    [Theory]
    [InlineData(true, "txt_linkExpired", "txt_codeWhy", "txt_signInOffer")]
    [InlineData(false, "txt_linkElsewhere", "txt_codeWhyHere", "txt_signInwithFB")]
    public void NothingIsPromisedThatOnlyACommonBackEndCouldKeep(bool isCommon, string deadLink, string codeIsFor, string offer)
    {
        using var game = Start(isCommon ? Store : null);
        StackManager.Instance.SpawnUIScreen(nameof(OwnPuzzleScreen));
        game.Host.Run(1);
        Assert.Equal(isCommon, Scene.Find("Sheet/Tabs") is not null);
        game.Desktop.ClipboardText = "Look! https://example.org/?data=";
        game.Host.Press(Key.V, Modifiers.Control);
        game.Host.Run(1);
        Assert.Equal((nameof(DynamicLinkExpired), deadLink), (TestGame.Top, Scene.Find("Card/Words")!.Get<Text>()!.Id));

        game.GoBack();
        StackManager.Instance.SpawnUIScreen(nameof(AccountCodePopup));
        Assert.Equal(codeIsFor, Scene.Find("AccountCodePopup/MainContent/Card")!.AllBelow<WhereKept>().Single().Node.Get<Text>()!.Id);

        StackManager.Instance.SpawnUIScreen("SettingsScreen");
        Assert.Equal(offer, Scene.Find("fbButton/Offer/Words/Label")!.Get<Text>()!.Id);
    }

    [Fact]
    public void ANewAccountPaysOnceAndItsCodeBringsThePlayerToASecondDevice()
    {
        string code;
        (string, string, int, int) anna;
        using (var game = Start(Store))
        {
            var coins = UserProfile.CoinBalance;
            game.Tap("btn-FB");
            game.Host.Type("Anna Berg");
            game.Tap("btn_signIn");
            Assert.Equal((nameof(LoginSucessfulPopup), coins + 1000), (TestGame.Top, UserProfile.CoinBalance));
            game.GoBack();
            game.Tap("btn_copy", "btn_ok");
            code = game.Desktop.ClipboardText;
            Assert.Equal(("fox", "fox", "Anna Berg"), (Profile.playerDisplayImage, UserProfile.PortraitOf(Profile.userData), Profile.userData.UserNickName));
            Assert.True(TestProfile.Goal(AchievementId.SignedIn).CanCollect);

            game.Stock([TestCatalogue.Category("zoo", "Zoo", 1)], [TestCatalogue.Entry("img_z1", "zoo", 1, PriceTag.Coins, TestCatalogue.CoinPrice)]);
            TestCatalogue.UseUpQuota();
            TestCatalogue.Catalogue.Downloads.Buy(TestCatalogue.Picture(1), Currency.Coins, TestCatalogue.CoinPrice);
            Profile.userData.UserRank = 7;
            Profile.UpdateUserDataInXml(AWSUpdateProfile.All);
            game.Rest();
            game.Restart();
            game.Rest();
            Assert.Equal((true, coins + 1000 - TestCatalogue.CoinPrice), (Social.IsUserLoggedIn(), UserProfile.CoinBalance));
            anna = Player;

            SafeFile.Flush();
            Assert.DoesNotContain(
                Directory.GetFiles(game.Host.Data, "*", SearchOption.AllDirectories).Concat(Directory.GetFiles(common)).Where(file => new FileInfo(file).Length > 0),
                file => TextOf(file).Contains(code[..8], StringComparison.OrdinalIgnoreCase));
        }

        using var second = Start(Store);
        var guest = Player;
        second.Tap("btn-FB", "btn_code");
        foreach (var mistyped in (string[])["", code[..^1], code[..^1] + (code[^1] == '0' ? '1' : '0'), code[..^1] + 'x', anna.Item1])
        {
            Fill("Card/Code", mistyped);
            second.Tap("btn_signIn");
            Assert.Equal(("txt_signInWrongCode", guest, false), (Scene.Find("Card/Note")!.Get<Text>()!.Id, Player, SafeFile.Exists(SignIn.FileName)));
        }

        second.Desktop.ClipboardText = $" {code.ToLowerInvariant()}\n";
        second.Tap("btn_paste", "btn_signIn");
        second.Rest();
        TestCatalogue.UseUpQuota();
        Assert.Equal((anna, PictureState.ToFetchAgain), (Player, TestCatalogue.Catalogue.StateOf(TestCatalogue.Picture(1))));
        Assert.False(TournamentController.Instance.AskForNickname());
    }

    [Fact]
    public void SigningOutKeepsTheProfileAndAnotherAccountReplacesIt()
    {
        using var game = Start();
        var blankCoins = UserProfile.CoinBalance;
        var annasCode = game.SignIn("Anna");
        UserProfile.AddCoins(77);
        Prefs.SetInt("TrackPurchaseFlag_4", 1);
        var (anna, annasRow) = (Player, DataBaseManager.Instance.UniqueId);

        game.Tap("btn-settings", "fbButton");
        Platform.Current.Online = false;
        game.Tap("btn_yes");
        Assert.Equal((ConnectionLost.ScreenName, true), (TestGame.Top, Social.IsUserLoggedIn()));
        Platform.Current.Online = true;
        game.GoBack();
        game.Tap("btn_yes");
        game.Restart();
        Assert.Equal((false, anna, "fox"), (Social.IsUserLoggedIn(), Player, Profile.playerDisplayImage));
        Assert.Empty(Directory.GetFiles(game.Host.Data, SignIn.FileName + "*"));

        // What was earned a moment before the switch is in the row that is left behind.
        UserProfile.AddCoins(5);
        Prefs.SetInt(LogEventsManager.SoloCountKey, 7);
        DataBaseManager.Instance.MessageDrafts[FeedBack.ScreenName] = "Anna's letter";
        var bensCode = game.SignIn("Ben");
        Assert.Equal(0, Prefs.GetInt(LogEventsManager.SoloCountKey));
        Assert.Empty(DataBaseManager.Instance.MessageDrafts);
        Assert.Equal(((bensCode.Id, "Ben", 1, blankCoins), false), (Player, Prefs.HasKey("TrackPurchaseFlag_4")));
        Assert.NotEqual(annasRow, DataBaseManager.Instance.UniqueId);

        // The profile here is further than hers, and still must not be merged into it.
        Profile.userData.UserRank = 9;
        UserProfile.AddCoins(9000);
        var ben = Player;
        Social.Logout();
        game.SignIn("Anna", annasCode);
        Assert.Equal((anna with { Coins = anna.Coins + 5 }, annasRow), (Player, DataBaseManager.Instance.UniqueId));
        Social.Logout();
        game.SignIn("Ben", bensCode);
        Assert.Equal(ben, Player);
    }

    [Fact]
    public void WhatAnAccountChoseAndBeganIsNotTheNextOnesAndComesBackWithIt()
    {
        using var game = Start();
        var annasCode = game.SignIn("Anna");
        var track = AudioTrackDetails.All[4];
        var blank = Belongings();
        UserProfile.AddCoins(5000);
        Assert.True(MusicLibrary.TryBuy(track));
        MusicLibrary.RecordSelection(AudioTrackDetails.All[1], listed: 17);
        Assert.True(Profile.TryBuyBackground(Profile.BGDetails.Find(table => table.backgroundId == "7")!));
        GDPRController.Instance.ChoosePersonalAdverts(areAllowed: false);
        Prefs.SetInt("VIPBadgeSelection", 0);
        LevelEventSamples.Join(7, won: 3, rank: 1);
        Profile.UpdateAchievementsProgress(AchievementId.SolvingStreak);
        Profile.UpdateAchievementsProgress(AchievementId.Solved24);
        var annas = Belongings();
        Assert.Equal((1, true, false, 3, 1, 1, false, "7"), annas);
        Social.Logout();

        game.SignIn("Ben");
        Assert.Equal(blank, Belongings());
        Assert.True(TestCloud.ProfileRow(game).Flag("IsVIPUser"));
        Social.Logout();
        game.Restart(TimeSpan.FromDays(1));
        game.Rest();

        game.SignIn("Anna", annasCode);
        Assert.Equal(annas, Belongings());
        game.Restart();
        game.Rest();
        Profile.UpdateAchievementsProgress(AchievementId.SolvingStreak);
        Assert.Equal(annas with { Item6 = 2 }, Belongings());

        (int Track, bool Owns, bool Adverts, int Levels, float Solved, float Days, bool Badge, string Table) Belongings() => (
            MusicLibrary.Remembered.Id, Profile.OwnsTrack(track.TrackId), GDPRController.UserGDPR_Data.ads_personalized_status, LevelTournamentManager.Instance.GetCurrentProgressStatus(),
            TestProfile.Goal(AchievementId.Solved24).Tier.currentScore, TestProfile.Goal(AchievementId.SolvingStreak).Tier.currentScore,
            Prefs.GetInt("VIPBadgeSelection", 1) == 1, Profile.BackgroundInUse!.backgroundId);
    }

    [Fact]
    public void ATrackThatArrivesAfterAChangeOfAccountIsItsBuyers()
    {
        using var game = Start();
        var (annasCode, track, arrival) = (game.SignIn("Anna"), AudioTrackDetails.All[4], new TaskCompletionSource());
        UserProfile.AddCoins(5000);
        TestCloud.Intercept(call => call is { Name: "Read" } ? arrival.Task : null);
        game.Host.WaitsForWorkers = false;
        Assert.True(MusicLibrary.TryBuy(track));
        MusicLibrary.CheckForDownloadRequest(track);
        Social.Logout();
        Social.handleFacebookLoginResult(new(AccountCode.New(), "Ben"));

        // The workers have all the time they need, and the sign-in hardly any passes.
        Assert.True(SpinWait.SpinUntil(() =>
        {
            game.Host.Step(0.0001);
            return Social.meName == "Ben";
        }, TimeSpan.FromMinutes(1)));
        arrival.SetResult();
        game.Host.WaitsForWorkers = true;
        game.Rest();
        Assert.Equal((true, false), (SafeFile.Exists(track.FilePath), Profile.OwnsTrack(track.TrackId)));

        Social.Logout();
        game.SignIn("Anna", annasCode);
        Assert.True(MusicLibrary.IsLocal(track));
    }

    [Fact]
    public void AnAccountThatComesBackFindsItsPicturesWithTheirGames()
    {
        using var game = Start();
        game.Stock([TestCatalogue.Category("zoo", "Zoo", 1)], [TestCatalogue.Entry("img_z4", "zoo", 1), TestCatalogue.Entry("img_z5", "zoo", 2)]);
        var (catalogue, kept, common) = (TestCatalogue.Catalogue, TestCatalogue.Picture(4), TestCatalogue.Picture(5));
        var annasCode = game.SignIn("Anna");
        game.Take(kept, common);
        var save = new SaveName(kept.PictureName, 35).Saved(locked: 5);
        Social.Logout();

        game.SignIn("Ben");
        Assert.Equal((PictureState.Locked, false), (catalogue.StateOf(kept), PuzzlePictures.Exists(save.Picture)));
        game.Take(common);
        catalogue.DeleteImageFromDownloaded(common);
        Social.Logout();

        game.SignIn("Anna", annasCode);
        Assert.Equal((PictureState.Owned, PictureState.ToFetchAgain), (catalogue.StateOf(kept), catalogue.StateOf(common)));
        game.Restart();
        game.Rest();
        game.Tap("btn-friends");
        game.Tap("btn_continue");
        Assert.Equal(save, game.AwaitBoard().SaveName);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void ASwitchWhoseProfileDoesNotComeChangesNothing(bool isSilent)
    {
        using var game = Start();
        game.SignIn("Anna");
        var (anna, other) = (Player, AccountCode.New());
        TestCloud.Ask(game, backEnd => SocialSamples.AddPlayer(backEnd, other.Id, "Ben"));
        Social.Logout();
        var answer = new TaskCompletionSource();
        game.Host.WaitsForWorkers = !isSilent;
        TestCloud.Intercept(call => call is not { Name: "Get", Arguments: [_, Row key] } || !key.Text("UniqueId").StartsWith("sample", StringComparison.Ordinal) ? null
            : isSilent ? answer.Task : Task.FromException(new BackEndException(Failure.Unreachable, "No.")));

        Social.handleFacebookLoginResult(new(other, "Ben"));
        game.Host.RunUntil(() => TestGame.Top == "UserLoingSyncFailed", 31);
        answer.SetResult();
        game.Host.WaitsForWorkers = true;
        game.Host.Run(1);

        Assert.Equal((anna, false, true), (Player, Social.IsUserLoggedIn(), InputController.canInput));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(5)]
    public void AFullDiskEndsASignInAtOnceAndSaysWhy(int unsentCoins)
    {
        using var game = Start();
        using (DiskFault.Full())
        {
            if (unsentCoins > 0)
            {
                UserProfile.AddCoins(unsentCoins);
            }

            Social.handleFacebookLoginResult(new(AccountCode.New(), "Anna"));
            game.Host.RunUntil(() => TestGame.Top == "UserLoingSyncFailed", 3);
            Assert.Equal(("txt_notSavedDiskFull", false, true), (Scene.Find("Card/Words")!.Get<Text>()!.Id, Social.IsUserLoggedIn(), InputController.canInput));
        }

        game.GoBack();
        game.SignIn("Anna");
        Assert.True(Social.IsUserLoggedIn());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void AKillLeavesTheOldPlayerOrTheNewOneWhole(bool switches)
    {
        var code = AccountCode.New();
        for (var (steps, struck) = (0, true); struck; steps += switches ? 3 : 1)
        {
            using var game = Start();
            if (switches)
            {
                game.SignIn("Anna");
                Social.Logout();
                TestCloud.Ask(game, backEnd => SocialSamples.AddPlayer(backEnd, code.Id, "Ben", level: 5, coins: 900));
            }

            var before = Player;
            SafeFile.Flush();
            struck = game.CrashDuring(() => { Social.handleFacebookLoginResult(new(code, "Ben")); game.Host.Run(0.2); }, steps);
            game.Rest();

            var expected = !Social.IsUserLoggedIn() ? before : switches ? (code.Id, "Ben", 5, 900) : (code.Id, "Ben", 1, before.Coins + 1000);
            Assert.Equal(expected, Player);
            Assert.Equal(switches || Social.IsUserLoggedIn() ? 1 : 0, TestCloud.Ask(game, backEnd => SocialGraph.ProfilesOf(backEnd, code.Id)).Count);
            Assert.True(struck || Social.IsUserLoggedIn());
        }
    }

    // Account ids stand in every profile's row, where anybody can read them, and a changed game writes what it likes into its own row.
    [Fact]
    public void AStrangersRowThatNamesTheAccountTakesNothingFromIt()
    {
        using var game = Start(Store);
        var code = game.SignIn("Anna");
        UserProfile.AddCoins(5000);
        game.Rest();
        var (anna, annasRow) = (Player, DataBaseManager.Instance.UniqueId);
        var copied = TestCloud.ProfileRow(game).With(new() { ["UniqueId"] = "stranger", ["UserRank"] = 100, ["CoinBalance"] = 0 });
        TestCloud.Ask(game, backEnd => backEnd.Put(Tables.UserProfile, copied));

        game.Restart();
        game.Rest();
        game.Host.Run(5);
        Assert.Equal((anna, annasRow), (Player, DataBaseManager.Instance.UniqueId));

        using var second = Start(Store);
        second.SignIn("Anna", code);
        Assert.Equal((anna, annasRow), (Player, DataBaseManager.Instance.UniqueId));
    }

    // Friends may send challenges with pictures of their own, so nobody becomes one unasked.
    [Fact]
    public void NobodyCanAcceptAnInvitationInThePlayersName()
    {
        using var game = Start(withFriends: true);
        game.SignIn("Anna");
        var (eve, me) = (game.AddFriend("Eve", isAccepted: false), Social.meId);
        TestCloud.Ask(game, backEnd => backEnd.Put(Tables.Friends, new() { ["UniqueId"] = "eve's", ["OtherUniqueId"] = "x", ["FromId"] = me, ["ToId"] = eve, ["Agrees"] = true }));
        Social.RefreshFriends();
        game.Rest();
        Assert.Null(Social.FindFriend(eve));
        Assert.Contains(Social.Inviters, inviter => inviter.Id == eve);
    }

    [Fact]
    public void TheSettingsShowTheIdOfThePlayerWhoHasJustSignedIn()
    {
        using var game = Start();
        var code = AccountCode.New();
        TestCloud.Ask(game, backEnd => SocialSamples.AddPlayer(backEnd, code.Id, "Ben"));
        game.Tap("btn-settings");
        Social.handleFacebookLoginResult(new(code, "Ben"));
        game.Rest();
        var shown = DisplayId.Shortened(GDPRController.GetEncryptedUniqueId($"sample:{code.Id}"));
        Assert.EndsWith(shown, Scene.FindAll("Label").First(label => label.Parent!.Get<PlayerIdRow>() is not null).Get<Text>()!.Value);
    }

    [Fact]
    public void ARefusalHidesOneInvitationAndInvitingTheInviterMakesFriends()
    {
        using var game = Start(withFriends: true);
        game.SignIn("Anna");
        var ben = game.AddFriend("Ben", isAccepted: false);
        for (var invitation = 0; invitation < 2; invitation++)
        {
            Assert.Equal(ben, Assert.Single(Social.Inviters).Id);
            Social.SetFriendship(ben, agrees: false, _ => { });
            game.Rest();
            Assert.Empty(Social.Inviters);

            game.As(ben, graph => graph.SetTie(Social.meId, agrees: true));
            Social.RefreshFriends();
            game.Rest();
        }

        StackManager.Instance.SpawnUIScreen(nameof(InviteDialog));
        Fill("Card/Field", AccountCode.Grouped(ben));
        game.Tap("btn_invite");
        Assert.Equal(("txt_friendsNow", ben), (Toast.ShownId, Social.Friends.Single().Id));
    }

    // Its first start with proofs may find that another computer's row has one already, and cannot write its own at once.
    [Fact]
    public void ARowWithoutAProofIsNotLeftForALesserOneByTheComputerThatWritesIt()
    {
        using var game = Start(Store);
        var code = game.SignIn("Anna");
        UserProfile.AddCoins(5000);
        game.Rest();
        var (anna, annasRow, row) = (Player, DataBaseManager.Instance.UniqueId, TestCloud.ProfileRow(game));
        TestCloud.Ask(game, backEnd => backEnd.Put(Tables.UserProfile, new(row.Where(field => field.Key != SocialGraph.Proof))));
        TestCloud.Ask(game, backEnd => backEnd.Put(Tables.UserProfile, row.With(new()
        {
            ["UniqueId"] = "other",
            ["CoinBalance"] = 10,
            [SocialGraph.Proof] = SocialGraph.ProofOf(code.Secret, "other"),
        })));

        game.Restart(prepare: () => TestCloud.Fail(which: call => call.Arguments is [RowUpdate update] && update.Set.ContainsKey(SocialGraph.Proof)));
        game.Host.Run(5);
        Assert.Equal((anna, annasRow), (Player, DataBaseManager.Instance.UniqueId));
    }

    [Fact]
    public void OfSeveralRowsTheFurthestIsAdoptedAndPaysNoReward()
    {
        using var game = Start();
        var code = AccountCode.New();
        foreach (var (level, coins) in new[] { (5, 100), (9, 50), (9, 70) })
        {
            TestCloud.Ask(game, backEnd => backEnd.Put(Tables.UserProfile, new() { ["UniqueId"] = $"row:{coins}", ["FacebookId"] = code.Id, ["UserRank"] = level, ["CoinBalance"] = coins }));
        }

        game.SignIn("Anna", code);

        Assert.Equal(("row:70", (code.Id, "Anna", 9, 70)), (DataBaseManager.Instance.UniqueId, Player));
    }

    [Fact]
    public void TheOwnRowIsLoadedWhenTheAccountCannotBeReadOrLookedUp()
    {
        using var game = Start();
        game.SignIn("Anna");
        game.Restart();
        TestCloud.Fail(which: call => call is { Name: "Query", Target: Tables.UserProfile });
        game.Rest();
        Assert.Equal((true, EpisodeScreen.ScreenName), (Social.IsUserLoggedIn(), TestGame.Top));

        game.Restart(prepare: () => Array.ForEach(Directory.GetFiles(Folders.Persistent, SignIn.FileName + "*"), file => File.WriteAllText(file, "scrambled")));
        game.Rest();
        Assert.Equal((false, true), (Social.IsUserLoggedIn(), DataBaseManager.Instance.IsRowInStep));
    }

    private static string TextOf(string file)
    {
        using var reader = new StreamReader(new FileStream(file, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete), Encoding.Latin1);
        return reader.ReadToEnd();
    }
}
