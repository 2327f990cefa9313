namespace Pexlor;

/// <summary>The result of a solo puzzle. Its coins were paid with the last piece; only a watched video pays anything here.</summary>
public sealed partial class welldoneScreen : Component
{
    public const string ScreenName = nameof(welldoneScreen);

    private static readonly Weak<welldoneScreen> Current = new();

    [Child("Facts/Pieces/Line/Value")] private Text txt_pieces = null!;
    [Child("Facts/Time/Line/Value")] private Text txt_time = null!;
    [Child("Facts/Streak/Line/Value")] private Text txt_streak = null!;
    [Child("Facts/Combo/Line/Value")] private Text txt_combo = null!;
    [Child("saveObject/img_played")] private RawImage img_played = null!;
    [Child("saveObject/Cut")] private CutLines cut = null!;

    private FinishedPuzzle? puzzle;

    public static welldoneScreen? Instance => Current.Value;

    /// <summary>Whether it offers the video, sharing and further pictures. A screen that is built on this one may have other things to offer.</summary>
    public bool MakesOffers { get; set; } = true;

    public FinishedPuzzle? Finished => puzzle;

    private static bool IsEnglish => Localisation.LanguageTag == "en";

    /// <param name="puzzle">What to show.</param>
    /// <param name="lyingPicture">The picture on the board, which then flies into its frame; without it the result stands at once.</param>
    /// <param name="screenName">This screen, or one whose template includes it.</param>
    public static welldoneScreen? Open(FinishedPuzzle puzzle, Node? lyingPicture = null, string screenName = ScreenName)
    {
        var screen = StackManager.Instance.SpawnUIScreen<welldoneScreen>(screenName, screen => screen.puzzle = puzzle);
        if (screen is not null)
        {
            if (screen.MakesOffers)
            {
                screen.TakeTurn();
            }

            Runtime.Raise(OnOpened, screen, puzzle, screen);
            if (screen.MakesOffers && screen.btnShare.ActiveSelf)
            {
                LogSelection("share_show");
            }

            screen.Present(lyingPicture);
        }

        return screen;
    }

    protected override void Wake()
    {
        Current.Value = this;
        btnShare.ActiveSelf = MakesOffers;
    }

    protected override void Enable()
    {
        Localisation.Changed += ShowFacts;
        ShowFacts();
        ShowRewards();
        if (MakesOffers)
        {
            ShowSuggestions();
        }
    }

    protected override void Disable() => Localisation.Changed -= ShowFacts;

    internal static void LogSelection(string selection) =>
        FirebaseController.analytics.LogEventWithSingleParameter("game_completed_clasic", "selection", selection);

    private void ShowFacts()
    {
        if (puzzle is null)
        {
            return;
        }

        img_played.Texture = puzzle.Picture;
        cut.Layout = puzzle.Layout;
        txt_pieces.Value = $"{puzzle.Pieces}";
        txt_time.Value = CountdownText.Of(puzzle.Seconds);
        txt_streak.Value = $"{puzzle.Streak}x";
        txt_combo.Value = $"{puzzle.Combo}x";
    }

    private void OnBackButtonPressed() => StackManager.Instance.Close(Node);
}
