/*
 * Works out which rewards of the joined event are due, pays them and records the payment. Both
 * Collect methods fix the due list first, then pay and change the stored event inside one
 * UserProfile.SaveTogether, and look for another event only after it. Path rewards can be
 * collected while the event goes on; collecting the final ones stops it.
 */
namespace Pexlor;

// Paying. A reward and the mark that it is paid are one saved step, and what has been earned stays due beyond the event's end.
public sealed partial class LevelTournamentManager
{
    public bool IsRewardDue => DueLevelRewards.Count > 0 || IsPlayerCompletedLevelTournament();

    /// <summary>
    /// Computed afresh at each read from the unpaid rewards and the stored wins: with 4 won, a
    /// reward at level 3 is due and one at level 6 is not. Empty without an event.
    /// </summary>
    private List<RewardDetails> DueLevelRewards => [.. CurrentTournamentDetails?.LevelRewards.Where(reward => reward.rewardLevel <= GetCurrentProgressStatus()) ?? []];

    /// <summary>Pays for every level reached that has not been paid for, and answers what that was.</summary>
    public IReadOnlyList<RewardDetails> CollectLevelRewards()
    {
        if (CurrentTournamentDetails is not { } joined || DueLevelRewards is not { Count: > 0 } due)
        {
            return [];
        }

        UserProfile.SaveTogether(() =>
        {
            due.ForEach(reward => Pay(reward, joined));
            CurrentTournamentDetails = joined with { rewards = [.. joined.rewards.Where(reward => !due.Contains(reward))] };
            // Has to come before LeaveIfOver, which may put the run aside by copying the stored
            // rewards; paid ones would otherwise come back with it.
            LevelEventStore.KeepRewards(CurrentTournamentDetails);
            LeaveIfOver();
        });
        if (!IsTournamentActivated)
        {
            LookForEvent();
        }

        return due;
    }

    /// <summary>Pays for a finished event and stops it.</summary>
    public IReadOnlyList<RewardDetails> CollectFinalRewards()
    {
        if (CurrentTournamentDetails is not { } joined || !IsPlayerCompletedLevelTournament())
        {
            return [];
        }

        List<RewardDetails> due = [.. DueLevelRewards, .. joined.FinalRewards];
        UserProfile.SaveTogether(() =>
        {
            due.ForEach(reward => Pay(reward, joined));
            UserProfile.Instance.UpdateAchievementsProgress(joined.IsInARow ? AchievementId.ShortTournaments : AchievementId.LongTournaments);
            // Outlasts StopTournament, and sends the LookForEvent below down its reporting branch.
            Prefs.SetInt(LevelEventStore.UnreportedKey, 1);
            StopTournament();
        });
        LookForEvent();
        return due;
    }

    private static void Pay(RewardDetails reward, LevelTournament joined)
    {
        switch (reward.rewardId)
        {
            case GameRewardType.coin when reward.Amount > 0:
                UserProfile.AddCoins(reward.Amount);
                break;
            case GameRewardType.ticket when reward.Amount > 0:
                UserProfile.AddTickets(reward.Amount);
                break;
            case GameRewardType.xp when reward.Amount > 0:
                UserProfile.Instance.CalculateAndUpdateXPPoints(0, "", reward.Amount);
                break;
            // A value of "10@1" grants 10 percent for 1 hour; a bare "10" reads as 0 hours and
            // grants nothing.
            case GameRewardType.morecoins when LevelTournament.BonusOf(reward) is ( > 0 and var percent, > 0 and var hours):
                MoreCoinsRewardTimer.Instance.Grant(percent, hours, $"{joined.tournamentType}");
                break;
        }
    }
}
