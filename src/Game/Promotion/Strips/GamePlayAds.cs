namespace Pexlor;

/// <summary>A strip for the foot of the board, no wider than its icons need.</summary>
public class GamePlayAds : GameStrip
{
    public Node ScrollRect { get; set; } = null!;

    protected virtual float WidthOf(int games) => (105 * games) + 40;

    protected override void Fill()
    {
        base.Fill();
        Resized();
    }

    protected override void Resized() => ScrollRect.Width = Math.Min(Node.Width, WidthOf(Games.ParentGameList.Count));
}
