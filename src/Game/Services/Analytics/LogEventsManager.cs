namespace Pexlor;

/// <summary>Counts the player's milestones and reports each of them once.</summary>
public sealed class LogEventsManager : Singleton<LogEventsManager>
{
    public const string SoloCountKey = "Total_Solo_Count";

    /// <summary>The milestones that are reported; one that is missing here is switched off.</summary>
    public List<LogEventData> EventsList { get; } =
    [
        new("tutorial_0_completion"),
        new("Solo_Games_5"),
        new("Solo_Games_25"),
        new("M_Solo_Games_Played"),
        new("M_Solo_Games_All"),
        new("Multiplayer_Games_5"),
        new("Multiplayer_Games_25"),
        new("M_Multiplayer_Played"),
        new("M_Multi_Rooms_All"),
        new("Spent_currancy"),
        new("LevelUp"),
    ];

    private static Analytics Analytics => FirebaseController.analytics;

    public void Log_tutorial_0_Completion() => Reach("tutorial_0_completion", "Analytics_Tutorial_0_completed", from: 0, to: 1);

    public void Log_Solo_Games_piece_played(int TotalPiecePlayed) => Prefs.Increase("Total_Solo_Piece_Count", TotalPiecePlayed);

    public void Log_Multiplayer_Games_PiecePlayed(int TotalPiecePlayed) => Prefs.Increase("Total_Multi_Piece_Count", TotalPiecePlayed);

    /// <summary>Reports a solved puzzle, which the profile has already counted.</summary>
    public void LogOnSoloGamePlayed()
    {
        ReachGames(Prefs.GetInt(SoloCountKey), "Solo_Games", "Analytics_Solo_Count");
        Send("M_Solo_Games_Played");
    }

    public void LogOnMultiplayerGamePlayed()
    {
        ReachGames(Prefs.Increase("Total_Multi_Count"), "Multiplayer_Games", "Analytics_multi_Count");
        Send("M_Multiplayer_Played");
    }

    public void Log_M_Solo_Games_All(string TotalPieceValue) => SendRoom("M_Solo_Games_All", TotalPieceValue);

    public void Log_M_Multi_Rooms_All(string TotalPieceValue) => SendRoom("M_Multi_Rooms_All", TotalPieceValue);

    public void Log_Spent_currancy(VirtualItem item, VirtualCurrency currancy, int value)
    {
        if (IsReported("Spent_currancy"))
        {
            Analytics.LogVirtualCurrencySpent(currancy, item, value);
        }
    }

    public void Log_LevelUp(int currentLevelNumber)
    {
        if (IsReported("LevelUp"))
        {
            Analytics.LogLevelEnd(currentLevelNumber);
        }
    }

    private LogEventData? Find(string name) => EventsList.Find(record => record.EventName == name);

    private bool IsReported(string name) => Find(name) is { FireBase: true };

    private void ReachGames(int games, string family, string preference)
    {
        if (games >= 5)
        {
            Reach($"{family}_5", preference, from: 0, to: 5);
        }

        if (games >= 25)
        {
            Reach($"{family}_25", preference, from: 5, to: 25);
        }
    }

    private void Reach(string milestone, string preference, int from, int to)
    {
        if (Find(milestone) is not null && Prefs.GetInt(preference) == from)
        {
            Send(milestone);
            Prefs.SetInt(preference, to);
        }
    }

    private void Send(string name)
    {
        if (IsReported(name))
        {
            Analytics.LogEventWithoutParameters(name);
        }
    }

    private void SendRoom(string name, string pieces)
    {
        if (IsReported(name))
        {
            var room = Enum.TryParse($"Pieces_{pieces}", out TotalPieces size) ? size : TotalPieces.Pieces_24;
            Analytics.LogEventWithSingleParameter(name, "RoomName", room.ToString());
        }
    }
}
