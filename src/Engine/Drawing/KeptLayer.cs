namespace Pexlor.Engine;

/// <summary>Draws everything below its object once off-screen, and reuses that picture until any of it changes.</summary>
/// <remarks>It pays where many resting graphics lie under something that moves.</remarks>
public sealed class KeptLayer : Component
{
    private Texture? picture;
    private int signature;
    private long changedFrame;

    /// <summary>Told once a frame what the layer holds.</summary>
    internal void Holds(int content)
    {
        if (content != signature)
        {
            (signature, changedFrame) = (content, Renderer.Frame);
            Drop();
        }
    }

    /// <summary>None while the content is changing, when drawing it directly is cheaper.</summary>
    internal Texture? Kept(DisplayList list, int index)
    {
        if (picture is null && Renderer.Frame > changedFrame + 2)
        {
            picture = list.Picture(SKRectI.Ceiling(list[index].Bounds, outwards: true), index + 1, list[index].End);
        }

        return picture;
    }

    protected override void Disable() => Drop();

    private void Drop()
    {
        picture?.Dispose();
        picture = null;
    }
}
