namespace Pexlor;

/// <summary>One step of the way to a first chest: on a match's result, on the home, or on the chest's popup.</summary>
public sealed class ChestHelp_WinnerScreen : GuidedHelp
{
    private const string TemplateName = "Rewards/ChestHelpObj";

    /// <summary>Points at the button that leaves a match's result; a click anywhere calls <paramref name="leave"/>.</summary>
    public static void ShowOnResult(Node result, Node backButton, Action leave) => Show(result, "ChestHelpObj", backButton, "txt_chestHelpHome", leave);

    public static ChestHelp_WinnerScreen Show(Node screen, string name, Node destination, string textId, Action onTouch) =>
        Spawn<ChestHelp_WinnerScreen>(TemplateName, screen, name, destination, textId, onTouch);
}
