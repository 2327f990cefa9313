using Pexlor.Rooms;

namespace Pexlor;

/// <summary>Tells who has left the room, and keeps a copy of each of its networked objects in the scene.</summary>
public sealed class RoomManager : PhotonSingleton<RoomManager>
{
    public const int LocalPlayer = -1;

    // A peer names the template, so only these are ever made.
    private static readonly string[] Templates = ["NPlayer", "AI4Player"];

    private readonly Dictionary<int, Node> copies = [];

    /// <summary>The actor number of whoever left or dropped, or <see cref="LocalPlayer"/>.</summary>
    public static event Action<int>? OnRoomLeftCallBack;

    protected override void Enable()
    {
        RoomClient.LeftRoom += OnLeftRoom;
        RoomClient.PlayerLeft += OnPlayerLeftRoom;
        RoomClient.ObjectCreated += MakeCopy;
        RoomClient.ObjectDestroyed += DestroyCopy;
    }

    protected override void Disable()
    {
        RoomClient.LeftRoom -= OnLeftRoom;
        RoomClient.PlayerLeft -= OnPlayerLeftRoom;
        RoomClient.ObjectCreated -= MakeCopy;
        RoomClient.ObjectDestroyed -= DestroyCopy;
    }

    private static void OnLeftRoom() => Runtime.Raise(OnRoomLeftCallBack, LocalPlayer, "A listener of the room");

    private static void OnPlayerLeftRoom(RoomPlayer player) => Runtime.Raise(OnRoomLeftCallBack, player.Actor, "A listener of the room");

    private void MakeCopy(RoomObject item)
    {
        var path = $"Network/{item.Template}";
        if (!Templates.Contains(item.Template) || !Template.Exists(path))
        {
            PeerLog.Ignored(item.Owner, "an unknown object");
            return;
        }

        copies[item.ViewId] = Template.Spawn<NetworkView>(path, Node, prepare: view => view.Attach(item, RoomClient.Room?.Player(item.Owner))).Node;
    }

    private void DestroyCopy(RoomObject item)
    {
        if (copies.Remove(item.ViewId, out var copy))
        {
            copy.OrNull()?.DestroyNow();
        }
    }
}
