namespace Pexlor;

/// <summary>The faint picture with its cut lines, lying on the mat under all pieces.</summary>
public sealed class BoardPreview : Graphic
{
    private static readonly SKSamplingOptions Smooth = new(SKFilterMode.Linear);

    private readonly SKPaint picturePaint = new();
    private readonly SKPaint linePaint = new() { IsAntialias = true, Style = SKPaintStyle.Stroke };
    private PieceArt? art;
    private SKPath?[] outlines = [];

    /// <summary>From 0, off, to 1.</summary>
    public float Strength { get; set => Change(ref field, value); }

    public void Begin(PieceArt pieces) => (art, outlines) = (pieces, new SKPath?[pieces.Layout.SeamPieces.Count]);

    public override void Draw(SKCanvas canvas, SKRect rect)
    {
        if (art is null || Strength <= 0)
        {
            return;
        }

        picturePaint.Color = SKColors.White.Faded(Strength * FirebaseController.remoteConfig.PreviewImgAlphaValue);
        canvas.DrawImage(art.Press.PictureFor(canvas.TotalMatrix.ScaleX).Image, rect, Smooth, picturePaint);

        linePaint.Color = Color.Faded(Strength);
        var sight = SKRect.Inflate(canvas.LocalClipBounds, art.Layout.BoxSize.X, art.Layout.BoxSize.Y);
        for (var index = 0; index < outlines.Length; index++)
        {
            var piece = art.Layout.SeamPieces[index];
            if (sight.Contains(piece._DummyPosition.X, -piece._DummyPosition.Y))
            {
                canvas.DrawPath(outlines[index] ??= piece.OutlineInPicture(), linePaint);
            }
        }
    }

    protected override void Destroyed()
    {
        picturePaint.Dispose();
        linePaint.Dispose();
        foreach (var outline in outlines)
        {
            outline?.Dispose();
        }
    }
}
