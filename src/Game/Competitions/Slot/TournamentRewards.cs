namespace Pexlor;

/// <summary>Reads a tournament's prizes: "1_Coin-500;Hint-5,2_Tickets-15" has one group for each place. What cannot be read pays nothing.</summary>
public static class TournamentRewards
{
    public static IReadOnlyList<Payout> Parse(string text) => [.. text.Split(',').Select(group => group.Split(';').Index().Aggregate(new Payout(), Add))];

    private static Payout Add(Payout prize, (int Index, string Text) entry)
    {
        // The first entry has the label of its place in front.
        var amount = Math.Max(0, entry.Text.Split('_').ElementAtOrDefault(entry.Index == 0 ? 1 : 0)?.Split('-').ElementAtOrDefault(1).TryParseInt() ?? 0);
        return Names("coin") ? prize with { Coins = amount }
            : Names("hint") ? prize with { Hints = amount }
            : Names("tickets") ? prize with { Tickets = amount }
            : prize;

        bool Names(string kind) => entry.Text.Contains(kind, StringComparison.OrdinalIgnoreCase);
    }
}
