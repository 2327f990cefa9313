/*
 * Keeps integers, fractions and texts by key in one immutable dictionary, which is read from a
 * JSON file when first needed and replaced as a whole on a change. Getters and setters go through
 * Values, which loads again once SafeFile has a new writer, as after Close or a move of the
 * persistent folder. Setters pass a changed dictionary to Change, which queues it to be serialised
 * later, perhaps on the writer's thread. The static fields are shared without a lock.
 */
using System.Collections.Immutable;
using System.Globalization;
using System.Text.Json;

namespace Pexlor.Engine;

/// <summary>Small named values, saved as safely as files on every change. For the main thread only.</summary>
public static class Prefs
{
    public const string FileName = "preferences.json";

    private static readonly ImmutableDictionary<string, object> None = ImmutableDictionary<string, object>.Empty;
    private static ImmutableDictionary<string, object> values = None;
    private static FileWriter? loadedFor;

    public static IEnumerable<string> Keys => Values.Keys;

    private static ImmutableDictionary<string, object> Values
    {
        get
        {
            var writer = SafeFile.Writer;
            if (loadedFor != writer)
            {
                // With no usable copy on the disk this starts from None, so getters answer with
                // their fallbacks.
                values = SafeFile.ReadBinary(FileName, Parse).Value ?? None;
                loadedFor = writer;
            }

            return values;
        }
    }

    public static bool HasKey(string key) => Values.ContainsKey(key);

    public static int GetInt(string key, int fallback = 0) => Get(key, fallback);

    public static float GetFloat(string key, float fallback = 0) => Get(key, fallback);

    public static string GetString(string key, string fallback = "") => Get(key, fallback);

    public static void SetInt(string key, int value) => Change(Values.SetItem(key, value));

    public static void SetFloat(string key, float value) => Change(Values.SetItem(key, value));

    public static void SetString(string key, string value) => Change(Values.SetItem(key, value));

    /// <summary>Adds to a counter that begins at 0, and answers with its new value.</summary>
    public static int Increase(string key, int by = 1)
    {
        var count = GetInt(key) + by;
        SetInt(key, count);
        return count;
    }

    /// <summary>Gives a value another name. What had that name goes, also when there is no such value.</summary>
    public static void Rename(string key, string newKey)
    {
        // Values itself is untouched here, so the old value can still be looked up below, even if
        // both names are equal. With a=1 and b=2, renaming a to b leaves only b=1.
        var rest = Values.Remove(key).Remove(newKey);
        Change(Values.TryGetValue(key, out var value) ? rest.SetItem(newKey, value) : rest);
    }

    public static void DeleteKey(string key) => Change(Values.Remove(key));

    public static void DeleteAll() => Change(Values.Clear());

    /// <summary>Waits until every change so far is on the disk, and says whether it is.</summary>
    public static bool Save() => SafeFile.Flush();

    /// <summary>
    /// Types must match, nothing is converted: after SetInt("a", 5), GetFloat("a", 1) answers 1.
    /// </summary>
    private static T Get<T>(string key, T fallback) => Values.GetValueOrDefault(key) is T value ? value : fallback;

    private static void Change(ImmutableDictionary<string, object> changed)
    {
        // This compares references. SetItem with an equal value and Remove of an absent key return
        // the same instance, so setting 5 over 5 writes nothing.
        if (changed == values)
        {
            return;
        }

        values = changed;
        SafeFile.WriteLazily(FileName, () => Serialise(changed));
    }

    private static byte[] Serialise(ImmutableDictionary<string, object> all)
    {
        using var bytes = new MemoryStream();
        using var json = new Utf8JsonWriter(bytes, new JsonWriterOptions { Indented = true });
        var sorted = all.OrderBy(entry => entry.Key, StringComparer.Ordinal).ToList();
        json.WriteStartObject();
        WriteSection<int>("integers", json.WriteNumber);

        // As text, because JSON has no numbers for infinity.
        WriteSection<float>("fractions", (key, value) => json.WriteString(key, value.ToString(CultureInfo.InvariantCulture)));
        WriteSection<string>("texts", json.WriteString);
        json.WriteEndObject();
        // The JSON writer buffers, so without this ToArray would miss the end of the text.
        json.Flush();
        return bytes.ToArray();

        void WriteSection<T>(string name, Action<string, T> write)
        {
            json.WriteStartObject(name);
            foreach (var (key, value) in sorted)
            {
                // The section records the type: 1 as an integer and 1 as a fraction would
                // otherwise look alike to Parse.
                if (value is T typed)
                {
                    write(key, typed);
                }
            }

            json.WriteEndObject();
        }
    }

    private static ImmutableDictionary<string, object> Parse(byte[] bytes)
    {
        using var json = JsonDocument.Parse(bytes);
        var all = None.ToBuilder();
        ReadSection("integers", value => value.GetInt32());
        ReadSection("fractions", value => float.Parse(value.GetString()!, CultureInfo.InvariantCulture));
        ReadSection("texts", value => value.GetString() ?? "");
        return all.ToImmutable();

        void ReadSection(string name, Func<JsonElement, object> read)
        {
            // GetProperty throws when a section is absent, which SafeFile treats as damage and
            // answers by trying the backup. Serialise therefore writes even empty sections.
            foreach (var entry in json.RootElement.GetProperty(name).EnumerateObject())
            {
                all[entry.Name] = read(entry.Value);
            }
        }
    }
}
