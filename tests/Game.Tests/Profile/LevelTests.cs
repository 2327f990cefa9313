using static Pexlor.Tests.TestProfile;

namespace Pexlor.Tests;

public sealed class LevelTests
{
    [Theory]
    [InlineData(1, 0, 19, 1, 19, 0, false, 1f)]
    [InlineData(1, 15, 10, 2, 5, 10, false, 1f)]
    [InlineData(1, 0, 130, 3, 8, 20, false, 1f)]
    [InlineData(9, 1934, 1, 10, 0, 20, true, 1.15f)]
    [InlineData(10, 0, 2406, 11, 0, 20, false, 1.15f)]
    [InlineData(1, 0, 9000, 11, 36, 145, true, 1.15f)]
    [InlineData(99, 0, int.MaxValue, 100, 454842, 55, true, 1.75f)]
    [InlineData(100, 454842, int.MaxValue, 100, 454842, 0, false, 1f)]
    public void PointsCarryOverLevelsAndLeagues(int level, int points, int gain, int newLevel, int left, int coins, bool promoted, float multiplier)
    {
        var data = new UserProfileData { UserRank = level, currentLevelAchievedExPoints = points };

        var rise = Experience.Add(data, gain);

        Assert.Equal((newLevel, left, multiplier), (data.UserRank, data.currentLevelAchievedExPoints, data.XPMultiplier));
        Assert.Equal((coins, promoted), (rise.Coins, rise.IsPromotion));
    }

    [Theory]
    [InlineData(3, true, 1.15f, 296)]
    [InlineData(2, false, 1.1f, 28)]
    [InlineData(1, false, 1.25f, 12)]
    [InlineData(0, true, 1f, 0)]
    [InlineData(10, true, 1f, 0)]
    public void MatchPointsRoundHalvesToEven(int room, bool won, float multiplier, int points) =>
        Assert.Equal(points, Experience.ForMatch(room, won, multiplier));

    [Fact]
    public void SeveralLevelsAreAnnouncedOnceAndSavedWithTheirCoins()
    {
        using var game = new TestGame();
        var rises = new List<LevelRise>();
        UserProfile.OnLevelUp += rises.Add;

        Profile.CalculateAndUpdateXPPoints(0, "", 130);
        game.Restart();

        Assert.Equal([new LevelRise(1, 3)], rises);
        Assert.Equal((3, 120, 3), (Profile.userData.UserRank, UserProfile.CoinBalance, Goal(AchievementId.LevelReached).Tier.currentScore));
    }
}
