namespace Pexlor;

/// <summary>Shows the pieces that the board's state offers, in a band that scrolls. Only those in sight have active objects.</summary>
public sealed class TrayView : Component
{
    private const float DealSeconds = 0.45f;

    /// <summary>How much later the last piece in sight sets out than the first.</summary>
    private const float DealStagger = 0.4f;

    private const float RimWidth = 3;
    private const float BarWidth = 10;

    /// <summary>No less than the bar's reach, or it would take presses from pieces that lie beside the tray.</summary>
    private const float BarMargin = 9;
    private const float BarEnds = 16;

    private readonly List<TrayPiece> offered = [];
    private readonly List<PiceDetails> inSight = [];

    /// <summary>The slots that others have emptied under the pointer, in order. Were they closed at once, it would pick up a neighbour.</summary>
    private readonly List<int> vacant = [];

    [Child("Scroll")] private ScrollManager scrlRect = null!;
    [Child("Scroll/Container")] private Node scrollContainer = null!;
    [Child("Rim")] private Node rim = null!;
    [Child("Bar")] private Node bar = null!;

    private BoardState? board;
    private IReadOnlySet<PiceDetails> inAir = null!;
    private SharpPieces sharp = null!;
    private TrayPiece[] all = [];
    private TableBands bands;
    private float pieceSize;
    private (PiceDetails Piece, int Slot)? gap;
    private float offsetWhenVacant;

    /// <summary>At 0 the pieces wait beside the window.</summary>
    private float dealTime;

    private bool isStale;
    private bool wasFiltered;

    /// <summary>The row at the start of the view before the edges filter went on.</summary>
    private float unfilteredRow;

    public TrayGrid Grid { get; private set; }

    public ScrollView Scroll => scrlRect;

    public float PixelsPerUnit => Grid.Scale * Node.PixelsPerUnit;

    private float FirstRow { get => scrlRect.Offset / Grid.Slot.Y; set => scrlRect.Offset = Math.Clamp(value * Grid.Slot.Y, 0, scrlRect.MaxOffset); }

    /// <param name="leftOut">The pieces that are in the air, whose slots stay empty.</param>
    public void Begin(BoardState state, PieceArt art, IReadOnlySet<PiceDetails> leftOut)
    {
        (board, inAir, sharp) = (state, leftOut, new SharpPieces(art));
        all = [.. state.totalPiecesList.Select(piece => new TrayPiece(piece))];
        pieceSize = state.totalPiecesList.Max(piece => Math.Max(piece._MaskSprite.Size.X, piece._MaskSprite.Size.Y));
        scrlRect.OnScroll += Place;
    }

    public void Arrange(TableBands window)
    {
        bands = window;
        Node.Cover(window.Tray);
        scrlRect.Horizontal = window.IsPortrait;
        var size = Node.Size;
        rim.Cover(window.IsPortrait
            ? Rect.Around(new Vector2(0, (size.Y - RimWidth) / 2), size with { Y = RimWidth })
            : Rect.Around(new Vector2((size.X - RimWidth) / (window.IsTrayLeft ? 2 : -2), 0), size with { X = RimWidth }));
        bar.Cover(window.IsPortrait
            ? Rect.Around(new Vector2(0, BarMargin + (BarWidth - size.Y) / 2), new Vector2(size.X - 2 * BarEnds, BarWidth))
            : Rect.Around(new Vector2((size.X - BarWidth) / 2 - BarMargin, 0), new Vector2(BarWidth, size.Y - 2 * BarEnds)));
        scrollContainer.AnchoredPosition = Vector2.Zero;
        isStale = true;
    }

    /// <summary>Lets the pieces fill their lanes. Those at the start of the view stay there.</summary>
    public void Fit()
    {
        var grid = TrayGrid.For(board!.PresentPart.Window.Cells, bands, pieceSize);
        if (grid == Grid)
        {
            return;
        }

        var isFirst = Grid == default;
        var rowsForOne = (float)Grid.Lanes / grid.Lanes;
        var row = isFirst ? 0 : FirstRow * rowsForOne;
        unfilteredRow *= rowsForOne;
        Grid = grid;
        if (isFirst)
        {
            sharp.Follow(PixelsPerUnit);
        }

        if (rowsForOne != 1)
        {
            Refresh(glides: false);
        }

        SizeContainer();
        FirstRow = row;
    }

