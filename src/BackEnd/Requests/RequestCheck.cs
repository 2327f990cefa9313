/*
 * Checks a request against its table's schema before it is sent, and throws a refusal at the first
 * rule broken. Each entry point finds the table by name and hands back its schema, or for a query
 * a plan with the conditions sorted. Exactly tests a whole key, KeysAmong those key attributes
 * that happen to be present, and Fits a single value.
 */
namespace Pexlor.BackEnd;

/// <summary>Refuses what the hosted tables would refuse, so that code which works with one store works with the other.</summary>
internal static class RequestCheck
{
    public static TableSchema Key(string tableName, Row key)
    {
        var table = Tables.Named(tableName);
        Exactly(table.Keys.Attributes, key);
        return table;
    }

    public static TableSchema Rows(string tableName, IReadOnlyList<Row> rows)
    {
        var table = Tables.Named(tableName);
        foreach (var row in rows)
        {
            Exactly(table.Keys.Attributes, table.KeyOf(row));
            KeysAmong(table, row);
        }

        // This must follow the loop: Identity indexes the row by each key's name, and would throw
        // another kind of exception if one were missing.
        Require(rows.DistinctBy(table.Identity).Count() == rows.Count, "A key occurs twice in one batch.");
        return table;
    }

    public static TableSchema Update(RowUpdate update)
    {
        var table = Key(update.Table, update.Key);
        var changes = update.Set.With(update.Add);
        Require(changes.Count > 0, "An update must change something.");
        // The merged row counts a shared name once: setting a and b while adding to b gives 2
        // changes against 2 + 1, and is refused.
        Require(changes.Count == update.Set.Count + update.Add.Count, "An attribute is both set and added to.");
        Require(table.KeyOf(changes).Count == 0, "A key cannot be changed.");
        Require(update.Add.Values.All(value => value.Type == DataType.Number), "Only numbers can be added.");
        // Keys of an index may change, unlike the table's own, but must still have the right type
        // and not be empty.
        KeysAmong(table, changes);
        return table;
    }

    public static QueryPlan Query(RowQuery query)
    {
        var table = Tables.Named(query.Table);
        var keys = query.Index is null
            ? table.Keys
            : table.Indexes.FirstOrDefault(index => index.IndexName == query.Index) ?? throw BackEndException.Refusal($"{table.Name} has no index {query.Index}.");
        var conditions = query.Conditions.ToLookup(condition => keys.Attributes.Any(key => key.Name == condition.Name));
        var plan = new QueryPlan(query, table, keys, [.. conditions[true]], [.. conditions[false]]);

        Require(plan.OnKeys.Any(condition => condition.Name == keys.Hash.Name && condition.Sign == "="), $"A query must name one {keys.Hash.Name}.");
        Require(plan.OnKeys.DistinctBy(condition => condition.Name).Count() == plan.OnKeys.Length, "A key takes one condition.");
        Require(plan.OnKeys.All(condition => condition.Is != ConditionExpression.NotEquals), "A key cannot be searched for what it is not.");
        Require(query is { Limit: null or > 0, Only: null or { Count: > 0 } }, "A query must ask for something.");
        // Building a Row from pairs throws on a repeated name, so the check for one condition per
        // key has to come first.
        KeysAmong(table, new(plan.OnKeys.Select(condition => KeyValuePair.Create(condition.Name, condition.Value))));
        if (query.Start is { } start)
        {
            // A start within an index needs the index's keys and the table's as well, an attribute
            // common to both counting once.
            Exactly(plan.Position, start);
        }

        return plan;
    }

    private static void Exactly(IReadOnlyList<KeyAttribute> keys, Row row)
    {
        foreach (var key in keys)
        {
            Require(row.TryGetValue(key.Name, out var value), $"The key {key.Name} is missing.");
            Fits(key, value);
        }

        // Every key was found above, so a differing count can only mean extra attributes. This
        // relies on the list of keys having no duplicates.
        Require(row.Count == keys.Count, "A key holds other attributes too.");
    }

    private static void KeysAmong(TableSchema table, Row values)
    {
        foreach (var key in table.AllKeys.Where(key => values.ContainsKey(key.Name)))
        {
            Fits(key, values[key.Name]);
        }
    }

    private static void Fits(KeyAttribute key, RowValue value) =>
        Require(value.Type == key.Type && value.Text.Length > 0, $"The key {key.Name} must be of type {key.Type}, and not empty.");

    private static void Require(bool holds, string message)
    {
        if (!holds)
        {
            throw BackEndException.Refusal(message);
        }
    }
}
