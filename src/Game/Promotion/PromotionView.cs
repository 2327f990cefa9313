namespace Pexlor;

/// <summary>Something that shows other games, and is only there while it has any and their store has an address.</summary>
public abstract class PromotionView : Component
{
    protected static SpotAdController Games => SpotAdController.Instance;

    protected abstract bool HasGames { get; }

    protected abstract void Fill();

    // It listens while hidden too, or it would never appear.
    protected override void Wake() => SpotAdController.SpotAdStart += Refresh;

    protected override void Enable() => Refresh();

    protected override void Destroyed() => SpotAdController.SpotAdStart -= Refresh;

    protected void Refresh()
    {
        Node.ActiveSelf = StoreLinks.HasOtherGames && HasGames;
        if (Node.ActiveSelf)
        {
            Fill();
        }
    }
}
