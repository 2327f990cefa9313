namespace Pexlor.Engine;

/// <summary>A destroyed object counts as absent: read a kept reference through <c>OrNull()</c>.</summary>
public static class Absence
{
    public static Node? OrNull(this Node? node) => node is { IsDestroyed: false } ? node : null;

    public static T? OrNull<T>(this T? component) where T : Component => component is { IsDestroyed: false } ? component : null;
}
