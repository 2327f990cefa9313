using System.Collections.Concurrent;

namespace Pexlor.Engine;

/// <summary>A sound or a piece of music; nothing is read until it is needed.</summary>
public sealed class AudioClip
{
    /// <summary>Ogg files up to this size are kept unpacked; larger ones are decoded while they play.</summary>
    private const int LargestUnpacked = 128 * 1024;

    private static readonly ConcurrentDictionary<string, AudioClip> PackagedClips = new();

    private readonly Lazy<Func<SampleReader>?> opener;
    private float? seconds;

    private AudioClip(string name, string origin, Func<byte[]> read)
    {
        Name = name;
        opener = new Lazy<Func<SampleReader>?>(() => Load(origin, read));
    }

    public string Name { get; }

    /// <summary>Loads the clip if need be; false, with a line in the log, when it is missing or damaged.</summary>
    public bool IsReadable => opener.Value is not null;

    public float Seconds => seconds ??= Measure();

    internal bool IsLoaded => opener.IsValueCreated;

    /// <summary>Whether a reader can be had at once, without a file being read or a decoder set up.</summary>
    internal bool IsUnpacked { get; private set; }

    /// <summary>The packaged effect or music of this name.</summary>
    public static AudioClip Named(string name) => PackagedClips.GetOrAdd(
        name,
        name => new AudioClip(name, name, () => File.ReadAllBytes(Find(name) ?? throw new FileNotFoundException("There is no such sound."))));

    /// <summary>An Ogg Vorbis or WAV file on disk, named after the file.</summary>
    public static AudioClip FromFile(string path) => new(Path.GetFileNameWithoutExtension(path), path, () => File.ReadAllBytes(path));

    public static AudioClip FromBytes(string name, byte[] file) => new(name, name, () => file);

    public static bool Exists(string name) => Find(name) is not null;

    public override string ToString() => Name;

    internal SampleReader? Open() => opener.Value?.Invoke();

    private static string? Find(string name) => Packaged.Find($"Sounds/{name}.wav") ?? Packaged.Find($"Sounds/{name}.ogg") ?? Packaged.Find($"Music/{name}.ogg");

    private float Measure()
    {
        using var reader = Open();
        return reader is null ? 0 : (float)reader.Frames / reader.Rate;
    }

    private Func<SampleReader>? Load(string origin, Func<byte[]> read)
    {
        try
        {
            var file = read();
            if (WaveFile.Is(file))
            {
                return Keep(WaveFile.Read(file));
            }

            OggPages.Check(file);
            using var ogg = new OggReader(file);
            if (file.Length <= LargestUnpacked)
            {
                return Keep(MemoryReader.Unpack(ogg));
            }

            seconds = (float)ogg.Frames / ogg.Rate;
            return () => new OggReader(file);
        }
        catch (Exception exception)
        {
            // The decoder answers damaged data with exceptions of many kinds.
            Log.Warn($"The sound {origin} could not be read: {exception.Message}");
            StandInBanner.Show(origin);
            return null;
        }
    }

    private Func<SampleReader> Keep(MemoryReader sound)
    {
        IsUnpacked = true;
        return sound.Copy;
    }
}
