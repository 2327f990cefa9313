namespace Pexlor;

/// <summary>Board and tray together: shows a state, follows its changes, and answers the player's hand. Pixels are the window's.</summary>
public sealed class TableView : Component
{
    private const float PartPauseSeconds = 0.5f;
    private const float PartSlideSeconds = 1;
    private const float WholeBoardSeconds = 0.5f;
    private const float RevealSeconds = 0.3f;

    /// <summary>A window passes through many shapes while it is dragged; only the one it keeps may move pieces.</summary>
    private const float ResizeRestSeconds = 0.5f;

    private readonly HashSet<PiceDetails> inAir = [];

    [Child("PlayArea")] private PinchZoom zoom = null!;
    [Child("PlayArea/Board/PiceHolder")] private BoardView pieces = null!;
    [Child("PlayArea/Board/PiceHolder/SectionVeil")] private SectionVeil veil = null!;
    [Child("BottomArea")] private TrayView tray = null!;
    [Child("Air")] private Node air = null!;

    private BoardState board = null!;
    private (BoardPart? Part, bool IsPortrait, bool IsComplete) framed;

    /// <summary>What the window showed before its shape began to change. What lay there must not vanish in the next shape.</summary>
    private BoardArea? seenBefore;

    public PinchZoom Zoom => zoom;

    public TrayView Tray => tray;

    /// <summary>An object whose local coordinates are board units; effects are spawned on top of its children.</summary>
    public Node piceHolder => pieces.Node;

    /// <summary>An unmasked object in front of board and tray, for pieces in the air.</summary>
    public Node AirLayer => air;

    /// <summary>What can be seen of the table now, between the tools and the tray, in board units.</summary>
    public BoardArea VisibleArea => zoom.Camera.Visible;

    /// <summary>Pixels to a board unit for the pieces in the tray.</summary>
    public float TrayPixelsPerUnit => tray.PixelsPerUnit;

    /// <summary>The opacity of the locked pieces.</summary>
    public float LockedAlpha { get => pieces.LockedAlpha; set => pieces.LockedAlpha = value; }

    private bool IsInSections => board.Parts.Count > 1 && !board.IsComplete;

    public void Begin(BoardState state, PieceArt art, TableBands bands)
    {
        board = state;
        zoom.Begin(state);
        tray.Begin(state, art, inAir);
        zoom.OnMoved += tray.Fit;
        FollowPart();
        Arrange(bands);
        RevealParkedPieces();
        pieces.Begin(state, art, inAir);
        state.OnChanged += Refresh;
    }

    /// <summary>Lays board and tray out for a window.</summary>
    public void Arrange(TableBands bands)
    {
        seenBefore ??= zoom.Camera.Zoom > 0 ? VisibleArea : null;
        zoom.Node.Cover(bands.PlayArea);
        tray.Arrange(bands);
        zoom.Arrange(bands);
        board.SetOrientation(bands.IsPortrait);
        CancelInvoke(nameof(allPieceUpdatePos));
        Invoke(nameof(allPieceUpdatePos), ResizeRestSeconds);
    }

    /// <summary>Moves the whole view's board by pixels, as far as it may go.</summary>
    public void PanBy(Vector2 pixels) => zoom.PanBy(pixels);

    /// <summary>Shows the whole board again.</summary>
    public void ResetZoom(float seconds)
    {
        if (zoom.IsMovable)
        {
            zoom.ResetByPlayer(seconds);
        }
    }

    public bool IsOverTray(Vector2 pixel) => tray.Contains(pixel);

    /// <summary>The tray piece nearest to a pixel of the tray.</summary>
    public PiceDetails? TrayPieceAt(Vector2 pixel) => tray.PieceAt(pixel);

    /// <summary>The tray slot nearest to a pixel; beyond the last piece, the number of pieces.</summary>
    public int TraySlotAt(Vector2 pixel) => tray.SlotAt(pixel);

    /// <summary>The pixel of a tray slot's middle, where a piece's centre comes to rest; it may be scrolled out of sight.</summary>
    public Vector2 TraySlotCentre(int slot) => tray.SlotCentre(slot);

    /// <summary>Shows the tray as it would be with a piece put into a slot, which stays empty; none shows it as it is.</summary>
    public void ShowTraySlot(PiceDetails piece, int? slot) => tray.ShowGap(piece, slot);

