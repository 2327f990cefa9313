/*
 * Checks who may read and change rows in the hosted back end, and how its login page treats bad,
 * oversized and too frequent requests. xUnit makes a new instance for each test, so each has its
 * own pool and server, with InitializeAsync starting the server on that pool. Player builds a
 * store that acts as one computer, logging in through the server unless told not to, and Refused
 * expects an attempt to be turned down. The login page tests need no store and post to the server
 * with a plain HttpClient.
 */
using System.Net;
using System.Security.Cryptography;

namespace Pexlor.Server.Tests;

/// <summary>Players of one hosted back end, whose ids anybody can read in its rankings.</summary>
[Collection("One back end")]
public sealed class LoginTests : IAsyncLifetime
{
    /// <summary>
    /// The fallback address lets the class be built when no peer is configured, as the tests
    /// without PeerFact still run then.
    /// </summary>
    private readonly StandInPool pool = new(PeerFactAttribute.Peers.FirstOrDefault("http://127.0.0.1"));
    private readonly List<HostedStore> stores = [];
    private RunningServer server = null!;

    public Task InitializeAsync()
    {
        server = new() { Pool = pool };
        return server.InitializeAsync();
    }

    public async Task DisposeAsync()
    {
        // Stores go first, because they talk to the server and the pool that are taken down after
        // them.
        stores.ForEach(store => store.Dispose());
        await server.DisposeAsync();
        pool.Dispose();
    }

    [PeerFact]
    public async Task AStrangerWhoKnowsAnIdChangesNothingAndReadsOnlyWhatIsPublic()
    {
        await SecondTransportTests.SetUpWithOnePicture();
        var anna = Player();
        var id = await anna.NewId();
        // One key serves several tables, as they share the UniqueId column. The request is a row
        // in Anna's inbox that Ben will write.
        Row key = new("UniqueId", id), request = new() { ["UniqueId"] = id, ["RequestId"] = "1" };
        Assert.True(await anna.Put(Tables.UserProfile, key.With(new("CoinBalance", 7))));
        await anna.Put(Tables.PurchasedImages, key.With(new("Photoid", "img_1")));
        await anna.Update(new(Tables.ErasureRequests, new("Unique_Id", id)) { Set = new("GameName", "game") });

        // Neither another's secret nor none opens the id.
        Assert.True((await Refused(Player(actAs: id).Get(Tables.UserProfile, key))).IsTaken(id));
        // Once the id belongs to a login, a player without one cannot act as it either.
        await Refused(Player(actAs: id, logsIn: false).Get(Tables.UserProfile, key));

        var ben = Player();
        var stranger = await ben.NewId();
        // Profiles are public for reading by key, unlike the scan of the same table below.
        Assert.Equal(7, (await ben.Get(Tables.UserProfile, key))!.Int("CoinBalance"));
        // Writing into another player's inbox is allowed; reading it is among the refused
        // attempts.
        await ben.Put(Tables.AppRequests, request);
        // The calls start while the array is built and run side by side. Several differ from a
        // permitted call in one point only: Easy_1_Won may be counted up but not given another
        // column, and junk_Won may not be counted at all.
        Task[] attempts =
        [
            ben.Scan(Tables.UserProfile),
            ben.Update(new(Tables.UserProfile, key) { Set = new("CoinBalance", 0) }),
            ben.Put(Tables.UserProfile, key),
            ben.PutMany(Tables.UserProfile, [key]),
            ben.Delete(Tables.UserProfile, key),
            ben.Update(new(Tables.ErasureRequests, new("Unique_Id", id)) { Set = new("GameName", "x") }),
            ben.Scan(Tables.ErasureRequests),
            ben.Get(Tables.ErasureRequests, new("Unique_Id", id)),
            ben.Query(new(Tables.PurchasedImages, new RowCondition("UniqueId", id))),
            ben.Query(new(Tables.AppRequests, new RowCondition("UniqueId", id))),
            ben.Get(Tables.EventData, key),
            ben.Update(new(Tables.Discovery, new("PhotoId", "img_1")) { Set = new("PremiumValue", 0) }),
            ben.Update(new(Tables.Constants, new("ConstantName", "NoVideoImageDownloadCoinValue")) { Set = new("ConstantValue", "0") }),
            ben.Update(new(Tables.Constants, new("ConstantName", "junk_Won")) { Add = new("ConstantValue", 1) }),
            ben.Update(new(Tables.Constants, new("ConstantName", "Easy_1_Won")) { Set = new("Junk", "x") }),
            ben.Update(new(Tables.Discovery, new("PhotoId", "img_1")) { Set = new("Pieces_Junk", "x") }),
            ben.Update(new(Tables.Categories, new("CategoryId", "1")) { Set = new("ALLJunkDownloadCount", "x") }),
            ben.Query(new(Tables.UserProfile, new RowCondition(SocialGraph.Account, SocialGraph.NoAccount)) { Index = "FacebookId-index" }),
        ];
        // The message is checked too, so that a refusal for some other reason, such as a failed
        // login, does not pass for a denied right.
        Assert.All(await Task.WhenAll(attempts.Select(Refused)), refusal => Assert.Contains("not allowed", refusal.Message));
        // Anna finds the row that Ben put there, so his query was refused although there was
        // something to see.
        Assert.Single(await anna.QueryAll(new(Tables.AppRequests, new RowCondition("UniqueId", id))));
        Assert.Single(await anna.QueryAll(new(Tables.PurchasedImages, new RowCondition("UniqueId", id))));

        // What games do ask for, though some of it looks the same.
        pool.Refusals.Clear();
        // Asks for the profiles of a named account, whereas the refused index query asked for all
        // those with NoAccount.
        await SocialGraph.ProfilesOf(ben, "an account");
        // The row may be written, but it claims NoAccount as its sender, so Anna must not see it
        // as an invitation.
        await ben.Put(Tables.Friends, new() { ["UniqueId"] = stranger, ["OtherUniqueId"] = id, ["FromId"] = SocialGraph.NoAccount, ["ToId"] = "an account", ["Agrees"] = true });
        Assert.Empty((await new SocialGraph(anna, id, "an account").People()).Inviters);
        await ben.Query(new(Tables.TournamentSlots, new RowCondition("SlotNo", 1)) { Index = "SlotNo-StartTime-index" });
        await ben.Update(new(Tables.Constants, new("ConstantName", "Easy_1_Won")) { Add = new("ConstantValue", 1) });
        // Adding to the counters of a picture is allowed, while setting its price or an unknown
        // column was refused above.
        await ben.Update(new(Tables.Discovery, new("PhotoId", "img_1")) { Add = new() { ["PlayedCount"] = 1, ["Pieces_840"] = 1 }, IfPresent = true });
        Assert.Empty(pool.Refusals);
    }

