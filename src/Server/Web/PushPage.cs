using Microsoft.AspNetCore.Mvc;

namespace Pexlor.Server;

/// <summary>The relay of push messages. It takes them from accounts that hold a line to the server, and names the sender itself.</summary>
internal static class PushPage
{
    private const int LongestRequest = 32 * 1024;

    public static void Map(WebApplication app) => app.MapPost(PushMessage.RelayPath, Relay).WithMetadata(new RequestSizeLimitAttribute(LongestRequest));

    private static async Task<IResult> Relay(HttpRequest request, IGrainFactory grains, AccountRegister accounts)
    {
        if (Doorkeeper.UserOf(request) is not { } sender)
        {
            return Results.Unauthorized();
        }

        if (await grains.Look([sender]) is not [{ IsOnline: true }])
        {
            return Results.Unauthorized();
        }

        if (await Read(request) is not { IsValid: true } message)
        {
            return Results.BadRequest();
        }

        if (!await grains.PresenceOf(sender).CountPush(sender))
        {
            return Results.StatusCode(StatusCodes.Status429TooManyRequests);
        }

        // After the count, so that no guest can flood the back end with questions.
        if (await RefusalOf(sender, accounts) is { } refusal)
        {
            return refusal;
        }

        await grains.PresenceOf(message.To).Push(message.To, message.From(sender).ToBytes());
        return Results.Ok();
    }

    private static async Task<IResult?> RefusalOf(string sender, AccountRegister accounts)
    {
        try
        {
            return await accounts.Has(sender) ? null : Results.Unauthorized();
        }
        catch (BackEndException)
        {
            return Results.StatusCode(StatusCodes.Status503ServiceUnavailable);
        }
    }

    private static async Task<PushMessage?> Read(HttpRequest request)
    {
        if (request.GetTypedHeaders().ContentType?.MediaType != "application/x-www-form-urlencoded")
        {
            return null;
        }

        try
        {
            var form = await request.ReadFormAsync();
            return new(form["to"].ToString(), form["title"].ToString(), form["body"].ToString(), form["data"].ToString());
        }
        catch (Exception error) when (error is InvalidDataException or IOException)
        {
            return null;
        }
    }
}
