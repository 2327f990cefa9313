/*
 * Paints the menu landscape from the theme's "backdrop" section: first the sky with its glow, then
 * the hills in their listed order, then a faint pattern of jigsaw seams over everything. Paint
 * sets up a coordinate system one window height tall with x = 0 in the middle, and the helpers
 * rely on it. Without that section a single sky colour fills the rectangle.
 */
using System.Text.Json;

namespace Pexlor;

/// <summary>The landscape behind the menus, drawn from its middle outwards: a wider window shows more land.</summary>
public sealed class Backdrop : CachedGraphic
{
    // Sky and glow are so soft that a small picture of them, enlarged, looks the same and costs a tenth.
    private const int SkyHeight = 160;

    public Backdrop() => IsOpaque = true;

    /// <summary>
    /// The theme's revision is part of the look, so pixels painted under one theme are not taken
    /// for those of another.
    /// </summary>
    protected override Look Look => new(typeof(Backdrop), Theme.Revision);

    protected override bool HasOwnLook => true;

    protected override void Paint(SKCanvas canvas, SKRect rect, SKColor color)
    {
        // Hills and seams run past the edges on purpose, and the clip cuts them off.
        canvas.ClipRect(rect);
        if (Theme.Section("backdrop") is not { } land)
        {
            canvas.DrawColor(Theme.Color("skyMid"));
            return;
        }

        // From here on, lengths are window heights and x counts from the middle.
        canvas.Translate(rect.MidX, rect.Top);
        canvas.Scale(rect.Height);
        // A window of 1600 × 800 gives x from -1 to 1, one of 2400 × 800 from -1.5 to 1.5; y runs
        // from 0 to 1 in both.
        var area = SKRect.Create(-rect.Width / rect.Height / 2, 0, rect.Width / rect.Height, 1);
        PaintSky(canvas, area, land);
        foreach (var hill in land.GetProperty("hills").EnumerateArray())
        {
            PaintHill(canvas, area, hill);
        }

        PaintSeams(canvas, area, land.GetProperty("seams"));
    }

    // The next scene shows the same land, so its pixels stay in the cache.
    protected override void Destroyed()
    {
    }

    private static SKColor ColorOf(JsonElement name) => Theme.Color(name.GetString() ?? "");

    private static float Number(JsonElement parent, string name) => parent.GetProperty(name).GetSingle();

    private static float[][] Rows(JsonElement table) =>
        [.. table.EnumerateArray().Select(row => row.EnumerateArray().Select(number => number.GetSingle()).ToArray())];

    private static void PaintSky(SKCanvas canvas, SKRect area, JsonElement land)
    {
        var stops = land.GetProperty("sky").EnumerateArray().ToArray();
        var glow = land.GetProperty("glow");
        var light = ColorOf(glow.GetProperty("color"));
        using var sky = SKShader.CreateLinearGradient(
            default, new SKPoint(0, 1), Array.ConvertAll(stops, stop => ColorOf(stop[0])), Array.ConvertAll(stops, stop => stop[1].GetSingle()), SKShaderTileMode.Clamp);
        // The rim has the same colour with alpha 0, so the glow fades out without shifting in hue.
        using var sun = SKShader.CreateRadialGradient(
            new SKPoint(Number(glow, "x"), Number(glow, "y")), Number(glow, "radius"), [light, light.WithAlpha(0)], SKShaderTileMode.Clamp);
        // An area 2 wide becomes a picture of 320 × 160 pixels. Shifting by -area.Left puts the
        // left edge, x = -1, on pixel 0, so both shaders keep the coordinates of the window.
        using var small = Texture.Draw((int)(area.Width * SkyHeight), SkyHeight, sketch =>
        {
            using var paint = new SKPaint { Shader = sky };
            sketch.Scale(SkyHeight);
            sketch.Translate(-area.Left, 0);
            sketch.DrawPaint(paint);
            paint.Shader = sun;
            sketch.DrawPaint(paint);
        });
        canvas.DrawImage(small.Image, area, new SKSamplingOptions(SKFilterMode.Linear));
    }

    private static void PaintHill(SKCanvas canvas, SKRect area, JsonElement hill)
    {
        const float Step = 0.008f;
        var (level, waves, fill) = (Number(hill, "y"), Rows(hill.GetProperty("waves")), hill.GetProperty("fill"));
        using var outline = new SKPathBuilder();
        // The outline starts and ends below the window and a step beyond its sides, so that its
        // closing edges stay out of sight.
        outline.MoveTo(area.Left - Step, 1.1f);
        // The bound of two steps makes the last point land at least one step past the right edge;
        // a smaller one could leave a slanted gap there.
        for (var x = area.Left - Step; x < area.Right + (2 * Step); x += Step)
        {
            // A wave holds height, frequency and phase, in this order. As y grows downwards, a
            // positive sum lowers the ground.
            outline.LineTo(x, level + waves.Sum(wave => wave[0] * MathF.Sin((wave[1] * x) + wave[2])));
        }

        outline.LineTo(area.Right + Step, 1.1f);
        using var shape = outline.Detach();
        using var shade = SKShader.CreateLinearGradient(
            new SKPoint(0, level - 0.05f), new SKPoint(0, level + 0.16f), [ColorOf(fill[0]), ColorOf(fill[1])], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shade, IsAntialias = true };
        canvas.DrawPath(shape, paint);
    }

    private static void PaintSeams(SKCanvas canvas, SKRect area, JsonElement seams)
    {
        if (Theme.Section("knob") is not { } knob)
        {
            return;
        }

        var cell = Number(seams, "cell");
        using var builder = new SKPathBuilder();
        builder.MoveTo(0, 0);
        foreach (var curve in Rows(knob.GetProperty("curve")))
        {
            builder.CubicTo(curve[0], curve[1], curve[2], curve[3], curve[4], curve[5]);
        }

        using var edge = builder.Detach();
        // The canvas is scaled by the cell below, so the width is divided by it first: 0.002 at a
        // cell of 0.1 becomes 0.02, and is drawn as 0.002 again.
        using var paint = new SKPaint { Color = ColorOf(seams.GetProperty("color")), IsAntialias = true, IsStroke = true, StrokeWidth = Number(seams, "width") / cell };
        // With area.Right = 1 and a cell of 0.3 this is 4 + 1 = 5, so columns run from -5 to 4 and
        // cover both sides of the middle.
        var columns = (int)MathF.Ceiling(area.Right / cell) + 1;
        canvas.Scale(cell);
        for (var row = 0; row < (1 / cell) + 1; row++)
        {
            for (var column = -columns; column < columns; column++)
            {
                // Each cell draws one edge along its row and one turned by 90°. The arguments
                // depend on the cell and not on the window's size, and the two edges use different
                // ones.
                DrawEdge(column, row, 0, Scatter.At(column + 31, row + 17));
                DrawEdge(column, row, 90, Scatter.At(column + 31, row + 116));
            }
        }

        // The path is mirrored first, then turned, then moved to its cell, the reverse of the
        // order of the calls. A chance of 0.3 keeps the knob's side and 0.7 flips it. Restore
        // keeps one edge's transform from adding to the next.
        void DrawEdge(int column, int row, float degrees, float chance)
        {
            canvas.Save();
            canvas.Translate(column, row - 0.4f);
            canvas.RotateDegrees(degrees);
            canvas.Scale(1, chance < 0.5f ? 1 : -1);
            canvas.DrawPath(edge, paint);
            canvas.Restore();
        }
    }
}
