namespace Pexlor;

/// <summary>Points at the first video that a result of four players offers.</summary>
public sealed class WinnerVideoHelpScreen : GuidedHelp
{
    protected override bool MayBeDeclined => true;

    /// <summary>None when no row shows its button.</summary>
    public static WinnerVideoHelpScreen? Show(Node result, IEnumerable<Node> playerList, Action<Node> press) =>
        playerList.FirstOrDefault(button => button.IsActive) is { } DestPos
            ? Spawn<WinnerVideoHelpScreen>("Rewards/WinnerVideoHelp", result, nameof(WinnerVideoHelpScreen), DestPos, "txt_videoHelp", () => press(DestPos))
            : null;
}
