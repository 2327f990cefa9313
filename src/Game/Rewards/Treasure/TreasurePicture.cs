using System.Text;

namespace Pexlor;

/// <summary>The picture of a treasure chest in fifteen pieces, of which those that were won are shown.</summary>
public sealed class TreasurePicture : CachedGraphic
{
    private const int Columns = 5;
    private const int Rows = 3;
    private const int Cell = 100;

    public float Radius { get; set; } = 18;

    // One bit for each slot.
    private int Filled { get; set => Change(ref field, value); }

    protected override Look Look => new(typeof(TreasurePicture), Filled, Radius);

    public void Show(IEnumerable<int> slots) => Filled = slots.Aggregate(0, (bits, slot) => bits | (1 << slot));

    public void Add(int slot) => Filled |= 1 << slot;

    /// <summary>The middle of a slot, in the object's own units.</summary>
    public Vector2 PlaceOf(int slot) => new Vector2(((((slot - 1) % Columns) + 0.5f) / Columns) - 0.5f, 0.5f - ((((slot - 1) / Columns) + 0.5f) / Rows)) * Node.Size;

    protected override void Paint(SKCanvas canvas, SKRect rect, SKColor color)
    {
        using var corners = new SKRoundRect(rect, Radius);
        canvas.ClipRoundRect(corners, antialias: true);
        canvas.Translate(rect.Location);
        canvas.Scale(rect.Width / (Columns * Cell), rect.Height / (Rows * Cell));
        VectorArt.Find("treasure")?.Draw(canvas, SKRect.Create(Columns * Cell, Rows * Cell));
        using var veil = new SKPaint { IsAntialias = true, Color = Theme.Color("navy/93") };
        using var seam = new SKPaint { IsAntialias = true, IsStroke = true, StrokeWidth = 1.6f, Color = Theme.Color("white/30") };
        for (var slot = 1; slot <= Columns * Rows; slot++)
        {
            using var outline = OutlineOf((slot - 1) % Columns, (slot - 1) / Columns);
            if ((Filled & (1 << slot)) == 0)
            {
                canvas.DrawPath(outline, veil);
            }

            canvas.DrawPath(outline, seam);
        }
    }

    // Clockwise from the upper left. As on a chessboard, every other piece has its knobs above and below, and its holes at the sides.
    private static SKPath OutlineOf(int column, int row)
    {
        var path = new StringBuilder($"M{column * Cell} {row * Cell}");
        var isUpright = (column + row) % 2 == 0;
        Side(1, 0, isBorder: row == 0, isKnob: isUpright);
        Side(0, 1, isBorder: column == Columns - 1, isKnob: !isUpright);
        Side(-1, 0, isBorder: row == Rows - 1, isKnob: isUpright);
        Side(0, -1, isBorder: column == 0, isKnob: !isUpright);
        return SKPath.ParseSvgPathData(path.Append('z').ToString());

        void Side(int x, int y, bool isBorder, bool isKnob) =>
            path.Append(isBorder ? $"l{x * Cell} {y * Cell}" : $"l{x * 40} {y * 40}a14 14 0 1 {(isKnob ? 1 : 0)} {x * 20} {y * 20}l{x * 40} {y * 40}");
    }
}
