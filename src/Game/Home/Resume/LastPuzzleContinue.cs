namespace Pexlor;

/// <summary>The popup that offers to go on with the game that was saved last.</summary>
public sealed class LastPuzzleContinue : Component
{
    public const string ScreenName = "LastPuzzleContinue";

    [Child("MainContent/Card/Game")] private StartedGameCard card = null!;

    protected override void Enable()
    {
        if (SaveGameFileFinder.Instance.LastSaved is { } game)
        {
            card.Show(game);
        }
    }

    private void OnCloseButtonPressed()
    {
        SaveGameFileFinder.Instance.ForgetLastSaved();
        StackManager.Instance.Close(Node);
    }
}
