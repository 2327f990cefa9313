namespace Pexlor.Tests;

public sealed class SuddenDeathTests
{
    [Fact]
    public void APurchaseHappensWhollyOrNotAtAll()
    {
        var outcomes = new HashSet<(int Coins, bool Owned, string? InUse, float Counted)>();
        ProfileRig.KillAtEveryStep(
            _ => UserProfile.AddCoins(100),
            rig => rig.Profile.TryBuyBackground(rig.Profile.BGDetails[5]),
            rig => outcomes.Add((
                UserProfile.CoinBalance,
                rig.Profile.BGDetails[5].IsOwned,
                rig.Profile.BackgroundInUse?.backgroundId,
                rig[AchievementId.BackgroundsUnlocked].Tier.currentScore)));

        Assert.Equal([(200, false, "1", 0), (50, true, "6", 1)], outcomes);
    }

    [Fact]
    public void ACollectedRewardIsThereExactlyOnce() => ProfileRig.KillAtEveryStep(
        rig => rig.Profile.UpdateAchievementsProgress(AchievementId.Solved630),
        rig => rig.Profile.UpdateAchievementsData(AchievementId.Solved630),
        rig =>
        {
            rig.Profile.UpdateAchievementsData(AchievementId.Solved630);
            Assert.Equal(new Payout(160, 7, 3), rig.Stock);
            Assert.Equal("36_1_0", rig.Profile.userData.CompletedAchievementIds);
        });
}
