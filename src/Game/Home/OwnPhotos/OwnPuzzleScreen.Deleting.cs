using System.Collections;

namespace Pexlor;

// Choosing photos and deleting them. The bin begins it, and so does a long press on a photo.
public sealed partial class OwnPuzzleScreen : IBackHandler
{
    private const float LongPress = 1;

    private readonly HashSet<PictureTile> marked = [];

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

    private void OnSelectAllButtonPressed() => Mark(isOn: true, marked.Count == tiles.Count ? [] : tiles.Keys);

    private void Mark(bool isOn, IEnumerable<PictureTile> chosen)
    {
        isDeletePopupOpen = isOn;
        marked.Clear();
        marked.UnionWith(chosen);
        ShowDeleteMode();
    }

    private void ToggleMark(PictureTile tile)
    {
        marked.SymmetricExceptWith([tile]);
        ShowDeleteMode();
    }

    private void OnPointerPressed(PointerEvent press)
    {
        StopRoutine(nameof(PressEffect));
        if (!isDeletePopupOpen && press.Hit?.GetAbove<PictureTile>() is { } tile && tiles.ContainsKey(tile))
        {
            StartRoutine(PressEffect(press, tile), nameof(PressEffect));
        }
    }

    private IEnumerator PressEffect(PointerEvent press, PictureTile tile)
    {
        yield return Wait.Seconds(LongPress);
        if (press is { IsDown: true, IsDragging: false })
        {
            Input.CancelGestures();
            Mark(isOn: true, [tile]);
        }
    }

    private void OnDeletePhotosButtonPressed()
    {
        var doomed = tiles.Where(entry => marked.Contains(entry.Key)).Select(entry => entry.Value).ToList();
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
        deleteButton.ActiveSelf = tiles.Count > 0 && !isDeletePopupOpen;
        cancelButton.ActiveSelf = deleteContent.ActiveSelf = isDeletePopupOpen;
        tabs.Node.Group().Interactable = !isDeletePopupOpen;
        addPhoto.ActiveSelf = !showsFriends && !UserProfile.DisableOwnPuzzle;
        addPhoto.Group().Interactable = !isDeletePopupOpen;
        note.Id = isDeletePopupOpen ? "txt_choosePhotosToRemove" : showsFriends ? "txt_pasteLink" : "txt_dropOrPaste";
        selectAllLabel.Id = marked.Count == tiles.Count ? "txt_selectNone" : "txt_selectAll";
        removeButton.Interactable = marked.Count > 0;
        foreach (var tile in tiles.Keys)
        {
            tile.OnPick = isDeletePopupOpen ? ToggleMark : null;
            tile.ShowMark(isDeletePopupOpen ? marked.Contains(tile) : null);
        }
    }
}
