namespace Pexlor.Benchmarks;

/// <summary>
/// Works out from two books what must have happened between them, and what that was worth by the game's published rules.
/// It listens to none of the code that pays, so whatever is paid twice, not at all, or without its record is left over.
/// </summary>
public sealed class Audit
{
    private const int PicturesOfTreasure = 3;

    private static readonly Purse NewcomersStock = new(Coins: 100, Tickets: 5, Hints: 3);

    private static readonly Purse CoinsForPicture = new(Coins: 50);

    private static readonly Dictionary<string, TimeSpan> Waits = new()
    {
        [Entries.HourlyGift] = TimeSpan.FromHours(1),
        [Entries.DailyChest] = TimeSpan.FromDays(1),
        [Entries.WeeklyGift] = TimeSpan.FromDays(7),
    };

    private readonly Books before;
    private readonly Books after;

    // Gifts go by the time of the game's start, which the device's clock does not move; chests go by that clock.
    private readonly DateTime now = Clock.TrustedUtcNow;
    private readonly DateTime deviceTime = Clock.UtcNow;
    private readonly bool isUnseen;
    private readonly List<string> entries = [];
    private readonly List<string> faults = [];
    private HashSet<Purse> gains = [default];

    /// <param name="before">The earlier books.</param>
    /// <param name="after">The present ones.</param>
    /// <param name="witnessed">The prospects that were seen to come about; none when nobody was looking, and any of them may have.</param>
    public Audit(Books before, Books after, IEnumerable<(string Entry, Purse Worth)>? witnessed)
    {
        (this.before, this.after, isUnseen) = (before, after, witnessed is null);
        EnterOwnPictures();
        if (before.Account is not null && after.Account != before.Account)
        {
            // Another player's profile has taken its place; what belongs to the device stays.
            Enter(Entries.AccountSwitched);
            Expect(before.Chests.Zip(after.Chests).All(slot => slot.First is null || slot.Second is not null), "a chest has gone with the account");
            return;
        }

        if (after.Account != before.Account && before.Row.Length > 0 && after.Row != before.Row)
        {
            // The account's belongings join the guest's.
            Enter(Entries.AccountJoined);
            var due = Elsewhere.Held + Purse.Most(before.Held - NewcomersStock, default);
            Expect(after.Held == due with { Pieces = before.Held.Pieces }, $"a guest with {before.Held} became an account's player with {after.Held}");
            Expect(before.Chests.SequenceEqual(after.Chests), "the chests have changed with the account");
            Expect(before.Pictures.Keys.All(after.Pictures.ContainsKey), "a catalogue picture has gone with the account");
            return;
        }

        if (after.Account != before.Account)
        {
            Enter(Entries.SignedIn, new Purse(Coins: 1000));
        }

        EnterDeeds();
        EnterProspects(witnessed);
        EnterHints();
        EnterFreeCoins();
        EnterChests();
        EnterVipGifts();
        EnterPictures();
        EnterPrizes();
        if (after.Held - before.Held is var gain && !gains.Contains(gain))
        {
            faults.Add($"the player gained {gain}, and was due {gains.First()} for [{string.Join(", ", entries)}]");
        }
    }

    /// <summary>What has happened, by the names of <see cref="Entries"/>.</summary>
    public IReadOnlyList<string> Booked => entries;

    public string? Fault => faults.Count == 0 ? null : string.Join("; ", faults);

    private bool IsDailyChestDue => IsDue(after.Timers[Entries.DailyChest], Waits[Entries.DailyChest], now);

    private int Times(string deed) => after.Deeds[deed].Times - before.Deeds[deed].Times;

    /// <summary>A wait is over at its end, and at once when only a wrong date can have made it so long.</summary>
    private static bool IsDue(DateTime? end, TimeSpan longest, DateTime time) => end <= time || end - time > longest + (longest < TimeSpan.FromDays(1) ? longest : TimeSpan.FromDays(1));

    private void Expect(bool holds, string fault)
    {
        if (!holds)
        {
            faults.Add(fault);
        }
    }

    /// <summary>Something has happened, and was worth one of these; without any, nothing.</summary>
    private void Enter(string entry, params IReadOnlyList<Purse> worth)
    {
        entries.Add(entry);
        if (worth.Count > 0)
        {
            gains = [.. gains.SelectMany(gain => worth.Select(more => gain + more))];
        }
    }

    /// <summary>One of these may have happened, or none.</summary>
    private void Allow(params IReadOnlyList<Purse> worth) => gains = [.. gains, .. gains.SelectMany(gain => worth.Select(more => gain + more))];

    /// <summary>Whether a gift of the clock has been taken, which must not be before its time.</summary>
    /// <param name="timer">The gift.</param>
    /// <param name="hasCome">It lay ready. It came at its time, even if the date has been put back since.</param>
    private bool WasTaken(string timer, bool hasCome = false)
    {
        var (was, next) = (before.Timers[timer], after.Timers[timer]);
        Expect(hasCome || next == was || was is null || IsDue(was, Waits[timer], now), $"the {timer} was not due before {was}");
        return next is not null && next != was;
    }

