namespace Pexlor;

/// <summary>The root of a gallery scene, whose buttons for leaving end the process.</summary>
internal sealed class GalleryWindow : Component
{
    public void Close() => Runtime.Quit();
}
