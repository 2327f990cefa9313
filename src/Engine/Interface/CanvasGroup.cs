namespace Pexlor.Engine;

/// <summary>Fades a whole branch, or keeps the pointer from it. A transparent group still takes input unless told otherwise.</summary>
public sealed class CanvasGroup : Component
{
    public float Alpha
    {
        get;
        set
        {
            value = Math.Clamp(value, 0, 1);
            if (field == value)
            {
                return;
            }

            field = value;
            Scene.Touch();
        }
    } = 1;

    /// <summary>When false, the pointer goes through the branch to whatever lies beneath.</summary>
    public bool TakesPointer { get; set; } = true;

    /// <summary>When false, the branch still stops the pointer, but nothing in it answers to pointer or keys.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>The product of the groups on an object and above it.</summary>
    public static float AlphaOf(Node? node) =>
        node is null ? 1 : (node.Get<CanvasGroup>() is { IsLive: true } group ? group.Alpha : 1) * AlphaOf(node.Parent);

    public static bool IsInteractable(Node? node) =>
        node is null || (node.Get<CanvasGroup>() is not { IsLive: true, Interactable: false } && IsInteractable(node.Parent));
}
