namespace Pexlor;

// The second clock: the web API's, where one is set.
public sealed partial class IpAddressManager
{
    private TimeSpan? serverAhead;

    public bool isLocalTimeUsed_1 => serverAhead is null;

    /// <summary>The server's time; the game's own clock until the time page has answered.</summary>
    public DateTime newServerTime_1 => newServerTime + (serverAhead ?? default);

    /// <summary>Asks the time page, and keeps the game's own clock when that fails.</summary>
    public void GetTime()
    {
        if (DataBaseManager.Instance.Settings.WebApi is { } webApi && Platform.Current.Online)
        {
            MainQueue.When(Task.Run(() => TimePage.Ask(webApi, DataBaseManager.TimePagePatience)), time => serverAhead = time - newServerTime, error => Log.Info(error.Message));
        }
    }
}
