namespace Pexlor.BackEnd;

/// <summary>Removes a player from a back end: their rows and uploads, and those that they left behind under earlier ids.</summary>
public static class PlayerErasure
{
    private const string Player = "UniqueId";
    private const string Successor = "SuccessorId";

    /// <summary>Notes in a player's row under which id they go on. Only who has the keys of that row can say so: its owner, wherever an id alone does not open it.</summary>
    public static Task NoteSuccessor(IBackEnd backEnd, string id, string successorId) =>
        backEnd.Update(new(Tables.UserProfile, new(Player, id)) { Set = new(Successor, successorId), IfPresent = true });

    /// <param name="backEnd">Where the rows are.</param>
    /// <param name="id">The player's present id.</param>
    /// <param name="mostIds">
    /// How many ids to remove at once; the others get requests of their own. Strangers can name anybody as the successor of any number of theirs.
    /// </param>
    public static Task CarryOut(IBackEnd backEnd, string id, int mostIds = int.MaxValue) => CarryOut(backEnd, id, mostIds, []);

    // What leads to the rest goes last, so that a run which is cut short can be taken up again.
    private static async Task CarryOut(IBackEnd backEnd, string id, int mostIds, HashSet<string> met)
    {
        if (!met.Add(id))
        {
            return;
        }

        // A sign-in that was broken off leaves its note in a row that may since have become another account's.
        var account = (await backEnd.Get(Tables.UserProfile, new(Player, id)))?.Text(SocialGraph.Account);
        await foreach (var page in backEnd.ScanPages(Tables.UserProfile, new RowCondition(Successor, id)))
        {
            foreach (var earlier in page.Where(row => row.Text(SocialGraph.Account) is var theirs && (theirs == SocialGraph.NoAccount || theirs == account)).Select(row => row.Text(Player)))
            {
                await (met.Count < mostIds ? CarryOut(backEnd, earlier, mostIds, met) : Request(backEnd, earlier));
            }
        }

        if (backEnd is EmbeddedStore embedded)
        {
            await embedded.Erase(id);
            return;
        }

        await ((backEnd as HostedStore)?.DeleteUploadsOf(id) ?? Task.CompletedTask);
        foreach (var table in Tables.All.OrderBy(table => (table.Name == Tables.ErasureRequests, table.Name == Tables.UserProfile)))
        {
            foreach (var theirs in table.PlayerAttributes.Select(attribute => new RowCondition(attribute, id)))
            {
                await foreach (var page in theirs.Name == table.Keys.Hash.Name ? backEnd.QueryPages(new(table.Name, theirs)) : backEnd.ScanPages(table.Name, theirs))
                {
                    await Task.WhenAll(page.Select(row => backEnd.Delete(table.Name, table.KeyOf(row))));
                }
            }
        }
    }

    private static async Task Request(IBackEnd backEnd, string id)
    {
        await backEnd.Update(new(Tables.UserProfile, new(Player, id)) { Set = new() { ["delete_request_status"] = true, ["delete_request_timestamp"] = "0" }, IfPresent = true });
        await backEnd.Put(Tables.ErasureRequests, new() { ["Unique_Id"] = id, ["Delete_Time"] = Tables.TimeText(DateTime.UnixEpoch) });
    }
}
