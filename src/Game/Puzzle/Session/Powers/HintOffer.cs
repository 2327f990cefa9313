namespace Pexlor;

/// <summary>A number of hints, for coins or for a video.</summary>
/// <param name="Coins">The price; none for a video.</param>
public sealed record HintOffer(int? Coins, int Hints)
{
    public const int Slots = 4;

    /// <summary>Reads a list such as "Video_1,100_3" into the slots: the first for a video, the others for coins. What does not fit stays empty.</summary>
    public static HintOffer?[] Parse(string list)
    {
        var entries = list.Split(',');
        return [.. Enumerable.Range(0, Slots).Select(slot => Read(entries.ElementAtOrDefault(slot) ?? "", isVideoSlot: slot == 0))];
    }

    private static HintOffer? Read(string entry, bool isVideoSlot)
    {
        if (entry.Split('_', StringSplitOptions.TrimEntries) is not [var price, var count] || !int.TryParse(count, out var hints) || hints < 1)
        {
            return null;
        }

        if (isVideoSlot)
        {
            return price == "Video" ? new HintOffer(Coins: null, hints) : null;
        }

        return int.TryParse(price, out var coins) && coins >= 0 ? new HintOffer(coins, hints) : null;
    }
}
