namespace Pexlor.Engine;

/// <summary>The read-only resources that come with the game, by path with or without the extension.</summary>
public static class Packaged
{
    /// <summary>The full path of a resource, or null when there is none or the path leads out of the resources.</summary>
    public static string? Find(string path)
    {
        if (!path.Split('/').All(SafeName.IsValid))
        {
            return null;
        }

        var full = Path.Combine(Folders.Resources, path);
        if (File.Exists(full))
        {
            return full;
        }

        var folder = Path.GetDirectoryName(full)!;
        var name = Path.GetFileName(full);
        return Directory.Exists(folder)
            ? Directory.EnumerateFiles(folder)
                .Where(file => Path.GetFileNameWithoutExtension(file) == name)
                .Min(StringComparer.Ordinal)
            : null;
    }

    public static bool Exists(string path) => Find(path) is not null;

    public static string? ReadText(string path) => Read(path, File.ReadAllText);

    public static byte[]? ReadBytes(string path) => Read(path, File.ReadAllBytes);

    /// <summary>The sorted resource paths, without extension, of the matching files in a folder and all below it.</summary>
    public static IReadOnlyList<string> List(string folder, string pattern = "*")
    {
        var full = Path.Combine(Folders.Resources, folder);
        if (!Directory.Exists(full))
        {
            return [];
        }

        return [.. Directory.EnumerateFiles(full, pattern, SearchOption.AllDirectories)
            .Select(file => Path.ChangeExtension(Path.GetRelativePath(Folders.Resources, file), null).Replace('\\', '/'))
            .Order(StringComparer.Ordinal)];
    }

    private static T? Read<T>(string path, Func<string, T> read)
        where T : class
    {
        try
        {
            return Find(path) is { } file ? read(file) : null;
        }
        catch (Exception exception) when (Disk.IsFailure(exception))
        {
            Log.Error($"The resource {path} could not be read: {exception.Message}");
            return null;
        }
    }
}
