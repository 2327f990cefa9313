using System.Globalization;
using System.Reflection;

namespace Pexlor;

/// <summary>One key of the remote settings: reads its text into the field that declares it.</summary>
internal sealed class RemoteSetting(FieldInfo target, RemoteAttribute declaration)
{
    public static IReadOnlyList<RemoteSetting> All { get; } =
    [
        .. from target in typeof(RemoteConfig).GetFields()
           let declaration = target.GetCustomAttribute<RemoteAttribute>()
           where declaration is not null
           select new RemoteSetting(target, declaration),
    ];

    public string Key { get; } = declaration.Key ?? target.Name;

    public string? Absent => declaration.Absent;

    public bool HasEffect => declaration.HasEffect;

    /// <summary>Stores the value; a text that does not fit the field's type is logged and changes nothing.</summary>
    public void Set(RemoteConfig config, string text)
    {
        try
        {
            target.SetValue(config, Parse(text, target.GetValue(config)));
        }
        catch (Exception error) when (error is FormatException or OverflowException)
        {
            Log.Warn($"The setting {Key} cannot be \"{text}\": {error.Message}");
        }
    }

    public void Mirror(RemoteConfig config)
    {
        if (declaration.Mirror is not { } preference)
        {
            return;
        }

        var value = target.GetValue(config);
        if (value is string text)
        {
            Prefs.SetString(preference, text);
        }
        else
        {
            Prefs.SetInt(preference, Convert.ToInt32(value, CultureInfo.InvariantCulture));
        }
    }

    public void Restore(RemoteConfig config)
    {
        if (declaration is { Restored: true, Mirror: { } preference })
        {
            var value = target.GetValue(config);
            target.SetValue(config, value is int number ? Prefs.GetInt(preference, number) : Prefs.GetString(preference, (string)value!));
        }
    }

    private static object Parse(string text, object? present) => present switch
    {
        int => ParseInt(text),
        float => ParseFloat(text),
        bool => text is "1" || (text is not "0" && bool.Parse(text)),
        List<int> => text.Split(',').Select(ParseInt).ToList(),
        List<float> => text.Split(',').Select(ParseFloat).ToList(),
        Dictionary<int, float> => ParseRanks(text),
        _ => text,
    };

    private static int ParseInt(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    // The clock would wait for ever for a call that is due after "NaN" seconds, and with it for all later ones.
    private static float ParseFloat(string text) => float.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture) is var number && float.IsFinite(number)
        ? number
        : throw new FormatException("It is no finite number.");

    private static Dictionary<int, float> ParseRanks(string text)
    {
        var factors = new Dictionary<int, float>();
        foreach (var group in text.Split(';', StringSplitOptions.RemoveEmptyEntries))
        {
            if (group.Split('_') is not [var rank, var factor])
            {
                throw new FormatException("Each group is a rank and a factor joined by '_'.");
            }

            factors[rank.TryParseInt(1)] = factor.TryParseFloat(1);
        }

        return factors;
    }
}
