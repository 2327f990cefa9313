namespace Pexlor;

/// <summary>How a window is shared between tools, tray and free table, in interface units from its middle, y up.</summary>
/// <param name="PanelThickness">The height of the band above the free table in which a match shows its players.</param>
/// <param name="HasManyPieces">So many that the tray is wider where the window has room.</param>
public readonly record struct TableBands(Vector2 Window, bool IsPortrait, bool IsTrayLeft, float PanelThickness = 0, bool HasManyPieces = false)
{
    private const float UsualTray = 206;
    private const float WideTray = 294;

    public float ToolsThickness => IsPortrait ? 150 : 132;

    public float TrayThickness => IsPortrait ? 196 : HasWideTray ? WideTray : UsualTray;

    /// <summary>Nothing but the table beside the board gives way to it: the board stays as large.</summary>
    public bool HasWideTray
    {
        get
        {
            var room = Window - new Vector2(ToolsThickness + WideTray, PanelThickness) - 2 * BoardMargin;
            return HasManyPieces && !IsPortrait && room.X / room.Y >= PuzzleLayout.BoardSize.X / PuzzleLayout.BoardSize.Y;
        }
    }

    /// <summary>A window narrower than the stage shrinks tools and cards as it shrinks the stage.</summary>
    public float ControlScale => IsPortrait ? Math.Min(1, Window.X / Canvas.NarrowestStage) : 1;

    /// <summary>The least room between the board and each end of the free table.</summary>
    public Vector2 BoardMargin => IsPortrait ? new(18, 40) : new(20, 38);

    public Rect Tools => IsPortrait
        ? Whole with { Min = Whole.Min with { Y = Whole.Max.Y - ToolsThickness } }
        : Column(ToolsThickness, atLeft: !IsTrayLeft);

    public Rect Tray => IsPortrait
        ? Whole with { Max = Whole.Max with { Y = Whole.Min.Y + TrayThickness } }
        : Column(TrayThickness, atLeft: IsTrayLeft);

    /// <summary>Where the board can show: everywhere but under the tray.</summary>
    public Rect PlayArea => Between(tools: 0);

    /// <summary>The table between tools, panel and tray.</summary>
    public Rect Free => Between(ToolsThickness).Inset(new Edges(Left: 0, Top: PanelThickness * ControlScale, Right: 0, Bottom: 0));

    public Rect Panel => new(Free.Min with { Y = Free.Max.Y }, Between(ToolsThickness).Max);

    private Rect Whole => Rect.Around(Vector2.Zero, Window);

    private Rect Column(float width, bool atLeft) => atLeft
        ? Whole with { Max = Whole.Max with { X = Whole.Min.X + width } }
        : Whole with { Min = Whole.Min with { X = Whole.Max.X - width } };

    private Rect Between(float tools) => Whole.Inset(
        IsPortrait ? new Edges(Left: 0, Top: tools, Right: 0, Bottom: TrayThickness)
        : IsTrayLeft ? new Edges(Left: TrayThickness, Top: 0, Right: tools, Bottom: 0)
        : new Edges(Left: tools, Top: 0, Right: TrayThickness, Bottom: 0));
}
