namespace Pexlor;

/// <summary>Dims the table, the mat and the locked pieces around the section that is being played. Loose pieces lie above it.</summary>
public sealed class SectionVeil : Graphic
{
    private readonly SKPaint paint = new();

    /// <summary>The section; none when all is played at once.</summary>
    public BoardArea? Lit { get; set => Change(ref field, value); }

    /// <summary>The free table beyond the board is dimmed as well.</summary>
    public override float Overhang => PuzzleLayout.BoardSize.X;

    public override void Draw(SKCanvas canvas, SKRect rect)
    {
        if (Lit is not var (min, max))
        {
            return;
        }

        canvas.Save();
        canvas.ClipRect(new SKRect(min.X, -max.Y, max.X, -min.Y), SKClipOperation.Difference);
        paint.Color = Color;
        canvas.DrawRect(SKRect.Inflate(rect, Overhang, Overhang), paint);
        canvas.Restore();
    }

    protected override void Destroyed() => paint.Dispose();
}
