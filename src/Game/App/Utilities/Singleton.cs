namespace Pexlor;

/// <summary>A manager of which the scene has one; give it an object of its own. Whoever overrides <see cref="Wake"/> calls it first.</summary>
public abstract class Singleton<T> : Component where T : Singleton<T>, new()
{
    private static T? instance;

    /// <summary>The one in the scene, made on first use when the scene has none.</summary>
    public static T Instance => instance = Existing ?? Scene.Find<T>() ?? new Node(typeof(T).Name).Add<T>();

    /// <summary>The instance, or null where asking must not make one.</summary>
    public static T? Existing => instance.OrNull();

    protected override void Wake()
    {
        instance = Existing ?? (T)this;
        if (instance != this)
        {
            Enabled = false;
            Node.Destroy();
        }
    }
}
