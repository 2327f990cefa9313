namespace Pexlor;

// The end of a tournament: the final board, the prize, and the claim.
public sealed partial class TournamentController
{
    /// <summary>The id of a tournament whose result has been shown, until its row says so too.</summary>
    private const string ClaimDueKey = "Tournament_ClaimDue";

    /// <summary>The board was fetched after the end.</summary>
    public bool IsRankinglistFill { get; private set; }

    /// <summary>Pays and shows the result, if there is one. Whoever took no part is not told that they lost. The home asks.</summary>
    /// <param name="evenWithoutPrize">Otherwise a player who has won nothing is left in peace.</param>
    public void RewardPopupCalling(bool evenWithoutPrize = true)
    {
        if (!IsTournamentComplete || !IsRankinglistFill)
        {
            return;
        }

        var isToldAnyway = evenWithoutPrize && ModeScore > 0;
        var (rank, prize) = TakeResult();
        if (rank <= Standings.LastRewardedRank)
        {
            Congratulation_Leaderboard.Open(rank, prize);
        }
        else if (isToldAnyway)
        {
            StackManager.Instance.SpawnUIScreen<LeaderBoardTournamentOver>(nameof(LeaderBoardTournamentOver), popup => popup.IsOver = true);
        }
    }

    /// <summary>Pays the prize and forgets the tournament in one saved step. The claim and the search for the next one follow.</summary>
    internal (int Rank, Payout Prize) TakeResult()
    {
        var rank = GetOurRank();
        var prize = Standings.PrizeOf(rank, RewardDetailsList);
        UserProfile.SaveTogether(() =>
        {
            UserProfile.Grant(prize);
            Prefs.SetString(ClaimDueKey, Prefs.GetString(IdKey, ""));
            ResetTournamentdata();
        });
        nextCheckAt = Clock.RealTime;
        return (rank, prize);
    }

    private static void ClaimRewardUpdate()
    {
        if (Prefs.GetString(ClaimDueKey, "") is { Length: > 0 } id)
        {
            Cloud.ClaimSlot(id, isSent =>
            {
                if (isSent && Prefs.GetString(ClaimDueKey, "") == id)
                {
                    Prefs.DeleteKey(ClaimDueKey);
                }
            });
        }
    }

    private void TournamentClose()
    {
        Prefs.SetInt(RunningKey, 0);
        nextCheckAt = IsLeaderBoardFetch ? Clock.RealTime : nextCheckAt;
        Runtime.Raise(OnTournamentCloseEvent, "A listener of the tournament's end");
    }
}
