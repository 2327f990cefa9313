namespace Pexlor;

/// <summary>Who a computer player is.</summary>
/// <param name="userUID">Its index as text: "0", "1" or "2".</param>
/// <param name="properties">Under the keys of <see cref="PropertyKeys"/>.</param>
public sealed record PlayerData_AI(string userUID, string nikName, IReadOnlyDictionary<string, object> properties)
{
    public const string avtarID = "1";

    private const int HighestRank = 99;

    /// <summary>In the order in which a start record carries their values.</summary>
    public static IReadOnlyList<string> PropertyKeys { get; } =
        ["AvtarId", "UserRank", "WinStrike", "Coins", "WinningCoins", "PieceModeWins", "MatchPlayed", "TimeModeWins", "CountryCode", "IsVIPUser"];

    /// <summary>As many properties as there are values.</summary>
    public static PlayerData_AI From(string id, string name, IEnumerable<object> values) => new(id, name, PropertyKeys.Zip(values).ToDictionary());

    /// <summary>Somebody a few levels from the player, whose record is the player's own in proportion.</summary>
    public static PlayerData_AI Resembling(UserProfileData player, int index, string name, string country)
    {
        var own = Math.Max(1, player.UserRank);
        var offset = own <= 2 ? Rng.Range(0, 3) : Rng.Range(-3, 5);
        var rank = own + (own - offset < 1 || offset == 0 || own + offset > HighestRank ? 1 : offset);
        var (winnings, wins, matches) = player.WinningCoins > 0 ? (player.WinningCoins, player.PieceModeWins, player.MatchPlayed) : (100, 1, 1);
        var coins = player.CoinBalance > 0 ? player.CoinBalance : 50;
        return From($"{index}", name, [avtarID, rank, Math.Min(wins, Rng.Range(0, 5)), Scaled(coins), Scaled(winnings), Scaled(wins), Scaled(matches), 0, country, "false"]);

        int Scaled(long figure) => (int)Math.Min(int.MaxValue, figure * rank / own);
    }
}
