using NVorbis;
using OggVorbisEncoder;

namespace Pexlor.Studio;

/// <summary>Writes tracks as Ogg Vorbis, and reads them back as the game will hear them.</summary>
internal static class OggFile
{
    private const int Block = 1024;

    public static void Write(string path, Track track, float quality)
    {
        var info = VorbisInfo.InitVariableBitRate(2, Track.Rate, quality);
        var stream = new OggStream(serialNumber: 1);
        using var file = File.Create(path);
        stream.PacketIn(HeaderPacketBuilder.BuildInfoPacket(info));
        stream.PacketIn(HeaderPacketBuilder.BuildCommentsPacket(new Comments()));
        stream.PacketIn(HeaderPacketBuilder.BuildBooksPacket(info));
        WritePages(force: true);

        var encoder = ProcessingState.Create(info);
        // The encoder swallows the first block it is given; it gets the track's end, which is what a loop starts from.
        float[][] channels = [[.. track.Left[^Block..], .. track.Left], [.. track.Right[^Block..], .. track.Right]];
        for (var at = 0; at < channels[0].Length; at += Block)
        {
            encoder.WriteData(channels, Math.Min(Block, channels[0].Length - at), at);
            WritePackets();
        }

        encoder.WriteEndOfStream();
        WritePackets();
        WritePages(force: true);

        void WritePackets()
        {
            while (!stream.Finished && encoder.PacketOut(out var packet))
            {
                stream.PacketIn(packet);
                WritePages(force: false);
            }
        }

        void WritePages(bool force)
        {
            while (stream.PageOut(out var page, force))
            {
                file.Write(page.Header);
                file.Write(page.Body);
            }
        }
    }

    public static Track Read(string path)
    {
        using var reader = new VorbisReader(path) { ClipSamples = false };
        List<float> left = [], right = [];
        var block = new float[Block * 2];
        while (reader.ReadSamples(block, 0, block.Length) is > 0 and var count)
        {
            for (var i = 0; i < count; i += 2)
            {
                left.Add(block[i]);
                right.Add(block[i + 1]);
            }
        }

        return new Track([.. left], [.. right]);
    }
}
