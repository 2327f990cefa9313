namespace Pexlor.Server;

/// <summary>The <see cref="Lobby"/> of one name, size and level property.</summary>
public interface ILobbyGrain : IGrainWithStringKey
{
    Task Report(string room, int level, double createdAt, int freeSeats);

    Task<string?> Offer(int fromLevel, int toLevel, string[] tried);
}
