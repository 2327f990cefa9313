using System.Globalization;

namespace Pexlor.Engine;

/// <summary>Where the window stands on the desktop, in the system's window units, as remembered from run to run.</summary>
/// <param name="Bounds">The place it has when neither maximised nor full screen.</param>
internal readonly record struct WindowPlacement(SKRectI Bounds, bool Maximised = false, bool FullScreen = false)
{
    public static readonly SKSizeI Smallest = new(640, 600);
    public static readonly SKSizeI Usual = new(1440, 900);

    private const string Key = "WindowPlacement";

    // Screens report their room without knowing of the title bar that the window will get.
    private const int TitleBarRoom = 40;

    public static WindowPlacement? Load()
    {
        var numbers = Prefs.GetString(Key).Split(' ')
            .Select(text => short.TryParse(text, CultureInfo.InvariantCulture, out var number) ? number : (int?)null);
        return numbers.ToArray() is [{ } x, { } y, { } width, { } height, { } maximised, { } fullScreen]
            ? new WindowPlacement(SKRectI.Create(x, y, width, height), maximised == 1, fullScreen == 1)
            : null;
    }

    /// <summary>The middle of a screen, at the given size or what the screen allows.</summary>
    public static WindowPlacement Centred(SKSizeI size, SKRectI screen)
    {
        var width = Math.Max(Smallest.Width, Math.Min(size.Width, screen.Width));
        var height = Math.Min(Math.Max(Smallest.Height, size.Height), screen.Height - TitleBarRoom);
        var top = Math.Max(screen.Top + TitleBarRoom, screen.MidY - (height / 2));
        return new WindowPlacement(SKRectI.Create(screen.MidX - (width / 2), top, width, height));
    }

    /// <summary>The smallest size in which everything can still be read, on a screen that enlarges by the given scale, or what the screen allows.</summary>
    public static SKSizeI SmallestOn(SKRectI screen, float scale) => new(
        Math.Max(Smallest.Width, Math.Min((int)(Smallest.Width * scale), screen.Width)),
        Math.Min((int)(Smallest.Height * scale), screen.Height - TitleBarRoom));

    /// <summary>This placement if the whole window is in sight there, be it across two screens; otherwise the middle of the screen that it is on, or of the first.</summary>
    public WindowPlacement On(IReadOnlyList<SKRectI> screens)
    {
        var bounds = Bounds;
        var screen = screens.FirstOrDefault(screen => screen.Contains(bounds.MidX, bounds.Top), screens[0]);
        var smallest = SmallestOn(screen, 1);
        var corners = new[] { (bounds.Left, bounds.Top), (bounds.Right - 1, bounds.Top), (bounds.Left, bounds.Bottom - 1), (bounds.Right - 1, bounds.Bottom - 1) };
        return bounds.Width >= smallest.Width && bounds.Height >= smallest.Height && corners.All(at => screens.Any(screen => screen.Contains(at.Item1, at.Item2)))
            ? this
            : this with { Bounds = Centred(bounds.Size, screen).Bounds };
    }

    public void Save() => Prefs.SetString(Key, FormattableString.Invariant(
        $"{Bounds.Left} {Bounds.Top} {Bounds.Width} {Bounds.Height} {(Maximised ? 1 : 0)} {(FullScreen ? 1 : 0)}"));
}
