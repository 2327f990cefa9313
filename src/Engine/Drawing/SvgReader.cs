using System.Globalization;
using System.Xml.Linq;

namespace Pexlor.Engine;

/// <summary>Reads the plain SVG our drawings are made of: shapes, groups, linear gradients, clip paths and short texts.</summary>
/// <remarks>A general SVG library needs about half a second for its first drawing, which the start of the game cannot spare.</remarks>
internal sealed class SvgReader(XElement root)
{
    public SKRect ViewBox { get; } = Numbers(Value(root, "viewBox")) is [var x, var y, > 0 and var width, > 0 and var height]
        ? SKRect.Create(x, y, width, height)
        : throw new FormatException("The viewBox is missing.");

    public SKPicture Record()
    {
        using var recorder = new SKPictureRecorder();
        var canvas = recorder.BeginRecording(SKRect.Inflate(new SKRect { Size = ViewBox.Size }, ViewBox.Width, ViewBox.Height));
        canvas.Translate(-ViewBox.Left, -ViewBox.Top);
        Draw(canvas, root, 1);
        return recorder.EndRecording();
    }

    private static string? Value(XElement element, string name) => element.Attribute(name)?.Value;

    private static string? Inherited(XElement? element, string name) =>
        element is null ? null : Value(element, name) ?? Inherited(element.Parent, name);

    private static float Parse(string number) => float.Parse(number, CultureInfo.InvariantCulture);

    private static float Number(XElement element, string name, float otherwise = 0) => Value(element, name) is { } text ? Parse(text) : otherwise;

    private static float[] Numbers(string? list) => Array.ConvertAll((list ?? "").Split([' ', ','], StringSplitOptions.RemoveEmptyEntries), Parse);

    private static SKPath Shape(XElement element)
    {
        using var path = new SKPathBuilder();
        var (cx, cy, rx) = (Number(element, "cx"), Number(element, "cy"), Number(element, "rx"));
        var ry = Number(element, "ry", rx);
        switch (element.Name.LocalName)
        {
            case "path":
                return SKPath.ParseSvgPathData(Value(element, "d") ?? "") ?? throw new FormatException("A path's data is malformed.");
            case "circle":
                path.AddCircle(cx, cy, Number(element, "r"));
                break;
            case "ellipse":
                path.AddOval(new SKRect(cx - rx, cy - ry, cx + rx, cy + ry));
                break;
            case "rect":
                path.AddRoundRect(SKRect.Create(Number(element, "x"), Number(element, "y"), Number(element, "width"), Number(element, "height")), rx, ry);
                break;
            default:
                throw new FormatException($"<{element.Name.LocalName}> is not supported.");
        }

        return path.Detach();
    }

    private static void Transform(SKCanvas canvas, string steps)
    {
        foreach (var step in steps.Split(')', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries))
        {
            var parts = step.Split('(');
            canvas.Concat((parts[0], Numbers(parts[1])) switch
            {
                ("translate", [var x, var y]) => SKMatrix.CreateTranslation(x, y),
                ("scale", [var both]) => SKMatrix.CreateScale(both, both),
                ("scale", [var x, var y]) => SKMatrix.CreateScale(x, y),
                ("matrix", [var a, var b, var c, var d, var x, var y]) => new SKMatrix(a, c, x, b, d, y, 0, 0, 1),
                ("rotate", [var degrees]) => SKMatrix.CreateRotationDegrees(degrees),
                ("rotate", [var degrees, var x, var y]) => SKMatrix.CreateRotationDegrees(degrees, x, y),
                _ => throw new FormatException($"The transform '{step})' is not supported."),
            });
        }
    }

    private static void DrawText(SKCanvas canvas, XElement element, float opacity)
    {
        var color = SKColor.Parse(Inherited(element, "fill") ?? "#000").Faded(opacity);
        var style = new TextStyle(Number(element, "font-size", 16), (int)Number(element, "font-weight", 500), color);
        var layout = new TextLayout(new ShapedText(element.Value, style.Weight), style.Size);
        var left = Number(element, "x") - (Value(element, "text-anchor") == "middle" ? layout.Size.X / 2 : 0);
        TextPainter.Paint(canvas, layout, style, color, new SKPoint(left, Number(element, "y") - layout.Baseline(0)));
    }

    private XElement Target(string url)
    {
        var id = url["url(#".Length..^1];
        return root.Descendants().FirstOrDefault(element => Value(element, "id") == id) ?? throw new FormatException($"{url} leads nowhere.");
    }

    private void Draw(SKCanvas canvas, XElement element, float opacity)
    {
        opacity *= Number(element, "opacity", 1);
        canvas.Save();
        Transform(canvas, Value(element, "transform") ?? "");
        if (Value(element, "clip-path") is { } clip)
        {
            using var outline = Shape(Target(clip).Elements().First());
            canvas.ClipPath(outline, antialias: true);
        }

        switch (element.Name.LocalName)
        {
            case "svg" or "g":
                foreach (var child in element.Elements())
                {
                    Draw(canvas, child, opacity);
                }

                break;
            case "defs" or "title" or "linearGradient" or "clipPath":
                break;
            case "text":
                DrawText(canvas, element, opacity);
                break;
            default:
                DrawShape(canvas, element, opacity);
                break;
        }

        canvas.Restore();
    }

    private void DrawShape(SKCanvas canvas, XElement element, float opacity)
    {
        using var shape = Shape(element);
        using var fill = Paint(Inherited(element, "fill") ?? "#000", shape, opacity);
        using var stroke = Paint(Inherited(element, "stroke") ?? "none", shape, opacity);
        if (fill is not null)
        {
            canvas.DrawPath(shape, fill);
        }

        if (stroke is not null)
        {
            using var dashes = Value(element, "stroke-dasharray") is { } pattern ? SKPathEffect.CreateDash(Numbers(pattern), 0) : null;
            stroke.Style = SKPaintStyle.Stroke;
            stroke.StrokeWidth = Parse(Inherited(element, "stroke-width") ?? "1");
            stroke.StrokeCap = Inherited(element, "stroke-linecap") == "round" ? SKStrokeCap.Round : SKStrokeCap.Butt;
            stroke.StrokeJoin = Inherited(element, "stroke-linejoin") == "round" ? SKStrokeJoin.Round : SKStrokeJoin.Miter;
            stroke.PathEffect = dashes;
            canvas.DrawPath(shape, stroke);
        }
    }

    private SKPaint? Paint(string source, SKPath shape, float opacity)
    {
        if (source == "none")
        {
            return null;
        }

        using var gradient = source.StartsWith("url(", StringComparison.Ordinal) ? Gradient(Target(source), shape.TightBounds) : null;
        var color = gradient is null ? SKColor.Parse(source) : SKColors.White;
        return new SKPaint { IsAntialias = true, Color = color.Faded(opacity), Shader = gradient };
    }

    private static SKShader Gradient(XElement gradient, SKRect box)
    {
        var stops = gradient.Elements().ToArray();
        return SKShader.CreateLinearGradient(
            new SKPoint(Number(gradient, "x1"), Number(gradient, "y1")),
            new SKPoint(Number(gradient, "x2", 1), Number(gradient, "y2")),
            Array.ConvertAll(stops, stop => SKColor.Parse(Value(stop, "stop-color") ?? "#000").Faded(Number(stop, "stop-opacity", 1))),
            Array.ConvertAll(stops, stop => Number(stop, "offset")),
            SKShaderTileMode.Clamp,
            SKMatrix.CreateScaleTranslation(box.Width, box.Height, box.Left, box.Top));
    }
}
