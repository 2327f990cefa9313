namespace Pexlor.Server;

/// <summary>The connections of the user of one id, on whichever machine.</summary>
public interface IUserGrain : IGrainWithStringKey
{
    /// <summary>One of the user's connections stands; it says so again before <see cref="UserGrain.LapseSeconds"/> have passed.</summary>
    Task Report(Guid connection, bool isInRoom, IPushObserver ear);

    Task Forget(Guid connection);

    Task<(bool IsOnline, bool IsInRoom)> Look();

    /// <summary>Counts a push message that this user sends; false for one too many.</summary>
    Task<bool> CountPush();

    /// <summary>Hands a notice to every connection that stands.</summary>
    Task Push([Immutable] byte[] notice);
}
