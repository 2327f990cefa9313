namespace Pexlor;

/// <summary>Marks a static method (void, or a routine) that brings the started game into a state worth looking at.</summary>
[AttributeUsage(AttributeTargets.Method)]
internal sealed class SampleSceneAttribute(string name) : Attribute
{
    /// <summary>What <c>--scene</c> calls it.</summary>
    public string Name => name;
}
