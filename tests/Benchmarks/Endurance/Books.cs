using System.Reflection;
using System.Text.Json;

namespace Pexlor.Benchmarks;

/// <summary>All that the player owns at one moment, beside the records that say how it came about. <see cref="Audit"/> holds one to the other.</summary>
public sealed record Books
{
    private static readonly (int Pieces, bool Rotates, PropertyInfo Counter)[] WinCounters =
    [
        .. from pieces in PuzzleLayout.PieceCounts
           from mode in new[] { "Normal", "Rotate" }
           select (pieces, mode == "Rotate", typeof(UserProfileData).GetProperty($"_{pieces}Piece{mode}Win")!),
    ];

    /// <summary>Whose profile it is; none for a guest's.</summary>
    public string? Account { get; init; }

    /// <summary>The profile's row; empty until there is one.</summary>
    public string Row { get; init; } = "";

    public Purse Held { get; init; }

    /// <summary>What can only grow, by name: how often it has happened, and what that was worth in all.</summary>
    public Dictionary<string, Deed> Deeds { get; init; } = [];

    /// <summary>By slot; none where that is free.</summary>
    public Chest?[] Chests { get; init; } = [];

    public bool MayWinChests { get; init; }

    /// <summary>When each gift that comes by the clock is next due.</summary>
    public Dictionary<string, DateTime?> Timers { get; init; } = [];

    /// <summary>The numbers of the next videos of the two series, which begin anew with each session.</summary>
    public Purse NextVideos { get; init; }

    /// <summary>The day whose free coins are being counted, and how often there were any.</summary>
    public int FreeCoinsDay { get; init; }

    public int FreeCoinsToday { get; init; }

    /// <summary>The next photo that is shared brings coins.</summary>
    public bool IsShareOffered { get; init; }

    /// <summary>The ids of the gifts and wishes of friends that have been dealt with.</summary>
    public string[] Settled { get; init; } = [];

    /// <summary>The catalogue's pictures, each with its category or pack.</summary>
    public Dictionary<string, string> Pictures { get; init; } = [];

    /// <summary>Those of them that are the player's without being here: removed, or only listed by an account.</summary>
    public string[] Absent { get; init; } = [];

    /// <summary>Those of them that cost nothing.</summary>
    public string[] Unpriced { get; init; } = [];

    /// <summary>How many a treasure could still bring.</summary>
    public int PicturesLeft { get; init; }

    /// <summary>What was paid for the pictures and packs that have yet to arrive.</summary>
    public Dictionary<string, Purse> Receipts { get; init; } = [];

    /// <summary>The prizes of competitions that have yet to be paid, each under a name that no other will have.</summary>
    public Dictionary<string, Prize> Prizes { get; init; } = [];

    public string[] Dailies { get; init; } = [];

    public string[] Photos { get; init; } = [];

    /// <summary>The one part that is not saved.</summary>
    public Prospects Prospects { get; init; } = new();

    public int Wins => Deeds[Entries.Puzzle].Times;

    public static Books Now()
    {
        var (profile, chests, catalogue) = (UserProfile.Instance, ChestBoxController.Instance, DiscoveryScreenManager.Instance);
        return new Books
        {
            Account = FacebookManager.Instance.meId is var id and not FacebookManager.defaultId ? id : null,
            Row = DataBaseManager.Instance.UniqueId,
            Held = new(UserProfile.CoinBalance, UserProfile.TicketBalance, profile.GetPowerCount(), chests.allRunningPuzzleData.Sum(treasure => treasure.piecesPlaced.Count)),
            Deeds = DeedsOf(profile),
            Chests = [.. chests.allChestBoxes.Select(Chest.Of)],
            MayWinChests = !ChestHelp.HoldsChestsBack,
            Timers = new() { [Entries.HourlyGift] = TimeIn("FreeCoinTimer"), [Entries.DailyChest] = TimeIn("VIPDailyChestTime"), [Entries.WeeklyGift] = TimeIn("SubscriptionRewardTime") },
            NextVideos = new(VideoSeries.Coins.Number, VideoSeries.Tickets.Number),
            FreeCoinsDay = Prefs.GetInt("CollectFreeCoinsDay"),
            FreeCoinsToday = Prefs.GetInt("CollectFreeCoinsCount"),
            IsShareOffered = Prefs.GetInt(ShareButton.OfferKey) == 1,
            Settled = Prefs.GetString("SettledAppRequests").Split(' ', StringSplitOptions.RemoveEmptyEntries),
            Pictures = catalogue.Store.All.ToDictionary(picture => picture.Photoid, picture => picture.CategoryId),
            Absent = [.. catalogue.Store.All.Where(picture => !picture.IsImageDisplayInDownload).Select(picture => picture.Photoid)],
            Unpriced = [.. catalogue.Store.All.Where(picture => picture.PremiumFlag == PriceTag.Free).Select(picture => picture.Photoid)],
            PicturesLeft = catalogue.discoveryAllCategoryList.Sum(category => category.PhotoCount - (catalogue.Store.Group(category.CategoryId)?.Count ?? 0))
                - catalogue.Collection.Receipts.All.Count(receipt => !receipt.Item.IsPack)
                - catalogue.Treasures.ChestPictures.All.Count,
            Receipts = catalogue.Collection.Receipts.All.ToDictionary(receipt => receipt.Item.IsPack ? receipt.Item.SubCategoryId : receipt.Item.PhotoId, PaidWith),
            Prizes = Prize.AllOpen().ToDictionary(prize => prize.Name),
            Dailies = [.. DataManagerScript.Instance.dailyPuzzleImageList.Where(picture => picture.isLocal).Select(picture => picture.puzzleID)],
            Photos = [.. PhotoStore.All.Select(photo => photo.Stamp)],
            Prospects = Prospects.Now(),
        };
    }

