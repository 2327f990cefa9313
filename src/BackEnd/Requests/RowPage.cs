namespace Pexlor.BackEnd;

/// <summary>Some rows, and where to go on; null after the last page. A full last page may be followed by an empty one.</summary>
public sealed record RowPage(IReadOnlyList<Row> Rows, Row? Next);
