namespace Pexlor;

/// <summary>The crop screen. It shows a small copy of the photo; the result is drawn from the file itself.</summary>
public sealed class DiscoveryCameraScreen : Component
{
    private const string Sheet = "MainContent/Sheet/";
    private const string HintDoneKey = "PinchEffectAnimtionDone";
    private const float HintDelay = 0.8f;

    /// <summary>The copy's shorter side, in frame widths: sharp enough at the closest zoom, and still smooth at the widest.</summary>
    private const float PreviewSharpness = 1.4f;
    private const float MostPreviewPixels = 9_000_000;

    [Child(Sheet + "Stage/displayPhoto")] private CropView displayPhoto = null!;
    [Child(Sheet + "Stage/loadingContent")] private Node loadingContent = null!;
    [Child(Sheet + "Stage/helpObj")] private Node helpObj = null!;
    [Child(Sheet + "Tools/Zoom")] private Slider zoom = null!;

    private PhotoFile SelectedPhoto = null!;
    private string suggestedName = "";

    /// <summary>The photo is placed, and is not being cut out yet.</summary>
    public bool isImageLoaded { get; private set; }

    private static SKColor Paper => Theme.Color("paper");

    /// <summary>Looks at a file on a worker, and then opens on it or says what is wrong with it.</summary>
    /// <param name="read">Reads the file. For workers.</param>
    /// <param name="name">What the puzzle may be called.</param>
    public static void Open(Func<PhotoFile> read, string name = "")
    {
        var asker = StackManager.Instance.PeekScreen();
        MainQueue.Run(read, photo =>
        {
            if (StackManager.Existing is { } stack && stack.PeekScreen() == asker)
            {
                stack.SpawnUIScreen<DiscoveryCameraScreen>(nameof(DiscoveryCameraScreen), screen => (screen.SelectedPhoto, screen.suggestedName) = (photo, name));
            }
        }, Refuse);
    }

    protected override void Start()
    {
        var (photo, paper) = (SelectedPhoto, Paper);
        if (photo is null)
        {
            return;
        }

        var sharp = PreviewSharpness * displayPhoto.FramePixels / Math.Min(photo.Size.Width, photo.Size.Height);
        var share = Math.Min(Math.Min(1, sharp), MathF.Sqrt(MostPreviewPixels / photo.Size.Width / photo.Size.Height));
        MainQueue.Run(() => photo.Draw(share, paper), Place, GiveUp);
    }

    protected override void Destroyed() => Housekeeping.Request();

    private static void Refuse(Exception error) => Toast.Show((error as PhotoException)?.Fault switch
    {
        PhotoFault.NoPicture => "txt_photoNoPicture",
        PhotoFault.TooSmall => "txt_photoTooSmall",
        PhotoFault.TooLarge => "txt_photoTooLarge",
        PhotoFault.CutOff => "txt_photoCutOff",
        _ => "txt_photoUnreadable",
    });

    private void GiveUp(Exception error)
    {
        if (!IsDestroyed)
        {
            StackManager.Instance.Close(Node);
            Refuse(error);
        }
    }

    private void Place(Texture preview)
    {
        if (IsDestroyed)
        {
            preview.Dispose();
            return;
        }

        displayPhoto.Show(SelectedPhoto.Size, preview);
        (isImageLoaded, loadingContent.ActiveSelf) = (true, false);
        if (Prefs.GetInt(HintDoneKey) != 1)
        {
            Invoke(nameof(ShowHelp), HintDelay);
        }
    }

    private void ShowHelp() => helpObj.ActiveSelf = isImageLoaded;

    private void OnPhotoTouched()
    {
        if (helpObj.ActiveSelf)
        {
            Prefs.SetInt(HintDoneKey, 1);
        }

        CancelInvoke(nameof(ShowHelp));
        helpObj.ActiveSelf = false;
        zoom.Show(displayPhoto.Crop?.Zoom ?? 1);
    }

    private void OnZoomChanged(float value)
    {
        displayPhoto.Crop?.ZoomTo(value);
        displayPhoto.Invalidate();
        OnPhotoTouched();
    }

    private void OnRotateButtonPressed() => Change(crop => crop.Turn());

    private void OnFlipButtonPressed() => Change(crop => crop.Mirror());

    private void OnOkButtonPressed() => Change(crop =>
    {
        (isImageLoaded, loadingContent.ActiveSelf) = (false, true);
        var (photo, size, paper) = (SelectedPhoto, crop.ResultSize, Paper);
        var placement = crop.Onto(SKRect.Create(size));
        MainQueue.Run(() => photo.Draw(size, placement, paper), HandOver, GiveUp);
    });

    private void Change(Action<PhotoCrop> change)
    {
        if (isImageLoaded)
        {
            // Only a touch of the photo shows that the hint has been understood.
            helpObj.ActiveSelf = false;
            change(displayPhoto.Crop!);
            displayPhoto.Invalidate();
            OnPhotoTouched();
        }
    }

    private void HandOver(Texture picture)
    {
        if (IsDestroyed)
        {
            picture.Dispose();
            return;
        }

        StackManager.Instance.Close(Node);
        DiscoveryInformationScreen.Open(picture, suggestedName);
    }
}
