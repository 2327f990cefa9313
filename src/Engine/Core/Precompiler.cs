using System.Reflection;
using System.Reflection.PortableExecutable;
using System.Runtime.CompilerServices;

namespace Pexlor.Engine;

/// <summary>Has a spare core compile code before its first call, which would otherwise hold up the frame that makes it.</summary>
public static class Precompiler
{
    private const BindingFlags Declared =
        BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    /// <summary>Most of what records bring along is never called.</summary>
    private static readonly HashSet<string> Unlikely = ["ToString", "PrintMembers", "Equals", "GetHashCode", "Deconstruct", "op_Equality", "op_Inequality"];

    /// <summary>What the game's own types call of the engine in the same frames.</summary>
    private static readonly Type[] Beneath = [typeof(Node), typeof(Input), typeof(HitTest), typeof(PointerEvent), typeof(ScrollView), typeof(Effect), typeof(ParticleEmitter)];

    /// <summary>Returns at once. None of the code is run, and a program that was compiled when it was published is left alone.</summary>
    public static void Start(IReadOnlyList<Type> types)
    {
        if (Environment.ProcessorCount > 2 && RuntimeFeature.IsDynamicCodeCompiled)
        {
            new Thread(() => CompileWhereNeeded(types)) { Name = nameof(Precompiler), IsBackground = true }.Start();
        }
    }

    /// <summary>Also true for a file that is not there, as in a program that was packed into one.</summary>
    internal static bool IsCompiledAhead(string assembly)
    {
        if (!File.Exists(assembly))
        {
            return true;
        }

        using var file = new PEReader(File.OpenRead(assembly));
        return file.PEHeaders.CorHeader is { ManagedNativeHeaderDirectory.Size: > 0 };
    }

    internal static void Compile(IEnumerable<Type> types)
    {
        foreach (var type in types)
        {
            foreach (var method in type.GetMethods(Declared).Concat<MethodBase>(type.GetConstructors(Declared)).Where(IsWorthCompiling))
            {
                RuntimeHelpers.PrepareMethod(method.MethodHandle);
            }

            // Routines and lambdas are types of their own.
            Compile(type.GetNestedTypes(Declared));
        }
    }

    private static void CompileWhereNeeded(IReadOnlyList<Type> types)
    {
        if (!IsCompiledAhead(Path.Combine(AppContext.BaseDirectory, types[0].Assembly.GetName().Name + ".dll")))
        {
            Compile(types.Concat(Beneath));
        }
    }

    // Calls into native libraries are left alone: some belong to other systems.
    private static bool IsWorthCompiling(MethodBase method) =>
        method is { IsAbstract: false, ContainsGenericParameters: false, DeclaringType.ContainsGenericParameters: false }
        && !method.Attributes.HasFlag(MethodAttributes.PinvokeImpl)
        && !method.MethodImplementationFlags.HasFlag(MethodImplAttributes.Runtime)
        && !Unlikely.Contains(method.Name);
}
