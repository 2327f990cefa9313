namespace Pexlor;

// A device reserves an ended round's prize in the row, pays it, and then notes there that it is paid. So no other device of the player's pays it too.
public sealed partial class DataBaseManager
{
    /// <summary>The device that has yet to pay a claimed prize; empty once it has.</summary>
    private const string Payer = "Payer";

    private static bool IsClaimed(Row row, string claim, string device) => row.Flag(claim) && row.Text(Payer) != device;

    private static Row Paid(string claim) => new() { [claim] = 1, [Payer] = "" };

    /// <summary>Answers whether this device is to pay. It stays so after a kill.</summary>
    private void ReservePrize(string table, Row key, string claim, Action<bool> done, Action failed)
    {
        var device = SharedSums.Device;
        var reservation = new RowUpdate(table, key) { Set = new() { [claim] = 1, [Payer] = device }, Expected = new(claim, 0), IfPresent = true };
        Request(
            async backEnd => !await IsAllSaved() ? (bool?)null
                : await backEnd.Update(reservation) is not null || (await backEnd.Get(table, key))?.Text(Payer) == device,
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
}
