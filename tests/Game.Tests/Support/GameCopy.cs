using System.Reflection;
using System.Runtime.Loader;
using Pexlor.Benchmarks;

namespace Pexlor.Tests;

/// <summary>A process has one scene and one clock, so each further player needs the whole game loaded again.</summary>
internal sealed class GameCopy : AssemblyLoadContext
{
    private static readonly Assembly[] OwnCopies = [typeof(GameCopy).Assembly, typeof(Robot).Assembly, typeof(GamePlay).Assembly, typeof(Node).Assembly];

    public static GameCopy Second { get; } = new();

    public static GameCopy Third { get; } = new();

    /// <summary>Calls this copy of a test's private routine. Only types that all loads share can go in and out.</summary>
    public IEnumerable<object?> Run(Type test, string routine, params object[] arguments) => (IEnumerable<object?>)LoadFromAssemblyName(OwnCopies[0].GetName())
        .GetType(test.FullName!)!.GetMethod(routine, BindingFlags.Static | BindingFlags.NonPublic)!.Invoke(null, arguments)!;

    protected override Assembly? Load(AssemblyName name) =>
        Array.Find(OwnCopies, own => own.GetName().Name == name.Name) is { } found ? LoadFromAssemblyPath(found.Location) : null;
}
