using System.Globalization;
using System.Reflection;

namespace Pexlor;

/// <summary>A profile as a row: one attribute for each property, flags as 1 or 0.</summary>
public static class ProfileRow
{
    /// <summary>Beside the record's own: all coins and all tickets that were ever taken out of the row's grants.</summary>
    public const string GrantedCoins = "GrantedCoins", GrantedTickets = "GrantedTickets";

    /// <summary>The portrait in use. Of two, the one chosen last holds.</summary>
    public const string Portrait = nameof(UserProfileData.VIPAvtarId);

    private static readonly Dictionary<string, PropertyInfo> Properties = typeof(UserProfileData).GetProperties().ToDictionary(property => property.Name);

    public static readonly string[] MatchCounters =
        [nameof(UserProfileData.UserPlayedAgainestAIPlayer), .. Properties.Keys.Where(name => name.EndsWith("MatchPlayedCount", StringComparison.Ordinal))];

    /// <summary>What is gained and spent. The devices of one player add these up; see <see cref="SharedSums"/>.</summary>
    public static readonly string[] Sums =
    [
        "CoinBalance", "SpentCoins", "FreeCoins", "PurchasedCoins", "WinningCoins", "GrantedCoinsBooked",
        "TicketBalance", "SpentTickets", "FreeTickets", "PurchasedTickets", "GrantedTicketsBooked",
        "HintPowerCount", "MatchPlayed", "PieceModeWins", "TimeModeWins",
        .. Properties.Keys.Where(name => name.EndsWith("Win", StringComparison.Ordinal)), .. MatchCounters,
    ];

    /// <summary>Of these the higher figure holds, so they are no reason to prefer either side.</summary>
    public static readonly string[] Records = ["LongestCombo", "LongestStreak", "TotalPlayedTime"];

    /// <summary>What the side that is ahead hands to the other as it stands.</summary>
    public static readonly string[] Standing =
        ["UserRank", "currentLevelAchievedExPoints", "LastLevelRequiredXPPoints", "XPMultiplier", "WinStrike", "FourPlayerWinStrike"];

    private static readonly string[] ProgressNames =
        [.. Standing, .. Records, .. Sums, Portrait, "AvtarId", "UserNickName", "UnlockAvtarId", "UnlockBackgroundId", "UnlockTrackIds", "CompletedAchievementIds"];

    /// <summary>Everything that a merge could take from the player, were the row behind.</summary>
    public static Row Progress(UserProfileData data) => Of(data, ProgressNames).With(new("TotalAdSeen", UserProfile.GetTotalAdsSeen()));

    /// <summary>The named fields; an unset text goes out empty.</summary>
    public static Row Of(UserProfileData data, params IEnumerable<string> names) => new(names.Select(name => KeyValuePair.Create(name, ValueOf(Properties[name].GetValue(data)))));

    /// <summary>Any player's record. What the row lacks keeps its default.</summary>
    public static UserProfileData Read(Row row)
    {
        var data = new UserProfileData();
        Copy(row, data, row.Keys.Where(Properties.ContainsKey));
        return data;
    }

    /// <summary>Sets those of the named fields that the row has.</summary>
    public static void Copy(Row row, UserProfileData data, params IEnumerable<string> names)
    {
        foreach (var name in names.Where(row.ContainsKey))
        {
            var property = Properties[name];
            property.SetValue(data, Type.GetTypeCode(property.PropertyType) switch
            {
                TypeCode.Int32 => row.Int(name),
                TypeCode.Single => float.Parse(row.Number(name).ToString(CultureInfo.InvariantCulture), CultureInfo.InvariantCulture),
                TypeCode.Boolean => row.Flag(name),
                _ => (object)row.Text(name),
            });
        }
    }

    /// <summary>Those of the values that the other row lacks or holds differently.</summary>
    public static Row Beyond(this Row values, Row other) => new(values.Where(pair => !other.TryGetValue(pair.Key, out var known) || known != pair.Value));

    // A cast would round a fraction to seven digits, and the profile would differ from its own row.
    private static RowValue ValueOf(object? field) => field switch
    {
        int whole => whole,
        float fraction => decimal.TryParse(fraction.ToString(CultureInfo.InvariantCulture), NumberStyles.Float, CultureInfo.InvariantCulture, out var exact) ? exact : 0,
        bool flag => flag ? 1 : 0,
        _ => (RowValue)(string?)field,
    };
}
