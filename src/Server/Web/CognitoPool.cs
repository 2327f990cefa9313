using System.Net.Http.Headers;
using System.Text;
using System.Text.Json.Nodes;
using Amazon.Runtime.Credentials;

namespace Pexlor.Server;

/// <summary>The identity pool of the settings, asked with this machine's own keys.</summary>
internal sealed class CognitoPool(ServerOptions options) : IIdentityPool, IDisposable
{
    /// <summary>The name of this server among the pool's login providers.</summary>
    public const string Provider = "pexlor";

    private const string Service = "cognito-identity";

    private readonly HttpClient web = new() { Timeout = TimeSpan.FromSeconds(10) };

    public async Task<string?> IdOf(string login) => (string?)(await Ask("LookupDeveloperIdentity", new() { ["DeveloperUserIdentifier"] = login }))?["IdentityId"];

    public async Task<bool> HasLogins(string id) =>
        (await Ask("LookupDeveloperIdentity", new() { ["IdentityId"] = id, ["MaxResults"] = 1 }))?["DeveloperUserIdentifierList"] is JsonArray { Count: > 0 };

    public async Task<string> TokenFor(string id, string login) =>
        (string?)(await Ask("GetOpenIdTokenForDeveloperIdentity", new() { ["IdentityId"] = id, ["Logins"] = new JsonObject { [Provider] = login } }))?["Token"]
        ?? throw new BackEndException(Failure.Refused, "The pool gave no token.");

    public void Dispose() => web.Dispose();

    /// <summary>Null for what the pool does not know.</summary>
    private async Task<JsonNode?> Ask(string operation, JsonObject request)
    {
        var settings = options.BackEnd;
        request["IdentityPoolId"] = settings.IdentityPool;
        var body = Encoding.UTF8.GetBytes(request.ToJsonString());
        var address = settings.IdentityUrl ?? new($"https://{Service}.{settings.Region}.amazonaws.com/");
        var keys = await DefaultAWSCredentialsIdentityResolver.GetCredentials().GetCredentialsAsync();
        var headers = new Dictionary<string, string> { ["X-Amz-Target"] = $"AWSCognitoIdentityService.{operation}" };
        new RequestSigner(new(keys.AccessKey, keys.SecretKey, keys.Token ?? ""), Service, settings.Region, DateTime.UtcNow).SignHeaders(HttpMethod.Post, address, headers, RequestSigner.Hash(body));

        using var message = new HttpRequestMessage(HttpMethod.Post, address) { Content = new ByteArrayContent(body) { Headers = { ContentType = new MediaTypeHeaderValue("application/x-amz-json-1.1") } } };
        foreach (var (name, value) in headers)
        {
            message.Headers.TryAddWithoutValidation(name, value);
        }

        using var answer = await web.SendAsync(message);
        var text = await answer.Content.ReadAsStringAsync();
        return answer.IsSuccessStatusCode ? JsonNode.Parse(text)
            : text.Contains("ResourceNotFoundException", StringComparison.Ordinal) ? null
            : throw new BackEndException(Failure.Refused, $"The identity pool answered {(int)answer.StatusCode} to {operation}: {text}");
    }
}
