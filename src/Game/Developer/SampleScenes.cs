using System.Collections;
using System.Reflection;

namespace Pexlor;

/// <summary>Everything that <c>--scene</c> can show: the methods marked <see cref="SampleSceneAttribute"/> in classes named “…Samples”, and screens by their templates.</summary>
internal static class SampleScenes
{
    private const string TemplateFolder = "Prefabs/";

    private static readonly Dictionary<string, MethodInfo> Methods = typeof(SampleScenes).Assembly.GetTypes()
        .Where(type => type.Name.EndsWith("Samples", StringComparison.Ordinal))
        .SelectMany(type => type.GetMethods(BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic))
        .Where(method => method.IsDefined(typeof(SampleSceneAttribute)))
        .ToDictionary(method => method.GetCustomAttribute<SampleSceneAttribute>()!.Name);

    public static IEnumerable<string> Samples => Methods.Keys.Order(StringComparer.Ordinal);

    /// <summary>The samples, then the screens, which are the templates that lie in no further folder.</summary>
    public static IEnumerable<string> Names =>
        Samples.Union(Template.All().Select(path => path[TemplateFolder.Length..]).Where(name => !name.Contains('/')));

    public static bool Exists(string name) => Methods.ContainsKey(name) || Template.Exists(name);

    /// <summary>The routine that sets a scene up in the started game.</summary>
    public static IEnumerator Show(string name)
    {
        if (!Methods.TryGetValue(name, out var method))
        {
            GameStart.ShowScreen(name);
        }
        else if (method.Invoke(null, BindingFlags.DoNotWrapExceptions, null, null, null) is IEnumerator steps)
        {
            yield return steps;
        }
    }
}
