namespace Pexlor;

/// <summary>A soft light that fills the oval of its rectangle and fades towards the rim.</summary>
public sealed class Glow : CachedGraphic
{
    protected override Look Look => new(typeof(Glow));

    protected override void Paint(SKCanvas canvas, SKRect rect, SKColor color)
    {
        var oval = SKMatrix.CreateScaleTranslation(rect.Width / 2, rect.Height / 2, rect.MidX, rect.MidY);
        using var light = SKShader.CreateRadialGradient(default, 1, [color, color.WithAlpha(0)], null, SKShaderTileMode.Clamp, oval);
        using var paint = new SKPaint { Shader = light };
        canvas.DrawRect(rect, paint);
    }
}
