namespace Pexlor.BackEnd;

/// <summary>Carries out the erasures that have fallen due. The table of requests says whom to look at; the profile decides.</summary>
internal static class ErasureStep
{
    public static async Task Run(OperatorShift shift)
    {
        var now = new DateTimeOffset(shift.Now, TimeSpan.Zero).ToUnixTimeSeconds();
        var due = new RowCondition("Delete_Time", Tables.TimeText(shift.Now), ConditionExpression.LessThenOrEquals);

        // The game sees to its own player, by a better clock and together with the files.
        foreach (var id in (await shift.BackEnd.ScanAll(Tables.ErasureRequests, due)).Select(request => request.Text("Unique_Id")).Where(id => id != shift.Player?.Id))
        {
            var profile = await shift.BackEnd.Get(Tables.UserProfile, new("UniqueId", id));
            if (profile?.Flag("delete_request_status") == false)
            {
                await shift.BackEnd.Delete(Tables.ErasureRequests, new("Unique_Id", id));
            }
            else if (profile is null || (long.TryParse(profile.Text("delete_request_timestamp"), out var end) && end <= now))
            {
                await PlayerErasure.CarryOut(shift.BackEnd, id);
            }
        }
    }
}
