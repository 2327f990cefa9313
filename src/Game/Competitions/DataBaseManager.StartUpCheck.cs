namespace Pexlor;

// What follows every load of the player's row.
public sealed partial class DataBaseManager
{
    /// <summary>The version that was running when the player agreed to update.</summary>
    public const string UpdatedFromKey = "Game_Version_Name";

    public void CheckforTournament()
    {
        PayForUpdate();
        UpdateVersionUpdate();
        DownloadLocalizationFile();
        GetDiscoveryAllCategoryOnAllCategoryTab();
        WeeklyTournamentController.Instance.Look();
    }

    private void PayForUpdate()
    {
        var profile = UserProfile.Instance;
        if (!IsInternetAvailable() || Prefs.GetString(UpdatedFromKey, "") is var from && (from.Length == 0 || !AppVersions.IsOlder(from, than: profile.AppVersion)))
        {
            return;
        }

        UserProfile.SaveTogether(() =>
        {
            Prefs.SetString(UpdatedFromKey, profile.AppVersion);
            profile.userData.UpdatedDateTime = Tables.TimeText(IpAddressManager.Instance.newServerTime);
            UserProfile.AddCoins(Math.Max(0, FirebaseController.remoteConfig.gameupdate_coin), isUpdateTotalInApps: true);
        });
        UpdateVersionUpdateDateTimeData();
    }
}
