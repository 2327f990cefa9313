namespace Pexlor;

/// <summary>One try to bring a chest the pictures that it promises: chooses new ones category by category, then fetches them all.</summary>
/// <param name="treasures">Knows what is new to the player, and what other chests have chosen.</param>
/// <param name="chestId">The chest.</param>
/// <param name="arrived">Told after each picture but the last: how many are there, and of how many.</param>
/// <param name="ended">Told how many are there, and whether another try may bring more. Fewer than promised are all that there are.</param>
internal sealed class TreasureFetch(TreasureDownloads treasures, string chestId, Action<int, int> arrived, Action<int, bool> ended)
{
    private const int PageSize = 100;

    private readonly HashSet<string> asked = [];
    private bool hasGaps;
    private bool isCancelled;

    /// <summary>Those that an earlier try has brought come first.</summary>
    public List<DiscoveryALLDataImageList> Chosen { get; } = [.. treasures.ChestPictures.Of(chestId).Select(picture => picture.Item).Where(treasures.IsNew)];

    private static int Wanted => DiscoveryScreenManager.TreasureChestImageCount;

    private bool IsFull => Chosen.Count >= Wanted;

    public void Start() => DataBaseManager.Instance.GetDiscoveryAllCategoryOnAllCategoryTab(then: () => MainQueue.Post(GetTreasureChestImages));

    /// <summary>An answer that is still on its way comes too late.</summary>
    public void Cancel() => isCancelled = true;

    private void GetTreasureChestImages()
    {
        if (isCancelled)
        {
            return;
        }

        if (IsFull)
        {
            DownloadTreasureChestImage();
        }
        else if (NextCategory() is { } category)
        {
            ChooseFrom(category);
        }
        else if (treasures.ForgetUnfetched() || hasGaps || DiscoveryScreenManager.Instance.discoveryAllCategoryList.Count == 0)
        {
            ended(0, true);
        }
        else
        {
            DownloadTreasureChestImage();
        }
    }

    // Those that had nothing left for an earlier chest come last, for the catalogue grows.
    private DiscoveryCategory? NextCategory() =>
        treasures.Sources.HighestDownloadedCategoryName(Wanted, id => asked.Contains(id) || StoredIds.ExhaustedCategories.Contains(id))
        ?? treasures.Sources.HighestDownloadedCategoryName(Wanted, asked.Contains);

    private void ChooseFrom(DiscoveryCategory category)
    {
        asked.Add(category.CategoryId);
        var cover = DiscoveryALLDataImageList.CoverOf(category);
        DataBaseManager.Instance.QueryPictures(category.CategoryId, PageSize, TakePage, isWhole =>
        {
            hasGaps |= !isWhole;
            if (isWhole && !IsFull && !isCancelled)
            {
                StoredIds.ExhaustedCategories.Add(category.CategoryId);
            }

            GetTreasureChestImages();
        });

        bool TakePage(IEnumerable<DiscoveryData> page)
        {
            Chosen.AddRange(treasures.FreeForChests(page.Select(cover.Holding)).Take(Wanted - Chosen.Count));
            return !IsFull;
        }
    }

    private void DownloadTreasureChestImage()
    {
        var (answers, count, pictures) = (0, 0, Chosen.ToArray());
        if (pictures.Length == 0)
        {
            ended(0, false);
        }

        foreach (var picture in pictures)
        {
            if (CataloguePicture.CheckIsImageExistinPersistant(picture.CategoryId, picture.PhotoId))
            {
                OnAnswer(picture, failure: null);
            }
            else
            {
                DataBaseManager.Instance.DownLoadBucketBigImage(picture, failure => OnAnswer(picture, failure));
            }
        }

        void OnAnswer(DiscoveryALLDataImageList picture, Failure? failure)
        {
            if (isCancelled)
            {
                return;
            }

            count += failure is null ? 1 : 0;
            treasures.NoteForChest(chestId, picture, failure);
            if (++answers < pictures.Length)
            {
                if (failure is null)
                {
                    arrived(count, pictures.Length);
                }
            }
            else if (Chosen.RemoveAll(chosen => !treasures.IsNew(chosen) || treasures.IsGone(chosen)) > 0)
            {
                // The player has taken one of them meanwhile, or the back end no longer has its file.
                asked.Clear();
                GetTreasureChestImages();
            }
            else
            {
                ended(count, count < answers);
            }
        }
    }
}
