namespace Pexlor;

/// <summary>Where the game keeps something.</summary>
public enum Place
{
    Preference,
    File,
    Folder,
}
