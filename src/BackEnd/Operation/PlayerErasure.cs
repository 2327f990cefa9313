namespace Pexlor.BackEnd;

/// <summary>Removes a player from a back end: their rows and uploads, and those that they left behind under earlier ids.</summary>
public static class PlayerErasure
{
    private const string Player = "UniqueId";
    private const string Successor = "SuccessorId";

    /// <summary>Notes in a player's row under which id they go on. Only who has the keys of that row can say so: its owner, wherever an id alone does not open it.</summary>
    public static Task NoteSuccessor(IBackEnd backEnd, string id, string successorId) =>
        backEnd.Update(new(Tables.UserProfile, new(Player, id)) { Set = new(Successor, successorId), IfPresent = true });

    public static Task CarryOut(IBackEnd backEnd, string id) => CarryOut(backEnd, id, []);

    // What leads to the rest goes last, so that a run which is cut short can be taken up again.
    private static async Task CarryOut(IBackEnd backEnd, string id, HashSet<string> met)
    {
        if (!met.Add(id))
        {
            return;
        }

        // A sign-in that was broken off leaves its note in a row that may since have become another account's.
        var account = (await backEnd.Get(Tables.UserProfile, new(Player, id)))?.Text(SocialGraph.Account);
        foreach (var earlier in await backEnd.ScanAll(Tables.UserProfile, new RowCondition(Successor, id)))
        {
            if (earlier.Text(SocialGraph.Account) is var theirs && (theirs == SocialGraph.NoAccount || theirs == account))
            {
                await CarryOut(backEnd, earlier.Text(Player), met);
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
                var rows = await (theirs.Name == table.Keys.Hash.Name ? backEnd.QueryAll(new(table.Name, theirs)) : backEnd.ScanAll(table.Name, theirs));
                await Task.WhenAll(rows.Select(row => backEnd.Delete(table.Name, table.KeyOf(row))));
            }
        }
    }
}
