using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;
using Amazon.Runtime;

namespace Pexlor.BackEnd;

/// <summary>Anonymous players of an identity pool, and the temporary keys of the present one. Neither call is signed.</summary>
internal sealed class IdentityService(BackEndSettings settings, TimeSpan timeout) : RefreshingAWSCredentials
{
    private readonly HttpClient web = new() { Timeout = timeout };
    private readonly Uri address = settings.IdentityUrl ?? new($"https://cognito-identity.{settings.Region}.amazonaws.com/");
    private readonly SemaphoreSlim oneAtATime = new(1);
    private volatile string? player;

    // Content is read before anybody asks for an id; the one made for that is handed out first, so as not to make two players.
    private string? unclaimed;

    public string? Player => player;

    public void ActAs(string id)
    {
        if (id.Length > 0 && id != player)
        {
            player = id;
            ClearCredentials();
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
            var asked = player;
            var state = await KeysOfPlayer();
            if (asked == player)
            {
                return state;
            }
        }
    }

    protected override void Dispose(bool disposing)
    {
        web.Dispose();
        base.Dispose(disposing);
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
        var keys = (await Post("GetCredentialsForIdentity", "IdentityId", player ?? await Unclaimed(claim: false)))["Credentials"];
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
            var id = unclaimed ?? Field<string>(await Post("GetId", "IdentityPoolId", settings.IdentityPool), "IdentityId");
            unclaimed = claim ? null : id;
            return id;
        }
        finally
        {
            oneAtATime.Release();
        }
    }

    private async Task<JsonObject> Post(string operation, string name, string? value)
    {
        using var request = new HttpRequestMessage(HttpMethod.Post, address)
        {
            Content = new ByteArrayContent(Encoding.UTF8.GetBytes(new JsonObject { [name] = value }.ToJsonString())),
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
