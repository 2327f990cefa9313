namespace Pexlor.Benchmarks;

// Tournaments, weeks and level events. Their points come from the other errands, and their ends from the days that pass.
internal sealed partial class Tourist
{
    private const int LongestSeries = 9;

    private void SeeCompetitions()
    {
        if (Follow(random.Pick(["btn-ranking", "btn-weekly", "btn_7LevelTournament", "btn_15LevelTournament"])))
        {
            hands.Wait(1);
            Wander(presses: 3);
        }
    }

    /// <summary>Comes back when the week is over. Then the home has its prize, or the podium for whoever won nothing.</summary>
    private void AwaitNewWeek()
    {
        if (WeeklyTournamentController.Instance.Current is { IsOpen: true, Score: > 0 } week && Erasure.End is null)
        {
            mishaps.End();
            Mishaps.Pass(TimeSpan.FromSeconds(week.SecondsLeft + 60));
            hands.Wait(8);
            tally.Add("weeks played for");
        }
    }

    /// <summary>Wins one match after another, without a break in which the event could end, until it owes something.</summary>
    private void PlayLevelEvent()
    {
        var events = LevelTournamentManager.Instance;
        for (var left = LongestSeries; left > 0 && events.Counts(isAgainstOneStranger: true) && Books.Now().Prizes.Values.All(prize => !prize.IsEarned); left--)
        {
            if (SeekMatch("btn-pieceMode", room: 0))
            {
                PlayMatchBoard(isInEarnest: true);
            }
        }
    }

    /// <summary>False when the top screen offers none.</summary>
    private bool TakePrize() => TopName switch
    {
        nameof(weeklyCompetitionResult) => Follow("btn_collect"),
        nameof(Congratulation_Leaderboard) => Follow("Skip") || (random.OneIn(2) && Follow("freeCoin_btn")),
        _ => false,
    };
}
