using System.Net;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Pexlor.BackEnd;

/// <summary>
/// The second way to the hosted services: plain requests, signed here with temporary keys from the game's web API.
/// Its tasks fail as those of an <see cref="IBackEnd"/> do, and nothing is sent twice.
/// </summary>
public sealed partial class AwsRest : IDisposable
{
    private static readonly TimeSpan Timeout = TimeSpan.FromSeconds(300);

    private readonly BackEndSettings settings;
    private readonly HttpClient http;
    private readonly KeyFetcher keys;

    /// <param name="settings">Hosted ones, with a web API and its phrase.</param>
    /// <param name="transport">For tests.</param>
    /// <param name="isLiveEnvironment">False asks the web API's folder for testing.</param>
    public AwsRest(BackEndSettings settings, HttpMessageHandler? transport = null, bool isLiveEnvironment = true)
    {
        this.settings = settings;

        // A redirect would carry the session token to a host that nobody has configured.
        http = new(transport ?? new SocketsHttpHandler { AllowAutoRedirect = false }) { Timeout = Timeout };
        keys = new(http, new(settings.WebApi!, isLiveEnvironment ? KeyFetcher.LiveFolder : KeyFetcher.TestFolder), settings.AppPhrase ?? "");
    }

    /// <summary>A new session of play begins with new keys.</summary>
    public void ForgetKeys() => keys.Forget();

    /// <summary>The id of a new identity in the pool.</summary>
    public async Task<string> GetCognito()
    {
        var request = new JsonObject { ["IdentityPoolId"] = settings.IdentityPool };
        var answer = await Post("cognito-identity", settings.IdentityUrl, "com.amazonaws.cognito.identity.model.AWSCognitoIdentityService.GetId", request);
        return answer["IdentityId"]?.ToString() ?? throw BackEndException.Refusal("The pool gave no id.");
    }

    public void Dispose() => http.Dispose();

    private static async Task<T> Reaching<T>(Func<Task<T>> request)
    {
        try
        {
            return await request();
        }
        catch (Exception error) when (error is HttpRequestException or OperationCanceledException or IOException or ObjectDisposedException)
        {
            throw new BackEndException(Failure.Unreachable, error.Message);
        }
    }

    private async Task<JsonObject> Post(string service, Uri? address, string target, JsonObject request)
    {
        var headers = new Dictionary<string, string> { ["x-amz-target"] = target, ["Content-Type"] = "application/x-amz-json-1.0" };
        var answer = await Send(service, HttpMethod.Post, address ?? new($"https://{service}.{settings.Region}.amazonaws.com/"), headers, Encoding.UTF8.GetBytes(request.ToJsonString()));
        try
        {
            return JsonNode.Parse(answer) as JsonObject ?? throw new JsonException();
        }
        catch (JsonException)
        {
            throw BackEndException.Refusal("The service's answer cannot be read.");
        }
    }

    private async Task<RequestSigner> SignerFor(string service) => new(await keys.Keys(), service, settings.Region, DateTime.UtcNow);

    private Task<byte[]> Send(string service, HttpMethod method, Uri address, Dictionary<string, string> headers, byte[]? body = null, bool inChunks = false) => Reaching(async () =>
    {
        var signer = await SignerFor(service);
        using var request = new HttpRequestMessage(method, address) { Content = body is null ? null : inChunks ? new SignedChunks(body, signer) : new ByteArrayContent(body) };
        var payloadHash = headers["X-Amz-Content-SHA256"] = inChunks ? RequestSigner.StreamingPayload : RequestSigner.Hash(body);
        if (request.Content?.Headers.ContentLength is { } length)
        {
            headers["content-length"] = $"{length}";
        }

        signer.SignHeaders(method, address, headers, payloadHash);
        foreach (var (name, value) in headers.Where(header => header.Key != "content-length"))
        {
            _ = request.Headers.TryAddWithoutValidation(name, value) || request.Content!.Headers.TryAddWithoutValidation(name, value);
        }

        using var answer = await http.SendAsync(request);

        // A refusal's text is not passed on: it may quote the signed request, token and all.
        return answer.IsSuccessStatusCode
            ? await answer.Content.ReadAsByteArrayAsync()
            : throw new BackEndException(answer.StatusCode == HttpStatusCode.NotFound ? Failure.Missing : Failure.Refused, $"{service} answered {(int)answer.StatusCode} {answer.StatusCode}.");
    });
}
