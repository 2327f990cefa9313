namespace Pexlor.Engine;

/// <summary>The one thread that puts changes in place, in order, and the memory of those not yet on the disk.</summary>
internal sealed class FileWriter : IDisposable
{
    private const int RetryMilliseconds = 2000;

    private readonly object gate = new();
    private readonly Journal journal;
    private readonly List<ChangeSet> waiting = [];
    private readonly Dictionary<string, FileChange> unwritten = [];

    // Steps that failed. Only the writer thread changes this list; no two of them share a file.
    private readonly List<ChangeSet> owed = [];
    private bool retryAsked;
    private bool isRetrying;
    private bool busy;
    private bool isInJournal;
    private bool closed;
    private volatile SaveTrouble lastTrouble;

    public FileWriter(string folder)
    {
        Folder = folder;
        journal = new Journal(Path.GetFullPath(folder));
        new Thread(Work) { Name = "File writer", IsBackground = true }.Start();
        if (journal.Recover() is { } unfinished)
        {
            Add(unfinished).Wait();
        }
    }

    public string Folder { get; }

    public SaveTrouble Trouble
    {
        get
        {
            lock (gate)
            {
                return owed.Count > 0 ? lastTrouble : SaveTrouble.None;
            }
        }
    }

    public Task<bool> Add(ChangeSet step)
    {
        lock (gate)
        {
            foreach (var change in step.Changes)
            {
                unwritten[change.Path] = change;
            }

            // A burst of saves of the same files costs one write. Only neighbours merge, which keeps the order.
            if (waiting is [.., var last] && last.HasSameFiles(step))
            {
                last.Absorb(step);
            }
            else
            {
                waiting.Add(step);
            }

            Monitor.PulseAll(gate);
            return step.Saved;
        }
    }

    public FileChange? FindUnwritten(string path)
    {
        lock (gate)
        {
            return unwritten.GetValueOrDefault(path);
        }
    }

    public FileChange[] AllUnwritten()
    {
        lock (gate)
        {
            return [.. unwritten.Values];
        }
    }

    /// <summary>Waits for all that was handed over, tries failed steps again, and says whether everything stands.</summary>
    public bool Flush()
    {
        lock (gate)
        {
            retryAsked |= owed.Count > 0;
            Monitor.PulseAll(gate);
            while (!closed && (busy || retryAsked || waiting.Count > 0))
            {
                Monitor.Wait(gate);
            }

            return owed.Count == 0;
        }
    }

    /// <summary>Like <see cref="Flush"/>, but the last step need only have reached the journal, from which a new start would complete it.</summary>
    public void Secure()
    {
        lock (gate)
        {
            while (!closed && owed.Count == 0 && (waiting.Count > 0 || (busy && !isInJournal)))
            {
                Monitor.Wait(gate);
            }

            if (owed.Count > 0)
            {
                Flush();
            }
        }
    }

    public void Dispose()
    {
        Flush();
        lock (gate)
        {
            closed = true;
            Monitor.PulseAll(gate);
        }
    }

    private void Work()
    {
        while (TakeWork() is { } steps)
        {
            foreach (var step in steps)
            {
                step.Answer(Save(step));
            }
        }
    }

    private ChangeSet[]? TakeWork()
    {
        lock (gate)
        {
            busy = isInJournal = false;
            Monitor.PulseAll(gate);
            while (waiting.Count == 0 && !retryAsked)
            {
                if (closed)
                {
                    return null;
                }

                if (!Monitor.Wait(gate, owed.Count > 0 ? RetryMilliseconds : Timeout.Infinite))
                {
                    retryAsked = true;
                }
            }

            busy = true;
            if (waiting is [var next, ..])
            {
                waiting.RemoveAt(0);
                return [next];
            }

            retryAsked = false;
            return [.. owed];
        }
    }

    private bool Save(ChangeSet step)
    {
        // A failed step rides along with the next one that touches its files or needs the journal, so that
        // half of it never lands alone and a journal left standing is never older than a file it names.
        var earlier = owed.FindAll(failed => failed.Overlaps(step) || (failed.NeedsJournal && step.NeedsJournal));
        var whole = new ChangeSet(earlier.Append(step).SelectMany(part => part.Changes)) { IsInJournal = step.IsInJournal || earlier.Exists(part => part.IsInJournal) };
        isRetrying = earlier.Contains(step);
        var stands = PutInPlace(whole);
        lock (gate)
        {
            owed.RemoveAll(earlier.Contains);
            if (!stands)
            {
                owed.Add(whole);
                return false;
            }

            foreach (var change in whole.Changes)
            {
                if (unwritten.GetValueOrDefault(change.Path) == change)
                {
                    unwritten.Remove(change.Path);
                }
            }

            // There is room again, and what has just landed may be useless without what is owed, such as its key.
            retryAsked |= !isRetrying && owed.Count > 0;
            return true;
        }
    }

    private bool PutInPlace(ChangeSet step)
    {
        if (step.NeedsJournal && !Try(() => journal.Write(step), "the journal"))
        {
            return false;
        }

        lock (gate)
        {
            isInJournal = step.NeedsJournal;
            Monitor.PulseAll(gate);
        }

        var stands = true;
        foreach (var change in step.Changes)
        {
            stands &= Try(() => Disk.Apply(change), change.Path);
        }

        return stands && (!step.NeedsJournal || Try(journal.Remove, "the journal"));
    }

    private bool Try(Action operation, string what)
    {
        try
        {
            operation();
            return true;
        }
        catch (Exception exception)
        {
            // Not only the disk can fail: content may be made here too, and an exception on this thread would end the game.
            lastTrouble = Disk.TroubleOf(exception);
            if (!isRetrying && !DiskFault.Killed)
            {
                Log.Warn($"Saving {what} failed: {exception.Message}");
            }

            return false;
        }
    }
}
