using System.Reflection;

namespace Pexlor.Engine;

/// <summary>What reflection has to say about one kind of component, asked once.</summary>
internal sealed class ComponentType
{
    private const BindingFlags Declared =
        BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly Dictionary<Type, ComponentType> Known = [];

    private readonly List<Type> lineage = [];
    private readonly Dictionary<string, MemberInfo?> members = [];

    private ComponentType(Type type)
    {
        for (var ancestor = type; ancestor is not null && ancestor != typeof(Component); ancestor = ancestor.BaseType)
        {
            lineage.Add(ancestor);
        }

        HasUpdate = Overrides("Update");
        HasLateUpdate = Overrides("LateUpdate");
        HasStart = Overrides("Start");
        WatchesSize = Overrides("Resized");
        WatchesView = Overrides("Seen") || Overrides("Unseen");
        Children =
        [
            .. from member in lineage.SelectMany(ancestor => ancestor.GetFields(Declared).Concat<MemberInfo>(ancestor.GetProperties(Declared)))
               let child = member.GetCustomAttribute<ChildAttribute>()
               where child is not null
               select (member, child.Path),
        ];
    }

    public bool HasStart { get; }

    public bool HasUpdate { get; }

    public bool HasLateUpdate { get; }

    public bool WatchesSize { get; }

    public bool WatchesView { get; }

    public (MemberInfo Member, string Path)[] Children { get; }

    public static ComponentType Of(Type type) => Known.TryGetValue(type, out var known) ? known : Known[type] = new ComponentType(type);

    /// <summary>The methods of a name, whatever their visibility, those with fewer parameters first.</summary>
    public IEnumerable<MethodInfo> Methods(string name) =>
        lineage.SelectMany(type => type.GetMember(name, MemberTypes.Method, Declared)).Cast<MethodInfo>().OrderBy(method => method.GetParameters().Length);

    /// <summary>The public event, writable property or field that a template's attribute means; case does not matter.</summary>
    public MemberInfo? Member(string name)
    {
        if (members.TryGetValue(name, out var known))
        {
            return known;
        }

        var found = lineage[0].GetMember(name, BindingFlags.Instance | BindingFlags.Public | BindingFlags.IgnoreCase);
        return members[name] = Array.Find(found, member => member is EventInfo or FieldInfo or PropertyInfo { CanWrite: true });
    }

    private bool Overrides(string callback) =>
        lineage[0].GetMethod(callback, BindingFlags.Instance | BindingFlags.NonPublic, [])!.DeclaringType != typeof(Component);
}
