/*
 * Prepares one puzzle and launches it. The Open overloads hand the popup either a picture or an
 * exact save, Wake turns that into the current Choice and fills the view, and both buttons end in
 * Play, which passes the choice, texture, effect and flip to PuzzleLauncher. Destroyed uses
 * hasChosen to tell a started game from a dismissed setup.
 */
namespace Pexlor;

/// <summary>The setup popup: pieces, mode, view and effect for one picture, and the button that starts or continues its game.</summary>
public sealed partial class PieceSelectPopupFilter : Component, IBackHandler
{
    public const string ScreenName = "Select-Difficulty-Filter";

    private const string Card = "MainContent/Card/";
    private const string StartHelpKey = "NewGameButton_HelpDone";

    private static readonly Weak<PieceSelectPopupFilter> Current = new();

    [Child(Card + "Title/Ribbon/Label")] private Text txtFilterTitle = null!;
    [Child(Card + "Options")] private Node options = null!;
    [Child(Card + "Options/btn_new")] private Node NextBtn = null!;
    [Child(Card + "Options/btn_new/Pointer")] private Node NewGameButton_Help = null!;
    [Child(Card + "Options/btn_continue")] private Node ContinueBtn = null!;

    private SaveName? exactSave;
    private bool hasChosen;

    public static PieceSelectPopupFilter? instance => Current.Value;

    /// <summary>
    /// Worked out on the first read and then kept. The overload for a save leaves it unset, so such
    /// a popup takes its kind from the save and not from the picture.
    /// </summary>
    public PuzzleKind Kind { get => field ??= exactSave is { } save ? PuzzleKind.OfSave(save) : PuzzleKind.OfPicture(spriteName); private set; }

    /// <summary>Opens on a picture, with its furthest game chosen; without a kind, as the kind that owns the picture.</summary>
    public static PieceSelectPopupFilter? Open(string picture, PuzzleKind? kind = null) =>
        StackManager.Instance.SpawnUIScreen<PieceSelectPopupFilter>(ScreenName, popup => (popup.spriteName, popup.Kind) = (picture, kind ?? PuzzleKind.OfPicture(picture)));

    /// <summary>Opens on exactly one saved game.</summary>
    public static PieceSelectPopupFilter? Open(SaveName save) =>
        StackManager.Instance.SpawnUIScreen<PieceSelectPopupFilter>(ScreenName, popup => (popup.spriteName, popup.exactSave) = (save.Picture, save));

    /// <summary>
    /// Back takes one layer at a time: the filter screen first, without applying it, then the
    /// split-view help. The result is true only when neither is open and no puzzle is loading.
    /// </summary>
    public bool OnBackButton()
    {
        if (isFilterScreenavailable)
        {
            BackFromApplyFilterScreen(apply: false);
        }
        else if (HelpSplit.ActiveSelf)
        {
            SplitViewHelp();
        }
        else
        {
            return !PuzzleLauncher.Instance.IsLoading;
        }

        return false;
    }

    protected override void Wake()
    {
        Current.Value = this;
        LoadPicture();
        NewGameButton_Help.ActiveSelf = Prefs.GetInt(StartHelpKey) == 0 && !Prefs.HasKey(FilterHelpKey);
        var saves = SaveGameFileFinder.Instance;
        // An exact save is used as it is. Otherwise SetupChoice.For picks the furthest game,
        // searching AllGames for a daily kind and StartedGames for others.
        Choice = exactSave ?? SetupChoice.For(spriteName, Kind.IsDaily ? saves.AllGames : saves.StartedGames, Kind);
        OfferCounts();
        ShowTitle();
        onLoadSaveXML();
    }

    protected override void Destroyed()
    {
        // Stored even when the setup is dismissed, since the next setup falls back on this count
        // and mode when its picture has no fitting game.
        SetupChoice.Remember(Choice);
        ReleasePicture();
        if (!hasChosen && !Runtime.IsQuitting && StackManager.Existing is not null)
        {
            Kind.OnSetupDismissed(spriteName);
        }
    }

    private void ShowTitle()
    {
        if (isFilterScreenavailable)
        {
            txtFilterTitle.Id = "txtApplyFilterHeader";
        }
        else
        {
            PuzzlePictures.ShowTitle(txtFilterTitle, spriteName, otherwiseId: "txtSelectPieces");
        }
    }

    private void OnNewGameButtonPressed()
    {
        Prefs.SetInt(StartHelpKey, 1);
        Play();
    }

    private void OnContinueButtonPressed() => Play();

    /// <summary>
    /// hasChosen is set before the launch, so that Destroyed reports no dismissal once a game was
    /// chosen.
    /// </summary>
    private void Play()
    {
        (ownsPicture, hasChosen) = (false, true);
        Kind.OnChosen(Choice, isNewGame: SavedGame is null);
        PuzzleLauncher.Instance.Play(new PuzzleOrder(Choice) { Picture = selectedTexture, Effect = ChosenEffect, Flip = Variant, Kind = Kind });
    }
}
