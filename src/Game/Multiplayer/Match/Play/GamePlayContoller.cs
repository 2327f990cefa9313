/*
 * Runs the live side of a match, from the deal to the last counted piece. Wake binds the component
 * to its game and session, and Enable listens for the room's messages. Play starts through Begin,
 * after which each drop is scored, sent out and announced through OnScoreChanged. On a shared
 * board each locked piece travels with its total and is flown in on the other side, while on
 * separate boards only totals travel. Once a result exists, the handlers for drops, pieces and
 * totals ignore whatever still arrives.
 */
namespace Pexlor;

/// <summary>The match on a board: scores the player's pieces, tells the others, and flies theirs in.</summary>
public sealed partial class GamePlayContoller : Component
{
    /// <summary>A large group would bury the board under its numbers.</summary>
    private const int MostGainsShown = 16;

    private static readonly Weak<GamePlayContoller> Current = new();

    /// <summary>The pieces are dealt, and the match is on.</summary>
    public event Action? OnBegan;

    /// <summary>
    /// Raised for either side's count, and once for a whole drop, however many pieces it locked.
    /// </summary>
    public event Action? OnScoreChanged;

    public static GamePlayContoller? Instance => Current.Value;

    /// <summary>
    /// Null until Wake has run, as are Score and Session.
    /// </summary>
    public GamePlay Game { get; private set; } = null!;

    public MatchScore Score { get; private set; } = null!;

    public MatchSession Session { get; private set; } = null!;

    public MatchRoom Room => Session.Room;

    public bool IsShared => Session.Mode == GameMode.PieceBase;

    /// <summary>On a shared board, which is then full here too, or on their own.</summary>
    public bool HasOtherFinished => !IsShared ? Score.OtherPlayerCount >= Game.Puzzle.Pieces
        : Game.PieceGenerateAnimFlag ? Game.Board.IsComplete
        : Link.PiecesHeard >= Game.Puzzle.Pieces;

    private static GameController Link => GameController.Instance;

    /// <summary>
    /// Milliseconds against the computer, so 12.5 seconds of game time give 12500. Both ends of
    /// such a match are stamped from this one clock, which keeps them comparable.
    /// </summary>
    private double Now => Session.IsAgainstComputer ? Clock.GameTime * 1000 : NetworkManager.Client.NetworkTime;

    /// <summary>Locks a piece for an opponent, whose total is given with it. A piece that both sides locked at once counts for both.</summary>
    public void GameController_OnOtherPlayerCompletedPieceReceived(PieceMessage message)
    {
        // On separate boards the other side's progress comes in as totals instead.
        if (isGameCompleted || !IsShared)
        {
            return;
        }

        // In a match for four the total follows in a message of its own, so the table still has the one before.
        PlaceForSeat(message, message.Score - (Room.IsForFour ? StatsHelper.GetPlayerScore(message.PlayerId, out _) : Score.OtherPlayerCount));
    }

    protected override void Wake()
    {
        Current.Value = this;
        Game = Node.GetAbove<GamePlay>()!;
        // The cast holds only for a game whose kind is a MatchPuzzle, so this component belongs
        // under no other.
        Session = ((MatchPuzzle)Game.Kind).Session;
        Score = new MatchScore(Session.Mode);
        MatchBooks.Begin(Session);
        Link.InvokPlayerInfoUpdateEvet();
        Game.OnPieceDropped += UpdatePlayerCompletedPuzzleCount;
        // OnGameComplete hands the result to the session before it ends play, so a ranking can be
        // read here. Without a result the state is GameCompleted too.
        Game.OnPlayEnded += () => GameManager.CurrentGameState = Result?.Ranking is null ? GameStates.GameCompleted : GameStates.GameresultsCalculated;
        Game.OnLeaving += OnLeaving;
    }

    protected override void Enable()
    {
        GameManager.OnCurrentStateEvent += OnStateSet;
        GameController.OnOtherPlayerCompletedPieceReceived += GameController_OnOtherPlayerCompletedPieceReceived;
        GameController.OnOtherPlayerTotalCompletedPiecesReceived += GameController_OnOtherPlayerTotalCompletedPiecesReceived;
        GameController.OnGameCompleteTimeReceived += GameController_OnGameCompleteTimeReceived;
        GameController.OnGameCompleteTimeSent += AwaitAnswer;
        GameController.OnOtherPlayerWon += OnWonByOther;
        GameController.OnRematchMessageReceived += NoteRematch;
        GameController.OnFourPlayerMatchEnded += RankOnceAllHaveEnded;
        MyPhotonEvents.OnPhotonEvent_withData += OnRankingReceived;
        Runtime.Paused += LeaveWhenQuitting;
        Runtime.MayQuit += MayQuit;
    }

