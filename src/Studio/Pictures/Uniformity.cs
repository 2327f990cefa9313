namespace Pexlor.Studio;

/// <summary>Measures how many pieces of the finest cut would be too plain to tell apart.</summary>
internal static class Uniformity
{
    /// <summary>The most plain pieces in a hundred that a picture may have.</summary>
    public const double Limit = 8;

    private const int Columns = 20;
    private const int Rows = 14;
    private const double PlainDeviation = 5;

    public static double PlainPiecesInHundred(SKBitmap picture)
    {
        SKColor[] pixels = picture.Pixels;
        int width = picture.Width;
        int height = picture.Height;
        var pieces = new (double Count, double Sum, double Squares)[Columns * Rows];
        for (int i = 0; i < pixels.Length; i++)
        {
            double luminance = 0.299 * pixels[i].Red + 0.587 * pixels[i].Green + 0.114 * pixels[i].Blue;
            ref var piece = ref pieces[i / width * Rows / height * Columns + i % width * Columns / width];
            piece.Count++;
            piece.Sum += luminance;
            piece.Squares += luminance * luminance;
        }

        int plain = pieces.Count(piece => piece.Squares / piece.Count - Math.Pow(piece.Sum / piece.Count, 2) < PlainDeviation * PlainDeviation);
        return 100.0 * plain / pieces.Length;
    }
}
