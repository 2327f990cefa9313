using System.Globalization;
using System.Net;
using System.Security.Cryptography;
using System.Text;
using System.Text.RegularExpressions;
using Amazon.Runtime;
using Amazon.Runtime.Internal;
using Amazon.Runtime.Internal.Auth;
using Amazon.Runtime.Internal.Util;
using Amazon.S3;
using Microsoft.Extensions.Configuration;

namespace Pexlor.Server.Tests;

[Collection("One back end")]
public sealed class SecondTransportTests(RunningServer server) : IClassFixture<RunningServer>
{
    private readonly Recorder storage = new();

    [Fact]
    public async Task KeysComeOnceForASessionAndOnlyForTheRightPhrase()
    {
        using var rest = new AwsRest(Settings(), storage);
        var before = server.KeysIssued;
        await Task.WhenAll(rest.GetS3Object(Buckets.Music, "a b+c.ogg"), rest.GetS3Object(Buckets.Music, "a b+c.ogg"));
        Assert.Equal(before + 1, server.KeysIssued);
        Assert.Equal("https://rivarizaveze.s3.us-west-2.amazonaws.com/audioFiles/a%20b%2Bc.ogg", storage.Address!.AbsoluteUri);

        rest.ForgetKeys();
        Assert.Equal("region:id", await rest.GetCognito());
        Assert.Equal($"token {before + 2}", storage.Headers["X-Amz-Security-Token"]);

        using var impostor = new AwsRest(Settings(phrase: "another"), new Recorder());
        Assert.Equal(Failure.Refused, (await Assert.ThrowsAsync<BackEndException>(() => impostor.GetS3Object(Buckets.Music, "a.ogg"))).Failure);
        Assert.Equal(before + 2, server.KeysIssued);
    }

    [Fact]
    public async Task TheTimePageTellsTheTimeAndAnOldProofIsRefused()
    {
        using var http = new HttpClient { BaseAddress = server.Address };
        var time = DateTime.Parse(await http.GetStringAsync("/vodever2/dunmarrow/dmr_api/GetServerTime.php"), CultureInfo.InvariantCulture);
        Assert.InRange(DateTime.UtcNow - time, TimeSpan.Zero, TimeSpan.FromMinutes(1));

        var old = Tables.TimeText(time.AddHours(-1));
        using var request = new StringContent($$"""{"key2":"{{KeyFetcher.Proof(RunningServer.Phrase, old)}}","key1":"{{old}}","game":"PEXLOR"}""", Encoding.UTF8, "application/json");
        Assert.StartsWith("""{"error":""", await (await http.PostAsync("/rodizar/api/api_token.php", request)).Content.ReadAsStringAsync());
    }

    [Fact]
    public void TheKeysOpenNothingThatBelongsToAPlayer()
    {
        var policy = RoleKeys.PolicyFor(Settings());
        Assert.Contains("rivarizaveze/dailypuzzle/*", policy);
        Assert.All(["SharedPuzzles", ":rivarizaveze/*", Tables.UserProfile, "Put", "Update", "Delete"], word => Assert.DoesNotContain(word, policy));
    }

    [Fact]
    public async Task TheHeaderSignatureIsTheOneThatTheSdkMakes()
    {
        using var rest = new AwsRest(Settings(), storage);
        await rest.PutS3Object(Buckets.Music, "notes.txt", Encoding.UTF8.GetBytes("Größe"));
        Assert.Equal("7", storage.Headers["Content-Length"]);

        var request = new DefaultRequest(new Amazon.S3.Model.PutObjectRequest(), "s3")
        {
            HttpMethod = "PUT",
            Endpoint = new(storage.Address!.GetLeftPart(UriPartial.Authority)),
            ResourcePath = storage.Address.AbsolutePath,
            Content = storage.Body,
            AuthenticationRegion = "us-west-2",
        };
        foreach (var (name, value) in storage.Headers.Where(header => header.Key != "Authorization"))
        {
            request.Headers[name] = value;
        }

        var signedAt = DateTime.ParseExact(storage.Headers["X-Amz-Date"], "yyyyMMdd'T'HHmmssK", CultureInfo.InvariantCulture, DateTimeStyles.AdjustToUniversal);
        var theirs = new AWS4Signer().SignRequest(request, new AmazonS3Config { RegionEndpoint = Amazon.RegionEndpoint.USWest2 }, new RequestMetrics(), "S3RVER", "S3RVER", signedAt);
        Assert.Equal(theirs.ForAuthorizationHeader, storage.Headers["Authorization"]);
    }

