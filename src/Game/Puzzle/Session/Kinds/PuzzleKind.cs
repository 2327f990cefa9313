namespace Pexlor;

/// <summary>
/// Where a puzzle came from, and all that follows from it. The answers given here are those of an ordinary solo puzzle; a kind overrides what
/// differs. One with a public constructor without parameters is found by itself, and is asked whether a picture or a save is its own.
/// </summary>
public abstract class PuzzleKind
{
    private const int ThumbnailSide = 592;

    private static readonly PuzzleKind[] Known =
    [
        .. typeof(PuzzleKind).Assembly.GetTypes()
            .Where(type => type.IsSubclassOf(typeof(PuzzleKind)) && !type.IsAbstract && type.GetConstructor([]) is not null)
            .Select(type => (PuzzleKind)Activator.CreateInstance(type)!),
    ];

    public abstract IsFromPuzzle Origin { get; }

    public virtual GameMode Mode => GameMode.Regular;

    /// <summary>A match locks pieces anywhere, and deals only at <see cref="GamePlay.Deal"/>.</summary>
    public bool IsMatch => Mode != GameMode.Regular;

    /// <summary>The height of a band above the table that is kept free for the kind's own panel.</summary>
    public virtual float PanelThickness => 0;

    /// <summary>The counts that the setup popup offers, smallest first.</summary>
    public virtual IReadOnlyList<int> PieceCounts => PuzzleLayout.PieceCounts;

    /// <summary>Its saves carry the daily prefix, which also keeps them out of the started games and of the offer to resume.</summary>
    public bool IsDaily => Origin is IsFromPuzzle.DailyPuzzle or IsFromPuzzle.DiscDailyPuzzle;

    /// <summary>A game is saved as it is played, and its pieces are cached.</summary>
    public virtual bool IsSaved => true;

    /// <summary>The next start offers to go on with a saved game.</summary>
    public virtual bool IsOfferedForResuming => true;

    /// <summary>The screen that asks before the player leaves, where leaving costs something.</summary>
    public virtual string? LeaveQuestion => null;

    /// <summary>The screen that <see cref="ShowResult"/> opens. Closing it leaves the board.</summary>
    public virtual string ResultScreen => welldoneScreen.ScreenName;

    public static PuzzleKind OfPicture(string picture) => Array.Find(Known, kind => kind.Owns(picture)) ?? new PlainPuzzle(isDaily: false);

    public static PuzzleKind OfSave(SaveName save) =>
        Array.Find(Known, kind => kind.IsDaily == save.IsDaily && kind.Owns(save.Picture)) ?? new PlainPuzzle(save.IsDaily);

    /// <summary>Whether a picture's name, as it stands in a save's name, has this kind's form. Any thread.</summary>
    public virtual bool Owns(string picture) => false;

    /// <summary>Whether the picture is there to be loaded.</summary>
    public virtual bool HasPicture(string picture) => Owns(picture);

    /// <summary>The picture, which the caller then owns; none when it is gone or damaged. Any thread.</summary>
    /// <param name="picture">Its name.</param>
    /// <param name="maxSide">The longest side that is needed; 0 for the full size.</param>
    public virtual Texture? LoadPicture(string picture, int maxSide) => null;

    /// <summary>The picture for a tile. Any thread.</summary>
    public virtual Texture? LoadThumbnail(string picture) => LoadPicture(picture, ThumbnailSide);

    /// <summary>The text id of a title that is in the string tables. A title that is not comes from <see cref="TitleOf"/>.</summary>
    public virtual string? TitleIdOf(string picture) => null;

    /// <summary>The title in the present language, if the picture has one.</summary>
    public virtual string? TitleOf(string picture) => TitleIdOf(picture) is { } id ? LocalizationExtention.GetTextFromID(id) : null;

    /// <summary>The puzzle as the registry records it. Its names also become the present choices when the board opens.</summary>
    public virtual PuzzleInfo Describe(PuzzleStart puzzle) =>
        new(puzzle.PictureName, transformName: puzzle.PictureName, puzzleSelect: puzzle.Pieces, puzzleMode: puzzle.SaveName.Mode);

    /// <summary>Whether the player may lay the faint picture on the mat.</summary>
    public virtual bool AllowsPreview(string picture) => true;

    /// <summary>The coins that the finish pays, and that the setup popup promises.</summary>
    public virtual int CoinsFor(int pieces, bool rotates) => UserProfile.CoinValueOf(pieces, rotates);

    /// <summary>The player has pressed the setup popup's button, for a new game or a saved one.</summary>
    public virtual void OnChosen(SaveName choice, bool isNewGame)
    {
    }

    /// <summary>The setup popup has closed without a game being chosen.</summary>
    public virtual void OnSetupDismissed(string picture)
    {
    }

    /// <summary>The board stands: the moment to add to its screen, and to listen to its events.</summary>
    public virtual void OnOpened(GamePlay game)
    {
    }

    /// <summary>A game has been saved; during play that is after every move.</summary>
    public virtual void OnSaved(StartedGame game)
    {
    }

    /// <summary>A save has gone: finished, emptied or removed by the player.</summary>
    public virtual void OnSaveDeleted(SaveName save)
    {
    }

    /// <summary>Takes the best streak and combo into the profile, at every pause and when the sitting ends.</summary>
    public virtual void RecordRun(GamePlay game)
    {
        // Whoever goes on with a started puzzle need not have begun it; but what its result tells is theirs.
        var (streak, combo) = game.gameComplete ? game.BestRun : (game.Score.localStreakCount, game.Score.localComboCount);
        UserProfile.Instance.RecordRun(streak, combo);
    }

    /// <summary>The awards that solving it counts towards, besides those for any solved puzzle and for its size. Asked before <see cref="Book"/>.</summary>
    public virtual IEnumerable<AchievementId> AwardsFor(PuzzleStart puzzle) => [AchievementId.ClassicPuzzlesSolved];

    /// <summary>The whole road from the last lock on. Only a kind that is no solo puzzle needs another.</summary>
    public virtual void Finish(GamePlay game) => game.BookAndCelebrate();

    /// <summary>This kind's entries in the finish's one saved step. The save is gone already; coins, wins and played time follow.</summary>
    public virtual void Book(FinishedPuzzle finished) => PuzzleDataHandler.Instance.AddPuzzleInfo(Describe(finished.Puzzle), overrightIfExists: true);

    /// <summary>Opens <see cref="ResultScreen"/> after the celebration.</summary>
    /// <param name="finished">What was booked.</param>
    /// <param name="lyingPicture">The picture on the board; none when the player has skipped the show.</param>
    public virtual void ShowResult(FinishedPuzzle finished, Node? lyingPicture) => welldoneScreen.Open(finished, lyingPicture);

    /// <summary>Opens what follows the board, which has closed and uncovered the screen beneath it. Not called when the next board takes its place.</summary>
    public virtual void Leave(PuzzleStart puzzle, bool wasFinished)
    {
    }
}
