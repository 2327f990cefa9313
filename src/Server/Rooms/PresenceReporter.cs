namespace Pexlor.Server;

/// <summary>Keeps a user's grain informed of one connection. Its calls go in order, and no match waits for them or minds their failing.</summary>
internal sealed class PresenceReporter(IUserGrain user, IPushObserver ear)
{
    private readonly Guid connection = Guid.NewGuid();
    private Task last = Task.CompletedTask;
    private (bool IsInRoom, double At)? reported;

    public void Report(bool isInRoom)
    {
        if (reported is not var (was, at) || was != isInRoom || ServerClock.Now - at > UserGrain.LapseSeconds / 3)
        {
            reported = (isInRoom, ServerClock.Now);
            Then(() => user.Report(connection, isInRoom, ear));
        }
    }

    public void End() => Then(() => user.Forget(connection));

    private void Then(Func<Task> call) => (last = last.ContinueWith(_ => call(), TaskScheduler.Default).Unwrap()).Ignore();
}
