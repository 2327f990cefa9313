using System.Collections.Concurrent;

namespace Pexlor.BackEnd;

/// <summary>
/// A game's line to its store. Requests begin on a worker, in the order of asking, and the store is made for the first of them;
/// so the caller's thread never does any of the back end's work.
/// </summary>
public sealed class BackEndLine(Func<Store> open) : IDisposable
{
    private static readonly TimeSpan PatienceAtTheEnd = TimeSpan.FromSeconds(2);

    private readonly Lazy<Store> store = new(open);
    private readonly ConcurrentDictionary<Task, bool> underWay = new();
    private Task last = Task.CompletedTask;

    /// <summary>Begins a request once those before it have begun. For one thread only.</summary>
    public Task<T> Send<T>(Func<Store, Task<T>> request)
    {
        var begun = last.ContinueWith(_ => request(store.Value), TaskScheduler.Default);
        last = begun;
        var answer = begun.Unwrap();
        underWay[answer] = true;
        answer.ContinueWith(ended => underWay.TryRemove(ended, out _), TaskScheduler.Default);
        return answer;
    }

    /// <summary>Like <see cref="Send"/>, but later requests wait until this one has ended.</summary>
    public Task<T> SendAhead<T>(Func<Store, Task<T>> request) => (Task<T>)(last = Send(request));

    /// <summary>Gives what is under way a moment to arrive, and closes the store.</summary>
    public void Dispose()
    {
        Task.WaitAny([Task.WhenAll(underWay.Keys)], PatienceAtTheEnd);
        if (store.IsValueCreated)
        {
            store.Value.Dispose();
        }
    }
}
