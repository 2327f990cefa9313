namespace Pexlor;

/// <summary>Fetches the photo that a friend's link names, stores it among the photos and offers to play it.</summary>
public sealed class DynamicLinkDownload : Component, IBackHandler
{
    private const string Card = "MainContent/Card/";

    /// <summary>The link's share name.</summary>
    public string FinalData = "";

    [Child(Card + "Photo/Picture")] private Thumbnail imageSprite = null!;
    [Child(Card + "Photo/Spinner")] private Node spinner = null!;
    [Child(Card + "Photo/PhotoFrame")] private Image frame = null!;
    [Child(Card + "Message")] private Text msgTxt = null!;
    [Child(Card + "btn_play")] private Button playBtn = null!;
    [Child(Card + "btn_close")] private Node closeBtn = null!;

    private PhotoName? stored;

    public bool doBackButtonOn => stored is not null;

    public bool OnBackButton() => doBackButtonOn;

    protected override void Enable()
    {
        DataBaseManager.OnPhotoDownloadedStatus += onPhotoDownloadedStatus;
        playBtn.Interactable = closeBtn.ActiveSelf = false;
    }

    protected override void Start()
    {
        if (FinalData.Length > 0)
        {
            DataBaseManager.Instance.DownLoadDynamicLinkImage(FinalData + PhotoName.Extension);
        }
    }

    protected override void Disable() => DataBaseManager.OnPhotoDownloadedStatus -= onPhotoDownloadedStatus;

    /// <summary>Shows the photo once it stands on the disk.</summary>
    internal void Show(string sender, PhotoName photo)
    {
        stored = photo;
        imageSprite.Show(photo.Stamp);
        frame.Picture = PhotoFrames.Any();
        (frame.Node.ActiveSelf, spinner.ActiveSelf) = (true, false);
        msgTxt.SetId("txtSentCustomPuzzle", ("###", sender));
        playBtn.Interactable = closeBtn.ActiveSelf = true;
    }

    private void onPhotoDownloadedStatus((int Status, BackEndException? Error, Texture? Picture, string ImageName) download)
    {
        if (download.ImageName != FinalData + PhotoName.Extension || PhotoName.ParseShareName(FinalData) is not var (sender, wanted))
        {
            return;
        }

        if (download.Picture is { } picture)
        {
            PhotoStore.Save(wanted, () => picture, photo => OnStored(sender, photo));
            return;
        }

        StackManager.Instance.Close(Node);
        if (download.Status == -1)
        {
            ConnectionLost.Open();
        }
        else if (download.Error!.Failure == Failure.Missing)
        {
            StackManager.Instance.SpawnUIScreen(SharedLinks.ExpiredScreen);
        }
        else if (!DateTimeInAccurate.OpenFor(download.Error))
        {
            Toast.Show("txt_photoNotFetched");
        }
    }

    private void OnStored(string sender, PhotoName? photo)
    {
        if (IsDestroyed)
        {
            return;
        }

        if (photo is null)
        {
            StackManager.Instance.Close(Node);
            Toast.Show("txt_photoNotSaved");
            return;
        }

        // Someone who came for a friend's picture should land on it, not in the tutorial.
        Onboarding.Skip();
        Show(sender, photo);
    }

    private void OnPlayButtonPressed()
    {
        if (GamePlay.Instance?.IsKeptOrAsk("txt_leave", Play) ?? true)
        {
            Play();
        }
    }

    private void Play()
    {
        ChestBoxController.Instance.ExplainChestOfLink();
        GamePlay.Instance?.onExit(removeOtherScreen: true);
        EpisodeScreen.Instance?.DestroyOtherScreen();
        LinkPuzzle.Play(stored!);
    }
}
