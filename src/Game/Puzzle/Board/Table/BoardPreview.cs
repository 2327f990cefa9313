/*
 * Draws the picture and its seams in one of two ways. Draw compares the canvas scale with that of
 * the frame before: after a change it drops the tiles and paints directly, and from the second
 * frame at the same scale, when no graphics card draws, it goes through DrawTiles. PaintMissing
 * fills the gaps there with PaintTile, which runs the same Paint on a small surface. Tiles,
 * tileScale and the outlines are shared state; Begin must supply the art before anything shows.
 */
namespace Pexlor;

/// <summary>
/// The faint picture with its cut lines, lying on the mat under all pieces. The processor would take longer to stretch and stroke it
/// in every frame of a pan than to draw all pieces, so it keeps what it has painted at the present size in tiles.
/// </summary>
public sealed class BoardPreview : Graphic
{
    private const int TileSide = 256;

    /// <summary>Tiles are painted on one core, so a window that lacks many gets them over several frames.</summary>
    private const int MostNewTiles = 12;

    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    private readonly SKPaint picturePaint = new();
    private readonly SKPaint linePaint = new() { IsAntialias = true, Style = SKPaintStyle.Stroke };
    private readonly SKPaint tilePaint = new();
    private readonly Dictionary<SKPointI, SKImage> tiles = [];
    private PieceArt? art;
    private SKPath?[] outlines = [];
    /// <summary>
    /// The horizontal scale at the last Draw, and so the scale of every tile kept. Tiles of two
    /// scales never lie side by side.
    /// </summary>
    private float tileScale;

    /// <summary>From 0, off, to 1.</summary>
    public float Strength { get; set => Change(ref field, value); }

    /// <summary>
    /// The outlines stay empty until Paint needs them; each shares its index with the seam piece it
    /// belongs to.
    /// </summary>
    public void Begin(PieceArt pieces) => (art, outlines) = (pieces, new SKPath?[pieces.Layout.SeamPieces.Count]);

    public override void Draw(SKCanvas canvas, SKRect rect)
    {
        var place = canvas.TotalMatrix;
        // Exact equality is meant: a pan leaves the scale untouched, while any step of a zoom
        // makes all tiles useless. During a zoom each frame therefore paints directly and wastes
        // no work on tiles.
        var isSteady = place.ScaleX == tileScale && Strength > 0;
        if (!isSteady)
        {
            DropTiles();
            tileScale = place.ScaleX;
        }

        if (art is null || Strength <= 0)
        {
            return;
        }

        if (isSteady && !Renderer.IsOnGraphicsCard)
        {
            DrawTiles(canvas, rect, place);
        }
        else
        {
            Paint(canvas, rect, Strength);
        }
    }

    protected override void Destroyed()
    {
        DropTiles();
        picturePaint.Dispose();
        linePaint.Dispose();
        tilePaint.Dispose();
        foreach (var outline in outlines)
        {
            outline?.Dispose();
        }
    }

    private void Paint(SKCanvas canvas, SKRect rect, float strength)
    {
        picturePaint.Color = SKColors.White.Faded(strength * FirebaseController.remoteConfig.PreviewImgAlphaValue);
        // The picture is chosen for the canvas's own scale, so a tile gets the same one as direct
        // painting would.
        canvas.DrawImage(art!.Press.PictureFor(canvas.TotalMatrix.ScaleX).Image, rect, Smooth, picturePaint);

        linePaint.Color = Color.Faded(strength);
        // The test below looks at a piece's centre, so the clip is widened by a whole box;
        // otherwise a piece centred just outside would lose the seam that reaches in.
        var sight = SKRect.Inflate(canvas.LocalClipBounds, art.Layout.BoxSize.X, art.Layout.BoxSize.Y);
        for (var index = 0; index < outlines.Length; index++)
        {
            var piece = art.Layout.SeamPieces[index];
            if (sight.Contains(piece._DummyPosition.X, -piece._DummyPosition.Y))
            {
                // Outlines are kept in board units, so they survive a change of scale that drops
                // the tiles.
                canvas.DrawPath(outlines[index] ??= piece.OutlineInPicture(), linePaint);
            }
        }
    }

