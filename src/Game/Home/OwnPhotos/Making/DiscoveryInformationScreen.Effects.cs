namespace Pexlor;

// The effects. One that is applied goes into the stored photo's pixels.
public sealed partial class DiscoveryInformationScreen
{
    private const int LeastMemory = 500;
    private const float PreviewWidthShare = 0.7f;

    [Child(Card + "Title/Ribbon/Label")] private Text txtFilterTitle = null!;
    [Child(Card + "Preview/Picture")] private RawImage Photo = null!;
    [Child(Card + "Preview/btn_filter")] private Node FilterButton = null!;
    [Child(Card + "Preview/Help")] private Node Help = null!;
    [Child(Card + "FilterContainer")] private EffectPanel FilterContainer = null!;
    [Child(Card + "btn_close/Icon")] private Image closeIcon = null!;

    private FilterDetails appliedEffect = FilterDetails.None;
    private Texture? plainPreview;

    public bool isFilterScreenavailable => FilterContainer.Tried is not null;

    /// <summary>Applies the effect that is being tried, once it has been paid for.</summary>
    public void ShareOnPurchaseCompleted() => OnApplyFilterClicked();

    protected override void Destroyed()
    {
        plainPreview?.Dispose();
        Photo.Texture?.Dispose();
        Housekeeping.Request();
    }

    private void MakePreview()
    {
        var width = (int)(Screen.Height * PreviewWidthShare);
        plainPreview = selectedTexture?.Scaled(width, width * selectedTexture.Height / selectedTexture.Width);
        ShowEffect();
    }

    private void EnableFilterButton()
    {
        FilterButton.ActiveSelf = Platform.Current.MemoryMegabytes is < 0 or >= LeastMemory;
        Help.ActiveSelf = FilterButton.ActiveSelf && !Prefs.HasKey(PieceSelectPopupFilter.FilterHelpKey);
        if (Help.ActiveSelf)
        {
            Prefs.SetInt(PieceSelectPopupFilter.FilterHelpKey, 1);
        }
    }

    private void OnFilterButtonClicked()
    {
        if (!isSaving)
        {
            FilterContainer.Open(appliedEffect, plainPreview);
            ShowPanel();
        }
    }

    private void OnApplyFilterClicked()
    {
        BackFromApplyFilterScreen(apply: true);
        Effects.Spawn("sparkle", Photo.Node, scale: 3);
    }

    private void BackFromApplyFilterScreen(bool apply)
    {
        if (apply)
        {
            Prefs.SetInt(StartEvents.FilterKey, 1);
            appliedEffect = FilterContainer.Tried ?? appliedEffect;
            DeletePreviousFilterImage();
        }

        FilterContainer.Close();
        ShowEffect();
        ShowPanel();
        ShowButtons();
        imageNameInputField.Focus();
    }

    private void DeletePreviousFilterImage()
    {
        if (saved is not null)
        {
            PhotoStore.Delete([saved]);
            saved = null;
        }
    }

    private void ShowPanel()
    {
        options.ActiveSelf = FilterButton.ActiveSelf = !isFilterScreenavailable;
        Help.ActiveSelf = false;
        closeIcon.Icon = isFilterScreenavailable ? "arrow-left-bold" : "close-thick";
        txtFilterTitle.Id = isFilterScreenavailable ? "txtApplyFilterHeader" : "txt_information";
    }

    private void ShowEffect()
    {
        Photo.Texture?.Dispose();
        Photo.Texture = plainPreview is null ? null : ImageEffects.Apply(plainPreview, FilterContainer.Tried ?? appliedEffect);
    }
}
