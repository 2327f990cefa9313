using Pexlor.BackEnd;

namespace Pexlor;

// Finding the running level event, and counting who joins, opens and finishes it. Only the last count is made up for when it fails.
public sealed partial class DataBaseManager
{
    private const string RetriesKey = "TournamentRetries";

    /// <summary>In the player's row: the event whose final reward was paid last, on whichever device.</summary>
    private const string FinishedEventName = "FinishedLevelEvent";

    private bool isReportingLevelEvent;

    /// <summary>-1 for none.</summary>
    public int FinishedLevelEvent => RowKeeper.Known?.Int(FinishedEventName, -1) ?? -1;

    private static bool ReachesLevelEvents => Constants.AWSSync && UserProfile.Instance.isInternetAvailable();

    private static bool IsFreeForLevelEvent => LevelEventStore.HasLastEventEnded && !LevelTournamentManager.Instance.IsInUse;

    public void GetLevelTournamentDetails()
    {
        if (!ReachesLevelEvents || !IsFreeForLevelEvent)
        {
            return;
        }

        LevelTournamentManager.Instance.LeaveTournament();
        var now = Tables.TimeText(StoredCountdown.Now);
        RowCondition[] isRunning = [new("StartDate", now, ConditionExpression.LessThenOrEquals), new("EndDate", now, ConditionExpression.GreaterThen)];
        Request(backEnd => backEnd.ScanAll(Tables.LevelTournaments, isRunning), rows =>
        {
            // Another look may have been answered first.
            if (IsFreeForLevelEvent && LevelTournamentDetails.Choose(rows.FindAll(row => row.Int("Id") != FinishedLevelEvent), UserProfile.Instance.AppVersion) is { } row)
            {
                LevelTournamentManager.Instance.StartLevelTournament(row);
            }
        });
    }

    /// <param name="tournamentType">The attribute of the profile's row that counts joins of this kind.</param>
    public void UpdateUserTournamentCount(string tournamentType)
    {
        if (ReachesLevelEvents)
        {
            RequestAsPlayer((backEnd, playerId) => backEnd.Update(OwnRow(playerId) with { Add = new(tournamentType, 1) }), _ => { });
        }
    }

    public void UpdateLevelTournamentUserCount(int eventId) => CountInLevelEvent(eventId, "TotalUsers");

    public void UpdateLevelTournamenrtButtonClick(string eventId) => CountInLevelEvent(eventId.TryParseInt(), "TournamentButtonClick");

    public void UpdateLevelTournamentCompleteUser(string eventId, bool doCheckForEvent)
    {
        if (!ReachesLevelEvents || isReportingLevelEvent)
        {
            return;
        }

        // Without a row to count in there is nothing to wait for, and waiting would bar every later event.
        var id = eventId.TryParseInt();
        isReportingLevelEvent = true;
        RequestAsPlayer(async (backEnd, playerId) =>
        {
            var isSaved = await IsAllSaved();
            if (isSaved && id > 0)
            {
                await backEnd.Update(OwnRow(playerId) with { Set = new(FinishedEventName, id) });
                await backEnd.Update(OneMore(id, "Total_Completed"));
            }

            return isSaved;
        }, isSaved =>
        {
            isReportingLevelEvent = false;
            if (!isSaved)
            {
                return;
            }

            Prefs.SetInt(LevelEventStore.UnreportedKey, 0);
            UpdateUserTournamentRetries();
            if (doCheckForEvent)
            {
                GetLevelTournamentDetails();
            }
        }, _ => isReportingLevelEvent = false);
    }

    private static RowUpdate OwnRow(string playerId) => new(Tables.UserProfile, new("UniqueId", playerId)) { IfPresent = true };

    private static RowUpdate OneMore(int eventId, string counter) => new(Tables.LevelTournaments, new("Id", eventId)) { Add = new(counter, 1), IfPresent = true };

    private void CountInLevelEvent(int eventId, string counter)
    {
        if (ReachesLevelEvents && eventId > 0)
        {
            Send(backEnd => backEnd.Update(OneMore(eventId, counter)));
        }
    }

    private void UpdateUserTournamentRetries()
    {
        var retries = Prefs.GetInt(RetriesKey);
        RequestAsPlayer(
            (backEnd, playerId) => backEnd.Update(OwnRow(playerId) with { Set = new("Level_7_Tournament_Retries", retries), Add = new("Level_7_Tournament_Total_Retries", retries) }),
            _ => Prefs.SetInt(RetriesKey, 0));
    }
}
