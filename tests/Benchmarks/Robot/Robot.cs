using System.Collections;
using System.Diagnostics;

namespace Pexlor.Benchmarks;

/// <summary>
/// A player made of pointer events. It reads the board to know what to do, acts only through <see cref="Input"/>, and
/// checks the board after every event. Its actions are routines: each step is one frame.
/// </summary>
public sealed partial class Robot(GamePlay game, int seed = 1)
{
    private const int FramesPerDrag = 3;
    private const int MostFramesToWait = 300;

    private readonly Random random = new(seed);
    private Vector2 mouse;

    /// <summary>The share of pieces that are first laid in a wrong place, so that stray pieces and groups come about.</summary>
    public double Mistakes { get; init; } = 0.15;

    public int Drops { get; private set; }

    public TimeSpan TimeSpentChecking { get; private set; }

    private BoardState Board => game.Board;

    private TableView Table => game.Table;

    /// <summary>Plays until the puzzle is complete, or a number of pieces is locked; throws when it gets nowhere.</summary>
    public IEnumerable Solve(int untilLocked = int.MaxValue)
    {
        for (var moves = 0; !game.gameComplete && Board.fixedPieceCount < untilLocked; moves++)
        {
            if (moves > 30 * Board.totalPiecesList.Count + MostFramesToWait)
            {
                throw new RobotException($"stuck with {Board.UnlockedCount} pieces left");
            }

            foreach (var frame in MoveOrUseHelp())
            {
                yield return frame;
            }
        }
    }

    public IEnumerable MoveOrUseHelp() => Helps > 0 && random.NextDouble() < Helps ? UseNextHelp() : Move();

    /// <summary>Makes one move that brings the puzzle nearer to its end, or one mistake.</summary>
    public IEnumerable Move()
    {
        yield return null;
        if (game.gameComplete)
        {
            yield break;
        }

        var piece = ChoosePiece();
        foreach (var frame in Reach(piece))
        {
            yield return frame;
        }

        if (IsGone(piece) || !IsInSight(piece))
        {
            yield break;
        }

        var onTop = piece._IsInScroll ? piece : Board.LoosePieceAt(piece.BodyCentre)!;
        var move = onTop.Group != piece.Group ? ClearAway(onTop, piece.BodyCentre)
            : piece.Turns != 0 && piece._IsInPieceHolder ? Tap(piece)
            : random.NextDouble() < Mistakes ? Carry(piece, AnyCell)
            : Carry(piece, () => PixelOf(piece._DummyPosition - piece._DiffPosition + Tremble()));
        foreach (var frame in move)
        {
            yield return frame;
        }
    }

    /// <summary>Drags a piece that is in sight by the middle of its body, and lets go at a pixel.</summary>
    public IEnumerable Carry(PiceDetails piece, Func<Vector2> goal) => Drag(PixelOf(piece), goal);

    public IEnumerable Tap(PiceDetails piece)
    {
        Press(PixelOf(piece));
        yield return null;
        Release();
    }

    /// <summary>The pixel of the middle of a piece's body, on the board or in the tray.</summary>
    public Vector2 PixelOf(PiceDetails piece) => piece._IsInPieceHolder
        ? PixelOf(piece.BodyCentre)
        : Table.Tray.ShownCentre(piece)
            - QuarterTurns.Rotate(piece._DiffPosition, piece.Turns) * new Vector2(1, -1) * Table.TrayPixelsPerUnit;

    public Vector2 PixelOf(Vector2 boardPoint) => Table.piceHolder.ToPixels(boardPoint);

    /// <summary>Whether a press can reach the place where a piece lies.</summary>
    public bool IsInSight(PiceDetails piece)
    {
        if (piece._IsInPieceHolder ? !Table.VisibleArea.Contains(piece.BodyCentre) : Board.TraySlotOf(piece) < 0)
        {
            return false;
        }

        var pixel = PixelOf(piece);
        return Table.IsOverTray(pixel) == piece._IsInScroll && HitTest.At(pixel)?.IsWithin(game.Hand.Node) == true;
    }

    /// <summary>Somebody else on the same board has placed it, or has ended the game.</summary>
    private bool IsGone(PiceDetails piece) => piece._IsFixed || game.gameComplete;

