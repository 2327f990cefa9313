namespace Pexlor.Tests;

public sealed class SettingsTests : IDisposable
{
    private readonly TestGame game = TestGame.Showing("settings");

    private static Node Top => StackManager.Instance.PeekScreen()!;

    public void Dispose() => game.Dispose();

    [Fact]
    public void QuestionsAndMoreGamesShowOnlyWithAnAddressAndOpenIt()
    {
        game.GoBack();
        FirebaseController.remoteConfig.faq_url = "https://example.com/faq";
        StackManager.Instance.SpawnUIScreen("SettingsScreen");
        game.Host.Run(1);
        game.Host.Wheel(Scene.Find("Language")!.PixelBounds.Center, -20);
        game.Host.Run(1);
        Click("FAQ");
        Assert.Equal(["https://example.com/faq"], game.Desktop.OpenedUrls);
        Assert.DoesNotContain(Top.Tree(), node => node is { Name: "MoreApps", ActiveSelf: true });
    }

    [Theory]
    [InlineData("Русский", "Русский")]
    [InlineData("a\U0010FFFD", "Chinese Simplified")]
    public void ALanguageThatThisComputerCannotShowGoesByItsEnglishName(string title, string shown) =>
        Assert.Equal(shown, new Locale("ChineseSimplified", title, "").ReadableTitle);

    [Fact]
    public void TheSwitchesActAtOnceAndAreShownAgainAfterARestart()
    {
        var music = UIAudioController.Instance.BGAudioSource;
        Click("Music", "Switch");
        Assert.False(music.IsPlaying);
        Click("Music", "Switch");
        Assert.Equal((true, "morning"), (music.IsPlaying, music.clip?.Name));
        Click("Music", "Switch");
        Click("Sounds", "Switch");
        Sound.ForgetPlayed();
        Click("txt-location-left");
        Assert.Empty(Sound.Played);
        Assert.Equal(1, DataManagerScript.Instance.userSide);

        game.Restart();
        StackManager.Instance.SpawnUIScreen("SettingsScreen");
        Assert.False(Find("Music", "Switch").Get<Toggle>()!.IsOn);
        Assert.False(Find("Sounds", "Switch").Get<Toggle>()!.IsOn);
        Assert.True(Find("txt-location-left").Get<Toggle>()!.IsOn);
    }

    [Theory]
    [InlineData("match-result", "Du")]
    [InlineData("four-result", null)]
    public void TheResultOfAMatchFollowsTheCrownAndTheLanguage(string scene, string? you)
    {
        using var game = TestGame.Showing(scene);
        var result = Top;
        var crowns = Crowns();
        game.Tap("btn_settings", "Crown/Switch");
        Assert.Equal(crowns - 1, Crowns());
        game.Tap("Crown/Switch");
        Assert.Equal(crowns, Crowns());

        LocaleManager.Instance!.ChangeLocale("German");
        game.Host.Run(0.1);
        Assert.Equal(you is not null, result.AllBelow<Text>().Any(text => text.Value == you));

        int Crowns() => result.Tree().Count(node => node is { Name: "Crown", ActiveSelf: true, Parent.Name: "Portrait" });
    }

    [Fact]
    public void APickedLanguageStaysInItsRowAndHeadsTheListNextTime()
    {
        Click("Language");
        var rows = LanguageRows();
        Click("French");
        Click("German");
        Assert.Equal(26, rows.Count);
        Assert.Equal(rows, LanguageRows());
        Assert.Equal("German", Assert.Single(rows, row => row.GetBelow<Toggle>()!.IsOn).Name);

        game.Host.Press(Key.Escape);
        game.Host.Run(0.6);
        Assert.Equal("Sprache", Find("Language", "Label").Get<Text>()!.Value);
        Assert.Equal("Deutsch", Find("Language", "Detail").Get<Text>()!.Value);

        Click("Language");
        Assert.Equal(["German", "English"], LanguageRows().Take(2).Select(row => row.Name));
    }

    [Fact]
    public void SharingCopiesTwoMessagesInTurn()
    {
        List<string> copied = [];
        for (var i = 0; i < 3; i++)
        {
            Click("Share");
            copied.Add(game.Desktop.ClipboardText);
        }

        Assert.All(copied, message => Assert.Contains("Pexlor Puzzle", message));
        Assert.NotEqual(copied[0], copied[1]);
        Assert.Equal(copied[0], copied[2]);
    }

    [Fact]
    public void TheGroundUnderTheLanguagePopupChangesItsLanguageToo()
    {
        Click("Language");
        var ground = Scene.Find("SettingsScreen(Still)")!;
        Click("German");

        Assert.True(ground.IsDestroyed);
        Assert.True(Scene.Find("SettingsScreen(Still)")!.SiblingIndex < StackManager.Instance.Scenery.Dim.SiblingIndex);
    }

    [Fact]
    public void ASwitchThatIsOnDoesNotSlideThereAsTheScreenOpens()
    {
        game.Host.Press(Key.Escape);
        StackManager.Instance.SpawnUIScreen("SettingsScreen");
        var music = Find("Music", "Switch").Get<Toggle>()!;
        Assert.Equal(music.KnobTravel, music.Knob!.AnchoredPosition.X);
    }

    [Fact]
    public void ATextBoundWithAValueKeepsItInAnotherLanguage()
    {
        var text = Template.FromText("<Node><Text /><Locale_FormattedText txtID='txt_versionNumber' key='###' value='7.7' /></Node>", Top).Get<Text>()!;
        var english = text.Value;
        Localisation.Use("de", _ => "Fassung ###");
        Assert.Equal(("Version 7.7", "Fassung 7.7"), (english, text.Value));
    }

    private static Node Find(params string[] names) => names.Aggregate(Top, (above, name) => above.Tree().First(node => node.Name == name));

    private static List<Node> LanguageRows() => [.. Find("German").Parent!.Children.Where(row => row.IsActive)];

    private void Click(params string[] names)
    {
        var control = Find(names);
        control.GetAbove<ScrollView>()?.Reveal(control, glide: false);
        game.Host.Step();
        game.Tap(control);
    }
}
