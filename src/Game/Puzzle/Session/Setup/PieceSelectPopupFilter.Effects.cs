namespace Pexlor;

// The panel of image effects. What it tries out shows in the preview at once, and counts only when applied.
public sealed partial class PieceSelectPopupFilter
{
    private const string FilterHelpKey = "FilterHelpStatus";
    private const float SliderMost = 100;
    private const int SwatchWidth = 300;

    [Child(Card + "FilterContainer")] private Node FilterContainer = null!;
    [Child(Card + "FilterContainer/Effects")] private ToggleGroup effects = null!;
    [Child(Card + "FilterContainer/Brightness/Slider")] private Slider Brightness = null!;
    [Child(Card + "FilterContainer/Contrast/Slider")] private Slider Contrast = null!;
    [Child(Card + "Preview/btn_filter")] private Node FilterButton = null!;
    [Child(Card + "btn_close/Icon")] private Image closeIcon = null!;

    private FilterDetails? appliedEffect;
    private FilterDetails? triedEffect;
    private FilterDetails? shownEffect;

    public bool isFilterScreenavailable => triedEffect is not null;

    /// <summary>What the pieces will show: the effect applied here, or else the one that the saved game has.</summary>
    public FilterDetails ChosenEffect => appliedEffect ?? SavedGame?.Effect ?? FilterDetails.None;

    private IEnumerable<RawImage> Swatches => effects.Node.AllBelow<RawImage>();

    /// <summary>Applies the effect that is being tried, once it has been paid for.</summary>
    public void ShareOnPurchaseCompleted() => OnApplyFilterClicked();

    private static float ToSlider(float value) => (value - FilterDetails.Least) / (FilterDetails.Most - FilterDetails.Least) * SliderMost;

    private static float FromSlider(Slider slider) => MathF.Round(float.Lerp(FilterDetails.Least, FilterDetails.Most, slider.Value / SliderMost), 2);

    private void OnFilterButtonClicked()
    {
        triedEffect = ChosenEffect;
        effects.Show(ImageEffects.Names.ToList().IndexOf(triedEffect.filter_name));
        Brightness.Show(ToSlider(triedEffect.filter_BrightnessValue));
        Contrast.Show(ToSlider(triedEffect.filter_ContrastValue));
        ShowSwatches();
        ShowPanel();
    }

    private void OnEffectChanged()
    {
        triedEffect = new FilterDetails(ImageEffects.Names[effects.Index], FromSlider(Brightness), FromSlider(Contrast));
        ShowEffect();
    }

    private void OnApplyFilterClicked()
    {
        Prefs.SetInt(FilterHelpKey, 1);
        BackFromApplyFilterScreen(apply: true);
        Effects.Spawn("sparkle", selectedImg.Node, scale: 3);
    }

    private void BackFromApplyFilterScreen(bool apply)
    {
        if (apply)
        {
            appliedEffect = triedEffect;
        }

        triedEffect = null;
        ShowEffect();
        ShowPanel();
    }

    private void ShowPanel()
    {
        FilterContainer.ActiveSelf = isFilterScreenavailable;
        options.ActiveSelf = FilterButton.ActiveSelf = cutLines.Node.ActiveSelf = !isFilterScreenavailable;
        HelpSplit.ActiveSelf = false;
        closeIcon.Icon = isFilterScreenavailable ? "arrow-left-bold" : "close-thick";
        ShowTitle();
        ShowProgress();
    }

    private void ShowEffect()
    {
        var effect = triedEffect ?? ChosenEffect;
        if (plainPreview is null || effect == shownEffect)
        {
            return;
        }

        shownEffect = effect;
        selectedImg.Texture?.Dispose();
        selectedImg.Texture = ImageEffects.Apply(plainPreview, effect);
    }

    private void ShowSwatches()
    {
        using var small = plainPreview?.Scaled(SwatchWidth, SwatchWidth * plainPreview.Height / plainPreview.Width);
        foreach (var (swatch, name) in Swatches.Zip(ImageEffects.Names))
        {
            if (small is not null && swatch.Texture is not { IsDisposed: false })
            {
                swatch.Texture = ImageEffects.Apply(small, new FilterDetails(name));
            }
        }
    }
}
