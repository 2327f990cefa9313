namespace Pexlor;

// The privacy record's share of the player's row, and the table of requests for erasure.
public sealed partial class DataBaseManager
{
    /// <summary>Privacy's part of the player's row. While an erasure may be under way the row is left alone, since a load would make it anew.</summary>
    internal static RowShare PrivacyShare => new(RegionRow, PrivacyRow, MergePrivacy, () => Erasure.End <= IpAddressManager.Instance.newServerTime_1);

    public void UpdatePersonalizeData()
    {
        if (ProfileLink.IsInserted)
        {
            var choice = GDPRController.UserGDPR_Data.ChoiceRow;
            RequestAsPlayer((backEnd, id) => backEnd.Update(new(Tables.UserProfile, ProfileKey(id)) { Set = choice, IfPresent = true }), _ => { });
        }
    }

    /// <summary>Asks for the player's erasure, and answers with its end and the time of asking.</summary>
    public void RequestErasure(Action<string, string> done, Action failed) => ChangeErasure(
        async (backEnd, id, now, askedAt) =>
        {
            // The request first: it is idle until the profile agrees, so a failure between the two leaves no erasure half made.
            var end = Erasure.EndFor(now);
            await UpdateDeleteReqData_DeleteTable(backEnd, id, end);
            await UpdateDeleteReqData_Userprofile(backEnd, id, GDPR_Data.ErasureRow(true, GDPR_Data.Stamp(end), askedAt));
            return GDPR_Data.Stamp(end);
        },
        done,
        failed);

    /// <summary>Takes the request back, and answers with the time of that.</summary>
    public void CancelErasure(Action<string> done, Action failed) => ChangeErasure(
        async (backEnd, id, _, askedAt) =>
        {
            await UpdateDeleteReqData_Userprofile(backEnd, id, GDPR_Data.ErasureRow(false, GDPR_Data.Unset, askedAt));
            await DeleteRecordFrom_DeleteReqTable(backEnd, id);
            return GDPR_Data.Unset;
        },
        (_, askedAt) => done(askedAt),
        failed);

    private static async Task UpdateDeleteReqData_Userprofile(IBackEnd backEnd, string id, Row erasure)
    {
        // Without a row there is nothing to take back, but nowhere to put a request.
        if (await backEnd.Update(new(Tables.UserProfile, ProfileKey(id)) { Set = erasure, IfPresent = true }) is null && erasure.Flag("delete_request_status"))
        {
            throw new BackEndException(Failure.Refused, "The player has no row yet.");
        }
    }

    private static Task UpdateDeleteReqData_DeleteTable(IBackEnd backEnd, string id, DateTime end) =>
        backEnd.Update(new(Tables.ErasureRequests, new("Unique_Id", id)) { Set = new() { ["GameName"] = GDPRController.GameName, ["Delete_Time"] = Tables.TimeText(end) } });

    private static Task DeleteRecordFrom_DeleteReqTable(IBackEnd backEnd, string id) => backEnd.Delete(Tables.ErasureRequests, new("Unique_Id", id));

    private static Row PrivacyRow()
    {
        var record = GDPRController.UserGDPR_Data;
        var all = record.ChoiceRow.With(GDPR_Data.ErasureRow(record.DeleteReqStatus, record.DeleteReqTime, record.DeleteReqCurretTimeStamp)).With(RegionRow());
        return ProfileRow.Of(ProfileRow.Read(all), all.Keys);
    }

    private static Row RegionRow() => new(nameof(GDPR_Data.GDPR_user), GDPRController.UserGDPR_Data.GDPR_user ? 1 : 0);

    private static void MergePrivacy(Row row) => GDPRController.Instance.CheckForServerData(ProfileRow.Read(row));

    private void ChangeErasure(Func<IBackEnd, string, DateTime, string, Task<string>> write, Action<string, string> done, Action failed)
    {
        var (webApi, deviceTime, previous) = (Settings.WebApi, Clock.UtcNow, GDPRController.UserGDPR_Data.DeleteReqCurretTimeStamp);
        RequestAsPlayer(
            async (backEnd, id) =>
            {
                var now = webApi is null ? deviceTime : await TimePage.Ask(webApi, TimePagePatience);
                var askedAt = GDPR_Data.StampAfter(previous, now);
                return (End: await write(backEnd, id, now, askedAt), AskedAt: askedAt);
            },
            change => done(change.End, change.AskedAt),
            _ =>
            {
                // The write may have been made all the same; the row knows.
                LoadProfileAgain();
                failed();
            });
    }
}
