using System.Text.Json;
using System.Xml;

namespace Pexlor.Engine;

/// <summary>What is shown and logged in place of a look that is missing or unreadable.</summary>
internal static class StandIn
{
    private static readonly HashSet<string> Reported = [];

    static StandIn() => Runtime.Resetting += () =>
    {
        lock (Reported)
        {
            Reported.Clear();
        }
    };

    /// <summary>Glaring for developers, quiet for players.</summary>
#if DEBUG
    public static SKColor Color => SKColors.Magenta;
#else
    public static SKColor Color => new(128, 128, 128, 96);
#endif

    /// <summary>Logs a message once, however many frames run into it.</summary>
    public static void Report(string message)
    {
        lock (Reported)
        {
            if (!Reported.Add(message))
            {
                return;
            }
        }

        Log.Warn(message);
    }

    public static bool IsBadInput(Exception error) =>
        error is IOException or UnauthorizedAccessException or JsonException or XmlException or FormatException or InvalidDataException
            or KeyNotFoundException or InvalidOperationException or IndexOutOfRangeException or ArgumentException;

    /// <summary>A crossed-out box.</summary>
    public static void Draw(SKCanvas canvas, SKRect rect)
    {
        using var paint = new SKPaint { Color = Color, IsAntialias = true, Style = SKPaintStyle.Stroke, StrokeWidth = 3 };
        rect.Inflate(-2, -2);
        canvas.DrawRect(rect, paint);
        canvas.DrawLine(rect.Left, rect.Top, rect.Right, rect.Bottom, paint);
        canvas.DrawLine(rect.Left, rect.Bottom, rect.Right, rect.Top, paint);
    }
}
