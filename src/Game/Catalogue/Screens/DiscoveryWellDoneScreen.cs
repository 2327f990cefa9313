namespace Pexlor;

/// <summary>The pictures that the result suggests playing next. Without any, or without a connection, it is hidden.</summary>
public sealed class DiscoveryWellDoneScreen : Component
{
    private static readonly string[] TagList = ["txt_whatNext", "txt_oneMore"];

    [Child("Heading")] private Text title = null!;
    [Child("Strip")] private ArrowStrip PhotoContent = null!;

    public void Suggest(string solvedPicture)
    {
        Node.ActiveSelf = UserProfile.Instance.isInternetAvailable();
        if (Node.ActiveSelf)
        {
            title.Id = Rng.Pick(TagList);
            var categoryId = CataloguePicture.Parse(solvedPicture)?.CategoryId ?? FreePictures.Find(solvedPicture)?.CategoryId ?? "";
            DataBaseManager.Instance.DownloadLocalizationFile();
            DiscoveryScreenManager.Instance.FillWellDoneScreenData(categoryId, SetDataOfDiscoveryContent);
        }
    }

    private static void OnPhotoContentButtonPressed(DiscoveryALLDataImageList picture)
    {
        FirebaseController.analytics.LogEventWithSingleParameter("game_completed_clasic", "selection", "puzzle");
        DiscoveryScreenManager.Instance.OnPhotoContentButton(picture);
    }

    private void SetDataOfDiscoveryContent(IReadOnlyList<DiscoveryALLDataImageList> suggestions)
    {
        if (IsDestroyed)
        {
            return;
        }

        foreach (var (tile, picture) in PhotoContent.Hold<ImageDetails>("Catalogue/Suggestion", suggestions.Count).Zip(suggestions))
        {
            tile.OnPick = OnPhotoContentButtonPressed;
            tile.Show(picture);
        }

        Node.ActiveSelf = suggestions.Count > 0;
    }
}
