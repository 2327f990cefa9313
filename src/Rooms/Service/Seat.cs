namespace Pexlor.Rooms;

/// <summary>All that a room keeps about one player.</summary>
internal sealed class Seat(RoomPlayer player)
{
    public RoomPlayer Player => player;

    public int Actor => player.Actor;

    /// <summary>Null while the player is dropped.</summary>
    public ISeatLine? Line { get; private set; }

    /// <summary>When the player was last heard, or dropped.</summary>
    public double Since { get; set; }

    /// <summary>The highest numbered request that has been applied.</summary>
    public int Applied { get; set; }

    /// <summary>How many of the room's cached messages are this player's.</summary>
    public int Cached { get; set; }

    public int CachedBytes { get; set; }

    public void Connect(ISeatLine? line, double now)
    {
        Line = line;
        Since = now;
        player.IsInactive = line is null;
    }
}
