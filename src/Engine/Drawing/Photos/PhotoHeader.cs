using System.Buffers.Binary;

namespace Pexlor.Engine;

/// <summary>What a decoder does not tell about a file.</summary>
/// <param name="BytesPerPixel">What the decoder holds for itself, beside the pixels that it hands out. A tiny file can ask for gigabytes this way.</param>
/// <param name="IsInterlaced">It comes coarse first and then finer, so that a part of the file looks like a whole, blurred picture.</param>
/// <param name="LacksPasses">It is known to end before its finest pass begins.</param>
internal readonly record struct PhotoHeader(float BytesPerPixel, bool IsInterlaced = false, bool LacksPasses = false)
{
    private const int PngDepthAt = 24;
    private const int PngInterlaceAt = 28;
    private const byte StartOfScan = 0xDA;
    private const float MostForJpeg = 8;

    public static PhotoHeader Of(SKEncodedImageFormat format, ReadOnlySpan<byte> file) => format switch
    {
        SKEncodedImageFormat.Jpeg => OfJpeg(file),
        SKEncodedImageFormat.Png when file[PngInterlaceAt] != 0 => new(file[PngDepthAt] == 16 ? 8 : 4, IsInterlaced: true),
        SKEncodedImageFormat.Png or SKEncodedImageFormat.Bmp => new(0),
        _ => new(5),
    };

    /// <summary>A JPEG of one scan is decoded a few rows at a time; one of several keeps two bytes for every sample until the last.</summary>
    private static PhotoHeader OfJpeg(ReadOnlySpan<byte> file)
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
                var count = channels.Length / 3;
                return !isProgressive && file[at + 4] == count
                    ? new(0)
                    : new(2 * SamplesPerPixel(channels), LacksPasses: isProgressive && FinestScans(file[at..]) < count);
            }

            at += 2 + length;
        }

        return new(MostForJpeg);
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

    /// <summary>Counts the scans that bring one channel's highest frequency down to its last bit.</summary>
    private static int FinestScans(ReadOnlySpan<byte> scans)
    {
        var count = 0;
        while (scans.IndexOf<byte>([0xFF, StartOfScan]) is >= 0 and var at)
        {
            scans = scans[(at + 2)..];
            count += scans is [0, 8, 1, _, _, _, 63, var bits, ..] && (bits & 15) == 0 ? 1 : 0;
        }

        return count;
    }
}
