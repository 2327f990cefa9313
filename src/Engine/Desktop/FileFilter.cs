namespace Pexlor.Engine;

/// <summary>The kind of file that a dialog offers: a name for the player, and extensions such as "png;jpg".</summary>
public readonly record struct FileFilter(string Name, string Extensions);
