namespace Pexlor;

/// <summary>Covers its rectangle but for one bright window, which closes in on its place.</summary>
public sealed class Spotlight : Graphic
{
    private const float Air = 10;
    private const float Radius = 36;
    private const float WidestAir = 900;

    /// <summary>In the object's own units.</summary>
    public Rect Window { get; set => Change(ref field, value); }

    private float Openness { get; set => Change(ref field, value); }

    public override void Draw(SKCanvas canvas, SKRect rect)
    {
        var air = float.Lerp(Air, WidestAir, Openness);
        var hole = SKRect.Inflate(new SKRect(rect.MidX + Window.Min.X, rect.MidY - Window.Max.Y, rect.MidX + Window.Max.X, rect.MidY - Window.Min.Y), air, air);
        using var window = new SKRoundRect(hole, Radius + air - Air);
        using var paint = new SKPaint { IsAntialias = true, Color = Color };
        canvas.Save();
        canvas.ClipRoundRect(window, SKClipOperation.Difference, antialias: true);
        canvas.DrawRect(rect, paint);
        canvas.Restore();
    }

    protected override void Enable()
    {
        Openness = 1;
        Tweens.Number(this, nameof(Openness), () => 1, share => Openness = share, 0, 0.55f).Eased(Ease.CubicOut);
    }
}
