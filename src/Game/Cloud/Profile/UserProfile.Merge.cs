namespace Pexlor;

// The local side of the player's row.
public sealed partial class UserProfile
{
    private Row savedProgress = [];

    /// <summary>Takes in what the row has to give, in one saved step. From then on the row is that of the player's id.</summary>
    /// <param name="row">The row as it was found.</param>
    /// <param name="rowId">Whose row it is.</param>
    /// <param name="standing">The row as it stands now, where the finder has changed it.</param>
    /// <param name="isGuests">Whether the profile was a guest's until now. An account's own would be counted twice.</param>
    internal MergeCase Merge(Row row, string rowId, Row? standing = null, bool isGuests = false)
    {
        var cloud = DataBaseManager.Instance;
        var merge = MergeCase.Of(ProfileRow.Read(row), userData, rowId == cloud.UniqueId, ProfileLink.IsUnsent, ProfileLink.IsInserted || ProfileLink.IsUnsent) with { IsGuests = isGuests };
        Step(() =>
        {
            // Before the row's date can pass for today's count.
            FunctionForTotalPlayingDays();
            var sums = merge.IsOwnRow ? SharedSums.AddUp(userData, row) : isGuests ? SharedSums.AddGuest(userData, ProfileDocument.Read(UserFile.Packaged()), row) : null;
            cloud.AdoptId(userData.UniqueId = rowId);
            ProfileLink.MarkInserted();
            if (merge.TakesRow)
            {
                DataFetchedFromServer(row);
                Recovery = Recovery.HasFlag(ProfileRecovery.StartedAfresh) ? (Recovery & ~ProfileRecovery.StartedAfresh) | ProfileRecovery.Restored : Recovery;
            }
            else
            {
                ProfileLink.MarkUnsent();
            }

            TakeNickname(row.Text(nameof(userData.UserNickName)));
            TakeSums(row, sums, merge);
            TakeRecords(row, merge);
            TakeBelongings(row);
            TakePortrait(row, merge);
            TakeAchievements(row.Text(nameof(userData.CompletedAchievementIds)));
            CountBelongings();
            BookGrants(row, merge);
            SharedSums.Agree(standing ?? row);
            UpdateUserDataInXml(merge.TakesRow ? AWSUpdateProfile.None : AWSUpdateProfile.All);
            AnnounceEverything();
        });
        return merge;
    }

    /// <summary>Goes on with the awards of a player who has come back. Their days count from their row's, so that the merge begins today for them.</summary>
    /// <param name="row">The player's row, if there is one.</param>
    /// <param name="others">The awards of a guest who turns out to be that player: of each, what is further holds.</param>
    internal void ResumeAwards(Row? row, List<Achievements>? others = null)
    {
        if (row is not null)
        {
            (userData.LastPlayedDate, userData.TotalPlayingDays) = (row.Text(nameof(userData.LastPlayedDate)), row.Int(nameof(userData.TotalPlayingDays)));
        }

        GetAchievementDataFromXml();
        if (others is not null)
        {
            achDetails = achDetails.ConvertAll(own => others.Find(other => other.id == own.id && other.IsAheadOf(own)) ?? own);
            SaveAchievements();
        }
    }

    // Only progress counts: were a new day's date enough, or a record, a device that had merely been started would win over one that was played on.
    private void MarkProgressAsUnsent()
    {
        var progress = ProfileRow.Progress(userData);
        if (ProfileLink.IsInserted && progress.Beyond(savedProgress).Keys.Except(ProfileRow.Records).Any())
        {
            ProfileLink.MarkUnsent();
        }

        savedProgress = progress;
    }

    private void DataFetchedFromServer(Row row)
    {
        var level = userData.UserRank;
        ProfileRow.Copy(row, userData, [.. ProfileRow.Standing, "UserName", "TotalAdSeen", "LastUnlockRoom", "LastUnlockRoomFourPlayer"]);
        if (DataBaseManager.Instance.Account.Name is { Length: > 0 } name)
        {
            userData.UserName = name;
        }

        (userData.PushNotificationId, userData.Version) = (PushTokenId, AppVersion);
        ResetTotalAdsSeen(userData.TotalAdSeen);
        if (userData.UserRank != level)
        {
            UpdateAchievementsProgress(AchievementId.LevelReached, userData.UserRank, ResetValue: true);
        }
    }

    // The last one typed holds, whichever side is ahead.
    private void TakeNickname(string nickname)
    {
        if (Nickname.IsChosen(nickname) && !ProfileLink.IsNameUnsent)
        {
            userData.UserNickName = nickname;
        }
    }

