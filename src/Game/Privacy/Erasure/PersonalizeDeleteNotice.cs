namespace Pexlor;

/// <summary>Stands before the game while an erasure is pending: the player can take it back, or quit.</summary>
public sealed class PersonalizeDeleteNotice : Component, IBackHandler
{
    public const string ScreenName = "PersonalizeDeleteNotice";

    public bool OnBackButton()
    {
        QuitConfirmGame.OpenBeforeGame();
        return false;
    }

    private void OnEraseCancelButtonClick() => GDPRController.Instance.ChangeErasure(isWanted: false, () =>
    {
        StackManager.Instance.Close(Node);
        Toast.Show("txt_erasureCancelled");
    });
}
