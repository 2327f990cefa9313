namespace Pexlor;

/// <summary>Shows the download of further match pictures, and leads on to the rooms when it has ended.</summary>
public sealed class MultiplayerImagesDownloadPopup : Component
{
    public const string ScreenName = nameof(MultiplayerImagesDownloadPopup);

    [Child("MainContent/Card/img-banner/Fill")] private Image fill = null!;
    [Child("MainContent/Card/img-banner/Label")] private Text txt_percentage = null!;

    /// <summary>The player has seen all the packaged pictures, and the pack is not here yet.</summary>
    public static bool IsDue => Prefs.GetInt(MatchPictures.ChoicesKey) >= FirebaseController.remoteConfig.DefaultMultiPlayerImages && !DataBaseManager.HasMatchPack;

    protected override void Enable()
    {
        DataBaseManager.OnMatchPackProgress += Show;
        DataBaseManager.OnMatchPackEnded += OnEnded;
        Show(DataBaseManager.MatchPackPercent);
    }

    protected override void Disable()
    {
        DataBaseManager.OnMatchPackProgress -= Show;
        DataBaseManager.OnMatchPackEnded -= OnEnded;
    }

    private void Show(int percent)
    {
        fill.FillAmount = percent / 100f;
        txt_percentage.Value = Localisation.Percent(percent);
    }

    // A pack that cannot be had must not keep anybody from playing: the pictures that are here will do.
    private void OnEnded(bool isWhole)
    {
        var isOnTop = StackManager.Instance.PeekScreen() == Node;
        StackManager.Instance.Close(Node);
        if (isOnTop)
        {
            MatchFlow.BackToRooms();
        }
    }

    private void OnPlaySinglePlayer()
    {
        StackManager.Instance.Close(Node);
        EpisodeScreen.Instance?.ShowMyPuzzles();
    }
}
