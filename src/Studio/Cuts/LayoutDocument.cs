/*
 * Turns a plan and its outlines into the Layout element that CutsCommand saves. Describe puts
 * together the parts of both orientations, the grid, the cell centres and one PiceName for each
 * outline, and the other methods build the single elements and attributes. Pieces are numbered row
 * by row from the upper left, and the outlines must arrive in that order, as Cutter returns them.
 */
using System.Xml.Linq;

namespace Pexlor.Studio;

/// <summary>The document that tells the game a cut's grid, its parts and where each piece belongs.</summary>
internal static class LayoutDocument
{
    /// <summary>
    /// The ranges hold cell centres and one value more, a cell beyond the board. With 6 columns
    /// RangeX runs from -625 to 625 in steps of 250 and ends with 875; with 4 rows RangeY falls
    /// from 405 to -405 and ends with -675.
    /// </summary>
    public static XElement Describe(CutPlan plan, List<Outline> outlines)
    {
        // The first box of each list also supplies a RatioVar value, so neither list may be empty.
        var portrait = plan.Portrait.Boxes(plan);
        var landscape = plan.Landscape.Boxes(plan);
        return new XElement("Layout",
            portrait.Select(box => Part("PortraitList", box, plan)),
            landscape.Select(box => Part("LandscapeList", box, plan)),
            new XElement("PuzzleData",
                new XAttribute("NoOfRow", plan.Rows),
                new XAttribute("NoOfColumn", plan.Columns),
                new XAttribute("RatioVarPortrait", portrait[0].LastColumn + 1),
                new XAttribute("RatioVarLandscape", landscape[0].LastRow + 1),
                Division("Portrait", portrait),
                Division("Landscape", landscape)),
            new XElement("PositionRange",
                List("RangeX", Enumerable.Range(0, plan.Columns + 1).Select(column => plan.At(column + 0.5, 0).X)),
                List("RangeY", Enumerable.Range(0, plan.Rows + 1).Select(row => plan.At(0, row + 0.5).Y))),
            outlines.Select((outline, index) => Piece(outline, plan.At(index % plan.Columns + 0.5, index / plan.Columns + 0.5))));
    }

    /// <summary>
    /// A box includes its last row and column, hence the + 1. In a grid of 6 columns, row 1 and
    /// column 2 give piece 8.
    /// </summary>
    private static XElement Part(string name, PartGrid.Box box, CutPlan plan) => new("PartName", List(name,
        from row in Enumerable.Range(box.FirstRow, box.LastRow - box.FirstRow + 1)
        from column in Enumerable.Range(box.FirstColumn, box.LastColumn - box.FirstColumn + 1)
        select row * plan.Columns + column));

    /// <summary>
    /// Boxes side by side share a first row, so Distinct names each row once. PartContent takes
    /// four numbers for each box, columns before rows.
    /// </summary>
    private static XAttribute[] Division(string orientation, List<PartGrid.Box> boxes) =>
    [
        List($"ColumnInside{orientation}", boxes.Select(box => box.FirstColumn)),
        List($"RowInside{orientation}", boxes.Select(box => box.FirstRow).Distinct()),
        List($"{orientation}PartContent", boxes.SelectMany(box => new[] { box.FirstColumn, box.LastColumn, box.FirstRow, box.LastRow })),
    ];

    /// <summary>
    /// DiffPos is how far the outline's centre lies from the centre of its cell: positive X is to
    /// the right, positive Y is up.
    /// </summary>
    private static XElement Piece(Outline outline, Vector2 cellCentre) => new("PiceName",
        new XAttribute("PosX", outline.Centre.X),
        new XAttribute("PosY", outline.Centre.Y),
        new XAttribute("DiffPosX", MathF.Round(outline.Centre.X - cellCentre.X, 4)),
        new XAttribute("DiffPosY", MathF.Round(outline.Centre.Y - cellCentre.Y, 4)));

    private static XAttribute List<T>(string name, IEnumerable<T> values) => new(name, string.Join(',', values));
}
