namespace Pexlor.Engine;

/// <summary>
/// The window's size, and the way between its pixels (from the upper left, y down)
/// and world units (from the middle, y up, ten to the window's height).
/// </summary>
public static class Screen
{
    public const float WorldHeight = 10;

    public static event Action? Resized;

    /// <summary>Everything still has its old size.</summary>
    internal static event Action? Resizing;

    /// <summary>Canvases have their new size, and nobody else has heard of it.</summary>
    internal static event Action? Reshaped;

    public static int Width { get; private set; } = 1440;

    public static int Height { get; private set; } = 900;

    public static float Aspect => (float)Width / Height;

    public static float PixelsPerWorldUnit => Height / WorldHeight;

    public static Matrix3x2 WorldToPixels => new(PixelsPerWorldUnit, 0, 0, -PixelsPerWorldUnit, Width / 2f, Height / 2f);

    public static Vector2 ToPixels(Vector2 world) => Vector2.Transform(world, WorldToPixels);

    public static Vector2 ToWorld(Vector2 pixels) => new Vector2(pixels.X - Width / 2f, Height / 2f - pixels.Y) / PixelsPerWorldUnit;

    /// <summary>Called by the host. Canvases have their new size, and templates the form for it, before anybody else hears of it.</summary>
    public static void Resize(int width, int height)
    {
        if (width <= 0 || height <= 0 || (width, height) == (Width, Height))
        {
            return;
        }

        Runtime.Raise(Resizing, "A list");
        (Width, Height) = (width, height);
        Canvas.FitAll();
        Runtime.Raise(Reshaped, "A wide form");
        Scene.TouchLayout();
        Housekeeping.Request();
        Runtime.Raise(Resized, "A resize handler");
    }
}
