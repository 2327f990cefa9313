namespace Pexlor;

/// <summary>What the first, second and third place of a board win, and the others among the first ten.</summary>
public sealed class PrizeList : Component
{
    [Child(".")] private Node[] places = [];

    public void Show(IReadOnlyList<Payout> prizes)
    {
        foreach (var (index, place) in places.Index())
        {
            place.GetBelow<PayoutView>()!.Show(prizes.ElementAtOrDefault(index));
        }
    }
}
