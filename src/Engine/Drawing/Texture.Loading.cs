namespace Pexlor.Engine;

// Every way of loading answers none, and logs the reason, for a picture that is missing or damaged.
// A maxSide above 0 scales the picture down so that its longer side has at most that many pixels.
public sealed partial class Texture
{
    /// <summary>Twice the largest screen each way. A file of a few kilobytes can claim any size, and a dozen may be decoded at once.</summary>
    private const long MostPixels = 32L * 1024 * 1024;

    /// <summary>For what the game has written itself.</summary>
    private const long MostOwnPixels = 4 * MostPixels;

    private static readonly string[] Extensions = ["", ".png", ".jpg", ".webp"];
    private static readonly Dictionary<string, WeakReference<Texture>> SharedByPath = [];

    /// <summary>The file of a packaged picture ("Pictures/logo", the extension may be left out); none when there is no such picture.</summary>
    public static string? FindResource(string path) =>
        Extensions.Select(extension => Path.Combine(Folders.Resources, path + extension)).FirstOrDefault(File.Exists);

    public static Texture? FromResource(string path, int maxSide = 0) =>
        FromFile(FindResource(path) ?? Path.Combine(Folders.Resources, path), maxSide);

    /// <summary>A packaged picture, decoded once for all who show it at the same time. Not to be disposed.</summary>
    public static Texture? Shared(string path)
    {
        lock (SharedByPath)
        {
            if (SharedByPath.TryGetValue(path, out var known) && known.TryGetTarget(out var texture) && !texture.IsDisposed)
            {
                return texture;
            }

            texture = FromResource(path);
            if (texture is not null)
            {
                SharedByPath[path] = new WeakReference<Texture>(texture);
            }

            return texture;
        }
    }

    public static Texture? FromFile(string path, int maxSide = 0)
    {
        var texture = Logged(path, () => Decode(File.ReadAllBytes(path), maxSide));
        texture?.Name = Path.GetFileNameWithoutExtension(path);
        return texture;
    }

    public static Texture? FromBytes(byte[] bytes, int maxSide = 0) => Logged($"of {bytes.Length} bytes", () => Decode(bytes, maxSide));

    /// <summary>For large files of the game's own, which are spared their stay in memory.</summary>
    public static Texture? FromStream(Stream stream) => Logged($"of {stream.Length} bytes", () =>
    {
        using var codec = SKCodec.Create(stream);
        return Decode(codec, maxSide: 0, MostOwnPixels);
    });

    /// <summary>Decodes on a worker and answers on the main thread in a later frame.</summary>
    public static void LoadResource(string path, int maxSide, Action<Texture?> done) => MainQueue.Run(() => FromResource(path, maxSide), done);

    private static Texture? Logged(string name, Func<Texture> load)
    {
        try
        {
            return load();
        }
        catch (Exception error) when (StandIn.IsBadInput(error))
        {
            Log.Warn($"The picture {name} cannot be read: {error.Message}");
            return null;
        }
    }

    private static Texture Decode(byte[] bytes, int maxSide)
    {
        using var data = SKData.CreateCopy(bytes);
        using var codec = SKCodec.Create(data);
        return Decode(codec, maxSide);
    }

    private static Texture Decode(SKCodec? codec, int maxSide, long mostPixels = MostPixels)
    {
        if (codec is null)
        {
            throw new InvalidDataException("It is in no known format.");
        }

        var full = codec.Info.Size;
        if ((long)full.Width * full.Height > mostPixels)
        {
            throw new InvalidDataException($"{full.Width} x {full.Height} pixels are too many.");
        }

        var share = maxSide > 0 ? Math.Min(1, maxSide / (float)Math.Max(full.Width, full.Height)) : 1;
        var wanted = new SKSizeI(Math.Max(1, (int)MathF.Round(full.Width * share)), Math.Max(1, (int)MathF.Round(full.Height * share)));

        // JPEG can be decoded straight to eighths of its size, for a fraction of the work.
        var size = codec.GetScaledDimensions(MathF.Ceiling(share * 8) / 8);
        var opaque = codec.Info.AlphaType == SKAlphaType.Opaque;
        using var bitmap = new SKBitmap(Format(size.Width, size.Height).WithAlphaType(opaque ? SKAlphaType.Opaque : SKAlphaType.Premul));
        var result = codec.GetPixels(bitmap.Info, bitmap.GetPixels());
        if (result != SKCodecResult.Success)
        {
            throw new InvalidDataException($"It is damaged ({result}).");
        }

        bitmap.SetImmutable();
        var decoded = new Texture(SKImage.FromBitmap(bitmap));
        if (size == wanted)
        {
            return decoded;
        }

        using (decoded)
        {
            return decoded.Scaled(wanted.Width, wanted.Height);
        }
    }
}
