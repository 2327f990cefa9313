using System.Collections;

namespace Pexlor;

/// <summary>A hand that shows how a piece is dragged out of the tray. Only in the tutorial does it give the piece's place away.</summary>
public sealed class helpObject : Component
{
    private const float CarrySeconds = 1.4f;

    [Child("Piece")] private Node ghost = null!;
    [Child("Hand")] private Node hand = null!;

    private GamePlay game = null!;
    private PiceDetails? piece;
    private float way;

    /// <summary>After this many drags the lesson ends by itself; 0 for never.</summary>
    public int Passes { get; set; }

    protected override void Start()
    {
        game = Node.GetAbove<GamePlay>()!;
        piece = ChoosePiece();
        Node.Group().Alpha = 0;
        if (piece is not null)
        {
            StartRoutine(Demonstrate(piece));
        }
    }

    // The ends of the way are asked for in each frame: the tray may scroll and the window change meanwhile.
    protected override void LateUpdate()
    {
        if (piece is null || piece._IsFixed)
        {
            return;
        }

        var table = game.Table;
        var board = table.piceHolder;
        var (from, fromScale) = piece._IsInScroll
            ? (table.TraySlotCentre(game.Board.TraySlotOf(piece)), table.TrayPixelsPerUnit)
            : (board.ToPixels(piece.Position), board.PixelsPerUnit);
        var to = board.ToPixels(game.Puzzle.IsTutorial ? piece._DummyPosition : table.VisibleArea.Centre);

        Node.WorldPosition = Screen.ToWorld(Vector2.Lerp(from, to, way));
        ghost.Scale = new Vector2(float.Lerp(fromScale, board.PixelsPerUnit, way) / Node.PixelsPerUnit);
    }

    private PiceDetails? ChoosePiece()
    {
        if (game.Lessons.xposforHelp is not { } first)
        {
            return game.Table.TrayPieceAt(game.Tray.Node.PixelBounds.Center) ?? game.Board.Tray.LastOrDefault();
        }

        if (first._IsInScroll)
        {
            game.Tray.Reveal(first);
        }

        return first;
    }

    private IEnumerator Demonstrate(PiceDetails shown)
    {
        var lift = game.Table.ShowPieces(ghost, [shown], shown);
        for (var pass = 0; Passes == 0 || pass < Passes; pass++)
        {
            way = 0;
            yield return Node.FadeTo(1, 0.3f);
            yield return hand.ScaleTo(0.86f, 0.2f);
            lift(1);
            yield return Tweens.Number(this, nameof(way), () => way, value => way = value, 1, CarrySeconds).Eased(Ease.CubicInOut);
            lift(0);
            yield return hand.ScaleTo(1, 0.2f);
            yield return Node.FadeTo(0, 0.3f).After(0.5f);
            yield return Wait.Seconds(0.6);
        }

        Node.GetAbove<Lesson>()!.Close();
    }
}