    [PeerFact]
    public async Task AnAccountsCodeOpensItsRowsOnAnotherComputerWhichKeepsThemAfterSigningOut()
    {
        await SecondTransportTests.SetUpWithOnePicture();
        var (code, home) = (RandomNumberGenerator.GetBytes(32), Secrets());
        var atHome = Player(home);
        var id = await atHome.NewId();
        var row = new Row("UniqueId", id);
        await atHome.Put(Tables.UserProfile, row);

        // Signing in must not wait for the next keys: until the code is known, no other computer gets in.
        home.Account = code;
        await atHome.Put(Tables.UserProfile, row);
        var away = Secrets();
        away.Account = code;
        // This computer has a device secret of its own and shares only the account code with the
        // first, so it is the code that opens the id.
        Assert.True(await Player(away, id).Put(Tables.UserProfile, row));

        away.Account = null;
        // A new store with the same secrets has only the device secret left. It still gets in, so
        // the login with the code must have made that secret known for the id.
        Assert.True(await Player(away, id).Put(Tables.UserProfile, row));
        Assert.Empty(pool.Refusals);
    }

    [PeerFact]
    public async Task AnIdFromBeforeThereWereLoginsKeepsItsRows()
    {
        await SecondTransportTests.SetUpWithOnePicture();
        var before = Player(logsIn: false);
        var id = await before.NewId();
        await before.Put(Tables.UserProfile, new("UniqueId", id));

        // The first login that names the id takes it over. IfPresent creates no row, so a result
        // that is not null shows that the old one is still there.
        Assert.NotNull(await Player(actAs: id).Update(new(Tables.UserProfile, new("UniqueId", id)) { Set = new("UserName", "Anna"), IfPresent = true }));
        // From then on the id is closed to players without a login, even for a table that is not
        // about them.
        await Refused(Player(actAs: id, logsIn: false).Get(Tables.Constants, new("ConstantName", "x")));
    }

