using System.Buffers;
using System.Diagnostics.CodeAnalysis;
using System.Text;

namespace Pexlor.Engine;

// The back end, which does not know the engine, compiles this file too; there the class stays internal.
static partial class SafeName
{
    // Leaves room for the endings of backups within the 255 bytes that file systems allow.
    private const int MostBytes = 200;

    private static readonly SearchValues<char> Reserved = SearchValues.Create("/\\:*?\"<>|");

    /// <summary>Whether the name means one plain file inside its folder on every desktop system.</summary>
    public static bool IsValid([NotNullWhen(true)] string? name) =>
        !string.IsNullOrWhiteSpace(name)
        && Encoding.UTF8.GetByteCount(name) <= MostBytes
        && !name.AsSpan().ContainsAny(Reserved)
        && !name.Any(char.IsControl)
        && !name.Contains("..", StringComparison.Ordinal)
        && name[^1] is not ('.' or ' ')
        && !IsDevice(name.Split('.')[0].TrimEnd().ToUpperInvariant());

    public static bool TryCombine(string folder, string? name, [NotNullWhen(true)] out string? path)
    {
        path = IsValid(name) ? Path.Combine(folder, name) : null;
        return path is not null;
    }

    private static bool IsDevice(string stem) =>
        stem is "CON" or "PRN" or "AUX" or "NUL" or ['C', 'O', 'M', >= '0' and <= '9'] or ['L', 'P', 'T', >= '0' and <= '9'];
}
