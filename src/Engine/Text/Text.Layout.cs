namespace Pexlor.Engine;

// Each step from words to pixels is kept together with what it was made from, and made again only when that differs.
public sealed partial class Text
{
    private (string, TextStyle, int, float, float, string) shapedFrom;
    private ShapedText shaped = null!;
    private TextStyle style = TextStyle.Plain;
    private Vector2 naturalSize;
    private (ShapedText, float) wrappedFrom;
    private float wrappedHeight;
    private (ShapedText, Vector2, bool, bool, int) laidOutFrom;
    private TextLayout layout = null!;

    /// <summary>The lines as they stand in the rectangle now.</summary>
    public TextLayout Lines
    {
        get
        {
            var from = (Shaped, Node.Size, Wrap, BestFit, (int)Align);
            if (from != laidOutFrom)
            {
                laidOutFrom = from;
                var width = Node.Width > 0 ? Node.Width : float.PositiveInfinity;
                layout = BestFit
                    ? TextLayout.BestFit(shaped, FontSize, new Vector2(width, Node.Height), Wrap, LineHeight, Bias.X)
                    : new TextLayout(shaped, FontSize, Wrap ? width : float.PositiveInfinity, LineHeight, Bias.X);
                if (Bias.X == 0.5f || !IsTyped)
                {
                    layout = layout.Evened();
                }
            }

            return layout;
        }
    }

    /// <summary>What the lines take of the rectangle, in local coordinates.</summary>
    public Rect LinesRect => new(Corner with { Y = Corner.Y - Lines.Size.Y }, Corner with { X = Corner.X + Lines.Size.X });

    public override Vector2 PreferredSize
    {
        get
        {
            var from = (Shaped, Node.Width);
            if (!Wrap || Node.Width <= 0)
            {
                return naturalSize;
            }

            if (from != wrappedFrom)
            {
                (wrappedFrom, wrappedHeight) = (from, new TextLayout(shaped, FontSize, Node.Width, LineHeight).Size.Y);
            }

            return naturalSize with { Y = wrappedHeight };
        }
    }

    public override float Overhang
    {
        get
        {
            var excess = Lines.Size - Node.Size;
            return Margin + Math.Max(0, Math.Max(excess.X, excess.Y));
        }
    }

    protected override Look Look => new(layout);

    protected override bool HasOwnLook => true;

    protected override float Margin => TextPainter.Reach(layout, style);

    private float FontSize => Size > 0 ? Size : style.Size;

    private Vector2 Bias => Align.Bias();

    private ShapedText Shaped
    {
        get
        {
            var themed = ThemeStyle;
            var from = (Value, themed, Weight, Size, LineHeight, Language ?? Localisation.LanguageTag);
            if (from != shapedFrom)
            {
                shapedFrom = from;
                style = Weight > 0 ? themed with { Weight = Weight } : themed;
                shaped = new ShapedText(Value, style.Weight, style.Spacing, Language ?? Localisation.LanguageTag);
                naturalSize = new TextLayout(shaped, FontSize, lineHeight: LineHeight).Size;
            }

            return shaped;
        }
    }

    /// <summary>The upper left corner of the lines in local coordinates.</summary>
    private Vector2 Corner
    {
        get
        {
            var spare = (Node.Size - Lines.Size) * Bias;
            return new Vector2(Node.Rect.Min.X + spare.X, Node.Rect.Max.Y - spare.Y);
        }
    }

    /// <summary>The local x of a caret before the character at an index.</summary>
    public float CaretX(int index) => Corner.X + Lines.Caret(index).X;

    /// <summary>The middle of that caret, on whichever line it stands.</summary>
    public Vector2 CaretAt(int index) => new(CaretX(index), Corner.Y - Lines.Caret(index).Y - (Lines.LineHeight / 2));

    /// <summary>The caret index on the first line that is nearest to a local x.</summary>
    public int IndexAt(float x) => IndexAt(new Vector2(x, Corner.Y));

    /// <summary>The caret index nearest to a point in local coordinates.</summary>
    public int IndexAt(Vector2 point) => Lines.IndexAt(new SKPoint(point.X - Corner.X, Corner.Y - point.Y));

    public override void Draw(SKCanvas canvas, SKRect rect)
    {
        var corner = Corner;
        base.Draw(canvas, SKRect.Create(corner.X, -corner.Y, layout.Size.X, layout.Size.Y));
    }

    protected override void Paint(SKCanvas canvas, SKRect rect, SKColor color) => TextPainter.Paint(canvas, layout, style, color, rect.Location);
}
