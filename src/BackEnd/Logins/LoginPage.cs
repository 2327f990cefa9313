using System.Net;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Pexlor.BackEnd;

/// <summary>The web API's page that turns a player's secrets into a token, without which the identity pool gives nobody the keys of their id.</summary>
public static class LoginPage
{
    public const string Address = KeyFetcher.LiveFolder + "api_login.php";

    private const int MostSecrets = 2;

    /// <summary>What the pool knows the web API's tokens by.</summary>
    internal const string TokenIssuer = "cognito-identity.amazonaws.com";

    /// <summary>Null from a web API that knows no logins, as older ones do not. There an id is all it takes.</summary>
    internal static async Task<string?> Ask(HttpClient web, Uri webApi, string id, string[] secrets)
    {
        using var body = new StringContent(new JsonObject { ["id"] = id, ["secrets"] = new JsonArray([.. secrets.Select(secret => JsonValue.Create(secret))]) }.ToJsonString(), Encoding.UTF8, "application/json");
        using var answer = await web.PostAsync(new Uri(webApi, Address), body);
        return answer.StatusCode switch
        {
            HttpStatusCode.OK => TokenIn(await answer.Content.ReadAsStringAsync()) ?? throw BackEndException.Refusal("The login page's answer holds no token."),
            HttpStatusCode.NotFound => null,
            HttpStatusCode.Forbidden => throw BackEndException.Refusal(BackEndException.TakenId + id),
            var status => throw new HttpRequestException($"The login page answered {(int)status}."),
        };
    }

    /// <summary>The id and the secrets in a request; null for anything else.</summary>
    public static (string Id, byte[][] Secrets)? Read(string body)
    {
        try
        {
            var request = JsonNode.Parse(body);
            byte[][] secrets = [.. request!["secrets"]!.AsArray().Select(secret => Convert.FromHexString((string)secret!))];
            return (string?)request["id"] is { Length: > 0 and <= 100 } id && secrets.Length is > 0 and <= MostSecrets && secrets.All(secret => secret.Length == 32) ? (id, secrets) : null;
        }
        catch (Exception error) when (error is JsonException or FormatException or InvalidOperationException or ArgumentException or NullReferenceException)
        {
            return null;
        }
    }

    public static string Answer(string token) => new JsonObject { ["token"] = token }.ToJsonString();

    private static string? TokenIn(string answer)
    {
        try
        {
            return (string?)JsonNode.Parse(answer)?["token"];
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException)
        {
            return null;
        }
    }
}
