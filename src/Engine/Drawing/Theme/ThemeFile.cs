using System.Globalization;
using System.Text.Json;

namespace Pexlor.Engine;

/// <summary>The parsed content of one theme file.</summary>
internal sealed class ThemeFile
{
    private readonly Dictionary<string, SKColor> colors = [];
    private readonly JsonElement? root;

    public ThemeFile()
    {
    }

    public ThemeFile(byte[] json)
    {
        var top = JsonDocument.Parse(json).RootElement;
        root = top;
        foreach (var color in top.GetProperty("colors").EnumerateObject())
        {
            colors[color.Name] = ReadColor(color.Value);
        }

        foreach (var style in top.GetProperty("text").EnumerateObject())
        {
            TextStyles[style.Name] = ReadTextStyle(style.Value);
        }

        foreach (var skin in top.GetProperty("skins").EnumerateObject())
        {
            Skins[skin.Name] = ReadSkin(skin.Value);
        }
    }

    public Dictionary<string, TextStyle> TextStyles { get; } = [];

    public Dictionary<string, Skin> Skins { get; } = [];

    public JsonElement? Section(string name) => Find(root, name);

    public bool TryColor(ReadOnlySpan<char> name, out SKColor color)
    {
        var slash = name.IndexOf('/');
        if (slash >= 0)
        {
            if (!TryColor(name[..slash], out color) || !float.TryParse(name[(slash + 1)..], CultureInfo.InvariantCulture, out var percent))
            {
                return false;
            }

            color = color.Faded(percent / 100);
            return true;
        }

        if (name is ['#', .. { Length: 6 or 8 } digits] && uint.TryParse(digits, NumberStyles.AllowHexSpecifier, null, out var value))
        {
            color = digits.Length == 6 ? 0xFF000000 | value : BitOperations.RotateRight(value, 8);
            return true;
        }

        return colors.GetAlternateLookup<ReadOnlySpan<char>>().TryGetValue(name, out color);
    }

    private static JsonElement? Find(JsonElement? parent, string name) =>
        parent is { } element && element.TryGetProperty(name, out var value) ? value : null;

    private static float Number(JsonElement? parent, string name, float otherwise = 0) => Find(parent, name)?.GetSingle() ?? otherwise;

    private SKColor ReadColor(JsonElement name) =>
        TryColor(name.GetString(), out var color) ? color : throw new FormatException($"'{name}' is no colour.");

    private Line ReadLine(JsonElement? line, string width) =>
        line is { } found ? new Line(Number(found, width), ReadColor(found.GetProperty("color"))) : default;

    private Shadow ReadShadow(JsonElement? shadow) =>
        shadow is { } found ? new Shadow(Number(found, "y"), Number(found, "blur"), ReadColor(found.GetProperty("color"))) : default;

    private TextStyle ReadTextStyle(JsonElement style) =>
        new(style.GetProperty("size").GetSingle(), (int)Number(style, "weight", 500), ReadColor(style.GetProperty("color")))
        {
            Spacing = Number(style, "spacing"),
            Outline = ReadLine(Find(style, "outline"), "width"),
            Shadow = ReadShadow(Find(style, "shadow")),
        };

    private Skin ReadSkin(JsonElement skin)
    {
        var text = Find(Find(skin, "content"), "text")?.GetString();
        var states = new Dictionary<string, SkinState>();
        foreach (var state in skin.GetProperty("states").EnumerateObject())
        {
            var layers = new List<SkinLayer>();
            foreach (var layer in state.Value.GetProperty("layers").EnumerateArray())
            {
                layers.Add(ReadLayer(layer));
            }

            states[state.Name] = new SkinState(layers)
            {
                Shift = Number(state.Value, "shift"),
                Opacity = Number(state.Value, "opacity", 1),
                Text = Find(state.Value, "text")?.GetString() ?? text,
            };
        }

        return new Skin(states, new Vector2(Number(skin, "width"), Number(skin, "height")));
    }

    private SkinLayer ReadLayer(JsonElement layer)
    {
        var fill = new SKColor[Find(layer, "fill")?.GetArrayLength() ?? 0];
        for (var i = 0; i < fill.Length; i++)
        {
            fill[i] = ReadColor(layer.GetProperty("fill")[i]);
        }

        return new SkinLayer(Number(layer, "radius"), fill)
        {
            Inset = Find(layer, "inset") is { } inset
                ? new SKRect(inset[0].GetSingle(), inset[1].GetSingle(), inset[2].GetSingle(), inset[3].GetSingle())
                : default,
            Border = ReadLine(Find(layer, "border"), "width"),
            Highlight = ReadLine(Find(layer, "highlight"), "height"),
            Shadow = ReadShadow(Find(layer, "shadow")),
        };
    }
}
