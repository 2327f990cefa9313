using System.Buffers.Binary;

namespace Pexlor.Engine;

/// <summary>What a decoder does not tell about a file.</summary>
/// <param name="BytesPerPixel">What the decoder holds for itself, beside the pixels that it hands out. A tiny file can ask for gigabytes this way.</param>
/// <param name="IsInterlaced">It comes coarse first and then finer, so that a part of the file looks like a whole, blurred picture.</param>
/// <param name="LacksPasses">It is known to end before its finest pass begins.</param>
/// <param name="Origin">How the camera was held, where the decoder passes over that.</param>
internal readonly record struct PhotoHeader(float BytesPerPixel, bool IsInterlaced = false, bool LacksPasses = false, SKEncodedOrigin? Origin = null)
{
    private const int PngChunksAt = 8;
    private const ushort OrientationTag = 0x0112;
    private const int PngDepthAt = 24;
    private const int PngInterlaceAt = 28;
    private const byte StartOfScan = 0xDA;
    private const float MostForJpeg = 8;

    public static PhotoHeader Of(SKEncodedImageFormat format, ReadOnlySpan<byte> file) => format switch
    {
        SKEncodedImageFormat.Jpeg => OfJpeg(file),
        SKEncodedImageFormat.Png when file[PngInterlaceAt] != 0 => new(file[PngDepthAt] == 16 ? 8 : 4, IsInterlaced: true, Origin: OriginInPng(file)),
        SKEncodedImageFormat.Png => new(0, Origin: OriginInPng(file)),
        SKEncodedImageFormat.Bmp => new(0),
        _ => new(5),
    };

    private static SKEncodedOrigin? OriginInPng(ReadOnlySpan<byte> file)
    {
        const int frame = 12;
        for (var at = PngChunksAt; at + frame <= file.Length;)
        {
            var length = BinaryPrimitives.ReadUInt32BigEndian(file[at..]);
            if (length > file.Length - at - frame)
            {
                return null;
            }

            if (file.Slice(at + 4, 4).SequenceEqual("eXIf"u8))
            {
                return OriginInExif(file.Slice(at + 8, (int)length));
            }

            at += frame + (int)length;
        }

        return null;
    }

    private static SKEncodedOrigin? OriginInExif(ReadOnlySpan<byte> exif)
    {
        const int entrySize = 12;
        if (exif.Length < 8)
        {
            return null;
        }

        var isLittle = exif[0] == 'I';
        var entriesAt = (isLittle ? BinaryPrimitives.ReadUInt32LittleEndian(exif[4..]) : BinaryPrimitives.ReadUInt32BigEndian(exif[4..])) + 2L;
        for (var at = entriesAt; at + entrySize <= exif.Length; at += entrySize)
        {
            var entry = exif.Slice((int)at, entrySize);
            if (Short(entry) == OrientationTag)
            {
                return Short(entry[8..]) is >= 1 and <= 8 and var origin ? (SKEncodedOrigin)origin : null;
            }
        }

        return null;

        ushort Short(ReadOnlySpan<byte> bytes) => isLittle ? BinaryPrimitives.ReadUInt16LittleEndian(bytes) : BinaryPrimitives.ReadUInt16BigEndian(bytes);
    }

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
