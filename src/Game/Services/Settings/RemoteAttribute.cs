namespace Pexlor;

/// <summary>Marks a field of <see cref="RemoteConfig"/> as a setting; its key is the field's name unless one is given.</summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class RemoteAttribute(string? key = null) : Attribute
{
    public string? Key { get; } = key;

    /// <summary>The value, as the files write it, when no file names the key. Without one the field keeps what it has.</summary>
    public string? Absent { get; init; }

    /// <summary>False where nothing that the game ever starts asks for the value.</summary>
    public bool HasEffect { get; init; } = true;

    /// <summary>The preference that receives a copy of the value.</summary>
    public string? Mirror { get; init; }

    /// <summary>Whether the next start begins with the mirrored value.</summary>
    public bool Restored { get; init; }
}
