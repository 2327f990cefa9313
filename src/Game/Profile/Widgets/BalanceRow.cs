namespace Pexlor;

/// <summary>The balances of a top bar: on every screen in the same size, and on a popup where the screen beneath has them.</summary>
public sealed class BalanceRow : SharedPart
{
    /// <summary>The stage on which they have their full size. On a narrower one they shrink with it.</summary>
    private const float WidestStage = 852;

    /// <summary>Larger amounts shrink, too, and so leave half of the bar to what stands beside them.</summary>
    private const float MostWidth = 420;

    /// <summary>What takes their width among the other parts of a header.</summary>
    public Node? Frame { get; set; }

    private Node Tickets => Node.Child("Tickets")!;

    protected override void LateUpdate()
    {
        if (Covered.OrNull() is { IsLive: true } covered)
        {
            Tickets.ActiveSelf = covered.Node.Child("Tickets")!.ActiveSelf;
            Node.WorldPosition = covered.Node.WorldPosition;
        }

        Node.Scale = new Vector2(Canvas.StageSize.X / WidestStage * Math.Min(1, MostWidth / Math.Max(1, Node.Rect.Width)));
        Frame?.SizeDelta = Frame.SizeDelta with { X = Node.Rect.Width * Node.Scale.X };
    }
}
