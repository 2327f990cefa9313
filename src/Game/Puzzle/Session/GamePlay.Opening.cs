namespace Pexlor;

// From a picture and the player's choices to a board that takes input.
public sealed partial class GamePlay
{
    private PieceArt? art;

    /// <summary>A board of any kind stands, and has yet to be drawn.</summary>
    public static event Action<GamePlay>? OnOpened;

    /// <summary>What the board was opened from.</summary>
    public PuzzleStart Puzzle { get; private set; } = null!;

    public PuzzleKind Kind => Puzzle.Kind;

    /// <summary>The picture as it is played, with its effect.</summary>
    public Texture Picture => art!.Press.Picture;

    /// <summary>None during the first moments, while the workers are making it.</summary>
    public PuzzleAtlas? PuzzleAtlas => art?.PuzzleAtlas;

    public bool GameplayReady { get; private set; }

    /// <summary>Opens a board in place of any that is open. It can be played on return; none when picture or cut cannot be read.</summary>
    public static GamePlay? Open(PuzzleStart start)
    {
        var options = new LayoutOptions(start.Flip, start.InParts, DataManagerScript.Instance.LoadFileName);
        var reading = Task.Run(() => ReadXml.Read(start.Pieces, options));
        var picture = start.Picture ?? start.Kind.LoadPicture(start.PictureName, maxSide: 0);
        if (picture is null || reading.GetAwaiter().GetResult() is not { } layout)
        {
            return null;
        }

        if (Instance is { } open)
        {
            StackManager.Instance.Close(open.Node);
        }

        RememberChoices(start, picture);
        var game = StackManager.Instance.SpawnUIScreen<GamePlay>(ScreenName, game => game.Puzzle = start);
        game?.FirstTimeCall(picture, layout);
        return game;
    }

    /// <summary>Stores the pieces for the next time this puzzle is opened. The work goes on after the screen has closed.</summary>
    public void KeepAtlas() => art?.KeepAtlas();

    private static void RememberChoices(PuzzleStart start, Texture picture)
    {
        var data = DataManagerScript.Instance;
        data.selectedSprite = picture;
        data.puzzleSelect = start.Pieces;
        data.puzzleMode = start.Rotate ? 1 : 0;
        data.puzzleZoom = start.ViewSuffix;
        data.piceFlip = start.Flip;
        var info = start.Kind.Describe(start);
        (data.puzzleName, data.categoryName, data.transformName) = (info.puzzleName, info.categoryName, info.transformName);
        data.isFromPuzzle = start.Origin;
        data.isFirstTimeGameLaunch = start.Kind.IsMatch ? data.isFirstTimeGameLaunch : start.IsTutorial;
        data.thisGameMode = start.Kind.Mode;
        FirebaseController.remoteConfig.abtest_gameplay_flow = start.InParts ? 0 : 1;
    }

    private void FirstTimeCall(Texture picture, PuzzleLayout layout)
    {
        StartEvents.Report(Puzzle);
        var board = new BoardState(layout, Puzzle.Rotate, Rng.Shared, Bands.IsPortrait) { LocksAnywhere = Kind.IsMatch };
        Puzzle.Prepare?.Invoke(board);
        Lessons.Prepare(board);
        art = new PieceArt(picture, layout, Puzzle.AtlasName);
        Trigger.PanelThickness = Kind.PanelThickness;
        ShowBoard(board, art);
        OnPuzzleCompleted += () => AtlasCache.Delete(Puzzle.AtlasName);
        OnPuzzleCompleted += onGamecomplete;

        // The first frame has the cores to itself.
        Invoke(nameof(StartAtlas), 0.05f);
        GameplayReady = true;
        BeginPlay(board);
        BeginMenu();
        if (!Kind.IsMatch)
        {
            Deal();
        }

        Kind.OnOpened(this);
        Runtime.Raise(OnOpened, this, this);
    }

    private void StartAtlas() => art!.StartAtlas();

    // The picture itself is left to the collector: the result and the workers may still be using it.
    private void ReleasePictures()
    {
        if (art is null)
        {
            return;
        }

        if (DataManagerScript.Existing is { } data && data.selectedSprite == Picture)
        {
            data.selectedSprite = null;
        }

        art.Dispose();
        Housekeeping.Request();
    }
}
