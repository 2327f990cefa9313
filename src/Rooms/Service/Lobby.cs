namespace Pexlor.Rooms;

/// <summary>The open rooms of one lobby name, size and level property. It is only a hint: the room has the last word.</summary>
public sealed class Lobby
{
    /// <summary>How many offers a random join tries before it fails.</summary>
    public const int Offers = 3;

    private const double LapseSeconds = 3;

    private readonly OrderedDictionary<string, (RoomListing Room, double ReportedAt)> entries = [];

    public static string KeyOf(RoomOptions options) => $"{options.Lobby}.{options.Size}.{options.Property}";

    public static string KeyOf(Request.JoinRandom request) => KeyOf(new RoomOptions(request.Size, request.Lobby, request.Filter.Property));

    /// <summary>Open rooms report each second and whenever their seats change.</summary>
    public void Report(RoomListing room, double now)
    {
        if (room.FreeSeats > 0)
        {
            entries[room.Name] = (room, now);
        }
        else
        {
            entries.Remove(room.Name);
        }
    }

    /// <summary>The oldest room that suits and has not been tried. Its seat is reserved until the room reports again.</summary>
    public string? Offer(LevelFilter filter, IReadOnlyCollection<string> tried, double now)
    {
        foreach (var lapsed in entries.Where(entry => now - entry.Value.ReportedAt > LapseSeconds).ToArray())
        {
            entries.Remove(lapsed.Key);
        }

        var suiting = entries.Values.Where(entry => entry.Room.FreeSeats > 0 && filter.Admits(entry.Room.Level) && !tried.Contains(entry.Room.Name)).ToArray();
        if (suiting.Length == 0)
        {
            return null;
        }

        var (room, reportedAt) = suiting.MinBy(entry => entry.Room.CreatedAt);
        entries[room.Name] = (room with { FreeSeats = room.FreeSeats - 1 }, reportedAt);
        return room.Name;
    }
}
