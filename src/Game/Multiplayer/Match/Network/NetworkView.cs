using Pexlor.Rooms;

namespace Pexlor;

/// <summary>Marks the root of a template in Prefabs/Network, of which every player in the room has a copy. It is set before anything wakes.</summary>
public sealed class NetworkView : Component
{
    public int ViewID { get; private set; }

    /// <summary>Null for a kept object whose maker had left before this copy was made.</summary>
    public RoomPlayer? Owner { get; private set; }

    public bool IsMine => Owner?.UserId == NetworkManager.Client.UserId;

    internal void Attach(RoomObject item, RoomPlayer? owner) => (ViewID, Owner) = (item.ViewId, owner);
}
