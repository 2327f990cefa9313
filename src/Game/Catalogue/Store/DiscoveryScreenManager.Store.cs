namespace Pexlor;

// The player's catalogue pictures: taking them in, their progress, and removing them.
public sealed partial class DiscoveryScreenManager
{
    private static readonly string[] CompletionKinds = ["All", "Video", "Coin", "Ticket"];

    private DownloadStore? store;

    public DownloadStore Store => store ??= DownloadStore.Load();

    public IReadOnlyList<DiscoveryDownloadImageList> discoveryDownloadImageList => Store.Groups;

    /// <summary>The size that its category gives a pack; 0 while that is unknown.</summary>
    public int FindSubCategoryPuzzleCount(string packId) =>
        discoveryAllCategoryList.Select(category => category.FindSubCategoryPuzzleCount(packId)).FirstOrDefault(size => size > 0);

    /// <summary>Whether a pack is the player's as a whole: bought, or complete. It is then shown and removed as one.</summary>
    public bool CheckIFSubCategoryAlreadyDownload(string packId, int size = 0) =>
        IsPaidPack(packId) || Packs.IsComplete(Store, packId, size > 0 ? size : FindSubCategoryPuzzleCount(packId));

    /// <summary>Records a picture whose file stands. One that had been removed, or was restored from the cloud, is shown again.</summary>
    public void InsertDownloadImageData(DiscoveryImageDownload record)
    {
        if (Store.Insert(record with { UniqueId = DataBaseManager.Instance.UniqueId }))
        {
            DataBaseManager.Instance.InsertImagePurchaseData(record);
            DataBaseManager.Instance.GetDiscoveryAllCategoryOnAllCategoryTab(then: () => CategoryImageDownloadCompleteStatus(record.CategoryId));
        }
        else
        {
            Store.Change(record.Photoid, known => known with { IsImageDisplayInDownload = true });
        }

        CountPricedPictures();
    }

    /// <summary>Takes in what was paid for on another device. What came free here counts as paid from then on, or its pack would be sold a second time.</summary>
    public void Restore(IReadOnlyCollection<DiscoveryImageDownload> paid)
    {
        using var step = SafeFile.Together();
        foreach (var picture in paid.Where(picture => !Store.Insert(picture)))
        {
            Store.Change(picture.Photoid, known => known with { IsFromSubscription = false });
        }

        foreach (var pack in paid.Where(picture => picture.IsSubCategory).Select(picture => picture.CategoryId).Distinct())
        {
            if (FindSubCategoryPuzzleCount(pack) is > 0 and var size)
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
    public void DeleteImageFromDownloaded(params IEnumerable<DiscoveryALLDataImageList> items)
    {
        using (SafeFile.Together())
        {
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

        RefreshDiscoveryData();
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

    /// <summary>Drops what the catalogue keeps for the present player alone, before another takes over. Their collection waits for them.</summary>
    public void RemoveDscoveryData()
    {
        using var step = SafeFile.Together();
        foreach (var picture in ChestPictures.All.Select(entry => entry.Picture))
        {
            SafeFile.Delete(CataloguePicture.FullFile(picture.CategoryId, picture.Photoid)!);
        }

        BannerChoice.LastPlayedImageInBanner(null);
    }

    /// <summary>Goes on with the collection that the files hold, after another player has taken over.</summary>
    public void TakeUpCollection()
    {
        (store, receipts, chestPictures) = (null, null, null);

        // Whoever played meanwhile may have removed the same pictures.
        using (SafeFile.Together())
        {
            foreach (var picture in Store.All.Where(picture => picture.IsImageDisplayInDownload && !CataloguePicture.CheckIsImageExistinPersistant(picture.CategoryId, picture.Photoid)).ToList())
            {
                Store.Change(picture.Photoid, known => known with { IsImageDisplayInDownload = false });
            }
        }

        packDownloads.Values.ToList().ForEach(download => download.Cancel());
        packDownloads.Clear();
        chestDownloads.Values.ToList().ForEach(fetch => fetch.Cancel());
        chestDownloads.Clear();
        ForgetRows();
        RefreshDiscoveryData();
    }

    /// <summary>Brings the awards for pictures with a price up to those that the player has, however they came.</summary>
    private void CountPricedPictures()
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

    /// <summary>Tells the cloud, once for each kind of picture, that the player has them all.</summary>
    private static void SetCategoryCompleteCount(string id, int flag, bool isPack = false)
    {
        if (!new StoredIds($"FirebaseMessaging_Topics_{CompletionKinds[flag]}Catagory").Add(id))
        {
            return;
        }

        if (isPack)
        {
            DataBaseManager.Instance.ImageDownloadCountUpdate(DiscoveryData.PackPrefix + id);
        }
        else
        {
            DataBaseManager.Instance.AllImageDownloadCountUpdate(id, flag);
        }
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

    private void CategoryImageDownloadCompleteStatus(string categoryId)
    {
        if (Store.Group(categoryId) is not { } group)
        {
            return;
        }

        if (group.IsSubCategory && FindSubCategoryPuzzleCount(categoryId) is > 0 and var size && group.Count >= size)
        {
            SetCategoryCompleteCount(categoryId, 0, isPack: true);
        }
        else if (discoveryAllCategoryList.FirstOrDefault(category => category.CategoryId == categoryId) is { } category)
        {
            bool[] reached =
            [
                category.PhotoCount > 0 && group.Count >= category.PhotoCount,
                HasAll(PriceTag.Video, category.VideoCount), HasAll(PriceTag.Coins, category.CoinCount), HasAll(PriceTag.Tickets, category.TicketCount),
            ];
            foreach (var (flag, _) in reached.Index().Where(kind => kind.Item))
            {
                SetCategoryCompleteCount(categoryId, flag);
            }
        }

        bool HasAll(int tag, int count) => count > 0 && group.Pictures.Count(picture => picture.PremiumFlag == tag) == count;
    }
}
