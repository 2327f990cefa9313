namespace Pexlor;

/// <summary>On a screen's root: while the screen is on top, a file dropped on the window becomes a puzzle. Of several, the first.</summary>
public sealed class PhotoDrop : Component
{
    private long lastFrame = -1;

    private static bool AreFilesTaken => !UserProfile.DisableOwnPuzzle && FirebaseController.remoteConfig.ownpuzzle_gallery_status != 1;

    protected override void Enable() => Input.FileDropped += OnDropped;

    protected override void Disable() => Input.FileDropped -= OnDropped;

    private void OnDropped(string path)
    {
        if (StackManager.Instance.PeekScreen() == Node && Clock.Frame != lastFrame && AreFilesTaken)
        {
            lastFrame = Clock.Frame;
            DiscoveryCameraScreen.Open(() => PhotoFile.Read(path), Path.GetFileNameWithoutExtension(path));
        }
    }
}
