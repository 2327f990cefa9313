namespace Pexlor.Engine;

/// <summary>Shows a skin, an icon, a vector drawing or a packaged picture, whichever was set last; without any, a plain shape.</summary>
/// <remarks>A skin's state also moves, fades and styles the object's children.</remarks>
public sealed class Image : CachedGraphic
{
    private static readonly SKPaint Plain = new();
    private static readonly SKRoundRect PlainShape = new();

    private (Kind Kind, string? Name) shown;
    private SKColor? ownColor;
    private SkinState? skinState;
    private int skinRevision;
    private Lazy<Texture?>? texture;
    private Tween? easing;

    private enum Kind { Plain, Skin, Icon, Art, Picture }

    public string? Skin { get => NameOf(Kind.Skin); set => Show(Kind.Skin, value); }

    /// <summary>A Material icon by its kebab-case name.</summary>
    public string? Icon { get => NameOf(Kind.Icon); set => Show(Kind.Icon, value); }

    /// <summary>A drawing from Pictures/Art, shown whole.</summary>
    public string? Art { get => NameOf(Kind.Art); set => Show(Kind.Art, value); }

    /// <summary>A packaged picture ("Pictures/logo"), which covers the rectangle.</summary>
    public string? Picture { get => NameOf(Kind.Picture); set => Show(Kind.Picture, value); }

    /// <summary>The skin's state: "normal", "hover", "pressed", "selected", "focus" or "disabled".</summary>
    public string State
    {
        get;
        set
        {
            if (Change(ref field, value))
            {
                easing?.Kill();
                Reskin();
            }
        }
    } = "normal";

    /// <summary>Until it is set, an icon has the colour of the words on the skin around it, and everything else is untinted.</summary>
    public override SKColor Color
    {
        get => ownColor ?? (shown.Kind == Kind.Icon && ContentStyle(Node) is { } style ? Theme.TextStyle(style).Color : SKColors.White);
        set => Change(ref ownColor, value);
    }

    /// <summary>Of a plain shape's or a picture's corners; above 0 it also replaces a skin's.</summary>
    public float Radius { get; set => Change(ref field, value); }

    /// <summary>Fills a plain shape with colours spread evenly from top to bottom.</summary>
    public SKColor[] Gradient { get; set => Change(ref field, value); } = [];

    /// <summary>Above 0, only a ring of this width is left of a plain shape.</summary>
    public float Stroke { get; set => Change(ref field, value); }

    /// <summary>The share that is shown, from the left.</summary>
    public float FillAmount { get; set => Change(ref field, Math.Clamp(value, 0, 1)); } = 1;

    public override float Overhang => SkinState?.Overhang ?? 0;

    /// <summary>The skin in its present state; none when the image shows something else.</summary>
    public SkinState? SkinState
    {
        get
        {
            if (Skin is { } skin && (skinState is null || skinRevision != Theme.Revision))
            {
                (skinState, skinRevision) = (Theme.Skin(skin)[State], Theme.Revision);
            }

            return skinState;
        }
    }

    protected override Look Look => shown.Kind switch
    {
        Kind.Skin => new Look(SkinState!, Radius: Radius),
        Kind.Plain => new Look(Gradient, BitConverter.SingleToInt32Bits(Stroke), Radius),
        _ => new Look(shown.Name!, (long)shown.Kind, Radius),
    };

    /// <summary>The name of the text style that the nearest skin at or above an object gives its content.</summary>
    public static string? ContentStyle(Node? node) => node is null ? null : node.Get<Image>()?.SkinState?.Text ?? ContentStyle(node.Parent);

    /// <summary>Sets <see cref="State"/>, and lets the look follow it over a short time.</summary>
    public void EaseTo(string state, float seconds)
    {
        var before = State;
        State = state;
        if (state == before || Skin is not { } skin)
        {
            return;
        }

        // Its target is not the image, or stopping the object's tweens would leave it half pressed.
        easing = new Tween(new object(), nameof(State), seconds, () => Blend).Eased(Ease.CubicOut).InRealTime();
        Blend(float.Epsilon);

        void Blend(float share)
        {
            if (Skin == skin)
            {
                Change(ref skinState, Theme.Skin(skin).Between(before, state, share));
            }
        }
    }

    public Tween FillTo(float amount, float seconds) =>
        Tweens.Number(this, nameof(FillAmount), () => FillAmount, value => FillAmount = value, amount, seconds);

