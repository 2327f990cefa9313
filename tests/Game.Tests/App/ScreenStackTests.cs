namespace Pexlor.Tests;

public sealed class ScreenStackTests : IDisposable
{
    private readonly TestGame game = new();

    // A plain home, so that these tests are about the stack alone.
    public ScreenStackTests() => Open("EpisodeScreen:page");

    private static StackManager Stack => StackManager.Instance;

    public void Dispose() => game.Dispose();

    [Fact]
    public void ATourOfScreensLeavesTheRightOnesVisibleAndUsable()
    {
        // After each step, bottom first: U usable, V only visible, h hidden. "-" is Escape.
        (string Step, string Expected)[] tour =
        [
            ("Plain", "UU"), ("Second", "UhU"), ("-", "UU"), ("-", "U"),
            ("Name:popup hidesHome", "hU"), ("Plain", "hhU"), ("Stars:popup hidesHome", "hhhU"), ("-", "hhU"), ("-", "hU"), ("-", "U"),
            ("Plain", "UU"), ("Coins:popup hidesHome", "hhU"), ("-", "UU"),
            ("Hint:overlay", "UVU"), ("Second", "UhhU"), ("-", "UVU"), ("-", "UU"), ("-", "U"),
            ("Spare:popup sparesBeneath", "UU"), ("Options:page", "hhU"), ("-", "UU"), ("-", "U"),
            ("Shelf:tab", "UU"), ("Setup:popup hidesHome", "hhU"), ("-", "UU"), ("Plain", "UhU"), ("-", "UU"), ("-", "U"),
            ("Options:page", "hU"), ("Plain", "hhU"), ("Hint:overlay", "hhVU"), ("-", "hhU"), ("-", "hU"), ("-", "U"),
            ("GamePlay:board", "hU"), ("-", "hU"), ("Hint:overlay", "hVU"), ("-", "hU"), ("Spare:popup sparesBeneath", "hVU"), ("-", "hU"), ("Result:page", "hhU"),
            ("Plain", "hhhU"), ("Hint:overlay", "hhhVU"), ("-", "hhhU"), ("-", "hhU"), ("-", "hU"),
        ];
        foreach (var (step, expected) in tour)
        {
            if (step == "-")
            {
                game.Host.Press(Key.Escape);
            }
            else
            {
                Open(step);
            }

            game.Host.Run(0.4);
            Assert.Equal((step, expected), (step, string.Concat(Stack.GameWindowStack.Reverse().Select(StateOf))));
        }

        Assert.DoesNotContain(Scene.All(), node => node.Get<Still>() is not null);
    }

    [Fact]
    public void PopupsTakeTurnsAndTheLowerOneIsNotSeenAgainWhenBothClose()
    {
        var lower = Open("Plain");
        game.Host.Run(0.4);
        var upper = Open("Second:popup sparesBeneath");
        game.Host.Run(0.4);
        Assert.Empty(Scene.FindAll("Plain(Still)"));
        Assert.True(Stack.Scenery.Dim.SiblingIndex < lower.SiblingIndex);

        Stack.Close(upper);
        Stack.Close(lower);
        game.Host.Step();
        Assert.Empty(Scene.FindAll("Plain(Still)"));
    }

    [Fact]
    public void ClosingTheScreenBeneathAnOverlayUncoversTheNextOne()
    {
        Open("Options:page");
        var beneath = Open("Details:page");
        Open("Hint:overlay");
        Stack.Close(beneath);
        game.Host.Run(0.4);
        Assert.Equal("hVU", string.Concat(Stack.GameWindowStack.Reverse().Select(StateOf)));
    }

    [Fact]
    public void ThePageUnderAPopupOutlastsAResize()
    {
        Open("Options:page");
        Open("Plain");
        game.Host.Run(0.4);
        foreach (var (width, height) in new[] { (1000, 1400), (1400, 1000) })
        {
            game.Host.Resize(width, height);
            game.Host.Step();
            Assert.True(Scene.FindAll("Options(Still)").Single().Get<Still>()!.HasPicture);
        }
    }

    [Fact]
    public void APopupKeepsThePointerFromTheHomeUntilTheMomentItCloses()
    {
        var clicks = 0;
        var button = Stack.PeekScreen()!.GetBelow<Button>()!;
        button.OnClick += () => clicks++;
        var place = button.Node.PixelBounds.Center;

        var popup = Open("Plain");
        popup.Child("btn")!.DestroyNow();
        game.Host.Click(place);
        Assert.Equal(0, clicks);

        Stack.OnBackButtonPressed();
        game.Host.Click(place);
        Assert.Equal(1, clicks);
        Assert.True(popup.IsDestroyed);
    }

