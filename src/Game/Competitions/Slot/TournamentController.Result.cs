namespace Pexlor;

// The end of a tournament: the final board, the prize, and the claim.
public sealed partial class TournamentController
{
    /// <summary>No other device of the player's can pay the prize any more.</summary>
    private bool isPrizeReserved;

    /// <summary>The board was fetched after the end.</summary>
    public bool IsRankinglistFill { get; private set; }

    /// <summary>Where the id of a tournament whose result has been shown is kept until its row says so too. Each player who uses this device has their own.</summary>
    private static string ClaimDueKey => "Tournament_ClaimDue" + Cloud.UniqueId;

    /// <summary>Reserves the prize, and when that has been answered pays it and shows the result. Whoever took no part is not told that they lost. The home asks.</summary>
    /// <param name="evenWithoutPrize">Otherwise a player who has won nothing is left in peace.</param>
    public void RewardPopupCalling(bool evenWithoutPrize = true)
    {
        if (!IsTournamentComplete || !IsRankinglistFill)
        {
            return;
        }

        if (!isPrizeReserved)
        {
            ReservePrize();
            return;
        }

        var final = Standings;
        var prize = TakeResult(final);
        if (final.IsOwnRewarded)
        {
            Congratulation_Leaderboard.Open(final.Own.Rank, prize);
        }
        else if (evenWithoutPrize && final.Own.Score > 0)
        {
            StackManager.Instance.SpawnUIScreen<LeaderBoardTournamentOver>(nameof(LeaderBoardTournamentOver), popup => popup.IsOver = true);
        }
    }

    /// <summary>Pays the prize and forgets the tournament in one saved step. The claim and the search for the next one follow.</summary>
    internal Payout TakeResult(Standings final)
    {
        var prize = final.OwnPrize(RewardDetailsList);
        UserProfile.SaveTogether(() =>
        {
            UserProfile.Grant(prize);
            Prefs.SetString(ClaimDueKey, Prefs.GetString(IdKey, ""));
            ResetTournamentdata();
        });
        nextCheckAt = Clock.RealTime;
        return prize;
    }

    private static void ClaimRewardUpdate()
    {
        var key = ClaimDueKey;
        if (Prefs.GetString(key, "") is { Length: > 0 } id)
        {
            Cloud.ClaimSlot(id, isSent =>
            {
                if (isSent && Prefs.GetString(key, "") == id)
                {
                    Prefs.DeleteKey(key);
                }
            });
        }
    }

    // After a failure the final board is fetched again, and the home told once more.
    private void ReservePrize()
    {
        if (!isAsking && Stored is { } slot)
        {
            isAsking = true;
            Cloud.ReserveSlotPrize(slot.Tournament.TournamentId, Answer<bool>(OnReserved), () => (isAsking, IsRankinglistFill) = (false, false));
        }
    }

    private void OnReserved(bool isOurs)
    {
        isPrizeReserved = isOurs;
        if (isOurs)
        {
            Greetings.Announce();
        }
        else
        {
            ResetTournamentdata();
            mainCall();
        }
    }

    private void TournamentClose()
    {
        Prefs.SetInt(RunningKey, 0);
        nextCheckAt = IsLeaderBoardFetch ? Clock.RealTime : nextCheckAt;
        Runtime.Raise(OnTournamentCloseEvent, "A listener of the tournament's end");
    }
}
