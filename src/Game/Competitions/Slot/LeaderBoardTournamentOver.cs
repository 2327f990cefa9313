namespace Pexlor;

/// <summary>Explains the running tournament.</summary>
public sealed class LeaderBoardTournamentOver : Component, IBackHandler
{
    private const string NameAskedKey = "Tournament_NicknameAsked";

    public bool OnBackButton()
    {
        StackManager.Instance.Close(Node);

        // Whoever has declined is left in peace; the ranking will ask again.
        if (Prefs.GetInt(NameAskedKey) == 0 && TournamentController.Instance.AskForNickname())
        {
            Prefs.SetInt(NameAskedKey, 1);
        }

        return false;
    }

    protected override void Enable() => Prefs.SetInt(TournamentController.IntroducedKey, 1);
}
