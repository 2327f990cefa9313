/*
 * Plays both the identity pool and a gate before the table server. Logins are linked to ids, and
 * tokens handed out, by direct calls, while clients post over HTTP: Answer reads the body and
 * Reply sorts the call by its action. Ids and keys are made here; other actions go on to the table
 * server only if the policy allows them. The keys carry the id itself as session token, which is
 * how Reply knows whose call it checks.
 */
using System.Collections.Concurrent;
using System.Net;
using System.Text.Json.Nodes;

namespace Pexlor.Server.Tests;

/// <summary>
/// A hosted back end's identity pool, and a guard before its tables that lets players do what the printed policy allows and nothing else.
/// The session token of a player's keys tells the guard who they are.
/// </summary>
/// <param name="tables">The address of the table server that the guard stands before.</param>
internal sealed class StandInPool(string tables) : StandIn, IIdentityPool
{
    private const string Issuer = "cognito-identity.amazonaws.com";

    /// <summary>
    /// Login to id. Calls are answered on tasks of their own, so this map and the next are shared
    /// between threads.
    /// </summary>
    private readonly ConcurrentDictionary<string, string> ids = [];
    private readonly ConcurrentDictionary<string, string> tokens = [];
    private readonly PolicyCheck policy = new(AccessPolicy.For(new(new Dictionary<string, string> { ["IDENTITY_POOL"] = Pool })));

    public static string Pool => "us-west-2:00000000-0000-0000-0000-000000000000";

    /// <summary>What was refused, in words.</summary>
    public ConcurrentQueue<string> Refusals { get; } = [];

    public Task<string?> IdOf(string login) => Task.FromResult(ids.GetValueOrDefault(login));

    public Task<bool> HasLogins(string id) => Task.FromResult(ids.Values.Contains(id));

    // Like the real one, this links a login to whatever id is named.
    public Task<string> TokenFor(string id, string login)
    {
        // The first call for a login links it; a later one has to name the same id, or the
        // assertion fails.
        Assert.Equal(id, ids.GetOrAdd(login, id));
        var token = $"{Guid.NewGuid()}";
        tokens[token] = id;
        return Task.FromResult(token);
    }

    protected override async Task Answer(HttpListenerContext call)
    {
        using var reader = new StreamReader(call.Request.InputStream);
        var (status, answer) = await Reply(call.Request, await reader.ReadToEndAsync());
        call.Response.StatusCode = status;
        call.Response.Close(answer, willBlock: true);
    }

    private static JsonObject Refusal(string type, string message) => new() { ["__type"] = type, ["message"] = message };

    private async Task<(int Status, byte[] Answer)> Reply(HttpListenerRequest request, string body)
    {
        var (target, asked) = (request.Headers["X-Amz-Target"]!, JsonNode.Parse(body)!);
        // The action is what follows the last dot, as GetItem in DynamoDB_20120810.GetItem. Null
        // sends the call on to the tables; an object is answered at once, be it a refusal or not.
        var refusal = target.Split('.')[^1] switch
        {
            "GetId" => new() { ["IdentityId"] = $"us-west-2:{Guid.NewGuid()}" },
            "GetCredentialsForIdentity" => KeysFor((string)asked["IdentityId"]!, (string?)asked["Logins"]?[Issuer]),
            var action when policy.Allows(action, asked, request.Headers["X-Amz-Security-Token"]!) => null,
            var action => Refusal("com.amazon.coral.service#AccessDeniedException", $"{action} on {asked["TableName"] ?? asked["RequestItems"]} is not allowed."),
        };
        if (refusal is not null)
        {
            // Only refusals carry __type, so it decides between 400 and 200.
            var isRefused = refusal.ContainsKey("__type");
            if (isRefused)
            {
                Refusals.Enqueue($"{refusal["message"]}");
            }

            return (isRefused ? 400 : 200, System.Text.Encoding.UTF8.GetBytes(refusal.ToJsonString()));
        }

        using var message = new HttpRequestMessage(HttpMethod.Post, tables) { Content = new StringContent(body) };
        // StringContent would say text/plain otherwise.
        message.Content.Headers.ContentType = new("application/x-amz-json-1.0");
        foreach (var name in new[] { "X-Amz-Target", "X-Amz-Date", "Authorization" })
        {
            message.Headers.TryAddWithoutValidation(name, request.Headers[name]);
        }

        using var answer = await Web.SendAsync(message);
        return ((int)answer.StatusCode, await answer.Content.ReadAsByteArrayAsync());
    }

    private JsonObject KeysFor(string id, string? token)
    {
        // Without a token, an id gets keys only while no login is linked to it. With one, TokenFor
        // must have made the token for this very id.
        var isAllowed = token is null ? !ids.Values.Contains(id) : tokens.GetValueOrDefault(token) == id;
        var end = (DateTime.UtcNow.AddHours(1) - DateTime.UnixEpoch).TotalSeconds;
        return isAllowed
            ? new() { ["Credentials"] = new JsonObject { ["AccessKeyId"] = "S3RVER", ["SecretKey"] = "S3RVER", ["SessionToken"] = id, ["Expiration"] = end } }
            : Refusal("NotAuthorizedException", $"Access to identity {id} is forbidden.");
    }
}
