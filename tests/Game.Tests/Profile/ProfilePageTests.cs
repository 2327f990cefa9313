namespace Pexlor.Tests;

public sealed class ProfilePageTests
{
    [Theory]
    [InlineData("Anna Berg", "", "Anna")]
    [InlineData("Abcdefghijklmnopqrstuvwxy", "", "Abcdefghijklmnopqrst...")]
    [InlineData("Abcdefghijklmnopqrs🦊🦉🐱", "", "Abcdefghijklmnopqrs🦊...")]
    [InlineData("Anna Berg", "Owl eyes", "Owl eyes")]
    public void TheNameIsTheNicknameOrAFirstWord(string name, string nickname, string shown) =>
        Assert.Equal(shown, new ProfileFigures(new UserProfileData { UserName = name, UserNickName = nickname }).Name);

    [Theory]
    [InlineData(0, 2, 0)]
    [InlineData(7, -1, 0)]
    [InlineData(3, 2, 2)]
    public void AStreakNeedsAMatchAndCountsNoLosses(int played, int streak, int shown) =>
        Assert.Equal(shown, new ProfileFigures(new UserProfileData { MatchPlayed = played, WinStrike = streak }).WinStreak);

    [Theory]
    [InlineData(200, 199, "99.5%", "99,5\u00a0%")]
    [InlineData(7, 3, "42.85%", "42,85\u00a0%")]
    [InlineData(0, 0, "0%", "0\u00a0%")]
    [InlineData(2, 2, "100%", "100\u00a0%")]
    public void OnlyWhoWonThemAllReadsAHundredPerCent(int played, int won, string english, string german)
    {
        using var game = TestGame.Showing("profile");
        var data = UserProfile.Instance.userData;
        (data.MatchPlayed, data.PieceModeWins, data.TimeModeWins) = (played, won, 0);
        Scene.Find<UserProfilePopup>()!.DataUpdateInPlace();
        OpponentProfileFourPopup.Open(PublicProfile.Of(data));
        Assert.Equal((english, english), (Own(), Others()));

        LocaleManager.Instance!.ChangeLocale("German");
        game.Host.RunUntil(() => Localisation.LanguageTag == "de");
        Assert.Equal((german, german), (Own(), PublicProfile.Of(data).WinPercentage));

        static string Own() => Scene.Find("winPercentageStatus/Value")!.Get<Text>()!.Value;
        static string Others() => Scene.Find("Figures/Share/Detail")!.Get<Text>()!.Value;
    }

    [Fact]
    public void ThePageFollowsANewNameAndPortraitAndStopsPulsingOnceAllIsCollected()
    {
        using var game = TestGame.Showing("profile");
        game.Tap("btn_edit");
        Scene.Find<AddNickNamePopup>()!.inputField.Value = "Bo";
        game.Tap(Scene.Find<AddNickNamePopup>()!.Node.AllBelow<OpensScreen>().Single().Node);
        game.Tap("AvtContent-2/btn-use");
        game.GoBack();
        Scene.Find<AddNickNamePopup>()!.OnSaveButton();
        Assert.Equal(("Bo", "owl"), (Scene.Find("NameLine/Name")!.Get<Text>()!.Value, Scene.Find("userPhoto/Portrait/Art")!.Get<Image>()!.Art));

        var awards = Scene.Find("btn_awards")!;
        Assert.True(Tween.IsRunning(awards));
        UserProfile.Instance.UpdateAchievementsData(AchievementId.ProfileOpened);
        Assert.False(Tween.IsRunning(awards));
    }

    [Theory]
    [InlineData("de", true, false)]
    [InlineData("KE", false, true)]
    [InlineData("GAME", false, false)]
    [InlineData("..", false, false)]
    [InlineData(null, false, false)]
    public void ACountryShowsItsFlagOrItsCode(string? code, bool flag, bool tag)
    {
        using var game = new TestGame();
        var shown = Template.Spawn<CountryFlag>("Widgets/Flag", StackManager.Instance.UICanvas, "Flag", it => it.Code = code).Node;
        Assert.Equal((flag, tag), (shown.Child("Cloth")!.ActiveSelf, shown.Child("Tag")!.ActiveSelf));
    }
}
