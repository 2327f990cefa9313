using System.Text.Json;

namespace Pexlor.Engine;

/// <summary>Every colour, text style and skin, by name, from the packaged Theme/theme.json.</summary>
public static class Theme
{
    private static readonly Lock Gate = new();
    private static ThemeFile? file;

    /// <summary>Raised by each reload, so that whoever keeps a resolved look knows when to ask again.</summary>
    public static int Revision { get; private set; }

    private static ThemeFile Current
    {
        get
        {
            if (file is { } loaded)
            {
                return loaded;
            }

            lock (Gate)
            {
                return file ??= Read() ?? new ThemeFile();
            }
        }
    }

    /// <summary>A colour by name ("ink"), with an opacity in percent ("ink/30"), or as "#RRGGBB" or "#RRGGBBAA".</summary>
    public static SKColor Color(string name)
    {
        if (TryColor(name, out var color))
        {
            return color;
        }

        StandIn.Report($"The theme has no colour '{name}'.");
        return StandIn.Color;
    }

    public static bool TryColor(string name, out SKColor color) => Current.TryColor(name, out color);

    public static TextStyle TextStyle(string name)
    {
        if (Current.TextStyles.TryGetValue(name, out var style))
        {
            return style;
        }

        StandIn.Report($"The theme has no text style '{name}'.");
        return Engine.TextStyle.Plain;
    }

    public static Skin Skin(string name)
    {
        if (Current.Skins.TryGetValue(name, out var skin))
        {
            return skin;
        }

        StandIn.Report($"The theme has no skin '{name}'.");
        return Engine.Skin.Missing;
    }

    /// <summary>A further top-level section ("backdrop", "board", "knob"); none when the theme lacks it.</summary>
    public static JsonElement? Section(string name) => Current.Section(name);

    /// <summary>Reads the file again. A file that cannot be read leaves the present theme in place.</summary>
    public static void Reload()
    {
        lock (Gate)
        {
            file = Read() ?? file;
        }

        Revision++;
        Scene.TouchLayout();
        Renderer.InvalidateAll();
    }

    internal static void Load() => _ = Current;

    private static ThemeFile? Read()
    {
        var path = Path.Combine(Folders.Resources, "Theme", "theme.json");
        try
        {
            return new ThemeFile(File.ReadAllBytes(path));
        }
        catch (Exception error) when (StandIn.IsBadInput(error))
        {
            Log.Warn($"The theme {path} cannot be read: {error.Message}");
            return null;
        }
    }
}
