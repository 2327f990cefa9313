/*
 * Appends values to one growing buffer, from which ToArray copies the finished message. Nearly
 * every method returns the same writer, so a chain of calls reads in the order of the bytes. That
 * order is the whole format: a change to a method here needs the same change in its namesake in
 * WireReader.
 */
using System.Buffers;
using System.Buffers.Binary;
using System.Text;

namespace Pexlor.Rooms;

/// <summary>Puts a message together; <see cref="WireReader"/> takes it apart.</summary>
internal sealed class WireWriter
{
    private readonly ArrayBufferWriter<byte> buffer = new(64);

    public byte[] ToArray() => buffer.WrittenSpan.ToArray();

    public WireWriter Byte(byte value)
    {
        Next(1)[0] = value;
        return this;
    }

    public WireWriter Bool(bool value) => Byte(value ? (byte)1 : (byte)0);

    public WireWriter Int(int value)
    {
        BinaryPrimitives.WriteInt32LittleEndian(Next(4), value);
        return this;
    }

    public WireWriter Double(double value)
    {
        BinaryPrimitives.WriteDoubleLittleEndian(Next(8), value);
        return this;
    }

    public WireWriter Bytes(ReadOnlySpan<byte> value)
    {
        // Int puts the length down first and returns this writer, whose buffer then takes the
        // content.
        Int(value.Length).buffer.Write(value);
        return this;
    }

    /// <summary>
    /// The length counts UTF-8 bytes, not characters: "é" is written as 2 and two bytes.
    /// </summary>
    public WireWriter Text(string value) => Bytes(Encoding.UTF8.GetBytes(value));

    /// <summary>
    /// The callback must append to this same writer; what it returns is ignored.
    /// </summary>
    public WireWriter List<T>(IReadOnlyCollection<T> items, Func<T, WireWriter> write)
    {
        Int(items.Count);
        foreach (var item in items)
        {
            write(item);
        }

        return this;
    }

    public WireWriter Values(object[] values) => List(values, Value);

    public WireWriter Properties(IReadOnlyDictionary<string, object> table) => List(table, entry => Text(entry.Key).Value(entry.Value));

    public WireWriter Player(RoomPlayer player) =>
        Int(player.Actor).Text(player.UserId).Text(player.NickName).Properties(player.Properties).Bool(player.IsInactive);

    public WireWriter Object(RoomObject item) => Int(item.ViewId).Text(item.Template).Bool(item.IsKept);

    public WireWriter Options(RoomOptions options) => Int(options.Size).Text(options.Lobby).Text(options.Property).Int(options.Level);

    public WireWriter Guest(Guest guest) => Text(guest.NickName).Properties(guest.Properties);

    /// <summary>
    /// The kind byte goes first, as the reader chooses its method by it. A float travels as the
    /// four bytes of an Int. Null or another type, such as long, throws when earlier parts are
    /// already in the buffer, so that writer must not be used further.
    /// </summary>
    private WireWriter Value(object value) => value switch
    {
        bool flag => Byte((byte)ValueKind.Bool).Bool(flag),
        byte small => Byte((byte)ValueKind.Byte).Byte(small),
        int whole => Byte((byte)ValueKind.Int).Int(whole),
        float single => Byte((byte)ValueKind.Float).Int(BitConverter.SingleToInt32Bits(single)),
        double number => Byte((byte)ValueKind.Double).Double(number),
        string text => Byte((byte)ValueKind.Text).Text(text),
        byte[] bytes => Byte((byte)ValueKind.Bytes).Bytes(bytes),
        _ => throw new ArgumentException($"A room cannot carry a {value?.GetType().Name ?? "null"}.", nameof(value)),
    };

    private Span<byte> Next(int count)
    {
        // GetSpan may give more than was asked for, hence the slice. The caller must fill the span
        // before the next write, which may move the buffer.
        var span = buffer.GetSpan(count)[..count];
        buffer.Advance(count);
        return span;
    }
}
