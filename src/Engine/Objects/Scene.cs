namespace Pexlor.Engine;

/// <summary>The tree of all objects. A process has one.</summary>
public static class Scene
{
    private static readonly List<Node> SortedRoots = [];
    private static bool orderChanged;

    /// <summary>Raised with the template's path when <see cref="Load"/> has put a new scene in place.</summary>
    public static event Action<string>? Loaded;

    public static IReadOnlyList<Node> Roots => RootList;

    /// <summary>Goes up whenever anything may look different; while it stands still, nothing needs drawing.</summary>
    public static long Revision { get; private set; }

    /// <summary>
    /// The branches to draw, from back to front: active roots and canvases that sort themselves.
    /// Whoever walks a branch leaves out the objects below it for which <see cref="Canvas.SortsItself"/> holds.
    /// </summary>
    public static IReadOnlyList<Node> DrawRoots
    {
        get
        {
            if (orderChanged)
            {
                Canvas.Sort(RootList, SortedRoots);
            }

            orderChanged = false;
            return SortedRoots;
        }
    }

    internal static List<Node> RootList { get; } = [];

    internal static long LayoutRevision { get; private set; }

    /// <summary>Says that something looks different.</summary>
    public static void Touch() => Revision++;

    /// <summary>Says that something may need more or less room.</summary>
    public static void TouchLayout()
    {
        LayoutRevision++;
        Touch();
    }

    /// <summary>Every object, inactive ones included.</summary>
    public static IEnumerable<Node> All() => RootList.SelectMany(root => root.Tree());

    /// <summary>The first active object whose path ends in a name or a path such as "Popup/btn_close".</summary>
    public static Node? Find(string path) => FindAll(path).FirstOrDefault();

    /// <summary>Every active object whose path ends so, in drawing order.</summary>
    public static IEnumerable<Node> FindAll(string path)
    {
        var name = path[(path.LastIndexOf('/') + 1)..];
        return All().Where(node => node.IsActive
            && node.Name.EndsWith(name, StringComparison.Ordinal)
            && $"/{node.Path}".EndsWith($"/{path}", StringComparison.Ordinal));
    }

    /// <summary>The first <typeparamref name="T"/> on an active object. It searches the whole scene, so keep the result.</summary>
    public static T? Find<T>() where T : class => All().Where(node => node.IsActive).Select(node => node.Get<T>()).FirstOrDefault(found => found is not null);

    /// <summary>Reads a scene template on a worker; in a later frame it replaces all roots that do not survive a scene change.</summary>
    public static SceneLoad Load(string path)
    {
        var load = new SceneLoad();
        MainQueue.Run(() => TemplateSource.Load(path), _ =>
        {
            foreach (var root in RootList.Where(root => !root.SurvivesSceneChange).ToList())
            {
                root.DestroyNow();
            }

            if (Template.Spawn(path, name: path[(path.LastIndexOf('/') + 1)..]) is null)
            {
                Log.Error($"The scene \"{path}\" does not exist");
            }

            load.IsDone = true;
            Runtime.Raise(Loaded, path, "A scene-loaded handler");
        });
        return load;
    }

    internal static void TouchOrder()
    {
        orderChanged = true;
        TouchLayout();
    }

    /// <summary>Disables everything before destroying anything, so that the last callbacks still find their managers.</summary>
    internal static void Clear()
    {
        foreach (var root in RootList.ToList())
        {
            root.ActiveSelf = false;
        }

        while (RootList.Count > 0)
        {
            RootList[^1].DestroyNow();
        }

        Lifecycle.Reset();
    }
}
