/*
 * Takes one message apart in the order in which it was written. Byte, Int and Double draw on Next,
 * the only method that moves the shared position; strings and byte arrays go through Counted, and
 * records are composed of these readers. A fault sets a flag that is never cleared, so a caller
 * may read a whole request and look at IsWhole once at the end.
 */
using System.Buffers.Binary;
using System.Text;
using System.Text.Unicode;

namespace Pexlor.Rooms;

/// <summary>Reads bytes that anybody may have made. It never throws: after the first fault it gives empty values, and <see cref="IsWhole"/> stays false.</summary>
internal sealed class WireReader(byte[] message)
{
    /// <summary>
    /// Eight bytes, because Double is the widest fixed read. Next hands these out after a fault, so
    /// that Byte, Int and Double find enough bytes to decode.
    /// </summary>
    private static readonly byte[] Zeros = new byte[8];

    private int position;
    private bool hasFailed;

    /// <summary>Whether all went well and nothing is left over.</summary>
    public bool IsWhole => !hasFailed && position == message.Length;

    public byte Byte() => Next(1)[0];

    public bool Bool() => Checked(Byte(), value => value <= 1) == 1;

    public int Int() => BinaryPrimitives.ReadInt32LittleEndian(Next(4));

    public double Double() => BinaryPrimitives.ReadDoubleLittleEndian(Next(8));

    public double Time() => Checked(Double(), double.IsFinite);

    public string Text()
    {
        var bytes = Counted();
        hasFailed |= !Utf8.IsValid(bytes);
        // The flag covers earlier faults as well, so text after a fault is empty even if its own
        // bytes are valid.
        return hasFailed ? "" : Encoding.UTF8.GetString(bytes);
    }

    public string Name() => Checked(Text(), text => text.Length <= RoomLimits.NameLength);

    public string RoomName() => Checked(Text(), RoomNames.IsValid);

    public T[] List<T>(int most, Func<T> read)
    {
        var count = Checked(Int(), count => count >= 0 && count <= most);
        // A count of -1, or one above the caller's limit, allocates nothing and reads no items.
        var items = new T[hasFailed ? 0 : count];
        for (var i = 0; i < items.Length; i++)
        {
            items[i] = read();
        }

        return items;
    }

    public object[] Values() => List(RoomLimits.Values, Value);

    public Dictionary<string, object> Properties()
    {
        var table = new Dictionary<string, object>();
        foreach (var (key, value) in List(RoomLimits.Properties, () => (Name(), Value())))
        {
            // A key that comes twice keeps its last value.
            table[key] = value;
        }

        return table;
    }

    /// <summary>
    /// Arguments run from left to right and the initializer last, which must match the order in
    /// WireWriter.Player.
    /// </summary>
    public RoomPlayer Player() => new(Int(), Name(), Name(), Properties()) { IsInactive = Bool() };

    public RoomObject Object() => new(Int(), Name(), Bool());

    public RoomOptions Options() => Checked(new RoomOptions(Int(), Name(), Name(), Int()), options => options.IsValid);

    public Guest Guest() => new(Name(), Properties());

    public LevelFilter Filter() => Checked(LevelFilter.Parse(Name()), filter => filter is not null) ?? default;

    /// <summary>
    /// Returns the value even when it is unsound; only IsWhole tells the difference.
    /// </summary>
    public T Checked<T>(T value, Func<T, bool> isSound)
    {
        hasFailed |= !isSound(value);
        return value;
    }

    private object Value() => (ValueKind)Byte() switch
    {
        ValueKind.Bool => Bool(),
        ValueKind.Byte => Byte(),
        ValueKind.Int => Int(),
        ValueKind.Float => BitConverter.Int32BitsToSingle(Int()),
        ValueKind.Double => Double(),
        ValueKind.Text => Text(),
        ValueKind.Bytes => Counted().ToArray(),
        _ => Checked("", _ => false),
    };

    private ReadOnlySpan<byte> Counted()
    {
        var count = Int();
        // Compared with what is left, since adding a huge count to position could overflow. With
        // 10 bytes and position 4, a count of 7 fails.
        hasFailed |= count < 0 || count > message.Length - position;
        return hasFailed ? [] : Next(count);
    }

    private ReadOnlySpan<byte> Next(int count)
    {
        hasFailed |= count > message.Length - position;
        if (hasFailed)
        {
            return Zeros;
        }

        position += count;
        return message.AsSpan(position - count, count);
    }
}
