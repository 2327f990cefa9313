using System.Security.Cryptography;

namespace Pexlor;

/// <summary>
/// Lets the devices of one player add up what each has gained and spent. Each remembers what the row held when the two last agreed; the difference to
/// its profile is its own share, which a merge adds to whatever the row holds by then.
/// </summary>
internal static class SharedSums
{
    /// <summary>Beside the record's own attributes: a mark of every device's last write, as "8f3a21bc:1093 grants:77". Every write changes it.</summary>
    public const string Writes = "Writes";

    public const string AgreedKey = "ProfileAgreed";
    public const string SentKey = "ProfileSent";

    private const string DeviceKey = "ProfileDevice";
    private const char Gap = ' ';

    /// <summary>This device among those of the player.</summary>
    public static string Device
    {
        get
        {
            if (!Prefs.HasKey(DeviceKey))
            {
                Prefs.SetString(DeviceKey, Convert.ToHexStringLower(RandomNumberGenerator.GetBytes(4)));
            }

            return Prefs.GetString(DeviceKey);
        }
    }

    /// <summary>The mark of this device's last write, for as long as nobody knows whether it has arrived; else empty.</summary>
    public static string WriteInDoubt => Prefs.GetString(SentKey).Split('|')[0];

    /// <summary>The portrait that the row had when the two last agreed; none where that has not been noted yet.</summary>
    public static int? AgreedPortrait => Read(Prefs.GetString(AgreedKey)).TryGetValue(ProfileRow.Portrait, out var portrait) ? portrait : null;

    /// <summary>To be called in the step that has brought the profile into line with the row.</summary>
    public static void Agree(Row row)
    {
        Prefs.SetString(AgreedKey, FiguresIn(row));
        Prefs.DeleteKey(SentKey);
    }

    /// <summary>The last write has arrived. Does nothing when the profile has been merged or reset since.</summary>
    public static void Confirm()
    {
        if (Prefs.GetString(SentKey).Split('|') is [_, var sums])
        {
            Prefs.SetString(AgreedKey, sums);
            Prefs.DeleteKey(SentKey);
        }
    }

    public static void Forget() => Array.ForEach([AgreedKey, SentKey], Prefs.DeleteKey);

    /// <summary>Adds this device's share to what the row holds; none when the profile was reset or lost, and so has no share.</summary>
    public static Row? AddUp(UserProfileData profile, Row row)
    {
        if (HasArrived(WriteInDoubt, row))
        {
            Confirm();
        }

        var agreed = Read(Prefs.GetString(AgreedKey));
        var own = ProfileRow.Of(profile, ProfileRow.Sums);
        return agreed.Count == 0 ? null : new(ProfileRow.Sums.Select(name =>
            KeyValuePair.Create(name, (RowValue)(int)Math.Clamp((long)row.Int(name) + own.Int(name) - agreed.GetValueOrDefault(name), 0, int.MaxValue))));
    }

    /// <summary>Adds to what a row holds all that a guest has beyond a new player's stock. The figures agreed upon say nothing here: they are the guest's own row's.</summary>
    public static Row AddGuest(UserProfileData guest, UserProfileData newcomer, Row row)
    {
        var (own, stock) = (ProfileRow.Of(guest, ProfileRow.Sums), ProfileRow.Of(newcomer, ProfileRow.Sums));
        return new(ProfileRow.Sums.Select(name => KeyValuePair.Create(name, (RowValue)Ledger.Plus(row.Int(name), Math.Max(0, own.Int(name) - stock.Int(name))))));
    }

    /// <summary>Notes a write before it goes out, so that it is known again should its answer be lost, and signs it.</summary>
    /// <param name="known">The row as it stands.</param>
    /// <param name="changes">What the write is to change.</param>
    public static Row Sign(Row known, Row changes)
    {
        var signature = Signature(known, Device);
        Prefs.SetString(SentKey, $"{Device}:{Read(signature.Text(Writes))[Device]}|{FiguresIn(known.With(changes))}");
        return signature;
    }

    public static Row Signature(Row known, string writer)
    {
        var writes = Read(known.Text(Writes));
        writes[writer] = RandomNumberGenerator.GetInt32(int.MaxValue);
        return new(Writes, Write(writes));
    }

    /// <param name="write">As <see cref="WriteInDoubt"/> gives it.</param>
    /// <param name="row">The row as it was found.</param>
    public static bool HasArrived(string write, Row row) => write.Length == 0 || row.Text(Writes).Split(Gap).Contains(write);

    /// <summary>The condition that nobody else has written meanwhile.</summary>
    public static Row StillAs(Row known) => known.Only([Writes]);

    private static string FiguresIn(Row row) => Write(ProfileRow.Sums.Append(ProfileRow.Portrait).Where(row.ContainsKey).Select(name => KeyValuePair.Create(name, row.Int(name))));

    private static string Write(IEnumerable<KeyValuePair<string, int>> figures) => string.Join(Gap, figures.Select(figure => $"{figure.Key}:{figure.Value}"));

    private static Dictionary<string, int> Read(string text) =>
        text.Split(Gap, StringSplitOptions.RemoveEmptyEntries).Select(figure => figure.Split(':')).DistinctBy(parts => parts[0]).ToDictionary(parts => parts[0], parts => parts[^1].TryParseInt());
}
