using Amazon.DynamoDBv2.Model;

namespace Pexlor.BackEnd;

/// <summary>Writes the expressions of one table request. Every name and value goes in as a placeholder, so none can change their meaning.</summary>
internal sealed class Expressions
{
    /// <summary>Null while there are none, since the service refuses an empty list.</summary>
    public Dictionary<string, string>? Names { get; private set; }

    /// <inheritdoc cref="Names"/>
    public Dictionary<string, AttributeValue>? Values { get; private set; }

    public static Dictionary<string, AttributeValue> ToItem(Row row) => row.ToDictionary(pair => pair.Key, pair => ToAttribute(pair.Value));

    /// <summary>Null for no item. Attributes of kinds that the game does not use are left out, or else read as empty texts.</summary>
    public static Row? ToRow(Dictionary<string, AttributeValue>? item, bool keepsUnknown = false)
    {
        Row row = [];
        foreach (var (name, value) in item ?? [])
        {
            if (keepsUnknown || value is { S: not null } or { N: not null } or { BOOL: not null })
            {
                row[name] = value.BOOL is { } flag ? flag : value.N is { } number ? RowValue.ParseReceived(number) : value.S;
            }
        }

        return row.Count > 0 ? row : null;
    }

    public static string? Join(string separator, IEnumerable<string?> parts) => string.Join(separator, parts.OfType<string>()) is { Length: > 0 } text ? text : null;

    public string Name(string name)
    {
        Names ??= [];
        var placeholder = $"#n{Names.Count}";
        Names[placeholder] = name;
        return placeholder;
    }

    public string? All(IEnumerable<RowCondition> conditions) => Join(" AND ", conditions.Select(it => $"{Name(it.Name)} {it.Sign} {Value(it.Value)}"));

    public string? Changes(RowUpdate update) => Join(" ", [Clause("SET", " = ", update.Set), Clause("ADD", " ", update.Add)]);

    private static AttributeValue ToAttribute(RowValue value) => value.Type switch
    {
        DataType.Number => new() { N = value.Text },
        DataType.Boolean => new() { BOOL = value.Flag },
        _ => new() { S = value.Text },
    };

    private string? Clause(string verb, string sign, Row values) =>
        values.Count == 0 ? null : $"{verb} {string.Join(", ", values.Select(pair => Name(pair.Key) + sign + Value(pair.Value)))}";

    private string Value(RowValue value)
    {
        Values ??= [];
        var placeholder = $":v{Values.Count}";
        Values[placeholder] = ToAttribute(value);
        return placeholder;
    }
}
