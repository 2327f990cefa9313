namespace Pexlor;

/// <summary>Where the player stands in the level event, and the way to its next match.</summary>
public sealed class LevelTournament_Intro : LevelEventOverview
{
    [Child("MainContent/Card/btn_play")] private Button btnPlay = null!;

    protected override void Enable()
    {
        LevelTournamentManager.OnTournamentStartEvent += CloseAtTheEnd;
        if (Manager.ResetProgressTournamentLevels())
        {
            Invoke(nameof(ShowLossScreenWhenAppRemovedWhilePlaying), 0.5);
        }

        // The button waits for the match pictures, so somebody has to fetch them.
        if (MultiplayerImagesDownloadPopup.IsDue)
        {
            DataBaseManager.Instance.DownLoadMultiplayerPuzzleImage();
        }

        InvokeRepeating(nameof(PlayButtonToggle), 0, 0.5);
    }

    protected override void Disable() => LevelTournamentManager.OnTournamentStartEvent -= CloseAtTheEnd;

    private void CloseAtTheEnd(TournamentTypes type, bool runs)
    {
        if (!runs)
        {
            StackManager.Instance.CloseAbove(Node);
            StackManager.Instance.Close(Node);
        }
    }

    private void ShowLossScreenWhenAppRemovedWhilePlaying() => LevelTournamentManager.ShowLossScreen();

    // A pack that cannot be had must not keep anybody from playing.
    private void PlayButtonToggle() => btnPlay.Interactable = !MultiplayerImagesDownloadPopup.IsDue || !DataBaseManager.Instance.IsDownloadingMatchPack;

    private void OnPlayPressed()
    {
        if (!UserProfile.Instance.isInternetAvailable())
        {
            ConnectionLost.Open(closePreviousScreen: true);
            return;
        }

        StackManager.Instance.Close(Node);
        EpisodeScreen.Instance?.OnPieceModeButtonPressed();
    }
}
