namespace Pexlor.BackEnd;

/// <summary>A change of one row, made whole or not at all.</summary>
public sealed record RowUpdate(string Table, Row Key)
{
    public Row Set { get; init; } = [];

    /// <summary>Numbers to add to counters; an absent counter begins at 0.</summary>
    public Row Add { get; init; } = [];

    /// <summary>Whether a missing row stays missing.</summary>
    public bool IfPresent { get; init; }

    /// <summary>Values that must still stand in the row.</summary>
    public Row Expected { get; init; } = [];

    /// <summary>Numbers that the row must not have passed, so that an old one cannot undo a later one.</summary>
    public Row AtMost { get; init; } = [];

    internal IEnumerable<RowCondition> Conditions =>
    [
        .. Expected.Select(pair => new RowCondition(pair.Key, pair.Value)),
        .. AtMost.Select(pair => new RowCondition(pair.Key, pair.Value, ConditionExpression.LessThenOrEquals)),
    ];

    internal RowUpdate Copy() => this with { Key = new(Key), Set = new(Set), Add = new(Add), Expected = new(Expected), AtMost = new(AtMost) };
}
