namespace Pexlor.Tests;

public sealed class DataBaseManagerTests
{
    private static DataBaseManager Cloud => DataBaseManager.Instance;

    private static string StorePath => Path.Combine(Folders.Persistent, DataBaseManager.Folder, "store.db");

    private static string[] Warnings(TestGame game) => [.. game.Host.Logged.Where(entry => entry.Level != LogLevel.Info).Select(entry => entry.Message)];

    [Fact]
    public void AFreshStartGetsAnIdAndKeepsItAndAnEditedConstantCountsAtTheNext()
    {
        using var game = new TestGame(new GameOptions { Scene = "home" });
        Assert.False(File.Exists(StorePath));
        game.Host.Run(2);
        var id = Cloud.UniqueId;
        Assert.Equal(7, id.Split('-').Length);
        Assert.Equal(75, Constants.noVideoImageDownloadCoinValue);

        TestCloud.Ask(game, backEnd => backEnd.Put(Tables.Constants, new() { ["ConstantName"] = "NoVideoImageDownloadCoinValue", ["ConstantValue"] = "40" }));
        game.Restart();
        game.Host.Run(2);
        Assert.Equal((id, 40), (Cloud.UniqueId, Constants.noVideoImageDownloadCoinValue));

        TestCloud.Ask(game, async backEnd =>
        {
            await backEnd.Put(Tables.Constants, new() { ["ConstantName"] = "NoOfMultiplayerImages", ["ConstantValue"] = "3O" });
            await backEnd.Put(Tables.Constants, new() { ["ConstantName"] = "IsEnableFaceBook", ["ConstantValue"] = 1 });
            return await backEnd.Put(Tables.Constants, new() { ["ConstantName"] = "NoVideoImageDownloadCoinValue", ["ConstantValue"] = "4O" });
        });
        game.Restart();
        game.Host.Run(2);
        Assert.Equal((40, 30, true), (Constants.noVideoImageDownloadCoinValue, DataManagerScript.Instance.numberOfImagesNeedToDownload, Constants.isFacebookAvaiable));
        Assert.Empty(Warnings(game));
    }

    [Fact]
    public void AllWhoWantAnIdAtOnceGetTheSame()
    {
        using var game = new TestGame();
        List<string> ids = [];
        Cloud.RequestAsPlayer((_, id) => Task.FromResult(id), ids.Add);
        Cloud.RequestAsPlayer((_, id) => Task.FromResult(id), ids.Add);
        TestCloud.Settle(game);
        Assert.Equal([Cloud.UniqueId, Cloud.UniqueId], ids);
    }

    [Fact]
    public void AnswersThatAreThereTogetherAreHeardOneByOneInTheOrderOfAsking()
    {
        using var game = new TestGame();
        TestCloud.Settle(game);
        List<int> heard = [];
        foreach (var number in (int[])[1, 2, 3])
        {
            // The first answer is the last to come.
            Cloud.Request(async _ => { await Task.Delay(number == 1 ? 50 : 0); return number; }, answer =>
            {
                heard.Add(answer);
                Thread.Sleep(10);
            });
        }

        MainQueue.WaitForWorkers();
        Runtime.Step(0, () => { });
        Assert.Equal([1], heard);
        TestCloud.Settle(game);
        Assert.Equal([1, 2, 3], heard);
    }

    [Fact]
    public void AQueryHandsOverPageAfterPage()
    {
        using var game = new TestGame();
        for (var i = 0; i < 25; i++)
        {
            Cloud.InsertDataInAWS(Tables.TournamentSlots, [Field("Unique_Id", $"p{i}"), Field("Tournament_Id", "t"), Field("StartTime", "x"), new("SlotNo", "9", DataType.Number)], null);
        }

        Cloud.UpdateDataInAWS(Tables.TournamentSlots, [Field("Unique_Id", "p3"), Field("Tournament_Id", "t")], [new("Score", "7", DataType.Number)], UpdateExpressionType.ADD, null);
        List<(int Rows, int Score, bool IsLast)> pages = [];
        Cloud.QueryDataFromAWS(Tables.TournamentSlots, [new("SlotNo", "9", DataType.Number, ConditionExpression.Equals)], "Unique_Id, Score", "SlotNo-StartTime-index", true, 10, null,
            (rows, isLast) => pages.Add((rows!.Count, rows.Sum(row => row.Int("Score")), isLast)));
        TestCloud.Settle(game);
        Assert.Equal([(10, 0, false), (10, 7, false), (5, 0, true)], pages);

        static AttributeField Field(string name, string text) => new(name, text, DataType.String);
    }

