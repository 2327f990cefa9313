using System.Globalization;
using System.Xml.Linq;

namespace Pexlor;

/// <summary>The one reader of layout documents, for every way into a puzzle. It may run on any thread.</summary>
public static class ReadXml
{
    /// <summary>A fresh layout for a piece count; none when its document is missing or damaged.</summary>
    public static PuzzleLayout? Read(int count, LayoutOptions options = default)
    {
        var path = $"Xmls/{count}";
        var hasVariant = File.Exists(Path.Combine(Folders.Resources, $"{path}{options.Suffix}.xml"));
        return ReadDetailsXml(hasVariant ? path + options.Suffix : path) is { } xdoc ? ReadDetail(xdoc, count, options) : null;
    }

    public static XDocument? ReadDetailsXml(string path) =>
        XMLParser.ParseXML(path, XMLParser.FileLocation.ApplicationResource, isEncrypted: false);

    /// <summary>Builds the grid, the parts and the linked piece records; none when the document is malformed.</summary>
    public static PuzzleLayout? ReadDetail(XDocument xdoc, int count, LayoutOptions options)
    {
        try
        {
            return Build(xdoc, count, options);
        }
        catch (Exception fault) when (fault is FormatException or OverflowException or InvalidOperationException)
        {
            Log.Error($"The layout of {count} pieces is damaged.", fault);
            return null;
        }
    }

    private static PuzzleLayout Build(XDocument xdoc, int count, LayoutOptions options)
    {
        var data = xdoc.Descendants("PuzzleData").First();
        var range = xdoc.Descendants("PositionRange").First();
        var elements = xdoc.Descendants("PiceName").ToList();
        var columns = (int)Number(data, "NoOfColumn");
        var rows = (int)Number(data, "NoOfRow");
        var grid = new CellBox(0, columns - 1, 0, rows - 1);
        if (columns * rows != count || elements.Count != count)
        {
            throw new FormatException("The grid and the pieces do not add up.");
        }

        var pieces = new PiceDetails[count];
        for (var index = 0; index < count; index++)
        {
            var piece = ReadPiece(elements[index], index, grid, options.Flip);
            pieces[piece._PiceName] = piece;
        }

        List<BoardPart> whole = [new([.. Enumerable.Range(0, count)], grid, grid)];
        var layout = new PuzzleLayout
        {
            Options = options,
            totalColumn = columns,
            totalRow = rows,
            colToDist = Numbers(range, "RangeX"),
            rowToDist = Numbers(range, "RangeY"),
            totalPiecesList = pieces,
            PartPicesPortrait = options.InParts ? ReadParts(xdoc, data, "Portrait") : whole,
            PartPicesLandscape = options.InParts ? ReadParts(xdoc, data, "Landscape") : whole,
        };
        if (layout.colToDist.Count <= columns || layout.rowToDist.Count <= rows)
        {
            throw new FormatException("A column or row has no centre.");
        }

        foreach (var piece in pieces)
        {
            ChangePart(piece, layout);
            GetAdjacentPieces(piece, layout, grid);
        }

        return layout;
    }

    private static PiceDetails ReadPiece(XElement element, int index, CellBox grid, int flip)
    {
        var columns = grid.LastColumn + 1;
        var signs = new Vector2(flip is 1 or 3 ? -1 : 1, flip is 2 or 3 ? -1 : 1);
        var column = signs.X < 0 ? grid.LastColumn - index % columns : index % columns;
        var row = signs.Y < 0 ? grid.LastRow - index / columns : index / columns;
        var position = new Vector2(Number(element, "PosX"), Number(element, "PosY"));
        var maskPath = $"Shapes/{columns * (grid.LastRow + 1)}/MaskTexture/{index + 1}";
        var mask = PieceShapes.Load(maskPath) ?? throw new FormatException($"{maskPath} is missing.");
        return new PiceDetails
        {
            _PiceName = row * columns + column,
            _ColumnId = column,
            _RowId = row,
            _IsCornerPice = column == 0 || row == 0 || column == grid.LastColumn || row == grid.LastRow,
            _OriginalPosition = position,
            _DummyPosition = position * signs,
            _DiffPosition = new Vector2(Number(element, "DiffPosX"), Number(element, "DiffPosY")) * signs,
            _MaskSprite = mask.Mirrored(signs),
        };
    }

    private static List<BoardPart> ReadParts(XDocument xdoc, XElement data, string orientation)
    {
        var lists = xdoc.Descendants("PartName")
            .Where(part => orientation == "Portrait" || part.Attribute("PortraitList") is null)
            .Where(part => part.Attribute($"{orientation}List") is not null)
            .Select(part => Integers(part, $"{orientation}List"))
            .ToList();
        var boxes = Integers(data, $"{orientation}PartContent").Chunk(4)
            .Where(values => values.Length == 4)
            .Select(values => new CellBox(values[0], values[1], values[2], values[3]))
            .ToList();
        if (lists.Count == 0 || lists.Count != boxes.Count)
        {
            throw new FormatException($"The {orientation} parts and their boxes do not add up.");
        }

        var columnReferences = Integers(data, $"ColumnInside{orientation}");
        var rowReferences = Integers(data, $"RowInside{orientation}");
        var ratio = (int)Number(data, $"RatioVar{orientation}");
        int? columnsShown = columnReferences.Length < 2 ? null : orientation == "Portrait" ? ratio : columnReferences[1];
        int? rowsShown = rowReferences.Length < 2 ? null : orientation == "Portrait" ? rowReferences[1] : ratio;

        // A window ends where its part ends; one that would begin outside the grid slides in.
        static (int First, int Last) Span(int last, int? shown) =>
            shown is { } cells ? (Math.Max(last - cells + 1, 0), Math.Max(last, cells - 1)) : (0, last);

        return
        [
            .. lists.Zip(boxes, (pieces, box) =>
            {
                var columns = Span(box.LastColumn, columnsShown);
                var rows = Span(box.LastRow, rowsShown);
                return new BoardPart(pieces, box, new CellBox(columns.First, columns.Last, rows.First, rows.Last));
            }),
        ];
    }

    private static void ChangePart(PiceDetails piece, PuzzleLayout layout)
    {
        int LastHolding(IReadOnlyList<BoardPart> parts)
        {
            var part = parts.Count - 1;
            while (part > 0 && !parts[part].Box.Contains(piece._ColumnId, piece._RowId))
            {
                part--;
            }

            return part;
        }

        piece._PiceBelongsPartPortrait = LastHolding(layout.PartPicesPortrait);
        piece._PiceBelongsPartLandscape = LastHolding(layout.PartPicesLandscape);
    }

    private static void GetAdjacentPieces(PiceDetails piece, PuzzleLayout layout, CellBox grid) =>
        piece.LinkNeighbours((right, down) => grid.Contains(piece._ColumnId + right, piece._RowId + down)
            ? layout.totalPiecesList[piece._PiceName + down * layout.totalColumn + right]
            : null);

    private static float Number(XElement element, string name) => Numbers(element, name)[0];

    private static int[] Integers(XElement element, string name) => Array.ConvertAll(Numbers(element, name), value => (int)value);

    private static float[] Numbers(XElement element, string name)
    {
        var text = element.Attribute(name)?.Value ?? throw new FormatException($"{element.Name} has no {name}.");
        return Array.ConvertAll(text.Split(','), item => float.Parse(item, CultureInfo.InvariantCulture));
    }
}