    /// <summary>
    /// Empty text, missing or empty secrets, a secret of one byte and fields of the wrong type must
    /// all end as a bad request and not as a server error.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("{}")]
    [InlineData("""{"id":"us-west-2:1","secrets":[]}""")]
    [InlineData("""{"id":"us-west-2:1","secrets":["00"]}""")]
    [InlineData("""{"id":7,"secrets":"x"}""")]
    public async Task NonsenseIsNoLogin(string body)
    {
        using var web = new HttpClient { BaseAddress = server.Address };
        Assert.Equal(HttpStatusCode.BadRequest, (await web.PostAsync(LoginPage.Address, new StringContent(body))).StatusCode);
    }

    [Theory]
    [InlineData(LoginPage.Address)]
    [InlineData(KeyFetcher.LiveFolder + KeyFetcher.TokenPage)]
    public async Task ARequestThatIsTooLargeIsRefusedAndNoFault(string page)
    {
        using var web = new HttpClient { BaseAddress = server.Address };
        using var body = new StringContent(new string(' ', 2000), System.Text.Encoding.UTF8, "application/json");
        Assert.Equal(HttpStatusCode.RequestEntityTooLarge, (await web.PostAsync(page, body)).StatusCode);
        // A body over the limit can surface as an exception while it is read, so the log is
        // searched as well as the status.
        Assert.DoesNotContain(server.Faults, line => line.Contains("unhandled exception"));
    }

    [Fact]
    public async Task OneAddressTriesOnlySoOftenAndKeepsNobodyElseOut()
    {
        using var web = new HttpClient { BaseAddress = server.Address };
        // Uses up the allowance of one address. The attempts count although each is a bad request.
        for (var i = 0; i < RunningServer.ConnectionsPerAddress; i++)
        {
            Assert.Equal(HttpStatusCode.BadRequest, await TryFrom("2001:db8::1"));
        }

        // The second address differs only in its last group and shares the used-up allowance. The
        // third differs in the fourth group and has one of its own.
        Assert.Equal(HttpStatusCode.TooManyRequests, await TryFrom("2001:db8::2"));
        Assert.Equal(HttpStatusCode.BadRequest, await TryFrom("2001:db8:0:1::1"));

        async Task<HttpStatusCode> TryFrom(string address)
        {
            // All requests come from this computer, so the header supplies the address to count
            // by. A message cannot be sent twice, hence a new one for each try.
            using var attempt = new HttpRequestMessage(HttpMethod.Post, LoginPage.Address) { Content = new StringContent("{}"), Headers = { { "X-Forwarded-For", address } } };
            return (await web.SendAsync(attempt)).StatusCode;
        }
    }

    private static PlayerSecrets Secrets()
    {
        // Drawn once outside the lambda, so each call returns the same bytes. Drawn inside, the
        // player would be a different device at each login.
        var device = RandomNumberGenerator.GetBytes(32);
        return new(() => device);
    }

    private static async Task<BackEndException> Refused(Task attempt)
    {
        // The task is already running when it gets here; the assertion awaits it and fails if it
        // succeeds or throws another type.
        var refusal = await Assert.ThrowsAsync<BackEndException>(() => attempt);
        Assert.Equal(Failure.Refused, refusal.Failure);
        return refusal;
    }

    /// <summary>
    /// Needs at least one peer, since Peers[^1] throws on an empty list, so only PeerFact tests may
    /// call it. Passing the same secrets twice gives two stores of one computer; without any, each
    /// call is a new computer. An empty WEB_API is what makes a player who does not log in.
    /// </summary>
    private HostedStore Player(PlayerSecrets? secrets = null, string actAs = "", bool logsIn = true)
    {
        var settings = new Dictionary<string, string>
        {
            ["IDENTITY_POOL"] = StandInPool.Pool,
            ["IDENTITY_URL"] = pool.Address,
            ["TABLES_URL"] = pool.Address,
            ["STORAGE_URL"] = PeerFactAttribute.Peers[^1],
            ["WEB_API"] = logsIn ? server.Address.AbsoluteUri : "",
        };
        var store = HostedStore.ForPlayer(new(settings), ".", secrets ?? Secrets());
        store.ActAs(actAs);
        stores.Add(store);
        return store;
    }
}
