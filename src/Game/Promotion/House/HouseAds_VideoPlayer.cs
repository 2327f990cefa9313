/*
 * Fills the interlude's screen from one row of the video list and reports its end to whoever
 * opened it. Show sets the icon, the name and the store address, which the download button opens
 * later. Game sound is held back from Enable until Disable.
 */
namespace Pexlor;

/// <summary>The interlude that stands in for every video, with another game's name and the way to it beneath.</summary>
public sealed class HouseAds_VideoPlayer : Component
{
    [Child("MainContent/Card/Game/Icon/Picture")] private GamePicture icon = null!;
    [Child("MainContent/Card/Game/Name")] private Text gameName = null!;
    [Child("MainContent/Card/Game/btn_download")] private Node download = null!;

    private string? address;

    public void Show(VideoDetailsForWSA video, Action<bool> ended)
    {
        icon.Show(() => SafeFile.ReadBytes(VideoDetailsForWSA.PathOf(video.ImageFile)) is { } bytes ? Texture.FromBytes(bytes, icon.MaxSide) : null);
        gameName.Value = video.gameName;
        address = StoreLinks.OfGame(video.windowStoreId);
        download.ActiveSelf = address is not null;
        // Adds a handler and removes none, so a second Show on the same screen would report the
        // end twice.
        Node.Get<RewardedVideo>()!.Ended += ended;
    }

    protected override void Enable() => AudioManager.StopSoundWhenPlayVideo(playAgain: false);

    protected override void Disable() => AudioManager.StopSoundWhenPlayVideo(playAgain: true);

    private void OnDownloadPressed() => StoreLinks.Open(address);
}
