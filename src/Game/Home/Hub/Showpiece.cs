namespace Pexlor;

/// <summary>A picture as a small puzzle with its lower right corner still open and one piece on its way there.</summary>
public sealed class Showpiece : PictureLoader
{
    private const int Pieces = 35;
    private const float LooseTurn = 13;

    private static readonly (int Column, int Row) Loose = (5, 2);
    private static readonly Vector2 LooseShift = new(50, 110);

    /// <summary>How many pieces lie in each row, from the left.</summary>
    private static readonly int[] Laid = [7, 6, 4, 4, 3];

    // Half the packaged size decodes fastest, and is sharp in all but the largest windows.
    protected override int WidthStep => 1125;

    // It is wanted again the moment the player comes home.
    protected override void Release()
    {
    }

    protected override void Destroyed() => base.Release();

    protected override Texture? Make(string name, int width)
    {
        using var picture = PuzzlePictures.Load(name, width);
        if (picture is null || ReadXml.Read(Pieces) is not { } layout)
        {
            return null;
        }

        var scale = picture.Width / PuzzleLayout.BoardSize.X;
        SKPath Outline(PiceDetails piece) => piece._MaskSprite.ToPath(
            scale, new SKPoint((picture.Width / 2f) + (piece._DummyPosition.X * scale), (picture.Height / 2f) - (piece._DummyPosition.Y * scale)));

        var laid = layout.totalPiecesList.Where(piece => piece._ColumnId < Laid[piece._RowId]).Select(Outline).ToList();
        using var loose = Outline(layout.totalPiecesList.First(piece => (piece._ColumnId, piece._RowId) == Loose));
        var painted = Texture.Draw(picture.Width, picture.Height, canvas =>
        {
            canvas.DrawImage(picture.Image, 0, 0, SKSamplingOptions.Default);
            canvas.DrawColor(Theme.Color("mat/82"), SKBlendMode.SrcOver);
            PaintPieces(canvas, picture, laid, lift: 4 * scale, scale);
            canvas.Translate(LooseShift.X * scale, LooseShift.Y * scale);
            canvas.RotateDegrees(LooseTurn, loose.Bounds.MidX, loose.Bounds.MidY);
            PaintPieces(canvas, picture, [loose], lift: 14 * scale, scale);
        });
        laid.ForEach(path => path.Dispose());
        return painted;
    }

    private static void PaintPieces(SKCanvas canvas, Texture picture, List<SKPath> outlines, float lift, float scale)
    {
        using var builder = new SKPathBuilder();
        outlines.ForEach(outline => builder.AddPath(outline));
        using var all = builder.Detach();
        using var blur = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, lift);
        using var shadow = new SKPaint { Color = Theme.Color("navyDeep/50"), MaskFilter = blur };
        canvas.Save();
        canvas.Translate(lift / 2, lift);
        canvas.DrawPath(all, shadow);
        canvas.Restore();

        using var shader = picture.Image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear));
        using var face = new SKPaint { Shader = shader, IsAntialias = true };
        canvas.DrawPath(all, face);
        outlines.ForEach(outline => PaintBevel(canvas, outline, scale));
    }

    // A line moved towards the light stays inside the piece only along its far edges, and the other way round.
    private static void PaintBevel(SKCanvas canvas, SKPath outline, float scale)
    {
        using var line = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 4.5f * scale };
        foreach (var (color, shift) in new[] { ("white/55", 3f), ("navyDeep/38", -3f), ("navyDeep/50", 0) })
        {
            canvas.Save();
            canvas.ClipPath(outline, antialias: true);
            canvas.Translate(shift * scale, shift * scale);
            line.Color = Theme.Color(color);
            canvas.DrawPath(outline, line);
            canvas.Restore();
        }
    }
}
