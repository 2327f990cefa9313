using System.Collections;

namespace Pexlor;

/// <summary>Introduces puzzles from own photos on two pages, and offers the ways to a photo.</summary>
public sealed class CreateOwnPuzzlePopup : Component
{
    private const string Card = "MainContent/Card/";
    private const float PageSeconds = 3;
    private const float SlideSeconds = 1.3f;

    [Child(Card + "scrollContainer/container")] private Node container = null!;
    [Child(Card + "Sources")] private Node sources = null!;
    [Child(Card + "Sources/btn_Camera")] private Node btn_Camera = null!;
    [Child(Card + "Sources/btn_Gallery")] private Node btn_Gallery = null!;
    [Child(Card + "DropNote")] private Node dropNote = null!;

    private float page;

    protected override void Enable()
    {
        var settings = FirebaseController.remoteConfig;
        btn_Camera.ActiveSelf = settings.ownpuzzle_camera_status != 1 && Platform.Current.HasCamera;
        btn_Gallery.ActiveSelf = dropNote.ActiveSelf = settings.ownpuzzle_gallery_status != 1;
        sources.ActiveSelf = btn_Camera.ActiveSelf || btn_Gallery.ActiveSelf;
        Report("popup_ownpuzzle_display");
        StartRoutine(animatePage());
    }

    protected override void Resized() => ShowPage(page);

    private static void Report(string name) => FirebaseController.analytics.LogEventWithoutParameters(name);

    private IEnumerator animatePage()
    {
        while (true)
        {
            yield return Wait.Seconds(PageSeconds);
            yield return Tweens.Number(this, nameof(page), () => page, ShowPage, 1 - page, SlideSeconds).Eased(Ease.CubicInOut);
        }
    }

    private void ShowPage(float shown)
    {
        page = shown;
        container.AnchoredPosition = container.AnchoredPosition with { X = -page * container.Children[1].LocalPosition.X + page * container.Children[0].LocalPosition.X };
    }

    private void OnCreateForFreeButtonPressed()
    {
        Report("popup_ownpuzzle_clicked");
        StackManager.Instance.Close(Node);
        OwnPuzzleScreen.Open();
    }

    private void OnCameraButtonPressed()
    {
        StackManager.Instance.Close(Node);
        Report("popup_ownpuzzle_camera_clicked");
        UserProfile.LoadImageFromCamera();
    }

    private static void OnGalleryButtonPressed()
    {
        Report("popup_ownpuzzle_gallery_clicked");
        UserProfile.LoadImageFromGallery();
    }
}
