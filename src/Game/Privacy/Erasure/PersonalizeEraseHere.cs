namespace Pexlor;

/// <summary>An erasure is due that was asked for at another computer, or is so only by this one's date: the files go if somebody here says so.</summary>
public sealed class PersonalizeEraseHere : Component, IBackHandler
{
    public const string ScreenName = "PersonalizeEraseHere";

    [Child("MainContent/Card/Shared")] private Node shared = null!;
    [Child("MainContent/Card/Words")] private Text words = null!;

    public bool OnBackButton()
    {
        QuitConfirmGame.OpenBeforeGame();
        return false;
    }

    protected override void Enable()
    {
        shared.ActiveSelf = AwayPlayers.All.Count > 0;
        words.Id = ErasureRequest.Of(null) is { IsAgreedHere: true } ? "txt_erasureDue" : "txt_erasureHere";
    }

    private static void OnErase() => GDPRController.Instance.AgreeToErasure();

    private void OnKeep() => GDPRController.Instance.ChangeErasure(isWanted: false, () =>
    {
        StackManager.Instance.Close(Node);
        Toast.Show("txt_erasureCancelled");
    });
}
