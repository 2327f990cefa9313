namespace Pexlor;

// The two rankings, and the end of a week: the world's result, the league's, and the claim.
public sealed partial class WeeklyTournamentController
{
    private const string WorldCollectedKey = "Weekly_WorldRewardCollect";
    private const string LeagueCollectedKey = "Weekly_LeagueRewardCollect";

    /// <summary>1 once both results have been seen. The week is forgotten when its row says so too.</summary>
    private const string ClaimKey = "Weekly_IsClaim";

    private readonly Dictionary<TabStatus, FetchedList> lists = [];
    private readonly HashSet<TabStatus> listsOnTheirWay = [];
    private double nextResultTryAt;

    static WeeklyTournamentController() => Runtime.Resetting += () => OnWeeklyTournamentListFetch = null;

    /// <summary>A ranking has been asked for and has arrived, or has not.</summary>
    public static event Action<TabStatus>? OnWeeklyTournamentListFetch;

    private TabStatus? DueResult => !isChecked || !IsWeeklyTournamentComplete || Prefs.GetInt(ClaimKey) == 1 ? null
        : Prefs.GetInt(WorldCollectedKey) == 0 ? TabStatus.World
        : TabStatus.League;

    /// <summary>None until it has arrived.</summary>
    public Standings? StandingsOf(TabStatus ranking) => lists.GetValueOrDefault(ranking) is { } list ? new(list.Rows, Player, list.IsWhole) : null;

    public void WeeklyTournamentListFetch(TabStatus ranking)
    {
        if (Stored is not { } entry || !listsOnTheirWay.Add(ranking))
        {
            return;
        }

        var (isFinal, askedAs) = (IsWeeklyTournamentComplete, Cloud.UniqueId);
        lists.Remove(ranking);
        Cloud.GetWeeklyTournamentList(ranking, entry, (rows, isWhole) =>
        {
            if (Stored?.Week == entry.Week && askedAs == Cloud.UniqueId)
            {
                lists[ranking] = new([.. rows.Where(row => row.UserName.Length > 0)], isWhole, isFinal);
                CatchUp(rows.Find(row => row.UniqueId == askedAs)?.Score ?? Weekly_TournamentTotalScore);
            }

            End();
        }, () =>
        {
            nextResultTryAt = Clock.RealTime + RetrySeconds;
            End();
        });

        void End()
        {
            listsOnTheirWay.Remove(ranking);
            Runtime.Raise(OnWeeklyTournamentListFetch, ranking, "A listener of the week's rankings");
            if (isFinal)
            {
                Greetings.Announce();
            }
        }
    }

    /// <summary>Shows the result that is due, once its final ranking is there. The home asks.</summary>
    public void WeeklyRewardDataCalling()
    {
        if (DueResult is { } ranking && HasFinalList(ranking) && ChestHelp.Step is not (ChestHelp.Steps.Due or ChestHelp.Steps.Pointing))
        {
            var standings = StandingsOf(ranking)!;
            new WeeklyResult(ranking, standings, Standings.PrizeOf(standings.Own.Rank, PrizesOf(ranking))).Show();
        }
    }

    /// <summary>Pays a result's prize and notes it as seen, in one saved step; never twice.</summary>
    public void Collect(WeeklyResult result)
    {
        var isLast = result.Ranking == TabStatus.League;
        var key = isLast ? LeagueCollectedKey : WorldCollectedKey;
        if (!IsWeeklyTournamentComplete || Prefs.GetInt(key) == 1)
        {
            return;
        }

        UserProfile.SaveTogether(() =>
        {
            UserProfile.Grant(result.Prize);
            Prefs.SetInt(key, 1);
            Prefs.SetInt(ClaimKey, isLast ? 1 : 0);
        });
        if (isLast)
        {
            CheckWeek();
        }
    }

    private bool HasFinalList(TabStatus ranking) => lists.GetValueOrDefault(ranking) is { IsFinal: true };

    private void FetchDueResult()
    {
        if (DueResult is { } ranking && !HasFinalList(ranking) && Clock.RealTime >= nextResultTryAt)
        {
            WeeklyTournamentListFetch(ranking);
        }
    }

    private void OnClaimed(bool isSent)
    {
        isAsking = false;
        if (isSent)
        {
            ResetWeeklyTournamentData();
            CheckWeek();
        }
    }

    private sealed record FetchedList(IReadOnlyList<LeaderboardData> Rows, bool IsWhole, bool IsFinal);
}
