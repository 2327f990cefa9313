/*
 * Tests the player's day, which turns at midnight in the player's own time zone and drives the
 * streak, the daily picture, its date and the tournaments. The tests set Clock.Zone and restart
 * the game at chosen moments, each time by the difference to Clock.TrustedUtcNow, and record a
 * solved puzzle there. They then read the streak and the number of playing days. UtcOf turns a
 * local date and hour into the moment to restart at. The later tests try flights, and clocks that
 * are wrong by years.
 */
using static Pexlor.Tests.TestProfile;

namespace Pexlor.Tests;

public sealed class PlayDayTests
{
    private static readonly SolvedPuzzle Puzzle = new(35, false);

    private static (float Streak, int Days) Counted => (Goal(AchievementId.SolvingStreak).Tier.currentScore, Profile.userData.TotalPlayingDays);

    // The first three cross a change to or from summer time; in Havana that is at midnight.
    [Theory]
    [InlineData("America/Los_Angeles", "2027-03-13")]
    [InlineData("America/Havana", "2027-03-13")]
    [InlineData("Europe/Berlin", "2027-10-30")]
    [InlineData("Asia/Tokyo", "2027-03-13")]
    [InlineData("Asia/Kathmandu", "2027-03-13")]
    [InlineData("Pacific/Kiritimati", "2027-03-13")]
    public void StreakPicturesDateAndRoundsAllTurnAtThePlayersMidnight(string zone, string firstDay)
    {
        var place = TimeZoneInfo.FindSystemTimeZoneById(zone);
        var day = DateOnly.Parse(firstDay);
        using var game = new TestGame(new GameOptions(), () =>
        {
            Clock.Zone = place;
            Onboarding.Skip();
        }, UtcOf(day, 15, place));
        for (var i = 0; i < 3; i++, day = day.AddDays(1))
        {
            // Three launches a day must count as one day. In Los Angeles 15:00 is 23:00 UTC, so
            // the next launch, at 19:00, is already on another UTC date, and a day that went by
            // UTC would be found out.
            foreach (var hour in (int[])[15, 19, 23])
            {
                game.Restart(UtcOf(day, hour, place) - Clock.TrustedUtcNow, () => Clock.Zone = place);
                Profile.RecordSolvedPuzzle(Puzzle);
                game.Host.Run(1);
                var date = EpisodeScreen.Instance!.Node.GetBelow<DailyButton>()!.Node.Child("Note")!.Get<Text>()!.Value;
                Assert.Equal(($"{day:d MMMM}", (i + 1, i + 1), 2 * i + 1), (date, Counted, DataManagerScript.DailyOffer));
                // Marks a later picture than the day's as the last one. The offer must stay 2 * i
                // + 1 for the rest of the day and move on only with the next, so it runs 1, 3, 5.
                Prefs.SetInt(DataManagerScript.LastDailyKey, 2 * i + 2);
            }
        }

        // What stays open turns too.
        game.Host.Away(1.5 * 3600);
        game.Host.Run(0.1);
        // The last launch was at 23:00, so an hour and a half away leads to 0:30 on the fourth
        // day, whose offer is 7.
        Assert.Equal(7, DataManagerScript.DailyOffer);
        var starts = TestCloud.Ask(game, backEnd => backEnd.ScanAll(Tables.Tournaments)).Select(row => PlaceTime(row.Text("StartTime")));
        Assert.All(starts, start => Assert.InRange(start.TimeOfDay.TotalHours, 0, 1));

        DateTime PlaceTime(string text) => TimeZoneInfo.ConvertTimeFromUtc(StoredCountdown.Read(text)!.Value, place);
    }

    // The date there is still the first of February when the flight lands.
    [Theory]
    [InlineData(0, 1)]
    [InlineData(12, 2)]
    public void AFlightWestLeavesTheDayAheadByOneAndAfterADateHalfADayAheadByTwoUntilItIsCaughtUp(int hoursAhead, int daysAhead)
    {
        static void Land() => Clock.Zone = TimeZoneInfo.FindSystemTimeZoneById("America/Los_Angeles");
        // The day the game goes by, less the day that the clock and the present zone give.
        static int Ahead() => PlayDay.Today.DayNumber - PlayDay.Of(Clock.TrustedUtcNow).DayNumber;
        // This is 20:00 on 2 February in Kiritimati and 22:00 on the 1st in Los Angeles, one day
        // ahead. Twelve hours on, Kiritimati has the 3rd; with the clock put right again that is
        // two days ahead. The day does not go back but waits, and three days later both are at the
        // 4th.
        var takeOff = new DateTime(2027, 2, 2, 6, 0, 0, DateTimeKind.Utc);
        using var game = new TestGame(prepare: () => Clock.Zone = TimeZoneInfo.FindSystemTimeZoneById("Pacific/Kiritimati"), utcNow: takeOff.AddHours(hoursAhead));
        Assert.Equal(0, Ahead());
        game.Restart(TimeSpan.FromHours(-hoursAhead), Land);
        Assert.Equal(daysAhead, Ahead());
        for (var day = 0; day < 3; day++)
        {
            game.Restart(TimeSpan.FromDays(1), Land);
        }

        Assert.Equal((0, new DateOnly(2027, 2, 4)), (Ahead(), PlayDay.Today));
    }

