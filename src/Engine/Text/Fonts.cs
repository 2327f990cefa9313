using System.Text;

namespace Pexlor.Engine;

/// <summary>Inter in the theme's weights, and the system's fonts for the characters it lacks.</summary>
public static class Fonts
{
    private const int Bold = 700;
    private static readonly Dictionary<string, FontFace> Packaged = [];
    private static readonly Dictionary<SKTypeface, FontFace> Installed = [];
    private static readonly Dictionary<string, List<FontFace>> Fallbacks = [];
    private static readonly HashSet<int> Missing = [];

    /// <summary>Shaping and these tables are shared with the worker that warms them up.</summary>
    internal static Lock Gate { get; } = new();

    /// <summary>Whether this computer has a font for every character of a text.</summary>
    public static bool CanShow(string text)
    {
        lock (Gate)
        {
            return text.EnumerateRunes().All(rune => Inter(Bold).Has(rune.Value) || SKFontManager.Default.MatchCharacter(rune.Value) is not null);
        }
    }

    /// <summary>The stroke, as a share of the size, that makes the weights above Bold.</summary>
    internal static float Thickening(int weight) => Math.Max(0, weight - Bold) * 0.0002f;

    internal static FontFace Inter(int weight)
    {
        var name = weight switch
        {
            >= Bold => "Bold",
            >= 600 => "SemiBold",
            >= 500 => "Medium",
            _ => "Regular",
        };
        if (!Packaged.TryGetValue(name, out var face))
        {
            Packaged[name] = face = new FontFace(ReadInter(name) ?? SKTypeface.Default);
        }

        return face;
    }

    /// <summary>A system font with the character, in the forms of the language; none when no font has it.</summary>
    internal static FontFace? Fallback(int character, int weight, string language)
    {
        weight = weight >= 600 ? Bold : 400;
        var key = $"{language} {weight}";
        if (!Fallbacks.TryGetValue(key, out var faces))
        {
            Fallbacks[key] = faces = [];
        }

        var known = faces.Find(face => face.Has(character));
        if (known is not null || Missing.Contains(character))
        {
            return known;
        }

        var typeface = SKFontManager.Default.MatchCharacter("sans-serif", weight, (int)SKFontStyleWidth.Normal, SKFontStyleSlant.Upright, [Regional(language)], character);
        if (typeface is null)
        {
            Missing.Add(character);
            Log.Warn($"No font has the character U+{character:X4}.");
            return null;
        }

        if (!Installed.TryGetValue(typeface, out var found))
        {
            Installed[typeface] = found = new FontFace(typeface);
        }

        if (!faces.Contains(found))
        {
            faces.Add(found);
        }

        return found;
    }

    // Fontconfig knows Chinese by region only, and the other systems understand that as well.
    private static string Regional(string language) => language switch
    {
        "zh-Hans" => "zh-CN",
        "zh-Hant" => "zh-TW",
        _ => language,
    };

    // The package keeps its font files behind an index: its length, a version, a count, then path, offset and size of each file.
    private static SKTypeface? ReadInter(string weight)
    {
        var path = Path.Combine(AppContext.BaseDirectory, "Fonts", "Inter.bin");
        try
        {
            using var file = File.OpenRead(path);
            using var reader = new BinaryReader(file, Encoding.UTF8);
            const int BeforeFirstPath = (3 * sizeof(int)) + 1;
            file.Position = reader.ReadBytes(64 * 1024).AsSpan().IndexOf("/Assets/Inter-"u8) - BeforeFirstPath;
            var indexLength = reader.ReadInt32();
            var content = file.Position + indexLength;
            reader.ReadInt32();
            for (var left = reader.ReadInt32(); left > 0; left--)
            {
                var (name, offset, size) = (reader.ReadString(), reader.ReadInt32(), reader.ReadInt32());
                if (name == $"/Assets/Inter-{weight}.ttf")
                {
                    file.Position = content + offset;
                    using var data = SKData.CreateCopy(reader.ReadBytes(size));
                    return SKTypeface.FromData(data);
                }
            }

            throw new InvalidDataException($"It holds no weight {weight}.");
        }
        catch (Exception error) when (StandIn.IsBadInput(error))
        {
            Log.Warn($"The font {path} cannot be read: {error.Message}");
            return null;
        }
    }
}
