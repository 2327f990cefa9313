namespace Pexlor.Benchmarks;

/// <summary>
/// Marks a static method that is given a fresh <see cref="HeadlessHost"/>, sets a scene up in it,
/// and returns what happens before each frame (an <c>Action&lt;int&gt;</c>, given the frame's number).
/// </summary>
[AttributeUsage(AttributeTargets.Method)]
internal sealed class BenchmarkSceneAttribute(string name) : Attribute
{
    public string Name => name;
}