    // Each stop is a place and the date and hour there, at which a puzzle is solved. The update to this clock from one that went by UTC is a journey too.
    [Theory]
    [InlineData(1, "0 03-10 12, 14 03-11 2")]
    [InlineData(2, "0 03-10 12, 14 03-11 2, 14 03-11 15")]
    [InlineData(2, "-8 03-10 20, 14 03-12 20")]
    [InlineData(3, "-8 03-10 20, 14 03-12 20, 14 03-13 1")]
    [InlineData(1, "-8 03-10 20, -8 03-12 20")]
    [InlineData(3, "9 03-10 20, -8 03-10 20, -8 03-11 20, 9 03-13 20")]
    [InlineData(3, "9 03-10 20, 0 03-11 20, 9 03-12 20")]
    [InlineData(3, "update 9 03-10 8, 9 03-10 20, 9 03-11 20")]
    [InlineData(3, "update -8 03-10 20, -8 03-11 20, -8 03-12 20, -8 03-13 20")]
    public void AJourneyNeitherBreaksAStreakNorCountsADayTwice(int streak, string journey)
    {
        // A stop reads as hours from UTC, date and hour. "0 03-10 12, 14 03-11 2" is one and the
        // same moment, so the new date adds nothing. From "-8 03-10 20" to "14 03-12 20" the date
        // jumps by two in 26 hours, and the streak goes on. Without a journey, the same jump
        // begins a new streak.
        var isUpdate = journey.StartsWith("update ");
        var stops = journey.Replace("update ", "").Split(", ").Select(stop => stop.Split(' ')).Select(stop => (Zone: ZoneOf(stop[0]), Date: DateOnly.Parse("2027-" + stop[1]), Hour: int.Parse(stop[2]))).ToList();
        using var game = new TestGame(prepare: () => Clock.Zone = isUpdate ? TimeZoneInfo.Utc : stops[0].Zone, utcNow: UtcOf(stops[0].Date, stops[0].Hour, stops[0].Zone));
        Profile.RecordSolvedPuzzle(Puzzle);
        if (isUpdate)
        {
            // With "update" the first puzzle was solved under UTC. Without this key the next
            // launch finds no stored day, and must still join on to that streak.
            Prefs.DeleteKey("PlayDay");
        }

        foreach (var (zone, date, hour) in stops.Skip(1))
        {
            game.Restart(UtcOf(date, hour, zone) - Clock.TrustedUtcNow, () => Clock.Zone = zone);
            Profile.RecordSolvedPuzzle(Puzzle);
        }

        Assert.Equal(streak, Counted.Streak);
    }

    // A puzzle is solved at each start: on those days, and at the marked ones under a date that is eleven years off.
    [Theory]
    [InlineData(4, "0 1 2 2! 3")]
    [InlineData(3, "0 1 2 2! 2")]
    [InlineData(4, "0 1 2 2! 2! 2 3")]
    [InlineData(4, "0 1 2 3! 4")]
    [InlineData(5, "0 1! 1 2 2! 3 4")]
    [InlineData(1, "0 1 2 5! 5")]
    [InlineData(2, "0 1 2 4 5")]
    public void AWrongDateBreaksNoStreak(int streak, string starts)
    {
        // A marked start is about eleven years too early in one round and too late in the other.
        // In "0 1 2 3! 4" the puzzle under the wrong date adds nothing, but day 4 still goes on
        // from day 2 and makes 4. In "0 1 2 5! 5" the real gap still breaks the streak, so 1 is
        // left.
        foreach (var error in (int[])[-4000, 4000])
        {
            var first = new DateTime(2027, 3, 10, 12, 0, 0, DateTimeKind.Utc);
            using var game = new TestGame(utcNow: first);
            foreach (var start in starts.Split(' '))
            {
                var date = first.AddDays(int.Parse(start.TrimEnd('!')) + (start.EndsWith('!') ? error : 0));
                game.Restart(date - Clock.TrustedUtcNow);
                Profile.RecordSolvedPuzzle(Puzzle);

                // Three days in a row are a goal, with which the next one begins.
                Profile.UpdateAchievementsData(AchievementId.SolvingStreak);
            }

            Assert.Equal(streak, Counted.Streak);
        }
    }

    /// <summary>
    /// A zone with a fixed distance from UTC and no summer time, so that the hours in a journey can
    /// be worked out by hand.
    /// </summary>
    private static TimeZoneInfo ZoneOf(string hours) => TimeZoneInfo.CreateCustomTimeZone(hours, TimeSpan.FromHours(int.Parse(hours)), null, null);

    /// <summary>
    /// ToDateTime gives a time of unspecified kind, which is read as local to the zone. An hour
    /// skipped by a change to summer time would throw, so the hours must keep clear of it.
    /// </summary>
    private static DateTime UtcOf(DateOnly date, int hour, TimeZoneInfo zone) => TimeZoneInfo.ConvertTimeToUtc(date.ToDateTime(new TimeOnly(hour, 0)), zone);
}
