namespace Pexlor.Engine;

/// <summary>For tests: a full disk, or the death of the process in the middle of saving, until disposed.</summary>
public sealed class DiskFault : IDisposable
{
    private static volatile DiskFault? current;

    private readonly bool kills;
    private int stepsLeft;

    private DiskFault(bool kills, int steps)
    {
        SafeFile.Flush();
        this.kills = kills;
        stepsLeft = steps;
        current = this;
    }

    /// <summary>Whether any disk operation has run into this fault.</summary>
    public bool Struck { get; private set; }

    /// <summary>True while the simulated process is dead, and so could not log anything either.</summary>
    internal static bool Killed => current is { kills: true, Struck: true };

    /// <summary>Every write after the given number of disk steps fails; deleting and renaming still work.</summary>
    public static DiskFault Full(int afterSteps = 0) => new(kills: false, afterSteps);

    /// <summary>Nothing reaches the disk after that many steps. Disposing forgets all that was only in memory.</summary>
    public static DiskFault KillAfter(int steps) => new(kills: true, steps);

    /// <summary>Lets the fault begin with the next disk step, however many were left.</summary>
    public void Strike() => stepsLeft = 0;

    public void Dispose()
    {
        if (kills)
        {
            SafeFile.Close();
        }
        else
        {
            SafeFile.Flush();
        }

        current = null;
    }

    internal static void Step(bool takesSpace = false)
    {
        if (current is not { } fault || fault.stepsLeft-- > 0 || !(fault.kills || takesSpace))
        {
            return;
        }

        fault.Struck = true;
        throw fault.kills ? new IOException("The process was killed.") : new IOException("No space left on device.", Disk.NoSpace);
    }
}