    // Without a share of its own, a profile that is ahead keeps its balances, but not its match counters. Hints may have been paid for on either side.
    private void TakeSums(Row row, Row? sums, MergeCase merge)
    {
        if (sums is not null || merge.TakesRow)
        {
            ProfileRow.Copy(sums ?? row, userData, ProfileRow.Sums);
        }
        else
        {
            ProfileRow.Copy(row, userData, ProfileRow.MatchCounters);
            userData.HintPowerCount = Math.Max(userData.HintPowerCount, row.Int(nameof(userData.HintPowerCount)));
        }

        foreach (var (attribute, key) in DataBaseManager.CountsInPreferences.Where(count => row.Int(count.Attribute) > Prefs.GetInt(count.Key)))
        {
            Prefs.SetInt(key, row.Int(attribute));
        }
    }

    private void TakeRecords(Row row, MergeCase merge)
    {
        if (merge is { IsOwnRow: false, TakesRow: false, IsGuests: false })
        {
            return;
        }

        // Both dates begin with the year, so that their texts compare as they do.
        var lastPlayed = row.Text(nameof(userData.LastPlayedDate));
        var isFromWrongClock = PlayDay.DaysSince(lastPlayed, PlayDay.Today) < -1;
        var order = lastPlayed.Length == 0 || isFromWrongClock ? 0 : string.CompareOrdinal(lastPlayed, userData.LastPlayedDate);

        // The date never goes back: today would begin a second time, and break every streak of days.
        var (own, days) = (userData with { }, row.Int(nameof(userData.TotalPlayingDays)) + (order < 0 ? 1 : 0));
        (userData.TotalPlayingDays, userData.LastPlayedDate) = (days, order > 0 ? lastPlayed : userData.LastPlayedDate);
        ProfileRow.Copy(row, userData, ProfileRow.Records);
        if (merge.IsOwnRow || merge.IsGuests)
        {
            userData.TotalPlayingDays = Math.Max(own.TotalPlayingDays, days);
            userData.LongestCombo = Math.Max(own.LongestCombo, userData.LongestCombo);
            userData.LongestStreak = Math.Max(own.LongestStreak, userData.LongestStreak);
            userData.TotalPlayedTime = Math.Max(own.TotalPlayedTime, userData.TotalPlayedTime);
        }
    }

    // What was paid for stays the player's, whichever side it was bought on.
    private void TakeBelongings(Row row)
    {
        userData.UnlockAvtarId = Both(row.Text(nameof(userData.UnlockAvtarId)), userData.UnlockAvtarId);
        userData.UnlockBackgroundId = Both(row.Text(nameof(userData.UnlockBackgroundId)), userData.UnlockBackgroundId);
        userData.UnlockTrackIds = Both(row.Text(nameof(userData.UnlockTrackIds)), userData.UnlockTrackIds);
        RestorePurchases();

        static string Both(string listed, string? own) => string.Join('_', IdsIn(listed).Union(IdsIn(own)));
    }

    // The last one chosen holds, whichever side is ahead.
    private void TakePortrait(Row row, MergeCase merge)
    {
        var isChosenHere = merge.IsOwnRow && (SharedSums.AgreedPortrait is { } agreed ? agreed != userData.VIPAvtarId : !merge.TakesRow);
        var worn = $"{row.Int(ProfileRow.Portrait, 1)}";
        if (!isChosenHere && avatarDetails.Exists(avatar => avatar.avatarId == worn))
        {
            avatarDetails.ForEach(avatar => avatar.isAvatarInUse = avatar.avatarId == worn);
        }

        UpdateAvatarsData(AWSUpdateProfile.None);
    }

    // A tier that either side lists was paid, whichever is ahead, and must not be offered again.
    private void TakeAchievements(string collected)
    {
        var list = CollectedTiers.Union(userData.CompletedAchievementIds, collected);
        if (list == (userData.CompletedAchievementIds ?? ""))
        {
            return;
        }

        userData.CompletedAchievementIds = list;
        CollectedTiers.AchievementSaveInXml(list, achDetails);
        UpdateAchievementsProgress(AchievementId.LevelReached, userData.UserRank, ResetValue: true);
        SaveAchievements();
    }

    private void BookGrants(Row row, MergeCase merge)
    {
        // What this balance contained of another row's grants says nothing about this one's.
        if (!merge.IsOwnRow)
        {
            userData.GrantedCoinsBooked = row.Int(nameof(userData.GrantedCoinsBooked));
            userData.GrantedTicketsBooked = row.Int(nameof(userData.GrantedTicketsBooked));
        }

        var coins = row.Int(ProfileRow.GrantedCoins) - userData.GrantedCoinsBooked;
        var tickets = row.Int(ProfileRow.GrantedTickets) - userData.GrantedTicketsBooked;
        userData.GrantedCoinsBooked += coins;
        userData.GrantedTicketsBooked += tickets;
        foreach (var (currency, granted) in new[] { (Currency.Coins, coins), (Currency.Tickets, tickets) }.Where(grant => grant.Item2 > 0))
        {
            Add(currency, granted, Purchased);
        }
    }
}