    [Theory]
    [InlineData(Key.Escape, Modifiers.Control)]
    [InlineData(Key.Escape, Modifiers.Control | Modifiers.Shift)]
    [InlineData(Key.Escape, Modifiers.Alt)]
    [InlineData(Key.Escape, Modifiers.System)]
    [InlineData(Key.Enter, Modifiers.Alt)]
    [InlineData(Key.Enter, Modifiers.System)]
    public void CombinationsOfTheDesktopDoNothingInTheGame(Key key, Modifiers held)
    {
        Stack.SpawnUIScreen(QuitConfirmGame.ScreenName);
        game.Host.Press(key, held);
        Assert.Equal(QuitConfirmGame.ScreenName, Stack.PeekScreenName());
        game.Host.Press(key);
        Assert.Equal("EpisodeScreen", Stack.PeekScreenName());
    }

    [Fact]
    public void AScreenMayRefuseToCloseAndEscapeObeysTheGate()
    {
        var veto = Open("Plain").Add(new Veto());
        game.Host.Press(Key.Escape);
        Assert.Equal("Plain", Stack.PeekScreenName());

        veto.Allows = true;
        InputController.Instance.DisableInputForDelay(5);
        InputController.Instance.DisableInputForDelay(0.3f);
        game.Host.Press(Key.Escape);
        game.Host.Run(0.4);
        Assert.Equal("Plain", Stack.PeekScreenName());

        game.Host.Press(Key.Escape);
        Assert.Equal("EpisodeScreen", Stack.PeekScreenName());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OfTwoOverlappingCoversTheLastToGoGivesTheInputBack(bool puzzleIsReadyFirst)
    {
        var loading = Scene.Find<LoadingScreenEpisode>()!;
        Action[] ends = [loading.Hide, () => DataBaseManager.Instance.DisableCommonSync()];
        loading.Show();
        DataBaseManager.Instance.EnableCommonSync();

        ends[puzzleIsReadyFirst ? 0 : 1]();
        Assert.False(InputController.canInput);

        ends[puzzleIsReadyFirst ? 1 : 0]();
        Assert.True(InputController.canInput);
    }

    [Fact]
    public void ADoubleClickCountsOnceUnlessTheButtonRepeats()
    {
        var clicks = 0;
        var button = Stack.PeekScreen()!.GetBelow<Button>()!;
        button.OnClick += () => clicks++;
        game.Host.Click(button.Node);
        game.Host.Click(button.Node);
        Assert.Equal(1, clicks);

        button.Node.Add(new TapStyle { RepeatBlock = 0 });
        game.Host.Click(button.Node);
        Assert.Equal(2, clicks);
    }

    [Fact]
    public void AClickThatFollowsAtOncePressesNothingOnTheScreenThatTheFirstHasOpened()
    {
        var button = Stack.PeekScreen()!.GetBelow<Button>()!;
        button.OnClick += () => Stack.SpawnUIScreen(nameof(SettingsScreen));
        game.Host.Click(button.Node);
        game.Host.Run(0.2);
        game.Host.Click("Language");
        Assert.Equal(nameof(SettingsScreen), Stack.PeekScreenName());

        game.Host.Run(0.2);
        game.Host.Click("Language");
        Assert.Equal("SelectLanguage", Stack.PeekScreenName());
    }

    [Fact]
    public void ASwitchWithItsOwnSoundStillFollowsEveryClick()
    {
        Stack.SpawnUIScreen(nameof(SettingsScreen));
        game.Host.Run(1);
        var music = Scene.Find<MusicButton>()!.Node.Get<Toggle>()!;
        var wasOn = music.IsOn;
        game.Host.Click(music.Node);
        Assert.NotEqual(wasOn, music.IsOn);
        game.Host.Click(music.Node);
        Assert.Equal(wasOn, music.IsOn);
    }

    [Fact]
    public void EscapeOnTheHomeAsksToQuitOnceTheFirstLaunchIsOver()
    {
        game.Host.Press(Key.Escape);
        Assert.Equal("EpisodeScreen", Stack.PeekScreenName());

        Onboarding.SolveTutorial();
        game.Host.Press(Key.Escape);
        game.Host.Click("btn_keepPlaying");
        Assert.False(Runtime.IsQuitting);

        game.GoBack();
        game.Host.Press(Key.Enter);
        Assert.Equal((false, "EpisodeScreen"), (Runtime.IsQuitting, Stack.PeekScreenName()));

        game.GoBack();
        game.Host.Click("btn_quit");
        Assert.True(Runtime.IsQuitting);
    }

    [Theory]
    [InlineData("btn_yes", "yes")]
    [InlineData("btn_no", "no")]
    [InlineData(Key.Escape, "no")]
    [InlineData(Key.Enter, "yes")]
    [InlineData(Key.Enter, "no", true)]
    public void AQuestionIsAnsweredOnceAfterItHasClosed(object answer, string expected, bool isLoss = false)
    {
        var answers = new List<(string, string)>();
        var wording = new Question.Wording("txt_quitTitle", "txt_quitQuestion") { IsLoss = isLoss };
        Question.Ask(wording, () => answers.Add(("yes", Stack.PeekScreenName())), () => answers.Add(("no", Stack.PeekScreenName())));
        if (answer is Key key)
        {
            game.Host.Press(key);
        }
        else
        {
            game.Host.Click((string)answer);
        }

        Assert.Equal([(expected, "EpisodeScreen")], answers);
    }

    [Fact]
    public void AScreenWithoutATemplateOpensNothingAndHidesItsButton()
    {
        Assert.Null(Stack.SpawnUIScreen("NotBuilt"));
        Assert.Equal("EpisodeScreen", Stack.PeekScreenName());

        Assert.False(Opener("NotBuilt").ActiveSelf);
        game.Host.Click(Opener(QuitConfirmGame.ScreenName));
        Assert.Equal(QuitConfirmGame.ScreenName, Stack.PeekScreenName());

        static Node Opener(string screen) =>
            Template.FromText($"""<Node width="90" height="90"><Button /><OpensScreen screen="{screen}" /></Node>""", Stack.PeekScreen());
    }

    [Fact]
    public void AScreenDestroyedWhileOpenLeavesTheStackSound()
    {
        var lower = Open("Lower:popup hidesHome");
        Open("Plain");
        lower.DestroyNow();
        game.Host.Run(0.4);
        Assert.Equal("UU", string.Concat(Stack.GameWindowStack.Select(StateOf)));
    }

    [Fact]
    public void ScreensStayCentredThroughEveryWindowShapeEvenWhileTheyMove()
    {
        Open("Options:page");
        Open("Plain");
        for (var width = 640; width <= 2600; width += 49)
        {
            game.Host.Resize(width, 600 + width * 7 % 900);
            var top = Stack.UICanvas.PixelBounds;
            Assert.Equal(Screen.Width / 2f, top.Center.X, 0.5f);
            Assert.True(top.Width <= Screen.Width + 0.5f && top.Height <= Screen.Height + 0.5f);
            Assert.Equal(Screen.Width, Stack.Scenery.Dim.PixelBounds.Width, 0.5f);
        }

        Assert.All(Stack.GameWindowStack, screen => Assert.Equal(Stack.UICanvas.PixelBounds, screen.PixelBounds));
    }

    [Fact]
    public void TheBoardLingersBehindTheResultAndThenFades()
    {
        var board = Open("GamePlay:board");
        game.Host.Run(0.4);
        Stack.SpawnUIScreen(welldoneScreen.ScreenName);
        game.Host.Run(2);
        Assert.Equal((1, false), (board.Group().Alpha, Stack.TakesInput(board)));
        game.Host.Run(0.9);
        Assert.Equal(0, board.Group().Alpha);
    }

    [Fact]
    public void AFaultyListenerDoesNotLeaveAClosedScreenStanding()
    {
        var popup = Open("Plain");
        StackManager.OnScreenStatusUpdatedEvent += Fail;
        try
        {
            Assert.Throws<AggregateException>(() => game.Host.Press(Key.Escape));
        }
        finally
        {
            StackManager.OnScreenStatusUpdatedEvent -= Fail;
        }

        Assert.True(popup.IsDestroyed);

        static void Fail(bool isSpawned, string name) => throw new InvalidOperationException();
    }

    /// <param name="description">The name; then, if it is more than a plain popup, its kind and what else its style says.</param>
    private static Node Open(string description)
    {
        var parts = description.Split(':', ' ');
        var style = parts is [_, var kind, .. var words] ? $"""<ScreenStyle kind="{kind}" {string.Concat(words.Select(word => $"{word}='true' "))}/>""" : "";
        var screen = Template.FromText(
            $"""<Node name="{parts[0]}">{style}<Node name="btn" width="40" height="40"><Image color="red" /><Button /></Node></Node>""", Stack.UICanvas);
        Stack.PushScreen(screen);
        return screen;
    }

    private static char StateOf(Node screen) => (screen.Group().Alpha, screen.Group().TakesPointer) switch
    {
        (1, true) => 'U',
        (1, false) => 'V',
        (0, false) => 'h',
        _ => '?',
    };

    private sealed class Veto : Component, IBackHandler
    {
        public bool Allows { get; set; }

        public bool OnBackButton() => Allows;
    }
}
