namespace Pexlor.Tests;

public sealed class ConsentTests
{
    private static GDPR_Data Record => GDPRController.UserGDPR_Data;

    [Fact]
    public void NothingStartsBeforeConsentAndAChoiceMadeOnTheWayOutlastsIt()
    {
        using var game = new TestGame(new GameOptions(), hasConsented: false);
        game.Host.Run(4);
        game.GoBack();
        Assert.Equal((NewGdprPopup.ScreenName, ""), (TestGame.Top, DataBaseManager.Instance.UniqueId));
        Assert.False(Directory.Exists(Path.Combine(Folders.Persistent, DataBaseManager.Folder)));

        game.Tap("btnPrivacyPolicy");
        Assert.NotNull(Scene.All().FirstOrDefault(node => node.Get<Text>()?.Id == "txt_keptHere"));
        game.GoBack();
        game.Tap("btnPersonalizeAds", "Personalizeoff", "Popup/Card/btn_back");
        Assert.True(Scene.Find("PersonalizeOn")!.Get<Toggle>()!.IsOn);
        game.Tap("Personalizeoff", "btn_agree");
        Assert.Equal(NewGdprPopup.ScreenName, TestGame.Top);

        game.Host.Click("btn_accept");
        game.Host.Step();
        Assert.Null(StackManager.Instance.Find(NewGdprPopup.ScreenName));
        game.Host.Run(3);
        Assert.True(GamePlay.Instance!.Puzzle.IsTutorial);
        Assert.Equal((false, true), (TestCloud.ProfileRow(game).Flag("ads_personalized_status"), TestCloud.ProfileRow(game).Flag("ads_personalized_modified")));

        game.CrashAndRestart();
        game.Host.Run(1);
        Assert.Equal((GamePlay.ScreenName, false), (TestGame.Top, Record.ads_personalized_status));
    }

    [Fact]
    public void TheOfferStaysUntilItIsAnsweredAndGoingBackIsNoAnswer()
    {
        using var game = TestGame.Showing("adverts-offer");
        game.Tap("btn_thanks", "btn_back");
        game.GoBack();
        Assert.Equal(PersonalizeOfferAccept.ScreenName, TestGame.Top);

        game.Tap("btn_thanks", "btn_agree");
        Assert.Equal((EpisodeScreen.ScreenName, false), (TestGame.Top, GDPRController.UserGDPR_Data.ads_personalized_status));
    }

    [Fact]
    public void TheLaterChoiceHoldsAndNoFullSaveOrMergeBringsAnOldOneBack()
    {
        using var game = TestGame.Showing("settings");
        TestCloud.Connect(game);
        TestCloud.Fail();
        Scene.Find("AdsPersonalize")!.Get<Button>()!.Press();
        game.Host.Run(0.6);
        game.Tap("btn_off", "btn_agree");
        Assert.Equal(("SettingsScreen", "txt_advertsOff"), (TestGame.Top, Scene.Find("AdsPersonalize/Detail")!.Get<Text>()!.Id));

        game.Restart();
        UserProfile.Instance.SetNickname("Ann");
        TestCloud.Connect(game);
        Assert.Equal((false, false), (Record.ads_personalized_status, TestCloud.ProfileRow(game).Flag("ads_personalized_status")));

        var elsewhere = new Row { ["ads_personalized_status"] = 1, ["ads_personalized_timeStamp"] = GDPR_Data.Stamp(Clock.UtcNow.AddMinutes(1)) };
        TestCloud.Ask(game, backEnd => backEnd.Update(new(Tables.UserProfile, new("UniqueId", DataBaseManager.Instance.UniqueId)) { Set = elsewhere }));
        TestCloud.Connect(game);
        Assert.True(Record.ads_personalized_status);
    }

    [Theory]
    [InlineData("de-DE", true, false)]
    [InlineData("en-GB", true, false)]
    [InlineData("de-CH", false, false)]
    [InlineData("en", false, true)]
    public void TheRegionsCurrencyDecidesTheRules(string language, bool isEuropean, bool isAmerican)
    {
        using var game = new TestGame(prepare: () => ((HeadlessPlatform)Platform.Current).SystemLanguages = [language]);
        Assert.Equal((isEuropean, isAmerican), (Record.GDPR_user, Record.RDP_User));
    }

    [Theory]
    [InlineData("us-west-2:0a1b2c3d-1111-2222-3333-4d5e6f708192", 5)]
    [InlineData("ap-southeast-1:0a1b2c3d-1111-2222-3333-4d5e6f708192", 4)]
    public void TheShownIdHidesTheRealOneAndLeadsBackToIt(string id, int lastGroup)
    {
        var shown = DisplayId.From(id, DisplayId.DrawExtra());
        Assert.DoesNotContain("1111", shown);
        Assert.Equal((id, lastGroup), (DisplayId.GetDecryptedUniqueId(shown), shown.Split('-')[^1].Length));
    }

    [Fact]
    public void ANetworkThatFailsToStartIsAskedAgainAndAFormThatFailsCostsNoVideo()
    {
        using var game = new TestGame(new GameOptions());
        var adverts = GoogleAdMobController.Instance;
        (adverts.Network.FailsToStart, adverts.Network.Consent, adverts.Network.FormError) = (true, ConsentStatus.Required, "The form is not available.");
        game.Host.Run(2);
        Assert.False(adverts.IsInitialized);

        adverts.Network.FailsToStart = false;
        adverts.InitAdmob();
        game.Host.Run(4);
        Assert.Equal((true, false), (RewardedAdListener.Instance.IsRewardedAdAvailable(), adverts.isEUUser));

        adverts.OpenPrivacyOptions();
        Assert.Equal(adverts.Network.FormError, Scene.Find("PrivacyOptionsFormError/MainContent/Card/Message")!.Get<Text>()!.Value);
    }

    [Fact]
    public void ALinkToAnEventIsNotTakenForAPicture()
    {
        using var game = new TestGame(new GameOptions { Scene = GameStart.EmptyScene, Link = "pexlor://open?event=PieceEvent" });
        Assert.Equal(("PieceEvent", ""), (GDPRController.Instance.myEventName, FirebaseController.Instance!.DynamicLinkFinalData));
    }
}
