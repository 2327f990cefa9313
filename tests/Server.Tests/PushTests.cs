using System.Net;
using System.Security.Cryptography;

namespace Pexlor.Server.Tests;

public sealed class PushTests(RunningServer server) : IClassFixture<RunningServer>
{
    [Fact]
    public async Task AMessageReachesEveryLineOfItsRecipientUnderTheSendersTrueId()
    {
        await using var anna = await Online();
        await using var ben = await Online();
        await using var bensOtherDevice = await Online(ben.Secret);
        var message = new PushMessage(ben.UserId, "Größe & more", "a=b", """{"fbID":"somebody else"}""");

        Assert.Null(await PushRelay.Post(server.Address, anna.Secret, message));

        Assert.Equal(message.From(anna.UserId), await ben.Next<Notice.Push>());
        Assert.Equal(message.From(anna.UserId), await bensOtherDevice.Next<Notice.Push>());
    }

    [Fact]
    public async Task TheRelayRefusesStrangersNonsenseAndFloods()
    {
        await using var anna = await Online();
        var message = new PushMessage(new string('a', 32), "", "", "{}");
        using var web = new HttpClient { BaseAddress = server.Address };

        Assert.Equal(HttpStatusCode.Unauthorized, (await web.PostAsync(PushMessage.RelayPath, new FormUrlEncodedContent(message.ToForm()))).StatusCode);
        Assert.Equal("Status 401", await PushRelay.Post(server.Address, RandomNumberGenerator.GetBytes(RoomServer.SecretBytes), message));
        foreach (var unsound in new[] { message with { To = "../grains" }, message with { Data = new('x', 1001) }, message with { Body = new('x', 40_000) } })
        {
            Assert.Equal("Status 400", await PushRelay.Post(server.Address, anna.Secret, unsound));
        }

        for (var sent = 0; sent < PresenceGrain.PushesPerMinute; sent++)
        {
            Assert.Null(await PushRelay.Post(server.Address, anna.Secret, message));
        }

        Assert.Equal("Status 429", await PushRelay.Post(server.Address, anna.Secret, message));
    }

    [Fact]
    public async Task WithABackEndToAskOnlyAnAccountMaySend()
    {
        var folder = Directory.CreateTempSubdirectory("pexlor-accounts-");
        var store = new EmbeddedStore(new(Path.Combine(folder.FullName, "store.db"), folder.FullName) { SyncsDisk = false });
        var strict = new RunningServer { Accounts = store };
        await strict.InitializeAsync();
        try
        {
            await using var anna = await Online(at: strict);
            var message = new PushMessage(anna.UserId, "", "", "{}");
            Assert.Equal("Status 401", await PushRelay.Post(strict.Address, anna.Secret, message));

            await store.Put(Tables.UserProfile, new() { ["UniqueId"] = "anna", [SocialGraph.Account] = anna.UserId });
            Assert.Null(await PushRelay.Post(strict.Address, anna.Secret, message));
            Assert.Equal(message.From(anna.UserId), await anna.Next<Notice.Push>());
        }
        finally
        {
            await strict.DisposeAsync();
            folder.Delete(recursive: true);
        }
    }

    private async Task<Caller> Online(byte[]? secret = null, RunningServer? at = null)
    {
        var caller = new Caller((at ?? server).Address, secret);
        await caller.Next<Notice.Welcome>();
        while (!(await caller.Ask<Notice.Friends>(new Request.FindFriends([caller.UserId]))).Users[0].IsOnline)
        {
        }

        return caller;
    }
}
