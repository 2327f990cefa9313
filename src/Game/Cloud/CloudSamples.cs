namespace Pexlor;

/// <summary>What the player sees of the back end.</summary>
internal static class CloudSamples
{
    [SampleScene("connection-lost")]
    private static void Offline() => ConnectionLost.Open();

    [SampleScene("wrong-clock")]
    private static void WrongClock() => DateTimeInAccurate.OpenFor(new(Failure.Refused, BackEndException.ExpiredCredentials));

    [SampleScene("sync-overlay")]
    private static void Overlay() => DataBaseManager.Instance.EnableCommonSync(ShouldCallDisableLoading: true, delay: 10);
}
