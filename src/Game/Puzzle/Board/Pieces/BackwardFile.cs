using Microsoft.Win32.SafeHandles;

namespace Pexlor;

/// <summary>Reads a file from its last byte to its first, without ever holding it whole.</summary>
internal sealed class BackwardFile(SafeFileHandle file) : Stream
{
    public override bool CanRead => true;

    public override bool CanSeek => true;

    public override bool CanWrite => false;

    public override long Length { get; } = RandomAccess.GetLength(file);

    public override long Position { get; set; }

    public override int Read(byte[] buffer, int offset, int count)
    {
        var part = buffer.AsSpan(offset, (int)Math.Clamp(Length - Position, 0, count));
        if (part.IsEmpty || !TryFill(part, Length - Position - part.Length))
        {
            return 0;
        }

        part.Reverse();
        Position += part.Length;
        return part.Length;
    }

    public override long Seek(long offset, SeekOrigin origin) =>
        Position = offset + origin switch { SeekOrigin.Current => Position, SeekOrigin.End => Length, _ => 0 };

    public override void Flush()
    {
    }

    public override void SetLength(long value) => throw new NotSupportedException();

    public override void Write(byte[] buffer, int offset, int count) => throw new NotSupportedException();

    // The decoder calls from native code, which no exception may cross; it takes an early end for damage.
    private bool TryFill(Span<byte> part, long from)
    {
        try
        {
            return RandomAccess.Read(file, part, from) == part.Length;
        }
        catch (IOException)
        {
            return false;
        }
    }
}
