/*
 * Holds the names, keys and indexes of the game's tables as data. Callers pass a name constant to
 * a store, and Named turns it into the schema from All that describes the table. In each entry the
 * first group of attributes is the table's own key and the groups after it are its further
 * indexes, which queries address as the attribute's name with "-index", as in "FacebookId-index".
 * Rows already stored depend on these spellings, so changing a name or key points the code at
 * other data.
 */
namespace Pexlor.BackEnd;

/// <summary>Every table of the game. A new one is a name and a line in <see cref="All"/>; both stores make it from that.</summary>
public static class Tables
{
    /// <summary>
    /// One row for each player id. The index on FacebookId is how SocialGraph finds the profiles of
    /// an account, of which there may be several.
    /// </summary>
    public const string UserProfile = "pexlor_userprofile";
    /// <summary>
    /// The capitals differ from table to table and count: "pexlor_EventData" would find nothing.
    /// </summary>
    public const string EventData = "Pexlor_EventData";
    public const string Constants = "Pexlor_Constants";
    public const string Devices = "DevicesInfo";
    public const string Support = "pexlor_supportdata";
    public const string Feedback = "pexlor_feedbackdata";
    public const string ErasureRequests = "Personalizedata_DeleteReq_Info";
    public const string Categories = "pexlor_category";
    public const string Discovery = "pexlor_discovery";
    /// <summary>
    /// Keyed by player and photo, so a player has at most one row for each photo.
    /// </summary>
    public const string PurchasedImages = "pexlor_purchaseimagedetail";
    public const string Tournaments = "pexlor_Tournament";
    /// <summary>
    /// Keyed by player and tournament; the index on SlotNo and StartTime finds the rows of one
    /// slot, whoever plays in it.
    /// </summary>
    public const string TournamentSlots = "pexlor_Tournament_Slot";
    public const string WeeklyTournaments = "pexlor_weeklytournament";
    /// <summary>
    /// Besides the player's own key there are two indexes that end in Score, one by start time and
    /// one by league, so either group can be read in the order of its scores.
    /// </summary>
    public const string WeeklySlots = "pexlor_weeklytournamentslot";
    public const string LevelTournaments = "pexlor_level_tournament";
    /// <summary>
    /// The key is the player and the account at the other end, so an invitation, an agreement and a
    /// refusal towards the same account take the same row in turn. SocialGraph reads the index on
    /// ToId to find who has invited an account.
    /// </summary>
    public const string Friends = "pexlor_friends";
    /// <summary>
    /// RequestId completes the key. SocialGraph fills it with version 7 GUIDs, whose text begins
    /// with the time, so the order of the keys is the order of sending.
    /// </summary>
    public const string AppRequests = "pexlor_apprequests";

    /// <summary>The prizes of a tournament whose row names no others.</summary>
    public const string UsualTournamentReward = "1_Coin-500;Hint-5;Tickets-20,2_Coin-500;Hint-3;Tickets-15,3_Coin-300;Tickets-10,4_Coin-100;Tickets-5";

    /// <summary>
    /// The spelling of the player's attribute varies (UniqueId, Unique_Id, Unique_id), and each
    /// entry must repeat the one that its own rows use.
    /// </summary>
    public static IReadOnlyList<TableSchema> All { get; } =
    [
        new(UserProfile, new("UniqueId"), new TableKeys("FacebookId")) { PlayerAttribute = "UniqueId" },
        new(EventData, new("UniqueId")) { PlayerAttribute = "UniqueId" },
        new(Constants, new("ConstantName")),
        new(Devices, new("AdvertiseId")),
        new(Support, new("RegisterDate", "Unique_Id")) { PlayerAttribute = "Unique_Id" },
        new(Feedback, new("GameName", "RegisterDate")) { PlayerAttribute = "Unique_Id" },
        new(ErasureRequests, new("Unique_Id")) { PlayerAttribute = "Unique_Id" },
        new(Categories, new("CategoryId"), new TableKeys(Number("PromotedFlag"), Number("OrderNo"))) { Counters = ["ALLCatDownloadCount", "ALLVideoDownloadCount", "ALLCoinDownloadCount", "ALLTicketDownloadCount"] },
        new(Discovery, new("PhotoId"), new TableKeys("CategoryId", Number("OrderNo")))
        {
            Counters = ["DownloadCount", "DiscountDownload", "PlayedCount", "Pieces_24", "Pieces_35", "Pieces_70", "Pieces_140", "Pieces_176", "Pieces_280", "Pieces_630", "Pieces_840"],
        },
        new(PurchasedImages, new("UniqueId", "Photoid")) { PlayerAttribute = "UniqueId" },
        new(Tournaments, new("Tournament_Id")) { Counters = ["UserCount"] },
        new(TournamentSlots, new("Unique_Id", "Tournament_Id"), new TableKeys(Number("SlotNo"), "StartTime")) { PlayerAttribute = "Unique_Id" },
        new(WeeklyTournaments, new(Number("TournamentId"))),
        new(WeeklySlots, new("Unique_id", "TournamentStartTime"), new("TournamentStartTime", Number("Score")), new("LeaguName", Number("Score"))) { PlayerAttribute = "Unique_id" },
        new(LevelTournaments, new(Number("Id"))) { Counters = ["TotalUsers", "Total_Completed", "TournamentButtonClick"] },
        new(Friends, new("UniqueId", "ToId"), new("FromId"), new("ToId")) { PlayerAttribute = "UniqueId", OtherPlayerAttribute = "OtherUniqueId" },
        new(AppRequests, new("UniqueId", "RequestId")) { PlayerAttribute = "UniqueId", OtherPlayerAttribute = "OtherUniqueId" },
    ];

    /// <summary>The rows of <see cref="Constants"/> in which players count the matches of each computer opponent. Every game reads that table, so there must be no others of theirs.</summary>
    public static IReadOnlyList<string> OpponentCounters { get; } =
    [
        "None",
        .. ((string[])["VeryEasy_0", "Easy_1", "Easy_2", "Easy_3", "Medium_1", "Medium_2", "Medium_3", "Hard_1", "Hard_2", "Hard_3", "VeryHard_1", "VeryHard_2", "VeryHard_3", "Impossible_1"])
            .SelectMany(opponent => (string[])[$"{opponent}_Won", $"{opponent}_Loss"]),
    ];

    /// <summary>
    /// Compares exactly, capitals included, and refuses an unknown name. Store.Scan calls it within
    /// Checked, where the refusal becomes a failed task.
    /// </summary>
    public static TableSchema Named(string name) =>
        All.FirstOrDefault(table => table.Name == name) ?? throw BackEndException.Refusal($"There is no table {name}.");

    /// <summary>A moment as rows hold it.</summary>
    public static string TimeText(DateTime utc) => utc.ToString("yyyy-MM-dd HH':'mm':'ss", System.Globalization.CultureInfo.InvariantCulture);

    /// <summary>
    /// Marks a key attribute as a number, so that it sorts by value: as text, a score of 10 would
    /// come before 9.
    /// </summary>
    private static KeyAttribute Number(string name) => new(name, DataType.Number);
}
