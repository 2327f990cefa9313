/*
 * Keeps the table's picture and the tray's ground in step. Show loads both by name, and draws a
 * gradient with no tray strip when the name is plain or its picture is not found. Arrange rebuilds
 * only the tray's ground, when the orientation flips. The strip and the textures set here are
 * disposed of on replacement and in Destroyed.
 */
namespace Pexlor;

/// <summary>The table under the board and the ground of the tray: plain teal, or one of the packaged backgrounds.</summary>
public sealed class TableBackground : Component
{
    public const string Plain = "bg_1";

    private const int GlowSide = 256;

    private Texture? strip;
    private bool isPortrait;

    public RawImage gameplayBg { get; set; } = null!;

    public RawImage scrollBg { get; set; } = null!;

    /// <summary>
    /// "bg_3" gives "Pictures/Backgrounds/bg3"; without an underscore IndexOf is -1, so the whole
    /// name is parsed.
    /// </summary>
    public static string PathOf(string name) => $"Pictures/Backgrounds/bg{name[(name.IndexOf('_') + 1)..].TryParseInt(1)}";

    /// <summary>Shows a background named "bg_" and its number; an unknown one is the plain table.</summary>
    public void Show(string name)
    {
        var path = PathOf(name);
        var picture = name == Plain ? null : Load(path);
        gameplayBg.Fit = picture is null ? PictureFit.Stretch : PictureFit.Cover;
        Replace(gameplayBg, picture ?? Texture.Draw(GlowSide, GlowSide, PaintPlainTable));
        gameplayBg.IsOpaque = true;
        strip?.Dispose();
        strip = picture is null ? null : Load(path + "_tray");
        ShowStrip();
    }

    public void Arrange(TableBands bands)
    {
        if (isPortrait == bands.IsPortrait)
        {
            return;
        }

        isPortrait = bands.IsPortrait;
        ShowStrip();
    }

    protected override void Destroyed()
    {
        strip?.Dispose();
        Replace(gameplayBg, null);
        Replace(scrollBg, null);
    }

    private static Texture? Load(string path) => Texture.FindResource(path) is null ? null : Texture.FromResource(path);

    private static void Replace(RawImage image, Texture? texture)
    {
        image.Texture?.Dispose();
        image.Texture = texture;
    }

    private static void PaintPlainTable(SKCanvas canvas)
    {
        SKColor[] colors = [Theme.Color("tableLight"), Theme.Color("table"), Theme.Color("tableDeep")];
        using var glow = SKShader.CreateRadialGradient(new SKPoint(0.45f * GlowSide, 0.42f * GlowSide), GlowSide, colors, [0, 0.48f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = glow };
        canvas.DrawPaint(paint);
    }

    /// <summary>
    /// Replace disposes of the texture it takes out, so the strip itself is not handed over: it
    /// must outlive the next change of orientation.
    /// </summary>
    private void ShowStrip() => Replace(scrollBg, strip is null ? null : isPortrait ? strip.Scaled(strip.Width, strip.Height) : Turned(strip));

    private static Texture Turned(Texture texture) => Texture.Draw(texture.Height, texture.Width, canvas =>
    {
        // The turn sends (x, y) to (-y, x); drawing one height higher brings the result back onto
        // the canvas. A 400 by 100 strip becomes 100 by 400, its left end on top.
        canvas.RotateDegrees(90);
        canvas.DrawImage(texture.Image, 0, -texture.Height, SKSamplingOptions.Default);
    });
}
