namespace Pexlor.BackEnd;

/// <summary>A checked query, with its conditions sorted into those on the keys searched and the rest.</summary>
internal sealed record QueryPlan(RowQuery Query, TableSchema Table, TableKeys Keys, RowCondition[] OnKeys, RowCondition[] Filters)
{
    /// <summary>What tells where a page ended: the keys searched, then the table's.</summary>
    public IReadOnlyList<KeyAttribute> Position { get; } = [.. Keys.Attributes.Concat(Table.Keys.Attributes).Distinct()];
}
