namespace Pexlor;

/// <summary>A rectangle of grid cells, ends included. Row 0 is the top row.</summary>
public readonly record struct CellBox(int FirstColumn, int LastColumn, int FirstRow, int LastRow)
{
    public int Cells => (LastColumn - FirstColumn + 1) * (LastRow - FirstRow + 1);

    public bool Contains(int column, int row) =>
        column >= FirstColumn && column <= LastColumn && row >= FirstRow && row <= LastRow;
}
