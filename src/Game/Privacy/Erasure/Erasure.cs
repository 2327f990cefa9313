namespace Pexlor;

/// <summary>A player's request to have everything erased, and its carrying out, which happens only at a start and before anything is loaded.</summary>
public static class Erasure
{
    internal const string LogoutKey = "IsRequiredToLogoutFB";

    /// <summary>How long a player can change their mind.</summary>
    public static readonly TimeSpan Wait = TimeSpan.FromDays(7);

    private static readonly TimeSpan PatienceAtTheStart = TimeSpan.FromSeconds(5);

    /// <summary>When the present player's erasure falls due; none while there is none.</summary>
    public static DateTime? End => ErasureRequest.Of(null)?.End;

    /// <summary>Whether a start has to look at a request first, be it that of an account which is away.</summary>
    public static bool IsAnyPending => ErasureRequest.All.Any();

    public static DateTime EndFor(DateTime asked) => asked.Date + Wait + new TimeSpan(23, 59, 0);

    /// <summary>Carries out each erasure that is due, still wanted and agreed to here, and then lets the start go on.</summary>
    public static void SettleThen(Action start)
    {
        var (settings, id, isOnline, deviceTime) = (DataBaseManager.ReadSettings(), Prefs.GetString(DataBaseManager.PlayerIdKey), Platform.Current.Online, Clock.UtcNow);
        var requests = ErasureRequest.All.Select(request => settings.WebApi is null ? request.FoundOn(deviceTime) : request).ToList();
        MainQueue.When(Task.Run(Decide), verdicts =>
        {
            foreach (var (request, later) in verdicts)
            {
                if (later is not null)
                {
                    ErasureRequest.Note(later.delete_request_status ? later.delete_request_timestamp : null, later.delete_request_current_timestamp!, isAgreedHere: false, request.Account);
                }
                else if (request is { IsAgreedHere: true, Account: { } account })
                {
                    GameFiles.DeleteAway(account);
                }
                else if (request.IsAgreedHere)
                {
                    DeleteAllPrefeerenceAndXml();
                }
            }

            start();
        }, fault =>
        {
            Runtime.Fault(nameof(Erasure), fault);
            start();
        });

        async Task<List<(ErasureRequest Request, UserProfileData? Later)>> Decide()
        {
            var now = settings.WebApi is { } webApi ? await ServerTime(webApi, isOnline) : deviceTime;
            List<(ErasureRequest, UserProfileData?)> verdicts = [];
            foreach (var request in requests.Where(request => request.End <= now))
            {
                verdicts.Add((request, settings.CanConnect && (isOnline || !settings.IsHosted) ? await EraseRowsUnlessChanged(settings, id, request) : null));
            }

            return verdicts;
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
    private static async Task<UserProfileData?> EraseRowsUnlessChanged(BackEndSettings settings, string ownId, ErasureRequest request)
    {
        using var store = DataBaseManager.OpenStore(settings);
        store.ActAs(ownId);
        try
        {
            var ids = request.Account is null ? [ownId] : (await SocialGraph.ProfilesOf(store, request.Account).WaitAsync(PatienceAtTheStart)).ConvertAll(row => row.Text("UniqueId"));
            foreach (var id in ids.Where(id => id.Length > 0))
            {
                var row = ProfileRow.Read(await store.Get(Tables.UserProfile, new("UniqueId", id)).WaitAsync(PatienceAtTheStart) ?? []);
                if (GDPR_Data.IsLater(row.delete_request_current_timestamp, request.AskedAt))
                {
                    return row;
                }

                await (settings.IsHosted || !request.IsAgreedHere ? Task.CompletedTask : PlayerErasure.CarryOut(store, id));
            }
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
        AtlasCache.DeleteAll();
        SafeFile.Flush();
        GameFiles.Delete(GameFiles.OfPlayer());
        using (SafeFile.Together())
        {
            Prefs.Keys.Where(key => AwayPlayers.AccountOf(key) is null).ToList().ForEach(Prefs.DeleteKey);
            Prefs.SetInt(LogoutKey, 1);
        }

        Prefs.Save();
        GameFiles.Delete(GameFiles.OlderPreferences());
    }
}
