namespace Pexlor.Engine;

/// <summary>How far a <see cref="Scene.Load"/> has come.</summary>
public sealed class SceneLoad
{
    public bool IsDone { get; internal set; }

    /// <summary>From 0 to 1. Reading comes first and counts as half; building takes a single frame.</summary>
    public float Progress => IsDone ? 1 : 0.5f;
}
