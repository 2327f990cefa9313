/*
 * Gives each kind of gain or expense one text, which serves as a key in the deeds and timers of
 * Books and as the name under which a tally counts it. EnduranceRun goes through All at the end to
 * print the entries that neither player has booked, so the texts must differ from one another.
 */
namespace Pexlor.Benchmarks;

/// <summary>The names of all ways in which something is gained or spent. A run tells which of them it has not come across.</summary>
public static class Entries
{
    public const string Puzzle = "puzzle";
    public const string Award = "award";
    /// <summary>
    /// Counted from the second level on: rank 1 gives none, rank 5 gives four.
    /// </summary>
    public const string Level = "level";
    public const string Table = "table";
    public const string Portrait = "portrait";
    public const string Track = "track";
    public const string Hints = "hints bought";
    public const string Video = "video";
    public const string SeriesVideo = "video of a series";
    public const string HourlyGift = "hourly gift";
    public const string Share = "photo shared";
    public const string FriendsGift = "gift of a friend";
    public const string LinkPuzzle = "puzzle of a link";
    /// <summary>
    /// Counted in coins and tickets rather than in grants: 100 coins and 5 tickets make 105.
    /// </summary>
    public const string Grant = "grant";
    public const string DailyChest = "VIP chest";
    public const string SignedIn = "first sign-in";
    public const string AccountJoined = "account joined";
    public const string AccountSwitched = "account switched";
    /// <summary>
    /// Key of both a deed and a timer in Books.
    /// </summary>
    public const string WeeklyGift = "weekly gift";
    public const string ChestHelp = "first chest";
    public const string ChestWon = "chest won";
    public const string ChestHurried = "chest hurried";
    public const string ChestOpened = "chest opened";
    public const string Treasure = "treasure";
    public const string PictureBought = "picture bought";
    public const string Picture = "catalogue picture";
    public const string Refund = "refund";
    public const string Daily = "daily picture";
    public const string Photo = "photo";
    public const string Fee = "fee";
    public const string Winnings = "winnings";
    public const string MatchWon = "match won";
    public const string LevelEvent = "level event";
    public const string Tournament = "tournament";
    public const string Week = "week";

    /// <summary>
    /// Reads the public fields by reflection, so a new constant is included without being listed
    /// here. A public field that is not a string would make the cast throw.
    /// </summary>
    public static IEnumerable<string> All => typeof(Entries).GetFields().Select(entry => (string)entry.GetValue(null)!);
}
