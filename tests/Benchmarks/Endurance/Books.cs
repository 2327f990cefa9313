using System.Reflection;

namespace Pexlor.Benchmarks;

/// <summary>The player's coins, beside what the rest of the profile says that they should be.</summary>
/// <param name="Earned">The worth of all solved puzzles and collected awards, less the price of all tables and tracks bought.</param>
public readonly record struct Books(int Coins, int Earned, int Wins, int Hints)
{
    private static readonly (int Pieces, bool Rotates, PropertyInfo Counter)[] WinCounters =
    [
        .. from pieces in PuzzleLayout.PieceCounts
           from mode in new[] { "Normal", "Rotate" }
           select (pieces, mode == "Rotate", typeof(UserProfileData).GetProperty($"_{pieces}Piece{mode}Win")!),
    ];

    public static Books Now()
    {
        var profile = UserProfile.Instance;
        var (earned, wins) = (0, 0);
        foreach (var (pieces, rotates, counter) in WinCounters)
        {
            var count = (int)counter.GetValue(profile.userData)!;
            wins += count;
            earned += count * UserProfile.CoinValueOf(pieces, rotates);
        }

        earned += profile.achDetails.Sum(award => award.target.Take(award.star).Sum(tier => tier.Payout.Coins));
        earned += FacebookManager.Instance.meId == FacebookManager.defaultId ? 0 : LoginSucessfulPopup.rewardvalue;
        earned -= profile.BGDetails.Where(table => table is { IsOwned: true, Currency: Currency.Coins }).Sum(table => table.Price);
        earned -= AudioTrackDetails.All.Where(track => profile.OwnsTrack(track.TrackId)).Sum(track => track.Price is (Currency.Coins, var price) ? price : 0);
        return new Books(UserProfile.CoinBalance, earned, wins, profile.GetPowerCount());
    }

    /// <summary>Everything that one video can pay, for when nobody saw which was watched.</summary>
    public static IEnumerable<int> AllVideoRewards() => WinCounters
        .Select(win => 3 * UserProfile.CoinValueOf(win.Pieces, win.Rotates))
        .Concat(UserProfile.Instance.achDetails.Select(award => 2 * award.target[0].Payout.Coins));

    public static Books Parse(string text)
    {
        var numbers = Array.ConvertAll(text.Split('/'), int.Parse);
        return new Books(numbers[0], numbers[1], numbers[2], numbers[3]);
    }

    /// <summary>Whether one step of honest play leads here: every coin is in the records, bought hints, or came from a video.</summary>
    public bool FollowsFrom(Books before, IEnumerable<int> videoRewards)
    {
        var unrecorded = Coins - before.Coins - (Earned - before.Earned);
        var purchase = new HintOffer(-unrecorded, Hints - before.Hints);
        return Wins - before.Wins is 0 or 1
            && (Wins == before.Wins || Earned > before.Earned)
            && (unrecorded == 0
                || videoRewards.Contains(unrecorded)
                || HintOffer.Parse(FirebaseController.remoteConfig.HintPower_Coin_ShopValue).Contains(purchase));
    }

    public override string ToString() => $"{Coins}/{Earned}/{Wins}/{Hints}";
}
