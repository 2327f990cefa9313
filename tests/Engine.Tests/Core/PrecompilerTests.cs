namespace Pexlor.Engine.Tests;

public sealed class PrecompilerTests
{
    private static readonly List<string> Ran = [];

    // Static constructors subscribe to events and touch the scene, which only the main thread may do.
    [Fact]
    public void CompilingRunsNoStaticConstructor()
    {
        Precompiler.Compile([typeof(WithConstructor), typeof(WithField)]);
        Assert.Empty(Ran);
    }

    [Fact]
    public void AnAssemblyTellsWhetherItWasCompiledAhead()
    {
        Assert.True(Precompiler.IsCompiledAhead(typeof(object).Assembly.Location));
        Assert.False(Precompiler.IsCompiledAhead(typeof(Precompiler).Assembly.Location));
    }

    private static int Note(string what)
    {
        Ran.Add(what);
        return 1;
    }

    private static class WithConstructor
    {
        static WithConstructor() => Note("constructor");

        public static int One() => 1;
    }

    private static class WithField
    {
        private static readonly int Value = Note("field");

        public static int One() => Value;
    }
}
