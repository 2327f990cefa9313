namespace Pexlor;

// A match for four is not decided on this device, but by the first ranking that the room passes on.
public sealed partial class GamePlayContoller
{
    private int endsHeard;
    private bool hasRanked;

    /// <summary>Flies a piece in, in the colour of whoever has placed it.</summary>
    public void PlaceForSeat(PieceMessage message, int gain)
    {
        CountOther(message.Score);
        onPieceBreak(Game.Board.totalPiecesList[message.Piece], gain, Room.IsForFour ? MatchSeat.Of(message.PlayerId) : MatchSeat.Opponent);
    }

    // Whoever has reported the end has sent all their points before. Only somebody who is away is not waited for to the last.
    private void RankOnceAllHaveEnded()
    {
        if (Game.gameComplete && endsHeard >= NetworkManager.Client.Room?.ActiveCount - 1)
        {
            Rank();
        }
    }

    private void HearEndOfFour()
    {
        endsHeard++;
        AwaitAnswer();
        RankOnceAllHaveEnded();
    }

    private void ShowPlace(MatchRanking ranking) => Template.Spawn<PlayerPlaceAnim>("Match/Four/Place", youLose.Parent!).Show(ranking.Place, ranking.OwnScore);

    private void Rank() => NetworkManager.Client.AfterRoundTrip(() =>
    {
        if (IsLive && !hasRanked)
        {
            hasRanked = true;
            WinnerScreenManager.CalculateResultsAndBroadcastToAll();
        }
    });

    private void OnRankingReceived(PhotonEvents code, object[] ids)
    {
        if (code == PhotonEvents.Game_Results && Room.IsForFour && !isGameCompleted && WinnerScreenManager.OnGameResultsReceived(ids, Session.Pot) is { } ranking)
        {
            OnGameComplete(ResultOf(ranking.Outcome) with { Ranking = ranking });
        }
    }
}
