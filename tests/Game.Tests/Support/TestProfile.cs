namespace Pexlor.Tests;

/// <summary>Short ways to read the profile of the running <see cref="TestGame"/>.</summary>
internal static class TestProfile
{
    public static UserProfile Profile => UserProfile.Instance;

    public static Payout Stock => new(UserProfile.CoinBalance, UserProfile.TicketBalance, Profile.GetPowerCount());

    public static Achievements Goal(AchievementId id) => Profile.FindAchievement(id)!;
}
