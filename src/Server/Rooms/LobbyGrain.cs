namespace Pexlor.Server;

/// <summary>Never calls a room, so a room may wait for it. When it is lost, the open rooms refill it within a second.</summary>
public sealed class LobbyGrain : Grain, ILobbyGrain
{
    private readonly Lobby lobby = new();

    public Task Report(string room, int level, double createdAt, int freeSeats)
    {
        lobby.Report(new(room, level, createdAt, freeSeats), ServerClock.Now);
        return Task.CompletedTask;
    }

    public Task<string?> Offer(int fromLevel, int toLevel, string[] tried) => Task.FromResult(lobby.Offer(new("", fromLevel, toLevel), tried, ServerClock.Now));
}
