namespace Pexlor;

/// <summary>Holds the player while a photo is uploaded, and closes by itself however that ends.</summary>
public sealed class DynamicLinkUpload : Component, IBackHandler
{
    private const float Patience = 30;

    private string link = "";
    private Action? onUploaded;

    public static void Open(PhotoName photo, string shareName, string link, Action onUploaded)
    {
        StackManager.Instance.SpawnUIScreen<DynamicLinkUpload>(nameof(DynamicLinkUpload), popup => (popup.link, popup.onUploaded) = (link, onUploaded));
        DataBaseManager.Instance.UploadPhoto(PhotoStore.PathOf(photo), shareName + PhotoName.Extension, link);
    }

    public bool OnBackButton() => false;

    protected override void Enable()
    {
        DataBaseManager.OnPhotoUploadedStatus += onSharedPhotoUploadStatus;
        Invoke(() => onSharedPhotoUploadStatus((-1, null, "", link)), Patience);
    }

    protected override void Disable() => DataBaseManager.OnPhotoUploadedStatus -= onSharedPhotoUploadStatus;

    private void onSharedPhotoUploadStatus((int Status, BackEndException? Error, string FilePath, string FinalLink) upload)
    {
        // An earlier upload, long given up, may still answer.
        if (upload.FinalLink != link)
        {
            return;
        }

        StackManager.Instance.Close(Node);
        if (upload.Status == 1)
        {
            onUploaded?.Invoke();
        }
        else if (upload.Status == -1)
        {
            ConnectionLost.Open();
        }
        else if (!DateTimeInAccurate.OpenFor(upload.Error!))
        {
            Toast.Show("txt_photoNotShared");
        }
    }
}
