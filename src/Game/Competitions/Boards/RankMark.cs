namespace Pexlor;

/// <summary>A medal for the first three ranks, and a numbered circle for the others.</summary>
public sealed class RankMark : Component
{
    [Child("badge")] private Image badge = null!;
    [Child("Circle/Text")] private Text number = null!;

    /// <param name="hasScored">Whoever has no points yet shares a rank with many others, and wears no medal for it.</param>
    public void Show(int rank, bool isOwn = false, bool hasScored = true)
    {
        var hasMedal = rank <= 3 && hasScored;
        badge.Node.ActiveSelf = hasMedal;
        number.Node.Parent!.ActiveSelf = !hasMedal;
        badge.Art = $"medal{Math.Clamp(rank, 1, 3)}";
        number.Value = isOwn && rank >= 100 ? "100+" : $"{rank}";
    }
}
