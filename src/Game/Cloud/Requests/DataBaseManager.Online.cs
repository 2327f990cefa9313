namespace Pexlor;

// The embedded store is always there. A hosted one counts as gone from an unanswered request until anything answers again.
public sealed partial class DataBaseManager
{
    private const double FirstProbeDelay = 2;
    private const double LongestProbeDelay = 60;

    private bool isUnreachable;
    private bool isProbing;
    private bool wasOnline = true;
    private double probeDelay;
    private double nextProbeAt;
    private string? lastRefusal;

    /// <summary>Raised with true when the back end can be reached again, and with false when it no longer can.</summary>
    public static event Action<bool>? OnOnlineChanged;

    public bool IsInternetAvailable() => Platform.Current.Online && Settings.CanConnect && !isUnreachable;

    private void NoteAnswer(BackEndException? error)
    {
        if (error is { Failure: Failure.Refused } && error.Message != lastRefusal)
        {
            Log.Warn($"The back end refused a request: {lastRefusal = error.Message}");
        }

        var isSilent = Settings.IsHosted && error is { Failure: Failure.Unreachable };
        if (isSilent && !isUnreachable)
        {
            Log.Warn($"The back end does not answer, so the game goes on offline: {error!.Message}");
            nextProbeAt = Clock.RealTime + (probeDelay = FirstProbeDelay);
        }

        isUnreachable = isSilent;
        if (error?.IsTaken(UniqueId) == true)
        {
            LeaveTakenId();
        }
    }

    private void ProbeIfDue()
    {
        if (wasOnline != IsInternetAvailable())
        {
            Runtime.Raise(OnOnlineChanged, wasOnline = !wasOnline, "A handler of the connection");
        }

        if (isUnreachable && !isProbing && Platform.Current.Online && Clock.RealTime >= nextProbeAt)
        {
            isProbing = true;
            Transmit(backEnd => backEnd.Get(Tables.Constants, new("ConstantName", SocialSwitch)), _ => EndProbe(), _ => EndProbe());
        }
    }

    private void EndProbe()
    {
        isProbing = false;
        probeDelay = Math.Min(2 * probeDelay, LongestProbeDelay);
        nextProbeAt = Clock.RealTime + probeDelay;
    }
}
