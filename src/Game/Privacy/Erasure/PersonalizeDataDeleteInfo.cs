namespace Pexlor;

/// <summary>Tells when the erasure will happen. Leaving it leads to the home, where the notice takes over.</summary>
public sealed class PersonalizeDataDeleteInfo : Component, IBackHandler
{
    public const string ScreenName = "PersonalizeDataDeleteInfo";

    public bool OnBackButton()
    {
        EpisodeScreen.Instance?.DestroyOtherScreen();
        return !IsDestroyed;
    }

    private void OnCancelDataDeleteReq() => GDPRController.Instance.ChangeErasure(isWanted: false, () =>
    {
        StackManager.Instance.Close(Node);
        Toast.Show("txt_erasureCancelled");
    });
}
