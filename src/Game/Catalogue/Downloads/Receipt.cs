namespace Pexlor;

/// <summary>What was taken for a picture or pack that has not arrived yet.</summary>
/// <param name="Amount">The coins or tickets.</param>
/// <param name="Window">The day of free pictures that a slot belongs to.</param>
public sealed record Receipt(DiscoveryALLDataImageList Item, Payment Took, int Amount = 0, string Window = "")
{
    /// <summary>The pictures of a paid pack of which the back end has no file. The pack is whole with the others.</summary>
    public IReadOnlyList<string> Gone { get; init; } = [];

    /// <summary>The player has removed the paid pack: the rest of it comes only when they ask for it as a whole.</summary>
    public bool IsLeft { get; init; }
}
