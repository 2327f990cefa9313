namespace Pexlor;

/// <summary>Between cropping and playing: the photo gets its name and its effect, and is stored when it is played or shared.</summary>
public sealed partial class DiscoveryInformationScreen : Component, IBackHandler
{
    public const string ScreenName = "InformationScreenFilter";

    private const string Card = "MainContent/Card/";

    /// <summary>How long the balance shows when coins for sharing fly to it.</summary>
    private const float BalanceSeconds = 2.25f;

    [Child(Card + "Options")] private Node options = null!;
    [Child(Card + "Options/Name")] private TextField imageNameInputField = null!;
    [Child(Card + "Options/btn_play")] private Button playButton = null!;
    [Child(Card + "Options/btn_share")] private Button shareButton = null!;
    [Child(Card + "Options/btn_share")] private ShareButton share = null!;
    [Child(Card + "Options/coinObject")] private Node coinObject = null!;

    /// <summary>The crop without any effect. It is left to the collector, since a worker may still be saving it.</summary>
    private Texture selectedTexture = null!;

    private string suggestedName = "";
    private PhotoName? saved;
    private bool isSaving;

    private string imageName => PhotoName.Clean(imageNameInputField.Value);

    /// <param name="picture">The crop, which the screen takes over.</param>
    /// <param name="name">It stands in the field, selected, so that typing replaces it.</param>
    public static void Open(Texture picture, string name = "") =>
        StackManager.Instance.SpawnUIScreen<DiscoveryInformationScreen>(ScreenName, screen => (screen.selectedTexture, screen.suggestedName) = (picture, name));

    public bool OnBackButton()
    {
        if (!isFilterScreenavailable)
        {
            return !isSaving;
        }

        BackFromApplyFilterScreen(apply: false);
        return false;
    }

    protected override void Wake() => share.OnPaid += ShowBalance;

    protected override void Enable()
    {
        share.Offer(SessionManager.Instance.isSessionChanged);
        SessionManager.Instance.isSessionChanged = false;
        Prefs.SetInt(ShareButton.OfferKey, 1);
        imageNameInputField.Value = PhotoName.Clean(suggestedName.Replace('_', ' '));
        MakePreview();
        EnableFilterButton();
        ShowButtons();
    }

    protected override void Start() => imageNameInputField.Focus();

    private void ShowButtons()
    {
        playButton.Interactable = shareButton.Interactable = imageName.Length > 0 && !isSaving;

        // Once it is shared, friends know it by this name.
        imageNameInputField.Interactable = saved is null && !isSaving;
    }

    private void ShowBalance() => coinObject.FadeTo(1, 0.2f).OnComplete(() => coinObject.FadeTo(0, 0.5f).After(BalanceSeconds));

    private void OnNameEntered() => playButton.Press();

    private void OnShareButtonPressed()
    {
        if (PhotoSharing.CheckConnection())
        {
            SavePhotoOnStoragePath(share.Share);
        }
    }

    private void OnPublishButtonPressed() => SavePhotoOnStoragePath(photo =>
    {
        Prefs.SetInt("CreatedOwnPuzzlesImage", 1);
        StackManager.Instance.Close(Node);
        OwnPuzzleScreen.Open(photo).SetUpOnArrival(photo);
    });

    private void SavePhotoOnStoragePath(Action<PhotoName> then)
    {
        if (saved is not null)
        {
            then(saved);
            return;
        }

        var (picture, effect) = (selectedTexture, appliedEffect);
        isSaving = true;
        ShowButtons();
        PhotoStore.Save(new PhotoName(PhotoStore.NextStamp(), imageName), () => ImageEffects.Apply(picture, effect), photo =>
        {
            if (IsDestroyed)
            {
                return;
            }

            (saved, isSaving) = (photo, false);
            ShowButtons();
            if (photo is null)
            {
                Toast.Show("txt_photoNotSaved");
            }
            else
            {
                then(photo);
            }
        });
    }
}
