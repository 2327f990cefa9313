using static Pexlor.Tests.TestProfile;

namespace Pexlor.Tests;

public sealed class SuddenDeathTests
{
    [Fact]
    public void APurchaseHappensWhollyOrNotAtAll()
    {
        var outcomes = new HashSet<(int Coins, bool Owned, string? InUse, float Counted)>();
        TestGame.CrashAtEveryStep(
            () => UserProfile.AddCoins(100),
            () => Profile.TryBuyBackground(Profile.BGDetails[5]),
            () => outcomes.Add((
                UserProfile.CoinBalance,
                Profile.BGDetails[5].IsOwned,
                Profile.BackgroundInUse?.backgroundId,
                Goal(AchievementId.BackgroundsUnlocked).Tier.currentScore)));

        Assert.Equal([(200, false, "1", 0), (50, true, "6", 1)], outcomes);
    }

    [Fact]
    public void ACollectedRewardIsThereExactlyOnce() => TestGame.CrashAtEveryStep(
        () => Profile.UpdateAchievementsProgress(AchievementId.Solved630),
        () => Profile.UpdateAchievementsData(AchievementId.Solved630),
        () =>
        {
            Profile.UpdateAchievementsData(AchievementId.Solved630);
            Assert.Equal(new Payout(160, 7, 3), Stock);
            Assert.Equal("36_1_0", Profile.userData.CompletedAchievementIds);
        });
}
