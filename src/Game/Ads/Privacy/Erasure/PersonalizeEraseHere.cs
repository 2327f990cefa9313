namespace Pexlor;

/// <summary>An erasure that was not asked for at this computer is due: its files go only if somebody here says so.</summary>
public sealed class PersonalizeEraseHere : Component, IBackHandler
{
    public const string ScreenName = "PersonalizeEraseHere";

    [Child("MainContent/Card/Shared")] private Node shared = null!;

    public bool OnBackButton()
    {
        StackManager.Instance.SpawnUIScreen(QuitConfirmGame.ScreenName);
        return false;
    }

    protected override void Enable() => shared.ActiveSelf = AwayPlayers.All.Count > 0;

    private static void OnErase() => GDPRController.Instance.AgreeToErasure();

    private void OnKeep() => GDPRController.Instance.ChangeErasure(isWanted: false, () =>
    {
        StackManager.Instance.Close(Node);
        Toast.Show("txt_erasureCancelled");
    });
}