    private void EnterDeeds()
    {
        foreach (var (name, deed) in after.Deeds.Where(deed => deed.Value != before.Deeds[deed.Key]))
        {
            Expect(Times(name) > 0, $"'{name}' went from {before.Deeds[name]} to {deed}");
            Enter(name, deed.Worth - before.Deeds[name].Worth);
        }
    }

    private void EnterProspects(IEnumerable<(string Entry, Purse Worth)>? witnessed)
    {
        var open = before.Prospects;
        if (witnessed is null)
        {
            Allow([open.Video, open.Fee, open.Refund, .. open.Winnings]);
        }

        foreach (var (entry, worth) in witnessed ?? [])
        {
            Enter(entry, worth);
        }

        if (open.IsLinkPuzzle && Times(Entries.Puzzle) > 0)
        {
            Enter(Entries.LinkPuzzle, new Purse(Coins: 15));
        }

        if (open.MayBuyEffect)
        {
            Allow(new Purse(Coins: -20));
        }
    }

    // Hints are their own record.
    private void EnterHints()
    {
        Purse[] offers = [.. HintOffer.Parse(FirebaseController.remoteConfig.HintPower_Coin_ShopValue).Where(offer => offer?.Coins > 0).Select(offer => new Purse(-offer!.Coins!.Value, Hints: offer.Hints))];
        if (offers.Contains(after.Held - before.Held))
        {
            Enter(Entries.Hints, after.Held - before.Held);
        }

        Allow(new Purse(Hints: -1));
    }

    private void EnterFreeCoins()
    {
        var (gift, next) = (new Purse(Coins: 25), before.NextVideos);
        var (coins, tickets) = (new Purse(Coins: 25 + (25 * next.Coins)), new Purse(Tickets: 3 + next.Tickets));
        var counted = after.FreeCoinsToday - before.FreeCoinsToday;
        if (WasTaken(Entries.HourlyGift))
        {
            counted--;
            Enter(Entries.HourlyGift, gift);
        }
        else if (isUnseen && before.Prospects.MayTakeGift && after.Timers[Entries.HourlyGift] is null)
        {
            EnterIfCounted(Entries.HourlyGift, gift);
        }

        if (after.NextVideos.Coins > next.Coins)
        {
            counted--;
            Enter(Entries.SeriesVideo, coins);
        }

        if (after.NextVideos.Tickets > next.Tickets)
        {
            Enter(Entries.SeriesVideo, tickets);
        }

        if (before.IsShareOffered && !after.IsShareOffered)
        {
            counted--;
            Enter(Entries.Share, new Purse(Coins: 20));
        }

        foreach (var _ in after.Settled.Except(before.Settled))
        {
            EnterIfCounted(Entries.FriendsGift, new Purse(Coins: 50));
        }

        if (isUnseen && before.Prospects.IsVideoRunning && after.NextVideos == new Purse(1, 1))
        {
            // The new session has begun both series anew, and wiped the record of their last video.
            Allow(coins, tickets);
        }

        // The count tells whether it was paid, unless that has begun anew with another day.
        void EnterIfCounted(string entry, Purse worth)
        {
            if (after.FreeCoinsDay != before.FreeCoinsDay)
            {
                Allow(worth);
            }
            else if (counted-- > 0)
            {
                Enter(entry, worth);
            }
        }
    }

    private void EnterChests()
    {
        var won = 0;
        foreach (var (slot, (was, next)) in before.Chests.Zip(after.Chests).Index().Where(slot => slot.Item.First != slot.Item.Second))
        {
            if (was is not null && next is not null && (was.Type, was.Contents) == (next.Type, next.Contents))
            {
                EnterUnlocking(slot, was, next);
                continue;
            }

            if (next is { Type: ChestBoxType.VIP })
            {
                Expect(IsDailyChestDue && after.Chests.Count(chest => chest?.Type == ChestBoxType.VIP) == 1, "a VIP chest came that was not due");
            }
            else if (next is not null)
            {
                won++;
                Enter(Entries.ChestWon);
            }

            if (was is not null)
            {
                Expect(was.IsReady, $"{was} left slot {slot} before it was ready");
                Enter(Entries.ChestOpened, was.Contents);
            }
        }

        var wins = Times(Entries.Puzzle) + Times(Entries.MatchWon);
        Expect(won <= wins + Times(Entries.ChestHelp), $"{won} chests came for {wins} wins");
        Expect(won > 0 || wins == 0 || !before.MayWinChests || !before.Chests.Contains(null), "a win brought no chest, though a slot was free");
    }

    private void EnterUnlocking(int slot, Books.Chest was, Books.Chest next)
    {
        Expect(!was.IsReady && (next.IsReady || was.ReadyAt is null), $"slot {slot} went back from {was} to {next}");
        if (!next.IsReady)
        {
            return;
        }

        // The price is the one that was shown, however long ago: one for each hour, at most eight while another unlocks. A wrong date can add as many.
        Purse[] prices = was.ReadyAt is null ? [new(Tickets: -Math.Clamp((int)was.UnlockTime.TotalHours, 1, 8))] : [.. Enumerable.Range(1, 47).Select(hours => new Purse(Tickets: -hours))];
        if (IsDue(next.ReadyAt, next.UnlockTime, deviceTime))
        {
            Allow(prices);
        }
        else
        {
            Enter(Entries.ChestHurried, prices);
        }
    }

