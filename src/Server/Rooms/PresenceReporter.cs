namespace Pexlor.Server;

/// <summary>Keeps the register of who is online informed of one connection. Its calls go in order, and no match waits for them or minds their failing.</summary>
internal sealed class PresenceReporter(IGrainFactory grains, string userId, IPushObserver ear)
{
    private readonly IPresenceGrain register = grains.PresenceOf(userId);
    private readonly Guid connection = Guid.NewGuid();
    private Task last = Task.CompletedTask;
    private (bool IsInRoom, double At)? reported;

    public void Report(bool isInRoom)
    {
        if (reported is not var (was, at) || was != isInRoom || ServerClock.Now - at > PresenceGrain.LapseSeconds / 3)
        {
            reported = (isInRoom, ServerClock.Now);
            Then(() => register.Report(userId, connection, isInRoom, ear));
        }
    }

    public void End() => Then(() => register.Forget(userId, connection));

    private void Then(Func<Task> call) => (last = last.ContinueWith(_ => call(), TaskScheduler.Default).Unwrap()).Ignore();
}
