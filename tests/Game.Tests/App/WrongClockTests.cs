namespace Pexlor.Tests;

public sealed class WrongClockTests
{
    [Theory]
    [InlineData(0.9, 0, 0.1)]
    [InlineData(0, -0.5, 1.5)]
    [InlineData(0, -12, 0)]
    public void AnHourOrFourDoNotBecomeHalfADay(double hoursLater, double clockIsSet, double hoursLeft)
    {
        using var game = new TestGame();
        Assert.True(FreeCoinsTimer.Instance.TryCollect());
        TestChests.Add(ChestBoxType.Wooden);
        ChestBoxController.Instance.UnlockChestBox(0);
        game.Restart(TimeSpan.FromHours(hoursLater + clockIsSet));
        Assert.Equal(hoursLeft, FreeCoinsTimer.Instance.RemainingTime / 3600, 0.01);
        Assert.Equal(hoursLeft == 0 ? 0 : hoursLeft + 3, ChestBoxController.Instance.allChestBoxes[0].remainingTime.TotalHours, 0.01);
    }

    [Theory]
    [InlineData(10)]
    [InlineData(3650)]
    public void ADateThatWasAheadForOnceTakesNobodyOutOfTheDayAndTheWeek(int days)
    {
        using var game = new TestGame(new GameOptions(), Onboarding.Skip, new DateTime(2027, 3, 10, 10, 0, 0, DateTimeKind.Utc));
        var (tournament, week) = Await();
        tournament.ScoreUpdate(70);
        week.WeeklyTournamamentScoreIncement(30);
        game.Host.Run(5);

        game.Restart(TimeSpan.FromDays(days));
        game.Host.Run(60);
        game.Restart(TimeSpan.FromDays(-days));
        (tournament, week) = Await();
        Assert.Equal(("2027-03-10 00:00:00", 70, "2027-03-08 00:00:00", 30), (tournament.Current.Start, tournament.ModeScore, week.Current.Start, week.Current.Score));

        (TournamentController, WeeklyTournamentController) Await()
        {
            game.Host.RunUntil(() => TournamentController.Instance.IsRunning && WeeklyTournamentController.Instance.IsOpen, 130);
            return (TournamentController.Instance, WeeklyTournamentController.Instance);
        }
    }

    [Fact]
    public void AnEveningWithTheClockTenYearsAheadLocksNothingOnceItIsRight()
    {
        using var game = new TestGame(new GameOptions(), Onboarding.Skip, new DateTime(2040, 1, 7, 17, 0, 0, DateTimeKind.Utc));
        var (tournament, week) = (TournamentController.Instance, WeeklyTournamentController.Instance);
        game.Host.RunUntil(() => tournament.IsRunning && week.IsOpen);
        game.Restart(TimeSpan.FromDays(8));
        Assert.True(FreeCoinsTimer.Instance.TryCollect());
        Assert.NotNull(SubscriptionController.Instance.ClaimWeeklyGift());
        MoreCoinsRewardTimer.Instance.Grant(25, hours: 1, "Level_7");
        FreePictureQuota.Take();
        TestChests.Add(ChestBoxType.Gold);
        var chest = ChestBoxController.Instance.allChestBoxes.Single(slot => slot.type == ChestBoxType.Gold).slotId;
        Assert.True(ChestBoxController.Instance.UnlockChestBox(chest));
        var days = UserProfile.Instance.userData.TotalPlayingDays;

        game.Restart(TimeSpan.FromDays(-3650));

        Assert.Equal(0, FreeCoinsTimer.Instance.RemainingTime);
        Assert.True(SubscriptionController.Instance.isRewardAvailable);
        Assert.Equal(0, MoreCoinsRewardTimer.Instance.Percentage);
        Assert.Equal(FreePictureQuota.Limit, FreePictureQuota.Left);
        Assert.Equal(ChestBoxStatus.Unlocked, ChestBoxController.Instance.allChestBoxes[chest].status);

        // The competitions of that evening are over, and those of today follow.
        game.Host.RunUntil(() => IsOfToday("Tournament_EndTime") && IsOfToday("Weekly_TournamentEndTime") && IsOfToday(LevelEventStore.StatusKey), 120);
        game.Restart();
        game.Host.Run(5);
        Assert.Equal(days + 1, UserProfile.Instance.userData.TotalPlayingDays);

        bool IsOfToday(string key)
        {
            if (TestGame.Top != EpisodeScreen.ScreenName)
            {
                EpisodeScreen.Instance!.DestroyOtherScreen();
            }

            return StoredCountdown.Read(Prefs.GetString(key)) is { Year: 2030 };
        }
    }
}
