namespace Pexlor;

// The two rankings, and the end of a week: its result and the claim.
public sealed partial class WeeklyTournamentController
{
    private const string WorldCollectedKey = "Weekly_WorldRewardCollect";
    private const string LeagueCollectedKey = "Weekly_LeagueRewardCollect";

    /// <summary>1 once the result has been seen. The week is forgotten when its row says so too.</summary>
    private const string ClaimKey = "Weekly_IsClaim";

    private readonly Dictionary<TabStatus, FetchedList> lists = [];
    private readonly HashSet<TabStatus> listsOnTheirWay = [];
    private double nextResultTryAt;

    /// <summary>No other device of the player's can pay the prizes any more.</summary>
    private bool arePrizesReserved;

    static WeeklyTournamentController() => Runtime.Resetting += () => OnWeeklyTournamentListFetch = null;

    /// <summary>A ranking has been asked for and has arrived, or has not.</summary>
    public static event Action<TabStatus>? OnWeeklyTournamentListFetch;

    /// <summary>The rankings that have yet to pay, the league last.</summary>
    private IEnumerable<TabStatus> DueRankings => !isChecked || !IsWeeklyTournamentComplete || Prefs.GetInt(ClaimKey) == 1 ? []
        : new[] { TabStatus.World, TabStatus.League }.Where(ranking => Prefs.GetInt(CollectedKeyOf(ranking)) == 0);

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
                var own = rows.Find(row => row.UniqueId == askedAs);
                CatchUp(own?.Score ?? Weekly_TournamentTotalScore);
                if (own is { IsClaimed: true })
                {
                    (isChecked, nextCheckAt) = (false, Clock.RealTime);
                }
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

    /// <summary>Shows the result that is due, once its final rankings are there and its prizes are reserved. The home asks.</summary>
    /// <param name="evenWithoutPrize">Otherwise a player who has won nothing is left in peace, as is always one who took no part.</param>
    public void WeeklyRewardDataCalling(bool evenWithoutPrize = true)
    {
        var due = DueRankings.ToList();
        if (due.Count == 0 || !due.TrueForAll(HasFinalList) || ChestHelp.Step is ChestHelp.Steps.Due or ChestHelp.Steps.Pointing)
        {
            return;
        }

        if (!arePrizesReserved)
        {
            ReservePrizes();
            return;
        }

        var result = new WeeklyResult([.. due.Select(PlaceIn)]);
        if (result.Won.Any() || (evenWithoutPrize && Weekly_TournamentTotalScore > 0))
        {
            result.Show();
        }
        else
        {
            Collect(result);
        }
    }

    /// <summary>Pays a result's prizes and notes it as seen, in one saved step; never twice.</summary>
    public void Collect(WeeklyResult result)
    {
        var places = result.Places.Where(place => Prefs.GetInt(CollectedKeyOf(place.Ranking)) == 0).ToList();
        if (!IsWeeklyTournamentComplete || places.Count == 0)
        {
            return;
        }

        UserProfile.SaveTogether(() =>
        {
            foreach (var place in places)
            {
                UserProfile.Grant(place.Prize);
                Prefs.SetInt(CollectedKeyOf(place.Ranking), 1);
            }

            Prefs.SetInt(ClaimKey, 1);
        });
        CheckWeek();
    }

    private static string CollectedKeyOf(TabStatus ranking) => ranking == TabStatus.World ? WorldCollectedKey : LeagueCollectedKey;

    private WeeklyResult.Place PlaceIn(TabStatus ranking)
    {
        var standings = StandingsOf(ranking)!;
        return new(ranking, standings, standings.OwnPrize(PrizesOf(ranking)));
    }

    private bool HasFinalList(TabStatus ranking) => lists.GetValueOrDefault(ranking) is { IsFinal: true };

    private void FetchDueResult()
    {
        if (Clock.RealTime >= nextResultTryAt)
        {
            DueRankings.Where(ranking => !HasFinalList(ranking)).ToList().ForEach(WeeklyTournamentListFetch);
        }
    }

    private void ReservePrizes()
    {
        if (isAsking || Stored is not { } entry)
        {
            return;
        }

        var askedAs = Cloud.UniqueId;
        isAsking = true;
        Cloud.ReserveWeeklyPrizes(entry.Week.StartTime, isOurs =>
        {
            isAsking = false;
            if (Stored?.Week != entry.Week || askedAs != Cloud.UniqueId)
            {
                return;
            }

            arePrizesReserved = isOurs;
            if (isOurs)
            {
                Greetings.Announce();
            }
            else
            {
                ResetWeeklyTournamentData();
                CheckWeek();
            }
        }, () =>
        {
            // The rankings are fetched again, and the home told once more.
            isAsking = false;
            lists.Clear();
            nextResultTryAt = Clock.RealTime + RetrySeconds;
        });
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
