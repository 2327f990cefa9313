using System.Collections;
using Pexlor.Rooms;

namespace Pexlor;

// The decision, the show after it, and the ways out before it. The books are written in the frame of the decision.
public sealed partial class GamePlayContoller
{
    private const float AnswerSeconds = 1.5f;
    private const float BannerDelay = 1.5f;
    private const float ShowSeconds = 6.5f;

    [Child("youLose")] private Node youLose = null!;
    [Child("youLose/Label")] private Text youLoseText = null!;
    [Child("Skip")] private Node skipArea = null!;

    private bool keepsStreak;
    private bool hasLeft;

    /// <summary>None until the other side has told of it.</summary>
    private OpponentsEnd? otherEnd;

    private double answerDue;

    /// <summary>The player's points that the room is known to have passed on.</summary>
    private int totalInRoom;

    /// <summary>Those of them with which the other side has decided alone.</summary>
    private int totalAtTheirWin;

    /// <summary>The match has been decided on this device.</summary>
    public event Action<MatchResult>? OnDecided;

    public MatchResult? Result => Session.Result;

    public bool isGameCompleted => Result is not null;

    /// <summary>An end has been reported, and the decision waits only for the line.</summary>
    public bool IsDeciding { get; private set; }

    /// <summary>Their last pieces may be on a line that only stalls, as long as the room keeps their seat.</summary>
    private bool MayStillAnswer => otherEnd is null && !Link.hasOtherPlayerWon && Clock.RealTime < answerDue
        && NetworkManager.Client.Room is { } room && room.Players.Any(player => player != room.Me && !player.IsInactive);

    /// <summary>The board is full: the computer's match is decided here, a person's when their time comes in.</summary>
    public void UpdateAllCompletedPieceCount()
    {
        if (isGameCompleted)
        {
            return;
        }

        if (Session.IsAgainstComputer)
        {
            OnGameComplete(ResultOf(Score.Decide(IsShared ? new(Now) : OpponentsEnd.Unknown)));
        }
        else
        {
            Link.SendGameCompleteTime(Score.playerGameCompleteTime > 0 ? Score.playerGameCompleteTime : GameController.YouHaveWon);
        }
    }

    /// <summary>The computer has laid a piece on its own board. Its last one ends the match.</summary>
    public void HearComputersTotal(int total)
    {
        GameController_OnOtherPlayerTotalCompletedPiecesReceived(total);
        if (!isGameCompleted && HasOtherFinished)
        {
            OnGameComplete(ResultOf(Score.Decide(new(Now))));
        }
    }

    public void GameCompleteWhenOtherPlayerLeft()
    {
        if (!isGameCompleted)
        {
            Link.isOtherPlayerConnected = false;
            Link.GameCompleteMessage = "Other player left the game";
            OnGameComplete(ResultOf(MatchOutcome.Won));
        }
    }

    /// <summary>The room has let the player go.</summary>
    /// <param name="whyId">The sentence that tells the player so.</param>
    public void LoseByDisconnection(string? whyId = null)
    {
        if (!isGameCompleted)
        {
            Link.isOtherPlayerConnected = false;
            OnGameComplete(ResultOf(MatchOutcome.Lost) with { WhyId = whyId });
        }
    }

    /// <summary>Leaves without a decision after the player has been away too long. That is not held against them.</summary>
    public void Abandon()
    {
        keepsStreak = true;
        Game.onExit();
    }

    /// <summary>There has been no match, or it has been lost with its server: the fee comes back, and nothing is counted.</summary>
    public void Annul(string whyId)
    {
        MatchBooks.Annul(Session);
        Abandon();
        MatchNotice.Open("txt_matchVoidTitle", whyId);
    }

    private void AwaitAnswer()
    {
        IsDeciding = true;
        answerDue = Clock.RealTime + RoomLimits.RoomSilence;
        Invoke(nameof(sendGameCompleteCheck), AnswerSeconds);
    }

    private void sendGameCompleteCheck()
    {
        if (Room.IsForFour)
        {
            Rank();
        }
        else if (MayStillAnswer)
        {
            Invoke(nameof(sendGameCompleteCheck), AnswerSeconds);
        }
        else
        {
            AwaitDecision();
        }
    }

    // Nobody decides on a dying line: the last pieces of either side may still be on their way.
    private void AwaitDecision()
    {
        IsDeciding = true;
        NetworkManager.Client.AfterRoundTrip(() =>
        {
            if (IsLive)
            {
                Decide();
            }
        });
    }

    private void GameController_OnGameCompleteTimeReceived(double otherPlayerGameCompleteTime)
    {
        if (Room.IsForFour)
        {
            IsDeciding = true;
            HearEndOfFour();
        }
        else
        {
            otherEnd = (otherEnd ?? OpponentsEnd.Unknown).And(OpponentsEnd.Read(otherPlayerGameCompleteTime));
            AwaitDecision();
        }
    }

