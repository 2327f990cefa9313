using static Pexlor.Tests.TestAccount;
using static Pexlor.Tests.TestProfile;

namespace Pexlor.Tests;

/// <summary>Three accounts on two computers, played, killed, taken offline and changed in any order. At the end everything must be there, once.</summary>
public sealed class ThreeAccountsTests : IDisposable
{
    private const int Steps = 60;

    private static readonly AchievementId[] Awards = [AchievementId.PuzzlesSolved, AchievementId.Solved24, AchievementId.CoinsWon, AchievementId.TicketsCollected, AchievementId.CoinRewards];

    private readonly string common = Directory.CreateTempSubdirectory("pexlor-common-").FullName;
    private readonly List<Account> accounts = [];
    private readonly List<string> diary = [];
    private readonly Account?[] playing = new Account?[2];
    private TestGame[] computers = [];
    private DateTime now;
    private int here;

    private TestGame Game => computers[here];

    private Account Player => playing[here]!;

    public void Dispose()
    {
        Array.ForEach(computers, computer => computer.Dispose());
        Directory.Delete(common, recursive: true);
    }

    /// <summary>Two, or as many as PEXLOR_TEST_ROUNDS says.</summary>
    public static TheoryData<int> Seeds => [.. Enumerable.Range(1, int.TryParse(Environment.GetEnvironmentVariable("PEXLOR_TEST_ROUNDS"), out var rounds) ? rounds : 2)];

    [Theory]
    [MemberData(nameof(Seeds))]
    public void NothingIsLostOrPaidTwice(int seed)
    {
        var random = new Random(seed);
        SetUp();
        try
        {
            for (var step = 0; step < Steps; step++)
            {
                Act(random);
            }

            Check();
        }
        catch (Exception fault) when (fault is not OutOfMemoryException)
        {
            throw new InvalidOperationException($"Seed {seed}: {fault.Message}\n{string.Join('\n', diary)}", fault);
        }
    }

    private void SetUp()
    {
        var store = Path.Combine(common, "store.db");
        var first = TestAccount.Start(store);
        first.Stock([TestCatalogue.Category("zoo", "Zoo", 1)], [.. Enumerable.Range(0, 12).Select(number => TestCatalogue.Entry($"img_z{number}", "zoo", 20 - number))]);
        foreach (var name in (string[])["Anna", "Ben", "Cleo"])
        {
            Social.Logout();
            var code = first.SignIn(name);
            accounts.Add(playing[0] = new(name, code) { Stock = Stock });
        }

        now = first.Leave();

        // A guest who has earned something signs in to an account that exists.
        var second = TestAccount.Start(store);
        UserProfile.Grant(new(700, 7, 1));
        second.SignIn("Anna", accounts[0].Code);
        playing[1] = accounts[0];
        accounts[0].Stock = Plus(accounts[0].Stock, new(700, 7, 1));
        now = Later(second.Leave());
        computers = [first, second];
        Return();
    }

    private void Act(Random random)
    {
        var gain = new Payout(random.Next(1, 100), random.Next(0, 5), random.Next(0, 2));
        switch (random.Next(10))
        {
            case 0 or 1:
                Note($"earns {gain}");
                UserProfile.Grant(gain);
                Player.Stock = Plus(Player.Stock, gain);
                break;
            case 2:
                var price = random.Next(1, 60);
                if (UserProfile.TryPay(Currency.Coins, price, () => { }))
                {
                    Note($"spends {price}");
                    Player.Stock = Plus(Player.Stock, new(-price));
                }

                break;
            case 3:
                var before = Stock;
                Game.CrashDuring(() => UserProfile.Grant(gain), random.Next(0, 12));
                var isKept = Stock != before;
                Note($"dies while earning {gain}, {(isKept ? "kept" : "lost")}");
                Assert.Equal(isKept ? Plus(before, gain) : before, Stock);
                Player.Stock = isKept ? Plus(Player.Stock, gain) : Player.Stock;
                break;
            case 4:
                Note(Platform.Current.Online ? "goes offline" : "comes back online");
                Platform.Current.Online = !Platform.Current.Online;
                break;
            case 5:
                Note("waits");
                Game.Host.Run(random.Next(1, 30));
                break;
            case 6:
                now = Later(Game.Leave());
                here = 1 - here;
                Return();
                Note("goes to the other computer");
                break;
            case 7:
                Online();
                var next = accounts[random.Next(accounts.Count)];
                Note($"signs in as {next.Name}");
                Social.Logout();
                Game.SignIn(next.Name, next.Code);
                playing[here] = next;
                break;
            case 8:
                Online();
                Collect(Awards[random.Next(Awards.Length)]);
                break;
            case 9 when random.Next(2) == 0:
                Online();
                Buy(random.Next(12));
                break;
            case 9:
                var lucky = accounts[random.Next(accounts.Count)];
                Note($"{lucky.Name} gets a prize of 50");
                TestCloud.Ask(Game, async backEnd =>
                {
                    var id = (await SocialGraph.ProfilesOf(backEnd, lucky.Code.Id))[0].Text("UniqueId");
                    return await backEnd.Update(new(Tables.UserProfile, new("UniqueId", id)) { Add = new("CoinsToAdd", 50), IfPresent = true });
                });
                lucky.Stock = Plus(lucky.Stock, new(50));
                break;
        }
    }

