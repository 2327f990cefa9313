namespace Pexlor;

// The offer to go on with the last puzzle: once in a session, and not after the player has opened a puzzle by hand.
public sealed partial class EpisodeScreen
{
    private bool isResumeOfferDue = !GameStart.IsStaged;

    private void OnSessionChanged(SessionInfo session)
    {
        isResumeOfferDue = !GameStart.IsStaged && GamePlay.Instance is null;
        OfferResumeSoon();
    }

    // Not inside the change of the stack: whoever closed a screen may be about to open another.
    private void OfferResumeSoon() => Invoke(LastSaveGameNameCalled, 0);

    private void LastSaveGameNameCalled()
    {
        if (!isResumeOfferDue || !IsOnTop || IsChestHelpShown || PuzzleLauncher.Instance.IsLoading)
        {
            return;
        }

        isResumeOfferDue = false;
        if (SaveGameFileFinder.Instance.LastSaved is { } game && PuzzlePictures.Exists(game.Name.Picture))
        {
            StackManager.Instance.SpawnUIScreen(LastPuzzleContinue.ScreenName);
        }
    }
}
