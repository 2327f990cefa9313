using System.Buffers.Binary;

namespace Pexlor.Engine;

/// <summary>What a decoder holds for itself, beside the pixels that it hands out. A tiny file can ask for gigabytes this way.</summary>
internal static class DecoderMemory
{
    private const int PngDepthAt = 24;
    private const int PngInterlaceAt = 28;
    private const byte StartOfScan = 0xDA;
    private const float MostForJpeg = 8;

    public static float BytesPerPixel(SKEncodedImageFormat format, ReadOnlySpan<byte> file) => format switch
    {
        SKEncodedImageFormat.Jpeg => OfJpeg(file),
        SKEncodedImageFormat.Png => file[PngInterlaceAt] == 0 ? 0 : file[PngDepthAt] == 16 ? 8 : 4,
        SKEncodedImageFormat.Bmp => 0,
        _ => 5,
    };

    /// <summary>A JPEG of one scan is decoded a few rows at a time; one of several keeps two bytes for every sample until the last.</summary>
    private static float OfJpeg(ReadOnlySpan<byte> file)
    {
        ReadOnlySpan<byte> channels = [];
        var isProgressive = false;
        for (var at = 2; at + 4 < file.Length && file[at] == 0xFF;)
        {
            var (marker, length) = (file[at + 1], BinaryPrimitives.ReadUInt16BigEndian(file[(at + 2)..]));
            if (marker is < 0xC0 or (>= 0xD0 and <= 0xD9) or 0xFF || at + 2 + length > file.Length)
            {
                break;
            }

            if (marker is 0xC0 or 0xC1 or 0xC2 or 0xC9 or 0xCA && length > 8)
            {
                channels = file.Slice(at + 10, length - 8);
                isProgressive = marker is 0xC2 or 0xCA;
            }
            else if (marker == StartOfScan && channels.Length >= 3)
            {
                return !isProgressive && file[at + 4] == channels.Length / 3 ? 0 : 2 * SamplesPerPixel(channels);
            }

            at += 2 + length;
        }

        return MostForJpeg;
    }

    private static float SamplesPerPixel(ReadOnlySpan<byte> channels)
    {
        var (all, most) = (0, 1);
        for (var at = 1; at < channels.Length; at += 3)
        {
            var samples = (channels[at] >> 4) * (channels[at] & 15);
            (all, most) = (all + samples, Math.Max(most, samples));
        }

        return all / (float)most;
    }
}
