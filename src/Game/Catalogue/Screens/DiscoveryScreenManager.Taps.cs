namespace Pexlor;

// Where a tap on a tile leads, and what follows a download that the player is waiting for.
public sealed partial class DiscoveryScreenManager
{
    /// <summary>The screens over which a picture that has arrived opens its setup.</summary>
    private static readonly string[] DisScreenList =
    [
        ScreenName, nameof(NewArrivalScreen), nameof(SubCatagaryPreminum), welldoneScreen.ScreenName, nameof(DownloadScreen), DownloadMorePuzzleScreen.ScreenName,
        nameof(OwnCategoryScreen),
    ];

    /// <summary>The tab from which a picture is being started, as the activity log names it; none from elsewhere.</summary>
    public static string? Location =>
        Stack.Find(ScreenName) is not null ? "discovery"
        : Stack.Find(DiscoveryTopTabSelection.All) is not null ? "catagories"
        : (Stack.Find(DiscoveryDownloadScreen.ScreenName) ?? Stack.Find(DownloadMorePuzzleScreen.ScreenName)) is not null ? "my_puzzle" : null;

    private static StackManager Stack => StackManager.Instance;

    /// <summary>The foremost screen with pictures to take; a popup over it has asked on its behalf.</summary>
    internal static Node? PictureScreen => Stack.GameWindowStack.FirstOrDefault(screen => DisScreenList.Contains(screen.Name));

    /// <summary>The setup popup is open on a picture that has only just arrived.</summary>
    public bool DoShowBadgeInMyPuzzle { get; set; }

    /// <summary>Whether this run has yet to be counted for the hint at the bin.</summary>
    public bool shouldCountDeletePhotoSession { get; set; } = true;

    public void OnPhotoContentButton(DiscoveryALLDataImageList item)
    {
        if (!item.IsPack && Store.Find(item.PhotoId) is { } known)
        {
            // The catalogue may have moved it to another category since; its file and its games have not moved.
            item = item with { CategoryId = known.CategoryId };
        }

        var state = StateOf(item);
        if (state == PictureState.Downloading)
        {
            return;
        }

        if (state == PictureState.Owned && item.IsPack)
        {
            OpenOwnPack(item);
        }
        else if (state == PictureState.Owned && PuzzlePictures.Exists(item.PictureName))
        {
            OpenSetup(item, isNew: false);
        }
        else if (!ConnectionLost.OpenIfOffline())
        {
            Unlock(item, state);
        }
    }

    /// <summary>Offers a whole pack: at its price or, when it is the player's already, to be fetched again.</summary>
    public void CallSubcatagaryScreen(DiscoveryALLDataImageList pack) => PictureListScreen.Open<DiscoverySubCatagary>(pack);

    private static void OpenOwnPack(DiscoveryALLDataImageList pack)
    {
        if (UserProfile.Instance.isInternetAvailable())
        {
            PictureListScreen.Open<SubCatagaryPreminum>(pack);
        }
        else
        {
            PictureListScreen.Open<DownloadScreen>(pack);
        }
    }

    private void Unlock(DiscoveryALLDataImageList item, PictureState state)
    {
        if (item.IsPack && state == PictureState.ToFetchAgain)
        {
            CallSubcatagaryScreen(item);
        }
        else if (item.IsPack)
        {
            PictureListScreen.Open<SubCatagaryPreminum>(item with { PremiumFlag = PriceTag.Pack });
        }
        else if (FreePictureQuota.Left == 1 && Downloads.IsFreeToday(item))
        {
            // Nobody spends the day's last free picture by a click just to look.
            DownloadConfirmationPopup.Open(item);
        }
        else if (!StartDownLoad(item))
        {
            DisFreeImagePopup.Open(item);
        }
    }

    private void OpenSetup(DiscoveryALLDataImageList picture, bool isNew)
    {
        DoShowBadgeInMyPuzzle = isNew;
        PieceSelectPopupFilter.Open(CataloguePicture.NameOf(picture.CategoryId, picture.PhotoId));
    }

    // Whoever has gone on to another screen than they asked on is left in peace.
    private void OpenSelectDifficultyAfterDownload(DownloadEnd end)
    {
        var item = end.Item;
        if ((end.HasFailed || end.HasGaps) && Stack.PeekScreenName() != ConnectionLost.ScreenName)
        {
            Toast.Show(item.IsPack && Collection.IsPaidPack(item.SubCategoryId) ? "txt_packIncomplete" : "txt_downloadFailed");
        }
        else if (end is { HasFailed: false, AskedOn: { } screen } && !item.IsPack && Stack.TakesInput(screen) && !PuzzleLauncher.Instance.IsLoading)
        {
            OpenSetup(item, isNew: true);
        }
    }
}
