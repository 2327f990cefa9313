namespace Pexlor;

/// <summary>What coins can buy where there is no video to watch for it.</summary>
/// <param name="HandOver">Hands over the goods for the price that it is told, inside the saved step of the payment.</param>
/// <param name="TakeIfFree">Takes them without a price if they have come to cost nothing since they were offered, and answers whether they have.</param>
public sealed record VideoSale(Action<int> HandOver, Func<bool> TakeIfFree);
