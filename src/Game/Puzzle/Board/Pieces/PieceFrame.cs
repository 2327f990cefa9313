namespace Pexlor;

/// <summary>
/// The rectangle of pixels that holds a piece at one density and turn. All pieces share the pixel grid of the whole
/// picture, so neighbours that are copied to whole pixels meet exactly.
/// </summary>
/// <param name="FromPicture">From board units around the picture's centre, y down, to the rectangle's pixels.</param>
/// <param name="FromPiece">The same from board units around the piece's centre.</param>
public readonly record struct PieceFrame(SKSizeI Size, float Density, Matrix3x2 FromPicture, Matrix3x2 FromPiece)
{
    public Matrix3x2 ToPiece => Matrix3x2.Invert(FromPiece, out var inverse) ? inverse : default;

    public static PieceFrame Around(PiceDetails piece, float density, int turns, float marginPixels)
    {
        var toPixels = Matrix3x2.CreateRotation(-turns * MathF.PI / 2) * Matrix3x2.CreateScale(density);
        var centre = piece._DummyPosition * new Vector2(1, -1);
        var bounds = Rect.Around(centre, piece._MaskSprite.Size).Transformed(toPixels).Grown(marginPixels);
        var corner = new Vector2(MathF.Floor(bounds.Min.X), MathF.Floor(bounds.Min.Y));
        var size = bounds.Max - corner;
        toPixels.Translation = -corner;
        return new PieceFrame(new SKSizeI((int)size.X + 1, (int)size.Y + 1), density, toPixels, Matrix3x2.CreateTranslation(centre) * toPixels);
    }
}
