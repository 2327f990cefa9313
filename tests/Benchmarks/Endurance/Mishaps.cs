namespace Pexlor.Benchmarks;

/// <summary>What happens to a computer while somebody plays on it.</summary>
internal sealed class Mishaps(Random random, Auditor auditor, Tally tally, Calendar calendar, bool isMortal) : IDisposable
{
    /// <summary>Counted just before something is paid, which is when a kill can do the most harm.</summary>
    public const string Payday = "paydays";

    /// <summary>Counted when the disk has stopped in the middle of saving, and the player only waits to be killed.</summary>
    public const string Cut = "kills inside a saved step";

    private const int LongestStep = 24;

    private DiskFault? fullDisk;
    private DiskFault? cut;

    public static void Resize(Random random)
    {
        var (width, height) = random.OneIn(3) ? (random.Next(640, 1700), random.Next(600, 1200)) : random.Pick(Robot.WindowShapes);
        Screen.Resize(width, height);
    }

    /// <summary>Minimises the window for a moment, or for up to two days.</summary>
    public static void Pause(Random random) => Pass(random.NextDouble() * (random.OneIn(5) ? TimeSpan.FromDays(2) : TimeSpan.FromSeconds(20)));

    /// <param name="time">How long the computer sleeps.</param>
    /// <param name="meanwhile">What happens to it until it wakes.</param>
    public static void Pass(TimeSpan time, Action? meanwhile = null)
    {
        Runtime.Pause();
        Clock.Skip(time.TotalSeconds);
        meanwhile?.Invoke();
        Runtime.Resume();
    }

    /// <summary>Something may be paid in the next frame. A kill from outside would seldom fall between two of its writes, so some are arranged.</summary>
    public void BeforePaying()
    {
        if (isMortal && fullDisk is null && cut is null && random.OneIn(5))
        {
            cut = DiskFault.KillAfter(random.Next(LongestStep));
        }

        if (cut is null)
        {
            tally.Add(Payday);
        }
    }

    public void FillDisk(int afterSteps)
    {
        if (fullDisk is null && cut is null)
        {
            SafeFile.Flush();
            auditor.IsDiskFull = true;
            fullDisk = DiskFault.Full(afterSteps);
            tally.Add("full disks");
        }
    }

    /// <summary>Does not return once the disk has stopped: nothing that happened since may be taken for saved.</summary>
    public void DieIfCut()
    {
        if (cut is { Struck: true })
        {
            tally.Add(Cut);
            Thread.Sleep(Timeout.Infinite);
        }
    }

    /// <summary>Lets something begin or end, or nothing.</summary>
    public void Strike()
    {
        switch (random.Next(14))
        {
            case 0:
                Resize(random);
                tally.Add("resizes");
                break;
            case 1:
                Pause(random);
                tally.Add("pauses");
                break;
            case 2 when Platform.Current.Online:
                Platform.Current.Online = false;
                tally.Add("offline spells");
                break;
            case 3:
                FillDisk(afterSteps: random.Next(12));
                break;
            // A week away would carry out an erasure that was asked for, and rightly empty the books.
            case 4 when random.OneIn(2) && Erasure.End is null:
                Pass(TimeSpan.FromDays(random.OneIn(4) ? 3 + (5 * random.NextDouble()) : random.NextDouble()));
                tally.Add("long absences");
                break;
            case 5 when Erasure.End is null:
                calendar.Travel(random);
                tally.Add("journeys");
                break;
            case 6:
                Pass(Calendar.UntilMidnight - TimeSpan.FromSeconds(20 * random.NextDouble()));
                tally.Add("nights played through");
                break;
            case 7 when calendar.SetClock(random):
                tally.Add("clocks set");
                break;
            case > 7:
                End();
                break;
        }
    }

    /// <summary>Brings the network back and makes room on the disk.</summary>
    public void End()
    {
        Platform.Current.Online = true;
        if (fullDisk is null)
        {
            return;
        }

        Dispose();
        if (!SafeFile.Flush())
        {
            throw new RobotException("saving did not recover when there was room again");
        }

        auditor.IsDiskFull = false;
    }

    public void Dispose()
    {
        fullDisk?.Dispose();
        fullDisk = null;
    }
}
