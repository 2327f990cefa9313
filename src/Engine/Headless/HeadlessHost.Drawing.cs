namespace Pexlor.Engine;

// What the window would show, drawn only when asked for.
public sealed partial class HeadlessHost
{
    private SKSurface? surface;

    /// <summary>Draws as the window does after each frame, only what has changed; false when nothing had.</summary>
    public bool Draw() => Draw(exact: false);

    /// <summary>The whole window as it looks now.</summary>
    public Texture Render()
    {
        Renderer.InvalidateAll();
        Draw(exact: true);
        return Drawn();
    }

    /// <summary>The window as the last drawing left it.</summary>
    public Texture Drawn() => new((surface ?? throw new InvalidOperationException("Nothing has been drawn yet.")).Snapshot());

    /// <summary>Writes the window as it looks now to a PNG file.</summary>
    public void SaveShot(string path)
    {
        using var picture = Render();
        File.WriteAllBytes(path, picture.EncodePng());
    }

    private bool Draw(bool exact)
    {
        if (surface is null || surface.Canvas.DeviceClipBounds.Size != new SKSizeI(Screen.Width, Screen.Height))
        {
            surface?.Dispose();
            surface = SKSurface.Create(Texture.Format(Screen.Width, Screen.Height));
        }

        Layout.Settle();
        var changed = Renderer.Draw(surface, exact);
        ThrowFaults();
        return changed;
    }
}
