using System.Collections;
using Pexlor.Benchmarks;
using Pexlor.Rooms;
using static Pexlor.Tests.TestAccount;

namespace Pexlor.Tests;

public sealed class TwoFriendsTests : IDisposable
{
    private static readonly SKColor PhotoColor = new(200, 40, 120);

    private readonly string common = Directory.CreateTempSubdirectory("pexlor-common-").FullName;

    /// <summary>With the address of a running server, the two meet there, at the pace of the wall clock.</summary>
    private static string? Server => Environment.GetEnvironmentVariable("PEXLOR_TEST_SERVER");

    public void Dispose() => Directory.Delete(common, recursive: true);

    [Fact]
    public void TwoGamesBecomeFriendsExchangeAGiftAndPlayAChallengeOnAPhoto()
    {
        var (rooms, store, told) = (new LocalRooms(() => NetworkManager.LocalTime), Path.Combine(common, "store.db"), new Dictionary<string, string>());
        using var anna = Play(rooms, store, "Anna", told).GetEnumerator();
        using var ben = GameCopy.Second.Run(typeof(TwoFriendsTests), nameof(Play), rooms, store, "Ben", told).GetEnumerator();
        while (!(told.ContainsKey("Anna's result") && told.ContainsKey("Ben's result")) && anna.MoveNext() && ben.MoveNext())
        {
            Thread.Sleep(Server is null ? 0 : 14);
        }

        Assert.Single(told.Values, outcome => outcome == nameof(MatchOutcome.Won));
    }

    private static IEnumerable<object?> Play(LocalRooms rooms, string store, string name, Dictionary<string, string> told)
    {
        using var game = Start(store, withFriends: true, Server);
        NetworkManager.LocalService = rooms;
        told[name] = game.SignIn(name).Id;
        var robot = new MatchRobot(new RobotOptions(0) { Players = 2, Seed = name.Length }) { Thinking = 0.1 * name.Length };
        var seen = SKColors.Empty;
        GamePlay.OnOpened += board => seen = board.Picture.Pixel(100, 100);
        Func<IEnumerable>[] evening =
        [
            () => Until(() => told.Count == 2 && Messaging.Instance.IsConnected),
            .. (name == "Anna" ? Anna(game, told) : Ben(game)),
            robot.PlayToTheResult,
            () => Do(() => Assert.InRange(Math.Abs(seen.Red - PhotoColor.Red) + Math.Abs(seen.Green - PhotoColor.Green) + Math.Abs(seen.Blue - PhotoColor.Blue), 0, 12)),
            () => Do(() => told[$"{name}'s result"] = $"{robot.Result!.Outcome}"),
            () => Enumerable.Range(0, 3600),
        ];
        foreach (var _ in evening.SelectMany(part => part().Cast<object?>()))
        {
            game.Host.Step();
            yield return null;
        }
    }

    private static Func<IEnumerable>[] Anna(TestGame game, Dictionary<string, string> told) =>
    [
        () => Click(game, "btn-friendsList", "btn-invite"),
        () => Do(() => Fill("Card/Field", AccountCode.Grouped(told["Ben"]))),
        () => Click(game, "btn_invite", "InviteDialog/MainContent/Card/btn_close", "btn_back"),
        () => Until(() => Social.Friends.Any()),
        () => Click(game, "btn-friendsList", "btn_gifts", "btn_sendGift", "Content/btn_send"),
        () => Until(() => Scene.Find("Card/Empty/Words")?.Get<Text>() is { Id: "txt_allGiftedToday", IsLive: true }),
        () => Do(EpisodeScreen.Instance!.DestroyOtherScreen),
        () => Until(() => !ChallengeNotice.IsShown),
        () => Click(game, "btn-friendsList", "btn-challenge"),
        () => Do(() => game.Host.Press(Key.Enter)),
    ];

    private static Func<IEnumerable>[] Ben(TestGame game)
    {
        var coins = UserProfile.CoinBalance;
        PhotoStore.Save(new("20260301120000", "Wall"), () => Texture.Draw(2250, 1620, canvas => canvas.Clear(PhotoColor)), _ => { });
        return
        [
            () => Until(() => Social.Inviters.Count == 1),
            () => Click(game, "btn-friendsList", "btn_accept", "btn_back"),
            () => Until(() => Social.lstAppRequestsData.Count == 1),
            () => Click(game, "btn-friendsList", "btn_gifts", "btn_accept"),
            () => Do(() => Assert.Equal(coins + 50, UserProfile.CoinBalance)),
            () => Click(game, "NotificationPopup_1/Card/btn_play", "Photo_0"),
        ];
    }

    private static IEnumerable Do(Action action)
    {
        action();
        yield break;
    }

    private static IEnumerable Until(Func<bool> condition)
    {
        for (var end = Clock.GameTime + 60; !condition();)
        {
            Assert.True(Clock.GameTime < end, $"{Social.meName} waited in vain on {TestGame.Top}.");
            yield return null;
        }
    }

    private static IEnumerable Click(TestGame game, params string[] paths)
    {
        foreach (var path in paths)
        {
            Node? Reachable() => Scene.FindAll(path).LastOrDefault(node => HitTest.Reaches(node) && node.Get<Button>() is { Interactable: true });
            Func<IEnumerable>[] steps = [() => Until(() => Reachable() is not null), () => Enumerable.Range(0, 45), () => Do(() => game.Host.Click(Reachable()!)), () => Enumerable.Range(0, 45)];
            foreach (var frame in steps.SelectMany(step => step().Cast<object?>()))
            {
                yield return frame;
            }
        }
    }
}
