namespace Pexlor.Tests;

public sealed class MessageFormTests
{
    private static string[] Marks => [.. Scene.FindAll("Failed").Select(mark => mark.Parent!.Name)];

    [Theory]
    [InlineData("a@bc.de", true)]
    [InlineData("first.last-name@mail.example.org", true)]
    [InlineData("ab@10.0.0.255", true)]
    [InlineData("ab@10.0.0.256", false)]
    [InlineData("ann+games@b.de", true)]
    [InlineData("o'neil_7@x-1.example.museum", true)]
    [InlineData("1@xn--bcher-kva.xn--p1ai", true)]
    [InlineData("jürgen@bücher.рф", true)]
    [InlineData("ab@cd.e", false)]
    [InlineData("ab@cd", false)]
    [InlineData("ab@cd..ef", false)]
    [InlineData("ab@-cd.ef", false)]
    [InlineData("ab@cd-.ef", false)]
    [InlineData(".ab@cd.ef", false)]
    [InlineData("ab.@cd.ef", false)]
    [InlineData("a b@cd.ef", false)]
    [InlineData("ab@cd@ef.gh", false)]
    [InlineData("a@bc.de\n", false)]
    public void AnAddressIsCheckedWhole(string text, bool isAddress) => Assert.Equal(isAddress, EmailAddress.IsEmail(text));

    [Fact]
    public void SupportIsFilledInByKeyboardAndKeepsItsTextUntilItStands()
    {
        using var game = TestGame.Showing("support");
        var host = game.Host;
        host.Type("ann@");
        host.Press(Key.Enter);
        Assert.Equal(["Email", "Subject", "Message"], Marks);

        game.Desktop.ClipboardText = " ann@example.org ";
        host.Press(Key.V, Modifiers.Control);
        host.Press(Key.Tab);
        host.Press(Key.Down);
        Assert.Equal(["Message"], Marks);
        host.Press(Key.Tab);
        host.Type("Caf");
        Input.Compose("´");
        host.Type("é");
        host.Press(Key.Enter);
        host.Type("second line");
        host.Press(Key.Up);
        host.Type("!");
        Assert.Empty(Marks);

        TestCloud.Silence(game);
        host.Press(Key.Enter, Modifiers.Control);
        host.Run(44);
        Assert.Equal((nameof(SupportScreen), false), (TestGame.Top, InputController.canInput));
        host.Run(1.1);
        TestCloud.Mend();
        host.WaitsForWorkers = true;
        host.Run(0.5);
        Assert.Equal(ConnectionLost.ScreenName, TestGame.Top);

        game.GoBack();
        game.Tap("btn_send");
        var ticket = TestCloud.Ask(game, backEnd => backEnd.ScanAll(Tables.Support)).Single();
        Assert.Equal(("ann@example.org", "Café!\nsecond line", "Something does not work", "100"), (DataEncryptor.DecryptBase64(ticket.Text("Email")), ticket.Text("Comment"), ticket.Text("QueryType"), ticket.Text("Coins")));
        Assert.Equal((EpisodeScreen.ScreenName, "txt_messageKept"), (TestGame.Top, Toast.ShownId));
    }

    [Theory]
    [InlineData("support", nameof(SupportScreen))]
    [InlineData("feedback", FeedBack.ScreenName)]
    public void AFormThatIsClosedByMistakeStillHasItsWordsWhenItOpensAgain(string scene, string screen)
    {
        using var game = TestGame.Showing(scene);
        TestAccount.Fill("Card/Message", "Half a letter");
        game.GoBack();
        StackManager.Instance.SpawnUIScreen(screen);
        game.Host.Run(0.5);
        Assert.Equal("Half a letter", Scene.Find("Card/Message")!.Get<TextField>()!.Value);
        Assert.True(Scene.Find("btn_send")!.Get<Button>()!.Interactable);

        TestAccount.Fill("Card/Email", "ann@example.org");
        Scene.Find("Card/Subject")?.Get<Dropdown>()!.Index = 1;
        game.Tap("btn_send");
        TestCloud.Settle(game);
        StackManager.Instance.SpawnUIScreen(screen);
        Assert.Equal("", Scene.Find("Card/Message")!.Get<TextField>()!.Value);
    }

    [Fact]
    public void FeedbackNeedsWordsAndNoWrongAddressAndTwoInOneSecondBothSurvive()
    {
        using var game = TestGame.Showing("feedback");
        var send = Scene.Find("btn_send")!.Get<Button>()!;
        TestAccount.Fill("Card/Email", "ann@example.org");
        Assert.False(send.Interactable);
        TestAccount.Fill("Card/Email", "");
        game.Host.Type("  Lovely");
        game.Host.Press(Key.Tab, Modifiers.Shift);
        game.Host.Type("x");
        Assert.False(send.Interactable);

        game.Host.Press(Key.Backspace);
        DataBaseManager.Instance.InsertFeedbackData("Other", "", "NA", null);
        game.Host.Press(Key.Enter);
        TestCloud.Settle(game);
        var rows = TestCloud.Ask(game, backEnd => backEnd.ScanAll(Tables.Feedback));
        Assert.Equal([("Lovely", "NA"), ("Other", "NA")], rows.Select(row => (row.Text("Comment"), row.Text("Mail"))).Order());
        Assert.Single(rows.DistinctBy(row => row.Text("RegisterDate")[..19]));
    }
}
