namespace Pexlor;

/// <summary>Explains the running tournament, or tells that one has ended without a gift.</summary>
public sealed class LeaderBoardTournamentOver : Component, IBackHandler
{
    private const string NameAskedKey = "Tournament_NicknameAsked";

    [Child("MainContent/Card/Title/Ribbon/Label")] private Text txt_title = null!;
    [Child("MainContent/Card/Words")] private Text txt_Descp = null!;
    [Child("MainContent/Card/Time")] private Node TimerObj = null!;

    public bool IsOver { get; set; }

    public bool OnBackButton()
    {
        StackManager.Instance.Close(Node);

        // Whoever has declined is left in peace; the ranking will ask again.
        if (!IsOver && Prefs.GetInt(NameAskedKey) == 0 && TournamentController.Instance.AskForNickname())
        {
            Prefs.SetInt(NameAskedKey, 1);
        }

        return false;
    }

    protected override void Enable()
    {
        if (IsOver)
        {
            (txt_title.Id, txt_Descp.Id, TimerObj.ActiveSelf) = ("txtTournamentOver", "txtTournamentOverDesc1", false);
        }
        else
        {
            Prefs.SetInt(TournamentController.IntroducedKey, 1);
        }
    }
}
