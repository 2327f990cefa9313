namespace Pexlor;

/// <summary>How long a puzzle is played, and what a sitting adds to the profile. While the player is away, nobody plays.</summary>
public sealed class PlayTime
{
    private readonly GamePlay game;
    private double earlierSeconds;
    private double reportedSeconds;
    private double? runningSince;
    private bool hasEnded;

    /// <summary>Begins a sitting, which ends with <see cref="End"/>.</summary>
    public PlayTime(GamePlay game)
    {
        this.game = game;
        Run();
        Attendance.Left += Hold;
        Attendance.Returned += Return;
        Runtime.Paused += Report;
        game.OnPlayEnded += Hold;
    }

    /// <summary>The seconds of this sitting.</summary>
    public double Seconds => earlierSeconds + Math.Max(0, (Attendance.AwaySince ?? Clock.RealTime) - runningSince ?? 0);

    public void End()
    {
        if (hasEnded)
        {
            return;
        }

        hasEnded = true;
        Attendance.Left -= Hold;
        Attendance.Returned -= Return;
        Runtime.Paused -= Report;
        Hold();
        Report();
    }

    private void Run() => runningSince = game.gameComplete || Attendance.IsAway ? null : Clock.RealTime;

    private void Return(TimeAway away) => Run();

    private void Hold() => (earlierSeconds, runningSince) = (Seconds, null);

    /// <summary>Also at every pause: when the game quits, the profile is gone before the board is.</summary>
    private void Report()
    {
        if (UserProfile.Existing is not { } profile)
        {
            return;
        }

        // Earlier sittings have added their own time.
        profile.userData.TotalPlayedTime += (float)(Seconds - reportedSeconds);
        reportedSeconds = Seconds;
        UserProfile.SaveTogether(() =>
        {
            game.Kind.RecordRun(game);
            profile.UpdateUserDataInXml(AWSUpdateProfile.All);
        });
    }
}
