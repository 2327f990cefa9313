namespace Pexlor;

// The requests of the weekly competition.
public sealed partial class DataBaseManager
{
    private const int WeeklyPageRows = 102;
    private const string WeeklyClaim = "isClaim";

    /// <summary>Answers the player's row in the stored week, or else in the running one, which they join; none when there is neither.</summary>
    public void CheckForWeeklyTournamentSlotEntry(WeeklyTournamentWorldPlayerDetails? stored, LeaderboardData player, Action<WeeklyTournamentWorldPlayerDetails?> done, Action failed)
    {
        var (now, looks, device) = (IpAddressManager.Instance.newServerTime, WeeklyRowOf(player, unnamed: "NA"), SharedSums.Device);
        Request(Enter, done, _ => failed());

        async Task<WeeklyTournamentWorldPlayerDetails?> Enter(IBackEnd backEnd)
        {
            if ((stored?.Week ?? await GetWeeklyTournamentDetailsHelper(backEnd, now)) is not { } week)
            {
                return null;
            }

            var key = WeeklyKey(player.UniqueId, week.StartTime);
            if (stored is { HasGuestLeft: true } || now.AddHours(1) < StoredCountdown.Read(week.EndTime))
            {
                var league = stored?.LeaguName ?? $"{League.Of(player.CurrentLevel).Name}_{week.TournamentId}";
                await backEnd.Put(Tables.WeeklySlots, key.With(looks).With(new() { ["LeaguName"] = league, [WeeklyClaim] = 0 }), ifAbsent: true);
            }

            return await backEnd.Get(Tables.WeeklySlots, key) is { } row ? new(week, row.Text("LeaguName"), row.Int("Score"), IsClaimed(row, WeeklyClaim, device, isJoined: stored is not null)) : null;
        }
    }

    /// <summary>Answers the best rows of a ranking, and whether they are all.</summary>
    public void GetWeeklyTournamentList(TabStatus ranking, WeeklyTournamentWorldPlayerDetails entry, Action<RoundBoard> done, Action failed)
    {
        // A stranger's rows of other weeks may stand in this league too, each as large as a row can be.
        var week = new RowCondition("TournamentStartTime", entry.Week.StartTime);
        var query = new RowQuery(Tables.WeeklySlots, ranking == TabStatus.World ? [week] : [new("LeaguName", entry.LeaguName), week])
        {
            Index = ranking == TabStatus.World ? "TournamentStartTime-Score-index" : "LeaguName-Score-index",
            Descending = true,
            Limit = WeeklyPageRows,
            Only = ["Unique_id", "UserName", "Score", "AvtarId", "VIPAvtarId", "IsVipUser", "CurrentLevel", "FbId"],
        };
        Request(ReadBest, rows => done(new(rows.ConvertAll(FillWeeklyTournamentList), rows.Count < WeeklyPageRows)), _ => failed());

        async Task<List<Row>> ReadBest(IBackEnd backEnd)
        {
            List<Row> rows = [];
            await foreach (var page in backEnd.QueryPages(query))
            {
                rows.AddRange(page);
                if (rows.Count >= WeeklyPageRows)
                {
                    break;
                }
            }

            return rows;
        }
    }

    public static RoundRow WeeklyRow(string playerId, string startTime) => new(Tables.WeeklySlots, WeeklyKey(playerId, startTime), WeeklyClaim);

    /// <summary>Answers only when that player has a profile.</summary>
    public void WeeklyCompitation_FetchOtherUserData(string id, Action<UserProfileData> done) => Request(backEnd => backEnd.Get(Tables.UserProfile, ProfileKey(id)), row =>
    {
        if (row is not null)
        {
            done(ProfileRow.Read(row));
        }
    });

    // A week whose prizes are not all entered yet is left alone.
    private static async Task<WeeklyTournament?> GetWeeklyTournamentDetailsHelper(IBackEnd backEnd, DateTime now)
    {
        var time = Tables.TimeText(now);
        var running = await backEnd.ScanAll(Tables.WeeklyTournaments, new("StartTime", time, ConditionExpression.LessThenOrEquals), new("EndTime", time, ConditionExpression.GreaterThen));
        return running.Select(WeeklyTournament.From).FirstOrDefault(week => week.RewardWorld.Length > 0 && week.LeagueRewards[^1].Length > 0);
    }

    private static Row WeeklyKey(string playerId, string startTime) => new() { ["Unique_id"] = playerId, ["TournamentStartTime"] = startTime };

    public static Row WeeklyRowOf(LeaderboardData player, string unnamed) => new()
    {
        ["Score"] = player.Score,
        ["CurrentLevel"] = player.CurrentLevel,
        ["IsVipUser"] = player.IsVipUser,
        ["UserName"] = player.UserName.Length > 0 ? player.UserName : unnamed,
        ["FbId"] = UserProfile.Instance.userData.FacebookId is { Length: > 0 } socialId ? socialId : SocialGraph.NoAccount,
        ["AvtarId"] = player.AvtarId,
        ["VIPAvtarId"] = UserProfile.Instance.userData.VIPAvtarId,
    };

    private static LeaderboardData FillWeeklyTournamentList(Row row) =>
        new(row.Text("Unique_id"), Nickname.Clean(row.Text("UserName")), row.Int("Score"), row.Flag("IsVipUser") && row.Int("VIPAvtarId") > 1 ? row.Int("VIPAvtarId") : row.Int("AvtarId", 1))
        {
            CurrentLevel = row.Int("CurrentLevel", 1),
            FbId = row.Text("FbId"),
            IsVipUser = row.Flag("IsVipUser"),
        };
}
