using Pexlor.Rooms;

namespace Pexlor;

/// <summary>Packs a list of computer players into one value of an event. The bytes come from a peer, so they name no types and every size has a limit.</summary>
public static class MySerializer
{
    private const byte Version = 1;
    private const int MostBytes = 4096;
    private const int MostPlayers = 3;
    private const int MostProperties = 16;

    public static byte[] GetDataBytes(IReadOnlyList<AIDataCarrier> players)
    {
        using var bytes = new MemoryStream();
        using var writer = new BinaryWriter(bytes);
        writer.Write([Version, checked((byte)players.Count)]);
        foreach (var player in players)
        {
            writer.Write(player._score);
            writer.Write([player.position_inRoom, checked((byte)player.properties.Count)]);
            foreach (var (key, value) in player.properties)
            {
                writer.Write(key);
                writer.Write(value is int);
                if (value is int number)
                {
                    writer.Write(number);
                }
                else
                {
                    writer.Write((string)value);
                }
            }

            Array.ForEach([player.nikName, player.userUID, player.avtarID], writer.Write);
        }

        return bytes.ToArray();
    }

    /// <summary>Null for anything but a whole list within the limits.</summary>
    public static List<AIDataCarrier>? GetObjFromBytes(byte[] databytes)
    {
        if (databytes is not [Version, <= MostPlayers and var count, ..] || databytes.Length > MostBytes)
        {
            return null;
        }

        using var reader = new BinaryReader(new MemoryStream(databytes[2..]));
        try
        {
            List<AIDataCarrier> players = [.. Enumerable.Range(0, count).Select(_ => ReadPlayer(reader))];
            return reader.BaseStream.Position == reader.BaseStream.Length ? players : null;
        }
        catch (Exception fault) when (fault is IOException or FormatException)
        {
            return null;
        }
    }

    private static AIDataCarrier ReadPlayer(BinaryReader reader)
    {
        string Words() => reader.ReadString() is { Length: <= RoomLimits.NameLength } text ? text : throw new FormatException("A text is too long.");

        var (score, seat) = (reader.ReadInt32(), reader.ReadByte());
        var count = reader.ReadByte() is <= MostProperties and var told ? told : throw new FormatException("Too many properties.");
        Dictionary<string, object> properties = [];
        for (var index = 0; index < count; index++)
        {
            properties[Words()] = reader.ReadBoolean() ? reader.ReadInt32() : Words();
        }

        return new(score, seat, properties, Nickname.Clean(Words()), Words(), Words());
    }
}
