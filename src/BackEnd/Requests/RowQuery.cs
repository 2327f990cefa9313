namespace Pexlor.BackEnd;

/// <summary>
/// Asks for the rows with one hash key, ordered by the range key. The conditions are equality of the hash key and
/// at most one on the range key; any on other attributes thin the page out afterwards.
/// </summary>
public sealed record RowQuery(string Table, params IReadOnlyList<RowCondition> Conditions)
{
    /// <summary>The index to search, such as "CategoryId-OrderNo-index"; without one, the table's own keys.</summary>
    public string? Index { get; init; }

    public bool Descending { get; init; }

    /// <summary>The most rows of one page.</summary>
    public int? Limit { get; init; }

    /// <summary>The last page's <see cref="RowPage.Next"/>, or the index's and the table's keys of the row after which to begin.</summary>
    public Row? Start { get; init; }

    /// <summary>The attributes wanted; without a list, all.</summary>
    public IReadOnlyList<string>? Only { get; init; }
}
