namespace Pexlor;

/// <summary>The home's buttons for the tournament, the week and the level event, each there while its round runs.</summary>
public sealed class HomeCompetitions : Component
{
    private const double Period = 0.5;

    [Child("Content/Rows/Hero/RightPanel/btn-ranking")] private Node TournamentButton = null!;
    [Child("Content/Rows/Hero/RightPanel/btn-weekly")] private Node WeeklyTournamentButton = null!;
    [Child("Content/Rows/Hero/RightPanel/LevelTournament")] private Node LevelTournamentButton = null!;

    private (ButtonPlace Place, Func<bool> IsThere)[] rounds = [];

    public static bool HasRoundEnded => Tournament.HasEnded || WeeklyTournamentController.Instance.HasEnded;

    /// <summary>Whether a result is still on its way.</summary>
    public static bool AwaitsResult => Tournament.AwaitsResult || WeeklyTournamentController.Instance.AwaitsResult;

    /// <summary>Whether a result waits for the home, or a link has asked for the tournament.</summary>
    public static bool NeedsHome => HasRoundEnded || (Tournament.Current.Exists && TournamentController.IsAskedForByLink);

    private static TournamentController Tournament => TournamentController.Instance;

    protected override void Wake() => rounds =
    [
        (new(TournamentButton), () => Tournament.IsRunning),
        (new(WeeklyTournamentButton), () => WeeklyTournamentController.Instance.IsOpen),
        (new(LevelTournamentButton), () => LevelTournamentManager.Instance.IsRunning),
    ];

    protected override void Enable()
    {
        StackManager.GameWindowStackChangedEvent += OnStackChanged;
        LevelTournamentManager.OnTournamentStartEvent += OnLevelEventChanged;
        CheckTournamentStatus();
        InvokeRepeating(nameof(CheckTournamentStatus), Period, Period);
        InvokeRepeating(nameof(FollowLink), Period, Period);
    }

    protected override void Disable()
    {
        StackManager.GameWindowStackChangedEvent -= OnStackChanged;
        LevelTournamentManager.OnTournamentStartEvent -= OnLevelEventChanged;
        CancelInvoke();
    }

    private static void OnLeaderboardButtonClick() => Tournament.LeaderBoardCalled();

    private static void OnCompetitionButtonPressed()
    {
        if (!ConnectionLost.OpenIfOffline())
        {
            StackManager.Instance.SpawnUIScreen(nameof(WeeklyCompetitionScreen));
        }
    }

    private void CheckTournamentStatus()
    {
        if (!TournamentController.IsOffered && Tournament.Current.IsOpen)
        {
            // Those that are over still owe their prizes.
            Tournament.Current.Forget();
        }

        Array.ForEach(rounds, round => round.Place.Show(round.IsThere()));
    }

    private void OnLevelEventChanged(TournamentTypes type, bool isRunning) => CheckTournamentStatus();

    private void OnStackChanged(Node? pushed, Node? popped)
    {
        if (popped is not null && StackManager.Instance.PeekScreen() == Node)
        {
            CheckTournamentStatus();
            Array.ForEach(rounds, round => round.Place.GiveUp());
        }
    }

    // The player has asked for it, so it is no greeting, which another could keep from coming.
    private void FollowLink()
    {
        if (TournamentController.IsAskedForByLink && InputController.canInput && !Input.IsPointerDown && !PuzzleLauncher.Instance.IsLoading
            && EpisodeScreen.Instance is { IsOnTop: true, IsChestHelpShown: false })
        {
            Tournament.OpenCompeteWithOther();
        }
    }
}
