using static Pexlor.Tests.TestProfile;

namespace Pexlor.Tests;

public sealed class DailyStreakTests
{
    private static readonly SolvedPuzzle Puzzle = new(35, false);

    // A day marked "?" is one on which the game was opened but nothing solved.
    [Theory]
    [InlineData("2027-05-03 2027-05-03", 1, 1)]
    [InlineData("2027-12-31 2028-01-01", 2, 2)]
    [InlineData("2028-02-28 2028-02-29 2028-03-01", 3, 3)]
    [InlineData("2028-02-28 2028-03-01", 1, 2)]
    [InlineData("2027-05-03 2028-05-03", 1, 2)]
    [InlineData("2027-05-03 2027-05-04? 2027-05-05", 1, 3)]
    [InlineData("2027-05-03 2027-05-02 2027-05-03 2027-05-04", 2, 2)]
    [InlineData("2027-05-03 2027-05-04 2027-05-05 2027-05-09? 2027-05-10? 2027-05-11?", 3, 6)]
    public void AStreakCountsWholeDatesThatFollowEachOther(string calendar, int streak, int playingDays)
    {
        var days = calendar.Split(' ');
        using var game = new TestGame(utcNow: Noon(days[0]));
        foreach (var day in days)
        {
            game.Restart(later: Noon(day) - Clock.TrustedUtcNow);
            if (!day.EndsWith('?'))
            {
                Profile.RecordSolvedPuzzle(Puzzle);
            }
        }

        Assert.Equal((streak, playingDays), (Goal(AchievementId.SolvingStreak).Tier.currentScore, Profile.userData.TotalPlayingDays));
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void SevenDaysInARowBeginWithTheFirstThree(bool collectsAtOnce)
    {
        using var game = new TestGame(utcNow: Noon("2027-05-03"));
        for (var day = 1; day <= 6; day++, game.Restart(later: TimeSpan.FromDays(1)))
        {
            Profile.RecordSolvedPuzzle(Puzzle);
            Profile.RecordSolvedPuzzle(Puzzle);
            if (collectsAtOnce || day == 6)
            {
                Profile.UpdateAchievementsData(AchievementId.SolvingStreak);
                Profile.RecordSolvedPuzzle(Puzzle);
            }
        }

        var goal = Goal(AchievementId.SolvingStreak);
        Assert.Equal((1, 6, 7), (goal.star, goal.Tier.currentScore, goal.Tier.totalScore));
        Profile.RecordSolvedPuzzle(Puzzle);
        Assert.True(goal.CanCollect);
    }

    [Fact]
    public void MidnightAndAChangedTimeZoneWhileTheGameRunsAreOrdinary()
    {
        using var game = new TestGame(utcNow: Noon("2027-03-27"));
        Profile.RecordSolvedPuzzle(Puzzle);

        Clock.Zone = TimeZoneInfo.CreateCustomTimeZone("Far east", TimeSpan.FromHours(14), null, null);
        Profile.RecordSolvedPuzzle(Puzzle);
        Assert.Equal((1, 1), (Goal(AchievementId.SolvingStreak).Tier.currentScore, Profile.userData.TotalPlayingDays));
        Clock.Skip(TimeSpan.FromHours(13).TotalSeconds);
        Profile.RecordSolvedPuzzle(Puzzle);

        Assert.Equal(2, Goal(AchievementId.SolvingStreak).Tier.currentScore);
    }

    [Fact]
    public void AnEndTimeIsReadAsUtcAndAnUnreadableOneHasEnded()
    {
        using var game = new TestGame();

        Assert.Equal(new DateTime(2027, 3, 28, 2, 30, 0, DateTimeKind.Utc), Profile.GetEventCompletionTimeFromString("2027-03-28T02:30:00"));
        Assert.Equal(DateTime.MinValue, Profile.GetEventCompletionTimeFromString("soon"));
    }

    private static DateTime Noon(string day) => DateOnly.Parse(day.TrimEnd('?')).ToDateTime(new TimeOnly(12, 0), DateTimeKind.Utc);
}
