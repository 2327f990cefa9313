namespace Pexlor;

/// <summary>Counts the player's milestones and reports each of them once.</summary>
public sealed partial class LogEventsManager : Singleton<LogEventsManager>
{
    public const string SoloCountKey = "Total_Solo_Count";

    /// <summary>A milestone whose record names the social layer, with its room if it has one.</summary>
    public event Action<string, string?>? OnAppEvent;

    /// <summary>The milestones that are reported; one that is missing here is switched off.</summary>
    public List<LogEventData> EventsList { get; } =
    [
        new("tutorial_0_completion", Aws: true, Fb: true),
        new("Solo_Games_5", Aws: true, Fb: true),
        new("Solo_Games_25", Aws: true, Fb: true),
        new("M_Solo_Games_Played", Fb: true),
        new("M_Solo_Games_All", Fb: true),
        new("Multiplayer_Games_5", Aws: true, Fb: true),
        new("Multiplayer_Games_25", Aws: true, Fb: true),
        new("M_Multiplayer_Played", Fb: true),
        new("M_Multi_Rooms_All", Fb: true),
        new("RewardedAdView1", Aws: true, Fb: true),
        new("RewardedAdView5", Aws: true, Fb: true),
        new("RewardedAdViews25", Aws: true, Fb: true),
        new("Spent_currancy"),
        new("LevelUp"),
        new("Solo_Games_Count", FireBase: false, Aws: true),
        new("Multiplayer_Games_Count", FireBase: false, Aws: true),
        new("Solo_Games_Pieces_Played", FireBase: false, Aws: true),
        new("Mutliplayer_Pieces_Played", FireBase: false, Aws: true),
        new("Rewarded_Video_Count", FireBase: false, Aws: true),
    ];

    private static Analytics Analytics => FirebaseController.analytics;

    public void Log_tutorial_0_Completion()
    {
        Reach("tutorial_0_completion", "Analytics_Tutorial_0_completed", from: 0, to: 1);
        CountTutorialInCloud();
    }

    public void Log_Solo_Games_piece_played(int TotalPiecePlayed) => CountSoloPiecesInCloud(Prefs.Increase("Total_Solo_Piece_Count", TotalPiecePlayed));

    public void Log_Multiplayer_Games_PiecePlayed(int TotalPiecePlayed) => CountMatchPiecesInCloud(Prefs.Increase("Total_Multi_Piece_Count", TotalPiecePlayed));

    /// <summary>Reports a solved puzzle, which the profile has already counted.</summary>
    public void LogOnSoloGamePlayed()
    {
        ReachGames(Prefs.GetInt(SoloCountKey), "Solo_Games", "Analytics_Solo_Count");
        CountSoloGamesInCloud(Prefs.GetInt(SoloCountKey));
        Send("M_Solo_Games_Played");
    }

    public void LogOnMultiplayerGamePlayed()
    {
        var games = IsTestDevice ? 0 : Prefs.Increase("Total_Multi_Count");
        ReachGames(games, "Multiplayer_Games", "Analytics_multi_Count");
        CountMatchesInCloud(games);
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

    // On a device of the makers every milestone is switched off.
    private LogEventData? Find(string name) => IsTestDevice ? null : EventsList.Find(record => record.EventName == name);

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

    private void Reach(string milestone, string preference, int from, int to, string? sentAs = null)
    {
        if (Find(milestone) is not null && Prefs.GetInt(preference) == from)
        {
            Send(milestone, sentAs);
            Prefs.SetInt(preference, to);
        }
    }

    private void Send(string name, string? sentAs = null)
    {
        if (IsReported(name))
        {
            Analytics.LogEventWithoutParameters(sentAs ?? name);
        }

        TellSocialLayer(name, room: null);
    }

    private void SendRoom(string name, string pieces)
    {
        var room = Enum.TryParse($"Pieces_{pieces}", out TotalPieces size) ? size : TotalPieces.Pieces_24;
        if (IsReported(name))
        {
            Analytics.LogEventWithSingleParameter(name, "RoomName", room.ToString());
        }

        TellSocialLayer(name, room.ToString());
    }

    private void TellSocialLayer(string name, string? room)
    {
        if (Find(name) is { Fb: true })
        {
            OnAppEvent?.Invoke(name, room);
        }
    }
}