    [Theory]
    [InlineData(0, new[] { 0 })]
    [InlineData(65_536, new[] { 65_536, 0 })]
    [InlineData(68_244, new[] { 65_536, 2_708, 0 })]
    public async Task ChunksUnpackToTheContentAlongOneChainOfSignatures(int length, int[] sizes)
    {
        using var rest = new AwsRest(Settings(), storage);
        var content = RandomNumberGenerator.GetBytes(length);
        await rest.PutS3ObjectChunked(Buckets.Music, "long.txt", content);
        Assert.Equal(($"{storage.Body.Length}", $"{length}"), (storage.Headers["Content-Length"], storage.Headers["X-Amz-Decoded-Content-Length"]));
        Assert.Contains("x-amz-decoded-content-length", storage.Headers["Authorization"]);

        var (stamp, previous) = (storage.Headers["X-Amz-Date"], storage.Headers["Authorization"][^64..]);
        var key = AWS4Signer.ComposeSigningKey("S3RVER", "us-west-2", stamp[..8], "s3");
        var (body, unpacked) = (Encoding.Latin1.GetString(storage.Body), new List<byte>());
        foreach (var size in sizes)
        {
            var chunk = Regex.Match(body, $"^{size:x};chunk-signature=([0-9a-f]{{64}})\r\n(.{{{size}}})\r\n", RegexOptions.Singleline);
            var data = Encoding.Latin1.GetBytes(chunk.Groups[2].Value);
            var text = $"AWS4-HMAC-SHA256-PAYLOAD\n{stamp}\n{stamp[..8]}/us-west-2/s3/aws4_request\n{previous}\n{RequestSigner.Hash([])}\n{RequestSigner.Hash(data)}";
            previous = Convert.ToHexStringLower(HMACSHA256.HashData(key, Encoding.UTF8.GetBytes(text)));
            Assert.Equal(previous, chunk.Groups[1].Value);
            unpacked.AddRange(data);
            body = body[chunk.Length..];
        }

        Assert.Equal(content, unpacked);
        Assert.Empty(body);
    }

    [PeerFact]
    public async Task AfterTheSetupRowsAndObjectsAreWrittenAndReadBack()
    {
        var settings = Settings(tables: PeerFactAttribute.Peers[0], objects: PeerFactAttribute.Peers[1]);
        await SetUpWithOnePicture();
        using var rest = new AwsRest(settings);
        var (category, awkward) = (Guid.NewGuid().ToString("N"), "\"a\\b\" + 100%");
        foreach (var order in new[] { 1, 2, 3 })
        {
            await rest.InsertReq(Tables.Discovery, new() { ["PhotoId"] = category + order, ["CategoryId"] = category, ["OrderNo"] = order, ["Name"] = awkward, ["On"] = true });
        }

        await rest.UpdateReq(new(Tables.Discovery, new("PhotoId", category + 3)) { Set = new("Name", "new"), Add = new("Plays", 2) });
        await rest.DeleteReq(Tables.Discovery, new("PhotoId", category + 2));
        var query = new RowQuery(Tables.Discovery, new RowCondition("CategoryId", category)) { Index = "CategoryId-OrderNo-index", Limit = 1, Descending = true };
        var content = new ContentOverRest(null!, rest);
        var first = await content.Query(query);
        Assert.Equal(("new", 2), (first.Rows.Single().Text("Name"), first.Rows[0].Int("Plays")));
        var second = (await content.Query(query with { Start = first.Next })).Rows.Single();
        Assert.Equal((awkward, true), (second.Text("Name"), second.Flag("On")));
        Assert.Equal(2, (await content.Scan(Tables.Discovery, [new("CategoryId", category)])).Rows.Count);

        await rest.PutS3Object(Buckets.Music, category, [1, 2, 3]);
        Assert.Equal([1, 2, 3], await content.Read(Buckets.Music, category));
        Assert.Equal("picture"u8.ToArray(), await content.Read(Buckets.Pictures, "img_1.jpg"));
        Assert.Contains(category, await rest.ListS3Object(Buckets.Content));
        using var anybody = new HttpClient();
        Assert.Equal([1, 2, 3], await anybody.GetByteArrayAsync(await rest.PresignedUrl(Buckets.Music, category)));
        Assert.Equal(Failure.Missing, (await Assert.ThrowsAsync<BackEndException>(() => content.Read(Buckets.Music, "none"))).Failure);
    }

