using System.Diagnostics;
using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Pexlor.BackEnd;

/// <summary>Gets temporary keys from the game's web API, and keeps them for a session.</summary>
public sealed class KeyFetcher(HttpClient http, Uri NEWFBDatabaseURL, string phrase)
{
    public const string LiveFolder = "/rodizar/api/";
    public const string TestFolder = "/vodever2/api/";
    public const string TimePage = "api_t.php";
    public const string TokenPage = "api_token.php";
    public const string Game = "PEXLOR";

    /// <summary>The keys last an hour, and a session on a desktop may last all day.</summary>
    private static readonly TimeSpan KeptFor = TimeSpan.FromMinutes(50);

    private readonly Lock gate = new();
    private Task<TemporaryKeys>? keys;
    private long askedAt;

    public static string Md5Sum(string strToEncrypt) => Convert.ToHexStringLower(MD5.HashData(Encoding.UTF8.GetBytes(strToEncrypt)));

    public static string Proof(string phrase, string serverTime) => Md5Sum($"{phrase},{serverTime}");

    /// <summary>The keys that are held, or else those of one new request that all who ask meanwhile share.</summary>
    public Task<TemporaryKeys> Keys()
    {
        lock (gate)
        {
            if (keys is null or { IsFaulted: true } or { IsCanceled: true } || Stopwatch.GetElapsedTime(askedAt) > KeptFor)
            {
                (keys, askedAt) = (Task.Run(FatchToken), Stopwatch.GetTimestamp());
            }

            return keys;
        }
    }

    public void Forget()
    {
        lock (gate)
        {
            keys = null;
        }
    }

    /// <summary>The time page's text; "-1" when it does not answer.</summary>
    public async Task<string> GetServerTime()
    {
        try
        {
            return await http.GetStringAsync(new Uri(NEWFBDatabaseURL, TimePage));
        }
        catch (Exception error) when (error is HttpRequestException or OperationCanceledException)
        {
            return "-1";
        }
    }

    private async Task<TemporaryKeys> FatchToken()
    {
        var time = await GetServerTime();
        var request = new JsonObject { ["key2"] = Proof(phrase, time), ["key1"] = time, ["game"] = Game };
        using var body = new StringContent(request.ToJsonString(), Encoding.UTF8, "application/json");
        using var answer = await http.PostAsync(new Uri(NEWFBDatabaseURL, TokenPage), body);
        try
        {
            if (answer.IsSuccessStatusCode && JsonNode.Parse(await answer.Content.ReadAsStringAsync()) is JsonObject given
                && (given["AccessKeyId"], given["SecretKey"], given["SessionToken"]) is ({ } access, { } secret, { } token))
            {
                return new($"{access}", $"{secret}", $"{token}");
            }
        }
        catch (JsonException)
        {
            // An answer that is no JSON carries no keys either.
        }

        throw BackEndException.Refusal("The web API gave no keys.");
    }
}
