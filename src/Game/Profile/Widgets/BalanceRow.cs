namespace Pexlor;

/// <summary>Keeps both balances of a top bar in their place.</summary>
public sealed class BalanceRow : Component
{
    private const float GapToTitle = 18;

    /// <summary>What must stay free at the left; a row that would reach into it shrinks.</summary>
    public float RoomAtLeft { get; set; }

    /// <summary>The header's title, which takes as much of that room as its words need.</summary>
    public Text? Title { get; set; }

    /// <summary>On a popup: lies exactly on the row of the screen beneath, which would otherwise show beside it.</summary>
    public bool CoversThoseBeneath { get; set; }

    /// <summary>On a popup about one currency: the other is left out where the screen beneath leaves it out too.</summary>
    public Currency? About { get; set; }

    protected override void LateUpdate()
    {
        if (Title is not null)
        {
            var end = Title.Node.ToWorld(Title.Node.Rect.Min + new Vector2(Title.Lines.Size.X, 0));
            RoomAtLeft = Node.Parent!.FromWorld(end).X - Node.Parent.Rect.Min.X + GapToTitle;
        }

        if (RoomAtLeft > 0 && Node.Rect.Width > 0)
        {
            var room = Node.Parent!.Rect.Width + Node.AnchoredPosition.X - RoomAtLeft;
            Node.Scale = new Vector2(Math.Min(1, room / Node.Rect.Width));
        }
    }

    protected override void Start()
    {
        if (CoversThoseBeneath && StackManager.Instance.GameWindowStack.SkipWhile(screen => screen != Node.Parent).ElementAtOrDefault(1) is { } beneath)
        {
            Cover(beneath);
        }
    }

    private void Cover(Node beneath)
    {
        if (beneath.AllBelow<BalanceRow>().FirstOrDefault(row => row.IsLive && row.Node.Parent!.Rect.Width == Node.Parent!.Rect.Width) is { } covered)
        {
            (Node.AnchoredPosition, RoomAtLeft) = (Node.AnchoredPosition with { X = covered.Node.AnchoredPosition.X }, covered.RoomAtLeft);
        }

        var shown = beneath.AllBelow<BalanceLabel>().Where(label => label.IsLive).Select(label => label.Currency).ToList();
        if (About is { } currency && shown.Count > 0 && shown.TrueForAll(other => other == currency))
        {
            Node.AllBelow<BalanceLabel>().Where(label => label.Currency != currency).ToList().ForEach(label => label.Node.ActiveSelf = false);
        }
    }
}
