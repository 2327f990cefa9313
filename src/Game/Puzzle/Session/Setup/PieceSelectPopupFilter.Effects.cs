namespace Pexlor;

// The panel of image effects. What it tries out shows in the preview at once, and counts only when applied.
public sealed partial class PieceSelectPopupFilter
{
    /// <summary>Set once the player has found the effects, here or on a photo of their own.</summary>
    public const string FilterHelpKey = "FilterHelpStatus";

    [Child(Card + "FilterContainer")] private EffectPanel FilterContainer = null!;
    [Child(Card + "Preview/btn_filter")] private Node FilterButton = null!;
    [Child(Card + "btn_close/Icon")] private Image closeIcon = null!;

    private FilterDetails? appliedEffect;
    private FilterDetails? shownEffect;

    public bool isFilterScreenavailable => FilterContainer.Tried is not null;

    /// <summary>What the pieces will show: the effect applied here, or else the one that the saved game has.</summary>
    public FilterDetails ChosenEffect => appliedEffect ?? SavedGame?.Effect ?? FilterDetails.None;

    /// <summary>Applies the effect that is being tried, once it has been paid for.</summary>
    public void ShareOnPurchaseCompleted() => OnApplyFilterClicked();

    private void OnFilterButtonClicked()
    {
        FilterContainer.Open(ChosenEffect, plainPreview);
        ShowPanel();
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
            appliedEffect = FilterContainer.Tried;
        }

        FilterContainer.Close();
        ShowEffect();
        ShowPanel();
    }

    private void ShowPanel()
    {
        options.ActiveSelf = FilterButton.ActiveSelf = cutLines.Node.ActiveSelf = !isFilterScreenavailable;
        HelpSplit.ActiveSelf = false;
        closeIcon.Icon = isFilterScreenavailable ? "arrow-left-bold" : "close-thick";
        ShowTitle();
        ShowProgress();
    }

    private void ShowEffect()
    {
        var effect = FilterContainer.Tried ?? ChosenEffect;
        if (plainPreview is null || effect == shownEffect)
        {
            return;
        }

        shownEffect = effect;
        selectedImg.Texture?.Dispose();
        selectedImg.Texture = ImageEffects.Apply(plainPreview, effect);
    }
}
