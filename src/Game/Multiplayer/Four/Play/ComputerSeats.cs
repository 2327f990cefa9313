namespace Pexlor;

/// <summary>The board's side of the computer players: takes the piece that one of them places.</summary>
public sealed class ComputerSeats : Component
{
    private static readonly Weak<ComputerSeats> Current = new();

    [Child(".")] private GamePlayContoller match = null!;
    [Child(".")] private MatchWatch watch = null!;

    private PieceChoice choice = null!;

    public static ComputerSeats? Instance => Current.Value;

    public bool TakesPieces => Game.PieceGenerateAnimFlag && !Game.gameComplete && !watch.isShowLoading;

    private GamePlay Game => match.Game;

    /// <param name="ai">Whose turn it is.</param>
    /// <param name="onScored">Gets the pieces that are locked with this one. It comes before the piece can end the match, so that every ranking has its points.</param>
    public void OnPiecePuttin_4PlrAI(AI4Data ai, Action<int> onScored)
    {
        if (choice.Find_PieceId_ToPut(Game.Board, Game.Hand.HeldPiece) is not { } piece)
        {
            return;
        }

        var gain = PieceScore.Of(piece, Game.Board);
        var message = new PieceMessage(piece._PiceName, ai.Score + gain, ai.userUID);
        GameController.Instance.SendPuzzlePieceInfoBy4PlrAI(message.Piece, message.Score, ai.userUID);
        StatsHelper.UpdateAIScoreOnReceiver(ai.userUID, message.Score);
        onScored(Game.Board.fixedPieceCount + 1);
        match.PlaceForSeat(message, gain);
    }

    protected override void Wake()
    {
        Current.Value = this;
        choice = new PieceChoice(FirebaseController.remoteConfig.playerPieceStealCountList, Rng.Shared);
        Game.OnPieceDropped += choice.Watch;
    }

    protected override void Enable() => Runtime.Resumed += OnResumed;

    protected override void Disable() => Runtime.Resumed -= OnResumed;

    // Somebody who has dropped may come back to this room, where time goes on. With anybody else there, the computer players have played on at theirs.
    private void OnResumed(double secondsAway)
    {
        if (!PhotonHelper.useOfflinemode && TakesPieces && AI_Controller.isAiController && AI_Controller.AllotherPlayersAreInactive)
        {
            foreach (var ai in AI_Data_OnNetwork.allAIs)
            {
                ai.PutSomePiecesOnConnectionResume(secondsAway, AISettings.I.currentProp);
            }
        }
    }
}
