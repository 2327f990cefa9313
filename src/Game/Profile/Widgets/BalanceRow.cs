namespace Pexlor;

/// <summary>Keeps both balances of a top bar in their place.</summary>
public sealed class BalanceRow : Component
{
    private const float GapToTitle = 18;

    /// <summary>What must stay free at the left; a row that would reach into it shrinks.</summary>
    public float RoomAtLeft { get; set; }

    /// <summary>The header's title, which takes as much of that room as its words need.</summary>
    public Text? Title { get; set; }

    /// <summary>What stands between the title and the balances in the wide form.</summary>
    public Node? After { get; set; }

    /// <summary>On a popup: lies exactly on the row of the screen beneath, which would otherwise show beside it.</summary>
    public bool CoversThoseBeneath { get; set; }

    private Node Tickets => Node.Child("Tickets")!;

    protected override void LateUpdate()
    {
        if (Title is not null)
        {
            var end = Canvas.IsWide && After is not null ? After.ToWorld(After.Rect.Max) : Title.Node.ToWorld(Title.Node.Rect.Min + new Vector2(Title.Lines.Size.X, 0));
            RoomAtLeft = Node.Parent!.FromWorld(end).X - Node.Parent.Rect.Min.X + GapToTitle;
        }

        if (RoomAtLeft > 0 && Node.Rect.Width > 0)
        {
            var room = Node.Parent!.Rect.Width + Node.AnchoredPosition.X - RoomAtLeft;
            Node.Scale = new Vector2(Math.Min(1, room / Node.Rect.Width));
        }
    }

    protected override void Enable() => Screen.Resized += Cover;

    protected override void Start() => Cover();

    protected override void Disable() => Screen.Resized -= Cover;

    private void Cover()
    {
        if (!CoversThoseBeneath)
        {
            return;
        }

        var beneath = StackManager.Instance.GameWindowStack.SkipWhile(screen => screen != Node.Parent).ElementAtOrDefault(1);
        if (beneath?.AllBelow<BalanceRow>().FirstOrDefault(row => row.IsLive && row.Node.Parent!.Rect.Width >= Node.Parent!.Rect.Width) is { } covered)
        {
            // A page may be wider than the stage, on both sides.
            var overhang = (covered.Node.Parent!.Rect.Width - Node.Parent!.Rect.Width) / 2;
            Node.LocalPosition = Node.Parent.Rect.Max + FromCorner(covered.Node) + new Vector2(overhang, 0);
            RoomAtLeft = covered.RoomAtLeft - overhang;
            Tickets.ActiveSelf = covered.Tickets.ActiveSelf;
        }
        else if (beneath?.AllBelow<GameCurrency>().FirstOrDefault(label => label.Node.Parent!.Name == "Header")?.Node is { } coins)
        {
            // Such a header may have no tickets, and beside them its coins would show.
            Node.LocalPosition = Node.LocalPosition with { Y = Node.Parent!.Rect.Max.Y + FromCorner(coins).Y };
            Tickets.ActiveSelf = coins.Parent!.Child("Tickets") is not null;
        }
    }

    // All top bars reach into the screen's upper right corner, but one with a layout has other anchors.
    private static Vector2 FromCorner(Node node) => node.LocalPosition - node.Parent!.Rect.Max;
}
