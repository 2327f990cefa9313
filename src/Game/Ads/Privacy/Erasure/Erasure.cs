namespace Pexlor;

/// <summary>A player's request to have everything erased, and its carrying out, which happens only at a start and before anything is loaded.</summary>
public static class Erasure
{
    internal const string EndKey = "DataEraseEndDate";
    internal const string AskedKey = "DeleteReqCurrentTimeStamp";
    internal const string StatusKey = "DeleteReqStatus";
    internal const string LogoutKey = "IsRequiredToLogoutFB";

    private const int DaysToRepent = 7;

    private static readonly TimeSpan PatienceAtTheStart = TimeSpan.FromSeconds(5);

    /// <summary>When the pending erasure falls due; none while there is none.</summary>
    public static DateTime? End => GDPR_Data.TimeOf(Prefs.GetString(EndKey));

    public static DateTime EndFor(DateTime asked) => asked.Date.AddDays(DaysToRepent) + new TimeSpan(23, 59, 0);

    /// <summary>Carries out the pending erasure if it is due and still wanted, and then lets the start go on.</summary>
    public static void SettleThen(Action start)
    {
        var settings = DataBaseManager.ReadSettings();
        var (end, id, askedAt, now, isOnline) = (End, Prefs.GetString(DataBaseManager.PlayerIdKey), Prefs.GetString(AskedKey), Clock.UtcNow, Platform.Current.Online);
        MainQueue.When(Task.Run(Decide), verdict =>
        {
            if (verdict.Later is { } row)
            {
                Note(row.delete_request_status ? row.delete_request_timestamp : null, row.delete_request_current_timestamp!);
            }
            else if (verdict.IsDue)
            {
                DeleteAllPrefeerenceAndXml();
            }

            start();
        }, fault =>
        {
            Runtime.Fault(nameof(Erasure), fault);
            start();
        });

        async Task<(bool IsDue, UserProfileData? Later)> Decide()
        {
            if (!(end <= (settings.WebApi is { } webApi ? await ServerTime(webApi, isOnline) : now)))
            {
                return (false, null);
            }

            return (true, id.Length > 0 && settings.CanConnect && (isOnline || !settings.IsHosted) ? await EraseRowsUnlessChanged(settings, id, askedAt) : null);
        }
    }

    /// <summary>Stores a request by its end, or without one its cancellation.</summary>
    internal static void Note(string? end, string askedAt)
    {
        using var step = SafeFile.Together();
        Prefs.SetString(AskedKey, askedAt);
        Prefs.SetInt(StatusKey, end is null ? 0 : 1);
        if (end is null)
        {
            Prefs.DeleteKey(EndKey);
        }
        else
        {
            Prefs.SetString(EndKey, end);
        }
    }

    private static async Task<DateTime?> ServerTime(Uri webApi, bool isOnline)
    {
        try
        {
            return isOnline ? await TimePage.Ask(webApi, PatienceAtTheStart) : null;
        }
        catch (BackEndException)
        {
            return null;
        }
    }

    /// <summary>Answers the row when another device has had a later word. A hosted back end's rows are erased by its operator.</summary>
    private static async Task<UserProfileData?> EraseRowsUnlessChanged(BackEndSettings settings, string id, string askedAt)
    {
        using var store = DataBaseManager.OpenStore(settings);
        store.ActAs(id);
        try
        {
            var row = ProfileRow.Read(await store.Get(Tables.UserProfile, new("UniqueId", id)).WaitAsync(PatienceAtTheStart) ?? []);
            if (GDPR_Data.IsLater(row.delete_request_current_timestamp, askedAt))
            {
                return row;
            }

            await (settings.IsHosted ? Task.CompletedTask : PlayerErasure.CarryOut(store, id));
        }
        catch (Exception error) when (error is BackEndException or TimeoutException)
        {
            // The request stands in the store, so its operator will make up for this.
        }

        return null;
    }

    // The preferences hold the request, so they go last: after a kill on the way, the next start begins again.
    private static void DeleteAllPrefeerenceAndXml()
    {
        AtlasCache.DeleteLast();
        SafeFile.Flush();
        GameFiles.Delete(GameFiles.OfPlayer());
        using (SafeFile.Together())
        {
            Prefs.DeleteAll();
            Prefs.SetInt(LogoutKey, 1);
        }

        Prefs.Save();
        GameFiles.Delete(GameFiles.OlderPreferences());
    }
}
