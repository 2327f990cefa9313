/*
 * Handles the choosing mode of the photo list. The bin holds which stamps are marked, and each
 * change of its state runs ShowPhotos, which sets the whole view again from the bin, the current
 * tab and the photos. Deleting goes through PhotoStore, whose change event then refreshes the
 * list.
 */
using System.Collections;

namespace Pexlor;

// Choosing photos and deleting them. The bin begins it, and so does a long press on a photo.
public sealed partial class OwnPuzzleScreen
{
    private const float LongPress = 1;

    [Child(".")] private Bin bin = null!;

    protected override void Wake()
    {
        bin.OnToggled += ShowPhotos;
        bin.OnMarked += ShowPhotos;
        bin.OnRemove += OnDeletePhotosButtonPressed;
    }

    private void OnPointerPressed(PointerEvent press)
    {
        // A new press ends the wait of the one before, so two short taps never add up to a long
        // press.
        StopRoutine(nameof(PressEffect));
        // A tile's node is named by its photo's stamp. A press beside the photos, or while
        // choosing is already on, starts no wait.
        if (!bin.IsChoosing && press.Hit?.GetAbove<PictureTile>() is { } tile && photos.Find(photo => photo.Stamp == tile.Node.Name) is { } pressed)
        {
            StartRoutine(PressEffect(press, pressed), nameof(PressEffect));
        }
    }

    private IEnumerator PressEffect(PointerEvent press, PhotoName photo)
    {
        yield return Wait.Seconds(LongPress);
        // After the full second the finger must still be down and not dragging, so scrolling the
        // list does not begin a choice.
        if (press is { IsDown: true, IsDragging: false })
        {
            Input.CancelGestures();
            bin.Begin(photo.Stamp);
        }
    }

    private void OnDeletePhotosButtonPressed()
    {
        // The marked photos are gathered before the bin gets its callback, so what is deleted is
        // the same list that was counted for the text.
        var doomed = photos.FindAll(photo => bin.IsMarked(photo.Stamp));
        bin.Remove(doomed.Count == 1 ? "txt_removeOnePhoto" : "txt_removePhotos", doomed.Count, () => PhotoStore.Delete(doomed));
    }

    private void ShowPhotos()
    {
        bin.Offer(photos.Select(photo => photo.Stamp));
        tabs.Node.Group().Interactable = !bin.IsChoosing;
        noPhotos.ActiveSelf = !showsFriends && photos.Count == 0;
        note.Node.ActiveSelf = !noPhotos.ActiveSelf;
        addFirstPhoto.ActiveSelf = !UserProfile.DisableOwnPuzzle;
        addPhoto.ActiveSelf = !showsFriends && !noPhotos.ActiveSelf && !UserProfile.DisableOwnPuzzle;
        addPhoto.Group().Interactable = !bin.IsChoosing;
        // Choosing overrules the other texts. Otherwise tab and links decide: the own tab without
        // links gives txt_dropPicture, the friends' tab without links an empty text.
        note.Id = firstNote.Id = bin.IsChoosing ? "txt_choosePhotosToRemove" : (showsFriends, HasLinks) switch
        {
            (true, true) => "txt_pasteLink",
            (true, false) => "",
            (false, true) => "txt_dropOrPaste",
            _ => "txt_dropPicture",
        };
        grid.Show<PictureTile>(photos.Count, Fill);
    }
}
