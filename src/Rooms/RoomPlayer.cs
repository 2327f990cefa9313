namespace Pexlor.Rooms;

/// <summary>Somebody who has a seat. All but the actor number and the user id is their own claim.</summary>
public sealed class RoomPlayer(int actor, string userId, string nickName, IEnumerable<KeyValuePair<string, object>> properties)
{
    private readonly Dictionary<string, object> properties = new(properties);

    public int Actor => actor;

    public string UserId => userId;

    public string NickName => nickName;

    public IReadOnlyDictionary<string, object> Properties => properties;

    /// <summary>Dropped, and may still come back.</summary>
    public bool IsInactive { get; internal set; }

    internal bool TryWrite(IReadOnlyDictionary<string, object> written) => properties.TryMerge(written);
}
