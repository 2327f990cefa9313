namespace Pexlor;

/// <summary>A puzzle of a daily picture, which stays a secret until it has been solved once.</summary>
public sealed class DailyPuzzle : PuzzleKind
{
    private static readonly int[] Counts = [24, 35, 70];

    /// <summary>It was chosen on the catalogue's daily tab, and leads back there.</summary>
    public bool IsFromCatalogue { get; init; }

    public override IsFromPuzzle Origin => IsFromCatalogue ? IsFromPuzzle.DiscDailyPuzzle : IsFromPuzzle.DailyPuzzle;

    public override IReadOnlyList<int> PieceCounts => Counts;

    public override bool Owns(string picture) => DailyPuzzleImageManage.NumberOf(picture) is not null;

    public override bool HasPicture(string picture) => Owns(picture) && SafeFile.Exists(DailyPuzzleImageManage.PictureOf(picture));

    public override Texture? LoadPicture(string picture, int maxSide)
    {
        var loaded = StoredPicture.Load(DailyPuzzleImageManage.PictureOf(picture), maxSide);
        loaded?.Name = picture;
        if (loaded is null)
        {
            MainQueue.Post(() => OfferAgain(picture));
        }

        return loaded;
    }

    public override Texture? LoadThumbnail(string picture)
    {
        if (StoredPicture.Load(DailyPuzzleImageManage.ThumbnailOf(picture)) is { } stored)
        {
            return stored;
        }

        var made = base.LoadThumbnail(picture);
        if (made is not null)
        {
            DailyPuzzleImageManage.WriteThumbnail(picture, made);
        }

        return made;
    }

    public override string TitleIdOf(string picture) => "txt_dailyPuzzle";

    public override bool AllowsPreview(string picture) => PuzzleDataHandler.Instance.IsPuzzleInfoByIDAvailable(picture);

    public override void OnChosen(SaveName choice, bool isNewGame)
    {
        if (isNewGame)
        {
            FirebaseController.analytics.LogEventWithSingleParameter("game_start", "location", "daily_puzzle");
        }
    }

    public override void OnSaved(StartedGame game) => DiscoveryScreenManager.Instance.SetDiscDailyPuzzleCompletedData(game.Name.Picture, Percentage: game.Percent);

    public override void OnSaveDeleted(SaveName save) => DiscoveryScreenManager.Instance.DailyStandings.Restate(save.Picture);

    /// <summary>Each picture counts once in each size.</summary>
    public override IEnumerable<AchievementId> AwardsFor(PuzzleStart puzzle) =>
        DiscoveryScreenManager.Instance.ReadDiscDailyPuzzleData(puzzle.PictureName).WasSolved(puzzle.Pieces, puzzle.SaveName.Mode)
            ? []
            : [AchievementFor(puzzle.Pieces, puzzle.Rotate)];

    public override void Book(FinishedPuzzle finished)
    {
        var (picture, mode) = (finished.Puzzle.PictureName, finished.Puzzle.SaveName.Mode);
        if (PuzzleDataHandler.Instance.GetPuzzleInfoByID(picture)?.puzzleSelect != finished.Pieces)
        {
            DataManagerScript.Instance.previouslyPlayedDailyPuzzle = picture;
        }

        base.Book(finished);
        DiscoveryScreenManager.Instance.SetDiscDailyPuzzleCompletedData(picture, finished.Pieces, mode);
    }

    public override void Leave(PuzzleStart puzzle, bool wasFinished)
    {
        DataManagerScript.Instance.currentPlayDailyPuzzle = puzzle.PictureName;
        if (IsFromCatalogue)
        {
            EpisodeScreen.Instance?.ShowCatalogue(DiscoveryTopTabSelection.Daily, atOnce: true);
        }

        DailyPopup.Open(puzzle.PictureName, IsFromCatalogue);
    }

    private static AchievementId AchievementFor(int pieces, bool rotates) => pieces switch
    {
        24 => rotates ? AchievementId.Daily24Rotated : AchievementId.Daily24,
        35 => rotates ? AchievementId.Daily35Rotated : AchievementId.Daily35,
        _ => rotates ? AchievementId.Daily70Rotated : AchievementId.Daily70,
    };

    /// <summary>A file that is damaged or gone can be fetched anew; its games wait for it.</summary>
    private static void OfferAgain(string picture)
    {
        if (DataManagerScript.Existing is { } data && data.FindDaily(picture) is { isLocal: true } lost)
        {
            lost.isLocal = false;
            data.AnnounceDailyPictures();
        }
    }
}
