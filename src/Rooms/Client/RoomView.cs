namespace Pexlor.Rooms;

/// <summary>A room as one client knows it. During a drop it stays as it last was, without its objects.</summary>
public sealed class RoomView
{
    internal RoomView(Notice.Joined joined, RoomPlayer me)
    {
        Name = joined.Name;
        Options = joined.Options;
        IsOpen = joined.IsOpen;
        MasterActor = joined.Master;
        Me = me;
        Seated = [.. joined.Players];
        Table = new(joined.Properties);
    }

    public string Name { get; }

    public RoomOptions Options { get; }

    public bool IsOpen { get; internal set; }

    public RoomPlayer Me { get; }

    public int MasterActor { get; internal set; }

    public RoomPlayer? Master => Player(MasterActor);

    /// <summary>By actor number, inactive ones included.</summary>
    public IReadOnlyList<RoomPlayer> Players => Seated;

    public int ActiveCount => Seated.Count(player => !player.IsInactive);

    public IReadOnlyDictionary<string, object> Properties => Table;

    public IReadOnlyList<RoomObject> Objects => Things;

    internal List<RoomPlayer> Seated { get; }

    internal Dictionary<string, object> Table { get; }

    internal List<RoomObject> Things { get; } = [];

    public RoomPlayer? Player(int actor) => Seated.Find(player => player.Actor == actor);
}
