namespace Pexlor;

// How long the puzzle has been played, and what a sitting adds to the profile.
public sealed partial class GamePlay
{
    private double earlierSeconds;
    private double reportedSeconds;
    private double? runningSince;
    private bool hasSittingEnded;

    /// <summary>The time spent on this puzzle in all sittings, without pauses; it stops with the last piece.</summary>
    public float PlayedSeconds => Puzzle.PlayedSeconds + (float)SittingSeconds;

    private double SittingSeconds => earlierSeconds + (Clock.RealTime - runningSince ?? 0);

    private void StartClock()
    {
        runningSince = Runtime.IsPaused ? null : Clock.RealTime;
        Runtime.Paused += ReportSitting;
        Runtime.Resumed += ResumeClock;
        OnPlayEnded += HoldClock;
    }

    private void HoldClock() => (earlierSeconds, runningSince) = (SittingSeconds, null);

    private void ResumeClock(double secondsAway) => runningSince ??= gameComplete ? null : Clock.RealTime;

    private void EndSitting()
    {
        if (hasSittingEnded)
        {
            return;
        }

        hasSittingEnded = true;
        Runtime.Paused -= ReportSitting;
        Runtime.Resumed -= ResumeClock;
        ReportSitting();
    }

    /// <summary>Also at every pause: when the game quits, the profile is gone before the board is.</summary>
    private void ReportSitting()
    {
        HoldClock();
        if (UserProfile.Existing is not { } profile)
        {
            return;
        }

        // Earlier sittings have added their own time.
        profile.userData.TotalPlayedTime += (float)(SittingSeconds - reportedSeconds);
        reportedSeconds = SittingSeconds;
        UserProfile.SaveTogether(() =>
        {
            Kind.RecordRun(this);
            profile.UpdateUserDataInXml(AWSUpdateProfile.All);
        });
    }
}
