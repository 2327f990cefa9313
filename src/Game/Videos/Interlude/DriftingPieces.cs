/*
 * Draws a picture cut into pieces that float about and settle into place. Wake picks the picture,
 * reads a layout and prepares the outlines and a shader; Draw then works out where the pieces are
 * from Progress alone, so there is no movement state to keep between frames. Without a picture or
 * layout the outlines stay empty and no pieces are drawn.
 */
namespace Pexlor;

/// <summary>The pieces of a packaged picture, which drift to their places as <see cref="Progress"/> grows.</summary>
public sealed class DriftingPieces : Graphic
{
    private const int Count = 24;
    private const float LatestStart = 0.5f;
    /// <summary>
    /// Start and journey are shares of Progress. With Scatter.At between 0 and 1, the last piece is
    /// home by 0.5 + 0.36 = 0.86, which leaves the finished picture standing for a moment.
    /// </summary>
    private const float Journey = 0.36f;

    private SKPath[] outlines = [];
    private Texture? picture;
    private SKShader? print;

    public float Progress { get; set => Change(ref field, value); }

    public override void Draw(SKCanvas canvas, SKRect rect)
    {
        var board = PuzzleLayout.BoardSize;
        var count = canvas.Save();
        canvas.ClipRect(rect);
        canvas.Translate(rect.MidX, rect.MidY);
        canvas.Scale(Math.Min(rect.Width / board.X, rect.Height / board.Y));
        using var face = new SKPaint { IsAntialias = true, Shader = print };
        using var edge = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 4 };

        // Those that lie already are drawn first.
        foreach (var index in Enumerable.Range(0, outlines.Length).OrderBy(StartOf))
        {
            var way = Math.Clamp((Progress - StartOf(index)) / Journey, 0, 1);
            // Eases the way at both ends: 1 is fully afloat, 0 is home, and a way of 0.25 gives
            // about 0.84.
            var away = 1 - (way * way * (3 - (2 * way)));
            var home = outlines[index].Bounds;
            var afloat = new SKPoint(
                ((Scatter.At(index, 2) - 0.5f) * 0.78f * board.X) + (30 * MathF.Sin((7 * Progress) + index)),
                ((Scatter.At(index, 3) - 0.5f) * 0.72f * board.Y) + (24 * MathF.Cos((6 * Progress) + index)));
            canvas.Save();
            // Read from the bottom up: the piece is centred on the origin, shrunk, turned, then
            // moved to its spot. With away at 0 the steps cancel out and it lies exactly home.
            canvas.Translate(float.Lerp(home.MidX, afloat.X, away), float.Lerp(home.MidY, afloat.Y, away));
            canvas.RotateDegrees(away * (Scatter.At(index, 4) - 0.5f) * 120);
            canvas.Scale(1 - (0.3f * away));
            canvas.Translate(-home.MidX, -home.MidY);
            canvas.DrawPath(outlines[index], face);
            edge.Color = Color.Faded(0.3f + (0.6f * away));
            canvas.DrawPath(outlines[index], edge);
            canvas.Restore();
        }

        canvas.RestoreToCount(count);
    }

    protected override void Wake()
    {
        // Steps seven pictures on with each advert seen: with ten pictures the indexes run 0, 7,
        // 4, 1.
        picture = Texture.FromResource(FreePictures.All[UserProfile.GetTotalAdsSeen() * 7 % FreePictures.All.Count].ThumbnailPath);
        if (picture is null || ReadXml.Read(Count) is not { } layout)
        {
            return;
        }

        var board = PuzzleLayout.BoardSize;
        // Stretches the picture over a board centred on the origin, as Draw expects. The shader
        // follows the canvas transforms, so a piece carries its own part of the picture along.
        var ontoBoard = SKMatrix.CreateScaleTranslation(board.X / picture.Width, board.Y / picture.Height, -board.X / 2, -board.Y / 2);
        print = picture.Image.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear), ontoBoard);
        outlines = [.. layout.totalPiecesList.Select(piece => piece.OutlineInPicture())];
    }

    protected override void Destroyed()
    {
        Array.ForEach(outlines, outline => outline.Dispose());
        outlines = [];
        print?.Dispose();
        picture?.Dispose();
    }

    private static float StartOf(int index) => Scatter.At(index, 1) * LatestStart;
}
