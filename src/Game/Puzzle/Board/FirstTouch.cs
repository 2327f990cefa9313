namespace Pexlor;

/// <summary>The types at work when a board opens and its first piece is moved. Compiled by then, they hold up no frame.</summary>
internal static class FirstTouch
{
    public static readonly Type[] Types =
    [
        typeof(GamePlay), typeof(PuzzleStart), typeof(PuzzleLayout), typeof(PiceDetails), typeof(PieceGroup), typeof(BoardState), typeof(DropResult), typeof(JoinScore),
        typeof(TableView), typeof(TableBands), typeof(TableBackground), typeof(BoardView), typeof(BoardCamera), typeof(PinchZoom), typeof(OnFreeTable),
        typeof(TrayView), typeof(TrayGrid), typeof(TrayPiece), typeof(PointerManager), typeof(Draggable), typeof(AirPieces), typeof(PiecePose),
        typeof(PieceArt), typeof(PieceCluster), typeof(PieceShadow), typeof(PieceShadows), typeof(PieceGlow), typeof(SharpPieces), typeof(PuzzleAtlas), typeof(AtlasCache),
        typeof(LessonPlan), typeof(SaveGameData), typeof(SaveGameDocument), typeof(SaveName), typeof(AutoSave),
    ];
}
