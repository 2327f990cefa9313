namespace Pexlor.BackEnd;

/// <summary>A table's keys and indexes. A row that lacks a key of an index is not in that index.</summary>
public sealed record TableSchema(string Name, TableKeys Keys, params TableKeys[] Indexes)
{
    /// <summary>The attribute that holds a player's id, where rows belong to players; an erasure goes by it.</summary>
    public string? PlayerAttribute { get; init; }

    /// <summary>The same for a second player whom a row is about; it goes with the erasure of either.</summary>
    public string? OtherPlayerAttribute { get; init; }

    public IEnumerable<string> PlayerAttributes => new[] { PlayerAttribute, OtherPlayerAttribute }.OfType<string>();

    /// <summary>The attributes that players may write in rows which all of them share.</summary>
    public IReadOnlyList<string> Counters { get; init; } = [];

    /// <summary>The keys of the table and of its indexes, each once.</summary>
    public IReadOnlyList<KeyAttribute> AllKeys { get; } = [.. Keys.Attributes.Concat(Indexes.SelectMany(index => index.Attributes)).Distinct()];

    public Row KeyOf(Row row) => row.Only(Keys.Attributes.Select(key => key.Name));

    /// <summary>A text that two rows share exactly when they have the same key.</summary>
    internal string Identity(Row row) => string.Join('\0', Keys.Attributes.Select(key => row[key.Name].Text).Prepend(Name));
}
