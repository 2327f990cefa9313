namespace Pexlor;

/// <summary>The row in which a setup shows what its puzzle would win. Other subsystems add their own prizes to it.</summary>
public static class PromisedReward
{
    /// <summary>A setup shows a choice: as it opens, and after every change of picture, count, mode or view.</summary>
    public static event Action<Node, SaveName>? OnShown;

    public static void Show(Node row, SaveName choice) => Runtime.Raise(OnShown, row, choice, row);
}
