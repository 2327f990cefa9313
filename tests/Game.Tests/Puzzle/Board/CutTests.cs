/*
 * Checks the layouts that ReadXml makes from the puzzle documents, mostly as geometry: the pieces
 * tile the picture, the parts cover the grid, and a mirror variant moves and mirrors the shapes.
 * Positions are measured from the picture's centre with y upwards, on a board 1500 wide and 1080
 * high. With 24 pieces that gives 6 columns of 250 and 4 rows of 270, from which the expected
 * numbers follow.
 */
using System.Xml.Linq;

namespace Pexlor.Tests;

public sealed class CutTests
{
    public static TheoryData<int> Counts => [.. PuzzleLayout.PieceCounts];

    [Theory]
    [MemberData(nameof(Counts))]
    public void EveryPixelBelongsToExactlyOnePieceInEveryMirrorVariant(int count)
    {
        for (var flip = 0; flip < 4; flip++)
        {
            using var cover = new SKBitmap(1500, 1080, SKColorType.Alpha8, SKAlphaType.Premul);
            using var canvas = new SKCanvas(cover);
            // Each piece adds a third, so a hole reads 0 and an overlap two thirds.
            using var paint = new SKPaint { BlendMode = SKBlendMode.Plus, Color = SKColors.Black.WithAlpha(85) };
            canvas.Clear();
            foreach (var piece in ReadXml.Read(count, new(flip))!.totalPiecesList)
            {
                // The paint has no anti-aliasing, so a pixel gets the whole third or none of it;
                // 750, 540 puts the layout's centre in the middle of the bitmap.
                using var path = piece.OutlineInPicture(1, new(750, 540));
                canvas.DrawPath(path, paint);
            }

            // A pixel whose very centre lies on a seam may be given to both sides, or to neither.
            Assert.InRange(1500 * 1080 - cover.GetPixelSpan().Count((byte)85), 0, 10);
        }
    }

    [Theory]
    [InlineData(24)]
    [InlineData(840)]
    public void NoPieceIsThinAnywhere(int count)
    {
        var layout = ReadXml.Read(count)!;
        var cell = Math.Min(layout.BoxSize.X, layout.BoxSize.Y);
        foreach (var piece in layout.totalPiecesList.Where(piece => !piece._IsCornerPice))
        {
            // Points more than two curves apart along the rim face each other across a neck, a socket or the body.
            var rim = piece._MaskSprite.Rim;
            var thinnest = float.MaxValue;
            for (var one = 0; one < rim.Length; one += 2)
            {
                // The rim is closed, so indexes wrap, and looking ahead further than half of it
                // would meet the same pairs from the other side.
                for (var ahead = 18; ahead <= rim.Length / 2; ahead += 2)
                {
                    thinnest = Math.Min(thinnest, Vector2.Distance(rim[one], rim[(one + ahead) % rim.Length]));
                }
            }

            // With 24 pieces the shorter side of a cell is 250, so points facing each other must
            // be more than 20 apart.
            Assert.True(thinnest > 0.08f * cell, $"{piece} is {thinnest} thin");
        }
    }

    [Theory]
    [MemberData(nameof(Counts))]
    public void PartsCoverTheGridOnceAndAreShownInWindowsOfOneSize(int count)
    {
        var layout = ReadXml.Read(count, new(Flip: 3, InParts: true, Suffix: "_2"))!;
        foreach (var parts in new[] { layout.PartPicesPortrait, layout.PartPicesLandscape })
        {
            Assert.Equal(Enumerable.Range(0, count), parts.SelectMany(part => part.Pieces).Order());
            // Dividing by the cell size and rounding compares the windows in whole cells, so float
            // noise cannot make one size look like two.
            Assert.Single(parts.DistinctBy(part => Vector2.Round(layout.AreaOf(part.Window).Size / layout.BoxSize)));
            Assert.All(parts, part => Assert.All(part.Pieces, number =>
                Assert.True(layout.AreaOf(part.Window).Contains(layout.totalPiecesList[number]._DummyPosition))));
        }

        Assert.All(layout.totalPiecesList, piece =>
        {
            Assert.Contains(piece._PiceName, layout.PartPicesPortrait[piece._PiceBelongsPartPortrait].Pieces);
            Assert.Contains(piece._PiceName, layout.PartPicesLandscape[piece._PiceBelongsPartLandscape].Pieces);
            // _DummyPosition need not be the middle of the cell; taking _DiffPosition off must
            // lead there.
            var body = piece._DummyPosition - piece._DiffPosition;
            Assert.True(Vector2.Distance(body, layout.CellCentre(piece._ColumnId, piece._RowId)) < 0.01f);
        });
    }

    [Theory]
    [InlineData(0, 7, 1, 1)]
    [InlineData(1, 10, -1, 1)]
    [InlineData(2, 13, 1, -1)]
    [InlineData(3, 16, -1, -1)]
    public void AMirrorVariantMovesAndMirrorsTheShape(int flip, int record, float x, float y)
    {
        var plain = ReadXml.Read(24)!.totalPiecesList[7];
        // Piece 7 is in column 1, row 1. Mirroring x sends it to column 4, record 10; mirroring y
        // to row 2, record 13; both together to record 16.
        var mirrored = ReadXml.Read(24, new(flip))!.totalPiecesList[record];
        Assert.Equal(plain._DummyPosition, mirrored._OriginalPosition);
        Assert.Equal(plain._DummyPosition * new Vector2(x, y), mirrored._DummyPosition);
        Assert.Equal(PieceShapes.Load("Shapes/24/MaskTexture/8")!.Curves[5] * new Vector2(x, y), mirrored._MaskSprite.Curves[5]);
    }

    [Fact]
    public void NeighboursStopAtTheBorderAndLocatorsBreakTiesTowardsTheFirst()
    {
        var layout = ReadXml.Read(24)!;
        Assert.Equal([7, 1, 6], layout.totalPiecesList[0]._AllAdjacentPieces.Select(piece => piece._PiceName));
        // Piece 6 starts the second row, so it has a right, a lower and an upper neighbour, but 5
        // at the end of the row above is not its left one.
        Assert.Equal([7, 12, 0], layout.totalPiecesList[6]._AdjacentPieces.Select(piece => piece._PiceName));
        Assert.Equal(16, layout.totalPiecesList.Count(piece => piece._IsCornerPice));
        // The seam between columns 0 and 1 is at -500 and goes to 0; -900 is off the board and is
        // held to the nearest column.
        Assert.Equal([0, 1, 5, 0], new float[] { -500, -499, 700, -900 }.Select(layout.FindColumnId));
        Assert.Equal([0, 1, 3], new float[] { 270, 269, -900 }.Select(layout.FindRowId));
    }

    [Fact]
    public void AMissingOrDamagedDocumentGivesNoLayout()
    {
        Assert.Null(ReadXml.Read(15));
        foreach (var damage in new Action<XDocument>[]
        {
            xdoc => xdoc.Descendants("PiceName").First().Remove(),
            xdoc => xdoc.Descendants("PiceName").First().SetAttributeValue("PosX", "left"),
            xdoc => xdoc.Descendants("PuzzleData").Remove(),
        })
        {
            // The damage changes the document in place, so each case reads a fresh one.
            var xdoc = ReadXml.ReadDetailsXml("Xmls/24")!;
            damage(xdoc);
            Assert.Null(ReadXml.ReadDetail(xdoc, 24, default));
        }
    }
}
