namespace Pexlor.Engine;

/// <summary>Gives its object the size of the stage or the window in interface units, and may draw it out of turn.</summary>
public sealed class Canvas : Component
{
    public const float Height = 1136;
    public const float NarrowestStage = 640;
    public const float WidestStage = 852;

    private const float WideFrom = 1400;

    private static readonly List<Canvas> Live = [];

    public static Vector2 WindowSize => new(Height * Screen.Aspect, Height);

    /// <summary>A stage that had to shrink gains units in height, so that it always reaches the window's upper and lower edge.</summary>
    public static Vector2 StageSize => new(Math.Clamp(WindowSize.X, NarrowestStage, WidestStage), Height / StageScale);

    /// <summary>Below 1 in a window too narrow for the narrowest stage.</summary>
    public static float StageScale => Math.Min(1, WindowSize.X / NarrowestStage);

    /// <summary>Whether the window has room for the wide form that templates give with "Wide". Nothing else decides it.</summary>
    public static bool IsWide => WindowSize.X >= WideFrom;

    /// <summary>Sets size and scale. The position stays free, so the object should lie in the middle of a centred parent.</summary>
    public CanvasFit Fit
    {
        get;
        set
        {
            field = value;
            if (IsLive)
            {
                FitAll();
            }
        }
    }

    /// <summary>Sorts before <see cref="Order"/>.</summary>
    public int Layer
    {
        get;
        set
        {
            field = value;
            Scene.TouchOrder();
        }
    }

    /// <summary>With an order, the branch is drawn by layer and order instead of by its place in the tree, free of masks above it.</summary>
    public int? Order
    {
        get;
        set
        {
            field = value;
            Scene.TouchOrder();
        }
    }

    private float WorldUnitsPerUnit => Screen.WorldHeight / Height * (Fit == CanvasFit.Stage ? StageScale : 1);

    /// <summary>The stage or window canvas on which an object stands.</summary>
    public static Canvas? Of(Node? node) =>
        node is null ? null : node.Get<Canvas>() is { Fit: not CanvasFit.None } canvas ? canvas : Of(node.Parent);

    public static bool SortsItself(Node node) => node.Get<Canvas>() is { IsLive: true, Order: not null };

    internal static void FitAll() => Live.ForEach(canvas => canvas.Apply());

    internal static void Sort(List<Node> roots, List<Node> sorted)
    {
        sorted.Clear();
        foreach (var root in roots)
        {
            if (root.IsActive && !SortsItself(root))
            {
                sorted.Add(root);
            }
        }

        foreach (var canvas in Live)
        {
            if (canvas.Order is not null)
            {
                sorted.Add(canvas.Node);
            }
        }

        sorted.Sort(static (a, b) => Key(a).CompareTo(Key(b)) is not 0 and var byKey ? byKey : CompareInTree(a, b));
    }

    protected override void Enable()
    {
        Live.Add(this);
        Apply();
        Scene.TouchOrder();
    }

    protected override void Disable()
    {
        Live.Remove(this);
        Scene.TouchOrder();
    }

    private static (int, int) Key(Node node) => node.Get<Canvas>() is { } canvas ? (canvas.Layer, canvas.Order ?? 0) : (0, 0);

    private static int Depth(Node node) => node.Parent is null ? 0 : Depth(node.Parent) + 1;

    private static int CompareInTree(Node a, Node b)
    {
        var deeper = Depth(a) - Depth(b);
        for (var i = 0; i < deeper; i++)
        {
            a = a.Parent!;
        }

        for (var i = 0; i > deeper; i--)
        {
            b = b.Parent!;
        }

        while (a.Parent != b.Parent)
        {
            (a, b) = (a.Parent!, b.Parent!);
        }

        return a == b ? deeper : a.SiblingIndex.CompareTo(b.SiblingIndex);
    }

    private void Apply()
    {
        if (Fit == CanvasFit.None)
        {
            return;
        }

        Node.AnchorMin = Node.AnchorMax = Node.Pivot = new Vector2(0.5f);
        Node.SizeDelta = Fit == CanvasFit.Stage ? StageSize : WindowSize;
        Node.Scale = new Vector2(WorldUnitsPerUnit / (Of(Node.Parent)?.WorldUnitsPerUnit ?? 1));
    }
}
