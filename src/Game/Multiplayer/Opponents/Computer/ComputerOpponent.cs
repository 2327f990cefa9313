namespace Pexlor;

/// <summary>Plays the other side of a match for two when no person does. Against the clock it has a board of its own, of which only its total is known.</summary>
public sealed class ComputerOpponent : Component
{
    [Child(".")] private GamePlayContoller match = null!;
    [Child("Panel")] private MatchPanel panel = null!;

    private ComputerPace? pace;
    private PieceChoice choice = null!;
    private float factor;
    private bool topPanelTipFlag;

    private GamePlay Game => match.Game;

    protected override void Wake() => match.OnBegan += Begin;

    private void Begin()
    {
        if (match.Session.Computer is not { } rival)
        {
            return;
        }

        var settings = FirebaseController.remoteConfig;
        pace = new ComputerPace(rival.Row, rival.Type, match.Session.IsGentle, settings, Rng.Shared);
        factor = pace.FactorFor(UserProfile.Instance.userData.UserRank, match.Room.Index) * (match.IsShared ? 1 : pace.RaceFactor());
        choice = new PieceChoice(settings.playerPieceStealCountList, Rng.Shared);
        Game.OnPieceDropped += choice.Watch;
        Arm(Rng.Range(1.5f, 3.5f));
    }

    private void Arm(float seconds)
    {
        CancelInvoke(nameof(onAIPlayer));
        Invoke(nameof(onAIPlayer), seconds);
    }

    private void onAIPlayer()
    {
        if (Game.gameComplete)
        {
            return;
        }

        // A pause of the player's is no time for the computer either.
        if (Runtime.IsPaused || (match.Session.IsGentle && Game.isHelpShow && Game.ShownHelp != LessonPlan.IdleHand))
        {
            Arm(factor);
            return;
        }

        var loose = match.IsShared ? Game.Board.UnlockedCount : Game.Puzzle.Pieces - match.Score.OtherPlayerCount;
        Arm(factor * pace!.Next(match.Score.PlayerCount, match.Score.OtherPlayerCount, loose));
        if (!match.IsShared)
        {
            match.HearComputersTotal(match.Score.OtherPlayerCount + 1);
            return;
        }

        if (match.Session is { IsGentle: true, Computer.Row: 1 } && Game.Board.fixedPieceCount > 1 && !topPanelTipFlag)
        {
            topPanelTipFlag = true;
            panel.topPanelTipView();
        }

        AIPlayerPiecePutting();
    }

    private void AIPlayerPiecePutting()
    {
        if (choice.Find_PieceId_ToPut(Game.Board, Game.Hand.HeldPiece) is { } piece)
        {
            match.GameController_OnOtherPlayerCompletedPieceReceived(new(piece._PiceName, match.Score.OtherPlayerCount + PieceScore.Of(piece, Game.Board)));
        }
    }
}
