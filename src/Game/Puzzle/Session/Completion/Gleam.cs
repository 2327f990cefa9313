namespace Pexlor;

/// <summary>A band of light that runs once over the finished picture, from the left to the right.</summary>
public sealed class Gleam : Graphic
{
    private const float Seconds = 0.9f;
    private const float Slant = 22;

    /// <summary>The band's width, as a share of the picture's.</summary>
    private const float Breadth = 0.42f;

    private float share = 1;

    public void Run(float delay) =>
        Tweens.Number(this, nameof(share), () => 0, value => Change(ref share, value), 1, Seconds).After(delay).Eased(Ease.SineInOut);

    public override void Draw(SKCanvas canvas, SKRect rect)
    {
        if (share is <= 0 or >= 1)
        {
            return;
        }

        var band = new SKSize(Breadth * rect.Width, 3 * rect.Height);
        var x = float.Lerp(rect.Left - band.Width, rect.Right + band.Width, share);
        canvas.ClipRect(rect);
        Sprites.Draw(canvas, Sprites.Get("glow", Color), new SKPoint(x, rect.MidY), band, Slant, opacity: 0.75f);
    }
}
