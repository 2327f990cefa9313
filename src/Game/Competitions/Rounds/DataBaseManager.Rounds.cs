namespace Pexlor;

// The player's row in a round. A device reserves an ended round's prize there, pays it, and then notes that it is paid.
// So no other device of the player's pays it too.
public sealed partial class DataBaseManager
{
    /// <summary>The device that has yet to pay a claimed prize; empty once it has.</summary>
    private const string Payer = "Payer";

    /// <summary>Brings the score up to date. It never goes down: another device of the player's may have sent more.</summary>
    public void UpdateScore(RoundRow row, Row changes) => UpdateEntry(new(row.Table, row.Key) { Set = changes, AtMost = changes.Only(["Score"]) }, done: null);

    /// <summary>Answers whether this device is to pay. It stays so after a kill.</summary>
    public void ReservePrize(RoundRow row, Action<bool> done, Action failed)
    {
        var device = SharedSums.Device;
        var reservation = new RowUpdate(row.Table, row.Key) { Set = new() { [row.Claim] = 1, [Payer] = device }, Expected = new(row.Claim, 0), IfPresent = true };
        Request(
            async backEnd => !await IsAllSaved() ? (bool?)null
                : await backEnd.Update(reservation) is not null || (await backEnd.Get(row.Table, row.Key))?.Text(Payer) == device,
            isOurs =>
            {
                if (isOurs is { } answer)
                {
                    done(answer);
                }
                else
                {
                    failed();
                }
            },
            _ => failed());
    }

    /// <summary>Closes the player's row, unless there was no prize: only a wrong date can let them meet that row again.</summary>
    public void NotePaid(RoundRow row, bool hadPrize, Action<bool> done) =>
        UpdateEntry(new(row.Table, row.Key) { Set = new() { [row.Claim] = hadPrize ? 1 : 0, [Payer] = "" } }, done);

    /// <summary>A prize that this device has reserved is still to be had, but only in a round that it remembers.</summary>
    private static bool IsClaimed(Row row, string claim, string device, bool isJoined) => row.Flag(claim) && !(isJoined && row.Text(Payer) == device);

    /// <summary>Changes the player's row, but never ahead of the disk: a kill could still take back what the row would tell of.</summary>
    private void UpdateEntry(RowUpdate update, Action<bool>? done) => Request(
        async backEnd =>
        {
            var isSaved = await IsAllSaved();
            if (isSaved)
            {
                await backEnd.Update(update with { IfPresent = true });
            }

            return isSaved;
        },
        isSent => done?.Invoke(isSent),
        _ => done?.Invoke(false));
}
