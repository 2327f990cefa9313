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