    internal static async Task SetUpWithOnePicture()
    {
        var resources = Directory.CreateTempSubdirectory("pexlor-content-").FullName;
        File.WriteAllText(Path.Combine(resources, "one.jpg"), "picture");
        File.WriteAllText(Path.Combine(resources, "Content.xml"), $"""<Content><Objects bucket="{Buckets.Pictures}"><Object key="img_1.jpg" file="one.jpg" /></Objects></Content>""");
        Environment.SetEnvironmentVariable("AWS_ACCESS_KEY_ID", "S3RVER");
        Environment.SetEnvironmentVariable("AWS_SECRET_ACCESS_KEY", "S3RVER");
        string[] args = ["--resources", resources, "--IDENTITY_POOL", "us-west-2:00", "--TABLES_URL", PeerFactAttribute.Peers[0], "--STORAGE_URL", PeerFactAttribute.Peers[1]];
        var (policy, errors) = (new StringWriter(), new StringWriter());
        Assert.True(await Setup.Run(new(new ConfigurationBuilder().AddCommandLine(args).Build()), policy, errors) == 0, $"{errors}");
        Assert.Contains("dynamodb:LeadingKeys", $"{policy}");
        Directory.Delete(resources, recursive: true);
    }

    private BackEndSettings Settings(string phrase = RunningServer.Phrase, string tables = "", string objects = "") => new(new Dictionary<string, string>
    {
        ["IDENTITY_POOL"] = "us-west-2:00",
        ["WEB_API"] = server.Address.AbsoluteUri,
        ["APP_PHRASE"] = phrase,
        ["TABLES_URL"] = tables,
        ["STORAGE_URL"] = objects,
    });

    /// <summary>Lets requests to this computer through, and keeps the last of all others instead of sending it.</summary>
    private sealed class Recorder() : DelegatingHandler(new SocketsHttpHandler())
    {
        public Uri? Address { get; private set; }

        public Dictionary<string, string> Headers { get; private set; } = [];

        public byte[] Body { get; private set; } = [];

        protected override async Task<HttpResponseMessage> SendAsync(HttpRequestMessage request, CancellationToken cancellationToken)
        {
            if (request.RequestUri!.IsLoopback)
            {
                return await base.SendAsync(request, cancellationToken);
            }

            Address = request.RequestUri;
            Headers = request.Headers.NonValidated.Concat(request.Content?.Headers.NonValidated ?? []).ToDictionary(header => header.Key, header => $"{header.Value}", StringComparer.OrdinalIgnoreCase);
            Body = request.Content is { } content ? await content.ReadAsByteArrayAsync(cancellationToken) : [];
            return new(HttpStatusCode.OK) { Content = new StringContent("""{"IdentityId":"region:id"}""") };
        }
    }
}
