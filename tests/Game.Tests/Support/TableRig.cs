namespace Pexlor.Tests;

/// <summary>The whole game with a board open on a small picture.</summary>
internal sealed class TableRig : IDisposable
{
    private readonly TestGame game = new();

    public TableRig(int pieces, bool inParts = false, float locked = 0, int loose = 0)
    {
        Game = BoardSamples.Open(TestBoard.Plain(pieces) with { InParts = inParts }, locked, loose);
    }

    public GamePlay Game { get; }

    public HeadlessHost Host => game.Host;

    public BoardState Board => Game.Board;

    public TableView Table => Game.Table;

    public BoardCamera Camera => Game.Zoom.Camera;

    public Vector2 PixelOf(Vector2 boardPoint) => Table.piceHolder.ToPixels(boardPoint);

    /// <summary>The faces that are switched on below an object of the screen.</summary>
    public List<PieceImage> Faces(string path) => [.. Game.Node.Find(path)!.AllBelow<PieceImage>().Where(face => face.IsLive)];

    /// <summary>At rest, every piece on the board or in the tray's view is drawn once, where the hand looks for it.</summary>
    public void AssertShowsTheState()
    {
        var onBoard = Faces("Table/PlayArea");
        Assert.Equal(Board.totalPiecesList.Where(piece => piece._IsInPieceHolder), onBoard.Select(face => face.Piece).OrderBy(piece => piece._PiceName));
        Assert.All(onBoard, face => Assert.InRange(Vector2.Distance(face.Node.ToPixels(default), PixelOf(face.Piece.Position)), 0, 0.1f));

        var inTray = Faces("Table/BottomArea");
        var window = new Rect(default, new Vector2(Screen.Width, Screen.Height));
        Assert.Empty(Board.Tray.Where((_, slot) => window.Contains(Table.TraySlotCentre(slot))).Except(inTray.Select(face => face.Piece)));
        Assert.All(inTray, face => Assert.Equal(face.Piece, Table.TrayPieceAt(face.Node.ToPixels(default))));
        Assert.Empty(Faces("Table/Air"));
    }

    public void Dispose() => game.Dispose();
}