    private void Collect(AchievementId id)
    {
        Profile.UpdateAchievementsProgress(id, 100_000);
        var (before, star) = (Stock, Goal(id).star);
        if (Goal(id).CanCollect && Profile.UpdateAchievementsData(id) is not null)
        {
            Note($"collects {id} {star}");
            Assert.True(Player.Awards.Add((id, star)), $"{id} {star} pays twice.");
            Player.Stock = Plus(Player.Stock, new(Stock.Coins - before.Coins, Stock.Tickets - before.Tickets, Stock.Hints - before.Hints));
            Game.Rest();
        }
    }

    private void Buy(int number)
    {
        var (picture, coins) = (TestCatalogue.Picture(number), UserProfile.CoinBalance);
        if (Player.Pictures.Contains(number) || Player.FreePictures.Contains(number))
        {
            return;
        }

        Assert.Equal(PictureState.Locked, TestCatalogue.Catalogue.StateOf(picture));
        TestCatalogue.UseUpQuota();
        if (coins >= TestCatalogue.CoinPrice && TestCatalogue.Catalogue.Downloads.Buy(picture, Currency.Coins, TestCatalogue.CoinPrice))
        {
            // The first of a day are free, and belong to the computer that fetched them.
            var paid = coins - UserProfile.CoinBalance;
            Note($"takes picture {number} for {paid}");
            (paid > 0 ? Player.Pictures : Player.FreePictures).Add(number);
            Player.Stock = Plus(Player.Stock, new(-paid));
            Game.Rest();
        }
    }

    private void Check()
    {
        // Whatever is still unsent at either computer comes first.
        for (var turn = 0; turn < 2; turn++)
        {
            Online();
            now = Later(Game.Leave());
            here = 1 - here;
            Return();
        }

        for (var turn = 0; turn < 2; turn++)
        {
            foreach (var account in accounts)
            {
                Online();
                Social.Logout();
                Game.SignIn(account.Name, account.Code);
                Game.Rest();
                Assert.Equal((account.Name, account.Stock), (Social.meName, Stock));
                Assert.All(account.Awards, award => Assert.True(Goal(award.Id).star > award.Star));
                TestCatalogue.UseUpQuota();
                Assert.All(account.Pictures, number => Assert.NotEqual(PictureState.Locked, TestCatalogue.Catalogue.StateOf(TestCatalogue.Picture(number))));
            }

            now = Later(Game.Leave());
            here = 1 - here;
            Return();
        }
    }

    private void Online()
    {
        Platform.Current.Online = true;
        Game.Rest();
    }

    private void Return()
    {
        Game.Return(now);
        Game.Host.Run(1);
    }

    private void Note(string what) => diary.Add($"{here + 1} {Player.Name}: {what}; {Stock}");

    private DateTime Later(DateTime time) => (time > now ? time : now).AddMinutes(30);

    private static Payout Plus(Payout one, Payout other) => new(one.Coins + other.Coins, one.Tickets + other.Tickets, one.Hints + other.Hints);

    private sealed record Account(string Name, AccountCode Code)
    {
        public Payout Stock { get; set; }

        public HashSet<(AchievementId Id, int Star)> Awards { get; } = [];

        public HashSet<int> Pictures { get; } = [];

        public HashSet<int> FreePictures { get; } = [];
    }
}
