using System.Globalization;

namespace Pexlor.BackEnd;

/// <summary>The web API's clock, which no player can set.</summary>
public static class TimePage
{
    public const string Address = "/vodever2/dunmarrow/dmr_api/GetServerTime.php";

    private const int LongestAnswer = 1000;

    /// <summary>The server's time in UTC. An answer that is no time is a failure.</summary>
    public static async Task<DateTime> Ask(Uri webApi, TimeSpan patience)
    {
        using var web = new HttpClient { Timeout = patience, MaxResponseContentBufferSize = LongestAnswer };
        try
        {
            var text = await web.GetStringAsync(new Uri(webApi, Address));
            const DateTimeStyles InUtc = DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal | DateTimeStyles.NoCurrentDateDefault;
            return DateTime.TryParse(text.Trim(), CultureInfo.InvariantCulture, InUtc, out var time) && time > DateTime.UnixEpoch
                ? time
                : throw BackEndException.Refusal("The time page's answer is no time.");
        }
        catch (Exception error) when (error is HttpRequestException or OperationCanceledException)
        {
            // Not "unreachable": that would take a game offline whose tables are well.
            throw BackEndException.Refusal($"The time page does not answer: {error.Message}");
        }
    }
}