    /// <summary>Leaves pieces out of board and tray while they are in the air, or shows them again.</summary>
    public void SetInAir(IReadOnlyList<PiceDetails> moved, bool isInAir)
    {
        var before = inAir.Count;
        if (isInAir)
        {
            inAir.UnionWith(moved);
        }
        else
        {
            inAir.ExceptWith(moved);
        }

        if (inAir.Count == before)
        {
            return;
        }

        pieces.Refresh();
        tray.Refresh();
    }

    /// <summary>
    /// Makes an object show pieces in board units, upright and lying to each other as in the picture, with the centre of
    /// <paramref name="pivot"/> at its origin. The result sets how high they are held, from 0 (lying) to 1.
    /// </summary>
    public Action<float> ShowPieces(Node node, IReadOnlyList<PiceDetails> shown, PiceDetails pivot) => pieces.ShowPieces(node, shown, pivot).SetHeight;

    private void Refresh()
    {
        pieces.Refresh();
        tray.Refresh();
        FollowPart();
    }

    private void FollowPart()
    {
        var before = framed;
        framed = (board.PresentPart, board.isPortrait, board.IsComplete);
        if (ReferenceEquals(before.Part, framed.Part) && before.IsComplete == framed.IsComplete)
        {
            return;
        }

        var isNextPart = before.Part is not null && before.IsPortrait == framed.IsPortrait && !board.IsComplete;
        var seconds = isNextPart ? PartSlideSeconds : board.IsComplete ? WholeBoardSeconds : 0;
        var delay = isNextPart ? PartPauseSeconds : 0;
        zoom.Frame(Subject(), seconds, delay, margin: IsInSections ? 0 : 1);
        LightPart(seconds, delay);
        if (isNextPart)
        {
            tray.PieceGenerateAnim(delay);
        }
    }

    /// <summary>The whole board, or the present section with half a piece of its neighbours.</summary>
    private BoardArea Subject()
    {
        if (!IsInSections)
        {
            return BoardArea.Around(Vector2.Zero, PuzzleLayout.BoardSize);
        }

        var window = board.Layout.AreaOf(board.PresentPart.Window);
        return BoardArea.Around(window.Centre, window.Size + board.Layout.BoxSize);
    }

    private void LightPart(float seconds, float delay)
    {
        Tween.Kill(veil);
        BoardArea? goal = IsInSections ? board.Layout.AreaOf(board.PresentPart.Box) : null;
        if (seconds > 0 && veil.Lit is { } from)
        {
            // The veil leaves a finished puzzle beyond all its edges.
            var to = goal ?? BoardArea.Around(Vector2.Zero, 3 * PuzzleLayout.BoardSize);
            Tweens.Number(veil, nameof(SectionVeil.Lit), () => 0, share => veil.Lit = from.Towards(to, share), 1, seconds).After(delay).Eased(Ease.CubicInOut);
        }
        else
        {
            veil.Lit = goal;
        }
    }

    private void allPieceUpdatePos()
    {
        var before = seenBefore;
        seenBefore = null;

        // What was left behind in another part stays there; each part fetches the pieces it needs.
        if (board.Parts.Count > 1)
        {
            return;
        }

        var wereInSight = board.totalPiecesList.Where(piece => piece.Group is not null && before?.Contains(piece.BodyCentre) == true).ToList();
        var atRest = new BoardCamera(zoom.Camera.Bands, Subject());
        board.allPieceUpdatePos(zoom.IsMovable ? atRest.Reachable : atRest.Visible);

        // Sorted pieces stay where they lie, and the view makes room for them; but not for a player who has zoomed in on something.
        if (zoom.IsMovable && zoom.Camera.Zoom <= 1 && wereInSight.Exists(piece => !VisibleArea.Contains(piece.BodyCentre)))
        {
            Reveal(wereInSight, RevealSeconds);
        }
    }

    /// <summary>A saved game may come from another window or zoom. Whoever returns to it must not take its parked pieces for lost.</summary>
    private void RevealParkedPieces()
    {
        if (!zoom.IsMovable)
        {
            return;
        }

        board.allPieceUpdatePos(zoom.Camera.Reachable);
        if (board.LooseGroups.Any(group => !group.Members.Any(piece => VisibleArea.Contains(piece.BodyCentre))))
        {
            Reveal(board.LooseGroups.SelectMany(group => group.Members), seconds: 0);
        }
    }

    private void Reveal(IEnumerable<PiceDetails> shown, float seconds) =>
        zoom.Reveal(shown.Aggregate(Subject(), (area, piece) => area.With(BoardArea.Around(piece.Position, piece._MaskSprite.Size))), seconds);
}
