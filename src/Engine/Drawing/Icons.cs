using System.Text;

namespace Pexlor.Engine;

/// <summary>The Material icons as shapes, by their kebab-case names ("arrow-left-bold").</summary>
public static class Icons
{
    /// <summary>The side of the square in which every icon is drawn.</summary>
    public const float Size = 24;

    private static readonly Dictionary<string, SKPath?> Shapes = [];

    // Icons.targets says how it is written.
    private static readonly Lazy<byte[]> Outlines = new(() => File.ReadAllBytes(Path.Combine(AppContext.BaseDirectory, "Fonts", "Icons.txt")));

    /// <summary>The icon's shape, shared by all callers; none for an unknown name.</summary>
    public static SKPath? Find(string name)
    {
        lock (Shapes)
        {
            if (!Shapes.TryGetValue(name, out var shape))
            {
                Shapes[name] = shape = Read(name);
            }

            return shape;
        }
    }

    /// <summary>Draws an icon as large as fits in the middle of a rectangle.</summary>
    public static void Draw(SKCanvas canvas, string name, SKRect rect, SKColor color)
    {
        var square = rect.AspectFit(new SKSize(Size, Size));
        if (Find(name) is not { } shape)
        {
            StandIn.Report($"There is no icon '{name}'.");
            StandIn.Draw(canvas, square);
            return;
        }

        using var paint = new SKPaint { Color = color, IsAntialias = true };
        canvas.Save();
        canvas.Translate(square.Location);
        canvas.Scale(square.Width / Size);
        canvas.DrawPath(shape, paint);
        canvas.Restore();
    }

    private static SKPath? Read(string name)
    {
        ReadOnlySpan<byte> outlines = Outlines.Value;
        var start = outlines.IndexOf(Encoding.UTF8.GetBytes($"\t{name.Replace("-", "").ToLowerInvariant()}\t"));
        if (start < 0)
        {
            return null;
        }

        var line = outlines[start..];
        line = line[..line.IndexOf((byte)'\n')];
        return SKPath.ParseSvgPathData(Encoding.UTF8.GetString(line[(line.LastIndexOf((byte)'\t') + 1)..]));
    }
}
