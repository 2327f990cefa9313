namespace Pexlor;

/// <summary>The profile of one side of a match for two, of a friend, or of an entry in a competition. Whoever opens it fills it.</summary>
public sealed class OpponentProfilePopup : ProfileCard
{
    [Child("MainContent/Card/btn_awards")] private Node AchievementsButton = null!;

    public static OpponentProfilePopup? Open() => StackManager.Instance.SpawnUIScreen<OpponentProfilePopup>(nameof(OpponentProfilePopup));

    public void DataUpdate(bool isOtherPlayerData, bool isDisplayAchievement)
    {
        AchievementsButton.ActiveSelf = isDisplayAchievement;
        if (isOtherPlayerData)
        {
            Show(PublicProfile.OfOpponent());
            return;
        }

        var profile = UserProfile.Instance;
        profile.userData.CountryCode = DataManagerScript.Instance.CountryCode;
        var id = profile.GetShortUniqueId();
        Show(PublicProfile.OfPlayer() with { Id = id.Length > 0 ? $"({LocalizationExtention.GetFormattedTextFromID("txtUserId", new("###", id))})" : "" });
    }

    /// <summary>A friend who has never played a match is shown with one small win.</summary>
    public void DataUpdateForFriend(string displayName, UserProfileData friend)
    {
        var record = friend.MatchPlayed > 0 ? friend : new UserProfileData
        {
            UserRank = friend.UserRank,
            CountryCode = friend.CountryCode,
            CompletedAchievementIds = friend.CompletedAchievementIds,
            WinningCoins = 50,
            PieceModeWins = 1,
            MatchPlayed = 1,
            WinStrike = 1,
            TotalPlayedTime = 100,
        };
        Show(PublicProfile.Of(friend) with { Record = record, Name = displayName, Id = string.Join('-', (friend.UniqueId ?? "").Split('-').Skip(5).Take(2)) });
    }

    public void OtherPlayerWeeklyTournamentData(UserProfileData entry, string UserNick) => Show(PublicProfile.Of(entry) with { Name = UserNick });

    private void OnAchievementsButtonPressed() =>
        StackManager.Instance.SpawnUIScreen<OpponentAchievementScreen>(nameof(OpponentAchievementScreen), list => list.Collected = Shown?.Record.CompletedAchievementIds);
}
