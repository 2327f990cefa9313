namespace Pexlor;

/// <summary>A picture as a small puzzle with its lower right corner still open and one piece on its way there.</summary>
public sealed class Showpiece : PictureLoader
{
    private const int Pieces = 35;
    private const float LooseTurn = 13;

    /// <summary>The card is half as large as a board, and must still read as a puzzle at a glance.</summary>
    private const float EdgeEmphasis = 1.6f;

    private static readonly (int Column, int Row) Loose = (5, 2);
    private static readonly Vector2 LooseShift = new(50, -110);

    /// <summary>How many pieces lie in each row, from the left.</summary>
    private static readonly int[] Laid = [7, 6, 4, 4, 3];

    // Half the packaged size decodes fastest, and is sharp in all but the largest windows.
    protected override int WidthStep => 1125;

    // It is wanted again the moment the player comes home.
    protected override void Release()
    {
    }

    protected override void Destroyed() => base.Release();

    protected override Texture? Make(string name, FilterDetails effect, int width)
    {
        using var picture = ImageEffects.Exchange(PuzzlePictures.Load(name, width), effect);
        if (picture is null || ReadXml.Read(Pieces) is not { } layout)
        {
            return null;
        }

        var look = PieceLook.Of(layout);
        var press = new PiecePress(picture, look with { Bevel = look.Bevel * EdgeEmphasis });
        var laid = layout.totalPiecesList.Where(piece => piece._ColumnId < Laid[piece._RowId]).ToList();
        var loose = layout.totalPiecesList.First(piece => (piece._ColumnId, piece._RowId) == Loose);
        using var lying = new PieceShadows(layout, look.Loose);
        using var held = new PieceShadows(layout, look.Held);

        return Texture.Draw(picture.Width, picture.Height, canvas =>
        {
            canvas.DrawImage(picture.Image, 0, 0, SKSamplingOptions.Default);
            canvas.DrawColor(Theme.Color("mat/82"), SKBlendMode.SrcOver);
            foreach (var piece in laid.Where(piece => !piece._AllAdjacentPieces.All(laid.Contains)))
            {
                MoveTo(canvas, press, piece._DummyPosition);
                lying.Draw(canvas, piece, opacity: 1);
            }

            foreach (var piece in laid)
            {
                MoveTo(canvas, press, piece._DummyPosition);
                PaintFace(canvas, press, piece);
            }

            MoveTo(canvas, press, loose._DummyPosition + LooseShift);
            canvas.RotateDegrees(LooseTurn);
            held.Draw(canvas, loose, opacity: 1);
            PaintFace(canvas, press, loose);
        });
    }

    private static void MoveTo(SKCanvas canvas, PiecePress press, Vector2 boardPoint)
    {
        var pixel = Vector2.Round(press.Picture.Size / 2) + boardPoint * new Vector2(press.Density, -press.Density);
        canvas.SetMatrix(SKMatrix.CreateScaleTranslation(press.Density, press.Density, pixel.X, pixel.Y));
    }

    private static void PaintFace(SKCanvas canvas, PiecePress press, PiceDetails piece)
    {
        var face = press.Press(piece, press.Density, turns: 0);
        using (face.Image)
        {
            face.Draw(canvas);
        }
    }
}
