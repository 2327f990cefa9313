/*
 * Sets up screens of the photo puzzles in a known state, each under the name in its SampleScene
 * attribute. Scenes that need stored photos are routines: they first wait for Store, which saves
 * packaged pictures through PhotoStore, and only then read PhotoStore.All. StoreMany skips that
 * path and writes the files directly, and StillCamera takes the place of a webcam.
 */
using System.Collections;

namespace Pexlor;

/// <summary>Sample scenes of puzzles from photos. Packaged pictures stand in for the photos.</summary>
internal static class PhotoSamples
{
    private static readonly string[] Labels = ["Our holiday", "Grandma’s garden in June", "Rex", "Birthday", "The view"];

    /// <summary>
    /// Takes every third picture and wraps around at the end: of 10 pictures, index 4 gives 12 %
    /// 10, the one at 2.
    /// </summary>
    private static string FileOf(int index) => Texture.FindResource(FreePictures.All[index * 3 % FreePictures.All.Count].Path)!;

    [SampleScene("photo-intro")]
    private static void Introduction() => StackManager.Instance.SpawnUIScreen(nameof(CreateOwnPuzzlePopup));

    /// <summary>
    /// The camera is put in place before the popup opens, because the popup asks for it in Enable.
    /// On a platform that is not headless nothing is replaced.
    /// </summary>
    [SampleScene("photo-camera")]
    private static void Camera()
    {
        (Platform.Current as HeadlessPlatform)?.Camera = new StillCamera();
        UserProfile.LoadImageFromCamera();
    }

    [SampleScene("photo-crop")]
    private static void Crop() => DiscoveryCameraScreen.Open(() => PhotoFile.Read(FileOf(1)));

    [SampleScene("photo-name")]
    private static void Naming() => DiscoveryInformationScreen.Open(Texture.FromFile(FileOf(1))!);

    [SampleScene("photo-effects")]
    private static void EffectPanel()
    {
        // The filter button is on the naming screen, so that has to be open before the button can
        // be found.
        Naming();
        Scene.Find("Preview/btn_filter")!.Get<Button>()!.Press();
    }

    [SampleScene("photo-list")]
    private static IEnumerator List()
    {
        // The next lines index into the stored photos, so all five must be there. They are listed
        // newest first and each label is a day older than the last: in a store that was empty,
        // All[0] is “Our holiday” and All[2] is “Rex”.
        yield return Store(Labels.Length);
        SampleGames.Save(new SaveName(PhotoStore.All[0].Stamp, 70), locked: 35);
        SampleGames.Solve(PhotoStore.All[2].Stamp, pieces: 280, mode: 1);
        OwnPuzzleScreen.Open();
    }

    [SampleScene("photo-list-new")]
    private static void NoPhotosYet() => OwnPuzzleScreen.Open();

    /// <summary>
    /// This photo is never stored; only its IsShared counts, to pick the tab. Without links and
    /// without friends' photos the list falls back to the player's own tab.
    /// </summary>
    [SampleScene("photo-list-friends")]
    private static void NoFriendsYet() => OwnPuzzleScreen.Open(new PhotoName("", "", IsShared: true));

    [SampleScene("photo-finished")]
    private static IEnumerator Result()
    {
        yield return Store(1);
        var (stamp, layout) = (PhotoStore.All[0].Stamp, ReadXml.Read(70, new LayoutOptions(0, false, ""))!);
        // Must come before ShowResult, since the result screen reads the key in Wake to decide on
        // its offer.
        Prefs.SetInt(ShareButton.OfferKey, 1);
        UserProfile.AddCoins(20);
        PuzzleKind.OfPicture(stamp).ShowResult(new(new(stamp, 70), PhotoStore.Load(stamp)!, layout, Seconds: 640, Streak: 7, Combo: 3, Coins: 20), lyingPicture: null);
    }

    [SampleScene("link-upload")]
    private static void Uploading() => StackManager.Instance.SpawnUIScreen(nameof(DynamicLinkUpload));

    [SampleScene("link-received")]
    private static IEnumerator Received()
    {
        yield return Store(1);
        StackManager.Instance.SpawnUIScreen<DynamicLinkDownload>(nameof(DynamicLinkDownload))!.Show("Robin", PhotoStore.All[0]);
    }

    [SampleScene("link-expired")]
    private static void Expired() => StackManager.Instance.SpawnUIScreen(SharedLinks.ExpiredScreen);

    /// <summary>A long list, with small pictures in place of the photos.</summary>
    internal static void StoreMany(int count)
    {
        // Read once and reused in turn, so a long list costs no more reading than a short one.
        var files = FreePictures.All.Select(picture => File.ReadAllBytes(Texture.FindResource(picture.ThumbnailPath)!)).ToArray();
        foreach (var i in Enumerable.Range(0, count))
        {
            // An hour between photos gives each its own stamp, with Photo 0 the newest.
            var name = new PhotoName(PhotoName.StampOf(Clock.Now.AddHours(-i)), $"Photo {i}").FileName;
            // The same small picture serves as photo and thumbnail. Writing past PhotoStore raises
            // no OnChanged, so a list that is already open does not learn of these photos.
            SafeFile.Write(Path.Combine(DataManagerScript.ImageCaptureFolderPath, name), files[i % files.Length]);
            SafeFile.Write(Path.Combine(DataManagerScript.ImageCaptureFolderPathThumbnil, name), files[i % files.Length]);
        }

        SafeFile.Flush();
    }

    /// <summary>
    /// Saves the first labels as photos and waits for every answer. It asks for at most as many as
    /// there are labels, since with a higher count the wait would never end.
    /// </summary>
    private static IEnumerator Store(int count)
    {
        var stored = 0;
        foreach (var (index, label) in Labels.Take(count).Index())
        {
            var file = FileOf(index);
            // The callback comes for a failed save too, with null, so this counts answers and the
            // wait ends either way.
            PhotoStore.Save(new PhotoName(PhotoName.StampOf(Clock.Now.AddDays(-index)), label), () => Texture.FromFile(file)!, _ => stored++);
        }

        yield return Wait.Until(() => stored == count);
    }

    /// <summary>A camera that sees one picture, once.</summary>
    internal sealed class StillCamera : Webcam
    {
        private bool hasShown;

        public bool IsOff { get; private set; }

        public override bool IsRefused => false;

        public override Texture? NextPicture()
        {
            // From the second call on there is nothing new, and the popup keeps the first picture
            // on view.
            var picture = hasShown ? null : Texture.FromFile(FileOf(2), maxSide: 1280);
            hasShown = true;
            return picture;
        }

        /// <summary>
        /// There is no device to let go, so disposing only leaves a mark that can be read.
        /// </summary>
        public override void Dispose() => IsOff = true;
    }
}
