namespace Pexlor;

/// <summary>The road from a choice to a board that can be played, for new games and saved ones.</summary>
public sealed class PuzzleLauncher : Singleton<PuzzleLauncher>
{
    private const int TutorialPieces = 24;

    /// <summary>True when a puzzle begins to load; false once its board is there, or it could not be opened.</summary>
    public static event Action<bool>? OnLoadingChanged;

    public bool IsLoading
    {
        get;
        private set
        {
            if (field == value)
                return;
            field = value;
            Runtime.Raise(OnLoadingChanged, value, this);
        }
    }

    /// <summary>Goes on with a saved game in its own view, mode, mirror variant and effect.</summary>
    public void Continue(SaveName name) => Play(new PuzzleOrder(name));

    public void StartTutorial() => Play(new PuzzleOrder(new SaveName(PuzzlePictures.Tutorial, TutorialPieces)) { IsTutorial = true, Flip = 0 });

    /// <summary>Continues the saved game of a choice, or begins a new one where there is none.</summary>
    public void Play(PuzzleOrder order)
    {
        if (IsLoading)
            return;
        IsLoading = true;
        GamePlay.Instance?.onExit(removeOtherScreen: true);

        var saved = order.IsTutorial ? null : SaveGameFileFinder.Instance.Read(order.Choice);
        var effect = order.Effect ?? saved?.Effect ?? FilterDetails.None;
        MainQueue.When(Task.Run(() => PreparePicture(order, effect)), picture => Open(order, picture, effect, saved), failed: error =>
        {
            Log.Error($"The picture {order.Choice.Picture} could not be prepared.", error);
            GiveUp();
        });
    }

    private static async Task<Texture?> PreparePicture(PuzzleOrder order, FilterDetails effect)
    {
        var picture = order.Picture is { } loading ? await loading : PuzzlePictures.Load(order.Choice.Picture);
        return picture is null || effect.ChangesNothing ? picture : ImageEffects.Apply(picture, effect);
    }

    private static void PublishChoices(PuzzleOrder order, Texture picture, int flip)
    {
        var data = DataManagerScript.Instance;
        data.selectedSprite = picture;
        data.puzzleSelect = order.Choice.Pieces;
        data.puzzleMode = order.Choice.Mode;
        data.puzzleZoom = order.Choice.ViewSuffix;
        data.piceFlip = flip;
        data.isFromPuzzle = order.Origin;
        data.thisGameMode = GameMode.Regular;
        data.isFirstTimeGameLaunch = order.IsTutorial;
        Constants.isAIPlayer = false;
        FirebaseController.remoteConfig.abtest_gameplay_flow = order.Choice.InParts ? 0 : 1;
    }

    /// <summary>The list that the picture was chosen from stays, and is where leaving the puzzle leads.</summary>
    private static void ClosePopups()
    {
        var stack = StackManager.Instance;
        foreach (var screen in stack.GameWindowStack.Where(screen => screen.Get<ScreenStyle>()?.Kind is ScreenKind.Popup or ScreenKind.Overlay).ToList())
            stack.Close(screen);
    }

    private void Open(PuzzleOrder order, Texture? picture, FilterDetails effect, SaveGameData? saved)
    {
        if (picture is null)
        {
            GiveUp();
            return;
        }

        var flip = saved?.PieceFlip ?? order.Flip ?? MirrorVariant.Draw(Rng.Shared);
        if (saved is null && !order.IsTutorial)
            MirrorVariant.Remember(flip);
        PublishChoices(order, picture, flip);
        ClosePopups();
        StackManager.Instance.SpawnUIScreen<GamePlay>(GamePlay.ScreenName, game => game.Effect = effect);
        IsLoading = false;
    }

    private void GiveUp()
    {
        IsLoading = false;
        Toast.Show("txt_puzzleNotOpened");
    }
}