    /// <summary>Shows the state as it is now; pieces glide to close a gap or to make one.</summary>
    public void Refresh(bool glides = true)
    {
        var order = board!.Tray.ToList();
        if (gap is var (piece, slot))
        {
            order.Remove(piece);
            order.Insert(Math.Min(slot, order.Count), piece);
        }

        var isFilterSwitched = wasFiltered != board.cornerStatus;
        for (var index = 0; index < order.Count; index++)
        {
            var item = all[order[index]._PiceName];
            item.SendTo(Grid.CellOf(SlotShown(index)), glides: glides && item.IsOffered && !isFilterSwitched && !inAir.Contains(item.Piece));
        }

        offered.ForEach(item => item.IsOffered = false);
        offered.Clear();
        offered.AddRange(order.Select(shown => all[shown._PiceName]));
        offered.ForEach(item => item.IsOffered = true);

        var row = FirstRow;
        SizeContainer();
        if (isFilterSwitched)
        {
            FollowFilter(row);
        }

        // At its end the tray has become too short for where it stands, and would jump back.
        if (scrlRect.Offset > scrlRect.MaxOffset)
        {
            scrlRect.GlideTo(scrlRect.MaxOffset);
        }
    }

    /// <summary>Keeps a slot empty for a piece that hovers over the tray, unless the edges filter would hide it there; none closes it again.</summary>
    public void ShowGap(PiceDetails piece, int? slot)
    {
        gap = slot is { } wanted && (piece._IsCornerPice || !board!.cornerStatus) ? (piece, wanted) : null;
        vacant.Clear();
        Refresh();
    }

    /// <summary>Keeps the slot of a piece empty that somebody else is taking, as long as the pointer rests on the tray.</summary>
    public void LeaveVacant(PiceDetails piece)
    {
        if (gap is null && offered.FindIndex(item => item.Piece == piece) is >= 0 and var index && RestsOnTray)
        {
            vacant.Add(SlotShown(index));
            vacant.Sort();
            offsetWhenVacant = scrlRect.Offset;
        }
    }

    /// <summary>Deals the pieces in from the side, from the tray's start. They can be taken meanwhile.</summary>
    public void PieceGenerateAnim(float delay = 0)
    {
        FirstRow = unfilteredRow = 0;
        UIAudioController.Instance.OnPlayAudioOneShot(GamePlaySounds.instance.pieces_generate_sounds, delay);
        Deal(delay);
    }

    /// <summary>Scrolls a piece to the middle of the view.</summary>
    public void Reveal(PiceDetails piece)
    {
        if (board!.TraySlotOf(piece) is >= 0 and var slot)
        {
            scrlRect.GlideTo(Grid.CentreOf(Grid.CellOf(slot)).Y - scrlRect.ViewLength / 2);
        }
    }

    /// <summary>Whether a pixel lies on the tray, or beyond it outside the window.</summary>
    public bool Contains(Vector2 pixel)
    {
        var point = Node.FromPixels(pixel);
        return bands.IsPortrait ? point.Y <= Node.Rect.Max.Y : bands.IsTrayLeft ? point.X <= Node.Rect.Max.X : point.X >= Node.Rect.Min.X;
    }

    /// <summary>The pixel that is level with another, halfway across the tray.</summary>
    public Vector2 NearestOnMiddleLine(Vector2 pixel)
    {
        var middle = Node.PixelBounds.Center;
        return bands.IsPortrait ? middle with { X = pixel.X } : middle with { Y = pixel.Y };
    }

    public int SlotAt(Vector2 pixel) => Math.Min(Grid.SlotAt(PlaceAt(pixel)), board!.Tray.Count);

    public Vector2 SlotCentre(int slot) => CellCentre(Grid.CellOf(slot));

