using System.Xml.Linq;

namespace Pexlor;

// Progress on achievements, and the collection of their rewards.
public sealed partial class UserProfile
{
    /// <summary>The day's collections of free coins.</summary>
    public const string FreeCoinsCountKey = "CollectFreeCoinsCount";

    private const string AchievementVersionKey = "AchievementDataUpdated";
    private const int AchievementVersion = 4;

    private XDocument xdoc_achievementData = new();

    /// <summary>Raised when a score has moved or a reward was collected.</summary>
    public static event Action? OnAchievementsChanged;

    /// <summary>Raised once for each tier, when it reaches its goal, also while the reward of the one before it waits.</summary>
    public static event Action<Achievements, Ach_Target>? OnTierReached;

    public List<Achievements> achDetails { get; private set; } = [];

    /// <summary>The achievements that the player is shown.</summary>
    public IEnumerable<Achievements> ListedAchievements => achDetails.Where(achievement => achievement.isShow);

    /// <summary>The number on the awards button.</summary>
    public int CollectableAchievements => ListedAchievements.Count(achievement => achievement.CanCollect);

    public Achievements? FindAchievement(AchievementId id) => achDetails.Find(achievement => achievement.Id == id);

    /// <summary>Adds to an achievement's score, or sets it. A hidden or completed one takes no notice.</summary>
    public void UpdateAchievementsProgress(AchievementId id, float value = 1, bool ResetValue = false) => Step(() =>
    {
        // A puzzle begun before midnight and solved after it counts for the new day.
        FunctionForTotalPlayingDays();
        if (FindAchievement(id) is not { } achievement)
        {
            return;
        }

        foreach (var tier in achievement.Report(value, ResetValue))
        {
            Announce(() => OnTierReached?.Invoke(achievement, tier));
        }

        SaveAchievements();
    });

    /// <summary>Counts one collection of free coins: for the day, and towards the award, which goes on from day to day.</summary>
    public void CountFreeCoins() => Step(() =>
    {
        Prefs.Increase(FreeCoinsCountKey);
        UpdateAchievementsProgress(AchievementId.FreeCoinsCollected);
    });

    /// <summary>Marks the reached tier as collected and pays it, in one saved step; answers the tier, or none when nothing is due.</summary>
    public Ach_Target? UpdateAchievementsData(AchievementId id)
    {
        if (FindAchievement(id) is not { CanCollect: true } achievement)
        {
            return null;
        }

        var tier = achievement.Tier;
        Step(() =>
        {
            // Collecting this very award does not count towards its next tier.
            if (id != AchievementId.RewardsCollected)
            {
                UpdateAchievementsProgress(AchievementId.RewardsCollected);
            }

            achievement.CollectUpTo(achievement.star + 1);
            userData.CompletedAchievementIds = CollectedTiers.Append(userData.CompletedAchievementIds, achievement);
            SaveAchievements();
            Grant(tier.Payout);
            if (id == AchievementId.FreeCoinsCollected)
            {
                Prefs.SetInt(FreeCoinsCountKey, 0);
            }
            else if (StandingFor(id) is { } standing)
            {
                UpdateAchievementsProgress(id, standing, ResetValue: true);
            }
        });
        return tier;
    }

    /// <summary>What an award for a best figure begins its next tier with.</summary>
    private int? StandingFor(AchievementId id) => id switch
    {
        AchievementId.LevelReached => userData.UserRank,
        AchievementId.LongestStreak => userData.LongestStreak,
        AchievementId.LongestCombo => userData.LongestCombo,
        _ => null,
    };

    private void GetAchievementDataFromXml()
    {
        xdoc_achievementData = AchievementFile.Load(out var state);
        NoteRecovery(state, ProfileRecovery.AwardsLost);
        if (Prefs.GetInt(AchievementVersionKey, 0) != AchievementVersion)
        {
            Prefs.SetInt(AchievementVersionKey, AchievementVersion);
            if (state is ReadState.Fine or ReadState.FromBackup)
            {
                AchievementDocument.Upgrade(xdoc_achievementData, AchievementFile.Packaged());
                Save(ProfileFiles.Achievements);
            }
        }

        achDetails = AchievementDocument.Read(xdoc_achievementData);

        // An older copy of the file must not offer a reward that the record says was paid.
        CollectedTiers.AchievementSaveInXml(userData.CompletedAchievementIds, achDetails);
    }

    private void SaveAchievements()
    {
        Save(ProfileFiles.Achievements);
        Announce(() => OnAchievementsChanged?.Invoke());
    }
}
