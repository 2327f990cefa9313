using System.Collections;

namespace Pexlor;

// Choosing photos and deleting them. The bin begins it, and so does a long press on a photo.
public sealed partial class OwnPuzzleScreen : IBackHandler
{
    private const float LongPress = 1;

    private readonly HashSet<PhotoName> marked = [];

    [Child("MainContent/Header/btn_delete")] private Node deleteButton = null!;
    [Child("MainContent/Header/btn_cancel")] private Node cancelButton = null!;
    [Child(Sheet + "deleteContent")] private Node deleteContent = null!;
    [Child(Sheet + "deleteContent/btn_all/Label")] private Text selectAllLabel = null!;
    [Child(Sheet + "deleteContent/btn_remove")] private Button removeButton = null!;

    public bool isDeletePopupOpen { get; private set; }

    public bool OnBackButton()
    {
        var wasDeleting = isDeletePopupOpen;
        OnCancelButtonPressed();
        return !wasDeleting;
    }

    private void OnDeleteButtonPressed() => Mark(isOn: true, []);

    private void OnCancelButtonPressed() => Mark(isOn: false, []);

    private void OnSelectAllButtonPressed() => Mark(isOn: true, marked.Count == photos.Count ? [] : photos);

    private void Mark(bool isOn, IEnumerable<PhotoName> chosen)
    {
        isDeletePopupOpen = isOn;
        marked.Clear();
        marked.UnionWith(chosen);
        ShowDeleteMode();
    }

    private void ToggleMark(PhotoName photo)
    {
        marked.SymmetricExceptWith([photo]);
        ShowDeleteMode();
    }

    private void OnPointerPressed(PointerEvent press)
    {
        StopRoutine(nameof(PressEffect));
        if (!isDeletePopupOpen && press.Hit?.GetAbove<PictureTile>() is { } tile && photos.Find(photo => photo.Stamp == tile.Node.Name) is { } pressed)
        {
            StartRoutine(PressEffect(press, pressed), nameof(PressEffect));
        }
    }

    private IEnumerator PressEffect(PointerEvent press, PhotoName photo)
    {
        yield return Wait.Seconds(LongPress);
        if (press is { IsDown: true, IsDragging: false })
        {
            Input.CancelGestures();
            Mark(isOn: true, [photo]);
        }
    }

    private void OnDeletePhotosButtonPressed()
    {
        var doomed = photos.FindAll(marked.Contains);
        var wording = new Question.Wording("txt_removeTitle", doomed.Count == 1 ? "txt_removeOnePhoto" : "txt_removePhotos", Yes: "txt_remove", No: "txt_keep")
        {
            IsLoss = true,
            Icon = "trash-can",
            Values = [("###", $"{doomed.Count}")],
        };
        Question.Ask(wording, onYes: () =>
        {
            OnCancelButtonPressed();
            PhotoStore.Delete(doomed);
        });
    }

    private void ShowDeleteMode()
    {
        deleteButton.ActiveSelf = photos.Count > 0 && !isDeletePopupOpen;
        cancelButton.ActiveSelf = deleteContent.ActiveSelf = isDeletePopupOpen;
        tabs.Node.Group().Interactable = !isDeletePopupOpen;
        addPhoto.ActiveSelf = !showsFriends && !UserProfile.DisableOwnPuzzle;
        addPhoto.Group().Interactable = !isDeletePopupOpen;
        note.Id = isDeletePopupOpen ? "txt_choosePhotosToRemove" : (showsFriends, HasLinks) switch
        {
            (true, true) => "txt_pasteLink",
            (true, false) => "",
            (false, true) => "txt_dropOrPaste",
            _ => "txt_dropPicture",
        };
        selectAllLabel.Id = marked.Count == photos.Count ? "txt_selectNone" : "txt_selectAll";
        removeButton.Interactable = marked.Count > 0;
        grid.Show<PictureTile>(photos.Count, Fill);
    }
}
