/*
 * Paints a shape in a colour once, then stamps that picture at any size, angle and opacity. Get
 * keeps what Make paints, and nothing here removes it, so callers share the textures and must not
 * dispose them. Fading belongs in Draw's opacity, since each new alpha in the colour would add
 * another picture.
 */
namespace Pexlor.Engine;

/// <summary>Small coloured pictures of icons and drawings, for showing very many of them at once.</summary>
public static class Sprites
{
    private const int Side = 96;
    private static readonly Dictionary<(string, SKColor), Texture> Made = [];
    private static readonly SKPaint Paint = new();
    private static readonly SKSamplingOptions Sampling = new(SKFilterMode.Linear, SKMipmapMode.Nearest);

    /// <param name="shape">"glow", "ring", "strip", an icon's name, or "art:" and a drawing's name.</param>
    public static Texture Get(string shape, SKColor color)
    {
        if (!Made.TryGetValue((shape, color), out var sprite))
        {
            Made[(shape, color)] = sprite = Make(shape, color);
        }

        return sprite;
    }

    /// <summary>Draws a sprite around a point, turned clockwise.</summary>
    public static void Draw(SKCanvas canvas, Texture sprite, SKPoint middle, SKSize size, float degrees, float opacity)
    {
        // White leaves the sprite's own colours alone; only the alpha counts.
        Paint.Color = SKColors.White.Faded(opacity);
        canvas.Save();
        // Moving before turning makes the sprite, centred on the origin, spin about its own
        // middle.
        canvas.Translate(middle);
        canvas.RotateDegrees(degrees);
        canvas.DrawImage(sprite.Image, SKRect.Create(-size.Width / 2, -size.Height / 2, size.Width, size.Height), Sampling, Paint);
        canvas.Restore();
    }

    private static Texture Make(string shape, SKColor color) => Texture.Draw(Side, Side, canvas =>
    {
        var rect = new SKRect(3, 3, Side - 3, Side - 3);
        var (middle, radius) = (new SKPoint(rect.MidX, rect.MidY), rect.Width / 2);
        using var paint = new SKPaint { Color = color, IsAntialias = true };
        switch (shape)
        {
            case "glow" or "ring":
                // Same colour at zero alpha, so edges fade without darkening.
                var clear = color.WithAlpha(0);
                using (var light = shape == "glow"
                    ? SKShader.CreateRadialGradient(middle, radius, [color, color.Faded(0.35f), clear], [0, 0.45f, 1], SKShaderTileMode.Clamp)
                    : SKShader.CreateRadialGradient(middle, radius, [clear, color, clear], [0.68f, 0.88f, 1], SKShaderTileMode.Clamp))
                {
                    paint.Shader = light;
                    // Beyond the radius of 45 the clamped gradient stays clear, so the square's
                    // corners don't show.
                    canvas.DrawRect(rect, paint);
                }

                break;
            case "strip":
                // Leaves an upright bar of about 30 by 65.
                canvas.DrawRoundRect(SKRect.Inflate(rect, -Side * 0.31f, -Side * 0.13f), 10, 10, paint);
                break;
            case ['a', 'r', 't', ':', .. var art]:
                // An unknown drawing leaves the picture empty, and the colour is not passed on.
                VectorArt.Find(art)?.Draw(canvas, rect);
                break;
            default:
                Icons.Draw(canvas, shape, rect, color);
                break;
        }
    });
}
