namespace Pexlor.Studio;

/// <summary>How many parts of the split view lie side by side and above one another.</summary>
internal sealed record PartGrid(int Across, int Down)
{
    /// <summary>The parts row by row. The first is the largest, because the game takes the size of every view from it.</summary>
    public List<Box> Boxes(CutPlan plan) =>
    [
        .. from rows in Divide(plan.Rows, Down)
           from columns in Divide(plan.Columns, Across)
           select new Box(columns.First, columns.Last, rows.First, rows.Last),
    ];

    private static List<(int First, int Last)> Divide(int cells, int parts)
    {
        int Start(int part) => part * (cells / parts) + Math.Min(part, cells % parts);
        return [.. Enumerable.Range(0, parts).Select(part => (Start(part), Start(part + 1) - 1))];
    }

    /// <summary>The cells of one part, ends included.</summary>
    public readonly record struct Box(int FirstColumn, int LastColumn, int FirstRow, int LastRow);
}
