/*
 * Builds the JSON body of a table request and translates rows to and from its typed attributes,
 * such as {"N":"5"}. All and Clause return expression texts, which the caller stores through the
 * indexer; as they run, Term files the names and values behind the placeholders in the same Json.
 * One instance therefore serves one request, and several expressions can share it without a clash
 * of placeholders.
 */
using System.Text.Json.Nodes;

namespace Pexlor.BackEnd;

/// <summary>The JSON of one table request. Names and values enter its expressions only as placeholders.</summary>
internal sealed class TableRequest(TableSchema table)
{
    public JsonObject Json { get; } = new() { ["TableName"] = table.Name };

    /// <summary>Adds a member, unless there is no value for it.</summary>
    public JsonNode? this[string name]
    {
        set
        {
            // A null leaves the member out altogether, so the null that All returns for no
            // conditions can be assigned as it is.
            if (value is not null)
            {
                Json[name] = value;
            }
        }
    }

    public static JsonObject ItemOf(Row row) => new(row.Select(pair => KeyValuePair.Create(pair.Key, (JsonNode?)Typed(pair.Value))));

    /// <summary>Attributes of kinds that the game does not use are left out.</summary>
    public static Row RowOf(JsonObject item)
    {
        Row row = [];
        foreach (var (name, value) in item)
        {
            // The content must not be null and the one letter must be S, N or BOOL; anything else
            // is skipped without an error.
            if (value is JsonObject { Count: 1 } typed && typed.First() is (("S" or "N" or "BOOL") and var letter, { } content))
            {
                row[name] = letter == "N" ? RowValue.ParseReceived($"{content}") : RowValue.Parse($"{content}", letter == "S" ? DataType.String : DataType.Boolean);
            }
        }

        return row;
    }

    /// <summary>
    /// No conditions give null, not an empty text. Two give "#n0 = :v0 AND #n1 = :v1" on a fresh
    /// request when both signs are "=".
    /// </summary>
    public string? All(IEnumerable<RowCondition> conditions) =>
        string.Join(" AND ", conditions.Select(it => Term(it.Name, $" {it.Sign} ", it.Value))) is { Length: > 0 } text ? text : null;

    /// <summary>
    /// The sign is set without added spaces, so the caller supplies any that it needs. No values
    /// give an empty text, which can be joined to other clauses.
    /// </summary>
    public string Clause(string verb, string sign, Row values) =>
        values.Count == 0 ? "" : $"{verb} {string.Join(", ", values.Select(pair => Term(pair.Key, sign, pair.Value)))}";

    private static JsonObject Typed(RowValue value) => value.Type switch
    {
        DataType.Number => new() { ["N"] = value.Text },
        DataType.Boolean => new() { ["BOOL"] = value.Flag },
        _ => new() { ["S"] = value.Text },
    };

    private string Term(string name, string sign, RowValue value)
    {
        // Both maps come into being with the first term, so a request without expressions carries
        // neither.
        var names = (Json["ExpressionAttributeNames"] ??= new JsonObject()).AsObject();
        var values = (Json["ExpressionAttributeValues"] ??= new JsonObject()).AsObject();
        // Names and values grow together, so the count is the next free number for both. A name
        // used twice gets two placeholders.
        var number = names.Count;
        (names[$"#n{number}"], values[$":v{number}"]) = (name, Typed(value));
        return $"#n{number}{sign}:v{number}";
    }
}
