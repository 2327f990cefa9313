using static System.Buffers.Binary.BinaryPrimitives;

namespace Pexlor.Engine;

/// <summary>Unpacks the plain WAV files that sound editors write: whole numbers of 8 to 32 bits, or floats.</summary>
internal static class WaveFile
{
    private const int Whole = 1;
    private const int Float = 3;
    private const int Extended = 0xFFFE;

    public static bool Is(ReadOnlySpan<byte> file) => file.StartsWith("RIFF"u8);

    public static MemoryReader Read(ReadOnlySpan<byte> file)
    {
        var format = Chunk(file, "fmt "u8);
        var coding = ReadUInt16LittleEndian(format);
        if (coding == Extended)
        {
            coding = ReadUInt16LittleEndian(format[24..]);
        }

        int channels = ReadUInt16LittleEndian(format[2..]);
        var rate = ReadInt32LittleEndian(format[4..]);
        var width = ReadUInt16LittleEndian(format[14..]) / 8;
        if ((coding, width) is not ((Whole, >= 1 and <= 4) or (Float, 4)) || channels == 0 || rate is < 1000 or > 384000)
        {
            throw new InvalidDataException("This kind of WAV file is not supported.");
        }

        var data = Chunk(file, "data"u8);
        var sound = new MemoryReader.Frame[data.Length / (channels * width)];
        var right = Math.Min(channels - 1, 1) * width;
        for (var i = 0; i < sound.Length; i++)
        {
            var frame = data[(i * channels * width)..];
            sound[i] = MemoryReader.Frame.Of(new Vector2(Sample(frame, coding, width), Sample(frame[right..], coding, width)));
        }

        return new MemoryReader(sound, rate);
    }

    private static float Sample(ReadOnlySpan<byte> bytes, int coding, int width) => (coding, width) switch
    {
        (Float, _) => ReadSingleLittleEndian(bytes),
        (_, 1) => (bytes[0] - 128) / 128f,
        _ => (ReadInt16LittleEndian(bytes[(width - 2)..]) + (width > 2 ? bytes[width - 3] / 256f : 0)) / 32768,
    };

    private static ReadOnlySpan<byte> Chunk(ReadOnlySpan<byte> file, ReadOnlySpan<byte> name)
    {
        var rest = file[12..];
        while (rest.Length >= 8)
        {
            var length = (int)Math.Min(ReadUInt32LittleEndian(rest[4..]), rest.Length - 8);
            if (rest.StartsWith(name))
            {
                return rest.Slice(8, length);
            }

            rest = rest[Math.Min(8 + length + length % 2, rest.Length)..];
        }

        throw new InvalidDataException("The WAV file is incomplete.");
    }
}