    private void EnterVipGifts()
    {
        var lay = Array.Find(before.Chests, chest => chest?.Type == ChestBoxType.VIP);
        var stillLies = lay is not null && after.Chests.Contains(lay);
        if (!WasTaken(Entries.DailyChest, hasCome: lay is not null) || before.Timers[Entries.DailyChest] is null)
        {
            Expect(lay is null || stillLies, "the VIP chest is gone, and still due");
        }
        else if (lay is null)
        {
            Enter(Entries.DailyChest, [.. from coins in Enumerable.Range(150, 51) from tickets in Enumerable.Range(2, 4) from pieces in Enumerable.Range(1, 3) select new Purse(coins, tickets, Pieces: pieces)]);
        }
        else
        {
            // After a day away the next one may lie there, and hold just the same.
            Expect(!stillLies || IsDailyChestDue, "the VIP chest was taken, and still lies in its slot");
            Enter(Entries.DailyChest, stillLies ? lay.Contents : default);
        }

        var isWeekTaken = WasTaken(Entries.WeeklyGift) && before.Timers[Entries.WeeklyGift] is not null;
        Expect(Times(Entries.WeeklyGift) == (isWeekTaken ? 1 : 0), "the weekly gift and its timer disagree");
        if (isWeekTaken)
        {
            gains = [.. from gain in gains from pieces in Enumerable.Range(3, 8) select gain + new Purse(Pieces: pieces)];
        }
    }

    private void EnterPictures()
    {
        Expect(before.Pictures.Keys.All(after.Pictures.ContainsKey), "a catalogue picture is gone");
        var arrived = after.Pictures.Where(picture => !before.Pictures.ContainsKey(picture.Key) && !after.Absent.Contains(picture.Key)).ToList();
        foreach (var item in before.Receipts.Keys.Union(after.Receipts.Keys))
        {
            var (was, left) = (before.Receipts.GetValueOrDefault(item), after.Receipts.GetValueOrDefault(item));
            var hasArrived = arrived.Exists(picture => picture.Key == item || picture.Value == item);
            if (was == default && left != default)
            {
                Enter(Entries.PictureBought, -left);
            }
            else if (was != left && !hasArrived)
            {
                Enter(Entries.Refund, was - left);
            }

            Expect(!hasArrived || left == default, $"{item} has arrived, and could still be refunded");
        }

        arrived.ForEach(_ => Enter(Entries.Picture));
        var unpaid = arrived.FindAll(picture => !before.Receipts.ContainsKey(picture.Key) && !before.Receipts.ContainsKey(picture.Value));
        EnterTreasures(unpaid.Count(picture => !after.Unpriced.Contains(picture.Key)), unpaid.Count);
    }

    /// <summary>Each treasure brings its pictures while any are new to the player, and coins for those it has to leave out.</summary>
    /// <param name="fewest">The pictures that nothing else can have brought.</param>
    /// <param name="most">Those that came without a receipt, some perhaps for free.</param>
    private void EnterTreasures(int fewest, int most)
    {
        var due = PicturesOfTreasure * Times(Entries.Treasure);
        Expect(fewest <= due && (most >= due || after.PicturesLeft <= 0), $"{most} pictures came without a receipt, and treasures were to bring {due} while {after.PicturesLeft} are left");
        if (due > 0 && after.PicturesLeft <= 0)
        {
            // Only between a kill and the next start can a free one have come as well.
            var brought = Math.Min(due, most);
            var least = isUnseen ? Math.Min(fewest, brought) : brought;
            gains = [.. from gain in gains from count in Enumerable.Range(least, brought - least + 1) select gain + ((due - count) * CoinsForPicture)];
        }
    }

    private void EnterPrizes()
    {
        foreach (var prize in before.Prizes.Values.Where(prize => !after.Prizes.ContainsKey(prize.Name)))
        {
            if (prize.IsEarned)
            {
                Enter(prize.Entry, prize.Worth);
            }
            else if (isUnseen && prize.Entry == Entries.LevelEvent && Times(Entries.MatchWon) > 0)
            {
                // Won by the match that a kill has cut short, and paid by the start after it.
                Allow(prize.Worth);
            }
        }
    }

    private void EnterOwnPictures()
    {
        var room = FirebaseController.remoteConfig.DailyPuzzleMaxShowImageCount - 2;
        Expect(before.Dailies.All(after.Dailies.Contains) || after.Dailies.Length >= room, "a daily picture is gone");
        Expect(before.Photos.All(after.Photos.Contains) || before.Prospects.MayDeletePhotos, "a photo is gone");
        Expect(after.Photos.Length <= before.Photos.Length + 1, "a photo came twice");
        entries.AddRange(after.Dailies.Except(before.Dailies).Select(_ => Entries.Daily));
        entries.AddRange(after.Photos.Except(before.Photos).Select(_ => Entries.Photo));
    }
}
