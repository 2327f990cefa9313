namespace Pexlor;

/// <summary>One line of a week's result: the ranking, the player's place in it and the prize.</summary>
public sealed class WeekPrize : Component
{
    [Child("Ranking")] private RankingTitle title = null!;
    [Child("Rank")] private RankMark frame = null!;
    [Child("prizeValue")] private PayoutView prizeValue = null!;

    public void Show(WeeklyResult.Place place, string leagueKey)
    {
        title.Show(place.Ranking, leagueKey);
        frame.Show(place.Standings.Own.Rank);
        prizeValue.Show(place.Prize);
    }
}
