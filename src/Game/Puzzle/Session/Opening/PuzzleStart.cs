namespace Pexlor;

/// <summary>Everything that a board is opened from.</summary>
/// <param name="PictureName">The picture's id in saved games and lists.</param>
public sealed record PuzzleStart(string PictureName, int Pieces)
{
    /// <summary>Pieces arrive turned.</summary>
    public bool Rotate { get; init; }

    /// <summary>The split view; otherwise the whole board, with zoom.</summary>
    public bool InParts { get; init; }

    /// <summary>The mirror variant of the cut, 0 to 3.</summary>
    public int Flip { get; init; }

    /// <summary>Left out, the kind that owns the picture.</summary>
    public PuzzleKind Kind { get; init; } = PuzzleKind.OfPicture(PictureName);

    public IsFromPuzzle Origin => Kind.Origin;

    public bool IsTutorial => Kind is TutorialPuzzle;

    /// <summary>The picture, which stays its owner's; without one, its kind loads it.</summary>
    public Texture? Picture { get; init; }

    /// <summary>The image effect that <see cref="Picture"/> already shows, for the saved game to remember.</summary>
    public FilterDetails ShownEffect { get; init; } = FilterDetails.None;

    /// <summary>Changes the new board before it is shown: lays out a saved game, or a lesson's first pieces.</summary>
    public Action<BoardState>? Prepare { get; init; }

    /// <summary>The time already spent on a resumed game.</summary>
    public float PlayedSeconds { get; init; }

    /// <summary>What other parts of the game have kept in a resumed game's save.</summary>
    public IReadOnlyDictionary<string, string> SavedValues { get; init; } = new Dictionary<string, string>();

    public SaveName SaveName => new(PictureName, Pieces, Rotate, InParts, Kind.IsDaily);

    public string ViewSuffix => SaveName.ViewSuffix;

    /// <summary>The name of its files in the cache.</summary>
    public string AtlasName => $"{PictureName}_{Pieces}_{SaveName.Mode}{ViewSuffix}";
}
