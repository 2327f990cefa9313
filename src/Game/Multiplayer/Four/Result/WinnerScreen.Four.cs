namespace Pexlor;

// A match for four shows its ranking in place of the two cards.
public sealed partial class WinnerScreen : ILevelUpGround
{
    /// <summary>For reading the ranking, before a new level covers it.</summary>
    private const double RankingSeconds = 4.5;

    private WinnerScreenManager? FourPlayerObj;
    private double rankedAt;

    bool ILevelUpGround.HoldsLevelUp => FourPlayerObj is not null && doLeaveRoom && (Clock.GameTime - rankedAt < RankingSeconds || doLevelUpCall || !IsOnTop);

    private void ShowRanking(MatchRanking ranking)
    {
        userLeft.Parent!.ActiveSelf = txtResult.Node.Parent!.ActiveSelf = false;
        FourPlayerObj = Template.Spawn<WinnerScreenManager>("Match/Four/Ranking", Node);
        FourPlayerObj.Node.SiblingIndex = rewardGrid.SiblingIndex;
        rewardGrid.SetParent(FourPlayerObj.Node.Child("Prizes"));
        FourPlayerObj.Show(ranking);
        (chat.PlayerResponse, chat.OtherPlayerResponse) = (FourPlayerObj.OwnRow.OtherPlayerResponse, null);
        title.Id = ranking.Place == 1 ? title.Id : $"txtPlace{ranking.Place}";
        rankedAt = Clock.GameTime;
    }
}
