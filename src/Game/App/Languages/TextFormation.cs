namespace Pexlor;

/// <summary>What replaces one placeholder of a text: "###" marks the first, "@@@" the second.</summary>
public readonly record struct TextFormation(string Key, string Value)
{
    public TextFormation(string key, long number)
        : this(key, number.ToString())
    {
    }

    public string Fill(string text) => string.IsNullOrEmpty(Key) ? text : text.Replace(Key, Value);
}
