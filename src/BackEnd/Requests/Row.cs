namespace Pexlor.BackEnd;

/// <summary>A row, a key or a set of changes: values by the names of their attributes. What is absent reads as the fallback.</summary>
public sealed class Row : Dictionary<string, RowValue>
{
    public Row()
    {
    }

    public Row(IEnumerable<KeyValuePair<string, RowValue>> values)
        : base(values)
    {
    }

    public Row(string name, RowValue value) => this[name] = value;

    public string Text(string name, string fallback = "") => TryGetValue(name, out var value) ? value.Text : fallback;

    public decimal Number(string name, decimal fallback = 0) => TryGetValue(name, out var value) && value.Type != DataType.String ? value.Number : fallback;

    public int Int(string name, int fallback = 0) => (int)Math.Clamp(Number(name, fallback), int.MinValue, int.MaxValue);

    public bool Flag(string name) => TryGetValue(name, out var value) && value.Flag;

    /// <summary>A copy with only those of the named attributes that this row has.</summary>
    public Row Only(IEnumerable<string> names) => new(names.Distinct().Where(ContainsKey).Select(name => KeyValuePair.Create(name, this[name])));

    /// <summary>A copy in which the other row's values replace or join these.</summary>
    public Row With(Row others)
    {
        var both = new Row(this);
        foreach (var (name, value) in others)
        {
            both[name] = value;
        }

        return both;
    }
}
