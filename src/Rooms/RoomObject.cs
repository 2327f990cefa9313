namespace Pexlor.Rooms;

/// <summary>Something of which every player in the room has a copy.</summary>
/// <param name="IsKept">Whether it stays when its owner drops or leaves.</param>
public sealed record RoomObject(int ViewId, string Template, bool IsKept)
{
    public const int IdsPerActor = 1000;

    public int Owner => OwnerOf(ViewId);

    public static int OwnerOf(int viewId) => viewId / IdsPerActor;
}
