using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using Amazon.Runtime;

namespace Pexlor.BackEnd;

/// <summary>Players of an identity pool, and the temporary keys of the present one. Neither call is signed; where there is a web API, a login is needed for the keys.</summary>
internal sealed class IdentityService : RefreshingAWSCredentials
{
    private readonly BackEndSettings settings;
    private readonly PlayerSecrets? secrets;
    private readonly HttpClient web;
    private readonly Uri address;
    private readonly SemaphoreSlim oneAtATime = new(1);
    private volatile string? player;

    // Content is read before anybody asks for an id; the one made for that is handed out first, so as not to make two players.
    private string? unclaimed;

    // Counts the changes after which other keys, or another login for the same, are needed.
    private int changes;

    public IdentityService(BackEndSettings settings, PlayerSecrets? secrets, TimeSpan timeout)
    {
        (this.settings, this.secrets) = (settings, settings.WebApi is null ? null : secrets);
        address = settings.IdentityUrl ?? new($"https://cognito-identity.{settings.Region}.amazonaws.com/");

        // A redirect would carry a secret to a host that nobody has configured.
        web = new(new SocketsHttpHandler { AllowAutoRedirect = false }) { Timeout = timeout };
        this.secrets?.Changed += AskAgain;
    }

    public string? Player => player;

    public void ActAs(string id)
    {
        if (id.Length > 0 && id != player)
        {
            player = id;
            AskAgain();
        }
    }

    public async Task<string> NewId()
    {
        var id = await Unclaimed(claim: true);
        ActAs(id);
        return id;
    }

    protected override CredentialsRefreshState GenerateNewCredentials() => GenerateNewCredentialsAsync().GetAwaiter().GetResult();

    // A change of player clears only the keys that are there already, not those that are on their way.
    protected override async Task<CredentialsRefreshState> GenerateNewCredentialsAsync()
    {
        while (true)
        {
            var asked = changes;
            var state = await KeysOfPlayer();
            if (asked == changes)
            {
                return state;
            }
        }
    }

    protected override void Dispose(bool disposing)
    {
        secrets?.Changed -= AskAgain;
        web.Dispose();
        base.Dispose(disposing);
    }

    private void AskAgain()
    {
        Interlocked.Increment(ref changes);
        ClearCredentials();
    }

    private static T Field<T>(JsonNode? parent, string name) => (parent as JsonObject)?[name] is JsonValue field && field.TryGetValue(out T? value)
        ? value
        : throw BackEndException.Refusal($"The identity service's answer lacks {name}.");

    private static JsonObject Parse(string text)
    {
        try
        {
            return JsonNode.Parse(text) as JsonObject ?? [];
        }
        catch (JsonException)
        {
            return [];
        }
    }

    private async Task<CredentialsRefreshState> KeysOfPlayer()
    {
        var id = player ?? await Unclaimed(claim: false);
        var request = new JsonObject { ["IdentityId"] = id };
        if (secrets is not null && await LoginPage.Ask(web, settings.WebApi!, id, secrets.For(id)) is { } token)
        {
            request["Logins"] = new JsonObject { [LoginPage.TokenIssuer] = token };
        }

        var keys = (await Post("GetCredentialsForIdentity", request))["Credentials"];
        var end = DateTime.UnixEpoch.AddSeconds(Field<double>(keys, "Expiration"));
        return end > DateTime.UtcNow
            ? new(new(Field<string>(keys, "AccessKeyId"), Field<string>(keys, "SecretKey"), Field<string>(keys, "SessionToken")), end)
            : throw BackEndException.Refusal($"{BackEndException.ExpiredCredentials} = {Tables.TimeText(DateTime.UtcNow)}, their end = {Tables.TimeText(end)}");
    }

    private async Task<string> Unclaimed(bool claim)
    {
        await oneAtATime.WaitAsync();
        try
        {
            var id = unclaimed ?? Field<string>(await Post("GetId", new() { ["IdentityPoolId"] = settings.IdentityPool }), "IdentityId");
            unclaimed = claim ? null : id;
            return id;
        }
        finally
        {
            oneAtATime.Release();
        }
    }

    private async Task<JsonObject> Post(string operation, JsonObject body)
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, address)
        {
            Content = new ByteArrayContent(Encoding.UTF8.GetBytes(body.ToJsonString())),
        };
        request.Content.Headers.ContentType = new("application/x-amz-json-1.1");
        request.Headers.Add("X-Amz-Target", "AWSCognitoIdentityService." + operation);
        using var response = await web.SendAsync(request);
        var answer = Parse(await response.Content.ReadAsStringAsync());
        return response.IsSuccessStatusCode
            ? answer
            : throw BackEndException.Refusal($"The identity service answered {(int)response.StatusCode}: {answer["message"] ?? answer["__type"]}");
    }
}