    [Theory]
    [InlineData("offline", 0.1)]
    [InlineData("refusing", 0.1)]
    [InlineData("silent", 45.1)]
    public void EveryRequestEndsInExactlyOneAnswer(string host, double seconds)
    {
        using var game = new TestGame();
        Cloud.FetchUserCognitoId(_ => { });
        TestCloud.Settle(game);
        Platform.Current.Online = host != "offline";
        TestCloud.Fail(Failure.Refused);
        if (host == "silent")
        {
            TestCloud.Silence(game);
        }

        List<string> answers = [];
        Cloud.ScanDataFromAWS(Tables.Tournaments, null, null, (rows, isLast) => answers.Add($"scan {rows is null} {isLast}"));
        Cloud.InsertDataInAWS(Tables.Tournaments, [new("Tournament_Id", "t", DataType.String)], stands => answers.Add($"insert {stands}"));
        Cloud.DownloadFile(Buckets.Music, "a.ogg", "a.ogg", () => answers.Add("stored"), _ => answers.Add("failed"));
        Assert.Empty(answers);
        game.Host.Run(seconds);
        game.Host.WaitsForWorkers = true;
        game.Host.Run(1);
        Assert.Equal(["scan True True", "insert False", "failed"], answers);
    }

    [Theory]
    [InlineData("good.jpg", false, true)]
    [InlineData("good.jpg", true, false)]
    [InlineData("cut.jpg", false, false)]
    [InlineData("absent.jpg", false, false)]
    [InlineData("../SharedPuzzles/good.jpg", false, false)]
    public void OnlyAWholePictureIsStored(string key, bool isDiskFull, bool isStored)
    {
        using var game = new TestGame();
        var bytes = Packaged.ReadBytes("Pictures/Help_Image")!;
        TestCloud.Ask(game, async backEnd =>
        {
            await backEnd.Write(Buckets.SharedPuzzles, "good.jpg", bytes);
            await backEnd.Write(Buckets.SharedPuzzles, "cut.jpg", bytes[..(bytes.Length / 2)]);
            return true;
        });

        List<bool> answers = [];
        using (isDiskFull ? DiskFault.Full() : null)
        {
            Cloud.DownloadPicture(Buckets.SharedPuzzles, key, "Kept/picture.jpg", 64, picture => answers.Add(picture.Width > 0), _ => answers.Add(false));
            TestCloud.Settle(game);
        }

        Assert.Equal([isStored], answers);
        Assert.Equal(isStored ? Enumerable.Reverse(bytes) : null, SafeFile.ReadBytes("Kept/picture.jpg"));
    }

    [Fact]
    public void ADamagedStoreIsSetAsideAndFilledAgainAndThePlayerKeepsTheirId()
    {
        using var game = new TestGame(new GameOptions { Scene = "home" });
        game.Host.Run(2);
        var id = Cloud.UniqueId;
        game.Restart(prepare: () => File.WriteAllText(StorePath, new string('x', 5000)));
        game.Host.Run(2);

        Assert.Contains("damaged", Assert.Single(Warnings(game)));
        Assert.Equal(id, Cloud.UniqueId);
        Assert.NotEmpty(TestCloud.Ask(game, backEnd => backEnd.ScanAll(Tables.Categories)));
    }

    [Fact]
    public void APlayerWhoseIdSomebodyElseHasClaimedGoesOnUnderANewOne()
    {
        using var game = new TestGame(new GameOptions { Scene = "home" });
        TestCloud.Connect(game);
        var lost = Cloud.UniqueId;
        UserProfile.AddCoins(70);
        TestCloud.Fail(Failure.Refused, _ => Cloud.UniqueId == lost, BackEndException.TakenId + lost);
        game.Host.RunUntil(() => Cloud.UniqueId.Length > 0 && Cloud.UniqueId != lost && Cloud.IsRowInStep, 60);

        Assert.Equal(UserProfile.CoinBalance, TestCloud.ProfileRow(game).Int("CoinBalance"));
    }

