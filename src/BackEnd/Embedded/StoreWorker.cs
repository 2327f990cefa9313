using System.Text.Json;
using Microsoft.Data.Sqlite;

namespace Pexlor.BackEnd;

/// <summary>
/// Does the work on the store's file, in order, on one thread at a time. All that has piled up goes into one transaction,
/// so that hundreds of writes wait for the disk once; nobody gets an answer before it stands.
/// </summary>
internal sealed class StoreWorker(EmbeddedOptions options) : IDisposable
{
    private readonly Lock gate = new();
    private List<Job> waiting = [];
    private Task turn = Task.CompletedTask;
    private bool isClosed;
    private StoreFile? file;
    private string? lastTrouble;

    /// <summary>Raised on the worker when a damaged file has been set aside, so that the store is empty again.</summary>
    public event Action? Emptied;

    public Task<T> Read<T>(Func<StoreFile, T> work) => Add(work, writes: false);

    public Task<T> Write<T>(Func<StoreFile, T> work) => Add(work, writes: true);

    /// <summary>Leaves no trace of deleted rows in the write-ahead log.</summary>
    public Task Scrub()
    {
        lock (gate)
        {
            return turn = turn.ContinueWith(_ => Attempt(() => file?.Run("PRAGMA wal_checkpoint(TRUNCATE)")), TaskScheduler.Default);
        }
    }

    public void Dispose()
    {
        lock (gate)
        {
            isClosed = true;
        }

        turn.Wait();
        CloseFile();
    }

    private static bool IsDamage(Exception error) => error is JsonException || (error is SqliteException failure && StoreFile.IsDamage(failure));

    private Task<T> Add<T>(Func<StoreFile, T> work, bool writes)
    {
        var answer = new TaskCompletionSource<T>(TaskCreationOptions.RunContinuationsAsynchronously);
        T result = default!;
        lock (gate)
        {
            if (isClosed)
            {
                return Task.FromException<T>(new BackEndException(Failure.Unreachable, "The store is closed."));
            }

            waiting.Add(new(writes, open => result = work(open), () => answer.TrySetResult(result), error => answer.TrySetException(error)));
            if (waiting.Count == 1)
            {
                turn = turn.ContinueWith(_ => TakeTurn(), TaskScheduler.Default);
            }
        }

        return answer.Task;
    }

    private void TakeTurn()
    {
        List<Job> jobs;
        lock (gate)
        {
            (jobs, waiting) = (waiting, []);
        }

        var trouble = Attempt(() => Transact(jobs));
        if (trouble is not null && IsDamage(trouble))
        {
            trouble = Attempt(SetAside) ?? Attempt(() => Transact(jobs));
        }

        if (trouble is null)
        {
            jobs.ForEach(job => job.Confirm());
            return;
        }

        var message = $"The store {options.Path} cannot be used for now: {trouble.Message}";
        if (message != lastTrouble)
        {
            options.Warn(lastTrouble = message);
        }

        jobs.ForEach(job => job.Fail(new BackEndException(Failure.Unreachable, message)));
    }

    private void Transact(List<Job> jobs)
    {
        file ??= new StoreFile(options.Path, options.SyncsDisk);
        file.Run(jobs.Exists(job => job.Writes) ? "BEGIN IMMEDIATE" : "BEGIN");
        foreach (var job in jobs)
        {
            try
            {
                job.Work(file);
            }
            catch (BackEndException refusal)
            {
                job.Fail(refusal);
            }
        }

        file.Run("COMMIT");
    }

    // Closing takes back an open transaction, and the next turn begins afresh.
    private Exception? Attempt(Action action)
    {
        try
        {
            action();
            return null;
        }
        catch (Exception error)
        {
            CloseFile();
            return error;
        }
    }

    private void SetAside()
    {
        File.Move(options.Path, options.Path + EmbeddedStore.DamagedSuffix, overwrite: true);
        File.Delete(options.Path + "-wal");
        File.Delete(options.Path + "-shm");
        options.Warn($"The store {options.Path} is damaged. It was set aside, and a new one is being filled.");
        Emptied?.Invoke();
    }

    private void CloseFile()
    {
        file?.Dispose();
        file = null;
    }

    private sealed record Job(bool Writes, Action<StoreFile> Work, Action Confirm, Action<Exception> Fail);
}
