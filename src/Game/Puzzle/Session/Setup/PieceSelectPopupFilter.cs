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
    private IsFromPuzzle origin;

    public static PieceSelectPopupFilter? instance => Current.Value;

    /// <summary>Opens on one of our pictures, with its furthest game chosen.</summary>
    public static PieceSelectPopupFilter? Open(string picture, IsFromPuzzle origin = IsFromPuzzle.NormalPuzzle) =>
        StackManager.Instance.SpawnUIScreen<PieceSelectPopupFilter>(ScreenName, popup => (popup.spriteName, popup.origin) = (picture, origin));

    /// <summary>Opens on exactly one saved game.</summary>
    public static PieceSelectPopupFilter? Open(SaveName save) =>
        StackManager.Instance.SpawnUIScreen<PieceSelectPopupFilter>(ScreenName, popup => (popup.spriteName, popup.exactSave) = (save.Picture, save));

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
        Choice = exactSave ?? SetupChoice.For(spriteName, SaveGameFileFinder.Instance.StartedGames);
        ShowTitle();
        onLoadSaveXML();
    }

    protected override void Destroyed()
    {
        SetupChoice.Remember(Choice);
        ReleasePicture();
    }

    private void ShowTitle() => txtFilterTitle.Id = isFilterScreenavailable ? "txtApplyFilterHeader" : PuzzlePictures.TitleOf(spriteName) ?? "txtSelectPieces";

    private void OnNewGameButtonPressed()
    {
        Prefs.SetInt(StartHelpKey, 1);
        if (FreePictures.Find(spriteName) is { } picture)
        {
            FirebaseController.analytics.LogEventWithSingleParameter("game_start", "location", "my_puzzle");
            FirebaseController.analytics.LogEventWithSingleParameter("game_start", "category", picture.CategoryId);
        }

        Play();
    }

    private void OnContinueButtonPressed() => Play();

    private void Play()
    {
        ownsPicture = false;
        PuzzleLauncher.Instance.Play(new PuzzleOrder(Choice) { Picture = selectedTexture, Effect = ChosenEffect, Flip = Variant, Origin = origin });
    }
}
