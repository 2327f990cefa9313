namespace Pexlor.Benchmarks;

/// <summary>What happens to a computer while somebody plays on it.</summary>
internal sealed class Mishaps(Random random, Auditor auditor, Tally tally) : IDisposable
{
    private DiskFault? fullDisk;

    public static void Resize(Random random)
    {
        var (width, height) = random.OneIn(3) ? (random.Next(640, 1700), random.Next(600, 1200)) : random.Pick(Robot.WindowShapes);
        Screen.Resize(width, height);
    }

    /// <summary>Minimises the window for a moment, or for up to two days.</summary>
    public static void Pause(Random random)
    {
        Runtime.Pause();
        Clock.Skip(random.NextDouble() * (random.OneIn(5) ? TimeSpan.FromDays(2).TotalSeconds : 20));
        Runtime.Resume();
    }

    /// <summary>Lets something begin or end, or nothing.</summary>
    public void Strike()
    {
        switch (random.Next(10))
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
            case 3 when fullDisk is null:
                SafeFile.Flush();
                auditor.IsDiskFull = true;
                fullDisk = DiskFault.Full(afterSteps: random.Next(12));
                tally.Add("full disks");
                break;
            case > 5:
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
