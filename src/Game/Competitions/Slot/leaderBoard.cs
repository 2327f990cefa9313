using System.Numerics;

namespace Pexlor;

/// <summary>The ranking of the player's slot, with the gift that each place would bring.</summary>
public sealed class leaderBoard : Component, IPointerHandler
{
    public const string ScreenName = "LeaderBoard";

    private const int MostRows = 50;
    private const double BubbleSeconds = 3.3;

    [Child("Sheet/List")] private RankList list = null!;
    [Child("Prizes/Rows/Places")] private PrizeList places = null!;
    [Child("Sheet/Loading")] private Node Loading = null!;
    [Child("Sheet/RewardPanel")] private Node RewardPanel = null!;
    [Child("Sheet/RewardPanel/Prize")] private PayoutView prize = null!;

    private RankRow? PreButtonObj;

    private static TournamentController Tournament => TournamentController.Instance;

    public static float SlideSeconds(int ranks) => ranks switch { <= 2 => 0.3f, <= 4 => ranks * 0.2f, < 30 => ranks * 0.1f, _ => 0.65f };

    public void OnPointerDown(PointerEvent e) => CloseBubble();

    protected override void Enable() => TournamentController.OnTournamentCloseEvent += TournamentClose;

    protected override void Start()
    {
        Prefs.Increase("Leaderboard_Counter");
        FirebaseController.analytics.SetUserProperty(UserProperty.Leaderboard_Pieces_Open, $"{Prefs.GetInt("Leaderboard_Counter")}");
        FirebaseController.analytics.LogEventWithoutParameters("leaderboard_open");
        list.OnRowPressed += OnRewardPressed;
        list.Node.Get<ScrollView>()!.OnScroll += CloseBubble;
        if (Tournament.IsRunning)
        {
            LoadLeaderboardData();
        }
        else
        {
            TournamentController.OnTournamentStart += LoadLeaderboardData;
        }
    }

    protected override void Disable()
    {
        TournamentController.OnTournamentCloseEvent -= TournamentClose;
        TournamentController.OnTournamentStart -= LoadLeaderboardData;
    }

    private void LoadLeaderboardData()
    {
        TournamentController.OnTournamentStart -= LoadLeaderboardData;
        (Loading.ActiveSelf, list.Node.ActiveSelf) = (false, true);
        places.Show(list.Prizes = Tournament.RewardDetailsList);
        list.Show(Tournament.Standings.Top(MostRows), TournamentController.ShownRankKey, SlideSeconds);
    }

    private void OnRewardPressed(RankRow row)
    {
        var wasOpenHere = row == PreButtonObj;
        CloseBubble();
        if (wasOpenHere)
        {
            return;
        }

        PreButtonObj = row;
        prize.Show(Standings.PrizeOf(row.Player.Rank, Tournament.RewardDetailsList));
        RewardPanel.ActiveSelf = true;
        RewardPanel.WorldPosition = row.Gift.ToWorld(new Vector2(-row.Gift.Width * 0.8f, 0));
        RewardPanel.Scale = new Vector2(0.4f);
        RewardPanel.ScaleTo(1, 0.3f).Eased(Ease.BackOut);
        Invoke(nameof(CloseBubble), BubbleSeconds);
    }

    private void CloseBubble()
    {
        CancelInvoke(nameof(CloseBubble));
        (PreButtonObj, RewardPanel.ActiveSelf) = (null, false);
    }

    private void OnPlayButtonPressed()
    {
        TournamentClose();
        if (StackManager.Instance.PeekScreenName() == EpisodeScreen.ScreenName)
        {
            EpisodeScreen.Instance!.ShowMyPuzzles();
        }
        else
        {
            StackManager.Instance.OnBackButtonPressed();
        }
    }

    private void TournamentClose() => StackManager.Instance.Close(Node);
}