    private void Decide()
    {
        // Pieces that still wait for the deal count too.
        Begin();
        if (isGameCompleted)
        {
            return;
        }

        var outcome = Score.Decide(otherEnd ?? OpponentsEnd.Unknown);
        if (outcome == MatchOutcome.Won && Link.hasOtherPlayerWon)
        {
            // The other side had to decide while we were away, without our last pieces. There is only one winner, and its score stands.
            outcome = MatchOutcome.Lost;
            OnGameComplete(new(Session, Game.Puzzle, outcome, new(Session.Mode, Math.Min(totalAtTheirWin, Score.OtherPlayerCount), Score.OtherPlayerCount)) { WhyId = "txt_lastPiecesLate" });
        }
        else
        {
            OnGameComplete(ResultOf(outcome));
        }

        if (outcome != MatchOutcome.Won)
        {
            Link.SendGameCompleteTime(GameController.YouHaveWon);
        }
    }

    private MatchResult ResultOf(MatchOutcome outcome) => new(Session, Game.Puzzle, outcome, Score);

    private void OnWonByOther()
    {
        totalAtTheirWin = totalInRoom;
        AwaitDecision();
    }

    private void OnGameComplete(MatchResult result)
    {
        Session.Decide(result);
        Link.CountWin(isPlayers: result.isPlayerWon);
        if (result.isPlayerWon && !Room.IsForFour)
        {
            Link.SendMatchWon();
        }

        Game.EndPlay();
        OrientationDetector.Instance.LockOrientation(doHardLock: true);
        Session.Opponent.TotalPlayedTime += IsShared ? Game.PlayedSeconds : 0;
        MatchBooks.Settle(result);
        FirebaseController.analytics.LogOrientationEvent(Game.Board.isPortrait ? "Portrait" : "Landscape");
        Runtime.Raise(OnDecided, result, this);
        StartRoutine(ShowEnd(result));
    }

    private IEnumerator ShowEnd(MatchResult result)
    {
        Game.DestroyOtherScreen();
        UIAudioController.Instance.FadeOutBGSoundForUI();
        Game.RevealPicture();
        if (result.Ranking is { } ranking)
        {
            ShowPlace(ranking);
        }
        else if (!result.isPlayerWon || !Game.Board.IsComplete)
        {
            youLoseText.Id = result.Outcome switch { MatchOutcome.Won => "txt_oppLeftMatch", MatchOutcome.Draw => "txt_matchEven", _ => "txt_oppWin" };
            youLose.ActiveSelf = true;
        }

        // Whoever is still snatching at pieces must not skip the end by mistake.
        yield return Wait.Seconds(BannerDelay);
        skipArea.ActiveSelf = true;
        if (result.isPlayerWon)
        {
            onGamecompleteWinnerPlayer();
        }

        yield return Wait.Seconds(ShowSeconds - BannerDelay);
        ActivateWinnerScreen();
    }

    private void onGamecompleteWinnerPlayer()
    {
        Game.DestroyOtherScreen();
        StackManager.Instance.SpawnUIScreen(nameof(youWinScreen));
        UIAudioController.Instance.OnPlayAudioOneShot(GamePlaySounds.instance.Level_Completes_Music);
    }

    private void ActivateWinnerScreen()
    {
        var result = Result!;
        Link.InvokPlayerInfoUpdateEvet();
        Game.onExit(removeOtherScreen: true);
        WinnerScreen.Open(result);
    }

    // It may overtake the decision, which waits for the line.
    private void NoteRematch(string message) => NetworkManager.Client.AfterRoundTrip(() => Result?.gotRematchStatus = true);

    /// <summary>Closing the window gives the match up as leaving does, so it asks as well.</summary>
    private bool MayQuit()
    {
        if (!isGameCompleted && !hasLeft)
        {
            QuitConfirmMatch.Ask(onLeft: Runtime.AskToQuit);
        }

        return isGameCompleted || hasLeft;
    }

    private void LeaveWhenQuitting()
    {
        if (Runtime.IsQuitting)
        {
            OnLeaving();
        }
    }

    private void OnLeaving()
    {
        if (isGameCompleted || hasLeft)
        {
            return;
        }

        hasLeft = true;
        if (!Session.IsAgainstComputer)
        {
            NetworkManager.ExitButtonPressed();

            // Three others play on, and one of them may yet have to fetch these pieces after a drop.
            if (!Room.IsForFour)
            {
                NetworkManager.Client.RemoveCalls();
            }

            NetworkManager.Client.LeaveRoom();
        }

        Session.End();
        MatchBooks.OnPlayerLeftMatchDataUpdate(endsStreak: IsShared && !keepsStreak);
    }
}
