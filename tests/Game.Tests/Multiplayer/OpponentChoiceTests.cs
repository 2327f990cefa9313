namespace Pexlor.Tests;

public sealed class OpponentChoiceTests
{
    private readonly RemoteConfig settings = new();

    [Fact]
    public void EveryOpponentHasItsCountersInTheBackEnd() =>
        Assert.All(Enumerable.Range(-1, 16), row => Assert.Contains(MatchBooks.AIPlayerWinData(row, row % 2 == 0 ? "Won" : "Loss"), Tables.OpponentCounters));

    [Theory]
    [InlineData(0, 1, true, 4, 6)]
    [InlineData(0, 10, true, 7, 9)]
    [InlineData(-2, 1, true, 4, 6)]
    [InlineData(-6, 1, false, 1, 3)]
    [InlineData(-6, 10, false, 4, 6)]
    [InlineData(2, 1, true, 4, 6)]
    [InlineData(7, 1, true, 4, 6)]
    [InlineData(10, 1, false, 13, 13)]
    public void StreakAndLevelChooseTheBandAndWhetherAPersonIsSought(int streak, int level, bool searches, int lowestRow, int highestRow)
    {
        HashSet<int> rows = [];
        for (var i = 0; i < 200; i++)
        {
            var choice = OpponentChoice.Pick(streak, default, settings);
            Assert.Equal(searches, choice.LooksForAPerson(computerMatches: 3, hasServer: false, settings));
            Assert.False(choice.LooksForAPerson(computerMatches: 2, hasServer: false, settings));
            Assert.Equal(searches, choice.LooksForAPerson(computerMatches: 0, hasServer: true, settings));
            rows.Add(choice.Settle(level, settings).Row);
        }

        Assert.Equal((lowestRow, highestRow), (rows.Min(), rows.Max()));
    }

    [Fact]
    public void AsTheGameComesALevelMakesNoOpponentStronger()
    {
        using var game = new TestGame();
        var settings = FirebaseController.remoteConfig;
        Assert.Equal([(1f, AIPlayerType.OtherAIPlayer), (1f, AIPlayerType.OtherAIPlayer)], new[] { 1, LevelWindow.Highest }.Select(level =>
            (new ComputerPace(4, AIPlayerType.Medium, isFirstLaunch: false, settings, new Random(1)).FactorFor(level, 0), OpponentChoice.Pick(0, default, settings).Settle(level, settings).Type)));
    }

    [Fact]
    public void ASevenLevelTournamentSparesThePlayerTheImpossibleOpponentForLonger()
    {
        Assert.Equal(AIPlayerType.Impossible, OpponentChoice.Pick(8, default, settings).Type);
        Assert.Equal(AIPlayerType.VeryHard, OpponentChoice.Pick(8, new(IsEligible: true, RunsSevenLevels: true, false), settings).Type);
    }

    [Fact]
    public void EveryRowLooksLikeAPlayerOfAboutTheOwnLevel()
    {
        using var game = new TestGame();
        var profile = UserProfile.Instance;
        Assert.Equal(Enumerable.Range(0, 14), profile.GetAIPlayerDetails.Select(row => row.AIPlayerId));
        Assert.Equal((148, 84), (profile.AIPlayerNameList.Distinct().Count(), profile.AIPlayerNameList.Count(name => name.StartsWith("Guest"))));

        foreach (var level in new[] { 2, 30, 100 })
        {
            var player = new UserProfileData { UserRank = level, MatchPlayed = 300, PieceModeWins = 200, CoinBalance = 2_000_000_000 };
            Assert.All(profile.GetAIPlayerDetails.Select(row => OpponentChoice.ProfileOf(row, player, lowestLevel: 2)), other =>
            {
                Assert.InRange(other.UserRank, Math.Max(2, level - 4), Math.Min(100, level + 9));
                Assert.InRange(other.PieceModeWins + other.TimeModeWins, 0, other.MatchPlayed);
                Assert.True(other.CoinBalance > 0);
            });
        }
    }

    [Fact]
    public void PicturesComeInTheirOrderWhichMovesOnOnlyWithAMatch()
    {
        using var game = new TestGame();
        DataManagerScript.Instance.multiPlayerImages.RemoveRange(4, 6);
        var profile = UserProfile.Instance;
        List<string> chosen = [];
        foreach (var isPlayed in new[] { true, true, true, false, true })
        {
            profile.SetGamePuzzleImage();
            chosen.Add(profile.PuzzleImageName[^1..]);
            if (isPlayed)
            {
                profile.CountMatchPicture();
            }
        }

        Assert.Equal(["1", "2", "3", "4", "1"], chosen);
    }

    [Fact]
    public void AfterTheMatchThatBeginsMeanwhileThePackIsPlayedFromItsFirstPicture()
    {
        using var game = new TestGame();
        DataManagerScript.Instance.numberOfImagesNeedToDownload = 2;
        DataBaseManager.Instance.DownLoadMultiplayerPuzzleImage();
        UserProfile.Instance.SetGamePuzzleImage();
        game.Host.RunUntil(() => DataBaseManager.HasMatchPack);
        UserProfile.Instance.CountMatchPicture();

        game.Restart();
        DataManagerScript.Instance.GetMultiplayerImagesFromStorePath();
        UserProfile.Instance.SetGamePuzzleImage();
        Assert.Equal("1.jpg", UserProfile.Instance.PuzzleImageName);
    }

    [Theory]
    [InlineData("0:30", "12.jpg")]
    [InlineData("0:11", "MultiPlayer_3")]
    [InlineData("1:30", "MultiPlayer_3")]
    [InlineData("", "MultiPlayer_3")]
    public void ADownloadedPictureIsPlayedOnlyWhenTheOtherHasIt(string theirPack, string expected)
    {
        using var game = new TestGame();
        Assert.Equal(expected, MatchPictures.CommonTo([new Dictionary<string, object> { [MatchPictures.PackProperty] = theirPack }], "12.jpg"));
    }
}
