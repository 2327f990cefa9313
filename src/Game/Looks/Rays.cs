namespace Pexlor;

/// <summary>Rays of light behind something worth celebrating. They turn for a while and then rest.</summary>
public sealed class Rays : Graphic
{
    private const int Count = 18;
    private const int Side = 384;
    private const float RayDegrees = 8.6f;
    private static readonly SKPaint Light = new() { IsAntialias = true, Shader = Glow() };

    private float age;

    /// <summary>Their centre's distance from the top, as a share of the height.</summary>
    public float Centre { get; set => Change(ref field, value); } = 0.36f;

    /// <summary>How far the light goes, as a share of the way to the farthest corner.</summary>
    public float Reach { get; set => Change(ref field, value); } = 0.62f;

    /// <summary>Degrees a second at the start.</summary>
    public float Speed { get; set; } = 9;

    /// <summary>How long they take to come to rest.</summary>
    public float Seconds { get; set; } = 10;

    /// <summary>The light is always white; only the opacity counts.</summary>
    public override SKColor Color { get; set => Change(ref field, value); } = SKColors.White.Faded(0.17f);

    public override void Draw(SKCanvas canvas, SKRect rect)
    {
        var farthestCorner = new Vector2(rect.Width / 2, rect.Height * Math.Max(Centre, 1 - Centre)).Length();
        var side = 2 * Reach * farthestCorner;
        var turned = Speed * age * (1 - (age / (2 * Seconds)));
        canvas.ClipRect(rect);
        canvas.Translate(rect.MidX - (side / 2), rect.Top + (rect.Height * Centre) - (side / 2));
        canvas.Scale(side / Side);
        Light.Color = Color;
        for (var ray = 0; ray < Count; ray++)
        {
            canvas.DrawArc(new SKRect(0, 0, Side, Side), turned + (ray * 360f / Count) - 86, RayDegrees, useCenter: true, Light);
        }
    }

    protected override void Enable() => age = 0;

    protected override void Update() => Change(ref age, Math.Min(Seconds, age + Clock.Delta));

    // An upright picture of the fading light, seen through turning wedges, is far cheaper than a gradient or a turned picture.
    private static SKShader Glow()
    {
        var middle = new SKPoint(Side / 2f, Side / 2f);
        using var light = SKShader.CreateRadialGradient(middle, Side / 2f, [SKColors.White, SKColors.White.WithAlpha(0)], [0.32f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = light };
        using var picture = Texture.Draw(Side, Side, canvas => canvas.DrawPaint(paint));
        return picture.Image.ToShader();
    }
}
