namespace Pexlor.Engine;

/// <summary>The new content of one file, or its removal when there is no content.</summary>
/// <remarks>Content is lazy so that a version which is overtaken while it waits is never serialised.</remarks>
internal sealed class FileChange(string path, Lazy<byte[]>? content, bool keepBackup = true)
{
    public string Path => path;

    public bool Removes => content is null;

    public byte[]? Content => content?.Value;

    public bool KeepBackup => keepBackup;
}
