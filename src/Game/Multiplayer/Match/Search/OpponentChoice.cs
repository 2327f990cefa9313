namespace Pexlor;

/// <summary>Whether a search for two looks for a person at all, and which computer opponent stands in. A streak brings stronger or weaker ones.</summary>
/// <param name="winStrike">The streak beyond which <paramref name="Type"/> really comes; 0 for the ordinary opponent.</param>
public readonly record struct OpponentChoice(AIPlayerType Type, int winStrike, int PlayersStreak)
{
    private bool IsBeyondThreshold => winStrike < 0 ? PlayersStreak < winStrike : winStrike >= 1 && PlayersStreak > winStrike;

    public static OpponentChoice Pick(int streak, LevelEventStanding events, RemoteConfig settings)
    {
        (AIPlayerType Type, bool Applies, List<int> Range)[] tiers =
        [
            (AIPlayerType.Impossible, events is { IsEligible: true, RunsSevenLevels: true }, settings.winstrike_plus_rang_list_Impossible_withLevelTournament),
            (AIPlayerType.Impossible, !events.IsEligible || events.RunsFifteenLevels, settings.winstrike_plus_rang_list_Impossible),
            (AIPlayerType.VeryHard, true, settings.winstrike_plus_rang_list_Very_Hard),
            (AIPlayerType.Hard, true, settings.winstrike_plus_rang_list_Hard),
        ];
        var (type, _, range) = streak < 0
            ? (AIPlayerType.Easy, true, settings.winstrike_minus_rang_list)
            : tiers.FirstOrDefault(tier => tier is { Applies: true, Range: [var low, ..] } && streak >= low, (AIPlayerType.OtherAIPlayer, true, []));
        return new(type, range is [var from, var below, ..] ? Rng.Range(from, below) : 0, streak);
    }

    /// <summary>The second of the two first matches follows the outcome of the first.</summary>
    public static int RowForNewPlayer(int matchesFinished, int streak) => matchesFinished == 0 ? 1 : streak > 0 ? 2 : 0;

    /// <summary>The row's profile, made to look like a player of about this player's level.</summary>
    /// <param name="lowestLevel">The level from which the room counts as reached.</param>
    public static UserProfileData ProfileOf(AIPlayerDetails row, UserProfileData player, int lowestLevel)
    {
        if (player.UserRank < 2)
        {
            return row.Profile with { };
        }

        var offset = row.AIPlayerId switch
        {
            13 => Rng.Range(4, 10),
            >= 10 => Rng.Range(3, 7),
            >= 7 => Rng.Range(1, 4),
            >= 4 => Rng.Range(-2, 3),
            _ => Rng.Range(-4, 0),
        };
        var level = Math.Clamp(player.UserRank + offset is >= 1 and var near ? near : row.Profile.UserRank, Math.Min(lowestLevel, LevelWindow.Highest), LevelWindow.Highest);
        var model = level > row.Profile.UserRank ? player : row.Profile;
        int Scaled(int value) => (int)Math.Min(int.MaxValue, (long)value * level / model.UserRank);

        return row.Profile with
        {
            UserRank = level,
            MatchPlayed = Scaled(model.MatchPlayed),
            WinningCoins = Scaled(model.WinningCoins),
            CoinBalance = Scaled(model.CoinBalance),
            PieceModeWins = Scaled(model.PieceModeWins),
            TimeModeWins = Scaled(model.TimeModeWins),
            TotalPlayedTime = model.TotalPlayedTime * level / model.UserRank,
        };
    }

    /// <param name="computerMatches">How many opponents the computer has been so far. With a server, where people can come, they are looked for from the first match on.</param>
    public bool LooksForAPerson(int computerMatches, bool hasServer, RemoteConfig settings) =>
        !IsBeyondThreshold && settings.JoinAIPlayerRatioList is { Count: > 0 } ratio && Rng.Pick(ratio) != 0
        && (hasServer || computerMatches > settings.AIPlayerCountForFirstTime);

    /// <summary>The tier that really comes, and its row. From a certain level on it is one band stronger.</summary>
    public (AIPlayerType Type, int Row) Settle(int level, RemoteConfig settings)
    {
        var type = (IsBeyondThreshold ? Type : AIPlayerType.OtherAIPlayer, level >= settings.userRenkAIManage) switch
        {
            (AIPlayerType.Easy, true) => AIPlayerType.OtherAIPlayer,
            (AIPlayerType.OtherAIPlayer, true) => AIPlayerType.Hard,
            (AIPlayerType.Hard, true) => AIPlayerType.VeryHard,
            (var unlifted, _) => unlifted,
        };
        return (type, type switch
        {
            AIPlayerType.Easy => Rng.Range(1, 4),
            AIPlayerType.Hard => Rng.Range(7, 10),
            AIPlayerType.VeryHard => Rng.Range(10, 13),
            AIPlayerType.Impossible => 13,
            _ => Rng.Range(4, 7),
        });
    }
}
