namespace Pexlor;

/// <summary>The road from a choice to a board that can be played, for new games and saved ones.</summary>
public sealed class PuzzleLauncher : Singleton<PuzzleLauncher>
{
    /// <summary>True when a puzzle begins to load; false once its board is there, or it could not be opened.</summary>
    public static event Action<bool>? OnLoadingChanged;

    public bool IsLoading
    {
        get;
        private set
        {
            if (field == value)
            {
                return;
            }

            field = value;
            Runtime.Raise(OnLoadingChanged, value, this);
        }
    }

    /// <summary>Goes on with a saved game as its own kind, in its own view, mode, mirror variant and effect.</summary>
    public void Continue(SaveName name) => Play(new PuzzleOrder(name));

    public void StartTutorial() => Play(new PuzzleOrder(new SaveName(TutorialPuzzle.Picture, TutorialPuzzle.Pieces)) { Flip = 0 });

    /// <summary>Continues the saved game of a choice, or begins a new one where there is none.</summary>
    public void Play(PuzzleOrder order)
    {
        if (IsLoading)
        {
            return;
        }

        IsLoading = true;
        order = order with { Choice = order.Choice with { IsDaily = order.Kind.IsDaily } };
        var effect = order.Effect ?? SaveGameFileFinder.Instance.Find(order.Choice)?.Effect ?? FilterDetails.None;
        MainQueue.When(
            Task.Run(() => PreparePicture(order, effect)),
            picture => Finish(() => picture is not null && Open(order, picture, effect)),
            failed: error =>
            {
                Log.Error($"The picture {order.Choice.Picture} could not be prepared.", error);
                Finish(() => false);
            });
    }

    private static async Task<Texture?> PreparePicture(PuzzleOrder order, FilterDetails effect)
    {
        var picture = order.Picture is { } loading ? await loading : order.Kind.LoadPicture(order.Choice.Picture, maxSide: 0);
        return picture is null || effect.ChangesNothing ? picture : ImageEffects.Apply(picture, effect);
    }

    /// <summary>The list that the picture was chosen from stays, and is where leaving the puzzle leads.</summary>
    private static void ClosePopups()
    {
        var stack = StackManager.Instance;
        foreach (var screen in stack.GameWindowStack.Where(screen => screen.Get<ScreenStyle>()?.Kind is ScreenKind.Popup or ScreenKind.Overlay).ToList())
        {
            stack.Close(screen);
        }
    }

    private static bool Open(PuzzleOrder order, Texture picture, FilterDetails effect)
    {
        // Not before the picture is ready, or the menus would show between the two boards.
        GamePlay.Instance?.onExit(removeOtherScreen: true);
        var saved = order.Kind.IsSaved ? SaveGameFileFinder.Instance.Read(order.Choice) : null;
        var flip = saved?.PieceFlip ?? order.Flip ?? MirrorVariant.Draw(Rng.Shared);
        if (saved is null && order.Kind is not TutorialPuzzle)
        {
            MirrorVariant.Remember(flip);
        }

        ClosePopups();
        var game = GamePlay.Open(new PuzzleStart(order.Choice.Picture, order.Choice.Pieces)
        {
            Rotate = order.Choice.Rotates,
            InParts = order.Choice.InParts,
            Flip = flip,
            Kind = order.Kind,
            Picture = picture,
            ShownEffect = effect,
            Prepare = saved is null ? null : saved.LayOut,
            PlayedSeconds = saved?.gameplayTime ?? 0,
            SavedValues = (saved ?? new()).Values,
        });
        return game is not null;
    }

    private void Finish(Func<bool> open)
    {
        try
        {
            if (!open())
            {
                Toast.Show("txt_puzzleNotOpened");
            }
        }
        finally
        {
            IsLoading = false;
        }
    }
}
