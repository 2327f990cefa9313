namespace Pexlor;

// The moves of play. Each is decided by the board's state inside the call, and then shown by pieces in the air.
public sealed partial class GamePlay
{
    private const float GlideSeconds = 0.1f;
    private const float TurnSeconds = 0.2f;
    internal const float TrayFlightSeconds = 0.2f;
    private const float HintFlightSeconds = 0.45f;

    /// <summary>Anything that a saved game holds has changed.</summary>
    public event Action? OnBoardChanged;

    /// <summary>Any press on the board or the tray, before it takes a piece.</summary>
    public event Action? OnTablePressed;

    public event Action<PiceDetails>? OnPieceLifted;

    public event Action<PiceDetails>? OnPieceTurned;

    /// <summary>A drop, a turn, a hint or another player's move has been decided; its pieces are still gliding.</summary>
    public event Action<DropResult>? OnPieceDropped;

    /// <summary>The pieces of a move have come to rest.</summary>
    public event Action<DropResult>? OnPieceLanded;

    /// <summary>The last piece has been locked; it is still gliding.</summary>
    public event Action? OnPuzzleCompleted;

    /// <summary>The state of the puzzle; there from <see cref="BeginPlay"/> on.</summary>
    public BoardState Board { get; private set; } = null!;

    public PointerManager Hand { get; private set; } = null!;

    public JoinScore Score { get; } = new();

    /// <summary>Play is over: the board is full, or a match has been decided.</summary>
    public bool gameComplete => hasPlayEnded || Board is { IsComplete: true };

    private static float MagnetSeconds => DataManagerScript.Instance.isMegneticEffectActivated ? GlideSeconds : 0;

    /// <summary>Opens a board, which the table already shows, to the player.</summary>
    public void BeginPlay(BoardState board)
    {
        Board = board;
        (Score.IsTutorial, Score.IsMatch) = (Puzzle.IsTutorial, Kind.IsMatch);
        Score.Begin(board);
        Hand = Node.GetBelow<PointerManager>()!;
        Hand.Begin(this);
        board.OnChanged += () => Runtime.Raise(OnBoardChanged, this);
    }

    /// <summary>Flies a piece, from the board or the tray and with its group, into its place.</summary>
    public DropResult PlusPower(PiceDetails piece)
    {
        Hand.Cancel();
        if (piece._IsFixed)
        {
            return Board.PlusPower(piece);
        }

        var air = Raise(piece);
        air.Pose = air.Pose with { Height = 1 };
        return Show(Board.PlusPower(piece), air, HintFlightSeconds);
    }

    /// <summary>Takes a piece and its group off the table; those still gliding land first.</summary>
    internal AirPieces Raise(PiceDetails piece) => Raise(piece, piece.Group?.Members ?? [piece]);

    internal void AnnounceTablePressed() => Runtime.Raise(OnTablePressed, this);

    internal void AnnounceLifted(AirPieces air)
    {
        StopIdleHint();
        if (air.Pivot._IsInScroll)
        {
            UIAudioController.Instance.OnPlayAudioOneShot(GamePlaySounds.instance.puzzle_piece_Drag);
        }

        ShowLastPieceTrail(air);
        Runtime.Raise(OnPieceLifted, air.Pivot, this);
    }

    internal void Drop(AirPieces air, Vector2 position) => Show(Board.FixWithPosition(air.Pivot, position), air, MagnetSeconds);

    internal void Tap(AirPieces air)
    {
        var turns = Board.CanTurn(air.Pivot);
        if (turns)
        {
            Sound.Play("piece-rotate");
        }

        Show(Board.Tap(air.Pivot), air, turns ? TurnSeconds : MagnetSeconds, isTap: true);
        if (turns)
        {
            Runtime.Raise(OnPieceTurned, air.Pivot, this);
        }
    }

    internal void PutIntoTray(AirPieces air, int slot)
    {
        Board.PuttingBackPice(air.Pivot, slot);
        RestartIdleHint();
        air.Land(TrayFlightSeconds, PlayTraySound);
    }

    internal void LetReturn(AirPieces air)
    {
        RestartIdleHint();
        air.Land(TrayFlightSeconds);
    }

    internal static void PlayTraySound() => UIAudioController.Instance.OnPlayAudioOneShot(GamePlaySounds.instance.puzzle_piece_Drag_Reverse);

    private AirPieces Raise(PiceDetails pivot, IReadOnlyList<PiceDetails> pieces)
    {
        Settle(pieces);
        return AirPieces.Raise(Board, Table, pivot, pieces);
    }

    /// <summary>Ends the flights and the lights of pieces that are about to move.</summary>
    internal void Settle(IReadOnlyList<PiceDetails> pieces)
    {
        var taken = pieces.ToHashSet();
        foreach (var flight in Table.AirLayer.AllBelow<AirPieces>().Where(flight => taken.Overlaps(flight.Pieces)).ToList())
        {
            flight.PutDown();
        }

        PieceGlow.Remove(Table.piceHolder, taken);
    }

    private void AnnounceMove(DropResult drop)
    {
        RestartIdleHint();
        Runtime.Raise(OnPieceDropped, drop, this);
        if (drop.PuzzleCompleted)
        {
            EndPlay();
            Runtime.Raise(OnPuzzleCompleted, this);
        }
    }

    private DropResult Show(DropResult drop, AirPieces air, float seconds, bool isTap = false)
    {
        foreach (var (pieces, shift) in drop.Aligned)
        {
            var neighbour = Raise(pieces[0], pieces);
            neighbour.Pose = neighbour.Pose with { Body = neighbour.Pose.Body - shift };
            neighbour.Land(seconds);
        }

        // In a match a tap that changes nothing is no move, and does not end a streak.
        var cheer = Kind.IsMatch && isTap && !drop.Joined && !Board.isRotateMode ? default : Score.Count(drop, Board.isRotateMode);
        AnnounceMove(drop);

        air.Land(seconds, () =>
        {
            if (drop.Joined || drop.Locked.Count > 0)
            {
                onPieceJoinAnimation(drop, cheer);
            }
            else if (!isTap)
            {
                Sound.Play("piece-drop");
            }

            Runtime.Raise(OnPieceLanded, drop, this);
        });
        return drop;
    }
}
