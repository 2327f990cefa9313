namespace Pexlor;

/// <summary>The ranking of a match for four: sends one, accepts the first that arrives, and lists it on the result.</summary>
public sealed class WinnerScreenManager : Component
{
    [Child("Rows")] private WinnerScreenPlayerItem[] players = [];

    /// <summary>The rows are filled; nothing of the match is needed any longer.</summary>
    public static event Action? OnGameResultPublished;

    public static bool GameResultsReceived => GameManager.CurrentGameState >= GameStates.GameresultsCalculated;

    public static bool IAmWinner => GameResultsReceived && StatsHelper.GetPlayerByPosition(0).IsLocal;

    public WinnerScreenPlayerItem OwnRow { get; private set; } = null!;

    private static bool CanSendReceiveGameResult => GameManager.CurrentGameState >= GameStates.IsPlaying && !GameResultsReceived;

    /// <summary>The sender too waits for it to come back: another's may be ahead of it.</summary>
    public static void CalculateResultsAndBroadcastToAll()
    {
        if (CanSendReceiveGameResult)
        {
            StatsHelper.SortUsersBasedOnScores(out var sortedUserIds);
            MyPhotonEvents.SendTOAll(PhotonEvents.Game_Results, cached: true, [.. sortedUserIds]);
        }
    }

    /// <summary>None for all but the first of a match. It pays prizes, so one that leaves this player out gives way to the scores.</summary>
    public static MatchRanking? OnGameResultsReceived(object[] received, int pot)
    {
        if (!CanSendReceiveGameResult)
        {
            return null;
        }

        string[] ids = [.. received.OfType<string>()];
        StatsHelper.ReArrangedPlayerData_OnGameResultReceived(ids.Contains(NetworkManager.Client.UserId) ? ids : []);
        GameManager.CurrentGameState = GameStates.GameresultsCalculated;
        var seats = MatchSeat.All.OrderBy(seat => StatsHelper.GetPlayerIndexById(seat.Player.userUID)).ToList();
        LeaveOutLatePoints(seats);
        return new(seats, seats.FindIndex(seat => seat.Index == 0) + 1, pot);
    }

    /// <summary>What somebody has won during a drop is not in the ranking, and nobody may stand below another with more points.</summary>
    private static void LeaveOutLatePoints(List<MatchSeat> seats)
    {
        for (var index = 1; index < seats.Count; index++)
        {
            var (seat, most) = (seats[index], seats[index - 1].Player.score);
            if (seat.Player.score > most)
            {
                seats[index] = seat with { Player = seat.Player with { score = seat.Index == 0 ? Math.Min(GameStats.ScoreInTheRoom, most) : most } };
            }
        }
    }

    public void Show(MatchRanking ranking)
    {
        OwnRow = players[ranking.Place - 1];
        foreach (var (index, row) in players.Index())
        {
            row.Node.ActiveSelf = index < ranking.Seats.Count;
            if (row.Node.ActiveSelf)
            {
                row.Init(ranking.Seats[index], ranking.GetCoinsValue(index + 1), index, isOwn: row == OwnRow);
            }
        }

        GameManager.CurrentGameState = GameStates.GameresultsScreen;
        NPlayer.DismissAll();
        Runtime.Raise(OnGameResultPublished, this);
    }

    public void Crown() => players[0].Crown();

    protected override void Destroyed()
    {
        if (!Runtime.IsQuitting)
        {
            PhotonHelper.RevertOfflineMode();
        }
    }
}