    public override void Draw(SKCanvas canvas, SKRect rect)
    {
        if (FillAmount <= 0 || shown is { Kind: not Kind.Plain, Name: null } || SkinState is { Layers.Count: 0 })
        {
            return;
        }

        if (FillAmount < 1)
        {
            rect = CutShort(canvas, rect);
        }

        if (shown.Kind == Kind.Plain && Gradient.Length == 0)
        {
            Plain.Shader = null;
            DrawPlain(canvas, rect, FadedColor);
        }
        else
        {
            base.Draw(canvas, rect);
        }
    }

    // A worker decodes the picture while the rest of the screen is built. Whoever needs it first waits for no other work.
    protected override void Wake()
    {
        if (LoadedPicture is { } picture)
        {
            Task.Run(() => picture.Value);
        }
    }

    protected override float EndWidth(float height) => shown.Kind switch
    {
        Kind.Skin => SkinPainter.EndWidth(SkinState!, height, Radius),
        Kind.Plain => Math.Max(Stroke, Math.Min(Radius, height / 2)),
        _ => float.PositiveInfinity,
    };

    protected override void Paint(SKCanvas canvas, SKRect rect, SKColor color)
    {
        if (Icon is { } icon)
        {
            Icons.Draw(canvas, icon, rect, color);
            return;
        }

        Tint(canvas, color);
        if (SkinState is { } state)
        {
            SkinPainter.Paint(canvas, state, rect, Radius);
        }
        else if (shown.Kind == Kind.Plain)
        {
            using var gradient = SKShader.CreateLinearGradient(rect.Location, new SKPoint(rect.Left, rect.Bottom), Gradient, SKShaderTileMode.Clamp);
            Plain.Shader = gradient;
            DrawPlain(canvas, rect, SKColors.White);
        }
        else if (Art is { } name && VectorArt.Find(name) is { } art)
        {
            art.Draw(canvas, rect);
        }
        else if (LoadedPicture?.Value is { } picture)
        {
            RawImage.PaintPicture(canvas, picture, new SKRect(0, 0, picture.Width, picture.Height).AspectFit(rect.Size), rect, Radius);
        }
        else
        {
            StandIn.Draw(canvas, rect);
        }
    }

    private Lazy<Texture?>? LoadedPicture => Picture is { } path ? texture ??= new(() => Texture.Shared(path)) : null;

    private string? NameOf(Kind kind) => shown.Kind == kind ? shown.Name : null;

    // Clearing the name in use leaves nothing to see; clearing another changes nothing.
    private void Show(Kind kind, string? name)
    {
        name = string.IsNullOrEmpty(name) ? null : name;
        if ((name is not null || shown.Kind == kind || shown.Kind == Kind.Plain) && Change(ref shown, (kind, name)))
        {
            texture = null;
            Reskin();
        }
    }

    private void Reskin()
    {
        var style = skinState?.Text;
        skinState = null;
        if (SkinState?.Text != style)
        {
            Scene.TouchLayout();
        }
    }

    private void DrawPlain(SKCanvas canvas, SKRect rect, SKColor color)
    {
        var radius = Math.Max(0, Math.Min(Radius, Math.Min(rect.Width, rect.Height) / 2) - (Stroke / 2));
        rect.Inflate(-Stroke / 2, -Stroke / 2);
        Plain.Color = color;
        Plain.IsStroke = Stroke > 0;
        Plain.StrokeWidth = Stroke;
        // Upright boxes end on whole pixels, so that neighbours meet without a seam.
        Plain.IsAntialias = radius > 0 || canvas.TotalMatrix.SkewX != 0;
        PlainShape.SetRect(rect, radius, radius);
        canvas.DrawRoundRect(PlainShape, Plain);
    }

    private SKRect CutShort(SKCanvas canvas, SKRect rect)
    {
        var filled = rect with { Right = rect.Left + (rect.Width * FillAmount) };
        if (shown.Kind is Kind.Skin or Kind.Plain)
        {
            // These get shorter and keep both their ends.
            var ends = shown.Kind == Kind.Skin ? rect.Height : Math.Min(2 * Radius, rect.Height);
            return filled with { Right = Math.Min(rect.Right, Math.Max(filled.Right, rect.Left + ends)) };
        }

        canvas.ClipRect(filled);
        return rect;
    }
}
