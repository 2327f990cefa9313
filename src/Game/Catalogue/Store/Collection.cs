namespace Pexlor;

/// <summary>A player's catalogue pictures: taking them in, their progress, and removing them. Another player has another collection.</summary>
public sealed class Collection
{
    public DownloadStore Store { get; } = DownloadStore.Load();

    /// <summary>What was taken for pictures that have not arrived yet.</summary>
    public ReceiptBook Receipts { get; } = new();

    private static DiscoveryScreenManager Catalogue => DiscoveryScreenManager.Instance;

    /// <summary>Whether a pack has been bought, of which pictures may still be missing.</summary>
    public bool IsPaidPack(string packId) => ClaimOn(packId) is not null;

    /// <summary>What is left of the receipt of a bought pack, until its last picture has arrived.</summary>
    public Receipt? ClaimOn(string packId) => Receipts.Find(DiscoveryData.PackPrefix + packId) is { Took: Payment.Nothing } claim ? claim : null;

    /// <summary>Whether a pack is the player's as a whole: bought, or complete. It is then shown and removed as one.</summary>
    public bool CheckIFSubCategoryAlreadyDownload(string packId) => IsPaidPack(packId) || Packs.IsComplete(Store, packId, Catalogue.FindSubCategoryPuzzleCount(packId));

    /// <summary>Records a picture whose file stands. One that had been removed, or was restored from the cloud, is shown again.</summary>
    public void InsertDownloadImageData(DiscoveryImageDownload record)
    {
        if (Store.Insert(record with { UniqueId = DataBaseManager.Instance.UniqueId }))
        {
            DataBaseManager.Instance.InsertImagePurchaseData(record);
            DataBaseManager.Instance.GetDiscoveryAllCategoryOnAllCategoryTab(then: () => CompletedCategories.CategoryImageDownloadCompleteStatus(Store, record.CategoryId));
        }
        else
        {
            Store.Change(record.Photoid, known => known with { IsImageDisplayInDownload = true });
        }

        if (ClaimOn(record.CategoryId) is { } claim && claim.Gone.Contains(record.Photoid))
        {
            Receipts.Put(claim with { Gone = [.. claim.Gone.Except([record.Photoid])] });
        }

        CountPricedPictures();
    }

    /// <summary>Takes in what was paid for on another device. What came free here counts as paid from then on, or its pack would be sold a second time.</summary>
    public void Restore(IReadOnlyCollection<DiscoveryImageDownload> paid)
    {
        using var step = SafeFile.Together();
        foreach (var picture in paid.Where(picture => !Store.Insert(picture)))
        {
            Store.Change(picture.Photoid, known => known.IsFromSubscription ? known with { Took = Payment.Nothing } : known);
        }

        foreach (var pack in paid.Where(picture => picture.IsSubCategory).Select(picture => picture.CategoryId).Distinct())
        {
            if (Catalogue.FindSubCategoryPuzzleCount(pack) is > 0 and var size)
            {
                Packs.SaveDOwnlaodSubCatData(Store, pack, size);
            }
        }

        CountPricedPictures();
    }

    /// <summary>Records a progress or, with a piece count, a completion.</summary>
    public void SetPuzzlePlayedCompleteData(string PhotoId, int PuzzlePieces = 0, int WithRotateOrSimple = 0, int Percentage = 0)
    {
        Store.Change(PhotoId, picture => picture with
        {
            Standing = PuzzlePieces > 0 ? picture.Standing.WithCompletion(PuzzlePieces, WithRotateOrSimple) : picture.Standing.WithProgress(Percentage),
        });
    }

    public void UpdateDownloadImagePlayedCount(string PhotoId) => Store.Change(PhotoId, picture => picture with { PlayedCount = picture.PlayedCount + 1 });

    /// <summary>Takes pictures out of the collection, and whole packs, with their files and their games. They can be fetched again, free.</summary>
    public void DeleteImageFromDownloaded(IEnumerable<DiscoveryALLDataImageList> items)
    {
        using var step = SafeFile.Together();
        foreach (var item in items)
        {
            if (item.IsPack)
            {
                Store.Group(item.SubCategoryId)?.Shown.ToList().ForEach(Hide);
            }
            else if (Store.Find(item.PhotoId) is { } picture)
            {
                // A pack that is there whole stays the player's as a whole.
                if (!CheckIFSubCategoryAlreadyDownload(picture.CategoryId))
                {
                    StoredIds.VipPacks.Add(picture.CategoryId);
                }

                SafeFile.Delete(CataloguePicture.ThumbnailFile(picture.CategoryId, picture.Photoid)!);
                Hide(picture);
            }
        }
    }

    /// <summary>
    /// Shows a removed picture in the collection again once a game of it is saved. Only the banner still had it, and the next
    /// solved picture would have taken it away and left the game without one.
    /// </summary>
    public void BringBackFromBanner(DiscoveryImageDownload picture)
    {
        if (!picture.IsImageDisplayInDownload && CataloguePicture.IsInBanner(picture.CategoryId, picture.Photoid))
        {
            using var step = SafeFile.Together();
            SafeFile.Move(CataloguePicture.BannerFile(picture.CategoryId, picture.Photoid)!, CataloguePicture.FullFile(picture.CategoryId, picture.Photoid)!);
            Store.Change(picture.Photoid, known => known with { IsImageDisplayInDownload = true });
        }
    }

    /// <summary>After another has played here, who may have removed the same pictures.</summary>
    public void HideWithoutFile()
    {
        using var step = SafeFile.Together();
        foreach (var picture in Store.All.Where(picture => picture.IsImageDisplayInDownload && !CataloguePicture.CheckIsImageExistinPersistant(picture.CategoryId, picture.Photoid)).ToList())
        {
            Store.Change(picture.Photoid, known => known with { IsImageDisplayInDownload = false });
        }
    }

    /// <summary>Brings the awards for pictures with a price up to those that the player has, however they came.</summary>
    public void CountPricedPictures()
    {
        var owned = Store.All.CountBy(picture => picture.Tag).ToDictionary();
        UserProfile.Instance.CountOwned(AchievementId.PicturesBoughtWithCoins, owned.GetValueOrDefault(PriceTag.Coins));
        UserProfile.Instance.CountOwned(AchievementId.PicturesBoughtWithTickets, owned.GetValueOrDefault(PriceTag.Tickets));
        UserProfile.Instance.CountOwned(AchievementId.PicturesUnlockedByVideo, owned.GetValueOrDefault(PriceTag.Video));
    }

    // Also those of a view that is not on offer now: they would come back with it, and without their picture.
    private static void DeleteImgProgressXml(DiscoveryImageDownload picture)
    {
        var name = CataloguePicture.NameOf(picture.CategoryId, picture.Photoid);
        SaveGameFileFinder.Instance.DeleteAll(save => save.Picture == name);
    }

    private void Hide(DiscoveryImageDownload picture)
    {
        DeleteImgProgressXml(picture);
        var file = CataloguePicture.FullFile(picture.CategoryId, picture.Photoid)!;
        if (BannerChoice.IsLastPlayed(picture) && CataloguePicture.BannerFile(picture.CategoryId, picture.Photoid) is { } kept && SafeFile.ReadBytes(file) is { } bytes)
        {
            SafeFile.Write(kept, bytes, keepBackup: false);
        }

        SafeFile.Delete(file);
        Store.Change(picture.Photoid, known => known with { IsImageDisplayInDownload = false });
    }
}
