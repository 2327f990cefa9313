namespace Pexlor;

/// <summary>Rays of light behind something worth celebrating. They turn for a while and then rest.</summary>
public sealed class Rays : Graphic
{
    private const int Count = 18;
    private const int Side = 768;
    private const float Reach = 0.62f;
    private static Texture? wheel;

    private float age;

    /// <summary>Their centre's distance from the top, as a share of the height.</summary>
    public float Centre { get; set => Change(ref field, value); } = 0.36f;

    /// <summary>Degrees a second at the start.</summary>
    public float Speed { get; set; } = 9;

    /// <summary>How long they take to come to rest.</summary>
    public float Seconds { get; set; } = 10;

    public override SKColor Color { get; set => Change(ref field, value); } = SKColors.White.Faded(0.17f);

    public override void Draw(SKCanvas canvas, SKRect rect)
    {
        var farthestCorner = new Vector2(rect.Width / 2, rect.Height * Math.Max(Centre, 1 - Centre)).Length();
        var side = 2 * Reach * farthestCorner;
        var turned = Speed * age * (1 - (age / (2 * Seconds)));
        canvas.ClipRect(rect);
        Sprites.Draw(canvas, wheel ??= Wheel(), new SKPoint(rect.MidX, rect.Top + (rect.Height * Centre)), new SKSize(side, side), turned, Color.Alpha / 255f);
    }

    protected override void Enable() => age = 0;

    protected override void Update() => Change(ref age, Math.Min(Seconds, age + Clock.Delta));

    private static Texture Wheel() => Texture.Draw(Side, Side, canvas =>
    {
        var middle = new SKPoint(Side / 2f, Side / 2f);
        using var light = SKShader.CreateRadialGradient(middle, Side / 2f, [SKColors.White, SKColors.White.WithAlpha(0)], [0.32f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = light, IsAntialias = true };
        for (var ray = 0; ray < Count; ray++)
        {
            canvas.DrawArc(new SKRect(0, 0, Side, Side), (ray * 360f / Count) - 86, 8.6f, useCenter: true, paint);
        }
    });
}
