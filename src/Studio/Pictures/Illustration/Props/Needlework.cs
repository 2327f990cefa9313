using static System.MathF;
using static Pexlor.Studio.Illustration.Finish;
using static Pexlor.Studio.Illustration.Maths;
using static Pexlor.Studio.Illustration.Shapes;

namespace Pexlor.Studio.Illustration;

/// <summary>Turns a flat drawing into cloth.</summary>
internal static class Needlework
{
    /// <summary>Works every point of a grid as a stitch in the colour that the drawing has there.</summary>
    public static void WorkOver(this Easel e, SKRect area, Vector2 pitch, Action<Vector2, Rgb> stitch)
    {
        var chart = new List<(Vector2 Place, Rgb Colour)>();
        for (float y = area.Bottom - pitch.Y / 2; y > area.Top; y -= pitch.Y)
        {
            for (float x = area.Left + pitch.X / 2; x < area.Right; x += pitch.X)
            {
                chart.Add((new Vector2(x, y), e.ColourAt(new Vector2(x, y))));
            }
        }

        e.Shade(Box(area.Left, area.Top, area.Width, area.Height), 0.75f, 0);
        foreach (var (place, colour) in chart)
        {
            stitch(place, colour);
        }
    }

    /// <summary>Lets everything within a shape fall in soft folds.</summary>
    public static void Rumple(this Easel e, Shape within, float amount)
    {
        var seed = e.InDisc(40);
        e.Fill(within, null, Flat with
        {
            Slope = p => new Vector2(0.8f, 0.6f) * amount * Sin((p.X + p.Y * 0.7f) / 62 + 4 * Noise(p.X / 420 + seed.X, p.Y / 420))
                * Step(-0.7f, 0.6f, Noise(p.X / 300, p.Y / 300 + seed.Y)),
        });
    }
}
