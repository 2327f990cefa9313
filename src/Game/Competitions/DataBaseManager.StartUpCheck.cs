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
        TournamentController.Instance.FollowPlayer();
        WeeklyTournamentController.Instance.CheckWeek();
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
            UserProfile.AddCoins(FirebaseController.remoteConfig.gameupdate_coin, isUpdateTotalInApps: true);
        });
        UpdateVersionUpdateDateTimeData();
    }

    /// <summary>Brings the score in a competition up to date. It never goes down: another device of the player's may have sent more.</summary>
    private void UpdateScore(string table, Row key, Row changes) =>
        UpdateEntry(new(table, key) { Set = changes, AtMost = changes.Only(["Score"]) }, done: null);

    /// <summary>Changes the player's row in a competition, but never ahead of the disk: a kill could still take back what the row would tell of.</summary>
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
