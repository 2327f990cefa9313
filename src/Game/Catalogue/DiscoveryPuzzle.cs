/*
 * Makes catalogue pictures playable as one kind of puzzle. A picture's name is parsed into a
 * category id and a photo id; the photo id finds the record in the catalogue's store, while both
 * ids together locate the image files. Lookups answer from that record and those files, and the
 * hooks for opening, saving, deleting and finishing a game write progress and play counts back
 * through the screen manager. Where a name does not parse or no record exists, the hooks that need
 * a record do nothing, and descriptions and awards stay those of the base class.
 */
namespace Pexlor;

/// <summary>A puzzle of a picture from the catalogue. Its record in the store stands in for the registry.</summary>
public sealed class DiscoveryPuzzle : PuzzleKind
{
    public override IsFromPuzzle Origin => IsFromPuzzle.DiscoveryPuzzle;

    private static DiscoveryScreenManager Catalogue => DiscoveryScreenManager.Instance;

    /// <summary>
    /// The pattern fails on a null parse, so a name of another kind gives null, just as an unknown
    /// photo id does.
    /// </summary>
    public static DiscoveryImageDownload? RecordOf(string picture) => CataloguePicture.Parse(picture) is var (_, photoId) ? Catalogue.Store.Find(photoId) : null;

    public override bool Owns(string picture) => CataloguePicture.Parse(picture) is not null;

    // A file alone may be that of another account, which was played here before.
    public override bool HasPicture(string picture) =>
        CataloguePicture.Parse(picture) is var (categoryId, photoId)
        && ((RecordOf(picture) is { IsImageDisplayInDownload: true } && CataloguePicture.CheckIsImageExistinPersistant(categoryId, photoId))
            || CataloguePicture.IsInBanner(categoryId, photoId));

    public override Texture? LoadPicture(string picture, int maxSide) =>
        CataloguePicture.Parse(picture) is var (categoryId, photoId) ? CataloguePicture.FindImageInPersistantPath(categoryId, photoId, maxSide) : null;

    public override Texture? LoadThumbnail(string picture) =>
        (CataloguePicture.Parse(picture) is var (categoryId, photoId) ? CataloguePicture.Load(CataloguePicture.ThumbnailFile(categoryId, photoId)) : null)
        ?? base.LoadThumbnail(picture);

    public override string? TitleOf(string picture)
    {
        DiscoveryLocalization.LoadKept();
        // An empty title becomes null, so callers have one case to test for.
        return RecordOf(picture) is { } record && DiscoveryLocalization.TitleOf(record.ImageName) is not "" and var title ? title : null;
    }

    public override PuzzleInfo Describe(PuzzleStart puzzle) => RecordOf(puzzle.PictureName) is { } record
        ? base.Describe(puzzle) with { id = record.Item.PictureName, categoryName = record.CategoryName }
        : base.Describe(puzzle);

    public override void OnChosen(SaveName choice, bool isNewGame)
    {
        // Cleared for a resumed game too, so a later dismissal of the setup plays no badge
        // animation.
        Catalogue.DoShowBadgeInMyPuzzle = false;
        if (isNewGame && RecordOf(choice.Picture) is { } record)
        {
            if (DiscoveryScreenManager.Location is { } location)
            {
                FirebaseController.analytics.LogEventWithSingleParameter("game_start", "location", location);
            }

            /// <summary>
            /// Standing is read before any progress is saved, so the category is logged only for a
            /// picture still untouched.
            /// </summary>
            if (record.Standing == PuzzleStanding.Untouched)
            {
                FirebaseController.analytics.LogEventWithSingleParameter("game_start", "category", record.CategoryName);
            }
        }
    }

    public override void OnSetupDismissed(string picture)
    {
        if (Catalogue.DoShowBadgeInMyPuzzle)
        {
            // Cleared before the animation, so a second dismissal does not play it again.
            Catalogue.DoShowBadgeInMyPuzzle = false;
            EpisodeScreen.Instance?.ShowBadgeAnimationInMyPuzzle();
        }
    }

    // Leaving a board without a game to keep ends a play, as finishing does.
    public override void OnOpened(GamePlay game) => game.OnLeaving += () =>
    {
        if (!game.gameComplete && !game.IsBegun && RecordOf(game.Puzzle.PictureName) is { } record)
        {
            /// <summary>
            /// The play count and the restated progress belong to one saved step.
            /// </summary>
            using var step = SafeFile.Together();
            Catalogue.Collection.UpdateDownloadImagePlayedCount(record.Photoid);
            Restate(record, game.SaveName);
        }
    };

    public override void OnSaved(StartedGame game)
    {
        if (RecordOf(game.Name.Picture) is { } record)
        {
            Catalogue.Collection.BringBackFromBanner(record);
            /// <summary>
            /// Only the percentage is passed; pieces and mode stay 0, unlike in Book, which passes
            /// those two and no percentage.
            /// </summary>
            Catalogue.SetPuzzlePlayedCompleteData(record.Photoid, Percentage: game.Percent);
        }
    }

    public override void OnSaveDeleted(SaveName save)
    {
        // A picture without progress is left as it is.
        if (RecordOf(save.Picture) is { Standing.Progress: > 0 } record)
        {
            Restate(record, save);
        }
    }

    public override IEnumerable<AchievementId> AwardsFor(PuzzleStart puzzle) =>
        RecordOf(puzzle.PictureName)?.CategoryType.Contains("Country", StringComparison.Ordinal) == true
            ? [.. base.AwardsFor(puzzle), AchievementId.CountryPuzzlesSolved]
            : base.AwardsFor(puzzle);

    public override void Book(FinishedPuzzle finished)
    {
        if (RecordOf(finished.Puzzle.PictureName) is not { } record)
        {
            return;
        }

        Catalogue.Collection.UpdateDownloadImagePlayedCount(record.Photoid);
        Catalogue.SetPuzzlePlayedCompleteData(record.Photoid, finished.Pieces, finished.Puzzle.SaveName.Mode);
        DataBaseManager.Instance.ImagePlayedCountUpdate(record.Photoid, finished.Pieces);
        BannerChoice.LastPlayedImageInBanner(record);
        // Relies on the record looked up before the count was raised above: 0 means that no play
        // had been counted until now.
        if (record.PlayedCount == 0 && (record.PremiumFlag > PriceTag.Free || FirebaseController.remoteConfig.AllVideoBtnOnOff == 0))
        {
            FirebaseController.analytics.LogDiscoveryPlayedImageEvent();
        }
    }

    public override void Leave(PuzzleStart puzzle, bool wasFinished) => EpisodeScreen.Instance?.ReturnToCatalogue();

    /// <summary>With one game gone, the picture shows the progress of another, or none.</summary>
    private static void Restate(DiscoveryImageDownload record, SaveName gone)
    {
        // The game that is going may still be listed, so it is excluded by name. The first match
        // wins, not the furthest: with saves at 70 and 40 percent, losing the first shows 40, and
        // losing both shows 0.
        var other = SaveGameFileFinder.Instance.StartedGames.FirstOrDefault(game => game.Name.Picture == gone.Picture && game.Name != gone);
        Catalogue.SetPuzzlePlayedCompleteData(record.Photoid, Percentage: other?.Percent ?? 0);
    }
}
