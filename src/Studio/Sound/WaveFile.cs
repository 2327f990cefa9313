namespace Pexlor.Studio;

/// <summary>Writes tracks as plain WAV, in 16 bits.</summary>
internal static class WaveFile
{
    private const int FrameBytes = 4;

    public static void Write(string path, Track track)
    {
        using var file = new BinaryWriter(File.Create(path));
        file.Write("RIFF"u8);
        file.Write(36 + track.Length * FrameBytes);
        file.Write("WAVEfmt "u8);
        file.Write(16);
        file.Write((short)1);
        file.Write((short)2);
        file.Write(Track.Rate);
        file.Write(Track.Rate * FrameBytes);
        file.Write((short)FrameBytes);
        file.Write((short)16);
        file.Write("data"u8);
        file.Write(track.Length * FrameBytes);
        for (var i = 0; i < track.Length; i++)
        {
            file.Write((short)Math.Round(track.Left[i] * short.MaxValue));
            file.Write((short)Math.Round(track.Right[i] * short.MaxValue));
        }
    }
}
