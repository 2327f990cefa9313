namespace Pexlor;

/// <summary>One piece: where it belongs, its shape and neighbours, and where it is now. Only the board's rules change it.</summary>
public sealed class PiceDetails
{
    /// <summary>The piece's number: row times columns plus column.</summary>
    public required int _PiceName { get; init; }

    public required int _ColumnId { get; init; }

    public required int _RowId { get; init; }

    /// <summary>It lies anywhere on the picture's border, not only in a corner.</summary>
    public required bool _IsCornerPice { get; init; }

    /// <summary>Its centre in the layout document, before the cut is mirrored.</summary>
    public required Vector2 _OriginalPosition { get; init; }

    /// <summary>Its centre in the finished puzzle, and so also the place where the picture is cut for it.</summary>
    public required Vector2 _DummyPosition { get; init; }

    /// <summary>From the centre of its cell to its own centre, which the knobs pull aside.</summary>
    public required Vector2 _DiffPosition { get; init; }

    /// <summary>Its shape, already mirrored with the cut.</summary>
    public required PieceMask _MaskSprite { get; init; }

    public int _PiceBelongsPartPortrait { get; internal set; }

    public int _PiceBelongsPartLandscape { get; internal set; }

    public PiceDetails? _LeftAdjacentPiece { get; private set; }

    public PiceDetails? _RightAdjacentPiece { get; private set; }

    public PiceDetails? _DownAdjacentPiece { get; private set; }

    public PiceDetails? _UpAdjacentPiece { get; private set; }

    /// <summary>The side neighbours that exist: left, right, down, up.</summary>
    public PiceDetails[] _AdjacentPieces { get; private set; } = [];

    /// <summary>The diagonal neighbours that exist (left-down, right-down, left-upper, right-upper), then the side ones.</summary>
    public PiceDetails[] _AllAdjacentPieces { get; private set; } = [];

    /// <summary>It is locked in its place for good.</summary>
    public bool _IsFixed { get; internal set; }

    /// <summary>It lies on the board, loose or locked.</summary>
    public bool _IsInPieceHolder => _IsFixed || Group is not null;

    /// <summary>It is off the board: in the tray, or waiting for its part or for the end of the edges filter.</summary>
    public bool _IsInScroll => !_IsInPieceHolder;

    /// <summary>A tap no longer turns it: it stands upright in a group large enough to be sure of.</summary>
    public bool _IsRotated => _IsFixed || (Turns == 0 && Group?.Members.Count > 3);

    /// <summary>The pieces it moves with, itself included; none in the tray and once it is locked.</summary>
    public PieceGroup? Group { get; internal set; }

    /// <summary>The numbers of its group joined by "_"; empty unless it is joined to other loose pieces.</summary>
    public string _ConnectedPices => Group?.Text ?? "";

    /// <summary>Its centre on the board. It means nothing while the piece is in the tray.</summary>
    public Vector2 Position { get; internal set; }

    /// <summary>Quarter turns anticlockwise, 0 to 3; it keeps them in the tray.</summary>
    public int Turns { get; internal set; }

    /// <summary>Degrees anticlockwise.</summary>
    public float Angle => Turns * 90;

    /// <summary>The middle of its body, knobs aside: the point that settles on the lattice and that it turns around.</summary>
    public Vector2 BodyCentre => Position - QuarterTurns.Rotate(_DiffPosition, Turns);

    /// <summary>A point of the board as the piece's mask sees it.</summary>
    public Vector2 ToMask(Vector2 boardPoint) => QuarterTurns.Rotate(boardPoint - Position, -Turns);

    /// <summary>Where another piece's centre must be for the two to lie as in the picture.</summary>
    public Vector2 PlaceOf(PiceDetails other) => Position + QuarterTurns.Rotate(other._DummyPosition - _DummyPosition, Turns);

    /// <summary>Its outline in the finished puzzle, for a canvas (y down) that has the picture's centre at a pixel.</summary>
    public SKPath OutlineInPicture(float pixelsPerUnit = 1, SKPoint centre = default) =>
        _MaskSprite.ToPath(pixelsPerUnit, centre + new SKPoint(_DummyPosition.X * pixelsPerUnit, -_DummyPosition.Y * pixelsPerUnit));

    public override string ToString() => $"piece {_PiceName}";

    /// <summary>Links the neighbours, which are looked up by columns to the right and rows down.</summary>
    internal void LinkNeighbours(Func<int, int, PiceDetails?> at)
    {
        _LeftAdjacentPiece = at(-1, 0);
        _RightAdjacentPiece = at(1, 0);
        _DownAdjacentPiece = at(0, 1);
        _UpAdjacentPiece = at(0, -1);
        _AdjacentPieces = Existing(_LeftAdjacentPiece, _RightAdjacentPiece, _DownAdjacentPiece, _UpAdjacentPiece);
        _AllAdjacentPieces = [.. Existing(at(-1, 1), at(1, 1), at(-1, -1), at(1, -1)), .. _AdjacentPieces];
    }

    private static PiceDetails[] Existing(params PiceDetails?[] pieces) => [.. pieces.OfType<PiceDetails>()];
}
