namespace Pexlor.Engine;

/// <summary>Builds objects from the XML files under the packaged resources. docs/templates.md describes the format.</summary>
/// <remarks>What does not resolve is logged, and the rest is built all the same.</remarks>
public static class Template
{
    public static bool Exists(string path) => TemplateSource.FileOf(path) is not null;

    /// <summary>The paths of all templates under "Prefabs".</summary>
    public static IEnumerable<string> All() => Packaged.List("Prefabs", "*.xml");

    /// <summary>Reads a template ahead of need; safe on any thread.</summary>
    public static void Preload(string path) => TemplateSource.Load(path);

    /// <summary>Forgets what was read, so that the next copies come from the files as they are now.</summary>
    public static void Forget() => TemplateSource.Forget();

    /// <summary>Makes a copy of a template, or returns null when there is none. Its components wake inside the call.</summary>
    /// <param name="path">Without extension, below "Prefabs" or below the resources.</param>
    /// <param name="parent">Where the copy goes; null for a root of the scene.</param>
    /// <param name="name">The copy's name, in place of the template's with "(Clone)" appended.</param>
    /// <param name="prepare">Runs on the finished copy before anything in it wakes.</param>
    public static Node? Spawn(string path, Node? parent = null, string? name = null, Action<Node>? prepare = null) =>
        TemplateSource.Load(path) is { } source ? new TemplateBuilder(path).Build(source, parent, name, prepare) : null;

    /// <summary>Makes a copy of a template that must exist and returns the component on its root.</summary>
    public static T Spawn<T>(string path, Node? parent = null, string? name = null, Action<T>? prepare = null) where T : Component =>
        Spawn(path, parent, name, node => prepare?.Invoke(node.Get<T>()!))?.Get<T>()
        ?? throw new InvalidOperationException($"There is no template \"{path}\" with a {typeof(T).Name} on its root.");

    /// <summary>Builds objects from template text, for tests and sample scenes.</summary>
    public static Node FromText(string xml, Node? parent = null)
    {
        var source = TemplateSource.Parse(xml);
        return new TemplateBuilder("template text").Build(source, parent, (string?)source.Attribute("name") ?? "Node", null);
    }

    /// <summary>Builds another, active object like one that came from a template, as the template has it: a row from a hidden pattern.</summary>
    public static Node Copy(this Node pattern, Node? parent = null, string? name = null, Action<Node>? prepare = null)
    {
        var source = pattern.Source ?? throw new InvalidOperationException($"{pattern} did not come from a template.");
        return new TemplateBuilder(pattern.Path).Build(source, parent ?? pattern.Parent, name, prepare, alwaysActive: true);
    }
}
