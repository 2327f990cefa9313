namespace Pexlor;

/// <summary>Puts a framed photo and a message on the clipboard; with a link to it, where friends have the same back end.</summary>
public static class PhotoSharing
{
    private const string NextTextKey = "dynamicLinkShare";

    private static readonly string[] Texts = ["txtCustomPzlShare1", "txtCustomPzlShare2", "txtCustomPzlShare3", "txtCustomPzlShare4", "txtCustomPzlShare5"];

    /// <summary>False, and the player is told, when a link is due but cannot be made now.</summary>
    public static bool CheckConnection() => !DataBaseManager.Instance.Settings.IsCommon || !ConnectionLost.OpenIfOffline();

    public static void Share(PhotoName photo, Action onShared)
    {
        if (!DataBaseManager.Instance.Settings.IsCommon)
        {
            Copy(photo, link: null, onShared);
            return;
        }

        var shareName = photo.ShareName(PublicProfile.Of(UserProfile.Instance.userData).Name);
        var link = ShareLink.To(shareName);
        DynamicLinkUpload.Open(photo, shareName, link, onUploaded: () => Copy(photo, link, onShared));
    }

    private static void Copy(PhotoName photo, string? link, Action onShared)
    {
        var frame = PhotoFrames.Any();
        MainQueue.Run(() => PhotoFrames.Around(photo, frame), framed =>
        {
            using var picture = framed;
            if (picture is null && link is null)
            {
                Toast.Show("txt_photoNotShared");
                return;
            }

            string[] lines = link is null ? [NextText()] : [NextText(), LocalizationExtention.GetTextFromID("txt_linkAdvice"), link];
            NativeShareController.Share(string.Join('\n', lines), picture, link is null ? "txt_photoCopied" : "txt_linkCopied");
            Prefs.Increase("SharedPuzzleCount");
            DataBaseManager.Instance.UpdatePuzzleShareCount();
            FirebaseController.analytics.LogOwnPuzzleShareEvent();
            onShared();
        });
    }

    private static string NextText()
    {
        var stored = Prefs.GetInt(NextTextKey);
        var index = stored >= 0 && stored < Texts.Length ? stored : 0;
        Prefs.SetInt(NextTextKey, (index + 1) % Texts.Length);
        return LocalizationExtention.GetTextFromID(Texts[index]);
    }
}
