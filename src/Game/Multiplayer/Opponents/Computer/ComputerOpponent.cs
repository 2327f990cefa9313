namespace Pexlor;

/// <summary>Plays the other side of a match for two when no person does. Against the clock it has a board of its own, of which only its total is known.</summary>
public sealed class ComputerOpponent : Component
{
    [Child(".")] private GamePlayContoller match = null!;
    [Child("Panel")] private MatchPanel panel = null!;

    private ComputerPace? pace;
    private PieceChoice choice = null!;
    private float factor;
    private float secondsLeft;
    private bool topPanelTipFlag;

    private GamePlay Game => match.Game;

    /// <summary>Whatever keeps the player from the board stops the computer's time too. Under the chat both may play on.</summary>
    private bool IsWaiting => Runtime.IsPaused || Game.Menu.isSettingEnabled || !StackManager.Instance.TakesInput(Game.Node)
        || (match.Session.IsGentle && Game.isHelpShow && Game.ShownHelp != LessonPlan.IdleHand);

    protected override void Wake() => match.OnBegan += Begin;

    protected override void Update()
    {
        if (pace is null || Game.gameComplete || IsWaiting)
        {
            return;
        }

        secondsLeft -= Clock.Delta;
        if (secondsLeft <= 0)
        {
            onAIPlayer();
        }
    }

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
        secondsLeft = Rng.Range(1.5f, 3.5f);
    }

    private void onAIPlayer()
    {
        var loose = match.IsShared ? Game.Board.UnlockedCount : Game.Puzzle.Pieces - match.Score.OtherPlayerCount;
        secondsLeft = factor * pace!.Next(match.Score.PlayerCount, match.Score.OtherPlayerCount, loose);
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
