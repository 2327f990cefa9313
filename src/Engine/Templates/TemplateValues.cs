using System.Globalization;

namespace Pexlor.Engine;

/// <summary>Turns the text of a template's attribute into the value of a field.</summary>
public static class TemplateValues
{
    public static T Parse<T>(string text) => (T)Parse(text, typeof(T));

    public static object Parse(string text, Type type)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(string))
        {
            return text;
        }

        if (type.IsEnum)
        {
            return Enum.Parse(type, text.Replace("-", ""), ignoreCase: true);
        }

        if (type.GetElementType() is { } element)
        {
            return Members.ArrayOf(element, [.. List(text).Select(item => Parse(item, element))]);
        }

        if (type == typeof(SKColor))
        {
            return Theme.TryColor(text, out var color) ? color : throw new FormatException($"\"{text}\" is no colour of the theme");
        }

        if (type == typeof(AudioClip))
        {
            return AudioClip.Exists(text) ? AudioClip.Named(text) : throw new FormatException($"there is no sound \"{text}\"");
        }

        if (type == typeof(Vector2))
        {
            return Numbers(text) switch
            {
                [var both] => new Vector2(both),
                [var x, var y] => new Vector2(x, y),
                _ => throw new FormatException($"\"{text}\" is not one or two numbers"),
            };
        }

        if (type == typeof(Edges))
        {
            return Numbers(text) switch
            {
                [var all] => new Edges(all),
                [var sides, var ends] => new Edges(sides, ends, sides, ends),
                [var left, var top, var right, var bottom] => new Edges(left, top, right, bottom),
                _ => throw new FormatException($"\"{text}\" is not one, two or four numbers"),
            };
        }

        return Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
    }

    internal static string[] List(string text) => text.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);

    private static float[] Numbers(string text) =>
        Array.ConvertAll(text.Split(' ', StringSplitOptions.RemoveEmptyEntries), number => float.Parse(number, CultureInfo.InvariantCulture));
}
