namespace Pexlor.Engine;

/// <summary>Keeps the components that need something from a frame; all others cost nothing.</summary>
internal static class Lifecycle
{
    private static readonly List<Component> Listed = [];
    private static readonly Queue<Component> Starting = new();
    private static readonly Queue<Node> Doomed = new();
    private static long watchedRevision = -1;

    public static bool AnyStarting => Starting.Count > 0;

    public static void Enlist(Component component, bool needsStart)
    {
        if (needsStart)
        {
            Starting.Enqueue(component);
        }

        if (!component.IsListed && component.Type is { HasUpdate: true } or { HasLateUpdate: true } or { WatchesSize: true } or { WatchesView: true })
        {
            component.IsListed = true;
            Listed.Add(component);
        }
    }

    public static void Doom(Node node) => Doomed.Enqueue(node);

    public static void RunStarts()
    {
        for (var count = Starting.Count; count > 0 && Starting.TryDequeue(out var component); count--)
        {
            component.RunStart();
            watchedRevision = -1;
        }
    }

    public static void RunUpdates()
    {
        Prune();
        ForLive(static component => component.RunUpdate());
    }

    public static void RunLateUpdates() => ForLive(static component => component.RunLateUpdate());

    public static void RunWatchers()
    {
        // A callback may resize or fill in other watchers, which should hear of it before the frame is drawn.
        for (var round = 0; round < 3 && watchedRevision != Scene.Revision; round++)
        {
            watchedRevision = Scene.Revision;
            ForLive(static component => component.RunWatcher());
            Layout.Settle();
        }
    }

    public static void DestroyDoomed()
    {
        while (Doomed.TryDequeue(out var node))
        {
            node.DestroyNow();
        }
    }

    public static void Reset()
    {
        Prune();
        Starting.Clear();
        Doomed.Clear();
    }

    private static void Prune() => Listed.RemoveAll(static component =>
    {
        component.IsListed = component.IsLive;
        return !component.IsListed;
    });

    private static void ForLive(Action<Component> action)
    {
        for (int i = 0, count = Listed.Count; i < count && i < Listed.Count; i++)
        {
            if (Listed[i].IsLive)
            {
                action(Listed[i]);
            }
        }
    }
}
