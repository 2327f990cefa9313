namespace Pexlor;

/// <summary>Tells a player who did not wait for the download that the further match pictures have arrived.</summary>
public sealed class MultiplayerSyncNotification : Component
{
    protected override void Enable() => DataBaseManager.OnMatchPackEnded += OnEnded;

    protected override void Disable() => DataBaseManager.OnMatchPackEnded -= OnEnded;

    private static void OnEnded(bool isWhole)
    {
        if (isWhole && StackManager.Instance.PeekScreenName() != MultiplayerImagesDownloadPopup.ScreenName)
        {
            Toast.Show("txt_matchPicturesArrived");
        }
    }
}
