namespace Pexlor.Server;

/// <summary>Who is online, among the users whose ids begin alike. There is a fixed number of these, and they hold nobody without a line.</summary>
public interface IPresenceGrain : IGrainWithIntegerKey
{
    /// <summary>One of a user's connections stands; it says so again before <see cref="PresenceGrain.LapseSeconds"/> have passed.</summary>
    Task Report(string userId, Guid connection, bool isInRoom, IPushObserver ear);

    Task Forget(string userId, Guid connection);

    /// <summary>Answers for each user, in the order of asking.</summary>
    Task<(bool IsOnline, bool IsInRoom)[]> Look([Immutable] string[] userIds);

    /// <summary>Counts a push message that a user sends; false for one too many, or from somebody who is not online.</summary>
    Task<bool> CountPush(string userId);

    /// <summary>Hands a notice to every connection of a user that stands.</summary>
    Task Push(string userId, [Immutable] byte[] notice);
}
