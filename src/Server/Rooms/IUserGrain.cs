namespace Pexlor.Server;

/// <summary>Whether the user of one id is connected, on whichever machine.</summary>
public interface IUserGrain : IGrainWithStringKey
{
    /// <summary>One of the user's connections stands; it says so again before <see cref="UserGrain.LapseSeconds"/> have passed.</summary>
    Task Report(Guid connection, bool isInRoom);

    Task Forget(Guid connection);

    Task<(bool IsOnline, bool IsInRoom)> Look();
}
