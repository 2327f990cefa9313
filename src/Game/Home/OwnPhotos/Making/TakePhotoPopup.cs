/*
 * Polls the camera on each update while the popup is open and keeps only the newest picture on
 * view, disposing the one before. Taking a picture closes the popup and hands a copy on to the
 * cropping screen.
 */
namespace Pexlor;

/// <summary>What the camera sees, and the shutter. The camera is on for exactly as long as the popup is open.</summary>
public sealed class TakePhotoPopup : Component
{
    [Child("MainContent/Card/View/Picture")] private RawImage view = null!;
    [Child("MainContent/Card/btn_take")] private Button shutter = null!;

    private Webcam? camera;

    protected override void Enable()
    {
        camera = Platform.Current.OpenCamera();
        shutter.Interactable = false;
    }

    protected override void Update()
    {
        // Holds both when there is no camera and when it is refused, so either one closes the
        // popup.
        if (camera is not { IsRefused: false })
        {
            StackManager.Instance.Close(Node);
            Toast.Show("txt_cameraRefused");
        }
        else if (camera.NextPicture() is { } picture)
        {
            view.Texture?.Dispose();
            view.Texture = picture;
            shutter.Interactable = true;
        }
    }

    protected override void Disable()
    {
        camera?.Dispose();
        view.Texture?.Dispose();
    }

    private void TakePicture()
    {
        // Copied before closing, because Disable disposes the texture on view. The shutter stays
        // off until the first picture has come, so there is one to copy.
        var picture = view.Texture!.Copy();
        StackManager.Instance.Close(Node);
        DiscoveryCameraScreen.Open(() =>
        {
            // The loader owns the copy and disposes it after encoding, so it can run only once.
            using (picture)
            {
                return new PhotoFile(picture.EncodeJpeg(quality: 97));
            }
        });
    }
}
