namespace Pexlor;

// The local side of the player's row.
public sealed partial class UserProfile
{
    private Row savedProgress = [];

    /// <summary>Takes in what the row has to give, in one saved step. From then on the row is that of the player's id.</summary>
    internal MergeCase Merge(Row row, string rowId)
    {
        var cloud = DataBaseManager.Instance;
        var merge = MergeCase.Of(ProfileRow.Read(row), userData, rowId == cloud.UniqueId, ProfileLink.IsUnsent);
        Step(() =>
        {
            // Before the row's date can pass for today's count.
            FunctionForTotalPlayingDays();
            cloud.AdoptId(userData.UniqueId = rowId);
            ProfileLink.MarkInserted();
            if (merge.TakesRow)
            {
                DataFetchedFromServer(row, merge);
            }
            else
            {
                ProfileLink.MarkUnsent();
            }

            if (merge.TakesRow || !merge.IsOwnRow)
            {
                TakeBelongings(row);
            }

            TakeAchievements(row.Text(nameof(userData.CompletedAchievementIds)), replaces: !merge.IsOwnRow);
            CountBelongings();
            TakeCounters(row, merge);
            BookGrants(row, merge);
            UpdateUserDataInXml(merge.TakesRow ? AWSUpdateProfile.None : AWSUpdateProfile.All);
            AnnounceEverything();
        });
        return merge;
    }

    // Only progress counts: were a new day's date enough, a device that had merely been started would win over one that was played on.
    private void MarkProgressAsUnsent()
    {
        var progress = ProfileRow.Progress(userData);
        if (ProfileLink.IsInserted && progress.Beyond(savedProgress).Count > 0)
        {
            ProfileLink.MarkUnsent();
        }

        savedProgress = progress;
    }

    private void DataFetchedFromServer(Row row, MergeCase merge)
    {
        var level = userData.UserRank;
        ProfileRow.Copy(row, userData, [.. ProfileRow.Standing, "UserName", "UserNickName", "FacebookId", "TotalAdSeen", "LastUnlockRoom", "LastUnlockRoomFourPlayer"]);
        if (DataBaseManager.Instance.Account.Name is { Length: > 0 } name)
        {
            userData.UserName = name;
        }

        // Both dates begin with the year, so that their texts compare as they do.
        var lastPlayed = row.Text(nameof(userData.LastPlayedDate));
        var isFromWrongClock = PlayDay.DaysSince(lastPlayed, Today) < -1;
        var order = lastPlayed.Length == 0 || isFromWrongClock ? 0 : string.CompareOrdinal(lastPlayed, userData.LastPlayedDate);
        if (!merge.IsTie || order > 0)
        {
            // The date never goes back: today would begin a second time, and break every streak of days.
            userData.TotalPlayingDays = row.Int(nameof(userData.TotalPlayingDays)) + (order < 0 ? 1 : 0);
            userData.LastPlayedDate = order > 0 ? lastPlayed : userData.LastPlayedDate;
        }

        (userData.PushNotificationId, userData.Version) = (PushTokenId, AppVersion);
        ResetTotalAdsSeen(userData.TotalAdSeen);
        if (userData.UserRank != level)
        {
            UpdateAchievementsProgress(AchievementId.LevelReached, userData.UserRank, ResetValue: true);
        }
    }

    private void TakeBelongings(Row row)
    {
        string[] lists = [nameof(userData.UnlockAvtarId), nameof(userData.UnlockBackgroundId), nameof(userData.UnlockTrackIds)];
        var differing = row.Only(lists.Where(list => row.Text(list).Length > 0)).Beyond(ProfileRow.Of(userData, lists));
        var worn = $"{row.Int(nameof(userData.VIPAvtarId), 1)}";
        if (differing.Count > 0)
        {
            ProfileRow.Copy(differing, userData, lists);
            DeleteShopData();
            GetShopDataFromXml();
        }

        if (avatarDetails.Exists(avatar => avatar.avatarId == worn))
        {
            avatarDetails.ForEach(avatar => avatar.isAvatarInUse = avatar.avatarId == worn);
        }

        UpdateAvatarsData(AWSUpdateProfile.None);
    }

    // A tier that the player's own row lists was paid, whichever side is ahead, and must not be offered again.
    private void TakeAchievements(string collected, bool replaces)
    {
        var list = replaces && collected.Length > 0 ? collected : CollectedTiers.Union(userData.CompletedAchievementIds, collected);
        if (list == (userData.CompletedAchievementIds ?? ""))
        {
            return;
        }

        userData.CompletedAchievementIds = list;
        if (replaces)
        {
            DeleteAchievementData();
            GetAchievementDataFromXml();
        }

        CollectedTiers.AchievementSaveInXml(list, achDetails);
        UpdateAchievementsProgress(AchievementId.LevelReached, userData.UserRank, ResetValue: true);
        SaveAchievements();
    }

    private void TakeCounters(Row row, MergeCase merge)
    {
        if (!merge.KeepsHints)
        {
            ProfileRow.Copy(row, userData, [nameof(userData.HintPowerCount), .. ProfileRow.MatchCounters]);
        }

        foreach (var (attribute, key) in DataBaseManager.CountsInPreferences.Where(count => row.Int(count.Attribute) > Prefs.GetInt(count.Key)))
        {
            Prefs.SetInt(key, row.Int(attribute));
        }
    }

    private void BookGrants(Row row, MergeCase merge)
    {
        // What this balance contained of another row's grants says nothing about this one's.
        if (merge.TakesRow || !merge.IsOwnRow)
        {
            userData.GrantedCoinsBooked = row.Int(nameof(userData.GrantedCoinsBooked));
            userData.GrantedTicketsBooked = row.Int(nameof(userData.GrantedTicketsBooked));
        }

        var coins = row.Int(ProfileRow.GrantedCoins) - userData.GrantedCoinsBooked;
        var tickets = row.Int(ProfileRow.GrantedTickets) - userData.GrantedTicketsBooked;
        userData.GrantedCoinsBooked += coins;
        userData.GrantedTicketsBooked += tickets;
        if (coins > 0)
        {
            AddCoins(coins, coinType: Purchased, isUpdateTotalInApps: true);
        }

        if (tickets > 0)
        {
            AddTickets(tickets, ticketType: Purchased);
        }
    }
}
