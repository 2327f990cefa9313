using static System.Buffers.Binary.BinaryPrimitives;

namespace Pexlor.Engine;

/// <summary>The checksums of an Ogg file. The decoder passes over bad pages in silence, and would play what is left with holes in it.</summary>
internal static class OggPages
{
    private const int HeaderLength = 27;
    private const int ChecksumAt = 22;
    private const byte LastPage = 4;

    private static readonly uint[] Remainders = [.. Enumerable.Range(0, 256).Select(value => Remainder((uint)value << 24))];

    /// <summary>Throws unless every page is whole, up to the one that ends the sound.</summary>
    public static void Check(ReadOnlySpan<byte> file)
    {
        while (file.StartsWith("OggS"u8) && file.Length >= HeaderLength && file.Length >= HeaderLength + file[HeaderLength - 1])
        {
            var length = HeaderLength;
            foreach (var segment in file.Slice(HeaderLength, file[HeaderLength - 1]))
            {
                length += 1 + segment;
            }

            if (length > file.Length || Checksum(file[..length]) != ReadUInt32LittleEndian(file[ChecksumAt..]))
            {
                break;
            }

            if ((file[5] & LastPage) != 0)
            {
                return;
            }

            file = file[length..];
        }

        throw new InvalidDataException("The Ogg file is damaged or incomplete.");
    }

    private static uint Checksum(ReadOnlySpan<byte> page)
    {
        var sum = 0u;
        for (var i = 0; i < page.Length; i++)
        {
            var value = i is >= ChecksumAt and < ChecksumAt + 4 ? 0u : page[i];
            sum = (sum << 8) ^ Remainders[(sum >> 24) ^ value];
        }

        return sum;
    }

    private static uint Remainder(uint value)
    {
        for (var bit = 0; bit < 8; bit++)
        {
            value = (value << 1) ^ (value >> 31 == 0 ? 0 : 0x04C11DB7u);
        }

        return value;
    }
}