    /// <summary>
    /// These events are static and outlive the component. Whatever Enable adds must be removed
    /// here, or a match that is over would go on answering the next one's messages.
    /// </summary>
    protected override void Disable()
    {
        GameManager.OnCurrentStateEvent -= OnStateSet;
        GameController.OnOtherPlayerCompletedPieceReceived -= GameController_OnOtherPlayerCompletedPieceReceived;
        GameController.OnOtherPlayerTotalCompletedPiecesReceived -= GameController_OnOtherPlayerTotalCompletedPiecesReceived;
        GameController.OnGameCompleteTimeReceived -= GameController_OnGameCompleteTimeReceived;
        GameController.OnGameCompleteTimeSent -= AwaitAnswer;
        GameController.OnOtherPlayerWon -= OnWonByOther;
        GameController.OnRematchMessageReceived -= NoteRematch;
        GameController.OnFourPlayerMatchEnded -= RankOnceAllHaveEnded;
        MyPhotonEvents.OnPhotonEvent_withData -= OnRankingReceived;
        Runtime.Paused -= LeaveWhenQuitting;
        Runtime.MayQuit -= MayQuit;
    }

    private void OnStateSet(GameStates state)
    {
        if (state == GameStates.IsPlaying)
        {
            Begin();
        }
    }

    /// <summary>
    /// Decide calls this as well, so the match can be dealt without the state having changed. It
    /// may come repeatedly: a board already dealt or ended is left alone.
    /// </summary>
    private void Begin()
    {
        if (Game.PieceGenerateAnimFlag || Game.gameComplete)
        {
            return;
        }

        UIAudioController.Instance.EnableBGSoundForGamePlay();
        Game.Deal();
        Link.onPuzzlePieceInfoManaged();
        Runtime.Raise(OnBegan, this);
    }

    private void UpdatePlayerCompletedPuzzleCount(DropResult move)
    {
        if (!move.isOwnedPieceFlag || move.Locked.Count == 0 || isGameCompleted)
        {
            return;
        }

        // The total is a running one, taken after each piece, not after the whole drop.
        foreach (var (index, (piece, points, total)) in Score.Count(move, Game.Board, Now).Index())
        {
            if (IsShared)
            {
                // The receiver subtracts the total it already has: 12 after 9 is a gain of 3.
                Link.SendPuzzlePieceInfo(piece._PiceName, total);
            }

            if (Room.IsForFour)
            {
                GameStats.LocalScoreChanged(total);
            }

            // A drop that locks 20 pieces sends and counts all 20, but shows numbers for the first
            // 16.
            if (index < MostGainsShown)
            {
                ShowGain("text_animation_multiplayer", piece, points);
            }
        }

        if (!IsShared)
        {
            Link.SendTotalCompletedPieces(Score.PlayerCount);
        }

        // Kept in a local because more pieces may lock before the round trip ends. If the count
        // goes from 10 to 13 meanwhile, this callback still confirms only 10. OnWonByOther relies
        // on that figure.
        var sent = Score.PlayerCount;
        NetworkManager.Client.AfterRoundTrip(() => totalInRoom = sent);

        Runtime.Raise(OnScoreChanged, this);
    }

    /// <summary>
    /// HearComputersTotal calls this directly and then checks whether the computer has finished, so
    /// the count must be up to date on return.
    /// </summary>
    private void GameController_OnOtherPlayerTotalCompletedPiecesReceived(int total)
    {
        if (!isGameCompleted && !IsShared)
        {
            CountOther(total);
        }
    }

    private void CountOther(int total)
    {
        Score.CountOther(total);
        Runtime.Raise(OnScoreChanged, this);
    }

    private void onPieceBreak(PiceDetails piece, int gain, MatchSeat seat)
    {
        // Asked before the piece is sent flying, since the landing effect needs to know where it
        // was at the start.
        var (table, isPieceHand) = (Game.Table, Game.Hand.Holds(piece));
        var burst = Game.Board.Tray.Contains(piece) ? 1 : BurstScale(Game.Puzzle.Pieces, Game.Board.isPortrait);
        var cell = Game.Board.Layout.BoxSize.Y / 100;
        Game.PlaceForOther(
            piece,
            setOut: pixel => Effects.Spawn("opponent_break", table.AirLayer, table.AirLayer.FromPixels(pixel), burst * Canvas.StageScale),
            landed: () =>
            {
                UIAudioController.Instance.OnPlayAudioOneShot(GamePlaySounds.instance.Opponent_Piece_Break);
                Effects.Spawn(seat.LockEffect(isPieceHand), table.piceHolder, piece.BodyCentre, cell);
                // A total no higher than the one already known brings no gain, so no number
                // appears.
                if (gain > 0)
                {
                    ShowGain(seat.GainEffect, piece, gain);
                }
            });
    }

    /// <summary>How large a piece bursts that lay on the table. In the tray all are of one size.</summary>
    private static float BurstScale(int pieces, bool isPortrait) => (pieces, isPortrait) switch
    {
        (24, true) or (70, true) => 1.5f,
        (24, false) or (70, false) or (35, true) => 2,
        (35, false) => 2.5f,
        (140, true) => 1.3f,
        (176, true) => 1.2f,
        (140 or 176, false) => 1.5f,
        _ => 1,
    };

    private void ShowGain(string effect, PiceDetails piece, int points)
    {
        // The centre is given in the holder's coordinates, so it goes through pixels into those of
        // the air layer.
        var (air, pixel) = (Game.Table.AirLayer, Game.Table.piceHolder.ToPixels(piece.BodyCentre));
        // If no effect is spawned, nothing is written. One that is must have a Text below it.
        Effects.Spawn(effect, air, air.FromPixels(pixel), Canvas.StageScale)?.Node.GetBelow<Text>()!.Value = $"+{points}";
    }
}
