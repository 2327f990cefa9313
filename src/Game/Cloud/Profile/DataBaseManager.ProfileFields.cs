using System.Globalization;
using System.Runtime.InteropServices;

namespace Pexlor;

// What goes into the player's row. An update only names attributes; their values are read when the write goes out.
public sealed partial class DataBaseManager
{
    /// <summary>Counters of the row that the device keeps in preferences.</summary>
    internal static readonly (string Attribute, string Key)[] CountsInPreferences = [("PuzzleShareCount", "SharedPuzzleCount"), ("DailyPuzzleCount", "DailyPuzzleCount")];

    public void UpdatePurchasedCoinsData() => UpdateFields("CoinBalance", "PurchasedCoins", "TotalInApps");

    public void UpdatePurchasedTicketsData() => UpdateFields("TicketBalance", "PurchasedTickets", "TotalInApps");

    public void UpdateSpentCoinsData() => UpdateFields("CoinBalance", "SpentCoins", "UnlockAvtarId", "UnlockBackgroundId");

    public void UpdateSpentTicketsData() => UpdateFields("TicketBalance", "SpentTickets", "UnlockAvtarId", "UnlockBackgroundId");

    /// <summary>Both balances. The row's grants are cleared only by claiming them, or one that came in meanwhile would be lost.</summary>
    public void UpdateServerCoinsTicketsData() => UpdateFields("CoinBalance", "PurchasedCoins", "TicketBalance", "PurchasedTickets", "TotalInApps");

    public void UpdateAudioTrackData() => UpdateFields("UnlockTrackIds");

    public void UpdatePushTokenData() => UpdateFields("PushNotificationId");

    public void UpdateVersionUpdate() => UpdateFields("Version");

    public void UpdateVersionUpdateDateTimeData() => UpdateFields("UpdatedDateTime");

    public void UpdatePuzzleShareCount() => UpdateFields("PuzzleShareCount");

    public void UpdateDailyPuzzleCount() => UpdateFields("DailyPuzzleCount");

    public void UpdateAvtarData() => UpdateFields("AvtarId", "VIPAvtarId");

    /// <summary>The full save: every attribute that the game owns. What the server set, such as grants and first-install facts, stays.</summary>
    public void UpdateUserProfileData() => RowKeeper.SaveAll();

    private void UpdateFields(params string[] attributes) => RowKeeper.Save(attributes);

    private void OnProfileSaved(AWSUpdateProfile kind) => (kind switch
    {
        AWSUpdateProfile.All => UpdateUserProfileData,
        AWSUpdateProfile.PurchasedCoins => UpdatePurchasedCoinsData,
        AWSUpdateProfile.SpentCoins => UpdateSpentCoinsData,
        AWSUpdateProfile.PurchasedTickets => UpdatePurchasedTicketsData,
        AWSUpdateProfile.SpentTickets => UpdateSpentTicketsData,
        AWSUpdateProfile.CoinsTickets => UpdateServerCoinsTicketsData,
        _ => (Action?)null,
    })?.Invoke();

    internal Row FullRow()
    {
        var profile = UserProfile.Instance;
        var now = IpAddressManager.Instance.newServerTime;
        var data = profile.userData with
        {
            FacebookId = Account.Id,
            UserName = Account.Name.Length > 0 ? Account.Name : profile.userData.UserName,
            AveragePlayedTime = profile.userData.TotalPlayedTime / Math.Max(1, profile.userData.TotalPlayingDays),
            TotalInApps = 0,
            Version = profile.AppVersion,
            Platform = profile.PlatForm,
            LastPlayedDate = PlayDay.Format(PlayDay.Today),
            LastOpenTime = now.ToString("HH':'mm':'ss", CultureInfo.InvariantCulture),
            DeviceInfo = $"DeviceModel : {RuntimeInformation.OSArchitecture}; OperatingSystem : {RuntimeInformation.OSDescription}; SystemMemory : {Platform.Current.MemoryMegabytes}",
            AdvertisingId = AdvertIdController.AdvertisingId,
            LanguageCode = LocaleManager.Instance?.currentLocale?.languageLocale,
            SessionCount = SessionManager.Instance.currentSessionInfo.currentSessionCount,
            IsVIPUser = Prefs.GetInt("VIPBadgeSelection", 1) == 1,
        };
        return RowKeeper.Shares.Aggregate(ProfileRow.Progress(data), (row, share) => row.With(share.Always()))
            .With(ProfileRow.Of(
                data,
                "FacebookId", "UserName", "AveragePlayedTime", "TotalInApps", "Version", "Platform", "LastPlayedDate", "LastOpenTime", "DeviceInfo",
                "AdvertisingId", "PushNotificationId", "LanguageCode", "TotalPlayingDays", "SessionCount", "CountryCode", "IsVIPUser"))
            .With(new(CountsInPreferences.Select(count => KeyValuePair.Create(count.Attribute, (RowValue)Prefs.GetInt(count.Key)))));
    }

    internal Row FirstRow()
    {
        var (row, data) = (FullRow(), UserProfile.Instance.userData);
        string[] zeroes = ["AveragePlayedTime", "CoinsToAdd", "TicketsToAdd", "LastUnlockRoom", "LastUnlockRoomFourPlayer", "ShopOpenCount", "PuzzleShareCount", "DailyPuzzleCount", "IsVIPUser"];
        return RowKeeper.Shares.Aggregate(row, (all, share) => all.With(share.First())).With(ProfileKey(UniqueId)).With(ProfileRow.Of(new(), [.. zeroes, "RewardEndTime", "SubscribeType"])).With(new()
        {
            ["InstalledVersion"] = row["Version"],
            ["FirstplayedDate"] = row["LastPlayedDate"],
            ["FirstOpenTime"] = row["LastOpenTime"],
            ["UpdatedDateTime"] = Tables.TimeText(IpAddressManager.Instance.newServerTime),
            ["TotalPlayingDays"] = 1,
            ["ActivePlayingDays"] = 1,
            [ProfileRow.GrantedCoins] = data.GrantedCoinsBooked,
            [ProfileRow.GrantedTickets] = data.GrantedTicketsBooked,
        });
    }
}
