namespace Pexlor.Rooms;

/// <summary>Hands push messages to a server's relay.</summary>
public static class PushRelay
{
    private static readonly HttpClient Web = new(new SocketsHttpHandler { AllowAutoRedirect = false, PooledConnectionLifetime = TimeSpan.FromMinutes(5) })
    {
        Timeout = TimeSpan.FromSeconds(10),
    };

    /// <summary>Answers why the message was not taken; none when it was. The secret tells the relay who sends it.</summary>
    public static async Task<string?> Post(Uri server, byte[] secret, PushMessage message)
    {
        if (!RoomServer.IsSafe(server))
        {
            return "The server's address is not safe.";
        }

        try
        {
            using var request = new HttpRequestMessage(HttpMethod.Post, new Uri(server, PushMessage.RelayPath)) { Content = new FormUrlEncodedContent(message.ToForm()) };
            request.Headers.Authorization = new("Bearer", Convert.ToHexString(secret));
            using var answer = await Web.SendAsync(request, HttpCompletionOption.ResponseHeadersRead).ConfigureAwait(false);
            return answer.IsSuccessStatusCode ? null : $"Status {(int)answer.StatusCode}";
        }
        catch (Exception error) when (error is HttpRequestException or OperationCanceledException)
        {
            return error.Message;
        }
    }
}
