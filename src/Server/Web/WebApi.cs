using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using Microsoft.AspNetCore.Mvc;
using Microsoft.AspNetCore.RateLimiting;

namespace Pexlor.Server;

/// <summary>The pages beside the rooms: the time, players' logins, and temporary keys for reading content.</summary>
internal static class WebApi
{
    private const int LongestRequest = 1024;
    private static readonly TimeSpan LongestProof = TimeSpan.FromMinutes(5);

    public static void Map(WebApplication app)
    {
        app.MapGet("/vodever2/dunmarrow/dmr_api/GetServerTime.php", Time);
        app.MapPost(LoginPage.Address, Login).WithMetadata(new RequestSizeLimitAttribute(LongestRequest)).RequireRateLimiting(nameof(Login));
        foreach (var folder in (string[])[KeyFetcher.LiveFolder, KeyFetcher.TestFolder])
        {
            app.MapGet(folder + KeyFetcher.TimePage, Time);
            app.MapPost(folder + KeyFetcher.TokenPage, Token).WithMetadata(new RequestSizeLimitAttribute(LongestRequest));
        }
    }

    /// <summary>As many logins a minute from one address as it may hold lines. Each asks the identity pool several times, which answers all players together only so often.</summary>
    public static void LimitLogins(RateLimiterOptions limits, ServerOptions options) => Doorkeeper.LimitPerMinute(limits, nameof(Login), options.ConnectionsPerAddress);

    private static string Time() => Tables.TimeText(DateTime.UtcNow);

    // Not found is what games take for a web API without logins, so it must never stand for a failure.
    private static async Task<IResult> Login(HttpRequest request, ServerOptions options, LoginDesk desk, ILogger<LoginDesk> log)
    {
        if (!options.BackEnd.IsHosted)
        {
            return Results.NotFound();
        }

        try
        {
            using var body = new StreamReader(request.Body);
            if (LoginPage.Read(await body.ReadToEndAsync()) is not var (id, secrets))
            {
                return Results.BadRequest();
            }

            return await desk.Admit(id, secrets) is { } token ? Results.Text(LoginPage.Answer(token), "application/json") : Results.StatusCode(StatusCodes.Status403Forbidden);
        }
        catch (BadHttpRequestException error)
        {
            // Too large, or broken off.
            return Results.StatusCode(error.StatusCode);
        }
        catch (Exception error) when (error is BackEndException or HttpRequestException or OperationCanceledException or Amazon.Runtime.AmazonClientException)
        {
            log.LogWarning("A player could not log in: {Reason}", error.Message);
            return Results.StatusCode(StatusCodes.Status503ServiceUnavailable);
        }
    }

    // The phrase lies in every copy of the game, so the proof only keeps passers-by out. The keys must open nothing of value.
    private static async Task<IResult> Token(TokenRequest request, ServerOptions options, IKeySource source)
    {
        if (options.BackEnd.AppPhrase is not { } phrase || !IsProven(request, phrase))
        {
            return Results.Json(new { error = "The proof is not accepted." });
        }

        return await source.Issue() is { } keys
            ? Results.Json(new Dictionary<string, string> { ["AccessKeyId"] = keys.AWSAccessKey, ["SecretKey"] = keys.AWSSecretKey, ["SessionToken"] = keys.sessionToken })
            : Results.Json(new { error = "There are no keys to be had." });
    }

    private static bool IsProven(TokenRequest request, string phrase) => request is { Game: KeyFetcher.Game, Key1: { } time, Key2: { } proof }
        && DateTime.TryParse(time, CultureInfo.InvariantCulture, out var given) && (DateTime.UtcNow - given).Duration() < LongestProof
        && CryptographicOperations.FixedTimeEquals(Encoding.UTF8.GetBytes(proof), Encoding.UTF8.GetBytes(KeyFetcher.Proof(phrase, time)));

    private sealed record TokenRequest(string? Key1, string? Key2, string? Game);
}
