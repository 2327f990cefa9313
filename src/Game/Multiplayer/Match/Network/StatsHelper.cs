namespace Pexlor;

/// <summary>Who takes part in the match and with how many points: in the order of arrival, and after the results in that of the ranking.</summary>
public static partial class StatsHelper
{
    private const int RememberedRises = 5;

    private static readonly List<PlayerData> Records = [];

    static StatsHelper() => Runtime.Resetting += InitOrReset;

    /// <summary>A computer player's new record, and its index.</summary>
    public static event Action<PlayerData, int>? OnAIDataCreated;

    /// <summary>A user id and its score, after every update of a known player, whether or not the score rose.</summary>
    public static event Action<string, int>? OnPlayerScoreUpdated;

    /// <summary>Somebody has left during the search; the records after theirs have moved up.</summary>
    public static event Action? OnPlayerRemoved;

    public static IReadOnlyList<PlayerData> allPlayerStats => Records;

    public static IEnumerable<string> playerUids => Records.Select(record => record.userUID);

    public static int dataCount => Records.Count;

    /// <summary>The number of people.</summary>
    public static int RPcount => Records.Count(record => !record.isAi);

    public static void InitOrReset() => Records.Clear();

    /// <summary>Adds a person, or renews one who is known, who then keeps place and pairing.</summary>
    public static PlayerData AddPlayerStats(string userId, string nickName, int score, IReadOnlyDictionary<string, object>? properties, int actor = 0)
    {
        var index = GetPlayerIndexById(userId);
        if (index < 0)
        {
            Records.Add(new PlayerData { userUID = userId, position = index = Records.Count });
        }

        return Records[index] = Records[index] with { nikName = nickName, score = score, properties = properties, actorNumber = actor };
    }

    /// <summary>A known id changes nothing.</summary>
    public static void AddAIPlayerStats(string id, string name, int score, IReadOnlyDictionary<string, object>? properties)
    {
        if (GetPlayerIndexById(id) < 0)
        {
            var record = AddPlayerStats(id, name, score, properties) with { isAi = true };
            Records[^1] = record;
            Runtime.Raise(OnAIDataCreated, record, Records.Count - 1, "A listener of the player table");
        }
    }

    /// <summary>A score never falls, so a late or repeated message does no harm.</summary>
    public static void UpdatePlayerScore(string userId, int score)
    {
        var index = GetPlayerIndexById(userId);
        if (index < 0)
        {
            return;
        }

        var record = Records[index];
        if (score > record.score)
        {
            double[] rises = record.isAi ? [] : [.. record.timeStampsForLast5Updates.TakeLast(RememberedRises - 1), NetworkManager.Client.NetworkTime];
            Records[index] = record with { score = score, timeStampsForLast5Updates = rises };
        }

        Runtime.Raise(OnPlayerScoreUpdated, userId, Records[index].score, "A listener of the player table");
    }

    public static void UpdateAIScoreOnReceiver(string id, int score) => UpdatePlayerScore(id, score);

    /// <summary>Pairs a computer player with a person who has none; false when the person is unknown or taken.</summary>
    public static bool AssignAI(string userId, string aiId)
    {
        var index = GetPlayerIndexById(userId);
        if (index < 0 || (aiId.Length > 0 && Records[index].isPlayingWithAI))
        {
            return false;
        }

        if (aiId.Length > 0)
        {
            Records[index] = Records[index] with { ai_userID = aiId };
        }

        return true;
    }

    public static void SetAIFree(string aiId) => Replace(Records.Select(record => record.ai_userID == aiId ? record with { ai_userID = "" } : record));

    /// <summary>Puts the table into the order of the scores, and gives the ids in it. Of equals, the earlier stays ahead.</summary>
    public static void SortUsersBasedOnScores(out string[] ids)
    {
        Replace(Ranked(Records));
        ids = [.. playerUids];
    }

    /// <summary>Puts the table into a received order. Unknown ids are passed over; whoever is not named follows by score.</summary>
    public static void ReArrangedPlayerData_OnGameResultReceived(IReadOnlyList<string> ids) =>
        Replace(ids.Distinct().SelectMany(id => Records.Where(record => record.userUID == id)).Concat(Ranked(Records.Where(record => !ids.Contains(record.userUID)))));

    /// <summary>-1 for an unknown id.</summary>
    public static int GetPlayerIndexById(string userId) => Records.FindIndex(record => record.userUID == userId);

    public static int GetPlayerScore(string userId, out int position) => GetPlayerByPosition(position = GetPlayerIndexById(userId)).score;

    public static string FindPlayerName(string userId) => GetPlayerIndexById(userId) is >= 0 and var index ? Records[index].nikName : "NA";

    /// <summary>An empty record for an unknown id.</summary>
    public static PlayerData FindPlayerById(string userId) => GetPlayerByPosition(GetPlayerIndexById(userId));

    /// <summary>An empty record beyond the table.</summary>
    public static PlayerData GetPlayerByPosition(int index) => index >= 0 && index < Records.Count ? Records[index] : new();

    /// <summary>The local player's score and place from 1; null when they are not in the table.</summary>
    public static (int Score, int Rank)? GetMyRankAndScore() =>
        Ranked(Records).Index().Where(entry => entry.Item.IsLocal).Select(entry => ((int, int)?)(entry.Item.score, entry.Index + 1)).FirstOrDefault();

    /// <summary>The people only, best first.</summary>
    public static List<PlayerData> GetPlayers_SortedByScore() => [.. Ranked(Records.Where(record => !record.isAi))];

    /// <summary>The computer player whose score is closest to that of the first record; null when there is none.</summary>
    public static (PlayerData Computer, PlayerData First, int Difference)? GetNearestAI() => Records
        .Where(record => record.isAi)
        .Select(record => (Computer: record, First: Records[0], Difference: Math.Abs(record.score - Records[0].score)))
        .OrderBy(pair => pair.Difference)
        .Cast<(PlayerData, PlayerData, int)?>()
        .FirstOrDefault();

    internal static string? IdOfActor(int actor) => Records.Where(record => !record.isAi && record.actorNumber == actor).Select(record => record.userUID).FirstOrDefault();

    internal static void Remove(string userId)
    {
        if (Records.RemoveAll(record => record.userUID == userId) > 0)
        {
            Replace(Records.Select((record, index) => record with { position = index }));
            Runtime.Raise(OnPlayerRemoved, "A listener of the player table");
        }
    }

    private static IEnumerable<PlayerData> Ranked(IEnumerable<PlayerData> records) => records.OrderByDescending(record => record.score);

    private static void Replace(IEnumerable<PlayerData> records)
    {
        PlayerData[] all = [.. records];
        Records.Clear();
        Records.AddRange(all);
    }
}
