namespace Pexlor.Tests;

public sealed class ProfileScreenTests : IDisposable
{
    private readonly TestGame game = new();

    private HeadlessHost Host => game.Host;

    public void Dispose() => game.Dispose();

    [Fact]
    public void ABalanceEndsOnTheTruthWhenChangesAndFlightsOverlap()
    {
        var screen = Open("Samples/ProfileWidgets");
        var label = screen.GetBelow<GameCurrency>()!.txtCurrency!;

        UserProfile.AddCoins(2000, coinType: UserProfile.Purchased);
        Host.Run(0.3);
        Assert.Equal("100", label.Value);

        UserProfile.AddCoins(50);
        CoinFlight.Play(Currency.Coins, 50, screen, screen);
        Host.Run(0.5);
        UserProfile.DeductCoins(30);
        Host.Run(2);

        Assert.Equal("2,120", label.Value);
        Assert.Null(screen.GetBelow<CoinFlight>());
    }

    [Theory]
    [InlineData("DE", "12.470")]
    [InlineData("FR", "12\u00a0470")]
    [InlineData("JA", "12,470")]
    public void ABalanceThatShowsFollowsAChangeOfLanguage(string language, string shown)
    {
        UserProfile.AddCoins(12370);
        var label = Open("Samples/ProfileWidgets").GetBelow<GameCurrency>()!.txtCurrency!;
        LocaleManager.Instance!.ChangeLocaleNow(LocaleManager.Instance.GetLocaleFromCode(language));
        Assert.Equal((shown, "12,470"), (label.Value, $"{UserProfile.CoinBalance:N0}"));
    }

    [Fact]
    public void AFountainRisesThreeUnitsAtHalfTimeLandsExactlyAndIsGone()
    {
        var flight = new Node("Reward", StackManager.Instance.UICanvas).Add<Slerp_Fountain>();
        var node = flight.Node;
        var (highest, last) = (0f, Vector2.Zero);
        node.Add(new LastWords(() => last = node.WorldPosition));

        flight.startAnimation(new Vector2(-2, 0), new Vector2(2, 0), time: 0.9f);
        for (var frame = 0; frame < 60 && !node.IsDestroyed; frame++)
        {
            highest = Math.Max(highest, node.WorldPosition.Y);
            Host.Step();
        }

        Assert.True(node.IsDestroyed);
        Assert.Equal(3, highest, tolerance: 0.01);
        Assert.Equal(0, Vector2.Distance(new Vector2(2, 0), last), tolerance: 0.001);
    }

    [Fact]
    public void APriceThatCannotBePaidIsAnsweredByANotice()
    {
        var granted = false;

        Assert.False(UserProfile.TryPay(Currency.Tickets, 6, () => granted = true));
        Assert.Equal((false, 5, "txtNotEnoughTickets"), (granted, UserProfile.TicketBalance, Toast.ShownId));
    }

    [Theory]
    [InlineData(nameof(AddNickNamePopup), true)]
    [InlineData(nameof(EnterName), false)]
    public void ATypedNameIsSavedByEnterOrByTheButtonButBlanksAreNot(string popup, bool byEnter)
    {
        var names = Open(popup).Get<NamePopup>()!;
        Host.Type("  ");
        Assert.False(names.saveButton.Interactable);
        Host.Press(Key.Enter);
        Assert.Equal(popup, StackManager.Instance.PeekScreenName());

        Host.Type("Anna ");
        if (byEnter)
        {
            Host.Press(Key.Enter);
        }
        else
        {
            Host.Click("btn_save");
        }

        Assert.Null(StackManager.Instance.Find(popup));
        game.CrashAndRestart();
        Assert.Equal("Anna", Open(popup).Get<NamePopup>()!.inputField.Value);
    }

    [Fact]
    public void ANameCanBeTypedAtOnceAfterADoubleClickOnItsRowAndAfterTab()
    {
        Open(nameof(SettingsScreen));
        Host.Click("Name");
        Host.Click(Input.MousePosition);
        Host.Run(0.5);
        Host.Type("An");
        Host.Press(Key.Tab);
        Host.Type("na");

        Assert.Equal("Anna", Scene.Find<NamePopup>()!.inputField.Value);
    }

    [Fact]
    public void AnEditorThatInsistsOnANameCannotBeLeft()
    {
        var popup = StackManager.Instance.SpawnUIScreen<AddNickNamePopup>(nameof(AddNickNamePopup), it => it.CloseBtnShow = 0)!;
        Host.Run(0.5);
        Host.Press(Key.Escape);
        Host.Press(Key.Escape);

        Assert.True(popup.IsLive);
        Assert.False(popup.mainCloseBtn.IsActive);
    }

    [Fact]
    public void TheLevelPopupClosesOnAClickBesideItOnly()
    {
        Open(nameof(StarPopup));

        Host.Click(new Vector2(720, 450));
        Assert.NotNull(StackManager.Instance.Find(nameof(StarPopup)));
        Host.Click(new Vector2(40, 450));
        Assert.Null(StackManager.Instance.Find(nameof(StarPopup)));
    }

    [Fact]
    public void ThePlayerIsToldOfADamagedProfileOnce()
    {
        UserProfile.AddCoins(1);
        game.Restart(prepare: () => File.WriteAllText(Path.Combine(Folders.Persistent, UserProfile.userData_XML_Name), "?"));
        Open("Samples/ProfileWidgets");
        Assert.NotNull(StackManager.Instance.Find(nameof(ProfileRecoveryPopup)));

        game.Restart();
        Open("Samples/ProfileWidgets");
        Assert.Null(StackManager.Instance.Find(nameof(ProfileRecoveryPopup)));
    }

    private Node Open(string name)
    {
        var screen = StackManager.Instance.SpawnUIScreen(name)!;
        Host.Run(0.5);
        return screen;
    }

    private sealed class LastWords(Action say) : Component
    {
        protected override void Disable() => say();
    }
}
