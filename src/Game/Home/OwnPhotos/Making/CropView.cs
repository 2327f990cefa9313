namespace Pexlor;

/// <summary>The photo behind its frame, dimmed where it will be cut off. Dragging moves it; the wheel and two fingers zoom.</summary>
public sealed class CropView : Graphic, IPointerHandler, IDragHandler, IScrollHandler
{
    private const float ZoomPerNotch = 1.08f;

    private readonly SKPaint shade = new();
    private readonly SKPaint line = new() { Style = SKPaintStyle.Stroke };
    private readonly List<PointerEvent> fingers = [];

    private SKSizeI photoSize;
    private Texture? preview;

    /// <summary>The player has touched, moved or zoomed the photo.</summary>
    public event Action? OnTouched;

    public PhotoCrop? Crop { get; private set; }

    /// <summary>The least room between the frame and the view's edge.</summary>
    public float Margin { get; set; }

    public SKColor Shade { get => shade.Color; set => shade.Color = value; }

    public CursorShape Cursor => CursorShape.Move;

    /// <summary>The frame's width in the window's pixels.</summary>
    public float FramePixels => FrameIn(SKRect.Create(Node.Width, Node.Height)).Width * Screen.Height / Canvas.WindowSize.Y;

    private float BoardUnitsPerUnit => PuzzleLayout.BoardSize.X / FrameIn(SKRect.Create(Node.Width, Node.Height)).Width;

    /// <param name="size">The size of the photo itself.</param>
    /// <param name="smaller">What is shown in its place; the view takes it over.</param>
    public void Show(SKSizeI size, Texture smaller)
    {
        (photoSize, preview, Crop) = (size, smaller, new PhotoCrop(size));
        Invalidate();
    }

    public override void Draw(SKCanvas canvas, SKRect rect)
    {
        if (Crop is null || preview is not { IsDisposed: false })
        {
            return;
        }

        var frame = FrameIn(rect);
        canvas.ClipRect(rect);
        using (new SKAutoCanvasRestore(canvas))
        {
            canvas.Concat(Crop.Onto(frame));
            canvas.DrawImage(preview.Image, SKRect.Create(photoSize), new SKSamplingOptions(SKFilterMode.Linear));
        }

        (line.Color, line.StrokeWidth) = (Color.WithAlpha(70), 1.5f);
        canvas.DrawRect(SKRect.Inflate(frame, -frame.Width / 3, 0), line);
        canvas.DrawRect(SKRect.Inflate(frame, 0, -frame.Height / 3), line);
        canvas.ClipRect(frame, SKClipOperation.Difference);
        canvas.DrawRect(rect, shade);
        (line.Color, line.StrokeWidth) = (Color, 10);
        canvas.DrawRect(frame, line);
    }

    public void OnPointerDown(PointerEvent e)
    {
        fingers.Add(e);
        Runtime.Raise(OnTouched, this);
    }

    public void OnPointerUp(PointerEvent e) => fingers.Remove(e);

    public void OnDrag(PointerEvent e)
    {
        Crop?.Move(OnBoard(e.DeltaIn(Node)) / Math.Max(1, fingers.Count));
        var other = fingers.Find(finger => finger != e)?.Position ?? e.Position - e.Delta;
        var before = Vector2.Distance(e.Position - e.Delta, other);
        Zoom(before > 1 ? Vector2.Distance(e.Position, other) / before : 1, (e.Position + other) / 2);
    }

    bool IScrollHandler.Zooms => true;

    public bool OnScroll(PointerEvent e)
    {
        Zoom(MathF.Pow(ZoomPerNotch, e.Scroll.Y), e.Position);
        return true;
    }

    protected override void Destroyed() => preview?.Dispose();

    private SKRect FrameIn(SKRect rect) => SKRect.Inflate(rect, -Margin, -Margin).AspectFit(new SKSize(PuzzleLayout.BoardSize.X, PuzzleLayout.BoardSize.Y));

    private Vector2 OnBoard(Vector2 local) => new Vector2(local.X, -local.Y) * BoardUnitsPerUnit;

    private void Zoom(float factor, Vector2 pixel)
    {
        Crop?.ZoomTo(Crop.Zoom * factor, OnBoard(Node.FromPixels(pixel)));
        Invalidate();
        Runtime.Raise(OnTouched, this);
    }
}
