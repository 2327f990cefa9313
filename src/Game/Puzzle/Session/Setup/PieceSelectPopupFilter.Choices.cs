/*
 * Handles the choice of piece count, rotation and view, and brings the popup in line with it.
 * Every handler that alters the choice builds a new SaveName and passes it to Choose, which stores
 * it, remembers it and refreshes all dependent displays. Because the choice is also the key of a
 * saved game, each change may reveal a started game, which then decides the progress, the cut
 * variant and which button is offered.
 */
namespace Pexlor;

// Pieces, mode and view, and all that depends on them.
public sealed partial class PieceSelectPopupFilter
{
    [Child(Card + "Options/Counts")] private ToggleGroup counts = null!;
    [Child(Card + "Options/Counts")] private Toggle[] countToggles = [];
    [Child(Card + "Options/Ways/Mode")] private ToggleGroup modes = null!;
    [Child(Card + "Options/Ways/View")] private ToggleGroup views = null!;
    [Child(Card + "Options/Notes/Mode")] private Text rotatepiecetext = null!;
    [Child(Card + "Options/Notes/btn_viewHelp")] private Node viewHelpButton = null!;
    [Child(Card + "Options/Notes/btn_viewHelp/Advice")] private Text recommendation = null!;
    [Child(Card + "Options/Reward/Amount")] private Text txtCoinValue = null!;
    [Child(Card + "Options/Reward/Coin")] private Node coin = null!;
    [Child(Card + "Preview/Progress")] private Node progressContent = null!;
    [Child(Card + "Preview/Progress/Fill")] private Image imgBarEnabled = null!;
    [Child(Card + "Preview/Progress/Label")] private Text progressPercentage = null!;
    [Child(Card + "HelpSplit")] private Node HelpSplit = null!;

    /// <summary>Drawn as the popup opens, so that the preview shows the very cut that a new game gets.</summary>
    private readonly int newVariant = MirrorVariant.Draw(Rng.Shared);

    public SaveName Choice { get; private set; }

    private StartedGame? SavedGame => SaveGameFileFinder.Instance.Find(Choice);

    /// <summary>
    /// A started game keeps the variant it was cut with; only a choice without a save uses the one
    /// drawn for this popup.
    /// </summary>
    private int Variant => SavedGame?.PieceFlip ?? newVariant;

    /// <summary>
    /// The index counts through all of PuzzleLayout.PieceCounts, including counts whose toggles are
    /// hidden, so toggles must keep that order.
    /// </summary>
    private void PiceSelected(int index) => Choose(SetupChoice.WithPieces(Choice, PuzzleLayout.PieceCounts[index]));

    private void ModeSelected(int index) => Choose(Choice with { Rotates = index == 1 });

    private void ToggleValueChanged(int index)
    {
        // Stored as a lasting preference too, since BoardViews.InParts consults it whenever both
        // views can be chosen.
        BoardViews.PrefersParts = index == 1;
        Choose(Choice with { InParts = index == 1 });
    }

    private void SplitViewHelp() => HelpSplit.ActiveSelf = !HelpSplit.ActiveSelf;

    private void OfferCounts()
    {
        foreach (var (toggle, pieces) in countToggles.Zip(PuzzleLayout.PieceCounts))
        {
            // Toggles are hidden rather than removed, which keeps their positions matched to the
            // piece counts.
            toggle.Node.ActiveSelf = Kind.PieceCounts.Contains(pieces);
        }
    }

    private void Choose(SaveName choice)
    {
        // Must come first: everything refreshed below reads Choice, directly or through SavedGame
        // and Variant.
        Choice = choice;
        SetupChoice.Remember(choice);
        HelpSplit.ActiveSelf = false;
        onLoadSaveXML();
    }

    private void onLoadSaveXML()
    {
        counts.Show(PuzzleLayout.PieceCounts.ToList().IndexOf(Choice.Pieces));
        foreach (var (toggle, pieces) in countToggles.Zip(PuzzleLayout.PieceCounts))
        {
            // Looks up the same choice under each piece count, so the marks change with the mode
            // and view as well.
            toggle.Node.Child("Started")!.ActiveSelf = SaveGameFileFinder.Instance.Find(SetupChoice.WithPieces(Choice, pieces)) is not null;
        }

        modes.Show(Choice.Mode);
        rotatepiecetext.Id = Choice.Rotates ? "txt_rotateNote" : "txt_uprightNote";
        SetUIForFullSpliteOption();
        ShowProgress();
        ShowReward();
        ShowCut();
        ShowEffect();
        PromisedReward.Show(coin.Parent!, Choice);
    }

    private void SetUIForFullSpliteOption()
    {
        // The view can be switched only when both are offered and there are more than 35 pieces;
        // otherwise the toggle and its help disappear together.
        views.Node.ActiveSelf = viewHelpButton.ActiveSelf = BoardViews.CanChoose(Choice.Pieces);
        views.Show(Choice.InParts ? 1 : 0);
        // Up to 280 pieces the advice is the whole board, above that the parts.
        recommendation.Id = BoardViews.RecommendsParts(Choice.Pieces) ? "txt_recommendParts" : "txt_recommendWhole";
    }

    /// <summary>
    /// Also called when the effect panel opens or closes, because the progress bar gives way to it
    /// while the two buttons depend on the save alone.
    /// </summary>
    private void ShowProgress()
    {
        var saved = SavedGame;
        ContinueBtn.ActiveSelf = saved is not null;
        NextBtn.ActiveSelf = saved is null;
        progressContent.ActiveSelf = saved is not null && !isFilterScreenavailable;
        if (saved is not null)
        {
            imgBarEnabled.FillAmount = saved.Percent / 100f;
            progressPercentage.Value = Localisation.Percent(saved.Percent);
        }
    }

    private void ShowReward()
    {
        var amount = Kind.CoinsFor(Choice.Pieces, Choice.Rotates).ToString("N0", Localisation.Numbers);
        // The formatted text serves as the memory of the last amount, so the coin shines only when
        // the reward really changes and not on every refresh.
        if (txtCoinValue.Value == amount)
        {
            return;
        }

        txtCoinValue.Value = amount;
        coin.Get<Clips>()!.Play("shine");
    }
}
