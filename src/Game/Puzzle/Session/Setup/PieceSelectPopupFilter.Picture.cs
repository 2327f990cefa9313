namespace Pexlor;

// The picture: its thumbnail at once, the real one as soon as it is decoded, and the cut on top.
public sealed partial class PieceSelectPopupFilter
{
    /// <summary>A little more than the preview shows of the window's height: every step of a slider recolours all these pixels.</summary>
    private const float PreviewWidthShare = 0.7f;

    [Child(Card + "Preview/Picture")] private RawImage selectedImg = null!;
    [Child(Card + "Preview/Picture/Cut")] private CutLines cutLines = null!;

    private string spriteName = "";

    /// <summary>The picture at its full size, loading while the player chooses.</summary>
    private Task<Texture?> selectedTexture = null!;

    /// <summary>The picture without any effect, at the size of the preview.</summary>
    private Texture? plainPreview;

    private Task<Texture?> previewJob = null!;

    /// <summary>The full picture was loaded here, and has not been handed on to a board.</summary>
    private bool ownsPicture;

    private void LoadPicture()
    {
        if (spriteName.Length > 0)
        {
            var kind = Kind;
            plainPreview = kind.LoadThumbnail(spriteName);
            selectedTexture = Task.Run(() => kind.LoadPicture(spriteName, maxSide: 0));
            ownsPicture = true;
        }
        else
        {
            // Opened by name: the opener has chosen a picture that is not one of ours.
            var data = DataManagerScript.Instance;
            spriteName = data.selectedSprite?.Name ?? "";
            selectedTexture = Task.FromResult(data.selectedSprite);
        }

        previewJob = MakePreview(selectedTexture, (int)(Screen.Height * PreviewWidthShare));
        MainQueue.When(previewJob, OnPreviewMade);
    }

    private static Task<Texture?> MakePreview(Task<Texture?> loading, int width) =>
        Task.Run(async () => await loading is { } picture ? picture.Scaled(width, width * picture.Height / picture.Width) : null);

    private void OnPreviewMade(Texture? preview)
    {
        if (IsDestroyed || preview is null)
        {
            preview?.Dispose();
            return;
        }

        ReleasePreviews();
        plainPreview = preview;
        ShowEffect();
        FilterContainer.ShowSwatches(preview);
    }

    private void ShowCut()
    {
        var (pieces, wanted) = (Choice.Pieces, new LayoutOptions(Variant, Choice.InParts));
        MainQueue.Run(() => ReadXml.Read(pieces, wanted), layout =>
        {
            if (!IsDestroyed && pieces == Choice.Pieces && wanted == new LayoutOptions(Variant, Choice.InParts))
            {
                cutLines.Layout = layout;
            }
        });
    }

    private void ReleasePicture()
    {
        ReleasePreviews();
        if (ownsPicture)
        {
            previewJob.ContinueWith(_ => selectedTexture.Result?.Dispose(), TaskScheduler.Default);
        }
    }

    private void ReleasePreviews()
    {
        plainPreview?.Dispose();
        selectedImg.Texture?.Dispose();
        shownEffect = null;
    }
}
