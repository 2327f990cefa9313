namespace Pexlor.Benchmarks;

/// <summary>An account that the player has made on another computer.</summary>
public static class Elsewhere
{
    /// <summary>What it holds.</summary>
    public static readonly Purse Held = new(Coins: 1000, Tickets: 15, Hints: 4);

    /// <summary>The other computer's profile, as the back end has it.</summary>
    public static Row RowOf(AccountCode code)
    {
        var player = $"elsewhere:{code.Id}";
        return new()
        {
            [nameof(DataBaseManager.UniqueId)] = player,
            [nameof(UserProfileData.FacebookId)] = code.Id,
            [SocialGraph.Proof] = SocialGraph.ProofOf(code.Secret, player),
            [nameof(UserProfileData.UserName)] = "Robin",
            [nameof(UserProfileData.UserRank)] = 1,
            [nameof(UserProfileData.CoinBalance)] = Held.Coins,
            [nameof(UserProfileData.TicketBalance)] = Held.Tickets,
            [nameof(UserProfileData.HintPowerCount)] = Held.Hints,
            [nameof(UserProfileData.Version)] = GameStart.Version,
        };
    }
}