    /// <summary>The piece that is shown nearest to a pixel; while the tray closes a gap, that need not be the one whose slot is there.</summary>
    public PiceDetails? PieceAt(Vector2 pixel)
    {
        var place = PlaceAt(pixel);
        var (nearest, least) = ((PiceDetails?)null, float.MaxValue);
        foreach (var item in offered)
        {
            var apart = Grid.CentreOf(item.Cell) - place;
            if (Math.Abs(apart.Y) <= Grid.Slot.Y / 2 && Math.Abs(apart.X) <= Grid.Slot.X && apart.Length() < least)
            {
                (nearest, least) = (item.Piece, apart.Length());
            }
        }

        return nearest;
    }

    /// <summary>The pixel at which an offered piece is shown, also on its way to another slot.</summary>
    public Vector2 ShownCentre(PiceDetails piece) => CellCentre(all[piece._PiceName].Cell);

    protected override void LateUpdate()
    {
        if (board is null)
        {
            return;
        }

        if (vacant.Count > 0 && (!RestsOnTray || scrlRect.Offset != offsetWhenVacant))
        {
            vacant.Clear();
            Refresh();
        }

        foreach (var item in offered)
        {
            isStale |= item.Advance(Clock.RealDelta);
        }

        if (sharp.Follow(PixelsPerUnit))
        {
            isStale = true;
            foreach (var face in scrollContainer.AllBelow<PieceImage>())
            {
                face.Invalidate();
            }
        }

        if (isStale)
        {
            Place();
        }
    }

    protected override void Destroyed() => sharp?.Dispose();

    private bool RestsOnTray => Input.LastPointerKind == PointerKind.Mouse && !Input.IsPointerDown && Contains(Input.MousePosition);

    private Vector2 UpperLeft => new(Node.Rect.Min.X, Node.Rect.Max.Y);

    private Vector2 PlaceAt(Vector2 pixel)
    {
        var point = Node.FromPixels(pixel) - UpperLeft;
        return (bands.IsPortrait ? new Vector2(-point.Y, point.X) : new Vector2(point.X, -point.Y)) + new Vector2(0, scrlRect.Offset);
    }

    private Vector2 CellCentre(Vector2 cell) => Node.ToPixels(UpperLeft + FromCorner(Grid.CentreOf(cell) - new Vector2(0, scrlRect.Offset)));

    private Vector2 FromCorner(Vector2 place) => bands.IsPortrait ? new(place.Y, -place.X) : new(place.X, -place.Y);

    private int SlotShown(int index) => vacant.Aggregate(index, (slot, empty) => empty <= slot ? slot + 1 : slot);

    private void SizeContainer()
    {
        scrollContainer.Size = Vector2.Abs(FromCorner(new Vector2(bands.TrayThickness, Grid.LengthOf(offered.Count + vacant.Count))));
        isStale = true;
    }

    private void FollowFilter(float row)
    {
        wasFiltered = board!.cornerStatus;
        if (wasFiltered)
        {
            unfilteredRow = row;
        }

        FirstRow = wasFiltered ? 0 : unfilteredRow;
        Deal(delay: 0);
    }

    private void Deal(float delay)
    {
        void Show(float time) => (dealTime, isStale) = (time, true);

        Show(0);
        Tweens.Number(this, nameof(dealTime), () => 0, Show, DealSeconds + DealStagger, DealSeconds + DealStagger).After(delay).Eased(Ease.Linear);
    }

    private void Place()
    {
        isStale = false;
        inSight.Clear();
        var (start, length) = (scrlRect.Offset, scrlRect.ViewLength);
        foreach (var item in all)
        {
            var place = Grid.CentreOf(item.Cell);
            if (!item.IsOffered || place.Y < start - Grid.Slot.Y || place.Y > start + length + Grid.Slot.Y || inAir.Contains(item.Piece))
            {
                item.Hide();
                continue;
            }

            var setOut = DealStagger * Math.Clamp((place.Y - start) / length, 0, 1);
            var away = (1 - Ease.CubicOut.At((dealTime - setOut) / DealSeconds)) * (bands.TrayThickness + Grid.Slot.Y / 2);
            place.X += bands is { IsPortrait: false, IsTrayLeft: true } ? -away : away;
            item.Show(scrollContainer, sharp, FromCorner(place), Grid.Scale);
            inSight.Add(item.Piece);
        }

        sharp.Prepare(inSight);
    }
}
