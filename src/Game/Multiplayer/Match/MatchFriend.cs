namespace Pexlor;

/// <summary>Whom a match between friends is played with.</summary>
/// <param name="Id">The friend's user id at the room service.</param>
/// <param name="IsHost">This player opens the room, and brings the picture.</param>
/// <param name="Picture">The host's own, which the guest is sent; without one, the next match picture.</param>
public sealed record MatchFriend(string Id, bool IsHost, Texture? Picture = null);