    private PiceDetails ChoosePiece()
    {
        var loose = Board.LooseGroups.Reverse()
            .Select(group => group.Members.Where(Board.IsInPresentPart).OrderByDescending(IsInSight).FirstOrDefault())
            .OfType<PiceDetails>();
        if ((Board.Tray.Count == 0 || random.Next(3) > 0) && loose.FirstOrDefault(piece => !Fit.IsAtPlace(piece)) is { } stray)
        {
            return stray;
        }

        if (Board.Tray.Count == 0)
        {
            return loose.First();
        }

        var offered = Board.Tray.Where(IsInSight).Take(6).ToList();
        return offered.Count > 0 ? offered[random.Next(offered.Count)] : Board.Tray[0];
    }

    /// <summary>Scrolls the tray, zooms out or waits for the board to slide, until a piece and its place are in sight.</summary>
    private IEnumerable Reach(PiceDetails piece)
    {
        for (var frames = 0; frames < MostFramesToWait; frames++)
        {
            // A match that has lost its line covers the board until it is back, which may take a minute.
            if (IsGone(piece) || game.IsCovered)
            {
                yield break;
            }

            var seesPlace = Table.VisibleArea.Contains(piece._DummyPosition - piece._DiffPosition);

            // A group may reach under the tools or out of the window; the next move takes it by a member that can be seen.
            if (seesPlace && (IsInSight(piece) || piece.Group?.Members.Where(Board.IsInPresentPart).Any(IsInSight) == true))
            {
                yield break;
            }

            if (piece._IsInScroll && seesPlace)
            {
                ScrollTrayTowards(piece);
            }
            else if (!Board.InParts)
            {
                Input.Wheel(PixelOf(Table.VisibleArea.Centre), -Vector2.UnitY);
            }

            yield return null;
        }

        throw new RobotException($"{piece} is out of reach");
    }

    private void ScrollTrayTowards(PiceDetails piece)
    {
        if (Board.Tray.FirstOrDefault(IsInSight) is { } seen)
        {
            Input.Wheel(PixelOf(seen), new Vector2(0, 0.3f * Math.Sign(Board.TraySlotOf(seen) - Board.TraySlotOf(piece))));
        }
    }

    /// <summary>Takes away what covers the wanted piece: into the tray when that is possible.</summary>
    private IEnumerable ClearAway(PiceDetails cover, Vector2 at) => Drag(PixelOf(at), () =>
        cover.Group is { IsLone: true } && Board.Tray.FirstOrDefault(IsInSight) is { } inTray ? PixelOf(inTray) : AnyCell());

    private IEnumerable Drag(Vector2 from, Func<Vector2> goal)
    {
        Press(from);
        // The detour makes sure that even the shortest way is a drag and not a tap.
        MoveMouse(from + new Vector2(-9, -9));
        if (!game.Hand.IsHolding)
        {
            throw new RobotException($"a drag from {from} took no piece");
        }

        for (var frame = 1; frame <= FramesPerDrag; frame++)
        {
            yield return null;
            if (random.NextDouble() < Interruptions / FramesPerDrag)
            {
                foreach (var step in Interrupt())
                {
                    yield return step;
                }

                break;
            }

            MoveMouse(Vector2.Lerp(from, goal(), (float)frame / FramesPerDrag));
        }

        Release();
        Drops++;
    }

    private Vector2 Tremble() => (new Vector2(random.NextSingle(), random.NextSingle()) - new Vector2(0.5f)) * 0.4f * Board.Layout.BoxSize;

    private Vector2 AnyCell()
    {
        var window = Board.PresentPart.Window;
        var cell = Board.Layout.CellCentre(random.Next(window.FirstColumn, window.LastColumn + 1), random.Next(window.FirstRow, window.LastRow + 1));
        return PixelOf(Table.VisibleArea.Clamp(cell));
    }

    private void Press(Vector2 pixel)
    {
        MoveMouse(pixel);
        Input.Press(pixel);
        Check();
    }

    private void MoveMouse(Vector2 pixel)
    {
        mouse = pixel;
        Input.Move(pixel);
        Check();
    }

    private void Release()
    {
        Input.Release(mouse);
        Check();
        if (game.Hand.IsHolding)
        {
            throw new RobotException("a piece stayed in the hand");
        }
    }

    /// <summary>Throws when the board is not whole.</summary>
    internal void Check()
    {
        var start = Stopwatch.GetTimestamp();
        if (BoardCheck.Faults(Board).FirstOrDefault() is { } fault)
        {
            throw new RobotException(fault);
        }

        var inAir = Table.AirLayer.AllBelow<AirPieces>().SelectMany(air => air.Pieces).ToList();
        if (inAir.Distinct().Count() != inAir.Count)
        {
            throw new RobotException("a piece is in the air twice");
        }

        TimeSpentChecking += Stopwatch.GetElapsedTime(start);
    }
}
