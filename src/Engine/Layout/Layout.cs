namespace Pexlor.Engine;

/// <summary>A component that places or sizes objects. Disabled, it leaves them where they are.</summary>
public abstract class Layout : Component
{
    private const int MostPasses = 5;

    private static readonly List<Layout> Live = [];
    private static long settledRevision = -1;

    /// <summary>Lays everything out now. The frame does this by itself; call it only to measure something just built.</summary>
    public static void Settle()
    {
        // Widths travel down the tree and heights up, so a change can take a few passes to come to rest.
        for (var pass = 0; pass < MostPasses && settledRevision != Scene.LayoutRevision; pass++)
        {
            settledRevision = Scene.LayoutRevision;
            for (var i = 0; i < Live.Count; i++)
            {
                try
                {
                    Live[i].Arrange();
                }
                catch (Exception exception)
                {
                    Runtime.Fault(Live[i], exception);
                }
            }
        }
    }

    /// <summary>The size an object asks for: by its layout element, else its layout group, else its graphic, else as it is.</summary>
    public static Vector2 PreferredSizeOf(Node node)
    {
        var size = node.Get<LayoutGroup>() is { IsLive: true } group ? group.Measure()
            : node.Get<Graphic>() is { IsLive: true } graphic && graphic.PreferredSize is var wanted && wanted != Vector2.Zero ? wanted
            : node.Size;
        return node.Get<LayoutElement>() is { IsLive: true } element ? element.Adjust(size) : size;
    }

    protected abstract void Arrange();

    protected override void Enable() => Live.Add(this);

    protected override void Disable() => Live.Remove(this);

    /// <summary>Stores a value that the arrangement depends on.</summary>
    internal static void Change<T>(ref T target, T value)
    {
        if (EqualityComparer<T>.Default.Equals(target, value))
        {
            return;
        }

        target = value;
        Scene.TouchLayout();
    }
}