    [Fact]
    public void ASilentHostMeansOfflineUntilAnyAnswerComesToAnEverRarerQuestion()
    {
        using var game = new TestGame(prepare: () => TestCloud.UseSettings("IDENTITY_POOL = us-west-2:1"));
        List<int> askedAt = [];
        var failure = Failure.Unreachable;
        TestCloud.Intercept(_ =>
        {
            askedAt.Add((int)Math.Round(Clock.RealTime));
            return Task.FromException(new BackEndException(failure, "No."));
        });
        Cloud.GetAllConstantsValues();
        for (var i = 0; i < 1900; i++)
        {
            game.Host.Step(i % 10 < 4 ? 0.25 : 0);
        }

        Assert.False(UserProfile.Instance.isInternetAvailable());
        Assert.Equal([2, 4, 8, 16, 32, 60, 60], askedAt.Zip(askedAt.Skip(1), (earlier, later) => later - earlier), (due, seen) => Math.Abs(due - seen) <= 1);
        Assert.Single(Warnings(game));

        failure = Failure.Refused;
        game.Host.Away(1);
        game.Host.Run(0.1);
        Assert.True(UserProfile.Instance.isInternetAvailable());
    }

    [Theory]
    [InlineData("STORE = other.db", true, false)]
    [InlineData("IDENTITY_POOL = mistyped", false, true)]
    public void OnlyARealChangeOfBackEndForgetsThePlayer(string setting, bool isOnline, bool keepsId)
    {
        using var game = new TestGame();
        var id = TestCloud.Ask(game, backEnd => backEnd.NewId());
        Cloud.AdoptId(id);
        game.Restart(prepare: () => TestCloud.UseSettings(setting));
        Assert.Equal((isOnline, keepsId ? id : ""), (Cloud.IsInternetAvailable(), Cloud.UniqueId));
    }

    // Developers start the game on folders that players have sent.
    [Theory]
    [InlineData("file", "a developer's login key", false)]
    [InlineData("mail.db", "SQLite format 3\0 but damaged", false)]
    [InlineData("store.db", "SQLite format 3\0 but damaged", true)]
    [InlineData("file", "", true)]
    public void OnlyADamagedStoreIsSetAsideWhereASettingNamesAFile(string name, string content, bool isStore)
    {
        var file = Path.Combine(Directory.CreateTempSubdirectory("pexlor-outside-").FullName, name);
        File.WriteAllText(file, content);
        using (var game = new TestGame(prepare: () => TestCloud.UseSettings($"STORE = {file}")))
        {
            Cloud.GetAllConstantsValues();
            TestCloud.Settle(game);
            Assert.Equal((isStore, isStore ? 0 : 1), (Cloud.IsInternetAvailable(), Warnings(game).Count(line => line.Contains("STORE"))));
        }

        Assert.Equal(!isStore, File.ReadAllText(file) == content);
        Directory.Delete(Path.GetDirectoryName(file)!, recursive: true);
    }

    [Theory]
    [InlineData("1.2.10", "1.3.1", true)]
    [InlineData("1.3.1", "1.2.10", false)]
    [InlineData("1.9", "1.9.1", true)]
    [InlineData("2.0.0", "2.0", false)]
    [InlineData("0.1.0", "", false)]
    public void VersionsAreComparedNumberByNumber(string ours, string theirs, bool isOlder) => Assert.Equal(isOlder, AppVersions.IsOlder(ours, theirs));

    [Fact]
    public void TheOverlayHoldsInputUntilItsLastCallerLetsGo()
    {
        using var game = TestGame.Showing("settings");
        Cloud.EnableCommonSync(ShouldCallDisableLoading: true, delay: 1);
        Cloud.EnableCommonSyncWithLayer();
        game.Host.Run(2);
        game.GoBack();
        Assert.Equal("SettingsScreen", TestGame.Top);

        Cloud.EnableCommonSync(ShouldCallDisableLoading: true, delay: 1);
        game.Host.Run(1.1);
        ConnectionLost.Open(closePreviousScreen: true);
        game.GoBack();
        Assert.Equal((EpisodeScreen.ScreenName, null), (TestGame.Top, Cloud.CommonSync));
        Assert.DoesNotContain(Benchmarks.Leftovers.Find(), chain => chain.Contains(nameof(Cloud.CommonSync)));
    }
}
