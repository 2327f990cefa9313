namespace Pexlor;

/// <summary>A downloaded picture as it lies on the disk: its bytes as they came, from the last to the first. All but <see cref="Delete"/> is for workers.</summary>
public static class StoredPicture
{
    /// <summary>Decodes a picture and, given a path, keeps it. Null, and no file, when it does not decode or cannot be stored.</summary>
    public static Texture? Receive(byte[] encoded, string? path, int maxSide = 0)
    {
        var picture = Texture.FromBytes(encoded, maxSide);
        if (picture is null || path is null || Write(path, encoded))
        {
            return picture;
        }

        picture.Dispose();
        return null;
    }

    /// <inheritdoc cref="DownloadedFile.Put"/>
    public static bool Write(string path, byte[] encoded) => DownloadedFile.Put(path, Reversed(encoded));

    /// <summary>The encoded picture; null when there is no such file.</summary>
    public static byte[]? ReadBytes(string path) => SafeFile.ReadBinary(path, Reversed).Value;

    /// <summary>Null when the file is missing or damaged. The texture is named after the file.</summary>
    public static Texture? Load(string path, int maxSide = 0)
    {
        var picture = ReadBytes(path) is { } encoded ? Texture.FromBytes(encoded, maxSide) : null;
        picture?.Name = Path.GetFileNameWithoutExtension(path);
        return picture;
    }

    /// <summary>Spares a photo that lies there the right way round. It was never kept here: the folder may be a link to one that holds other things too.</summary>
    public static void Delete(string path)
    {
        if (SafeFile.ReadBytes(path) is not [0xFF, 0xD8, ..])
        {
            SafeFile.Delete(path);
        }
    }

    public static byte[] Reversed(byte[] bytes)
    {
        byte[] copy = [.. bytes];
        Array.Reverse(copy);
        return copy;
    }
}
