using System.Security.Cryptography;
using System.Text;
using System.Text.Json;
using System.Text.Json.Serialization;

namespace Pexlor;

/// <summary>The atlas of the puzzle that was left last, as a pair of files in the cache folder. Losing it costs nothing.</summary>
public sealed partial class AtlasCache(string name, PiecePress press, PuzzleLayout layout)
{
    private const string LastKey = "LastSavePuzzleTexture";
    private const string PictureFile = ".png";
    private const string RectsFile = ".json";

    private static readonly JsonSerializerOptions Json = new(JsonSerializerDefaults.Web) { TypeInfoResolver = RectJson.Default, RespectNullableAnnotations = true };

    // Pairs are read, written and deleted one at a time, in the order in which that was asked for.
    private static Task lastJob = Task.CompletedTask;

    private readonly string? path = PathOf(name);

    /// <summary>Removes the pair of a puzzle, if it has one.</summary>
    public static void Delete(string name)
    {
        var path = PathOf(name);
        Watch(Queue(() => Attempt(() => DeletePair(path))));
    }

    /// <summary>Removes every pair of ours, and pictures whose writing was cut short, and waits until they are gone.</summary>
    public static void DeleteAll()
    {
        var folder = Folders.Cache;
        Queue(() => Attempt(() =>
        {
            var patience = new Patience();
            foreach (var path in Directory.GetFiles(folder, $"*{PictureFile}").Select(file => file[..^PictureFile.Length]))
            {
                // A file that cannot be read must not keep the others.
                Attempt(() => patience.Run(() => DeletePair(IsOurs(path) ? path : null)));
            }
        })).Wait();
    }

    /// <summary>Removes the pair that shows a picture, once that is no longer the player's.</summary>
    public static void DeleteOf(string picture)
    {
        // A catalogue picture's title stands before its name.
        if (Path.GetFileNameWithoutExtension(Prefs.GetString(LastKey, "")) is var last && last[(last.LastIndexOf(',') + 1)..].StartsWith($"{picture}_", StringComparison.Ordinal))
        {
            Delete(last);
        }
    }

    /// <summary>The cached atlas when it shows exactly this picture and cut; otherwise a new one.</summary>
    public Task<PuzzleAtlas> LoadOrBuild() => Queue(() =>
    {
        PuzzleAtlas? atlas = null;
        Attempt(() => atlas = Read());
        if (atlas is null)
        {
            Attempt(() => DeletePair(path));
        }

        return atlas ?? PuzzleAtlas.capturePieceGenerate(press, layout.totalPiecesList);
    });

    /// <summary>Stores the atlas in place of any other puzzle's. A pair that is there already stays as it is.</summary>
    public Task Keep(Task<PuzzleAtlas> atlas)
    {
        var previous = Prefs.GetString(LastKey, "");
        if (previous != name + PictureFile && previous.EndsWith(PictureFile, StringComparison.Ordinal))
        {
            Delete(previous[..^PictureFile.Length]);
        }

        Prefs.SetString(LastKey, name + PictureFile);
        return Watch(Queue(() => Attempt(() => Write(atlas.Result))));
    }

    private static string? PathOf(string name) => SafeName.TryCombine(Folders.Cache, name, out var path) ? path : null;

    private static Task<T> Queue<T>(Func<T> job)
    {
        var queued = lastJob.ContinueWith(_ => job(), TaskScheduler.Default);
        lastJob = queued;
        return queued;
    }

    private static Task Watch(Task<bool> job)
    {
        MainQueue.When(job, _ => { });
        return job;
    }

    private static bool Attempt(Action work)
    {
        try
        {
            work();
            return true;
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Info($"The cached pieces cannot be used: {error.Message}");
            return false;
        }
    }

    // The folder may be a link to one with other programs' pictures. Ours begin with a PNG's last byte.
    private static bool IsOurs(string path)
    {
        using var picture = File.OpenRead(path + PictureFile);
        return picture.ReadByte() == 0x82;
    }

    private static void DeletePair(string? path)
    {
        if (path is null)
        {
            return;
        }

        File.Delete(path + RectsFile);
        File.Delete(path + PictureFile);
    }

    private PuzzleAtlas? Read()
    {
        if (!HasPair() || JsonSerializer.Deserialize<RectArray>(File.ReadAllBytes(path + RectsFile), Json) is not { Rects: not null } stored)
        {
            return null;
        }

        if (stored.Source != Fingerprint())
        {
            return null;
        }

        using var file = File.OpenHandle(path + PictureFile);
        using var png = new BackwardFile(file);
        var rects = Array.ConvertAll(stored.Rects, rect => SKRect.Create(rect.X, rect.Y, rect.Width, rect.Height));
        return Texture.FromStream(png) is { } texture ? PuzzleAtlas.Adopt(texture, rects, press, layout.totalPiecesList) : null;
    }

    // The rectangles are written last, so a write that is cut short leaves no pair.
    private void Write(PuzzleAtlas atlas)
    {
        if (path is null || HasPair())
        {
            return;
        }

        using var pixels = atlas.Texture.Image.PeekPixels();
        using var png = pixels.Encode(new SKPngEncoderOptions(SKPngEncoderFilterFlags.Sub, zLibLevel: 1)) ?? throw new IOException("No PNG came of it.");
        png.Span.Reverse();
        File.WriteAllBytes(path + PictureFile, png.Span);

        StoredRect[] rects = [.. atlas.atlasTexturesRects.Select(rect => new StoredRect(rect.Left, rect.Top, rect.Width, rect.Height))];
        File.WriteAllBytes(path + RectsFile, JsonSerializer.SerializeToUtf8Bytes(new RectArray(rects, Fingerprint()), Json));
    }

    private bool HasPair() => path is not null && File.Exists(path + PictureFile) && File.Exists(path + RectsFile);

    /// <summary>Everything besides the name that the pixels depend on. An image effect shows in the picture itself.</summary>
    private string Fingerprint()
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.SHA256);
        using var pixels = press.Picture.Image.PeekPixels();
        hash.AppendData(pixels.GetPixelSpan());
        hash.AppendData(Encoding.UTF8.GetBytes($"{layout.Options.Flip} {press.Look}"));
        return Convert.ToHexString(hash.GetHashAndReset());
    }

    private sealed record RectArray(StoredRect[]? Rects, string? Source);

    private readonly record struct StoredRect(float X, float Y, float Width, float Height);

    /// <summary>Made by the build, since a native build cannot make it later.</summary>
    [JsonSerializable(typeof(RectArray))]
    private sealed partial class RectJson : JsonSerializerContext;
}
