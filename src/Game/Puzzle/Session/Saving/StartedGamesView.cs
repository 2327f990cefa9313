namespace Pexlor;

/// <summary>Something that shows the started games and keeps up with them, without costing anything while a puzzle is played.</summary>
public abstract class StartedGamesView : Component
{
    /// <param name="games">Newest first; only those whose picture is there.</param>
    protected abstract void Show(IReadOnlyList<StartedGame> games);

    protected override void Enable()
    {
        SaveGameFileFinder.OnChanged += Refresh;
        StackManager.GameWindowStackChangedEvent += OnStackChanged;
        Refresh();
    }

    protected override void Disable()
    {
        SaveGameFileFinder.OnChanged -= Refresh;
        StackManager.GameWindowStackChangedEvent -= OnStackChanged;
    }

    protected void Refresh()
    {
        if (StackManager.Instance.Find(GamePlay.ScreenName) is null)
        {
            Show([.. SaveGameFileFinder.Instance.StartedGames.Where(game => PuzzleKind.OfSave(game.Name).HasPicture(game.Name.Picture))]);
        }
    }

    private void OnStackChanged(Node? pushed, Node? popped)
    {
        if (popped?.Name == GamePlay.ScreenName)
        {
            Refresh();
        }
    }
}
