namespace Pexlor;

// The requests of the slot tournament.
public sealed partial class DataBaseManager
{
    private const string SlotClaim = "IsClaim";

    /// <summary>Answers the player's row in the tournament that they are in, or else in the one that is open, which they join; none when there is neither.</summary>
    public void EnterTournament(TournamentSlotData? stored, LeaderboardData player, Action<TournamentSlotData?> done, Action failed)
    {
        var (now, device) = (IpAddressManager.Instance.newServerTime, SharedSums.Device);
        Request(Enter, done, _ => failed());

        async Task<TournamentSlotData?> Enter(IBackEnd backEnd)
        {
            var tournament = stored?.Tournament ?? (await backEnd.ScanAll(Tables.Tournaments)).Select(Tournamentdata.From).FirstOrDefault(found => found.IsOpenAt(now));
            if (tournament is null)
            {
                return null;
            }

            var key = SlotKey(player.UniqueId, tournament.TournamentId);
            if (await backEnd.Get(Tables.TournamentSlots, key) is { } row)
            {
                return new(tournament with { EndTime = row.Text("EndTime", tournament.EndTime) }, row.Int("SlotNo"), row.Int("Score"), IsClaimed(row, SlotClaim, device, isJoined: stored is not null));
            }

            // A row that the store has lost is made again, while there is still something to play for.
            if (stored is null ? tournament.UserCount >= tournament.UserLimit : !stored.HasGuestLeft && !(now.AddMinutes(10) < StoredCountdown.Read(tournament.EndTime)))
            {
                return null;
            }

            var slot = stored ?? new(tournament, tournament.NextSlot, Score: 0);
            if (await backEnd.Put(Tables.TournamentSlots, key.With(FirstSlotRow(slot, player)), ifAbsent: true))
            {
                await backEnd.Update(new(Tables.Tournaments, new("Tournament_Id", tournament.TournamentId)) { Add = new("UserCount", 1), IfPresent = true });
            }

            return slot;
        }
    }

    public void GetSlotBoard(TournamentSlotData slot, Action<RoundBoard> done, Action failed)
    {
        // A stranger's rows of other tournaments may stand in this group too, each as large as a row can be.
        var query = new RowQuery(Tables.TournamentSlots, new("SlotNo", slot.SlotNo), new("StartTime", slot.Tournament.StartTime), new("Tournament_Id", slot.Tournament.TournamentId))
        {
            Index = "SlotNo-StartTime-index",
            Limit = 100,
            Only = ["Unique_Id", "UserName", "Score", "AvtarId"],
        };

        Request(
            backEnd => backEnd.QueryAll(query),
            rows => done(new(rows.ConvertAll(row => new LeaderboardData(row.Text("Unique_Id"), Nickname.Clean(row.Text("UserName")), row.Int("Score"), row.Int("AvtarId", 1))))),
            _ => failed());
    }

    public static RoundRow SlotRow(string playerId, string tournamentId) => new(Tables.TournamentSlots, SlotKey(playerId, tournamentId), SlotClaim);

    private static Row SlotKey(string playerId, string tournamentId) => new() { ["Unique_Id"] = playerId, ["Tournament_Id"] = tournamentId };

    private static Row FirstSlotRow(TournamentSlotData slot, LeaderboardData player) => new()
    {
        ["EndTime"] = slot.Tournament.EndTime,
        ["StartTime"] = slot.Tournament.StartTime,
        ["Score"] = slot.Score,
        ["SlotNo"] = slot.SlotNo,
        ["AvtarId"] = player.AvtarId,
        ["UserName"] = player.UserName,
        [SlotClaim] = 0,
    };
}
