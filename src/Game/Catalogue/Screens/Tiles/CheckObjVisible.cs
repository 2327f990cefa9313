/*
 * Packs a folder and a photo id into one name, which the base loader carries through each load.
 * Make tries the disk first, on a worker; only when it returns nothing does Fetch start a routine
 * that waits for the list to slow down and then downloads. A regained connection or forgotten
 * thumbnails start the load over.
 */
using System.Collections;

namespace Pexlor;

/// <summary>A catalogue picture's thumbnail, from the disk or else from the cloud, for as long as its tile is near the view.</summary>
public sealed class CheckObjVisible : PictureLoader
{
    private const char Separator = '/';

    protected override int WidthStep => Constants.thumbnilWidth;

    protected override float SeenMargin => 300;

    public void Show(DiscoveryALLDataImageList item) => Exchange($"{item.Folder}{Separator}{item.PhotoId}");

    protected override void Enable()
    {
        DataBaseManager.OnOnlineChanged += TryAgain;
        DataBaseManager.OnThumbnailsForgotten += LoadAgain;
    }

    protected override void Disable()
    {
        DataBaseManager.OnOnlineChanged -= TryAgain;
        DataBaseManager.OnThumbnailsForgotten -= LoadAgain;
    }

    protected override Texture? Make(string picture, FilterDetails effect, int width)
    {
        var (categoryId, photoId) = Split(picture);
        // Without a small file, the full picture or the banner's copy is scaled instead, which
        // spares a download.
        return CataloguePicture.Load(CataloguePicture.ThumbnailFile(categoryId, photoId), width) ?? CataloguePicture.FindImageInPersistantPath(categoryId, photoId, width);
    }

    protected override void Fetch(string picture, int width, Action<Texture?> done) => StartRoutine(FetchWhenInSight(picture, width, done));

    protected override void Release()
    {
        base.Release();
        StopAllRoutines();
    }

    // Whatever flies past would keep those waiting at which the list comes to rest.
    private IEnumerator FetchWhenInSight(string picture, int width, Action<Texture?> done)
    {
        // A tile with no list above it goes on at once.
        yield return Wait.Until(() => Node.GetAbove<ScrollView>() is not { IsRushing: true });
        if (picture == Picture)
        {
            var (categoryId, photoId) = Split(picture);
            DataBaseManager.Instance.DownLoadBucketData(categoryId, photoId, width, done);
        }
    }

    /// <summary>
    /// Cuts at the first separator only, and the name must hold one: "12/img_7" gives "12" and
    /// "img_7".
    /// </summary>
    private static (string CategoryId, string PhotoId) Split(string picture) => picture.Split(Separator, 2) is var parts ? (parts[0], parts[1]) : default;

    private void TryAgain(bool isOnline)
    {
        if (isOnline && !HasPicture)
        {
            LoadAgain();
        }
    }

    private void LoadAgain()
    {
        // Forgets the last request as well; otherwise Load would find the same picture and width
        // already asked for, and do nothing.
        Release();
        Show(Picture);
    }
}
