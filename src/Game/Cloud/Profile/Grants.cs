namespace Pexlor;

/// <summary>
/// Coins and tickets that the server has put into a row. Claiming clears and books them in one update, and adds them to a total that only grows.
/// A balance carries along how much of that total it contains; so whichever side wins a merge, the difference is what the player is still owed.
/// </summary>
internal static class Grants
{
    private static readonly Kind[] Kinds =
    [
        new("CoinsToAdd", ProfileRow.GrantedCoins, ["CoinBalance", "PurchasedCoins", "GrantedCoinsBooked"]),
        new("TicketsToAdd", ProfileRow.GrantedTickets, ["TicketBalance", "PurchasedTickets", "GrantedTicketsBooked"]),
    ];

    public static bool WaitIn(Row row) => Kinds.Any(kind => row.Int(kind.Waiting) > 0);

    /// <summary>Reads a player's row and claims what waits in it. Answers the row as it was found, with the new totals, and as it stands now.</summary>
    /// <param name="backEnd">Where the row is.</param>
    /// <param name="key">Whose row it is.</param>
    /// <param name="writeInDoubt">Where the row lacks it, the row is signed all the same: a write that is only late must not arrive after the merge.</param>
    public static async Task<(Row? Found, Row? Standing)> ReadAndClaim(IBackEnd backEnd, Row key, string writeInDoubt)
    {
        while (true)
        {
            var row = await backEnd.Get(Tables.UserProfile, key);
            if (row is null || (!WaitIn(row) && SharedSums.HasArrived(writeInDoubt, row)))
            {
                return (row, row);
            }

            // Null means that somebody else has changed the row meanwhile.
            if (await backEnd.Update(Claim(key, row)) is { } claimed)
            {
                return (row.With(claimed.Only(Kinds.SelectMany(kind => (string[])[kind.Waiting, kind.Total]))), claimed);
            }
        }
    }

    private static RowUpdate Claim(Row key, Row row)
    {
        var claim = new RowUpdate(Tables.UserProfile, key) { Set = SharedSums.Signature(row, "grants"), Expected = SharedSums.StillAs(row), IfPresent = true };
        foreach (var kind in Kinds.Where(kind => row.Int(kind.Waiting) > 0))
        {
            claim.Expected[kind.Waiting] = row[kind.Waiting];
            claim.Set[kind.Waiting] = 0;
            Array.ForEach([kind.Total, .. kind.Books], name => claim.Add[name] = row.Int(kind.Waiting));
        }

        return claim;
    }

    private sealed record Kind(string Waiting, string Total, string[] Books);
}