    /// <summary>Tiles are counted from the picture's centre, which always lies on a whole pixel.</summary>
    private void DrawTiles(SKCanvas canvas, SKRect rect, SKMatrix place)
    {
        var centre = new SKPointI((int)MathF.Round(place.TransX), (int)MathF.Round(place.TransY));
        // Right and Bottom are the last tiles, not one past them, hence the "+ 1" and "<="
        // elsewhere. With the centre at 960 in a window 1920 wide, -3.75 and 3.75 floor to -4 and
        // 3: eight columns.
        SKRectI TilesIn(SKRect pixels) => SKRectI.Floor(new SKRect(
            (pixels.Left - centre.X) / TileSide, (pixels.Top - centre.Y) / TileSide, (pixels.Right - centre.X) / TileSide, (pixels.Bottom - centre.Y) / TileSide));

        var inWindow = TilesIn(new SKRect(0, 0, Screen.Width, Screen.Height));
        // Up to twice the window's worth may stay, so that panning back finds its tiles; eight
        // columns by six rows allow 96.
        if (tiles.Count > 2 * (inWindow.Width + 1) * (inWindow.Height + 1))
        {
            DropTiles(except: inWindow);
        }

        var sight = SKRect.Intersect(place.MapRect(rect), canvas.DeviceClipBounds);
        if (sight.IsEmpty)
        {
            return;
        }

        var shown = TilesIn(sight);
        if (!PaintMissing(shown, rect))
        {
            Paint(canvas, rect, Strength);
            return;
        }

        tilePaint.Color = SKColors.White.Faded(Strength);
        // Tiles are already in window pixels, so they are laid one to one without the board's
        // matrix, which is put back afterwards for whatever is drawn next.
        canvas.SetMatrix(SKMatrix.Identity);
        for (var y = shown.Top; y <= shown.Bottom; y++)
        {
            for (var x = shown.Left; x <= shown.Right; x++)
            {
                canvas.DrawImage(tiles[new SKPointI(x, y)], centre.X + x * TileSide, centre.Y + y * TileSide, SKSamplingOptions.Default, tilePaint);
            }
        }

        canvas.SetMatrix(place);
    }

    /// <summary>False when some are still missing.</summary>
    private bool PaintMissing(SKRectI shown, SKRect rect)
    {
        var painted = 0;
        for (var y = shown.Top; y <= shown.Bottom; y++)
        {
            for (var x = shown.Left; x <= shown.Right; x++)
            {
                var tile = new SKPointI(x, y);
                if (tiles.ContainsKey(tile))
                {
                    continue;
                }

                // Twelve are painted and the thirteenth gap stops the frame, but the twelve are
                // kept. With 30 missing, two frames are painted directly and the third shows
                // tiles.
                if (painted++ == MostNewTiles)
                {
                    return false;
                }

                tiles[tile] = PaintTile(tile, rect);
            }
        }

        return true;
    }

    private SKImage PaintTile(SKPointI tile, SKRect rect)
    {
        using var surface = SKSurface.Create(Texture.Format(TileSide, TileSide));
        surface.Canvas.Clear();
        surface.Canvas.Translate(-tile.X * TileSide, -tile.Y * TileSide);
        surface.Canvas.Scale(tileScale);
        // Full strength is painted in and the fading left to tilePaint, so a change of Strength
        // needs no new tiles.
        Paint(surface.Canvas, rect, strength: 1);
        return surface.Snapshot();
    }

    private void DropTiles(SKRectI? except = null)
    {
        foreach (var (tile, image) in tiles)
        {
            if (except is not { } kept || tile.X < kept.Left || tile.X > kept.Right || tile.Y < kept.Top || tile.Y > kept.Bottom)
            {
                image.Dispose();
                // A dictionary allows removal while it is being enumerated, so no copy of the keys
                // is needed.
                tiles.Remove(tile);
            }
        }
    }
}
