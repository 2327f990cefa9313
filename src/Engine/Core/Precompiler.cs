using System.Reflection;
using System.Runtime.CompilerServices;

namespace Pexlor.Engine;

/// <summary>Has a spare core compile code before its first call, which would otherwise hold up the frame that makes it.</summary>
public static class Precompiler
{
    private const BindingFlags Declared =
        BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>Most of what records bring along is never called.</summary>
    private static readonly HashSet<string> Unlikely = ["ToString", "PrintMembers", "Equals", "GetHashCode", "Deconstruct", "op_Equality", "op_Inequality"];

    /// <summary>Returns at once. None of the code is run.</summary>
    public static void Start(params Assembly[] assemblies)
    {
        if (Environment.ProcessorCount > 2)
        {
            new Thread(() => Compile(assemblies.SelectMany(assembly => assembly.GetTypes()))) { Name = nameof(Precompiler), IsBackground = true }.Start();
        }
    }

    internal static void Compile(IEnumerable<Type> types)
    {
        foreach (var type in types)
        {
            foreach (var method in type.GetMethods(Declared).Concat<MethodBase>(type.GetConstructors(Declared)).Where(IsWorthCompiling))
            {
                RuntimeHelpers.PrepareMethod(method.MethodHandle);
            }
        }
    }

    // Calls into native libraries are left alone: some belong to other systems.
    private static bool IsWorthCompiling(MethodBase method) =>
        method is { IsAbstract: false, ContainsGenericParameters: false, DeclaringType.ContainsGenericParameters: false }
        && !method.Attributes.HasFlag(MethodAttributes.PinvokeImpl)
        && !method.MethodImplementationFlags.HasFlag(MethodImplAttributes.Runtime)
        && !Unlikely.Contains(method.Name);
}
