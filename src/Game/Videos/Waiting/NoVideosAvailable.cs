namespace Pexlor;

/// <summary>Waits for a video, or says that there is none.</summary>
public sealed class NoVideosAvailable : VideoWait
{
    private bool doShowEpisodeScreen;

    /// <param name="mPlacement">What the video was asked for.</param>
    /// <param name="mDoShowEpisode">Whether OK also closes the screen beneath.</param>
    public void setPlacement(AdPlacement mPlacement, bool mDoShowEpisode) => (LastPlacement, doShowEpisodeScreen) = (mPlacement, mDoShowEpisode);

    private void OnOkButton()
    {
        StackManager.Instance.Close(Node);
        if (doShowEpisodeScreen)
        {
            StackManager.Instance.OnBackButtonPressed();
        }
    }
}
