using Xunit.Abstractions;
using static Pexlor.Tests.TestGame;

namespace Pexlor.Tests;

/// <summary>The home with all that it can carry; a button that is added later is found here by itself.</summary>
public sealed class WholeHomeTests(ITestOutputHelper output)
{
    private const int MostStepsBack = 12;

    private static List<Node> Buttons => [.. EpisodeScreen.Instance!.Node.AllBelow<Button>().Where(button => button is { IsLive: true, Interactable: true, Selected: false }).Select(button => button.Node)];

    [Theory]
    [InlineData("home-veteran", true)]
    [InlineData("home-veteran", false)]
    [InlineData("home-full", true)]
    [InlineData("home-full", false)]
    public void EveryButtonLeadsSomewhereAndEscapeLeadsBack(string scene, bool isOnline)
    {
        using var game = TestGame.Showing(scene);
        Platform.Current.Online = isOnline;
        game.Host.Run(1);

        foreach (var button in Buttons)
        {
            button.GetAbove<ScrollView>()?.Reveal(button);
            game.Host.Run(0.5);
            game.Tap(button);
            output.WriteLine($"{button.Parent!.Name}/{button.Name}: {Top}");
            Assert.True(Top != EpisodeScreen.ScreenName, $"{button.Name} led nowhere.");
            for (var step = 0; step < MostStepsBack && Top != EpisodeScreen.ScreenName; step++)
            {
                game.GoBack();
            }

            Assert.Equal(EpisodeScreen.ScreenName, Top);
        }
    }

    [Fact]
    public void WithoutFriendsTheirButtonEndsOnTheHomeWithItsTabMarked()
    {
        using var game = TestGame.Showing("home");
        game.Tap("btn-profile");
        EpisodeScreen.Instance!.OnFriendsButton();
        Assert.Equal((EpisodeScreen.ScreenName, "btn-home"), (Top, EpisodeScreen.Instance.OpenTab.Node.Name));
    }

    [Fact]
    public void TheWaysToPlayHaveTitlesOfOneSizeInEveryLanguageAndWindow()
    {
        using var game = TestGame.Showing("home-full");
        foreach (var language in LocaleManager.Instance!.locales)
        {
            foreach (var (width, height) in new[] { (640, 1136), (1440, 900) })
            {
                LocaleManager.Instance.ChangeLocale(language.languageName);
                game.Host.Resize(width, height);
                game.Host.Run(0.2);
                var titles = Scene.Find("Modes")!.AllBelow<Text>().Where(text => text.Node.Name == "Title").ToList();
                Assert.Equal(4, titles.Count);
                Assert.True(titles.Max(title => title.Lines.FontSize) - titles.Min(title => title.Lines.FontSize) < 0.5f, $"{language.languageName} at {width}");
            }
        }
    }

    [Theory]
    [InlineData("catalogue")]
    [InlineData("my-puzzles")]
    [InlineData("shop")]
    public void OnANarrowWindowTheTabsTitlesKeepTheirSizeAndTheShelvesMatch(string scene)
    {
        using var game = TestGame.Showing(scene);
        game.Host.Resize(640, 1136);
        foreach (var language in LocaleManager.Instance!.locales)
        {
            LocaleManager.Instance.ChangeLocale(language.languageName);
            game.Host.Run(0.2);
            var screen = StackManager.Instance.PeekScreen()!;
            var title = screen.Find("MainContent/Header/Title/Label")!.Get<Text>()!;
            Assert.True(title.Lines.FontSize == Theme.TextStyle("titleOnSky").Size, $"{language.languageName}: {title.Value}");

            var shelves = screen.AllBelow<Text>().Where(text => text.Node is { Name: "Title", Parent.Name: "Words" }).Select(text => text.Lines.FontSize).ToList();
            Assert.True(shelves.Count == 0 || shelves.Max() - shelves.Min() < 0.5f, language.languageName);
        }
    }

    [Theory]
    [InlineData(640, 1136, true)]
    [InlineData(640, 1136, false)]
    [InlineData(800, 1136, true)]
    [InlineData(1440, 900, false)]
    public void NoButtonLiesOnAnotherEvenWithALargeFortune(int width, int height, bool isSignedIn)
    {
        using var game = TestGame.Showing("home-full");
        if (!isSignedIn)
        {
            FacebookManager.Instance.Logout();
        }

        UserProfile.ResetCoins(987_654);
        UserProfile.ResetTickets(1234);
        game.Host.Resize(width, height);
        game.Host.Run(3);

        // Only the picture is meant to lie under others.
        List<Node> things = [.. Buttons.Where(button => button.Name != "Card" && Mask.Shows(button)), .. EpisodeScreen.Instance!.Node.AllBelow<Component>().Select(part => part.Node).Distinct().Where(node => node is { IsActive: true, Name: "Coins" or "Wide" or "Tag" })];
        var overlaps =
            from one in things
            from other in things
            where !one.IsWithin(other) && !other.IsWithin(one) && one.PixelBounds.Grown(-1).Overlaps(other.PixelBounds)
            select $"{one.Parent!.Name}/{one.Name} on {other.Name}";
        Assert.Empty(overlaps);
    }
}
