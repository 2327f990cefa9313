/*
 * Feeds game events into two sets of frequency rules, one for solo puzzles and one for matches,
 * and asks them at certain moments whether an advert is due. Result screens add to the counts;
 * opening a solo board, opening a solo result and leaving a result screen ask the question. When
 * the answer is yes, PassOver takes the turn in the rules and writes the note. The rules are
 * loaded from preferences shortly after the start, and a later session sets their counts back.
 */
namespace Pexlor;

/// <summary>Keeps the rules for adverts between games running. There is no such advert to show: one that is due is only a note in the activity log.</summary>
public sealed class AdsManager : Singleton<AdsManager>
{
    /// <summary>
    /// The numbers are steps that are added up: "1,2" means games 1 and 3, and from there the last
    /// step of 2 repeats, giving 5, 7 and so on.
    /// </summary>
    private const string SoloDefault = "gamecompleteAction@1,2";
    private const string MultiDefault = "cantPlay@1,2";

    public AdsFrequenciesManager solo_AdsFreq { get; } = new();

    public AdsFrequenciesManager multipalyer_AdsFreq { get; } = new();

    /// <summary>
    /// A missing preference counts as enabled. Switching it off silences the checks, but games are
    /// still counted.
    /// </summary>
    private static bool AreEnabled => Prefs.GetInt("IsInterstitialAdsEnabled", 1) == 1;

    public void InitAdDetails()
    {
        Load(solo_AdsFreq, "solo", SoloDefault);
        Load(multipalyer_AdsFreq, "multi", MultiDefault);
    }

    public void UpdateGameplayedCount_Solo(int pieces) => Count(solo_AdsFreq, pieces);

    public void UpdateGameplayedCount_Multi(int pieces) => Count(multipalyer_AdsFreq, pieces);

    /// <summary>
    /// Asking changes nothing; the turn is taken in ShowAd_Solo. The enum member's name is the key
    /// looked up in the loaded text, so renaming a member cuts it off from stored settings.
    /// </summary>
    public bool DoShowAd_SoloCheck(Solo_Ads_Location place, bool isCounted) =>
        AreEnabled && solo_AdsFreq.IsDue($"{place}", isCounted, FirebaseController.remoteConfig.solo_splitCategoryValueFrom);

    public bool DoShowAd_MultiCheck(Multi_Ads_Location place, bool isCounted) =>
        AreEnabled && multipalyer_AdsFreq.IsDue($"{place}", isCounted, FirebaseController.remoteConfig.multi_splitCategoryValueFrom);

    public void ShowAd_Solo(Solo_Ads_Location place, bool isCounted)
    {
        if (DoShowAd_SoloCheck(place, isCounted))
        {
            PassOver(solo_AdsFreq, place);
        }
    }

    public void ShowAd_Multi(Multi_Ads_Location place, bool isCounted)
    {
        if (DoShowAd_MultiCheck(place, isCounted))
        {
            PassOver(multipalyer_AdsFreq, place);
        }
    }

    /// <summary>
    /// These events are static, so a handler that Disable did not remove would stay attached and
    /// count games twice after the next Enable.
    /// </summary>
    protected override void Enable()
    {
        SessionManager.OnSessionChangedEvent += OnSessionChanged;
        GamePlay.OnOpened += OnBoardOpened;
        welldoneScreen.OnOpened += OnResultOpened;
        WinnerScreen.OnOpened += OnMatchResultOpened;
        StackManager.GameWindowStackChangedEvent += OnStackChanged;
    }

    /// <summary>
    /// Until this delayed load has run the rules know no places, so no advert is due. Loading also
    /// sets the counts to zero.
    /// </summary>
    protected override void Start() => Invoke(InitAdDetails, 1.5);

    protected override void Disable()
    {
        SessionManager.OnSessionChangedEvent -= OnSessionChanged;
        GamePlay.OnOpened -= OnBoardOpened;
        welldoneScreen.OnOpened -= OnResultOpened;
        WinnerScreen.OnOpened -= OnMatchResultOpened;
        StackManager.GameWindowStackChangedEvent -= OnStackChanged;
    }

    private static void Load(AdsFrequenciesManager rules, string mode, string builtIn) =>
        rules.Load(Prefs.GetString($"{mode}_adType", "0"), Prefs.GetString($"{mode}_category_1", builtIn), Prefs.GetString($"{mode}_category_2", builtIn));

    // A player's games count from the end of the lesson about chests.
    private static void Count(AdsFrequenciesManager rules, int pieces)
    {
        if (ChestHelp.IsFinished)
        {
            rules.Count(pieces);
        }
    }

    private static void PassOver(AdsFrequenciesManager rules, Enum place)
    {
        // Taking the turn also forgets the big games, so the next check uses category 1 until
        // another big game is counted. The total of games stays.
        rules.TakeTurn();
        FirebaseController.Instance?.LogCrashlyticsLogs($"An advert was due at {place}; none is shown.");
    }

    private void OnSessionChanged(SessionInfo session)
    {
        if (!session.isFreshLaunchSession)
        {
            solo_AdsFreq.Reset();
            multipalyer_AdsFreq.Reset();
        }
    }

    private void OnBoardOpened(GamePlay board)
    {
        if (!board.Kind.IsMatch)
        {
            // The game now opening is not in the total yet, so the rules add one: after two
            // counted games this asks about game 3.
            ShowAd_Solo(Solo_Ads_Location.playClick, isCounted: false);
        }
    }

    private void OnResultOpened(welldoneScreen result, FinishedPuzzle finished)
    {
        // Counting comes first, because the check below takes the total to include this game.
        UpdateGameplayedCount_Solo(finished.Pieces);
        ShowAd_Solo(Solo_Ads_Location.gamecomplete, isCounted: true);
    }

    private void OnMatchResultOpened(WinnerScreen result) => UpdateGameplayedCount_Multi(result.Result.Room.Pieces);

    private void OnStackChanged(Node? pushed, Node? popped)
    {
        if (popped?.Get<welldoneScreen>() is not null)
        {
            ShowAd_Solo(Solo_Ads_Location.gamecompleteAction, isCounted: true);
        }
        else if (popped?.Get<WinnerScreen>() is not null)
        {
            ShowAd_Multi(Multi_Ads_Location.backbutton, isCounted: true);
        }
    }
}