    public static Books Parse(string text) => JsonSerializer.Deserialize(text, BooksJson.Default.Books)!;

    /// <summary>One line, which is the same for books that are the same.</summary>
    public override string ToString() => JsonSerializer.Serialize(this, BooksJson.Default.Books);

    private static Dictionary<string, Deed> DeedsOf(UserProfile profile)
    {
        var data = profile.userData;
        var puzzles = Array.ConvertAll(WinCounters, win => (Times: (int)win.Counter.GetValue(data)!, Coins: UserProfile.CoinValueOf(win.Pieces, win.Rotates)));
        return new()
        {
            [Entries.Puzzle] = new(puzzles.Sum(kind => kind.Times), new(puzzles.Sum(kind => kind.Times * kind.Coins))),
            [Entries.Award] = Deed.Of(profile.achDetails.SelectMany(award => award.target.Take(award.star)).Select(tier => Purse.Of(tier.Payout))),
            [Entries.Level] = Deed.Of(Enumerable.Range(2, data.UserRank - 1).Select(level => new Purse(League.Of(level).LevelUpCoins))),
            [Entries.Table] = Bought(profile.BGDetails),
            [Entries.Portrait] = Bought(profile.avatarDetails),
            [Entries.Track] = Deed.Of(AudioTrackDetails.All.Where(track => profile.OwnsTrack(track.TrackId)).Select(track => -Purse.Of(track.Price?.Currency, track.Price?.Amount ?? 0))),
            [Entries.WeeklyGift] = Deed.Of(Enumerable.Range(0, SubscriptionController.GiftsTaken).Select(week => new Purse(1000, 20) + (Math.Min(week, 3) * new Purse(50, 5)))),
            [Entries.Grant] = new(data.GrantedCoinsBooked + data.GrantedTicketsBooked, new(data.GrantedCoinsBooked, data.GrantedTicketsBooked)),
            [Entries.MatchWon] = new(data.PieceModeWins + data.TimeModeWins),
            [Entries.Treasure] = new(ChestBoxController.Instance.allRunningPuzzleData.Count(treasure => treasure.status == PuzzleStatus.downloaded)),
            [Entries.ChestHelp] = new(ChestHelp.HasBegun ? 1 : 0),
        };

        static Deed Bought(IEnumerable<IBelonging> items) => Deed.Of(items.Where(item => item is { IsOwned: true, IsVip: false }).Select(item => -Purse.Of(item.Currency, item.Price)));
    }

    private static Purse PaidWith(Receipt receipt) => receipt.Took switch
    {
        Payment.Coins => new(Coins: receipt.Amount),
        Payment.Tickets => new(Tickets: receipt.Amount),
        _ => default,
    };

    private static DateTime? TimeIn(string preference) => StoredCountdown.Read(Prefs.GetString(preference));

    public readonly record struct Deed(int Times, Purse Worth = default)
    {
        public static Deed Of(IEnumerable<Purse> each) => each.Aggregate(default(Deed), (sum, worth) => new(sum.Times + 1, sum.Worth + worth));
    }

    /// <param name="ReadyAt">None until its time has been started.</param>
    /// <param name="UnlockTime">How long that takes, in whole seconds.</param>
    public sealed record Chest(ChestBoxType Type, Purse Contents, bool IsReady, DateTime? ReadyAt, TimeSpan UnlockTime)
    {
        public static Chest? Of(ChestBox box) => box.IsFree ? null : new(
            box.type,
            new(box.Amount(ChestBoxRewardType.coin), box.Amount(ChestBoxRewardType.ticket), Pieces: box.Amount(ChestBoxRewardType.imagepiece)),
            box.status == ChestBoxStatus.Unlocked,
            box.unlockStartTime == default ? null : box.unlockStartTime + box.unlockTime,
            TimeSpan.FromSeconds((long)box.unlockTime.TotalSeconds));
    }
}
